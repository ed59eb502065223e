// The screen of a private room: two players with their decks, and what they can do before the battle. Each room mode
// has its own view, which derives from this class. The table in room_root.cpp names their templates.
//     class RoomBo1UI : public RoomBase {
//         void UpdateUIBody() override { RoomBase::UpdateUIBody(); … draw the rest … }
//         void AddFiles(Names& files) const override { … files of its decks … }
//         bool CanGetReady() const override { … }
//     };
// A view stores no state of its own. It always draws the current state of the two players (Room().Own(),
// Room().Opponent()). After a change, call UpdateUI. Several calls in one frame draw only once.
// The functions are in room_base.cpp, room_ready.cpp (getting ready, until the battle) and room_leaving.cpp (all ways
// to leave).
#pragma once
#include "engine/core/templates.h"
#include "engine/device/device.h"
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/dialog/dialog_types.h"
#include "game/ui/ui_manager.h"
#include "net/rooms/room_connect_controller.h"
#include "screens/rooms/player_display.h"
#include "screens/rooms/room_deck_list.h"

namespace quivel {
class UICardList;
}
namespace quivel::RoomMatch {
class RoomFirstTurnSelect;
class RoomIdDisplay;

struct RoomOrigin {
    ViewScene scene;
    ChangeViewSceneParam place;
};
RoomOrigin OriginOf(const RoomConnectController&);  // the screen from which the player entered the room

class RoomBase : public engine::Component, public IRoomScreen {
public:
    using Names = AssetGroup::Names;
    void Initialize(UIBase& root);                // called once by the root
    virtual void onClose();                       // called before the view is destroyed
    void AskToLeave(std::function<void()> then);  // then: opens the screen that the player wanted

    RoomConnectController& Room() const { return *room_; }
    bool IsOwnSeat(const Player& player) const { return &player == &room_->Own(); }
    // The deck that this player uses next, as far as this device may show it.
    virtual std::optional<DeckData> DeckOf(const Player& player) const { return player.SelectedDeck(); }
    void UpdateUI() { isUpdateUIRequest_ = phase_ != Phase::Starting; }

    // ---- dialogs; a new dialog of the room replaces all others, and opens when none of the room's requests is running
    void CreateDialog(DialogSpec spec) { CreateDialog(std::move(spec), Notice::Other); }
    void CloseAllDialog();
    void Keep(DialogBase*);  // for a dialog that a view has opened: it closes with the others

    // ---- decks
    const RoomDeckList& Decks() const { return *_roomDeckList; }
    DeckPtr GetDeckByDeckId(int deckId) const { return _roomDeckList->GetDeckByDeckId(deckId); }
    // The deck may have been deleted or replaced on another device.
    bool IsStillPlayable(const DeckPtr& deck) const { return deck && deck->IsUsable(room_->CanUseNonPossessionCard); }
    void SetBattleDeckData(const DeckData&);  // sets the deck for the next battle
    void DeckCardListView(const DeckData&, bool isLocalPlayersDeck);
    bool EnableFlavorVoice(bool isLocalPlayersDeck) const;  // whether the cards in it can speak
    // Lets the player choose from the room's decks, and asks for confirmation. The opponent sees that the player is
    // choosing.
    void ChooseDeck(std::function<void(DeckPtr)> onDecide);

    // ---- IRoomScreen
    bool IsInitializeDone() const override { return isInitializeDone_; }
    bool IsRoomReadyComplete() const override { return isRoomReady_ || phase_ == Phase::Starting; }
    bool IsReceiveExitRoom() const override { return phase_ == Phase::Over; }
    bool IsTimeoutRelease() const override { return secondsWithoutBattle_ > MostSecondsWithoutBattle; }
    bool IsExistOppo() const override { return isExistOppo_; }
    void RefreshEnableFirstTurnChange() override;
    void SetPlayerAliveCheckDisp(bool disp) override { own_->SetAliveCheckDisp(disp); }
    void SetOpponentAliveCheckDisp(bool disp) override { opponent_->SetAliveCheckDisp(disp); }
    void DisconnectForceExitRoom() override;
    void ExitFailuredErrorDialog() override;
    void WatchBattle(const WatchedBattle&) override;
    void OnNoBattleWatched() override;
    void LeaveTo(ViewScene, std::string_view title, std::string_view text) override;
    void LeaveGathering(ViewScene, std::string_view title, std::string_view text) override;

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

protected:
    // ---- for derived classes; overrides call the inherited function first
    virtual void UpdateUIBody();            // called when all files from AddFiles are loaded
    virtual void AddFiles(Names&) const {}  // the files of both players are added already
    virtual bool CanGetReady() const = 0;   // whether the decks are ready; the player also needs an opponent
    virtual void SendReady();               // tells the server that the player is ready
    virtual void AttachPlayerEvent() {}     // adds events to both seats, after the common ones
    virtual void OnOpponentComes() {}
    virtual void OnOpponentGoes() {}
    virtual void SetupFinish(bool /*isBattleEnd*/) {}        // everything is loaded, but still covered
    virtual void RecoveryRoom(const RoomRecoveryAnswer&) {}  // called after a restart of the program, after SetupFinish
    // Called after RecoveryRoom and all missed messages. The opponent may still see the player choosing a deck, so this
    // ends it.
    virtual void OnCaughtUp() { room_->OwnCtrl->SelectDeckClose(); }
    virtual std::string_view LeavingText() const { return ""; }  // question before leaving; "" uses the default

