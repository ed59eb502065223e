// Applies received messages to both players. Messages wait while the screen is being prepared. Invalid ones are logged.
#include "engine/core/log.h"
#include "game/ui/ui_host.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
using engine::Json;
using Room = RoomConnectController;

PlayerControllerForOpponent::PlayerControllerForOpponent(std::shared_ptr<Player> target, Room& room)
    : PlayerController(std::move(target), room) {
    if (room.IsWatch()) return;
    connected_ = room.OnConnectDone.Follow([this] {
        auto const& agent = _roomConnectController.NetworkAgent;
        if (!agent) return;
        agent->SetCurrentMatchingStatus(RealTimeNetworkAgent::MatchingStatus::Room);
        following_ = agent->OnReceivedEvent.Follow([this](const Json& message) { OnReceived(message); });
    });
}
PlayerControllerForOpponent::~PlayerControllerForOpponent() = default;
void PlayerControllerForOpponent::OnConnectSuccess(RealTimeNetworkAgent& agent) {
    following_ = agent.OnReceivedEvent.Follow([this](const Json& message) { OnReceiveFast(message); });
}
void PlayerControllerForOpponent::SetSkipSeqNumber(int seq) {
    _skipSeqNo = seq;
    _enableSkipSeq = true;
}

// ---- while entering: only messages that decide whether it succeeds

void PlayerControllerForOpponent::OnReceiveFast(const Json& received) {
    ParseWinCount(received);
    ParseTurnSelect(received);
    auto const uri = RoomUriOf(received.Get("uri", ""));
    auto& room = _roomConnectController;
    if (uri == ROOM_URI::Release || uri == ROOM_URI::ForceRelease || uri == ROOM_URI::Kick) {
        room.ConnectRoomResultType = Room::REMOVED_MEANWHILE;
        return;
    }
    if (!received.Has("resultCode") || !uri) return;
    int const code = received["resultCode"].ToInt();
    bool const isEntered = room.IsEntered();
    if (*uri != ROOM_URI::GatheringEntry && *uri != (isEntered ? ROOM_URI::RoomEntry : ROOM_URI::RoomCreate)) return;
    if (code != RoomResultCode::Success) {
        room.ConnectRoomResultType =
            code == RoomResultCode::RemovedUser ? Room::REMOVED_MEANWHILE : int(Room::CONNECT_ERROR);
        return;
    }
    room.ConnectRoomResultType = Room::SUCCESS;
    if (isEntered) Target->EnterRoom();
}

// ---- in the room

bool PlayerControllerForOpponent::MustWait(ROOM_URI uri) const {
    auto const* const screen = _roomConnectController.Screen;
    if (_isNotPlayReceive || UiHost::Get().GetCurrentScene() == ViewScene::Battle) return true;
    if (!screen) return false;
    return screen->IsNeedStopNodeReceive() ||
           (screen->IsInitializeDone() && screen->IsRoomReadyComplete() && uri != ROOM_URI::ChatStamp);
}
bool PlayerControllerForOpponent::CheckSeqSkip(ROOM_URI uri, const Json& received) {
    using enum ROOM_URI;
    if (!received.Has("playSeq")) return false;
    LastReceiveSeqNo = received["playSeq"].ToInt();
    if (!_enableSkipSeq || _skipSeqNo < LastReceiveSeqNo) return false;
    switch (uri) {
        case RoomEntry:
        case GatheringEntry:
        case Kick:
        case Leave:
        case Rematch:
        case DeckEntry:
        case DeckBan:
        case SetupComplete:
        case RoomReady:
            return true;
        default:
            return false;
    }
}
void PlayerControllerForOpponent::OnReceived(const Json& received) {
    auto const& agent = _roomConnectController.NetworkAgent;
    if (!agent || agent->GetCurrentMatchingStatus() < RealTimeNetworkAgent::MatchingStatus::RoomReady)
        return;  // a battle is using the connection
    auto const uri = RoomUriOf(received.Get("uri", ""));
    if (uri && MustWait(*uri)) return;
    auto& room = _roomConnectController;
    if (room.NetworkAgent) room.NetworkAgent->UpdateReciveSeqNumber(std::make_shared<Json>(received));
    if (!uri || CheckSeqSkip(*uri, received)) return;
    if (room.Screen && room.Screen->IsTimeoutRelease() &&
        *uri != (room.IsTournament() ? ROOM_URI::Leave : ROOM_URI::Release))
        return;
    if (received.Has("retry")) return room.OwnCtrl->EmitRetry(*uri);
    try {
        ParseWinCount(received);
        ParseTurnSelect(received);
        Apply(*uri, received);
    } catch (const std::exception& error) {
        engine::LogWarning("an invalid message in the room: " + std::string(NameOf(*uri)) + ": " + error.what());
    }
}

