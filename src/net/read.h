// Lists in answers.
#pragma once
#include <string>
#include <vector>

#include "engine/data/json.h"

namespace quivel {
inline std::vector<int> ReadNumbers(const engine::Json& list) {
    std::vector<int> numbers;
    for (auto& item : list.Items()) numbers.push_back(item.ToInt());
    return numbers;
}
inline std::vector<std::string> ReadTexts(const engine::Json& list) {
    std::vector<std::string> texts;
    for (auto& item : list.Items()) texts.push_back(item.ToText());
    return texts;
}
}  // namespace quivel
