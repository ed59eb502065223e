// The program's general random source. Battles have generators of their own.
#pragma once

namespace engine {
void SeedRandom(unsigned seed);
float RandomUnit();                    // 0 to 1, both possible
int RandomRange(int from, int below);  // the upper bound excluded; from if there is nothing between
float RandomRange(float from, float to);
}  // namespace engine
