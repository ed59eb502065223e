/*
 * Asks the Android system for one permission and reports the outcome through callbacks.
 * RequestPremission hands the question to the device and starts the routine Answer, which looks at
 * the permission frame by frame until it is granted or the waiting time is used up. The pointer
 * `latest` decides who may answer: a question that has been replaced ends without a callback. A
 * refusal goes to the caller's notPermit, or to ExplainRefusal if there is none.
 */
#include "screens/video/permora.h"

#include <array>

#include "engine/core/routine.h"
#include "engine/core/world.h"
#include "engine/device/device.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// The table is indexed with int(permission), so its rows must keep the order of AndroidPermission;
// the static_assert compares only the number of rows. `text` is the key of the words that
// ExplainRefusal puts into its message.
struct Row {
    std::string_view name, text;
};
// clang-format off
constexpr Row Permissions[] = {
    {"ACCESS_COARSE_LOCATION", "OtherTop_0040"}, {"ACCESS_FINE_LOCATION", "OtherTop_0040"},
    {"ADD_VOICEMAIL", "OtherTop_0041"}, {"BODY_SENSORS", "OtherTop_0042"}, {"CALL_PHONE", "OtherTop_0043"},
    {"CAMERA", "OtherTop_0044"}, {"GET_ACCOUNTS", "OtherTop_0045"}, {"PROCESS_OUTGOING_CALLS", "OtherTop_0046"},
    {"READ_CALENDAR", "OtherTop_0047"}, {"READ_CALL_LOG", "OtherTop_0048"}, {"READ_CONTACTS", "OtherTop_0049"},
    {"READ_EXTERNAL_STORAGE", "OtherTop_0050"}, {"READ_PHONE_STATE", "OtherTop_0051"}, {"READ_SMS", "OtherTop_0052"},
    {"RECEIVE_MMS", "OtherTop_0053"}, {"RECEIVE_SMS", "OtherTop_0054"}, {"RECEIVE_WAP_PUSH", "OtherTop_0055"},
    {"RECORD_AUDIO", "OtherTop_0056"}, {"SEND_SMS", "OtherTop_0057"}, {"USE_SIP", "OtherTop_0058"},
    {"WRITE_CALENDAR", "OtherTop_0059"}, {"WRITE_CALL_LOG", "OtherTop_0060"}, {"WRITE_CONTACTS", "OtherTop_0061"},
    {"WRITE_EXTERNAL_STORAGE", "OtherTop_0050"}};
// clang-format on
static_assert(std::size(Permissions) == std::size_t(AndroidPermission::Count));

struct Question {
    AndroidPermission permission;
    std::function<void()> onPermit, notPermit;
};
// Weak, so that the routine's own copy is what keeps a question alive.
std::weak_ptr<Question> latest;

void ExplainRefusal(AndroidPermission permission) {
    auto& input = GameMgr::GetIns()->GetInputMgr();
    // The back key works while the dialog is open, and its former state returns on closing.
    bool const wasBackKeyEnable = std::exchange(input.isBackKeyEnable, true);
    auto const giveBack = [wasBackKeyEnable] {
        if (auto* game = GameMgr::GetIns()) game->GetInputMgr().isBackKeyEnable = wasBackKeyEnable;
    };
    auto* const dialog =
        UiHost::Get().OpenDialog({.title = Text("OtherTop_0037"),
                                  .text = Text("OtherTop_0038", {Text(Permissions[int(permission)].text)}),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("OtherTop_0039"),
                                  .onPushButton1 = [] { engine::Device::Get().OpenSettings(); },
                                  .onClose = giveBack});
    // Without a dialog onClose can't run, so the back key is restored here.
    if (!dialog) giveBack();
}

// The game is paused while the system asks for permission, so that time doesn't count.
engine::Routine Answer(std::shared_ptr<Question> request) {
    constexpr float REQUEST_TIMEOUT = 0.5f;
    // With frames of 0.25 s a refusal is settled after two frames: 0.25 is below the limit, 0.5
    // isn't.
    for (float waited = 0; waited < REQUEST_TIMEOUT && !Permora::IsPermitted(request->permission);) {
        co_await engine::NextFrame();
        waited += engine::World::Get().clock().deltaTime;
    }
    if (latest.lock() != request) co_return;
    latest.reset();  // reset first, because the callback may send another request
    if (Permora::IsPermitted(request->permission))
        request->onPermit();
    else if (request->notPermit)
        request->notPermit();
    else
        ExplainRefusal(request->permission);
}
}  // namespace

std::string Permora::GetPermittionStr(AndroidPermission permission) {
    return "android.permission." + std::string(Permissions[int(permission)].name);
}
bool Permora::IsPermitted(AndroidPermission permission) {
    return engine::Device::Get().HasPermission(GetPermittionStr(permission));
}
void Permora::RequestPremission(AndroidPermission permission, std::function<void()> onPermit,
                                std::function<void()> notPermit) {
    if (IsPermitted(permission)) return onPermit();
    auto const request = std::make_shared<Question>(Question{permission, std::move(onPermit), std::move(notPermit)});
    // Must be set before Answer compares it, or the new question would count as replaced. A
    // permission that was already granted has returned above, so it leaves an open question in
    // place.
    latest = request;
    engine::Device::Get().RequestPermission(GetPermittionStr(permission));
    UiHost::Get().Run(Answer(request));
}
}  // namespace quivel
