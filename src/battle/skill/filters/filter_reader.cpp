// Turns the texts of conditions, targets and variables into filters.
#include <algorithm>

#include "battle/skill/filters/filter_rows.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Splits at each "." outside of braces.
std::vector<std::string_view> SplitParts(std::string_view text) {
    // The parts are views into text, which must outlive them.
    std::vector<std::string_view> parts;
    std::size_t from = 0;
    int depth = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // Counts open braces, so in "me.{a.b}.c" the dot between a and b does not split.
        depth += text[i] == '{' ? 1 : text[i] == '}' ? -1 : 0;
        if (text[i] != '.' || depth) continue;
        parts.push_back(text.substr(from, i - from));
        from = i + 1;
    }
    // A dot at the end adds no empty part, but two dots in a row do. An empty text gives no parts
    // at all.
    if (from < text.size()) parts.push_back(text.substr(from));
    return parts;
}
std::string_view WithoutBraces(std::string_view text) {
    // Takes the last character to be the closing brace. The size test keeps a lone "{" from making
    // size() - 2 wrap around.
    return text.starts_with('{') && text.size() > 1 ? text.substr(1, text.size() - 2) : text;
}

BattlePlayerFilter PlayerWord(ContentKeyword word) {
    // Unset doubles as the answer for words that name no player.
    return word == me     ? BattlePlayerFilter::Self
           : word == op   ? BattlePlayerFilter::Opponent
           : word == both ? BattlePlayerFilter::Both
                          : BattlePlayerFilter::Unset;
}

template <class Filter, class Row>
Filter MakeFilter(const Row& row, const ContentInfo& info, SkillTextProblems& problems) {
    Filter filter;
    // Keeps the address of the row, so the row must live as long as the filter, as those in the
    // fixed tables do. A bad value is reported, but the filter is still made.
    filter.row = &row;
    ReadArgument(row.argument, info, filter, problems);
    return filter;
}
void AddCardFilter(SkillFilterCollectionBase& collection, const CardFilterRow& row, const ContentInfo& info,
                   SkillTextProblems& problems) {
    collection.CardFilterList.push_back(MakeFilter<CardFilter>(row, info, problems));
}

// For words whose meaning depends on their value: ability=guard, tribe=last_target.
const CardFilterRow* FindConditionFilter(const ContentInfo& info, std::uint8_t places) {
    // The value picks the row here, so places is not used for an ability.
    if (info.Name == ability) return FindCardFilter(info.Value, AbilityWord);
    return FindCardFilter(info.Name, places);
}

SelectFilter MakeSelectFilter(const ContentInfo& info, SkillTextProblems& problems) {
    SelectFilter select;
    select.word = info.Name;
    // Keeps the whole value, even where count is changed below.
    select.Context = info.ValueStr;
    std::string_view count = info.ValueStr;
    switch (info.Name) {
        case select_count:
            // The word empty_handed stands where a number would be, so it becomes a flag and the
            // number 1.
            select.IsEmptyHanded = count == "empty_handed";
            if (select.IsEmptyHanded) count = "1";
            break;
        // The value is a target text and not a number. SetupTarget adds one piece if it can read
        // the text and none if it can't, which is how failure is seen here.
        case random_count_until: {
            ApplySkillTargetFilterCollection until;
            SetupTarget(until, count, problems);
            if (until.ApplyAndFilter.empty())
                problems.Unreadable(count);
            else
                select.Until = std::make_shared<const ApplySkillTargetFilterCollection>(until.ApplyAndFilter[0]);
            // Returns at once, since the number check below would reject the target text.
            select.Count = 1;
            return select;
        }
        case no_duplication_random_count_in_order: {  // for example cost:cost:descending:2
            // The example gives Duplication by cost, Sort by cost, IsAscending false and a count
            // of 2.
            auto const parts = Split(count, ':');
            if (parts.size() < 4) {
                problems.Unreadable(count);
                return select;
            }
            auto parameter = [&](std::string_view text) {
                auto const item = ParseContentInfo(text);
                auto const* row = FindParameterFilter(item.Name);
                // A name without a parameter row is read as cost, so both parts always have a row.
                return MakeFilter<ParameterFilter>(row ? *row : *FindParameterFilter(cost), item, problems);
            };
            SelectOrder order;
            order.Duplication = parameter(parts[0]);
            order.Sort = parameter(parts[1]);
            order.IsAscending = parts[2] == "ascending";
            select.Order = std::make_shared<const SelectOrder>(std::move(order));
            // Just the last part goes on to the number check below.
            count = parts[3];
            break;
        }
        default:
            break;
    }
    select.Count = Expression::ParseInt(count, problems);
    // These words need a fixed number. The others may use an expression whose value is known when
    // the skill runs.
    bool const mustBeDecimal = info.Name == select_index || info.Name == limit_upper_count_from_oldest ||
                               info.Name == limit_upper_count_from_newest ||
                               info.Name == each_same_base_card_id_count_until;
    // Reports the problem but still returns the filter.
    if (!select.Count.IsNumber() || (mustBeDecimal && !select.Count.IsConstant())) problems.Unreadable(count);
    return select;
}

