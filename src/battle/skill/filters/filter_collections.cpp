// Runs the filter steps of a condition, a target or a variable.
#include <algorithm>
#include <climits>

#include "battle/rule_types.h"
#include "battle/skill/filters/filter_rows.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Only the opponent's client knows the order of their hidden cards. A spectator's client may receive that order, but
// must apply the same rules as the lower player's client.
bool IsOtherSideHidden(const SkillFilterVariable& call) {
    // The player's own cards are never hidden from this client.
    if (call.Self.IsPlayer) return false;
    auto& battle = call.Self.GetBattle();
    // IsWatchBattle is tested first, so a spectator counts as not knowing the cards even when the
    // second generator is there too.
    return battle.XorShiftRandom(true) && (battle.IsWatchBattle || !battle.XorShiftRandom(false));
}

bool IsPrivateCard(const SkillFilterCollectionBase& c, const SkillFilterVariable& call, const CardList& cards) {
    if (!IsOtherSideHidden(call)) return false;
    // Reads the row without a test, so the caller must have checked TargetFilter. These targets
    // and filters are answered from the real cards even on the hidden side.
    if (c.TargetFilter.row->isShown || c.HasCardFilter(fusion_ingrediented_card_list) ||
        c.HasCardFilter(self_skill_drew_card) || (c.TargetFilter.Is(self) && c.HasCardFilter(life)))
        return false;
    // One visible card is enough to make the whole list public. A card in the deck is not visible,
    // and a card in the hand is visible just if it is among LeftCards. Two hand cards and one on
    // the board give a count of 1, so not private. An empty list counts as private.
    return !cards.CountOf([&](const BattleCardBase& card) {
        return !card.IsInDeck() && (!card.IsInHand() || call.CheckerOption.LeftCards.Has(card));
    });
}

// For each last target, picks one card that costs more.
void OverCostFromLastTarget(const SkillFilterVariable& call, const Players& players, CardList& cards) {
    auto& battle = call.Self.GetBattle();
    CardList keys, picks;
    for (auto* player : players) keys.AddAll(player->GetLastTargetCardsList(0));
    // Sorting by Index gives the candidates a fixed order, so that a drawn position stands for the
    // same card whatever order the earlier steps left.
    cards.Sort([](const BattleCardBase& a, const BattleCardBase& b) { return a.Index < b.Index; });
    if (call.Skill) call.Skill->KeyDestroyedCard.Clear();
    for (auto& key : keys) {
        // Works on a copy, since the cards dropped for this key may still suit the next one.
        CardList eligible = cards;
        eligible.Keep([&](const BattleCardBase& card) { return card.Cost() > key.Cost(); });
        // A key without a dearer card is not recorded, so KeyDestroyedCard gets one key for each
        // pick. With last targets of cost 2 and 5 and candidates of cost 3 and 4, the first key
        // gets a card and the second is passed over.
        if (eligible.Empty()) continue;
        if (call.Skill) call.Skill->KeyDestroyedCard.Add(key);
        // Without random draws it takes the eligible card with the lowest Index and uses no random
        // number.
        auto& pick = eligible[battle.IsRandomDraw ? battle.StableRandom(eligible.Count()) : 0];
        picks.Add(pick);
        // Taken out of the candidates so that no later key can pick it again.
        cards.Remove(pick);
    }
    cards = std::move(picks);
}
// Picks the oldest card on the board. The leader comes last.
void InOrderFromOldest(const SkillFilterVariable& call, const Players& players, CardList& cards) {
    if (call.Skill) {
        // Keeps the full list of candidates on the skill before it shrinks to one card.
        call.Skill->OldTargets.Clear();
        for (auto& card : cards) call.Skill->OldTargets.Add(card);
    }
    // Targets already fixed by the caller replace the candidates outright, without a look at the
    // board.
    if (!call.CheckerOption.NextTargetCards.Empty()) {
        cards = call.CheckerOption.NextTargetCards;
        return;
    }
    CardList const from = std::move(cards);
    cards = {};
    // The side of the first card decides for the whole list. With no cards, or a side that is not
    // among the players, the result stays empty.
    auto const* player = from.Empty() ? nullptr : players.OnSide(from[0].IsPlayer());
    if (!player) return;
    BattleCardBase* leader = nullptr;
    for (auto& card : from) {
        // Must come before the next test, because ClassAndInPlayCardList holds the leader too and
        // would return it as an ordinary card.
        if (&card == &player->Class())
            leader = &card;
        else if (player->ClassAndInPlayCardList.Has(card))
            return cards.Add(card);
    }
    if (leader) cards.Add(*leader);
}

