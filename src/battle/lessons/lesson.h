// Lessons: battles by a script. Each turn holds steps, and each step says what has to be done next, by the cards' base
// ids. The scripts are rows (lesson_rows.cpp); view/lessons leads a player through them, lesson_trial.h plays them on
// the rules alone.
#pragma once
#include <cstdint>
#include <initializer_list>
#include <span>
#include <vector>

#include "battle/flow/battle_flow.h"
#include "battle/flow/operation.h"

namespace battle {
// clang-format off
enum class ActionType : std::int32_t {
    ATTACK, PLAY, MULLIGAN_DRAG, MULLIGAN_SUBMIT, EVOLVE_DRAG, EVOLVE_OPEN_DIALOGUE, EVOLVE, SELECT_SELF, SELECT_ENEMY,
    OPEN_DETAIL, POPUP, WAIT, NO_ACTION
};
// clang-format on
// When the dialog of a POPUP opens. Each dialog takes the next row of the lesson's texts.
enum class Popup : std::uint8_t {
    None,
    TurnOpening,  // after the start of the turn has been shown
    Delayed,      // half a second after what the step before it has shown
    Immediate,
    AfterWin,     // after the result
    DuringEnemy,  // the opponent waits until it is closed
    // of the lesson about first cards
    Exchange,
    BeforeDraw,
    Rewards
};
// What a completed step brings with it.
enum class Then : std::uint8_t {
    Nothing = 0,
    TurnEndFinger = 1,   // a finger beside the button that ends the turn
    ReportTurnEnds = 2,  // the server hears of each from now on
    ShowSkip = 4,        // the lesson can be skipped; until this step is done it cannot
    ShowMenu = 8,
    LowerPoints = 16,  // play points stand above the dialog of this step
    Final = 32,        // nothing more is explained before the result
};
constexpr Then operator|(Then a, Then b) { return Then(int(a) | int(b)); }
constexpr bool Has(Then all, Then one) { return (int(all) & int(one)) != 0; }

struct TutorialAction {
    static constexpr int NoCard = -1;
    ActionType actionType = ActionType::NO_ACTION;
    // What is done, or whom the step is about. A script doesn't know the cards' numbers: it names them by base ids.
    battle::Operation Operation{.Type = OperationType::UNKNOWN, .Card = {true, NoCard}, .Target = {true, NoCard}};
    battle::Popup Popup = Popup::None;
    battle::Then Then = Then::Nothing;
};
// The same with the cards of the battle: the first of that kind where it must lie. None: there is none, or nothing is
// done.
std::optional<Operation> OperationOf(const TutorialAction&, const BattlePlayerBase& self);
using TutorialSingleTurnActions = std::vector<TutorialAction>;
using CardIds = std::vector<int>;

struct Lesson {
    static constexpr int REGULAR_TUTORIALS_COUNT = 3;
    int TutorialNumber;
    int PlayerCharaID, EnemyCharaID, EnemyClassID;
    int BackgroundId;  // 0: any
    bool IsMidBattle;  // it begins in the middle of a game: points and lives as below
    bool DoesPlayerGoFirst;
    SideState Player, Enemy;  // otherwise only the most life counts
    CardIds PlayerDeck, EnemyDeck, PlayerHand, EnemyHand;
    std::vector<TutorialSingleTurnActions> PlayerActions, EnemyActions;

    bool IsStoryTutorial() const { return TutorialNumber > REGULAR_TUTORIALS_COUNT; }  // of a class
    bool IsFree() const {
        return TutorialNumber == REGULAR_TUTORIALS_COUNT;
    }  // only the exchange of first cards is scripted
};
std::span<const Lesson> Lessons();
const Lesson& LessonOf(int TutorialNumber);  // throws for an unknown one

void SetupInitialGameState(Battle&, const Lesson&);
BattleCardBase* CreateInitialHandCard(BattlePlayerBase&, int cardID);  // into the hand, as if it had been drawn before
}  // namespace battle
