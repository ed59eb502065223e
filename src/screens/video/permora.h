// Asks for permissions that the player must give in a dialog of the system.
#pragma once
#include <functional>
#include <string>

namespace quivel {
// clang-format off
enum class AndroidPermission {
    ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, ADD_VOICEMAIL, BODY_SENSORS, CALL_PHONE, CAMERA, GET_ACCOUNTS,
    PROCESS_OUTGOING_CALLS, READ_CALENDAR, READ_CALL_LOG, READ_CONTACTS, READ_EXTERNAL_STORAGE, READ_PHONE_STATE,
    READ_SMS, RECEIVE_MMS, RECEIVE_SMS, RECEIVE_WAP_PUSH, RECORD_AUDIO, SEND_SMS, USE_SIP, WRITE_CALENDAR,
    WRITE_CALL_LOG, WRITE_CONTACTS, WRITE_EXTERNAL_STORAGE, Count
};
// clang-format on

struct Permora {
    static bool IsPermitted(AndroidPermission);
    static std::string GetPermittionStr(AndroidPermission);
    // onPermit: called at once if the permission was given before. notPermit: if it's missing, a dialog explains the
    // refusal. A new request replaces one that is still open.
    static void RequestPremission(AndroidPermission, std::function<void()> onPermit,
                                  std::function<void()> notPermit = {});
};
}  // namespace quivel
