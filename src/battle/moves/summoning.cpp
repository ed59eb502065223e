// Summoning several cards, and joining cards: fusion, riding, uniting.
#include "battle/moves/summoning.h"

#include "battle/model/battle_log.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/leaving_play.h"
#include "battle/moves/short.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
// Tokens that don't fit on the board are shown, too.
static void LoadOverflow(const SummonedCardsList& cards, Sequence& loading) {
    for (auto& card : cards.overflowCards) loading.Add(card.GetBattle().context->View(card).LoadResource());
}

// ---- summons
VfxWithLoading SummonCardManagement(BattlePlayerBase& side, const SummonInfo& info, SkillProcessor& queue,
                                    SkillBase* skill) {
    auto const& summoned = info.SummonedCards.summonedCards;
    CardList all = summoned;
    all.AddAll(info.SummonedCards.overflowCards);
    Happened event;
    if (info.IsReanimate) event.ReanimatedCards = all;
    if (info.IsDeckSelfSummon) event.DeckSelfSummonedCards = all;

    Sequence loading, main;
    for (auto& card : summoned) {
        auto shown = SkillPlayCard(card, info.SummonType, queue, {.skill = skill, .isReanimate = info.IsReanimate});
        loading.Add(std::move(shown.loading));
        main.Add(std::move(shown.main));
    }
    Assign(side.SkillSummonedCards, summoned);
    Assign(side.SummonedCards, all);
    LoadOverflow(info.SummonedCards, loading);
    main.Add(StartSkillWhenChangeInplay(side, queue, {.inPlay = &summoned, .event = &event}));
    CardList later = summoned;  // cards don't react to those that were summoned before them
    for (auto& card : summoned) {
        later.RemoveAt(0);
        StartSkillWhenSummonOther(side, card, queue, {.isReanimate = info.IsReanimate, .notListening = &later});
    }
    for (auto& card : all) card.Self().RallyCount += card.IsUnit() && card.IsInplay();
    UpdateHandCardsPlayability(side);
    return {std::move(loading), std::move(main)};
}

// ---- fusion
Vfx UseFusionIngredientManagement(BattleCardBase& ingredient, BattleCardBase& fusionCard, SkillProcessor& queue,
                                  bool isRandom) {
    auto& side = ingredient.Self();
    auto& context = *side.GetBattle().context;
    if (side.FusionIngredientList.Has(fusionCard)) return {};  // the fusing card was itself used up
    auto shown = FusionMaterialized(ingredient, queue, fusionCard);
    Events(side).OnFusion(side, ingredient);
    side.HandCardList.Remove(ingredient);
    side.StopBattleHandCard(ingredient);
    side.FusionIngredientList.Add(ingredient);
    if (isRandom) side.PredictionBanishRandomCards.Add(ingredient);
    Events(side).OnAddBanishAfterEvent(side, fusionCard);  // known behaviour: it names this card
    context.VfxCreator(side).UpdateStatusPanel(side);
    UpdateHandCardsPlayability(side);
    Sequence all = context.View(ingredient).UnloadResource();
    all.Add(std::move(shown.loading));
    all.Add(std::move(shown.main));
    return all;
}
static void RegisterFusion(BattleCardBase& fusionCard, const CardList& ingredientCards, SkillProcessor& queue) {
    SetAndAddPublishedActiveSkillsCount(fusionCard.NormalSkills);
    SetAndAddPublishedActiveSkillsCount(fusionCard.EvolveSkills);
    auto& battle = fusionCard.GetBattle();
    battle.context->events.card.OnFusionEvent(fusionCard, ingredientCards);
    Happened event;
    event.FusionIngredientCards = ingredientCards;
    event.FusionIngredientCards.Remove(fusionCard);
    queue.Register(CreateProcessInfo(fusionCard, {Timing::OnWhenFusion}, event));
    for (auto& card : ingredientCards) queue.Register(CreateProcessInfo(card, {Timing::OnWhenFusioned}));
    auto& turn = battle.TurnPlayer();
    StartSkillWhenFusionOther(turn, ingredientCards, queue);
    StartSkillWhenFusionOther(turn.Opponent(), ingredientCards, queue);
}
Vfx FusionManagement(BattleCardBase& fusionCard, const CardList& ingredientCards, SkillProcessor& queue) {
    if (!fusionCard.IsFusionable()) return {};
    auto& side = fusionCard.Self();
    auto& context = *side.GetBattle().context;
    context.Log().AddFusionIngredients(fusionCard);
    auto& creator = context.VfxCreator(side);
    Sequence all;
    if (!side.GetBattle().IsRecovery) all.Add(creator.CreateBeforeFusion(side, fusionCard, ingredientCards));
    Parallel used;
    for (auto& card : ingredientCards) used.Add(UseFusionIngredientManagement(card, fusionCard, queue));
    all.Add(std::move(used));
    all.Add(creator.CreateAfterFusion(side, fusionCard));
    RegisterFusion(fusionCard, ingredientCards, queue);
    all.Add(queue.Process(side));
    return all;
}

