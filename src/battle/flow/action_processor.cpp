#include "battle/rules.h"

namespace battle {
Vfx ActionProcessor::PlayCard(BattleCardBase&, const CardList&, const std::vector<int>&) {
    NotBuilt("ActionProcessor::PlayCard");
}
Vfx ActionProcessor::Attack(BattleCardBase&, BattleCardBase&) { NotBuilt("ActionProcessor::Attack"); }
Vfx ActionProcessor::Evolution(BattleCardBase&, const CardList&, const std::vector<int>&) {
    NotBuilt("ActionProcessor::Evolution");
}
Vfx ActionProcessor::Fusion(BattleCardBase&, const CardList&) { NotBuilt("ActionProcessor::Fusion"); }
}  // namespace battle
