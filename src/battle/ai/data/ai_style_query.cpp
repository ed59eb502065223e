/*
 * Answers questions about the AI's style of play from a list of conditional rules. UpdateStyle and
 * ExecuteAttachStyle change the sources of the rules and then call Index, which sorts the rules by
 * type and refills the reference tables. A query takes the rules of one type, lets EachHolding
 * test their conditions for an owner, a plan and a situation, and combines those that hold:
 * bonuses are added, rates are multiplied, and for emotes, delays and yes-or-no questions an early
 * rule can end the search.
 */
#include <cstdlib>

#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// Replaces the rules of the current style but keeps those added by ExecuteAttachStyle, which live
// in a list of their own. Queries see the change only after Index has run.
void AIStyleQuery::UpdateStyle(const AIDataLibrary& library, int enemyClassID) {
    _curPolicies = library.CreateStyle(enemyClassID, _deckStyle.get()).ConvertToPolicyList();
    Index();
}
void AIStyleQuery::ExecuteAttachStyle(std::shared_ptr<const AIPolicyData> policy) {
    _attachedPolicies.push_back(std::move(policy));
    Index();
}
void AIStyleQuery::Index() {
    for (auto& policies : _policies) policies.clear();
    // Current rules come before attached ones within a type. This order decides which rule wins
    // where the first match ends the search, as in FirstEmote or GetDelayTurnEndTime.
    for (auto const* list : {&_curPolicies, &_attachedPolicies})
        for (auto const& policy : *list)
            if (policy->PolicyType != AIPolicyType::None) _policies[std::size_t(policy->PolicyType)].push_back(policy);
    ReferenceIdTable.clear();
    ReferenceTribeTable.clear();
    // The conditions of the reference rules aren't checked here. `emplace` keeps the first entry
    // for an id: with 5 to 10 and then 5 to 20, the table maps 5 to 10.
    for (auto const& policy : _policies[std::size_t(AIPolicyType::SetReferenceId)])
        ReferenceIdTable.emplace(policy->Argument->EvalID(0), policy->Argument->EvalID(1));
    // Rules without a text or without ids are left out. Unlike the id table, this list can hold
    // the same text more than once.
    for (auto const& policy : _policies[std::size_t(AIPolicyType::SetReferenceTribe)])
        if (auto ids = policy->Argument->EvalIDList(1); !policy->Argument->EvalText(0).empty() && !ids.empty())
            ReferenceTribeTable.push_back({policy->Argument->EvalText(0), std::move(ids)});
}

namespace {
struct Asked {  // the card and plan for which the rules are checked
    AIVirtualCard& Owner;
    const PlayPtn& Pattern = EmptyPlayPtn;
    AISituationInfo* Situation = nullptr;
};
// Calls `act(rule)` for every rule whose condition holds, until `act` returns true.
template <class F>
void EachHolding(const AIPolicies& policies, const Asked& asked, F&& act) {
    // Conditions are checked one at a time, just before `act`, so a rule's condition sees what
    // earlier rules did, and rules after the stop aren't checked at all.
    for (auto const& policy : policies)
        if (policy->CheckCondition(&asked.Owner, asked.Pattern, asked.Owner.SelfField(), asked.Situation) &&
            act(*policy))
            return;
}
float ValueOf(const AIPolicyData& policy, const Asked& asked) {
    return policy.EvalArg(&asked.Owner, asked.Pattern, asked.Owner.SelfField(), asked.Situation);
}
float SumOfRules(const AIPolicies& policies, const Asked& asked) {
    float sum = 0;
    EachHolding(policies, asked, [&](const AIPolicyData& policy) {
        sum += ValueOf(policy, asked);
        return false;
    });
    return sum;
}
// A negative value doesn't end the search: with -3 and then 7, the first rule gives -1 and the
// second gives 7. Emote 0 is valid.
int FirstEmote(const AIPolicies& policies, const Asked& asked) {
    int emote = -1;
    EachHolding(policies, asked, [&](const AIPolicyData& policy) {
        emote = std::max(-1, ToInt(ValueOf(policy, asked)));
        return emote >= 0;
    });
    return emote;
}
// Here the rule also names a side. A rule for the wrong side, or one with another kind of
// argument, yields -1, and the next one is tried.
int FirstEmote(const AIPolicies& policies, const Asked& asked, bool isOwnerTurn) {
    int emote = -1;
    EachHolding(policies, asked, [&](const AIPolicyData& policy) {
        auto const* argument = dynamic_cast<const AIEmoteOnTurnTransition*>(policy.Argument.get());
        emote = argument ? std::max(-1, argument->GetEmoteIdIfSideIsCorrect(asked.Owner, isOwnerTurn)) : -1;
        return emote >= 0;
    });
    return emote;
}
}  // namespace

