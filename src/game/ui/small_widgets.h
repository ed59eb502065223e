// Small variations of the engine's controls.
#pragma once
#include "engine/ui/layout.h"
#include "engine/ui/text_input.h"

namespace quivel {
// Shows the charge of the device's battery.
class UIBattery : public engine::Component {
public:
    engine::Ref<engine::Sprite> BatterySprite, ChargingSprite;
    engine::Ref<engine::Label> BatteryLevelLabel;
    void UpdateIcon();
    void Awake() override;
    void Start() override;
    void OnDestroy() override;
    void OnEnable() override;
    void Fields(engine::Binder&) override;
    std::span<const Call> Calls() const override;
};

// Raises events for press and release, but not while another button's callbacks run.
class QuivelUIButton : public engine::Button {
public:
    engine::Event<void()> onPress, onRelease;
    void SetAsPressed() { Tell(onPress, State::Pressed); }
    void SetAsReleased() { Tell(onRelease, State::Normal); }
    void OnPress(bool isPressed) override;

private:
    void Tell(const engine::Event<void()>&, State);
};

class UIInputQuivel : public engine::TextInput {
public:
    engine::Event<void()> onSelect, onDeselect;
    void OnSelect(bool isSelected) override;
};

// When the camera is known, resizes the stretched widget on the same object to the camera's view.
class UIStretchResize : public engine::Component {
public:
    void Update() override;
};

// Hides its object when an animation or tween of the layout calls "Disable".
class DisableGameObject : public engine::Component {
public:
    void Disable() { gameObject().SetActive(false); }
    std::span<const Call> Calls() const override;
};

// These copy the look and the anchors of another widget.
struct UIWidgetExtension {
    static void CopyWidgetParameters(engine::Widget& dst, const engine::Widget& src);
};
struct UISpriteExtension {
    static void CopySpriteParameters(engine::Sprite& dst, const engine::Sprite& src);
};
struct UIButtonExtension {
    // Forwards clicks to the other button's listeners, including those that it gets later.
    static void CopyButtonParameters(engine::Button& dst, engine::Button& src);
};
}  // namespace quivel
