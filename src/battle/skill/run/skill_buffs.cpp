// What a skill has given: a line on the card, and a container that the skill keeps until it takes it back.
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
bool BuffInfo::IsBuffGaveSkill(const SkillBase& skill) const {
    // A skill that copied the given one also counts as the giver, so a line made by the copy is
    // found through the original. The link is tested first because a line can exist without a
    // giving skill.
    return SkillFrom && (SkillFrom.Get() == &skill || SkillFrom->HasCopied(skill));
}

bool SkillBase::IsAddLogIfResident(const BattleCardBase& target, bool isBuffInfo) const {
    bool const isOwn = &target == OwnerCard.Get();
    // On its own leader, a shield or damage_cut always counts. Other skills there get no line, but
    // a caller passing isBuffInfo as false goes on to the resident rule below.
    if (isOwn && target.IsClass()) {
        if (IsKind(*this, SkillKeyword::shield) || IsKind(*this, SkillKeyword::damage_cut)) return true;
        if (isBuffInfo) return false;
    }
    // A resident skill is left out only on its own card. If it gives something to another card,
    // the result is true.
    return !IsAllResidentTiming() || !isOwn;
}
BuffInfo& SkillBase::CreateBuffInfo(int fromBaseCardId, int fromCardId) {
    auto& buff = GetBattle().Make<BuffInfo>();
    buff.BaseCardIDFrom = fromBaseCardId;
    buff.CardIDFrom = fromCardId;
    buff.SkillFrom = *this;
    buff.OwnerCard = OwnerCard;
    buff.IsPlayer = OwnerCard->IsPlayer();
    buff.IsEvolutionSkill = OwnerCard->EvolveSkills.Has(*this);
    buff.DivergenceId = GetOption(ContentKeyword::divergence_id, SkillOptionValue::OPTION_NULL);
    return buff;
}
BuffInfo* SkillBase::AddBuffInfoIfNeeded(BattleCardBase& target, BattleCardBase* previousOwner) {
    if (!IsAddLogIfResident(target, true)) return nullptr;
    // The previous owner replaces only the two card ids. OwnerCard and IsPlayer still come from
    // the card that has the skill now.
    auto const& source = previousOwner ? *previousOwner : *OwnerCard;
    auto& buff = CreateBuffInfo(source.BaseCardId(), source.BaseParameter->NormalCardId);
    target.BuffInfoList.Add(buff);
    if (target.IsClass()) UpdateClassBuff(target);
    return &buff;
}
void SkillBase::UpdateClassBuff(const BattleCardBase& leader) const {
    GetBattle().context->VfxCreator(leader.Self()).UpdateClassBuff(leader.Self());
}

BuffInfoContainer& SkillBase::AddContainer(BattleCardBase& target) {
    auto& container = GetBattle().Make<BuffInfoContainer>();
    container.TargetCard = target;
    BuffInfoContainers.Add(container);
    return container;
}
BuffInfoContainer& SkillBase::AddBuffInfo(BattleCardBase& target) {
    auto& container = AddContainer(target);
    // Stays empty if the target gets no line, so code that uses Buff must check it first.
    container.Buff = AddBuffInfoIfNeeded(target);
    return container;
}
BuffInfoContainer* SkillBase::GetBuffInfo(const BattleCardBase& target) const {
    for (auto& container : BuffInfoContainers)
        if (container.TargetCard.Get() == &target) return &container;
    return nullptr;
}
void SkillBase::Forget(BuffInfoContainer& container) {
    // This removes only the line and the container. Modifiers, grants and attached skills named in
    // the container are not undone here.
    if (container.Buff && container.TargetCard) {
        auto& card = *container.TargetCard;
        card.BuffInfoList.Remove(*container.Buff);
        if (card.IsClass()) UpdateClassBuff(card);
    }
    BuffInfoContainers.Remove(container);
}
}  // namespace battle
