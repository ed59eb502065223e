// Screens that have a button for each category, and other players whom tests control.
#pragma once
#include "left_behind.h"

namespace quivel {
constexpr const char *LeaveForHome = "tap footer0\nwait MyPage\npause 1\n",
                     *Agreed = "pause 0.7\ntap button1\npause 1\n";
inline std::string Category(int place) { return "tap category" + std::to_string(place) + "\npause 1.5\n"; }

// A player of the sample server who has no device. The test sends that player's requests.
struct SomebodyElse {
    SomebodyElse(Played& game, int place) : game(game) {
        id = std::to_string(engine::Json::Parse(game.Admin("people", ""))[place]["viewer_id"].ToInt());
    }
    void Does(const std::string& path, const std::string& parameters) const {
        game.Admin("act",
                   "{\"viewer_id\": " + id + ", \"path\": \"" + path + "\", \"parameters\": " + parameters + "}");
    }
    Played& game;
    std::string id;
};
}  // namespace quivel
