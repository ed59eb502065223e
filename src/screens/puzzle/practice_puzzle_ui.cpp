// The screen of practice puzzles, with a plate for each group. After a puzzle, its group is selected.
#include <algorithm>

#include "battle/view/result/result_parts.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "engine/ui/scroll_view.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/puzzle/puzzle_parts.h"
#include "screens/puzzle/puzzle_util.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

namespace {
// The plate of one puzzle group. It draws itself and reports presses by group id, while the screen
// decides which plate is selected and tells each one through ShowSelected.
class PracticePuzzlePlate : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("title", _title), b("clearCountLabel", _clearCountLabel), b("alreadyClear", _alreadyClear);
        // The same name is bound twice, once as the picture and once as the button, so the
        // thumbnail itself is what the player presses.
        b("missionTarget", _missionTarget), b("plateTexture", _plateTexture), b("plateTexture", _button);
        b("selectSprite", _selectSprite);
    }
    static std::string GetPlateTexturePath(const PracticePuzzleData& group, bool isFetch) {
        return GetAssetTypePath(std::to_string(group.GroupdId), AssetLoadPathType::PracticePuzzleThumbnail, isFetch);
    }
    void UpdateView(const PracticePuzzleData& group, std::function<void(int)> onSelect) {
        // The group is copied, because the screen later compares its id to find the selected
        // plate.
        PuzzleData = group;
        _button->gameObject().name = "puzzleGroup" + std::to_string(group.GroupdId);
        _title->text = group.Title;
        _clearCountLabel->text = std::to_string(group.CurrentClearCount) + "/" + std::to_string(group.MaxClearCount);
        // The count, such as "3/10", and the label for a cleared group exclude each other.
        _clearCountLabel->gameObject().SetActive(!group.IsClear());
        _alreadyClear->gameObject().SetActive(group.IsClear());
        _missionTarget->gameObject().SetActive(group.IsMissionTarget);
        // The texture is fetched at once, without waiting for a load. It relies on the file that
        // AddFiles has listed for this group.
        _plateTexture->mainTexture = GameAssets::Load<engine::Texture>(GetPlateTexturePath(group, true));
        _button->onClick.Set([id = group.GroupdId, onSelect = std::move(onSelect)] { onSelect(id); });
    }
    void ShowSelected(bool isSelected) {
        _selectSprite->gameObject().SetActive(isSelected);
        // Plates that aren't selected are darkened with a slightly blue grey, and white leaves the
        // thumbnail's own colours unchanged.
        _plateTexture->color = isSelected ? engine::Color{1, 1, 1} : engine::Color{0.55f, 0.55f, 0.6f};
    }
    PracticePuzzleData PuzzleData;

private:
    Ref<engine::Label> _title, _clearCountLabel, _alreadyClear, _missionTarget;
    Ref<engine::Picture> _plateTexture;
    Ref<engine::Button> _button;
    Ref<engine::Sprite> _selectSprite;
};

// Asks for the puzzle groups, lists their thumbnails as files to load and then builds a plate for
// each group in Show. The chosen group is kept as an id in selected_, which Decide passes to the
// dialog for the puzzles.
class PracticePuzzleUI : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("decideButton", _decideButton), b("missionButton", _missionButton), b("grid", grid_), b("groups", view_),
            b("noPuzzle", noPuzzle_);
        b.Template("plateOrigin", plateOrigin_);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        // Opening the screen is enough to switch off the badge for practice puzzles.
        Data::MyPageNotifications->IsPracticePuzzleBadgeEnable = false;
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Mission_0095"), ViewScene::MyPage, false,
                          HomePlaces::PracticeTypeSelect());
        _decideButton->onClick.Set([this] { Decide(); });
        _missionButton->onClick.Set([this] { ShowMissions(); });
        UIBase::onFirstStart();
    }

