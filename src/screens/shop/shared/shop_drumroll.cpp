#include "screens/shop/shared/shop_drumroll.h"

#include <algorithm>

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
GachaLayoutEffect::Objects ShopDrumrollScrollItem::Marks() const {
    GachaLayoutEffect::Objects marks;
    for (auto const& mark : {_objNewMark, _objPrerelease})
        if (mark->ActiveSelf()) marks.push_back(mark);
    return marks;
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
    auto* const sparks = drum.gameObject().GetComponentInChildren<GachaLayoutEffect>(true);
    if (!sparks) return;
    GachaLayoutEffect::Objects marks;
    for (int i = 0; i < int(items.size()); ++i)
        std::ranges::copy(drum.Item(i).NeedComponent<ShopDrumrollScrollItem>().Marks(), std::back_inserter(marks));
    sparks->Setup("cmn_shop_icon_1", std::move(marks));
}
}  // namespace quivel
