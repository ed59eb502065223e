// Which cards a skill may choose, and which of them is the best or worst. (`AITargetSelectFilteringUtility`,
// `AISimulationRemovalUtility` and selection logics: ai_target_filters.cpp, ai_select_logic.cpp)
#pragma once
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
AICardList FilteringWithTargetTags(AIVirtualCard* tagOwner, const AICardList&, const PlayPtn&, AISituationInfo*);
AICardList FilteringIgnoreTargets(AIVirtualCard* tagOwner, const AICardList&, const PlayPtn&, AISituationInfo*);
AICardList ExecuteTargetFilteringTags(AIVirtualCard& actCard, const AICardList&, const PlayPtn&, AISituationInfo*);
AICardList ExecuteTargetFilteringTagToRealCardList(AIVirtualCard& virtualActCard, const CardList& selectableCards,
                                                   AIVirtualField&, const PlayPtn&);
bool IsOnlyIgnoreTarget(AIVirtualCard& playCard, AIVirtualField&, const PlayPtn&, AISinglePlayptnRecord*);
AICardList SelectCandidatesWithForceTargeting(const AICardList&, AIVirtualCard& tagOwner, const PlayPtn&);
AICardList GetLegalCandidates(AIVirtualCard& tagOwner, AICardList candidates, int selectCount);
AITargetSlot GetRuleBaseTargets(const AIPlayTag& rule, const AICardList&, AIVirtualField&, AISituationInfo&,
                                AIRemovalType);
bool IsSelectable(AITokens filters, float minSelectableCount, AIVirtualCard& owner, AIVirtualField&, const PlayPtn&,
                  AISituationInfo*);

struct AIRemovalEvaluationOption {
    AIVirtualCard* TagOwner = nullptr;
    AIVirtualCard* MetamorphoseTokenCard = nullptr;
};
AIVirtualCard* SelectRemovalTarget(const AICardList&, AIVirtualCard* tagOwner, AIVirtualField&, const PlayPtn&,
                                   AISituationInfo*, AISelectTargetPattern, AIRemovalType,
                                   const AIRemovalEvaluationOption* = nullptr);
AICardList SelectMultipleRemovalTargets(const AICardList&, AIVirtualCard* tagOwner, AIVirtualField&, const PlayPtn&,
                                        AISituationInfo*, AISelectTargetPattern, AIRemovalType, int count,
                                        const AIRemovalEvaluationOption* = nullptr);
float CalculateRemovalValue(AIVirtualCard& target, AIVirtualField&, const PlayPtn&, AISituationInfo*, AIRemovalType,
                            const AIRemovalEvaluationOption* = nullptr);

// How a tag with a selection logic chooses. (`AISelectLogicArgumentBase` and its subclasses: LogicType tells which.)
struct AISelectLogicArgument {
    AIScriptTokenArgType LogicType = AIScriptTokenArgType::DEFAULT_LOGIC;
    std::vector<AIPolishConvertedExpression> _argumentList;
    AIVirtualCard* SelectSingleTarget(const AICardList&, AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&,
                                      AISituationInfo*, AISelectTargetPattern) const;
    AICardList SelectMultipleSelectedTargets(const AICardList&, int selectCount, AIVirtualCard& tagOwner,
                                             AIVirtualField&, const PlayPtn&, AISituationInfo*,
                                             AISelectTargetPattern) const;
    void SetSelectTarget(const AICardList&, int selectCount, AIVirtualCard& tagOwner, AIVirtualField&,
                         AIScriptTokenArgType whichSelectType, const PlayPtn&, AISituationInfo&) const;
};
std::optional<AISelectLogicArgument> CreateSelectLogicArgument(std::string_view args);
}  // namespace battle::ai
