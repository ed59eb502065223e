// Writes large numbers with separators: 12,345.
#pragma once
#include <cstdint>
#include <string>

namespace quivel {
inline std::string GroupedNumber(std::int64_t number) {
    std::string text = std::to_string(number);
    // Works from the right, so positions further left stay valid. `first` protects the minus sign:
    // -123456 becomes -123,456 without a comma after the sign.
    for (auto at = std::ptrdiff_t(text.size()) - 3, first = std::ptrdiff_t(number < 0); at > first; at -= 3)
        text.insert(std::size_t(at), 1, ',');
    return text;
}
}  // namespace quivel
