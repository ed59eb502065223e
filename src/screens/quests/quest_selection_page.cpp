// The list of quests: opponents that change every two weeks, puzzles, a story and the boss rush, with the rewards for
// points.
#include <algorithm>

#include "engine/assets/resources.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/all_label_color_changer.h"
#include "game/widgets/convert_time.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/selected_story.h"
#include "net/requests/story/story_tasks.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/event_notice.h"
#include "screens/other/first_tips.h"
#include "screens/other/top_bar.h"
#include "screens/puzzle/puzzle_util.h"
#include "screens/quests/last_used_deck.h"
#include "screens/quests/quest_dialogs.h"
#include "screens/quests/quest_page.h"
#include "screens/quests/quest_plates.h"
#include "screens/quests/quest_start.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/dressed_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref, engine::Vec3;
using Prefs = PlayerPrefsWrapper;
using Type = QuestSelectionButtonBase::ButtonType;

// ---- the order of the list
std::vector<Type> GenerateButtonTypeList(const QuestInfo& info) {
    // Starts with one QUEST per opponent and later adds entries only before or after them.
    // InitialSelectCharaIndex relies on the opponents staying together in their order.
    std::vector<Type> list(info.QuestDataList.size(), Type::QUEST);
    // Each call goes in front of the earlier ones, so the last one called ends on top. With three
    // opponents and everything under way, the list is BOSS_RUSH, EVENT_STORY, PUZZLE, then three
    // QUEST.
    auto const first = [&](Type type) { list.insert(list.begin(), type); };
    auto const puzzles = info.PuzzleQuestInfo.Status;
    if (puzzles == PuzzleQuestStatus::Cleared) list.push_back(Type::PUZZLE);
    if (puzzles == PuzzleQuestStatus::InProgress) first(Type::PUZZLE);
    auto const& story = info.EventStoryQuestInfo;
    if (story.IsEventStoryInProgress())
        first(Type::EVENT_STORY);
    else if (story.EventStoryExist)
        list.push_back(Type::EVENT_STORY);
    auto const& rush = info.BossRushInfo;
    if (!rush.BossRushInfoExist) return list;
    // A finished boss rush goes before the last entry if the puzzles are cleared. After PUZZLE,
    // EVENT_STORY this gives PUZZLE, BOSS_RUSH, EVENT_STORY; with PUZZLE alone at the end, it
    // gives BOSS_RUSH, PUZZLE. The list can't be empty there, because the cleared puzzles were
    // added above.
    if (!rush.IsAllChallengeFinished)
        first(Type::BOSS_RUSH);
    else if (puzzles == PuzzleQuestStatus::Cleared)
        list.insert(list.end() - 1, Type::BOSS_RUSH);
    else
        list.push_back(Type::BOSS_RUSH);
    return list;
}
// Selects the last used entry. Otherwise it selects the run or story under way, or the first available opponent.
int InitialSelectCharaIndex(const QuestInfo& info, int lastStage, bool isFromPuzzle) {
    auto const rows = GenerateButtonTypeList(info);
    // A type that isn't in the list gives 0, the top row.
    auto const rowOf = [&](Type type) {
        auto const at = std::ranges::find(rows, type);
        return at == rows.end() ? 0 : int(at - rows.begin());
    };
    auto const& quests = info.QuestDataList;
    // Turns a position among the opponents into a row by adding the row of the first opponent.
    // With two other entries on top, the second opponent is row 2 + 1 = 3.
    auto const opponentRow = [&](auto&& isWanted) -> std::optional<int> {
        auto const at = std::ranges::find_if(quests, isWanted);
        if (at == quests.end()) return std::nullopt;
        return rowOf(Type::QUEST) + int(at - quests.begin());
    };
    // A last stage outranks whatever is under way. If its opponent is gone, or is an extra one
    // that is closed now, the top row is selected instead.
    if (lastStage)
        return opponentRow([&](const QuestOpponentData& one) {
                   return one.BattleData.QuestStageId == lastStage && (info.IsOpenExtra || !one.BattleData.IsExtra);
               })
            .value_or(0);
    // After a puzzle battle, the boss rush and the story are passed over, so that the player
    // returns to the puzzles while they are in progress.
    if (!isFromPuzzle && info.BossRushInfo.IsBossRushInProgress()) return rowOf(Type::BOSS_RUSH);
    if (info.PuzzleQuestInfo.Status == PuzzleQuestStatus::InProgress)
        return rowOf(!isFromPuzzle && info.EventStoryQuestInfo.IsEventStoryInProgress() ? Type::EVENT_STORY
                                                                                        : Type::PUZZLE);
    // If no opponent can be played, the top row is selected.
    return opponentRow([](const QuestOpponentData& one) { return one.IsPlayable; }).value_or(0);
}

