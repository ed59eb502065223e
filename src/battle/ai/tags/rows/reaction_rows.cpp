// Tags that answer damage, heals, buffs, discards, returns and rites.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows ReactionTagRows() { return {}; }
}  // namespace battle::ai
