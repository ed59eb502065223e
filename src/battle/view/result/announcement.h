// What the server announces after a ranked match or a quest: a picture and ways on, before the buttons come in.
#pragma once
#include <functional>

#include "battle/view/result/result_parts.h"

namespace battle {
extern const ResultStep AnnouncementStep;  // result_steps.cpp
// Set by whoever can show that list of the answer. done: it is closed, or there was nothing to show.
inline std::function<void(const engine::Json& list, std::function<void()> done)> ShowAnnouncement;
}  // namespace battle
