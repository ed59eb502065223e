// Two lists of cards besides the plain one inside battles: the zones of a side, and the list for everywhere else.
#pragma once
#include <algorithm>
#include <iterator>
#include <vector>

#include "battle/model/battle_types.h"

namespace battle {
// Cards in locals, arguments and results. Made from a zone it is a copy: the zone may change meanwhile.
class CardList {
public:
    CardList() = default;
    CardList(std::initializer_list<BattleCardBase*> cards) : cards_(cards) {}
    template <class L>
    requires requires(const L& l) { l.Listening(); }
    CardList(const L& zone) { AddAll(zone); }
    CardList(const Cards& cards) { AddAll(cards); }

    void Add(BattleCardBase& c) {
        if (!cards_.capacity()) cards_.reserve(8);  // a hand or what is in play, in one piece
        cards_.push_back(&c);
    }
    bool AddDistinct(BattleCardBase& c) {
        if (Has(c)) return false;
        Add(c);
        return true;
    }
    bool Remove(const BattleCardBase& c) {  // the first of it: a card may lie in a list more than once
        auto const at = std::find(cards_.begin(), cards_.end(), &c);
        if (at == cards_.end()) return false;
        cards_.erase(at);
        return true;
    }
    void RemoveAt(int i) {
        (*this)[i];
        cards_.erase(cards_.begin() + i);
    }
    void InsertAt(int i, BattleCardBase& c) { cards_.insert(cards_.begin() + i, &c); }
    void Clear() { cards_.clear(); }
    void Reserve(int count) { cards_.reserve(std::size_t(count)); }
    template <class L>
    void AddAll(const L& all) {
        cards_.reserve(cards_.size() + std::size_t(all.Count()));
        for (auto& c : all) cards_.push_back(&c);
    }
    bool Has(const BattleCardBase& c) const { return std::find(cards_.begin(), cards_.end(), &c) != cards_.end(); }
    template <class P>
    int CountOf(P&& fits) const {
        int count = 0;
        for (auto* card : cards_) count += bool(fits(*card));
        return count;
    }
    template <class P>
    void Keep(P&& keeps) {
        std::erase_if(cards_, [&](auto* c) { return !keeps(*c); });
    }
    void Swap(int a, int b) { std::swap(cards_.at(std::size_t(a)), cards_.at(std::size_t(b))); }
    void Cut(int count) { cards_.resize(std::size_t(std::clamp(count, 0, Count()))); }
    template <class Before>
    void Sort(Before&& before) {  // equal cards keep their order
        auto const isBefore = [&](auto* a, auto* b) { return before(*a, *b); };
        if (!std::is_sorted(cards_.begin(), cards_.end(), isBefore))
            std::stable_sort(cards_.begin(), cards_.end(), isBefore);
    }
    int Count() const { return int(cards_.size()); }
    bool Empty() const { return cards_.empty(); }
    BattleCardBase& operator[](int i) const { return *cards_.at(std::size_t(i)); }
    BattleCardBase& Last() const { return (*this)[Count() - 1]; }

    struct Step {
        using iterator_category = std::input_iterator_tag;
        using value_type = BattleCardBase;
        using difference_type = std::ptrdiff_t;
        using pointer = BattleCardBase*;
        using reference = BattleCardBase&;
        BattleCardBase* const* at;
        BattleCardBase& operator*() const { return **at; }
        Step& operator++() {
            ++at;
            return *this;
        }
        Step operator++(int) { return {at++}; }
        bool operator==(const Step&) const = default;
    };
    Step begin() const { return {cards_.data()}; }
    Step end() const { return {cards_.data() + cards_.size()}; }

private:
    std::vector<BattleCardBase*> cards_;
};

// A zone of a side keeps for itself what its cards listen to, whoever puts cards in: rules, network, replay,
// puzzles.
class CardZone {
public:
    void Add(BattleCardBase&);
    void InsertAt(int at, BattleCardBase&);
    void Replace(int at, BattleCardBase&);
    void Assign(const CardList&);
    bool Remove(const BattleCardBase& card) { return cards_.Remove(card); }
    void Clear() {
        cards_.Clear();
        listening_ = {};
    }

    int Count() const { return cards_.Count(); }
    bool Empty() const { return cards_.Empty(); }
    BattleCardBase& operator[](int i) const { return cards_[i]; }
    BattleCardBase* Find(int index) const;  // by the number that names a card within its side
    bool Has(const BattleCardBase& card) const { return cards_.Has(card); }
    int IndexOf(const BattleCardBase& card) const { return cards_.IndexOf(card); }
    auto begin() const { return cards_.begin(); }
    auto end() const { return cards_.end(); }

    const TimingMask& Listening() const { return listening_; }  // may be too large, never too small
    void Hear(const TimingMask& more) { listening_ |= more; }   // a card of this zone has gained a skill
    template <class Hash>
    void Fields(Hash& h) const {
        h(cards_);
    }                 // what it hears follows from its cards
    void Relisten();  // at turn start: drop what nobody listens to any more
private:
    Cards cards_;
    TimingMask listening_;
};
}  // namespace battle
