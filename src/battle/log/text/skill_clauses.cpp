// Numbers, durations and descriptions of cards.
#include "battle/log/text/attach_skill_clauses.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using enum ContentKeyword;
using Builder = BattleLogTextBuilderAttachSkill;

// ---- reading declarations
std::string_view VariableOf(const SkillVariableComareFilter& comparison) {
    // Strips braces from both ends, so "{me.hand.count}" becomes "me.hand.count"; text made only
    // of braces ends up empty. The result is a view into the comparison and must not outlive it.
    std::string_view text = comparison.Lhs;
    while (text.starts_with('{') || text.starts_with('}')) text.remove_prefix(1);
    while (text.ends_with('}') || text.ends_with('{')) text.remove_suffix(1);
    return text;
}
// Parses the variable anew on each call and returns the collection by value. Callers that keep a
// pointer from FindFilter or FindIdFilter must therefore hold the collection in a local variable
// first.
VariableSkillFilterCollection CollectionOf(const SkillVariableComareFilter& comparison) {
    VariableSkillFilterCollection collection;
    SkillTextProblems known;  // ignored, because they were already logged
    SetupVariable(collection, VariableOf(comparison), known);
    return collection;
}
// Returns the first match as a pointer into the collection's own list, so it is valid only as long
// as that list is unchanged.
const CardFilter* FindFilter(const SkillFilterCollectionBase& collection, ContentKeyword word) {
    for (auto const& filter : collection.CardFilterList)
        if (filter.Is(word)) return &filter;
    return nullptr;
}
bool IsIdFilter(const CardFilter& filter) { return filter.Is(id) || filter.Is(base_card_id); }
const CardFilter* FindIdFilter(const SkillFilterCollectionBase& collection) {
    auto const found = std::ranges::find_if(collection.CardFilterList, IsIdFilter);
    return found == collection.CardFilterList.end() ? nullptr : &*found;
}
std::int64_t FirstId(const CardFilter& filter) {
    std::string_view const text = filter.ValueStr;
    // Only the number before the first ':' or '|' is read: "12:34" gives 12. Without a separator
    // the whole text is used, and text that is no number gives 0.
    return WholeNumber(text.substr(0, text.find_first_of(":|")));
}
const ConditionChecker* Builder::Checker(ContentKeyword word) const {
    for (auto const& checker : Condition().ConditionCheckerFilterList)
        if (checker.Is(word)) return &checker;
    return nullptr;
}
std::string Builder::CardNameOf(std::int64_t cardId) const {
    auto const* card = skill.GetBattle().Master->GetCardParameterFromId(int(cardId));
    // An id that the master data doesn't know gives an empty name, not an error.
    return card ? std::string(card->CardName()) : "";
}

// ---- numbers
std::string Builder::GetSkillOptionSetCost() const {
    // The smallest int marks a missing option, so that a cost of 0 is still shown as "0". `set` is
    // tried before `add`.
    constexpr int notGiven = std::numeric_limits<int>::min();
    for (auto const option : {set, add})
        if (int const cost = Number(option, notGiven); cost != notGiven) return std::to_string(cost);
    return {};
}
std::string Builder::GetSkillCallCount() const {
    int const times = skill.CallCount();
    // A single call is the normal case and gets no text; 3 calls put a 3 into the sentence.
    return times < 2 ? "" : Get("BattleLog_0114", {times});
}
std::string Builder::GetSkillPreProcessText() const {
    auto const* cost = Preprocess(use_pp);
    return cost ? Get("BattleLog_0236", {cost->Number}) : "";
}
std::string Builder::GetSkillTargetCount() const {
    // The count is calculated for the current call of the skill. Without a select filter the
    // result is empty, not "0".
    return Select() ? std::to_string(Select()->CalcCount(skill.Call())) : "";
}
// The first period that applies wins, so the order is a ranking. A turn_start_stop with a value
// other than "op" gives no text of its own and falls through to the later checks.
std::string Builder::GetSkillPeriod(bool isInForce) const {
    if (Preprocess(inplay_period_of_time)) return Get(isInForce ? "BattleLog_0091" : "BattleLog_0159");
    auto const* stop = Preprocess(turn_start_stop);
    if (stop && stop->ValueStr == "op") return Get("BattleLog_0189");
    if (auto const* own = Checker(turn); own && own->Flag) return Get("BattleLog_0126");
    return Preprocess(turn_end_stop) ? Get("BattleLog_0215") : "";
}

