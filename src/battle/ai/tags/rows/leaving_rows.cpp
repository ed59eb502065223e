// Tags that act when a card falls or leaves play.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows LeavingTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = LastwordToken, .Effect = Effect::Token, .Layout = {Times, SideIfAny}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
