// Positions of a page's cards, in the animation's units.
#pragma once
#include <vector>

#include "engine/core/values.h"

namespace quivel {
// The order in which things are drawn around the best card. Cards in the fan and in rows have 0.
enum StarOrder { BehindCards = -5, StarCard = 20, StarGiant = 21, StarValues = 22, CardsBelowStar = 23 };

struct CardPlace {
    engine::Vec3 position, angles;
};
inline constexpr float MiddleOfCards = 9600, EyeHeight = 92, EyeDepth = -2900;  // the camera while cards are shown
inline constexpr float HalfHeight = 0.625f;  // of what the camera sees on usual screens, for each unit of distance
inline constexpr engine::Vec3 StarPlace{MiddleOfCards + 725, 200, -1000};  // of a legend alone with its giant
inline constexpr float GiantPart = 0.69f;  // the size of both above the other cards, relative to when they are alone
std::vector<CardPlace> SetCardPosFirst(int cards);   // a fan, face down
std::vector<CardPlace> SetCardPosResult(int cards);  // rows, face up
enum class StarStage { Plain, Giant, Sea };          // what the best card has brought; the sea comes with a giant
// The best card in the upper middle, or with its giant, and the others below, face up: in an arc, or tossed by waves.
// size: below 1, everything is nearer to the middle, for narrow screens.
std::vector<CardPlace> PlacesBelowStar(int star, int cards, StarStage stage, float size = 1);
// Order as a fraction: 0 for the first card, 1 for the last.
inline float InTurn(int index, int cards) { return cards > 1 ? float(index) / float(cards - 1) : 0; }
}  // namespace quivel
