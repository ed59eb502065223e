// Lessons: battles with a script. Each turn has steps, and each step says what to do next. Scripts are rows of
// lesson_rows.cpp. view/lessons guides the player through them; lesson_trial.h runs them without a screen.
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
// When the dialog of a POPUP opens. Each dialog shows the next row of the lesson's texts.
enum class Popup : std::uint8_t {
    None,
    TurnOpening,  // after the start of the turn was shown
    Delayed,      // half a second after the previous step was shown
    Immediate,
    AfterWin,     // after the result was shown
    DuringEnemy,  // the opponent waits until it is closed
    // for the lesson about the opening hand
    Exchange,
    BeforeDraw,
    Rewards
};
// What else happens when a step is completed.
enum class Then : std::uint8_t {
    Nothing = 0,
    TurnEndFinger = 1,   // shows a finger beside the end-turn button
    ReportTurnEnds = 2,  // from now on, reports the end of each turn to the server
    ShowSkip = 4,        // the lesson can be skipped from now on
    ShowMenu = 8,
    LowerPoints = 16,  // shows play points above the dialog of this step
    Final = 32,        // no more explanations before the result
};
constexpr Then operator|(Then a, Then b) { return Then(int(a) | int(b)); }
constexpr bool Has(Then all, Then one) { return (int(all) & int(one)) != 0; }

struct TutorialAction {
    static constexpr int NoCard = -1;
    ActionType actionType = ActionType::NO_ACTION;
    // The move, or the card that the step is about. Scripts identify cards by base id, because they don't know the card
    // numbers.
    battle::Operation Operation{.Type = OperationType::UNKNOWN, .Card = {true, NoCard}, .Target = {true, NoCard}};
    battle::Popup Popup = Popup::None;
    battle::Then Then = Then::Nothing;
};
// Returns the move with real card numbers: the first matching card in the right zone. Empty if there is none, or if the
// step is no move.
std::optional<Operation> OperationOf(const TutorialAction&, const BattlePlayerBase& self);
using TutorialSingleTurnActions = std::vector<TutorialAction>;
using CardIds = std::vector<int>;

struct Lesson {
    static constexpr int REGULAR_TUTORIALS_COUNT = 3;
    int TutorialNumber;
    int PlayerCharaID, EnemyCharaID, EnemyClassID;
    int BackgroundId;  // 0: any
    bool IsMidBattle;  // starts in the middle of a game, with the points and life below
    bool DoesPlayerGoFirst;
    SideState Player, Enemy;  // if not IsMidBattle, only MaxLife counts
    CardIds PlayerDeck, EnemyDeck, PlayerHand, EnemyHand;
    std::vector<TutorialSingleTurnActions> PlayerActions, EnemyActions;

    bool IsStoryTutorial() const { return TutorialNumber > REGULAR_TUTORIALS_COUNT; }  // a short battle for one class
    bool IsFree() const { return TutorialNumber == REGULAR_TUTORIALS_COUNT; }  // only the opening hand is scripted
};
std::span<const Lesson> Lessons();
const Lesson& LessonOf(int TutorialNumber);  // throws if unknown

void SetupInitialGameState(Battle&, const Lesson&);
BattleCardBase* CreateInitialHandCard(BattlePlayerBase&, int cardID);  // adds a card to the hand, without drawing it
}  // namespace battle
