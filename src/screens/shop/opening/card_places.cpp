#include "screens/shop/opening/card_places.h"

#include <cmath>

#include "engine/tween/tween.h"

namespace quivel {
using engine::Ease;

std::vector<CardPlace> SetCardPosFirst(int cards) {
    std::vector<CardPlace> places;
    for (int i = 0; i < cards; ++i) {
        float const t = cards > 1 ? InTurn(i, cards) : 0.5f;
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
        float const each = width / float(i >= cards - rest ? rest : columns), row = height / float(rows);
        places.push_back({{MiddleOfCards - width / 2 + each * (float(i % columns) + 0.5f),
                           top - row * (float(i / columns) + 0.5f), -100},
                          {0, 0, 0}});
    }
    return places;
}

// The places on one side of the best card, from the left. way: -1 for the left side, 1 for the right one.
static void AddSide(std::vector<CardPlace>& places, float way, int cards, bool isOneRow) {
    constexpr float side = 1850, lower = -505, rowHeight = 1330, middle = 120, depth = -250;
    int const above = isOneRow ? 0 : cards / 2, below = cards - above;
    auto const addRow = [&](int count, float y) {
        float const distance = count > 2 ? 695 : 880;  // between neighbours
        for (int i = 0; i < count; ++i) {
            float const x = way * side + distance * (float(i) - float(count - 1) / 2);
            float const outwards = std::abs(x) / side;  // cards are higher and lean more, the farther out they are
            places.push_back({{MiddleOfCards + x, y + 200 * (outwards - 1), depth}, {0, 0, -way * 3 * outwards}});
        }
    };
    addRow(above, lower + rowHeight);
    addRow(below, above || isOneRow ? lower : middle);
}
std::vector<CardPlace> PlacesAround(int best, int cards, bool hasGiant, float size) {
    std::vector<CardPlace> places;
    int const others = cards - 1;
    AddSide(places, -1, others / 2, hasGiant);
    AddSide(places, 1, others - others / 2, false);
    places.insert(places.begin() + best, {{MiddleOfCards, 490, -260}, {0, 0, 0}});
    for (auto& [position, angles] : places) {
        position.x = MiddleOfCards + (position.x - MiddleOfCards) * size;
        position.y = EyeHeight + (position.y - EyeHeight) * size;
    }
    return places;
}
}  // namespace quivel
