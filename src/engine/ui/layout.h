// Places the parts of a screen on devices of every shape.
#pragma once
#include "engine/render/camera.h"
#include "widget.h"

namespace engine {
// The top object of a 2D screen. manualHeight units are the height of a camera that sees from -1 to 1. A camera that
// sees more, as on screens taller than 16:9, shows more units.
class UiRoot : public Component {
public:
    int manualHeight = 640;
    Ref<Camera> camera;  // null: the camera that shows its layer
    Vec2 Size() const;   // size of the camera's view, in units
    void Awake() override { Fit(); }
    void LateUpdate() override { Fit(); }
    void Fit();
    void Fields(Binder&) override;
};

// Ties the edges of a widget, or of a panel's visible area, to other objects. An edge is at a part of the target's
// width or height, plus a number of units.
class Anchor : public Component {
public:
    struct Edge {
        Ref<GameObject> target;  // a widget, a panel, a camera, or an object without size; null: the screen
        float relative = 0;
        int absolute = 0;
        bool isSet = false;
        void Set(GameObject* newTarget, float newRelative, int newAbsolute) {
            target = newTarget, relative = newRelative, absolute = newAbsolute, isSet = true;
        }
        void Release() { *this = {}; }
    };
    enum class When { OnEnable, OnUpdate, OnStart };  // they also update when the screen changes its size
    Edge left, right, bottom, top;
    When updateAnchors = When::OnEnable;

    void SetAnchor(GameObject* target, int leftBy = 0, int bottomBy = 0, int rightBy = 0, int topBy = 0);
    void Release() { left = right = bottom = top = {}; }
    void ResetAnchors() { UpdateAnchors(); }    // calculates the edges again
    void FollowScreen() { screen_ = Vec2(0); }  // updates at the end of this frame
    void UpdateAnchors();
    void Move(Vec2 way);  // moves it, and changes the distances so that it stays there

    void OnEnable() override;
    void Start() override { UpdateAnchors(); }
    void LateUpdate() override;
    void Fields(Binder&) override;

private:
    Vec2 screen_{0}, rest_{0};  // rest_: parts of moves below one unit
};
// Moves an object in its parent, together with its anchors.
void MoveRect(GameObject&, Vec3 way);

// Places an object at an edge or corner of the screen or of a widget.
class ScreenAnchor : public Component {
public:
    Pivot side = Pivot::Center;
    Vec2 relativeOffset{0}, pixelOffset{0};
    Ref<Camera> uiCamera;  // null: the camera that shows its layer
    Ref<Widget> container;
    bool runOnlyOnce = true;  // only when it is shown or the screen changes its size; in between, it can move freely
    void OnEnable() override { Place(); }
    void LateUpdate() override;
    void Place();
    void FollowScreen() { screen_ = Vec2(0); }  // places it again at the end of this frame
    void Fields(Binder&) override;

private:
    Vec2 screen_{0};
};

class Stretch : public Component {  // a widget as large as the screen, or a part of it
public:
    enum class Style { Horizontal, Vertical, Both, BasedOnHeight, FillKeepingRatio, FitInternalKeepingRatio };
    Style style = Style::Both;
    Vec2 relativeSize{1}, initialSize{1}, borderPadding{0};
    Ref<Camera> uiCamera;
    Ref<Widget> container;
    void OnEnable() override { Place(); }
    void LateUpdate() override { Place(); }
    void Place();
    void Fields(Binder&) override;
};

// Adds all UI components that layouts can use, and sets the look of stand-ins: visible, one below the other and
// clickable.
void AddUiComponents();
}  // namespace engine
