// The player's year and month of birth decide how much they may spend. The game asks once, before the first purchase.
#pragma once
#include <functional>
#include <string_view>

namespace quivel {
bool IsBirthdayNotInput();
// Calls one of the two functions, once.
void AskForBirthday(std::function<void()> onFinish, std::function<void()> onCancel);
bool IsYearAndMonth(std::string_view text);                  // "200404"
bool IsChild(std::string_view yearAndMonth, long long now);  // now: Unix time in seconds
}  // namespace quivel
