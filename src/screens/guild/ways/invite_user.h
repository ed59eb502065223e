#pragma once
#include <functional>

#include "net/requests/account/user_info_base.h"

namespace quivel {
class DialogBase;

// Asks for confirmation, then invites a player to the guild. Rooms use it, too.
struct GuildInviteUserDialog {
    // done: also called if the server refuses. tell: see DeedParameters. Returns null while an error dialog blocks
    // others.
    using Tell = std::function<void(const std::function<DialogBase*()>& open)>;
    static DialogBase* Create(const UserInfoBase&, std::function<void()> done, Tell tell = {});
};
}  // namespace quivel
