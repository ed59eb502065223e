/*
 * Changes the state of one seat when a message or an action arrives, and tells the screens about
 * the actions through EventHolder. Each action that sets fields does so before it raises its
 * event, so a handler reads the new state. OnEnter and the reset methods raise no event, so their
 * caller has to refresh whatever shows the player. The resets differ in how much they keep: wins,
 * decks and flags are cleared in different combinations.
 */
#include "net/rooms/room_player.h"

#include "engine/data/json.h"

namespace quivel::RoomMatch {
// Keeps the order and the repeats of the list: wins with class 5, a loss with 3 and another win
// with 5 give {5, 5}. An id without results gives an empty list.
std::vector<int> ConvertResultMap(const ResultMap& map, int targetViewerId) {
    std::vector<int> classes;
    if (auto const results = map.find(targetViewerId); results != map.end())
        for (auto const& result : results->second)
            if (result.IsWin) classes.push_back(result.ClassId);
    return classes;
}

void Player::OnEnter(const engine::Json& received) {
    // The name decides for the whole profile. Other fields that are missing fall back to their
    // defaults, so a named message without "oppoId" sets ViewerId to 0 and the seat counts as
    // empty.
    if (received.Has("userName")) {
        Name = received.Get("userName", "");
        Emblem = received.Get("emblemId", std::int64_t(0));
        Degree = received.Get("degreeId", 0);
        Country = received.Get("countryCode", "");
        Rank = received.Get("rank", 0);
        HighFormatRank = received.Get("maxRank", 0);
        IsSameGuildMember = received.Get("isGuildMember", false);
        IsJoinGuild = received.Get("isGuildJoined", false);
        ViewerId = received.Get("oppoId", 0);
        IsOfficialUser = received.Get("isOfficial", 0) == 1;
        IsFriend = received.Get("isFriend", 0) == 1;
    }
    // Also happens without a name, so the count leaves NO_GET_WIN and starts at 0.
    IsFriendInviting = false;
    WinCount = 0;
}

int Player::GetMultiDeckHistoryCount(int opponentId) const {
    auto const results = MultiDeckBattleHistory.find(opponentId);
    return results == MultiDeckBattleHistory.end() ? 0 : int(results->second.size());
}
bool Player::IsMultiDeckWinner(int battleDeckCount) const {
    // The check for an empty list matters if battleDeckCount is 0, which would otherwise count as
    // won.
    return !MultiDeckWinClassList.empty() && int(MultiDeckWinClassList.size()) >= battleDeckCount;
}

// ---- actions

void Player::Ready() {
    IsReady = true;
    EventHolder.OnReady();
}
void Player::CancelReady() {
    IsReady = false;
    EventHolder.OnCancelReady();
}
void Player::SelectDeck(const DeckData& deck) {
    // Another deck withdraws readiness, but OnCancelReady isn't raised.
    IsReady = false;
    _selectedDeck = deck;
    EventHolder.OnSelectDeck();
}
void Player::SelectDeckOpen() {
    DeckCreateNumber = 0;
    IsDeckSelectOpen = true;
    EventHolder.OnSelectDeckOpen();
}
void Player::SelectDeckClose() {
    IsDeckSelectOpen = false;
    EventHolder.OnSelectDeckClose();
}
void Player::EnterRoom() {
    IsReady = false;
    EventHolder.OnEnterRoom();
}
void Player::ExitRoom() {
    IsReady = false;
    WinCount = 0;
    // Handlers of OnExitRoom already find the seat empty.
    ViewerId = 0;
    EventHolder.OnExitRoom();
}
void Player::CreateRoom() {
    if (!IsOwner) return;
    IsReady = false;
    EventHolder.OnCreateRoom();
}
void Player::CloseRoom() {
    if (!IsOwner) return;
    IsReady = false;
    EventHolder.OnCloseRoom();
}
// Unlike CloseRoom, this also works for a guest.
void Player::ForceCloseRoom() {
    IsReady = false;
    EventHolder.OnForceCloseRoom();
}
void Player::Emote(int id) {
    LastEmoteId = id;
    EventHolder.OnEmote(id);
}
void Player::SetNotifyDeckCreateNumber(int number) {
    DeckCreateNumber = number;
    EventHolder.OnSetNotifyDeckCreateNumber(number);
}

// ---- reset

void Player::ClearWinClassList() {
    WinCount = 0;
    MultiDeckWinClassList.clear();
    MultiDeckBattleHistory.clear();
}
void Player::ClearDeckListAndWin() {
    ClearWinClassList();
    DeckList.reset();
    BanDeck.reset();
}
// Wins and DeckList stay, unlike in ClearDeckListAndWin.
void Player::OnLeaveEnemy() {
    BanDeck.reset();
    IsDeckListSendFinish = IsOwnerRematchSelected = IsReadySend = false;
    DeckCreateNumber = 0;
}
void Player::ClearRematchOwner() {
    ClearWinClassList();
    BanDeck.reset();
    IsDeckListSendFinish = IsOwnerRematchSelected = false;
}
void Player::TakeListenersOf(Player& former) {
    // Profile, decks and wins of the former player aren't taken over.
    EventHolder = std::move(former.EventHolder);
    OnStartBattle = std::move(former.OnStartBattle);
}
}  // namespace quivel::RoomMatch
