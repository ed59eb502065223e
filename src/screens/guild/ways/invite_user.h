#pragma once
#include <functional>

#include "net/requests/account/user_info_base.h"

namespace quivel {
class DialogBase;

// Asks whether that player shall be invited into the guild, and invites him. Rooms use it, too.
struct GuildInviteUserDialog {
    // done: also after a refusal; tell: see DeedParameters. None while a blocking error is up.
    using Tell = std::function<void(const std::function<DialogBase*()>& open)>;
    static DialogBase* Create(const UserInfoBase&, std::function<void()> done, Tell tell = {});
};
}  // namespace quivel
