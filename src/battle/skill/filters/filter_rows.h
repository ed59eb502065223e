// The tables of filter words, for reading card texts and for running filters. All other code uses Is() of a filter.
#pragma once
#include <span>

#include "battle/skill/filters/skill_filters.h"

namespace battle {
// The kind of value that a word takes.
enum class Argument : std::uint8_t {
    None,
    Flag,           // "true"
    SelfFlag,       // "self"
    TurnEndUpdate,  // "turn_end_update"
    Text,           // kept as written
    Word,           // a keyword
    Number,         // decimal
    NumberOrZero,   // decimal; 0 for anything else
    Suffix,         // the number after last_target_ and similar words
    Id,             // 64 bits, may end with ":is_individual"
    Turn,           // "me:1"
    TurnIfAny,
    Value,         // an expression
    Ids,           // expressions, separated by ":" or "|"
    IdAndAbility,  // "id:when_play", may end with ":me"
    IdAndNumber,   // "id:number"
    AttackCount,   // decimal, or "pre_action"
    Tribe,
    Clan
};
void ReadArgument(Argument, const ContentInfo&, FilterArgument&, SkillTextProblems&);

// Where a word may be used. The new style joins words with dots, the old style writes name=value.
enum Place : std::uint8_t {
    NewStyle = 1,  // targets: after a player word; cards: anywhere
    Single = 2,    // targets without a player word
    OldStyle = 4,
    OldTargetOnly = 8,
    Kind = 16,         // a kind of card: unit, spell
    Compared = 32,     // new style, only with an operator
    AbilityWord = 64,  // value of ability=
    Special = 128      // only created by the reader
};
inline constexpr std::uint8_t BothStyles = NewStyle | OldStyle;

struct TargetFilterRow {
    ContentKeyword word;
    std::uint8_t places;
    void (*collect)(const SkillFilterVariable&, const Players&, const TargetFilter&, CardList& out);
    Argument argument = Argument::None;
    bool isShown = false;  // both players know these cards, in any zone
};

// What operators other than "=" and "!=" do with an ability word.
enum class OperatorRule : std::uint8_t { None, OthersKeepNone, OthersKeepLacking, OthersKeepHaving };

struct CardFilterRow {
    ContentKeyword word;
    std::uint8_t places;
    Argument argument;
    // Each row has one of these: a test per card, a number to compare, or a function for the whole list.
    bool (*keeps)(const SkillFilterVariable&, const CardFilter&, const BattleCardBase&) = nullptr;
    int (*value)(const BattleCardBase&) = nullptr;
    void (*apply)(const SkillFilterVariable&, const CardFilter&, CardList&) = nullptr;
    OperatorRule rule = OperatorRule::None;
    int (*nearest)(const BattleCardBase&) = nullptr;  // the number for ">:" and similar operators, if it differs
};

struct CheckerRow {
    ContentKeyword word;
    Argument argument;
    bool (*isRight)(const SkillFilterVariable&, const ConditionChecker&);
};

// Returns one number per card (value) or any number of them (all).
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
void KeepIndex(int index, CardList&);    // keeps that card only, or none
const CardFilterRow& OwnerKindFilter();  // only cards of the owner's kind; the default if a condition names no kind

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
