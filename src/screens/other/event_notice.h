// What the server tells of an event on a page of its own, or a dialog that says that there is nothing to tell: for ""
// and "0".
#pragma once
#include <string_view>

namespace quivel {
void OpenEventNotice(std::string_view announceId);
}  // namespace quivel
