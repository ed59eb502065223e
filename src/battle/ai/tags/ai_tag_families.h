// Which family a play tag belongs to. What a family's tags do together is asked through functions; a card keeps its
// tags in one list (ai_card_tags.h).
#pragma once
#include "battle/ai/ai_types.h"

namespace battle::ai {
// clang-format off
enum class AITagFamily : std::uint8_t {
    None,  // such tags are never kept on a card
    PlayBonus, PlayBonusRate, FanfareBonus, IgnoreFanfareBonus, IgnoreBreak, PlayPtnBonus, Priority,
    OtherPlayoutBonus, PlayoutNextTurn, CostBonus, PlayLimit, PlayPlus, Target, IgnoreTarget, PlayoutTarget,
    AllyPlayBonus, EnemyPlayBonus, AddCardToPlayoutPlayPtn, PlayDraw, HandBonus, NoInstantAttack, TurnStartAttack,
    BreakBeforePlay, EvoBonus, MemberEvoBonus, EnemyEvoBonus, EvoHandPlus, NoNormalEvo, DamageEvo, ClashBonus,
    AttackBonus, ReincarnationSimulation, CantBeAttacked, AttackableClass, PlayptnBaseStatsRate, AttackByLife,
    PuppetAttack, NoSkipAttack, FirstEvo, GiveSkill, BreakFirst, BreakLast, CantAttack, ForceAttackUnit, BattleBonus,
    BattleBonusRate, HandPlus, BreakBonus, OtherBreakBonus, OtherBanishBonus, OtherLeaveBonus, MemberBattleBonus,
    MemberBattleBonusRate, EnemyBattleBonus, EnemyBattleBonusRate, BounceBonus, BanishBonus, RemoveSkill,
    OneMoreLastword, ModifyDamage, ModifyHeal, LeaveBonus, RemoveTag, ForceBerserk, MoveFirstBonus, ReanimateBonus,
    ReanimateEvo, AddDeck, CondChoice, MetamorphoseToken, DiscardedBonus, PlagueCity, Fusion, FusionBonus, FusionDraw,
    GetOn, RallyCountPlus, SetAITribe, Generate, RemoveByDestroy, CannotPlay, EvolveToOther, BuffBonus, PlayoutBonus,
    Play, PlaySkip, Evo, Attack, AfterClash, AfterAttack, Summon, Break, OtherSummon, TurnEnd, Lastword, Heal, Leave,
    BuffTrigger, Bounce, Resonance, Damaged, OtherDamaged, EvolvedResident, OtherAttack, OtherEvo, SelfAndOtherEvo,
    OtherBanish, Preprocess, FixedCost, Choice, WhenNecromance, TurnStart, OtherPlay, ChangeInplay, Discarded,
    AfterDiscard, Emote, GetOnTrigger, WhenGetOff, ActivateCount, OtherLeave, Fanfare,
    Count
};
// clang-format on
AITagFamily FamilyOf(AIPlayTagType);  // (ai_tag_families.cpp)
const AIPlayTagTypes& TypesOf(AITagFamily);
}  // namespace battle::ai
