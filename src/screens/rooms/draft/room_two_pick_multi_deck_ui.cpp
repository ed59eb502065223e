// A series with drafted decks: each game needs a new one. At the end, the player can look at all of them.
#include "net/requests/rooms/room_recovery.h"
#include "net/rooms/watch/player_controller_for_watching.h"
#include "screens/rooms/draft/result_deck_list.h"
#include "screens/rooms/draft/room_two_pick_ui_common.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;

class RoomTwoPickMultiDeckUI final : public RoomTwoPickUICommon {
public:
    void Fields(engine::Binder& b) override {
        RoomTwoPickUICommon::Fields(b);
        b("deckListButton", deckListButton_);
    }

private:
    void AttachPlayerEvent() override {
        RoomTwoPickUICommon::AttachPlayerEvent();
        OnClick(*deckListButton_, [this] { OpenDeckList(); });
    }
    void UpdateUIBody() override {
        RoomTwoPickUICommon::UpdateUIBody();
        // The list button appears only once the series is over. Until then the stored list is
        // reset on each refresh, so a stored list can be reused without asking again.
        bool const isOver = IsSeriesOver();
        deckListButton_->gameObject().SetActive(isOver);
        opponent_->SetBusy(!isOver && Room().Opponent().GetMultiDeckHistoryCount(Room().Own().ViewerId) > 0);
        if (!isOver) Data::RoomTwoPickMultiDeckInfo.Reset();  // removes the decks of an earlier series
    }
    void OpenDeckList() {
        // The answer may come after the screen has gone, hence the check of self. The stored list
        // is read without a check, so it must be filled before this runs.
        auto const open = [self = Ref(*this)] {
            if (self)
                self->Keep(RoomResultDeckListDialog::Open(*Data::RoomTwoPickMultiDeckInfo,
                                                          self->Room().SelfSleeveIdForTwoPick));
        };
        if (Data::RoomTwoPickMultiDeckInfo) return open();
        // Spectators get the list through the watching controller and players through a server
        // request. Both continue with the same open step.
        if (Room().IsWatch()) return Room().Watching->EmitGetDeck(open);
        Room().OwnCtrl->ConnectAPI(OpenRoom2PickMultiBattleDeckListTask(Room().RoomID), open);
    }
    void OnOpponentComes() override {
        RoomTwoPickUICommon::OnOpponentComes();
        Room().OwnCtrl->ConnectAPI(OpenRoomInitializeOwnerRoomRelationsTask());
    }
    void SetupFinish(bool isBattleEnd) override {
        // The base version keeps the decks and reports them to spectators. It is skipped only when
        // a player returns from a battle that used up the deck: both decks are then dropped, and
        // the step that starts a draft can come back.
        if (!isBattleEnd || Room().IsWatch() || !Data::InitializeRoomBattle->IsUsedDeck)
            return RoomTwoPickUICommon::SetupFinish(isBattleEnd);
        DropDeck(Room().Own());
        DropDeck(Room().Opponent());
    }
    void RecoveryRoom(const RoomRecoveryAnswer& told) override {
        auto& own = Room().Own();
        own.IsOwnerRematchSelected = told.IsOwnerSelectRematch;
        if (told.IsNeedClearOwnerWinClassHistory) {  // only the opponent has started the next series
            own.ClearRematchOwner();
            Room().Opponent().ClearDeckListAndWin();
            Room().OwnCtrl->ConnectAPI(OpenRoomInitializeOwnerRoomRelationsTask());
        }
        // This is asked after the clearing above, so it judges the series as it stands now. If the
        // series is over, the base must not run, as it could reopen a draft or select a deck
        // again.
        if (!IsSeriesOver()) RoomTwoPickUICommon::RecoveryRoom(told);
    }
    Ref<engine::Button> deckListButton_;
};
const engine::ComponentType& RoomTwoPickMultiDeckUIType() { return engine::TypeOf<RoomTwoPickMultiDeckUI>(); }
}  // namespace quivel::RoomMatch
