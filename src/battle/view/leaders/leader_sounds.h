// What a leader says, as effects: a cue sheet is loaded, then played. Nothing sounds while a battle is restored.
// Bodies: leader_sounds.cpp.
#pragma once
#include <string>
#include <string_view>

#include "battle/model/vfx.h"

namespace battle {
struct LeaderSoundManager {
    static Vfx CreateLoadResouceVfx(std::string_view voiceId, bool isSe);  // begins to load at once
    static Vfx CreatePlayVfx(std::string_view voiceId, bool forcePlay);    // forced: others fall silent
    static Vfx CreatePlaySeVfx(std::string_view seId);                     // the cue's whole name
    static Vfx CreateLoadAndPlayEvolveSeVfx(std::string_view skinId, std::string_view suffix);
};
}  // namespace battle
