// An input for the nine digits of a player ID or guild ID. Its button is enabled once they are complete.
#pragma once
#include "game/ui/small_widgets.h"

namespace quivel {
class IdField : public engine::Component {
public:
    void Begin(std::function<void(int id)> search);  // clears the input
    void Fields(engine::Binder& b) override { b("input", input_), b("searchButton", button_); }

private:
    engine::Ref<UIInputQuivel> input_;
    engine::Ref<engine::Button> button_;
};
}  // namespace quivel
