/*
 * Plays a sound and runs the subclass's action on a tap, and shows a button as grey or closed for
 * maintenance each time it is enabled.
 */
#include "screens/home/transition_button.h"

#include <algorithm>

#include "game/ui/ui_manager.h"
#include "net/requests/data.h"
#include "screens/home/tabs/card_panel.h"

namespace quivel {
void MyPageTransitionButton::Awake() {
    gameObject().NeedComponent<engine::Button>().onClick.Set([this] {
        UiHost::Get().PlaySe(_buttonClickSe);
        ButtonClickCallback();
    });
}
void MyPageTransitionButton::CheckMaintenance() {
    // Comes first: a button that isn't offered is greyed, and its maintenance isn't checked.
    if (!IsOffered()) return UIManager::SetObjectToGrey(gameObject(), true);
    // With an empty list the result is false, so such a button is never closed.
    bool const isClosed = std::ranges::any_of(_maintenanceTypeList, Data::IsMaintenance);
    CardPanelMaintenancePlate::SetMaintenanceVisible(isClosed, gameObject().NeedComponent<engine::Button>(),
                                                     _maintenancePlate, _maintenancePlateDepth);
}
}  // namespace quivel
