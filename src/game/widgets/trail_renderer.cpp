/*
 * Draws a curve through the recent positions of an object and drops its points when their time is
 * over. Update adds points at the front and removes old ones at the back, so posList and timeList
 * must keep the same length and order.
 */
#include "game/widgets/trail_renderer.h"

#include <algorithm>

#include "engine/core/world.h"
#include "game/effects/motion_utils.h"

namespace quivel {
using engine::Vec3;

static bool IsSame(Vec3 a, Vec3 b) { return glm::distance(a, b) < 1e-5f; }

void TrailRendererCustom::Start() {
    auto& line = gameObject().NeedComponent<engine::LineRenderer>();
    line.startWidth = startWidth, line.endWidth = endWidth;
    line.startColor = startColor, line.endColor = endColor;
    line.positions.clear();
    lineObj = line;
}
void TrailRendererCustom::ResetPosition() {
    posList.clear(), timeList.clear();
    if (lineObj) Redraw();
    // Four equal positions count as rest, so no line is drawn across the jump.
    posPrevList.fill(gameObject().Position());
}

// The line ends at the object's position one frame ago, because a smooth curve also needs the next position.
void TrailRendererCustom::Update() {
    std::rotate(posPrevList.begin(), posPrevList.end() - 1, posPrevList.end());
    posPrevList[0] = gameObject().Position();
    auto const [p0, p1, p2, p3] = posPrevList;
    maxDist = std::max(maxDist, glm::distance(p0, p1));
    // The first frame of a movement only sets isActive and returns. This skips, for example, the
    // step from the initial zeros to the object's real position.
    if (IsSame(p1, p2) && IsSame(p2, p3))
        isActive = false;
    else if (!std::exchange(isActive, true))
        return;
    if (!IsSame(p1, p2)) {
        // The longest step so far gets 52 points, half of it 27. maxDist isn't zero here, because
        // it already includes this distance from the frame before.
        int const count = int(glm::distance(p1, p2) / maxDist * 50) + 2;
        auto const way = MotionUtils::GetBezierCubic(p2, p2 + (p2 - p3) * 0.1f, p1 + (p1 - p0) * 0.1f, p1, count);
        // Inserts the curve reversed and without its first point p2, where the previous piece
        // ended.
        posList.insert(posList.begin(), way.rbegin(), way.rend() - 1);
        timeList.insert(timeList.begin(), way.size() - 1, time);
    }
    float const passed = engine::World::Get().clock().deltaTime;
    auto const isOver = [passed](float& left) { return (left -= passed) < 0; };
    // The newest points come first, so everything behind the first expired point has expired too.
    timeList.erase(std::ranges::find_if(timeList, isOver), timeList.end());
    posList.resize(timeList.size());
    Redraw();
}
void TrailRendererCustom::Fields(engine::Binder& b) {
    b("time", time), b("startWidth", startWidth), b("endWidth", endWidth);
    b("startColor", startColor), b("endColor", endColor);
}
}  // namespace quivel
