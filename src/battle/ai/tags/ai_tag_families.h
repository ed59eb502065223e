// The family of each type of play tag. Functions use all tags of a family together. A card keeps its tags in one list
// (ai_card_tags.h).
#pragma once
#include "battle/ai/ai_types.h"

namespace battle::ai {
// clang-format off
#define AI_TAG_FAMILIES(X) \
    X(PlayBonus) X(PlayBonusRate) X(FanfareBonus) X(IgnoreFanfareBonus) X(IgnoreBreak) X(PlayPtnBonus) X(Priority) \
    X(OtherPlayoutBonus) X(PlayoutNextTurn) X(CostBonus) X(PlayLimit) X(PlayPlus) X(Target) X(IgnoreTarget) \
    X(PlayoutTarget) X(AllyPlayBonus) X(EnemyPlayBonus) X(AddCardToPlayoutPlayPtn) X(PlayDraw) X(HandBonus) \
    X(NoInstantAttack) X(TurnStartAttack) X(BreakBeforePlay) X(EvoBonus) X(MemberEvoBonus) X(EnemyEvoBonus) \
    X(EvoHandPlus) X(NoNormalEvo) X(DamageEvo) X(ClashBonus) X(AttackBonus) X(ReincarnationSimulation) \
    X(CantBeAttacked) X(AttackableClass) X(PlayptnBaseStatsRate) X(AttackByLife) X(PuppetAttack) X(NoSkipAttack) \
    X(FirstEvo) X(GiveSkill) X(BreakFirst) X(BreakLast) X(CantAttack) X(ForceAttackUnit) X(BattleBonus) \
    X(BattleBonusRate) X(HandPlus) X(BreakBonus) X(OtherBreakBonus) X(OtherBanishBonus) X(OtherLeaveBonus) \
    X(MemberBattleBonus) X(MemberBattleBonusRate) X(EnemyBattleBonus) X(EnemyBattleBonusRate) X(BounceBonus) \
    X(BanishBonus) X(RemoveSkill) X(OneMoreLastword) X(ModifyDamage) X(ModifyHeal) X(LeaveBonus) X(RemoveTag) \
    X(ForceBerserk) X(MoveFirstBonus) X(ReanimateBonus) X(ReanimateEvo) X(AddDeck) X(CondChoice) \
    X(MetamorphoseToken) X(DiscardedBonus) X(PlagueCity) X(Fusion) X(FusionBonus) X(FusionDraw) X(GetOn) \
    X(RallyCountPlus) X(SetAITribe) X(Generate) X(RemoveByDestroy) X(CannotPlay) X(EvolveToOther) X(BuffBonus) \
    X(PlayoutBonus) X(Play) X(PlaySkip) X(Evo) X(Attack) X(AfterClash) X(AfterAttack) X(Summon) X(Break) \
    X(OtherSummon) X(TurnEnd) X(Lastword) X(Heal) X(Leave) X(BuffTrigger) X(Bounce) X(Resonance) X(Damaged) \
    X(OtherDamaged) X(EvolvedResident) X(OtherAttack) X(OtherEvo) X(SelfAndOtherEvo) X(OtherBanish) X(Preprocess) \
    X(FixedCost) X(Choice) X(WhenNecromance) X(TurnStart) X(OtherPlay) X(ChangeInplay) X(Discarded) X(AfterDiscard) \
    X(Emote) X(GetOnTrigger) X(WhenGetOff) X(ActivateCount) X(OtherLeave) X(Fanfare)
// Turns each X(name) of the list into an enumerator and a comma. It is undefined right after the
// enum, so the same list can be expanded again with another macro.
#define AI_TAG_FAMILY(name) name,
// Values follow the order of the list: None is 0, PlayBonus 1, PlayBonusRate 2. A family inserted
// in the middle moves up the value of every family behind it. The base type leaves room for 256
// values, with None and Count included.
enum class AITagFamily : std::uint8_t {
    // As the first enumerator it is 0, so a value-initialized family is None.
    None,  // cards never keep such tags
    // Each expansion ends with a comma, so Count can follow the list directly. It is the number of
    // families plus one for None, which means that an array of Count elements has a slot for each
    // value before it.
    AI_TAG_FAMILIES(AI_TAG_FAMILY) Count
};
#undef AI_TAG_FAMILY
// clang-format on
AITagFamily FamilyOf(AIPlayTagType);  // (ai_tag_families.cpp)
const AIPlayTagTypes& TypesOf(AITagFamily);
std::string_view ToString(AITagFamily);
}  // namespace battle::ai
