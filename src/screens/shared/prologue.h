// What the prologue is told by the one who opens it (ChangeViewSceneParam::BeforeOpening). By itself it presents the
// leader of the chosen chapter, and then leads into his first scene.
#pragma once
#include "game/ui/ui_base.h"

namespace quivel {
struct Prologue : UIBase {
    ViewScene nextScene = ViewScene::Scenario2;  // or the map of the first steps
    bool isUseClassChar = true;
};
void BeginFirstSteps();  // the player's choice is the map of the first lessons
}  // namespace quivel
