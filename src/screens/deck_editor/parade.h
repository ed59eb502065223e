// The deck as a parade: its cards are in a row on a hill, and small folk of the deck's class carry them. Cheap cards are
// easy to carry, and expensive ones are heavy.
#pragma once
#include "game/cardlists/positioning.h"
#include "screens/cards/card_object.h"

namespace quivel {
// A row of cards whose height and tilt follow the hill, also while the row is scrolled. Each card is held a little
// differently.
class ParadeRow : public CardSelectListUI_Positioning {
public:
    int cardHeight = 0;  // these cards are higher than those of other lists
    void Stretch(CardObject&) const;
    engine::Vec3 GetPositionAtIndex(int idx) const override;
    void LateUpdate() override;
    void Fields(engine::Binder&) override;

private:
    float FromMiddle(float x) const;  // -1 and 1 are the edges of a 16:9 screen
    float drop = 0, tilt = 0;         // at these edges: how much lower the hill is, and its slope in degrees
    float lift = 0;                   // how much higher than usual cheap cards are held, and expensive ones lower
    float scrolled_ = 0;
};

// They walk in place: one under each card, and several under the hint of an empty deck.
class Carriers : public engine::Component {
public:
    static void Lift(CardObject& card, int classId);  // puts carriers of the class under the card
    void Dress(int classId);                          // without a card, they have an easy time
    void LateUpdate() override;
    void Fields(engine::Binder&) override;

private:
    void KeepPlace();
    engine::Ref<CardObject> card_;
    int classId_ = 0;
    int place_ = 0;  // of the card in its row
    float step = 0;  // how high they hop if they carry nothing
};
}  // namespace quivel
