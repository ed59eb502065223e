#pragma once

namespace quivel {
class DialogBase;
void AddMatchingIPv6Toggle(DialogBase&);  // he may choose how lines are opened
}  // namespace quivel
