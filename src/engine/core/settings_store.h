// Numbers and texts that outlive the program, by key. One file, replaced as a whole.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace engine {
class SettingsStore {
public:
    // Reads the file if there is one; an unreadable one is put aside and logged. Without a path: memory only.
    explicit SettingsStore(std::string path = {});
    ~SettingsStore() { Save(); }

    int GetInt(std::string_view key, int none = 0) const;
    float GetFloat(std::string_view key, float none = 0) const;
    std::string GetString(std::string_view key, std::string_view none = "") const;
    void SetInt(std::string_view key, int);
    void SetFloat(std::string_view key, float);
    void SetString(std::string_view key, std::string_view);
    bool HasKey(std::string_view key) const;
    void DeleteKey(std::string_view key);
    void DeleteAll();
    bool Save();  // false: could not be written (logged)

private:
    std::map<std::string, std::variant<int, float, std::string>, std::less<>> values_;
    std::string path_;
    bool changed_ = false;
};
}  // namespace engine
