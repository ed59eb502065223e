// Arguments of style rules; tags use some of them, too. (ai_policy_arguments.cpp)
#pragma once
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// filters ; value [ ; USE_MIN ]. Of all values with USE_MIN, only the lowest counts.
struct AIOtherPlayBonus : AIUseMinArgument {
    void InitExpressions(std::string_view) override;
    float GetEvaluateValue(AIVirtualCard& owner, const PlayPtn&, AISituationInfo*) const;
    AITokenList Filters;
};
struct AIOtherPlayBonusRate : AIFiltersArgument {  // filters ; rate
    int NON_FILTER_FIRST_OFFSET() const override { return 1; }
    float GetBonusRate(AIVirtualCard& tagOwner, AIVirtualCard& target, const PlayPtn&, AISituationInfo*) const;
};
struct AIFirstMoveBonus : AITagArgument {  // ALL or LEAST_VALUE ; value
    void InitExpressions(std::string_view) override;
    AIScriptTokenArgType ActionArgType = AIScriptTokenArgType::NONE;
};
struct AIEmoteOnTurnTransition : AITagArgument {  // side ; emote
    void InitExpressions(std::string_view) override;
    int GetEmoteIdIfSideIsCorrect(AIVirtualCard& owner, bool isOwnerTurn) const;  // -1: none
    AIScriptTokenArgType Side = AIScriptTokenArgType::NONE;
};
}  // namespace battle::ai
