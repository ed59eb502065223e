// Voices and sounds of leaders, as effects. They are silent while a battle is restored.
#pragma once
#include <string>
#include <string_view>

#include "battle/model/vfx.h"

namespace battle {
struct LeaderSoundManager {
    static Vfx CreateLoadResouceVfx(std::string_view voiceId, bool isSe);  // starts loading at once
    static Vfx CreatePlayVfx(std::string_view voiceId, bool forcePlay);    // forcePlay: stops other voices
    static Vfx CreatePlaySeVfx(std::string_view seId);                     // seId is the full name of the cue
    static Vfx CreateLoadAndPlayEvolveSeVfx(std::string_view skinId, std::string_view suffix);
};
}  // namespace battle
