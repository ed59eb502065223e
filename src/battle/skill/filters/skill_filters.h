// Compiled conditions, targets and variables of skills: which side, which cards, and which of them. Each word of the
// card texts is a row of a table (target_filters.cpp, card_filters.cpp, ...). A filter is such a row with its
// arguments.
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

// What filters, conditions and expressions are evaluated with.
struct SkillFilterVariable {
    SkillFilterVariable(BattlePlayerBase& self, BattleCardBase& ownerCard,
                        const SkillConditionCheckerOption& checkerOption, SkillBase* skill = nullptr,
                        bool isPrePlay = false)
        : Self(self), OwnerCard(ownerCard), CheckerOption(checkerOption), Skill(skill), IsPrePlay(isPrePlay) {}
    // For a skill, from the point of view of its card's owner.
    SkillFilterVariable(SkillBase& skill, const SkillConditionCheckerOption& checkerOption, bool isPrePlay = false);

    BattlePlayerBase& Self;
    BattleCardBase& OwnerCard;
    const SkillConditionCheckerOption& CheckerOption;
    SkillBase* Skill;
    bool IsPrePlay;  // checks whether the card could be played

    // Stores the values of quantities such as HAND_COUNT on the first call. If a skill's options use one, call this
    // before the skill changes anything.
    const OptionVariables& SetupOptionValue() const;

private:
    mutable std::optional<OptionVariables> variables_;
};

// The sides that a filter searches.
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

// The arguments of a word, parsed when the card text is compiled.
struct FilterArgument {
    CompareOp Op = CompareOp::Never;
    bool IsEqual = false;  // the operator is "="
    bool Flag = false;     // the value is "true", or the word that the row expects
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
    bool IsLastTarget() const;  // includes its variants, for example inplay_last_target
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
    std::optional<int> First(const SkillFilterVariable&, const CardList&) const;  // stops at the first number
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

// Chooses a skill's targets from the cards found. Random choices use the battle's shared random generator.
struct SelectFilter {
    ContentKeyword word = ContentKeyword::all;  // "all" and "none" choose nothing
    std::string Context;                        // the count as written in the card text
    Expression Count;
    bool IsEmptyHanded = false;
    std::shared_ptr<const SelectOrder> Order;  // for no_duplication_random_count_in_order
    // For random_count_until: takes cards as long as they pass this test.
    std::shared_ptr<const ApplySkillTargetFilterCollection> Until;

    bool Is(ContentKeyword w) const { return word == w; }
    bool IsRandom() const;
    int CalcCount(const SkillFilterVariable&) const;  // -1: no limit
    void Filtering(const SkillFilterVariable&, CardList& cards) const;
    // In online battles, the opponent's client makes their random choices. This works out their number from the cards
    // received.
    void CountOfPeer(SkillBase&, const CardList& targets) const;
};

struct SkillFilterCollectionBase {
    battle::BattlePlayerFilter BattlePlayerFilter = battle::BattlePlayerFilter::Unset;
    battle::TargetFilter TargetFilter;
    std::vector<CardFilter> CardFilterList;
    battle::SelectFilter SelectFilter;

    // Finds nothing if there is no target word. Skips the card filters if isSkipPrivateCheck is set, or if this client
    // can't see the cards.
    void FilteringBase(const SkillFilterVariable&, bool isSkipPrivateCheck, CardList& out,
                       bool isVariable = false) const;
    bool HasCardFilter(ContentKeyword) const;
};

struct ApplySkillTargetFilterCollection : SkillFilterCollectionBase {
    std::vector<ContentKeyword> ApplyCustomSelectFilterList;
    std::vector<ApplySkillTargetFilterCollection> ApplyExclutionFilterList;  // each finds cards to leave out
    std::optional<battle::SelectFilter> ApplySelectFilter;
    std::vector<ApplySkillTargetFilterCollection> ApplyAndFilter;

    CardList Filtering(const SkillFilterVariable&) const;
    bool SimpleFiltering(BattleCardBase&, const SkillFilterVariable&) const;
    void CustomSelect(const SkillFilterVariable&, const Players&, CardList&) const;  // see ApplyCustomSelectFilterList
    bool IsExcludeSelectCard() const;  // does it leave out the cards that the player chose?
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

// Parts of a condition that a check ignores.
struct ConditionLeaveOut {
    bool TargetAiSelect = false;  // the AI may choose among hidden cards later
    bool BurialRite = false;      // ignores burial rites
    bool ChosenCard = false;      // the player hasn't chosen yet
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

// The key under which a skill stores something: "5", or "5:is_individual", which adds the skill's own number.
std::string KeyOfSkillId(std::string_view text, const SkillBase*);

// Random choices for drawing cards. They use a random number even if there is only one candidate.
CardList RandomSelect(int count, CardList, Battle&);
std::vector<int> RandomSelect(int count, std::vector<int> from, bool isDistinct, Battle&);

// States of a leader.
constexpr bool IsHalfLife(int life) { return life <= quivel::CardBasePrm::BERSERK_COUNT; }
constexpr bool IsAvarice(int turnDrawCount) { return turnDrawCount >= quivel::CardBasePrm::AVARICE_COUNT; }
constexpr bool IsWrath(int selfTurnDamageCount) { return selfTurnDamageCount >= quivel::CardBasePrm::WRATH_COUNT; }
constexpr bool IsAwake(int ppTotal) { return ppTotal >= quivel::CardBasePrm::AWAKE_PP; }
constexpr bool IsResonance(int deckCount) { return deckCount % 2 == 0; }
constexpr bool IsEvolvableTurn(int evolveWaitTurnCount) { return evolveWaitTurnCount < 1; }

// Parse the parts that DivideContents returns.
void SetupSkillConditionOld(ConditionSkillFilterCollection&, const std::vector<ContentInfo>&, SkillTextProblems&);
void SetupSkillTargetOld(ApplySkillTargetFilterCollection&, const std::vector<ContentInfo>&, SkillTextProblems&);
void SetupCondition(ConditionSkillFilterCollection&, std::string_view text, SkillTextProblems&);
void SetupTarget(ApplySkillTargetFilterCollection&, std::string_view text, SkillTextProblems&);
void SetupVariable(VariableSkillFilterCollection&, std::string_view text, SkillTextProblems&);
// Parse a whole column: old-style parts, new-style parts, and defaults.
ConditionSkillFilterCollection ParseCondition(std::string_view text, SkillTextProblems&);
ApplySkillTargetFilterCollection ParseTarget(std::string_view text, SkillTextProblems&);
}  // namespace battle