// ---- values
float AIStyleQuery::GetEpValue(AISituationInfo& situation, const PlayPtn& playPtn) const {
    // The acting card is the owner for the conditions, so there is no value without an actor.
    return situation.Actor ? SumOfRules(Rules(AIPolicyType::EpValue), {*situation.Actor, playPtn, &situation}) : 0;
}
// Starts at 1, which leaves a value unchanged if no rule holds; rules of 1.5 and 2 together give
// 3.
float AIStyleQuery::GetUnitRate(AIVirtualField&, AIVirtualCard& card, const PlayPtn& playPtn) const {
    float rate = 1;
    Asked const asked{card, playPtn};
    EachHolding(Rules(AIPolicyType::ModUnitRate), asked, [&](const AIPolicyData& policy) {
        rate *= ValueOf(policy, asked);
        return false;
    });
    return rate;
}
float AIStyleQuery::GetUnitBonus(AIVirtualField&, AIVirtualCard& card, const PlayPtn& playPtn) const {
    return SumOfRules(Rules(AIPolicyType::UnitBonus), {card, playPtn});
}
float AIStyleQuery::GetPlayptnBonus(AIVirtualField& field, const PlayPtn& playPtn) const {
    return SumOfRules(Rules(AIPolicyType::PlayptnBonus), {*field.AllyClass, playPtn});
}
// The sum of the rules counts once per barrier: rules worth 2 and 1 on a card with two barriers
// give 6. The plan comes from the field's BestPlayPtn, so the result changes with it.
float AIStyleQuery::GetBarrierBonus(AIVirtualCard& card) const {
    if (card.IsDead || !card.BarrierInfoCollection.HasBarrier() || Rules(AIPolicyType::BarrierBonus).empty()) return 0;
    return SumOfRules(Rules(AIPolicyType::BarrierBonus), {card, card.SelfField().BestPlayPtn}) *
           float(card.BarrierInfoCollection.BarrierCount());
}
// The leader owns the rules, and their filters must match the played card. USE_MIN values aren't
// part of the result; they can only lower `currentUseMinValue`, which the caller must initialise
// and can carry through several calls. With 100 passed in, a plain 3 and USE_MIN values of 5 and
// 2, this returns 3 and leaves 2.
float AIStyleQuery::GetAllyPlayBonus(AIVirtualCard& playCard, const PlayPtn& playPtn, AISituationInfo* situation,
                                     float& currentUseMinValue) const {
    auto& leader = *playCard.SelfField().AllyClass;
    float sum = 0;
    EachHolding(Rules(AIPolicyType::AllyPlayBonus), {leader, playPtn, situation}, [&](const AIPolicyData& policy) {
        auto const* bonus = dynamic_cast<const AIOtherPlayBonus*>(policy.Argument.get());
        if (!bonus || !CheckMatchTargetFiltering(playCard, nullptr, bonus->Filters, playPtn, &leader, situation))
            return false;
        float const value = bonus->GetEvaluateValue(leader, playPtn, situation);
        if (!bonus->IsUseMin)
            sum += value;
        else if (IsLargerThan(currentUseMinValue, value))
            currentUseMinValue = value;
        return false;
    });
    return sum;
}
float AIStyleQuery::GetAllyPlayBonusRate(AIVirtualCard& playCard, const PlayPtn& playPtn,
                                         AISituationInfo* situation) const {
    auto& leader = *playCard.SelfField().AllyClass;
    float rate = 1;
    EachHolding(Rules(AIPolicyType::AllyPlayBonusRate), {leader, playPtn, situation}, [&](const AIPolicyData& policy) {
        if (auto const* bonus = dynamic_cast<const AIOtherPlayBonusRate*>(policy.Argument.get()))
            rate *= bonus->GetBonusRate(leader, playCard, playPtn, situation);
        return false;
    });
    return rate;
}
float AIStyleQuery::GetFirstMoveBonus(AIVirtualCard& playCard, std::span<const AIVirtualActionInfo> moves) const {
    if (Rules(AIPolicyType::MoveFirstBonus).empty() || moves.empty()) return 0;
    // The first move is the least if no later actor has a lower DefaultValue: 3 before 3 and 5
    // qualifies, 3 before 2 doesn't. Turn ends and moves without an actor are passed over.
    bool isLeast = true;
    for (auto const& move : moves.subspan(1))
        if (move.ActionType != AIOperationType::TURNEND && move.Actor && moves[0].Actor)
            isLeast = isLeast && move.Actor->DefaultValue >= moves[0].Actor->DefaultValue;
    AISituationInfo first(moves[0]);
    Asked const asked{playCard, EmptyPlayPtn, &first};
    float sum = 0;
    EachHolding(Rules(AIPolicyType::MoveFirstBonus), asked, [&](const AIPolicyData& policy) {
        auto const* bonus = dynamic_cast<const AIFirstMoveBonus*>(policy.Argument.get());
        if (bonus && (bonus->ActionArgType == AIScriptTokenArgType::ALL ||
                      (bonus->ActionArgType == AIScriptTokenArgType::LEAST_VALUE && isLeast)))
            sum += bonus->ValueFromEnd(1, &playCard, EmptyPlayPtn, playCard.SelfField(), &first);
        return false;
    });
    return sum;
}

