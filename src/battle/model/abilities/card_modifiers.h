// Modifiers that skills put on a card's values: cost, attack, life, countdown and others. The result is the printed
// value, changed by each modifier in turn, oldest first. One modifier may be on many cards. A skill later removes the
// same object that it added. Modifiers need no virtual destructor, because an arena never destroys its objects.
#pragma once
#include <algorithm>
#include <cstdint>
#include <limits>

#include "battle/memory/state_hash.h"

namespace battle {
struct ICardModifier {
    virtual bool IsClearBeforeModifier() const { return false; }  // removes all earlier modifiers
    virtual void Fields(StateHash&) const = 0;
};

// ---- cost
struct ICardCostModifier : ICardModifier {
    explicit ICardCostModifier(int cost = 0, bool isResident = false) : Cost(cost), IsResidentModifier(isResident) {}
    virtual int CalcCost(int baseCost) const = 0;
    virtual bool IsHalf() const { return false; }  // applied after all other modifiers
    void Fields(StateHash& h) const override { h(Cost, IsResidentModifier); }
    int Cost;
    bool IsResidentModifier;  // stays when a later modifier sets the cost
};
struct CostAddModifier : ICardCostModifier {
    using ICardCostModifier::ICardCostModifier;
    int CalcCost(int baseCost) const override { return baseCost + Cost; }
};
struct CostSetModifier : ICardCostModifier {
    using ICardCostModifier::ICardCostModifier;
    int CalcCost(int) const override { return Cost; }
    bool IsClearBeforeModifier() const override { return true; }
};
struct CostHalfModifier : ICardCostModifier {
    explicit CostHalfModifier(bool isResident = false) : ICardCostModifier(0, isResident) {}
    bool IsHalf() const override { return true; }
};
struct CostHalfRoundUpModifier : CostHalfModifier {
    using CostHalfModifier::CostHalfModifier;
    int CalcCost(int baseCost) const override { return int((std::int64_t(baseCost) + 1) >> 1); }
};
struct CostHalfRoundDownModifier : CostHalfModifier {
    using CostHalfModifier::CostHalfModifier;
    int CalcCost(int baseCost) const override { return baseCost >> 1; }  // towards minus infinity
};

// ---- attack. Repeated doubling stops at the largest int.
constexpr int Bounded(std::int64_t value) {
    return int(std::clamp<std::int64_t>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}
struct ICardOffenseModifier : ICardModifier {
    virtual int CalcOffense(int offense) const = 0;
};
struct OffenseAddModifier : ICardOffenseModifier {
    explicit OffenseAddModifier(int offense) : Offense(offense) {}
    int CalcOffense(int offense) const override { return Bounded(std::int64_t(offense) + Offense); }
    void Fields(StateHash& h) const override { h(Offense); }
    int Offense;
};
struct OffenseSetModifier : OffenseAddModifier {
    using OffenseAddModifier::OffenseAddModifier;
    int CalcOffense(int) const override { return Offense; }
    bool IsClearBeforeModifier() const override { return true; }
};
struct OffenseMultiplyModifier : ICardOffenseModifier {
    explicit OffenseMultiplyModifier(int multipli) : Multipli(multipli) {}
    int CalcOffense(int offense) const override { return Bounded(std::int64_t(offense) * Multipli); }
    void Fields(StateHash& h) const override { h(Multipli); }
    int Multipli;
};

// ---- life. Damage and healing are in the same list, so setting the life removes them, too.
struct ICardLifeModifier : ICardModifier {
    virtual int CalcLife(int baseLife) const = 0;
    virtual int CalcMaxLife(int baseMaxLife) const { return baseMaxLife; }
    virtual bool IsChangeMaxLife() const { return true; }
    virtual const struct DamageCardParameterModifier* AsDamage() const { return nullptr; }
    virtual const struct HealCardParameterModifier* AsHeal() const { return nullptr; }
};
struct LifeAddModifier : ICardLifeModifier {
    explicit LifeAddModifier(int life) : Life(life) {}
    int CalcLife(int baseLife) const override { return Bounded(std::int64_t(baseLife) + Life); }
    int CalcMaxLife(int baseMaxLife) const override { return Bounded(std::int64_t(baseMaxLife) + Life); }
    void Fields(StateHash& h) const override { h(Life); }
    int Life;
};
struct LifeSetModifier : ICardLifeModifier {
    explicit LifeSetModifier(int life) : Life(life) {}
    int CalcLife(int) const override { return Life; }
    int CalcMaxLife(int) const override { return Life; }
    void Fields(StateHash& h) const override { h(Life); }
    bool IsClearBeforeModifier() const override { return true; }
    int Life;
};
struct LifeMultiplyModifier : ICardLifeModifier {
    explicit LifeMultiplyModifier(int multipli) : Multipli(multipli) {}
    int CalcLife(int baseLife) const override { return Bounded(std::int64_t(baseLife) * Multipli); }
    int CalcMaxLife(int baseMaxLife) const override { return Bounded(std::int64_t(baseMaxLife) * Multipli); }
    void Fields(StateHash& h) const override { h(Multipli); }
    int Multipli;
};
struct MaxLifeAddModifier : LifeAddModifier {
    using LifeAddModifier::LifeAddModifier;
    int CalcLife(int baseLife) const override { return baseLife; }
};
struct MaxLifeSetModifier : LifeSetModifier {
    using LifeSetModifier::LifeSetModifier;
    int CalcLife(int baseLife) const override { return baseLife; }
    bool IsClearBeforeModifier() const override { return false; }
};
struct DamageCardParameterModifier : ICardLifeModifier, TurnAndIntValue {
    explicit DamageCardParameterModifier(TurnAndIntValue damage) : TurnAndIntValue(damage) {}
    int CalcLife(int baseLife) const override { return Bounded(std::int64_t(baseLife) - Value); }
    bool IsChangeMaxLife() const override { return false; }
    const DamageCardParameterModifier* AsDamage() const override { return this; }
    int Damage() const { return Value; }
    void Fields(StateHash& h) const override { TurnAndIntValue::Fields(h); }
};
struct HealCardParameterModifier : ICardLifeModifier, TurnAndIntValue {
    explicit HealCardParameterModifier(TurnAndIntValue heal) : TurnAndIntValue(heal) {}
    int CalcLife(int baseLife) const override { return Bounded(std::int64_t(baseLife) + Value); }
    bool IsChangeMaxLife() const override { return false; }
    const HealCardParameterModifier* AsHeal() const override { return this; }
    int Heal() const { return Value; }
    void Fields(StateHash& h) const override { TurnAndIntValue::Fields(h); }
};

// ---- counters. They all work the same way and differ only in what they count.
struct CountModifier {
    int Count = 0;
    bool IsSet = false;  // replaces the count, and removes all earlier modifiers
    int Calc(int count) const { return IsSet ? Count : count + Count; }
    void Fields(StateHash& h) const { h(Count, IsSet); }
};
using ICardEpModifier = CountModifier;                   // EpAddModifier is {n}, EpSetModifier is {n, true}
using ICardChantCountModifier = CountModifier;           // ChantCountAddModifier and ChantCountSetModifier, too
using ICardTroupeFlareCountModifier = CountModifier;     // adds only
using ICardAeroLanceCountModifier = CountModifier;       // adds only
using ICardSuperAeroLanceCountModifier = CountModifier;  // adds only

// The values that an effect shows when attack or life changes.
struct ParameterChangeInformation {
    int CurrentAtk, BaseAtk, CurrentHealth, MaxHealth, BaseHealth;
};
}  // namespace battle
