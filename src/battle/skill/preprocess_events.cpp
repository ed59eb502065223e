// Skills that end when something happens to their card.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const PreprocessRow> EventPreprocesses() { return {}; }
}  // namespace battle