private:
    // The task is kept in info_, from whose answer both AddFiles and Show read the groups.
    std::vector<TaskPtr> Ask() override { return {info_ = PracticePuzzleInfoTask()}; }
    void AddFiles(Names& files) override {
        for (auto const& group : info_->answer) files.push_back(PracticePuzzlePlate::GetPlateTexturePath(group, false));
    }
    void Show() override {
        auto const& groups = info_->answer;
        // Plates from an earlier call are removed first, or the grid would show the groups twice.
        // A reference may already be empty, hence the test.
        for (auto const& plate : plates_)
            if (plate) plate->gameObject().Destroy();
        plates_.clear();
        for (auto const& group : groups) {
            auto& object = engine::AddChild(grid_->gameObject(), *plateOrigin_);
            object.SetActive(true);
            plates_.emplace_back(object.NeedComponent<PracticePuzzlePlate>());
            plates_.back()->UpdateView(group, [this](int id) {
                Ui().PlaySe(SeType::SYS_TOGGLE_ON);
                Select(id);
            });
        }
        // The plates are arranged before the view is asked whether it needs to scroll, since that
        // depends on the space they take up.
        grid_->Reposition();
        bool const isLong = view_->ShouldMove();
        // A list that scrolls starts at the top, and a short one is centred.
        view_->contentPivot = isLong ? engine::Pivot::Top : engine::Pivot::Center;
        view_->ResetPosition();
        noPuzzle_->gameObject().SetActive(groups.empty());
        UIManager::SetObjectToGrey(_decideButton->gameObject(), groups.empty());
        if (groups.empty()) return;
        int const last = Game().GetDataMgr().PracticePuzzleGroupId;
        // Looks for the group played last, so the player returns to it after a puzzle. If it is no
        // longer in the list, the first group is taken.
        auto const found = std::ranges::find(groups, last, &PracticePuzzleData::GroupdId);
        auto const index = found == groups.end() ? 0 : int(found - groups.begin());
        // Turns the index into a row, and the number of groups into a number of rows rounded up.
        // With 3 plates per line and 8 groups, index 4 is in row 1 and there are 7 / 3 + 1 = 3
        // rows. The view is then dragged to 1 / 2 = 0.5, and the last row would give 1.
        int const row = index / grid_->maxPerLine, rows = int(groups.size() - 1) / grid_->maxPerLine + 1;
        if (isLong) view_->SetDragAmount(0, float(row) / float(rows - 1));
        Select(groups[std::size_t(index)].GroupdId);
    }
    void Select(int groupId) {
        selected_ = groupId;
        // Every plate is updated, so the one selected before is darkened in the same pass.
        for (auto const& plate : plates_) plate->ShowSelected(plate->PuzzleData.GroupdId == groupId);
    }
    void Decide() {
        // The order matters: without a selection the test ends before isAsking_ is set, so the
        // buttons aren't blocked. Otherwise the flag is raised at once, and a second press does
        // nothing.
        if (!selected_ || std::exchange(isAsking_, true)) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        PuzzleQuestSelectDialog::Open(
            selected_,
            [group = selected_](const PuzzleQuestData& puzzle, int difficulty) {
                // The group is copied when the dialog opens, so the puzzle starts with the group
                // it was opened for.
                PuzzleUtil::StartPracticePuzzle(group, puzzle, difficulty);
            },
            [self = Ref(this)] {
                // Lowers the flag so that the buttons respond again. The screen may be gone by
                // then, for instance after a puzzle has started, so the reference is tested.
                if (self) self->isAsking_ = false;
            });
    }
    void ShowMissions() {
        // Uses the same flag as Decide, so the missions and the puzzle dialog can't both be opened
        // by quick presses.
        if (std::exchange(isAsking_, true)) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        PuzzleUtil::ShowMissions([self = Ref(this)] {
            if (self) self->isAsking_ = false;
        });
    }

public:
    // Called from the result of a puzzle. leave: removes the battle, then calls its argument.
    static void ChooseOther(std::function<void(std::function<void()>)> leave, std::function<void()> done) {
        // The group comes from the shared game data rather than from selected_, because this
        // function is static and runs without the screen.
        int const group = GameMgr::GetIns()->GetDataMgr().PracticePuzzleGroupId;
        PuzzleQuestSelectDialog::Open(
            group,
            [group, leave = std::move(leave)](const PuzzleQuestData& puzzle, int difficulty) {
                // Starting the puzzle is handed to leave as its argument, so the new one begins
                // only after the old battle has been removed.
                leave([group, &puzzle, difficulty] {
                    UIManager::GetInstance()->CreatFadeOpen();
                    PuzzleUtil::StartPracticePuzzle(group, puzzle, difficulty);
                });
            },
            std::move(done));
    }

private:
    Ref<engine::Button> _decideButton, _missionButton;
    Ref<engine::Grid> grid_;
    Ref<engine::ScrollView> view_;
    Ref<engine::Label> noPuzzle_;
    Ref<engine::GameObject> plateOrigin_;
    std::vector<Ref<PracticePuzzlePlate>> plates_;
    decltype(PracticePuzzleInfoTask()) info_;
    // 0 means that no group has been selected yet, and Decide ignores presses in that state.
    int selected_ = 0;
    bool isAsking_ = false;
};
}  // namespace

ScreenRows PuzzleRows() {
    using engine::TypeOf;
    // The screen's class is local to this file, so the battle result can reach ChooseOther only
    // through this hook. It is set as a side effect of collecting the rows.
    battle::ResultActions::Get().chooseOtherPuzzle = PracticePuzzleUI::ChooseOther;
    // Starts from the rows of the puzzle dialogs and adds the plate and the screen, so the caller
    // gets them all in one list.
    auto rows = PuzzleDialogRows();
    rows.components.push_back({"PracticePuzzlePlate", &TypeOf<PracticePuzzlePlate>()});
    rows.templates.push_back({"UI/PracticePuzzle", &TypeOf<PracticePuzzleUI>()});
    return rows;
}
}  // namespace quivel
