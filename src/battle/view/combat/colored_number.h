// The colours of a number on a card in play.
#pragma once
#include "engine/core/values.h"

namespace engine {
class Label;
}

namespace battle {
// Damaged numbers are red. Below these, the label's child "Hurt" shows a pale disc, so that they are readable.
void ColorNumber(engine::Label*, engine::Color text, engine::Color frame);
}  // namespace battle
