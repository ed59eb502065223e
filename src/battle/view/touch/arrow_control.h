// The arrow that the player draws: a curved row of marks from a card to the arrow head under the finger.
#pragma once
#include <optional>
#include <vector>

#include "engine/core/game_object.h"

namespace battle {
class ArrowControl : public engine::Component {  // the object "Arrow" on the table
public:
    using Object = engine::Ref<engine::GameObject>;
    void Fields(engine::Binder&) override;
    void Start() override;
    void LateUpdate() override;
    void OnDisable() override { isOn = false; }  // hiding the object ends the arrow

    // The curve rises above its start. If isTargettingEnemy is false, it rises above its end.
    void ShowArrow(engine::GameObject& from, engine::GameObject& to, bool isTargettingEnemy);
    void ShowArrow(engine::Vec3 from, engine::GameObject& to, bool isTargettingEnemy);
    void HideArrow();
    bool IsOn() const { return isOn; }

    Object ArrowHead, ArrowEfc;  // the head, and one mark of the curve
    int DivideCnt = 10;          // number of marks and of points on the curve
    bool isEvo = false;          // marks move five times as fast

private:
    void SetArrowLine(float dt);
    std::vector<Object> ArrowEfcList;
    std::vector<int> ArrowTarList;  // for each mark, the point that it moves to
    Object FromObj, ToObj;
    std::optional<engine::Vec3> fromPoint_;  // used instead of FromObj
    bool isOn = false, _isTargettingEnemy = false;
    float ChangeTime = 0;  // seconds until the marks move on to the next point
};
}  // namespace battle
