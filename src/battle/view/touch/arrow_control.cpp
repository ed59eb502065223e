#include "battle/view/touch/arrow_control.h"

#include <algorithm>
#include <numeric>

#include "engine/core/world.h"
#include "game/effects/motion_utils.h"

namespace battle {
using engine::Vec3;

void ArrowControl::Fields(engine::Binder& b) {
    b("ArrowEfc", ArrowEfc);
    b.Optional("ArrowHead", ArrowHead);
    b("DivideCnt", DivideCnt), b("isEvo", isEvo);
}
void ArrowControl::Start() {
    if (!ArrowEfcList.empty() || !ArrowEfc) return;
    ArrowEfcList.push_back(ArrowEfc);
    while (int(ArrowEfcList.size()) < DivideCnt) ArrowEfcList.push_back(engine::Instantiate(*ArrowEfc, &gameObject()));
    ArrowTarList.resize(ArrowEfcList.size());
    std::iota(ArrowTarList.begin(), ArrowTarList.end(), 0);
}
void ArrowControl::ShowArrow(engine::GameObject& from, engine::GameObject& to, bool isTargettingEnemy) {
    FromObj = from;
    ShowArrow(from.Position(), to, isTargettingEnemy);
    fromPoint_.reset();  // the arrow follows the object, not its position at the start
}
void ArrowControl::ShowArrow(Vec3 from, engine::GameObject& to, bool isTargettingEnemy) {
    fromPoint_ = from;
    ToObj = to;
    _isTargettingEnemy = isTargettingEnemy;
    gameObject().SetActive(true);
    to.SetActive(true);
    Start();
    isOn = true;
    SetArrowLine(0);
}
void ArrowControl::HideArrow() {
    isOn = false;
    for (auto& mark : ArrowEfcList)
        if (mark) mark->SetActive(false);
    if (ToObj) ToObj->SetActive(false);
    gameObject().SetActive(false);
}
void ArrowControl::LateUpdate() {
    if (!isOn) return;
    if ((!FromObj && !fromPoint_) || !ToObj) return HideArrow();  // the card was destroyed
    SetArrowLine(engine::World::Get().clock().deltaTime);
}
void ArrowControl::SetArrowLine(float dt) {
    ChangeTime -= isEvo ? 5 * dt : dt;
    if (ChangeTime <= 0) {
        ChangeTime = 1;
        std::rotate(ArrowTarList.begin(), ArrowTarList.begin() + 1, ArrowTarList.end());
    }
    Vec3 const from = fromPoint_ ? *fromPoint_ : FromObj->Position(), to = ToObj->Position();
    if (ArrowHead) ArrowHead->SetPosition(to);
    static constexpr float highest = 500;  // otherwise long arrows would leave the screen
    float const height = std::min(glm::length(to - from), highest);
    Vec3 const top = (_isTargettingEnemy ? from : to) + Vec3(0, 0.5f * height, -height);
    auto const curve = quivel::MotionUtils::GetBezierQuad(from, top, to, int(ArrowEfcList.size()));
    for (std::size_t i = 0; i < ArrowEfcList.size(); ++i) {
        auto& mark = *ArrowEfcList[i];
        auto const goal = std::size_t(ArrowTarList[i]);
        mark.SetActive(goal > 0);
        Vec3 const before = curve[goal ? goal - 1 : 0];
        mark.SetPosition(before + (curve[goal] - before) * (1 - ChangeTime));
    }
}
}  // namespace battle
