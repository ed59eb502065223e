/*
 * Fits Korean particles to the word before them and writes numbers from 1 to 99 as native Korean
 * words. ConvertRule first replaces the numbers in [num] blocks, then the marks made of @ and a
 * letter. Both passes scan UTF-8 text and copy whatever they don't recognise. The choice of a
 * particle rests on the final consonant, which follows from the arithmetic order of the Hangul
 * syllables in Unicode.
 */
#include "framework/util/hangul_manager.h"

#include <unicode/utf8.h>

#include "framework/data/numbers.h"

namespace quivel {
namespace {
constexpr char32_t firstSyllable = 0xAC00, lastSyllable = 0xD7A3;
// The first entry means "no final consonant". Because it is a null character, the length must be
// given, or the view would be empty.
constexpr std::u32string_view jongsungTable(U"\0ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ", 28);
constexpr std::u32string_view chosungTable = U"ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ";
constexpr std::u32string_view jungsungTable = U"ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ";
static_assert(jongsungTable.size() == 28 && chosungTable.size() == 19 && jungsungTable.size() == 21);

struct JosiConversionRule {
    char Type;
    std::string_view Text1, Text2;  // Text1 after a final consonant, otherwise Text2
    bool (*IsConvertToText1)(char32_t);
};
constexpr JosiConversionRule ruleTable[] = {
    {'a', "이", "가", HangulManager::IsConvertToText1_common},
    {'b', "은", "는", HangulManager::IsConvertToText1_common},
    {'c', "을", "를", HangulManager::IsConvertToText1_common},
    {'d', "과", "와", HangulManager::IsConvertToText1_common},
    {'e', "으로", "로", HangulManager::IsConvertToText1_typeE},
    {'f', "이라면", "라면", HangulManager::IsConvertToText1_common},
};

// The index is the digit. Zero is empty, so 20 becomes just "스물".
constexpr std::string_view units[] = {"", "하나", "둘", "셋", "넷", "다섯", "여섯", "일곱", "여덟", "아홉"};
constexpr std::string_view tens[] = {"", "열", "스물", "서른", "마흔", "쉰", "예순", "일흔", "여든", "아흔"};

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

char32_t LastCharacter(std::string_view text) {
    auto at = static_cast<std::int32_t>(text.size());
    UChar32 c = 0;
    // Steps back over one whole UTF-8 character; the text must not be empty. Malformed bytes give
    // a negative value and become U+FFFD, which selects Text2.
    U8_PREV(text.data(), 0, at, c);
    return c < 0 ? 0xFFFD : static_cast<char32_t>(c);
}
}  // namespace

char32_t HangulManager::GetJongsung(char32_t c) {
    // The final consonant changes fastest: 각 is U+AC01, so 1 % 28 selects ㄱ. The result is 0 for
    // other characters and for syllables without a final.
    return c < firstSyllable || c > lastSyllable ? 0 : jongsungTable[(c - firstSyllable) % 28];
}

bool HangulManager::IsConvertToText1_common(char32_t c) {
    // Digits count as they are read: 영, 일, 삼, 육, 칠 and 팔 end in a consonant; 이, 사, 오 and 구 don't.
    return GetJongsung(c) || std::u32string_view(U"013678").find(c) != std::u32string_view::npos;
}

bool HangulManager::IsConvertToText1_typeE(char32_t c) {
    auto const jongsung = GetJongsung(c);
    // A final ㄹ takes "로" like a vowel: 서울로, but 집으로. So 1, 7 and 8, read 일, 칠 and 팔, are missing
    // here.
    return (jongsung && jongsung != U'ㄹ') || std::u32string_view(U"036").find(c) != std::u32string_view::npos;
}

HangulManager::DecomposedHangul::DecomposedHangul(char32_t syllable) {
    if (syllable < firstSyllable || syllable > lastSyllable) return;
    // Each initial covers 21 * 28 = 588 syllables. For 한, k is 10588: 10588 / 588 = 18 gives ㅎ,
    // 378 % 21 = 0 gives ㅏ, and 10588 % 28 = 4 gives ㄴ.
    auto const k = syllable - firstSyllable;
    Chosung = chosungTable[k / 588];
    Jungsung = jungsungTable[k / 28 % 21];
    Jongsung = jongsungTable[k % 28];
}

// Numbers must come first, since the word may need another particle than the digit:
// "[num]2[/num]@a" becomes "둘이", but "2@a" becomes "2가".
std::string HangulManager::ConvertRule(std::string_view text) { return ConvertJosiType(ConvertNumeral(text)); }

std::string HangulManager::ConvertJosiType(std::string_view text) {
    std::string out;
    out.reserve(text.size() + 16);
    for (std::size_t i = 0; i < text.size(); ++i) {
        // A mark at the very start has no word to follow and is copied, as is one with an unknown
        // letter.
        if (text[i] == '@' && i > 0 && i + 1 < text.size()) {
            const JosiConversionRule* rule = nullptr;
            for (auto& r : ruleTable)
                if (r.Type == text[i + 1]) rule = &r;
            if (rule) {
                out += rule->IsConvertToText1(LastCharacter(text.substr(0, i))) ? rule->Text1 : rule->Text2;
                ++i;
                continue;
            }
        }
        out += text[i];
    }
    return out;
}

// Includes thousands separators, as in 1,050.
static std::size_t EndOfNumber(std::string_view text, std::size_t from) {
    auto const endOfDigits = [text](std::size_t at) {
        while (at < text.size() && IsDigit(text[at])) ++at;
        return at;
    };
    // A comma belongs to the number only if exactly three digits follow: "1,050" is one number,
    // but "1,20" ends before the comma.
    auto end = endOfDigits(from);
    while (end < text.size() && text[end] == ',' && endOfDigits(end + 1) == end + 4) end += 4;
    return end;
}
std::string HangulManager::ConvertNumeral(std::string_view text) {
    constexpr std::string_view open = "[num]", close = "[/num]";
    std::string out;
    for (;;) {
        auto const from = text.find(open);
        auto const to = from == text.npos ? from : text.find(close, from + open.size());
        // Without a complete pair of tags, the rest is copied unchanged.
        if (to == text.npos) return out += text;
        out += text.substr(0, from);
        auto const block = text.substr(from + open.size(), to - from - open.size());
        for (std::size_t i = 0; i < block.size();) {
            if (!IsDigit(block[i])) {
                out += block[i++];
                continue;
            }
            auto const end = EndOfNumber(block, i);
            auto const digits = block.substr(i, end - i);
            // 25 becomes tens[2] and units[5], "스물다섯". What can't be parsed counts as 0 and keeps
            // its digits, like numbers above 99.
            auto const n = ParseInt(digits).value_or(0);
            if (n >= 1 && n <= 99)
                out.append(tens[n / 10]).append(units[n % 10]);
            else
                out += digits;
            i = end;
        }
        text.remove_prefix(to + close.size());
    }
}
}  // namespace quivel
