// Cue sheets, categories and the mixer. The sound device sets the pace. Without one, the clock does.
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

// A sound that is or was played.
class Playback {
public:
    PlayStatus Status() const;  // Stopped if nothing was played
    double Seconds() const;     // position in the sound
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
    static Audio& Get();  // belongs to the running world
    ~Audio();

    bool OpenDevice();  // returns false if there is no device yet; until then, sounds run by the clock
    void SetBufferTime(int milliseconds);  // how much sound is prepared in advance; 0: default
    void SetPackageFolder(std::string folder) { packageFolder_ = std::move(folder); }  // for relative paths

    // ---- cue sheets
    // returns false if it can't be read
    bool AddCueSheet(const std::string& name, const std::string& acbFile, const std::string& awbFile = {});
    void RemoveCueSheet(std::string_view name);  // sounds that already play continue
    CueSheet* FindCueSheet(std::string_view name) const;

    // ---- playing. An unknown cue plays nothing and logs a line.
    struct Settings {
        bool loop = false;
        float volume = 1;
        double start = 0, delay = 0, fadeIn = 0;  // seconds
        std::map<std::string, float, std::less<>> controls;
    };
    Playback Play(std::string_view sheet, std::string_view cue, const Settings&);  // "": searches all sheets
    Playback Play(std::string_view sheet, int cueId, const Settings&);
    // Plays Ogg Vorbis data that belongs to no sheet and no category. length: in seconds.
    Playback Play(std::shared_ptr<const std::string> sound, double length, const Settings&);

    // ---- categories: "BGM", "SE", "VO". "Sub_bgm" and "Sub_se" also follow the settings of "BGM" and "SE"
    struct Category {
        float volume = 1;
        bool muted = false, paused = false;
    };
    Category GetCategory(std::string_view name) const;
    void SetCategoryVolume(std::string_view name, float);
    void MuteCategory(std::string_view name, bool);
    void PauseCategory(std::string_view name, bool);
    void PauseAll(bool);  // while the program is in the background: all sounds run on, but nobody hears them
    void Reset();         // stops all sounds, removes all cue sheets and resets the categories

    // Returns the latest peak, 0 to 1. "BUS3": voices only. Any other name: all sounds.
    float PeakLevel(std::string_view bus);

    // Logs each sound with the second when it begins. Sounds are then mixed even without a device, so that Loudest()
    // can return the highest sample so far. Samples above 1 were reduced.
    void LogSounds();
    float Loudest() const;

    void Advance(double seconds);  // call it once a frame

private:
    friend class Playback;
    struct Mix;
    Audio();
    void MakeCategories();
    Playback Play(CueSheet*, const Cue*, std::string_view wanted, const Settings&);
    Playback Play(const Cue&, std::shared_ptr<const std::string> sound, const Settings&);
    Category Whole(const std::string& name);  // includes the settings of the category around it
    void Render(float* out, int frames);      // out: null if only time passes
    bool TakeDevice();  // takes the device that the driver has opened; returns false if there is none yet
    void CloseDevice();
    void RetryLater();

    std::map<std::string, std::unique_ptr<CueSheet>, std::less<>> sheets_;
    std::string packageFolder_;
    // Shared with the device's thread.
    mutable std::mutex lock_;
    std::map<std::string, Category, std::less<>> categories_;
    std::vector<std::shared_ptr<Playback::Voice>> voices_;
    bool allPaused_ = false;
    float peak_ = 0, voicePeak_ = 0, loudest_ = 0;
    std::uint64_t rendered_ = 0;  // how often the device has asked for sound

    unsigned device_ = 0;
    struct Opening;
    std::shared_ptr<Opening> opening_;  // while the driver opens a device
    int bufferTime_ = 0;
    std::uint64_t seen_ = 0;
    double silent_ = 0;                       // seconds since the device last asked for sound
    double untilRetry_ = 0, retryAfter_ = 2;  // in seconds; without a device, each retry waits twice as long
    double listened_ = 1e9;                   // seconds since a level was last requested
    bool areSoundsLogged_ = false;
    double time_ = 0;  // seconds of sound so far
};
}  // namespace engine
