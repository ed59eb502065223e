// Messages that the game server pushes to the device.
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/component.h"
#include "engine/core/event.h"

namespace quivel {
// What the start needs of the push service's component, which sits on the same object.
class IPushService {
public:
    virtual ~IPushService() = default;
    engine::Event<void(const std::string& message)> onMessageInForeground;
    virtual void UpdateCountry(const std::string& country) = 0;
    virtual void RequestNotificationPermission() = 0;
    virtual void SendConversion(const std::string& udid) = 0;
    virtual void Unregister() {}  // the player is forgotten: no more messages for him
    virtual void SendSession(const std::string& viewerId, const std::string& udid) = 0;
    // May it remind him at the minute? That is a permission of its own.
    virtual bool CanScheduleExactAlarms() const { return true; }
    virtual bool IsNotificationAuthorized() const { return true; }
    virtual void OpenExactAlarmSettings() {}
    // By the device itself, at that time; in place of the one that had this label.
    virtual void ScheduleNotification(const std::string& /*label*/, const std::string& /*text*/,
                                      std::int64_t /*unixTime*/) {}
};

class PellaImpl : public engine::Component {
public:
    void Awake() override;
    void Start() override;
    void OnApplicationPause(bool paused) override;
    static void SetCountryUsingSaveData(IPushService&);
    void Receive(const std::string& message);

private:
    static engine::Routine Begin(engine::Ref<PellaImpl>);
    engine::Event<void(const std::string&)>::Token follows_;
    bool isInitialized = false;
};
}  // namespace quivel