// Reads what conditions, targets and variables have in common. Returns the parts that it doesn't know.
std::vector<std::string_view> SetupCommon(SkillFilterCollectionBase& collection,
                                          const std::vector<std::string_view>& parts, SkillTextProblems& problems) {
    std::vector<std::string_view> leftovers;
    for (auto const part : parts) {
        auto const info = ParseContentInfo(part);
        auto const word = info.Name;
        if (word == past || word == now) {  // both mean the present, so they change nothing
            // Handed back and not dropped, because the callers differ: SetupCondition and
            // SetupVariable pass over these words, but SetupTarget rejects a text with any
            // leftover.
            leftovers.push_back(part);
            continue;
        }
        // A second player word replaces the first.
        if (auto const player = PlayerWord(word); player != BattlePlayerFilter::Unset) {
            collection.BattlePlayerFilter = player;
            continue;
        }
        // The parts are read from left to right, so a player word must stand before its target.
        // Without a player, just the Single targets are found.
        bool const hasPlayer = collection.BattlePlayerFilter != BattlePlayerFilter::Unset;
        if (auto const* row = FindTargetFilter(word, hasPlayer ? NewStyle : Single)) {
            collection.TargetFilter = MakeFilter<TargetFilter>(*row, info, problems);
            continue;
        }
        // Tests ability apart, because its row depends on the value. An unknown ability is
        // reported here and does not become a leftover.
        if (word == ability || FindCardFilter(word, NewStyle)) {
            if (auto const* row = FindConditionFilter(info, NewStyle))
                AddCardFilter(collection, *row, info, problems);
            else
                problems.Unknown(part);
        } else if (word == select_index || word == select_cardlist) {
            collection.SelectFilter = MakeSelectFilter(info, problems);
        } else if (auto const* row = info.Operator.empty() ? nullptr : FindCardFilter(word, Compared)) {
            // Needs an operator: "cost>=3" filters cards, while a bare "cost" fails this test and
            // is left for SetupVariable, which reads it as the value to take from the cards.
            AddCardFilter(collection, *row, info, problems);
        } else if (ToStringCustom(word).find("random_count") != std::string_view::npos) {
            // In new-style text, a word that contains random_count loses its special rule.
            // MakeSelectFilter's cases for random_count_until and
            // no_duplication_random_count_in_order are therefore reached from old-style text
            // alone.
            auto random = info;
            random.Name = random_count;
            collection.SelectFilter = MakeSelectFilter(random, problems);
        } else {
            // What is left may still mean something to the caller, so it is not reported here.
            leftovers.push_back(part);
        }
    }
    return leftovers;
}
bool IsTimeWord(std::string_view part) { return part == "now" || part == "past"; }

// Splits "{a|b}" into its alternatives, but ignores "|" within inner braces.
std::vector<std::string_view> GetFiltersString(std::string_view text) {
    // The outer braces must go first, or no "|" would ever be at depth 0. "{a|{b|c}}" gives "a"
    // and "{b|c}".
    text = WithoutBraces(text);
    std::vector<std::string_view> pieces;
    std::size_t from = 0;
    int depth = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        depth += text[i] == '{' ? 1 : text[i] == '}' ? -1 : 0;
        if (text[i] != '|' || depth) continue;
        pieces.push_back(text.substr(from, i - from));
        from = i + 1;
    }
    if (from < text.size()) pieces.push_back(text.substr(from));
    return pieces;
}

ContentKeyword CanonicalWord(ContentKeyword word) {  // names that only the old style uses
    // The Compared rows are listed under the short names, so the status names must be changed
    // before the search.
    return word == status_cost ? cost : word == status_offense ? offense : word == status_life ? life : word;
}

