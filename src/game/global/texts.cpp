/*
 * Looks up language properties, wraps text under line-breaking rules and places card names. The
 * language lookups search one table and fall back to its first entry. Wrapping lets the label
 * break the text first, then walks down the lines, moves forbidden characters to the next one and
 * wraps again what has grown. Zero-width markers keep the text's own breaks apart from added ones
 * on the way.
 */
#include "texts.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/text/pattern.h"
#include "engine/text/unicode.h"
#include "engine/ui/widget.h"
#include "framework/custom_preference.h"
#include "framework/util/system_text.h"
#include "places.h"

namespace quivel {
namespace {
using LanguageText = std::string_view Global::LanguageProps::*;
const Global::LanguageProps* FindLanguage(LanguageText by, std::string_view text) {
    for (auto& language : Global::LanguagePropList)
        if (language.*by == text) return &language;
    return nullptr;
}
// An unknown text gets the default's value: "Japanese" isn't a Name in the table, so
// GetLanguageType returns "Eng" for it.
std::string_view TextOf(LanguageText by, std::string_view text, LanguageText wanted) {
    auto* language = FindLanguage(by, text);
    return (language ? *language : Global::LanguagePropList[0]).*wanted;
}
template <class List>
bool Speaks(const List& languages) {
    return std::ranges::find(languages, ToLanguage(CustomPreference::GetTextLanguage())) != std::end(languages);
}

// Returns a pattern for any of these characters, or "" if there are none.
std::string ClassOf(std::string_view characters) {
    if (characters.empty()) return {};
    std::string text = "[";
    for (char const c : characters) {
        // Punctuation such as ] or - would have a meaning inside the brackets. Bytes from 128 up
        // are parts of UTF-8 characters and must stay together, so they get no backslash.
        if (static_cast<unsigned char>(c) < 128 && !std::isalnum(static_cast<unsigned char>(c))) text += '\\';
        text += c;
    }
    return text + "]";
}

// Patterns for lines that end or begin with a forbidden character. Unset if there are no forbidden characters.
struct LineRules {
    LineRules(std::string_view head, std::string_view end) {
        std::string const tags = R"((\[[a-z0-9\/\-]*\])*)", heads = ClassOf(head), ends = ClassOf(end);
        // Tags may follow the forbidden characters: with "(" as the rule, "ab([b]" matches from
        // the "(" on.
        if (!ends.empty()) badEnd.emplace(ends + "+" + tags + "$");
        if (heads.empty()) return;
        badHead.emplace("^" + tags + heads);
        // Includes line-end characters before the last one, so that moving it doesn't leave them
        // at the end. With the rules "(" and ".", "ab(c" matches "(c". It is set whenever badHead
        // is, so testing badHead covers both.
        last.emplace((ends.empty() ? "" : ends + "*") + "." + heads + "*" + tags + "$");
    }
    std::optional<engine::Pattern> badEnd, badHead;
    std::optional<engine::Pattern> last;  // the last character, and those that must stay with it
};

// Inserted text isn't searched again, so it may contain the text it replaces. That text must not
// be empty, or find would match at 0 forever.
std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to) {
    std::string result;
    for (std::size_t at; (at = text.find(from)) != text.npos; text.remove_prefix(at + from.size()))
        result.append(text.substr(0, at)).append(to);
    return result.append(text);
}
}  // namespace

std::string_view Global::GetSystemLanguage() {
    // clang-format off
    static constexpr std::pair<std::string_view, std::string_view> languages[] = {
        {"en", "English"}, {"ja", "Japanese"}, {"ko", "Korean"},  {"zh_TW", "ChineseTraditional"},
        {"zh_HK", "ChineseTraditional"},       {"zh", "ChineseSimplified"}, {"fr", "French"},
        {"it", "Italian"}, {"de", "German"},   {"es", "Spanish"}, {"C", "English"}, {"POSIX", "English"}};
    // clang-format on
    auto const locale = engine::Device::Get().Locale();
    // The first match wins, so zh_TW and zh_HK must stand before zh, which catches the rest, such
    // as "zh_CN".
    for (auto& [code, name] : languages)
        if (locale.starts_with(code)) return name;
    return "Unknown";
}
bool Global::IsSupportedSystemLanguage(std::string_view sysLang) { return FindLanguage(&LanguageProps::Name, sysLang); }
bool Global::IsSupportedLanguageType(std::string_view type) { return FindLanguage(&LanguageProps::LangType, type); }
std::string_view Global::GetLanguageType(std::string_view sysLang) {
    return TextOf(&LanguageProps::Name, sysLang, &LanguageProps::LangType);
}
std::string_view Global::GetDisplayLanguage(std::string_view type) {
    return TextOf(&LanguageProps::LangType, type, &LanguageProps::DisplayName);
}
std::string_view Global::GetFontLangType(std::string_view type) {
    return TextOf(&LanguageProps::LangType, type, &LanguageProps::Font);
}
bool Global::IsAlphabetLanguage() { return Speaks(AlphabetLanguages); }
bool Global::IsWordBreakLanguage() { return Speaks(WordBreakLanguages); }

