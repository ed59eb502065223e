/*
 * Holds timed notices by label and shows each one as a toast once the game time has reached it.
 * Every change to them is written to the save data as JSON. Awake reads them back, so a notice
 * that came due while the program was closed is shown by an Update after the next start.
 */
#include "framework/device/pella_plugin.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/device/native_plugin.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
static constexpr std::string_view noticesKey = "LOCAL_NOTICES";

void PellaPlugin::Awake() {
    // A missing entry is read as an empty object. Text that can't be parsed is ignored, and the
    // plugin starts without notices.
    auto const kept = engine::Json::TryParse(SavedataManager().GetString(noticesKey, "{}"));
    if (!kept) return;
    for (auto& [label, notice] : kept->Members())
        waiting_.insert_or_assign(label, Notice{notice["text"].ToText(), notice["time"].ToLong()});
}
void PellaPlugin::Keep() const {
    if (waiting_.empty()) return SavedataManager().DeleteKey(noticesKey);
    engine::Json all;
    for (auto& [label, notice] : waiting_) {
        engine::Json one;
        one.Set("text", notice.text);
        one.Set("time", notice.time);
        all.Set(label, std::move(one));
    }
    SavedataManager().SetString(noticesKey, all.Dump());
}

void PellaPlugin::ScheduleNotification(const std::string& label, const std::string& text, std::int64_t unixTime) {
    if (text.empty() || label.empty()) return engine::LogWarning("a notice needs a text and a label");
    waiting_.insert_or_assign(label, Notice{text, unixTime});
    Keep();
}
void PellaPlugin::CancelLocalNotification(const std::string& label) {
    // Erasing an unknown label returns 0, and then nothing is written.
    if (waiting_.erase(label)) Keep();
}
void PellaPlugin::CancelAllLocalNotification() {
    waiting_.clear();
    Keep();
}
void PellaPlugin::Unregister() {
    CancelAllLocalNotification();
    conversion.clear(), session.clear();
}
void PellaPlugin::Update() {
    if (waiting_.empty()) return;
    // Until a real clock is assigned, now gives 0, and notices with a later time keep waiting.
    auto const time = now();
    for (auto it = waiting_.begin(); it != waiting_.end();) {
        if (it->second.time > time) {
            ++it;
            continue;
        }
        NativePluginWrapper::ShowToast(it->second.text);
        // Erasing returns the next valid position, so the loop must not advance by itself here.
        // Saving after each toast prevents a shown notice from coming back at the next start.
        it = waiting_.erase(it);
        Keep();
    }
}
}  // namespace quivel
