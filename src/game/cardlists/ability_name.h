#pragma once
#include "engine/ui/widget.h"

namespace quivel {
// Shows the name of a boss rush ability. The name of a premium one shines, like that of a premium card.
inline void ShowAbilityName(engine::Label& label, std::string_view name, bool isFoil) {
    label.text = name;
    label.gradient = isFoil;
    label.gradientTop = {1, 0.96f, 0.78f, 1};
    label.gradientBottom = {0.95f, 0.73f, 0.3f, 1};
}
}  // namespace quivel
