/*
 * Lays out the story, quest and practice panels of a home tab and opens the screens behind them.
 * Initialize connects the lasting button handlers, while Show places the panels, starts their
 * animation and connects the practice panel anew. ShowNews sets badges, quest texts and greying
 * from Data::MyPageNotifications, both when the tab is shown and when new home data arrives. While
 * FirstGuide's IsStoryFirstTips is set, the badges are hidden, the other two panels are greyed and
 * the practice menu doesn't open.
 */
#include "screens/home/tabs/solo_play_tab.h"

#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/player_state.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/selected_story.h"
#include "screens/decks/confirm/practice.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr engine::Vec3 CARD_POS_LEFT{-203, 0, 0}, CARD_POS_RIGHT{203, 0, 0},
    CARD_POS_QUEST_EXIST_LEFT{-367, 0, 0}, CARD_POS_QUEST_EXIST_CENTER{0, 20, 0}, CARD_POS_QUEST_EXIST_RIGHT{367, 0, 0};
// Before notifications exist, callers get a default-constructed detail, so they needn't check for
// null. The result is a copy, not a view of the shared data.
static MyPageMyPageNotificationDetail News() {
    return Data::MyPageNotifications ? *Data::MyPageNotifications : MyPageMyPageNotificationDetail();
}

// Leads straight to the practice menu. This way skips OnPushPractive, and with it the check for
// moving cards and the panel's click animation.
ChangeViewSceneParam HomePlaces::PracticeTypeSelect() {
    return IntoMenu(MyPageMenu::STORY_INDEX, &MyPageItemSoroPlay::ShowPracticeTypeSelect);
}

void MyPageItemSoroPlay::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
    SaveDefaultPosition(*_practiceTypeSelectRoot);
    _storyCardPanel->SetTitle(Text("MyPage_0002"));
    _storyCardPanel->Button().onClick.Set([this] { OnPushMainStory(); });
    _questCardPanel->Button().onClick.Set([this] { OnPushQuest(); });
    // The kind of battle is stored in DataMgr's Next before the choice of a deck begins.
    _practiceBattleButton->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        GameMgr::GetIns()->GetDataMgr().Next.Kind = DataMgr::BattleType::Practice;
        ChooseDeckForPractice();
    });
    _practiceBattlePazzle->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UiHost::Get().ChangeViewScene(ViewScene::PracticePuzzle);
    });
}
void MyPageItemSoroPlay::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    // The positions and the set of visible panels must be settled before the appear animation
    // starts on them.
    SetCardPanelAnimation();
    StartCardPanelAppearAnimation(skipCardAnimation);
    // Connected at each Show, because ShowPracticeTypeSelect clears this handler when it opens the
    // menu.
    _practiceCardPanel->Button().onClick.Set([this] { OnPushPractive(); });
    _practiceTypeSelectRoot->SetActive(false);
    bool const isFirstVisit = FirstTips::IsUnseen(FirstTips::SoroPlay);
    // If the story is under maintenance on a first visit, neither this branch nor the next one
    // runs. The tips then wait for a later Show, as the guide couldn't lead anywhere now.
    if (isFirstVisit && !Data::IsMaintenance(NetworkDefine::STORY_MAINTENANCE)) return ShowFirstTips();
    if (!isFirstVisit)  // the story was opened before decks could be borrowed
        UIBase::Ui().CheckFirstTips(FirstTips::SoroPlayOnlydAssist);
}
void MyPageItemSoroPlay::ShowFirstTips() {
    // The tips of the first visit replace these, so they are marked as finished. Otherwise the
    // next Show would offer them to a new player.
    FirstTips::SaveFinishFirstTips(FirstTips::SoroPlayOnlydAssist);
    Data::IsDisplayStoryFirstTips = true;
    FirstGuide::Get()->LeadToStory(true);
    // SetCardPanelAnimation has already called this during the same Show, but before the guide
    // began. The second call applies the guide's state to badges and panels.
    ShowNews();
    // The tips may end after the tab is gone, so the callback holds a Ref and tests it before it
    // touches the story panel.
    UIBase::Ui().StartFirstTips({FirstTips::SoroPlay}, [self = engine::Ref(this)] {
        if (self) FirstGuide::Get()->SetGuideEffect(self->_storyCardPanel->gameObject(), {0, 0, 0}, -38);
    });
}
// Chooses between two layouts. With open quests, three panels stand at x = -367, 0 and 367;
// without them, story and practice move together to -203 and 203. The quest panel gets its
// position in both cases, but is inactive in the second.
void MyPageItemSoroPlay::SetCardPanelAnimation() {
    RestoreCardPanelPosition();
    auto const put = [](MyPageCardPanel& panel, engine::Vec3 at) { panel.gameObject().SetLocalPosition(at); };
    bool const isQuest = News().QuestOpenInfo.IsOpen;
    put(*_storyCardPanel, isQuest ? CARD_POS_QUEST_EXIST_LEFT : CARD_POS_LEFT);
    put(*_questCardPanel, CARD_POS_QUEST_EXIST_CENTER);
    put(*_practiceCardPanel, isQuest ? CARD_POS_QUEST_EXIST_RIGHT : CARD_POS_RIGHT);
    _questCardPanel->gameObject().SetActive(isQuest);
    if (isQuest)
        ShowCardPanels({_storyCardPanel, _questCardPanel, _practiceCardPanel});
    else
        ShowCardPanels({_storyCardPanel, _practiceCardPanel});
    ShowNews();
}
// Can be called repeatedly, since it derives badges and texts from the current notifications and
// the guide's flag. It doesn't move panels or switch the quest panel on or off;
// SetCardPanelAnimation does that.
void MyPageItemSoroPlay::ShowNews() {
    auto const news = News();
    bool const isLed = FirstGuide::Get()->IsStoryFirstTips;
    auto const& quest = news.QuestOpenInfo;
    // The server's wish for a badge isn't enough: the icon also stays hidden during the guide and
    // the tutorial.
    _questExtraIcon->SetActive(quest.IsDisplayBadge && !isLed && !PlayerState::Current().IsInTutorial());
    _questBandLabel->text = isLed ? "" : quest.QuestPanelBandText;
    _questEndTimeRoot->SetActive(quest.IsOpen && !isLed);
    _questEndTimeLabel->text =
        quest.IsOpen ? Text("MyPage_0048", {ConvertTime::ToLocal(quest.EndTime, ConvertTime::FORMAT::TIME_DATE_LONG)})
                     : "";
    // Without a template for the quest page the panel is greyed, whatever the notifications say.
    if (!IsTemplate("UI/QuestSelectionPage")) UIManager::SetObjectToGrey(_questCardPanel->gameObject(), true);
    _appealBadge->SetActive(news.IsStoryBadge && !isLed);
    // One flag drives both this badge and the puzzle badge, so they appear and vanish together.
    _practiceBadge->SetActive(news.IsPracticePuzzleBadgeEnable && !isLed);
    _puzzleBadge->SetActive(news.IsPracticePuzzleBadgeEnable && !isLed);
    if (!isLed) return;
    for (auto const& panel : {_questCardPanel, _practiceCardPanel})
        UIManager::SetObjectToGrey(panel->gameObject(), true);
}
void MyPageItemSoroPlay::OnMyPageInfoReceive() {
    MyPagePanelItem::OnMyPageInfoReceive();
    ShowNews();
}

