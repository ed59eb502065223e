// One of home's seven tabs, as the home screen sees it: when it is made, shown, hidden, told news and closed. And what
// tabs have in common: sub-menus that slide in, places that are remembered. (Tabs of card panels have a base of their
// own in tabs/, beside the panels.)
#pragma once
#include <map>

#include "engine/core/component.h"
#include "engine/core/values.h"

namespace quivel {
class MyPageMenu;

class MyPageItem : public engine::Component {
public:
    virtual void Initialize(MyPageMenu& parent);  // once, right after it was made; overrides call this first
    virtual void Show(bool skipCardAnimation);    // back to its top; overrides call this first
    virtual void Hide();
    virtual void OnClose() {}              // before it is destroyed with the home screen
    virtual void OnMyPageInfoReceive() {}  // home's data has arrived

    // While it shows a sub-menu its own footer button may be pressed: that leads back to its top.
    bool IsEnableFooterCurrentMenu = false;

protected:
    static constexpr float APPEAR_ANIMATION_DISTANCE_X = 1000, APPEAR_ANIMATION_TIME = 0.3f,
                           APPEAR_ANIMATION_DELAY = 0.1f, TWEEN_MOVE_TIME = 0.3f, TWEEN_DELAY_TIME = 0.1f;
    MyPageMenu* Parent() const { return _parent.Get(); }

    static void TweenMoveTo(engine::GameObject&, float x);  // from whatever way it was on
    static void AppearAnimationFromRight(engine::GameObject&);
    void SaveDefaultPosition(engine::GameObject&);
    void RestoreDefaultPosition(engine::GameObject&);  // one that was never saved stays where it is

private:
    engine::Ref<MyPageMenu> _parent;
    std::map<int, engine::Vec3> _defaultPosition;  // by the number of the object
};
}  // namespace quivel
