/*
 * Plays a lesson's script on a full BattleState and reports the first step that the rules refuse.
 * Run sets up decks and hands, then lets both sides take turns; Turn passes its steps to Step,
 * which finds the cards by id in the current zones and runs the operation. A refusal is thrown as
 * Impossible with the place held in where_, and Run turns it into the Problem text. The battle has
 * to end exactly at a step marked as winning, neither earlier nor later.
 */
#include "battle/lessons/lesson_trial.h"

#include <algorithm>
#include <stdexcept>

#include "battle/flow/action_processor.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"

namespace battle {
namespace {
// A type of its own lets Run catch refusals of the script only; other exceptions still reach the
// caller.
struct Impossible : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class Trial {
public:
    Trial(const Lesson& lesson, const ICardSource& cards, IBattleContext& context)
        : lesson_(lesson), state_(1, cards, context) {}
    LessonTrial Run() {
        try {
            Begin();
            // Rounds are counted by the player's turns. An enemy without an entry for a round
            // still gets its turn and just ends it.
            for (std::size_t turn = 0; turn < lesson_.PlayerActions.size(); ++turn) {
                if (!lesson_.DoesPlayerGoFirst) Turn(false, turn);
                Turn(true, turn);
                if (lesson_.DoesPlayerGoFirst) Turn(false, turn);
            }
            if (!state_->IsBattleEnd()) throw Impossible("the lesson is over, and the battle is not");
        } catch (const Impossible& why) { result_.Problem = why.what(); }
        return result_;
    }

private:
    void Begin() {
        auto& battle = *state_;
        LoadDecks(battle, {1, lesson_.PlayerDeck}, {lesson_.EnemyClassID, lesson_.EnemyDeck});
        SetupInitialGameState(battle, lesson_);
        for (int id : lesson_.PlayerHand) CreateInitialHandCard(*battle.BattlePlayer, id);
        for (int id : lesson_.EnemyHand) CreateInitialHandCard(*battle.BattleEnemy, id);
        PlayToEnd(StartBattle(battle));
    }
    void Turn(bool isPlayer, std::size_t number) {
        auto const& turns = isPlayer ? lesson_.PlayerActions : lesson_.EnemyActions;
        // The player's last turn is not ended, because the win must come within it. With three
        // player turns this is true at number 2.
        bool const isLast = isPlayer && number + 1 == turns.size();
        if (state_->IsBattleEnd()) return;
        side_ = state_->GetBattlePlayer(isPlayer);
        where_ = (isPlayer ? "player's turn " : "enemy's turn ") + std::to_string(number + 1);
        if (number < turns.size()) {
            auto const& steps = turns[number];
            // Steps goes up only after a step has passed its checks, so on a refusal it holds the
            // number of completed steps.
            for (std::size_t i = 0; i < steps.size(); ++i, ++result_.Steps) {
                where_ = (isPlayer ? "player's step " : "enemy's step ") + std::to_string(number + 1) + "." +
                         std::to_string(i + 1);
                Step(steps[i], i + 1 < steps.size() ? steps[i + 1] : TutorialAction());
                // Checked both ways: a winning step must end the battle, and any other step must
                // leave it running.
                bool const isWon = steps[i].Then == Then::Final || steps[i].Popup == Popup::AfterWin;
                if (state_->IsBattleEnd() != isWon)
                    Refuse(isWon ? "the opponent is still there" : "the battle is over too early");
            }
        }
        if (!isLast) PlayToEnd(EndTurn(*state_));
    }
    [[noreturn]] void Refuse(const std::string& why) const { throw Impossible(where_ + ": " + why); }

    // Takes the first card with this id that also passes `fits`: if the first of two copies cannot
    // attack but the second can, the second is used. If the id is present but no copy fits, the
    // message ends in `why`; otherwise it says that the card is not there.
    BattleCardBase& Find(const CardList& cards, int id, auto&& fits, const char* why) const {
        bool isThere = false;
        for (auto& card : cards) {
            if (card.BaseCardId() != id) continue;
            isThere = true;
            if (fits(card)) return card;
        }
        Refuse(std::to_string(id) + (isThere ? why : " is not there"));
    }
    // The targets that the step's skills need. Refuses the step if it names a target that isn't needed, or lacks one.
    std::vector<NamedCard> Targets(BattleCardBase& card, bool isEvolve, const TutorialAction& step,
                                   const TutorialAction& next) const {
        bool const isOwn = side_->IsPlayer, isAsked = !GetSelectTypeSkill(card, {.isEvolve = isEvolve}).empty();
        auto const& chosenByIt = step.Operation.Selected;
        // The enemy's step names its own target, while the player's target comes from the
        // SELECT_ENEMY step that follows. -1 stands for no target.
        int const wanted = !isOwn ? (chosenByIt.empty() ? -1 : chosenByIt[0].Index)
                           : next.actionType == ActionType::SELECT_ENEMY ? next.Operation.Card.Index
                                                                         : -1;
        if (isAsked != (wanted >= 0))
            Refuse(std::to_string(card.CardId()) + (isAsked ? " asks for a target" : " asks for no target"));
        std::vector<NamedCard> chosen;
        if (!isAsked) return chosen;
        // One entry per selecting skill, looked up with the same id, so a card with two such
        // skills yields two entries.
        for (auto* skill : GetSelectTypeSkill(card, {.isEvolve = isEvolve}))
            chosen.push_back(NameOf(Find(
                skill->GetSelectableCards(NothingHappened), wanted, [](auto&) { return true; }, "")));
        return chosen;
    }
    void Step(const TutorialAction& step, const TutorialAction& next) {
        auto& side = *side_;
        auto const& named = step.Operation;
        Operation operation{.Type = named.Type};
        if (step.actionType == ActionType::POPUP) ++result_.Dialogs;
        if (named.Type == OperationType::PLAY) {
            auto& card = Find(
                side.HandCardList, named.Card.Index, [](auto& c) { return c.Movable(); }, " cannot be played");
            operation.Card = NameOf(card);
            operation.Selected = Targets(card, false, step, next);
        } else if (named.Type == OperationType::ATTACK) {
            auto& card = Find(
                side.InPlayCards(), named.Card.Index, [](auto& c) { return c.Attackable(); }, " cannot attack");
            operation.Card = NameOf(card);
            operation.Target = NameOf(Find(
                side.Opponent().ClassAndInPlayCardList, named.Target.Index,
                [&](auto& c) { return CanCardAttackTarget(card, c); }, " cannot be attacked"));
        } else if (named.Type == OperationType::EVOLVE) {
            auto& card = Find(
                side.InPlayCards(), named.Card.Index, [&](auto& c) { return side.IsEvolve() && c.CanEvolution(false); },
                " cannot evolve");
            operation.Card = NameOf(card);
            operation.Selected = Targets(card, true, step, next);
        } else {
            // Other operation types run nothing, but Turn still counts the step and checks whether
            // the battle has ended.
            return;
        }
        if (!RunOperation(*state_, operation)) Refuse("the rules don't allow to " + operation.ToString(&*state_));
    }

    // Held by reference, so the lesson has to outlive the trial; TryLesson finishes the run within
    // its call.
    const Lesson& lesson_;
    BattleState state_;
    // Set by Turn before it calls Step; Step and Targets depend on it.
    Ptr<BattlePlayerBase> side_;
    std::string where_;
    LessonTrial result_;
};
}  // namespace

LessonTrial TryLesson(const Lesson& lesson, const ICardSource& cards, IBattleContext& context) {
    return Trial(lesson, cards, context).Run();
}
}  // namespace battle
