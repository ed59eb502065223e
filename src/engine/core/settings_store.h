// Numbers and texts that outlive the program, by key. One file, replaced as a whole, and a copy of it beside it: where
// one of them is damaged or gone, the other one counts. The member "#" is a check sum; a file without it counts as it
// is.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>

namespace engine {
class SettingsStore {
public:
    // Reads the file if there is one; a damaged one is put aside and logged. Without a path: memory only.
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
    bool Save();  // false: could not be written (logged)
    // Begins to write what has changed, on another thread and not more than some times a second. Asked once a frame, it
    // leaves a program that is killed nothing to lose.
    void SaveBehind();

private:
    using Values = std::map<std::string, std::variant<int, float, std::string>, std::less<>>;
    struct Writer;
    bool Read(const std::string& text);  // false: damaged
    bool Write(const Values&) const;
    std::string CopyPath() const { return path_ + ".copy"; }
    Values values_;
    std::string path_;
    std::unique_ptr<Writer> writer_;  // once something was written behind
    bool changed_ = false;
};
}  // namespace engine
