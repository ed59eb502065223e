#include "screens/home/tabs/solo_play_tab.h"

#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/requests/data.h"
#include "screens/battle/lessons.h"
#include "screens/decks/confirm/practice.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr engine::Vec3 CARD_POS_LEFT{-203, 0, 0}, CARD_POS_RIGHT{203, 0, 0};
static bool IsStoryThere() { return IsTemplate("UI/StorySelectPage"); }

ChangeViewSceneParam HomePlaces::PracticeTypeSelect() {
    auto param = MyPageMenu::CreateMyPageChangeParam(MyPageMenu::STORY_INDEX, true);
    param.OnChange = [] {
        auto* const home = MyPageMenu::GetInstance();
        if (auto* const tab = home ? dynamic_cast<MyPageItemSoroPlay*>(home->Item(MyPageMenu::STORY_INDEX)) : nullptr) tab->ShowPracticeTypeSelect();
    };
    return param;
}

void MyPageItemSoroPlay::Initialize(MyPageMenu& parent) {
    MyPagePanelItem::Initialize(parent);
    SaveDefaultPosition(*_practiceTypeSelectRoot);
    _storyCardPanel->SetTitle(Text(IsStoryThere() ? "MyPage_0002" : "Tutorial_Lessons"));
    _storyCardPanel->Button().onClick.Set([this] { OnPushMainStory(); });
    _practiceBattleButton->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        GameMgr::GetIns()->GetDataMgr().m_BattleType = DataMgr::BattleType::Practice;
        ChooseDeckForPractice();
    });
    _practiceBattlePazzle->onClick.Set([] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UiHost::Get().ChangeViewScene(ViewScene::PracticePuzzle);
    });
}
void MyPageItemSoroPlay::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    SetCardPanelAnimation();
    StartCardPanelAppearAnimation(skipCardAnimation);
    _practiceCardPanel->Button().onClick.Set([this] { OnPushPractive(); });
    _practiceTypeSelectRoot->SetActive(false);
}
void MyPageItemSoroPlay::SetCardPanelAnimation() {
    RestoreCardPanelPosition();
    _storyCardPanel->gameObject().SetLocalPosition(CARD_POS_LEFT);
    _practiceCardPanel->gameObject().SetLocalPosition(CARD_POS_RIGHT);
    ShowCardPanels({_storyCardPanel, _practiceCardPanel});
}

// ---- the story; until there is one, what teaches to play
void MyPageItemSoroPlay::OnPushMainStory() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_storyCardPanel->Index, true);
    if (IsStoryThere()) UiHost::Get().ChangeViewScene(ViewScene::StorySelectPage);
    else ChooseLesson();
}

// ---- practice
void MyPageItemSoroPlay::OnPushPractive() {
    if (IsCardMoving()) return;
    CardAnimation().OnClicked(_practiceCardPanel->Index, true);
    ShowPracticeTypeSelect();
}
void MyPageItemSoroPlay::ShowPracticeTypeSelect() {
    _practiceCardPanel->Button().onClick.Clear();
    CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(NetworkDefine::PRACTICE_PUZZLE), *_practiceBattlePazzle,
                                                     _puzzleMaintenancePlate, _practiceTypePuzzleLabel->depth);
    ShowMenu(*_practiceCardPanel, *_practiceTypeSelectRoot, "MyPage_0009");
}

void MyPageItemSoroPlay::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("story", _storyCardPanel), b("practice", _practiceCardPanel), b("practiceTypeSelectRoot", _practiceTypeSelectRoot);
    b("battle", _practiceBattleButton), b("puzzles", _practiceBattlePazzle), b("practiceTypePuzzleLabel", _practiceTypePuzzleLabel);
}
}  // namespace quivel
