/*
 * Sends the trace log kept on the device to the server and removes it after success. onSended is
 * called in every outcome, also when there is nothing to send or the request fails, so a caller
 * can wait for it.
 */
#include "trace_log.h"

#include "framework/util/local_log.h"
#include "net/account/certification.h"
#include "net/engine/network_manager.h"
#include "net/tasks/user_tasks.h"

namespace quivel {
// In one line, with the player's number.
static std::string GetShapedLog(std::string_view log) {
    // The braces are joined by a backslash and the letter n, not by real line breaks. Two lines a
    // and b become a&&b between them.
    std::string line = "ID:" + std::to_string(Certification::ViewerId()) + " {\\n";
    for (char const c : log)
        if (c == '\n')
            line += "&&";
        else if (c != '\r')
            line += c;
    return line + " \\n}";
}
static bool IsLogNullOrEmpty(std::string_view log) { return log.find_first_not_of("\r\n") == log.npos; }

void SendClientInfoTraceLog(std::function<void()> onSended) {
    auto const engine = NetworkManager::Current();
    auto const content = LocalLog::Read(LocalLog::TRACE_LOG);
    std::string const trace = content.trace + content.failures;
    if (!engine || Certification::Udid().empty() || !Certification::IsExistsViewerId() ||
        (IsLogNullOrEmpty(trace) && IsLogNullOrEmpty(content.setting))) {
        if (onSended) onSended();
        return;
    }
    auto ended = [onSended](auto) {
        if (onSended) onSended();
    };
    // Removal waits for success, so a failed request leaves the log for another try.
    auto sent = [content, ended](auto result) {
        LocalLog::Remove(LocalLog::TRACE_LOG, content);
        ended(result);
    };
    engine->StartRoutine(NetworkManager::Connect(SendTraceLogTask(GetShapedLog(trace), GetShapedLog(content.setting)),
                                                 sent, ended, {}, {.showLoadingIcon = false}));
}
}  // namespace quivel
