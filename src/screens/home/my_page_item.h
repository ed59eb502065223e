// One of home's seven tabs, as the home screen sees it: when it is made, shown, hidden, told news and closed.
#pragma once
#include <map>
#include <span>

#include "engine/core/component.h"
#include "engine/core/routine.h"

namespace quivel {
class MyPageMenu;
class MyPageCardPanel;
class MyPageCardPanelAnimation;

class MyPageItem : public engine::Component {
public:
    virtual void Initialize(MyPageMenu& parent);  // once, right after it was made; overrides call this first
    virtual void Show(bool skipCardAnimation);    // back to its top; overrides call this first
    virtual void Hide();
    virtual void OnClose() {}            // before it is destroyed with the home screen
    virtual void OnMyPageInfoReceive();  // home's data has arrived

    void Fields(engine::Binder&) override;  // "cardMove", "cardPanels": both may be absent
    // While it shows a sub-menu its own footer button may be pressed: that leads back to its top.
    bool IsEnableFooterCurrentMenu = false;

protected:
    static constexpr float APPEAR_ANIMATION_DISTANCE_X = 1000, APPEAR_ANIMATION_TIME = 0.3f,
                           APPEAR_ANIMATION_DELAY = 0.1f, TWEEN_MOVE_TIME = 0.3f, TWEEN_DELAY_TIME = 0.1f,
                           CARD_PANEL_LEFT_X = -328;
    MyPageMenu* Parent() const { return _parent.Get(); }
    bool IsCardMoving() const;
    void StartCardPanelAppearAnimation();
    void RestoreCardPanelPosition();
    // The chosen panel goes to the left, the others fade, and the sub-menu slides in from the right.
    void ShowMenu(MyPageCardPanel& selected, engine::GameObject& menuRoot, bool isAnimate);

    engine::Ref<MyPageCardPanelAnimation> _cardMove;
    std::vector<engine::Ref<MyPageCardPanel>> _cardPanelList;

private:
    engine::Ref<MyPageMenu> _parent;
    std::map<engine::GameObject*, engine::Vec3> _defaultPosition;  // where sub-menus rest
};
}  // namespace quivel
