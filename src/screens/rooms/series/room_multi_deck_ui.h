// A series with several decks each: both enter theirs, then each game is played with one of them, until the classes of
// one player have won often enough. A class that has won rests.
#pragma once
#include "screens/rooms/series/room_steps_ui.h"

namespace quivel::RoomMatch {
class RoomMultiDeckUI : public RoomStepsUI {
protected:
    enum class State { NoGuest, DeckSelect, DeckSelectAfter, SelectBanDeck, SelectBanDeckAfter, WaitReady, Finish };
    virtual State GetState() const;
    virtual void ShowState(State);                                     // its button
    virtual int FramedDeck(const Player&, State) const;                // its id; 0: none
    virtual void OnTap(const Player&, const DeckData&, State);         // on one of his decks
    virtual void Restore(const RoomDeckListSerialize::EnemyDecks&) {}  // beside the lists
    void SaveDecks() const;                                            // both lists, for the next time the room opens
    static bool CanPlay(const Player&, const DeckData&);

    void AttachPlayerEvent() override;
    void UpdateUIBody() override;
    void AddFiles(Names&) const override;
    bool CanGetReady() const override { return GetState() == State::WaitReady && Room().Own().SelectedDeck(); }
    void SendReady() override;
    void SetupFinish(bool isBattleEnd) override;
    void RecoveryRoom(const RoomRecoveryAnswer&) override;
    std::string_view LeavingText() const override;
    RoomDeckListSerialize _deckSerialize{
        false};  // of the opponent's decks it keeps the cards, too, where they are shown

private:
    void ChooseNext();
    void ShowDecks(RoomPlayerDisplayBase&, const Player&, State);
    void OpenDeckSelect();
    void Enter();
};
}  // namespace quivel::RoomMatch
