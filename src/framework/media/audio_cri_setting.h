// How much sound is prepared ahead: some devices crackle with less than others.
#pragma once
#include <optional>
#include <string_view>

#include "engine/core/component.h"

namespace quivel {
struct SoundBufferSizeTable {
    std::string_view device;
    int bufferSize, startTime;  // milliseconds
};

class AudioCriSetting : public engine::Component {
public:
    // Two lines, start time and buffer size: whoever tries values out writes them there.
    static constexpr std::string_view FILE_NAME = "/criAndroidConfig";
    static constexpr int _quivel_defSndBufferSize = 160, _quivel_defSndStartTime = 50;
    static inline bool UseTestValue = false;
    static inline int TestSndBufferSize = _quivel_defSndBufferSize, TestSndStartTime = _quivel_defSndStartTime;

    void Awake() override { SetCriInitializerSetting(); }
    static void SetCriInitializerSetting();  // tells the sound device, where there is something to tell

    // Of the device with this model name; none: it needs nothing special.
    static std::optional<SoundBufferSizeTable> FindSoundBufferSize(std::string_view device);
    static void LoadAndroidConfig();
    static void SaveAndroidConfig();
};
}  // namespace quivel
