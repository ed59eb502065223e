#include "framework/util/system_text.h"

#include <algorithm>
#include <vector>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "engine/text/unicode.h"
#include "framework/assets/resources_manager.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"
#include "framework/util/hangul_manager.h"

namespace quivel {
namespace {
// clang-format off
enum class ParserState { ObjectAwait, ObjectStart, ObjectEnd, KeyAwait, KeyStart, KeyEnd, ValueAwait, ValueStart, ValueEnd };
// clang-format on
constexpr std::string_view stateNames[] = {"ObjectAwait", "ObjectStart", "ObjectEnd",  "KeyAwait", "KeyStart",
                                           "KeyEnd",      "ValueAwait",  "ValueStart", "ValueEnd"};

LocalizeJson::Error Invalid(std::string_view text, std::size_t at, ParserState state) {
    auto const isInside = [&](std::size_t i) { return i < text.size() && (text[i] & 0xC0) == 0x80; };
    auto from = at > 32 ? at - 32 : 0, to = std::min(text.size(), from + 64), next = at + 1;
    while (isInside(from)) ++from;
    while (isInside(to)) ++to;
    while (isInside(next)) ++next;
    return LocalizeJson::Error("Could not parse localize JSON: invalid '" + std::string(text.substr(at, next - at)) +
                               "' at position " + std::to_string(engine::Utf16Length(text.substr(0, at))) + ", state " +
                               std::string(stateNames[static_cast<int>(state)]) + ", around '" +
                               std::string(text.substr(from, to - from)) + "'");
}

// Replaces the escapes for line breaks and quotes by these characters.
void Finish(std::string& value) {
    std::size_t length = 0;
    for (std::size_t i = 0; i < value.size(); ++i) {
        if (value[i] == '\\' && i + 1 < value.size()) {
            char const next = value[i + 1];
            if (next != 'n' && next != '"') value[length++] = value[i];
            value[length++] = next == 'n' ? '\n' : next;
            ++i;
        } else {
            value[length++] = value[i];
        }
    }
    value.resize(length);
}
// A value such as "[pcsp]A|B" has a text for each of two types of device. This returns the second one.
std::string_view ForThisDevice(std::string_view value) {
    constexpr std::string_view prefix = "[pcsp]";
    if (!value.starts_with(prefix)) return value;
    value.remove_prefix(prefix.size());
    auto const split = value.find('|');
    if (split == value.npos) return value;
    value.remove_prefix(split + 1);
    return value.substr(0, value.find('|'));
}
}  // namespace

void LocalizeJson::Parse(TextMap& dic, std::string_view region, std::string_view text, bool isTrimKey) {
    using enum ParserState;
    ParserState state = ObjectAwait;
    int depth = 0;
    bool isWanted = false;
    std::string_view key;
    std::string scratch;
    std::size_t at = 0;
    while (text.substr(at).starts_with("\xEF\xBB\xBF")) at += 3;
    for (; at < text.size(); ++at) {
        char const c = text[at];
        if (c == ' ' || c == '\t' || c == '\n' || c == '\r') continue;
        if (c == '{' && state == ObjectAwait) {
            ++depth;
            state = ObjectStart;
        } else if (c == '"' && (state == ObjectStart || state == KeyAwait || state == ValueAwait)) {
            auto const start = at + 1;
            bool hasBackslash = false;
            for (++at; at < text.size() && text[at] != '"'; ++at)
                if (text[at] == '\\') hasBackslash = true, ++at;
            if (at >= text.size()) return;  // the text is cut off; keep what came before
            auto const string = text.substr(start, at - start);
            if (state != ValueAwait) {
                state = KeyEnd;
                if (isWanted)
                    key = isTrimKey ? Trim(string) : string;
                else if (depth == 2)
                    isWanted = string == region;
                continue;
            }
            state = ValueEnd;
            if (!isWanted) continue;
            std::string_view value = string;
            if (hasBackslash) {
                scratch = string;
                Finish(scratch);
                value = scratch;
            }
            if (!dic.Add(key, ForThisDevice(value)))
                engine::LogWarning("text key " + std::string(key) + " is there twice; the first text counts");
        } else if (c == ':' && state == KeyEnd) {
            state = depth == 3 ? ValueAwait : ObjectAwait;
        } else if (c == ',' && (state == ObjectEnd || state == ValueEnd)) {
            state = KeyAwait;
        } else if (c == '}' && (state == ObjectStart || state == ObjectEnd || state == ValueEnd)) {
            if (isWanted) return;
            --depth;
            state = ObjectEnd;
        } else {
            throw Invalid(text, at, state);
        }
    }
}

void LocalizeJson::LegacyParse(TextMap& dic, std::string_view region, std::string_view fileName, bool isTrimKey) {
    auto* const asset = Toolbox::ResourcesManager->LoadObject<engine::TextAsset>(fileName, true);
    if (!asset) throw Error("there is no text " + std::string(fileName));
    auto const file = engine::Json::TryParse(asset->text);
    auto* const languages = file ? file->Find(fileName.substr(fileName.rfind('/') + 1)) : nullptr;
    auto* const texts = languages ? languages->Find(region) : nullptr;
    if (!texts) throw Error(std::string(fileName) + " has no texts in " + std::string(region));
    for (auto& [key, text] : texts->Members()) dic.Add(isTrimKey ? Trim(key) : key, text.ToText());
}

namespace {
constexpr std::string_view builtInFirst[] = {"systemtext", "errortext", "errorheadertext"};
constexpr std::string_view builtIn[] = {
    "commontext",      "dialogtext",       "loadtext",         "titletext",        "mypagetext",
    "accounttext",     "mailtext",         "missiontext",      "storytext",        "battletext",
    "roombattletext",  "tutorialtext",     "cardtext",         "shoptext",         "othertoptext",
    "otherfriendtext", "otherconfigtext",  "otherprofiletext", "otherrankingtext", "othersharemovietext",
    "othercodetext",   "videohostingtext", "urltext",          "loginbonus",       "ranknametext",
    "guildtext",       "sealedtext",       "gatheringtext",    "battlepasstext",   "myrotationtext"};
static_assert(std::size(builtIn) == 30);

std::unique_ptr<SystemText>& CurrentText() {
    static auto text = std::make_unique<SystemText>();
    return text;
}

}  // namespace

SystemText& SystemText::Current() { return *CurrentText(); }
void SystemText::SetCurrent(std::unique_ptr<SystemText> text) {
    CurrentText() = text ? std::move(text) : std::make_unique<SystemText>();
}

SystemText::SystemText(std::string_view region, Load load) : RegionCode(region), load_(std::move(load)) {
    for (auto tag : builtInFirst) LoadAndParse(tag);
}
void SystemText::Initialize() {
    for (auto tag : builtIn) LoadAndParse(tag);
}

bool SystemText::HasLanguage(std::string_view language) const {
    auto const text = load_ ? load_("Json/Text/systemtext") : std::nullopt;
    TextMap found;
    if (text) LocalizeJson::Parse(found, language, *text);
    return found.size() > 0;
}

void SystemText::LoadAndParse(std::string_view tag) {
    auto const path = "Json/Text/" + std::string(tag);
    auto const text = load_ ? load_(path) : std::nullopt;
    if (!text) return engine::LogError(path + " is missing");
    try {
        LocalizeJson::Parse(TextDictionary, RegionCode, *text);
    } catch (const LocalizeJson::Error& error) { engine::LogError(path + ": " + error.what()); }
}

std::string SystemText::Convert(std::string_view text, TextValues values) const {
    auto out = FillText(text, values);
    return RegionCode == "Kor" ? HangulManager::ConvertRule(out) : out;
}

int SystemText::Count(std::string_view searchStr) const {
    return static_cast<int>(std::count_if(
        TextDictionary.begin(), TextDictionary.end(),
        [&](const TextMap::Entry& entry) { return entry.key.find(searchStr) != std::string_view::npos; }));
}

LANG_TYPE SystemText::RegionCodeLangType() const {
    auto const language = ToLanguage(RegionCode);
    return language == LANG_TYPE::Max ? LANG_TYPE::Jpn : language;
}

MasterLocalizeSetting::MasterLocalizeSetting(std::span<const bool, 9> shown) {
    std::copy(shown.begin(), shown.end(), shown_.begin());
}
bool MasterLocalizeSetting::IsEnableInCurrentLanguage() const {
    auto const language = ToLanguage(CustomPreference::GetTextLanguage());
    return language != LANG_TYPE::Max && shown_[static_cast<int>(language)];
}
}  // namespace quivel
