/*
 * Shows the contents of the opened packs in a large dialog with a card pager, which gets each card
 * once with its number of copies.
 */
#include "screens/shop/opening/opened_cards.h"

#include "game/ui/ui_host.h"
#include "screens/cards/confirm_pager.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
DialogBase* ShowOpenedCards(const PackOpenDetail& opened) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::L);
    dialog->SetTitleLabel(Text("Shop_OpenedCards"));
    CardSelectListConfirmPagerView::Copies copies;
    // Drawn cards 5, 5 and 9 become two copies of 5 and one of 9.
    for (auto const& card : opened.pack_list) ++copies[card.card_id];
    FillDialog<CardSelectListConfirmPagerView>(*dialog, "UI/layoutParts/CardConfirmPager")
        .Init(copies, CardMaster::CardMasterId::Default, {});
    return dialog;
}
}  // namespace quivel