// Reads words that old conditions and old targets have in common. Returns false for other words.
bool SetupOldCommon(SkillFilterCollectionBase& collection, const ContentInfo& info, std::uint8_t places,
                    SkillTextProblems& problems) {
    switch (info.Name) {
        case character:
            collection.BattlePlayerFilter = PlayerWord(info.Value);
            // Returns true after a problem as well: the word was known, and the caller must not
            // report it again.
            if (collection.BattlePlayerFilter == BattlePlayerFilter::Unset) problems.Unknown(info.ValueStr);
            return true;
        case target: {
            // Clears an earlier target, so that an unknown word does not leave the old one in
            // force. The callers then fill the gap with their default.
            collection.TargetFilter = {};
            auto item = info;
            // For target=self the value is the target word itself, not its argument. Left in
            // place, it would be read as a turn or a number by a row that takes one.
            if (item.ValueStr == ToStringCustom(item.Value)) item.ValueStr.clear();  // the word has no value
            // An unknown word also has the value none. The text tells it apart from a written
            // "none", which is a real target.
            bool const isKnown = info.Value != none || info.ValueStr == ToStringCustom(none);
            if (auto const* row = isKnown ? FindTargetFilter(info.Value, OldStyle) : nullptr)
                collection.TargetFilter = MakeFilter<TargetFilter>(*row, item, problems);
            else
                problems.Unknown(info.ValueStr);
            return true;
        }
        case card_type:
            if (auto const* kind = FindCardFilter(info.Value, Kind))
                AddCardFilter(collection, *kind, info, problems);
            else
                problems.Unknown(info.ValueStr);
            return true;
        default:
            break;
    }
    // The status words are searched among the Compared rows whatever places says; other words
    // follow places.
    auto const* row = info.Name == status_cost || info.Name == status_offense || info.Name == status_life
                          ? FindCardFilter(CanonicalWord(info.Name), Compared)
                          : FindConditionFilter(info, places);
    if (row)
        AddCardFilter(collection, *row, info, problems);
    else if (info.Name == ability)
        problems.Unknown(info.ValueStr);
    // An unknown ability counts as dealt with, since it has just been reported. Otherwise the
    // caller would report it a second time.
    return row || info.Name == ability;
}
// An empty column may be written as "none".
void AddOldItem(std::string_view part, std::vector<ContentInfo>& items, SkillTextProblems& problems) {
    auto info = ParseContentInfo(part);
    // A word that can't be read also gets the name none. Just an empty part or a written "none"
    // may pass as an item of that name.
    if (info.Name == none && part != ToStringCustom(none) && !part.empty())
        problems.Unknown(part);
    else
        items.push_back(std::move(info));
}
// Reports a valid word that has no meaning in this column.
void LogUnused(const ContentInfo& info, SkillTextProblems& problems) {
    // Is silent for none, which is a valid way to leave a column empty. The text is put together
    // again from its parsed pieces.
    if (info.Name != none) problems.Unknown(std::string(ToStringCustom(info.Name)) + info.Operator + info.ValueStr);
}
}  // namespace

void SetupSkillConditionOld(ConditionSkillFilterCollection& collection, const std::vector<ContentInfo>& parts,
                            SkillTextProblems& problems) {
    bool hasKind = false;
    for (auto const& info : parts) {
        // Noted before the word is read, so even an unknown card type turns off the default kind.
        hasKind |= info.Name == card_type;
        if (SetupOldCommon(collection, info, OldStyle, problems)) continue;
        if (info.Name == select_cardlist) {
            // In a condition this word filters cards, while in a target it selects them through
            // MakeSelectFilter.
            AddCardFilter(collection, *FindCardFilter(select_cardlist, Special), info, problems);
        } else if (auto const* row = FindChecker(info.Name)) {
            collection.ConditionCheckerFilterList.push_back(MakeFilter<ConditionChecker>(*row, info, problems));
        } else {
            LogUnused(info, problems);
        }
    }
    // Defaults come after the loop, so they fill just what the text left open. With no items at
    // all, the condition looks at the player's own side, the target self and the owner's kind.
    if (collection.BattlePlayerFilter == BattlePlayerFilter::Unset)
        collection.BattlePlayerFilter = BattlePlayerFilter::Self;
    if (!collection.TargetFilter) collection.TargetFilter.row = FindTargetFilter(self, OldStyle);
    if (!hasKind) collection.CardFilterList.emplace_back().row = &OwnerKindFilter();
}

