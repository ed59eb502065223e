// The puzzles of a group, by difficulty. Solved ones come last.
#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/quest/quest_tasks.h"
#include "screens/puzzle/puzzle_parts.h"
#include "screens/puzzle/puzzle_util.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

namespace {
using ClickPuzzle = std::function<void(const PuzzleDisplayData&)>;
// One skin has two forms of path. CollectResourcePath asks with isFetch false for the list to
// load, and the item asks with true to get the texture from what was loaded. Both go through here
// so that they name the same picture.
std::string LeaderPicture(int skin, bool isFetch) {
    return GetAssetTypePath(TwoDigits(skin), AssetLoadPathType::DeckListTexture, isFetch);
}

class PuzzleQuestSelectItem : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("charaTexture", _charaTexture), b("deckNameLabel", _deckNameLabel), b("clearLabel", _clearLabel);
        // The name charaTexture is bound a second time, now as the button, so the picture itself
        // is what the player clicks.
        b("newLabel", _newLabel), b("unlockConditionLabel", _unlockConditionLabel), b("charaTexture", _button);
    }
    void Setup(const PuzzleDisplayData& puzzle, const ClickPuzzle& onClick) {
        _button->gameObject().name = "puzzle" + std::to_string(puzzle.Data->Id);
        // Copies the puzzle and the callback, since both references belong to the caller and a
        // click comes after Setup has returned.
        _button->onClick.Set([puzzle, onClick] { onClick(puzzle); });
        _deckNameLabel->text = Text(puzzle.Data->QuestNameTextId);
        _charaTexture->mainTexture = GameAssets::Load<engine::Texture>(LeaderPicture(puzzle.Data->PlayerSkin, true));
        _clearLabel->gameObject().SetActive(puzzle.IsCleared);
        _newLabel->gameObject().SetActive(puzzle.IsDisplayNew);
        _unlockConditionLabel->gameObject().SetActive(!puzzle.IsUnlocked);
        // The rest is for locked puzzles. Each item is a fresh copy of the template, so an
        // unlocked one has no grey state or old text to undo.
        if (puzzle.IsUnlocked) return;
        UIManager::SetObjectToGrey(_button->gameObject(), true);
        _unlockConditionLabel->text = puzzle.UnlockConditionText.value_or("");
    }

private:
    Ref<engine::Picture> _charaTexture;
    Ref<engine::Label> _deckNameLabel, _clearLabel, _newLabel, _unlockConditionLabel;
    Ref<engine::Button> _button;
};

class PuzzleQuestSelectGroup : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("difficultyLabel", _difficultyLabel), b("grid", _grid), b.Template("itemOrigin", _itemOrigin);
    }
    void Setup(const std::string& name, const std::vector<PuzzleDisplayData>& puzzles, const ClickPuzzle& onClick) {
        _difficultyLabel->text = name;
        for (auto const& puzzle : puzzles) {
            auto& item = engine::AddChild(_grid->gameObject(), *_itemOrigin);
            item.SetActive(true);
            item.NeedComponent<PuzzleQuestSelectItem>().Setup(puzzle, onClick);
        }
        // Runs after the loop so that the grid is arranged once, with all its items present.
        _grid->Reposition();
        count_ = int(puzzles.size());
    }
    // Needs Setup first, because the height follows from count_. Seven puzzles with three per line
    // give (7 - 1) / 3 + 1 = 3 rows, so 3 * 137 + 56 = 467. A maxPerLine below 1 counts as a
    // single row, which also avoids dividing by zero, and no puzzles leave just the header's 56.
    float GetHeight() const {
        constexpr int HEADER_HEIGHT = 56, ITEM_HEIGHT = 137;
        int const rows = count_ < 1 ? 0 : _grid->maxPerLine < 1 ? 1 : (count_ - 1) / _grid->maxPerLine + 1;
        return float(rows * ITEM_HEIGHT + HEADER_HEIGHT);
    }

private:
    Ref<engine::Label> _difficultyLabel;
    Ref<engine::Grid> _grid;
    Ref<engine::GameObject> _itemOrigin;
    int count_ = 0;
};

