// A device for tests. They set its answers and read what was requested.
#pragma once
#include <set>

#include "device.h"

namespace engine {
// Keeps the state of a pretended device in public fields, so a test can set an answer before a
// call and read the effect after it. Getters return their field unchanged, and setters such as
// SetClipboard write the field that the getter returns, so the two agree without a real system.
// Calls that would show or open something add their text to a list instead. Permissions have some
// logic: RequestPermission copies a name from grants to permissions, where HasPermission then
// finds it.
class FakeDevice : public Device {
public:
    std::string model = "Model", system = "System 1", maker = "Maker", version = "1.0.0", id = "device-id",
                locale = "ja_JP", clipboard;
    // The default address lies in a block reserved for documentation, so it belongs to no real
    // host.
    std::vector<std::string> addresses{"192.0.2.7"}, addresses6;
    double upTime = 0;
    Memory programMemory{1000, 2000}, systemMemory{3000, 4000};
    std::int64_t freeStorage = 1'000'000'000;
    Battery battery;
    NetworkKind network = NetworkKind::Wifi;
    bool otherAudio = false, audioFocus = false, statusBar = false, takesShares = true, maySleep = true;
    Orientation orientation = Orientation::Automatic;
    // permissions: granted now; grants: will be granted on request; installed: packages
    std::set<std::string, std::less<>> permissions, grants, installed;
    std::vector<std::string> toasts, opened, shared, asked;
    int settingsOpened = 0;

    std::string ModelName() const override { return model; }
    std::string SystemVersion() const override { return system; }
    std::string Maker() const override { return maker; }
    std::string AppVersion() const override { return version; }
    std::string UniqueId() const override { return id; }
    std::string Locale() const override { return locale; }
    std::vector<std::string> Addresses(bool sixth) const override { return sixth ? addresses6 : addresses; }
    double UpTime() const override { return upTime; }
    Memory ProgramMemory() const override { return programMemory; }
    Memory SystemMemory() const override { return systemMemory; }
    std::int64_t FreeStorage(const std::string&) const override { return freeStorage; }
    Battery GetBattery() const override { return battery; }
    NetworkKind Network() const override { return network; }
    std::string Clipboard() const override { return clipboard; }
    void SetClipboard(std::string_view text) override { clipboard = text; }
    void ShowToast(std::string_view text) override { toasts.emplace_back(text); }
    bool IsOtherAudioPlaying() const override { return otherAudio; }
    void SetAudioFocus(bool wanted) override { audioFocus = wanted; }
    void SetOrientation(Orientation wanted) override { orientation = wanted; }
    void SetStatusBar(bool visible) override { statusBar = visible; }
    void SetSleep(bool allowed) override { maySleep = allowed; }
    bool HasPermission(std::string_view name) const override { return permissions.contains(name); }
    // The answer depends on grants alone: with "camera" in grants, the object hears "1", otherwise
    // "0". With an empty object nobody is answered, but the request is still listed in asked.
    void RequestPermission(std::string_view name, std::string object, std::string method) override {
        asked.emplace_back(name);
        bool const given = grants.contains(name);
        // Stored before the answer goes out, so a receiver that calls HasPermission at once
        // already sees it.
        if (given) permissions.emplace(name);
        if (!object.empty()) Answer(std::move(object), std::move(method), given ? "1" : "0");
    }
    bool IsInstalled(std::string_view package) const override { return installed.contains(package); }
    // The text is recorded even when takesShares is false, so a test can check a refused share
    // too.
    bool Share(std::string_view text, std::string_view) override { return shared.emplace_back(text), takesShares; }
    void OpenSettings() override { ++settingsOpened; }
    bool CanPickPicture() const override { return true; }

protected:
    bool Open(const std::string& url) override { return opened.push_back(url), true; }
};
}  // namespace engine
