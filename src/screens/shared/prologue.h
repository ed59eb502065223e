// What the prologue is told by the one who opens it. The screen itself is still to come, and derives from this.
#pragma once
#include "game/ui/ui_base.h"

namespace quivel {
struct Prologue : UIBase {
    ViewScene nextScene = ViewScene::None;
    bool isUseClassChar = true;
};
}  // namespace quivel
