#include "settings_store.h"

#include <cmath>
#include <filesystem>
#include <nlohmann/json.hpp>

#include "files.h"
#include "log.h"

namespace engine {
SettingsStore::SettingsStore(std::string path) : path_(std::move(path)) {
    if (path_.empty()) return;
    auto const text = ReadFile(path_);
    if (!text) return;
    auto const json = nlohmann::json::parse(*text, nullptr, false);
    if (!json.is_object()) {
        std::error_code error;
        std::filesystem::rename(path_, path_ + ".broken", error);
        LogError("settings " + path_ + " cannot be read and were put aside as " + path_ + ".broken");
        return;
    }
    for (auto& [key, value] : json.items()) {
        if (value.is_number_integer()) values_[key] = int(value.get<std::int64_t>());
        else if (value.is_number()) values_[key] = value.get<float>();
        else if (value.is_string()) values_[key] = value.get<std::string>();
        else LogWarning("settings " + path_ + ": " + key + " is neither a number nor a text and was left out");
    }
}

namespace {
template <class T, class Values> const T* Find(const Values& values, std::string_view key) {
    auto const at = values.find(key);
    return at == values.end() ? nullptr : std::get_if<T>(&at->second);
}
}  // namespace

int SettingsStore::GetInt(std::string_view key, int none) const {
    auto* value = Find<int>(values_, key);
    return value ? *value : none;
}
float SettingsStore::GetFloat(std::string_view key, float none) const {
    auto* value = Find<float>(values_, key);
    return value ? *value : none;
}
std::string SettingsStore::GetString(std::string_view key, std::string_view none) const {
    auto* value = Find<std::string>(values_, key);
    return value ? *value : std::string(none);
}
void SettingsStore::SetInt(std::string_view key, int value) {
    values_.insert_or_assign(std::string(key), value);
    changed_ = true;
}
void SettingsStore::SetFloat(std::string_view key, float value) {
    values_.insert_or_assign(std::string(key), value);
    changed_ = true;
}
void SettingsStore::SetString(std::string_view key, std::string_view value) {
    values_.insert_or_assign(std::string(key), std::string(value));
    changed_ = true;
}
bool SettingsStore::HasKey(std::string_view key) const { return values_.contains(key); }
void SettingsStore::DeleteKey(std::string_view key) {
    if (auto const at = values_.find(key); at != values_.end()) {
        values_.erase(at);
        changed_ = true;
    }
}
void SettingsStore::DeleteAll() {
    changed_ = changed_ || !values_.empty();
    values_.clear();
}

bool SettingsStore::Save() {
    if (path_.empty() || !changed_) return true;
    nlohmann::json json = nlohmann::json::object();
    for (auto& [key, value] : values_)
        std::visit(
            [&json, &key = key](auto& v) {
                if constexpr (std::is_same_v<std::decay_t<decltype(v)>, float>)
                    json[key] = std::isfinite(v) ? v : 0.0f;  // a file cannot hold the others
                else
                    json[key] = v;
            },
            value);
    if (!ReplaceFile(path_, json.dump(1, ' ', false, nlohmann::json::error_handler_t::replace) + "\n")) return false;
    changed_ = false;
    return true;
}
}  // namespace engine
