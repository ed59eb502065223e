// Texts of screens, dialogs and messages in the player's language, and how to insert values.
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
// Texts in several languages: {"any name": {"Jpn": {"key": "text"}, "Eng": {…}}}. It only contains strings, on three
// levels.
struct LocalizeJson {
    struct Error : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    // Adds the texts of one language. If a key exists, the old text stays and a line is logged. Throws Error, but keeps
    // what it has read.
    static void Parse(TextMap& dic, std::string_view region, std::string_view text, bool isTrimKey = false);
    // Reads a loaded asset with any JSON. The languages are in the member with the asset's name.
    static void LegacyParse(TextMap& dic, std::string_view region, std::string_view fileName, bool isTrimKey = false);
};

class SystemText {
public:
    // Reads a text file of the application, such as "Json/Text/systemtext". Returns none if it is missing.
    using Load = std::function<std::optional<std::string>(std::string_view path)>;

    SystemText() = default;                          // without texts
    SystemText(std::string_view region, Load load);  // with the texts that are needed first
    void Initialize();                               // loads all other texts; call it once
    bool HasLanguage(std::string_view) const;        // returns true if the program has texts in this language

    // The texts for all screens. A change of the language replaces the whole object.
    static SystemText& Current();
    static void SetCurrent(std::unique_ptr<SystemText>);

    std::string_view Get(std::string_view key) const { return TextDictionary.Get(key); }  // "" for an unknown key
    std::string Get(std::string_view id, TextValues values) const { return Convert(Get(id), values); }
    std::string Get(std::string_view id, std::initializer_list<TextValue> values) const {
        return Get(id, TextValues(values.begin(), values.size()));
    }

    std::string Convert(std::string_view text, TextValues values) const;  // FillText, and Korean particles

    int Count(std::string_view searchStr) const;  // number of keys that contain it
    LANG_TYPE RegionCodeLangType() const;         // Jpn if RegionCode is unknown

    TextMap TextDictionary;
    std::string RegionCode = "Jpn";

private:
    void LoadAndParse(std::string_view tag);
    Load load_;
};

// The languages in which a row of a master table is shown. The table has nine cells for it; 0 means no.
class MasterLocalizeSetting {
public:
    MasterLocalizeSetting() = default;
    explicit MasterLocalizeSetting(std::span<const bool, 9> shown);
    bool IsEnableInCurrentLanguage() const;

private:
    std::array<bool, 9> shown_{};
};
}  // namespace quivel
