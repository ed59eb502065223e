#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
AIScriptFunction FindScriptFunction(AIScriptTokenFuncType type) {
    LogError("script function still to be built: " + std::string(ToString(type)));
    return nullptr;
}
}  // namespace battle::ai
