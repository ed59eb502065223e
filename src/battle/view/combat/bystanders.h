// During a fight, the stage belongs to the two who fight. Everybody in the shade fades away and returns together with it.
#pragma once

namespace engine {
class GameObject;
}
namespace battle {
class BattleCardView;

constexpr float Unseen = 0.0015f;  // alpha of what has faded away: it isn't drawn, but the player can still touch it

// As long as the shade is seen. Call this for each fight.
void FadeBystanders(engine::GameObject& shade, const BattleCardView& attacker, const BattleCardView& target);
bool IsInFight(const BattleCardView&);  // false for bystanders, even if a skill hits them meanwhile
// Until the next fight, for a card whose numbers change. So do all cards while the player touches one, for example to
// attack again at once.
void KeepInSight(const BattleCardView&);
}  // namespace battle
