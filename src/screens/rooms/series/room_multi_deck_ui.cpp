/*
 * Runs a room in which each player brings several decks to a series. GetState derives the current
 * step from the data of both players, so handlers change that data and call UpdateUI instead of
 * switching steps themselves. Decks go from the selection dialog into Own().DeckList, then through
 * Enter to the server and through SaveDecks into storage. After a battle SetupFinish reads them
 * back, while RecoveryRoom rebuilds them from the server's answer. RoomMultiDeckBanUI adds its own
 * steps by overriding some of these methods.
 */
#include "screens/rooms/series/room_multi_deck_ui.h"

#include "net/requests/rooms/room_recovery.h"
#include "screens/decks/multi_deck_select.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;

// The first test that applies wins, so without an opponent the step is NoGuest even if decks were
// chosen. Chosen decks don't end DeckSelect, only sent ones do.
auto RoomMultiDeckUI::GetState() const -> State {
    auto const &own = Room().Own(), &opponent = Room().Opponent();
    if (!opponent.IsValid()) return State::NoGuest;
    if (IsSeriesOver()) return State::Finish;
    if (!own.IsDeckListSendFinish) return State::DeckSelect;
    return opponent.DeckList ? State::WaitReady : State::DeckSelectAfter;
}
static bool IsSame(const std::optional<DeckData>& one, const DeckData& other) {
    return one && one->GetDeckID() == other.GetDeckID();
}
bool RoomMultiDeckUI::CanPlay(const Player& player, const DeckData& deck) {
    // A ban bars one deck by its id, but a win bars every deck of the same class.
    return !IsSame(player.BanDeck, deck) && !std::ranges::count(player.MultiDeckWinClassList, deck.GetDeckClassID());
}

// ---- display

void RoomMultiDeckUI::UpdateUIBody() {
    // Comes first, because the frames drawn below depend on the selected deck.
    ChooseNext();
    RoomStepsUI::UpdateUIBody();
    auto const state = GetState();
    ShowDecks(*own_, Room().Own(), state);
    if (!Room().Opponent().IsFriendInviting) ShowDecks(*opponent_, Room().Opponent(), state);
    ShowState(state);
}
// Keeps the chosen deck if it can still be used, or else chooses the first one that can.
void RoomMultiDeckUI::ChooseNext() {
    auto& own = Room().Own();
    // Once the player is ready, the server is told about the selected deck, so it must not change
    // any more.
    if (Room().IsWatch() || IsReady()) return;
    if (GetState() != State::WaitReady || !own.DeckList) return own.SetSelectedDeck({});
    if (auto const chosen = own.SelectedDeck(); chosen && CanPlay(own, *chosen)) return;
    // If the first of three decks has already won and the second is banned, this finds the third.
    // If none can be played, the selection becomes empty.
    auto const next = std::ranges::find_if(*own.DeckList, [&](auto& deck) { return CanPlay(own, deck); });
    own.SetSelectedDeck(next == own.DeckList->end() ? std::optional<DeckData>() : *next);
}
void RoomMultiDeckUI::ShowDecks(RoomPlayerDisplayBase& seat, const Player& player, State state) {
    // This is a copy, because moving the banned deck must not change the order in DeckList.
    // RecoveryRoom finds banned decks by their place in that list.
    auto decks = player.IsValid() && player.DeckList ? *player.DeckList : std::vector<DeckData>();
    // The banned deck comes last.
    std::stable_partition(decks.begin(), decks.end(), [&](auto& deck) { return !IsSame(player.BanDeck, deck); });
    int const framed = FramedDeck(player, state);
    auto const count = std::size_t(Room().Rule().SelectDeckCount);
    // With five places, a SelectDeckCount of 3 and two decks, the first two places show decks, the
    // third is visible but empty, and the last two are hidden.
    for (std::size_t i = 0; i < seat.Decks.size(); ++i) {
        auto& place = *seat.Decks[i];
        place.gameObject().SetActive(i < count);
        bool const isThere = i < decks.size();
        place.Setup(isThere ? std::optional(decks[i]) : std::nullopt, IsOwnSeat(player));
        place.SetFrame(isThere && decks[i].GetDeckID() == framed);
        place.SetBan(isThere && IsSame(player.BanDeck, decks[i]));
        place.SetWin(isThere && std::ranges::count(player.MultiDeckWinClassList, decks[i].GetDeckClassID()));
        if (isThere) place.SetSelectable(CanPlay(player, decks[i]));
    }
    seat.ShowSeries({}, IsWinner(player));
}
void RoomMultiDeckUI::ShowState(State state) {
    auto const& own = Room().Own();
    switch (state) {
        case State::NoGuest:
        case State::DeckSelect:
            // Decks can be chosen before an opponent comes, but entered only afterwards, so in
            // NoGuest this button is disabled.
            if (own.DeckList) return ShowStep("RoomBattle_EnterDecks", state != State::NoGuest, [this] { Enter(); });
            return ShowStep("RoomBattle_ChooseDecks", true, [this] { OpenDeckSelect(); });
        case State::Finish:
            return ShowRematch();
        case State::WaitReady:
            return ShowReady();
        default:
            return ShowStep("RoomBattle_WaitOther", false, {});
    }
}
int RoomMultiDeckUI::FramedDeck(const Player& player, State state) const {
    auto const deck = player.SelectedDeck();
    // The opponent's seat gets no frame here, and 0 stands for no deck.
    return state == State::WaitReady && IsOwnSeat(player) && deck ? deck->GetDeckID() : 0;
}
void RoomMultiDeckUI::AddFiles(Names& files) const {
    for (auto const* const player : {&Room().Own(), &Room().Opponent()})
        for (auto const& deck : player->DeckList.value_or(std::vector<DeckData>()))
            for (auto& file : RoomDeckDisplay::GetDeckTexturePath(deck)) files.push_back(std::move(file));
}

