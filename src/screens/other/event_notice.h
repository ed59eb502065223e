// Opens the server's page about an event. For "" and "0", a dialog says that there is no announcement.
#pragma once
#include <string_view>

namespace quivel {
void OpenEventNotice(std::string_view announceId);
}  // namespace quivel
