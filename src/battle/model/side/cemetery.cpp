// The cemetery: the number of cards that skills can spend, and spells, which go there without entering play.
#include <algorithm>
#include <stdexcept>

#include "battle/moves/card_movements.h"
#include "battle/moves/short.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
// Takes cards from the front of the cemetery, where the oldest are. The callers must make sure
// that count isn't above the number of cards there; 0 or less moves nothing.
static void SpendOldest(BattlePlayerBase& side, int count) {
    for (; count > 0; --count) {
        auto& card = side.CemeteryList[0];
        side.CemeteryList.Remove(card);
        side.NecromanceZoneList.Add(card);
    }
}
static void ShowCemetery(BattlePlayerBase& side) {
    side.GetBattle().context->VfxCreator(side).UpdateStatusPanel(side);
    UpdateHandCardsPlayability(side);
}

// Pays with cards or fails without changing anything. With 5 cards and num 4, one card stays, the
// turn's count rises by 1 and the game's by 4. A num of 0 or less costs nothing but still counts
// as one use in this turn.
bool CemeteryConsumption(BattlePlayerBase& side, int num, BattleCardBase& necromanceCard, SkillProcessor& queue) {
    num = std::max(num, 0);
    if (side.CemeteryList.Count() < num) return false;
    SpendOldest(side, num);
    ++side.TurnNecromanceCount;
    side.GameNecromanceCount += num;
    // The counters and zones are up to date before the event and the skills run, so these see the
    // state after payment.
    Events(side).OnNecromance(side, necromanceCard, queue, num);
    Necromance(side, necromanceCard, queue, num);
    ShowCemetery(side);
    return true;
}
// Moves up to gainCount cards out of the cemetery. It doesn't fail if there are too few: 5 asked
// with 3 there moves 3. The necromance counters stay as they are.
Vfx GainCemetery(BattlePlayerBase& side, int gainCount) {
    SpendOldest(side, std::min(gainCount, side.CemeteryList.Count()));
    ShowCemetery(side);
    return Events(side).OnAddCemeteryAfterEvent(side);
}
Vfx DummyCardToCemetery(BattlePlayerBase& side, BattleCardBase& card, SkillBase* skill) {
    // This event comes before the card is added, the one below after it.
    Events(side).OnAddCemeteryEvent(side, card, CEMETERY_TYPE::NORMAL, false, skill);
    side.CemeteryList.Add(card);
    ShowCemetery(side);
    return Events(side).OnAddCemeteryAfterEvent(side);
}
// Replaces all cards by placeholders, so that the count stays the same.
Vfx ClearDestroyedCardList(BattlePlayerBase& side, SkillBase* skill) {
    // Only the cemetery's cards are replaced. With 4 there and 3 in the necromance zone, 7 go to
    // BlackHole and 4 placeholders come back. The count must be taken before the zones are
    // cleared.
    int const count = side.CemeteryList.Count();
    CardZone* const zones[] = {&side.CemeteryList, &side.NecromanceZoneList};
    // Both events are sent before a card moves, so listeners still find the zones filled.
    for (auto* zone : zones) Events(side).OnAddBlackHole(side, *zone, skill);
    for (auto* zone : zones) {
        for (auto& card : *zone) side.BlackHole.Add(card);
        zone->Clear();
    }
    side.DestroyedWhenDestroyCards.Clear();
    Parallel all;
    for (int i = 0; i < count; ++i) all.Add(DummyCardToCemetery(side, side.GetBattle().GetDummyInstance(), skill));
    return all;
}

// ---- spells: leave the hand when played, and enter the cemetery after their skills
Vfx RemoveSpellCardFromHand(BattleCardBase& card) {
    auto& side = card.Self();
    // Throws before the event and the removal, so a wrong call changes nothing.
    if (!side.HandCardList.Has(card)) throw std::invalid_argument("Target card was not found in hand cards.");
    Events(side).OnSpellPlayEvent(side, card);
    side.HandCardList.Remove(card);
    return {};
}
Vfx AddSpellCardToCemetery(BattleCardBase& card) {
    auto& side = card.Self();
    auto& context = *side.GetBattle().context;
    // A card that is already there isn't added twice and sends no second event.
    if (side.CemeteryList.Has(card)) return {};
    side.CemeteryList.Add(card);
    // The effect of the event is played now; the caller gets only the unloading of the card's
    // view.
    context.PlayNow(Events(side).OnAddCemeteryAfterEvent(side));
    ShowCemetery(side);
    return context.View(card).UnloadResource();
}
}  // namespace battle