void SetupSkillTargetOld(ApplySkillTargetFilterCollection& collection, const std::vector<ContentInfo>& parts,
                         SkillTextProblems& problems) {
    bool hasKind = false;
    for (auto const& info : parts) {
        // The word none also counts as a kind, or the unit filter would be added at the end next
        // to the one for none.
        hasKind |= info.Name == card_type || info.Name == none;
        if (SetupOldCommon(collection, info, OldStyle | OldTargetOnly, problems)) continue;
        switch (info.Name) {
            case none:  // no target
                // Fills just what is still unset, so a player or target named before none is kept.
                // Null finds no players, and it also keeps the default below from choosing Self.
                if (collection.BattlePlayerFilter == BattlePlayerFilter::Unset)
                    collection.BattlePlayerFilter = BattlePlayerFilter::Null;
                if (!collection.TargetFilter) collection.TargetFilter.row = FindTargetFilter(none, OldStyle);
                collection.CardFilterList.emplace_back().row = FindCardFilter(none, Special);
                if (!collection.ApplySelectFilter) collection.ApplySelectFilter.emplace().word = none;
                break;
            case custom_select:
                // Must let no other word in, because CustomSelect treats whatever is not
                // over_cost_from_last_target as oldest first.
                if (info.Value == in_order_from_oldest || info.Value == over_cost_from_last_target)
                    collection.ApplyCustomSelectFilterList.push_back(info.Value);
                else
                    problems.Unknown(info.ValueStr);
                break;
            case random_count:
            case random_count_until:
            case id_no_duplication_random_count:
            case no_duplication_random_count_in_order:
            case cost_no_duplication_random_count:
            case select_count:
            case choice_count:
            case select_index:
            case select_cardlist:
            case limit_upper_count_from_oldest:
            case limit_upper_count_from_newest:
            case each_same_base_card_id_count_until:
                // A later selection replaces an earlier one.
                collection.ApplySelectFilter = MakeSelectFilter(info, problems);
                break;
            case exclution:
                // A value without braces is passed over without a report.
                if (!info.ValueStr.starts_with('{')) break;
                // Each exclusion is a collection of its own. Its pieces, split at "&", form a
                // union, so "{a&b}" removes the cards of a and those of b. If no piece can be
                // read, it stays empty and removes nothing.
                collection.ApplyExclutionFilterList.emplace_back();
                for (auto const piece : Split(WithoutBraces(info.ValueStr), '&'))
                    SetupTarget(collection.ApplyExclutionFilterList.back(), piece, problems);
                break;
            default:
                LogUnused(info, problems);
        }
    }
    if (collection.BattlePlayerFilter == BattlePlayerFilter::Unset)
        collection.BattlePlayerFilter = BattlePlayerFilter::Self;
    if (!collection.TargetFilter) collection.TargetFilter.row = FindTargetFilter(self, OldStyle);
    if (!hasKind) collection.CardFilterList.emplace_back().row = FindCardFilter(unit, Kind);
    // From here on ApplySelectFilter always holds a value.
    if (!collection.ApplySelectFilter) collection.ApplySelectFilter.emplace();
}

void SetupCondition(ConditionSkillFilterCollection& collection, std::string_view text, SkillTextProblems& problems) {
    if (text.starts_with('{')) {
        // A "|" alone is not enough: text after the closing brace, as in "{a|b}>=1", means a
        // comparison of variables.
        auto const pieces = text.find('|') != text.npos && text.ends_with('}') ? GetFiltersString(text)
                                                                               : std::vector<std::string_view>();
        // Fewer than two pieces also mean a comparison, for example when the "|" stands just
        // within inner braces.
        if (pieces.size() < 2) {
            collection.VariableCompareFilter.emplace_back(text, problems);
            return;
        }
        auto& any = collection.AnyConditionFilter.emplace_back();
        any.Text = text;
        for (auto const piece : pieces) {
            auto& alternative = any.Filters.emplace_back();
            // A new-style alternative is read as a comparison and gets no player, so it looks for
            // no cards.
            if (IsNewStyle(piece)) {
                alternative.VariableCompareFilter.emplace_back(piece, problems);
                continue;
            }
            std::vector<ContentInfo> infos;
            for (auto const part : Split(piece, '&')) AddOldItem(part, infos, problems);
            // Items joined with "&" must hold together. The defaults are filled in for each
            // alternative, so each one also looks for its own cards.
            SetupSkillConditionOld(alternative, infos, problems);
        }
        return;
    }
    // Text without braces adds to the collection itself: it replaces the player and target, and
    // its card filters join those already there.
    for (auto const part : SetupCommon(collection, SplitParts(text), problems))
        if (!IsTimeWord(part)) problems.Unknown(part);
}

