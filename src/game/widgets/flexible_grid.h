// Children of any size, one beside the other, in as many lines as they need.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace quivel {
class FlexibleGrid : public engine::Component {
public:
    enum class Order { Horizontal, Vertical };
    enum class PivotOption { NONE, CENTER };  // CENTER: the first one's middle is the grid's place
    engine::Vec2 _limitSize{0}, _padding{0};  // of a line; between neighbours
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
