// A window that is no dialog but stands among them: above those that are open, below later ones; the back key closes
// it.
#pragma once
#include <functional>

#include "engine/core/game_object.h"

namespace quivel {
class DialogBase;

class FrontWindow {
public:
    void Open(engine::GameObject& window, std::function<void()> close);
    void Close();
    void CloseByHand();  // for a moment nothing below it can be touched, as after dialogs

private:
    engine::Ref<DialogBase> place_;
};
}  // namespace quivel
