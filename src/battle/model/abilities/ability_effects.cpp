// Starts and stops all auras of a card at once, for example when it evolves. Changes no state.
#include "battle/rule_types.h"

namespace battle {
namespace {
constexpr std::pair<Ability, Aura> auras[] = {
    {Ability::Guard, Aura::Guard},
    {Ability::Killer, Aura::Killer},
    {Ability::Untouchable, Aura::Untouchable},
    {Ability::UntouchableBySpell, Aura::Untouchable},
    {Ability::NotBeAttacked, Aura::NotBeAttacked},
    {Ability::Sneak, Aura::Sneak},
};
bool HasProtection(const SkillApplyInformation& store) {
    return store.IsDamageCutProtection() || store.Has(Ability::Indestructible) || store.Has(Ability::ReflectionClass);
}
void AddAuras(BattleCardBase& card, Parallel& all, bool start) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    auto const& store = card.SkillApplyInformation;
    for (auto [ability, aura] : auras)
        if (store.Has(ability)) all.Add(creator.CreateAura(card, aura, start));
    if (store.IsSkillCantAtkAll()) all.Add(creator.CreateAura(card, Aura::ForceCantAttack, start));
    if (store.Has(Ability::Independent)) all.Add(creator.CreateAura(card, Aura::HeavenlyAegis, start));
    if (HasProtection(store)) all.Add(CreateVfxSkillProtection(card, !start));
}
}  // namespace

Vfx AllSkillEffectStop(BattleCardBase& card, const EffectStopOptions& how) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    int const atk = card.Atk(), maxLife = card.MaxLife(), baseAtk = card.BaseAtk(), baseLife = card.BaseMaxLife();
    bool const buffed =
        how.isBuffed || atk > baseAtk || maxLife > baseLife || card.SkillApplyInformation.Count(Ability::Buff) > 0;
    bool const debuffed = how.isDebuffed || atk < baseAtk || maxLife < baseLife;
    Parallel all;
    if (card.IsUnit() && (buffed || debuffed)) {
        if (buffed) all.Add(creator.CreateAura(card, Aura::Buff, false));
        if (debuffed) all.Add(creator.CreateAura(card, Aura::Debuff, false));
        auto const shown = how.isReturn ? ParameterChangeInformation{baseAtk, baseAtk, baseLife, baseLife, baseLife}
                                        : card.CreateParameterChangeInfo();
        all.Add(creator.CreateParameterChange(card, shown, card.IsDead(), how.isEvolve, false));
    }
    AddAuras(card, all, false);
    return all;
}

Vfx AllSkillEffectRestart(BattleCardBase& card) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    int const atk = card.Atk(), maxLife = card.MaxLife(), baseAtk = card.BaseAtk(), baseLife = card.BaseMaxLife();
    Parallel all;
    if (card.IsUnit() && (atk > baseAtk || maxLife > baseLife)) all.Add(creator.CreateAura(card, Aura::Buff, true));
    if (card.IsUnit() && (atk < baseAtk || maxLife < baseLife)) all.Add(creator.CreateAura(card, Aura::Debuff, true));
    AddAuras(card, all, true);
    return all;
}

Vfx AllSkillEffectStartOnSummon(BattleCardBase& card) {
    auto& creator = card.GetBattle().context->VfxCreator(card);
    int const atk = card.Atk(), maxLife = card.MaxLife(), baseLife = card.BaseMaxLife();
    Parallel all;
    if (atk > card.BaseOffense || maxLife > baseLife) all.Add(creator.CreateAura(card, Aura::Buff, true));
    if (atk < card.BaseOffense || maxLife < baseLife) all.Add(creator.CreateAura(card, Aura::Debuff, true));
    auto const& store = card.SkillApplyInformation;
    if (store.Has(Ability::Buff) || store.Has(Ability::Debuff) || atk != card.BaseAtk() || card.Life() != baseLife ||
        maxLife != baseLife)
        all.Add(creator.CreateParameterChange(card, card.CreateParameterChangeInfo(), false, false, false));
    return all;
}
}  // namespace battle
