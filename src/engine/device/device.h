// What the machine around the program knows and does. Answers that take a while arrive as a call by name: the name of
// a scene object, one of its operations, and a text.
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
    static void Set(std::unique_ptr<Device>);  // none: the real one again
    virtual ~Device() = default;

    // ---- what it is
    virtual std::string ModelName() const = 0;
    virtual std::string SystemVersion() const = 0;
    virtual std::string Maker() const = 0;
    virtual std::string AppVersion() const = 0;                        // of the installed program; "": unknown
    virtual std::string UniqueId() const = 0;                          // the same at every start; "": there is none
    virtual std::string Locale() const = 0;                            // as "ja_JP"
    virtual std::vector<std::string> Addresses(bool sixth) const = 0;  // its own in the network, version 4 or 6
    virtual double UpTime() const = 0;                                 // seconds, sleep included; never goes back

    struct Memory {
        std::int64_t used = 0, free = 0;
    };                                         // bytes
    virtual Memory ProgramMemory() const = 0;  // in use; taken from the system but free
    virtual Memory SystemMemory() const = 0;
    virtual std::int64_t FreeStorage(const std::string& folder) const = 0;  // bytes; -1: unknown

    // ---- its state
    struct Battery {
        BatteryState state = BatteryState::Unknown;
        int level = 100, scale = 100;
    };
    virtual Battery GetBattery() const = 0;
    virtual NetworkKind Network() const = 0;
    virtual Orientation GetOrientation() const { return Orientation::LandscapeLeft; }  // how it is held now

    // Tells an object of each change of the battery: "scale/level/status", status as numbers of the system (2 charging,
    // 3 discharging, 4 not charging, 5 full, 1 unknown). The first answer comes at once.
    void WatchBattery(std::string object, std::string method);
    void StopWatchingBattery() { batteryObject_.clear(); }

    // ---- what it does
    virtual std::string Clipboard() const = 0;
    virtual void SetClipboard(std::string_view) = 0;
    virtual void ShowToast(std::string_view text) = 0;  // a short notice
    virtual bool IsOtherAudioPlaying() const = 0;
    virtual void SetAudioFocus(bool wanted) = 0;  // others fall silent
    virtual void SetOrientation(Orientation) = 0;
    virtual void SetStatusBar(bool visible) = 0;
    virtual void SetSleep(bool allowed) = 0;  // of the screen; see StayAwake
    virtual bool HasPermission(std::string_view name) const = 0;
    virtual void RequestPermission(std::string_view name, std::string object = {},
                                   std::string method = {}) = 0;  // answers "1" or "0"
    virtual bool IsInstalled(std::string_view package) const = 0;
    virtual bool Share(std::string_view text, std::string_view imageFile) = 0;  // false: nobody takes it

    // ---- pictures
    std::unique_ptr<CameraFeed> OpenCamera(int width, int height);  // about as large; none: there is no camera
    // The player chooses a picture among his files: its path, "" if he didn't. Answers within a frame or much later.
    void PickPicture(std::string title, std::function<void(std::string file)>);
    virtual bool CanPickPicture() const { return false; }
    std::string photo;  // a file that lies before the camera and is what the player chooses, for tests and scripts

    bool OpenAddress(std::string_view url);  // in the system's browser; http and https only
    virtual void OpenSettings() = 0;         // those of this program
    void Quit();

    // From any thread.
    static void Answer(std::string object, std::string method, std::string text);

protected:
    virtual bool Open(const std::string& url) = 0;
    virtual std::unique_ptr<CameraFeed> OpenOwnCamera(int width, int height);  // there is none
    virtual void ChoosePicture(const std::string& title, std::function<void(std::string file)> chosen);  // nobody does

private:
    void LookAtBattery();
    std::string batteryObject_, batteryMethod_, batteryText_;
    double batteryAt_ = 0;
    std::shared_ptr<void> life_ = std::make_shared<int>();
    std::weak_ptr<void> looking_;  // lives in the call that the world runs each frame
};

// As long as one of these lives, the screen does not go dark by itself.
class StayAwake {
public:
    StayAwake();
    ~StayAwake();
    StayAwake(const StayAwake&) = delete;
};

bool IsWebAddress(std::string_view url);  // http or https, and nothing that a command or a browser could take otherwise
}  // namespace engine
