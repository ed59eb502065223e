#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// The value of one life point, for lives up to 20. The fewer points are left, the more each is worth.
static float ValueOfPoint(int life) {
    static constexpr float From20To1[] = {0.55f,  0.627f, 0.704f, 0.781f, 0.858f, 0.935f, 1.012f,
                                          1.088f, 1.165f, 1.242f, 1.319f, 1.396f, 1.473f, 1.55f,
                                          1.627f, 1.704f, 1.781f, 1.858f, 1.935f};
    return From20To1[20 - std::max(life, 2)];
}
float EvaluateLeaderLife(int currentLife, int defaultLife, bool isAllyLeader, bool isAllyOwner) {
    float const owner = isAllyOwner ? 1.f : -1.f, leader = isAllyLeader ? 1.f : -1.f;
    if (currentLife < 1) return owner * ((isAllyLeader ? -10000.f : 1000.f) + leader * 10.f * float(currentLife));
    int const low = std::min(currentLife, defaultLife), high = std::max(currentLife, defaultLife);
    float sum = 0.5f * float(std::max(0, high - std::max(low, 20)));
    for (int life = std::min(high, 20); life > low; --life) sum += ValueOfPoint(life);
    return owner * leader * (currentLife < defaultLife ? -sum : sum);
}
}  // namespace battle::ai
