/*
 * Turns the server's answers about a watched room into changes of the two players and of the draft
 * data. ReceivedInitWatch takes over a full state, while ReceivedWatch works through an update in
 * a fixed order: people, then messages, then ready states. The steps share the leave counters, the
 * last known state of each player and two battle numbers, which together decide whether something
 * is new. Messages are matched to a player by ViewerId, so people have to be in their seats before
 * messages and deck lists are read.
 */
#include "net/rooms/watch/room_watch_event_dispatch.h"

#include "engine/core/log.h"
#include "net/read.h"
#include "net/requests/rooms/room_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
using engine::Json;

// ---- the room's state

void RoomWatchEventDispatch::ReceivedInitWatch(const Json& m) {
    for (auto& info : m["userInfoList"].Items())
        TakePerson(info.Get("isOwner", 0) == 1 ? room_.Own() : room_.Opponent(), RoomPerson(info));
    // Both calls are made separately, because HasLeft also stores the counter. Joined by || the
    // second could be skipped, and the next answer would then report an old departure as a new
    // one.
    bool const hasOwnerLeft = HasLeft(m, 0), hasGuestLeft = HasLeft(m, 1);
    if (hasOwnerLeft || hasGuestLeft) TotalWatchBattleNum = 0;  // the battles are counted again from 0
    if (hasGuestLeft && room_.IsTwoPick()) {                    // the draft was made against this visitor
        TwoPickData.Reset(room_.Own());
        room_.Opponent().SetSelectedDeck({});
        room_.Opponent().DeckCreateNumber = 0;
    }
    // Lists come before bans, since a ban is only a place in the DeckList that was just read.
    ReceiveDeckList(m["deckList"]);
    ReceiveBanDeckDecide(m["banDeckIdxList"]);
    if (room_.Opponent().IsValid()) room_.Opponent().EnterRoom();
}
void RoomWatchEventDispatch::ReceivedWatch(const Json& m) {
    // People come first, so that messages of a visitor who enters with this answer find their
    // sender. A departure also sets SeqenceNo to 0, which the messages below then raise again.
    FollowPeople(m);
    if (m.Has("battleNum")) battleNum_ = m["battleNum"].ToInt();
    if (auto* const list = m.Find("playlist_room")) ParsePlayListRoom(*list);
    // States come after the messages, so that reaching READY has the last word on
    // IsDeckSelectOpen, even if a message of the same answer opened the list.
    FollowState(room_.Own(), ownerState_, m);
    FollowState(room_.Opponent(), visitorState_, m);
    // This holds for every further answer until OnBattleWatched makes the numbers equal. With
    // battleNum_ 2 and TotalWatchBattleNum 1 the battle is new; once both are 2, nothing happens
    // until the server tells another number.
    if (ownerState_ >= BATTLE && visitorState_ >= BATTLE && battleNum_ != TotalWatchBattleNum)
        room_.Opponent().ReadyRoom();
}
// Both players count as not ready until the next answer.
void RoomWatchEventDispatch::OnBattleLeft() {
    // INIT makes the next listed state count as a change in FollowState. A player who is still at
    // 201 is therefore made ready again, which wouldn't happen if 201 were remembered.
    ownerState_ = visitorState_ = INIT;
    room_.Own().IsReady = room_.Opponent().IsReady = false;
}
// INIT is -1 and so lies below PREPARATION: FollowPeople treats a player who isn't listed as gone,
// whereas IsClosed has to exclude the value explicitly.
int RoomWatchEventDispatch::StateOf(const Player& player, const Json& m) {
    auto* const states = m.Find("roomInfo");
    auto* const told = states && player.IsValid() ? states->Find(std::to_string(player.ViewerId)) : nullptr;
    return told ? told->ToInt() : int(INIT);
}
bool RoomWatchEventDispatch::IsClosed(const Json& m) const {
    int const owner = StateOf(room_.Own(), m);
    return m.Has("release") || (owner != INIT && owner < PREPARATION);
}
// A player who leaves and returns between two answers is still listed, but the counter has changed.
bool RoomWatchEventDispatch::HasLeft(const Json& m, std::size_t seat) {
    // Without a leaveCount the stored number is compared with itself, which gives false. Asking
    // twice about one answer doesn't work: with 1 stored and 2 told, the first call returns true
    // and the second false.
    int const count = m.Has("leaveCount") ? m["leaveCount"][seat].ToInt() : leaveCounts_[seat];
    return std::exchange(leaveCounts_[seat], count) != count;
}
void RoomWatchEventDispatch::FollowPeople(const Json& m) {
    auto const isGone = [&](const Player& player, std::size_t seat) {
        // Called even for an empty seat, so that the counter stays current. Otherwise the next
        // person in the seat would seem to have left at once.
        bool const hasLeft = HasLeft(m, seat);
        return player.IsValid() && (hasLeft || StateOf(player, m) < PREPARATION);
    };
    // Departures are handled before the arrival, because one answer can tell that a seat was left
    // and taken again. In the other order the newcomer would be cleared away.
    if (isGone(room_.Own(), 0)) OnLeaveOwner();
    if (isGone(room_.Opponent(), 1)) OnLeaveGuest();
    auto* const entered = m.Find("userInfo");
    if (!entered) return;
    bool const isOwner = entered->Get("isOwner", 0) == 1;
    if (!isOwner) room_.InitializeOpponentPlayer();
    // The reference is taken after InitializeOpponentPlayer, so that it belongs to the opponent
    // who is in place from then on.
    auto& player = isOwner ? room_.Own() : room_.Opponent();
    TakePerson(player, RoomPerson(*entered));
    player.WinCount = 0;
    TotalWatchBattleNum = 0;
    player.EnterRoom();
}
// The owner may return, because rooms of a tournament match stay open.
void RoomWatchEventDispatch::OnLeaveOwner() {
    for (auto* const player : {&room_.Own(), &room_.Opponent()}) {
        player->ClearDeckListAndWin();
        player->OnLeaveEnemy();
        player->SetSelectedDeck({});
    }
    ownerState_ = INIT;
    SeqenceNo = 0;  // earlier messages don't count any more, and the server may restart its numbers
    room_.Own().ExitRoom();
}
void RoomWatchEventDispatch::OnLeaveGuest() {
    room_.Own().ClearDeckListAndWin();
    room_.OppoCtrl->OnExitGuest();
    visitorState_ = INIT;
    SeqenceNo = 0;
    if (room_.IsTwoPick()) TwoPickData.Reset(room_.Own());
    room_.Opponent().ExitRoom();
}
void RoomWatchEventDispatch::FollowState(Player& player, int& before, const Json& m) {
    int const state = StateOf(player, m);
    // The new state is stored even when the function goes on to act. Steps such as 201, 202, 310
    // and 400 are all changes, but they don't call Ready again while IsReady is true; falling back
    // to 200 cancels it.
    if (std::exchange(before, state) == state) return;
    bool const isReady = state >= READY;
    if (isReady) player.IsDeckSelectOpen = false;  // no message says that the list was closed when the battle starts
    if (isReady != player.IsReady) isReady ? player.Ready() : player.CancelReady();
}

