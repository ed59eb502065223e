// Push messages from the game server.
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/component.h"
#include "engine/core/event.h"

namespace quivel {
// What the start needs from the push service, a component on the same object.
class IPushService {
public:
    virtual ~IPushService() = default;
    engine::Event<void(const std::string& message)> onMessageInForeground;
    virtual void UpdateCountry(const std::string& country) = 0;
    virtual void RequestNotificationPermission() = 0;
    virtual void SendConversion(const std::string& udid) = 0;
    virtual void Unregister() {}  // stops messages for the old player, after the account has changed or was deleted
    virtual void SendSession(const std::string& viewerId, const std::string& udid) = 0;
    // Whether it can remind the player at the exact minute, which needs its own permission.
    virtual bool CanScheduleExactAlarms() const { return true; }
    virtual bool IsNotificationAuthorized() const { return true; }
    virtual void OpenExactAlarmSettings() {}
    // Shows a notification at this time. Replaces an earlier one with the same label.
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
