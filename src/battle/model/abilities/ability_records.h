// The records of abilities that need more than a count. A skill makes one, hands it to the target's store, keeps it in
// its BuffInfoContainer and hands the same one back when the effect ends: they are known by identity.
#pragma once
#include "battle/memory/state_hash.h"

namespace battle {
struct GrantInfo {
    Ability Kind = Ability::Count;   // set by Give
    Link<BattleCardBase> OwnerCard;  // whose skill gave it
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
    int OrderCount = 0, Damage = 0;  // added, or set
    int Calc(int damage) const { return IsSet ? Damage : damage + Damage; }
    bool IsEffective(std::string_view damageType, bool isUseClass) const;
};
struct HealModifier : GrantInfo {  // OwnerCard is the card it was put on
    int OrderCount = 0, HealAmount = 0;
    bool IsSet = false, _isTargetSelfClass = false;
    int Calc(int healAmount, const BattleCardBase& healOwner, const BattleCardBase& target) const;
};

// Which cards these mean stands in an option of the skill that gives them; Read takes it in.
enum class CompareOp : std::uint8_t;
struct NumberTest {  // ">=5"
    CompareOp Op{};
    int Value = 0;
    bool Exists = false;
    bool Holds(int left) const;
    void Fields(StateHash& h) const { h(Op, Value, Exists); }
};
struct NotBeAttackedInfo : GrantInfo {  // by followers: all of them, or those with such an attack
    NumberTest Offense;
    void Read(std::string_view info, SkillBase&);  // "(offense>=5)"
    bool CheckAttacked(const BattleCardBase& attackCard) const;
};
struct NotConsumeEpModifierInfo : GrantInfo {  // OwnerCard is the card that holds it
    Link<BattleCardBase> TargetCard;           // only this one; none: all that fit
    int Tribe = 0;
    NumberTest BaseCardId;
    bool CheckNotConsumedCard(const BattleCardBase& evoCard) const;
};
struct CantPlayCardFilterInfo : GrantInfo {  // OwnerCard is the leader whose hand it binds
    enum class Kind : std::uint8_t { Any, Unit, Class, Spell, Field } CardType = Kind::Any;
    NumberTest BaseCardId;
    void Read(SkillBase&);  // its options "card_type" and "base_card_id"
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
};  // bits: 1 by points, 2 by skill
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

// A skill that another card's skill gave to this one.
struct AttachedSkill {
    Link<SkillBase> Skill, CreatorSkill;
    int OwnerCardId = 0, CreatorSkillIndex = -1;
    std::int64_t DuplicateBanNum = 0;
    void Fields(StateHash& h) const { h(Skill, CreatorSkill, OwnerCardId, CreatorSkillIndex, DuplicateBanNum); }
};

struct TribeInfo {  // a changed affiliation: added to the tribes, or in their place
    Vec<int> TribeTypeList;
    bool IsAdd = false;
    void Fields(StateHash& h) const { h(TribeTypeList, IsAdd); }
};
}  // namespace battle
