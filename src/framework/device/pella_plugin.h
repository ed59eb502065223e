// Notices for the player at a certain time. There is no service here that could push messages: what is asked of it is
// remembered, and notices that fall due while the program runs are shown; others at its next start.
#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <string>

#include "framework/device/pella_impl.h"

namespace quivel {
class PellaPlugin : public engine::Component, public IPushService {
public:
    // One without a text or a label is refused.
    void ScheduleNotification(const std::string& label, const std::string& text, std::int64_t unixTime) override;
    void CancelLocalNotification(const std::string& label);
    void CancelAllLocalNotification();
    std::function<std::int64_t()> now = [] { return std::int64_t(0); };  // as the game counts: a unix time
    bool IsScheduled(const std::string& label) const { return waiting_.contains(label); }

    void UpdateCountry(const std::string& newCountry) override {
        if (!newCountry.empty()) country = newCountry;
    }
    void RequestNotificationPermission() override {}
    void SendConversion(const std::string& appViewerId) override {
        if (!appViewerId.empty()) conversion = appViewerId;
    }
    void SendSession(const std::string& userId, const std::string&) override { session = userId; }
    void Unregister() override;
    std::string country, conversion, session;  // as they were last told
    bool CanScheduleExactAlarms() const override { return canScheduleExactAlarms; }
    void OpenExactAlarmSettings() override { ++settingsOpened; }
    bool canScheduleExactAlarms = true;  // it shows them itself
    int settingsOpened = 0;

    void Awake() override;
    void Update() override;

private:
    struct Notice {
        std::string text;
        std::int64_t time;
    };
    void Keep() const;                       // in the settings, where the next start finds them
    std::map<std::string, Notice> waiting_;  // by label
};
}  // namespace quivel
