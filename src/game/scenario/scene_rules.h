// Differences between two sets of rules for scenes. The tables were written for an older and a newer player program.
// Code that plays a scene reads its rules from SceneScript::Rules. The older program had a black and a white curtain.
// Here there is only one, so "in from white" also ends "out to black".
#pragma once
#include "engine/core/values.h"

namespace quivel {
struct SceneRules {
    bool IsOlder;
    bool EmptyStepsWait;       // steps without text wait for a tap; otherwise they continue at once
    bool FilmsHoldSteps;       // every film; otherwise only if the step says so
    bool LastTextCounts;       // if a step has several texts, shows the last one; otherwise the first one
    bool LogsEachTextOnce;     // even if several commands show it; otherwise once for each command
    bool KeepsAutoWait;        // keeps the rest of the automatic pause after a tap
    bool CanHideTexts;         // the player can hide texts to see the whole scene
    float AfterLastText;       // seconds until the player can end the scene, after a last text
    float AfterLastStep;       // the same after any other last step
    bool StoppedEffectsFade;   // fades sounds that are stopped without a time; otherwise they stop at once
    float SkippedEffectsFade;  // in seconds, when the player skips; below 0: the usual time

    // Converts a point, whose coordinates go from -1 to 1, to a position relative to the middle of the screen.
    engine::Vec2 ScenarioToLocalPoint(engine::Vec2 point, engine::Vec2 screen) const {
        constexpr float POINT_X_PLUS_1 = 310, POINT_Y_PLUS_1 = 580, POINT_Y_0 = -60;
        if (IsOlder) return point * screen * 0.5f;
        return {point.x * POINT_X_PLUS_1, POINT_Y_0 + point.y * (POINT_Y_PLUS_1 - POINT_Y_0)};
    }
};
inline constexpr SceneRules newerSceneRules{.IsOlder = false,
                                            .EmptyStepsWait = false,
                                            .FilmsHoldSteps = true,
                                            .LastTextCounts = false,
                                            .LogsEachTextOnce = false,
                                            .KeepsAutoWait = false,
                                            .CanHideTexts = false,
                                            .AfterLastText = 1.8f,
                                            .AfterLastStep = 0,
                                            .StoppedEffectsFade = false,
                                            .SkippedEffectsFade = -1};
inline constexpr SceneRules olderSceneRules{.IsOlder = true,
                                            .EmptyStepsWait = true,
                                            .FilmsHoldSteps = false,
                                            .LastTextCounts = true,
                                            .LogsEachTextOnce = true,
                                            .KeepsAutoWait = true,
                                            .CanHideTexts = true,
                                            .AfterLastText = 0.4f,
                                            .AfterLastStep = 0.4f,
                                            .StoppedEffectsFade = true,
                                            .SkippedEffectsFade = 0.5f};
}  // namespace quivel
