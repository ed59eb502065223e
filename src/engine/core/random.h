// The program's general random numbers. Battles have their own generators.
#pragma once

namespace engine {
void SeedRandom(unsigned seed);
float RandomUnit();                    // 0 to 1, both included
int RandomRange(int from, int below);  // excludes the upper bound; returns `from` if the range is empty
float RandomRange(float from, float to);
}  // namespace engine
