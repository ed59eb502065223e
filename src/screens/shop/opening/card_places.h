// Positions of a page's cards, in the animation's units.
#pragma once
#include <vector>

#include "engine/core/values.h"

namespace quivel {
// The order in which things are drawn while a legend is alone with its giant. Cards in the fan and in rows have 0.
enum StarOrder { BehindCards = -5, GiantBehindCards = -4, StarCard = 20, GiantBeforeCard = 21, StarValues = 22 };

struct CardPlace {
    engine::Vec3 position, angles;
};
inline constexpr float MiddleOfCards = 9600, EyeHeight = 92;  // where the camera is while cards are shown
inline constexpr float UsualShape = 16 / 9.f;                 // of screens
std::vector<CardPlace> SetCardPosFirst(int cards);            // a fan, face down
std::vector<CardPlace> SetCardPosResult(int cards);           // rows, face up
// The best card in the middle, the others on both sides of it, face up. hasGiant: there is room above those on the left.
// size: below 1, everything is nearer to the middle, for narrow screens.
std::vector<CardPlace> PlacesAround(int best, int cards, bool hasGiant, float size = 1);
// Order as a fraction: 0 for the first card, 1 for the last.
inline float InTurn(int index, int cards) { return cards > 1 ? float(index) / float(cards - 1) : 0; }
}  // namespace quivel
