// A progress bar with rounded ends.
#pragma once
#include "engine/ui/controls.h"

namespace quivel {
class UIGauge : public engine::Component {
public:
    float Value() const { return _progressBar->Value(); }
    void SetValue(float value) { UpdateBar(value); }
    void UpdateBar(float value) {
        _barStartEdge->gameObject().SetActive(value > 0);
        _barEndEdge->gameObject().SetActive(value >= 1);
        _progressBar->SetValue(value);
    }
    engine::GameObject& GetTransformGaugeStartEdge() const { return _barStartEdge->gameObject(); }
    void Fields(engine::Binder& b) override {
        b("_progressBar", _progressBar), b("_barStartEdge", _barStartEdge), b("_barEndEdge", _barEndEdge);
    }

private:
    engine::Ref<engine::ProgressBar> _progressBar;
    engine::Ref<engine::Sprite> _barStartEdge, _barEndEdge;
};
}  // namespace quivel
