// What a program's log tells of the turns of its battle.
#pragma once
#include <set>

#include "played_game.h"

namespace quivel {
// "turn 3 of the player: state 0123…": whose own device has said so.
inline std::set<std::string> Turns(const fs::path& data) {
    std::set<std::string> turns;
    std::ifstream log(data / "log");
    for (std::string line; std::getline(log, line);)
        if (auto const at = line.find("turn "); at != line.npos && line.find(": state ") != line.npos)
            turns.insert(line.substr(at));
    return turns;
}
}  // namespace quivel
