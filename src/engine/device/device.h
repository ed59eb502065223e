// The device that the program runs on. Slow answers arrive as a call by name: the name of a scene object, one of its
// operations, and a text.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
enum class NetworkKind { None, Wifi, Mobile };
enum class BatteryState { Unknown, Discharging, Charging, Full };
enum class Orientation { Automatic, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };

class CameraFeed;  // camera_feed.h

class Device {
public:
    static Device& Get();
    static void Set(std::unique_ptr<Device>);  // null restores the real one
    virtual ~Device() = default;

    // ---- facts
    virtual std::string ModelName() const = 0;
    virtual std::string SystemVersion() const = 0;
    virtual std::string Maker() const = 0;
    virtual std::string AppVersion() const = 0;  // version of the installed program; "": unknown
    virtual std::string UniqueId() const = 0;    // the same at every start; "": none
    virtual std::string Locale() const = 0;      // such as "ja_JP"
    // its own addresses in the network. sixth: IPv6, otherwise IPv4
    virtual std::vector<std::string> Addresses(bool sixth) const = 0;
    virtual double UpTime() const = 0;  // seconds since it was started, including sleep; never decreases

    struct Memory {
        std::int64_t used = 0, free = 0;
    };                                         // in bytes
    virtual Memory ProgramMemory() const = 0;  // used: in memory; free: allocated, but unused
    virtual Memory SystemMemory() const = 0;
    virtual std::int64_t FreeStorage(const std::string& folder) const = 0;  // in bytes; -1: unknown

    // ---- current state
    struct Battery {
        BatteryState state = BatteryState::Unknown;
        int level = 100, scale = 100;
        bool isThere = true;
    };
    virtual Battery GetBattery() const = 0;
    virtual NetworkKind Network() const = 0;
    virtual Orientation GetOrientation() const { return Orientation::LandscapeLeft; }  // how the device is held

    // Reports each change of the battery to an object, as "scale/level/status". Status: 2 charging, 3 discharging, 4
    // not charging, 5 full, 1 unknown. The first report comes at once.
    void WatchBattery(std::string object, std::string method);
    void StopWatchingBattery() { batteryObject_.clear(); }

    // ---- actions
    virtual std::string Clipboard() const = 0;
    virtual void SetClipboard(std::string_view) = 0;
    virtual void ShowToast(std::string_view text) = 0;  // a short notice
    virtual bool IsOtherAudioPlaying() const = 0;
    virtual void SetAudioFocus(bool wanted) = 0;  // mutes other programs
    virtual void SetOrientation(Orientation) = 0;
    virtual void SetStatusBar(bool visible) = 0;
    virtual void SetSleep(bool allowed) = 0;  // lets the screen turn off; see StayAwake
    virtual bool HasPermission(std::string_view name) const = 0;
    // Asks the player. The object gets "1" if the permission was given, otherwise "0".
    virtual void RequestPermission(std::string_view name, std::string object = {}, std::string method = {}) = 0;
    virtual bool IsInstalled(std::string_view package) const = 0;
    // returns false if no program accepts it
    virtual bool Share(std::string_view text, std::string_view imageFile) = 0;

    // ---- pictures
    std::unique_ptr<CameraFeed> OpenCamera(int width, int height);  // about this size; null: no camera
    // Lets the player choose a picture file. Calls back with its path, or with "" if the player chose none, perhaps
    // much later.
    void PickPicture(std::string title, std::function<void(std::string file)>);
    virtual bool CanPickPicture() const { return false; }
    std::string photo;  // for tests and scripts: this file replaces the camera's picture and the player's choice

    bool OpenAddress(std::string_view url);  // in the system's browser; only http and https
    virtual void OpenSettings() = 0;         // the system's settings for this program
    void Quit();

    // Sends a call to a scene object. Works on any thread.
    static void Answer(std::string object, std::string method, std::string text);

protected:
    virtual bool Open(const std::string& url) = 0;
    virtual std::unique_ptr<CameraFeed> OpenOwnCamera(int width, int height);  // the default is no camera
    // the default is that the player chooses nothing
    virtual void ChoosePicture(const std::string& title, std::function<void(std::string file)> chosen);

private:
    void LookAtBattery();
    std::string batteryObject_, batteryMethod_, batteryText_;
    double batteryAt_ = 0;
    std::shared_ptr<void> life_ = std::make_shared<int>();
    std::weak_ptr<void> looking_;  // owned by the call that the world runs each frame
};

// While one of these exists, the screen doesn't turn off by itself.
class StayAwake {
public:
    StayAwake();
    ~StayAwake();
    StayAwake(const StayAwake&) = delete;
};

// true for http and https addresses without characters that a command or a browser could misread
bool IsWebAddress(std::string_view url);
}  // namespace engine
