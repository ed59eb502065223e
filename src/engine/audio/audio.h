// Cue sheets, categories and the mixer. With a device it sets the pace; without one, sounds last as long by the clock.
#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "cue_sheet.h"

namespace engine {
enum class PlayStatus { Stopped, Preparing, Playing, PlayEnd, Error };

// One sound that is played, or was.
class Playback {
public:
    PlayStatus Status() const;  // Stopped when nothing was played
    double Seconds() const;     // into the sound
    void Stop(float fadeSeconds = 0) const;
    void Pause(bool) const;
    void SetVolume(float) const;
    void SetControl(std::string_view name, float value) const;
    explicit operator bool() const { return bool(voice_); }

private:
    friend class Audio;
    struct Voice;
    std::shared_ptr<Voice> voice_;
};

class Audio {
public:
    static Audio& Get();  // of the running world
    ~Audio();

    bool OpenDevice();                     // false: there is none so far, and the clock goes on until there is one
    void SetBufferTime(int milliseconds);  // how much is prepared ahead; 0: as usual
    void SetPackageFolder(std::string folder) { packageFolder_ = std::move(folder); }  // where relative names lead

    // ---- cue sheets
    bool AddCueSheet(const std::string& name, const std::string& acbFile,
                     const std::string& awbFile = {});  // false: unreadable
    void RemoveCueSheet(std::string_view name);         // what is played goes on
    CueSheet* FindCueSheet(std::string_view name) const;

    // ---- playing. An unknown cue is refused: nothing is played, one line in the log.
    struct Settings {
        bool loop = false;
        float volume = 1;
        double start = 0, delay = 0, fadeIn = 0;  // seconds
        std::map<std::string, float, std::less<>> controls;
    };
    Playback Play(std::string_view sheet, std::string_view cue, const Settings&);  // "": of any sheet that has it
    Playback Play(std::string_view sheet, int cueId, const Settings&);
    // A sound of no sheet and no category (Ogg Vorbis), which lasts so many seconds.
    Playback Play(std::shared_ptr<const std::string> sound, double length, const Settings&);

    // ---- categories: "BGM", "SE", "VO"; "Sub_bgm" and "Sub_se" lie within the first two and follow them, too
    struct Category {
        float volume = 1;
        bool muted = false, paused = false;
    };
    Category GetCategory(std::string_view name) const;
    void SetCategoryVolume(std::string_view name, float);
    void MuteCategory(std::string_view name, bool);
    void PauseCategory(std::string_view name, bool);
    void PauseAll(bool);  // beside the categories: the program is in the background
    void Reset();         // silence, no cue sheets, and categories as they are at the start

    // How loud the last moment was, 0 to 1. "BUS3" carries the voices, any other name means all.
    float PeakLevel(std::string_view bus);

    // From now on each sound is named in the log, with the second when it begins. Without a device they are mixed all the
    // same, so that Loudest() tells the highest sample so far; what is above 1 was cut.
    void TellSounds();
    float Loudest() const;

    void Advance(double seconds);  // once a frame

private:
    friend class Playback;
    struct Mix;
    Audio();
    void MakeCategories();
    Playback Play(CueSheet*, const Cue*, std::string_view wanted, const Settings&);
    Playback Play(const Cue&, std::shared_ptr<const std::string> sound, const Settings&);
    Category Whole(const std::string& name);  // with the one that it lies within
    void Render(float* out, int frames);      // out: none to let only the time pass
    bool TakeDevice();                        // that the driver was asked for; false: there is none yet
    void CloseDevice();
    void RetryLater();

    std::map<std::string, std::unique_ptr<CueSheet>, std::less<>> sheets_;
    std::string packageFolder_;
    // What the device's thread uses too.
    mutable std::mutex lock_;
    std::map<std::string, Category, std::less<>> categories_;
    std::vector<std::shared_ptr<Playback::Voice>> voices_;
    bool allPaused_ = false;
    float peak_ = 0, voicePeak_ = 0, loudest_ = 0;
    std::uint64_t rendered_ = 0;  // calls of the device

    unsigned device_ = 0;
    struct Opening;
    std::shared_ptr<Opening> opening_;  // while the driver is asked for one
    int bufferTime_ = 0;
    std::uint64_t seen_ = 0;
    double silent_ = 0;                       // seconds since the device last called
    double untilRetry_ = 0, retryAfter_ = 2;  // seconds, while there is no device: each try waits twice as long
    double listened_ = 1e9;                   // seconds since somebody asked for a level
    bool areSoundsTold_ = false;
    double time_ = 0;  // seconds of sound so far
};
}  // namespace engine
