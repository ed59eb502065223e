/*
 * Computes the number behind a variable word in an AI script. CalculateVariableToken is the entry:
 * it takes the type from the token, lets ValueOfVariable look the value up in the virtual field,
 * the owner card, playPtn or the current situation, and reports whether the word was usable. The
 * helpers at the top serve cases that need a loop, a null check or a fallback value such as -1.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"

namespace battle::ai {
namespace {
// Returns -1 when the card has no Enhance cost. A card with a PlayedCost of 0 or more is judged by
// that cost: with Enhance costs 6 and 8, a PlayedCost of 6 gives 6, while 4 gives -1. Otherwise
// PlayPtnRecorder works out the cost for playPtn.
int EnhanceCost(AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn) {
    bool hasAny = false, isListed = false;
    // Costs of other kinds must not set isListed, or a play at such a price would pass as
    // enhanced.
    for (auto const& cost : card.FixedCosts)
        if (cost.Type == PlaySimulationType::Enhance)
            hasAny = true, isListed = isListed || cost.Cost == card.PlayedCost;
    if (!hasAny) return -1;
    if (card.PlayedCost >= 0) return isListed ? card.PlayedCost : -1;
    return field.AI->PlayPtnRecorder->GetCardPlaySimulationTypeCost(card, field, playPtn, nullptr,
                                                                    PlaySimulationType::Enhance);
}
// Unlike EnhanceCost, this ignores PlayedCost. The first Accelerate entry only shows that the card
// has such a cost; the amount comes from the recorder. Without an entry the result is -1.
int AccelerateCost(AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn) {
    for (auto const& cost : card.FixedCosts)
        if (cost.Type == PlaySimulationType::Accelerate)
            return field.AI->PlayPtnRecorder->GetCardPlaySimulationTypeCost(card, field, playPtn, nullptr,
                                                                            PlaySimulationType::Accelerate);
    return -1;
}
// Adds the cards already played, the cards of playPtn and their extra counts: 2 played, 3 planned
// and one of these with a plus of 1 give 6.
int PlayCount(AIVirtualCard& owner, AIVirtualField& field, const PlayPtn& playPtn) {
    int count = field.SimulatePlayedCardContainer.Played(owner.IsAlly, false).Count() + playPtn.Count();
    for (auto& card : field.GetPlayptnCards(playPtn)) count += GetPlayPlusCount(&card, playPtn);
    return count;
}
// The member pointer picks the counter, so one loop serves both EARTH_RITE_COUNT and
// NECROMANCE_COUNT. Without a situation it runs over an empty vector and gives 0.
int SumOfRites(const AISituationInfo* situation, const AIVirtualCard& owner, int AISinglePreprocessRecord::*count) {
    int sum = 0;
    for (auto const& record :
         situation ? situation->PreprocessRecorder.RecordList : std::vector<AISinglePreprocessRecord>())
        if ((record.RealActor && record.RealActor->IsSameCard(owner)) ||
            (record.OriginalCard && record.OriginalCard->IsSameCard(owner)))
            sum += record.*count;
    return sum;
}
bool CanHitLeader(const AIVirtualCard& card) {
    // The question goes to BaseCard, so attack state held on the virtual card is not consulted.
    // Without a BaseCard the answer is false.
    auto const* real = card.BaseCard;
    return real && real->IsUnit() && real->Attackable() && CanCardAttackTarget(*real, real->Self().Opponent().Class());
}
// Needs BestPlayPtnRecord, so a script can use this variable only once that is set; before that an
// error is logged and 0 returned.
float NextPlayPriority(const AIContext& ai) {
    if (ai.BestPlayPtnRecord) return ai.BestPlayPtnRecord->FirstPlayCardPriority;
    LogError("NEXT_PLAY_PRIORITY: BestPlayPtnRecord is null! Wrong use timing.");
    return 0;
}
}  // namespace

// Names with ALLY or ENEMY do not share one point of view. Some follow the owner's side through
// isAlly, others are fixed to one side, so check the case before using a variable on an enemy's
// card. A case that returns a bool gives 1 or 0.
static float ValueOfVariable(AIScriptTokenVariableType type, const PlayPtn& playPtn, AIVirtualField& field,
                             AIVirtualCard& owner, AISituationInfo* s) {
    using enum AIScriptTokenVariableType;
    using Word = AIScriptTokenArgType;
    auto& ai = *field.AI;
    bool const isAlly = owner.IsAlly;
    auto const has = [&](Word keyword) { return HasSkill(owner, keyword, playPtn); };
    // clang-format off
    switch (type) {
        case NOW_TURN: return float(ai.TurnCountOf(isAlly));
        case COUNTDOWN: return owner.ChantCount;
        case REINCARNATION_MAX: return EvalMaxReincarnationBonus(owner, playPtn);
        case SPELLBOOST: return owner.SpellboostCount;
        case FIELD_SPACE: return float(GetAllySpaceNum(ai) + ai.SpareSpace);
        case ALLY_UNIT_MIN: return field.CalcMinEvaluateValue(playPtn, true);
        case ALLY_UNIT_MAX: return field.CalcMaxEvaluateValue(playPtn, true);
        case ALLY_ATTACKABLE_ATK_MAX: return float(field.GetMaxAllyAttackableUnitAttack(playPtn, isAlly));
        case ALLY_NON_ATTACKABLE_ATK_MAX: return float(field.GetMaxAllyNonAttackableUnitAttack(playPtn));
        case ALLY_MAX_ATTACKABLE_LIFE: return float(field.GetAllyMaxAttackableLife(isAlly));
        // The enemy extremes use EmptyPlayPtn, so playPtn has no influence on them, unlike the
        // ally ones.
        case ENEMY_UNIT_MIN: return field.CalcMinEvaluateValue(EmptyPlayPtn, false);
        case ENEMY_UNIT_MAX: return field.CalcMaxEvaluateValue(EmptyPlayPtn, false);
        case HAND_COUNT_E: return float(ai.OPPONENT->HandCardList.Count());
        case DECK_COUNT_E: return float(ai.OPPONENT->DeckCardList.Count());
        case PLAYPTN_COUNT: return float(PlayCount(owner, field, playPtn));
        case MEMBER_MAX_LIFE: return float(field.GetMemberMaxLife(playPtn, isAlly));
        case MEMBER_ATK_SUM: return float(field.GetMemberAtkSum(playPtn, isAlly));
        case MEMBER_LIFE_SUM: return float(field.GetMemberLifeSum(playPtn, isAlly));
        case INPLAY_ATTACK_SUM_TO_LEADER: return float(field.GetInplayAttackSumToLeader(isAlly));
        case ATTACK_TARGET_ATK_MAX: return float(field.GetAttackTargetMaxAtk(owner));
        case SUMMON_DRUNKEN_ATK_MAX: return float(field.GetSummonDrunkenAtkMax(owner));
        case ENEMY_MIN_ATK: return float(field.GetEnemyInPlayMinAttack());
        case ENEMY_MAX_ATK: return float(field.GetEnemyInPlayMaxAttack());
        // Fixed to the enemy side, whereas INPLAY_ATTACK_SUM_TO_LEADER calls the same method for
        // the owner's side.
        case ENEMY_ATK_SUM: return float(field.GetInplayAttackSumToLeader(false));
        case ALLY_INPLAY_MAX_ATK: return float(field.GetAllyInplayMaxAttack());
        case GRAVE_COUNT: return float(field.VirtualCemetery.GetCemeteryCount(isAlly));
        // Ally means the owner's side here, as it does for NOW_REST_PP and the two EP cases. With
        // AllyPpTotal 7 and EnemyPpTotal 6, an enemy's card reads 6 for ALLY_MAX_PP and 7 for
        // ENEMY_MAX_PP.
        case ALLY_MAX_PP: return float(isAlly ? field.AllyPpTotal : field.EnemyPpTotal);
        case ENEMY_MAX_PP: return float(isAlly ? field.EnemyPpTotal : field.AllyPpTotal);
        case REST_PP: return float(ai.PlayPtnRecorder->GetRestPp(playPtn, field));
        case NOW_REST_PP: return float(isAlly ? field.AllyPp : field.EnemyPp);
        case ALLY_EP: return float(isAlly ? field.AllyEvolutionCount : field.EnemyEvolutionCount);
        case ENEMY_EP: return float(isAlly ? field.EnemyEvolutionCount : field.AllyEvolutionCount);
        case OWN_ATK: return float(owner.Attack());
        case OWN_LIFE: return float(owner.Life());
        case OWN_COST: return float(owner.Cost);
        case OWN_BASE_ATK: return float(owner.CardParameter().DefaultAttack);
        case OWN_BASE_LIFE: return float(owner.CardParameter().DefaultLife);
        case KILLER_ATTACK_VALUE: return owner.EvalKillerAttackValue(playPtn, s);
        case ENHANCE_COST: return float(EnhanceCost(owner, field, playPtn));
        // Looks at the acting card instead of the owner. Outside a PLAY situation it gives -1, the
        // same as for a card without Enhance.
        case PLAY_ACTOR_ENHANCE_COST:
            return s && s->ActionType == AIOperationType::PLAY && s->Actor
                       ? float(EnhanceCost(*s->Actor, field, playPtn)) : -1;
        case ACCELERATE_COST: return float(AccelerateCost(owner, field, playPtn));
        case CHOICE_TRANSFORM_COST: return float(GetChoiceTransformCost(owner, playPtn, s));
        case BASE_SKILL_COUNT: return float(owner.GetBaseSkillCount());
        case LAST_LIFE: return float(owner.LastLife());
        case MAX_ATTACKABLE_COUNT: return float(owner.MaxAttackableCount());
        case HAND_MIN_COST: return float(field.GetHandMinCost(&owner));
        case HAND_MAX_COST: return float(field.GetHandMaxCost(owner));
        case TROUPE_FLARE_COUNT: return owner.HasTroupeFlare ? owner.TroupeFlareCount : 0;
        case CONSUME_EP: return !owner.IsNotConsumeEp;
        case LAST_HEAL_AMOUNT: return float(owner.LastHealAmount);
        case JUST_BEFORE_TURN_DAMAGE: return float(field.JustBeforeTurnLeaderDamage);
        case RALLY_COUNT: return float(isAlly ? field.AllyRallyCount : field.EnemyRallyCount);
        case AERO_LANCE_COUNT: return owner.HasAeroLance ? owner.AeroLanceCount : 0;
        case SUPER_AERO_LANCE_COUNT: return owner.HasSuperAeroLance ? owner.SuperAeroLanceCount : 0;
        // This and USED_PP_COUNT are given for allied owners only; an enemy's card reads 0.
        case USED_EP_COUNT: return float(isAlly ? field.UsedEpCount : 0);
        case USED_PP_COUNT: return float(isAlly ? field.UsedPpCount : 0);
        case EARTH_RITE_COUNT: return float(SumOfRites(s, owner, &AISinglePreprocessRecord::EarthRiteCount));
        case NECROMANCE_COUNT: return float(SumOfRites(s, owner, &AISinglePreprocessRecord::NecromanceCount));
        case USED_STACK_COUNT: return float(isAlly ? field.AllyGameUsedStackCount : field.EnemyGameUsedStackCount);
        case DEFAULT_DAMAGE: return float(GetCurrentProcessDefaultDamage(s));
        case NEXT_PLAY_PRIORITY: return NextPlayPriority(ai);
        // Reads the ALLY player whoever owns the tag; a wait count of 0 gives 1.
        case IS_EVO_TURN: return ai.ALLY->EvolveWaitTurnCount < 1;
        case IS_ABLE_EVO: return owner.IsAbleEvolution();
        case IS_F_ADV: return ai.FieldAdvantage >= 0;
        case IS_F_DISADV: return ai.FieldAdvantage < 0;
        // Starts at a total of 7 PP: 6 gives 0, 7 gives 1.
        case IS_AWAKE: return (isAlly ? field.AllyPpTotal : field.EnemyPpTotal) > 6;
        // Passes PlayPtn::None(), so the plays in playPtn, which IS_TO_BE_BERSERK takes into
        // account, are left out.
        case IS_BERSERK: return IsToBeBerserk(field, PlayPtn::None(), s, isAlly);
        case IS_TO_BE_BERSERK: return IsToBeBerserk(field, playPtn, s, isAlly);
        case IS_ON_FIELD: return owner.IsOnField;
        case IS_IN_HAND: return owner.IsInHand;
        case IS_IN_PLAYPTN: return IsInPlayPtn(owner, playPtn);
        case IS_OWNER_TURN: return owner.IsSelfTurn;
        case IS_ALLY: return isAlly;
        case IS_ENEMY: return !isAlly;
        case IS_ALLY_FIRST: return ai.IsAllyFirst();
        case IS_SNEAK: return has(Word::SNEAK);
        case IS_MEDUSA: return owner.IsDestroyWhenAttack;
        case IS_KILLER: return has(Word::KILLER);
        // IsUseEvo counts even before the evolution is carried out; IS_EVOLVING below reads that
        // mark alone.
        case IS_EVOLVED: return owner.IsUseEvo || owner.IsEvolution;
        case IS_GUARD: return has(Word::GUARD);
        case IS_RUSH: return has(Word::RUSH);
        case IS_PLAYOUT_ATTACKER: return CanHitLeader(owner);
        case IS_ENHANCED: return IsEnhanced(&owner, playPtn, s);
        case IS_ACCELERATE: return IsAccelerated(&owner, playPtn, s);
        case IS_CRYSTALIZE: return IsCrystalize(&owner, playPtn, s);
        case IS_ATTACK_LEADER: return s && s->IsAttack() && s->AttackTarget && s->AttackTarget->IsLeader;
        case IS_FANFARE: return !field.IsEnableIgnoreFanfareBonus(playPtn);
        case IS_SKILL_REMOVED: return owner.IsSkillLost;
        case IS_ZURIDOZIVE: return ai.IsOpponentZuridoziveDestroyed;
        case IS_RESONANCE: return field.IsResonance(isAlly);
        case IS_TO_BE_RESONANCE: return field.IsToBeResonance(owner, playPtn);
        case IS_LETHAL: return IsLethal(field, playPtn);
        case IS_USED_EVO: return !ai.ALLY->NowTurnEvol;
        case IS_FIRST_TURN: return owner.IsFirstTurn;
        case IS_DAMAGED: return owner.MaxLife() > owner.Life();
        case IS_DELAY_HEAL: return IsDelayHeal(owner, playPtn, s);
        case IS_NOT_ATTACK_YET: return owner.IsNotAttackYet;
        case IS_EVOLVING: return owner.IsUseEvo;
        case IS_LEADER: return owner.IsLeader;
        case IS_GET_ON: return owner.IsGetOn();
        case IS_SKILL_SUMMONED: return owner.IsOnField && owner.IsSkillSummoned;
        case IS_UNTOUCHABLE: return has(Word::UNTOUCHABLE);
        case IS_FORCE_TARGETING: return has(Word::FORCE_TARGETING);
        case IS_QUICK: return has(Word::QUICK);
        // During an attack the question is whether this very attacker is barred; otherwise,
        // whether the owner is closed to attacks in general.
        case IS_NOT_BE_ATTACKED:
            return s && s->IsAttack() && s->Actor ? owner.IsCantUnderAttack(*s->Actor, playPtn)
                                                  : owner.IsCantUnderAnyAttack();
        case IS_IN_SIMULATION: return ai.IsInVirutalSimulation;
        case IS_IGNORE_GUARD: return has(Word::IGNORE_GUARD);
        case IS_ATTACKED: return owner.IsAttacked();
        case EVO_COUNT_IN_SIMULATION: return float(field.CurrentIterationEvolvedCount);
        // These have no value here: they end in the 0 below, and CalculateVariableToken reports
        // them as failed.
        case NONE: case LEADER_DEF_LIFE: case LEADER_CURRENT_LIFE: break;
    }
    // clang-format on
    return 0;
}
// Writes value even when it returns false, and then it is 0. tagOwner must not be null, as it is
// dereferenced whatever the variable. A new variable type needs a case in ValueOfVariable; without
// one it would yield 0 and still return true.
bool CalculateVariableToken(const AIScriptToken& token, const PlayPtn& playPtn, AIVirtualField& field,
                            AIVirtualCard* tagOwner, AISituationInfo* s, float& value) {
    using enum AIScriptTokenVariableType;
    auto const type = token.VariableType();
    value = ValueOfVariable(type, playPtn, field, *tagOwner, s);
    return type != NONE && type != LEADER_DEF_LIFE && type != LEADER_CURRENT_LIFE;
}
}  // namespace battle::ai