namespace {
// The large picture beside the list; the smaller one in the row comes from PicturePath. As there,
// false is for listing the file and true for loading it.
std::string FullPicture(const std::string& id, bool isFetch) {
    return GetAssetTypePath(id, AssetLoadPathType::ClassCharaBase, isFetch);
}
std::string Ground(bool isFetch) { return GetAssetTypePath("bg_quest", AssetLoadPathType::Background, isFetch); }

// Where the character's picture slides in, and where it stops. Some pictures need other positions.
struct CharaPlace {
    std::string_view id;
    Vec3 start, end;
};
// The first match wins, and the empty id matches every character. It must stay last: entries after
// it would never be reached, and without it the search in ChangeChara could run past the end.
constexpr CharaPlace charaPlaces[] = {
    {"4304", {282, -54, 0}, {312, -54, 0}},   {"4302", {282, -32, 0}, {312, -32, 0}},
    {"4303", {282, -116, 0}, {312, -116, 0}}, {"4305", {280, -103, 0}, {310, -103, 0}},
    {"600080", {252, 1, 0}, {289, 1, 0}},     {"", {245, 15, 0}, {275, 15, 0}}};

// Ask stores the request, AddFiles names the pictures that its answer needs, and Show builds the
// list from it. The vectors types_ and rows_ run in parallel, and current_ indexes both. While
// isAsking_ is set, the missions and the decide button ignore taps, so that two requests can't
// overlap.
class QuestSelectionPage : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("ground", _bgTexture), b("selectCharaTexture", _selectCharaTexture);
        // CreateRows uses the type's value as the index here, so these slots must follow the order
        // of ButtonType: QUEST is 0, PUZZLE 1, EVENT_STORY 2 and BOSS_RUSH 3.
        b.Template("questRow", _classButtonParts[0]), b.Template("puzzleRow", _classButtonParts[1]);
        b.Template("eventStoryRow", _classButtonParts[2]), b.Template("bossRushRow", _classButtonParts[3]);
        b("plates", plates_), b("plateView", view_), b("decideButton", _decideButton);
        b("decisionButtonEffect", _decisionButtonEffect), b("pointConfirmButton", _pointConfirmButton);
        b("questConfirmButton", _questConfirmButton), b("questBonusDetailButton", _questBonusDetailButton);
        b("rewardRecieveNumber", rewardNumber_), b("rewardRecieveNumberLabel", _rewardRecieveNumberLabel);
        b("periodLabel", _periodLabel), b("winBonusRoot", _winBonusRoot), b("winBonusAfterRoot", _winBonusAfterRoot);
        b("winBonusCountLabel", _winBonusCountLabel), b("winBonusCountSprite", _winBonusCountSprite);
    }
    void onFirstStart() override {
        using enum ColorCode::eColorCodeId;
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Quest_0003"), ViewScene::MyPage, false,
                          MyPageMenu::CreateMyPageChangeParam(MyPageMenu::STORY_INDEX, true));
        if (auto* const bar = gameObject().GetComponentInChildren<TopBar>(true)) {
            bar->OverwriteBackLabelGradient(QuestBackButtonGradientTop, QuestBackButtonGradientBottom);
            for (auto* const title : bar->TitleObject->GetComponentsInChildren<engine::Label>(true))
                title->gameObject().NeedComponent<ColorOverwrite>().ColorChange = ColorOverwrite::Change::No;
        }
        OnTap(*_decideButton, [this] { Decide(); });
        // The count can arrive after this screen is gone, so the callback holds a Ref and tests it
        // before use. A count of 0 hides the number and clears the badge.
        OnTap(*_pointConfirmButton, [self = Ref(*this)] {
            OpenQuestPoints([self](int count) {
                if (!self) return;
                self->ShowUnreceivedRewardCount(count);
                ShowBadge(count > 0);
            });
        });
        OnTap(*_questConfirmButton, [this] {
            // The exchange takes the lock and tells whether it was already held, so a second tap
            // before the dialog is there does nothing. The callback frees it whether or not a
            // dialog came.
            if (std::exchange(isAsking_, true)) return;
            OpenQuestMissions([asked = Asked()](DialogBase*) { asked(); });
        });
        OnTap(*_questBonusDetailButton, [this] { OpenEventNotice(Info().AnnounceId); });
        UIBase::onFirstStart();
    }
    void onOpen() override {
        AnsweredScreen::onOpen();
        // Frees a lock still held from the last visit, which would otherwise leave the buttons
        // without effect.
        isAsking_ = false;
        DressInWood(gameObject());
    }
    void onClose() override {
        AnsweredScreen::onClose();
        // Ends the look that DressInWood gave in onOpen; the two calls belong together.
        UndressScreen(gameObject());
        // TakePuzzles loads these pictures into a group of its own, apart from AddFiles, so they
        // are released here.
        puzzlePictures_.Release();
    }

