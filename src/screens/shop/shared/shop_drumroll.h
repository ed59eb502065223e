// The shelf of a shop: a wheel with logos and marks. The product in the middle is selected.
#pragma once
#include "game/widgets/drumroll_scroll.h"
#include "screens/shop/shared/layout_effect.h"

namespace quivel {
struct DrumrollItem {
    engine::Ref<engine::Texture> LogoImage;
    std::string name = {};  // shown below the logo
    bool IsNew = false, IsPrerelease = false, hasBadge = false, isGrey = false;
};
// drum: its items must be ShopDrumrollScrollItems. If it has a GachaLayoutEffect, marks sparkle.
void ShowShelf(DrumrollScrollManager& drum, std::vector<DrumrollItem>, int index, DrumrollScrollManager::Select select,
               std::function<void()> onShown = {});

class ShopDrumrollScrollItem : public engine::Component {
public:
    void Show(const DrumrollItem&);
    GachaLayoutEffect::Objects Marks() const;  // visible marks only
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> logo;
    engine::Ref<engine::Label> nameLabel;
    engine::Ref<engine::GameObject> _objNewMark, _objPrerelease, _objBadge;
};
}  // namespace quivel
