// Chooses the targets of a skill from the cards found. Both clients, replays and resumed battles must choose the same
// cards, so candidates are sorted by number, and each choice uses one number of the shared random generator.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;

// A random number is turned into a position in the list, so the same number gives the same card
// only if the list was put in this order first.
void SortByIndex(CardList& cards) {
    cards.Sort([](const BattleCardBase& a, const BattleCardBase& b) { return a.Index < b.Index; });
}
// The position must lie inside the list. The entry goes away, but the card itself lives on, so the
// returned reference stays valid.
BattleCardBase& Take(CardList& from, int position) {
    auto& card = from[position];
    from.RemoveAt(position);
    return card;
}
// Without IsRandomDraw the first card of the pool is taken and the generator doesn't advance.
int Draw(Battle& battle, int count) { return battle.IsRandomDraw ? battle.StableRandom(count) : 0; }

// Cards that attract skills are chosen first.
CardList Random(Battle& battle, int count, CardList from) {
    SortByIndex(from);
    // The limit is set before the list is split, so it covers both pools together and the loop
    // below can't draw from an empty one.
    count = std::min(count, from.Count());
    CardList attracting, picks;
    for (auto& card : from)
        if (card.SkillApplyInformation.Has(Ability::AttractSkillTarget)) attracting.Add(card);
    // Attracting cards leave the general pool, or they could be picked a second time once their
    // own pool is used up.
    if (!attracting.Empty()) from.Keep([&](const BattleCardBase& card) { return !attracting.Has(card); });
    for (int i = 0; i < count; ++i) {
        // With three cards, one of them attracting, and a count of 2, the first draw is from a
        // pool of 1 and the second from a pool of 2.
        auto& pool = attracting.Empty() ? from : attracting;
        picks.Add(Take(pool, Draw(battle, pool.Count())));
    }
    return picks;
}

// Each value is picked once. Cards that have transformed since count with their new value.
template <class Value>
CardList NoDuplication(int count, CardList from, Value&& value, auto&& draw) {
    SortByIndex(from);
    CardList picks;
    // The result can be shorter than the count: costs 1, 1, 1 with a count of 2 give one card,
    // because the first pick removes the other two.
    for (count = std::min(count, from.Count()); count > 0 && !from.Empty(); --count) {
        auto& pick = Take(from, draw(from.Count()));
        picks.Add(pick);
        int const taken = value(pick);
        from.Keep([&](BattleCardBase& card) { return value(card.FinalCard()) != taken; });
    }
    return picks;
}
int BaseCardIdOf(const BattleCardBase& card) { return card.BaseCardId(); }

// Trials use no random numbers. They take the first candidates that have different printed values.
CardList InForecast(const Battle& battle, ContentKeyword word, int count, CardList from) {
    if (word == random_count) {
        // Without a selection mode, a trial finds no targets for random_count. Modes other than
        // None and Random keep the whole list and ignore the count.
        if (battle.Selection == SimulationSelection::None) from.Clear();
        if (battle.Selection == SimulationSelection::Random) from.Cut(count);
        return from;
    }
    bool const byCost = word == cost_no_duplication_random_count;
    auto const value = [&](const BattleCardBase& card) {
        return byCost ? card.BaseParameter->Cost : card.BaseParameter->BaseCardId;
    };
    CardList picks;
    for (; count > 0 && !from.Empty(); --count) {
        // With costs 2, 2, 3 and a count of 2, the first card is taken, the second is dropped for
        // its equal cost, and the third is taken.
        int const taken = value(from[0]);
        picks.Add(from[0]);
        from.Keep([&](BattleCardBase& card) { return value(card.FinalCard()) != taken; });
    }
    return picks;
}

