// How a screen's parts find their places on devices of every shape.
#pragma once
#include "engine/render/camera.h"
#include "widget.h"

namespace engine {
// The top of an interface. So many units make the height of a camera that sees from -1 to 1; one that sees more, as on
// screens taller than 16:9, shows more of them.
class UiRoot : public Component {
public:
    int manualHeight = 640;
    Ref<Camera> camera;  // none: the one that shows its layer
    Vec2 Size() const;   // of what the camera sees, in units
    void Awake() override { Fit(); }
    void LateUpdate() override { Fit(); }
    void Fit();
    void Fields(Binder&) override;
};

// The four edges of a widget, or of what a panel shows, hang on other things: on a part of their width or height, and
// units beyond it.
class Anchor : public Component {
public:
    struct Edge {
        Ref<GameObject> target;  // a widget, a panel, a camera's view, or a mere place; none: the screen
        float relative = 0;
        int absolute = 0;
        bool isSet = false;
        void Set(GameObject* newTarget, float newRelative, int newAbsolute) {
            target = newTarget, relative = newRelative, absolute = newAbsolute, isSet = true;
        }
        void Release() { *this = {}; }
    };
    enum class When { OnEnable, OnUpdate, OnStart };  // and whenever the screen changes its size
    Edge left, right, bottom, top;
    When updateAnchors = When::OnEnable;

    void SetAnchor(GameObject* target, int leftBy = 0, int bottomBy = 0, int rightBy = 0, int topBy = 0);
    void Release() { left = right = bottom = top = {}; }
    void ResetAnchors() { UpdateAnchors(); }    // looks at what they hang on anew
    void FollowScreen() { screen_ = Vec2(0); }  // so does the end of this frame
    void UpdateAnchors();
    void Move(Vec2 way);  // they hold it there

    void OnEnable() override;
    void Start() override { UpdateAnchors(); }
    void LateUpdate() override;
    void Fields(Binder&) override;

private:
    Vec2 screen_{0}, rest_{0};  // rest: of moves by less than a unit
};
// Moves an object within its parent; its anchors come along.
void MoveRect(GameObject&, Vec3 way);

// An object that is put to an edge or corner of the screen, or of a widget.
class ScreenAnchor : public Component {
public:
    Pivot side = Pivot::Center;
    Vec2 relativeOffset{0}, pixelOffset{0};
    Ref<Camera> uiCamera;  // none: the one that shows its layer
    Ref<Widget> container;
    bool runOnlyOnce = true;  // whenever it is shown, and when the screen changes its size; afterwards it may move
    void OnEnable() override { Place(); }
    void LateUpdate() override;
    void Place();
    void FollowScreen() { screen_ = Vec2(0); }  // it is placed anew at the end of this frame
    void Fields(Binder&) override;

private:
    Vec2 screen_{0};
};

class Stretch : public Component {  // a widget as large as the screen, or as a part of it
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

// All that layout files may name of the interface, and how stand-ins look: visible, one below the other, clickable.
void AddUiComponents();
}  // namespace engine
