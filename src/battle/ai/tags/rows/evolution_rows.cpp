// Tags that act when a follower evolves: its own, and those of the cards that see it.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows EvolutionTagRows() { return {}; }
}  // namespace battle::ai
