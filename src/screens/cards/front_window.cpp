/*
 * Raises all panels of a window by the same amount, then enters it with the dialog manager, whose
 * entry is kept in place_. Both ways of closing let go of that entry: Close destroys it at once,
 * while CloseByHand lets it close like a dialog.
 */
#include "screens/cards/front_window.h"

#include <algorithm>
#include <utility>

#include "game/dialog/dialog_manager.h"
#include "game/ui/ui_host.h"
#include "screens/quests/quest_page.h"

namespace quivel {
void FrontWindow::Open(engine::GameObject& window, std::function<void()> close) {
    auto& host = UiHost::Get();
    int above = 0;
    for (auto* panel : host.GetLayer(UiHost::Layer::Front).GetComponentsInChildren<engine::Panel>())
        if (!panel->gameObject().IsChildOf(window) && panel->depth < int(DialogTier::Question))
            above = std::max(above, panel->depth);
    auto const own = window.GetComponentsInChildren<engine::Panel>(true);
    if (own.empty()) return;
    // If the highest panel in front is at 40 and the window's lowest at 5, the lift is 35 plus the
    // delta. The window's own panels keep their distances.
    int const lift =
        above + DialogBase::DELTA_PANEL_DEPTH - (*std::ranges::min_element(own, {}, &engine::Panel::depth))->depth;
    int top = 0;
    for (auto* panel : own) top = std::max(top, panel->depth += lift);
    auto* const dialogs = dynamic_cast<DialogManager*>(&host.Dialogs());
    if (!dialogs) return;
    place_ = dialogs->CreateDialogBaseOpenCardDetail(window, std::move(close));
    place_->SetPanelDepth(top, true);
    if (host.GetCurrentScene() == ViewScene::QuestSelectionPage) ColourPaper(window);  // its buttons are white there
}
void FrontWindow::CloseByHand() {
    // place_ is emptied first, so a Close that runs during CloseSoon finds nothing to destroy.
    if (auto* const place = std::exchange(place_, nullptr).Get()) {
        place->SetDisp(true);  // also shows the back view, which blocks touches until it has closed
        place->CloseSoon();
    }
}
void FrontWindow::Close() {
    if (auto* const place = place_.Get()) place->gameObject().Destroy();
    place_ = nullptr;
}
}  // namespace quivel
