// A series with several decks per player. Both register their decks, and each game uses one of them. A class that has
// won can't be used again. The first player with enough winning classes wins the series.
#pragma once
#include "screens/rooms/series/room_steps_ui.h"

namespace quivel::RoomMatch {
class RoomMultiDeckUI : public RoomStepsUI {
protected:
    enum class State { NoGuest, DeckSelect, DeckSelectAfter, SelectBanDeck, SelectBanDeckAfter, WaitReady, Finish };
    virtual State GetState() const;
    virtual void ShowState(State);                                     // shows the button for this state
    virtual int FramedDeck(const Player&, State) const;                // id of the framed deck; 0: none
    virtual void OnTap(const Player&, const DeckData&, State);         // called when a deck of this player was tapped
    virtual void Restore(const RoomDeckListSerialize::EnemyDecks&) {}  // further data, after the lists
    void SaveDecks() const;  // stores both lists, for when the room opens again
    static bool CanPlay(const Player&, const DeckData&);

    void AttachPlayerEvent() override;
    void UpdateUIBody() override;
    void AddFiles(Names&) const override;
    bool CanGetReady() const override { return GetState() == State::WaitReady && Room().Own().SelectedDeck(); }
    void SendReady() override;
    void SetupFinish(bool isBattleEnd) override;
    void RecoveryRoom(const RoomRecoveryAnswer&) override;
    std::string_view LeavingText() const override;
    // true: also stores the cards of the opponent's decks, for modes that show them
    RoomDeckListSerialize _deckSerialize{false};

private:
    void ChooseNext();
    void ShowDecks(RoomPlayerDisplayBase&, const Player&, State);
    void OpenDeckSelect();
    void Enter();
};
}  // namespace quivel::RoomMatch
