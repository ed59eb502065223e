// The opponent's hand is a fan of tiny cards behind their leader, which leaves the stage to the followers. Only
// spectators may see its faces.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/hand_control.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Vec2, engine::Vec3;

// In units of the interface, from the upper right corner of the screen.
static constexpr Vec2 upperRight{1, 1}, heldAt{-222, -60};

HandSlot HandControl::HeldByLeader(int index, int cards) const {
    static constexpr float width = 36, arm = 42;                     // of a card; from where it is held to its middle
    static constexpr float between = 17, widest = 84, middle = -46;  // degrees
    static constexpr float towardsPlayer = 35;
    if (!battle_.Scene.BattleCamera) return {};
    auto const& camera = *battle_.Scene.BattleCamera;
    float const spread = std::min(between * float(cards - 1), widest);
    float const angle = middle + (cards < 2 ? 0 : spread * (0.5f - float(index) / float(cards - 1)));  // from the right
    float const radians = angle * std::numbers::pi_v<float> / 180;
    Vec2 const way = heldAt + arm * Vec2(std::sin(radians), std::cos(radians));
    float const depth = HandTransform->Position().z - towardsPlayer;
    return {HandTransform->InverseTransformPoint(PlaceAt(camera, depth, upperRight, way)),
            {-camera.gameObject().LocalEuler().x, 180, angle},
            Vec3(width * UnitAt(camera, depth, upperRight, way) / HandTRSCalculator::CARD_WIDTH)};
}
// Leaders, whose order is 0, and followers are in front of the hand. Cards on their way to it are in front of both.
void HandControl::LayBehindLeader(BattleCardView& view, int order, float time) {
    static constexpr int behindLeader = -20;
    engine::tween::ValueTo(*view.GameObject, {.time = time, .onComplete = [card = engine::Ref(view), order] {
                                                  if (card) card->SetSortingOrder(behindLeader + order);
                                              }});
}
// Spectators who may see the cards find them in a row beside the buttons, in each window.
HandSlot HandControl::OpenForSpectators(int index, int cards) const {
    static constexpr Vec2 upperLeft{0, 1}, middleOfRow{303, -62};
    static constexpr float width = 76, widest = 267;  // of a card; from the first card's middle to the last one's
    if (!battle_.Scene.BattleCamera) return {};
    auto const& camera = *battle_.Scene.BattleCamera;
    float const depth = HandTransform->Position().z, between = std::min(width * float(cards - 1), widest);
    float const at = cards < 2 ? 0 : between * (0.5f - float(index) / float(cards - 1));  // counted from the right
    Vec2 const way = middleOfRow + Vec2(at, 0);
    return {HandTransform->InverseTransformPoint(PlaceAt(camera, depth, upperLeft, way)),
            {camera.gameObject().LocalEuler().x, 0, 0},
            Vec3(width * UnitAt(camera, depth, upperLeft, way) / HandTRSCalculator::CARD_WIDTH)};
}
}  // namespace battle
