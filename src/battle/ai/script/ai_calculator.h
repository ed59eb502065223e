// Evaluates expressions and filters on a field. `AIScriptExpressionCalculator`: ai_calculator.cpp (operators, stack),
// ai_variables.cpp, ai_functions.cpp. `AIFilteringUtility`: ai_filtering.cpp.
#pragma once
#include "battle/ai/script/ai_expressions.h"

namespace battle::ai {
float CalculateExpression(AITokens postfix, const PlayPtn&, AIVirtualField&, AIVirtualCard* tagOwner, AISituationInfo*);
// Uses the expression as a filter: its words and ids are checked for the candidate.
float CalculateForCandidate(AITokens postfix, AIVirtualCard& candidate, const PlayPtn&, AIVirtualField&,
                            AIVirtualCard* tagOwner, AISituationInfo*);
// Returns false if the variable has no value.
bool CalculateVariableToken(const AIScriptToken&, const PlayPtn&, AIVirtualField&, AIVirtualCard* tagOwner,
                            AISituationInfo*, float& value);
float CalculateByOperatorSymbol(AIScriptTokenType, float left, float right);

// ---- functions
struct AIScriptCall {
    AITokens Arguments;  // as written in the text
    AIVirtualField& Field;
    AIVirtualCard& Owner;
    const PlayPtn& Pattern;
    AISituationInfo* Situation;

    AITokens Filters(int trailing = 0) const {  // everything before the last arguments
        return Arguments.first(Arguments.size() - std::min(Arguments.size(), std::size_t(trailing)));
    }
    // Offsets count from the end: 1 is the last argument.
    const AIScriptToken* FromEnd(int offset) const {  // null: there are fewer arguments
        return std::size_t(offset) > Arguments.size() ? nullptr : &Arguments[Arguments.size() - std::size_t(offset)];
    }
    AIScriptTokenArgType Word(int offset) const {
        auto const* token = FromEnd(offset);
        return token ? token->ArgumentType() : AIScriptTokenArgType::NONE;
    }
    int Number(int offset) const;  // truncated; 0 if it isn't a number
    AICardList Pass(const AICardList&, AITokens filters, bool isBlockDeadCard) const;
};
using AIScriptFunction = float (*)(const AIScriptCall&);
float CalculateFunctionToken(const AIScriptToken& function, const AIScriptCall&);  // (ai_functions.cpp)

// ---- filters
struct FilteringParameter {
    AIScriptTokenArgType Type = AIScriptTokenArgType::NONE;
    bool IsNot = false, IsSkipNextToken = false;
    int FilteringThreshold = -1;
    std::string_view SubParameter;
};
// Returns the targets that pass all filters, in order. An empty result can also mean that there were no targets.
AICardList MultipleFiltering(const AICardList& targets, AITokens filters, AIVirtualCard* tagOwner, const PlayPtn&,
                             AISituationInfo*, bool isBlockDeadCard);
bool CheckMatchTargetFiltering(AIVirtualCard& target, const AICardList* candidates, AITokens filters, const PlayPtn&,
                               AIVirtualCard* tagOwner, AISituationInfo*);
bool CheckFilterPassOrNot(AIVirtualCard&, const FilteringParameter&, AIVirtualCard* owner, const PlayPtn&,
                          AISituationInfo*);
// Keep only the cards that a kind of effect can reach.
AICardList FilteringForStatusEffectiveAbility(AICardList, bool isAttackEffective = false);
AICardList FilteringForFollowerOnly(AICardList, const PlayPtn&);
AICardList FilteringForCountdownAmuletOnly(AICardList);
AICardList FilteringForSpellboost(AICardList);
AICardList FilteringForWhiteRitualOnly(AICardList, const AIVirtualCard& tagOwner);
inline bool IsInfSupArgType(AIScriptTokenArgType type) { return type > AIScriptTokenArgType::BeforeThresholds; }
}  // namespace battle::ai
