// Texts by key, in the order in which they were added. Keys and texts never move, so views of them stay valid.
#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

namespace quivel {
class TextMap {
public:
    struct Entry {
        std::string_view key, text;
    };

    TextMap() = default;
    TextMap(TextMap&&) = default;
    TextMap& operator=(TextMap&&) = default;

    bool Add(std::string_view key, std::string_view text);  // returns false and changes nothing if the key exists
    void Set(std::string_view key, std::string_view text);
    const Entry* Find(std::string_view key) const;
    bool Has(std::string_view key) const { return Find(key) != nullptr; }
    std::string_view Get(std::string_view key, std::string_view none = {}) const {
        auto* entry = Find(key);
        return entry ? entry->text : none;
    }

    std::size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }
    void Reserve(std::size_t entries);

private:
    std::string_view Keep(std::string_view);
    std::uint32_t& Slot(std::string_view key);
    std::vector<Entry> entries_;
    std::vector<std::uint32_t> slots_;  // index in entries_ plus 1; 0: free
    std::vector<std::unique_ptr<char[]>> blocks_;
    std::size_t free_ = 0;  // bytes left in the last block
    char* next_ = nullptr;
};
}  // namespace quivel
