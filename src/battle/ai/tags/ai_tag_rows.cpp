/*
 * Looks up the name of an effect and the row of a tag type, both with the enum value as an index
 * into an array.
 */
#include "battle/ai/tags/ai_tag_rows.h"

#include <array>

namespace battle::ai {
std::string_view ToString(AITagEffect effect) {
#define AI_TAG_EFFECT(name) #name,
    static constexpr std::string_view Names[] = {AI_TAG_EFFECTS(AI_TAG_EFFECT)};
#undef AI_TAG_EFFECT
    return effect < AITagEffect::Count ? Names[std::size_t(effect)] : "";
}

const AITagRow* FindTagRow(AIPlayTagType type) {
    // Built once, at the first call. It keeps pointers into the groups, so their rows must have
    // static storage.
    static auto const byType = [] {
        std::array<const AITagRow*, std::size_t(AIPlayTagType::Count)> rows{};
        for (auto const& group : {PlayTagRows(), AttackTagRows(), EvolutionTagRows(), SummonTagRows(), TurnTagRows(),
                                  LeavingTagRows(), ReactionTagRows(), MechanicTagRows()})
            for (auto const& row : group)
                for (auto const named : {row.Type, row.Twin}) rows[std::size_t(named)] = &row;
        rows[std::size_t(AIPlayTagType::None)] = nullptr;
        return rows;
    }();
    // As unsigned, a negative value becomes huge, so one comparison covers both ends.
    return unsigned(type) < byType.size() ? byType[std::size_t(type)] : nullptr;
}
}  // namespace battle::ai
