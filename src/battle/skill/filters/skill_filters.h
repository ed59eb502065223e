// Conditions, targets and variables of skills, compiled: who is looked at, which cards, which of them. Each word of
// the card texts is a row of a table (target_filters.cpp, card_filters.cpp, ...); a filter is a row with its settings.
#pragma once
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/skill/text/skill_expression.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
using OptionVariables = std::array<int, std::size_t(OptionVariable::Count)>;

// With what a filter, a condition or an expression is worked out.
struct SkillFilterVariable {
    SkillFilterVariable(BattlePlayerBase& self, BattleCardBase& ownerCard,
                        const SkillConditionCheckerOption& checkerOption, SkillBase* skill = nullptr,
                        bool isPrePlay = false)
        : Self(self), OwnerCard(ownerCard), CheckerOption(checkerOption), Skill(skill), IsPrePlay(isPrePlay) {}
    // A skill on its card, asked from the side of its owner.
    SkillFilterVariable(SkillBase& skill, const SkillConditionCheckerOption& checkerOption, bool isPrePlay = false);

    BattlePlayerBase& Self;
    BattleCardBase& OwnerCard;
    const SkillConditionCheckerOption& CheckerOption;
    SkillBase* Skill;
    bool IsPrePlay;  // the card is only being considered for play

    // The quantities named in capitals as they stood when they were first asked for. Whoever runs a skill whose
    // options name one calls this before the skill changes anything.
    const OptionVariables& SetupOptionValue() const;

private:
    mutable std::optional<OptionVariables> variables_;
};

// The sides that a declaration looks at.
struct Players {
    BattlePlayerBase* side[2] = {};
    int count = 0;
    void Add(BattlePlayerBase& player) { side[count++] = &player; }
    BattlePlayerBase* const* begin() const { return side; }
    BattlePlayerBase* const* end() const { return side + count; }
    BattlePlayerBase* OnSide(bool isPlayer) const;
};
enum class BattlePlayerFilter : std::uint8_t { Unset, Self, Opponent, Both, Null };
Players Filtering(BattlePlayerFilter, BattlePlayerBase& self);

// What stands behind a word, read when the card is built.
struct FilterArgument {
    CompareOp Op = CompareOp::Never;
    bool IsEqual = false;  // the operator is "="
    bool Flag = false;     // the value is "true" (or the one word that the row asks for)
    bool HasTurn = false;
    TurnPlayerInfo Turn;
    ContentKeyword Value = ContentKeyword::none;
    int Number = 0;
    std::int64_t Id = 0;
    std::string ValueStr;
    std::vector<Expression> Values;
};

struct TargetFilterRow;
struct CardFilterRow;
struct ParameterFilterRow;
struct EnvironmentalFilterRow;
struct CheckerRow;

struct TargetFilter : FilterArgument {
    const TargetFilterRow* row = nullptr;
    ContentKeyword Word() const;
    bool Is(ContentKeyword word) const { return row && Word() == word; }
    bool IsLastTarget() const;  // the narrowed ones too
    explicit operator bool() const { return row; }
    void Filtering(const SkillFilterVariable&, const Players&, CardList& out) const;
};
struct CardFilter : FilterArgument {
    const CardFilterRow* row = nullptr;
    ContentKeyword Word() const;
    bool Is(ContentKeyword word) const { return Word() == word; }
    void Filtering(const SkillFilterVariable&, CardList& cards) const;
};
struct ConditionChecker : FilterArgument {
    const CheckerRow* row = nullptr;
    ContentKeyword Word() const;
    bool Is(ContentKeyword word) const { return Word() == word; }
    bool IsRight(const SkillFilterVariable&) const;
};
struct ParameterFilter : FilterArgument {
    const ParameterFilterRow* row = nullptr;
    explicit operator bool() const { return row; }
    void Filtering(const SkillFilterVariable&, const CardList&, std::vector<int>& out) const;
    std::optional<int> First(const SkillFilterVariable&, const CardList&) const;  // reads no more than it must
};
struct EnvironmentalFilter : FilterArgument {
    const EnvironmentalFilterRow* row = nullptr;
    explicit operator bool() const { return row; }
    int Filtering(const SkillFilterVariable&, BattlePlayerBase&) const;
};

struct ApplySkillTargetFilterCollection;
struct SelectOrder {
    ParameterFilter Sort, Duplication;
    bool IsAscending = false;
};

// Which of the cards found a skill acts on. Random choices draw from the battle's shared generator.
struct SelectFilter {
    ContentKeyword word = ContentKeyword::all;  // the word that made it; "all" and "none" are the plain ones
    std::string Context;                        // the count as written
    Expression Count;
    bool IsEmptyHanded = false;
    std::shared_ptr<const SelectOrder> Order;  // of no_duplication_random_count_in_order
    std::shared_ptr<const ApplySkillTargetFilterCollection>
        Until;  // of random_count_until: cards go on while they pass it

    bool Is(ContentKeyword w) const { return word == w; }
    bool IsRandom() const;
    int CalcCount(const SkillFilterVariable&) const;  // -1: as many as there are
    void Filtering(const SkillFilterVariable&, CardList& cards) const;
    // Online the other side's choices are made over there: how many there were shows in the cards that arrive.
    void CountOfPeer(SkillBase&, const CardList& targets) const;
};

