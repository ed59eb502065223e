#include "screens/shop/shared/ways_to_pay.h"

#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/open_crystal_shop.h"
#include "screens/shop/shared/loot_boxes.h"

namespace quivel {
const WayToPay& WayToPay::Of(const Price& price) {
    using enum UserGoods::Type;
    using It = quivel::Item::Type;
    constexpr It none{};
    static constexpr const char *blue = "btn_common_02_m", *gold = "btn_common_03_m", *grey = "btn_common_01_m";
    static constexpr WayToPay rows[] = {
        {Crystal, none, blue, "Common_0201", "Shop_0091", "Shop_0112", "Shop_0058", "Shop_0064"},
        {Rupy, none, gold, "Common_0115", "Shop_0090", "Shop_0113", "Shop_0059", "Shop_0065"},
        {Item, It::TwoPickTicket, grey, "Mail_0037", "Shop_0042", "Shop_0189", "Shop_0057", "Shop_0063"},
        {Item, It::Orb, grey, "Common_0158", "Shop_0133"},
        {Item, It::OrbPiece, grey, "Common_0159", "Shop_0140"},
        {RedEther, none, grey, "Common_0205", "Shop_0134"},
        {SpotCardPoint, none, grey, "Common_0161", "Shop_0151"},
        // for all other tickets
        {Item, none, grey, "Common_0114", "Shop_0042", "Shop_0189", "Shop_0057", "Shop_0063"},
    };
    auto const item = price.type == Item ? quivel::Item::GetItemType(int(Item), price.id) : none;
    for (auto const& row : rows)
        if (row.type == price.type && (row.item == item || row.item == none)) return row;
    return rows[std::size(rows) - 1];
}

static void TellOfTooFewCrystals(const std::function<void()>& onLeave) {
    DialogSpec dialog{.title = Text("Shop_0092"), .text = Text("Shop_0013"), .isWrapText = true};
    if (IsCrystalShopThere()) {
        dialog.layout = DialogButtonLayout::BlueBtn_CancelBtn;
        dialog.button1 = Text("Shop_0082");
        dialog.onPushButton1 = [onLeave] {
            OpenCrystalShop({.isPlaySe = false});
            if (onLeave) onLeave();
        };
    }
    UiHost::Get().OpenDialog(dialog);
}
bool CanPay(const Price& price, PlayerStaticData::LootBoxType lootBox, const std::function<void()>& onLeave) {
    bool const isCrystal = price.type == UserGoods::Type::Crystal;
    if (isCrystal && lootBox != PlayerStaticData::LootBoxType::MAX && PlayerStaticData::IsLootBoxRegulation(lootBox)) {
        CreateLootBoxRegulationDialog(lootBox);
        return false;
    }
    if (price.IsAffordable()) return true;
    if (isCrystal) TellOfTooFewCrystals(onLeave);
    return false;
}
}  // namespace quivel
