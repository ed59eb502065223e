// A screen with a look of its own: its sprites, and those of the dialogs above it, come from another atlas, and the
// footer's words get other colours.
#pragma once
#include "masterdata/items.h"

namespace engine {
class Atlas;
class GameObject;
}  // namespace engine

namespace quivel {
struct FooterColors {
    ColorCode::eColorCodeId gradientTop, gradientBottom, outline;
};
void DressScreen(engine::GameObject& screen, engine::Atlas&, FooterColors);
void UndressScreen(engine::GameObject& screen);
}  // namespace quivel