private:
    // The page keeps the same task that it hands over, and Info reads the answer from it. Nothing
    // may call Info before this has run and the answer has come.
    std::vector<TaskPtr> Ask() override { return {info_ = QuestInfoTask()}; }
    const QuestInfo& Info() const { return info_->answer; }
    // Must name each picture that Show and the rows load later. The conditions match those of
    // GenerateButtonTypeList, so a kind of entry without a row adds no files.
    void AddFiles(Names& files) override {
        auto const add = [&](const std::string& id) { AddPictures(files, id); };
        if (Info().PuzzleQuestInfo.Status != PuzzleQuestStatus::None)
            add(std::to_string(Info().PuzzleQuestInfo.CharaId));
        if (Info().EventStoryQuestInfo.EventStoryExist) add("event_story");
        if (Info().BossRushInfo.BossRushInfoExist) add("boss_rush");
        for (auto const& one : Info().QuestDataList) add(std::to_string(one.BattleData.CharaId));
        files.push_back(Ground(false));
    }
    // An id needs two files, since the selected entry shows the large picture and its row shows
    // the wide one.
    static void AddPictures(Names& files, const std::string& id) {
        files.push_back(FullPicture(id, false));
        files.push_back(QuestSelectionButtonBase::PicturePath(id, false));
    }
    void Show() override {
        auto const& info = Info();
        if (auto* footer = Ui().Footer()) footer->UpdateCurrentIndex(MyPageMenu::STORY_INDEX);
        ShowBadge(info.IsDisplayBadge);
        _bgTexture->mainTexture = GameAssets::Load<engine::Texture>(Ground(true));
        _periodLabel->text = Text(
            "Quest_0007", {ConvertTime::ToLocal(info.StartTime, info.EndTime, ConvertTime::FORMAT::TIME_DATE_LONG)});
        ShowUnreceivedRewardCount(info.UnreceivedRewardCount);
        QuestLastUsedDeckSaveDataManager().BeginQuest(info.QuestId);
        // The rows must exist before the labels are recoloured, because the change goes through
        // the labels present at that time.
        CreateRows();
        AllLabelColorChanger::ChangeAllLabel(gameObject());
        DisplayFirstTips();
    }
    // The flag is stored even if there is no footer. The cast gives null both for a missing footer
    // and for one of another type.
    static void ShowBadge(bool isNew) {
        Data::MyPageNotifications->QuestOpenInfo.IsDisplayBadge = isNew;
        if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) footer->UpdateBadges();
    }
    void CreateRows() {
        for (auto const& row : rows_)
            if (row) row->gameObject().Destroy();
        rows_.clear();
        types_ = GenerateButtonTypeList(Info());
        // Counts opponents apart from rows, since other entries may stand above them: with the
        // puzzles on top, row 1 is opponent 0.
        std::size_t opponent = 0;
        for (auto const type : types_) {
            auto& object = engine::AddChild(plates_->gameObject(), *_classButtonParts[std::size_t(type)]);
            object.SetActive(true);
            auto& row = *object.GetComponent<QuestSelectionButtonBase>();
            // The row must know its opponent before Show reads it. The cast relies on the template
            // for QUEST carrying a QuestClassSelectionButton.
            if (type == Type::QUEST) static_cast<QuestClassSelectionButton&>(row).SetOpponent(opponent++);
            row.Show(Info());
            row.SetActiveSelectSprite(false);
            // The row isn't in rows_ yet, so the current size is the index it is about to get.
            row.OnClick([this, index = int(rows_.size())] {
                Ui().PlaySe(SeType::SYS_TOGGLE_ON);
                Select(index, true);
            });
            rows_.emplace_back(row);
        }
        plates_->Reposition();
        _decideButton->gameObject().SetActive(!rows_.empty());
        // Without rows there is nothing to select, and Chosen would reach outside the vector.
        if (rows_.empty()) return;
        auto& data = Game().GetDataMgr();
        int const stage = Data::LastQuest ? Data::LastQuest->QuestStageId : 0;
        // Select returns at once for the current index. Without this reset, a rebuilt list with
        // the same selection would get no frame and no button text.
        current_ = -1;
        // The exchange clears the flag as it reads it, so a return from a puzzle battle counts for
        // one selection only.
        Select(
            InitialSelectCharaIndex(Info(), stage, std::exchange(data.IsGoQuestSelectionPageFromPuzzleBattle, false)),
            false);
        ScrollTo(current_);
    }
    // Scrolls by the row's share of the way down: row 2 of 5 gives 2 / 4 = 0.5. A single row would
    // divide by zero, and a list that fits needs no scrolling, so both stay at the top.
    void ScrollTo(int index) {
        view_->ResetPosition();
        int const most = int(rows_.size()) - 1;
        if (view_->CanMoveVertically() && most > 0) view_->SetDragAmount(0, float(index) / float(most));
    }

    // ---- the selected entry
    void Select(int index, bool isSliding) {
        if (index == current_) return;
        current_ = index;
        for (int i = 0; i < int(rows_.size()); ++i) rows_[std::size_t(i)]->SetActiveSelectSprite(i == index);
        auto const choice = Chosen().Choice(Info());
        ChangeChara(choice.picture, isSliding);
        ShowWinBonus(choice.opponent);
        auto& button = _decideButton->gameObject();
        // Sets or removes the grey, because this one button serves every entry. Decide tests
        // isStartable again and doesn't rely on the look.
        UIManager::SetObjectToGrey(button, !choice.isStartable);
        _decisionButtonEffect->SetActive(choice.isStartable);
        button.GetComponentInChildren<engine::Label>(true)->text = Text(choice.decideTextId);
    }
    // Needs at least one row and a current_ that isn't -1.
    QuestSelectionButtonBase& Chosen() const { return *rows_[std::size_t(current_)]; }
    void ChangeChara(const std::string& id, bool isSliding) {
        // Entries can share a character; then the picture stays as it is, without loading or
        // sliding again.
        if (id == _currentTextureId) return;
        _currentTextureId = id;
        _selectCharaTexture->mainTexture = GameAssets::Load<engine::Texture>(FullPicture(id, true));
        auto& object = _selectCharaTexture->gameObject();
        // A slide from an earlier tap may still be running and would keep moving the picture after
        // its position is set below.
        engine::tween::Stop(object);
        auto const& place =
            *std::ranges::find_if(charaPlaces, [&](const CharaPlace& one) { return one.id.empty() || one.id == id; });
        object.SetLocalPosition(isSliding ? place.start : place.end);
        if (isSliding) engine::tween::MoveTo(object, {.vector = place.end, .time = 0.1f, .isLocal = true});
    }
    // Entries other than opponents pass null, which hides the whole part, as does a required count
    // of 0.
    void ShowWinBonus(const QuestOpponentData* opponent) {
        constexpr int WIN_COUNT_MAX = 3;
        bool const hasBonus = opponent && opponent->WinCountForWinBonusPoint > 0;
        _winBonusRoot->SetActive(hasBonus);
        if (!hasBonus) return;
        _winBonusAfterRoot->SetActive(opponent->IsEnableWinBonusPoint());
        _winBonusCountLabel->gameObject().SetActive(!opponent->IsEnableWinBonusPoint());  // the bonus would cover it
        _winBonusCountLabel->text = Text("Quest_0036", {opponent->WinCount, opponent->WinCountForWinBonusPoint});
        // The sprites count from 1, so 0 wins use point_up_01 and 2 wins point_up_03. The clamp
        // keeps 5 wins at point_up_04.
        _winBonusCountSprite->spriteName =
            "point_up_0" + std::to_string(std::clamp(opponent->WinCount, 0, WIN_COUNT_MAX) + 1);
    }
    // 99 is written in full and 100 becomes 99+. A count of 0 hides the number.
    void ShowUnreceivedRewardCount(int count) {
        constexpr int REWARD_DISPLAY_MAX_COUNT = 99;
        rewardNumber_->SetActive(count > 0);
        _rewardRecieveNumberLabel->text = count > REWARD_DISPLAY_MAX_COUNT ? "99+" : std::to_string(count);
    }

    // ---- continuing
    void Decide() {
        // The order matters: Chosen needs a row, and the lock is taken last, so that a tap on an
        // entry that can't be started doesn't leave it set.
        if (rows_.empty() || !Chosen().Choice(Info()).isStartable || std::exchange(isAsking_, true)) return;
        switch (types_[std::size_t(current_)]) {
            case Type::QUEST:
                // The opponent isn't null here, because a QUEST row fills it in Choice. Unlike the
                // other cases, this one leaves LastQuest alone.
                return ChooseDeckForQuest(Chosen().Choice(Info()).opponent->BattleData, {}, Asked());
            case Type::PUZZLE:
                // With no last quest, the next visit passes stage 0 to InitialSelectCharaIndex,
                // which then looks at what is under way instead of returning to an old opponent.
                Data::LastQuest.Reset();
                return OpenPuzzles();
            case Type::EVENT_STORY:
                Data::LastQuest.Reset();
                return OpenEventStory();
            // This is the boss rush, the one type left that GenerateButtonTypeList produces.
            default:
                Data::LastQuest.Reset();
                return EnterBossRush(Info().BossRushInfo.IsDeckRegistered, Asked());
        }
    }
    // Gives a callback that frees the lock. It may run after the screen is gone, hence the Ref.
    std::function<void()> Asked() {
        return [self = Ref(*this)] {
            if (self) self->isAsking_ = false;
        };
    }
    void OpenPuzzles() {
        // Frees the lock itself instead of using Asked, because it also takes the puzzles. Null
        // leaves the list as it was.
        PuzzleQuestSelectDialog::OpenOfQuest(PuzzleUtil::StartQuestPuzzle, [self = Ref(*this)](auto* puzzles) {
            if (!self) return;
            self->isAsking_ = false;
            if (puzzles) self->TakePuzzles(*puzzles);
        });
    }
    // Updates the puzzles, because new ones may have come since the list was opened.
    void TakePuzzles(const PuzzleQuestInfo& puzzles) {
        ShowBadge(puzzles.IsDisplayBadge);
        // Stored in the answer itself, so that Show and Choice see the new puzzles through Info.
        // The rows keep their order, since types_ isn't built again.
        info_->answer.PuzzleQuestInfo = puzzles;
        Names pictures;
        AddPictures(pictures, std::to_string(puzzles.CharaId));
        // The character may differ from the one AddFiles named, so the row is redrawn only when
        // its pictures are loaded.
        puzzlePictures_.Load(std::move(pictures), [self = Ref(*this)] {
            if (!self) return;
            for (std::size_t i = 0; i < self->rows_.size(); ++i)
                if (self->types_[i] == Type::PUZZLE) self->rows_[i]->Show(self->Info());
            // If another entry is selected, its picture id is unchanged and this does nothing.
            self->ChangeChara(self->Chosen().Choice(self->Info()).picture, false);
            AllLabelColorChanger::ChangeAllLabel(self->gameObject());
        });
    }
    void OpenEventStory() {
        SelectedStoryInfo const story(StoryEntranceType::EventStory);
        // Must be set before the request, because the callback for success reads it to set the
        // section and find the next view.
        Data::SelectedStoryInfo.Set(story);
        AskServer(
            StorySectionTask(story, false),
            [id = Info().EventStoryQuestInfo.SectionId] {
                // This callback uses a copied section id and global data, so it doesn't depend on
                // the screen still being there.
                Game().GetDataMgr().Next.Kind = DataMgr::BattleType::Story;
                Data::SelectedStoryInfo->SetSection(id);
                Ui().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
                Ui().ChangeViewScene(Data::SelectedStoryInfo->ChapterSelectionView());
            },
            Asked());
    }

    // Shows each tip once per quest period.
    void DisplayFirstTips() {
        auto const& info = Info();
        bool const hasNewPuzzle = std::ranges::any_of(
            info.PuzzleQuestInfo.DisplayDatas, [](auto& puzzle) { return puzzle.IsAdditional && !puzzle.IsCleared; });
        struct Tip {
            int type;
            const Prefs::IntEntry* seen;
            bool isCandidate;
        };
        std::vector<int> types;
        std::vector<const Prefs::IntEntry*> seen;
        for (auto const& tip :
             {Tip{FirstTips::Quest, &Prefs::FIRST_TIPS_QUEST_ID, true},
              Tip{FirstTips::AdditionalPuzzle, &Prefs::FIRST_TIPS_ADDITIONAL_PUZZLE_QUEST_ID, hasNewPuzzle},
              Tip{FirstTips::BossRush, &Prefs::FIRST_TIPS_BOSSRUSH_QUEST_ID, info.BossRushInfo.BossRushInfoExist}}) {
            // The entry holds the quest id for which the tip was last recorded. A tip recorded
            // under id 7 is skipped while QuestId is 7 and shown again when it becomes 8.
            if (!tip.isCandidate || Prefs::GetValue(*tip.seen) == info.QuestId) continue;
            types.push_back(tip.type);
            seen.push_back(tip.seen);
        }
        if (types.empty()) return;
        // The ids are saved in the callback, for just the tips passed here. It owns copies of the
        // list and the id, so it needs nothing from the page.
        Ui().StartFirstTips(types, [seen, id = info.QuestId] {
            for (auto const* const entry : seen) Prefs::SetValue(*entry, id);
        });
    }
    // The sound comes before the action, so it also plays for a tap that the lock then ignores.
    static void OnTap(engine::Button& button, std::function<void()> run) {
        button.onClick.Set([run = std::move(run)] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            run();
        });
    }

    decltype(QuestInfoTask()) info_;
    std::vector<Type> types_;
    std::vector<Ref<QuestSelectionButtonBase>> rows_;
    int current_ = -1;
    std::string _currentTextureId;
    bool isAsking_ = false;
    AssetGroup puzzlePictures_;
    Ref<engine::Picture> _bgTexture, _selectCharaTexture;
    std::array<Ref<engine::GameObject>, 4> _classButtonParts;  // by type
    Ref<engine::Grid> plates_;
    Ref<engine::ScrollView> view_;
    Ref<engine::Button> _decideButton, _pointConfirmButton, _questConfirmButton, _questBonusDetailButton;
    Ref<engine::GameObject> _decisionButtonEffect, rewardNumber_, _winBonusRoot, _winBonusAfterRoot;
    Ref<engine::Label> _rewardRecieveNumberLabel, _periodLabel, _winBonusCountLabel;
    Ref<engine::Sprite> _winBonusCountSprite;
};
}  // namespace

