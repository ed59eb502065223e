// Helpers that read lists and longer texts from the server's answers.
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
// The server sends line breaks as backslash and n.
inline std::string ReadLines(const engine::Json& told) {
    auto text = told.ToText();
    for (std::size_t at = 0; (at = text.find("\\n", at)) != text.npos; ++at) text.replace(at, 2, "\n");
    return text;
}
// Reads a list that is shown to players. Unreadable entries are logged and skipped.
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
