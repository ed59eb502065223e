// The phases of a puzzle. There is no mulligan and no turn of the opponent. The board is set up behind the loading
// view, then the player reads the condition.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/opening_vfx.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "battle/view/puzzle/puzzle_panels.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/field.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::GameMgr;

namespace {
// The cast is unchecked, so these phases may be used only with a PuzzleBattleManager. Both puzzle
// kinds pair PuzzlePhases with MakePuzzle, which makes one.
PuzzleBattleManager& PuzzleOf(ShownBattle& battle) { return static_cast<PuzzleBattleManager&>(battle); }
std::string TextOfPuzzle(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

struct PuzzleLoadingPhase final : LoadingPhase {
    using LoadingPhase::LoadingPhase;
    std::string_view Name() const override { return "PuzzleLoadingPhase"; }
    // The sound stays muted beyond this phase, until a step queued by PrepareOpening restores the
    // player's setting.
    Vfx Setup() override {  // mutes the effects that set up the board
        ShownBattle::Sound().SeMute(true);
        return {};
    }
    // Leaves out the base class's teardown. PrepareOpening queues the end of the loading view
    // itself, after the board has been generated.
    Vfx Teardown() override { return {}; }
};
struct PuzzleOpeningPhase final : OpeningPhase {
    using OpeningPhase::OpeningPhase;
    std::string_view Name() const override { return "PuzzleOpeningPhase"; }
    // PrepareOpening is the last step of the sequence, so it runs when the opening effects are
    // over and not while the sequence is being built.
    Vfx Setup() override {
        Sequence all = PuzzleOpeningVfx(_battleMgr);
        all.Add(InstantVfx::Create([&battle = PuzzleOf(_battleMgr)] { battle.PrepareOpening(); }));
        return all;
    }
    // Never names a next phase. The callback in ShowWinCondition queues StartBattle instead.
    VfxWith<PhaseRef> Update(float) override { return {}; }  // the phase ends when the player has read the condition
};
struct PuzzleMainPhase final : MainPhase {
    using MainPhase::MainPhase;
    std::string_view Name() const override { return "PuzzleMainPhase"; }
    Vfx Setup() override {
        Sequence all = MainPhase::Setup();
        // The end of the battle is tested when this step runs, because the battle may finish while
        // the base class's effects are still playing.
        all.Add(InstantVfx::Create([&battle = PuzzleOf(_battleManager)] {
            if (!battle.GetBattle().IsBattleEnd()) battle.ShowResetAndHintButton(true);
        }));
        return all;
    }
    Vfx Teardown() override {
        // The buttons go at once, before the effects that the base class returns are played.
        PuzzleOf(_battleManager).ShowResetAndHintButton(false);
        return MainPhase::Teardown();
    }
};
template <class Phase>
PhaseRef PuzzlePhase(ShownBattle& battle) {
    return std::make_shared<Phase>(battle);
}
// Fills the place of the card exchange in the row with a null phase.
PhaseRef NoExchange(ShownBattle&) { return nullptr; }
std::shared_ptr<IResultPhase> PuzzleResult(ShownBattle& battle, bool winnerIsPlayer) {
    return std::make_shared<ResultPhase>(battle, winnerIsPlayer);
}
}  // namespace
const PhaseRow PuzzlePhases{"PuzzleBattle", PuzzlePhase<PuzzleLoadingPhase>, PuzzlePhase<PuzzleOpeningPhase>,
                            NoExchange,     PuzzlePhase<PuzzleMainPhase>,    PuzzleResult};

// The buttons are empty until MakeButtons has run, and an empty one is passed over.
void PuzzleBattleManager::ShowResetAndHintButton(bool isShown) {
    for (auto* button : {&HintButton, &ResetButton})
        if (*button) (*button)->gameObject().SetActive(isShown);
}
void PuzzleBattleManager::MakeButtons() {
    auto const make = [this](const std::string& path, std::string_view textId, std::function<void()> act) {
        // The layout must contain a button, since the result is dereferenced without a test. A
        // label is optional.
        auto& button = *AddAboveTable(*this, path).GetComponentInChildren<engine::Button>(true);
        if (auto* label = button.gameObject().GetComponentInChildren<engine::Label>(true))
            label->text = TextOfPuzzle(textId);
        button.onClick.Set([act = std::move(act)] {
            ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
            act();
        });
        return engine::Ref(button);
    };
    HintButton = make("Prefab/UI/HintBtn", "Puzzle_Hint_Button", [this] { ShowHint(); });
    ResetButton = make("Prefab/UI/PuzzleResetBtn", "Puzzle_Reset_Button", [this] {
        // Tested at each press, before anything is hidden, so a refused reset leaves the view as
        // it was.
        if (!CanReset()) return;
        PlayerView().HideTurnEndButton();
        PlayerView().HideDetailPanel();
        Reset();
    });
    // The buttons stay hidden through the opening. PuzzleMainPhase shows them.
    ShowResetAndHintButton(false);
}
void PuzzleBattleManager::ShowHint() {
    auto* const dialog = quivel::UiHost::Get().CreateDialogClose();
    // Without a dialog no hint is shown, and the layout is not created.
    if (!dialog) return;
    dialog->SetTitleLabel(TextOfPuzzle("Puzzle_Hint_Title"));
    dialog->SetSize(quivel::DialogSize::M);
    dialog->SetButtonLayout(quivel::DialogButtonLayout::BlueButton);
    dialog->SetButtonText(TextOfPuzzle("Common_0004"));
    auto& inside = engine::MakeTemplate("Prefab/UI/PuzzleHintDialog");
    auto const& board = *PuzzleQuestData->BattleData;
    inside.NeedComponent<PuzzleHintDialog>().Setup(TextOfPuzzle(board.WinConditionTextId),
                                                   TextOfPuzzle(board.HintTextId));
    // The contents take the dialog's layer before they are activated and handed over to it.
    inside.SetLayer(dialog->gameObject().layer, true);
    inside.SetActive(true);
    dialog->SetObj(inside);
}

// ---- the opening
void PuzzleBattleManager::PrepareOpening() {
    // The buttons, titles and covers are made immediately. The steps after them are queued and run
    // one after another.
    MakeButtons();
    if (Scene.BattleResult) {
        auto& result = Scene.BattleResult->NeedComponent<BattleResultUIController>();
        result.TitleWinLabel->text = TextOfPuzzle("Puzzle_Clear");
        result.TitleLoseLabel->text = TextOfPuzzle("Puzzle_Failed");
    }
    // A reset and a failure each have their own cover. SetUp leaves both hidden, ready for Run.
    for (auto* cover : {&_puzzleResetAnimatinon, &_puzzleFaledAnimatinon}) {
        *cover = AddAboveTable(*this, "Prefab/UI/PuzzleAnimation").NeedComponent<PuzzleAnimation>();
        (*cover)->SetUp();
    }
    auto const then = [this](Vfx step) { VfxMgr->RegisterSequentialVfx(std::move(step)); };
    // The board is generated first, while the loading view still hides it and the sound is muted.
    then(Generate());
    then(BattleLoadingEndVfx(*this));
    then(InstantVfx::Create([this] {
        // Restores the player's own setting instead of simply unmuting, so a player who has
        // switched the sound off still hears nothing.
        ShownBattle::Sound().SeMute(quivel::PlayerPrefsWrapper::GetBool(quivel::PlayerPrefsWrapper::SOUND_MUTE));
        if (_backGround) _backGround->PlayBgm();
    }));
    then(WaitVfx::Create(0.3f));
    then(InstantVfx::Create([this] { ShowWinCondition(); }));
}
void PuzzleBattleManager::ShowWinCondition() {
    auto& display = AddAboveTable(*this, "Prefab/UI/PuzzleWinConditionDisplay");
    auto const start = [this, shown = engine::Ref(display)] {
        // The flag is cleared as it is read, so one wait starts the battle once. If nobody is
        // waiting, the panel just closes.
        if (std::exchange(IsClearDialogWaiting, false)) VfxMgr->RegisterSequentialVfx(StartBattle());
        if (shown) shown->Destroy();
    };
    display.NeedComponent<PuzzleWinConditionDisplay>().Setup(
        TextOfPuzzle(PuzzleQuestData->BattleData->WinConditionTextId), start);
}
}  // namespace battle