class PuzzleQuestSelectContents : public engine::Component {  // "UI/layoutParts/Dialog/PuzzleQuestSelectDialog"
public:
    void Fields(engine::Binder& b) override { b("groupParent", _groupParent), b.Template("groupOrigin", _groupOrigin); }
    // Stacks the groups downwards from y = 0. If the first has one row (193 high) and the second
    // two (330 high), the three first groups start at 0, -193 and -523.
    void Setup(const PuzzleQuestInfo& info, const ClickPuzzle& onClick) {
        float y = 0;
        for (auto const& puzzles : PuzzleQuestSelectDialog::CreateOrderedDisplayDataList(info.DisplayDatas)) {
            auto& object = engine::AddChild(*_groupParent, *_groupOrigin);
            object.SetActive(true);
            object.SetLocalPosition({0, y, 0});
            auto& group = object.NeedComponent<PuzzleQuestSelectGroup>();
            // puzzles[0] exists because CreateOrderedDisplayDataList leaves out empty groups. The
            // height is known only after this call, so y is lowered afterwards.
            group.Setup(info.GetDifficultyName(puzzles[0].Difficulty), puzzles, onClick);
            y -= group.GetHeight();
        }
    }

private:
    Ref<engine::GameObject> _groupParent, _groupOrigin;
};

// Asks for confirmation in a second dialog while the list stays open behind it. Without a dialog
// the click has no effect beyond its sound. Solved puzzles can be played again; they only get an
// extra line of text.
void AskToPlay(Ref<DialogBase> list, const PuzzleDisplayData& puzzle, const PuzzleQuestSelectDialog::Decide& decide) {
    auto& host = UiHost::Get();
    host.PlaySe(SeType::SYS_BTN_DECIDE);
    auto* const dialog = host.CreateDialogClose();
    if (!dialog) return;
    std::string text = Text("Puzzle_SelectDialog_0002", {Text(puzzle.Data->QuestNameTextId)});
    if (puzzle.IsCleared) text += "\n" + Text("Puzzle_SelectDialog_0003");
    dialog->SetTitleLabel(Text("Common_0021"));
    dialog->SetSize(DialogSize::S);
    dialog->SetText(text);
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Common_0004"), Text("Common_0005"));
    dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    // Captures by value because the button is pressed after this function has returned. The list
    // may be gone by then, so it is tested before it is closed; decide is called either way, and
    // after the closing, so that it can change the scene without the list.
    dialog->onPushButton1.Set([list, puzzle, decide] {
        if (list) list->CloseWithoutSelect();
        decide(*puzzle.Data, puzzle.Difficulty);
    });
}
}  // namespace

