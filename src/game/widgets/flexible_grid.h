// Arranges children of any size side by side, in as many lines as necessary.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace quivel {
class FlexibleGrid : public engine::Component {
public:
    enum class Order { Horizontal, Vertical };
    enum class PivotOption { NONE, CENTER };  // CENTER: the middle of the first child is at the grid's position
    engine::Vec2 _limitSize{0}, _padding{0};  // maximum length of a line; distance between neighbours
    bool _hideInactive = true, _reversel = false;
    Order _order = Order::Horizontal;
    PivotOption _horizonPivotOption = PivotOption::NONE;

    std::vector<engine::GameObject*> GetChildList() const;
    void Reposition();
    void Start() override {
        if (!_repositionCalled) Reposition();
    }
    void Fields(engine::Binder&) override;

private:
    bool _repositionCalled = false;
};
}  // namespace quivel
