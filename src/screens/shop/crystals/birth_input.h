// The year and month of a player's birth decide how much he may spend. He is asked once, before his first purchase.
#pragma once
#include <functional>
#include <string_view>

namespace quivel {
bool IsBirthdayNotInput();
// Calls back with one of the two, once.
void AskForBirthday(std::function<void()> onFinish, std::function<void()> onCancel);
bool IsYearAndMonth(std::string_view text);                  // "200404"
bool IsChild(std::string_view yearAndMonth, long long now);  // now: Unix seconds
}  // namespace quivel
