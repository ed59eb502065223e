// A battle, a purchase or a vote has brought the player into the draw of the lottery that is on: his answer says so, and
// a dialog tells him.
#pragma once
#include <string>

#include "engine/core/routine.h"

namespace engine {
class Json;
}

namespace quivel {
struct LotteryApplyData {
    bool IsEnable = false;  // off: there is nothing to tell
    std::string DialogTitle, DialogMessage, BannerFileName;
    static LotteryApplyData Parse(const engine::Json& holder);  // of its member "application_data"
    static std::string ParseString(std::string_view text);      // "\n" in it is a new line
};

// Over when the dialog has gone, or at once where there is none. autoClose: after five seconds at the latest.
engine::Routine ShowCpAppliedDialog(LotteryApplyData, bool autoClose = false);
}  // namespace quivel
