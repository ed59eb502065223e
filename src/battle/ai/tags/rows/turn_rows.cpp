// Tags that act at the ends and starts of turns.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows TurnTagRows() { return {}; }
}  // namespace battle::ai
