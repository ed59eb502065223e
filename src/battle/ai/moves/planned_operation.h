// The result of a thought.
#pragma once
#include "battle/ai/ai_types.h"
#include "battle/rule_types.h"

namespace battle::ai {
struct PlannedOperation : Operation {
    float Value = 0;         // of the plan that begins with it
    std::string Plan;        // for people to read
    float TurnEndDelay = 0;  // if the turn ends now, it should have lasted this many seconds
};
}  // namespace battle::ai
