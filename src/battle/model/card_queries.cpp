// May a card be played, evolved or fused now, and as what.
#include <algorithm>

#include "battle/rules.h"

namespace battle {
static bool Is(const SkillBase& skill, SkillKeyword keyword) { return skill.Declaration().Keyword == keyword; }
// Its price is below the card's, and all that can be paid now.
static bool IsMutationFixedUseCost(const SkillBase& skill) {
    int const price = skill.FixedUsePP(), cost = skill.OwnerCard->Cost(), pp = skill.Self().Pp;
    return price < cost && pp >= price && pp < cost;
}

bool BattleCardBase::CantBeFocusedAttack(const BattleCardBase& attackCard) const {
    return SkillApplyInformation.Has(Ability::Sneak) ||
           SkillApplyInformation.AnyInfo<NotBeAttackedInfo>(
               Ability::NotBeAttacked, [&](auto& info) { return !info.CheckAttacked(attackCard); });
}

// ---- playing from the hand
bool BattleCardBase::IsCantPlay(const BattleCardBase& card, MutationSkillType type) const {
    auto const& store = SkillApplyInformation;
    if (!store.Has(Ability::CantPlay)) return false;
    auto const any = [&](auto&& fits) { return store.AnyInfo<CantPlayCardFilterInfo>(Ability::CantPlay, fits); };
    auto const now = type == MutationSkillType::NONE ? card.IsCheckActiveMutationSkill() : type;
    if (now != MutationSkillType::NOT_HAVE_MUTATION_SKILL && now != MutationSkillType::NOT_PLAY) {
        auto const isTransformBanned = [&] {
            return any([&](auto& info) { return info.CheckCantPlayTransformId(card); });
        };
        if (card.HasSkillAccelerate() &&
            (any([](auto& info) { return info.IsCantPlaySpell(); }) || isTransformBanned()))
            return true;
        if (card.HasSkillCrystallize() &&
            (any([](auto& info) { return info.IsCantPlayField(); }) || isTransformBanned()))
            return true;
        if (card.IsMutationMovable(type)) return false;
    }
    return any([&](auto& info) { return info.CheckCantPlay(card); });
}
bool BattleCardBase::Movable(bool, bool, MutationSkillType type) const {
    auto const &self = Self(), &opponent = Opponent();
    return IsInHand() && !self.Class().IsCantPlay(*this, type) && (self.Pp >= Cost() || HasSkillFixedUseCost()) &&
           self.IsSelfTurn && !self.Class().IsDead() && !opponent.Class().IsDead() &&
           GetBattle().context->events.card.OnCheckCanPlay(const_cast<BattleCardBase&>(*this));
}
bool BattleCardBase::IsMutationMovable(MutationSkillType type) const {
    if (type == MutationSkillType::SELECT_ACCELERATE_SKILL_NOT_ACTIVE) return false;
    bool const isFull = Self().ClassAndInPlayCardList.Count() >= BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS_WITH_CLASS;
    return !isFull || type == MutationSkillType::PLAY || type == MutationSkillType::NONE;
}
bool BattleCardBase::IsMutationPlayPp(int pp) const {
    int const price = CalcFixedUseCost(pp, true);
    return price != -1 && pp >= price && pp < Cost();
}

// The first skill alone tells whether the card would turn into a spell or an amulet now.
MutationSkillType BattleCardBase::IsCheckActiveMutationSkill() const {
    using enum MutationSkillType;
    if (Skills().Empty()) return NOT_HAVE_MUTATION_SKILL;  // even if it has lost them all: play has room for five
    auto const& first = Skills()[0];
    if (!Is(first, SkillKeyword::pp_fixeduse)) return NOT_HAVE_MUTATION_SKILL;
    auto* transform = IsMutationFixedUseCost(first) ? GetAccelerateOrCrystallizeTransformSkill() : nullptr;
    if (!transform) return NOT_PLAY;
    auto& other = GetBattle().context->CreateTransformCard(const_cast<BattleCardBase&>(*this), transform->TransformId(),
                                                           IsPlayer());
    bool const isSpell = other.IsSpell();
    if (!other.Skills().Any([](const SkillBase& s) { return s.IsUserSelectType(); }))
        return isSpell ? PLAY : CRYSTALLIZE_SKILL_ACTIVE;
    if (!GetSelectTypeSkill(other, false, false).empty()) {
        if (!isSpell) return CRYSTALLIZE_SKILL_ACTIVE;
        if (static_cast<const SpellBattleCard&>(other).IsSelectableSkillTarget()) return PLAY;
    }
    return isSpell ? SELECT_ACCELERATE_SKILL_NOT_ACTIVE : SELECT_CRYSTALLIZE_SKILL_NOT_ACTIVE;
}
SkillBase* BattleCardBase::GetAccelerateOrCrystallizeTransformSkill() const {
    for (auto& skill : Skills())
        if (Is(skill, SkillKeyword::pp_fixeduse) && skill.FixedUsePP() >= BaseCost() && !IsCantActivateFanfare() &&
            skill.CheckCondition(NothingHappened, true))
            return nullptr;  // enhanced: it is played as itself
    SkillBase* last = nullptr;
    for (auto& skill : Skills())
        if (skill.Answers({Timing::OnWhenAccelerate, Timing::OnWhenCrystallize}) &&
            Is(skill, SkillKeyword::transform) && skill.CheckCondition(NothingHappened, true))
            last = &skill;
    return last;
}

SkillBase* BattleCardBase::GetAccelerateOrCrystallizeSkill(int currentPp) const {
    SkillBase* last = nullptr;
    int const cost = Cost();
    for (auto& skill : Skills())
        if (Is(skill, SkillKeyword::pp_fixeduse) && skill.FixedUsePP() <= currentPp && skill.FixedUsePP() < cost &&
            currentPp < cost)
            last = &skill;
    return last;
}

// Whoever only watches must not learn from it what lies in a deck.
static bool TellsOfDeck(const SkillDeclaration& skill) {
    auto const& condition = skill.ConditionFilterCollection;
    return condition.TargetFilter.Is(ContentKeyword::deck) ||
           std::ranges::any_of(condition.VariableCompareFilter, [](auto& compare) {
               return (compare.Lhs + compare.Rhs).find("deck") != std::string::npos;
           });
}
quivel::HandCardFrameEffectType BattleCardBase::GetHandCardFrameEffectType(bool isNewReplayRecord) const {
    using enum quivel::HandCardFrameEffectType;
    bool const isWatched = isNewReplayRecord || GetBattle().IsWatchBattle;
    auto shown = NONE;
    for (auto const* skills : {&NormalSkills, &EvolveSkills})
        for (auto& skill : *skills) {
            auto const asked = skill.BuildInfo->Presentation->handCardFrameEffectType;
            if (shown >= asked && !(shown == LIGHT_BLUE && Is(skill, SkillKeyword::pp_fixeduse))) continue;
            bool holds = skill.VisualCheckCondition(NothingHappened, true);
            for (auto& limit : skill.PreprocessList) holds = holds && limit.IsRight(skill, NothingHappened, false);
            if (holds) shown = asked == YELLOW && isWatched && TellsOfDeck(skill.Declaration()) ? NONE : asked;
        }
    return shown;
}

std::vector<SkillBase*> GetSelectTypeSkill(const BattleCardBase& card, bool isEvolve, bool isFusion) {
    auto const& leader = card.Self().Class().SkillApplyInformation;
    bool const isActivateFanfare = !(card.IsUnit() && leader.Has(Ability::CantActivateFanfareUnit)) &&
                                   !(card.IsField() && leader.Has(Ability::CantActivateFanfareField));
    return GetSelectTypeSkill(isEvolve ? card.EvolveSkills : card.Skills(), isEvolve, isFusion, isActivateFanfare);
}

// ---- evolving and fusing
bool BattleCardBase::CanEvolution(bool isSkill) const {
    if (isSkill || IsEvolution) return !IsEvolution;
    auto const& side = Self();
    if (side.EvolveWaitTurnCount >= 1 || !side.NowTurnEvol) return false;
    if (side.CurrentEpCount - Ep() < 0 && !side.CheckNotConsumeEpCard(*this)) return false;
    auto const byPoints = [](const CantEvolutionInfo& info) { return (info.Type & 1) != 0; };
    return !SkillApplyInformation.AnyInfo<CantEvolutionInfo>(Ability::CantEvolution, byPoints) &&
           GetBattle().context->events.card.OnCheckCanEvolve(const_cast<BattleCardBase&>(*this));
}
bool BattleCardBase::IsAlreadyFusionInThisTurn() const {
    for (auto& fused : SkillApplyInformation.Memory().FusionIngredients)
        if (fused.FusionTurn == Self().Turn) return true;
    return false;
}
bool BattleCardBase::IsFusionable() const {
    auto* fusion = Skills().Find([](const SkillBase& s) { return Is(s, SkillKeyword::fusion); });
    return fusion && !IsAlreadyFusionInThisTurn() && !fusion->GetSelectableCards(NothingHappened).Empty() &&
           fusion->CheckCondition(NothingHappened, true);
}
bool BattleCardBase::HasSkillReanimate() const {
    auto const reanimates = [](const SkillBase& s) { return s.IsReanimate(); };
    return NormalSkills.Any(reanimates) || EvolveSkills.Any(reanimates);
}
}  // namespace battle
