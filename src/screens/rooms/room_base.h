// The screen of a private room: two people at a table, each with his decks, and what they may do before they fight. Each
// rule has a view of its own, derived from this (the table in room_root.cpp names their templates):
//     class RoomBo1UI : public RoomBase {
//         void UpdateUIBody() override { RoomBase::UpdateUIBody(); … the rest of what is seen … }
//         void AddFiles(Names& files) const override { … what it shows of decks … }
//         bool CanGetReady() const override { … }
//     };
// A view keeps nothing by itself: each redraw follows from the two players (Room().Own(), Room().Opponent()). Whatever
// changes them asks for one by UpdateUI; several in a frame are one.
// Bodies: room_base.cpp; room_ready.cpp: getting ready, up to the battle; room_leaving.cpp: all ways out.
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
RoomOrigin OriginOf(const RoomConnectController&);  // where the way into it began

class RoomBase : public engine::Component, public IRoomScreen {
public:
    using Names = AssetGroup::Names;
    void Initialize(UIBase& root);                // by the root, once
    virtual void onClose();                       // before it is destroyed
    void AskToLeave(std::function<void()> then);  // then: what takes him where he wants to go

    RoomConnectController& Room() const { return *room_; }
    bool IsOwnSeat(const Player& player) const { return &player == &room_->Own(); }
    // The deck that he plays next, as far as it may be seen here.
    virtual std::optional<DeckData> DeckOf(const Player& player) const { return player.SelectedDeck(); }
    void UpdateUI() { isUpdateUIRequest_ = !isMatchingStart_; }

    // ---- dialogs. One of the room's own replaces all others, and appears once no request of the room runs
    void CreateDialog(DialogSpec);
    void CloseAllDialog();
    void Keep(DialogBase*);  // one that a view has opened: it closes with the others

    // ---- decks
    const RoomDeckList& Decks() const { return *_roomDeckList; }
    DeckPtr GetDeckByDeckId(int deckId) const { return _roomDeckList->GetDeckByDeckId(deckId); }
    // Another device may have emptied its place meanwhile, or made another one of it.
    bool IsStillPlayable(const DeckPtr& deck) const { return deck && deck->IsUsable(room_->CanUseNonPossessionCard); }
    void SetBattleDeckData(const DeckData&);  // the next battle is played with it
    void DeckCardListView(const DeckData&, bool isLocalPlayersDeck);
    bool EnableFlavorVoice(bool isLocalPlayersDeck) const;  // of the cards in it
    // A deck is picked from those of the room, and asked about. The other player sees that he is choosing.
    void ChooseDeck(std::function<void(DeckPtr)> onDecide);

    // ---- what the session asks and tells
    bool IsInitializeDone() const override { return isInitializeDone_; }
    bool IsRoomReadyComplete() const override { return isRoomReady_ || isMatchingStart_; }
    bool IsReceiveExitRoom() const override { return isOver_; }
    bool IsTimeoutRelease() const override { return isTimeoutRelease_; }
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
    // ---- of each view; overrides call the inherited ones first
    virtual void UpdateUIBody();            // all that AddFiles has named is there
    virtual void AddFiles(Names&) const {}  // beside those of the two people
    virtual bool CanGetReady() const = 0;   // from the decks' side; he needs an opponent in any case
    virtual void SendReady();               // he is: tells the server
    virtual void AttachPlayerEvent() {}     // its own events of both seats, after the common ones
    virtual void OnOpponentComes() {}
    virtual void OnOpponentGoes() {}
    virtual void SetupFinish(bool /*isBattleEnd*/) {}  // all is there, nobody has seen it yet; true: back from a battle
    virtual void RecoveryRoom(const RoomRecoveryAnswer&) {}  // back after the program was ended; after SetupFinish
    // After RecoveryRoom, and all messages that had been missed. Others may still see him choose from his last list.
    virtual void OnCaughtUp() { room_->OwnCtrl->SelectDeckClose(); }
    virtual std::string_view LeavingText() const { return ""; }  // what he is asked before he leaves; "": as usual

    bool LacksDecks();  // then he is told, and led out of a gathering
    bool IsReady() const { return isReady_; }
    bool IsTournamentRoomEnd() const { return room_->IsTournament() && room_->IsTournamentSettled; }
    void SetReady(bool);
    void SetReadyButtonVisible(bool);  // where a view has another button in its place
    void SetInsideVisible(bool);       // not while something else takes the whole screen
    static void OnClick(engine::Button&, std::function<void()>, SeType = SeType::SYS_BTN_DECIDE);
    engine::Ref<RoomPlayerDisplayBase> own_, opponent_;

private:
    struct Opening;
    static engine::Routine Setup(engine::Ref<RoomBase>);
    static engine::Routine CatchUp(engine::Ref<RoomBase>);
    void AttachEvent();
    void AttachOwnEvent();
    void AttachOpponentEvent();
    void OnOpponentEntered();
    void Redraw();
    void RestoreStamps(bool isBattleEnd);

    // ---- room_ready.cpp
    void OnBtnReady();
    void OnBtnCancelReady();
    bool CanCancelReady() const;
    void SetExistOpponent(bool exist);
    void SuccessCancelReady();
    void UpdateReadyButton();
    void ShowEnd();
    void CheckMatching();
    void OnRoomReady();
    void CountTimeout();
    void SetFooterBackBtnEnable(bool);

    // ---- room_leaving.cpp
    void GoBack();
    void ExitOrRelease(std::function<void()> then);
    void Leave(std::string_view title, std::string_view text, std::function<void()> go);
    void WatchLeaving();
    void FinishLeaving();
    void OnOpponentLeft(std::string_view text);
    void TellThatSomebodyLeft(std::string_view text);

    engine::StayAwake const awake_;  // the other player may take his time
    std::shared_ptr<RoomConnectController> room_;
    engine::Ref<UIBase> root_;
    std::shared_ptr<RoomDeckList> const _roomDeckList = std::make_shared<RoomDeckList>();
    engine::Ref<RoomFirstTurnSelect> FirstTurnSelect;
    engine::Ref<engine::Button> m_btnReady, m_btnCancelReady, stageButton_, ReturnTournamentButton;
    engine::Ref<engine::Label> waiting_, hint_;
    engine::Ref<engine::GameObject> inside_;
    engine::Ref<RoomIdDisplay> _roomIdRoot;
    engine::Ref<engine::Picture> _BgSprite;

    bool isClosed_ = false, isDrawn_ = false, isInsideVisible_ = true, isInitializeDone_ = false,
         isFinishReadyViewScene_ = false, isUpdateUIRequest_ = false;
    bool isExistOppo_ = false, isReady_ = false, isReceiveSetupComplete_ = false, isWaitSetupCancel_ = false,
         isCancelGrey_ = false;
    bool isRoomReady_ = false, isMatchingStart_ = false, isTimeoutRelease_ = false;
    bool isLeaving_ = false, isOver_ = false, isAskedToLeave_ = false, isToldOfLeaving_ = false;
    float cancelReadyTimer_ = 0, roomTimeoutReleaseTimer_ = 0;
    std::function<void()> afterLeaving_;
    std::optional<DialogSpec> nextDialog_;
    std::vector<engine::Ref<DialogBase>> dialogs_;
    engine::Ref<UICardList> cardList_;
    Names shown_;  // the files of the last redraw
    AssetGroup files_;
};
}  // namespace quivel::RoomMatch
