// The backdraft mode: each player drafts the opponent's deck. Each seat shows the deck that its player will use. Before
// the battle, this device only knows the deck that was drafted here.
#include "battle/online/user_info.h"
#include "net/matching/matching.h"
#include "net/requests/rooms/room_recovery.h"
#include "screens/rooms/draft/room_two_pick_ui_common.h"

namespace quivel::RoomMatch {
class RoomTwoPickDraftUI final : public RoomTwoPickUICommon {
    const Player& DrafterFor(const Player& player) const override {
        return IsOwnSeat(player) ? Room().Opponent() : Room().Own();
    }
    void AttachPlayerEvent() override {
        RoomTwoPickUICommon::AttachPlayerEvent();
        Room().Opponent().EventHolder.OnTwoPickDeckReset.Set([this] {
            Room().Opponent().SetSelectedDeck({});
            Room().OwnCtrl->SendOpponentResetForWatch();
            UpdateUI();
        });
    }
    void SetupFinish(bool isBattleEnd) override {
        if (isBattleEnd && !Room().IsWatch()) RestoreLastBattleDeck();
        RoomTwoPickUICommon::SetupFinish(isBattleEnd);
    }
    // The data of the last battle contains the deck that the player used.
    void RestoreLastBattleDeck() {
        if (!Data::NetworkUserInfo) return;
        auto const& told = *Data::NetworkUserInfo;
        TwoPickDeck deck;
        deck.classId = told.BattleStartInfo(true).ClassId;
        deck.cardIds = told.GetSelfDeck();
        TakeOpponentsDeck(deck);
    }
    void RecoveryRoom(const RoomRecoveryAnswer& told) override {
        RoomTwoPickUICommon::RecoveryRoom(told);
        if (told.TwoPickDraftEnemyChoiceDeck) TakeOpponentsDeck(*told.TwoPickDraftEnemyChoiceDeck);
    }
    void TakeOpponentsDeck(const TwoPickDeck& drafted) {
        auto const deck = ToDeckData(drafted);
        if (!deck->GetSkinId(true)) return;  // unknown class
        deck->SetDeckIsComplete(true);
        Room().Opponent().SetSelectedDeck(*deck);
    }
};
const engine::ComponentType& RoomTwoPickDraftUIType() { return engine::TypeOf<RoomTwoPickDraftUI>(); }
}  // namespace quivel::RoomMatch
