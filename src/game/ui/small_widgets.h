// Controls that differ little from the engine's own.
#pragma once
#include "engine/ui/layout.h"
#include "engine/ui/text_input.h"

namespace quivel {
// How full the device's battery is.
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

// Tells of the press and of the release. It stays silent while another button's callbacks run.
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

// Once its camera is known, makes the stretched widget beside it as large as that camera's view.
class UIStretchResize : public engine::Component {
public:
    void Update() override;
};

// Hides its object when an animation or a tween of the layout says "Disable".
class DisableGameObject : public engine::Component {
public:
    void Disable() { gameObject().SetActive(false); }
    std::span<const Call> Calls() const override;
};

// They take over how another one looks and where it hangs.
struct UIWidgetExtension {
    static void CopyWidgetParameters(engine::Widget& dst, const engine::Widget& src);
};
struct UISpriteExtension {
    static void CopySpriteParameters(engine::Sprite& dst, const engine::Sprite& src);
};
struct UIButtonExtension {
    // Clicks go on to the other one's listeners, also to those that it gets later.
    static void CopyButtonParameters(engine::Button& dst, engine::Button& src);
};
}  // namespace quivel
