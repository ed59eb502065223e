// A Linux computer. Functions that Linux has no service for do nothing or return a fixed value.
#pragma once
#include "device.h"

namespace engine {
// Declares the device for Linux desktops: what has a real source is implemented in the .cpp, and
// fixed answers stand right here. The answers about permissions fit together: HasPermission
// returns true and RequestPermission reports "1", so a caller that checks first and one that asks
// first reach the same result. The one field that it adds is the clipboard text.
class LinuxDevice : public Device {
public:
    std::string ModelName() const override;
    std::string SystemVersion() const override;
    std::string Maker() const override;
    std::string AppVersion() const override { return {}; }
    std::string UniqueId() const override;
    std::string Locale() const override;
    std::vector<std::string> Addresses(bool sixth) const override;
    double UpTime() const override;
    Memory ProgramMemory() const override;
    Memory SystemMemory() const override;
    std::int64_t FreeStorage(const std::string& folder) const override;
    Battery GetBattery() const override;
    NetworkKind Network() const override;
    std::string Clipboard() const override;
    void SetClipboard(std::string_view) override;
    void ShowToast(std::string_view text) override;
    bool IsOtherAudioPlaying() const override { return false; }  // the system mixes the sounds of all programs
    void SetAudioFocus(bool) override {}
    void SetOrientation(Orientation) override {}
    void SetStatusBar(bool) override {}
    void SetSleep(bool allowed) override;
    bool HasPermission(std::string_view) const override { return true; }
    void RequestPermission(std::string_view name, std::string object, std::string method) override;
    // A caller can't tell a missing package from one that can't be looked up.
    bool IsInstalled(std::string_view) const override { return false; }
    bool Share(std::string_view text, std::string_view imageFile) override;
    void OpenSettings() override {}
    bool CanPickPicture() const override;

protected:
    bool Open(const std::string& url) override;
    std::unique_ptr<CameraFeed> OpenOwnCamera(int width, int height) override;
    // The function receives an empty string if nothing was chosen, and it may be called before
    // ChoosePicture returns.
    void ChoosePicture(const std::string& title, std::function<void(std::string file)>) override;

private:
    // SetClipboard writes it in both cases; Clipboard reads it just when there is no display.
    std::string clipboard_;  // used if there is no window system
};
}  // namespace engine
