// Back into a room after the program was closed: everything that the server knows of the room.
#pragma once
#include "game/decks/convention_decks.h"
#include "game/dialog/dialog_types.h"
#include "net/requests/arena/draft_records.h"
#include "net/requests/gathering/gathering_info.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel::RoomMatch {
struct RoomRecoveryAnswer : RoomMade {
    int ResultReason = 0;       // 0: the player can go back
    FinishedBattle LeftBattle;  // a battle that the player didn't return to in time
    std::optional<BattleParameter> Battle;
    bool IsOwner = false, IsConvention = false;
    GatheringPtr Gathering;  // null: the room belongs to no gathering
    FirstTurn FirstTurnType = FirstTurn::RANDOM;
    int OwnerWin = 0, GuestWin = 0, SkipSeqNumber = 0;
    std::optional<RoomPerson> OpponentInfo, InviteData;  // InviteData: a player who was invited and hasn't come yet
    bool IsFriend = false;                               // with that player
    RoomGuilds Guilds;
    ConventionInfo Convention;

    // ---- a series
    std::vector<int> SelfWinClassIdList, OpponentWinClassIdList;
    ResultMap SelfResults, OpponentResults;
    bool IsNeedClearOwnerWinClassHistory = false, IsOwnerSelectRematch = false;
    std::vector<int> SelfDeckNumbers;        // deck ids in the player's list
    std::vector<DeckData> OpponentDeckList;  // their deck ids are their positions, from 1 on
    int SelfBan = 0, OpponentBan = 0;        // positions in these lists, from 1 on; 0: none

    // ---- a draft
    std::optional<CandidateClass> Candidates;
    std::optional<CandidateCardInfo> CandidateCards;
    std::optional<TwoPickDeck> TwoPickSelectedDeck, TwoPickDraftEnemyChoiceDeck;
    bool IsTwoPickFinishBattle = false;  // the drafted deck has been played
    int OpponentCardCount = 0;
};
DialogSpec DialogAbout(const FinishedBattle&);
RoomRecoveryAnswer ReadRoomRecovery(const engine::Json&);
inline constexpr Request<RoomRecoveryAnswer()> OpenRoomBattleGetRecoveryParamTask{
    ApiType::OpenRoomGetRecoverParam, {}, ReadRoomRecovery};
}  // namespace quivel::RoomMatch
