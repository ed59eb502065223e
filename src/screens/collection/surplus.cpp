/*
 * Finds the copies above the limit, shows their value and breaks them all up in one request.
 * OpenSelectDestructMode asks first: one button leads to the screen for chosen cards, the other to
 * a confirmation for the whole surplus. The confirmed SurplusList is passed by copy through the
 * request to the result dialog, so all steps show the same numbers. Both the confirmation and the
 * result use SurplusView.
 */
#include "screens/collection/surplus.h"

#include <algorithm>
#include <numeric>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/texts.h"

namespace quivel {
// ---- the list
std::int64_t SurplusList::RedEther() const {
    // The 64-bit start value sets the type of the sum; a plain 0 would add up in int.
    return std::accumulate(_redEtherCount.begin(), _redEtherCount.end(), std::int64_t(0));
}
SurplusList SurplusList::OfPlayer() {
    SurplusList list;
    auto const& held = PlayerHoldings::Current();
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    for (auto const& [id, copies] : held.GetUserOwnCardData(false)) {
        // Without a card master every card is skipped and the list stays empty, which later greys
        // the button for the whole surplus.
        auto const* const card = master ? master->GetCardParameterFromId(id) : nullptr;
        if (!card || copies <= SELL_ALL_CARD_LIMIT || card->IsNotCraftDestruct() || card->IsFoil ||
            std::ranges::count(held.FavoriteCardList, id))
            continue;
        // At least 1, because cards at or below the limit were skipped. If the limit were 3, 5
        // copies would give a surplus of 2.
        int const surplus = copies - SELL_ALL_CARD_LIMIT;
        // Rarities 1 to 4 become indexes 0 to 3. The clamp keeps other values inside the arrays: 0
        // counts as 1, and 7 as 4.
        auto const rarity = std::size_t(std::clamp(card->Rarity, 1, RARITY_COUNT) - 1);
        list.DestructDict[id] = surplus;
        list._cardCount[rarity] += surplus;
        list._redEtherCount[rarity] += std::int64_t(surplus) * card->GetRedEther;
    }
    return list;
}

// ---- contents of dialogs
void SurplusView::Show(const SurplusList& list, std::int64_t had, std::string_view text) {
    for (int row = 0; row < SurplusList::RARITY_COUNT; ++row) {
        // Row 0 reads index 3 and the text ending in 0004; row 3 reads index 0 and the text ending
        // in 0001.
        auto const i = std::size_t(row), from = std::size_t(SurplusList::RARITY_COUNT - 1 - row);  // rarest first
        rarity[i]->text = Text("Card_Rarity_000" + std::to_string(from + 1));
        count[i]->text = Text("Card_0047", {list._cardCount[from]});
        ether[i]->text = Text("Card_0095", {GroupedNumber(list._redEtherCount[from])});
    }
    explanation->text = text;
    gainCaption->text = Text("Card_0093");
    gain->text = Text("Card_0079", {GroupedNumber(list.RedEther())});
    itemName->text = Text("Card_0097");
    beforeCaption->text = Text("Card_0096");
    before->text = GroupedNumber(had);
    after->text = Text("Card_0094", {GroupedNumber(had + list.RedEther())});
}
void SurplusView::Fields(engine::Binder& b) {
    b("explanation", explanation), b("rarity", rarity), b("count", count), b("ether", ether);
    b("gainCaption", gainCaption), b("gain", gain), b("itemName", itemName), b("beforeCaption", beforeCaption),
        b("before", before), b("after", after);
}
void SelectDestructModeView::Init(bool isAutoDestructBtn, std::function<void()> onBtnCardSelect,
                                  std::function<void()> onBtnAutoDestruct) {
    _btnCardSelectMode->onClick.Set(std::move(onBtnCardSelect));
    // Without a surplus the button gets no handler from here and is greyed.
    if (isAutoDestructBtn) _btnAutoDestructMode->onClick.Set(std::move(onBtnAutoDestruct));
    UIManager::SetObjectToGrey(_btnAutoDestructMode->gameObject(), !isAutoDestructBtn);
}
template <class View>
static View& PutInto(DialogBase& dialog, std::string_view path) {
    auto& content = engine::MakeTemplate(path);
    content.SetActive(true);
    dialog.SetObj(content);
    content.SetLayer(dialog.gameObject().layer, true);
    return *content.GetComponent<View>();
}

// ---- confirmation, request, result
static void StartDestructAll(const SurplusList& list, const std::function<void()>& changed) {
    // Read before the request: Show adds the gain to this number, and a count read after the
    // answer could already contain it.
    std::int64_t const had = PlayerStaticData::UserRedEtherCount();
    CardMake::StartDestructAll(list.DestructDict, [list, had, changed](bool isDone) {
        // The caller is told of either result, before the check; the sound and the result dialog
        // follow only on success.
        if (changed) changed();
        if (!isDone) return;
        UiHost::Get().PlaySe(SeType::SYS_GET_RED_ETHER);
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel(Text("Card_0152"));
        dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
        PutInto<SurplusView>(*dialog, "UI/CardList/SurplusView").Show(list, had, Text("Card_0153"));
    });
}
static void OpenSellAllDialog(const std::function<void()>& changed) {
    // What is shown here is also what the button sends, even if the holdings change while the
    // dialog is open.
    auto const list = SurplusList::OfPlayer();
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Card_0065"));
    dialog->SetButtonLayout(DialogButtonLayout::RedBtn_CancelBtn);
    dialog->SetButtonText(Text("Dia_CardList_001_Button"));
    PutInto<SurplusView>(*dialog, "UI/CardList/SurplusView")
        .Show(list, PlayerStaticData::UserRedEtherCount(), Text("Card_Surplus"));
    dialog->onPushButton1.Add([list, changed] { StartDestructAll(list, changed); });
}
void OpenSelectDestructMode(std::function<void()> changed) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    dialog->SetSize(DialogSize::S);
    dialog->SetTitleLabel(Text("Dia_CardList_004_Title"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    // Wraps an action so that the first dialog is closed before the action opens a scene or
    // another dialog. The Ref covers a dialog that is already gone.
    auto const closing = [dialog = engine::Ref(dialog)](std::function<void()> then) {
        return [dialog, then = std::move(then)] {
            auto const next = then;  // copied, because closing the dialog destroys this function
            if (dialog) dialog->Close();
            next();
        };
    };
    // This list only decides whether the second button works; OpenSellAllDialog computes its own
    // when that button is pushed.
    PutInto<SelectDestructModeView>(*dialog, "UI/CardList/SelectDestructModeView")
        .Init(!SurplusList::OfPlayer().DestructDict.empty(), closing([] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            UiHost::Get().ChangeViewScene(ViewScene::CardDestruct);
        }),
              closing([changed = std::move(changed)] { OpenSellAllDialog(changed); }));
}
}  // namespace quivel
