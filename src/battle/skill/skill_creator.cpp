/*
 * Passes the name of each function to NotBuilt, which must not return, because both promise a
 * result.
 */
#include "battle/rules.h"

namespace battle {
SkillBase& CreateSkill(BattleCardBase&, SkillBuildInfo&, const SkillCollectionBase&, bool, SkillBase*) {
    NotBuilt("CreateSkill");
}
SkillPreprocessBase* CreatePreprocess(SkillBase&, int) { NotBuilt("CreatePreprocess"); }
}  // namespace battle
