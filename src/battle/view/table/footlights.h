// The player's points: crystals on the sign at the front of the stage. Used ones are dark, and places for later ones are
// empty.
#pragma once
#include <array>

#include "engine/core/component.h"
#include "engine/ui/widget.h"

namespace battle {
class Footlights : public engine::Component {
public:
    void Fields(engine::Binder& b) override { b("PPList", crystals_), b("Light", lights_); }
    void Show(int points, int most, bool isSilent);  // silent: without the effects of changes
    void Flash(int from, int to) const;              // where new crystals appear

private:
    std::array<engine::Ref<engine::Sprite>, 10> crystals_, lights_;
    int shown_ = 0;
};
}  // namespace battle
