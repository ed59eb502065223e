#include "stage_tint.h"

#include "engine/core/world.h"
#include "engine/render/material.h"

namespace battle {
using engine::Color;

static void Tint(const Color& color) { engine::RenderSettings::Get().globalColors.insert_or_assign("_ColorBG", color); }

void SetShaderGlobalColorBG::Awake() { Tint(FROM_COLOR); }
void SetShaderGlobalColorBG::ChangeGlobalShaderColorFadeIn() {
    ChangeGlobalShaderColor(FROM_COLOR, TO_COLOR);
    IsFadeIn = true;
}
void SetShaderGlobalColorBG::ChangeGlobalShaderColorFadeOut() {
    ChangeGlobalShaderColor(TO_COLOR, FROM_COLOR);
    IsFadeIn = false;
}
void SetShaderGlobalColorBG::ChangeGlobalShaderColor(Color baseColor, Color changeColor) {
    ++fades_;
    interpolateGlobalShaderColor.Stop();
    interpolateGlobalShaderColor =
        StartRoutine(InterpolateGlobalShaderColor(baseColor, changeColor, engine::World::Get().clock().time));
}
engine::Routine SetShaderGlobalColorBG::InterpolateGlobalShaderColor(Color fromColor, Color toColor, double startTime) {
    for (float t = 0; t < 1;) {
        t = float(engine::World::Get().clock().time - startTime) / fadeTime;
        Tint(t < 1 ? engine::Lerp(fromColor, toColor, t) : toColor);
        co_await engine::NextFrame();
    }
}
}  // namespace battle
