/*
 * Gives home's tabs their common behaviour: being shown and hidden as whole objects, sliding parts
 * sideways, and putting parts back where they were saved.
 */
#include "screens/home/my_page_item.h"

#include "engine/tween/tween.h"
#include "engine/ui/controls.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/home/my_page_menu.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;
namespace tween = engine::tween;

void MyPageItem::Initialize(MyPageMenu& parent) { _parent = parent; }
void MyPageItem::Show(bool) {
    gameObject().SetActive(true);
    // Show leads to the top of the tab, where its own footer button has nothing to lead back to.
    IsEnableFooterCurrentMenu = false;
}
void MyPageItem::Hide() { gameObject().SetActive(false); }

void MyPageItem::TweenMoveTo(GameObject& object, float x) {
    tween::Stop(object);
    tween::MoveTo(object, {.vector = {x, engine::Keep, engine::Keep},
                           .time = TWEEN_MOVE_TIME,
                           .delay = TWEEN_DELAY_TIME,
                           .isLocal = true});
}
void MyPageItem::AppearAnimationFromRight(GameObject& object) {
    tween::Stop(object);
    object.SetActive(true);
    // The place where the object stands is the end of the slide. At x = 0 it starts from 1000 and
    // returns to 0.
    tween::MoveFrom(object, {.vector = object.LocalPosition() + Vec3(APPEAR_ANIMATION_DISTANCE_X, 0, 0),
                             .time = APPEAR_ANIMATION_TIME,
                             .delay = APPEAR_ANIMATION_DELAY,
                             .isLocal = true});
}
void MyPageItem::SaveDefaultPosition(GameObject& object) {
    // Saving the same object again replaces its earlier position.
    _defaultPosition[object.InstanceId()] = object.LocalPosition();
}
void MyPageItem::RestoreDefaultPosition(GameObject& object) {
    if (auto const at = _defaultPosition.find(object.InstanceId()); at != _defaultPosition.end())
        object.SetLocalPosition(at->second);
}
}  // namespace quivel