// ---- riding
Vfx GetOnCardManagement(BattleCardBase& getOnCard, BattleCardBase& vehicleCard, SkillProcessor& queue,
                        SkillBase* skill) {
    auto& side = getOnCard.Self();
    vehicleCard.SkillApplyInformation.Remember().GetOnCards.Add(getOnCard);
    getOnCard.DeathTypeInfo.LeaveByGetOn = true;
    Sequence all = getOnCard.RemoveFromInPlay();
    if (side.ClassAndInPlayCardList.Has(getOnCard)) {
        Events(side).OnGeton(side, getOnCard, skill);
        side.ClassAndInPlayCardList.Remove(getOnCard);
        side.GetOnList.Add(getOnCard);
        all.Add(side.GetBattle().context->View(getOnCard).UnloadResource());
    }
    auto process = CreateProcessInfo(vehicleCard, {Timing::OnWhenGetOnStart});
    all.Add(RemoveFromInPlayAfter(getOnCard, queue));
    all.Add(StartSkillWhenChangeInplay(side, queue));
    queue.Register(std::move(process));
    all.Add(GetOn(getOnCard, vehicleCard, queue));
    return all;
}
VfxWithLoading GetOffCardManagement(BattlePlayerBase& side, const SummonInfo& info, BattleCardBase& vehicleCard,
                                    SkillProcessor& queue, SkillBase* skill) {
    auto const& cards = info.SummonedCards;
    Sequence loading, main;
    for (auto& card : cards.summonedCards) {
        auto shown = SkillPlayCard(card, SUMMON_TYPE::TOKEN, queue, {.skill = skill, .isGetoff = true});
        loading.Add(std::move(shown.loading));
        main.Add(std::move(shown.main));
    }
    LoadOverflow(cards, loading);
    Events(side).OnGetoff(side, cards.summonedCards, cards.overflowCards, skill);
    Happened event;  // some skills must not react to cards that get off
    event.GetOffCards = cards.summonedCards;
    main.Add(
        StartSkillWhenChangeInplay(side, queue, {.inPlay = &cards.summonedCards, .isSummon = false, .event = &event}));
    for (auto& card : cards.summonedCards) vehicleCard.GetOffCards.Add(card);
    queue.Register(CreateProcessInfo(vehicleCard, {Timing::OnWhenGetOff}), true);
    UpdateHandCardsPlayability(side);
    return {std::move(loading), std::move(main)};
}

// ---- uniting. Doesn't trigger Last Words.
Vfx UniteCard(BattleCardBase& card, SkillProcessor& queue, SkillBase* skill) {
    auto& side = card.Self();
    auto& context = *side.GetBattle().context;
    card.FlagCardAsDestroyedBySkill();
    card.DeathTypeInfo.BanishDestroy = true;
    Sequence all;
    if (!side.UniteList.Has(card)) {
        Events(side).OnAddUniteEvent(side, card, skill);
        side.ClassAndInPlayCardList.Remove(card);
        side.UniteList.Add(card);
        Events(side).OnAddUniteAfterEvent(side, card);
        Events(side).OnLeaveAfterEvent(side, card);
        context.VfxCreator(side).UpdateStatusPanel(side);
        UpdateHandCardsPlayability(side);
        all.Add(context.View(card).UnloadResource());
    }
    all.Add(StartSkillWhenChangeInplay(side, queue));
    return all;
}
}  // namespace battle
