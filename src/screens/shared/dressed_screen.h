// Gives a screen its own style: it and the dialogs above it use sprites from another atlas, and the footer's texts
// change their colours.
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
