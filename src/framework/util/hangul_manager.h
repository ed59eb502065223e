// Adapts Korean texts to inserted values. "@c" after a word becomes the particle that fits its last syllable. Numbers
// between [num] and [/num] become native numerals.
#pragma once
#include <string>
#include <string_view>

namespace quivel {
struct HangulManager {
    static std::string ConvertRule(std::string_view);  // numerals first, then particles
    static std::string ConvertNumeral(std::string_view);
    static std::string ConvertJosiType(std::string_view);

    static char32_t GetJongsung(char32_t);  // returns the final consonant of a syllable; 0: none, or not a syllable
    static bool IsConvertToText1_common(char32_t latestCharacter);
    static bool IsConvertToText1_typeE(char32_t latestCharacter);

    struct DecomposedHangul {
        DecomposedHangul() = default;
        explicit DecomposedHangul(char32_t syllable);
        char32_t Chosung = 0, Jungsung = 0, Jongsung = 0;  // initial consonant, vowel, final consonant; 0: none
    };
};
}  // namespace quivel
