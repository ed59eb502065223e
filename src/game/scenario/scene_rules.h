// Scenes were written for two players, an older and a newer one. Both read the same tables; where they differ, it is told
// here. Whoever plays a scene asks its rules (SceneScript::Rules). The older player had a black and a white curtain; here
// there is one, so "in from white" also ends "out to black".
#pragma once
#include "engine/core/values.h"

namespace quivel {
struct SceneRules {
    bool IsOlder;
    bool EmptyStepsWait;       // for a tap, though nothing is said in them; else they go on at once
    bool FilmsHoldSteps;       // each film; else only where the step says so
    bool LastTextCounts;       // of several in a step; else the first one
    bool LogsEachTextOnce;     // however many commands say it; else each command once
    bool KeepsAutoWait;        // what is left of the automatic reader's pause when the player taps on
    bool CanHideTexts;         // the player, to see the stage alone
    float AfterLastText;       // seconds until the end can be tapped: behind a last text,
    float AfterLastStep;       // and behind any other last step
    bool StoppedEffectsFade;   // sounds that are stopped without a time; else they end at once
    float SkippedEffectsFade;  // seconds, when the player skips on; below 0: as usual

    // From the middle of the screen, which is as large as `screen`, to where -1 and 1 lie.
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
