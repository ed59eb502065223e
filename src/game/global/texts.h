// Languages and their fonts, and texts that fit their labels.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "framework/util/language.h"

namespace engine {
class GameObject;
class Label;
}  // namespace engine

namespace quivel::Global {
// ---- languages
using quivel::LANG_TYPE;
struct LanguageProps {
    std::string_view LangType, Name, Font, DisplayName;
};
inline constexpr LanguageProps LanguagePropList[] = {  // the first one is the default
    {"Eng", "English", "TT0818M", "English"},
    {"Kor", "Korean", "2002L", "한국어"},
    {"Cht", "ChineseTraditional", "DFPT_W7_0", "繁體中文"},
    {"Fre", "French", "TT0818M", "Français"},
    {"Ita", "Italian", "TT0818M", "Italiano"},
    {"Ger", "German", "TT0818M", "Deutsch"},
    {"Spa", "Spanish", "TT0818M", "Español"}};
inline constexpr LANG_TYPE WordBreakLanguages[] = {LANG_TYPE::Eng, LANG_TYPE::Fre, LANG_TYPE::Ita,
                                                   LANG_TYPE::Ger, LANG_TYPE::Spa, LANG_TYPE::Kor};
inline constexpr LANG_TYPE AlphabetLanguages[] = {LANG_TYPE::Eng, LANG_TYPE::Fre, LANG_TYPE::Ita, LANG_TYPE::Ger,
                                                  LANG_TYPE::Spa};
std::string_view GetSystemLanguage();  // the device's language as in LanguageProps::Name, or "Unknown"
bool IsSupportedSystemLanguage(std::string_view sysLang);
std::string_view GetLanguageType(std::string_view sysLang);
bool IsSupportedLanguageType(std::string_view langType);
std::string_view GetDisplayLanguage(std::string_view type);
std::string_view GetFontLangType(std::string_view type);
bool IsAlphabetLanguage();   // checks the language of texts
bool IsWordBreakLanguage();  // lines break between words

// ---- fonts
inline constexpr std::string_view BASE_GAME_FONT_NAME = "A-OTF-KaiminTuStd-Bold";
inline std::string GAME_FONT_NAME{BASE_GAME_FONT_NAME}, jpn_font{BASE_GAME_FONT_NAME};
inline constexpr std::string_view fontFileNames[] = {"A-OTF-KaiminTuStd-Bold.otf", "TT0818M.TTF", "2002L.otf",
                                                     "DFPT_W7_0.ttf", "DFGBWB7-900.ttf"};
inline std::string GAME_FONT;  // the font's name in labels; "": the default font

// ---- texts
inline constexpr std::string_view BBCodePatternName = R"((\[[a-z0-9\/\-]*(rub\<[^\>]*\>)*\]))";
inline constexpr std::string_view ZERO_WIDTH_MARKER = "\u200b";
// Wraps the text for the label. No line begins or ends with a character that isn't allowed there.
std::string GetConvertWrapText(engine::Label&, std::string_view orgText);
int GetTextLineCount(std::string_view text);
std::string ConvertToWithoutBBCode(std::string_view text);
// shows a card's name; the position depends on its length
void SetRepositionNameLabel(engine::Label&, std::string_view orgText, bool is2D);

// The names of an object's parents, top first, for log lines.
std::vector<std::string> GetParentList(const engine::GameObject&, bool isOwnContains);
std::string GetParentListToString(const engine::GameObject&, bool isOwnContains);
}  // namespace quivel::Global