// Evaluates the filter on a list of one card. A card that yields no number counts as 0, so such
// cards are equal to each other.
int FirstOf(const ParameterFilter& filter, const SkillFilterVariable& call, BattleCardBase& card) {
    return filter.First(call, CardList{&card}).value_or(0);
}
// Takes the best value first, chooses at random among equal cards, and takes no value twice.
CardList InOrder(const SelectOrder& f, const SkillFilterVariable& call, int count, CardList from) {
    auto& battle = call.Self.GetBattle();
    SortByIndex(from);
    CardList picks;
    while (picks.Count() < count && !from.Empty()) {
        std::optional<int> best;
        for (auto& card : from) {
            int const value = FirstOf(f.Sort, call, card);
            if (!best || (f.IsAscending ? value < *best : value > *best)) best = value;
        }
        CardList tier = from;
        tier.Keep([&](BattleCardBase& card) { return FirstOf(f.Sort, call, card) == *best; });
        while (!tier.Empty() && picks.Count() < count) {
            auto& pick = Take(tier, Draw(battle, tier.Count()));
            picks.Add(pick);
            // Removed by itself because the test below looks at the final form of a card, whose
            // value may differ from the one taken.
            from.Remove(pick);
            int const taken = FirstOf(f.Duplication, call, pick);
            auto const differs = [&](BattleCardBase& card) {
                return FirstOf(f.Duplication, call, card.FinalCard()) != taken;
            };
            // Both lists must shrink together. A card left in only one of them could bring a value
            // back that was already taken.
            from.Keep(differs);
            tier.Keep(differs);
        }
    }
    return picks;
}

// Draws until a card fails the test. That card is included.
CardList UntilOneFails(const SelectFilter& f, const SkillFilterVariable& call, CardList from) {
    auto& player = *call.OwnerCard.SelfBattlePlayer;
    auto& battle = player.GetBattle();
    CardList picks;
    // Goes up after a card that passes, so the card that fails is included. If the cards run out
    // first, it is one more than the picks: two passing cards in a list of two give 3.
    int count = 1;
    SkillFilterVariable const stop(player, player.Class(), call.CheckerOption);
    auto const isHandFull = [&] {
        // The picks are still outside the hand while choosing, so they are added to its size.
        return player.HandCardList.Count() + picks.Count() >= BattlePlayerBase::MAX_NUM_HAND_CARDS;
    };
    SortByIndex(from);
    while (!from.Empty() && !isHandFull()) {
        auto& card = Take(from, Draw(battle, from.Count()));
        picks.Add(card);
        if (!f.Until->SimpleFiltering(card, stop) || isHandFull()) break;
        ++count;
    }
    // CalcCount returns this number for random_count_until, so it is right only after the choice
    // was made.
    if (call.Skill) call.Skill->SelectCount = count;
    return picks;
}

// Keeps `rest` copies of each card and picks the others.
CardList EachSameBaseCardId(const SkillFilterVariable& call, int rest, const CardList& from) {
    auto& battle = call.Self.GetBattle();
    CardList picks;
    std::vector<int> seen;
    for (auto& first : from) {
        int const id = first.BaseCardId();
        if (std::ranges::find(seen, id) != seen.end()) continue;
        seen.push_back(id);
        // With `rest` 1 and three copies, two are drawn, from pools of 3 and then 2. A single copy
        // stays. A negative `rest` counts as 0, so each copy is picked.
        CardList same = from;
        same.Keep([&](const BattleCardBase& card) { return card.BaseCardId() == id; });
        while (same.Count() > std::max(rest, 0)) picks.Add(Take(same, battle.StableRandom(same.Count())));
    }
    if (call.Skill) call.Skill->SelectCount += picks.Count();
    return picks;
}
}  // namespace

CardList RandomSelect(int count, CardList cards, Battle& battle) {
    SortByIndex(cards);
    // Virtual battles leave no trace. The number written is that of the candidates, before the
    // first draw.
    if (!battle.IsVirtualBattle) battle.context->Trace("drawDeck " + std::to_string(cards.Count()));
    CardList picks;
    for (count = std::min(count, cards.Count()); count > 0; --count)
        picks.Add(Take(cards, battle.StableRandom(cards.Count())));
    return picks;
}
std::vector<int> RandomSelect(int count, std::vector<int> from, bool isDistinct, Battle& battle) {
    std::vector<int> picks;
    // Distinct refers to positions, not values: 7, 7, 9 can give 7 twice. Without it, a position
    // can be drawn again and the count may exceed the size of the list.
    if (isDistinct) count = std::min(count, int(from.size()));
    for (; count > 0 && !from.empty(); --count) {
        auto const at = from.begin() + battle.StableRandom(int(from.size()));
        picks.push_back(*at);
        if (isDistinct) from.erase(at);
    }
    return picks;
}

