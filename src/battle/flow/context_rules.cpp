#include "battle/rules.h"

namespace battle {
BattleCardBase& IBattleContext::CreateBattleCardWithGameObject(Battle&, const CardCreateInfo&, const IndexInfo&) {
    NotBuilt("IBattleContext::CreateBattleCardWithGameObject");
}
BattleCardBase& IBattleContext::MetamorphoseCard(Battle&, int, bool, int, SkillBase*) {
    NotBuilt("IBattleContext::MetamorphoseCard");
}
BattleCardBase& IBattleContext::CreateTransformCard(BattleCardBase&, int, bool) {
    NotBuilt("IBattleContext::CreateTransformCard");
}
Vfx IBattleContext::OnShortageDeck(BattlePlayerBase&) { NotBuilt("IBattleContext::OnShortageDeck"); }
Vfx IBattleContext::JudgeBattleResult(Battle&) { NotBuilt("IBattleContext::JudgeBattleResult"); }
Vfx IBattleContext::PlaySpecialWin(BattlePlayerBase&) { NotBuilt("IBattleContext::PlaySpecialWin"); }
}  // namespace battle
