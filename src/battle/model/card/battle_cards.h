// The kinds of cards. Each defines only where it differs.
#pragma once
#include "battle/model/card/battle_card_base.h"
#include "battle/moves/damage.h"

namespace battle {
template <class Kind, class Base = BattleCardBase>
struct CardOfKind : Base {  // makes snapshots keep their kind
    using Base::Base;
    BattleCardBase& Snapshot() const override { return Arena::MakeBeside<Kind>(this, static_cast<const Kind&>(*this)); }
};

// ---- followers (unit_battle_card.cpp)
struct UnitBattleCard final : CardOfKind<UnitBattleCard> {
    using CardOfKind::CardOfKind;
    bool IsUnit() const override { return true; }
    bool Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const override;
    bool BaseMovable() const override { return BattleCardBase::Movable(true); }
    bool IsCantActivateFanfare() const override;
    Vfx SetUpInplay() override;
    Vfx StartPlayCard() override;
    Vfx TurnStart(SkillProcessor&) override;
    Vfx TurnEndPostProcess() override;
    AttackOpponentResult AttackOpponent(BattleCardBase&, const DamageParam&, SkillProcessor&,
                                        bool IsChallenge) override;
    Vfx StartAttack(BattleCardBase& target) override;
    DamageResult ApplyDamage(const DamageParam&, const DamageOptions&) override;
    HealResult ApplyHealing(const HealParam&, SkillProcessor*) override;
    Vfx Evolution(bool isSkill, SkillProcessor&, const Happened&) override;
    Vfx ReturnCard(SkillProcessor&) override;
    Vfx Banish(SkillProcessor&, bool isReturn) override;
    Vfx RemoveFromInPlay() override;
    void InitializeParameterOnWhenReturn() override;
};

// ---- spells: never in play. Their first skill is always the built-in spell charge (spell_battle_card.cpp).
struct SpellBattleCard final : CardOfKind<SpellBattleCard> {
    using CardOfKind::CardOfKind;
    bool IsSpell() const override { return true; }
    bool IsInplay() const override { return false; }
    bool IsDead() const override { return false; }
    bool Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const override;
    Vfx StartPlayCard() override;
    bool IsSelectableSkillTarget() const;
};

// ---- amulets: only skills can destroy them (field_battle_card.cpp)
struct FieldBattleCard : CardOfKind<FieldBattleCard> {
    using CardOfKind::CardOfKind;
    bool IsField() const override { return true; }
    bool IsDead() const override { return IsDestroyedBySkill; }
    bool Attackable() const override { return false; }
    bool Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const override;
    bool BaseMovable() const override { return BattleCardBase::Movable(true); }
    bool IsCantActivateFanfare() const override;
    Vfx StartPlayCard() override;
    Vfx ReturnCard(SkillProcessor&) override;
};

// ---- amulets with a countdown (field_battle_card.cpp)
struct ChantFieldBattleCard final : CardOfKind<ChantFieldBattleCard, FieldBattleCard> {
    using CardOfKind::CardOfKind;
    bool IsChantField() const override { return true; }
    Vfx SetUpInplay() override;
    void FlagCardAsDestroyedBySkill() override;
};

struct SpecialSkillBattleCard final : CardOfKind<SpecialSkillBattleCard> {  // represents a special skill of a quest
    SpecialSkillBattleCard(const CardParameter& parameter, BattlePlayerBase& self, const BossRushSpecialSkill& skill)
        : CardOfKind(parameter, self, 0), Skill(&skill) {}
    bool IsSpecialSkill() const override { return true; }
    const BossRushSpecialSkill* Skill;  // owned by the quest, which outlives its battles
};

// ---- leaders (class_battle_card.cpp)
struct ClassBattleCardBase final : CardOfKind<ClassBattleCardBase> {
    using CardOfKind::CardOfKind;
    bool IsClass() const override { return true; }
    bool IsDead() const override;
    bool IsLifeZeroDead() const override;
    bool Attackable() const override { return false; }
    bool IsCantAttackClass() const override { return SkillApplyInformation.Has(Ability::SkillCantAtkClass); }
    int BaseMaxLife() const override { return _baseMaxLife; }
    DamageResult ApplyDamage(const DamageParam&, const DamageOptions&) override;
    HealResult ApplyHealing(const HealParam&, SkillProcessor*) override;
    void Fields(StateHash&) const override;
    int _baseMaxLife = 20, ClassClan = 0, BossRushStartLife = 0;
};

struct NullBattleCard final : CardOfKind<NullBattleCard> {  // one per battle, as a placeholder for unknown cards
    using CardOfKind::CardOfKind;
    void Init() override {}
    bool IsNull() const override { return true; }
    bool IsDead() const override { return false; }
    bool IsInplay() const override { return false; }
    bool IsInHand() const override { return false; }
    bool IsInDeck() const override { return false; }
    bool IsInCemetery() const override { return true; }
};
}  // namespace battle
