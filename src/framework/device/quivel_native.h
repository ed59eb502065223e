// The latest state of the battery, and the objects that show it.
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
class QuivelNative : public engine::Component {
public:
    static QuivelNative& Instance();  // created by the first call
    int m_BatteryLevel = 0, m_BatteryScale = 1;
    bool m_IsCharging = false;

    void AddList(engine::GameObject&);  // the object gets "UpdateIcon" after each change
    void RemoveList(const engine::GameObject&);
    void onCallBack(std::string_view report);  // scale/level/status, such as "100/57/2"

    void Awake() override;
    void OnApplicationPause(bool paused) override;
    void OnDestroy() override;
    std::span<const Call> Calls() const override;

private:
    std::vector<engine::Ref<engine::GameObject>> BatteryList;
};
}  // namespace quivel
