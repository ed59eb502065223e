// The tables of filter words, for the readers of the texts and the filters themselves. Everybody else asks a filter
// what it Is().
#pragma once
#include <span>

#include "battle/skill/filters/skill_filters.h"

namespace battle {
// What a word expects behind it.
enum class Argument : std::uint8_t {
    None,
    Flag,           // "true"
    SelfFlag,       // "self"
    TurnEndUpdate,  // "turn_end_update"
    Text,           // kept as it stands
    Word,           // a keyword
    Number,         // decimal
    NumberOrZero,   // decimal, 0 for anything else
    Suffix,         // the number behind last_target_ and its like
    Id,             // 64 bits, and perhaps ":is_individual"
    Turn,           // "me:1"
    TurnIfAny,
    Value,         // an expression
    Ids,           // expressions between ":" or "|"
    IdAndAbility,  // "id:when_play", and perhaps ":me"
    IdAndNumber,   // "id:number"
    AttackCount,   // decimal, or "pre_action"
    Tribe,
    Clan
};
void ReadArgument(Argument, const ContentInfo&, FilterArgument&, SkillTextProblems&);

// Where a word may stand. The new style chains words with dots, the old one writes name=value.
enum Place : std::uint8_t {
    NewStyle = 1,  // target: behind a player word; card: by itself
    Single = 2,    // target without a player word
    OldStyle = 4,
    OldTargetOnly = 8,
    Kind = 16,         // a kind of card: unit, spell
    Compared = 32,     // new style, only with an operator
    AbilityWord = 64,  // value of ability=
    Special = 128      // put there by the reader itself
};
inline constexpr std::uint8_t BothStyles = NewStyle | OldStyle;

struct TargetFilterRow {
    ContentKeyword word;
    std::uint8_t places;
    void (*collect)(const SkillFilterVariable&, const Players&, const TargetFilter&, CardList& out);
    Argument argument = Argument::None;
    bool isShown = false;  // its cards are known to both sides, wherever they lie now
};

// "=" keeps the cards that have it, "!=" those that lack it; they differ in what any other operator does.
enum class OperatorRule : std::uint8_t { None, OthersKeepNone, OthersKeepLacking, OthersKeepHaving };

struct CardFilterRow {
    ContentKeyword word;
    std::uint8_t places;
    Argument argument;
    // One of these: a test of one card, a number compared with the declared one, or work on the whole list.
    bool (*keeps)(const SkillFilterVariable&, const CardFilter&, const BattleCardBase&) = nullptr;
    int (*value)(const BattleCardBase&) = nullptr;
    void (*apply)(const SkillFilterVariable&, const CardFilter&, CardList&) = nullptr;
    OperatorRule rule = OperatorRule::None;
    int (*nearest)(const BattleCardBase&) = nullptr;  // what ">:" and its like compare, where it is another number
};

struct CheckerRow {
    ContentKeyword word;
    Argument argument;
    bool (*isRight)(const SkillFilterVariable&, const ConditionChecker&);
};

// A number for each card, or as many as it likes.
struct ParameterFilterRow {
    ContentKeyword word;
    int (*value)(const SkillFilterVariable&, const ParameterFilter&, BattleCardBase&);
    Argument argument = Argument::None;
    void (*all)(const SkillFilterVariable&, const ParameterFilter&, const CardList&, std::vector<int>&) = nullptr;
};

struct EnvironmentalFilterRow {
    ContentKeyword word;
    int (*value)(const SkillFilterVariable&, const EnvironmentalFilter&, const BattlePlayerBase&);
    Argument argument = Argument::None;
};

const TargetFilterRow* FindTargetFilter(ContentKeyword, std::uint8_t places);
const CardFilterRow* FindCardFilter(ContentKeyword, std::uint8_t places);
const CheckerRow* FindChecker(ContentKeyword);
const ParameterFilterRow* FindParameterFilter(ContentKeyword);
const EnvironmentalFilterRow* FindEnvironmentalFilter(ContentKeyword);
void KeepIndex(int index, CardList&);    // that card alone, or none
const CardFilterRow& OwnerKindFilter();  // cards of the owner's own kind: what a condition means that names none

std::span<const TargetFilterRow> TargetFilterRows();
std::span<const CardFilterRow> CardFilterRows();
std::span<const CheckerRow> CheckerRows();
std::span<const ParameterFilterRow> ParameterFilterRows();
std::span<const EnvironmentalFilterRow> EnvironmentalFilterRows();

template <class Row>
const Row* FindRow(std::span<const Row> rows, ContentKeyword word) {
    for (auto const& row : rows)
        if (row.word == word) return &row;
    return nullptr;
}
template <class Row>
const Row* FindRow(std::span<const Row> rows, ContentKeyword word, std::uint8_t places) {
    for (auto const& row : rows)
        if (row.word == word && (row.places & places)) return &row;
    return nullptr;
}
}  // namespace battle
