// A puzzle on the screen: the player has one turn to meet a condition. After a failure the same board starts again.
// Phases and buttons are implemented in puzzle_phases.cpp, the board in battle/puzzle.
#pragma once
#include "battle/puzzle/puzzle_rules.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/ui/controls.h"
#include "masterdata/master.h"

namespace battle {
class PuzzleAnimation;

class PuzzleBattleManager final : public ShownBattle {
public:
    explicit PuzzleBattleManager(BattleContents);  // the setup names the puzzle

    // ---- the rules of a puzzle
    bool IsBattleEnd(const Battle&) const override;  // a destroyed leader doesn't end the battle
    Vfx JudgeBattleResult(Battle&) override;
    Vfx OnShortageDeck(BattlePlayerBase&) override;
    int GetFirstAttack(int) override { return 0; }
    bool CheckWinCondition() const {
        return battle::CheckWinCondition(GetBattle(), PuzzleQuestData->BattleData->WinCondition);
    }

    // ---- attempts
    void Reset();  // called when the player presses the button
    bool CanReset() const;
    bool IsResetButtanEnable() const;
    Vfx Generate();  // sets up the board at once and returns the effects
    int RetryCount = 0;

    // ---- updates and end
    void Update(float dt) override;
    void PlayRetire() override;
    void DisposeBattleGameObj() override;

    // ---- the opening (puzzle_phases.cpp)
    void PrepareOpening();
    void ShowResetAndHintButton(bool isShown);

    std::shared_ptr<const quivel::Master> Tables;  // keeps the tables alive, because PuzzleQuestData points into them
    const quivel::PuzzleQuestData* PuzzleQuestData = nullptr;
    int PuzzleDifficulty = 0;
    engine::Ref<engine::Button> HintButton, ResetButton;

protected:
    void SetupEvent() override;

private:
    bool IsFailed() const;
    Vfx Fail();  // called by everything that ends an attempt
    void ForceReset(const TouchLock&);
    void BeginAgain(PuzzleAnimation&, bool isReset, const TouchLock&);
    Vfx ShowLeadersAgain();
    void MakeButtons();
    void ShowWinCondition();
    void ShowHint();

    bool _isCleared = false, _isReseting = false;
    bool IsClearDialogWaiting = true;  // the player hasn't read the condition yet
    engine::Ref<PuzzleAnimation> _puzzleResetAnimatinon, _puzzleFaledAnimatinon;
};

extern const PhaseRow PuzzlePhases;
}  // namespace battle