// ---- descriptions of cards
std::string Builder::GetSpecificCard(bool isTarget, bool isForBuff) const {
    auto const cost = GetSpecificCardCostInformation(isTarget);
    auto people = GetSpecificCardTribeClan(isTarget), kind = GetSpecificCardType(isTarget);
    // The name takes the place of the kind, and the clan or tribe is dropped. An id filter that
    // excludes a card is handled by GetSpecificCardException instead.
    if (auto const* one = FindIdFilter(Aim()); one && one->IsEqual) {  // a single card is described by its name
        kind = CardNameOf(FirstId(*one));
        people.clear();
    }
    auto const except = GetSpecificCardException(), count = isTarget ? GetSpecificCardTargetCount() : "";
    if (!isForBuff) {
        // GetSpecificCardType falls back to this same text when it finds no kind, so comparing
        // with it tells whether the description says anything specific.
        bool const isAny = cost.empty() && people.empty() && except.empty() && kind == Get("BattleLog_0174");
        return Get("BattleLog_0161", {count, isAny ? "" : Get("BattleLog_0225")});
    }
    // A condition can name a tribe in its card filters or inside a comparison, so both places are
    // searched; for targets the filters are enough.
    bool const hasTribe = isTarget ? Aim().HasCardFilter(tribe)
                                   : Condition().HasCardFilter(tribe) ||
                                         std::ranges::any_of(Condition().VariableCompareFilter, [](auto& comparison) {
                                             return comparison.Lhs.find("tribe") != std::string::npos;
                                         });
    return Get("BattleLog_0156", {cost, people, kind, except, count, hasTribe ? Get("BattleLog_0252") : ""});
}
std::string Builder::GetSpecificCardCostInformation(bool isTarget) const {
    if (isTarget) {
        if (auto const* now = FindFilter(Aim(), ContentKeyword::cost)) {
            // Must be tested before the operators, because the value is then an expression and
            // would otherwise be put into the sentence as it stands.
            if (now->ValueStr.find("cost.max") != std::string::npos) return Get("BattleLog_0165");
            if (now->Op == CompareOp::GreaterEqual) return Get("BattleLog_0182", {now->ValueStr});
            if (now->Op == CompareOp::LessEqual) return Get("BattleLog_0230", {now->ValueStr});
        }
        // Also reached when there is a cost filter whose operator has no text above.
        auto const* printed = FindFilter(Aim(), base_cost);
        return printed && printed->Op == CompareOp::LessEqual ? Get("BattleLog_0164", {printed->ValueStr}) : "";
    }
    if (Condition().VariableCompareFilter.empty()) return {};
    // Only the first comparison is looked at. The collection stays in a local variable because
    // `printed` points into it.
    auto const first = CollectionOf(Condition().VariableCompareFilter.front());
    auto const* printed = FindFilter(first, base_cost);
    if (printed && printed->Op == CompareOp::LessEqual) return Get("BattleLog_0164", {printed->ValueStr});
    return printed && printed->Op == CompareOp::Equal ? Get("BattleLog_0194", {printed->ValueStr}) : "";
}
std::string Builder::GetSpecificCardTribeClan(bool isTarget) const {
    Collection const& cards = isTarget ? Aim() : Condition();
    // Clan goes before tribe: if the cards are filtered by both, only the clan is named.
    if (auto const* of = FindFilter(cards, clan)) {
        auto const name = texts_.ClanName(of->Number);
        if (!isTarget) return name;
        return Get("BattleLog_0234", {name, of->Op == CompareOp::NotEqual ? Get("BattleLog_0238") : ""});
    }
    if (auto const* of = FindFilter(cards, tribe)) return texts_.TribeName(of->Number);
    if (isTarget) return {};
    for (auto const& comparison : Condition().VariableCompareFilter) {
        // The first comparison that mentions a tribe decides, even if its parsed form has no tribe
        // filter; the result is then empty.
        if (comparison.Lhs.find("tribe") == std::string::npos) continue;
        auto const counted = CollectionOf(comparison);
        auto const* of = FindFilter(counted, tribe);
        return of ? texts_.TribeName(of->Number) : "";
    }
    return {};
}
std::string Builder::TextOfKind(const std::vector<CardFilter>& filters) const {
    static constexpr std::pair<ContentKeyword, std::string_view> kinds[] = {{unit, "BattleLog_0172"},
                                                                            {spell, "BattleLog_0173"},
                                                                            {chant_field, "BattleLog_0176"},
                                                                            {field, "BattleLog_0175"},
                                                                            {spell_and_field, "BattleLog_0183"}};
    auto const& owner = *skill.OwnerCard;
    // The kind of the skill's own card, used below to resolve a card_type filter. A card that is
    // none of the four kinds gets _class, which isn't in the table, so card_type then finds no
    // text.
    auto const own = owner.IsUnit()         ? unit  // the default if a condition names no kind
                     : owner.IsSpell()      ? spell
                     : owner.IsChantField() ? chant_field
                     : owner.IsField()      ? field
                                            : _class;
    // The table is the outer loop, so its order decides and not that of the filters: a list with
    // field and then unit gives the text for unit.
    for (auto const& [kind, text] : kinds)
        for (auto const& filter : filters)
            if (filter.Is(kind) || (filter.Is(card_type) && own == kind)) return Get(text);
    return {};
}
std::string Builder::GetSpecificCardType(bool isTarget) const {
    auto kind = TextOfKind(isTarget ? Aim().CardFilterList : Condition().CardFilterList);
    // A condition without a kind in its own filters may still name one in its first comparison,
    // for example as part of what is counted.
    if (kind.empty() && !isTarget && !Condition().VariableCompareFilter.empty())
        kind = TextOfKind(CollectionOf(Condition().VariableCompareFilter.front()).CardFilterList);
    return kind.empty() ? Get("BattleLog_0174") : kind;
}
std::string Builder::GetSpecificCardException() const {
    // Looks only at the first id filter of the targets. Of several excluded cards or ids, one name
    // is shown.
    auto const* left = FindIdFilter(Aim());
    return left && left->Op == CompareOp::NotEqual ? Get("BattleLog_0166", {CardNameOf(FirstId(*left))}) : "";
}
std::string Builder::GetSpecificCardTargetCount() const {
    auto const told = [&](int count) { return Get("BattleLog_0163", {count}); };
    if (IsRandom()) {  // a calculated number can't be shown
        // Context is read as plain text. A number such as "2" is shown, while an expression reads
        // as 0 and leaves the count out.
        int const count = WholeNumber(Select()->Context);
        return count < 1 ? "" : told(count);
    }
    // Unlike a random count, this one is calculated. The checks after it take the count from cards
    // the skill has already recorded.
    if (Select() && Select()->Is(select_count)) return told(Select()->CalcCount(skill.Call()));
    if (Aim().TargetFilter.IsLastTarget()) return told(skill.Self().LastTargetCardsList.Count());
    if (Aim().TargetFilter.Is(skill_drew_card)) return told(skill.GetDrewCardInHand().Count());
    return Condition().TargetFilter.Is(played_card) ? "" : Get("BattleLog_0171");
}
}  // namespace battle
