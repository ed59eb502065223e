// Records for abilities that need more data than a count. A skill creates a record, gives it to the target card, and
// passes the same object back when the effect ends, because records are compared by identity.
#pragma once
#include "battle/memory/state_hash.h"

namespace battle {
struct GrantInfo {
    Ability Kind = Ability::Count;   // set by Give
    Link<BattleCardBase> OwnerCard;  // the card whose skill gave the ability
    Link<SkillBase> Skill;
    Text DuplicateBanSkillNum;  // empty: no ban
};
struct GuardInfo : GrantInfo {};
struct RushInfo : GrantInfo {};
struct ShieldInfo : GrantInfo {
    Vec<Link<SkillPreprocessBase>> preProcesses;
};

struct DamageCutInfo : GrantInfo {
    enum class DamageType : std::uint8_t { ALL, SKILL };
    int CutAmount = 0;
    DamageType Type = DamageType::ALL;
};
struct DamageClippingInfo : GrantInfo {
    static constexpr int DAMAGE_MAX_CLIPPING_NULL = 2147483647;
    int ClippingMax = DAMAGE_MAX_CLIPPING_NULL, LifeLowerLimit = -1;
    int _clippingMaxRange = -1, _clippingMinRange = -1;       // -1: no bound
    bool IsMaxSelfLife = false, IsMinSelfLife = false;        // the bound is the card's own life
    bool IsClipping(const BattleCardBase&, int value) const;  // both bounds inclusive
};
struct ReflectionInfo : GrantInfo {
    enum class TargetType : std::uint8_t { CLASS, DAMAGE_OWNER };
    enum class DamageType : std::uint8_t { ALL, SKILL };
    TargetType Target = TargetType::CLASS;
    DamageType Type = DamageType::ALL;
};

// Damage and heal modifiers of cards and leaders are sorted by OrderCount and applied in that order.
struct DamageModifier : GrantInfo {
    Text DamageType;  // words joined by "_and_"; "_OPT_NULL_" is every kind
    bool IsUseClass = false, IsSet = false;
    int OrderCount = 0, Damage = 0;  // added to the damage, or replaces it if IsSet
    int Calc(int damage) const { return IsSet ? Damage : damage + Damage; }
    bool IsEffective(std::string_view damageType, bool isUseClass) const;
};
struct HealModifier : GrantInfo {  // here, OwnerCard is the card that has the modifier
    int OrderCount = 0, HealAmount = 0;
    bool IsSet = false, _isTargetSelfClass = false;
    int Calc(int healAmount, const BattleCardBase& healOwner, const BattleCardBase& target) const;
};

// These abilities only concern some cards. Read() takes that filter from the options of the skill.
enum class CompareOp : std::uint8_t;
struct NumberTest {  // ">=5"
    CompareOp Op{};
    int Value = 0;
    bool Exists = false;
    bool Holds(int left) const;
    void Fields(StateHash& h) const { h(Op, Value, Exists); }
};
struct NotBeAttackedInfo : GrantInfo {  // followers can't attack the holder, or only those whose attack fits Offense
    NumberTest Offense;
    void Read(std::string_view info, SkillBase&);  // "(offense>=5)"
    bool CheckAttacked(const BattleCardBase& attackCard) const;
};
struct NotConsumeEpModifierInfo : GrantInfo {  // here, OwnerCard is the card that has the ability
    Link<BattleCardBase> TargetCard;           // empty: every card that fits the other fields
    int Tribe = 0;
    NumberTest BaseCardId;
    bool CheckNotConsumedCard(const BattleCardBase& evoCard) const;
};
struct CantPlayCardFilterInfo : GrantInfo {  // here, OwnerCard is the leader whose hand is restricted
    enum class Kind : std::uint8_t { Any, Unit, Class, Spell, Field } CardType = Kind::Any;
    NumberTest BaseCardId;
    void Read(SkillBase&);  // reads the options "card_type" and "base_card_id"
    bool IsCantPlaySpell() const { return CardType == Kind::Spell; }
    bool IsCantPlayField() const { return CardType == Kind::Field; }
    bool CheckCantPlay(const BattleCardBase& targetCard) const;
    bool CheckCantPlayTransformId(const BattleCardBase& originalCard) const;
};
struct AddTargetInfo : GrantInfo {
    Text _conditionFilterText, _targetFilterText, _skillTypeText, _ownerCardtype;
};
struct CantEvolutionInfo : GrantInfo {
    int Type = 0;
};  // bits: 1 can't evolve by evolution points, 2 can't be evolved by skills
struct CantSummonInfo : GrantInfo {
    bool DeckSelf = false;
};
struct DecreaseTurnStartPPInfo : GrantInfo {
    int Value = 0;
};
struct TokenDrawModifier : GrantInfo {
    int CardId = 0, MultiplyCount = 1;
};
struct RepeatSkillInfo : GrantInfo {
    Text Timing, Target;
    bool IsRemoveReservation = false;
};

struct FusionIngredientInfo {
    int FusionTurn;
    Link<BattleCardBase> Card;
    void Fields(StateHash& h) const { h(FusionTurn, Card); }
};

// A skill that another card's skill gave to this card.
struct AttachedSkill {
    Link<SkillBase> Skill, CreatorSkill;
    int OwnerCardId = 0, CreatorSkillIndex = -1;
    std::int64_t DuplicateBanNum = 0;
    void Fields(StateHash& h) const { h(Skill, CreatorSkill, OwnerCardId, CreatorSkillIndex, DuplicateBanNum); }
};

struct TribeInfo {  // changed tribes: added to the card's own if IsAdd, otherwise replacing them
    Vec<int> TribeTypeList;
    bool IsAdd = false;
    void Fields(StateHash& h) const { h(TribeTypeList, IsAdd); }
};
}  // namespace battle
