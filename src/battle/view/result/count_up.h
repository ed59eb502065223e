// Counts gained points up. The gain is shown beside the number, counts down and fades.
#pragma once
#include <functional>

#include "engine/core/routine.h"
#include "engine/ui/widget.h"

namespace battle {
// gainLabel: none if something else shows the gain. counted is called when the number changes, and exactly once with
// gain, which must not be 0. Ends if host is destroyed.
void CountUp(engine::GameObject& host, engine::Ref<engine::Label> gainLabel, int gain,
             std::function<void(int)> counted);
engine::Routine PlayGaugeUpSe();  // plays the sound and waits until counting has finished
}  // namespace battle
