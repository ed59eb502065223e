// Small values that are stored between runs: resource version, languages, and all settings of the player.
#pragma once
#include <string>
#include <string_view>

#include "engine/core/settings_store.h"

namespace quivel {
class SavedataManager {
public:
    static constexpr std::string_view RESOURCE_VERSION_KEY = "RES_VER";
    static constexpr std::string_view LANGUAGE_FIRST_SET = "LANG_FIRST_SET";
    static constexpr std::string_view LANGUAGE_KEY = "LANG_SETTING";
    static constexpr std::string_view LANGUAGE_SOUND_KEY = "LANG_SOUND_SETTING";
    static constexpr std::string_view LANGUAGE_FONT_KEY = "LANG_FONT";
    static constexpr std::string_view PELLAGRIN_COUNTRY_KEY = "PELLA_COUNTRY";
    static constexpr std::string_view LANGUAGE_CHANGE = "LANG_CHANGE";

    // The store for all reads and writes: the program's file, or one in memory until UseStore was called.
    static engine::SettingsStore& Store();
    static void UseStore(engine::SettingsStore*);  // null: the one in memory

    int GetInt(std::string_view key, int defaultValue) const { return Store().GetInt(key, defaultValue); }
    float GetFloat(std::string_view key, float defaultValue) const { return Store().GetFloat(key, defaultValue); }
    std::string GetString(std::string_view key, std::string_view defaultValue = "") const {
        return Store().GetString(key, defaultValue);
    }
    void SetInt(std::string_view key, int value) { Store().SetInt(key, value); }
    void SetFloat(std::string_view key, float value) { Store().SetFloat(key, value); }
    void SetString(std::string_view key, std::string_view value) { Store().SetString(key, value); }
    bool HasKey(std::string_view key) const { return Store().HasKey(key); }
    void DeleteKey(std::string_view key) { Store().DeleteKey(key); }
    void DeleteAll() { Store().DeleteAll(); }
    bool Save() { return Store().Save(); }

    std::string GetResourceVersion() const { return GetString(RESOURCE_VERSION_KEY, "00000000"); }
    void SetResourceVersion(std::string_view version) { SetString(RESOURCE_VERSION_KEY, version); }
};
}  // namespace quivel
