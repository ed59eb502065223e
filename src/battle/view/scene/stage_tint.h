// Dims the stage behind what the player shall look at, and lights it again: all its materials share one tint.
#pragma once
#include "engine/core/component.h"
#include "engine/core/values.h"

namespace battle {
class SetShaderGlobalColorBG : public engine::Component {
public:
    const engine::Color FROM_COLOR{1, 1, 1, 1}, TO_COLOR{90 / 255.0f, 90 / 255.0f, 90 / 255.0f, 1};
    const float fadeTime = 0.3f;
    bool IsFadeIn = false;  // dimmed, or on the way there

    void ChangeGlobalShaderColorFadeIn();   // to the dark, always from the light
    void ChangeGlobalShaderColorFadeOut();  // to the light, always from the dark
    void Awake() override;                  // each stage begins in full light
    void Fields(engine::Binder&) override {}

private:
    void ChangeGlobalShaderColor(engine::Color baseColor, engine::Color changeColor);
    engine::Routine InterpolateGlobalShaderColor(engine::Color fromColor, engine::Color toColor, double startTime);
    engine::RunningRoutine interpolateGlobalShaderColor;
};
void AddSceneParts();  // all small components of stages, for their layouts
void AddLightParts();  // more of them
}  // namespace battle