// ---- messages of the players

void RoomWatchEventDispatch::ParsePlayListRoom(const Json& list) {
    for (auto& said : list.Items()) {
        // Stored before the message is examined, so that one which is skipped or throws in Apply
        // counts as handled too.
        SeqenceNo = said["seq"].ToInt();
        auto const uri = RoomUriOf(said.Get("uri", ""));
        int const by = said.Get("vid", 0);
        bool const isOwner = by == room_.Own().ViewerId;
        // Messages with an unknown uri, without a sender or from somebody in neither seat are
        // passed over. Without the test for 0, a missing vid would match a player whose ViewerId
        // is 0.
        if (!uri || by == 0 || (!isOwner && by != room_.Opponent().ViewerId)) continue;
        // A broken message costs only itself, and the loop goes on with the next. Whatever Apply
        // changed before the exception stays changed.
        try {
            Apply(*uri, said, isOwner ? room_.Own() : room_.Opponent());
        } catch (const std::exception& error) {
            engine::LogWarning("a spectator got an invalid message: " + std::string(NameOf(*uri)) + ": " +
                               error.what());
        }
    }
}
void RoomWatchEventDispatch::Apply(ROOM_URI uri, const Json& m, Player& sender) {
    using enum ROOM_URI;
    // The draft is brought up to date before the events below, so that a listener already finds
    // the new data. If Follow throws, the switch isn't reached.
    if (room_.IsTwoPick() && sender.IsOwner) TwoPickData.Follow(uri, m, sender);
    switch (uri) {
        case BeginCreateDeck:
            sender.SetSelectedDeck({});
            return sender.SelectDeckOpen();
        case DeckSelect:
        case SelectClass:
            return sender.SelectDeckOpen();
        case DeckNotify:
            ReceiveDraftDeck(m["deck_info"]);
            return sender.SelectDeckClose();
        case DeckConfirm:
            return sender.SelectDeckClose();
        case RoomNotify:
            if (m["notify"].Has("draftDeckReset")) room_.Opponent().EventHolder.OnTwoPickDeckReset();
            return sender.SelectDeckClose();
        case Kick:
        case Leave:
            // Only the draft ends here. Emptying the seat is left to FollowPeople, which goes by
            // the counters and roomInfo.
            if (room_.IsTwoPick()) TwoPickData.Reset(room_.Own());
            return;
        case SelectCardSet:
            if (m.Has("deckNumber")) sender.SetNotifyDeckCreateNumber(m["deckNumber"].ToIntWithin(0, 30));
            if (m.Has("isFinish")) sender.SelectDeckClose();
            return;
        case DeckEntry:
            for (auto* const player : {&room_.Own(), &room_.Opponent()}) player->MultiDeckWinClassList.clear();
            ReceiveDeckList(m["deckList"]);
            return room_.Opponent().EventHolder.OnMultiDeck(
                room_.Opponent().DeckList.value_or(std::vector<DeckData>()));
        case DeckBan:
            ReceiveBanDeckDecide(m["banDeckIdxList"]);
            return sender.EventHolder.OnSelectDeckClose();
        case Rematch:
            return OnRematch(sender);
        case TurnSelect:
            return room_.OppoCtrl->ParseTurnSelect(m);
        case ChatStamp:
            return sender.Emote(m["chatStamp"]["stamp"].ToIntWithin(0, Player::EMOTES - 1));
        default:
            return;
    }
}
void RoomWatchEventDispatch::ReceiveDeckList(const Json& byPlayer) {
    for (auto* const player : {&room_.Own(), &room_.Opponent()}) {
        auto* const list = byPlayer.Find(std::to_string(player->ViewerId));
        // A player who isn't listed ends up without a list, which differs from an empty one:
        // ReceiveBanDeckDecide takes no ban in that case.
        player->DeckList.reset();
        if (!list) continue;
        player->DeckList = PlayerControllerForOpponent::ParseDeckList(*list, room_.BattleParameterInstance);
        if (!room_.Rule().IsMultiDeck && !player->DeckList->empty()) player->SetSelectedDeck(player->DeckList->front());
    }
}
// Each player has banned a deck of the other. Decks are numbered from 1.
void RoomWatchEventDispatch::ReceiveBanDeckDecide(const Json& byPlayer) {
    auto const take = [&](Player& player, const Player& other) {
        // The ban on a player's deck is stored under the number of the other one, who chose it.
        // Place 2 of 3 means index 1.
        auto* const places = byPlayer.Find(std::to_string(other.ViewerId));
        player.BanDeck.reset();
        if (!places || !player.DeckList) return;
        int const place = (*places)[0].ToIntWithin(1, int(player.DeckList->size()));
        player.BanDeck = (*player.DeckList)[std::size_t(place - 1)];
    };
    take(room_.Own(), room_.Opponent());
    take(room_.Opponent(), room_.Own());
}
// In a backdraft, the owner learns after a battle which deck the visitor has drafted.
void RoomWatchEventDispatch::ReceiveDraftDeck(const Json& told) {
    // Index 0 belongs to the owner and index 1 to the visitor, so a single entry tells nothing
    // about the visitor.
    if (told["cardIds"].Size() < 2) return;
    DeckData deck(Format::None, DeckAttributeType::Invalid);
    deck.SetDeckClassID(told["classId"][1].ToIntWithin(1, ClassCount));
    deck.SetSkinId(told["skinId"][1].ToInt());
    deck.SetCardIdList(std::make_shared<DeckData::CardIds>(ReadNumbers(told["cardIds"][1])));
    deck.SetDeckIsComplete(true);
    // Set last, so that an exception while reading leaves the former selection in place.
    room_.Opponent().SetSelectedDeck(std::move(deck));
}
// The owner asks for it, and it begins when the visitor agrees.
void RoomWatchEventDispatch::OnRematch(const Player& sender) {
    if (sender.IsOwner) return;
    for (auto* const player : {&room_.Own(), &room_.Opponent()}) player->ClearDeckListAndWin();
    room_.Own().EventHolder.OnMultiDeckRematchDecide();
}
}  // namespace quivel::RoomMatch
