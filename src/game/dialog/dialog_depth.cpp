// The depth of a dialog relative to other dialogs, its back view and the screen.
#include <algorithm>

#include "dialog_base.h"
#include "game/global/places.h"

namespace quivel {
// SetPanelDepth also calls this by its name in a string, so a new name must be changed there too.
void DialogBase::backViewDepth() {
    if (auto* panel = BackViewPanel()) panel->depth = Panel().depth - 1;
}

// Layouts of content don't know the dialog's depth, so this puts all their panels in front of its window.
void DialogBase::LiftContent() {
    auto& own = Panel();
    std::vector<engine::Panel*> placed;
    // The window, scroll view, collider and back view are left out, as they are not content to be
    // lifted.
    for (auto* panel : gameObject().GetComponentsInChildren<engine::Panel>(true))
        if (panel != &own && panel != &scrollView->GetPanel() && panel != _colliderPanel.Get() &&
            !(backViewOriginal && panel->gameObject().IsChildOf(*backViewOriginal)))
            placed.push_back(panel);
    if (placed.empty()) return;
    int const lowest = (*std::ranges::min_element(placed, {}, &engine::Panel::depth))->depth;
    for (auto* panel : placed) {
        // Moves all by the same amount to keep their order: with the window at 10 and content at 0
        // and 3, the shift is 12, giving 12 and 15. The scroll view has 11. Once in front, the
        // content isn't moved again by further calls.
        if (lowest <= own.depth) panel->depth += own.depth + 2 - lowest;
        panel->sortingOrder = std::max(panel->sortingOrder, own.sortingOrder);
    }
}

// Content moves only if it would no longer be in front; after lowering the dialog it keeps its
// depth.
void DialogBase::SetPanelDepth(int depth, bool isSetBackViewDepthImmediately) {
    Panel().depth = depth;
    scrollView->GetPanel().depth = depth + 1;
    LiftContent();
    if (isSetBackViewDepthImmediately)
        backViewDepth();
    else
        Invoke("backViewDepth", 0.1f);
}

int DialogBase::GetMaxPanelDepth() const {
    int depth = Panel().depth;
    // The collider's panel is left out so that it doesn't push the next dialog higher than needed.
    for (auto* panel : gameObject().GetComponentsInChildren<engine::Panel>())
        if (panel != _colliderPanel.Get()) depth = std::max(depth, panel->depth);
    return depth;
}

void DialogBase::SetDepthAndSortingOrder(int depth, int sortingOrder) {
    SetPanelDepth(depth, true);
    SetPanelSortingOrder(sortingOrder);
}

// A tier is a least depth: a dialog already above it stays where it is.
void DialogBase::SetTier(DialogTier tier) { SetPanelDepth(std::max(int(tier), GetPanelDepth())); }
DialogTier DialogBase::Tier() const {
    using enum DialogTier;
    // Goes from the highest tier down, so the first match is the highest one reached.
    for (auto const tier : {Failure, Notice, Question})
        if (GetPanelDepth() >= int(tier)) return tier;
    return Ordinary;
}
// Raises this dialog above its open siblings of the same or a lower tier with the same sorting
// order. It never lowers it.
void DialogBase::CoverOthers() {
    auto* const place = gameObject().Parent();
    if (!place) return;
    int depth = GetPanelDepth();
    for (auto* object : place->Children()) {
        auto* const other = object->GetComponent<DialogBase>();
        if (!other || other == this || !other->IsOpen() || other->Tier() > Tier()) continue;
        bool const isSeen = object->ActiveSelf() || other->closeCardDetail;  // a card detail is open instead
        if (isSeen && other->Panel().sortingOrder == Panel().sortingOrder)
            depth = std::max(depth, other->GetMaxPanelDepth() + DELTA_PANEL_DEPTH);
    }
    if (depth > GetPanelDepth()) SetPanelDepth(depth, true);
}

void DialogBase::SetPanelSortingOrder(int order) {
    Panel().sortingOrder = order;
    if (auto* panel = scrollRect->gameObject().GetComponent<engine::Panel>()) panel->sortingOrder = order;
    // Raises content to the new order; content with a higher one keeps it.
    LiftContent();
    if (auto* panel = BackViewPanel()) panel->sortingOrder = order;
}

void DialogBase::SetLayer(std::string_view layerName) {
    int const layer = Global::LayerByName(layerName);
    if (layer < 0) return;
    // Kept for content that SetObj adds later.
    _layer = layer;
    gameObject().SetLayer(layer, true);
    if (backView) backView->SetLayer(layer, true);
}
}  // namespace quivel
