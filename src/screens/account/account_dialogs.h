// The dialogs that move a player to another device, or link him with a service.
#pragma once
#include <string_view>

#include "screens/shared/account_transfer_helper.h"

namespace quivel {
// 8 to 16 digits and letters, at least one of each: digits, small and capital letters; typed twice alike.
bool CheckDataLinkPassword(std::string_view first, std::string_view second);
void JoinAccountDialogs();
}  // namespace quivel
