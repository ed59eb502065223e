// A window that is stacked like a dialog but isn't one. It lies above all open dialogs and below later ones. The back
// key closes it.
#pragma once
#include <functional>

#include "engine/core/game_object.h"

namespace quivel {
class DialogBase;

class FrontWindow {
public:
    void Open(engine::GameObject& window, std::function<void()> close);
    void Close();
    void CloseByHand();  // also blocks touches below it for a moment, as closing a dialog does

private:
    engine::Ref<DialogBase> place_;
};
}  // namespace quivel
