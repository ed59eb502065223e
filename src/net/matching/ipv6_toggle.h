#pragma once

namespace quivel {
class DialogBase;
void AddMatchingIPv6Toggle(DialogBase&);  // lets the player choose whether IPv6 is used
}  // namespace quivel
