// A battle, a purchase or a vote can enter the player in a lottery. The server's answer contains this, and a dialog
// informs the player.
#pragma once
#include <string>

#include "engine/core/routine.h"

namespace engine {
class Json;
}

namespace quivel {
struct LotteryApplyData {
    bool IsEnable = false;  // false: nothing to show
    std::string DialogTitle, DialogMessage, BannerFileName;
    static LotteryApplyData Parse(const engine::Json& holder);  // reads the member "application_data"
    static std::string ParseString(std::string_view text);      // replaces "\n" by a line break
};

// Ends when the dialog is closed, or at once if there is none. autoClose: closes after five seconds.
engine::Routine ShowCpAppliedDialog(LotteryApplyData, bool autoClose = false);
}  // namespace quivel
