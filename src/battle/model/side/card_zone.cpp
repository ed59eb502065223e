// A zone knows what its cards listen to. The mask may be too large, never too small: most events pass a zone by with
// one test, and the rest ask only cards that listen.
#include "battle/model/card/battle_card_base.h"

namespace battle {
static TimingMask Timings(const BattleCardBase& card) {  // of both forms: a card may evolve where it lies
    TimingMask all = card.NormalSkills.Timings();
    return all |= card.EvolveSkills.Timings();
}
void CardZone::Add(BattleCardBase& card) {
    cards_.Add(card);
    Hear(Timings(card));
}
void CardZone::InsertAt(int at, BattleCardBase& card) {
    cards_.InsertAt(at, card);
    Hear(Timings(card));
}
void CardZone::Replace(int at, BattleCardBase& card) {
    cards_.At(at) = card;
    Hear(Timings(card));
}
void CardZone::Assign(const CardList& all) {
    Clear();
    for (auto& card : all) Add(card);
}
void CardZone::Relisten() {
    listening_ = {};
    for (auto& card : cards_) Hear(Timings(card));
}
BattleCardBase* CardZone::Find(int index) const {
    for (auto& card : cards_)
        if (card.Index == index) return &card;
    return nullptr;
}
}  // namespace battle