// Changes the label's font and text, but only returns the wrapped text and doesn't put it into the
// label.
std::string Global::GetConvertWrapText(engine::Label& label, std::string_view orgText) {
    label.font = GAME_FONT;
    auto& texts = SystemText::Current();
    std::string const head(texts.Get("System_LineHeadWrap")), end(texts.Get("System_LineEndWrap"));
    label.text = orgText;
    // Adds a marker after each line break of the text, to tell them from breaks that wrapping adds.
    std::string const marked = ReplaceAll(orgText, "\n", "\n" + std::string(ZERO_WIDTH_MARKER));
    std::string wrapped;
    if (!label.Wrap(marked, wrapped)) wrapped = orgText;
    // Wrapping added nothing, or there are no rules to apply. Markers in the text are returned
    // with it.
    if (wrapped == marked || (head.empty() && end.empty())) return wrapped;

    LineRules const rules(head, end);
    std::vector<std::string> lines;
    for (std::size_t from = 0, to; from <= wrapped.size(); from = to + 1) {
        to = std::min(wrapped.find('\n', from), wrapped.size());
        lines.emplace_back(wrapped, from, to - from);
    }
    // Moves text to the start of the next line, which is added if necessary.
    auto const hand = [&](std::size_t line, std::string_view text) {
        if (line + 1 == lines.size()) lines.emplace_back();
        lines[line + 1].insert(0, text);
    };
    // The number of lines can grow during the loop; the second limit ends it even if each pass
    // adds one.
    for (std::size_t i = 0; i < lines.size() && i <= wrapped.size(); ++i) {
        if (rules.badEnd)
            if (auto const match = rules.badEnd->Find(lines[i]); match && match->Start() > 0) {
                std::size_t const at = match->Start();
                // Must be a copy, since adding a line can move the strings that a view would point
                // into.
                hand(i, std::string(lines[i], at));
                lines[i].resize(at);
            }
        if (i == 0 || lines[i - 1].empty()) continue;
        // "abc" and ".d" become "ab" and "c.d". A marker in front keeps the pattern from matching,
        // so a line after one of the text's own breaks takes nothing from the line above.
        if (rules.badHead && rules.badHead->Matches(lines[i]))
            if (auto const match = rules.last->Find(lines[i - 1]); match && match->Start() > 0) {
                std::size_t const at = match->Start();
                lines[i].insert(0, std::string(lines[i - 1], at));
                lines[i - 1].resize(at);
            }
        if (engine::Utf16Length(lines[i]) < 2) continue;
        // Text that was put in front of a marker must not merge with the line behind it: "("
        // before a marked "xyz" becomes two lines again, and "xyz" moves on.
        std::string again, plain = ReplaceAll(lines[i], ZERO_WIDTH_MARKER, "\n");
        if (!label.Wrap(plain, again)) again = plain;
        // Only the part after the last break moves on, and the next pass checks it. A break at 0
        // comes from the line's own marker and moves nothing.
        if (auto const at = again.rfind('\n'); at != again.npos && at > 0) {
            hand(i, std::string(again, at + 1));
            again.resize(at);
            lines[i] = again;
        }
    }
    std::string result;
    // Compares addresses instead of testing for an empty result, so that empty lines at the start
    // keep their breaks.
    for (auto& line : lines) result += (&line == lines.data() ? "" : "\n") + line;
    return result;
}

int Global::GetTextLineCount(std::string_view text) { return 1 + int(std::ranges::count(text, '\n')); }

std::string Global::ConvertToWithoutBBCode(std::string_view text) {
    static engine::Pattern const tags(BBCodePatternName);
    return tags.Replace(text, "");
}

// Leaves the label's text alone. In alphabet languages tags count toward the length, and 11
// characters stay at x 0 while 12 go to x 75. The position is set before CARD_NAME_POSTION_ADD is
// applied, so repeated calls don't drift.
void Global::SetRepositionNameLabel(engine::Label& label, std::string_view orgText, bool is2D) {
    bool const isAlphabet = IsAlphabetLanguage();
    auto const length = int(engine::Utf16Length(isAlphabet ? std::string(orgText) : ConvertToWithoutBBCode(orgText)));
    bool const isShort = length <= (isAlphabet ? CARD_NAME_LIMIT_LENGTH_ENG : CARD_NAME_LIMIT_LENGTH_JPN);
    engine::Vec2 const place = is2D ? (isShort ? CARD_NAME_POS_SHORT_2D : CARD_NAME_POS_NORMAL_2D)
                                    : (isShort ? CARD_NAME_POS_SHORT : CARD_NAME_POS_NORMAL);
    auto& object = label.gameObject();
    object.SetLocalPosition({place, 0});
    if (is2D || !isAlphabet) return;
    object.SetLocalPosition(object.LocalPosition() + CARD_NAME_POSTION_ADD);
    if (auto* parent = object.Parent()) {
        engine::Vec3 at = parent->LocalPosition();
        // Keeps the parent on its side: a z of 3 becomes 0.1, and 0 or less becomes -0.1.
        at.z = at.z > 0 ? -CARD_NAME_Z_ALPHABET_LANGUAGE : CARD_NAME_Z_ALPHABET_LANGUAGE;
        parent->SetLocalPosition(at);
    }
    label.fontSize = CARD_NAME_SIZE_ALPHABET_LANGUAGE;
}

std::vector<std::string> Global::GetParentList(const engine::GameObject& object, bool isOwnContains) {
    std::vector<std::string> names;
    // Walks upwards, so the names come bottom first and have to be reversed.
    for (auto* o = isOwnContains ? &object : object.Parent(); o; o = o->Parent()) names.push_back(o->name);
    std::ranges::reverse(names);
    return names;
}

std::string Global::GetParentListToString(const engine::GameObject& object, bool isOwnContains) {
    std::string text;
    for (auto& name : GetParentList(object, isOwnContains)) text += (text.empty() ? "" : ":") + name;
    return text;
}
}  // namespace quivel
