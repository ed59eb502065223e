// Tags that act when a card attacks or is attacked.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows AttackTagRows() { return {}; }
}  // namespace battle::ai