// Taps are ignored while cards move, as in the other two panel handlers, so that a second tap
// can't start another transition over a running animation.
void MyPageItemSoroPlay::OnPushMainStory() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_storyCardPanel->Index, true);
    Data::SelectedStoryInfo.Set(SelectedStoryInfo(StoryEntranceType::AllStory));
    UiHost::Get().ChangeViewScene(ViewScene::StorySelectPage);
}

void MyPageItemSoroPlay::OnPushQuest() {
    if (IsCardMoving()) return;
    // Hidden at once, without waiting for new data. A later ShowNews sets the icon again from the
    // notifications.
    _questExtraIcon->SetActive(false);
    CardAnimation().OnClicked(_questCardPanel->Index, true);
    UiHost::Get().ChangeViewScene(ViewScene::QuestSelectionPage);
}

// ---- practice
void MyPageItemSoroPlay::OnPushPractive() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_practiceCardPanel->Index, true);
    ShowPracticeTypeSelect();
}
void MyPageItemSoroPlay::ShowPracticeTypeSelect() {
    if (FirstGuide::Get()->IsStoryFirstTips) return;  // the player must open the story first
    // With the menu open, another tap on the panel must not open it again. Show restores the
    // handler.
    _practiceCardPanel->Button().onClick.Clear();
    // The maintenance check is repeated at each opening of the menu and concerns the puzzle button
    // alone; practice battles stay available.
    CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(NetworkDefine::PRACTICE_PUZZLE),
                                                     *_practiceBattlePazzle, _puzzleMaintenancePlate,
                                                     _practiceTypePuzzleLabel->depth);
    ShowMenu(*_practiceCardPanel, *_practiceTypeSelectRoot, "MyPage_0009");
}

void MyPageItemSoroPlay::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("story", _storyCardPanel), b("practice", _practiceCardPanel), b("quest", _questCardPanel);
    b("questBandLabel", _questBandLabel), b("questExtraIcon", _questExtraIcon);
    b("questEndTimeRoot", _questEndTimeRoot), b("questEndTimeLabel", _questEndTimeLabel);
    b("storyBadge", _appealBadge), b("practiceBadge", _practiceBadge), b("puzzleBadge", _puzzleBadge);
    b("practiceTypeSelectRoot", _practiceTypeSelectRoot);
    b("battle", _practiceBattleButton), b("puzzles", _practiceBattlePazzle),
        b("practiceTypePuzzleLabel", _practiceTypePuzzleLabel);
}
}  // namespace quivel
