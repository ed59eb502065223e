// Notifications at a certain time. There is no push service here. It only stores its settings, and shows notifications
// that are due while the program runs, or at the next start.
#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <string>

#include "framework/device/pella_impl.h"

namespace quivel {
class PellaPlugin : public engine::Component, public IPushService {
public:
    // Ignores a notification without text or label.
    void ScheduleNotification(const std::string& label, const std::string& text, std::int64_t unixTime) override;
    void CancelLocalNotification(const std::string& label);
    void CancelAllLocalNotification();
    std::function<std::int64_t()> now = [] { return std::int64_t(0); };  // game time as Unix time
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
    std::string country, conversion, session;  // the latest values
    bool CanScheduleExactAlarms() const override { return canScheduleExactAlarms; }
    void OpenExactAlarmSettings() override { ++settingsOpened; }
    bool canScheduleExactAlarms = true;  // the program shows them itself
    int settingsOpened = 0;

    void Awake() override;
    void Update() override;

private:
    struct Notice {
        std::string text;
        std::int64_t time;
    };
    void Keep() const;                       // stores them in the settings for the next start
    std::map<std::string, Notice> waiting_;  // by label
};
}  // namespace quivel
