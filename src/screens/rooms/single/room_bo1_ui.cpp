// One game with hidden decks. After a battle, the last deck is already selected.
#include "framework/util/player_prefs_wrapper.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using Prefs = PlayerPrefsWrapper;

// A chosen deck and a restored one both go through SetDeckData, which stores the choice and then
// selects the deck in the room. SetLastUseDeck reads the stored choice back after a battle or a
// recovery. The opponent's deck is never passed to its display.
class RoomBo1UI final : public RoomBase {
public:
    void Fields(engine::Binder& b) override {
        RoomBase::Fields(b);
        b("deckButton", _deckButton);
    }

private:
    void AttachPlayerEvent() override {
        // UpdateUIBody uses this reference, so AttachPlayerEvent must have run before the first
        // refresh.
        _selectDeckDisplay = own_->Decks.at(0);
        auto const choose = [this] { ChooseDeck([this](const DeckPtr& deck) { SetDeckData(*deck); }); };
        // Once the player is ready, a tap no longer opens the choice, so the deck can't change
        // under a confirmed game.
        _selectDeckDisplay->OnDeckSelect = [this, choose](int) {
            if (!IsReady()) choose();
        };
        OnClick(*_deckButton, choose);
        _deckButton->gameObject().SetActive(!Room().IsWatch());
        own_->Decks.at(0)->SetHint(Text(Room().IsWatch() ? "RoomBattle_Hidden" : "RoomBattle_ChooseDeck"));
        opponent_->Decks.at(0)->SetHint(Text("RoomBattle_Hidden"));
    }
    void UpdateUIBody() override {
        RoomBase::UpdateUIBody();
        _selectDeckDisplay->Setup(Room().Own().SelectedDeck(), true);
        // An empty deck is set on each refresh, so the display has nothing to show but its hint.
        opponent_->Decks.at(0)->Setup({}, false);
        UIManager::SetObjectToGrey(_deckButton->gameObject(), IsReady());
    }
    void AddFiles(Names& files) const override {
        if (auto const deck = Room().Own().SelectedDeck())
            for (auto& file : RoomDeckDisplay::GetDeckTexturePath(*deck)) files.push_back(std::move(file));
    }
    bool CanGetReady() const override { return Room().Own().SelectedDeck().has_value(); }

    void SetDeckData(const DeckData& deck) {
        SetBattleDeckData(deck);
        // Conventions have their own key, so a deck chosen there doesn't replace the last deck of
        // normal rooms. In normal rooms the two flags and the ID belong together: SetLastUseDeck
        // needs the flags to know in which group to look up the ID. Write all three or none.
        if (Room().IsConvention) {
            Prefs::SetValue(Prefs::CONVENTION_LAST_SELECT_DECK_ID, deck.GetDeckID());
        } else {
            Prefs::SetValue(Prefs::LAST_BATTLE_IS_DEFDECK, deck.IsDefaultDeck());
            Prefs::SetValue(Prefs::LAST_BATTLE_IS_TRIALDECK, deck.IsDeckAttributeMatch(DeckAttributeType::TrialDeck));
            Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, deck.GetDeckID());
        }
        Room().OwnCtrl->SelectDeck(deck);
    }
    void SetupFinish(bool isBattleEnd) override {
        if (isBattleEnd && !Room().IsWatch()) SetLastUseDeck();
    }
    // The server's answer isn't used here. The deck comes from the stored choice, as after a
    // battle.
    void RecoveryRoom(const RoomRecoveryAnswer&) override { SetLastUseDeck(); }
    void SetLastUseDeck() {  // does nothing if that deck no longer exists
        auto const& key = Room().IsConvention ? Prefs::CONVENTION_LAST_SELECT_DECK_ID : Prefs::LAST_BATTLE_DECK_ID;
        int const id = Prefs::GetValue(key);
        auto const lent = [&](const Prefs::IntEntry& isLent, DeckAttributeType type) {  // ids exist once per type
            return !Room().IsConvention && Prefs::GetBool(isLent)
                       ? Decks().DeckGroupListData.GetDeckByAttribute(type, id, Format::All)
                       : nullptr;
        };
        // The first match wins. If ID 7 was stored with only the default flag, the trial lookup
        // gives null without searching, and the default decks are searched for 7. If that finds
        // nothing, or neither flag is set, GetDeckByDeckId(7) decides. In a convention both
        // lookups give null, so only the last one counts.
        auto deck = lent(Prefs::LAST_BATTLE_IS_TRIALDECK, DeckAttributeType::TrialDeck);
        if (!deck) deck = lent(Prefs::LAST_BATTLE_IS_DEFDECK, DeckAttributeType::DefaultDeck);
        if (!deck) deck = GetDeckByDeckId(id);
        if (IsStillPlayable(deck)) SetDeckData(*deck);
    }
    engine::Ref<RoomDeckDisplay> _selectDeckDisplay;
    engine::Ref<engine::Button> _deckButton;
};
const engine::ComponentType& RoomBo1UIType() { return engine::TypeOf<RoomBo1UI>(); }
}  // namespace quivel::RoomMatch
