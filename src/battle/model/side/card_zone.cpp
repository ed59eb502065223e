// Each zone keeps a mask of the events that its cards react to, so most events skip a zone after one test. The mask may
// contain too much, but never too little.
#include "battle/model/card/battle_card_base.h"

namespace battle {
static TimingMask Timings(const BattleCardBase& card) {  // of both forms, because the card may evolve later
    TimingMask all = card.NormalSkills.Timings();
    return all |= card.EvolveSkills.Timings();
}
void CardZone::Add(BattleCardBase& card) {
    cards_.Add(card);
    ListenFor(Timings(card));
}
void CardZone::InsertAt(int at, BattleCardBase& card) {
    cards_.InsertAt(at, card);
    ListenFor(Timings(card));
}
void CardZone::Replace(int at, BattleCardBase& card) {
    cards_.At(at) = card;
    ListenFor(Timings(card));
}
void CardZone::Assign(const CardList& all) {
    Clear();
    for (auto& card : all) Add(card);
}
void CardZone::Relisten() {
    listening_ = {};
    for (auto& card : cards_) ListenFor(Timings(card));
}
BattleCardBase* CardZone::Find(int index) const {
    for (auto& card : cards_)
        if (card.Index == index) return &card;
    return nullptr;
}
}  // namespace battle
