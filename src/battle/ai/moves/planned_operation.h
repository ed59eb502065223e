// What a thought answers.
#pragma once
#include "battle/ai/ai_types.h"
#include "battle/rule_types.h"

namespace battle::ai {
struct PlannedOperation : Operation {
    float Value = 0;         // of the plan that it begins
    std::string Plan;        // for readers
    float TurnEndDelay = 0;  // a turn that ends here should have lasted so many seconds
};
}  // namespace battle::ai
