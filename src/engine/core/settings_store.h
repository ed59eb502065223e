// Stores numbers and texts by key, in a file and a copy of it. If the file is damaged or missing, the copy is used. The
// member "#" is a checksum. A file without it is accepted unchecked.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>

namespace engine {
class SettingsStore {
public:
    // Reads the file if it exists. A damaged file is renamed and logged. Without a path, values stay in memory only.
    explicit SettingsStore(std::string path = {});
    ~SettingsStore();  // saves

    int GetInt(std::string_view key, int none = 0) const;
    float GetFloat(std::string_view key, float none = 0) const;
    std::string GetString(std::string_view key, std::string_view none = "") const;
    void SetInt(std::string_view key, int);
    void SetFloat(std::string_view key, float);
    void SetString(std::string_view key, std::string_view);
    bool HasKey(std::string_view key) const;
    void DeleteKey(std::string_view key);
    void DeleteAll();
    bool Save();  // returns false and logs a line if it can't write
    // Writes changes on another thread, a few times a second at most. Call it once a frame, so that hardly anything is
    // lost if the program is killed.
    void SaveInBackground();

private:
    using Values = std::map<std::string, std::variant<int, float, std::string>, std::less<>>;
    struct Writer;
    bool Read(const std::string& text);  // returns false if the text is damaged
    bool Write(const Values&) const;
    std::string CopyPath() const { return path_ + ".copy"; }
    Values values_;
    std::string path_;
    std::unique_ptr<Writer> writer_;  // created by the first SaveInBackground()
    bool changed_ = false;
};
}  // namespace engine
