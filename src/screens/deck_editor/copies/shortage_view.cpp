#include "screens/deck_editor/copies/shortage_view.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static int HeldCopies(int id) { return PlayerHoldings::Current().GetPossessionCardNum(id, false); }

void ShortageView::Open(const std::vector<int>& copies, CardMaster::CardMasterId master, Made onMade) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Dia_DeckEdit_014_Title"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Dia_DeckEdit_014_Button"));
    auto& content = engine::MakeTemplate("UI/DeckList/DeckBuildShortageCardView");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    auto& view = *content.GetComponent<ShortageView>();
    view._onCraftCardAllCallback = std::move(onMade);
    view.Init(*dialog, copies, master);
}
void ShortageView::Init(DialogBase& dialog, const std::vector<int>& copies, CardMaster::CardMasterId masterId) {
    _dialog = dialog;
    master_ = CardMaster::GetInstance(masterId);
    CardMake::Copies all;
    for (int const id : copies) {
        auto const* const card = master_->GetCardParameterFromId(id);
        if (!card) continue;
        ++all[id];
        held_[id] = HeldCopies(id);
        if (!PlayerHoldings::Current().IsMaintenanceCard(id) && card->CanCraft()) ++_dictCreateCardIdNum[id];
    }
    _cardListView->Init(std::move(all), masterId, {.IsShowFavoriteButton = false, .IsShowCraftButtons = true,
                                                   .OnClose = [self = Ref(this)] {
                                                       if (self) self->OnCloseDetail();
                                                   },
                                                   .OnCardNumChange = [self = Ref(this)] {
                                                       if (self) self->OnCardNumChange();
                                                   }});
    UpdateExplainText();
}
void ShortageView::Fields(engine::Binder& b) {
    b("cardListView", _cardListView), b("labelExplain_1", _labelExplain_1), b("labelExplain_2", _labelExplain_2), b("icon", _iconExplainRedether);
    b("labelBeforeRedetherNum", _labelBeforeRedetherNum), b("labelAfterRedetherNum", _labelAfterRedetherNum);
}

std::int64_t ShortageView::CalculateTotalUseRedetherNum() const {
    std::int64_t sum = 0;
    for (auto const& [id, copies] : _dictCreateCardIdNum) sum += std::int64_t(copies) * master_->GetCardParameterFromId(id)->UseRedEther;
    return sum;
}
void ShortageView::UpdateExplainText() {
    std::int64_t const price = CalculateTotalUseRedetherNum(), held = PlayerStaticData::UserRedEtherCount();
    bool const isAny = !_dictCreateCardIdNum.empty(), canPay = isAny && price <= held;
    _labelExplain_1->text = canPay ? Text("Card_0154", {price}) : isAny ? Text("Card_0157", {price - held}) : Text("Card_0159");
    _labelExplain_2->text = Text(canPay ? "Card_0155" : "Card_0158");
    _iconExplainRedether->gameObject().SetActive(isAny);
    _labelBeforeRedetherNum->text = std::to_string(held);
    _labelAfterRedetherNum->text = canPay ? Text("Shop_0045", {held - price}) : "";
    _dialog->SetButtonLayout(canPay ? DialogButtonLayout::BlueBtn_CancelBtn : DialogButtonLayout::OkBtn);
    _dialog->onPushButton1.Clear();
    if (!canPay) return;
    _dialog->SetButtonText(Text("Dia_DeckEdit_014_Button"));
    _dialog->onPushButton1.Add([self = Ref(this)] {
        if (self) self->StartCreateShortageCard();
    });
}
void ShortageView::StartCreateShortageCard() {
    CardMake::StartCraftAll(_dictCreateCardIdNum, [wanted = _dictCreateCardIdNum, onMade = _onCraftCardAllCallback](bool isMade) {
        if (!isMade) return;
        std::vector<int> made;
        for (auto const& [id, copies] : wanted) made.insert(made.end(), std::size_t(copies), id);
        UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_015_Title"), .text = Text("Dia_DeckEdit_015_Body")});
        onMade(made, {});
    });
}

// ---- copy by copy
void ShortageView::OnCardNumChange() {
    std::vector<int> made, liquefied;
    for (auto& [id, before] : held_) {
        int const change = HeldCopies(id) - std::exchange(before, HeldCopies(id));
        if (change == 0) continue;
        if (change > 0) made.insert(made.end(), std::size_t(change), id), _cardListView->DecrementCardNum(id, change);
        else liquefied.insert(liquefied.end(), std::size_t(-change), id), _cardListView->IncrementCardNum(id, -change);
        auto const left = _cardListView->DictCardIdNum().find(id);
        if (left == _cardListView->DictCardIdNum().end()) _dictCreateCardIdNum.erase(id);
        else if (master_->GetCardParameterFromId(id)->CanCraft()) _dictCreateCardIdNum[id] = left->second;
    }
    UpdateExplainText();
    _onCraftCardAllCallback(made, liquefied);
}
void ShortageView::OnCloseDetail() {
    if (_cardListView->DictCardIdNum().empty() && _dialog) _dialog->Close();
}
}  // namespace quivel
