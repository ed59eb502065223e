#include "cue_sheet.h"

#include <algorithm>
#include <filesystem>

#include "engine/core/log.h"
#include "engine/data/json.h"

namespace engine {
CueSheet::CueSheet(const std::string& acbFile, const std::string& awbFile)
    : own_(std::make_unique<Container>(acbFile)) {
    auto const* entry = own_->Find("cues");
    if (!entry) throw ContainerError(acbFile + ": no cues in it");
    try {
        auto const json = Json::Parse(own_->Read(*entry));
        for (auto& row : json["cues"].Items()) {
            Cue cue{row["name"].ToText(), row["id"].ToInt(), row.Get("category", "SE"), row.Get("sound", "")};
            cue.stream = row.Get("stream", false);
            cue.loop = row.Get("loop", false);
            cue.length = std::clamp(row.Get("length", 0.0) / 1000, 0.0, 86'400.0);
            cue.loopStart = std::clamp(row.Get("loopStart", 0.0) / 1000, 0.0, cue.length);
            cue.volume = float(row.Get("volume", 1.0));
            if (auto* controls = row.Find("controls"))
                for (auto& [name, ends] : controls->Members())
                    cue.controls.push_back({name, ends[0].ToFloat(), ends[1].ToFloat()});
            cues_.push_back(std::move(cue));
        }
    } catch (const std::exception& e) { throw ContainerError(acbFile + ": " + e.what()); }
    if (std::error_code missing; std::filesystem::is_regular_file(awbFile, missing))
        streamed_ = std::make_unique<Container>(awbFile);
}

const Cue* CueSheet::Find(std::string_view name) const {
    auto const found = std::find_if(cues_.begin(), cues_.end(), [name](auto& cue) { return cue.name == name; });
    return found == cues_.end() ? nullptr : &*found;
}
const Cue* CueSheet::Find(int id) const {
    auto const found = std::find_if(cues_.begin(), cues_.end(), [id](auto& cue) { return cue.id == id; });
    return found == cues_.end() ? nullptr : &*found;
}

std::shared_ptr<const std::string> CueSheet::Sound(const Cue& cue) {
    if (auto const kept = sounds_.find(cue.sound); kept != sounds_.end()) return kept->second;
    if (auto playing = streamedNow_[cue.sound].lock()) return playing;
    std::shared_ptr<const std::string> bytes;
    auto const* from = cue.stream && streamed_ ? streamed_.get() : own_.get();
    if (auto const* entry = from->Find(cue.sound)) try {
            bytes = std::make_shared<const std::string>(from->Read(*entry));
        } catch (const ContainerError& e) { LogError(e.what()); }
    else
        LogWarning(from->File() + ": the sound " + cue.sound + " is missing; it stays silent");
    if (!bytes || !cue.stream)
        sounds_.emplace(cue.sound, bytes);
    else
        streamedNow_[cue.sound] = bytes;
    return bytes;
}
}  // namespace engine
