// Sounds by name or number: what to play, how long it lasts, where it belongs (docs/formats.md).
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/container.h"

namespace engine {
struct Cue {
    std::string name;
    int id = 0;
    std::string category, sound;
    bool stream = false, loop = false;
    double loopStart = 0, length = 0;  // seconds
    float volume = 1;
    struct Control {
        std::string name;
        float low, high;
    };  // the volume at values 0 and 1
    std::vector<Control> controls;
};

class CueSheet {
public:
    CueSheet(const std::string& acbFile,
             const std::string& awbFile);  // throws ContainerError; the second may be missing
    const Cue* Find(std::string_view name) const;
    const Cue* Find(int id) const;
    std::shared_ptr<const std::string> Sound(const Cue&);  // Ogg Vorbis; none: missing or unreadable (logged once)

private:
    std::vector<Cue> cues_;
    std::unique_ptr<Container> own_, streamed_;
    std::map<std::string, std::shared_ptr<const std::string>> sounds_;     // small ones stay
    std::map<std::string, std::weak_ptr<const std::string>> streamedNow_;  // streamed ones while they are played
};
}  // namespace engine
