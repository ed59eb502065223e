#include "battle/rules.h"

namespace battle {
Vfx CallStart(ProcessInfo&, SkillProcessor&) { NotBuilt("CallStart"); }
}  // namespace battle