// ---- input

void RoomMultiDeckUI::AttachPlayerEvent() {
    RoomStepsUI::AttachPlayerEvent();
    // The handlers attached below save through this object, so it is set up before them.
    _deckSerialize = RoomDeckListSerialize(Room().BattleParameterInstance.IsOpenDeckRoom || Room().Rule().IsDeckBan);
    auto const listen = [this](RoomPlayerDisplayBase& seat, bool isOwn) {
        for (auto const& place : seat.Decks)
            place->OnDeckSelect = [this, isOwn, deck = place](int) {
                // An empty place has no deck, so a tap on it does nothing. Player and step are
                // read at the time of the tap, not when the handler is attached.
                if (deck->Deck() && !Room().IsWatch())
                    OnTap(isOwn ? Room().Own() : Room().Opponent(), *deck->Deck(), GetState());
            };
    };
    listen(*own_, true);
    listen(*opponent_, false);
    Room().Opponent().EventHolder.OnMultiDeck.Set([this](auto&) {
        SaveDecks();
        UpdateUI();
    });
}
void RoomMultiDeckUI::OnTap(const Player& player, const DeckData& deck, State state) {
    if (!IsOwnSeat(player) || IsReady()) return;
    // This relies on the order of State, in which the steps before the decks are entered come
    // first.
    if (state <= State::DeckSelect) return OpenDeckSelect();
    if (state != State::WaitReady) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // A deck that can't be played doesn't stay selected, because ChooseNext replaces it during the
    // update.
    Room().Own().SetSelectedDeck(deck);
    UpdateUI();
}
void RoomMultiDeckUI::OpenDeckSelect() {
    if (LacksDecks()) return;
    auto const take = [self = Ref(*this)](const std::vector<DeckPtr>& chosen) {
        if (!self) return;
        std::vector<DeckData> decks;
        for (auto const& deck : chosen) decks.push_back(*deck);
        self->Room().Own().DeckList = std::move(decks);
        self->UpdateUI();
    };
    auto const dialog =
        MultiDeckSelectDialog::Open(Room().Rule().SelectDeckCount, Decks().DeckGroupListData, Decks().Format,
                                    Text("Battle_0007"), take, Room().CanUseNonPossessionCard);
    Keep(dialog->List());
}
void RoomMultiDeckUI::Enter() {
    // Needs a chosen list. ShowState offers this step only if there is one.
    Room().OwnCtrl->SendSetMultiDeck(*Room().Own().DeckList);
    SaveDecks();
    UpdateUI();
}
// In a gathering, decks are registered for one opponent, so the player is warned before leaving.
std::string_view RoomMultiDeckUI::LeavingText() const {
    auto const state = GetState();
    bool const isWaiting = state >= State::SelectBanDeck && state <= State::WaitReady;
    if (!Room().IsGathering || Room().IsWatch() || !isWaiting) return "";
    // The owner of a room outside a tournament closes it by leaving, which is the same distinction
    // that AskToLeave makes.
    return Room().IsOwner() && !Room().IsTournament() ? "Gathering_Room_0001" : "Gathering_Room_0002";
}
// Tells the server first which deck the player uses.
void RoomMultiDeckUI::SendReady() {
    auto const refused = [self = Ref(*this)] {
        if (self) self->SetReady(false);
    };
    // Ready follows only when the server has accepted the deck, and only if the player is still
    // ready, because the opponent may have left in the meantime. A refusal withdraws the
    // readiness. A deck must be selected when this is called.
    Room().OwnCtrl->SelectDeck(
        *Room().Own().SelectedDeck(),
        [self = Ref(*this)] {
            if (self && self->IsReady()) self->Room().OwnCtrl->Ready();
        },
        refused);
}

