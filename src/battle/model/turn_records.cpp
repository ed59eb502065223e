#include "battle/rules.h"

namespace battle {
std::vector<TurnAndIntValue> GetSpecificTurnDamageValueList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnDamageValueList");
}
std::vector<TurnAndIntValue> GetSpecificTurnCausedDamageValueList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnCausedDamageValueList");
}
std::vector<TurnAndIntValue> GetSpecificTurnHealValueList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnHealValueList");
}
std::vector<TurnAndIntValue> GetSpecificTurnPpHealList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnPpHealList");
}
std::vector<TurnAndIntValue> GetSpecificTurnStartLifeList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnStartLifeList");
}
CardList GetSpecificTurnAcceleratedCardList(const BattleCardBase&, const TurnPlayerInfo&) {
    NotBuilt("GetSpecificTurnAcceleratedCardList");
}
int GetSpecificTurnBuffCount(const BattleCardBase&, const TurnPlayerInfo&) { NotBuilt("GetSpecificTurnBuffCount"); }
}  // namespace battle
