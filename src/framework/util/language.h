// The languages of the game. Settings contain the names from languageNames.
#pragma once
#include <array>
#include <string_view>

namespace quivel {
// Master tables have a cell for each language, in this order.
enum class LANG_TYPE { Jpn, Eng, Kor, Chs, Cht, Fre, Ita, Ger, Spa, Max };

inline constexpr std::array<std::string_view, 9> languageNames{"Jpn", "Eng", "Kor", "Chs", "Cht",
                                                               "Fre", "Ita", "Ger", "Spa"};
constexpr LANG_TYPE ToLanguage(std::string_view name) {  // Max for an unknown name
    for (int i = 0; i < static_cast<int>(languageNames.size()); ++i)
        if (languageNames[i] == name) return static_cast<LANG_TYPE>(i);
    return LANG_TYPE::Max;
}
// Returns the language of the voices for a text language, until the player chooses another.
constexpr std::string_view DefaultVoiceLanguage(std::string_view text) {
    switch (ToLanguage(text)) {
        case LANG_TYPE::Eng:
        case LANG_TYPE::Fre:
        case LANG_TYPE::Ita:
        case LANG_TYPE::Ger:
        case LANG_TYPE::Spa:
            return "Eng";
        case LANG_TYPE::Kor:
            return "Kor";
        default:
            return "Jpn";
    }
}
}  // namespace quivel