// ---- the look of all quest screens
void DressInWood(engine::GameObject& screen) {
    using enum ColorCode::eColorCodeId;
    // If the atlas can't be loaded, the screen keeps its plain look.
    if (auto* const atlas = engine::LoadResource<engine::Atlas>("Atlas/Quest"))
        DressScreen(screen, *atlas, {QuestFooterGradientTop, QuestFooterGradientBottom, QuestFooterOutline});
}
void ColourPaper(engine::GameObject& parts) {
    for (auto* const button : parts.GetComponentsInChildren<engine::Button>(true)) {
        auto const* const paper = button->gameObject().GetComponent<engine::Sprite>();
        // Looks at the sprite on the button's own object: without one, or with a name that doesn't
        // begin with btn, the button's text keeps its colour.
        if (!paper || !paper->spriteName.starts_with("btn")) continue;
        if (auto* const label = button->gameObject().GetComponentInChildren<engine::Label>(true))
            AllLabelColorChanger::ChangeAllLabel(label->gameObject());
    }
}

ScreenRows QuestRows() {
    using engine::TypeOf;
    InstallQuestResultActions();
    auto rows = QuestDialogRows();
    // Replaces the components of the dialog rows, whereas their templates are kept and the page's
    // is added to them.
    rows.components = QuestPlateRows().components;
    rows.templates.push_back({"UI/QuestSelectionPage", &TypeOf<QuestSelectionPage>()});
    return rows;
}
}  // namespace quivel
