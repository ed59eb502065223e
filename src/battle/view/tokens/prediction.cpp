/*
 * Tries a move on copies of the battle and turns the outcome into icons on the real cards.
 * Playing, evolving, choosing a target and ending a turn wrap the move in a function, which OfMove
 * runs on two copies, once without random effects and once with all of them; an attack uses one
 * copy. MarkCards then matches cards by id and fills a Forecast. Show clears the old icons and
 * puts the new ones into this class's own queue.
 */
#include "battle/view/tokens/prediction.h"

#include "battle/flow/action_processor.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "framework/util/player_prefs_wrapper.h"

namespace battle {
using Prefs = quivel::PlayerPrefsWrapper;

bool Prediction::IsEnabled() { return _isFeatureEnabled && Prefs::GetBool(Prefs::SHOW_PREDICTION_ICONS); }

// ---- reading the copied battle
namespace {
// A copied battle has its own card objects, so cards are matched by id and not by address. Returns
// the card from the zone that is searched, or null.
BattleCardBase* SameCard(const auto& zone, const BattleCardBase& card) {
    for (auto& one : zone)
        if (EquelsID(&one, &card)) return &one;
    return nullptr;
}
template <class F>
void EachForecastCard(const BattlePlayerBase& side, F visit) {
    for (auto const* zone : {&side.HandCardList, &side.ClassAndInPlayCardList, &side.DeckCardList, &side.CemeteryList,
                             &side.BanishList, &side.FusionIngredientList})
        for (auto& card : *zone) visit(card);
}
// True if the skill harms random cards. Cards banished from a deck don't count.
bool IsDangerousByChance(const SkillBase& skill) {
    if (!skill.UsedRandom) return false;
    if (IsKind(skill, SkillKeyword::damage) || IsKind(skill, SkillKeyword::destroy)) return true;
    return IsKind(skill, SkillKeyword::banish) &&
           !skill.Declaration().ApplyFilterCollection.TargetFilter.Is(ContentKeyword::deck);
}
// Relies on flags that are set while a move is played, so it is only useful after PlayToEnd on the
// copy.
bool UsesChance(const BattlePlayerBase& side) {
    bool found = false;
    EachForecastCard(side, [&](BattleCardBase& card) {
        for (auto& skill : card.Skills()) found |= IsDangerousByChance(skill);
    });
    return found;
}
// Cards whose skills take part in the move.
CardList WarnedCards(const BattlePlayerBase& side) {
    CardList warned = side.PredictionWarningCards, watchers;
    auto const add = [&](BattleCardBase& card) {
        if (!warned.Has(card)) warned.Add(card);
    };
    bool isSummoned = false, isRepeated = false;
    EachForecastCard(side, [&](BattleCardBase& card) {
        std::vector<SkillBase*> all;
        for (auto& skill : card.Skills()) {
            all.push_back(&skill);
            if (skill.Used) add(card);
            if (card.IsInplay() && skill.ReactsTo(Timing::OnWhenSummonOtherStart)) watchers.Add(card);
            isSummoned |= skill.UsedRandom && IsKind(skill, SkillKeyword::summon_card);
        }
        for (auto const* skill : GetRepeatSkillsWithTiming(card, all)) isRepeated |= skill->Used;
    });
    // Whether a random summon took place is known only after all cards are visited, so the
    // watchers are collected first. One with two such skills is in the list twice, but `add` lets
    // it in once.
    if (isSummoned)
        for (auto& card : watchers) add(card);
    if (isRepeated) add(side.Class());
    return warned;
}
// Marks what happens to a card that is in play now. isAttack: random effects on it are left out.
void MarkFate(const BattleCardBase& now, const BattlePlayerBase& then, bool isAttack, Forecast& forecast) {
    auto const mark = [&](ForecastIcon icon, int damage = 0) {
        forecast.Marks.push_back({const_cast<BattleCardBase&>(now), icon, damage});
    };
    auto const byChance = [&](const Cards& cards) { return isAttack && SameCard(cards, now); };
    auto* const stays = SameCard(then.ClassAndInPlayCardList, now);
    if (SameCard(then.CemeteryList, now) && !byChance(then.PredictionCemeteryRandomCards))
        return mark(ForecastIcon::Death);
    if (SameCard(then.BanishList, now)) {
        if (!stays && !byChance(then.PredictionBanishRandomCards)) mark(ForecastIcon::Banish);
        return;
    }
    if (!stays || byChance(then.PredictionDamageRandomCards)) return;
    if (stays->IsDead()) return mark(ForecastIcon::Death);
    // The number is the loss of life: from 5 to 2 it is 3.
    if (stays->HasMoreDamageThan(now)) mark(ForecastIcon::Damage, now.Life() - stays->Life());
}
// sure: the battle after the move, without random effects; possible: with all of them. An attack is only tried with all
// of them, so it is passed as `sure`, and `possible` is null.
void MarkCards(const Battle& now, const Battle& sure, const Battle* possible, Forecast& forecast) {
    for (bool const isPlayer : {true, false}) {
        auto const &then = sure.GetBattlePlayer(isPlayer),
                   &other = possible ? possible->GetBattlePlayer(isPlayer) : then;
        CardList const warned = WarnedCards(then), warnedToo = possible ? WarnedCards(other) : CardList();
        forecast.IsRandom |= UsesChance(then) || UsesChance(other);
        // Goes through the real cards, so a card that exists only in a copy gets no mark. Fates
        // come from `sure` alone; `possible` adds only warnings and IsRandom. A card can get both
        // a warning and a fate.
        for (auto& card : now.GetBattlePlayer(isPlayer).ClassAndInPlayCardList) {
            if (SameCard(warned, card) || SameCard(warnedToo, card))
                forecast.Marks.push_back({card, ForecastIcon::Random});
            MarkFate(card, then, !possible, forecast);
        }
    }
}
// A copy of the battle whose context shows, logs and records nothing.
struct Trial {
    Trial(const BattleState& real, SimulationSelection selection) : state(real, silent) {
        state->Selection = selection;
        // Clears the flags of skills used earlier, so that a flag found set after the trial stems
        // from the move itself.
        for (auto* side : {state->BattlePlayer.Get(), state->BattleEnemy.Get()})
            EachForecastCard(*side, [](BattleCardBase& card) {
                for (auto& skill : card.Skills()) skill.Used = skill.UsedRandom = false;
            });
    }
    // Must stay above `state`: members are built in this order, and the constructor of `state`
    // takes the context.
    IBattleContext silent;
    BattleState state;
};
CardList Twins(const BattleState& copy, const CardList& cards) {
    CardList twins;
    for (auto& card : cards) twins.Add(copy.Twin(card));
    return twins;
}
}  // namespace

Forecast Prediction::OfMove(const BattleState& real, const Move& move) {
    Trial all(real, SimulationSelection::All), none(real, SimulationSelection::None);
    // The move runs once on each copy, so it must find its cards through the copy that it is
    // given.
    for (auto* trial : {&all, &none}) PlayToEnd(move(trial->state));
    Forecast forecast;
    MarkCards(*real, *none.state, &*all.state, forecast);
    return forecast;
}
Forecast Prediction::OfAttack(const BattleState& real, Card& attacker, Card& target) {
    Trial all(real, SimulationSelection::All);
    auto& twin = all.state.Twin(attacker);
    PlayToEnd(ActionProcessor(twin.Self()).Attack(twin, all.state.Twin(target)));
    Forecast forecast;
    MarkCards(*real, *all.state, nullptr, forecast);
    return forecast;
}

// ---- icons
void Prediction::Clear() {
    // Does nothing if no icons are shown, so repeated calls are harmless. Which cards have icons
    // isn't stored, so each icon name is tried on each view in the zones below.
    if (!std::exchange(isShown_, false)) return;
    _vfxMgr.RegisterSequentialVfx(HideForecastRandomSkillUseMessageVfx(battle_));
    auto const& state = battle_.GetBattle();
    for (auto const* zone : {&state.BattlePlayer->ClassAndInPlayCardList, &state.BattlePlayer->HandCardList,
                             &state.BattleEnemy->ClassAndInPlayCardList})
        for (auto& card : *zone)
            if (auto* const view = battle_.FindCardView(card))
                for (auto const* name : ForecastIconNames) view->DestroyChild(name);
}
void Prediction::Show(const Forecast& forecast) {
    Clear();
    isShown_ = true;
    Parallel all;
    if (forecast.IsRandom) all.Add(ForecastRandomSkillUseMessageVfx(battle_));
    for (auto const& mark : forecast.Marks)
        if (auto* const view = battle_.FindCardView(*mark.Card))
            all.Add(ForecastIconAttachVfx(*view, mark.Icon, mark.Damage));
    _vfxMgr.RegisterSequentialVfx(std::move(all));
}
void Prediction::ShowMove(const Move& move) { Show(OfMove(battle_.State(), move)); }

// The targets are copied into the function, but the acting card is held by reference and must live
// as long as the function. Twins are looked up inside, since OfMove calls it with two different
// copies.
static Prediction::Move PlayOf(BattleCardBase& acting, const CardList& targets, bool isEvolve) {
    return [&acting, targets, isEvolve](const BattleState& copy) {
        auto& card = copy.Twin(acting);
        ActionProcessor actions(card.Self());
        return isEvolve ? actions.Evolution(card, Twins(copy, targets)) : actions.PlayCard(card, Twins(copy, targets));
    };
}
void Prediction::Play(Card& card) {
    if (IsEnabled() && !CheckWhenPlaySelectTargetSkillCondition(card.Skills())) ShowMove(PlayOf(card, {}, false));
}
void Prediction::Evolve(Card& card) {
    if (IsEnabled() && !HasEvolutionSkillWithSelection(card.EvolveSkills)) ShowMove(PlayOf(card, {}, true));
}
void Prediction::SkillSelect(Card& acting, const CardList& chosen, Card& target, bool isEvolve) {
    if (!IsEnabled()) return;
    // With A and B chosen and the player aiming at C, the forecast uses A, B, C in this order.
    CardList targets = chosen;
    targets.Add(target);
    ShowMove(PlayOf(acting, targets, isEvolve));
}
void Prediction::Attack(Card& attacker, Card& target) {
    if (IsEnabled()) Show(OfAttack(battle_.State(), attacker, target));
}
void Prediction::TurnEnd() {
    if (!IsEnabled()) return;
    ShowMove([](const BattleState& copy) {
        SkillProcessor queue(*copy);
        auto& side = copy->TurnPlayer();
        GetTurnEndSkillProcess(side, queue);
        return queue.Process(side);
    });
}
// Empties the queue without touching icons that are already on cards. With the flag reset, Clear
// does nothing until the next Show.
void Prediction::Dispose() {
    _vfxMgr.Dispose();
    _vfxMgr.Clear();
    isShown_ = false;
}
}  // namespace battle
