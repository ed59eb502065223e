#include "battle/rules.h"

namespace battle {
VfxWithLoading SummonCardManagement(BattlePlayerBase&, const SummonInfo&, SkillProcessor&, SkillBase*) {
    NotBuilt("SummonCardManagement");
}
Vfx FusionManagement(BattleCardBase&, const CardList&, SkillProcessor&) { NotBuilt("FusionManagement"); }
Vfx UseFusionIngredientManagement(BattleCardBase&, BattleCardBase&, SkillProcessor&, bool) {
    NotBuilt("UseFusionIngredientManagement");
}
Vfx GetOnCardManagement(BattleCardBase&, BattleCardBase&, SkillProcessor&, SkillBase*) {
    NotBuilt("GetOnCardManagement");
}
VfxWithLoading GetOffCardManagement(BattlePlayerBase&, const SummonInfo&, BattleCardBase&, SkillProcessor&,
                                    SkillBase*) {
    NotBuilt("GetOffCardManagement");
}
Vfx UniteCard(BattleCardBase&, SkillProcessor&, SkillBase*) { NotBuilt("UniteCard"); }
}  // namespace battle
