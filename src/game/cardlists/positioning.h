// Arranges cards in lines. When this changes, the cards glide to their new places.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace quivel {
class CardSelectListUI_Positioning : public engine::Component {
public:
    engine::Vec3 lineDirection{0, -1, 0}, breakDirection{1, 0, 0};
    float lineWidth = 170, breakWidth = 130;  // distance between neighbours, and between lines
    int breakNum = 2;                         // cards in a line; 0: all
    float speed = 0.2f;                       // part of the remaining distance that a card moves in 1/60 s

    void SetOffset(engine::Vec3 offset) { offset_ = offset, StartAnim(); }  // position of the first card
    void Change(std::vector<engine::Ref<engine::GameObject>> cards) { cards_ = std::move(cards), StartAnim(); }
    // inserts the new cards between the existing ones
    void Add(const std::vector<engine::Ref<engine::GameObject>>& cards);
    void Clear() { cards_.clear(); }
    const std::vector<engine::Ref<engine::GameObject>>& Cards() const { return cards_; }
    virtual engine::Vec3 GetPositionAtIndex(int idx) const;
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
