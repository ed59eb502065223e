/*
 * Decides which cards match the filters of the AI script. FilterWalk goes through a filter list
 * for one card: expressions go to the calculator, other tokens become a FilteringParameter for
 * CheckFilterPassOrNot, which applies the negation to the answer of Holds. The calculator in turn
 * calls CheckFilterPassOrNot for words inside expressions, so the two depend on each other.
 * MultipleFiltering runs the walk over a list and supplies the cards that minimum and maximum
 * filters compare with. The functions at the end narrow a list by fixed properties, without any
 * script.
 */
#include <set>

#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/model/card/battle_cards.h"

namespace battle::ai {
// ---- one filter
namespace {
// Without an action target no slot matches, even if targets have been recorded.
bool IsInSlot(const AISituationInfo* situation, int slot, const AIVirtualCard& card) {
    auto const* info = situation && situation->ActionTarget() ? situation->SelectedTargets.Get(slot) : nullptr;
    return info && info->ContainsTarget(card);
}
// The search ends at the first slot without info, so slots must be filled from 0 without gaps.
bool IsInAnySlot(const AISituationInfo* situation, const AIVirtualCard& card) {
    for (int slot = 0; slot < AISelectedTargetInfoSet::LENGTH && situation && situation->SelectedTargets.Get(slot);
         ++slot)
        if (IsInSlot(situation, slot, card)) return true;
    return false;
}
// Compares base ids instead of cards, so another copy of a card selected in the first slot
// matches, too. Unlike IsInSlot, it doesn't ask for an action target.
bool HasSelectedId(const AISituationInfo* situation, const AIVirtualCard& card) {
    auto const* info = situation ? situation->SelectedTargets.Get(0) : nullptr;
    return info && info->Targets.CountOf([&](const AIVirtualCard& t) { return t.BaseId() == card.BaseId(); }) > 0;
}
// Seen from the owner's side: if the owner is on the attacker's side, the clash target is the
// attacked card, otherwise it is the attacker. The owner needn't be in the fight itself.
bool IsClashTarget(const AISituationInfo* situation, const AIVirtualCard& card, const AIVirtualCard& owner) {
    if (!situation || !situation->IsAttack() || !situation->AttackTarget || !situation->Actor) return false;
    return card.IsSameCard(owner.IsAlly == situation->Actor->IsAlly ? *situation->AttackTarget : *situation->Actor);
}
bool IsActor(const AISituationInfo* situation, AIOperationType type, const AIVirtualCard& card) {
    return situation && situation->ActionType == type && situation->Actor && situation->Actor->IsSameCard(card);
}
bool IsRealTarget(const AISituationInfo* situation, const AIVirtualCard& card, const AIVirtualCard& owner) {
    auto const* info = situation ? situation->GetRealTargetInfo(owner) : nullptr;
    return info && card.IsSameCardIncluded(info->TargetList);
}
// Returns -1 if the card isn't in the list. The comparison is by IsSameCard, not by address, so
// the card may be another object for the same card.
int PositionIn(const AICards& cards, const AIVirtualCard& card) {
    for (int i = 0; i < cards.Count(); ++i)
        if (cards[i].IsSameCard(card)) return i;
    return -1;
}
// Takes the first follower in field order as the oldest, so it relies on new cards being added at
// the end. A card that isn't on the field passes without a comparison.
bool IsOldestFollower(const AIVirtualCard& card) {
    if (!card.IsOnField) return true;
    for (auto& other : card.SelfField().InplayCards(card.IsAlly))
        if (other.IsUnit) return other.IsSameCard(card);
    return false;
}
// Uses the maximum life, so damage doesn't hide a buff: a card with base life 3, raised to 5 and
// damaged to 2, still counts as buffed.
bool IsBuffed(const AIVirtualCard& card) {
    return card.BaseCard && (card.Attack() > card.BaseCard->BaseAtk() || card.MaxLife() > card.BaseCard->BaseMaxLife());
}
// Adds the card's place in the pattern to the number of cards already played in the simulation:
// second in the pattern after two plays gives 4. A card outside the pattern gets only the number
// of plays, here 2.
int PlayNumber(const AIVirtualCard& card, const PlayPtn& playPtn) {  // 1 for the first play of the turn
    auto& field = card.SelfField();
    int number = 0;
    // Pattern entries are hand positions. One beyond the end of the hand is skipped, and the loop
    // stops once the card is found.
    for (int i = 0; i < playPtn.Count() && !number; ++i)
        if (playPtn[i] < field.AllyHandCards.Count() && field.AllyHandCards[playPtn[i]].IsSameCard(card))
            number = i + 1;
    return number + field.SimulatePlayedCardContainer.Played(card.IsAlly, false).Count();
}
bool IsIn(const AICards& cards, const AIVirtualCard& card) { return PositionIn(cards, card) >= 0; }

// Does the card match the word? nullopt: the word is no filter.
std::optional<bool> Holds(AIVirtualCard& card, const FilteringParameter& filter, AIVirtualCard& owner,
                          const PlayPtn& playPtn, AISituationInfo* s) {
    using enum AIScriptTokenArgType;
    // Sides are relative to the owner of the filter: for an enemy owner, ALLY means the enemy's
    // cards.
    bool const isSameSide = card.IsAlly == owner.IsAlly;
    int const limit = filter.FilteringThreshold;
    auto& tags = card.Tags;
    // Derived from the order of the enum: ELF gives 1, the next word 2, and so on. The words from
    // ELF to NEMESIS must therefore stay in the order of the clan numbers.
    auto const clan = [&] { return int(filter.Type) - int(ELF) + 1; };
    auto const isFollower = [&] { return card.IsFollower(playPtn); };
    auto const isCrystalize = [&] { return IsCrystalize(&card, playPtn, s); };
    auto const isAnyAmulet = [&] { return card.IsAmulet || card.IsCountdownAmulet || isCrystalize(); };
    // Both range checks run before the switch and rely on the enum order. A new word placed inside
    // one of these ranges would be treated as a tribe or clan and never reach its own case.
    if (filter.Type >= LEGION && filter.Type <= CHESS) return card.IsTribe(filter.Type);
    if (filter.Type >= ELF && filter.Type <= NEMESIS) return card.Clan == clan();
    // clang-format off
    switch (filter.Type) {
        // These words don't restrict anything. NONE is also the default of FilteringParameter, so
        // a parameter that was never filled in passes every card.
        case NONE: case ALL: case BOTH: case ALL_SELECT: return true;
        case NEUTRAL: return card.Clan == 0;
        case CLASS: return card.IsLeader;
        case ALLY_CLASS: return card.IsLeader && isSameSide;
        case ENEMY_CLASS: return card.IsLeader && !isSameSide;
        case ALLY: return isSameSide;
        case OPPONENT: return !isSameSide;
        // The index is compared together with the side, so an enemy card with the same index isn't
        // taken for the owner.
        case SELF: return isSameSide && card.CardIndex == owner.CardIndex;
        case SPELL: return card.IsSpell || IsAccelerated(&card, playPtn, s);
        case ALL_SPELLBOOST: return card.HasSpellboost;
        // Looks only at the card's own kind, while AMULET below also accepts a card that counts as
        // crystallized with this play pattern.
        case FIELD: return card.IsAmulet || card.IsCountdownAmulet;
        case CHANT_FIELD: return card.IsCountdownAmulet || isCrystalize();
        case AMULET: return isAnyAmulet();
        case NOT_COUNTDOWN_AMULET: return card.IsAmulet && !card.IsCountdownAmulet;
        case ALLY_AMULET: return isSameSide && isAnyAmulet();
        case FOLLOWER_AND_AMULET: return card.IsAmulet || card.IsCountdownAmulet || isFollower();
        case FOLLOWER: return isFollower();
        // Tests the printed kind only, whereas FOLLOWER above asks IsFollower, which takes the
        // play pattern into account.
        case FOLLOWER_CARD_TYPE: return card.IsUnit;
        // The first test covers the play being considered, the second one cards that the
        // simulation has already played this way.
        case ACCELERATE: return IsAccelerated(&card, playPtn, s) ||
                                card.SelfField().SimulatePlayedCardContainer.IsPlayedAsAccelerate(card);
        case CRYSTALIZE: return isCrystalize() ||
                                card.SelfField().SimulatePlayedCardContainer.IsPlayedAsCrystalize(card);
        case CRYSTALIZE_HOLDER: return tags.HasTag(AIPlayTagType::Crystalize);
        case LASTWORD: return card.IsLastword;
        case KILLER: case SNEAK: case QUICK: case RUSH: case DRAIN: case GUARD: case UNTOUCHABLE: case FORCE_TARGETING:
        case UNBANISHABLE: case IGNORE_GUARD: return HasSkill(card, filter.Type, playPtn);
        case MEDUSA: return card.IsDestroyWhenAttack;
        case NOT_BE_ATTACKED: return card.IsSkillCantUnderAnyAttack;
        case TROUPE_FLARE: return card.HasTroupeFlare;
        case DESTRUCTIBLE: return !card.IsIndestructible && !card.IsIndependent && !card.IsDestroyByBanish();
        case NO_SKILL: return !card.HasAnySkill;
        case FIRST_TURN: return card.IsFirstTurn && isFollower();
        case EVOLVED: return card.IsEvolution;
        case ATTACKABLE: return card.IsAttackable(playPtn);
        case CANT_ATTACK: return card.IsCantAttack(playPtn, s);
        case PREVIOUS_TURN_ATTACKED: return card.IsPreviousTurnAttacked;
        case ATTACKED: return card.IsAttacked();
        case CONSUME_EP_ZERO: return card.IsNotConsumeEp;
        case SUMMON_FOLLOWER: return IsOwnSummonedCard(s, card);
        case CLASH_TARGET: return IsClashTarget(s, card, owner);
        case ATTACKER: return IsActor(s, AIOperationType::ATTACK, card);
        case PLAYED_CARD: return IsActor(s, AIOperationType::PLAY, card);
        case EVOLVER: return s && s->Actor && (IsActor(s, AIOperationType::EVOLVE, card) ||
                                               IsSameCurrentTriggerCardAndTriggerType(s, card, TriggerType::Evolver));
        case CHOICED_TARGET: {
            auto const* choice = s ? s->SelectedTargets.GetChoiceInfo() : nullptr;
            return choice && choice->ContainsTarget(card);
        }
        case SELECTED_TARGET: return IsInSlot(s, 0, card);
        case SECOND_SELECTED_TARGET: return IsInSlot(s, 1, card);
        case TRIGGER: return IsSameCurrentTriggerCard(s, card);
        case REAL_SKILL_TARGET: return IsRealTarget(s, card, owner);
        case BANISHED_TARGET: return IsSameCurrentTriggerCardAndTriggerType(s, card, TriggerType::Banish);
        case OTHER_FOLLOWER: return (!isSameSide || card.CardIndex != owner.CardIndex) && isFollower();
        // The limit is worked out beforehand in FilterWalk, so looking for the highest or lowest
        // attack is a plain comparison here. Several cards can pass if they share that attack.
        case MIN_ATTACK: case MAX_ATTACK: return card.Attack() == limit && isFollower();
        case ATK_EQL: return card.Attack() == limit;
        case MIN_COST: case MAX_COST: case COST_EQL: return card.Cost == limit;
        case DAMAGED_FOLLOWER: return card.MaxLife() > card.Life() && isFollower();
        case NO_DAMAGED_FOLLOWER: return card.MaxLife() == card.Life() && isFollower();
        case EVOLVED_FOLLOWER: return card.IsEvolution && isFollower();
        case BUFFED_FOLLOWER: return IsBuffed(card) && isFollower();
        case BUFFED_FOLLOWER_CARD_TYPE: return IsBuffed(card) && card.IsUnit;
        case CHILDREN_TOKEN:
            for (int const index : owner.ChildrenIndexList)
                if (index == card.CardIndex) return true;
            return false;
        case SELECTED_TARGET_ID: return HasSelectedId(s, card);
        // Also true without a situation or without selected targets, because then the card is in
        // no slot.
        case REVERSE_TARGET: return !IsInAnySlot(s, card);
        // Id tokens of a filter list end up here, too; FilterWalk puts their id into the limit.
        case TARGET_ID: return card.BaseId() == limit;
        case IN_HAND: return card.IsInHand;
        case IN_PLAY: return card.IsOnField;
        case LAST_DRAW_CARD: {
            auto& hand = card.SelfField().AllyHandCards;
            // Positions start at 0: in a hand of five, the card at position 4 is the last draw.
            return PositionIn(hand, card) + 1 == hand.Count();
        }
        case NEWER: {
            auto& inplay = owner.SelfField().AllyInplayCards;
            // A higher position on the field means that the card came later. If either card isn't
            // on the field, there is nothing to compare and the filter passes.
            return !owner.IsOnField || !card.IsOnField || PositionIn(inplay, card) > PositionIn(inplay, owner);
        }
        case OLDEST_FOLLOWER: return IsOldestFollower(card);
        case PLAY_DISCARD: return tags.CheckHasTagAndPassedCondition(AIPlayTagType::PlayDiscard, card, playPtn, s);
        case AI_TRIBE: return CheckAITribe(card, playPtn, s, filter.SubParameter);
        // The card being checked is set by CalculateForCandidate for the length of one
        // calculation. Outside of that, the word matches whatever card the situation holds, or
        // nothing if it holds none.
        case CANDIDATE: return s && s->CurrentCheckCard && s->CurrentCheckCard->IsSameCard(card);
        case ENHANCED: return IsIn(card.SelfField().PastOrSelf().GameEnhancePlayCards[card.IsAlly], card);
        case WHEN_PLAY_DAMAGE: return tags.HasTag(AIPlayTagType::FanfareDamage) || tags.HasTag(AIPlayTagType::PlayDamage);
        case WHEN_PLAY_DESTROY:
            return tags.HasTag(AIPlayTagType::FanfareDestroy) || tags.HasTag(AIPlayTagType::PlayDestroy);
        // In the _INF words the limit is a lower bound, in the _SUP words an upper one, and
        // neither includes the limit itself: with 3, LIFE_INF passes from life 4 up and LIFE_SUP
        // up to life 2.
        case LIFE_INF: return limit < card.Life();
        case ATK_INF: return limit < card.Attack();
        case COST_INF: return limit < card.Cost;
        case BASE_COST_INF: return limit < card.BaseCost;
        case LIFE_SUP: return card.Life() < limit;
        case ATK_SUP: return card.Attack() < limit;
        case COST_SUP: return card.Cost < limit;
        case BASE_COST_SUP: return card.BaseCost < limit;
        case LIFE_EQL: return card.Life() == limit;
        case BASE_COST_EQL: return card.BaseCost == limit;
        case COUNTDOWN_EQL: return card.IsCountdownAmulet && card.ChantCount == limit;
        case PLAY_COUNT_EQL: return PlayNumber(card, playPtn) == limit;
        // An empty result differs from false: CheckFilterPassOrNot rejects the card then even if
        // the word is negated.
        default: return {};
    }
    // clang-format on
}

// ---- a list of filters
struct Candidates {  // the cards to compare with for MIN and MAX filters
    // Both lists are borrowed and must outlive this object. Either may be null and then adds no
    // cards; `Rest` is read from `From` on.
    const AICardList *Kept, *Rest;
    int From = 0;
    template <class Value>
    int Most(Value&& value, int ofNone) const {
        int most = 0;
        bool isAny = false;
        auto const look = [&](const AIVirtualCard& card) {
            // The first card always sets the value. Otherwise the initial 0 would win over
            // negative values, which the minimum filters depend on: they negate, so costs 2 and 5
            // become -2 and -5, the most is -2, and negated again it is 2.
            if (!isAny || value(card) > most) most = value(card);
            isAny = true;
        };
        for (int i = 0; Kept && i < Kept->Count(); ++i) look((*Kept)[i]);
        for (int i = From; Rest && i < Rest->Count(); ++i) look((*Rest)[i]);
        return isAny ? most : ofNone;
    }
};
struct FilterWalk {
    AITokens Filters;
    AIVirtualCard* Owner;
    const PlayPtn& Pattern;
    AISituationInfo* Situation;

