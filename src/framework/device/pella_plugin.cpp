#include "framework/device/pella_plugin.h"

#include <ctime>

#include "engine/core/log.h"
#include "framework/device/native_plugin.h"

namespace quivel {
void PellaPlugin::ScheduleNotification(const std::string& label, const std::string& text, std::int64_t unixTime) {
    if (text.empty() || label.empty()) return engine::LogWarning("a notice needs a text and a label");
    waiting_.insert_or_assign(label, Notice{text, unixTime});
}
void PellaPlugin::Unregister() {
    waiting_.clear();
    conversion.clear(), session.clear();
}
void PellaPlugin::Update() {
    if (waiting_.empty()) return;
    auto const now = std::int64_t(std::time(nullptr));
    for (auto it = waiting_.begin(); it != waiting_.end();) {
        if (it->second.time > now) {
            ++it;
            continue;
        }
        NativePluginWrapper::ShowToast(it->second.text);
        it = waiting_.erase(it);
    }
}
}  // namespace quivel
