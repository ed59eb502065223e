// Draws, tokens and the deck.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> DrawSkills() { return {}; }
}  // namespace battle
