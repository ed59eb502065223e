// Everything that the rules report to the battle log. These defaults write nothing, and copies of a battle have no log.
// All lists are in the order of their cards. "before" means snapshots or values from before the change.
#pragma once
#include <string_view>
#include <utility>
#include <vector>

#include "battle/memory/card_list.h"

namespace battle {
// What a skill gave to a card. Replays store these numbers.
enum class SkillGainType : std::uint8_t {
    Null,
    Drain,
    Guard,
    IgnoreGuard,
    Killer,
    NotBeAttacked,
    Quick,
    Rush,
    Sneak,
    AddDamage,
    HealModifier,
    ShieldAll,
    ShieldSkill,
    ShieldSpell,
    ShieldAttack,
    Untouchable,
    AttackCount,
    RemoveByDestroy,
    Indestructible,
    CantActivateFanfare,
    ForceAttack,
    ForceSkillTarget,
    AttractSkillTarget,
    Independent,
    DamageMaxClipping,
    LifeLowerLimit,
    TurnStartFixedPP,
    DecreaseTurnPP,
    CantPlayUnit,
    CantSummon,
    RepeatFanfare,
    RepeatLastWord,
    DamageCut,
    AttackByLife,
    Reflection,
    DontConsumeEp,
    RobLastWords,
    ShortageDeckWin,
    NotDecreasePP,
    Max
};
enum class CantAttackType : std::uint8_t { Null, All, Class, NotHasGuard, Unit, Max };

struct IBattleLog {
    using Card = BattleCardBase;
    using Skill = SkillBase;
    virtual ~IBattleLog() = default;

    // ---- turns, plays and fights
    virtual void AddLogTurn(const BattlePlayerBase&) {}
    virtual void BeginLogBlockTurnChangeReactive() {}  // groups all that the start or end of a turn triggers
    virtual void EndLogBlockTurnChangeReactive() {}
    virtual void AddLogOverDraw(const CardList&) {}  // cards drawn at the start of a turn while the hand was full
    virtual void AddLogPlay(const Card&) {}
    virtual void AddLogEnhance(const Card&) {}  // the current play was enhanced
    virtual void AddLogDestFollower(const Card&) {}
    virtual void AddLogWar(const Card& /*attacker*/, const Card& /*target*/) {}
    virtual void AddLogHeal(const Card&, int /*heal*/) {}
    virtual void AddLogRevival(const Card& /*leader*/, int /*heal*/, const CardList& /*swept*/,
                               const CardList& /*summoned*/) {}
    virtual void AddFusionIngredients(const Card&) {}
    virtual void UpdateFusionedCardSkillDrewCard(const Card&) {}  // a card that had fused is back in the hand