    // Returns -1 if the next token is missing or has no value. An expression is calculated with
    // the card as its candidate, so the limit can differ from card to card.
    int NextValue(std::size_t at, AIVirtualCard& card) const {  // the value to compare with
        if (at >= Filters.size()) return -1;
        auto const& next = Filters[at];
        auto& field = card.SelfField();
        if (next.Expression)
            return ToInt(CalculateForCandidate(*next.Expression, card, Pattern, field, Owner, Situation));
        if (next.Type == AIScriptTokenType::NUMERIC) return ToInt(next.Value);
        float value = 0;
        bool const isKnown = next.Type == AIScriptTokenType::VARIABLE &&
                             CalculateVariableToken(next, Pattern, field, Owner ? Owner : &card, Situation, value);
        return isKnown ? ToInt(value) : -1;
    }
    // All filters must pass, and the first failure ends the walk. Words that need a limit take it
    // from the token after them, which is then skipped as a filter.
    bool Passes(AIVirtualCard& card, const Candidates& candidates) const {
        using enum AIScriptTokenArgType;
        for (std::size_t i = 0; i < Filters.size(); ++i) {
            auto const& token = Filters[i];
            if (token.Expression) {
                // Written as a negated comparison so that NaN is rejected as well; `<= 0` would
                // let it through.
                if (!(CalculateForCandidate(*token.Expression, card, Pattern, card.SelfField(), Owner, Situation) > 0))
                    return false;
                continue;
            }
            // A token that is neither a word, an id nor an expression, such as a stray number,
            // leaves this at its default and so passes every card.
            FilteringParameter filter;
            if (token.IsArg()) {
                filter = {token.ArgumentType(), token.IsNot, IsInfSupArgType(token.ArgumentType()), -1, token.Text};
                // For `COST_INF 3` the limit is 3. The minimum and maximum words get their limit
                // from the candidates instead; with no candidates it is 0 for attack and -1 for
                // cost.
                if (filter.IsSkipNextToken)
                    filter.FilteringThreshold = NextValue(i + 1, card);
                else if (filter.Type == MAX_ATTACK)
                    filter.FilteringThreshold = candidates.Most([](auto& c) { return c.Attack(); }, 0);
                else if (filter.Type == MIN_ATTACK)
                    filter.FilteringThreshold = -candidates.Most([](auto& c) { return -c.Attack(); }, 0);
                else if (filter.Type == MAX_COST)
                    filter.FilteringThreshold = candidates.Most([](auto& c) { return c.Cost; }, -1);
                else if (filter.Type == MIN_COST)
                    filter.FilteringThreshold = -candidates.Most([](auto& c) { return -c.Cost; }, 1);
            } else if (token.Type == AIScriptTokenType::ID)
                filter = {TARGET_ID, token.IsNot, false, token.ID, {}};
            if (!CheckFilterPassOrNot(card, filter, Owner, Pattern, Situation)) return false;
            // Adds 1 after a word with a limit, so that its value isn't read as a filter of its
            // own.
            i += filter.IsSkipNextToken;
        }
        return true;
    }
};
}  // namespace

bool CheckFilterPassOrNot(AIVirtualCard& card, const FilteringParameter& filter, AIVirtualCard* owner,
                          const PlayPtn& playPtn, AISituationInfo* situation) {
    // Without an owner the card stands in for it, so ALLY and SELF hold for any card.
    auto const holds = Holds(card, filter, owner ? *owner : card, playPtn, situation);
    return holds && *holds != filter.IsNot;
}
AICardList MultipleFiltering(const AICardList& targets, AITokens filters, AIVirtualCard* tagOwner,
                             const PlayPtn& playPtn, AISituationInfo* situation, bool isBlockDeadCard) {
    FilterWalk const walk{filters, tagOwner, playPtn, situation};
    AICardList passed;
    // Cards already rejected no longer count for minimum and maximum filters; those kept, the
    // current one and those still to come do. With FOLLOWER and MIN_COST, an amulet of cost 2
    // followed by followers of cost 3 and 5 drops out first, so the follower of cost 3 passes and
    // the one of cost 5 fails.
    for (int i = 0; i < targets.Count(); ++i)
        if (auto& card = targets[i]; !(isBlockDeadCard && card.IsDead) && walk.Passes(card, {&passed, &targets, i}))
            passed.Add(card);
    return passed;
}
// Checks one card without building a list. The candidates matter only for minimum and maximum
// filters and are all compared with, whether or not they would pass the other filters themselves.
bool CheckMatchTargetFiltering(AIVirtualCard& target, const AICardList* candidates, AITokens filters,
                               const PlayPtn& playPtn, AIVirtualCard* tagOwner, AISituationInfo* situation) {
    return FilterWalk{filters, tagOwner, playPtn, situation}.Passes(target, {candidates, nullptr});
}

// ---- which cards a kind of effect can reach
AICardList FilteringForStatusEffectiveAbility(AICardList cards, bool isAttackEffective) {
    // Leaders stay in the list unless the effect is about attack; amulets are always dropped.
    cards.Keep([&](const AIVirtualCard& card) { return !card.IsAmulet && !(isAttackEffective && card.IsLeader); });
    return cards;
}
AICardList FilteringForFollowerOnly(AICardList cards, const PlayPtn& playPtn) {
    cards.Keep([&](AIVirtualCard& card) { return card.IsFollower(playPtn); });
    return cards;
}
AICardList FilteringForCountdownAmuletOnly(AICardList cards) {
    cards.Keep([](const AIVirtualCard& card) { return card.IsCountdownAmulet; });
    return cards;
}
AICardList FilteringForSpellboost(AICardList cards) {
    cards.Keep([](const AIVirtualCard& card) { return card.HasSpellboost; });
    return cards;
}
AICardList FilteringForWhiteRitualOnly(AICardList cards, const AIVirtualCard& tagOwner) {
    // Only stacks on the owner's own side count. Unlike the other functions here, this one also
    // drops dead cards, so callers needn't do it.
    cards.Keep([&](const AIVirtualCard& card) {
        return card.IsAlly == tagOwner.IsAlly && card.IsTribe(AIScriptTokenArgType::WHITE_RITUAL) &&
               card.IsStackWhiteRitual && !card.IsDead;
    });
    return cards;
}
}  // namespace battle::ai
