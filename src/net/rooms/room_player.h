// Who sits in a room, as this device knows him, and who hears what he does. Knows no screen and no server.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "game/decks/deck_data.h"
#include "net/requests/arena/draft_records.h"

namespace quivel::RoomMatch {
enum class FirstTurn { INVALID, RANDOM, OWNER_FIRST_TURN, OWNER_SECOND_TURN, MAX };

struct BattleResult {  // of one game of a series
    int ClassId = 0;
    bool IsWin = false;
};
using ResultMap = std::map<int, std::vector<BattleResult>>;               // by whom it was played against
std::vector<int> ConvertResultMap(const ResultMap&, int targetViewerId);  // the classes that have won

// Screens listen here. Each has one listener (Event::Set); the last one counts, unless he says otherwise (Add).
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

    // ---- the profile that the room shows; 0: the seat is empty
    int ViewerId = 0;
    std::string Name, Country;
    std::int64_t Emblem = 0;
    int Degree = 0, BattlePoint = 0, MasterPoint = 0, Rank = 0, HighFormatRank = 0;
    bool IsOfficialUser = false, IsFriend = false, IsSameGuildMember = false, IsJoinGuild = false;
    bool IsFriendInviting = false;  // he has been asked to come, and isn't here yet
    bool IsValid() const { return ViewerId != 0; }
    // He has entered, as a message tells. Without a name in it he stays who he was.
    void OnEnter(const engine::Json& received);

    // ---- readiness and decks
    bool IsReady = false, IsReadySend = false, IsDeckSelectOpen = false;
    const std::optional<DeckData>& SelectedDeck() const { return _selectedDeck; }
    void SetSelectedDeck(std::optional<DeckData> deck) { _selectedDeck = std::move(deck); }
    std::optional<std::vector<DeckData>> DeckList;  // of a series, or shown openly; none: not told yet
    bool IsDeckListSendFinish = false;
    std::optional<DeckData> BanDeck;  // his, which the other one has banned

    // ---- drafts
    int DeckCreateNumber = 0;  // cards so far
    bool IsTwoPickDeckCreateEnable = false;
    int ChaosId = 0;

    // ---- series
    int WinCount = NO_GET_WIN;
    std::vector<int> MultiDeckWinClassList;
    ResultMap MultiDeckBattleHistory;
    bool IsOwnerRematchSelected = false, NeedRoomRecoverHistoryClear = false;
    int GetMultiDeckHistoryCount(int opponentId) const;
    bool IsMultiDeckWinner(int battleDeckCount) const;  // as many classes have won as decks play

    int LastEmoteId = EMOTE_NONE_ID;

    // ---- what he does: it changes him, and whoever listens hears of it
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

    // ---- what is forgotten, and when
    void ClearWinClassList();
    void ClearDeckListAndWin();
    void OnLeaveEnemy();
    void ClearRematchOwner();

    RoomEventHolder EventHolder;
    engine::Event<void()> OnStartBattle;
    void TakeListenersOf(Player& former);  // his seat is taken by this one

private:
    std::optional<DeckData> _selectedDeck;
};
}  // namespace quivel::RoomMatch
