// Small services of the device, with the names that the game uses.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/component.h"
#include "engine/core/event.h"

namespace quivel {
struct NativePluginWrapper {
    // with the values of engine::BatteryState and engine::NetworkKind, which are converted by their numbers
    enum class BatteryState { UNKNOWN, DISCHARGING, CHARGING, FULL };
    enum class NetworkMode { UNCONNECTED, WIFI, MOBILE };

    static void SetStringToClipboard(std::string_view copyText);
    static void ShowToast(std::string_view text);
    static void RequestAudioFocus();
    static void AbandonAudioFocus();
    static void DispStatusBar(bool isDisp);
    static int GetBatteryLevel();  // in percent
    static BatteryState GetBatteryState();
    static NetworkMode GetNetworkMode();
    static bool IsAirplaneMode() { return GetNetworkMode() == NetworkMode::UNCONNECTED; }

    // In bytes.
    static std::int64_t GetUseResidentMemory();
    static std::int64_t GetDeviceFreeMemory();
    static std::int64_t GetVmUseMemory() { return 0; }  // there is no second heap
    static std::int64_t GetVmFreeMemory() { return 0; }
};

// Receives calls from the system, which uses its name.
class NativeCallbackReceiver : public engine::Component {
public:
    void AddCallbackScreenCapture(std::function<void()> cf) { _callbackOnScreenCapture.Add(std::move(cf)); }
    void ClearCallbackScreenCapture() { _callbackOnScreenCapture.Clear(); }
    std::span<const Call> Calls() const override;

private:
    engine::Event<void()> _callbackOnScreenCapture;
};
}  // namespace quivel
