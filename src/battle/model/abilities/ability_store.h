// What skills have given to one card: abilities, value modifiers and stored values.
#pragma once
#include <optional>
#include <span>

#include "battle/memory/state_hash.h"
#include "battle/model/abilities/ability_records.h"
#include "battle/model/abilities/card_modifiers.h"
#include "battle/model/vfx.h"

namespace battle {
// Values that only few cards have. The record is created on the first write, and an empty list takes 8 bytes.
struct SkillMemory {
    Vec<Link<ICardEpModifier>> EpModifierList;
    Vec<Link<ICardTroupeFlareCountModifier>> TroupeFlareCountModifierList;
    Vec<Link<ICardAeroLanceCountModifier>> AeroLanceCountModifierList;
    Vec<Link<ICardSuperAeroLanceCountModifier>> SuperAeroLanceCountModifierList;
    Vec<TurnAndIntValue> CausedDamageList, PpAddList, TurnBuffCountList;
    Vec<int> SkillHealList;  // amounts healed by the running skill
    Vec<int> ClanSkinInfo;   // the last one is in force
    Vec<TribeInfo> TribeSkinInfo;
    Cards SavedTargetList, SavedBurialRiteTargetList, LastBurialRiteCardList, RandomSelectedCardList, SkillDrewCardList;
    struct SavedIds {
        std::int64_t Id;
        Vec<int> CardIds;
        void Fields(StateHash& h) const { h(Id, CardIds); }
    };
    Vec<SavedIds> SavedTargetCardIdDict;
    int SkillRandomCount = -1;                                            // -1: none
    bool HasSkillRandomArray = false, HasSkillGenericValueArray = false;  // a missing array differs from an empty one
    Vec<int> SkillRandomArray, SkillGenericValueArray;
    struct KeyAndValue {
        Text Key;
        int Value;
        void Fields(StateHash& h) const { h(Key, Value); }
    };
    Vec<KeyAndValue> SkillGenericKeyAndValue;
    Vec<FusionIngredientInfo> FusionIngredients;
    Cards GetOnCards;
    Vec<AttachedSkill> AttachedSkillsInfo;  // oldest first

    void Fields(StateHash& h) const {
        h(EpModifierList, TroupeFlareCountModifierList, AeroLanceCountModifierList, SuperAeroLanceCountModifierList,
          CausedDamageList, PpAddList, TurnBuffCountList, SkillHealList, ClanSkinInfo, TribeSkinInfo, SavedTargetList,
          SavedBurialRiteTargetList, LastBurialRiteCardList, RandomSelectedCardList, SkillDrewCardList,
          SavedTargetCardIdDict, SkillRandomCount, HasSkillRandomArray, HasSkillGenericValueArray, SkillRandomArray,
          SkillGenericValueArray, SkillGenericKeyAndValue, FusionIngredients, GetOnCards, AttachedSkillsInfo);
    }
};

class SkillApplyInformation {
public:
    SkillApplyInformation() = default;
    SkillApplyInformation(const SkillApplyInformation&);  // for snapshots: copies the memory, too
    SkillApplyInformation& operator=(const SkillApplyInformation&) = delete;
    bool Has(Ability a) const { return flags_.Has(a); }
    int Count(Ability) const;  // can be below 0
    bool IsSkillCantAtkAll() const { return Has(Ability::SkillCantAtkClass) && Has(Ability::SkillCantAtkUnit); }
    bool CantBeFocusedSkill() const { return Has(Ability::Sneak) || Has(Ability::Untouchable); }
    bool CantBeFocusedSpell() const { return Has(Ability::Sneak) || Has(Ability::UntouchableBySpell); }
    bool IsDamageCutProtection() const;

    // Calls `act` for each record of an ability, oldest first.
    template <class Info, class Do>
    void EachInfo(Ability a, Do&& act) const {
        if (Has(a))
            for (auto& info : GrantInfos)
                if (info.Kind == a) act(static_cast<Info&>(info));
    }
    template <class Info, class P>
    bool AnyInfo(Ability a, P&& fits) const {
        if (Has(a))
            for (auto& info : GrantInfos)
                if (info.Kind == a && fits(static_cast<Info&>(info))) return true;
        return false;
    }

    // Memory() reads, and returns an empty record if nothing was ever written. Remember() writes.
    const SkillMemory& Memory() const;
    static const SkillMemory& Nothing();
    SkillMemory& Remember();

    Vec<Link<GrantInfo>> GrantInfos;
    Vec<Link<ICardOffenseModifier>> OffenseModifierList;
    Vec<Link<ICardLifeModifier>> LifeModifierList;
    Vec<Link<ICardChantCountModifier>> ChantCountModifierList;
    int WhiteRitualCount = 0;

