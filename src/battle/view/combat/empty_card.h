// The card out of which a blow knocks a follower's figure. It shows only the land.
#pragma once

namespace engine {
class GameObject;
}
namespace battle {
class BattleCardView;

// It is a part of the burst behind the figure. Adds nothing for leaders and for cards without a picture.
void AddEmptyCard(const BattleCardView& hit, engine::GameObject& burst);
}  // namespace battle
