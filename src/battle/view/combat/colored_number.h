// The colours of a number on a card in play.
#pragma once
#include "engine/core/values.h"

namespace engine {
class Label;
}

namespace battle {
// text: as ParameterColors chooses it. Damaged numbers are nearly white instead of red, which can't be read on the dark
// disc. Below them, the label's child "Hurt" shows a cracked disc with an orange rim. Below raised numbers, its child
// "Raised" shows a dark green disc.
void ColorNumber(engine::Label*, engine::Color text, engine::Color frame);
// Breaks the disc below the defense of a beaten follower or leader, and hides both numbers. Leaders have no attack.
void BreakDisc(engine::Label* attack, engine::Label* defense, bool isBroken);
}  // namespace battle