int Fold(ContentKeyword calc, const std::vector<int>& values) {
    // Reads through the iterator at once, so values must not be empty.
    // VariableSkillFilterCollection::Filtering checks that first.
    if (calc == max) return *std::ranges::max_element(values);
    if (calc == min) return *std::ranges::min_element(values);
    // Adds as unsigned, where overflow wraps around; with int it would be undefined.
    std::uint32_t total = 0;
    for (int const value : values) total += std::uint32_t(value);
    return int(total);
}
// For one number, max, min and sum change nothing.
int CalcOne(ContentKeyword calc, int value) {
    // Integer division drops the rest, and the remainder adds it back for rounding up: 7 gives 3
    // or 4, and 6 gives 3 both ways.
    return calc == half_round_down ? value / 2 : calc == half_round_up ? value / 2 + value % 2 : value;
}
// These words can be answered from the first card alone; max, min and sum need the values of all
// cards.
bool IsOfOne(ContentKeyword calc) { return calc == none || calc == half_round_down || calc == half_round_up; }
template <class Key>
int CountDistinct(const CardList& cards, Key&& keys) {
    // A card may add several values or none. Sorting comes first because std::unique drops just
    // neighbours that are equal: 3, 1, 3 becomes 1, 3, 3 and counts as 2.
    std::vector<int> all;
    for (auto& card : cards) keys(card, all);
    std::ranges::sort(all);
    return int(std::unique(all.begin(), all.end()) - all.begin());
}
int CountCards(ContentKeyword word, const CardList& cards) {
    if (word == unique_base_cost_count)
        return CountDistinct(cards,
                             [](const BattleCardBase& c, std::vector<int>& all) { all.push_back(c.BaseCost()); });
    if (word == unique_tribe_count)
        return CountDistinct(cards, [](const BattleCardBase& c, std::vector<int>& all) {
            // A card with two tribes adds both. TribeAll means having no tribe, so it is not
            // counted as one.
            for (int const tribe : c.Tribe())
                if (tribe != TribeAll) all.push_back(tribe);
        });
    return cards.Count();
}
}  // namespace

SkillFilterVariable::SkillFilterVariable(SkillBase& skill, const SkillConditionCheckerOption& checkerOption,
                                         bool isPrePlay)
    : SkillFilterVariable(skill.Self(), *skill.OwnerCard, checkerOption, &skill, isPrePlay) {}

