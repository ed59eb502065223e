/*
 * Loads, changes and marks the cards in the editor's two areas, and gathers the deck's data for
 * automatic completion and for saving. Changes to the whole deck go through LoadDeckCard, which
 * ends by refreshing the marks and firing OnCreateDeckCard; single copies go through the insert
 * and remove methods, which fire their own events. The deck member holds the name, look and rules,
 * while the current card ids are read from the selection area. Setup has to run before the rest,
 * since limits, marks and requests rely on the rules it stores.
 */
#include "screens/deck_editor/deck_areas.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/deck_editor/parade.h"
#include "screens/shared/texts.h"

namespace quivel {
// Runs as a chain: prepare the collection, load the deck, load the first page, then set IsReady.
// The deck comes before the page because the numbers on the page's cards count the copies in the
// deck. Call it once per controller, as it adds a lasting handler for card backs.
void CardBundleController::Setup(Deck newDeck, std::vector<int> cards) {
    deck = std::move(newDeck);
    // Stays false during the whole chain, which also makes LoadDeckCard show the first deck
    // without turning its cards.
    IsReady = false;
    CurrentPage = MaxPage = 0;
    SetCraftMode(false);
    SelectionAreaList().OnCreateSleeve.Add(
        [this](CardObject& card) { Carriers::Lift(card, deck.rules.classes.mainClass); });
    filter.Craftable = 1;
    auto ids = GetFilteringIDList();
    // Only as many cards as the cache can hold are prepared in advance; the rest of the collection
    // is not lost, as only this list is cut.
    if (ids.size() > CachingCardBundle::CACHE_NUM_MAX) ids.resize(CachingCardBundle::CACHE_NUM_MAX);
    PagingList().Prepare(std::move(ids), [this, cards = std::move(cards)] {
        // Each one-time handler is registered before the load that fires it. The other way round,
        // a load that finishes at once would leave the chain hanging.
        OnCreateDeckCard.Once([this] {
            OnCreatePagingCard.Once([this] {
                SelectionAreaList().ApplyFilter({});
                IsReady = true;
            });
            LoadPagingCard(0, true);
        });
        LoadDeckCard(cards);
    });
}

// ---- the whole deck
void CardBundleController::LoadDeckCard(std::vector<int> idList, bool isSkipSameDeckCheck,
                                        float cardRotateDelayTimeMax) {
    // Sorting here means callers can append ids in any order.
    idList = SortIDList(idList, FormatBehavior().CardMasterId());
    SelectionAreaList().CreateCards(idList, {.isDestroyImmediate = true,
                                             .isRotate = IsReady,
                                             .onCreateSleeves = [this] { OnCreateDeckSleeve(); },
                                             .onFinish =
                                                 [this] {
                                                     // The marks are brought up to date before the
                                                     // listeners run, so they see finished cards.
                                                     UpdateCardDisplay();
                                                     OnCreateDeckCard();
                                                 },
                                             .isSkipSameDeckCheck = isSkipSameDeckCheck,
                                             .cardRotateDelayTimeMax = cardRotateDelayTimeMax});
}
static void Refuse(std::string_view title, std::string_view text, int most) {
    UiHost::Get().OpenDialog({.title = Text(title), .text = Text(text, {most})});
}
// Builds the enlarged list and loads the whole deck again, so that new cards land in their sorted
// places. With a limit of 50, a deck of 49 takes one more card, but two are refused and the deck
// stays as it was.
bool CardBundleController::CreateDeckAddCard(const std::vector<int>& addIdList) {
    auto ids = SelectionAreaList().IdList();
    ids.insert(ids.end(), addIdList.begin(), addIdList.end());
    int const most = FormatBehavior().DeckSavableCardNumMax();
    if (int(ids.size()) > most) return Refuse("Dia_DeckEdit_008_Title", "Card_0048", most), false;
    LoadDeckCard(std::move(ids), true);
    return true;
}
// The ids are those already shown, so the check for an identical deck has to be skipped for the
// cards to be made again.
void CardBundleController::AccordCardInfoInSelectionArea() { LoadDeckCard(SelectionAreaList().IdList(), true); }
void CardBundleController::ChangeCraftMode(bool isCraft) {
    SetCraftMode(isCraft);
    FetchPagingCard();
}
// Cards that the format allows are sent along and the server fills up the rest. If they already
// reach the full size there is nothing to fill up, so none are sent and a new deck is built: with
// a size of 40, 39 cards are kept but 40 are dropped.
void CardBundleController::CreateAutoDeck(bool forceClear) {
    auto kept = FindAllAvailableCardInFormat(SelectionAreaList().IdList(), deck.rules);
    if (forceClear || int(kept.size()) >= FormatBehavior().DeckCardNumMax()) kept.clear();
    DeckAutoCreateTaskParam wanted{.deck_format = deck.rules.Format,
                                   .class_id = deck.rules.classes.mainClass,
                                   .sub_class_id = {},
                                   .chosen_card_ids = std::move(kept),
                                   .tournament_id = 0,
                                   .rotation_id = deck.rules.rotation ? deck.rules.rotation->Id : ""};
    if (FormatBehavior().UseSubClass()) wanted.sub_class_id = deck.rules.classes.subClass;
    // The number stays 0 outside a convention, and also when the convention's id can't be read as
    // a number.
    if (deck.conventionDeckList)
        wanted.tournament_id = ParseInt(deck.conventionDeckList->Conventioninfo.Id).value_or(0);
    auto const task = DeckAutoCreateTask(wanted);
    // The answer may come after this object is destroyed. alive_ dies with it, so a weak pointer
    // that can't be locked tells the handlers to leave the members alone.
    auto const alive = std::weak_ptr(alive_);
    AskServer(
        task,
        [this, alive, answer = &task->answer] {
            if (!alive.lock()) return;
            // Success is reported only when the new cards are on screen, so the handler is
            // registered before the load. A failure is reported directly, and the present deck
            // stays.
            OnCreateDeckCard.Once([this] { OnCreateAutoDeck(true); });
            LoadDeckCard(*answer);
        },
        [this, alive] {
            if (alive.lock()) OnCreateAutoDeck(false);
        });
}
// With needsClearSkin the chosen skin, the random setting and the list of random skins are all
// reset together. An empty list is sent as a list with a single 0.
void CardBundleController::SaveDeck(bool needsClearSkin, std::function<void(bool, const AchievedInfo&)> onSaved) {
    auto const& classes = deck.rules.classes;
    DeckUpdateTaskParam saved{
        .deck_no = deck.DeckId,
        .class_id = classes.mainClass,
        .sub_class_id = {},
        .leader_skin_id = needsClearSkin ? 0 : deck.rawSkinId,
        .is_random_leader_skin = !needsClearSkin && deck.isRandomLeaderSkin,
        .leader_skin_id_list = needsClearSkin || deck.leaderSkinIdList.empty() ? std::vector{0} : deck.leaderSkinIdList,
        .sleeve_id = deck.sleeveId,
        .deck_name = deck.DeckName,
        .card_id_array = SelectionAreaList().IdList(),
        .deck_format = deck.rules.Format,
        .rotation_id = {}};
    // The request carries either a second class or a rotation, not both; in other formats the two
    // fields stay empty.
    if (FormatBehavior().UseSubClass())
        saved.sub_class_id = classes.subClass;
    else if (deck.rules.rotation)
        saved.rotation_id = deck.rules.rotation->Id;
    DeckSave::Start({std::move(saved), deck.rules, deck.conventionDeckList, deck.IsNewDeck, std::move(onSaved)});
}

// ---- single copies
int CardBundleController::MostCopies(const CardParameter& card) const {
    // While the page shows the whole card pool of a custom rotation, its own count per base card
    // applies in place of the deck's rules.
    if (MyRotationInfo && MyRotationFilterType == quivel::MyRotationFilterType::CARD_POOL_ALL_PACK)
        return MyRotationInfo->GetSameCardCount(card.BaseCardId);
    return deck.rules.MostCopies(card);
}
// Returns the card's index in the deck, or -1 after telling the player which limit was hit. The
// total is tested before the copies, so a full deck reports its size. With three copies allowed,
// the third passes (2 + 1 is not more than 3) and the fourth is refused.
int CardBundleController::InsertToSelectionArea(CardObject& card) {
    int const id = card.CardId(), most = FormatBehavior().DeckSavableCardNumMax(), copies = MostCopies(card.Card());
    if (SelectionAreaList().CountSum() + 1 > most) return Refuse("Dia_DeckEdit_008_Title", "Card_0048", most), -1;
    if (SelectionAreaList().CountOf(id) + 1 > copies) return Refuse("Dia_DeckEdit_009_Title", "Card_0049", copies), -1;
    int const index = CardBundleControllerBase::InsertToSelectionArea(card);
    // Fired after the insertion, so listeners already count the new copy.
    OnInsertDeckCard(id);
    return index;
}
int CardBundleController::RemoveFromSelectionArea(CardObject& card) {
    // The id is read before the base class takes the card away, as the event still needs it.
    int const id = card.CardId(), index = CardBundleControllerBase::RemoveFromSelectionArea(card);
    OnRemoveDeckCard(id);
    // With one copy fewer, the remaining copies may be back within the limit, so their marks are
    // worked out again.
    DisplayAttentionMessageOnRestrictedCard();
    return index;
}
// If cards may be used without owning them, the number owned doesn't matter and the format's limit
// is the answer. An id without card data falls back to the base class.
int CardBundleController::GetSelectableCardNum(int cardId) const {
    auto const* const card = Card(cardId);
    return CanUseNonPossessionCard() && card ? deck.rules.MostCopies(*card)
                                             : CardBundleControllerBase::GetSelectableCardNum(cardId);
}

// ---- marks on cards
void CardBundleController::UpdateCardInfo(CardObject& card) {
    // Copies are counted twice: by exact id, and by base id so that all versions of a card count
    // together. The number owned across versions is capped at the format's limit for one kind.
    int const id = card.CardId(), base = card.Card().BaseCardId;
    CardObject::Use use{.haveNum = GetHaveNum(id),
                        .haveNumWithFoil = std::min(FormatBehavior().GetPossessionBaseCardNum(base, true),
                                                    FormatBehavior().DeckSameKindCardNumMax()),
                        .usedNum = SelectionAreaList().CountOf(id),
                        .usedNumWithFoil = SelectionAreaList().CountOfBase(base),
                        .sameKindNumMax = MostCopies(card.Card()),
                        .isMaintenance = PlayerHoldings::Current().IsMaintenanceCard(id)};
    // In a convention the player's own collection plays no part, so a fixed number replaces both
    // counts.
    if (FormatBehavior().IsConventionMode()) use.haveNum = use.haveNumWithFoil = ConventionDeckList::CARD_POOL_NUM;
    card.UpdateCardInfo(use);
}
void CardBundleController::OnCreateSelectionEachCard(CardObject& card) {
    CardBundleControllerBase::OnCreateSelectionEachCard(card);
    Carriers::Lift(card, deck.rules.classes.mainClass);
    DisplayAttentionMessageOnRestrictedCard();
}
// Goes through the whole deck each time, because adding or removing one copy can change the marks
// of the others of its kind.
void CardBundleController::DisplayAttentionMessageOnRestrictedCard() {
    for (auto const& card : SelectionAreaList().CardList()) {
        // Cards still lying face down are left for a later call; OnCreateSelectionEachCard runs
        // this again as cards are created.
        if (card->IsVisibleSleeve()) continue;
        int const most = deck.rules.MostCopies(card->Card());
        // The order sets which mark wins: not allowed, then under maintenance, then too many. With
        // three allowed, two plain and two other versions of the same base card make 4, so all of
        // them are marked. A limit of 0 never gives this last mark.
        if (!deck.rules.IsAvailable(card->Card()))
            card->SetCardToBanCard();
        else if (PlayerHoldings::Current().IsMaintenanceCard(card->CardId()))
            card->SetCardToMaintenance();
        else
            card->UpdateSameKindNumMaxCard(most > 0 && SelectionAreaList().CountOfBase(card->Card().BaseCardId) > most);
    }
}
void CardBundleController::UpdateCardDisplay() {
    for (auto const& card : SelectionAreaList().CardList())
        Carriers::Lift(*card, deck.rules.classes.mainClass);  // the classes may be swapped
    DisplayAttentionMessageOnRestrictedCard();
    UpdatePagingCardInfoAll();
}
}  // namespace quivel
