// Options for the prologue, set with ChangeViewSceneParam::BeforeOpening. By default, it introduces the leader of the
// selected chapter and then opens the first scene.
#pragma once
#include "game/ui/ui_base.h"

namespace quivel {
struct Prologue : UIBase {
    ViewScene nextScene = ViewScene::Scenario2;  // the tutorial uses its map instead
    bool isUseClassChar = true;
};
void BeginFirstSteps();  // selects the tutorial as the current story
}  // namespace quivel
