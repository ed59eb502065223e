// Base of the room modes with drafted decks. Both players draft at the same time, and each sees the other's progress.
// Derived classes decide who plays which deck, and handle series.
#pragma once
#include "net/requests/rooms/draft_tasks.h"
#include "screens/arena/draft/draft.h"
#include "screens/rooms/series/room_steps_ui.h"

namespace quivel::RoomMatch {
class RoomTwoPickUICommon : public RoomStepsUI, protected DraftOwner {
public:
    void Update() override;
    void SetPlayerAliveCheckDisp(bool) override;
    void SetOpponentAliveCheckDisp(bool) override;
    void Fields(engine::Binder&) override;

protected:
    virtual const Player& DrafterFor(const Player& player) const { return player; }  // who drafts this player's deck
    std::optional<DeckData> DeckOf(const Player& player) const final { return DrafterFor(player).SelectedDeck(); }

    void SetDeckData(const DeckData&);
    void DropDeck(Player&);
    void MoveFromRoomToClassSelect();  // starts a draft
    DeckData GetDeckData() const;      // the drafted deck, once it is complete

    void AttachPlayerEvent() override;
    void UpdateUIBody() override;
    void AddFiles(Names&) const override;
    bool CanGetReady() const override { return Room().Own().SelectedDeck().has_value(); }
    void OnOpponentComes() override;
    void OnOpponentGoes() override;
    void SetupFinish(bool isBattleEnd) override;
    void RecoveryRoom(const RoomRecoveryAnswer&) override;
    void OnCaughtUp() override;

private:
    // ---- DraftOwner
    const CandidateClass& Leaders() const override { return Data::RoomTwoPickInfo->Candidates; }
    void ChooseLeader(const CandidateClass::Leader&, Then done, Then failed) override;
    const TwoPickDeck& Deck() const override { return Data::RoomTwoPickInfo->deckData; }
    const CandidateCardInfo& OfferedCards() const override { return Data::RoomTwoPickInfo->candidateCards; }
    void ChooseCards(int pairId, Then done, Then failed) override;
    void OnDeckComplete() override;
    bool IsWatched() const override { return Room().IsWatch(); }
    bool IsForOther() const override { return &DrafterFor(Room().Own()) != &Room().Own(); }
    std::string DeckTypeName() const override;
    std::string DeckDesc(int chaosId) const override;

    void ShowDeck(RoomPlayerDisplayBase&, const Player&) const;
    void DeckCreateCheckDialog();
    void OpenDraft();
    void BackRoomScene();
    void FollowDraft();  // for spectators: follows the owner's draft
    int watchedStep_ = 0;
    engine::Ref<Draft> draft_;
    engine::Ref<engine::Button> reCreateButton_;
    engine::Ref<engine::GameObject> notices_, mineAliveCheck_, enemyAliveCheck_;  // shown during the draft
    bool isBeginning_ = false;  // the request for leaders is under way
};
}  // namespace quivel::RoomMatch
