// Damage, healing and attack counts.
#pragma once
#include "battle/model/abilities/ability_store.h"

namespace battle {
struct DamageParam {
    // Applies the modifiers of the card and its leader for this type of damage.
    static DamageParam Of(int damage, BattleCardBase& owner, std::string_view damageType);
    int Damage;
    BattleCardBase* OwnerCard;
};
struct DamageOptions {
    SkillBase* skill = nullptr;       // null: a fight
    SkillProcessor* queue = nullptr;  // for skills that react
    bool isByKiller = false;          // Bane: the damaged card dies
    bool isReflected = false;
    BattleCardBase* reflectCard = nullptr;  // the card that reflected it
};
struct DamageResult {
    battle::Vfx Vfx, PreDamageVfx, PostDamageVfx;
    int DamageApplied = 0, GainLife = 0;
    bool IsReflectedDamage = false;
};
struct HealParam {
    static HealParam Of(int healAmount, BattleCardBase& owner, BattleCardBase& target, bool applyModifier = true);
    int HealAmount;
};
struct HealResult {
    int HealAmount = -1;
    Vfx HealVfx, PrehealVfxVfx, PosthealVfxVfx;
};
struct AttackOpponentResult {
    Vfx attackVfx, damageVfx;
    std::optional<DamageResult> damageResult;
};

DamageParam DamageCalculationAtkTypeAttack(BattleCardBase&);      // its damage as attacker
DamageParam DamageCalculationAtkTypeBeAttacked(BattleCardBase&);  // its damage as target
int CalculateFinalDamageAmount(const BattleCardBase&, int damageAmount, bool isSkillDamage, bool isSpellDamage);
BattleCardBase& GetDamageReflectionTarget(BattleCardBase&, bool isSkillDamage);
Vfx AfterAddDamage(BattleCardBase&);  // the card attacked or dealt damage, which ends its Ambush

void RegisterWhenDamage(BattleCardBase&, SkillBase*, int defDamage, int fixedDamage, SkillProcessor&);

// These also record the current turn.
void DamageLife(BattleCardBase&, int damage);
int HealLife(BattleCardBase&, int healAmount);  // returns the life that was really gained
void CausedDamageLife(BattleCardBase&, int damage);
void AddPp(BattleCardBase& leader, int addPp);
void AddSkillHealValue(BattleCardBase&, int healValue);
bool IsRevivedAtZero(const BattleCardBase& leader);  // happens once, then the ability is gone
Vfx LifeZeroActivateZadeSkill(BattleCardBase& leader);

// ---- a card's history by turn (model/side/turn_records.cpp)
// "me" and "op" are meant from the card's point of view.
std::vector<TurnAndIntValue> GetSpecificTurnDamageValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnCausedDamageValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnHealValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnPpHealList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnStartLifeList(const BattleCardBase&, const TurnPlayerInfo&);
CardList GetSpecificTurnAcceleratedCardList(const BattleCardBase&, const TurnPlayerInfo&);
int GetSpecificTurnBuffCount(const BattleCardBase&, const TurnPlayerInfo&);
}  // namespace battle
