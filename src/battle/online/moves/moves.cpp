/*
 * Turns received data into steps on the local battle. An action message becomes an Operation,
 * which is only read here and carried out elsewhere, while lists of card numbers are applied at
 * once as dealt or exchanged opening hands. An acting card that can't be found makes the whole
 * move unreadable, but an unknown number in a hand list is just skipped.
 */
#include "battle/online/moves/moves.h"

#include <algorithm>

#include "battle/flow/battle_flow.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/drawing.h"
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_collection.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
// ---- operations
static std::optional<OperationType> TypeOf(PlayActionType type) {
    switch (type) {
        case PlayActionType::ATTACK:
            return OperationType::ATTACK;
        case PlayActionType::EVOLUTION:
        case PlayActionType::EVOLUTION_SELECT:
            return OperationType::EVOLVE;
        case PlayActionType::PLAY_HAND:
        case PlayActionType::PLAY_HAND_SELECT:
            return OperationType::PLAY;
        case PlayActionType::FUSION:
            return OperationType::FUSION;
        default:
            return {};
    }
}
std::optional<Operation> ReadPlayActions(const Battle& battle, const ReceiveData& message) {
    auto const type = TypeOf(message.actionType);
    if (!type) return {};
    // The false marks the card as the opponent's.
    Operation operation{.Type = *type, .Card = {false, message.playCardIndex}, .ChoiceIds = message.choiceIdList};
    auto const* const acting = FindActing(battle, operation);
    if (!acting) return {};
    if (operation.ChoiceIds.empty() && message.IsChoice()) {  // the choice is secret
        bool const isEvolve = operation.Type == OperationType::EVOLVE;
        // Gives one dummy for each form to be chosen: a played card that asks for 2 gets two, one
        // that reports 0 still gets one, and an evolution has one.
        int const forms = isEvolve ? 1 : std::max(1, GetNumberOfCardsToSelect(*acting, false));
        operation.ChoiceIds.assign(std::size_t(forms), DUMMY_CARD_ID);
    }
    // IsSelf is from the sender's view, so it is negated: the sender's own card is the opponent's
    // here.
    for (auto const& target : message.OpponentTargetDataList)
        operation.Selected.push_back({!target.IsSelf, target.TargetIndex});
    if (operation.Type == OperationType::ATTACK) {
        // An attack needs a target, which moves from the selection to Target.
        if (operation.Selected.empty()) return {};
        operation.Target = operation.Selected[0];
        operation.Selected.clear();
    }
    return operation;
}

// ---- opening hands
static CardList InDeck(BattlePlayerBase& side, const std::vector<int>& numbers) {
    CardList cards;
    // Keeps the message's order, and drops repeated numbers and cards that aren't in the deck.
    for (int const number : numbers)
        if (auto* const card = side.DeckCardList.Find(number)) cards.AddDistinct(*card);
    return cards;
}
Vfx DealFirstHand(BattlePlayerBase& side, const std::vector<int>& dealt) {
    SkillProcessor queue(side.GetBattle());
    return DrawCards(side, InDeck(side, dealt), queue, {.isMulligan = true}).Vfx;
}
ExchangedHand ExchangeFirstHand(BattlePlayerBase& side, const std::vector<int>& handAfterwards) {
    ExchangedHand exchanged;
    CardList next;  // one for each returned card, whatever the message says
    // Compares by position. With 5, 8, 11 in hand and 5, 20, 11 in the message, 5 and 11 aren't in
    // the deck and stay, while 8 is exchanged for 20.
    for (int i = 0; i < std::min(int(handAfterwards.size()), side.HandCardList.Count()); ++i) {
        auto& given = side.HandCardList[i];
        auto* const taken = side.DeckCardList.Find(handAfterwards[std::size_t(i)]);
        if (!taken || given.Index == taken->Index || next.Has(*taken)) continue;
        exchanged.Abandoned.Add(given);
        next.Add(*taken);
    }
    FirstHand hand{{}, next};
    // The FirstHand argument selects another overload, so this isn't recursion.
    exchanged.Taken = ExchangeFirstHand(side, hand, exchanged.Abandoned);
    return exchanged;
}
}  // namespace battle