    // ---- skills. They get the log from SkillBase::Log(), which is null if nobody reads it.
    virtual void InsertExclusionTargetListLog(const Skill&, const CardList& /*excluded*/) {}  // before it starts
    // cards drawn, moved and summoned
    virtual void AddLogSkillDrawCard(const CardList&, const Skill&, bool /*isOpen*/, bool /*isOverDraw*/) {}
    virtual void AddLogSkillDrawToken(const CardList&, const Skill&, bool /*isOpen*/, bool /*isOverDraw*/) {}
    virtual void AddLogSkillReturnCard(const CardList&, const Skill&) {}
    virtual void AddLogSkillDiscard(const CardList&, const Skill&) {}  // cards of one side, as in the next two
    virtual void AddLogSkillBanishHand(const CardList&, const Skill&) {}
    virtual void AddLogSkillBanishDeck(const CardList&, const Skill&, bool /*isOpen*/) {}
    virtual void AddLogSkillClearDestroyedCardList(const Skill&, const BattlePlayerBase&) {}
    virtual void AddLogSkillChangeDeck(const Card& /*leader*/, const Skill&) {}
    virtual void AddLogSkillAddDeck(const CardList&, const Skill&) {}
    virtual void AddLogSkillSummon(const CardList&, const Skill&) {}
    virtual void AddLogOpenCard(const Card&) {}
    virtual void AddLogSkillGetOn(const Card&, const CardList& /*taken*/) {}
    virtual void AddLogSkillGetOff(const Skill&, const CardList&) {}
    virtual void AddLogSkillEvolution(const CardList&, const Skill&) {}
    virtual void AddLogSkillMetamorphose(const std::vector<std::pair<Card*, Card*>>& /*old and new*/, const Skill&) {}
    virtual void AddLogSkillUnite(const CardList& /*materials*/, const CardList& /*united*/, const Skill&) {}
    // attack, life, damage and death. -1: not set
    virtual void AddLogSkillBuffSet(const CardList&, int /*attack*/, int /*life*/, const Skill&,
                                    const std::vector<int>& /*attackBefore*/, const std::vector<int>& /*lifeBefore*/) {}
    virtual void AddLogSkillBuffAdd(const CardList&, int /*attack*/, int /*life*/, const Skill&) {}
    virtual void AddLogSkillBuffMultiply(const CardList&, int /*attack*/, int /*life*/, const Skill&) {}
    virtual void AddLogSkillBuffSetMaxLife(const CardList&, int /*maxLife*/, const Skill&,
                                           const std::vector<int>& /*lifeBefore*/) {}
    virtual void AddLogSkillBuffAddMaxLife(const CardList&, int /*maxLife*/, const Skill&) {}
    virtual void AddLogSkillBuffInHandAdd(const CardList&, int /*attack*/, int /*life*/, const Skill&) {}
    virtual void AddLogSkillBuffInDeckAdd(const Card& /*leader*/, int /*attack*/, int /*life*/, const Skill&) {}
    virtual void AddLogSkillHeal(const CardList&, const std::vector<int>& /*amounts*/, const Skill&) {}
    virtual void AddLogSkillDamage(const Card& /*before*/, const Card& /*now*/, int /*lost*/, const Skill&) {}
    virtual void AddLogSkillDeath(const CardList&, const Skill&) {}  // destroyed or banished while in play
    virtual void AddLogDeath(const Card&) {}
    // abilities, skills, counters and states
    virtual void AddLogSkillGain(const CardList&, const Skill&, SkillGainType, int /*number*/) {}
    virtual void AddLogSkillCantAttack(const CardList&, const Skill&, CantAttackType) {}
    virtual void AddTokenDrawModifier(const CardList&, const Skill&) {}
    virtual void AddLogSkillAttachSkill(const Card&, const Skill& /*attached*/, const Skill&, bool /*isHidden*/) {}
    virtual void AddLogSkillAttackCountRecovery(const CardList&, const Skill&) {}
    virtual void AddLogSkillRandomArray(const CardList&, const std::vector<int>&, const Skill&) {}
    virtual void AddLogSkillShortageDeckWin(const CardList&, const Skill&) {}
    virtual void AddLogSkillForceBerserk(const Card& /*leader*/, const Skill&) {}
    virtual void AddLogLose(const CardList&, const Skill&) {}
    virtual void AddLogCopiedSkill(const Card&, const Skill&, bool /*isRemain*/) {}
    virtual void AddLogSkillChangeCemetery(int /*change*/, const Skill&) {}
    virtual void AddLogSkillChangeChantCount(int /*change*/, const Card&, const Skill&) {}
    virtual void AddLogSkillChangePP(const Card& /*leader*/, int /*change*/, bool /*isTotal*/, const Skill&) {}
    virtual void AddLogSkillSetEP(int /*ep*/, const Card& /*leader*/, const Skill&) {}
    virtual void AddLogSkillUsePp(const Skill&, const Card&, int /*change*/) {}
    virtual void AddLogGiveWhiteRitualStack(int, const Card&, const Skill&) {}
    virtual void AddLogDepriveWhiteRitualStack(int, const Card&, const Skill&) {}
    virtual void AddLogSkillChangePlayCount(const Card& /*leader*/, int, const Skill&) {}
    virtual void AddLogSkillChangeClan(const CardList&, int /*clan*/, const Skill&) {}
    virtual void AddLogSkillChangeTribe(const CardList&, const std::vector<int>& /*tribes*/, const Skill&) {}
    virtual void AddLogCostChange(const CardList&, const Skill&, int /*cost*/, bool /*isSetCost*/,
                                  const std::vector<int>& /*differences of set costs*/) {}
    virtual void AddNecromanceIcon(const Skill&) {}  // the skill spent cards of the cemetery
};
}  // namespace battle
