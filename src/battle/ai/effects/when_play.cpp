/*
 * Works out what playing a card does through its tags, both for real simulated moves and for quick
 * estimates that don't carry the move out. Many of the functions go through EachWhenPlayTag, which
 * hands over a tag only after its condition holds and leaves the caller to pick the effects it
 * cares about. The enqueue functions register tags to be run, the evaluation functions run just
 * the effects that change later plays, and the others only read tags to predict targets, heals,
 * points, tokens or remaining life. The situation carries the acting card and the action type
 * along these paths, and where it is passed as a pointer it may be null.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// ---- which tags count
bool AreFanfaresActing(AIVirtualCard& owner, const PlayPtn& playPtn) {
    // A spell has no acting fanfares, and a card that counts as accelerated under this pattern is
    // treated the same way. The field can also switch fanfares off for the whole pattern.
    return !owner.IsSpell && !IsAccelerated(&owner, playPtn, nullptr) &&
           !owner.SelfField().IsEnableIgnoreFanfareBonus(playPtn);
}
// Calls `act(tag, argument)` for the card's Fanfare tags and then its play tags, if their conditions hold. Stops if
// `act` returns true.
template <class F>
static bool EachWhenPlayTag(AIVirtualCard& owner, const PlayPtn& playPtn, AISituationInfo* situation, F&& act) {
    auto& field = owner.SelfField();
    // The order matters to callers: results of fanfares come before those of play tags, and a stop
    // during the fanfares means that no play tag is looked at.
    for (auto const family : {AITagFamily::Fanfare, AITagFamily::Play}) {
        if (!owner.Tags.HasAnyTag(family)) continue;
        if (family == AITagFamily::Fanfare && !AreFanfaresActing(owner, playPtn)) continue;
        // Tags without an effect argument are skipped, so `act` can take the argument by reference
        // and needs no null check. The condition is tested before `act`, so `act` may have side
        // effects.
        bool const isStopped = owner.Tags.EachTag(family, [&](const AIPlayTag& tag) {
            auto const* argument = EffectArgumentOf(tag);
            return argument && tag.CheckCondition(&owner, playPtn, field, situation) && act(tag, *argument);
        });
        // Ends the walk over both families, not just the current one. Callers such as
        // HasEnoughTargets and IsDelayHeal use the returned true as their answer: some tag was
        // accepted.
        if (isStopped) return true;
    }
    return false;
}

// ---- playing
void EnqueueWhenPlayTags(AIVirtualCard& played, AISituationInfo& situation, AIVirtualField& field) {
    // Whether the fanfares act is judged with the field's BestPlayPtn, while the tags are
    // registered with the empty pattern. They are registered before the play tags, the same order
    // that EachWhenPlayTag uses.
    if (played.Tags.HasAnyTag(AITagFamily::Fanfare) && AreFanfaresActing(played, field.BestPlayPtn))
        RegisterTags(AITagFamily::Fanfare, played, {&played}, EmptyPlayPtn, situation);
    RegisterTags(AITagFamily::Play, played, {&played}, EmptyPlayPtn, situation);
}
void EnqueueOtherPlayTags(AIVirtualCard& holder, AISituationInfo& situation, AIVirtualField&, const PlayPtn& playPtn) {
    // The holder owns the tags and the acting card is what they react to. In EnqueueWhenPlayTags
    // the played card is both.
    RegisterTags(AITagFamily::OtherPlay, holder, {situation.Actor}, playPtn, situation);
}

// ---- plays that are only valued: their effects on later plays
static bool IsForTheHand(AITagEffect effect) {
    // These effects change spellboost counts, costs and the cemetery, on which the value of later
    // plays depends, so they are run even when a play is only estimated.
    // ResetVirtualFieldAfterEvaluation puts these values back; an effect added to this list needs
    // its changes undone there as well.
    return effect == AITagEffect::Spellboost || effect == AITagEffect::ChangeCost || effect == AITagEffect::AddCemetery;
}
void ExecuteWhenPlayTagsForEvaluation(AIVirtualCard& owner, AIVirtualField&, const PlayPtn& playPtn,
                                      AISituationInfo& situation) {
    // The callback returns false throughout, so the walk never stops early and each tag with a
    // fulfilled condition gets its turn.
    EachWhenPlayTag(owner, playPtn, &situation, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        if (IsForTheHand(argument.Row.Effect)) argument.Run(owner, &owner, playPtn, &situation);
        return false;
    });
}
static void PredictDiscard(const AITagCall& c, AISinglePlayptnRecord& record, PlayedCardInfo& info) {
    AIDiscardInfo discard{c.Situation->Actor, c.Candidates};
    // Without candidates both branches below are skipped, but the discard is still stored and
    // registered, marked as not successful.
    discard.IsSuccess = !c.Candidates.Empty();
    if (discard.IsSuccess && c.SelectType == Word::RANDOM_SELECT) {  // it may hit cards that are still to be played
        // A random discard may hit any candidate, so the whole list has to pass the check. If it
        // fails, the play is marked as not wanted and the target list stays empty; otherwise the
        // worst targets stand for the expected loss.
        discard.IsNGByAI = !record.IsAllTargetsUsableHandCard(c.Candidates);
        discard.TargetList = discard.IsNGByAI ? AICardList() : SelectDiscardTargets(c, AISelectTargetPattern::Worst);
    } else if (discard.IsSuccess) {
        // When the discard is chosen, only the picked cards have to pass the check. A candidate
        // that can't be spared does no harm here as long as the selection leaves it alone.
        if (c.SelectType == Word::TARGET_SELECT)
            discard.TargetList = SelectDiscardTargets(c, AISelectTargetPattern::Best);
        discard.IsNGByAI = !record.IsAllTargetsUsableHandCard(discard.TargetList);
    }
    info.SetDiscardInfo(discard, c.SelectType);
    record.CheckRegisteredDiscardInfo(discard);
}
void PseudoExecuteWhenPlayTags(AIVirtualCard& owner, AIVirtualField&, AISinglePlayptnRecord& record,
                               PlayedCardInfo& info, AISituationInfo& situation) {
    EachWhenPlayTag(owner, record.PlayPtn, &situation, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        if (IsForTheHand(argument.Row.Effect)) argument.Run(owner, &owner, record.PlayPtn, &situation);
        if (argument.Row.Effect == AITagEffect::Discard && argument.IsSelectLegal()) {
            auto call = argument.CallOf(owner, &owner, record.PlayPtn, &situation);
            // Must come before PredictDiscard, which takes success from the number of candidates.
            // Cards that the record no longer lists as remaining in the hand can't be discarded,
            // so a tag that found targets may still end up with none.
            call.Candidates.Keep([&](const AIVirtualCard& card) { return record.RestHandCardList.Has(card); });
            PredictDiscard(call, record, info);
        }
        return false;
    });
}

// ---- choices
void AddWhenPlaySelectInfo(AIVirtualCard& owner, AIVirtualField&, AISituationInfo& situation,
                           AITargetSelects& selects) {
    // Each family adds at most two entries, the first choice and then the second, so `selects`
    // grows by four at most, with the fanfare choices in front.
    for (auto const family : {AITagFamily::Fanfare, AITagFamily::Play}) {
        if (!owner.Tags.HasAnyTag(family)) continue;
        if (family == AITagFamily::Fanfare && !AreFanfaresActing(owner, PlayPtn::None())) continue;
        auto first = GetSelectInfo(family, owner, PlayPtn::None(), situation, Word::TARGET_SELECT);
        // A second choice is only looked for when there is a first one, so a second entry never
        // stands alone in `selects`.
        if (!first) continue;
        selects.push_back(std::move(*first));
        if (auto second = GetSelectInfo(family, owner, PlayPtn::None(), situation, Word::SECOND_TARGET_SELECT))
            selects.push_back(std::move(*second));
    }
}
bool HasEnoughTargets(AIVirtualCard& played, AISituationInfo& situation, AIVirtualField&, Word which) {
    // Tells "no tag asks for this kind of choice", which counts as enough, from "a tag asks but
    // lacks targets", which doesn't.
    bool isAsked = false;
    bool const isEnough =
        EachWhenPlayTag(played, EmptyPlayPtn, &situation, [&](const AIPlayTag& tag, const AIEffectArgument& argument) {
            // Fanfare tags are passed over here, so a lack of targets for a fanfare doesn't make
            // the result false.
            if (FamilyOf(tag.Type) != AITagFamily::Play || argument.SelectType != which || !argument.IsSelectLegal())
                return false;
            isAsked = true;
            int const candidates = argument.GetTargets(played, PlayPtn::None(), &situation).Count();
            // One satisfied tag is enough and ends the walk. A tag that wants 2 targets and finds
            // 1 fails, and one that finds 0 fails even if it wants 0.
            return candidates > 0 && candidates >= argument.GetTargetCount(played, EmptyPlayPtn, &situation);
        });
    return isEnough || !isAsked;
}
// For choices with a special rule.
AICardList GetTargetsByRule(const AIPlayTag& rule, const AICardList& candidates, AIVirtualField& field,
                            AISituationInfo& situation) {
    auto const* argument = EffectArgumentOf(rule);
    // An empty list is the answer for a missing argument, a missing actor, an effect without a
    // rule and a rule that chose nothing, so callers can't tell these apart.
    if (!argument || !situation.Actor) return {};
    auto& actor = *situation.Actor;
    AIVirtualCard* chosen = nullptr;
    switch (argument->Row.Effect) {
        case AITagEffect::HandBuff:
            chosen = SelectHandBuffTarget(candidates, AISelectTargetPattern::Best, EmptyPlayPtn, &situation);
            break;
        case AITagEffect::Spellboost:
            // The value at index 0 is the amount of the boost, which the choice of the best target
            // depends on.
            chosen = SelectBestTargetForSpellboost(field, argument->GetValue(0, actor, PlayPtn::None(), &situation),
                                                   candidates);
            break;
        // The one rule that can choose several cards, so it returns its list directly instead of
        // going through `chosen`.
        case AITagEffect::Discard: {
            AIEffectCall call{actor, field, EmptyPlayPtn, &situation, candidates};
            call.SelectCount = argument->GetSelectCount(actor, EmptyPlayPtn, &situation);
            return SelectDiscardTargets(call, AISelectTargetPattern::Best);
        }
        case AITagEffect::ChangeCost:
            chosen = SelectTargetForChangeCost(actor, candidates, AISelectTargetPattern::Best);
            break;
        default:
            break;
    }
    return chosen ? AICardList{chosen} : AICardList();
}

// ---- heals, points, draws
static bool IsHealingLaterBetter(const AITagCall& c) {
    if (c.SelectType != Word::TARGET_SELECT || c.Candidates.Empty()) return false;
    int const heal = c.Value();
    // LowestValue means that no candidate has given a value yet. It is replaced by 0 in the final
    // comparison, so having nothing to heal counts as neutral and not as terrible.
    float now = LowestValue, later = LowestValue;
    for (auto& card : c.Candidates) {
        if (card.IsDead) continue;
        // Only missing life can be healed: a heal of 4 on a card with 3 of 5 life counts as 2, or
        // as -2 if the card is an enemy.
        int const healed = std::min(heal, card.MaxLife() - card.Life());
        now = std::max(now, float(card.IsAlly ? healed : -healed));
        later = std::max(later, ValueOfHealAfterAttack(card, heal).value_or(LowestValue));
    }
    // A tie means healing now. If the only candidate is an enemy worth -2 now and it has no value
    // for later, 0 > -2 holds and the heal is better delayed.
    return (later == LowestValue ? 0 : later) > (now == LowestValue ? 0 : now);
}
bool IsDelayHeal(AIVirtualCard& owner, const PlayPtn&, AISituationInfo* situation) {
    // The field's BestPlayPtn is used for conditions and values here, not the pattern that the
    // caller passes. The first heal tag that gains by waiting decides.
    auto const& planned = owner.SelfField().BestPlayPtn;
    return EachWhenPlayTag(owner, planned, situation, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        return argument.Row.Effect == AITagEffect::Heal &&
               IsHealingLaterBetter(argument.CallOf(owner, &owner, planned, situation));
    });
}
int GetWhenPlayHealCount(AIVirtualCard& owner, const AICardList& healTargets, const PlayPtn& playPtn,
                         AISituationInfo* situation) {
    int count = 0;
    EachWhenPlayTag(owner, playPtn, situation, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        // Counts heal tags that reach at least one of the targets, not healed cards: two tags that
        // each match three cards give 2.
        count += argument.Row.Effect == AITagEffect::Heal && healTargets.CountOf([&](AIVirtualCard& card) {
            return argument.IsMatching(card, owner, playPtn, situation);
        }) > 0;
        return false;
    });
    return count;
}
int GetWhenPlayRecoverPp(AIVirtualCard& owner, AIVirtualCard&, const PlayPtn& playPtn, AISituationInfo* situation) {
    if (owner.IsDead) return 0;
    int points = 0;
    for (auto const type : {AIPlayTagType::FanfareRecoverPp, AIPlayTagType::PlayRecoverPP})
        owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
            // Each amount is floored at 0 before it is added, so a negative one can't eat into
            // another tag's points: 2 and -1 give 2. The argument is used without a null check, so
            // tags of these types must have one.
            if (tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation))
                points += std::max(0, EffectArgumentOf(tag)->GetValue(0, owner, playPtn, situation));
        });
    return points;
}
int GetOtherPlayRecoverPp(AIVirtualCard& holder, AIVirtualCard& played, const PlayPtn& playPtn,
                          AISituationInfo* situation) {
    int points = 0;
    holder.Tags.EachTag(AIPlayTagType::OtherPlayRecoverPp, [&](const AIPlayTag& tag) {
        auto const& argument = *EffectArgumentOf(tag);
        // The played card decides whether the tag is triggered, while the condition and the amount
        // are evaluated for the holder.
        if (argument.IsTrigger(&played, holder, playPtn, situation) &&
            tag.CheckCondition(&holder, playPtn, holder.SelfField(), situation))
            points += std::max(0, argument.GetValue(0, holder, playPtn, situation));
    });
    return points;
}
int GetPlayDrawCount(AIVirtualCard& owner, const PlayPtn& playPtn, AISituationInfo* situation) {
    int count = 0;
    owner.Tags.EachTag(AIPlayTagType::PlayDraw, [&](const AIPlayTag& tag) {
        // Each tag's first argument is turned into a whole number before it is added, so fractions
        // of several tags don't add up to an extra draw.
        if (tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation))
            count += ToInt(tag.EvalArg(&owner, playPtn, owner.SelfField(), situation, 0));
    });
    return count;
}

// ---- which tokens a play brings
static AITokenIdCollection GetSingleCardWhenPlayTokenIds(AIVirtualCard& owner, const PlayPtn& playPtn,
                                                         AISituationInfo& situation) {
    AITokenIdCollection ids;
    // A quick way out that saves the walk over the tags for cards that bring no tokens.
    if (!owner.Tags.HasTag(AIPlayTagType::FanfareToken) && !owner.Tags.HasTag(AIPlayTagType::PlayToken)) return ids;
    EachWhenPlayTag(owner, playPtn, &situation, [&](const AIPlayTag& tag, const AIEffectArgument& argument) {
        if (argument.Row.Effect != AITagEffect::Token || situation.ActionType != AIOperationType::PLAY) return false;
        // A fanfare works only for the card that is being played. A PlayToken tag may also belong
        // to another card that reacts to the play, so it is let through to the trigger check.
        if (tag.Type == AIPlayTagType::FanfareToken && !(situation.Actor && situation.Actor->IsSameCard(owner)))
            return false;
        if (!argument.IsTrigger(situation.Actor, owner, playPtn, &situation)) return false;
        auto const call = argument.CallOf(owner, situation.Actor, playPtn, &situation);
        // A tag that names no side is read as bringing its tokens to the allied side.
        ids.Combine(GetTokenIds(call, argument.Filters, argument.Side == Word::NONE ? Word::ALLY : argument.Side,
                                call.SelectCount));
        return false;
    });
    return ids;
}
AITokenIdCollection GetBothSideTokenIdsOfPlaySituation(AIVirtualField& field, AIVirtualCard& played,
                                                       const PlayPtn& playPtn, AISituationInfo& situation) {
    auto ids = GetSingleCardWhenPlayTokenIds(played, playPtn, situation);
    // HeldTypes lets the common case skip both loops. The played card's own tokens are already in
    // `ids` at this point.
    if (!field.CardListSet.HeldTypes.Has(AIPlayTagType::PlayToken)) return ids;  // no other card reacts
    auto const add = [&](AIVirtualCard& card) {
        if (card.Tags.HasTag(AIPlayTagType::PlayToken))
            ids.Combine(GetSingleCardWhenPlayTokenIds(card, playPtn, situation));
    };
    for (auto& card : AICardList(field.CardListSet.BothClassAndInplayCards)) add(card);
    // Hand cards that come before the played card in the pattern will be in play by then, so they
    // can react too. For a pattern of 2, 0, 1 with the played card at 1, cards 2 and 0 are looked
    // at, with `soFar` holding 2 and then 2, 0.
    PlayPtn soFar;
    for (int const at : playPtn) {
        // The cast turns a negative index into a very large number, so one comparison covers both
        // ends of the hand.
        if (unsigned(at) >= unsigned(field.AllyHandCards.Count())) continue;
        auto& card = field.AllyHandCards[at];
        soFar.Add(at);
        if (card.IsSameCard(played)) break;
        // Spells and accelerated cards don't remain in play as reacting cards. `soFar` includes
        // the card itself, so acceleration is judged at its own place in the pattern.
        if (!card.IsSpell && !IsAccelerated(&card, soFar, &situation)) add(card);
    }
    return ids;
}
std::vector<int> GetAllySideTokenIdsOfPlaySituation(AIVirtualField& field, AIVirtualCard& played,
                                                    const PlayPtn& playPtn, AISituationInfo& situation) {
    return GetBothSideTokenIdsOfPlaySituation(field, played, playPtn, situation).AllyTokenIdList;
}
AITokenIdCollection GetWhenPlayReanimateTokenIds(AIVirtualCard& owner, const PlayPtn& playPtn,
                                                 AISituationInfo* situation) {
    AITokenIdCollection ids;
    // A card that is already in play has its play behind it and brings nothing more this way.
    if (owner.IsOnField) return ids;
    for (auto const type : {AIPlayTagType::FanfareReanimate, AIPlayTagType::PlayReanimate})
        owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
            if (!tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation)) return;
            auto const& argument = *EffectArgumentOf(tag);
            // The tag's side is relative to its owner, while the collection needs the side as the
            // AI sees it. For an enemy owner with OPPONENT both halves are false, so the
            // comparison gives true: the card arrives on the allied side.
            bool const isAlly = (argument.Side != Word::OPPONENT) == owner.IsAlly;
            int const id = EvalReanimateTokenID(owner, argument.GetValue(0, owner, playPtn, situation), isAlly, playPtn,
                                                situation);
            // An id of -1 means there is no card to bring back, and it must not get into the
            // collection.
            if (id != -1) ids.Add(id, isAlly);
        });
    return ids;
}

// ---- how much life a play leaves other cards
void PredictWhenPlayTags(AIVirtualCard& played, AIVirtualCard& target, LifeRecord& life, const PlayPtn& playPtn,
                         AISituationInfo* situation) {
    // `life` is carried from tag to tag, so later tags see what earlier ones left. The walk stops
    // once a prediction brings the life below 1, as more tags can't change that outcome.
    EachWhenPlayTag(played, playPtn, situation, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        return PredictLife(argument.CallOf(played, &played, playPtn, situation), target, life) && life.CurrentLife < 1;
    });
}
void PredictOtherPlayTags(AIVirtualCard& holder, AIVirtualCard& played, AIVirtualCard& target, LifeRecord& life,
                          const PlayPtn& playPtn, AISituationInfo* situation) {
    holder.Tags.EachTag(AITagFamily::OtherPlay, [&](const AIPlayTag& tag) {
        auto const* argument = EffectArgumentOf(tag);
        // The order keeps the work small: the condition and the trigger are checked before a call
        // is built, and the life record is touched only by tags that pass both.
        return argument && tag.CheckCondition(&holder, playPtn, holder.SelfField(), situation) &&
               argument->IsTrigger(&played, holder, playPtn, situation) &&
               PredictLife(argument->CallOf(holder, &played, playPtn, situation), target, life) && life.CurrentLife < 1;
    });
}

// ---- marks
std::vector<int> GetAddedCardIdsWhenPlayout(AIVirtualCard& card, const PlayPtn& playPtn) {
    std::vector<int> ids;
    card.Tags.EachTag(AIPlayTagType::AddCardToPlayoutPlayPtn, [&](const AIPlayTag& tag) {
        // Argument 0 is the id and argument 1 says how often it is added, so a count of 3 gives
        // the same id three times. The lower bound matters because a negative count would become a
        // huge size_t; the upper bound is the size of a pattern.
        if (tag.CheckCondition(&card, playPtn, card.SelfField(), nullptr))
            ids.insert(ids.end(),
                       std::size_t(std::clamp(ToInt(tag.EvalArg(&card, playPtn, card.SelfField(), nullptr, 1)), 0,
                                              PlayPtn::MAX)),
                       tag.EvalID(0));
    });
    return ids;
}
}  // namespace battle::ai
