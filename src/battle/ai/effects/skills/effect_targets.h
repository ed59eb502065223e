// Whom an effect reaches: all candidates; or, where the battle would draw, the worst for the opponent; or those that
// the move has chosen, else those that it would choose. (effect_targets.cpp)
#pragma once
#include <functional>

#include "battle/ai/effects/skills/skill_effects.h"

namespace battle::ai {
struct AITargetRule {
    const char* Name;  // in the log, when the move has chosen nobody; none: that is no fault
    // Who of the cards is best or worst. None: neither chance nor a prediction finds anybody.
    std::function<AICardList(const AICardList&, AISelectTargetPattern)> Pick;
    bool IsPredicted = true;        // false: only targets that the move has chosen
    bool IsAnyTargetTaken = false;  // chosen targets need not be candidates
    bool IsChoiceNoted = false;     // a predicted choice stands in the situation for the move's later effects
    AIRemovalType RemovalType = AIRemovalType::None;
};
AICardList FindTargets(const AIEffectCall&, const AITargetRule&);

inline bool IsTargetSelect(AIScriptTokenArgType type) {
    return type == AIScriptTokenArgType::TARGET_SELECT || type == AIScriptTokenArgType::SECOND_TARGET_SELECT;
}
inline bool IsRandomSelect(AIScriptTokenArgType type) {
    return type == AIScriptTokenArgType::RANDOM_SELECT || type == AIScriptTokenArgType::RANDOM_MULTI_SELECT;
}
inline AICardList ListOf(AIVirtualCard* card) { return card ? AICardList{card} : AICardList(); }
// The first card with the greatest score. None: there is no card that `Score` gives one.
template <class Score>
AIVirtualCard* Greatest(const AICardList& cards, Score&& score) {
    AIVirtualCard* best = nullptr;
    float most = 0;
    for (auto& card : cards) {
        std::optional<float> const value = score(card);
        if (value && (!best || *value > most)) best = &card, most = *value;
    }
    return best;
}
}  // namespace battle::ai
