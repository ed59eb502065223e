// Dialogs that move an account to another device, or link it with an outside service.
#pragma once
#include <string_view>

#include "screens/shared/account_transfer_helper.h"

namespace quivel {
// A valid password has 8 to 16 digits and letters, with at least one digit, one small and one capital letter. The
// player types it twice, and both must be equal.
bool CheckDataLinkPassword(std::string_view first, std::string_view second);
void JoinAccountDialogs();
}  // namespace quivel
