// A puzzle on the screen: one turn to meet its condition. Who fails begins with the same board again. Bodies:
// puzzle_battle_manager.cpp; its phases and buttons puzzle_phases.cpp; the board itself battle/puzzle.
#pragma once
#include "battle/puzzle/puzzle_rules.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/ui/controls.h"
#include "masterdata/master.h"

namespace battle {
class PuzzleAnimation;

class PuzzleBattleManager final : public ShownBattle {
public:
    explicit PuzzleBattleManager(BattleContents);  // of the puzzle that its setup names

    // ---- the rules of a puzzle
    bool IsBattleEnd(const Battle&) const override;  // a fallen leader alone ends nothing
    Vfx JudgeBattleResult(Battle&) override;
    Vfx OnShortageDeck(BattlePlayerBase&) override;
    int GetFirstAttack(int) override { return 0; }
    bool CheckWinCondition() const {
        return battle::CheckWinCondition(GetBattle(), PuzzleQuestData->BattleData->WinCondition);
    }

    // ---- attempts
    void Reset();  // the player wants to begin again
    bool CanReset() const;
    bool IsResetButtanEnable() const;
    Vfx Generate();  // lays the board out at once; answers what shows it
    int RetryCount = 0;

    // ---- the flow
    void Update(float dt) override;
    void PlayRetire() override;
    void DisposeBattleGameObj() override;

    // ---- the opening (puzzle_phases.cpp)
    void PrepareOpening();
    void ShowResetAndHintButton(bool isShown);

    std::shared_ptr<const quivel::Master> Tables;  // they hold the puzzle
    const quivel::PuzzleQuestData* PuzzleQuestData = nullptr;
    int PuzzleDifficulty = 0;
    engine::Ref<engine::Button> HintButton, ResetButton;

protected:
    void SetupEvent() override;

private:
    bool IsFailed() const;
    Vfx Fail();  // whoever looks for the end of an attempt
    void ForceReset(const TouchLock&);
    void BeginAgain(PuzzleAnimation&, bool isReset, const TouchLock&);
    Vfx ShowLeadersAgain();
    void MakeButtons();
    void ShowWinCondition();
    void ShowHint();

    engine::Vec3 leaderPlaces_[2];  // where they rest: enemy, player
    bool _isCleared = false, IsClearDialogWaiting = true, _isReseting = false;
    engine::Ref<PuzzleAnimation> _puzzleResetAnimatinon, _puzzleFaledAnimatinon;
};

extern const PhaseRow PuzzlePhases;
}  // namespace battle
