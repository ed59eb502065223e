// The Grand Prix, an event in rounds. Its own requests and the home screen's answer update it.
#pragma once
#include <array>
#include <optional>
#include <string>

#include "game/decks/deck_data.h"
#include "game/widgets/convert_time.h"
#include "net/requests/arena/arena_entry_data.h"
#include "net/requests/arena/draft_records.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
struct ArenaColosseum : ArenaEntryDataBase {
    enum class eRound { FinalNotAdvance = -1, None, Round1, Round2B, Round2A, FinalB, FinalA, Undecided, Lose };
    enum class eStageNo { None, Stage1, Stage2, FinalStage, Max };
    enum class eEntryStatus { None, TwoPickClassSelect, TwoPickCardSelect, SetUpComplete };
    enum class eRule {  // the server's numbers
        NONE,
        RotationBo1,
        UnlimitedBo1,
        TwoPick,
        TwoPickChaos,
        Crossover,
        MyRotation,
        HOF = 31,
        WindFall = 33
    };
    static Format ApiDeckFormatParse(eRule);  // None if decks are drafted or lent
    static eStageNo GetStageNoFromRoundId(eRound);
    static int GetRoundNumber(eRound);        // 1 or 2; 0 for other rounds
    static std::string GetGroupText(eRound);  // empty if the round has no groups

    ArenaColosseum() { LootBoxType = PlayerStaticData::LootBoxType::COLOSSEUM; }
    void ReadInfo(const engine::Json& colosseumInfo);  // reads the part that all answers contain

    // ---- event
    bool IsColosseumPeriod = false, IsRoundPeriod = false, IsSpecialMode = false, NeedsFirstTips = false;
    int ColosseumId = 0;
    eRule Rule = eRule::TwoPick;
    Format DeckFormat = Format::None;
    eStageNo StageNo = eStageNo::None;  // the current or next stage
    std::string Name, NowRoundTimeText;
    std::optional<RemainTime> Remaining;   // until the end of this round or the start of the next one
    bool CanUseNonPossessionCard = false;  // decks may contain cards that the player doesn't own
    bool IsTwoPickRule() const { return Rule == eRule::TwoPick || Rule == eRule::TwoPickChaos; }
    bool IsSpecialDeckSelectRule() const { return Rule == eRule::HOF || Rule == eRule::WindFall; }
    int DeckMaxNumber() const { return Rule == eRule::WindFall ? 30 : 40; }
    Format FormatOfDeck() const;  // the format of the decks themselves; drafted and lent decks have their own

    // ---- the player's progress
    eRound Round = eRound::None, NextRound = eRound::None;
    int ServerRoundId = 0;  // Round as received; it is sent back when entering
    int RetryRemainingNum = 0;
    bool IsRetry = false, IsLastDay = false, IsClear = false, IsFinalRoundTry = false, IsFreeEntry = false;
    bool IsFinalRound() const { return Round == eRound::FinalA || Round == eRound::FinalB; }

    // ---- the current run
    eEntryStatus EntryStatus = eEntryStatus::None;
    int DeckEntryId = 0, BattleMax = 0, ClearWinNum = 0, FinalRoundEliminateCount = 0, WinBattleNum = 0;
    bool IsDeckEntry = false, IsDeckDeleted = false, IsFinish = false;
    bool IsRankMatching = false;  // uses other request paths, because the usual ones have found no opponent
    std::vector<DeckPtr> DeckList;
    std::vector<bool> BattleResultList;
    std::vector<int> BoxGradeList;  // index: number of wins; may be too short
    std::vector<ReceivedReward> RewardList;
    struct TwoPick {
        quivel::CandidateClass CandidateClass;
        CandidateCardInfo CandidateCard;
        TwoPickDeck DeckData;
    } TwoPickData;

    // ---- all rounds: 1, 2 B, 2 A, final B, final A
    struct Detail {
        std::string RoundTimeText, RoundTimeStartText, RoundTimeEndText, GroupName;
        int MaxBattleNum = 0, BreakThroughNum = 0, MaxEntryNum = 0;
    };
    std::array<Detail, 5> DetailData;
    eStageNo FocusStageNo = eStageNo::Max;
    std::string ColosseumTimeText, AnnounceNo;
};
}  // namespace quivel
