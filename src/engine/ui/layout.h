// How a screen's parts find their places on devices of every shape.
#pragma once
#include "engine/render/camera.h"
#include "widget.h"

namespace engine {
// The top of an interface: maps its units to what its camera sees, so many in height.
class UiRoot : public Component {
public:
    int manualHeight = 640;
    Ref<Camera> camera;  // none: the one that shows its layer
    Vec2 Size() const;   // of the screen, in units
    void Awake() override { Fit(); }
    void LateUpdate() override { Fit(); }
    void Fit();
    void Fields(Binder&) override;
};

// The four edges of a widget hang on other things: a part of their width or height, and units beyond it.
class Anchor : public Component {
public:
    struct Edge {
        Ref<GameObject> target;  // none: the screen
        float relative = 0;
        int absolute = 0;
        bool isSet = false;
    };
    enum class When { OnEnable, OnUpdate, OnStart };
    Edge left, right, bottom, top;
    When updateAnchors = When::OnEnable;
    void SetAnchor(GameObject* target, int leftBy = 0, int bottomBy = 0, int rightBy = 0, int topBy = 0);
    void ResetAnchors() { left = right = bottom = top = {}; }
    void UpdateAnchors();
    void OnEnable() override;
    void Start() override { UpdateAnchors(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

// An object that keeps to an edge or corner of the screen, or of a widget.
class ScreenAnchor : public Component {
public:
    Pivot side = Pivot::Center;
    Vec2 relativeOffset{0}, pixelOffset{0};
    Ref<Widget> container;
    void OnEnable() override { Place(); }
    void LateUpdate() override { Place(); }
    void Place();
    void Fields(Binder&) override;
};

class Stretch : public Component {  // a widget as large as the screen, or as a part of it
public:
    enum class Style { Horizontal, Vertical, Both, BasedOnHeight, FillKeepingRatio, FitInternalKeepingRatio };
    Style style = Style::Both;
    Vec2 relativeSize{1}, initialSize{1}, borderPadding{0};
    Ref<Widget> container;
    void OnEnable() override { Place(); }
    void LateUpdate() override { Place(); }
    void Place();
    void Fields(Binder&) override;
};

// All that layout files may name of the interface, and how stand-ins look: visible, one below the other, clickable.
void AddUiComponents();
}  // namespace engine
