// A room that the player still belongs to, although the program was ended: all that the server knows of it.
#pragma once
#include "game/decks/convention_decks.h"
#include "game/dialog/dialog_types.h"
#include "net/requests/arena/draft_records.h"
#include "net/requests/gathering/gathering_info.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel::RoomMatch {
struct RoomRecoveryAnswer : RoomMade {
    int ResultReason = 0;       // 0: he can go back
    FinishedBattle LeftBattle;  // that he didn't come back to in time
    std::optional<BattleParameter> Battle;
    bool IsOwner = false, IsConvention = false;
    GatheringPtr Gathering;  // none: it belongs to none
    FirstTurn FirstTurnType = FirstTurn::RANDOM;
    int OwnerWin = 0, GuestWin = 0, SkipSeqNumber = 0;
    std::optional<RoomPerson> OpponentInfo, InviteData;  // the second one: he was asked to come, and isn't here yet
    bool IsFriend = false;                               // that person
    RoomGuilds Guilds;
    ConventionInfo Convention;

    // ---- a series
    std::vector<int> SelfWinClassIdList, OpponentWinClassIdList;
    ResultMap SelfResults, OpponentResults;
    bool IsNeedClearOwnerWinClassHistory = false, IsOwnerSelectRematch = false;
    std::vector<int> SelfDeckNumbers;        // the own decks, by their numbers in the player's list
    std::vector<DeckData> OpponentDeckList;  // by their places, from 1 on
    int SelfBan = 0, OpponentBan = 0;        // places in these lists; 0: none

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