// Lists the words whose branch in Filtering uses the random generator. A new random word must be
// added here too.
bool SelectFilter::IsRandom() const {
    return Is(random_count) || Is(random_count_until) || Is(id_no_duplication_random_count) ||
           Is(no_duplication_random_count_in_order) || Is(cost_no_duplication_random_count) ||
           Is(each_same_base_card_id_count_until);
}
// For select_index the count expression holds a position, so the number of cards is 1. The two
// words that read SelectCount get their number from Filtering or CountOfPeer, which must run
// first.
int SelectFilter::CalcCount(const SkillFilterVariable& call) const {
    switch (word) {
        case all:
        case none:
        case limit_upper_count_from_oldest:
        case limit_upper_count_from_newest:
            return -1;
        case select_index:
        case select_cardlist:
            return 1;
        case random_count_until:
        case each_same_base_card_id_count_until:
            return call.Skill ? call.Skill->SelectCount : 0;
        default:
            return Count.Evaluate(call);
    }
}
void SelectFilter::CountOfPeer(SkillBase& skill, const CardList& targets) const {
    auto& battle = skill.GetBattle();
    if (!battle.IsNetworkBattle || skill.OwnerCard->IsPlayer()) return;
    if (Is(each_same_base_card_id_count_until)) skill.SelectCount = targets.Count();
    if (!Is(random_count_until)) return;
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    auto const& side = apply.BattlePlayerFilter == BattlePlayerFilter::Self ? skill.Self() : skill.Opponent();
    auto const unapproved = battle.context->UnapprovedCards();
    // Gives the number that UntilOneFails would have stored: two cards received and the deck ran
    // short gives 3. No card and an empty deck gives 1.
    skill.SelectCount = targets.Empty() && side.DeckCardList.Empty()
                            ? 1
                            : targets.Count() + int(std::ranges::count(unapproved, DECK_RAN_SHORT) > 0);
}
void SelectFilter::Filtering(const SkillFilterVariable& call, CardList& cards) const {
    auto& battle = call.Self.GetBattle();
    auto const draw = [&](int n) { return Draw(battle, n); };
    // Just these three words have a rule for trials. The others run through the switch below in
    // trials too.
    if (battle.IsForecast &&
        (Is(random_count) || Is(id_no_duplication_random_count) || Is(cost_no_duplication_random_count))) {
        cards = InForecast(battle, word, Count.Evaluate(call), std::move(cards));
        return;
    }
    switch (word) {
        case none:
            cards.Clear();
            break;
        case random_count:
            cards = Random(battle, Count.Evaluate(call), std::move(cards));
            break;
        case id_no_duplication_random_count:
            cards = NoDuplication(Count.Evaluate(call), std::move(cards), BaseCardIdOf, draw);
            break;
        case cost_no_duplication_random_count:
            cards = NoDuplication(
                Count.Evaluate(call), std::move(cards), [](const BattleCardBase& card) { return card.Cost(); }, draw);
            break;
        case no_duplication_random_count_in_order:
            cards = InOrder(*Order, call, Count.Evaluate(call), std::move(cards));
            break;
        case random_count_until:
            cards = UntilOneFails(*this, call, std::move(cards));
            break;
        case each_same_base_card_id_count_until:
            cards = EachSameBaseCardId(call, Count.Evaluate(call), cards);
            break;
        case select_index: {  // the card that the player chose at this position
            auto const& selected = call.CheckerOption.SelectedCards;
            int const index = Count.Evaluate(call);
            // A position outside the selection gives no card, and so does a selected card that
            // isn't among the candidates.
            auto* card = index >= 0 && index < int(selected.size()) ? selected[std::size_t(index)].SelectCard : nullptr;
            cards = card && cards.Has(*card) ? CardList{card} : CardList();
            break;
        }
        case select_cardlist:
            KeepIndex(Count.Evaluate(call), cards);
            break;
        case limit_upper_count_from_oldest:
            cards.Cut(Count.Evaluate(call));
            break;
        case limit_upper_count_from_newest:
            // Drops cards from the front until the count is left: five cards and a count of 2 lose
            // the first three. A negative count counts as 0 and empties the list.
            for (int more = cards.Count() - std::max(Count.Evaluate(call), 0); more > 0; --more) cards.RemoveAt(0);
            break;
        default:
            break;  // all cards, or the player's choice
    }
}
}  // namespace battle
