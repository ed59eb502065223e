#include "battle/ai/moves/ai_trial.h"

namespace battle::ai {
BattleState After(const BattleState& state, const Operation& move, IBattleContext& context) {
    BattleState after(state, context);
    PlayToEnd(Perform(*after, move));
    return after;
}
BattleState CopyWithChance(const BattleState& state, int seed, IBattleContext& context) {
    BattleState copy(state, context);
    copy->IsForecast = false;
    copy->_stableRandom = SubtractiveRandom(seed);
    return copy;
}

AITrial::AITrial(AIContext& ai, const BattleState& from, const Operation& move)
    : ai_(ai), state_(After(from, move, silent_)) {
    for (auto const& card : from->GetBattlePlayer(ai.ALLY->IsPlayer).HandCardList)
        handBefore_.emplace_back(card.Index, card.BaseCardId());
}
// If both leaders die, the side whose turn it is loses.
bool AITrial::HasWon() const { return state_->GetBattlePlayer(!ai_.ALLY->IsPlayer).Class().Life() <= 0 && !HasLost(); }
bool AITrial::HasLost() const { return state_->GetBattlePlayer(ai_.ALLY->IsPlayer).Class().IsDead(); }
bool AITrial::HasEmptiedDeck() const {
    auto const& self = state_->GetBattlePlayer(ai_.ALLY->IsPlayer);
    return self.DeckCardList.Empty() && !ai_.ALLY->DeckCardList.Empty() && !self.IsShortageDeckWin() && !HasWon();
}

PlayPtn AITrial::RestOf(const PlayPtn& before) const {
    auto const& hand = state_->GetBattlePlayer(ai_.ALLY->IsPlayer).HandCardList;
    PlayPtn rest;
    auto const find = [&](auto&& fits) {
        for (int i = 0; i < hand.Count(); ++i)
            if (!rest.Has(i) && fits(hand[i])) return i;
        return -1;
    };
    for (int i = 1; i < before.Count(); ++i) {
        if (before[i] >= int(handBefore_.size())) continue;
        auto const [index, baseId] = handBefore_[std::size_t(before[i])];
        int at = find([index = index](const BattleCardBase& card) { return card.Index == index; });
        if (at < 0) at = find([baseId = baseId](const BattleCardBase& card) { return card.BaseCardId() == baseId; });
        if (at >= 0) rest.Add(at);
    }
    return rest;
}

void AITrial::Search(SimulationResult& result, const Operation& move, const PlayPtn& rest, bool doesUseEvo) {
    auto* const current = ai_.CurrentVirtualField;
    auto const evolver = [&](AIVirtualField& field) -> AIVirtualCard* {
        if (move.Type == AIOperationType::EVOLVE)
            for (auto& card : field.AllyInplayCards)
                if (card.CardIndex == move.Card.Index && card.IsUnit) return &card;
        return nullptr;
    };
    float epValue = 0;  // from before the move
    if (auto* const card = current ? evolver(*current) : nullptr) {
        AISituationInfo evolution(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, *card));
        epValue = ai_.StyleQuery.GetEpValue(evolution, EmptyPlayPtn);
    }
    AISeesOther const looks(ai_, state_);
    AIFieldState field(ai_, rest, current);
    ai_.CurrentVirtualField = &*field;
    if (auto* const card = evolver(*field)) {
        card->IsUseEvo = true;
        field->EvoUsedCard = *card;
        field->EpValue = epValue;
    }
    if (current)  // compare lives with those before the move
        for (bool const isAlly : {true, false})
            field->Leader(isAlly).CardParameter().DefLife = current->Leader(isAlly).Life();
    auto const search = LaunchSimulation(ai_, field, doesUseEvo && ai_.IsEvoPermissionOnSimu, {}, nullptr);
    result.MaxFieldValue = result.MaxFieldValueFirstSkill = search->Result.MaxFieldValue;
    result.MaxFieldValueAtSelfTurnEnd = search->Result.MaxFieldValueAtSelfTurnEnd;
    result.IsLethalPlan = search->Result.BestResultField && (*search->Result.BestResultField)->EnemyClass->IsDead;
}
}  // namespace battle::ai
