/*
 * Passes small requests, such as clipboard, toasts, audio focus and battery state, on to
 * engine::Device, and converts the results to the wrapper's own types. The receiver works the
 * other way: the system calls it by method name, and it raises an event for those who listen.
 */
#include "framework/device/native_plugin.h"

#include "engine/device/device.h"

namespace quivel {
using engine::Device;

void NativePluginWrapper::SetStringToClipboard(std::string_view copyText) { Device::Get().SetClipboard(copyText); }
void NativePluginWrapper::ShowToast(std::string_view text) { Device::Get().ShowToast(text); }
void NativePluginWrapper::RequestAudioFocus() { Device::Get().SetAudioFocus(true); }
void NativePluginWrapper::AbandonAudioFocus() { Device::Get().SetAudioFocus(false); }
void NativePluginWrapper::DispStatusBar(bool isDisp) { Device::Get().SetStatusBar(isDisp); }

int NativePluginWrapper::GetBatteryLevel() {
    auto const battery = Device::Get().GetBattery();
    // Multiplying first keeps the fraction that integer division would drop: level 57 of scale 200
    // gives 5700 / 200 = 28. A scale of 0 or less gives 0 instead of a division by zero.
    return battery.scale > 0 ? battery.level * 100 / battery.scale : 0;
}
// The state is cast by its number below, so the build must stop if these values of the two enums
// drift apart.
static_assert(int(NativePluginWrapper::BatteryState::DISCHARGING) == int(engine::BatteryState::Discharging) &&
              int(NativePluginWrapper::BatteryState::CHARGING) == int(engine::BatteryState::Charging) &&
              int(NativePluginWrapper::BatteryState::FULL) == int(engine::BatteryState::Full));
NativePluginWrapper::BatteryState NativePluginWrapper::GetBatteryState() {
    return BatteryState(Device::Get().GetBattery().state);
}
static_assert(int(NativePluginWrapper::NetworkMode::WIFI) == int(engine::NetworkKind::Wifi) &&
              int(NativePluginWrapper::NetworkMode::MOBILE) == int(engine::NetworkKind::Mobile));
NativePluginWrapper::NetworkMode NativePluginWrapper::GetNetworkMode() { return NetworkMode(Device::Get().Network()); }

std::int64_t NativePluginWrapper::GetUseResidentMemory() { return Device::Get().ProgramMemory().used; }
std::int64_t NativePluginWrapper::GetDeviceFreeMemory() { return Device::Get().ProgramMemory().free; }

std::span<const engine::Component::Call> NativeCallbackReceiver::Calls() const {
    // The table is static because the returned span points into it after the call.
    // OnCatchLawBattery is accepted but does nothing.
    static constexpr Call calls[] = {
        {"OnScreenCapture",
         [](Component& c, const std::any&) { static_cast<NativeCallbackReceiver&>(c)._callbackOnScreenCapture(); }},
        {"OnCatchLawBattery", [](Component&, const std::any&) {}}};
    return calls;
}
}  // namespace quivel
