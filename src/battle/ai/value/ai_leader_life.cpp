#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// What the life point between `life` and the one below it is worth: the more, the fewer there are.
static float ValueOfPoint(int life) {
    static constexpr float From20To1[] = {0.55f,  0.627f, 0.704f, 0.781f, 0.858f, 0.935f, 1.012f,
                                          1.088f, 1.165f, 1.242f, 1.319f, 1.396f, 1.473f, 1.55f,
                                          1.627f, 1.704f, 1.781f, 1.858f, 1.935f};
    return life > 20 ? 0.5f : From20To1[20 - std::max(life, 2)];
}
float EvaluateLeaderLife(int currentLife, int defaultLife, bool isAllyLeader, bool isAllyOwner) {
    float const owner = isAllyOwner ? 1.f : -1.f, leader = isAllyLeader ? 1.f : -1.f;
    if (currentLife < 1) return owner * ((isAllyLeader ? -10000.f : 1000.f) + leader * 10.f * float(currentLife));
    float sum = 0;
    for (int life = defaultLife; life > currentLife; --life) sum -= ValueOfPoint(life);
    for (int life = defaultLife; life < currentLife; ++life) sum += ValueOfPoint(life + 1);
    return owner * leader * sum;
}
}  // namespace battle::ai
