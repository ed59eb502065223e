// An action that concerns another player or a guild: asks for confirmation, sends the request, and shows a notice.
//     static constexpr Deed Reject{"Guild_Join_Agree_0002", …};
//     AskAndDo(Reject, {.task = GuildJoinRequestRejectTask(id), .person = &applicant, .done = [self] { … reload … }});
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "net/engine/network_task.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
class DialogBase;

struct Deed {
    std::string_view title, text, button;  // for the confirmation
    std::string_view notice;               // text after success
    int settled = 0;                       // error code for something that was already done; it counts as a success
    bool isGrave = false;                  // the button is red
    std::string_view noticeTitle = "Common_0021";
};
struct DeedParameters {
    TaskPtr task;
    const UserInfoBase* person = nullptr;  // shown in the confirmation
    std::string name = {};                 // inserted into the text, for example a guild's name
    // These are called while the task exists, so they may keep a raw pointer to it.
    std::function<void()> done = {};     // also called if the server refuses, because the displayed data is outdated
    std::function<void()> noticed = {};  // called when the notice is closed
    std::function<std::string_view()> notice = {};  // replaces the deed's notice if the text depends on the answer
    std::function<void(int code)> settled = {};     // replaces everything that normally follows that code
    // Decides whether the result's dialog may open, for example not shortly before a battle. If it may, call `open`.
    std::function<void(const std::function<DialogBase*()>& open)> tell = {};
};
DialogBase* AskAndDo(const Deed&, DeedParameters);  // returns null while an error dialog blocks others
void Do(const Deed&, DeedParameters);               // without confirmation
// A notice with an OK button. closed: also called if the notice can't be shown.
DialogBase* Notify(std::string_view textId, std::function<void()> closed = {},
                   std::string_view titleId = "Common_0021");
}  // namespace quivel
