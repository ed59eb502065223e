// Darkens the stage behind something important, and lights it again. All materials of the stage share one tint.
#pragma once
#include "engine/core/component.h"
#include "engine/core/values.h"

namespace battle {
class SetShaderGlobalColorBG : public engine::Component {
public:
    const engine::Color FROM_COLOR{1, 1, 1, 1}, TO_COLOR{90 / 255.0f, 90 / 255.0f, 90 / 255.0f, 1};
    const float fadeTime = 0.3f;
    bool IsFadeIn = false;  // dark, or getting dark

    // How many fades have begun. If there are more later, somebody else has changed the light.
    int Fades() const { return fades_; }
    void ChangeGlobalShaderColorFadeIn();   // to dark, always starting from full light
    void ChangeGlobalShaderColorFadeOut();  // to full light, always starting from dark
    void Awake() override;                  // resets the tint, so that each stage starts in full light
    void Fields(engine::Binder&) override {}

private:
    void ChangeGlobalShaderColor(engine::Color baseColor, engine::Color changeColor);
    engine::Routine InterpolateGlobalShaderColor(engine::Color fromColor, engine::Color toColor, double startTime);
    engine::RunningRoutine interpolateGlobalShaderColor;
    int fades_ = 0;
};
void AddSceneParts();  // registers the components that stage layouts use
void AddLightParts();  // registers those of light_parts.cpp
void AddAudience();    // registers that of audience.cpp
}  // namespace battle