// A step of a draft. The local player's own steps come back, and show how much the server has received.
static void FollowDraft(PlayerControllerForOpponent& seat, ROOM_URI uri, const Json& m, bool isSelf, bool isBackdraft) {
    using Received = PlayerControllerForOpponent::RecoveryReSendCheckData;
    auto& received = seat.RecoveryReSendCheckDataInstance;
    auto& target = *seat.Target;
    if (uri == ROOM_URI::BeginCreateDeck) {
        if (isSelf) return void(received.ReceiveScene = Received::RECEIVE_BEGIN_CREATE_DECK);
        if (isBackdraft) target.SetSelectedDeck({});
        return target.SelectDeckOpen();
    }
    if (uri == ROOM_URI::SelectClass) {
        if (isSelf) received.ReceiveScene = Received::RECEIVE_SELECT_CLASS;
        return;
    }
    if (isSelf) return void(++received.ReceiveSelectCardNum);
    if (m.Has("deckNumber")) target.SetNotifyDeckCreateNumber(m["deckNumber"].ToIntWithin(0, 30));
    if (m.Has("isFinish")) target.SelectDeckClose();
}

void PlayerControllerForOpponent::Apply(ROOM_URI uri, const Json& m) {
    using enum ROOM_URI;
    auto& room = _roomConnectController;
    auto& own = room.Own();
    bool const isSelf = m.Get("isSelf", 0) == 1, isOk = m.Get("resultCode", 0) == RoomResultCode::Success;
    switch (uri) {
        case RoomEntry:
        case GatheringEntry:
            return OnEntered(m);
        case SetupComplete:
            return isSelf ? own.EventHolder.OnReceiveSetupComplete() : Target->Ready();
        case SetupCancel:
            return isSelf ? own.EventHolder.OnReceiveSetupCancel() : Target->CancelReady();
        case Kick:
            return OnKick(isSelf, isOk, m.Get("isForce", false));
        case Leave:
            return OnLeave(isSelf, isOk);
        case Release:
        case ForceRelease:
            return OnRelease(uri == ForceRelease, isOk);
        case DeckSelect:
            if (!isSelf) Target->SelectDeckOpen();
            return;
        case DeckConfirm:
            return Target->SelectDeckClose();
        case BeginCreateDeck:
        case SelectClass:
        case SelectCardSet:
            return FollowDraft(*this, uri, m, isSelf,
                               room.BattleParameterInstance.TwoPickFormat == TwoPickFormat::Backdraft);
        case DeckEntry:
            Target->DeckList = ParseDeckList(m["deckList"], room.BattleParameterInstance);
            return Target->EventHolder.OnMultiDeck(*Target->DeckList);
        case DeckBan:
            return OnBan(m["banDeckIdxList"][0].ToInt());
        case Rematch:
            return OnRematch();
        case RoomNotify:
            if (auto* const notify = m.Find("notify"); notify && notify->Has("retry_deck_create")) {
                Target->DeckCreateNumber = 0;
                Target->EventHolder.OnTwoPickDeckReset();
            }
            return;
        case ChatStamp:
            return Target->Emote(m["chatStamp"]["stamp"].ToIntWithin(0, Player::EMOTES - 1));
        case RoomReady:
            return Target->ReadyRoom();
        case RecoveryRoom:
            return OnRecovery(m);
        default:
            return;
    }
}
void PlayerControllerForOpponent::OnEntered(const Json& m) {
    auto& room = _roomConnectController;
    if (room.NetworkAgent) room.NetworkAgent->SetEnableTimeOutCallBack(true);
    if (!m.Has("userName")) return;
    IsRecoveryOpponentStatusOffLineForExitRoom = false;  // the previous visitor has left, and this one stays
    room.InitializeOpponentPlayer();
    Target->OnEnter(m);
    if (m.Has("battleNum")) room.TotalBattleNum = m["battleNum"].ToInt();
    ParseWinCount(m);
    if (room.IsTwoPick()) room.Own().ClearDeckListAndWin();
    Target->EnterRoom();
}
void PlayerControllerForOpponent::OnExitGuest() {
    auto& room = _roomConnectController;
    room.Own().OnLeaveEnemy();
    room.OwnCtrl->IsSendRematch = false;  // the visitor can't answer any more
    room.InitializeOpponentPlayer();
    int const wins = room.Own().WinCount;
    room.Own().ClearWinClassList();
    if (room.IsTournament()) room.Own().WinCount = wins;  // the match continues when the visitor returns
    if (!room.IsTwoPick() && room.Rule().IsMultiDeck) room.Own().SetSelectedDeck({});
}
void PlayerControllerForOpponent::OnKick(bool isSelf, bool isOk, bool isForced) {
    auto& room = _roomConnectController;
    room.OwnCtrl->StopEscapeRoomReceiveCorutineAndCloseDialog();
    if (!room.Screen || !room.Screen->IsExistOppo() || (room.IsTournament() && !isOk)) return;
    if (!room.IsOwner() && !(room.IsTournament() && isSelf)) return Target->KickRoom();
    if (!isOk) return room.Screen->ExitFailuredErrorDialog();
    room.OwnCtrl->PlayKick(isForced);
}
void PlayerControllerForOpponent::OnLeave(bool isSelf, bool isOk) {
    auto& room = _roomConnectController;
    auto& seat = *room.OwnCtrl;
    bool const isOwnAnswer = room.IsTournament() ? isSelf : !room.IsOwner() && seat.IsEmitLeave;
    if (isOwnAnswer) {
        room.DestroyRealTimeNetwork();
        seat.StopEscapeRoomReceiveCorutineAndCloseDialog();
        if (isOk) return seat.PlayExitRoom();
        if (room.Screen) room.Screen->ExitFailuredErrorDialog();
        return;
    }
    if (!room.IsTournament() && !room.IsOwner()) return;
    if (!seat.IsEmitRelease || room.IsTournament()) {
        OnExitGuest();
        Target->ExitRoom();
    }
    if (!room.IsTournament() && room.Rule().IsMultiDeck && !room.IsTwoPick()) seat.ResetHistory(false);
}
void PlayerControllerForOpponent::OnRelease(bool isForced, bool isOk) {
    auto& room = _roomConnectController;
    auto& seat = *room.OwnCtrl;
    room.DestroyRealTimeNetwork();
    bool const isOwnAnswer = isForced != room.IsOwner();  // only visitors force a room to close; owners just close it
    if (!isOwnAnswer) return isForced ? Target->ForceCloseRoom() : TellClosed();
    seat.StopEscapeRoomReceiveCorutineAndCloseDialog();
    if (isOk) return isForced ? seat.StartForceCloseRoom() : seat.PlayClose();
    if (room.Screen) room.Screen->ExitFailuredErrorDialog();
}
void PlayerControllerForOpponent::TellClosed() { Target->CloseRoom(); }
void PlayerControllerForOpponent::OnBan(int number) {
    auto& own = _roomConnectController.Own();
    if (!own.DeckList || number < 1 || number > int(own.DeckList->size())) throw std::out_of_range("no such deck");
    own.BanDeck = (*own.DeckList)[std::size_t(number - 1)];
    Target->EventHolder.OnBanDeckDecide(*own.BanDeck);
}
void PlayerControllerForOpponent::OnRematch() {
    auto& room = _roomConnectController;
    if (room.IsOwner()) {
        room.Own().ClearRematchOwner();
        Target->ClearDeckListAndWin();
    } else {
        room.Own().IsOwnerRematchSelected = true;
    }
    room.OwnCtrl->OnReceiveRematch();
    Target->EventHolder.OnMultiDeckRematch();
}
void PlayerControllerForOpponent::OnRecovery(const Json& m) {
    constexpr int ready = 201;
    auto& room = _roomConnectController;
    auto* const state = m["userState"].Find(std::to_string(Target->ViewerId));
    IsRecoveryOpponentStatusOffLineForExitRoom = !state && room.Screen && room.Screen->IsExistOppo();
    if (!state) return;
    if (m.Has("isMultiInitialize")) Target->NeedRoomRecoverHistoryClear = m["isMultiInitialize"].ToBool();
    bool const isReady = state->ToInt() == ready;
    if (isReady != Target->IsReady) isReady ? Target->Ready() : Target->CancelReady();
    Target->EventHolder.OnRoomRecovery(isReady);
}

