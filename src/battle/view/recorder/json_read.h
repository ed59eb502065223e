// Reads members of recorded files with exactly the type that was written. A missing member, or one of another type, has
// no value.
#pragma once
#include <concepts>
#include <limits>
#include <optional>
#include <string>

#include "engine/data/json.h"

namespace battle {
struct JsonReadExtention {
    template <class T>
    static std::optional<T> OrNull(const engine::Json& json, std::string_view key) {
        auto const* const value = json.Find(key);
        if (!value) return {};
        if constexpr (std::same_as<T, bool>) {
            if (value->IsBool()) return value->ToBool();
        } else if constexpr (std::integral<T>) {
            if (!value->IsInt()) return {};
            auto const number = value->ToLong();
            if (number >= std::numeric_limits<T>::min() && number <= std::numeric_limits<T>::max()) return T(number);
        } else if (value->IsText()) {
            return value->ToText();
        }
        return {};
    }
    template <class T>
    static T OrDefault(const engine::Json& json, std::string_view key, T none) {
        return OrNull<T>(json, key).value_or(std::move(none));
    }
};
}  // namespace battle
