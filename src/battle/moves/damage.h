// Damage, healing and attack counts: how an amount is formed, cut, recorded and told.
#pragma once
#include "battle/model/abilities/ability_store.h"

namespace battle {
struct DamageParam {
    // An amount as its source deals it: with the modifiers of the card and of its leader for this type of damage.
    static DamageParam Of(int damage, BattleCardBase& owner, std::string_view damageType);
    int Damage;
    BattleCardBase* OwnerCard;
};
struct DamageOptions {
    SkillBase* skill = nullptr;       // none: a fight
    SkillProcessor* queue = nullptr;  // for the skills that answer
    bool isByKiller = false;          // whoever takes it dies
    bool isReflected = false;
    BattleCardBase* reflectCard = nullptr;  // who has passed it on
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

DamageParam DamageCalculationAtkTypeAttack(BattleCardBase&);      // what it deals when it attacks
DamageParam DamageCalculationAtkTypeBeAttacked(BattleCardBase&);  // and when it is attacked
int CalculateFinalDamageAmount(const BattleCardBase&, int damageAmount, bool isSkillDamage, bool isSpellDamage);
BattleCardBase& GetDamageReflectionTarget(BattleCardBase&, bool isSkillDamage);
Vfx AfterAddDamage(BattleCardBase&);

void RegisterWhenDamage(BattleCardBase&, SkillBase*, int defDamage, int fixedDamage, SkillProcessor&);

// Records, with the turn that goes on.
void DamageLife(BattleCardBase&, int damage);
int HealLife(BattleCardBase&, int healAmount);  // the life really gained
void CausedDamageLife(BattleCardBase&, int damage);
void AddPp(BattleCardBase& leader, int addPp);
void AddSkillHealValue(BattleCardBase&, int healValue);
bool IsRevivedAtZero(const BattleCardBase& leader);  // once: then the mark is gone
Vfx LifeZeroActivateZadeSkill(BattleCardBase& leader);

// ---- what happened to a card in certain turns (turn_records.cpp)
// Whose turns: as seen from the card.
std::vector<TurnAndIntValue> GetSpecificTurnDamageValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnCausedDamageValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnHealValueList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnPpHealList(const BattleCardBase&, const TurnPlayerInfo&);
std::vector<TurnAndIntValue> GetSpecificTurnStartLifeList(const BattleCardBase&, const TurnPlayerInfo&);
CardList GetSpecificTurnAcceleratedCardList(const BattleCardBase&, const TurnPlayerInfo&);
int GetSpecificTurnBuffCount(const BattleCardBase&, const TurnPlayerInfo&);
}  // namespace battle
