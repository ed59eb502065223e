#include "screens/deck_editor/copies/shortage_view.h"

#include <map>

#include "engine/core/templates.h"
#include "game/cardlists/card_list_template.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/cards/card_make.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void ShortageView::Open(const std::vector<int>& copies, CardMaster::CardMasterId master, Made onMade) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Dia_DeckEdit_014_Title"));
    auto& content = engine::MakeTemplate("UI/DeckList/DeckBuildShortageCardView");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    content.GetComponent<ShortageView>()->Show(*dialog, copies, master, std::move(onMade));
}
void ShortageView::Show(DialogBase& dialog, std::vector<int> copies, CardMaster::CardMasterId masterId, Made onMade) {
    auto const master = CardMaster::GetInstance(masterId);
    CardMake::Copies wanted;
    std::vector<int> made;
    AssetGroup::Names files;
    std::int64_t price = 0;
    for (int const id : copies) {
        auto const* const card = master->GetCardParameterFromId(id);
        if (!card) continue;
        CardListTemplate::AddFiles(*card, files);
        if (PlayerHoldings::Current().IsMaintenanceCard(id) || !card->CanCraft()) continue;
        ++wanted[id];
        made.push_back(id);
        price += card->UseRedEther;
    }
    std::int64_t const ether = PlayerStaticData::UserRedEtherCount();
    explanation->text = Text("Card_Shortage_Price", {std::to_string(price), std::to_string(ether)});
    dialog.SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog.SetButtonText(Text("Dia_DeckEdit_014_Button"));
    dialog.SetButtonDisable(made.empty() || price > ether);
    dialog.onPushButton1.Set([wanted, made, onMade = std::move(onMade)] {
        CardMake::StartCraftAll(wanted, [made, onMade](bool isMade) {
            if (!isMade) return;
            UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_015_Title"), .text = Text("Dia_DeckEdit_015_Body")});
            onMade(made);
        });
    });
    files_.Load(std::move(files), [self = Ref(this), copies, master] {
        if (!self) return;
        std::map<int, Ref<CardListTemplate>> shown;
        for (int const id : copies) {
            auto& face = shown[id];
            if (face) {
                face->SetNum(face->GetNum() + 1);
                continue;
            }
            auto const* const card = master->GetCardParameterFromId(id);
            if (!card) continue;
            face = CardListTemplate::Make(self->GridBase->gameObject());
            face->gameObject().SetLocalScale(engine::Vec3(0.65f));
            face->Show(*card);
        }
        self->GridBase->Reposition();
        self->scrollView->ResetPosition();
    });
}
}  // namespace quivel