// ---- decisions
bool AIStyleQuery::IsPlayBreak(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) const {
    // These rules apply only to cards in hand, and one match is enough. The filters get the whole
    // hand as well as the card.
    bool isBreak = false;
    if (card.IsInHand && HasPolicy(AIPolicyType::PlayBreak)) {
        AICardList const hand = card.SelfField().AllyHandCards;
        EachHolding(Rules(AIPolicyType::PlayBreak), {card, playPtn, situation}, [&](const AIPolicyData& policy) {
            auto const* filters = dynamic_cast<const AIFiltersArgument*>(policy.Argument.get());
            isBreak = filters && CheckMatchTargetFiltering(card, &hand, filters->Filters, playPtn, &card, situation);
            return isBreak;
        });
    }
    return isBreak;
}
bool AIStyleQuery::IsDisableLethalCheck(AIVirtualField& field, const PlayPtn& playPtn) const {
    bool isDisabled = false;
    // The condition alone decides; the arguments of the rule aren't read.
    EachHolding(Rules(AIPolicyType::DisableLethalCheck), {*field.AllyClass, playPtn},
                [&](const AIPolicyData&) { return isDisabled = true; });
    return isDisabled;
}
float AIStyleQuery::GetDelayTurnEndTime(AIVirtualCard& owner, const PlayPtn& playPtn) const {
    float delay = 0;
    EachHolding(Rules(AIPolicyType::DelayTurnEndTime), {owner, playPtn}, [&](const AIPolicyData& policy) {
        auto const bound = [&](int at) {
            return policy.Argument->EvalArg(at, &owner, playPtn, owner.SelfField(), nullptr);
        };
        // The first rule that holds decides even if it has fewer than two arguments, and the delay
        // is then 0. With bounds 1 and 3, a random draw in the middle gives 2.
        if (policy.Argument->Count() > 1)
            delay =
                bound(0) + (bound(1) - bound(0)) * float(std::rand()) / float(RAND_MAX);  // only a pause, not a rule
        return true;
    });
    return delay;
}

// ---- emotes
int AIStyleQuery::GetEmoteOnTurnEnd(bool isAllyTurn) const {
    // The owner is the AI's leader, so an allied turn is the owner's turn. CurrentVirtualField
    // must be set before this call.
    return FirstEmote(Rules(AIPolicyType::EmoOnTurnEnd), {*_enemyAI->CurrentVirtualField->AllyClass}, isAllyTurn);
}
int AIStyleQuery::GetEmoteOnTurnStart(bool isAllyTurn) const {
    return FirstEmote(Rules(AIPolicyType::EmoOnTurnStart), {*_enemyAI->CurrentVirtualField->AllyClass}, isAllyTurn);
}
int AIStyleQuery::GetEmoteOnLeaderDamaged(AIVirtualField& field) const {
    return FirstEmote(Rules(AIPolicyType::EmoOnLeaderDamaged), {*field.AllyClass});
}
// The owner is now the opposing leader, so the player's turn is the owner's turn.
int AIStyleQuery::GetPlayerEmoteOnTurnEnd(bool isPlayerTurn) const {
    return FirstEmote(Rules(AIPolicyType::PlayerEmoOnTurnEnd), {*_enemyAI->CurrentVirtualField->EnemyClass},
                      isPlayerTurn);
}
int AIStyleQuery::GetPlayerEmoteOnTurnStart() const {
    return FirstEmote(Rules(AIPolicyType::PlayerEmoOnTurnStart), {*_enemyAI->CurrentVirtualField->EnemyClass});
}
int AIStyleQuery::GetPlayerEmoteOnLeaderDamaged(AIVirtualField& field) const {
    return FirstEmote(Rules(AIPolicyType::PlayerEmoOnLeaderDamaged), {*field.EnemyClass});
}
void AIStyleQuery::ExecuteGameStartAttachTag(AIVirtualField& field) const {
    if (Rules(AIPolicyType::GameStartAttachTag).empty()) return;
    AISituationInfo situation(field.AllyClass.Get(), nullptr, nullptr, AIOperationType::UNKNOWN);
    // Must be set before the rules run, because Execute receives the AI's collection of attached
    // tags through the situation.
    situation.OptionalAttachedTagCollection = &_enemyAI->AttachedTagCollection;
    EachHolding(Rules(AIPolicyType::GameStartAttachTag), {*field.AllyClass, EmptyPlayPtn, &situation},
                [&](const AIPolicyData& policy) {
                    policy.Argument->Execute(*field.AllyClass, field, EmptyPlayPtn, &situation);
                    return false;
                });
}
}  // namespace battle::ai