const OptionVariables& SkillFilterVariable::SetupOptionValue() const {
    // The values are taken once and kept. Later changes on the board don't show, so each new
    // moment needs a new SkillFilterVariable.
    if (variables_) return *variables_;
    auto& v = variables_.emplace();
    auto set = [&](OptionVariable name, int value) { v[std::size_t(name)] = value; };
    auto const units = [](const BattlePlayerBase& side) {
        int count = 0;
        for (auto& card : side.ClassAndInPlayCardList) count += card.IsUnit();
        return count;
    };
    // The in-play counts below subtract 1 for the leader, so a list of 4 gives 3.
    auto const& opponent = Self.Opponent();
    using enum OptionVariable;
    set(PLAY_COUNT, Self.GetCurrentTurnPlayCount());
    set(HAND_COUNT, Self.HandCardList.Count());
    set(HAND_SPACE_COUNT, BattlePlayerBase::MAX_NUM_HAND_CARDS - Self.HandCardList.Count());
    set(CHANT_COUNT, OwnerCard.ChantCount());
    set(CHARGE_COUNT, OwnerCard.SpellChargeCount);
    set(INPLAY_ME_COUNT, Self.ClassAndInPlayCardList.Count() - 1);
    set(INPLAY_OP_COUNT, opponent.ClassAndInPlayCardList.Count() - 1);
    set(INPLAY_UNIT_ME_COUNT, units(Self));
    set(INPLAY_UNIT_OP_COUNT, units(opponent));
    set(CLASS_ME_LIFE, Self.Class().Life());
    set(CLASS_OP_LIFE, opponent.Class().Life());
    set(ADD_CHARGE_COUNT, CheckerOption.AddChargeCount);
    set(ADD_ODD_CHARGE_COUNT, CheckerOption.AddOddChargeCount);
    set(ADD_EVEN_CHARGE_COUNT, CheckerOption.AddEvenChargeCount);
    return v;
}

BattlePlayerBase* Players::OnSide(bool isPlayer) const {
    for (auto* player : *this)
        if (player->IsPlayer == isPlayer) return player;
    // InOrderFromOldest relies on this null to end with no target.
    return nullptr;
}
Players Filtering(BattlePlayerFilter filter, BattlePlayerBase& self) {
    Players players;
    // Self is added first, and GetBattlePlayer counts on that order for Both. Unset and Null add
    // nobody.
    if (filter == BattlePlayerFilter::Self || filter == BattlePlayerFilter::Both) players.Add(self);
    if (filter == BattlePlayerFilter::Opponent || filter == BattlePlayerFilter::Both) players.Add(self.Opponent());
    return players;
}

bool SkillFilterCollectionBase::HasCardFilter(ContentKeyword word) const {
    return std::ranges::any_of(CardFilterList, [&](auto& filter) { return filter.Is(word); });
}
void SkillFilterCollectionBase::FilteringBase(const SkillFilterVariable& call, bool isSkipPrivateCheck, CardList& out,
                                              bool isVariable) const {
    bool const hasPlayer = BattlePlayerFilter != battle::BattlePlayerFilter::Unset;
    // Must come before IsPrivateCard, which reads the target's row.
    if (!TargetFilter) return;
    TargetFilter.Filtering(call, battle::Filtering(BattlePlayerFilter, call.Self), out);
    bool const isShown = isVariable && call.CheckerOption.IsSkipPrivateCardCheck;
    // Leaves the cards of the target step in out, neither filtered nor selected. A condition on
    // hidden cards thus holds as soon as there is a candidate. isSkipPrivateCheck takes the same
    // way out; a variable can be kept from it by its option.
    if (hasPlayer && (isSkipPrivateCheck || (!isShown && IsPrivateCard(*this, call, out)))) return;
    for (auto const& filter : CardFilterList) filter.Filtering(call, out);
    // Comes last, because it must choose among the cards that passed the filters.
    SelectFilter.Filtering(call, out);
}

