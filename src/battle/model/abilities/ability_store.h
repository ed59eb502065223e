// What skills have given to one card: abilities, value modifiers, and what they remember on it.
#pragma once
#include <optional>
#include <span>

#include "battle/memory/state_hash.h"
#include "battle/model/abilities/ability_records.h"
#include "battle/model/abilities/card_modifiers.h"
#include "battle/model/vfx.h"

namespace battle {
// What only few cards carry; 8 bytes a list while empty, and the whole record only where something was written.
struct SkillMemory {
    Vec<Link<ICardEpModifier>> EpModifierList;
    Vec<Link<ICardTroupeFlareCountModifier>> TroupeFlareCountModifierList;
    Vec<Link<ICardAeroLanceCountModifier>> AeroLanceCountModifierList;
    Vec<Link<ICardSuperAeroLanceCountModifier>> SuperAeroLanceCountModifierList;
    Vec<TurnAndIntValue> CausedDamageList, PpAddList, TurnBuffCountList;
    Vec<int> SkillHealList;  // of the skill now running
    Vec<int> ClanSkinInfo;   // the last one holds
    Vec<TribeInfo> TribeSkinInfo;
    Cards SavedTargetList, SavedBurialRiteTargetList, LastBurialRiteCardList, RandomSelectedCardList, SkillDrewCardList;
    struct SavedIds {
        std::int64_t Id;
        Vec<int> CardIds;
        void Fields(StateHash& h) const { h(Id, CardIds); }
    };
    Vec<SavedIds> SavedTargetCardIdDict;
    int SkillRandomCount = -1;                                            // -1: none
    bool HasSkillRandomArray = false, HasSkillGenericValueArray = false;  // absent is not empty
    Vec<int> SkillRandomArray, SkillGenericValueArray;
    struct KeyAndValue {
        Text Key;
        int Value;
        void Fields(StateHash& h) const { h(Key, Value); }
    };
    Vec<KeyAndValue> SkillGenericKeyAndValue;
    Vec<FusionIngredientInfo> FusionIngredients;
    Cards GetOnCards;
    Vec<AttachedSkill> AttachedSkillsInfo;  // in the order they were attached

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
    SkillApplyInformation(const SkillApplyInformation&);  // of a snapshot: with a memory of its own
    SkillApplyInformation& operator=(const SkillApplyInformation&) = delete;
    bool Has(Ability a) const { return flags_.Has(a); }  // IsGuard of the texts is Has(Ability::Guard)
    int Count(Ability) const;                            // below 0 when more was taken than given
    bool IsSkillCantAtkAll() const { return Has(Ability::SkillCantAtkClass) && Has(Ability::SkillCantAtkUnit); }
    bool CantBeFocusedSkill() const { return Has(Ability::Sneak) || Has(Ability::Untouchable); }
    bool CantBeFocusedSpell() const { return Has(Ability::Sneak) || Has(Ability::UntouchableBySpell); }
    bool IsDamageCutProtection() const;

    // The records of one ability, in the order they were given: for (auto& info : store.Infos<ReflectionInfo>(…)).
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

    // What few cards have: Memory() reads (an empty record if nothing was ever written), Remember() writes.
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
    friend struct AbilityKeeper;  // ability_store.cpp: counts change only with their rows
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
// GiveGuard(info) of the texts is Give(card, Ability::Guard, &info); each answers what it shows.
// Abilities that only a leader or only a follower can hold do nothing on other cards.
Vfx Give(BattleCardBase&, Ability, GrantInfo* = nullptr, SkillProcessor* = nullptr);
Vfx Deprive(BattleCardBase&, Ability, GrantInfo* = nullptr, SkillProcessor* = nullptr);
Vfx ForceDeprive(BattleCardBase&, Ability, SkillProcessor* = nullptr);  // all of them; FourceDepriveX is the same
Vfx GiveBuff(BattleCardBase&, bool isReplace);  // one that takes another's place does not count for the turn
Vfx GiveCantAttack(BattleCardBase&, int bit_flag);
Vfx DepriveCantAttack(BattleCardBase&, int bit_flag);
Vfx ForceDepriveCantAttack(BattleCardBase&);
Vfx GiveAttackCount(BattleCardBase&, SkillBase&, int count, bool isSet);
Vfx DepriveAttackCount(BattleCardBase&, SkillBase&);
void ForceDepriveAttackCount(BattleCardBase&);
Vfx GiveChangeAffiliation(BattleCardBase&, int clan, const TribeInfo* tribes);
Vfx DepriveChangeAffiliation(BattleCardBase&, int clan, const TribeInfo* tribes);
void ForceDepriveChangeAffiliation(BattleCardBase&);
void SetCantActivateFanfareCount(BattleCardBase& leader, int count);  // of both kinds, as it was recorded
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
const TokenDrawModifier* GetTokenDrawModifier(const BattleCardBase&, int cardId);  // the largest; the first of equals
int GetFusionCount(const BattleCardBase&);
int GetInitialWhiteRitualStack(const BattleCardBase&);         // what an amulet of that tribe begins with
Vec<int>* LoadTargetCardId(BattleCardBase&, std::int64_t id);  // none: never saved, reads as -1
// Values that a skill leaves on its card.
void SetSkillGenericArray(BattleCardBase&, std::span<const int>);
void AddSkillGenericValue(BattleCardBase&, int value, int index);  // nothing where there is no such value
void SetSkillGenericKeyAndValue(BattleCardBase&, std::string_view key, int value);

// ---- counters: one that sets drops what is there
void AddEpModifier(BattleCardBase&, ICardEpModifier&);
void RemoveEpModifier(BattleCardBase&, ICardEpModifier&);
void GiveChantCount(BattleCardBase&, ICardChantCountModifier&);
void DepriveChantCount(BattleCardBase&, ICardChantCountModifier&);

// ---- values with what shows their change (ability_values.cpp)
Vfx GiveCombatValueModifier(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*, SkillProcessor*);
Vfx DepriveCombatValueModifire(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*);
Vfx ForceDepriveCombatValueModifire(BattleCardBase&);

// ---- all auras of a card at once; no state changes (ability_effects.cpp)
struct EffectStopOptions {
    bool isEvolve = false, isReturn = false;    // what it stops for
    bool isBuffed = false, isDebuffed = false;  // it looked so, whatever its values say by now
};
Vfx AllSkillEffectStop(BattleCardBase&, const EffectStopOptions& = {});
Vfx AllSkillEffectRestart(BattleCardBase&);
Vfx AllSkillEffectStartOnSummon(BattleCardBase&);
// A recorded battle tells which marks a card shows. Its abilities follow, without whoever gave them.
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
    Count = 18  // the others are icons
};
Vfx UpdateAllSkillEffectInReplay(BattleCardBase&, EnumSet<InplaySkillEffect> shown);

// ---- skills given by other cards' skills (attached_skills.cpp)
// `from` names who gives it: creator, card id and ban number. None: refused.
SkillBase* AttachSkill(BattleCardBase&, SkillBuildInfo&, const AttachedSkill& from, bool isAttachEvolveSkill = false);
void RemoveSkill(BattleCardBase&, SkillBase& attached);
// What this skill has given to one card, for another card as well.
SkillBase* CloneAttachSkill(BattleCardBase& from, BattleCardBase& to, SkillBase& creatorSkill);
}  // namespace battle
