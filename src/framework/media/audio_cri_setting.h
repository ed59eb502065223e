// How much sound is prepared in advance. Some devices crackle if it is too little.
#pragma once
#include <optional>
#include <string_view>

#include "engine/core/component.h"

namespace quivel {
struct SoundBufferSizeTable {
    std::string_view device;
    int bufferSize, startTime;  // in milliseconds; startTime has no effect here
};

class AudioCriSetting : public engine::Component {
public:
    // A file with two lines, start time and buffer size, to try out values.
    static constexpr std::string_view FILE_NAME = "/criAndroidConfig";
    static constexpr int _quivel_defSndBufferSize = 160, _quivel_defSndStartTime = 50;
    static inline bool UseTestValue = false;
    static inline int TestSndBufferSize = _quivel_defSndBufferSize, TestSndStartTime = _quivel_defSndStartTime;

    void Awake() override { SetCriInitializerSetting(); }
    static void SetCriInitializerSetting();  // applies the values to the sound device

    // Returns the values for this model, or none if it needs nothing special.
    static std::optional<SoundBufferSizeTable> FindSoundBufferSize(std::string_view device);
    static void LoadAndroidConfig();
    static void SaveAndroidConfig();
};
}  // namespace quivel
