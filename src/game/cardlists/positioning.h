// Cards on a lattice: line by line, each gliding to its place whenever that changes.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace quivel {
class CardSelectListUI_Positioning : public engine::Component {
public:
    engine::Vec3 lineDirection{0, -1, 0}, breakDirection{1, 0, 0};
    float lineWidth = 170, breakWidth = 130;  // between neighbours, and from one line to the next
    int breakNum = 2;                         // on a line; 0: all
    float speed = 0.2f;                       // of the way that is left, in a sixtieth of a second

    void SetOffset(engine::Vec3 offset) { offset_ = offset, StartAnim(); }  // where the first one stands
    void Change(std::vector<engine::Ref<engine::GameObject>> cards) { cards_ = std::move(cards), StartAnim(); }
    void Add(const std::vector<engine::Ref<engine::GameObject>>& cards);  // new ones between those that are there
    void Clear() { cards_.clear(); }
    const std::vector<engine::Ref<engine::GameObject>>& Cards() const { return cards_; }
    engine::Vec3 GetPositionAtIndex(int idx) const;
    bool IsMoving() const { return progress_ < 0.95f; }
    void StartAnim() { progress_ = 0; }
    void Immediate() { Move(1); }
    void LateUpdate() override;

private:
    void Move(float part);
    std::vector<engine::Ref<engine::GameObject>> cards_;
    engine::Vec3 offset_{0};
    float progress_ = 0;
};
}  // namespace quivel
