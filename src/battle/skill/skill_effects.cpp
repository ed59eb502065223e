// What a skill shows. Its declared effect, voice and mark are made by the screen.
#include "battle/rules.h"
#include "masterdata/card_parameter.h"

namespace battle {
Vfx SkillBase::CreateSkillEffect(const CardList& targets) const {
    auto& context = *GetBattle().context;
    if (!OwnerCard->IsPlayer() && Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::hand_self))
        return {};  // the other side's hand is hidden
    context.events.operate.OnShowSkillEffect(*OwnerCard, targets);
    if (GetBattle().IsRecovery) return {};
    auto shown = context.VfxCreator(*OwnerCard).CreateSkillEffect(*this, targets);
    Sequence all = std::move(shown.loading);
    all.Add(std::move(shown.main));
    return all;
}

// One voice at most per run of a card's skills, and none for a skill that another copy of its giver has given.
Vfx SkillBase::CreateSkillInductionEffect() {
    if (!IsInductionSkill() || OwnerCard->IsDead() || OwnerCard->IsInHand()) return {};
    auto& skills = OwnerCard->Skills();
    auto& context = *GetBattle().context;
    bool isSilent = skills.HasInductionSkillBeenActivated;
    for (auto& attached : OwnerCard->SkillApplyInformation.Memory().AttachedSkillsInfo)
        if (attached.Skill.Get() == this) isSilent |= attached.OwnerCardId != OwnerCard->CardId();
    skills.HasInductionSkillBeenActivated |= !isSilent;
    context.events.operate.OnSkillInductionEffect(*this, isSilent);
    return context.VfxCreator(*OwnerCard).CreateSkillInduction(*this, isSilent);
}

// A skill that was given makes what its giver's card would; a leader remembers that.
bool SkillBase::IsMakeFoil() const {
    if (auto const* giver = GetAttachSkill()) return giver->OwnerCard->BaseParameter->IsFoil;
    return OwnerCard->IsClass() ? MakesFoil : OwnerCard->BaseParameter->IsFoil;
}
}  // namespace battle
