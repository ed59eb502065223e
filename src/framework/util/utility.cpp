/*
 * Stateless helpers that check CSV tables, hash bytes, format times, and filter, scramble and
 * encode texts. A player's text takes the longest path: ConvertInputText strips colour tags, cuts
 * the rest into visible characters, asks IsEnableCharSet2 about each and passes the accepted ones
 * to ConvertSymbolCode. Double-byte characters are judged by their Shift_JIS codes, which
 * ToShiftJisByte gets from ICU through FromUnicode; Base64str encodes through the same function.
 * EzCrypt relies on a fixed alphabet and a reverse table built from it at compile time.
 */
#include "framework/util/utility.h"

#include <unicode/brkiter.h>
#include <unicode/ucnv.h>
#include <unicode/unistr.h>

#include <algorithm>
#include <array>
#include <fstream>
#include <memory>
#include <random>

#include "engine/core/log.h"
#include "engine/net/md5.h"
#include "framework/data/numbers.h"

namespace quivel {
CsvTable Utility::ConvertCSV_Array(std::string csvText, bool removeTitle) {
    std::size_t width = 0;
    {
        // The first line that isn't empty sets the width, even if it is the title.
        std::string_view text = csvText;
        while (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
        // A first line "a,b,c" has two commas and so a width of 3. Without a line end,
        // find_first_of returns npos, and substr cuts the far too large length down to what is
        // left.
        if (auto const start = text.find_first_not_of("\r\n \t"); start != text.npos) {
            auto const line = text.substr(start, text.find_first_of("\r\n", start) - start);
            width = std::count(line.begin(), line.end(), ',') + 1;
        }
    }
    // csvText may be moved away only now, because the views above point into it. For a blank text
    // width is still 0, so a row with even one cell would throw.
    CsvTable table(std::move(csvText), removeTitle);
    for (CsvRow row : table)
        if (row.size() > width) throw CsvError("a row is wider than the first line");
    return table;
}

// Turns a missing digest into an exception, so that "" from CreateHashOfFile can only mean a file
// that couldn't be read.
static std::string TextOf(engine::Md5& hash) {
    auto text = hash.Text();
    if (text.empty()) throw std::runtime_error("no MD5 in this system's OpenSSL");
    return text;
}
std::string Utility::CreateHash(std::string_view bytes) {
    engine::Md5 md5;
    md5.Take(bytes);
    return TextOf(md5);
}
std::string Utility::CreateHashOfFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    engine::Md5 md5;
    // The last piece is usually short and sets the stream's fail state, so gcount decides whether
    // to go on. A file of 20000 bytes gives 16384 bytes, then 3616, then 0, which ends the loop.
    char piece[1 << 14];
    while (file.read(piece, sizeof piece), file.gcount() > 0) md5.Take({piece, std::size_t(file.gcount())});
    // Reaching the end sets only eof and fail, while bad means a real read error, after which the
    // hash would cover just a part. An empty file is no error and gets the hash of no bytes.
    return file.bad() ? std::string() : TextOf(md5);
}

std::int64_t Utility::GetUnixTimeMilliSeconds(std::chrono::system_clock::time_point time) {
    return std::chrono::duration_cast<std::chrono::milliseconds>(time.time_since_epoch()).count();
}
std::int64_t Utility::GetUnixTime(std::chrono::system_clock::time_point time) {
    return GetUnixTimeMilliSeconds(time) / 1000;
}

std::string Utility::LongToTimeSpanString(std::int64_t seconds) {
    // 3725 seconds give hour 1, minute 62 % 60 = 2 and second 5, shown as "1時間02分" without the
    // seconds. hour stays between 0 and 23 for positive input.
    std::int64_t const hour = seconds / 3600 % 24, minute = seconds / 60 % 60, second = seconds % 60;
    if (hour >= 1) return std::to_string(hour) + "時間" + TwoDigits(minute) + "分";
    if (minute >= 1) return std::to_string(minute) + "分" + TwoDigits(second) + "秒";
    return std::to_string(second) + "秒";
}

int Utility::CountString(std::string_view in, std::string_view find) {
    int count = 0;
    // An empty search text would match at every position and give 3 for "ab".
    if (find.empty()) return 0;
    // The search goes on one byte after the start of a match, not after its end, so "aa" is found
    // twice in "aaa".
    for (auto at = in.find(find); at != in.npos; at = in.find(find, at + 1)) ++count;
    return count;
}

std::string_view Utility::GetRuntimePlatform() {
#if defined(__ANDROID__)
    return "Android";
#elif defined(__APPLE__)
    return "Mac";
#else
    return "Windows";  // the folder for all other desktop systems
#endif
}

std::string Utility::StripColorTag(std::string_view text) {
    std::string out;
    for (std::size_t i = 0; i < text.size();) {
        // Near the end substr returns fewer than 8 bytes, so the size has to be checked before
        // tag[7] is read. Any six ASCII letters or digits count as a colour, but the shorter "[-]"
        // stays in the text.
        auto const tag = text.substr(i, 8);
        bool const isTag = tag.size() == 8 && tag[0] == '[' && tag[7] == ']' &&
                           std::all_of(tag.begin() + 1, tag.end() - 1, [](unsigned char c) { return std::isalnum(c); });
        if (isTag)
            i += 8;
        else
            out += text[i++];
    }
    return out;
}

// Tags have to go first, because ConvertSymbolCode would turn their brackets into full-width ones.
// "A!漢" becomes "A！■": the letter stays, the symbol is widened, and the kanji isn't in the
// accepted set.
std::string Utility::ConvertInputText(std::string_view input) {
    auto const text = icu::UnicodeString::fromUTF8(StripColorTag(input));
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<icu::BreakIterator> const elements(
        icu::BreakIterator::createCharacterInstance(icu::Locale::getRoot(), error));
    if (U_FAILURE(error)) throw std::runtime_error("no character rules in this system's ICU");
    elements->setText(text);
    std::string out;
    // The iterator stops at borders between visible characters, so a letter with a combining mark
    // is one element and leaves one "■", not a letter and a "■". Positions count UTF-16 units, not
    // bytes. An empty text ends the loop at once.
    for (int from = elements->first(), to = elements->next(); to != icu::BreakIterator::DONE;
         from = to, to = elements->next()) {
        std::string element;
        text.tempSubStringBetween(from, to).toUTF8String(element);
        out += IsEnableCharSet2(element) ? ConvertSymbolCode(element) : "■";
    }
    return out;
}

bool Utility::IsEnableCharSet2(std::string_view element) {
    if (element.size() == 1) return element[0] == '\t' || (element[0] >= 0x20 && element[0] <= 0x7E);
    auto const text = icu::UnicodeString::fromUTF8(element);
    // One UTF-16 unit is required. Characters above U+FFFF, letters with a separate combining mark
    // and an empty element all fail here.
    if (text.length() != 1) return false;
    // This must come before the size check below, because these characters take only one byte in
    // Shift_JIS.
    if (text[0] >= 0xFF61 && text[0] <= 0xFF9F) return true;  // half-width katakana
    // Rows 1 to 7 of the double-byte characters: symbols, digits, letters and kana, but no kanji.
    auto const bytes = ToShiftJisByte(element);
    if (bytes.size() != 2) return false;
    // The casts keep bytes from 0x80 upwards from being sign-extended. "あ" is 82 A0, so code is
    // 0x82A0 and accepted; "漢" is 8A BF and lies above the range.
    int const code = static_cast<unsigned char>(bytes[0]) << 8 | static_cast<unsigned char>(bytes[1]);
    return code >= 0x8140 && code <= 0x8491;
}

// The result points either into the static table or at the caller's element, so the element has to
// outlive it. Letters and digits come back unchanged. The backslash becomes "■", the same mark
// that ConvertInputText uses for characters it rejects.
std::string_view Utility::ConvertSymbolCode(std::string_view element) {
    // Printable ASCII characters except letters and digits.
    static constexpr std::array<std::array<std::string_view, 2>, 33> arraySymbolCode{{
        {" ", "　"}, {"!", "！"}, {"\"", "”"}, {"#", "＃"}, {"$", "＄"}, {"%", "％"}, {"&", "＆"},
        {"'", "’"},  {"(", "（"}, {")", "）"}, {"*", "＊"}, {"+", "＋"}, {",", "，"}, {"-", "－"},
        {".", "．"}, {"/", "／"}, {":", "："}, {";", "；"}, {"<", "＜"}, {"=", "＝"}, {">", "＞"},
        {"?", "？"}, {"@", "＠"}, {"[", "［"}, {"\\", "■"}, {"]", "］"}, {"^", "＾"}, {"_", "＿"},
        {"`", "’"},  {"{", "｛"}, {"|", "｜"}, {"}", "｝"}, {"~", "～"},
    }};
    for (auto& [from, to] : arraySymbolCode)
        if (element == from) return to;
    return element;
}

bool Utility::IsEnableCharSet(std::string_view element) {
    auto const bytes = ToShiftJisByte(element);
    // One byte on both sides means ASCII. Half-width katakana also take one Shift_JIS byte but
    // three in UTF-8, so this check rejects them, unlike IsEnableCharSet2.
    if (bytes.size() == 1) return element.size() == 1;
    if (bytes.size() != 2) return false;
    int const code = static_cast<unsigned char>(bytes[0]) << 8 | static_cast<unsigned char>(bytes[1]);
    // Codes in the gaps between the three ranges are rejected. Unlike IsEnableCharSet2, this
    // accepts kanji: "漢", 0x8ABF, is in the second range.
    return (code >= 0x8140 && code <= 0x879C) || (code >= 0x889F && code <= 0x9FFF) ||
           (code >= 0xE040 && code <= 0xEAFF);
}

namespace {
// None means that ICU doesn't know the encoding or that the conversion failed. A character which
// the encoding lacks is no failure, since ICU's default is to write a substitute for it.
std::optional<std::string> FromUnicode(const icu::UnicodeString& text, const char* encoding) {
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<UConverter, void (*)(UConverter*)> const converter(ucnv_open(encoding, &error), ucnv_close);
    if (U_FAILURE(error)) return {};
    // Room for the worst case first; the next line cuts the string to the number of bytes written.
    std::string bytes(UCNV_GET_MAX_BYTES_FOR_STRING(text.length(), ucnv_getMaxCharSize(converter.get())), 0);
    bytes.resize(ucnv_fromUChars(converter.get(), bytes.data(), bytes.size(), text.getBuffer(), text.length(), &error));
    return U_FAILURE(error) ? std::nullopt : std::optional(bytes);
}
}  // namespace

// Without a converter the UTF-8 bytes come back instead. Kana and kanji then have three bytes, so
// both character checks turn them down.
std::string Utility::ToShiftJisByte(std::string_view text) {
    if (auto bytes = FromUnicode(icu::UnicodeString::fromUTF8(text), "windows-31j")) return *bytes;
    engine::LogError("no Shift_JIS here text = " + std::string(text));
    return std::string(text);
}

namespace {
// A character's position is its value in EzCrypt, so a changed order would make texts encoded
// earlier decode to something else. No character may occur twice, or the reverse table would lose
// one of its places.
constexpr std::string_view characters = "qZ3vLx8RkTb_Wm0yHcGs5JdUa7NfPe-X1jQi9VzOt2YrKw6MnBg4ShDl.FuCpEoIA";
constexpr int numScale = characters.size();
static_assert(numScale == 65);
constexpr auto table = [] {
    std::array<signed char, 128> places{};
    places.fill(-1);
    for (int i = 0; i < numScale; ++i) places[static_cast<unsigned char>(characters[i])] = static_cast<signed char>(i);
    return places;
}();
int PlaceOf(char c) { return c < 0 ? -1 : table[static_cast<unsigned char>(c)]; }
// In C++ the remainder of a negative number is negative or zero, so numScale is added to get a
// place from 0 to 64: -3 becomes 62. Decode needs this because it subtracts.
int Fold(std::int64_t n) { return static_cast<int>(((n % numScale) + numScale) % numScale); }
}  // namespace

std::optional<std::string> Utility::EzCrypt::Encode(std::string_view src) const {
    std::int32_t h = key_;
    for (unsigned char c : src) h = static_cast<std::int32_t>(std::minstd_rand(static_cast<std::uint32_t>(h + c))());
    // i and j are each 1 to 64, and step holds both like digits in base 65. They are written as
    // the first and last character, from which Decode rebuilds step without using key_. With i = 1
    // and j = 2, step is 67 and "q" becomes "Z33".
    int const i = (h & 63) + 1, j = (h / 64 & 63) + 1, step = j + numScale * i;
    std::string out(1, characters[i]);
    std::int32_t acc = step;
    for (char c : src) {
        int const v = PlaceOf(c);
        if (v < 0) return {};
        out += characters[Fold(std::int64_t{acc} + v)];
        // The character just written, not the plain one, goes into the sum, because Decode knows
        // it before it has the plain one. Both loops have to change acc in the same way.
        acc += step + out.back();
    }
    return out + characters[j];
}

std::optional<std::string> Utility::EzCrypt::Decode(std::string_view src) const {
    // Two end characters are the minimum, and they are what Encode makes of an empty text. The
    // size check comes first because front and back need a character. For "Z33", step is 2 + 65 *
    // 1 = 67 and the middle gives Fold(2 - 67) = 0, which is "q".
    if (src.size() < 2 || PlaceOf(src.front()) < 0 || PlaceOf(src.back()) < 0) return {};
    int const step = PlaceOf(src.back()) + numScale * PlaceOf(src.front());
    std::int32_t acc = step;
    std::string out;
    for (char c : src.substr(1, src.size() - 2)) {
        int const place = PlaceOf(c);
        if (place < 0) return {};
        out += characters[Fold(std::int64_t{place} - acc)];
        acc += step + c;
    }
    return out;
}

std::string Base64str::Encode(std::string_view str) const {
    // enc_ describes the bytes inside the Base64 text, while callers use UTF-8 on both sides.
    // Decode therefore needs an object with the same encoding.
    auto const bytes = FromUnicode(icu::UnicodeString::fromUTF8(str), enc_.c_str());
    if (!bytes) throw std::runtime_error("unknown encoding " + enc_);
    return EncodeBase64(*bytes);
}

std::string Base64str::Decode(std::string_view base64) const {
    auto const bytes = DecodeBase64(base64);
    if (!bytes) throw std::runtime_error("not a Base64 text");
    std::string text;
    // The length is passed along, so zero bytes, as in UTF-16, don't end the text early.
    icu::UnicodeString(bytes->data(), static_cast<int>(bytes->size()), enc_.c_str()).toUTF8String(text);
    return text;
}
}  // namespace quivel
