// What expressions and filters mean on a field. `AIScriptExpressionCalculator`: ai_calculator.cpp (operators, stack),
// ai_variables.cpp, ai_functions.cpp. `AIFilteringUtility`: ai_filtering.cpp.
#pragma once
#include "battle/ai/script/ai_expressions.h"

namespace battle::ai {
float CalculateExpression(AITokens postfix, const PlayPtn&, AIVirtualField&, AIVirtualCard* tagOwner, AISituationInfo*);
// False: the variable has no value.
bool CalculateVariableToken(const AIScriptToken&, const PlayPtn&, AIVirtualField&, AIVirtualCard* tagOwner,
                            AISituationInfo*, float& value);
// `arguments`: the last written one first.
float CalculateFunctionToken(AITokens arguments, const AIScriptToken& function, AIVirtualField&, const PlayPtn&,
                             AIVirtualCard* tagOwner, AISituationInfo*);
float CalculateByOperatorSymbol(AIScriptTokenType, float left, float right);

// ---- filters
struct FilteringParameter {
    AIScriptTokenArgType Type = AIScriptTokenArgType::NONE;
    bool IsNot = false, IsSkipNextToken = false;
    int FilteringThreshold = -1;
    std::string_view SubParameter;
};
// The targets that pass every filter, in their order. An empty result may mean no targets or no match.
AICardList MultipleFiltering(const AICardList& targets, AITokens filters, AIVirtualCard* tagOwner, const PlayPtn&,
                             AISituationInfo*, bool isBlockDeadCard);
bool CheckMatchTargetFiltering(AIVirtualCard& target, const AICardList* candidates, AITokens filters, const PlayPtn&,
                               AIVirtualCard* tagOwner, AISituationInfo*);
bool CheckFilterPassOrNot(AIVirtualCard&, const FilteringParameter&, AIVirtualCard* owner, const PlayPtn&,
                          AISituationInfo*);
int GetCardNameCountFromList(const AICardList&, AITokens filters, AIVirtualCard* tagOwner, const PlayPtn&,
                             AISituationInfo*);
AICardList FilteringForStatusEffectiveAbility(const AICardList&);
AICardList FilteringForFollowerOnly(const AICardList&);
AICardList FilteringForCountdownAmuletOnly(const AICardList&);
AICardList FilteringForSpellboost(const AICardList&);
AICardList FilteringForWhiteRitualOnly(const AICardList&);
inline bool IsInfSupArgType(AIScriptTokenArgType type) { return type > AIScriptTokenArgType::BeforeThresholds; }
}  // namespace battle::ai
