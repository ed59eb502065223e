#include "screens/shop/shared/shop_drumroll.h"

#include "game/ui/ui_manager.h"

namespace quivel {
void ShopDrumrollScrollItem::Show(const DrumrollItem& item) {
    logo->mainTexture = item.LogoImage;
    nameLabel->text = item.name;
    _objNewMark->SetActive(item.IsNew);
    _objPrerelease->SetActive(item.IsPrerelease);
    _objBadge->SetActive(item.hasBadge);
    if (item.isGrey) UIManager::SetObjectToGrey(gameObject(), true);
}
void ShopDrumrollScrollItem::Fields(engine::Binder& b) {
    b("logo", logo), b("nameLabel", nameLabel);
    b("newMark", _objNewMark), b("prereleaseMark", _objPrerelease), b("badge", _objBadge);
}

void ShowShelf(DrumrollScrollManager& drum, std::vector<DrumrollItem> items, int index,
               DrumrollScrollManager::Select select, std::function<void()> onShown) {
    auto const fill = [&](int i, engine::GameObject& item) {
        item.NeedComponent<ShopDrumrollScrollItem>().Show(items[std::size_t(i)]);
    };
    drum.Show(int(items.size()), fill, index, std::move(select), std::move(onShown));
}
}  // namespace quivel
