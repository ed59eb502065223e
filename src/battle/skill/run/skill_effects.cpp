// Effects and voices of skills. The screen decides how they look.
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
Vfx SkillBase::CreateSkillEffect(const CardList& targets, const SkillEffectOptions& options) const {
    using enum quivel::EffectTargetType;
    auto& context = *GetBattle().context;
    if (!OwnerCard->IsPlayer() && !context.IsAdminWatch() &&
        Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::hand_self))
        return {};  // the opponent's hand is hidden
    if (!options.skipCallOnEffect) context.events.operate.OnCreateEffect(const_cast<SkillBase&>(*this), options);
    auto const& declared = *BuildInfo->Presentation;
    if (GetBattle().IsRecovery || declared.effectPath.empty()) return {};
    auto& creator = context.VfxCreator(*OwnerCard);
    VfxWithLoading shown;
    switch (declared.effectTargetType) {
        case NONE:
            return {};
        case NONE_WAIT:
            return context.Wait(declared.effectTime);
        case SINGLE:
            shown = creator.CreateSingleVfx(*this, targets, options.isFollowInHand);
            break;
        case SINGLE_ONLY_OPPONENT: {
            CardList others = targets;
            others.Keep([&](const BattleCardBase& card) { return card.IsPlayer() != OwnerCard->IsPlayer(); });
            shown = creator.CreateSingleVfx(*this, others, false);
            break;
        }
        default:
            shown = creator.CreateAreaVfx(*this, declared.effectTargetType);
    }
    Sequence all = std::move(shown.loading);
    all.Add(std::move(shown.main));
    return all;
}

// Plays one voice per run of a card's skills. Stays silent if another copy of the giving card gave the skill.
Vfx SkillBase::CreateSkillInductionEffect() {
    if (!IsInductionSkill() || OwnerCard->IsDead() || OwnerCard->IsInHand()) return {};
    auto& skills = OwnerCard->Skills();
    auto& context = *GetBattle().context;
    bool isSilent = skills.HasInductionSkillBeenActivated;
    for (auto& attached : OwnerCard->SkillApplyInformation.Memory().AttachedSkillsInfo)
        if (attached.Skill.Get() == this) isSilent |= attached.OwnerCardId != OwnerCard->CardId();
    skills.HasInductionSkillBeenActivated |= !isSilent;
    context.events.operate.OnSkillInductionEffect(*this, isSilent);
    auto voice = isSilent || GetBattle().IsRecovery ? "" : InductionSkillVoice();
    if (IReadOnlyVoiceInfo::IsInvalidFileName(voice)) voice.clear();
    return context.VfxCreator(*OwnerCard).CreateSkillInduction(*this, voice);
}

// A card's voice lines are in the order of its declared skills, including lost ones. "a|b" means before and after
// evolution.
std::string SkillBase::InductionSkillVoice() const {
    auto& context = *GetBattle().context;
    if (!context.IsSeen(*OwnerCard)) return {};
    if (IsAttachedSkill) return BuildInfo->Presentation->voice;  // named in the giver's text
    auto const& voices = context.View(*OwnerCard).VoiceInfo();
    int const index = OwnerCard->NormalSkillBuildInfos.IndexOf(*BuildInfo),
              evolved = OwnerCard->EvolveSkillBuildInfos.IndexOf(*BuildInfo);
    auto const lines = index < 0 ? std::string() : voices.GetSkillVoice(false, index);
    auto const both = Split(lines, '|');
    if (!OwnerCard->IsEvolution) return std::string(both[0]);
    if (both.size() > 1) return std::string(both[1]);
    return evolved >= 0 ? voices.GetSkillVoice(true, evolved) : lines;
}

// A given skill creates premium cards if the giving card is premium. Leaders store this, because the giver may be gone.
bool SkillBase::IsMakeFoil() const {
    if (auto const* giver = GetAttachSkill()) return giver->OwnerCard->BaseParameter->IsFoil;
    return OwnerCard->IsClass() ? MakesFoil : OwnerCard->BaseParameter->IsFoil;
}
}  // namespace battle
