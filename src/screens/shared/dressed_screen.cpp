/*
 * Gives a screen its own sprite atlas and footer label colours, and takes both back. Undressing
 * only disables the overwriter, so a later dressing finds the same component and initialises it
 * again with the new atlas.
 */
#include "screens/shared/dressed_screen.h"

#include "game/ui/ui_manager.h"
#include "game/widgets/parameter_overwriters.h"
#include "screens/home/footer.h"

namespace quivel {
// Null if the footer is missing or of another type; both callers then leave the colours alone.
static Footer* ShownFooter() { return dynamic_cast<Footer*>(UIBase::Ui().Footer()); }

void DressScreen(engine::GameObject& screen, engine::Atlas& atlas, FooterColors colors) {
    auto* const worn = screen.GetComponent<UISpriteAtlasOverwriter>();
    auto& overwriter = worn ? *worn : screen.AddComponent<UISpriteAtlasOverwriter>();
    auto& host = UiHost::Get();
    overwriter.Init(atlas, {{screen}, {host.GetLayer(UiHost::Layer::Front)}, {host.GetLayer(UiHost::Layer::System)}});
    overwriter.SetEnabled(true);
    if (auto* const footer = ShownFooter())
        footer->OverwriteLabelColors(colors.gradientTop, colors.gradientBottom, colors.outline);
}
void UndressScreen(engine::GameObject& screen) {
    if (auto* const worn = screen.GetComponent<UISpriteAtlasOverwriter>()) worn->SetEnabled(false);
    if (auto* const footer = ShownFooter()) footer->CancelOverwriteLabelColors();
}
}  // namespace quivel
