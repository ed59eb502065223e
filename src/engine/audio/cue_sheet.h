// Sounds by name or number, with length, volume and category (docs/formats.md).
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
    };  // volume at the values 0 and 1
    std::vector<Control> controls;
};

class CueSheet {
public:
    // throws ContainerError; awbFile may be missing
    CueSheet(const std::string& acbFile, const std::string& awbFile);
    const Cue* Find(std::string_view name) const;
    const Cue* Find(int id) const;
    // Ogg Vorbis; none if it is missing or unreadable, which is logged once
    std::shared_ptr<const std::string> Sound(const Cue&);

private:
    std::vector<Cue> cues_;
    std::unique_ptr<Container> own_, streamed_;
    std::map<std::string, std::shared_ptr<const std::string>> sounds_;  // small sounds stay loaded
    // streamed sounds are only loaded while they play
    std::map<std::string, std::weak_ptr<const std::string>> streamedNow_;
};
}  // namespace engine
