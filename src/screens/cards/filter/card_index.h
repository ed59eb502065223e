// An index of all cards of a master. The filter checks thousands of cards at every tap, so the index keeps answers to
// simple questions as bits, and all texts in one string.
#pragma once
#include <cstdint>
#include <unordered_map>

#include "screens/cards/filter/card_key_words.h"
#include "screens/cards/filter/filter_parameter.h"

namespace quivel {
// Finds words in the texts of many entries at once.
class TextIndex {
public:
    void Add(std::string_view text) { all_.append(text).push_back('\0'); }  // to the current entry
    void EndEntry() { ends_.push_back(all_.size()); }
    // Marks each entry that has a text with all of these words.
    void Find(const std::vector<std::string>& words, std::vector<bool>& found) const;

private:
    std::string all_;
    std::vector<std::size_t> ends_;
};

class CardIndex {
public:
    // Each question has a group of bits. A card sets one bit in each group, and a filter sets all bits that pass.
    enum Question { Cost, Class, Foil, Type, Rarity, Attack, Life, Own, Craftable, Questions };
    static std::uint64_t Asked(Question, int mask);  // mask 0 lets all cards pass
    struct Entry {
        std::uint64_t bits;
        int id, texts;  // versions of a card that differ only in looks share their texts
        const CardParameter* card;
        bool Passes(std::uint64_t asked) const;
    };
    static CardIndex& Of(CardMaster::CardMasterId);  // updated if cards, texts or the player's collection have changed
    const Entry* Find(int id);                       // fastest if called in the master's order

    std::vector<bool> WithWord(std::string_view word);  // one entry for each set of texts
    std::vector<bool> WithVoice(std::string_view voice);
    const std::vector<std::string>& KeyWords(const Entry& entry) {
        return words_.Get(*speakers_[std::size_t(entry.texts)]);
    }
    // Prepares the texts of so many more cards for searches. Returns true when all are ready. Searches prepare the rest.
    bool ReadTexts(std::size_t count);

private:
    void Build(const CardMaster&);
    void CountCards();
    std::weak_ptr<CardMaster> master_;
    int changes_ = 0;
    const void* language_ = nullptr;
    std::vector<Entry> entries_;
    std::unordered_map<int, std::size_t> places_;
    std::size_t next_ = 0;
    std::vector<const CardParameter*> speakers_;  // for each set of texts, the first card that has it
    std::optional<std::pair<unsigned, unsigned>> counted_;
    CardKeyWordCache words_;
    std::size_t read_ = 0;  // how many of the speakers have been read
    TextIndex described_, named_, voices_;
};
}  // namespace quivel