    bool LacksDecks();  // if so, tells the player, and leads out of a gathering
    bool IsReady() const { return readiness_ != Readiness::No; }
    bool IsTournamentRoomEnd() const { return room_->IsTournament() && room_->IsTournamentSettled; }
    void SetReady(bool);
    void SetReadyButtonVisible(bool);  // for views that show another button in its place
    void SetInsideVisible(bool);       // hidden while something else covers the whole screen
    static void OnClick(engine::Button&, std::function<void()>, SeType = SeType::SYS_BTN_DECIDE);
    engine::Ref<RoomPlayerDisplayBase> own_, opponent_;

private:
    enum class Phase : std::uint8_t {
        Open,
        Starting,  // a battle begins
        Leaving,   // the player leaves; the server hasn't answered yet
        Over,      // the player has left or was sent out
    };
    enum class Readiness : std::uint8_t {
        No,
        Sent,
        Confirmed,   // by the server; from now on, the player can cancel it
        Cancelling,  // the server hasn't answered yet
    };
    enum class Notice : std::uint8_t { Other, LeavingQuestion, SomebodyLeft };
    static constexpr float MostSecondsWithoutBattle = 1800;
    struct Opening;
    void CreateDialog(DialogSpec, Notice);
    static engine::Routine Setup(engine::Ref<RoomBase>);
    static engine::Routine CatchUp(engine::Ref<RoomBase>);
    void AttachEvent();
    void AttachOwnEvent();
    void AttachOpponentEvent();
    void OnOpponentEntered();
    void Redraw();
    void RestoreStamps(bool isBattleEnd);

    // ---- getting ready (room_ready.cpp)
    void OnBtnReady();
    void OnBtnCancelReady();
    bool CanCancelReady() const;
    void SuccessCancelReady();
    void UpdateReadyButton();
    void ShowEnd();
    void CheckMatching();
    void OnRoomReady();
    void CountTimeout();
    void SetFooterBackBtnEnable(bool);

    // ---- leaving (room_leaving.cpp)
    void GoBack();
    void ExitOrRelease(std::function<void()> then);
    void Leave(std::string_view title, std::string_view text, std::function<void()> go);
    void WatchLeaving();
    void FinishLeaving();
    void OnOpponentLeft(std::string_view text);
    void TellThatSomebodyLeft(std::string_view text);

    engine::StayAwake const awake_;  // the player may have to wait long for the opponent
    std::shared_ptr<RoomConnectController> room_;
    engine::Ref<UIBase> root_;
    std::shared_ptr<RoomDeckList> const _roomDeckList = std::make_shared<RoomDeckList>();
    engine::Ref<RoomFirstTurnSelect> FirstTurnSelect;
    engine::Ref<engine::Button> m_btnReady, m_btnCancelReady, stageButton_, ReturnTournamentButton;
    engine::Ref<engine::Label> waiting_, hint_;
    engine::Ref<engine::GameObject> inside_;
    engine::Ref<RoomIdDisplay> _roomIdRoot;
    engine::Ref<engine::Picture> _BgSprite;

    Phase phase_ = Phase::Open;
    Readiness readiness_ = Readiness::No;
    Notice notice_ = Notice::Other;   // the open dialog
    bool isInitializeDone_ = false;   // the room is loaded, and up to date after a restart
    bool isExistOppo_ = false;        // there is an opponent
    bool isRoomReady_ = false;        // both players are ready, and the battle begins as soon as it can
    bool isUpdateUIRequest_ = false;  // draw in the next frame
    bool isDrawn_ = false;            // at least once
    bool isUncovered_ = false;        // the player sees the room
    bool isInsideVisible_ = true;     // see SetInsideVisible
    float secondsSinceReady_ = 0, secondsWithoutBattle_ = 0;
    std::function<void()> afterLeaving_;
    std::optional<DialogSpec> nextDialog_;
    std::vector<engine::Ref<DialogBase>> dialogs_;
    engine::Ref<UICardList> cardList_;
    Names shown_;  // the files that were last loaded
    AssetGroup files_;
};
}  // namespace quivel::RoomMatch
