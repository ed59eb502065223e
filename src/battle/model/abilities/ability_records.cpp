// Checks and calculations of the ability records.
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
bool NumberTest::Holds(int left) const { return !Exists || Compare(Op, left, Value); }

bool DamageClippingInfo::IsClipping(const BattleCardBase& card, int value) const {
    int const above = IsMaxSelfLife ? card.Life() : _clippingMaxRange;
    int const below = IsMinSelfLife ? card.Life() : _clippingMinRange;
    return !((IsMaxSelfLife || _clippingMaxRange != -1) && above < value) &&
           !((IsMinSelfLife || _clippingMinRange != -1) && value < below);
}

bool DamageModifier::IsEffective(std::string_view damageType, bool isUseClass) const {
    if (IsUseClass != isUseClass) return false;
    if (!isUseClass) return true;
    std::string_view rest = DamageType;
    while (true) {
        auto const end = rest.find("_and_");
        auto const word = rest.substr(0, end);
        if (word == damageType || word == SkillOptionValue::OPTION_NULL) return true;
        if (end == rest.npos) return false;
        rest.remove_prefix(end + 5);
    }
}
int HealModifier::Calc(int healAmount, const BattleCardBase& healOwner, const BattleCardBase& target) const {
    if (!IsSet) return healOwner.IsPlayer() == OwnerCard->IsPlayer() ? healAmount + HealAmount : healAmount;
    return !_isTargetSelfClass || (target.IsClass() && &target == OwnerCard.Get()) ? HealAmount : healAmount;
}

void NotBeAttackedInfo::Read(std::string_view info, SkillBase& skill) {
    std::string text;
    for (char c : info)
        if (c != '(' && c != ')') text += c;
    auto const at = text.find("offense");
    if (at == text.npos) return;
    text.erase(at, 7);
    Offense.Exists = true;
    for (std::string_view op : {">=", "<=", ">", "<", "="})
        if (auto const found = text.find(op); found != text.npos) {
            Offense.Op = ParseCompare(op);
            text.erase(found, op.size());
            break;
        }
    Offense.Value = skill.OptionValue().ParseInt(text);
}
// Returns true if this card may attack the holder.
bool NotBeAttackedInfo::CheckAttacked(const BattleCardBase& attackCard) const {
    return !(attackCard.IsUnit() && attackCard.IsInplay() && Offense.Holds(attackCard.Atk()));
}

bool NotConsumeEpModifierInfo::CheckNotConsumedCard(const BattleCardBase& evoCard) const {
    if (TargetCard) return &evoCard == TargetCard.Get();
    if (evoCard.SkillApplyInformation.Has(Ability::Independent) && &evoCard != OwnerCard.Get()) return false;
    return evoCard.IsUnit() && evoCard.IsPlayer() == OwnerCard->IsPlayer() && evoCard.IsInplay() &&
           (Tribe == TribeAll || evoCard.IsTribe(Tribe)) && BaseCardId.Holds(evoCard.BaseCardId());
}

void CantPlayCardFilterInfo::Read(SkillBase& skill) {
    static constexpr std::string_view kinds[] = {"all", "unit", "class", "spell", "field"};
    auto const type = skill.GetOption(ContentKeyword::card_type);
    for (int i = 0; i < int(std::size(kinds)); ++i)
        if (type == kinds[i]) CardType = Kind(i);
    if (auto* id = skill.Declaration().Options.GetInfoByName(ContentKeyword::base_card_id)) {
        BaseCardId = {ParseCompare(id->Operator), skill.OptionValue().ParseInt(id->ValueStr), true};
    }
}
bool CantPlayCardFilterInfo::CheckCantPlay(const BattleCardBase& targetCard) const {
    auto* card = targetCard.IsPlayer() == OwnerCard->IsPlayer() ? OwnerCard->Self().HandCardList.Find(targetCard.Index)
                                                                : nullptr;
    if (!card || !BaseCardId.Holds(card->BaseCardId())) return false;
    switch (CardType) {
        case Kind::Any:
            return true;
        case Kind::Unit:
            return card->IsUnit();
        case Kind::Class:
            return card->IsClass();
        case Kind::Spell:
            return card->IsSpell();
        case Kind::Field:
            return card->IsField();
    }
    return false;
}
bool CantPlayCardFilterInfo::CheckCantPlayTransformId(const BattleCardBase& originalCard) const {
    if (!BaseCardId.Exists) return false;
    auto* transform = originalCard.GetAccelerateOrCrystallizeTransformSkill();
    // Known behaviour: the text's number is on the left here, unlike in Holds().
    return transform && Compare(BaseCardId.Op, BaseCardId.Value, transform->TransformId());
}
}  // namespace battle
