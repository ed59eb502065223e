#include "screens/shop/shared/loot_boxes.h"

#include <algorithm>

#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using LootBox = PlayerStaticData::LootBoxType;
void CreateLootBoxRegulationDialog(LootBox type) {
    struct Row {
        const char *title, *text;
    };
    static constexpr Row rows[] = {{"Dia_LootBox_002_Title", "Dia_LootBox_002_Body"},
                                   {"Dia_LootBox_003_Title", "Dia_LootBox_003_Body"},
                                   {"Dia_LootBox_Sealed_Title", "Dia_LootBox_Sealed_Body"},
                                   {"Dia_LootBox_004_Title", "Dia_LootBox_004_Body"},
                                   {"Dia_LootBox_Competition_Title", "Dia_LootBox_Competition_Body"},
                                   {"Dia_LootBox_005_Title", "Dia_LootBox_005_Body"}};
    static_assert(std::size(rows) == std::size_t(LootBox::MAX));
    if (type < LootBox::GACHA || type >= LootBox::MAX) return;
    auto const& [title, text] = rows[std::size_t(type)];
    UiHost::Get().OpenDialog({.title = Text(title), .text = Text(text), .tier = DialogTier::Notice});
}

void CreatePurchaseNotificationLootBoxDialog(std::string titleLabel, const std::string& itemText,
                                             std::function<void()> onClickPayment,
                                             std::function<void()> onClickCancel) {
    auto text = Text("Dia_LootBox_001", {itemText});
    if (PlayerStaticData::IsLootBoxRegulation(LootBox::GACHA)) text += "\n" + Text("Dia_LootBox_Item_001");
    constexpr LootBox arenas[] = {LootBox::TWOPICK, LootBox::SEALED, LootBox::COLOSSEUM, LootBox::COMPETITION};
    if (std::ranges::any_of(arenas, PlayerStaticData::IsLootBoxRegulation)) text += "\n" + Text("Dia_LootBox_Item_002");
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = std::move(titleLabel),
                              .text = std::move(text),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Dia_BuyCrystal_004_Button"),
                              .onPushButton1 = std::move(onClickPayment),
                              .onPushButton2 = std::move(onClickCancel),
                              .tier = DialogTier::Notice});
}
}  // namespace quivel
