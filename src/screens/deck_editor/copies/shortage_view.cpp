/*
 * Shows the missing copies of a deck with their total price, and has them crafted together or one
 * by one. Init records how many copies of each card the deck needs in all, and later changes are
 * found by comparing that number with the player's holdings. Crafting everything goes through
 * StartCreateShortageCard and single copies through OnCardNumChange; both report to the changed
 * callback. UpdateExplainText has to follow a change to the counts, as it sets the price, the
 * texts and the button.
 */
#include "screens/deck_editor/copies/shortage_view.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static int HeldCopies(int id) { return PlayerHoldings::Current().GetPossessionCardNum(id, false); }

void ShortageView::Open(const Ids& copies, CardMaster::CardMasterId master, Changed changed,
                        std::function<void()> onClose) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    if (onClose) dialog->OnClose.Add(std::move(onClose));
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Dia_DeckEdit_014_Title"));
    auto& content = engine::MakeTemplate("UI/DeckList/DeckBuildShortageCardView");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    auto& view = *content.GetComponent<ShortageView>();
    view.changed_ = std::move(changed);
    view.Init(*dialog, copies, master);
}
void ShortageView::Init(DialogBase& dialog, const Ids& copies, CardMaster::CardMasterId masterId) {
    _dialog = dialog;
    master_ = CardMaster::GetInstance(masterId);
    CardMake::Copies all;
    for (int const id : copies) {
        auto const* const card = master_->GetCardParameterFromId(id);
        if (!card) continue;
        // Each entry is one missing copy, so the number grows as the loop runs. Two entries of a
        // card with one copy held give 1 + 1 = 2, then 2 + 1 = 3 copies needed.
        inDeck_[id] = ++all[id] + HeldCopies(id);
        if (!PlayerHoldings::Current().IsMaintenanceCard(id) && card->CanCraft()) ++_dictCreateCardIdNum[id];
    }
    _cardListView->Init(std::move(all), masterId,
                        {.IsShowCraftButtons = true,
                         .OnClose =
                             [self = Ref(this)] {
                                 if (self) self->OnCloseDetail();
                             },
                         .OnCardNumChange =
                             [self = Ref(this)] {
                                 if (self) self->OnCardNumChange();
                             }});
    UpdateExplainText();
}
void ShortageView::Fields(engine::Binder& b) {
    b("cardListView", _cardListView), b("labelExplain_1", _labelExplain_1), b("labelExplain_2", _labelExplain_2),
        b("icon", _iconExplainRedether);
    b("labelBeforeRedetherNum", _labelBeforeRedetherNum), b("labelAfterRedetherNum", _labelAfterRedetherNum);
}

std::int64_t ShortageView::CalculateTotalUseRedetherNum() const {
    std::int64_t sum = 0;
    for (auto const& [id, copies] : _dictCreateCardIdNum)
        sum += std::int64_t(copies) * master_->GetCardParameterFromId(id)->UseRedEther;
    return sum;
}
void ShortageView::UpdateExplainText() {
    std::int64_t const price = CalculateTotalUseRedetherNum(), held = PlayerStaticData::UserRedEtherCount();
    // With nothing to make the price is 0, which isAny keeps from counting as affordable. A price
    // of 600 with 500 held shows 100 as lacking; with 1000 held it shows 400 as the rest.
    bool const isAny = !_dictCreateCardIdNum.empty(), canPay = isAny && price <= held;
    _labelExplain_1->text = canPay  ? Text("Card_0154", {GroupedNumber(price)})
                            : isAny ? Text("Card_0157", {GroupedNumber(price - held)})
                                    : Text("Card_0159");
    _labelExplain_2->text = Text(canPay ? "Card_0155" : "Card_0158");
    _iconExplainRedether->gameObject().SetActive(isAny);
    _labelBeforeRedetherNum->text = GroupedNumber(held);
    _labelAfterRedetherNum->text = canPay ? Text("Shop_0045", {GroupedNumber(held - price)}) : "";
    _dialog->SetButtonLayout(canPay ? DialogButtonLayout::BlueBtn_CancelBtn : DialogButtonLayout::OkBtn);
    // This method runs again after each change, and without clearing, Add would pile up handlers
    // that all start crafting at one press.
    _dialog->onPushButton1.Clear();
    if (!canPay) return;
    _dialog->SetButtonText(Text("Dia_DeckEdit_014_Button"));
    _dialog->onPushButton1.Add([self = Ref(this)] {
        if (self) self->StartCreateShortageCard();
    });
}
void ShortageView::StartCreateShortageCard() {
    // The list and the callback are captured by copy instead of the view, so the deck is still
    // told if the view is gone when crafting ends.
    CardMake::StartCraftAll(_dictCreateCardIdNum, [wanted = _dictCreateCardIdNum, tell = changed_](bool isMade) {
        if (!isMade) return;
        Ids made;
        for (auto const& [id, copies] : wanted) made.insert(made.end(), std::size_t(copies), id);
        UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_015_Title"), .text = Text("Dia_DeckEdit_015_Body")});
        tell(made, {});
    });
}

// ---- single copies
void ShortageView::OnCardNumChange() {
    Ids made, liquefied;
    for (auto const& [id, copies] : inDeck_) {
        auto const& missing = _cardListView->DictCardIdNum();
        // Take 3 copies needed and 1 held, so 2 are listed. Crafting one leaves 1 missing and
        // reports one made; breaking one up instead leaves 3 missing and reports one liquefied.
        // Copies held beyond the need give 0, not a negative number.
        int const before = missing.contains(id) ? missing.at(id) : 0, now = std::max(copies - HeldCopies(id), 0);
        if (now < before)
            _cardListView->DecrementCardNum(id, before - now), made.insert(made.end(), std::size_t(before - now), id);
        if (now > before)
            _cardListView->IncrementCardNum(id, now - before),
                liquefied.insert(liquefied.end(), std::size_t(now - before), id);
        if (now == 0)
            _dictCreateCardIdNum.erase(id);
        else if (master_->GetCardParameterFromId(id)->CanCraft() && !PlayerHoldings::Current().IsMaintenanceCard(id))
            _dictCreateCardIdNum[id] = now;
    }
    UpdateExplainText();
    changed_(made, liquefied);
}
void ShortageView::OnCloseDetail() {
    // Waits for the details to close, so the dialog doesn't vanish under them when the last
    // missing copy is made.
    if (_cardListView->DictCardIdNum().empty() && _dialog) _dialog->Close();
}
}  // namespace quivel
