/*
 * Computes where the cards of a page stand: in a fan, in rows, or around the best card. The
 * functions return one place for each card, in the page's order, and leave the moving to the
 * caller.
 */
#include "screens/shop/opening/card_places.h"

#include <cmath>

#include "engine/tween/tween.h"

namespace quivel {
using engine::Ease;
using engine::Vec3;

std::vector<CardPlace> SetCardPosFirst(int cards) {
    std::vector<CardPlace> places;
    for (int i = 0; i < cards; ++i) {
        float const t = cards > 1 ? InTurn(i, cards) : 0.5f;
        // The curve is flat in the middle, so the height below becomes a parabola: 0 at both ends
        // of the fan, 250 in its middle.
        float const e = t < 0.5f ? Evaluate(Ease::OutQuad, 2 * t) / 2 : Evaluate(Ease::InQuad, 2 * t - 1) / 2 + 0.5f;
        places.push_back(
            {{MiddleOfCards - 2000 + 4000 * t, 250 - 500 * std::abs(e - 0.5f), -100 - 10 * i}, {0, -185, 10 * t - 5}});
    }
    return places;
}
std::vector<CardPlace> SetCardPosResult(int cards) {
    constexpr float width = 5000, height = 2800, top = 1400 + 220;
    std::vector<CardPlace> places;
    int const columns = cards <= 5 ? cards : (cards + 1) / 2;
    for (int i = 0; i < cards; ++i) {
        int const rows = (cards + columns - 1) / columns, rest = cards % columns;
        // An incomplete last row spreads over the full width: 7 cards make a row of 4 and a row of
        // 3, each of these 5000 / 3 wide. If rest is 0, no index reaches the first case, so
        // nothing is divided by 0.
        float const each = width / float(i >= cards - rest ? rest : columns), row = height / float(rows);
        places.push_back({{MiddleOfCards - width / 2 + each * (float(i % columns) + 0.5f),
                           top - row * (float(i / columns) + 0.5f), -100},
                          {0, 0, 0}});
    }
    return places;
}

// The upper edge of the screen stays where it is while the legend and its giant become smaller.
static Vec3 PlaceWithGiant() {
    // The edge is 0.625 * 1900 = 1187.5 above the eye, and the height of 108 becomes about 443
    // with GiantPart.
    float const edge = HalfHeight * (StarPlace.z - EyeDepth);
    return {MiddleOfCards + (StarPlace.x - MiddleOfCards) * GiantPart,
            EyeHeight + std::lerp(edge, StarPlace.y - EyeHeight, GiantPart), StarPlace.z};
}
static constexpr float LowestRow = -965, RowDepth = -250;
static CardPlace InArc(float fromMiddle) {
    constexpr float distance = 635, rise = 11, lean = 1.5f;
    return {{MiddleOfCards + distance * fromMiddle, LowestRow + rise * fromMiddle * fromMiddle, RowDepth},
            {0, 0, lean * fromMiddle}};
}
std::vector<CardPlace> PlacesBelowStar(int star, int cards, StarStage stage, float size) {
    std::vector<CardPlace> places;
    int const others = cards - 1;
    for (int i = 0; i < others; ++i) {
        float const fromMiddle = float(i) - float(others - 1) / 2;
        places.push_back(InArc(fromMiddle));
    }
    // Inserted at its own index, so that places and cards still match. star must be below cards.
    places.insert(places.begin() + star,
                  {stage == StarStage::Plain ? Vec3(MiddleOfCards, 750, RowDepth) : PlaceWithGiant(), {0, 0, 0}});
    // Depth stays as it is, so the layout shrinks evenly around the middle of the view.
    for (auto& [position, angles] : places) {
        position.x = MiddleOfCards + (position.x - MiddleOfCards) * size;
        position.y = EyeHeight + (position.y - EyeHeight) * size;
    }
    return places;
}
}  // namespace quivel
