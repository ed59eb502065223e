// A player in a room, and the events that screens follow. It knows no screen and no server.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "game/decks/deck_data.h"
#include "net/requests/arena/draft_records.h"

namespace quivel::RoomMatch {
enum class FirstTurn { INVALID, RANDOM, OWNER_FIRST_TURN, OWNER_SECOND_TURN, MAX };

struct BattleResult {  // of one game in a series
    int ClassId = 0;
    bool IsWin = false;
};
using ResultMap = std::map<int, std::vector<BattleResult>>;  // results by the opponent's id
// the classes that have won against this player
std::vector<int> ConvertResultMap(const ResultMap&, int targetViewerId);

// Events for screens. Each normally has one handler (Event::Set), and a new one replaces it. Use Add to keep both.
struct RoomEventHolder {
    using Told = engine::Event<void()>;
    using Decks = std::vector<DeckData>;
    Told OnRoomReady, OnReady, OnReceiveSetupComplete, OnCancelReady, OnReceiveSetupCancel, OnSelectDeck,
        OnSelectDeckOpen, OnSelectDeckClose, OnEnterRoom, OnExitRoom, OnKickRoom, OnCreateRoom, OnCloseRoom,
        OnForceCloseRoom, OnMultiDeckRematch, OnMultiDeckRematchDecide, OnTwoPickDeckReset;
    engine::Event<void(int id)> OnEmote, OnSetNotifyDeckCreateNumber;
    engine::Event<void(const Decks&)> OnMultiDeck;
    engine::Event<void(const DeckData&)> OnBanDeckDecide, DraftDeck;
    engine::Event<void(const Decks& owner, const Decks& visitor)> OnMultiDeckWatch;
    engine::Event<void(const DeckData& owner, const DeckData& visitor)> OnBanDeckDecideWatch;
    engine::Event<void(FirstTurn)> OnFirstTurn;
    engine::Event<void(bool isReady)> OnRoomRecovery;
};

class Player {
public:
    static constexpr int EMOTE_NONE_ID = -1, NO_GET_WIN = -1, EMOTES = 6;
    explicit Player(bool isOwner) : IsOwner(isOwner) {}
    bool const IsOwner;

    // ---- profile; ViewerId is 0 if the seat is empty
    int ViewerId = 0;
    std::string Name, Country;
    std::int64_t Emblem = 0;
    int Degree = 0, BattlePoint = 0, MasterPoint = 0, Rank = 0, HighFormatRank = 0;
    bool IsOfficialUser = false, IsFriend = false, IsSameGuildMember = false, IsJoinGuild = false;
    bool IsFriendInviting = false;  // the player was invited, but hasn't arrived yet
    bool IsValid() const { return ViewerId != 0; }
    // Takes the profile from a message. If the message has no name, the profile doesn't change.
    void OnEnter(const engine::Json& received);

    // ---- readiness and decks
    bool IsReady = false, IsReadySend = false, IsDeckSelectOpen = false;
    const std::optional<DeckData>& SelectedDeck() const { return _selectedDeck; }
    void SetSelectedDeck(std::optional<DeckData> deck) { _selectedDeck = std::move(deck); }
    std::optional<std::vector<DeckData>> DeckList;  // for a series, or for open deck lists; none: unknown
    bool IsDeckListSendFinish = false;
    std::optional<DeckData> BanDeck;  // the deck of this player that the opponent has banned

    // ---- drafts
    int DeckCreateNumber = 0;  // number of cards so far
    bool IsTwoPickDeckCreateEnable = false;
    int ChaosId = 0;

    // ---- series
    int WinCount = NO_GET_WIN;
    std::vector<int> MultiDeckWinClassList;
    ResultMap MultiDeckBattleHistory;
    bool IsOwnerRematchSelected = false, NeedRoomRecoverHistoryClear = false;
    int GetMultiDeckHistoryCount(int opponentId) const;
    bool IsMultiDeckWinner(int battleDeckCount) const;  // as many classes have won as decks take part

    int LastEmoteId = EMOTE_NONE_ID;

    // ---- actions: change the player and raise the events
    void ReadyRoom() { EventHolder.OnRoomReady(); }
    void StartBattle() { OnStartBattle(); }
    void Ready();
    void CancelReady();
    void SelectDeck(const DeckData&);
    void SelectDeckOpen();
    void SelectDeckClose();
    void EnterRoom();
    void ExitRoom();
    void KickRoom() { EventHolder.OnKickRoom(); }
    void CreateRoom();
    void CloseRoom();
    void ForceCloseRoom();
    void Emote(int id);
    void FirstTurnSetting(FirstTurn turn) { EventHolder.OnFirstTurn(turn); }
    void SetNotifyDeckCreateNumber(int number);

    // ---- reset
    void ClearWinClassList();
    void ClearDeckListAndWin();
    void OnLeaveEnemy();
    void ClearRematchOwner();

    RoomEventHolder EventHolder;
    engine::Event<void()> OnStartBattle;
    void TakeListenersOf(Player& former);  // takes over the event handlers of the previous player on this seat

private:
    std::optional<DeckData> _selectedDeck;
};
}  // namespace quivel::RoomMatch
