/*
 * Adds up what the tags of other cards are worth for a card that is played, fights, evolves,
 * leaves or damages the leader, and what tags add to a plan, a first move and Rally. The usual
 * path is a quick test that the tag is held at all, a walk over the holders without the target,
 * and ForEachBonusTag for the conditions; where a tag has filters, they must also accept the
 * target. Sums start at 0 and the rate at 1, so without a matching tag the caller's value stays
 * the same. Rally is different: its result is written to the field.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_rows.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
using Tag = AIPlayTagType;
// A quick test that lets callers return before they walk over cards or copy lists. If it is true,
// each holder still has to be checked.
static bool IsHeld(AIVirtualField& field, AIPlayTagType type) { return field.CardListSet.HeldTypes.Has(type); }

// If the holder is alive, calls `act(tag, argument)` for each of its tags whose condition holds.
template <class Argument = AIBonusForOthers, class F>
static void ForEachBonusTag(AIVirtualCard& holder, AIPlayTagType type, const PlayPtn& playPtn,
                            AISituationInfo* situation, F&& act) {
    if (holder.IsDead) return;
    // The cast is not checked at run time, so Argument must be the class that tags of this type
    // really store.
    holder.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        if (tag.CheckCondition(&holder, playPtn, holder.SelfField(), situation))
            act(tag, static_cast<const Argument&>(*tag.ArgumentExpressions));
    });
}

// ---- for a card that is played
// The value of attacking at once, if the holder gives Storm to new cards.
static float GetOtherSummonBonus(AIVirtualCard& holder, AIVirtualCard& target, const PlayPtn& playPtn,
                                 AISituationInfo* situation) {
    // Tested before the situation, so a null situation is an error only for a holder that has such
    // a tag.
    if (!holder.Tags.HasTag(Tag::OtherSummonQuick)) return 0;
    if (!situation) {
        LogError("OtherSummonTagCollection.GetOtherSummonBonus() : Unexpected error !! situation is null!!");
        return 0;
    }
    AISkillProcessInformation coming;
    // The target is not played yet. This temporary process names it as the WhenPlay trigger, so
    // the tags are tested as if its play were under way.
    coming.TriggerInfo = {&target, TriggerType::WhenPlay};
    // Puts the old pointer back on every way out, because `coming` is local and the situation
    // would otherwise keep a dangling pointer. The object must exist before the pointer is
    // replaced, since `before` is read when it is built.
    struct Restore {
        AISituationInfo& situation;
        AISkillProcessInformation* before = situation.CurrentSkillProcessInfo;
        ~Restore() { situation.CurrentSkillProcessInfo = before; }
    } const restore{*situation};
    situation->CurrentSkillProcessInfo = &coming;
    auto const hand = AICardList(holder.SelfField().AllyHandCards);
    float bonus = 0;
    holder.Tags.EachTag(Tag::OtherSummonQuick, [&](const AIPlayTag& tag) {
        auto const& argument = *EffectArgumentOf(tag);
        if (!tag.CheckCondition(&holder, playPtn, holder.SelfField(), situation) ||
            !argument.IsTrigger(&target, holder, playPtn, situation) ||
            !CheckMatchTargetFiltering(target, &hand, argument.Filters, playPtn, &holder, situation))
            return false;
        // An attack that is worth less than nothing counts as 0. The bonus is overwritten, not
        // added, because having Storm twice is worth no more than having it once.
        bonus = std::max(0.f, EvalInstantAttack(target.Attack(), target.Life(), target.MaxAttackableCount(), playPtn,
                                                target, situation, false));
        return bonus > 0;
    });
    return bonus;
}
// Adds all normal bonuses, but only the lowest of those with USE_MIN. For example, normal bonuses
// of 3 and 2 with USE_MIN bonuses of 5 and 4 give 3 + 2 + 4 = 9, before the styles add theirs.
float GetAllyPlayBonus(AIVirtualCard& target, const PlayPtn& playPtn, AISituationInfo* situation) {
    // Marks that no USE_MIN bonus was found. It works as long as real bonuses stay below it.
    constexpr float NoMinimum = 10000;
    auto& field = target.SelfField();
    float sum = 0, least = NoMinimum;  // the lowest of the bonuses with USE_MIN
    if (IsHeld(field, Tag::AllyPlayBonus) || IsHeld(field, Tag::OtherSummonQuick)) {
        auto const hand = AICardList(field.AllyHandCards);
        for (auto& holder : field.CardListSet.AllAllyCards) {
            // A card gives no bonus to its own play.
            if (holder.IsDead || holder.IsSameCard(target)) continue;
            if (!target.IsDead)
                ForEachBonusTag<AIOtherPlayBonus>(
                    holder, Tag::AllyPlayBonus, playPtn, situation, [&](const AIPlayTag&, const auto& bonus) {
                        if (!CheckMatchTargetFiltering(target, &hand, bonus.Filters, playPtn, &holder, situation))
                            return;
                        float const value = bonus.GetEvaluateValue(holder, playPtn, situation);
                        if (!bonus.IsUseMin)
                            sum += value;
                        else if (IsLargerThan(least, value))
                            least = value;
                    });
            sum += GetOtherSummonBonus(holder, target, playPtn, situation);
        }
    }
    // Asked after the loop, because the styles are handed the lowest USE_MIN bonus that the tags
    // gave.
    sum += field.AI->StyleQuery.GetAllyPlayBonus(target, playPtn, situation, least);
    // If `least` still has its starting value, there was no USE_MIN bonus and adding it would
    // swamp the sum.
    return IsLargerThan(NoMinimum, least) ? sum + least : sum;
}
// The holders are enemies, but the value is evaluated with the target, unlike in GetAllyPlayBonus,
// where the holder is used.
float GetEnemyPlayBonus(AIVirtualCard& target, const PlayPtn& playPtn, AISituationInfo* situation) {
    auto& field = target.SelfField();
    if (!IsHeld(field, Tag::EnemyPlayBonus) || target.IsDead) return 0;
    auto const hand = AICardList(field.AllyHandCards);
    float sum = 0;
    for (auto& holder : field.CardListSet.EnemyClassAndInplayCards)
        ForEachBonusTag<AIOtherPlayBonus>(
            holder, Tag::EnemyPlayBonus, playPtn, situation, [&](const AIPlayTag&, const auto& bonus) {
                if (CheckMatchTargetFiltering(target, &hand, bonus.Filters, playPtn, &holder, nullptr))
                    sum += bonus.GetEvaluateValue(target, playPtn, situation);
            });
    return sum;
}
// Follows the plan in order up to the played card. With the plan 2, 0, 1 and hand card 0 as the
// played card, card 2 gives what it recovers for another play, card 0 gives its own recovery, and
// card 1 is not reached. Cards in play are added afterwards.
int GetTotalRecoverPp(AIVirtualCard& played, const PlayPtn& playPtn, AISituationInfo* situation) {
    auto& field = played.SelfField();
    bool const isByOthers = IsHeld(field, Tag::OtherPlayRecoverPp);
    if (!isByOthers && !IsHeld(field, Tag::FanfareRecoverPp) && !IsHeld(field, Tag::PlayRecoverPP)) return 0;
    int points = 0;
    for (int const at : playPtn) {
        // A plan can hold positions past the end of the hand, which are skipped.
        if (at >= field.AllyHandCards.Count()) continue;
        auto& card = field.AllyHandCards[at];
        if (card.IsSameCard(played)) {
            points += GetWhenPlayRecoverPp(card, played, playPtn, situation);
            // Cards later in the plan are not out yet when this one is played, so they add
            // nothing.
            break;
        }
        points += GetOtherPlayRecoverPp(card, played, playPtn, situation);
    }
    if (isByOthers)
        for (auto& card : field.CardListSet.AllyClassAndInplayCards)
            if (!card.IsDead) points += GetOtherPlayRecoverPp(card, played, playPtn, situation);
    return points;
}

// ---- for a card that fights
// Calls `act(holder)` for all other cards in play and in the plan for the hand.
template <class F>
static void EachFellow(AIVirtualCard& target, const PlayPtn& playPtn, F&& act) {
    // Planned cards take part as if they were already in play. Both loops skip dead cards and the
    // target, so callers need no check of their own.
    auto& field = target.SelfField();
    for (auto& holder : field.CardListSet.BothClassAndInplayCards)
        if (!holder.IsDead && !holder.IsSameCard(target)) act(holder);
    for (auto& holder : field.GetPlayptnCards(playPtn))
        if (!holder.IsDead && !holder.IsSameCard(target)) act(holder);
}
float GetOtherBattleBonus(AIVirtualCard& target, const PlayPtn& playPtn) {
    auto& field = target.SelfField();
    if (!IsHeld(field, Tag::MemberBattleBonus) && !IsHeld(field, Tag::EnemyBattleBonus)) return 0;
    float sum = 0;
    EachFellow(target, playPtn, [&](AIVirtualCard& holder) {
        // Sides are compared with the target's side, not the AI's, so the function works for an
        // enemy target too. A member's bonus is evaluated for the holder, an enemy's for the
        // target.
        bool const isMember = holder.IsAlly == target.IsAlly;
        ForEachBonusTag<AIScriptArgumentExpressions>(holder, isMember ? Tag::MemberBattleBonus : Tag::EnemyBattleBonus,
                                                     playPtn, nullptr, [&](const AIPlayTag& tag, const auto&) {
                                                         sum += tag.EvalArg(isMember ? &holder : &target, playPtn,
                                                                            field, nullptr, 0);
                                                     });
    });
    return sum;
}
// Rates are multiplied: two matching tags of 1.5 and 0.5 give 0.75. A dead target, or a field
// without such tags, gives the neutral 1.
float GetOtherBattleBonusRate(AIVirtualCard& target, const PlayPtn& playPtn, bool useIgnoreInBattle,
                              AISituationInfo* situation) {
    auto& field = target.SelfField();
    if (target.IsDead || (!IsHeld(field, Tag::MemberBattleBonusRate) && !IsHeld(field, Tag::EnemyBattleBonusRate)))
        return 1;
    float rate = 1;
    EachFellow(target, playPtn, [&](AIVirtualCard& holder) {
        auto const type = holder.IsAlly == target.IsAlly ? Tag::MemberBattleBonusRate : Tag::EnemyBattleBonusRate;
        // Most of the work below is building the candidate list, so holders without the tag leave
        // first.
        if (!holder.Tags.HasTag(type)) return;
        auto const candidates =
            holder.IsAlly ? AICardList(field.CardListSet.EnemyClassAndInplayCards) : field.GetMemberCardList(playPtn);
        ForEachBonusTag(holder, type, playPtn, situation, [&](const AIPlayTag&, const AIBonusForOthers& bonus) {
            // When the caller asks for it, bonuses marked to be ignored in battle drop out here
            // before their filters are tested.
            if (!(useIgnoreInBattle && bonus.IsIgnoreInBattle) &&
                bonus.IsFor(target, &candidates, holder, playPtn, nullptr))
                rate *= bonus.GetBonusValue(&holder, playPtn, nullptr, false);
        });
    });
    return rate;
}

// ---- for a card that evolves
float GetAllOtherEvoBonus(AISituationInfo& situation, const PlayPtn& playPtn) {
    if (!situation.Actor) return 0;
    auto& evolver = *situation.Actor;
    auto& field = evolver.SelfField();
    if (!IsHeld(field, Tag::MemberEvoBonus) && !IsHeld(field, Tag::EnemyEvoBonus)) return 0;
    float sum = 0;
    auto const add = [&](AIVirtualCard& holder) {
        if (holder.IsSameCard(evolver)) return;
        auto const type = holder.IsAlly == evolver.IsAlly ? Tag::MemberEvoBonus : Tag::EnemyEvoBonus;
        ForEachBonusTag<AIScriptArgumentExpressions>(
            holder, type, playPtn, &situation,
            [&](const AIPlayTag& tag, const auto&) { sum += tag.EvalArg(&holder, playPtn, field, &situation, 0); });
    };
    for (auto& holder : field.GetMemberCardList(playPtn)) add(holder);
    for (auto& holder : field.CardListSet.EnemyClassAndInplayCards) add(holder);
    return sum;
}

// ---- for a card that leaves or damages the leader
// Calls `act(holder, argument)` for every bonus that living holders give to the target.
template <class F>
static void ForEachBonusTagOfHolders(AITagHolder holders, AIPlayTagType type, AIVirtualCard& target,
                                     const PlayPtn& playPtn, const AICards& candidates, F&& act) {
    auto& lists = target.SelfField().CardListSet;
    // Comes before the candidate list is copied, so the common case without holders costs little.
    if (!lists.HasTagHolders(holders)) return;
    auto const range = AICardList(candidates);
    for (auto& holder : lists.GetTagHolders(holders)) {
        // The target's own tags for this event are not bonuses from others.
        if (holder.IsSameCard(target)) continue;
        ForEachBonusTag(holder, type, playPtn, nullptr, [&](const AIPlayTag&, const AIBonusForOthers& bonus) {
            if (bonus.IsFor(target, &range, holder, playPtn, nullptr)) act(holder, bonus);
        });
    }
}
// `holders` and `type` must belong together, because only cards in that holder list are searched
// for tags of that type. All referable cards serve as candidates for the filters.
static float SumForLeaving(AITagHolder holders, AIPlayTagType type, AIVirtualCard& target, const PlayPtn& playPtn,
                           bool useIgnoreInBattle) {
    float sum = 0;
    ForEachBonusTagOfHolders(holders, type, target, playPtn, target.SelfField().CardListSet.AllReferableCards,
                             [&](AIVirtualCard& holder, const AIBonusForOthers& bonus) {
                                 sum += bonus.GetBonusValue(&holder, playPtn, nullptr, useIgnoreInBattle);
                             });
    return sum;
}
float GetOtherBreakBonus(AIVirtualCard& target, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return SumForLeaving(AITagHolder::OtherBreakBonus, Tag::OtherBreakBonus, target, playPtn, useIgnoreInBattle);
}
float GetOtherBanishBonus(AIVirtualCard& target, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return SumForLeaving(AITagHolder::OtherBanishBonus, Tag::OtherBanishBonus, target, playPtn, useIgnoreInBattle);
}
float GetOtherLeaveBonus(AIVirtualCard& target, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return SumForLeaving(AITagHolder::OtherLeaveBonus, Tag::OtherLeaveBonus, target, playPtn, useIgnoreInBattle);
}
// Each bonus is turned into a whole number before it is added, because damage is counted in whole
// points, so fractions don't build up from one bonus to the next. A dead target gets 0.
int GetOtherPlayoutDamageBonus(AIVirtualCard& target, const PlayPtn& playPtn) {
    int sum = 0;
    if (!target.IsDead)
        ForEachBonusTagOfHolders(AITagHolder::AllyPlayoutDamageBonus, Tag::AllyPlayoutDamageBonus, target, playPtn,
                                 target.SelfField().CardListSet.AllAllyCards,
                                 [&](AIVirtualCard& holder, const AIBonusForOthers& bonus) {
                                     sum += ToInt(bonus.GetBonusValue(&holder, playPtn, nullptr, false));
                                 });
    return sum;
}

// ---- for the plan for the hand, the first move and Rally
float GetAllPlayPtnBonus(AIVirtualField& field, const PlayPtn& playPtn) {
    if (!IsHeld(field, Tag::PlayptnBonus)) return 0;
    float sum = 0;
    for (auto& card : field.CardListSet.AllyClassAndInplayCards)
        if (!card.IsLeader) sum += GetPlayPtnBonus(card, playPtn);
    return sum;
}
float GetAllMoveFirstBonus(AIVirtualField& field, const AIVirtualActionInfo& first) {
    if (!field.CardListSet.HasTagHolders(AITagHolder::MoveFirstBonus) || !first.Actor || !first.Actor->IsUnit) return 0;
    // The conditions, filters and values get the first move as their situation, so they can depend
    // on what the move is. The checks above guarantee that it has a unit as its actor.
    AISituationInfo situation(first);
    auto const& playPtn = field.BestPlayPtn;
    auto const range = AICardList(field.AllyInplayCards);
    float sum = 0;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::MoveFirstBonus))
        holder.Tags.EachTag(Tag::MoveFirstBonus, [&](const AIPlayTag& tag) {
            auto const& bonus = static_cast<const AIBonusForOthers&>(*tag.ArgumentExpressions);
            if (tag.CheckCondition(&holder, playPtn, field, &situation) &&
                bonus.IsFor(*first.Actor, &range, holder, playPtn, &situation))
                sum += bonus.GetBonusValue(&holder, playPtn, &situation, false);
        });
    return sum;
}
// A unit always counts. Another card counts only if it is alive and a holder on its own side has a
// tag whose filters accept it.
void ExecuteAppendRallyCount(AIVirtualField& field, AIVirtualCard& summoned) {
    bool isCounted = summoned.IsUnit;
    if (!isCounted && !summoned.IsDead)
        for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::RallyCountPlus)) {
            if (holder.IsAlly != summoned.IsAlly) continue;
            ForEachBonusTag<AIFiltersArgument>(
                holder, Tag::RallyCountPlus, EmptyPlayPtn, nullptr, [&](const AIPlayTag&, const auto& argument) {
                    // Once the card counts, further tags are not tested. Three matching tags still
                    // add 1, not 3.
                    isCounted = isCounted || CheckMatchTargetFiltering(summoned, nullptr, argument.Filters,
                                                                       EmptyPlayPtn, &holder, nullptr);
                });
        }
    if (isCounted) field.AddRallyCount(1, summoned.IsAlly);
}
}  // namespace battle::ai
