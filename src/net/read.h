// Lists in answers.
#pragma once
#include <string>
#include <vector>

#include "engine/core/log.h"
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
// What lists show to players. One that can't be read doesn't keep the others from being seen.
template <class T, class... More>
std::vector<T> ReadRows(const engine::Json& list, const More&... more) {
    std::vector<T> rows;
    for (auto& told : list.Items()) try {
            rows.emplace_back(told, more...);
        } catch (const std::exception& fault) {
            engine::LogError(std::string("one of a list is left out: ") + fault.what());
        }
    return rows;
}
}  // namespace quivel
