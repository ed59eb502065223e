// Cost, attack, life and counters: the printed value, changed by each modifier, oldest first.
#include <algorithm>

#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/rarity.h"

namespace battle {
int BattleCardBase::CardId() const { return BaseParameter->CardId; }
int BattleCardBase::BaseCardId() const { return BaseParameter->BaseCardId; }
int BattleCardBase::EquitedCardId() const {
    // Choice evolution cards report their base ID and skip the context's override.
    return IsChoiceEvolutionCard() ? BaseCardId() : GetBattle().context->GetOverriddenCardId(CardId());
}
std::string_view BattleCardBase::UpdateBuildInfoBeforeCardName() const {
    auto const* before = GetBattle().Master->GetCardParameterFromId(UpdateBuildInfoBeforeCardId);
    return before ? before->CardName() : "";
}
int BattleCardBase::BaseCost() const { return BaseParameter->Cost; }
bool BattleCardBase::IsLegend() const { return BaseParameter->Rarity >= quivel::CardRarity::LEGEND; }

// Halving comes last, whatever the order of the list. With a printed cost of 6, a halving modifier
// and then a reduction of 2, the halving is applied to 4 and not to 6.
int BattleCardBase::Cost() const {
    int cost = BaseParameter->Cost;
    bool hasHalf = false;
    for (auto& m : CostModifierList)
        if (m.IsHalf())
            hasHalf = true;
        else
            cost = m.CalcCost(cost);
    if (hasHalf)
        for (auto& m : CostModifierList)
            if (m.IsHalf()) cost = m.CalcCost(cost);
    // The floor applies only to the end result. A cost of 1 with -3 and then +2 gives 0, not 2,
    // because the step at -2 isn't raised to 0.
    return std::max(0, cost);
}
void BattleCardBase::AddCostModifier(ICardCostModifier& m) {
    // Resident modifiers survive a clearing one. Attack and life lists are emptied completely
    // instead.
    if (m.IsClearBeforeModifier()) CostModifierList.RemoveAll([](auto& old) { return !old.IsResidentModifier; });
    CostModifierList.Add(m);
}

// With a base of 2 and a change of -5 this gives 0, or -3 if the lower limit is ignored.
// GetCurrentAtkBuff needs the second form to report the full -5.
int BattleCardBase::Atk(bool ignoreLowerLimit) const {
    int atk = BaseAtk();
    for (auto& m : SkillApplyInformation.OffenseModifierList) atk = m.CalcOffense(atk);
    return ignoreLowerLimit ? atk : std::max(0, atk);
}
void BattleCardBase::AddOffenseModifier(ICardOffenseModifier& m) {
    auto& list = SkillApplyInformation.OffenseModifierList;
    if (m.IsClearBeforeModifier()) list.Clear();
    list.Add(m);
}
void BattleCardBase::RemoveOffenseModifier(ICardOffenseModifier& m) {
    // A dead card keeps its modifiers, so its attack stays as it was at death.
    if (!IsDead()) SkillApplyInformation.OffenseModifierList.Remove(m);
}

// Life can't exceed the maximum at that point of the list.
static void Fold(const ICardLifeModifier& m, int& life, int& maxLife) {
    // The maximum must move first. If a 3/3 card gets +2 to both, life becomes 5 under the new
    // maximum of 5. Against the old one it would be cut back to 3.
    maxLife = m.CalcMaxLife(maxLife);
    life = std::min(m.CalcLife(life), maxLife);
}
// life_ and maxLife_ hold the result of the whole list, so a new modifier is folded onto them
// without a replay. Whoever changes the list in another way has to call Refold.
void BattleCardBase::AddLifeModifier(ICardLifeModifier& m) {
    auto& list = SkillApplyInformation.LifeModifierList;
    if (m.IsClearBeforeModifier()) {
        list.Clear();
        // The list is empty here, so this puts both values back to the base before the new
        // modifier is applied.
        Refold();
    }
    list.Add(m);
    Fold(m, life_, maxLife_);
}
// A modifier can't simply be subtracted, since later ones built on its result, so the rest is
// replayed. Base 5 with +2 to both and then 3 damage is 4/7. Without the buff the replay gives
// 2/5. Dead cards are left alone.
void BattleCardBase::RemoveLifeModifier(ICardLifeModifier& m) {
    if (!IsDead() && SkillApplyInformation.LifeModifierList.Remove(m)) Refold();
}
void BattleCardBase::Refold() {
    life_ = maxLife_ = BaseMaxLife();
    for (auto& m : SkillApplyInformation.LifeModifierList) Fold(m, life_, maxLife_);
}
// Replays the list on local values and returns the life just before the first modifier that takes
// it below 1. Base 5 with damage of 2 and then 4 runs 5, 3, -1 and returns 3. If life never falls
// below 1, the final life is returned.
int BattleCardBase::LastLife() const {
    int life = BaseMaxLife(), maxLife = life;
    for (auto& m : SkillApplyInformation.LifeModifierList) {
        int const before = life;
        Fold(m, life, maxLife);
        if (life < 1) return before;
    }
    return life;
}
int BattleCardBase::ChangeMaxLifeCount() const {
    int count = 0;
    for (auto& m : SkillApplyInformation.LifeModifierList) count += m.IsChangeMaxLife();
    return count;
}

bool BattleCardBase::HasMoreDamageThan(const BattleCardBase& other) const {
    auto const count = [](const BattleCardBase& card) {
        int damages = 0;
        // Counts the hits and not their size: two hits of 1 outrank one hit of 5. Equal counts
        // give false.
        for (auto& m : card.SkillApplyInformation.LifeModifierList) damages += m.AsDamage() != nullptr;
        return damages;
    };
    return count(*this) > count(other);
}

static int ApplyModifiers(int count, const Vec<Link<CountModifier>>& modifiers) {
    for (auto& m : modifiers) count = m.Calc(count);
    return count;
}
int BattleCardBase::ChantCount() const {
    // Has no floor at 0, unlike the counts below.
    return ApplyModifiers(BaseParameter->ChantCount, SkillApplyInformation.ChantCountModifierList);
}
int BattleCardBase::Ep() const { return std::max(0, ApplyModifiers(1, SkillApplyInformation.Memory().EpModifierList)); }
int BattleCardBase::TroupeFlareCount() const {
    return std::max(0, ApplyModifiers(10, SkillApplyInformation.Memory().TroupeFlareCountModifierList));
}
int BattleCardBase::AeroLanceCount() const {
    return std::max(0, ApplyModifiers(10, SkillApplyInformation.Memory().AeroLanceCountModifierList));
}
int BattleCardBase::SuperAeroLanceCount() const {
    return std::max(0, ApplyModifiers(15, SkillApplyInformation.Memory().SuperAeroLanceCountModifierList));
}
int BattleCardBase::MaxAttackableCount() const {
    int count = 1;
    // A set entry replaces the total so far, and later entries add to it. Add 1, set 3, add 1 runs
    // 1, 2, 3, 4.
    for (auto& info : attackCountinfo) count = info.IsSet ? info.Count : count + info.Count;
    return count;
}
int BattleCardBase::SkillActivatedCount() const {
    int const wrap = SkillActivatedCountWrapValue, raw = RawSkillActivatedCount;
    // Counts run from 1 to wrap and then start at 1 again, never at 0. With a wrap of 3, raw 3
    // stays 3, raw 4 gives 1 and raw 6 gives 3. A wrap below 1 turns this off.
    return wrap < 1 || raw <= wrap ? raw : (raw - 1) % wrap + 1;
}
int BattleCardBase::GetCurrentAtkBuff() const { return Atk(true) - BaseAtk(); }
int BattleCardBase::GetCurrentLifeBuff() const { return MaxLife() - (IsEvolution ? EvoLife : BaseLife); }

// ---- other prices: higher for Enhance, lower for Accelerate and Crystallize
static bool IsFixedUse(const SkillBase& skill) { return skill.Declaration().Keyword == SkillKeyword::pp_fixeduse; }
// Lower prices are only offered to players who can't pay the card's current cost.
static bool IsOpen(const SkillBase& price, int currentPp) {
    // Higher and lower are judged by the printed cost, but ability to pay by the current one. A
    // card printed at 5 and now at 3 doesn't offer its price of 2 to a player with 4 points.
    auto const& card = *price.OwnerCard;
    return IsFixedUse(price) && (price.FixedUsePP() >= card.BaseCost() || currentPp < card.Cost());
}

// Returns -1 if no price applies. Among higher prices whose condition holds, the highest payable
// one wins: with 8 points, 6 and 8 give 8.
int BattleCardBase::CalcFixedUseCost(int currentPp, bool skipCondition) const {
    int cost = -1;
    for (auto& skill : Skills()) {
        if (!IsOpen(skill, currentPp)) continue;
        int const price = skill.FixedUsePP();
        if (price > currentPp) continue;
        bool const isCheaperWay = price < Cost() && currentPp < Cost();
        // A cheaper way replaces whatever was found before, so among several of them the last in
        // skill order wins, not the highest.
        if (skill.CheckCondition(NothingHappened, true)) {
            if (cost < price || isCheaperWay) cost = price;
        } else if (skipCondition && isCheaperWay) {
            // skipCondition helps only the cheaper ways. A higher price still needs its condition.
            cost = price;
        }
    }
    return cost;
}
int BattleCardBase::FixedUseCost() const { return CalcFixedUseCost(Self().Pp, false); }
bool BattleCardBase::CheckConditionFixedUseCost(bool isPrePlay) const {
    return Skills().Any([&](SkillBase& s) {
        // Points matter only before the play. Afterwards the skill's own condition decides.
        return (isPrePlay ? IsOpen(s, Self().Pp) : IsFixedUse(s)) && s.CheckCondition(NothingHappened, isPrePlay);
    });
}
// ExecutedFixedUseCostIndex counts only the higher prices.
int BattleCardBase::GetPaidFixedCost() const {
    // The position advances only on prices at or above the printed cost, because the tests before
    // at++ stop the others. With a printed cost of 4, prices 2, 6, 8 and index 1, the result is 8.
    int at = 0;
    for (auto& skill : Skills())
        if (IsFixedUse(skill) && skill.FixedUsePP() >= BaseCost() && at++ == ExecutedFixedUseCostIndex)
            return skill.FixedUsePP();
    return -1;
}

bool BattleCardBase::IsFixedUseEnable(int labelCost) const {
    return Skills().Any([&](const SkillBase& s) {
        return IsFixedUse(s) && s.FixedUsePP() == labelCost && (labelCost < Cost() || labelCost >= BaseCost());
    });
}

// In display order: first the prices that can be paid.
std::vector<int> BattleCardBase::UseCostList() const {
    // With cost 4, prices 2, 6, 8 and 7 points, the list is 6, 4, 2, 8. If IsCantActivateFanfare()
    // holds, the higher prices go to the end: 4, 2, 6, 8. A card without fixed prices gets an
    // empty list.
    std::vector<int> dearer, cheaper, list;
    for (auto& skill : Skills())
        if (IsFixedUse(skill)) (skill.FixedUsePP() < BaseCost() ? cheaper : dearer).push_back(skill.FixedUsePP());
    if (dearer.empty() && cheaper.empty()) return list;
    int const pp = Self().Pp, cost = Cost();
    bool const isPlain = IsCantActivateFanfare();
    // True when the current cost has risen to a higher price or above it. The normal cost then
    // goes behind that price.
    bool const isDearerCheap = std::ranges::any_of(dearer, [&](int price) { return price <= cost; });
    auto add = [&](const std::vector<int>& prices, bool reversed, auto&& fits) {
        for (std::size_t i = 0; i < prices.size(); ++i) {
            int const price = prices[reversed ? prices.size() - 1 - i : i];
            if (fits(price)) list.push_back(price);
        }
    };
    if (!isPlain) add(dearer, true, [&](int price) { return price <= pp; });
    if (pp >= cost && (!isDearerCheap || isPlain)) list.push_back(cost);
    add(cheaper, true, [&](int price) { return price <= pp && price < cost; });
    add(cheaper, false, [&](int price) { return price > pp && price < cost; });
    if (!isDearerCheap && pp < cost) list.push_back(cost);
    if (!isPlain) add(dearer, false, [&](int price) { return price > pp; });
    // A reduced card can cost no more than its lower price, as with a printed 5, a current 3 and a
    // price of 4. Such a price comes after the useful ones.
    add(cheaper, false, [&](int price) { return price >= cost; });
    if (isDearerCheap) list.push_back(cost);
    if (isPlain) add(dearer, false, [](int) { return true; });
    return list;
}
}  // namespace battle
