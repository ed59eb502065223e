// One game with open decks: both players confirm their deck, and then each sees the other's.
#include "net/requests/rooms/room_recovery.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
// Choosing a deck only selects it locally. The second button saves and sends it, and the
// opponent's deck arrives through OnMultiDeck. Ready becomes possible once both steps are done.
// Both decks are also kept in _deckSerialize, so that SetupFinish can bring them back after a
// battle.
class RoomBo1DeckOpenUI final : public RoomBase {
public:
    void Fields(engine::Binder& b) override {
        RoomBase::Fields(b);
        b("deckButton", _deckSelectButton), b("showDeckButton", _deckSelectEndButton);
    }

private:
    // The order matters: "state <= DeckSelect" is used for the phase in which the own deck can
    // still be changed.
    enum class State { NoGuest, DeckSelect, DeckSelectEnd, WaitReady };
    // The state isn't stored but derived from the room on each call, so there is nothing to keep
    // in step. The checks run in order: without a valid opponent the result is NoGuest, even if
    // the own deck was already sent.
    State GetState() const {
        if (!Room().Opponent().IsValid()) return State::NoGuest;
        if (!Room().Own().IsDeckListSendFinish) return State::DeckSelect;
        return Room().Opponent().SelectedDeck() ? State::WaitReady : State::DeckSelectEnd;
    }
    // Only the two players see the decks, not the spectators.
    std::optional<DeckData> DeckOf(const Player& player) const override {
        return Room().IsWatch() ? std::nullopt : player.SelectedDeck();
    }
    void AttachPlayerEvent() override {
        auto const choose = [this] {
            ChooseDeck([this](const DeckPtr& deck) {
                Room().Own().SetSelectedDeck(*deck);
                UpdateUI();
            });
        };
        // A tap opens the choice only until the own deck is sent. The handler captures choose by
        // value, because the local lambda is gone when the tap comes.
        own_->Decks.at(0)->OnDeckSelect = [this, choose](int) {
            if (GetState() <= State::DeckSelect) choose();
        };
        own_->Decks.at(0)->SetHint(Text(Room().IsWatch() ? "RoomBattle_NotShown" : "RoomBattle_ChooseDeck"));
        opponent_->Decks.at(0)->SetHint(Text("RoomBattle_NotShown"));
        OnClick(*_deckSelectButton, choose);
        OnClick(*_deckSelectEndButton, [this] { OnClickDeckSelectEndButton(); });
        Room().Opponent().EventHolder.OnMultiDeck.Set([this](const std::vector<DeckData>& decks) {
            // An empty list is ignored, since the code below reads decks[0]. The deck is stored
            // before the refresh, and setting it moves GetState on to WaitReady if the own deck
            // was already sent.
            if (decks.empty()) return;
            _deckSerialize.SaveEnemyDeckList({decks[0]}, Decks().Format);
            Room().Opponent().SetSelectedDeck(decks[0]);
            UpdateUI();
        });
    }
    void UpdateUIBody() override {
        RoomBase::UpdateUIBody();
        auto const state = GetState();
        bool const isSeat = !Room().IsWatch();
        own_->Decks.at(0)->Setup(DeckOf(Room().Own()), true);
        opponent_->Decks.at(0)->Setup(DeckOf(Room().Opponent()), false);
        SetReadyButtonVisible(isSeat && state == State::WaitReady);
        _deckSelectButton->gameObject().SetActive(isSeat && state <= State::DeckSelect);
        // This button stays visible until WaitReady but is grey unless it can be used. With no
        // guest it is grey even if a deck is selected. In DeckSelect it lights up once there is a
        // deck, and in DeckSelectEnd it is grey again while the opponent decides.
        _deckSelectEndButton->gameObject().SetActive(isSeat && state != State::WaitReady);
        UIManager::SetObjectToGrey(_deckSelectEndButton->gameObject(),
                                   state != State::DeckSelect || !Room().Own().SelectedDeck());
    }
    void AddFiles(Names& files) const override {
        for (auto const* const player : {&Room().Own(), &Room().Opponent()})
            if (auto const deck = player->SelectedDeck())
                for (auto& file : RoomDeckDisplay::GetDeckTexturePath(*deck)) files.push_back(std::move(file));
    }
    bool CanGetReady() const override { return GetState() == State::WaitReady; }

    void OnClickDeckSelectEndButton() {
        auto const deck = Room().Own().SelectedDeck();
        if (!deck) return;
        // SetupFinish loads this stored deck to send it again after the battle.
        _deckSerialize.SavePlayerDeck({*deck});
        Room().OwnCtrl->SendSetDeckForDeckOpenBo1(*deck);
        UpdateUI();
    }
    // Runs only for players who return from a battle. The opponent's deck is restored from storage
    // without waiting for OnMultiDeck, while the own deck is sent again, and only if it can still
    // be played.
    void SetupFinish(bool isBattleEnd) override {
        if (!isBattleEnd || Room().IsWatch()) return;
        auto const enemy = _deckSerialize.LoadEnemyDeckList(1, Decks().Format);
        Room().Opponent().SetSelectedDeck(enemy.decks[0]);
        if (auto const own = _deckSerialize.LoadPlayerDeck(1, Decks())[0]; IsStillPlayable(own))
            Room().OwnCtrl->SendSetDeckForDeckOpenBo1(*own);
    }
    void RecoveryRoom(const RoomRecoveryAnswer& told) override {
        // Either list may be empty. The opponent's deck is handled first, because the next line
        // returns when no own deck is known.
        if (!told.OpponentDeckList.empty()) Room().Opponent().SetSelectedDeck(told.OpponentDeckList[0]);
        if (told.SelfDeckNumbers.empty()) return;
        if (auto const own = GetDeckByDeckId(told.SelfDeckNumbers[0]); IsStillPlayable(own))
            Room().OwnCtrl->SendSetDeckForDeckOpenBo1(*own);
    }
    RoomDeckListSerialize _deckSerialize{true};
    engine::Ref<engine::Button> _deckSelectButton, _deckSelectEndButton;
};
const engine::ComponentType& RoomBo1DeckOpenUIType() { return engine::TypeOf<RoomBo1DeckOpenUI>(); }
}  // namespace quivel::RoomMatch
