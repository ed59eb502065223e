// A competition: the player tries to win as often as possible with one deck before too many losses. Its own requests
// and the home screen's answer update it.
#pragma once
#include "net/requests/account/user_info_base.h"
#include "net/requests/arena/arena_colosseum.h"

namespace quivel {
struct ArenaCompetition : ArenaEntryDataBase {
    enum class EntryStatusType { NotEntry, NotChallenge, NotRegistDeck, InBattle };
    enum class FreebieStatusType { InFreeBattle, CanPermanentEntry, PermanentEntryDone };

    ArenaCompetition() { LootBoxType = PlayerStaticData::LootBoxType::COMPETITION; }
    explicit ArenaCompetition(const engine::Json& competitionInfo);
    void TakeBadge(const engine::Json& competitionInfo);  // some answers only contain what IsCompetitionBadge needs
    void SetRestChallangeCountByEntry(const engine::Json& data);  // reads the answer to an entry
    bool IsEntryTimeEnd() const { return EntryRemaining && EntryRemaining->Second() <= 0; }
    bool IsCompetitionBadge() const;  // the player can enter and hasn't joined yet
    void SetEntryStatus(EntryStatusType status) { isJoin = (EntryStatus = status) != EntryStatusType::NotEntry; }
    bool IsBeforePermanentEntry() const { return FreebieStatus < FreebieStatusType::PermanentEntryDone; }
    bool IsCompetitionComplete() const { return !RestEntryCount && IsRewardReceived && !isJoin; }
    bool IsFreeBattleCompetition() const {
        return FreebieStatus == FreebieStatusType::InFreeBattle && !isJoin && !IsEntryTimeEnd() && RestEntryCount >= 1;
    }

    // ---- event
    bool IsCompetitionPeriod = false, IsSpecialMode = false, NeedsFirstTips = false;
    int CompetitionId = 0;
    std::string CompetitionName, AnnounceId;
    ArenaColosseum::eRule Rule = ArenaColosseum::eRule::NONE;
    Format DeckFormat = Format::None;
    std::optional<RemainTime> EntryRemaining, Remaining;  // until entries close; until the event ends
    std::string NowRoundTimeText, EntryTimeText, EntryEndTimeText, EndTimeText;
    int MaxEntryCount = 0, MaxChallengeCount = 0, MaxWinCount = 0, MaxLoseCount = 0, MaxBattleCount = 0,
        MaxFreebieChallengeCount = 0;
    std::vector<Reward> EntryRewardList;

    // ---- the player's progress
    EntryStatusType EntryStatus = EntryStatusType::NotEntry;
    FreebieStatusType FreebieStatus = FreebieStatusType::InFreeBattle;
    bool IsEntry = false, IsInBattle = false, IsRewardReceived = false, IsChampion = false;
    int RestChallangeCount = 0, RestEntryCount = 0, CunnrentWinCount = 0, BestWinCount = 0, FreebieChallengeCount = 0;
    bool IsRankMatching = false;  // uses other request paths, because the usual ones have found no opponent
    std::vector<DeckPtr> DeckList;
};
}  // namespace quivel
