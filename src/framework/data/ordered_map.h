// A map that keeps the order in which keys were added.
#pragma once
#include <cstddef>
#include <unordered_map>
#include <utility>
#include <vector>

namespace quivel {
// Keeps the entries in a vector, in the order of adding, and a hash table with each key's index in
// it, so Find needs no search through the vector. No method removes entries, which keeps the
// indexes right. Adding can move the entries, so don't keep pointers or references across it.
// Don't change keys while iterating, because the hash table wouldn't notice.
template <class Key, class Value>
class OrderedMap {
public:
    using Entry = std::pair<Key, Value>;

    bool Add(Key key, Value value) {  // returns false and changes nothing if the key exists
        // The size before adding is the new entry's index. The key is copied here, as it is still
        // needed below.
        if (!places_.try_emplace(key, entries_.size()).second) return false;
        entries_.emplace_back(std::move(key), std::move(value));
        return true;
    }
    Value& operator[](const Key& key) {
        // Does nothing if the key exists.
        Add(key, Value());
        return entries_[places_.at(key)].second;
    }
    const Value* Find(const Key& key) const {
        auto const place = places_.find(key);
        return place == places_.end() ? nullptr : &entries_[place->second].second;
    }
    Value* Find(const Key& key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }
    bool Has(const Key& key) const { return places_.contains(key); }
    std::size_t size() const { return entries_.size(); }
    bool empty() const { return entries_.empty(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }
    auto begin() { return entries_.begin(); }
    auto end() { return entries_.end(); }

private:
    std::vector<Entry> entries_;
    std::unordered_map<Key, std::size_t> places_;
};
}  // namespace quivel
