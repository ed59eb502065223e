// Announcements of the server after a ranked match or a quest: a picture with buttons. They are shown before the
// result's own buttons.
#pragma once
#include <functional>

#include "battle/view/result/result_parts.h"

namespace battle {
extern const ResultStep AnnouncementStep;  // implemented in result_steps.cpp
// Shows that list of the server's answer. The screens set it. done is called when it was closed, or if there is nothing
// to show.
inline std::function<void(const engine::Json& list, std::function<void()> done)> ShowAnnouncement;
}  // namespace battle
