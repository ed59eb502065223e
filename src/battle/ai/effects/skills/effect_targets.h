// Finds the targets of an effect: all candidates; for random effects the worst case for the AI; or the targets that the
// move chose, or would choose. (effect_targets.cpp)
#pragma once
#include <functional>

#include "battle/ai/effects/skills/skill_effects.h"

namespace battle::ai {
struct AITargetRule {
    const char* Name;  // for the log, if the move chose no target; null: that is no fault
    // Picks the best or worst cards. If empty, random effects and predictions find no target.
    std::function<AICardList(const AICardList&, AISelectTargetPattern)> Pick;
    bool IsPredicted = true;        // false: only targets that the move has chosen
    bool IsAnyTargetTaken = false;  // chosen targets needn't be candidates
    bool IsChoiceNoted = false;     // saves a predicted choice for later effects of the move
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
// Returns the first card with the highest score, or null if no card has a score.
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