std::vector<DeckData> PlayerControllerForOpponent::ParseDeckList(const Json& list, const BattleParameter& battle) {
    std::vector<DeckData> decks;
    for (auto& told : list.Items()) {
        auto& deck = decks.emplace_back(battle.DeckFormat, DeckAttributeType::Invalid);
        deck.SetDeckSleeveID(told.Get("sleeveId", DeckData::DEFAULT_SLEEVE_ID));
        deck.SetDeckClassID(told["classId"].ToIntWithin(1, ClassCount));
        if (told.Has("subclassId")) deck.SetDeckSubClassID(told["subclassId"].ToInt());
        deck.MyRotationId = told.Get("rotationId", "");
        deck.SetSkinId(told.Get("charaId", 0));
        deck.SetDeckID(int(decks.size()));  // its index, which bans refer to
        if (auto* const cards = told.Find("cardIdList")) {
            DeckData::CardIds ids;
            for (auto& id : cards->Items()) ids.push_back(id.ToInt());
            ids = SortIDList(ids, DeckData::CardMasterOf(battle.DeckFormat));
            deck.SetCardIdList(std::make_shared<DeckData::CardIds>(std::move(ids)));
            deck.SetDeckIsComplete(true);
        }
    }
    return decks;
}
}  // namespace quivel::RoomMatch
