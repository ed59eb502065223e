/*
 * Converts the two kinds of values that need more than one Json call, maps with whole numbers as
 * keys and decimal numbers, for RecordFields.
 */
#include "battle/record/record_fields.h"

#include <charconv>

namespace battle {
void RecordFields::Take(const engine::Json& json, std::map<int, int>& values) {
    values.clear();
    for (auto& [key, value] : json.Members()) {
        int number = 0;
        auto const end = key.data() + key.size();
        // The whole key must be used up, so "12a" stops at the a and throws.
        if (std::from_chars(key.data(), end, number).ptr != end) throw engine::JsonError("no number: " + key);
        values[number] = value.ToInt();
    }
}
engine::Json RecordFields::Give(std::map<int, int>& values) {
    auto json = engine::Json::EmptyObject();
    for (auto [key, value] : values) json.Set(std::to_string(key), value);
    return json;
}

float RecordFields::TakeDecimal(const engine::Json& json) {
    if (!json.IsText()) return json.ToFloat();
    auto text = json.ToText();
    // Only the first comma is replaced: "0,5" becomes "0.5".
    if (auto const comma = text.find(','); comma != text.npos) text[comma] = '.';
    return engine::Json(text).ToFloat();
}
engine::Json RecordFields::Give(float value) {  // as text, so that the device's language doesn't matter
    char text[32];
    // to_chars writes no closing zero, so the text ends at its ptr.
    return std::string(text, std::to_chars(text, std::end(text), value).ptr);
}
}  // namespace battle
