// Finds cards of the deck that the player doesn't own, and lets the player make them all at once. If a copy is broken
// up, another version replaces it.
#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "screens/cards/card_make.h"
#include "screens/deck_editor/copies/copy_deck_formation.h"
#include "screens/deck_editor/copies/shortage_view.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Each copy gets its own entry, so a lacking card with a TotalCardNum of 3 adds three ids. A
// negative number is raised to 0, as the cast to size_t would turn it into a huge count.
std::vector<int> DeckCardEditUI::MissingCopies() const {
    std::vector<int> owned, lacking;
    for (auto const& card : SelectionAreaList().CardList()) {
        auto& copies = card->IsNonPossessionCard() ? lacking : owned;
        copies.insert(copies.end(), std::size_t(std::max(card->TotalCardNum(), 0)), card->CardId());
    }
    return MissingCopiesToKeep(owned, lacking, Rules());
}
void DeckCardEditUI::UpdateCraftShortageButton() {
    bool const isComplete = MissingCopies().empty();
    auto& button = _craftShortageCardButton->gameObject();
    UIManager::SetObjectToGrey(button, isComplete);
    if (!isComplete) return;
    for (auto* const caption : button.GetComponentsInChildren<engine::Label>(true)) {  // still legible on the cloth
        caption->color = LabelDefine::TEXT_COLOR_B0B0B0;
        caption->MarkAsChanged();
    }
}
void DeckCardEditUI::OnClickCraftShortageCardButton() {
    if (!edit_.CanUseNonPossessionCard || IsLoading()) return;
    _shortageIdList = MissingCopies();
    if (_shortageIdList.empty()) return;
    HideDetail();
    ShowShortageCardViewer();
}
void DeckCardEditUI::ShowShortageCardViewer(std::function<void()> onClose) {
    auto const changed = [self = Ref(this)](auto& made, auto& liquefied) {
        if (self) self->RecreateDeck(made, liquefied);
    };
    ShortageView::Open(_shortageIdList, FormatBehavior().CardMasterId(), changed, std::move(onClose));
}
void DeckCardEditUI::RecreateDeck(const std::vector<int>& made, const std::vector<int>& liquefied) {
    _hasChanged = _isDisableTouchWhileLoading = true;
    SetLoading(true);
    auto ids = SelectionAreaList().IdList();
    if (!edit_.CanUseNonPossessionCard) {  // otherwise the missing copies are already in the deck, in grey
        // Each id stands for one copy. With made {5, 5} and liquefied {7}, two copies of 5 are
        // added and one 7 is removed. An id that isn't in the deck is skipped.
        ids.insert(ids.end(), made.begin(), made.end());
        for (int const id : liquefied)
            if (auto const at = std::ranges::find(ids, id); at != ids.end()) ids.erase(at);
    }
    // A deck above the limit isn't loaded, so the loading state set above has to be ended here.
    if (int(ids.size()) > FormatBehavior().DeckSavableCardNumMax())
        SetLoading(false);
    else
        Deck().LoadDeckCard(std::move(ids), true);
    Deck().FetchPagingCard();
    SetupDeckViewerAndText();
}

void DeckCardEditUI::ReplaceLiquefiedCardInSelectionArea(int cardId) {
    auto ids = SelectionAreaList().IdList();
    auto const inDeck = [&](int id) { return int(std::ranges::count(ids, id)); };
    auto const owned = [this](int id) { return FormatBehavior().GetPossessionCardNum(id, _isSelectableSpotCard); };
    // Goes on only if the deck holds more copies than the player still has. With three in the
    // deck, three owned ends here and two owned continues.
    if (inDeck(cardId) == 0 || inDeck(cardId) <= owned(cardId)) return;
    auto const* const card = Rules().Card(cardId);
    auto const* const base = card ? Rules().Card(card->BaseCardId) : nullptr;
    if (!base) return;
    // These lists take the non-foil versions other than the card's own and the base card, which
    // get their own places in the order below. Foils are added later through FoilCardId.
    std::vector<const CardParameter*> prizes, others;
    auto const master = CardMaster::GetInstance(FormatBehavior().CardMasterId());
    for (int const id : master->GetSameCardListByBaseCardId(card->BaseCardId))
        if (auto const* version = Rules().Card(id);
            !version->IsFoil && id != card->NormalCardId && id != card->BaseCardId)
            (version->IsPrizeCard() ? prizes : others).push_back(version);
    std::ranges::sort(prizes, std::greater(), &CardParameter::CardId);
    std::vector<int> candidates;
    auto const add = [&](const std::vector<const CardParameter*>& versions, bool isFoil) {
        for (auto const* version : versions) candidates.push_back(isFoil ? version->FoilCardId : version->NormalCardId);
    };
    // If foil is preferred, the foils of all groups are tried before the first normal version.
    // Otherwise each group offers its normal versions and then its foils, so the card's own normal
    // version comes first and the prize foils last.
    if (CopyDeckFormation::Wish::OfPlayer().isFoil)
        for (bool const isFoil : {true, false})
            add({card}, isFoil), add(others, isFoil), add({base}, isFoil), add(prizes, isFoil);
    else
        for (auto const& versions : {std::vector{card}, others, std::vector{base}, prizes})
            add(versions, false), add(versions, true);
    // A version fits only if the player has a copy that the deck doesn't use yet. The card being
    // replaced never fits, as the deck holds more of it than are owned.
    auto const isFit = [&](int id) {
        auto const* const version = Rules().Card(id);
        return version && Rules().IsAvailable(*version) && inDeck(id) < owned(id);
    };
    auto const found = std::ranges::find_if(candidates, isFit);
    // If nothing fits, a deck that may hold missing cards gets a craftable version. Otherwise 0
    // means that the deck shrinks by one card.
    int const chosen = found != candidates.end()       ? *found
                       : edit_.CanUseNonPossessionCard ? GetNewestCraftableCardId(card->BaseCardId, Rules())
                                                       : 0;
    // Removes a single copy. The search can't fail, as the deck was found to hold the card above.
    ids.erase(std::ranges::find(ids, cardId));
    if (chosen) ids.push_back(chosen);
    _hasChanged = true;
    Deck().LoadDeckCard(std::move(ids), true);
}
}  // namespace quivel