struct SkillFilterCollectionBase {
    battle::BattlePlayerFilter BattlePlayerFilter = battle::BattlePlayerFilter::Unset;
    battle::TargetFilter TargetFilter;
    std::vector<CardFilter> CardFilterList;
    battle::SelectFilter SelectFilter;

    // False: nobody was looked at, which is not the same as finding no card.
    bool FilteringBase(const SkillFilterVariable&, bool isSkipPrivateCheck, CardList& out,
                       bool isVariable = false) const;
    bool HasCardFilter(ContentKeyword) const;
};

struct ApplySkillTargetFilterCollection : SkillFilterCollectionBase {
    std::vector<ContentKeyword> ApplyCustomSelectFilterList;
    std::vector<ApplySkillTargetFilterCollection> ApplyExclutionFilterList;  // each finds the cards to leave out
    std::optional<battle::SelectFilter> ApplySelectFilter;
    std::vector<ApplySkillTargetFilterCollection> ApplyAndFilter;

    CardList Filtering(const SkillFilterVariable&) const;
    bool SimpleFiltering(BattleCardBase&, const SkillFilterVariable&) const;
    void CustomSelect(const SkillFilterVariable&, const Players&, CardList&) const;  // by ApplyCustomSelectFilterList
    bool IsExcludeSelectCard() const;  // of an exclusion: it leaves out what the player has selected
private:
    void Narrow(const SkillFilterVariable&, const Players&, CardList&) const;
};

struct VariableSkillFilterCollection : SkillFilterCollectionBase {
    ContentKeyword CardCountFilter = ContentKeyword::none;
    ContentKeyword CalcFilter = ContentKeyword::none;
    std::optional<int> LimitUpperCount, Or;
    EnvironmentalFilter EnvCountFilter;
    ParameterFilter ParameterSelectFilter;

    int Filtering(const SkillFilterVariable&) const;
    BattlePlayerBase* GetBattlePlayer(const SkillFilterVariable&) const;
};

// What a question about a condition passes over.
struct ConditionLeaveOut {
    bool TargetAiSelect = false;  // the opponent's program may choose among hidden cards
    bool BurialRite = false;      // as if none were asked for
    bool ChosenCard = false;      // the choice is still to be made
    bool Preprocesses = false;
};
struct ConditionSkillFilterCollection;
struct SkillAnyConditionFilter {
    std::string Text;
    std::vector<ConditionSkillFilterCollection> Filters;  // one of them must hold
};
struct ConditionSkillFilterCollection : SkillFilterCollectionBase {
    std::vector<ConditionChecker> ConditionCheckerFilterList;
    std::vector<SkillVariableComareFilter> VariableCompareFilter;
    std::vector<SkillAnyConditionFilter> AnyConditionFilter;

    bool Filtering(const SkillFilterVariable&, const ConditionLeaveOut& = {}) const;
};

// Under which a skill keeps something: "5", or "5:is_individual", which adds the number of the skill itself.
std::string KeyOfSkillId(std::string_view text, const SkillBase*);

// Random choices for draws and lotteries: they always draw.
CardList RandomSelect(int count, CardList, Battle&);
std::vector<int> RandomSelect(int count, std::vector<int> from, bool isDistinct, Battle&);

// The states of a leader, by the number that decides.
constexpr bool IsHalfLife(int life) { return life <= quivel::CardBasePrm::BERSERK_COUNT; }
constexpr bool IsAvarice(int turnDrawCount) { return turnDrawCount >= quivel::CardBasePrm::AVARICE_COUNT; }
constexpr bool IsWrath(int selfTurnDamageCount) { return selfTurnDamageCount >= quivel::CardBasePrm::WRATH_COUNT; }
constexpr bool IsAwake(int ppTotal) { return ppTotal >= quivel::CardBasePrm::AWAKE_PP; }
constexpr bool IsResonance(int deckCount) { return deckCount % 2 == 0; }
constexpr bool IsEvolvableTurn(int evolveWaitTurnCount) { return evolveWaitTurnCount < 1; }

// Readers of the texts. Pieces come from DivideContents.
void SetupSkillConditionOld(ConditionSkillFilterCollection&, const std::vector<ContentInfo>&, SkillTextProblems&);
void SetupSkillTargetOld(ApplySkillTargetFilterCollection&, const std::vector<ContentInfo>&, SkillTextProblems&);
void SetupCondition(ConditionSkillFilterCollection&, std::string_view text, SkillTextProblems&);
void SetupTarget(ApplySkillTargetFilterCollection&, std::string_view text, SkillTextProblems&);
void SetupVariable(VariableSkillFilterCollection&, std::string_view text, SkillTextProblems&);
// A whole column: old and new pieces, and the defaults of what the text leaves open.
ConditionSkillFilterCollection ParseCondition(std::string_view text, SkillTextProblems&);
ApplySkillTargetFilterCollection ParseTarget(std::string_view text, SkillTextProblems&);
}  // namespace battle
