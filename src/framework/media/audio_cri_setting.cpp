/*
 * Chooses the sound buffer time when the component awakes. Values from a test file win, then those
 * in the table for this model; otherwise the sound device keeps its own setting.
 */
#include "framework/media/audio_cri_setting.h"

#include "engine/audio/audio.h"
#include "engine/core/files.h"
#include "engine/device/device.h"
#include "framework/data/numbers.h"
#include "framework/toolbox.h"

namespace quivel {
static constexpr SoundBufferSizeTable devices[] = {
    {"L-01E", 210, 50},   {"LGL21", 133, 50},  {"201F", 200, 50},   {"SHL23", 133, 50},    {"AT500", 200, 100},
    {"F-01D", 200, 50},   {"F-05D", 250, 50},  {"SH-01D", 300, 50}, {"P-04D", 250, 50},    {"ISW12HT", 190, 50},
    {"FJL21", 280, 70},   {"P-06D", 230, 50},  {"L-02D", 170, 50},  {"F-10D", 300, 50},    {"L-06D", 170, 50},
    {"SH-01F", 170, 50},  {"F-02E", 170, 170}, {"N-06E", 180, 50},  {"F-04G", 180, 50},    {"KYL21", 250, 150},
    {"CAL21", 170, 50},   {"404SH", 200, 150}, {"SH-06D", 160, 50}, {"SBM106SH", 160, 50}, {"SBM104SH", 160, 50},
    {"DM-01G", 220, 220}, {"KYV34", 220, 220}};

// The model name must match exactly, including upper and lower case.
std::optional<SoundBufferSizeTable> AudioCriSetting::FindSoundBufferSize(std::string_view device) {
    for (auto& row : devices)
        if (row.device == device) return row;
    return {};
}

void AudioCriSetting::SetCriInitializerSetting() {
    // Must come first, because it decides UseTestValue.
    LoadAndroidConfig();
    auto const known = FindSoundBufferSize(engine::Device::Get().ModelName());
    if (UseTestValue)
        engine::Audio::Get().SetBufferTime(TestSndBufferSize);
    else if (known)
        engine::Audio::Get().SetBufferTime(known->bufferSize);
}

static std::string SettingFile() { return AppFolders::persistentData + std::string(AudioCriSetting::FILE_NAME); }

// Reads the start time, then the buffer size: "50\n160\n" gives 50 and 160. A missing file changes
// nothing.
void AudioCriSetting::LoadAndroidConfig() {
    auto const text = engine::ReadFile(SettingFile());
    if (!text) return;
    int* const values[] = {&TestSndStartTime, &TestSndBufferSize};
    std::size_t read = 0;
    // `read` counts the values and becomes 3 at a line that isn't a number, so the test below
    // fails. After two values, further lines are ignored, including an empty piece after the last
    // line break.
    ForEachPiece(*text, "\n", [&](std::string_view line) {
        auto const value = ParseInt(line);
        if (read < std::size(values) && value)
            *values[read++] = *value;
        else if (read < std::size(values))
            read = std::size(values) + 1;  // not a number, so ignore the rest
    });
    if (read == std::size(values)) UseTestValue = true;
}
// Writes the two values in the order in which LoadAndroidConfig reads them.
void AudioCriSetting::SaveAndroidConfig() {
    engine::ReplaceFile(SettingFile(),
                        std::to_string(TestSndStartTime) + "\n" + std::to_string(TestSndBufferSize) + "\n");
}
}  // namespace quivel
