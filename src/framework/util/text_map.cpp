#include "framework/util/text_map.h"

#include <bit>
#include <cstring>
#include <functional>

namespace quivel {
namespace {
constexpr std::size_t blockSize = 1 << 16;
}

std::string_view TextMap::Keep(std::string_view text) {
    if (text.empty()) return {"", 0};
    if (text.size() > blockSize / 4) {  // long texts get their own block
        auto own = std::make_unique<char[]>(text.size());
        std::memcpy(own.get(), text.data(), text.size());
        std::string_view const kept(own.get(), text.size());
        blocks_.insert(blocks_.begin(), std::move(own));
        return kept;
    }
    if (free_ < text.size()) {
        blocks_.push_back(std::make_unique_for_overwrite<char[]>(blockSize));
        next_ = blocks_.back().get();
        free_ = blockSize;
    }
    std::memcpy(next_, text.data(), text.size());
    std::string_view const kept(next_, text.size());
    next_ += text.size();
    free_ -= text.size();
    return kept;
}

std::uint32_t& TextMap::Slot(std::string_view key) {
    std::size_t const mask = slots_.size() - 1;
    for (std::size_t i = std::hash<std::string_view>()(key) & mask;; i = (i + 1) & mask)
        if (!slots_[i] || entries_[slots_[i] - 1].key == key) return slots_[i];
}

void TextMap::Reserve(std::size_t entries) {
    if (entries * 2 <= slots_.size()) return;
    entries_.reserve(entries);
    slots_.assign(std::bit_ceil(entries * 2), 0);
    for (std::size_t i = 0; i < entries_.size(); ++i) Slot(entries_[i].key) = static_cast<std::uint32_t>(i + 1);
}

bool TextMap::Add(std::string_view key, std::string_view text) {
    if ((entries_.size() + 1) * 2 > slots_.size()) Reserve(std::max<std::size_t>(16, entries_.size() * 2));
    auto& slot = Slot(key);
    if (slot) return false;
    entries_.push_back({Keep(key), Keep(text)});
    slot = static_cast<std::uint32_t>(entries_.size());
    return true;
}

void TextMap::Set(std::string_view key, std::string_view text) {
    if (!Add(key, text)) entries_[Slot(key) - 1].text = Keep(text);
}

const TextMap::Entry* TextMap::Find(std::string_view key) const {
    if (slots_.empty()) return nullptr;
    auto const slot = const_cast<TextMap*>(this)->Slot(key);
    return slot ? &entries_[slot - 1] : nullptr;
}
}  // namespace quivel