void SetupTarget(ApplySkillTargetFilterCollection& collection, std::string_view text, SkillTextProblems& problems) {
    // Reads into a piece of its own, so that a text that fails halfway changes nothing in
    // collection.
    ApplySkillTargetFilterCollection piece;
    auto const leftovers = SetupCommon(piece, SplitParts(WithoutBraces(text)), problems);
    if (leftovers.empty()) {
        piece.ApplySelectFilter.emplace();
        // Pieces add up: each call appends one, and Filtering joins their cards.
        collection.ApplyAndFilter.push_back(std::move(piece));
    } else {
        problems.Unknown(text);  // a part with an unknown word finds no cards
    }
}

void SetupVariable(VariableSkillFilterCollection& collection, std::string_view text, SkillTextProblems& problems) {
    for (auto const part : SetupCommon(collection, SplitParts(text), problems)) {
        auto const info = ParseContentInfo(part);
        // True for a bare word, without operator or value, so "count" passes and "count=3" does
        // not.
        bool const isWhole = part == ToStringCustom(info.Name);
        auto number = [&] {
            auto const value = ParseInt32(info.ValueStr);
            if (!value) problems.Unreadable(part);
            // A bad number is reported and becomes 0, which then serves as the limit or the
            // substitute.
            return value.value_or(0);
        };
        if (isWhole && (info.Name == count || info.Name == unique_base_cost_count || info.Name == unique_tribe_count)) {
            collection.CardCountFilter = info.Name;
        } else if (info.Name == limit_upper_count && !info.Operator.empty()) {
            // Filtering takes the smaller of the result and this number.
            collection.LimitUpperCount = number();
        } else if (auto const* environmental = FindEnvironmentalFilter(info.Name)) {
            // Environmental words are looked up first, so a word found in both tables is read from
            // the player and not from the cards.
            collection.EnvCountFilter = MakeFilter<EnvironmentalFilter>(*environmental, info, problems);
        } else if (auto const* parameter = FindParameterFilter(info.Name)) {
            collection.ParameterSelectFilter = MakeFilter<ParameterFilter>(*parameter, info, problems);
        } else if (isWhole && (info.Name == max || info.Name == min || info.Name == sum || info.Name == half_round_up ||
                               info.Name == half_round_down)) {
            collection.CalcFilter = info.Name;
        } else if (info.Name == or_ && !info.Operator.empty()) {
            // Filtering returns this in place of -1 when no card is found. A card count gives 0 in
            // that case and does not use it.
            collection.Or = number();
        } else if (!IsTimeWord(part)) {
            problems.Unknown(part);
        }
    }
}

namespace {
// Separates old-style parts (as items) from new-style parts (as texts).
void Sort(std::string_view text, std::vector<ContentInfo>& old, std::vector<std::string_view>& fresh,
          SkillTextProblems& problems) {
    for (auto const part : DivideContents(text)) {
        if (IsNewStyle(part)) {
            // The new-style parts stay views into text, so text must outlive the reading.
            fresh.push_back(part);
            continue;
        }
        // Unbalanced braces are reported, but the part is still read as an item.
        if (std::ranges::count(part, '{') != std::ranges::count(part, '}')) problems.Unreadable(part);
        AddOldItem(part, old, problems);
    }
}
}  // namespace

ConditionSkillFilterCollection ParseCondition(std::string_view text, SkillTextProblems& problems) {
    std::vector<ContentInfo> old;
    std::vector<std::string_view> fresh;
    Sort(text, old, fresh, problems);
    ConditionSkillFilterCollection collection;
    // Runs even without old items, so the defaults are there before the new parts replace or
    // extend them. Since the player is then already set, SetupCommon looks up a condition's target
    // words as NewStyle even without me or op.
    SetupSkillConditionOld(collection, old, problems);
    for (auto const part : fresh) SetupCondition(collection, part, problems);
    return collection;
}
ApplySkillTargetFilterCollection ParseTarget(std::string_view text, SkillTextProblems& problems) {
    std::vector<ContentInfo> old;
    std::vector<std::string_view> fresh;
    Sort(text, old, fresh, problems);
    ApplySkillTargetFilterCollection collection;
    // Comes before the old items, unlike in ParseCondition, because the next step must know
    // whether any new part could be read.
    for (auto const part : fresh) SetupTarget(collection, part, problems);
    // If no part could be read, the skill has no target. Without this, its default target would be its own card.
    if (!fresh.empty() && collection.ApplyAndFilter.empty() &&
        std::ranges::none_of(old, [](auto& info) { return info.Name == target; }))
        old.emplace_back();
    // Fills in the defaults even if there are pieces. Filtering then uses the pieces and leaves
    // the default player, target and card filters aside.
    SetupSkillTargetOld(collection, old, problems);
    return collection;
}
}  // namespace battle
