// What a battle has brought, beside the number that it is added to: it appears, counts down, and fades.
#pragma once
#include <functional>

#include "engine/core/routine.h"
#include "engine/ui/widget.h"

namespace battle {
// gainLabel: none where something else tells the gain. counted: called with each new number, from 0 to gain; the last
// one comes exactly once. Ends with host.
void CountUp(engine::GameObject& host, engine::Ref<engine::Label> gainLabel, int gain,
             std::function<void(int)> counted);
engine::Routine PlayGaugeUpSe();  // as long as that lasts
}  // namespace battle
