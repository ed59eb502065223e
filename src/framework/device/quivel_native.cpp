/*
 * Keeps the latest level, scale and charging state of the battery and tells the listed objects
 * about each report. Awake takes the first values directly from the device and then starts the
 * watch. From then on the device calls onCallBack through the table in Calls. The watch stops
 * during a pause and when the component is destroyed.
 */
#include "framework/device/quivel_native.h"

#include <algorithm>
#include <charconv>
#include <string>

#include "engine/core/game_object.h"
#include "engine/device/device.h"

namespace quivel {
using engine::Device;

QuivelNative& QuivelNative::Instance() {
    if (auto* const there = engine::FindComponent<QuivelNative>()) return *there;
    auto& object = engine::GameObject::Create("QuivelNative");
    object.SurviveSceneLoads();
    return object.AddComponent<QuivelNative>();
}
void QuivelNative::Awake() {
    auto const now = Device::Get().GetBattery();  // the first report only comes in the next frame
    // A scale of at least 1 lets users of these fields divide by it.
    m_BatteryLevel = now.level, m_BatteryScale = std::max(now.scale, 1);
    m_IsCharging = now.state == engine::BatteryState::Charging;
    OnApplicationPause(false);
}
void QuivelNative::OnApplicationPause(bool paused) {
    // The report is addressed by object name and method name, so "onCallBack" must match the entry
    // in Calls.
    paused ? Device::Get().StopWatchingBattery() : Device::Get().WatchBattery(gameObject().name, "onCallBack");
}
void QuivelNative::OnDestroy() { Device::Get().StopWatchingBattery(); }

void QuivelNative::AddList(engine::GameObject& object) { BatteryList.emplace_back(object); }
void QuivelNative::RemoveList(const engine::GameObject& object) {
    // Listeners whose object no longer exists are dropped on the same occasion.
    std::erase_if(BatteryList, [&](auto& listener) { return !listener || listener.Get() == &object; });
}

// Splits "100/57/2" into 100, 57 and 2. An empty part, other characters or a number too large for
// int make the report fail, as does a scale of 0.
static bool ReadBattery(std::string_view report, int (&numbers)[3]) {
    for (int& number : numbers) {
        auto const part = report.substr(0, report.find('/'));
        auto const [end, error] = std::from_chars(part.data(), part.data() + part.size(), number);
        if (error != std::errc() || end != part.data() + part.size()) return false;
        // The last part has no slash after it, so the length is limited to what is left. Otherwise
        // remove_prefix would go past the end.
        report.remove_prefix(std::min(part.size() + 1, report.size()));
    }
    return numbers[0] != 0;
}
void QuivelNative::onCallBack(std::string_view report) {
    constexpr int Charging = 2;
    int numbers[3] = {};
    // A failed report may have filled some numbers already, so all three are reset: scale 1, level
    // 0, not charging. The listeners are told all the same.
    if (!ReadBattery(report, numbers)) numbers[0] = 1, numbers[1] = numbers[2] = 0;
    m_BatteryScale = numbers[0], m_BatteryLevel = numbers[1];
    m_IsCharging = numbers[2] == Charging;
    // The loop runs over a copy, because a listener may call AddList or RemoveList while it
    // handles the message.
    for (auto const& listener : std::vector(BatteryList))
        if (listener) listener->SendMessage("UpdateIcon");
}
std::span<const engine::Component::Call> QuivelNative::Calls() const {
    static constexpr Call calls[] = {{"onCallBack", [](Component& self, const std::any& report) {
                                          static_cast<QuivelNative&>(self).onCallBack(
                                              std::any_cast<std::string>(report));
                                      }}};
    return calls;
}
}  // namespace quivel