void ApplySkillTargetFilterCollection::CustomSelect(const SkillFilterVariable& call, const Players& players,
                                                    CardList& cards) const {
    for (auto const word : ApplyCustomSelectFilterList) {
        // Anything but this word means oldest first, so the list must hold no third word.
        // SetupSkillTargetOld sees to that.
        if (word == over_cost_from_last_target)
            OverCostFromLastTarget(call, players, cards);
        else
            InOrderFromOldest(call, players, cards);
    }
}
void ApplySkillTargetFilterCollection::Narrow(const SkillFilterVariable& call, const Players& players,
                                              CardList& cards) const {
    // The order matters: the custom select picks among filtered cards, and the exclusions come
    // after it, so an excluded pick is not replaced by another card.
    for (auto const& filter : CardFilterList) filter.Filtering(call, cards);
    CustomSelect(call, players, cards);
    if (ApplyExclutionFilterList.empty()) return;
    // In an exclusion, me and op are seen from the side of the owner card, even if call.Self is
    // the other player.
    SkillFilterVariable const owners(*call.OwnerCard.SelfBattlePlayer, call.OwnerCard, call.CheckerOption, call.Skill,
                                     call.IsPrePlay);
    for (auto const& exclusion : ApplyExclutionFilterList)
        for (auto& card : exclusion.Filtering(owners)) cards.Remove(card);
}
CardList ApplySkillTargetFilterCollection::Filtering(const SkillFilterVariable& call) const {
    CardList cards;
    for (auto const& piece : ApplyAndFilter) {
        // Each piece is a collection without pieces of its own, so this call takes the path below
        // the loop.
        auto found = piece.Filtering(call);
        // Filtering doesn't apply SelectFilter itself, so each piece's choice is made here, before
        // the lists are joined.
        piece.SelectFilter.Filtering(call, found);
        // The pieces form a union without repeats: A, B and B, C give A, B, C.
        for (auto& card : found) cards.AddDistinct(card);
    }
    // Once there are pieces, this collection's own player, target and card filters are not used.
    if (!ApplyAndFilter.empty() || !TargetFilter) return cards;
    auto const players = battle::Filtering(BattlePlayerFilter, call.Self);
    TargetFilter.Filtering(call, players, cards);
    bool const isFresh = TargetFilter.Is(in_hand) || TargetFilter.Is(return_card) || TargetFilter.Is(token_draw_card);
    // For cards that just came to a hidden hand, the list is returned as found, since their
    // properties are not known here.
    if (!isFresh || !IsOtherSideHidden(call)) Narrow(call, players, cards);
    return cards;
}
bool ApplySkillTargetFilterCollection::SimpleFiltering(BattleCardBase& card, const SkillFilterVariable& call) const {
    CardList cards{&card};
    // Tests the filters, custom selects and exclusions, but not whether the target word would find
    // the card. With a skill in the call, a custom select still writes its lists on that skill.
    Narrow(call, battle::Filtering(BattlePlayerFilter, call.Self), cards);
    return !cards.Empty();
}
bool ApplySkillTargetFilterCollection::IsExcludeSelectCard() const {
    return std::ranges::any_of(ApplyAndFilter, [](auto& piece) { return piece.TargetFilter.Is(selected_cards); });
}

BattlePlayerBase* VariableSkillFilterCollection::GetBattlePlayer(const SkillFilterVariable& call) const {
    auto const players = battle::Filtering(BattlePlayerFilter, call.Self);
    // For Both this is call.Self, which stands first.
    return players.count ? players.side[0] : nullptr;
}
int VariableSkillFilterCollection::Filtering(const SkillFilterVariable& call) const {
    auto const limited = [&](int n) { return LimitUpperCount ? std::min(n, *LimitUpperCount) : n; };
    // An environmental value comes from the player and needs no cards, unless a card count is
    // asked for, which goes first.
    auto* const player = EnvCountFilter && CardCountFilter == none ? GetBattlePlayer(call) : nullptr;
    CardList cards;
    // With a player the cards are not read afterwards. A random selection still runs, because it
    // uses up random numbers that both clients must draw alike.
    if (!player || SelectFilter.IsRandom()) FilteringBase(call, false, cards, true);
    if (CardCountFilter != none) {
        // No cards count as 0 here, while a value taken from no cards is Or or -1.
        if (cards.Empty()) return 0;
        int const n = limited(CountCards(CardCountFilter, cards));
        // A card count is limited before it is halved: 7 cards with a limit of 5 and
        // half_round_down give 2.
        return CalcFilter == none ? n : limited(CalcOne(CalcFilter, n));
    }
    // Here the limit comes after the halving, so a value of 7 with a limit of 5 and
    // half_round_down gives 3.
    if (player) return limited(CalcOne(CalcFilter, EnvCountFilter.Filtering(call, *player)));
    if (cards.Empty()) return Or.value_or(-1);
    if (!ParameterSelectFilter) return -1;
    if (IsOfOne(CalcFilter)) {
        auto const first = ParameterSelectFilter.First(call, cards);
        // The -1 for "no value" is returned as it is, without halving or limit.
        return first ? limited(CalcOne(CalcFilter, *first)) : -1;
    }
    std::vector<int> values;
    ParameterSelectFilter.Filtering(call, cards, values);
    return values.empty() ? -1 : limited(Fold(CalcFilter, values));
}

