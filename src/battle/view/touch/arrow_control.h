// The arrow that the player draws: a curved row of marks from a card to the head under his finger.
// Bodies: arrow_control.cpp.
#pragma once
#include <optional>
#include <vector>

#include "engine/core/game_object.h"

namespace battle {
class ArrowControl : public engine::Component {  // "Arrow" of the table
public:
    using Object = engine::Ref<engine::GameObject>;
    void Fields(engine::Binder&) override;
    void Start() override;
    void LateUpdate() override;
    void OnDisable() override { isOn = false; }  // whoever hides it has ended it

    // The line leaves the table where it begins, or, for an arrow that targets no enemy, where it ends.
    void ShowArrow(engine::GameObject& from, engine::GameObject& to, bool isTargettingEnemy);
    void ShowArrow(engine::Vec3 from, engine::GameObject& to, bool isTargettingEnemy);
    void HideArrow();
    bool IsOn() const { return isOn; }

    Object ArrowHead, ArrowEfc;  // what lies at the target, and one mark of the line
    int DivideCnt = 10;          // marks, and points of the curve
    bool isEvo = false;          // the marks run five times as fast

private:
    void SetArrowLine(float dt);
    std::vector<Object> ArrowEfcList;
    std::vector<int> ArrowTarList;  // for each mark, the point that it is heading for
    Object FromObj, ToObj;
    std::optional<engine::Vec3> fromPoint_;  // in place of an object
    bool isOn = false, _isTargettingEnemy = false;
    float ChangeTime = 0;  // until each mark heads for the next point
};
}  // namespace battle