    void Fields(StateHash& h) const {
        h(flags_, counts_, GrantInfos, OffenseModifierList, LifeModifierList, ChantCountModifierList, WhiteRitualCount,
          memory_);
    }

private:
    friend struct AbilityKeeper;  // in ability_store.cpp: the only code that changes counts
    struct AbilityCount {
        Ability Kind;
        std::int16_t Count;
        void Fields(StateHash& h) const { h(Kind, Count); }
    };
    EnumSet<Ability> flags_;
    Vec<AbilityCount> counts_;
    Link<SkillMemory> memory_;
};

// ---- abilities (ability_store.cpp)
// Give and Deprive return the effects that show the change. They ignore cards that can't have the ability: some are
// only for leaders, others only for followers.
Vfx Give(BattleCardBase&, Ability, GrantInfo* = nullptr, SkillProcessor* = nullptr);
Vfx Deprive(BattleCardBase&, Ability, GrantInfo* = nullptr, SkillProcessor* = nullptr);
Vfx ForceDeprive(BattleCardBase&, Ability, SkillProcessor* = nullptr);  // takes all of it at once
Vfx GiveBuff(BattleCardBase&, bool isReplace);  // a replacement isn't counted as a buff of this turn
Vfx GiveCantAttack(BattleCardBase&, int bit_flag);
Vfx DepriveCantAttack(BattleCardBase&, int bit_flag);
Vfx ForceDepriveCantAttack(BattleCardBase&);
Vfx GiveAttackCount(BattleCardBase&, SkillBase&, int count, bool isSet);
Vfx DepriveAttackCount(BattleCardBase&, SkillBase&);
void ForceDepriveAttackCount(BattleCardBase&);
Vfx GiveChangeAffiliation(BattleCardBase&, int clan, const TribeInfo* tribes);
Vfx DepriveChangeAffiliation(BattleCardBase&, int clan, const TribeInfo* tribes);
void ForceDepriveChangeAffiliation(BattleCardBase&);
// For replays, which have one count for followers and amulets.
void SetCantActivateFanfareCount(BattleCardBase& leader, int count);
Vfx DepriveRepeatSkill(BattleCardBase& leader, std::string_view repeatTiming, std::string_view repeatTarget,
                       bool reservation, bool isProcess, SkillProcessor*);
Vfx ReservationAllDepriveRepeatSkill(BattleCardBase& leader);
Vfx CreateVfxSkillProtection(BattleCardBase&, bool isForceStop);
void InitializeInformation(BattleCardBase&, bool isReturnCard);
void InitializeInformationWithoutLifeOffenseModifier(BattleCardBase&, bool isReturnCard);
void ClearParameterModifier(BattleCardBase&);

int GetDamageCutAmount(const BattleCardBase&, DamageCutInfo::DamageType);
int GetClippingDamage(const BattleCardBase&, int damage);
bool CheckNotConsumeEpCard(const BattleCardBase& holder, const BattleCardBase& evolving);
const TokenDrawModifier* GetTokenDrawModifier(const BattleCardBase&, int cardId);  // the largest; on a tie, the first
int GetFusionCount(const BattleCardBase&);
int GetInitialWhiteRitualStack(const BattleCardBase&);         // the stack with which a WHITE_RITUAL amulet enters play
Vec<int>* LoadTargetCardId(BattleCardBase&, std::int64_t id);  // null: nothing was saved, which reads as -1
// Values that a skill stores on its card.
void SetSkillGenericArray(BattleCardBase&, std::span<const int>);
void AddSkillGenericValue(BattleCardBase&, int value, int index);  // ignored if the array has no such index
void SetSkillGenericKeyAndValue(BattleCardBase&, std::string_view key, int value);

// ---- counters. A modifier that sets the count removes earlier ones.
void AddEpModifier(BattleCardBase&, ICardEpModifier&);
void RemoveEpModifier(BattleCardBase&, ICardEpModifier&);
void GiveChantCount(BattleCardBase&, ICardChantCountModifier&);
void DepriveChantCount(BattleCardBase&, ICardChantCountModifier&);

// ---- attack and life: change them and return the effects that show it (ability_values.cpp)
Vfx GiveCombatValueModifier(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*, SkillProcessor*);
Vfx DepriveCombatValueModifire(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*);
Vfx ForceDepriveCombatValueModifire(BattleCardBase&);  // changes nothing; only ends the auras and shows the values

// ---- all auras of a card at once; no state changes (ability_effects.cpp)
struct EffectStopOptions {
    bool isEvolve = false, isReturn = false;    // why the auras stop
    bool isBuffed = false, isDebuffed = false;  // how the card looked before the change
};
Vfx AllSkillEffectStop(BattleCardBase&, const EffectStopOptions& = {});
Vfx AllSkillEffectRestart(BattleCardBase&);
Vfx AllSkillEffectStartOnSummon(BattleCardBase&);
// Replays record which marks a card shows. The card gets the matching abilities, but no records of the cards that gave
// them.
enum class InplaySkillEffect : std::uint8_t {
    Guard,
    Killer,
    Untouchable,
    NotBeAttacked,
    Sneak,
    SkillCantAtkAll,
    Independent,
    DamageCutProtection,
    Indestructible,
    ReflectionClass,
    Drain,
    Count = 18  // the replay's other marks are icons
};
Vfx UpdateAllSkillEffectInReplay(BattleCardBase&, EnumSet<InplaySkillEffect> shown);  // (ability_store.cpp)

// ---- skills given by other cards' skills (model/card/attached_skills.cpp)
// `from` names the skill that gives this one. Returns null if the card refuses it.
SkillBase* AttachSkill(BattleCardBase&, SkillBuildInfo&, const AttachedSkill& from, bool isAttachEvolveSkill = false);
void RemoveSkill(BattleCardBase&, SkillBase& attached);
// Gives `to` a copy of what creatorSkill has given to `from`.
SkillBase* CloneAttachSkill(BattleCardBase& from, BattleCardBase& to, SkillBase& creatorSkill);
}  // namespace battle
