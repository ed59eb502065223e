// All cards of a master, packed for the filter, which looks at thousands of them at every tap: the answers to its
// simple questions as bits, all texts in one piece.
#pragma once
#include <cstdint>
#include <unordered_map>

#include "screens/cards/filter/card_key_words.h"
#include "screens/cards/filter/filter_parameter.h"

namespace quivel {
// Texts of many entries, in which words are found at once.
class TextIndex {
public:
    void Add(std::string_view text) { all_.append(text).push_back('\0'); }  // to the entry that is being written
    void EndEntry() { ends_.push_back(all_.size()); }
    // Marks each entry with a text that has all these words in it.
    void Find(const std::vector<std::string>& words, std::vector<bool>& found) const;

private:
    std::string all_;
    std::vector<std::size_t> ends_;
};

class CardIndex {
public:
    // Each question has a group of bits. A card has one bit of each, a filter all those that pass.
    enum Question { Cost, Class, Foil, Type, Rarity, Attack, Life, Own, Craftable, Questions };
    static std::uint64_t Asked(Question, int mask);  // 0: everything passes
    struct Entry {
        std::uint64_t bits;
        int id, texts;  // versions of a card that differ only in looks share their texts
        const CardParameter* card;
        bool Passes(std::uint64_t asked) const;
    };
    static CardIndex& Of(CardMaster::CardMasterId);  // as cards, texts and what the player has are now
    const Entry* Find(int id);                       // quickest in the master's order

    std::vector<bool> WithWord(std::string_view word);  // by texts
    std::vector<bool> WithVoice(std::string_view voice);
    const std::vector<std::string>& KeyWords(const Entry& entry) {
        return words_.Get(*speakers_[std::size_t(entry.texts)]);
    }
    void ReadTexts();  // takes a while, once

private:
    void Build(const CardMaster&);
    void CountCards();
    std::weak_ptr<CardMaster> master_;
    int changes_ = 0;
    const void* language_ = nullptr;
    std::vector<Entry> entries_;
    std::unordered_map<int, std::size_t> places_;
    std::size_t next_ = 0;
    std::vector<const CardParameter*> speakers_;  // the first card with these texts
    std::optional<std::pair<unsigned, unsigned>> counted_;
    CardKeyWordCache words_;
    bool isRead_ = false;
    TextIndex described_, named_, voices_;
};
}  // namespace quivel
