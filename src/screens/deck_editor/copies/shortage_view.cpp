#include "screens/deck_editor/copies/shortage_view.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/card_make.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static int OwnedCopies(int cardId) { return PlayerHoldings::Current().GetPossessionCardNum(cardId, false); }

void ShortageView::Open(const Ids& copies, CardMaster::CardMasterId masterId, Changed changed) {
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
    auto& self = *content.GetComponent<ShortageView>();
    self._dialog = *dialog;
    self._cardMasterId = masterId;
    self.changed_ = std::move(changed);
    auto const master = CardMaster::GetInstance(masterId);
    for (int const id : copies)
        if (master && master->CardExists(id)) ++self.cards_[id].copies, self.cards_[id].owned = OwnedCopies(id);
    self.UpdateExplainText();
    self.ShowFaces();
    dialog->onPushButton1.Set([view = Ref(self)] {
        auto const wanted = view->Craftable();
        Ids made;
        for (auto const& [id, number] : wanted) made.insert(made.end(), std::size_t(number), id);
        CardMake::StartCraftAll(wanted, [made, tell = view->changed_](bool isMade) {
            if (!isMade) return;
            UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_015_Title"), .text = Text("Dia_DeckEdit_015_Body")});
            tell(made, {});
        });
    });
}
std::map<int, int> ShortageView::Craftable() const {
    auto const master = CardMaster::GetInstance(_cardMasterId);
    std::map<int, int> wanted;
    for (auto const& [id, card] : cards_)
        if (card.copies > 0 && !PlayerHoldings::Current().IsMaintenanceCard(id) && master->GetCardParameterFromId(id)->CanCraft()) wanted[id] = card.copies;
    return wanted;
}
void ShortageView::UpdateExplainText() {
    std::int64_t price = 0;
    auto const wanted = Craftable();
    for (auto const& [id, number] : wanted) price += std::int64_t(number) * CardMaster::GetInstance(_cardMasterId)->GetCardParameterFromId(id)->UseRedEther;
    std::int64_t const ether = PlayerStaticData::UserRedEtherCount();
    bool const isMissing = std::ranges::any_of(cards_, [](auto& card) { return card.second.copies > 0; });
    explanation->text = isMissing ? Text("Card_Shortage_Price", {std::to_string(price), std::to_string(ether)}) : Text("Card_Shortage_None");
    _dialog->SetButtonDisable(wanted.empty() || price > ether);
}

void ShortageView::ShowFaces() {
    AssetGroup::Names files;
    auto const master = CardMaster::GetInstance(_cardMasterId);
    for (auto const& [id, card] : cards_) CardListTemplate::AddFiles(*master->GetCardParameterFromId(id), files);
    files_.Load(std::move(files), [self = Ref(this), master] {
        if (!self) return;
        for (auto& [id, card] : self->cards_) {
            auto& face = CardListTemplate::Make(self->GridBase->gameObject());
            face.gameObject().SetLocalScale(engine::Vec3(0.65f));
            face.Show(*master->GetCardParameterFromId(id));
            auto& touched = face.AddColliderToFrame(1);
            touched.onClick.Add([self, id = id](engine::GameObject&) {
                if (self) self->OpenDetail(id);
            });
            touched.gameObject().NeedComponent<engine::DragScrollView>();
            face.SetNum(card.copies);
            card.face = face;
        }
        self->GridBase->Reposition();
        self->scrollView->ResetPosition();
    });
}

// ---- one by one
void ShortageView::OpenDetail(int cardId) {
    std::vector<int> ids;
    for (auto const& [id, card] : cards_)
        if (card.copies > 0) ids.push_back(id);
    CardDetailUI::Open({.cardIds = std::move(ids), .cardId = cardId, .IsShowCraftButtons = true, .cardMasterId = _cardMasterId,
                        .OnCardNumChange = [self = Ref(this)] {
                            if (self) self->Recount();
                        }});
}
void ShortageView::Recount() {
    Ids made, liquefied;
    for (auto& [id, card] : cards_) {
        int const now = OwnedCopies(id), more = now - std::exchange(card.owned, now), needed = std::min(more, card.copies);
        made.insert(made.end(), std::size_t(std::max(needed, 0)), id);
        liquefied.insert(liquefied.end(), std::size_t(std::max(-more, 0)), id);
        card.copies -= needed;
        if (!card.face) continue;
        card.face->SetNum(card.copies);
        card.face->gameObject().SetActive(card.copies > 0);
    }
    GridBase->Reposition();
    UpdateExplainText();
    changed_(made, liquefied);
}
}  // namespace quivel
