// What happens to a card when it is played or put into play.
#include "battle/moves/card_actions.h"

#include <algorithm>

#include "battle/flow/action_processor.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"

namespace battle {
Vfx BattleCardBase::StartPlayCard() {
    GetBattle().context->VfxCreator(Self()).UpdateHandCardsPlayability(Self());
    return {};
}

// Enhance costs more, Accelerate and Crystallize cost less. If no such price applies, the card costs its normal price.
static int ChoosePrice(BattleCardBase& card) {
    int const cost = card.Cost();
    card.ExecutedFixedUseCostIndex = -1;
    if (!card.CheckConditionFixedUseCost(true)) return cost;
    int const price = card.CalcFixedUseCost(card.Self().Pp);
    if (price < 0) return cost;
    int at = 0;
    for (auto& skill : card.Skills()) {
        if (skill.Declaration().Keyword != SkillKeyword::pp_fixeduse || skill.FixedUsePP() < card.BaseCost()) continue;
        if (skill.FixedUsePP() == price) {
            card.ExecutedFixedUseCostIndex = at;
            break;
        }
        ++at;
    }
    return price;
}

std::pair<Vfx, std::optional<ProcessInfo>> PlayCard(BattleCardBase& card, const Happened& event,
                                                    BattleCardBase& originalCard) {
    auto& side = card.Self();
    auto& events = side.GetBattle().context->events;
    card.IsSummonDrunkenness = true;
    card.AttackableCount = card.MaxAttackableCount();
    int const price = ChoosePrice(card);
    Parallel start = UsePp(side, price);
    card.PlayedCost = card.LastCost = price;
    side.SummonedCards.Add(card);
    start.Add(card.StartPlayCard());
    Sequence all;
    all.Add(std::move(start));
    all.Add(card.SetUpInplay());
    auto process = CreateWhenPlayInfo(card, event);
    all.Add(events.card.OnPlay(card));
    if (card.IsSpell()) all.Add(RemoveSpellCardFromHand(card));
    events.player.OnPlayCard(side, originalCard, card);
    for (auto& summoned : side.SummonedCards) side.RallyCount += summoned.IsUnit() && summoned.IsInplay();
    if (side.GetBattle().context->IsSeen(card))
        all.Add(MakeVfx<DelaySetupVfx>([side = Ptr<BattlePlayerBase>(side)] {
            auto& creator = side->GetBattle().context->VfxCreator(*side);
            return side->HandCardList.Empty() ? creator.CreateHandUnfocus(*side) : Vfx();
        }));
    return {std::move(all), std::move(process)};
}
std::optional<ProcessInfo> PlayChoiceCard(BattleCardBase& card, const Happened& event) {
    return CreateProcessInfo(card, {Timing::OnWhenChoicePlayStart}, event);
}
Vfx FinishWhenPlaySkill(BattleCardBase& card) {
    Sequence all = card.GetBattle().context->events.card.OnFinishWhenPlaySkill(card);
    if (card.IsSpell()) all.Add(AddSpellCardToCemetery(card));
    return all;
}

VfxWithLoading SkillPlayCard(BattleCardBase& card, SUMMON_TYPE summonType, SkillProcessor& queue,
                             const SummonOptions& how) {
    card.LastCost = card.Cost();
    Sequence all = PickCard(card, summonType, how);
    all.Add(card.SetUpInplay());
    card.IsReanimate = how.isReanimate;
    if (summonType == SUMMON_TYPE::HAND) queue.Register(CreateProcessInfo(card, {Timing::OnWhenHandToNotPlayStart}));
    return {card.GetBattle().context->View(card).LoadResource(), std::move(all)};
}

Vfx AddSpellChargeCount(BattleCardBase& card, int num) {
    Vfx shown = card.GetBattle().context->VfxCreator(card).CreateSpellCharge(card, num);  // the first one adds a glow
    card.SpellChargeCount += num;
    return shown;
}
Vfx RecoveryAttackCount(BattleCardBase& card) {
    card.AttackableCount = card.MaxAttackableCount();
    return InstantVfx::Create(
        [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).UpdateCanAttackEffect(); });
}
Event<bool(BattleCardBase&)>::Token ForceAttackOff(BattleCardBase& card) {
    auto& battle = card.GetBattle();
    if (battle.IsRecovery) return {};
    auto& asks = battle.context->events.card;
    return (card.IsPlayer() ? asks.OnCheckCanAttack : asks.OnCheckCanBeAttacked).Follow([&card](BattleCardBase& asked) {
        return &asked != &card;
    });
}
void IncrementSkillActivatedCount(BattleCardBase& card) {
    card.RawSkillActivatedCount = card.SkillActivatedCount() + 1;
    ++card.ThisTurnSkillActivatedCount;
}

// Each skill, repeated for each target that it can take now.
std::vector<SkillBase*> GetSelectSkillsNoDuplication(const std::vector<SkillBase*>& skills) {
    std::vector<SkillBase*> all;
    for (auto* skill : skills) {
        int const targets = skill->IsBurialRite() && !skill->IsUserSelectType()
                                ? 1
                                : skill->GetSelectableCards(NothingHappened, true).Count();
        all.insert(all.end(), std::size_t(std::max(0, std::min(skill->GetSkillSelectCount(), targets))), skill);
    }
    return all.empty() ? skills : all;
}
}  // namespace battle