// ---- returning to the room

void RoomMultiDeckUI::SaveDecks() const {
    auto const &own = Room().Own(), &opponent = Room().Opponent();
    if (own.DeckList) _deckSerialize.SavePlayerDeck(*own.DeckList, own.BanDeck ? &*own.BanDeck : nullptr);
    if (opponent.DeckList) _deckSerialize.SaveEnemyDeckList(*opponent.DeckList, Decks().Format);
}
static void TakeOwnDecks(Player& own, const std::vector<DeckPtr>& found) {
    if (found.empty() || std::ranges::count(found, nullptr)) return;  // a deck was deleted, so the current list stays
    own.DeckList.emplace();
    for (auto const& deck : found) own.DeckList->push_back(*deck);
}
void RoomMultiDeckUI::SetupFinish(bool isBattleEnd) {
    if (!isBattleEnd || Room().IsWatch()) return;
    int const count = Room().Rule().SelectDeckCount;
    auto const enemy = _deckSerialize.LoadEnemyDeckList(count, Decks().Format);
    // The deck of the last battle may have won, so the choice is made anew by ChooseNext.
    Room().Own().SetSelectedDeck({});
    TakeOwnDecks(Room().Own(), _deckSerialize.LoadPlayerDeck(count, Decks()));
    Room().Opponent().DeckList = enemy.decks;
    Restore(enemy);
}
void RoomMultiDeckUI::RecoveryRoom(const RoomRecoveryAnswer& told) {
    auto &own = Room().Own(), &opponent = Room().Opponent();
    std::vector<DeckPtr> found;
    for (int const number : told.SelfDeckNumbers) found.push_back(GetDeckByDeckId(number));
    TakeOwnDecks(own, found);
    // TakeOwnDecks may leave the list unset, and then the player has to choose and enter decks
    // again.
    own.IsDeckListSendFinish = own.DeckList.has_value();
    own.IsOwnerRematchSelected = told.IsOwnerSelectRematch;
    // Without the opponent's decks, no bans are read and nothing is saved.
    if (told.OpponentDeckList.empty()) return;
    opponent.DeckList = told.OpponentDeckList;
    // Places count from 1, and 0 means no ban. With three decks, place 2 gives the deck at index
    // 1, while 0 and 4 give none. The deck lists must be set before this is used.
    auto const banned = [](const Player& player, int place) {
        return place > 0 && player.DeckList && place <= int(player.DeckList->size())
                   ? std::optional((*player.DeckList)[std::size_t(place - 1)])
                   : std::nullopt;
    };
    own.BanDeck = banned(own, told.SelfBan);
    opponent.BanDeck = banned(opponent, told.OpponentBan);
    SaveDecks();
}

const engine::ComponentType& RoomMultiDeckUIType() { return engine::TypeOf<RoomMultiDeckUI>(); }
}  // namespace quivel::RoomMatch
