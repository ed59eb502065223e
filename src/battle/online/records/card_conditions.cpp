/*
 * Translates the card filters of a skill into the short codes and texts that records carry. The
 * constructor walks through the filters once, looks up each word in three tables (card types,
 * abilities, numbers) and collects the findings in the fields. ForTarget and ForValidate then
 * write those fields as JSON in two different forms, leaving out what wasn't set. The fields about
 * the whole skill aren't filled here: a caller has to set them before ForTarget, which alone reads
 * them.
 */
#include "battle/online/records/card_conditions.h"

#include <algorithm>

#include "battle/online/records/register_tool.h"
#include "battle/rule_types.h"

namespace battle {
using engine::Json;
using enum ContentKeyword;
namespace {
struct KindRow {
    ContentKeyword word;
    std::initializer_list<int> types;
};
// An amulet with a countdown has a type of its own, so words for amulets in general must list
// both.
const KindRow Kinds[] = {{unit, {Follower}},
                         {spell, {Spell}},
                         {field, {Amulet, CountAmulet}},
                         {chant_field, {CountAmulet}},
                         {not_chant_field, {Amulet}},
                         {unit_and_allfield, {Follower, Amulet, CountAmulet}},
                         {spell_and_field, {Spell, Amulet, CountAmulet}}};

// Holds the code for cards that have the ability and the code for cards that lack it.
struct AbilityRow {
    ContentKeyword word;
    int has, lacks;  // 0: card texts have no word for it
};
constexpr int NotAccelerate = 1107, NotCrystallize = 1108, NeitherForm = 2003, BoostedSpell = 2001;
constexpr AbilityRow Abilities[] = {{spell_charge, SpellChargeAll, 2002},
                                    {destroy_white_ritual, 1001, 0},
                                    {white_ritual, 1002, 0},
                                    {when_destroy, 1004, 1104},
                                    {troupe_flare, 1005, 0},
                                    {super_aero_lance, 1010, 0},
                                    {when_play, 1006, 1106},
                                    {enhance, 1009, 0},
                                    {when_accelerate, 1007, NotAccelerate},
                                    {when_crystallize, 1008, NotCrystallize},
                                    {reanimate, 1011, 0},
                                    {necromance, 1013, 0},
                                    {when_evolve, 1012, 0}};

// With isList, ForTarget writes all comparisons of the property as a list. Otherwise it writes one
// text.
struct NumberRow {  // with its names in both forms of record; null: not recorded there
    ContentKeyword word;
    const char *target, *validate;
    bool isList = false;
};
constexpr NumberRow Numbers[] = {{base_cost, "baseCost", "baseCost", true},
                                 {cost, "nowCost", "nowCost", true},
                                 {offense, "atk", "nowAtk"},
                                 {life, "life", "nowLife"},
                                 {base_offense, "baseAtk", "baseAtk"},
                                 {base_life, "baseLife", nullptr},
                                 {chant_count, nullptr, "chant_count"},
                                 {charge_count, nullptr, "spellboost"}};

// Returns the value after a word, for example in "cost<={me.hand.cost.max}".
std::string_view ValueIn(std::string_view text, ContentKeyword word) {
    auto const at = text.find(ToStringCustom(word));
    // The result starts with the word itself and ends before the next '&'. If there is none, the
    // length is larger than the text and substr stops at its end.
    return at == text.npos ? std::string_view() : text.substr(at, text.find('&', at) - at);
}
// Turns one comparison into texts, for example ">=" with 3 into "ge3". The result has at least one
// element, which both writers rely on when they read texts[0].
std::vector<std::string> Compared(const CardFilter& filter, SkillBase& skill) {
    auto const op = ToString(filter.Op);
    auto const value = ValueIn(skill.Declaration().target, filter.Word());
    std::vector<std::string> texts;
    if (value.find("min") != value.npos)
        texts = {"min"};
    else if (value.find("max") != value.npos && value.find("max_") == value.npos)
        texts = {"max"};
    // The receiver is told "min" or "max" itself here, so no number needs to be evaluated.
    if (!texts.empty() && (op == "=" || op == "<:")) return texts;
    int const number = filter.Values.empty() ? filter.Number : filter.Values[0].Evaluate(skill.Call());
    texts.push_back(std::string(MakeParameterOptionText(op)) + std::to_string(number));
    // The nearest card is described by two texts: the limit and the wish for the highest value
    // within it.
    if (IsNearest(filter.Op)) texts.emplace_back("max");
    return texts;
}
template <class T>
void SetIfAny(Json& data, const char* key, const std::vector<T>& values) {
    if (!values.empty()) data.Set(key, values);
}
}  // namespace

CardConditions::CardConditions(SkillBase& skill, const SkillFilterCollectionBase& filters) {
    for (auto const& filter : filters.CardFilterList) {
        auto const word = filter.Word();
        auto const code = std::string(MakeParameterOptionText(ToString(filter.Op)));
        if (auto const kind = std::ranges::find(Kinds, word, &KindRow::word); kind != std::end(Kinds))
            CharaTypes.insert(CharaTypes.end(), kind->types.begin(), kind->types.end());
        if (std::ranges::find(Numbers, word, &NumberRow::word) != std::end(Numbers))
            comparisons.push_back({word, Compared(filter, skill)});
        if (word == ContentKeyword::clan) Clan = code + std::to_string(filter.Number);
        if (word == tribe) {
            Tribe = std::to_string(filter.Number);
            TribeOperator = code;
        }
        // A comparison with the ids of the last targets has no fixed list of ids. It just sets a
        // flag, and its values aren't evaluated.
        bool const isOfLast = filter.IsEqual && filter.ValueStr.find("last_target") != std::string::npos;
        IsOfLastTargets = IsOfLastTargets || isOfLast;
        if ((word == id || word == base_card_id) && !isOfLast)
            for (auto const& value : filter.Values)
                (filter.IsEqual ? IncludeList : ExcludeList).push_back(value.Evaluate(skill.Call()));
        HasBuffLife = HasBuffLife || word == buff_life_count;
        auto const ability = std::ranges::find(Abilities, word, &AbilityRow::word);
        if (ability == std::end(Abilities)) continue;
        bool const isLacking = filter.Op == CompareOp::NotEqual && ability->lacks;
        int const now = isLacking ? ability->lacks : ability->has;
        // There is one field for the code, so a later ability replaces an earlier one. The two
        // negated forms are the exception: 1107 and 1108, in either order, become 2003.
        bool const isNeither = (now == NotAccelerate && SpecialLibrary == NotCrystallize) ||
                               (now == NotCrystallize && SpecialLibrary == NotAccelerate);
        // Looks at the type found last, so the filter for spells must come before the one for
        // spell charge to give 2001.
        bool const isSpell = !CharaTypes.empty() && CharaTypes.back() == Spell;
        SpecialLibrary = isNeither ? NeitherForm : now == SpellChargeAll && isSpell ? BoostedSpell : now;
    }
}
Json CardConditions::ForTarget(int fromPlace) const {
    Json data = Json::EmptyObject();
    if (fromPlace != int(NetworkCardPlaceState::None)) data.Set("state", fromPlace);
    if (SpecialLibrary) data.Set("libraryType", SpecialLibrary);
    SetIfAny(data, "charType", CharaTypes);
    if (!Clan.empty()) data.Set("clan", Clan);
    if (!Tribe.empty()) data.Set("tribe", TribeOperator + Tribe);
    SetIfAny(data, "excludeList", ExcludeList);
    SetIfAny(data, "includeList", IncludeList);
    SetIfAny(data, "baseCardIdx", BaseCardIdxList);
    SetIfAny(data, "handIdxList", HandIdxList);
    if (!Duplication.empty()) data.Set("duplication", Duplication);
    if (!OverCost.empty()) data.Set("nowCost", std::vector{OverCost});
    for (auto const& row : Numbers) {
        std::vector<std::string> all;  // "from 2 to 4" has two
        for (auto const& [word, texts] : comparisons) {
            // A limit from another card's cost takes the place of both cost rows, so "nowCost" set
            // above isn't overwritten.
            if (word != row.word || !row.target || (!OverCost.empty() && row.isList)) continue;
            all.insert(all.end(), texts.begin(), texts.end());
            auto const* const key = word == cost && IsInHandCost ? "inHandCost" : row.target;
            // The list is written again with each comparison, so the last write holds all: a cost
            // from 2 to 4 ends as ["ge2", "le4"].
            data.Set(key, row.isList ? Json(all) : Json(texts[0]));
        }
    }
    if (HasBuffLife) data.Set("hasBuffLife", "1");
    return data;
}
// This form has one text per number, gives the tribe without its operator and knows a single
// ability, the spell charge.
Json CardConditions::ForValidate() const {
    Json data = Json::EmptyObject();
    for (auto const& row : Numbers)
        for (auto const& [word, texts] : comparisons)
            if (word == row.word && row.validate) data.Set(row.validate, texts[0]);
    SetIfAny(data, "charType", CharaTypes);
    if (!Clan.empty()) data.Set("clan", Clan);
    if (!Tribe.empty()) data.Set("tribe", Tribe);
    // Asks for "spellboost" in the data, so the numbers must be written first. A condition on the
    // charge count thus implies the ability.
    bool const isBoosted = SpecialLibrary == SpellChargeAll || SpecialLibrary == BoostedSpell || data.Has("spellboost");
    if (isBoosted) data.Set("libraryType", std::vector{SpellChargeAll});
    SetIfAny(data, "excludeList", ExcludeList);
    SetIfAny(data, "includeList", IncludeList);
    return data;
}
}  // namespace battle
