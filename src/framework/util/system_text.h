// The texts of screens, dialogs and messages in the player's language, and how values are put into them.
#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <memory>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>

#include "framework/data/text_values.h"
#include "framework/util/language.h"
#include "framework/util/text_map.h"

namespace quivel {
// Texts in several languages: {"any name": {"Jpn": {"key": "text"}, "Eng": {…}}}. Only strings, three levels deep.
struct LocalizeJson {
    struct Error : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    // Adds the texts of one language. A key that is there already is logged and left as it was. Throws Error; what was
    // read before stays.
    static void Parse(TextMap& dic, std::string_view region, std::string_view text, bool isTrimKey = false);
    // Of a loaded asset in any JSON, whose member of the asset's own name holds the languages.
    static void LegacyParse(TextMap& dic, std::string_view region, std::string_view fileName, bool isTrimKey = false);
};

class SystemText {
public:
    // Reads a text that is built into the application, "Json/Text/systemtext" for instance; none if it is missing.
    using Load = std::function<std::optional<std::string>(std::string_view path)>;

    SystemText() = default;                          // without texts
    SystemText(std::string_view region, Load load);  // with those that are needed before everything else
    void Initialize();                               // all others; once
    bool HasLanguage(std::string_view) const;        // whether the program has texts in it

    // The one that the screens read. Replaced as a whole when the language changes.
    static SystemText& Current();
    static void SetCurrent(std::unique_ptr<SystemText>);

    std::string_view Get(std::string_view key) const { return TextDictionary.Get(key); }  // empty without such a key
    std::string Get(std::string_view id, TextValues values) const { return Convert(Get(id), values); }
    std::string Get(std::string_view id, std::initializer_list<TextValue> values) const {
        return Get(id, TextValues(values.begin(), values.size()));
    }

    std::string Convert(std::string_view text, TextValues values) const;  // FillText; in Korean, particles follow

    int Count(std::string_view searchStr) const;  // keys that contain it
    LANG_TYPE RegionCodeLangType() const;         // Jpn when RegionCode names none

    TextMap TextDictionary;
    std::string RegionCode = "Jpn";

private:
    void LoadAndParse(std::string_view tag);
    Load load_;
};

// The languages in which a row of a master table may be shown: nine cells, not 0 for yes.
class MasterLocalizeSetting {
public:
    MasterLocalizeSetting() = default;
    explicit MasterLocalizeSetting(std::span<const bool, 9> shown);
    bool IsEnableInCurrentLanguage() const;

private:
    std::array<bool, 9> shown_{};
};
}  // namespace quivel
