// What a player does about somebody else, or about a guild: he is asked, the server is told, and he hears that it is done.
//     static constexpr Deed Reject{"Guild_Join_Agree_0002", …};
//     AskAndDo(Reject, {.task = GuildJoinRequestRejectTask(id), .person = &applicant, .done = [self] { … ask anew … }});
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "net/engine/network_task.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
class DialogBase;

struct Deed {
    std::string_view title, text, button;  // of the question
    std::string_view notice;               // when it is done
    int settled = 0;                       // the server's code for what was done before, which is as good
    bool isGrave = false;                  // its button is red
    std::string_view noticeTitle = "Common_0021";
};
struct DeedParameters {
    TaskPtr task;
    const UserInfoBase* person = nullptr;  // shown in the question
    std::string name = {};                 // stands in its text: a guild's
    // Called while the task is alive: whoever needs its answer holds no more than a pointer.
    std::function<void()> done = {};                // also after a refusal: what he saw is no longer so
    std::function<void()> noticed = {};             // the notice is closed
    std::function<std::string_view()> notice = {};  // in place of the deed's, where the answer decides
    std::function<void(int code)> settled = {};     // in place of all that follows that code
    // Who may have no time for an answer, as before a battle, opens its dialog himself, or doesn't.
    std::function<void(const std::function<DialogBase*()>& open)> tell = {};
};
DialogBase* AskAndDo(const Deed&, DeedParameters);  // none while a blocking error is up
void Do(const Deed&, DeedParameters);               // without the question
// A notice with an OK button. closed: also where it can't be shown.
DialogBase* Notify(std::string_view textId, std::function<void()> closed = {},
                   std::string_view titleId = "Common_0021");
}  // namespace quivel
