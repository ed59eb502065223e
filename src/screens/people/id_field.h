// A field for the nine digits of a player or a guild, and a button that can be pressed once they are there.
#pragma once
#include "game/ui/small_widgets.h"

namespace quivel {
class IdField : public engine::Component {
public:
    void Begin(std::function<void(int id)> search);  // empty
    void Fields(engine::Binder& b) override { b("input", input_), b("searchButton", button_); }

private:
    engine::Ref<UIInputQuivel> input_;
    engine::Ref<engine::Button> button_;
};
}  // namespace quivel
