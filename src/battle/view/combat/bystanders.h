// During a fight, the stage belongs to the two who fight. Everybody in the shade fades away and returns together with it.
#pragma once

namespace engine {
class GameObject;
}
namespace battle {
class BattleCardView;

void FadeBystanders(engine::GameObject& shade);  // as long as the shade is seen
void KeepInSight(const BattleCardView&);         // until the fight is over, because its numbers change now
}  // namespace battle
