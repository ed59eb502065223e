// Base of home's seven tabs. It says when a tab is created, shown, hidden, updated and closed. It also has shared
// functions: sub-menus that slide in, and saved positions. Tabs with large cards have another base, in tabs/.
#pragma once
#include <map>

#include "engine/core/component.h"
#include "engine/core/values.h"

namespace quivel {
class MyPageMenu;

class MyPageItem : public engine::Component {
public:
    virtual void Initialize(MyPageMenu& parent);  // called once, right after creation; overrides call this first
    virtual void Show(bool skipCardAnimation);    // returns to the top of the tab; overrides call this first
    virtual void Hide();
    virtual void OnClose() {}              // called before the tab is destroyed with home
    virtual void OnMyPageInfoReceive() {}  // called when home's data has arrived

    // Set while the tab shows a sub-menu. Then its own footer button is enabled and leads back to the tab's top.
    bool IsEnableFooterCurrentMenu = false;

protected:
    static constexpr float APPEAR_ANIMATION_DISTANCE_X = 1000, APPEAR_ANIMATION_TIME = 0.3f,
                           APPEAR_ANIMATION_DELAY = 0.1f, TWEEN_MOVE_TIME = 0.3f, TWEEN_DELAY_TIME = 0.1f;
    MyPageMenu* Parent() const { return _parent.Get(); }

    static void TweenMoveTo(engine::GameObject&, float x);  // stops earlier movements
    static void AppearAnimationFromRight(engine::GameObject&);
    void SaveDefaultPosition(engine::GameObject&);
    void RestoreDefaultPosition(engine::GameObject&);  // does nothing if no position was saved

private:
    engine::Ref<MyPageMenu> _parent;
    std::map<int, engine::Vec3> _defaultPosition;  // by object id
};
}  // namespace quivel
