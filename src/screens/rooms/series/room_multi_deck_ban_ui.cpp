// A series in which each player first bans one of the opponent's decks. Both see all cards.
#include "framework/util/player_prefs_wrapper.h"
#include "screens/rooms/series/room_multi_deck_ui.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel::RoomMatch {
using engine::Ref;

// Shows the selected deck, and asks whether to ban it.
class RoomMultiDeckBanConfirmDialog : public engine::Component {
public:
    // The deck appears only after its images are loaded. The handler keeps its own copy of the
    // deck, because the caller's may have changed by then, and does nothing if the dialog is gone.
    void Initialize(RoomBase& room, const DeckData& deck) {
        _deckDisplay->Initialize(room);
        files_.Load(RoomDeckDisplay::GetDeckTexturePath(deck), [self = Ref(*this), deck] {
            if (self) self->_deckDisplay->Setup(deck, false);
        });
    }
    void Fields(engine::Binder& b) override { b("deck", _deckDisplay); }

private:
    Ref<RoomDeckDisplay> _deckDisplay;
    AssetGroup files_;
};
const engine::ComponentType& RoomMultiDeckBanConfirmDialogType() {
    return engine::TypeOf<RoomMultiDeckBanConfirmDialog>();
}

class RoomMultiDeckBanUI final : public RoomMultiDeckUI {
    // Adds two steps once both deck lists are known. Opponent().BanDeck is the deck that this
    // player bans, and Own().BanDeck the one that the opponent bans. If both are empty, the step
    // is SelectBanDeck. With only the first set it is SelectBanDeckAfter, and with both WaitReady.
    State GetState() const override {
        auto const state = RoomMultiDeckUI::GetState();
        if (state != State::WaitReady) return state;
        if (!Room().Opponent().BanDeck) return State::SelectBanDeck;
        return Room().Own().BanDeck ? State::WaitReady : State::SelectBanDeckAfter;
    }
    void AttachPlayerEvent() override {
        RoomMultiDeckUI::AttachPlayerEvent();
        Room().Opponent().EventHolder.OnBanDeckDecide.Set([this](auto&) {
            // The player's decks are stored together with the one banned among them, which is
            // known only now.
            SaveDecks();
            UpdateUI();
        });
    }
    void ShowState(State state) override {
        // SelectBanDeckAfter goes to the base class too, whose default case tells the player to
        // wait for the other.
        if (state != State::SelectBanDeck) return RoomMultiDeckUI::ShowState(state);
        ShowStep("RoomBattle_BanDeck", true, [this] { OnClickBanDeckDecideButton(); });
    }

    // ---- the selected deck; at first the first one
    const DeckData& Candidate() const {
        // Valid only in the step SelectBanDeck, when the opponent's list exists. The list must
        // have a deck, because at() throws on an empty one.
        auto const& decks = *Room().Opponent().DeckList;
        auto const chosen = std::ranges::find(decks, candidate_, &DeckData::GetDeckID);
        return chosen == decks.end() ? decks.at(0) : *chosen;
    }
    int FramedDeck(const Player& player, State state) const override {
        if (state != State::SelectBanDeck) return RoomMultiDeckUI::FramedDeck(player, state);
        return IsOwnSeat(player) ? 0 : Candidate().GetDeckID();
    }
    void OnTap(const Player& player, const DeckData& deck, State state) override {
        if (IsOwnSeat(player) || state != State::SelectBanDeck) return RoomMultiDeckUI::OnTap(player, deck, state);
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        candidate_ = deck.GetDeckID();
        UpdateUI();
    }
    void OnClickBanDeckDecideButton() {
        if (GetState() != State::SelectBanDeck) return;
        CloseAllDialog();
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        Keep(dialog);
        dialog->SetTitleLabel(Text("RoomBattle_0165"));
        dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
        dialog->SetButtonText(Text("Common_0004"));
        // The handler keeps a copy of the deck that the dialog shows, and tests the step again,
        // because it can change while the dialog is open.
        dialog->onPushButton1.Set([self = Ref(*this), deck = Candidate()] {
            if (self && self->GetState() == State::SelectBanDeck) self->OnDecideBanDeck(deck);
        });
        FillDialog<RoomMultiDeckBanConfirmDialog>(*dialog, "UI/Rooms/BanConfirm").Initialize(*this, Candidate());
    }
    void OnDecideBanDeck(const DeckData& deck) {
        _deckSerialize.SaveEnemyBanDeck(deck);
        Room().OwnCtrl->SendBanDeck(deck);
        UpdateUI();
    }
    void Restore(const RoomDeckListSerialize::EnemyDecks& enemy) override {
        // A banned deck that has been deleted isn't found, and then the player's value stays as it
        // is.
        if (auto const own = _deckSerialize.LoadPlayerBanDeck(Decks())) Room().Own().BanDeck = *own;
        Room().Opponent().BanDeck = enemy.ban;
    }
    void RecoveryRoom(const RoomRecoveryAnswer& told) override {
        RoomMultiDeckUI::RecoveryRoom(told);
        // SaveDecks in the base class stores the player's own banned deck, but not the opponent's.
        if (auto const& ban = Room().Opponent().BanDeck) _deckSerialize.SaveEnemyBanDeck(*ban);
    }
    int candidate_ = 0;
};
const engine::ComponentType& RoomMultiDeckBanUIType() { return engine::TypeOf<RoomMultiDeckBanUI>(); }
}  // namespace quivel::RoomMatch
