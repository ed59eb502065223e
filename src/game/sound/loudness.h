// What the volumes of the settings mean for the mixer.
#pragma once
#include <algorithm>
#include <cmath>

namespace quivel {
// volume: 0 to 1. Each tenth sounds equally much louder, and the lowest can be heard.
inline float Loudness(float volume) {
    constexpr float decibels = 15, lowestStep = 0.1f;
    if (volume <= 0) return 0;
    float const loud = std::pow(10.0f, decibels / 20 * (std::max(volume, lowestStep) - 1));
    return volume < lowestStep ? loud * std::sqrt(volume / lowestStep) : loud;  // so that fades end in silence
}
}  // namespace quivel