// Returns a list for each difficulty. Difficulties with an unsolved puzzle come first.
std::vector<std::vector<PuzzleDisplayData>> PuzzleQuestSelectDialog::CreateOrderedDisplayDataList(
    const std::vector<PuzzleDisplayData>& puzzles) {
    // Difficulties 0 to 3 are collected. A puzzle with another value would be missing from the
    // result.
    constexpr int DIFFICULTY_COUNT = 4;
    // If difficulties 0 and 3 are fully solved, 1 is not and 2 has no puzzles, head holds 1 and
    // tail holds 0 and 3, so the result is 1, 0, 3.
    std::vector<std::vector<PuzzleDisplayData>> head, tail;
    for (int difficulty = 0; difficulty < DIFFICULTY_COUNT; ++difficulty) {
        std::vector<PuzzleDisplayData> group;
        // Keeps the order of the input within a difficulty. Solved puzzles are not moved inside
        // their group; only whole groups change place.
        std::ranges::copy_if(puzzles, std::back_inserter(group),
                             [&](const PuzzleDisplayData& puzzle) { return puzzle.Difficulty == difficulty; });
        // all_of is true for an empty range, so without this line an empty group would land in
        // tail and break callers that read its first puzzle.
        if (group.empty()) continue;
        (std::ranges::all_of(group, &PuzzleDisplayData::IsCleared) ? tail : head).push_back(std::move(group));
    }
    std::ranges::move(tail, std::back_inserter(head));
    return head;
}
// Gives each path once, in the order of first appearance: skins 3, 5, 3 yield two paths. The
// search through the whole list is meant for the few puzzles of one dialog.
std::vector<std::string> PuzzleQuestSelectDialog::CollectResourcePath(const std::vector<PuzzleDisplayData>& puzzles) {
    std::vector<std::string> paths;
    for (auto const& puzzle : puzzles)
        if (auto path = LeaderPicture(puzzle.Data->PlayerSkin, false); std::ranges::find(paths, path) == paths.end())
            paths.push_back(std::move(path));
    return paths;
}
// The pictures from CollectResourcePath must be loaded before this call, because the items fetch
// their textures while they are set up. info is only read during the call; the click handlers work
// on their own copies.
DialogBase* PuzzleQuestSelectDialog::CreateDialog(const PuzzleQuestInfo& info, Decide decide) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetTitleLabel(Text("Puzzle_SelectDialog_0001"));
    dialog->SetSize(DialogSize::XL);
    dialog->SetButtonLayout(DialogButtonLayout::NONE);
    dialog->SetTextActive(false);
    auto& contents = engine::MakeTemplate("UI/layoutParts/Dialog/PuzzleQuestSelectDialog");
    contents.SetLayer(dialog->gameObject().layer, true);
    dialog->AttachToScrollView(contents);
    contents.SetActive(true);
    contents.NeedComponent<PuzzleQuestSelectContents>().Setup(
        info, [list = Ref(*dialog), decide](const PuzzleDisplayData& puzzle) { AskToPlay(list, puzzle, decide); });
    return dialog;
}
// Runs in steps: request, loading of the pictures, end, then the dialog. end is called without a
// test, so it must not be empty, whereas onClose may be. The pointer given to end is not owned by
// the receiver, who has to copy what it wants to keep.
static void OpenAnswered(const std::shared_ptr<AnsweredTask<PuzzleQuestInfo>>& task,
                         PuzzleQuestSelectDialog::Decide decide, std::function<void(const PuzzleQuestInfo*)> end,
                         std::function<void()> onClose) {
    AskServer(
        task,
        [raw = task.get(), decide = std::move(decide), end, onClose = std::move(onClose)] {
            // Copies the answer out of the task, because the pictures load later and the raw
            // pointer should not be relied on beyond this callback.
            auto const info = std::make_shared<PuzzleQuestInfo>(raw->answer);
            auto const pictures = std::make_shared<AssetGroup>();
            UIManager::GetInstance()->createInSceneCenterLoading();
            pictures->Load(PuzzleQuestSelectDialog::CollectResourcePath(info->DisplayDatas), [=] {
                // Ends the loading display started before Load, ahead of end and the dialog.
                UIManager::GetInstance()->closeInSceneCenterLoading(true);
                end(info.get());
                // Keeps the pictures loaded while the dialog is open.
                if (auto* dialog = PuzzleQuestSelectDialog::CreateDialog(*info, decide))
                    dialog->OnClose.Add([pictures, onClose] {
                        pictures->Release();
                        if (onClose) onClose();
                    });
            });
        },
        [end] { end(nullptr); });
}
void PuzzleQuestSelectDialog::Open(int groupId, Decide decide, std::function<void()> done) {
    // Wraps done because it may be empty, while OpenAnswered calls its end unconditionally.
    auto const end = [done = std::move(done)](const PuzzleQuestInfo*) {
        if (done) done();
    };
    OpenAnswered(PracticePuzzleListTask(groupId), std::move(decide), end, {});
}
void PuzzleQuestSelectDialog::OpenOfQuest(Decide decide, std::function<void(const PuzzleQuestInfo*)> done,
                                          std::function<void()> onClose) {
    // Passes done on unwrapped, so callers have to supply one.
    OpenAnswered(QuestOpenPuzzleDialogTask(), std::move(decide), std::move(done), std::move(onClose));
}

// Makes the types of the unnamed namespace known to the outside by name. The template path must
// equal the one used in CreateDialog, and the component names must change together with the
// prefabs that use them.
ScreenRows PuzzleDialogRows() {
    using engine::TypeOf;
    return {.components = {{"PuzzleQuestSelectGroup", &TypeOf<PuzzleQuestSelectGroup>()},
                           {"PuzzleQuestSelectItem", &TypeOf<PuzzleQuestSelectItem>()}},
            .templates = {{"UI/layoutParts/Dialog/PuzzleQuestSelectDialog", &TypeOf<PuzzleQuestSelectContents>()}}};
}
}  // namespace quivel
