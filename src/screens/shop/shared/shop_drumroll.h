// The shelf of a shop: a column of logos with marks, the middle one of which is on sale.
#pragma once
#include "game/widgets/drumroll_scroll.h"
#include "screens/shop/shared/layout_effect.h"

namespace quivel {
struct DrumrollItem {
    engine::Ref<engine::Texture> LogoImage;
    std::string name = {};  // below it
    bool IsNew = false, IsPrerelease = false, hasBadge = false, isGrey = false;
};
// drum: a layout whose items are a ShopDrumrollScrollItem. Marks sparkle if it has a GachaLayoutEffect.
void ShowShelf(DrumrollScrollManager& drum, std::vector<DrumrollItem>, int index, DrumrollScrollManager::Select select,
               std::function<void()> onShown = {});

class ShopDrumrollScrollItem : public engine::Component {
public:
    void Show(const DrumrollItem&);
    GachaLayoutEffect::Objects Marks() const;  // those that are to be seen
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> logo;
    engine::Ref<engine::Label> nameLabel;
    engine::Ref<engine::GameObject> _objNewMark, _objPrerelease, _objBadge;
};
}  // namespace quivel