bool ConditionSkillFilterCollection::Filtering(const SkillFilterVariable& call,
                                               const ConditionLeaveOut& leaveOut) const {
    // Always runs every stage, even after one has failed, because both clients must use the same random numbers.
    auto const preprocesses = [&](auto&& asks) {
        // Without a skill there is nothing to ask, so this part counts as held.
        if (!call.Skill || leaveOut.Preprocesses) return true;
        for (auto& preprocess : call.Skill->ConditionCheckerList)
            if (!(leaveOut.BurialRite && preprocess.Word == burial_rite) && !asks(preprocess)) return false;
        return true;
    };
    bool variables = true;
    if (!VariableCompareFilter.empty()) {
        variables = std::ranges::all_of(VariableCompareFilter, [&](auto& compare) { return compare.Filtering(call); });
        // For this choice, a failed comparison still counts as held if the first one is about the
        // other cards in the hand and the owner's side holds any card.
        if (leaveOut.TargetAiSelect &&
            VariableCompareFilter[0].Lhs.find(ToStringCustom(hand_other_self)) != std::string::npos)
            variables |= !call.OwnerCard.SelfBattlePlayer->HandCardList.Empty();
        // Stored first on purpose: written as variables && preprocesses(...), a failed comparison
        // would skip the preprocesses. They are asked again in the next stage, where the play not
        // yet made can use its own test.
        bool const held = preprocesses([&](auto& p) { return p.IsRight(*call.Skill, call.CheckerOption); });
        variables &= held;
    }
    // Within this stage the first failure does stop the rest, so the preprocesses are not asked
    // after a failed checker.
    bool const checkers =
        std::ranges::all_of(ConditionCheckerFilterList, [&](auto& checker) { return checker.IsRight(call); }) &&
        preprocesses([&](auto& p) {
            return call.IsPrePlay ? p.IsRightPrePlay(*call.Skill, call.CheckerOption)
                                  : p.IsRight(*call.Skill, call.CheckerOption);
        });
    auto alternative = leaveOut;
    alternative.Preprocesses = true;  // these belong to the whole condition, not to its alternatives
    // One alternative is enough in each group, but each group must hold: {a|b} and {c|d} need one
    // of a and b, and one of c and d. Without groups this is true.
    bool const any = std::ranges::all_of(AnyConditionFilter, [&](auto& alternatives) {
        return std::ranges::any_of(alternatives.Filters, [&](auto& one) { return one.Filtering(call, alternative); });
    });
    bool const holds = variables && checkers && any;
    // Without a player there are no cards to look for. That is the case for an alternative that is
    // just a comparison of variables.
    if (BattlePlayerFilter == battle::BattlePlayerFilter::Unset ||
        (leaveOut.ChosenCard && TargetFilter.Is(chosen_cards)))
        return holds;
    CardList cards;
    // Runs even if holds is already false, since a random selection must use its numbers in any
    // case. So it must not move behind the && below.
    FilteringBase(call, leaveOut.TargetAiSelect, cards);
    return holds && !cards.Empty();
}
}  // namespace battle
