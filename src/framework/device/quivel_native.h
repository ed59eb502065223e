// The battery, as the device has last told of it, and the objects that show it.
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
class QuivelNative : public engine::Component {
public:
    static QuivelNative& Instance();  // made for the first who asks
    int m_BatteryLevel = 0, m_BatteryScale = 1;
    bool m_IsCharging = false;

    void AddList(engine::GameObject&);  // it hears "UpdateIcon" at each change
    void RemoveList(const engine::GameObject&);
    void onCallBack(std::string_view report);  // scale/level/status, as "100/57/2"

    void Awake() override;
    void OnApplicationPause(bool paused) override;
    void OnDestroy() override;
    std::span<const Call> Calls() const override;

private:
    std::vector<engine::Ref<engine::GameObject>> BatteryList;
};
}  // namespace quivel
