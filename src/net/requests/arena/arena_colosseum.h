// The colosseum: an event in rounds, as its requests and home's news tell it.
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
    enum class eRule {  // as the server numbers them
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
    static Format ApiDeckFormatParse(eRule);  // None for those whose decks are drafted or lent
    static eStageNo GetStageNoFromRoundId(eRound);
    static int GetRoundNumber(eRound);        // 1 or 2; 0 for all others
    static std::string GetGroupText(eRound);  // "" for a round without groups

    ArenaColosseum() { LootBoxType = PlayerStaticData::LootBoxType::COLOSSEUM; }
    void ReadInfo(const engine::Json& colosseumInfo);  // what every answer about it tells

    // ---- the event
    bool IsColosseumPeriod = false, IsRoundPeriod = false, IsSpecialMode = false, NeedsFirstTips = false;
    int ColosseumId = 0;
    eRule Rule = eRule::TwoPick;
    Format DeckFormat = Format::None;
    eStageNo StageNo = eStageNo::None;  // that is played now, or comes next
    std::string Name, NowRoundTimeText;
    std::optional<RemainTime> Remaining;   // until the round ends, or the next one begins
    bool CanUseNonPossessionCard = false;  // in its decks
    bool IsTwoPickRule() const { return Rule == eRule::TwoPick || Rule == eRule::TwoPickChaos; }
    bool IsSpecialDeckSelectRule() const { return Rule == eRule::HOF || Rule == eRule::WindFall; }
    int DeckMaxNumber() const { return Rule == eRule::WindFall ? 30 : 40; }
    Format FormatOfDeck() const;  // of the decks themselves: drafted and lent ones have formats of their own

    // ---- where the player stands
    eRound Round = eRound::None, NextRound = eRound::None;
    int ServerRoundId = 0;  // Round as it was told; entries send it back
    int RetryRemainingNum = 0;
    bool IsRetry = false, IsLastDay = false, IsClear = false, IsFinalRoundTry = false, IsFreeEntry = false;
    bool IsFinalRound() const { return Round == eRound::FinalA || Round == eRound::FinalB; }

    // ---- his run
    eEntryStatus EntryStatus = eEntryStatus::None;
    int DeckEntryId = 0, BattleMax = 0, ClearWinNum = 0, FinalRoundEliminateCount = 0, WinBattleNum = 0;
    bool IsDeckEntry = false, IsDeckDeleted = false, IsFinish = false;
    bool IsRankMatching = false;  // asks by other paths: nobody was found by the usual ones
    std::vector<DeckPtr> DeckList;
    std::vector<bool> BattleResultList;
    std::vector<int> BoxGradeList;  // by the number of wins; it may be too short
    std::vector<ReceivedReward> RewardList;
    struct TwoPick {
        quivel::CandidateClass CandidateClass;
        CandidateCardInfo CandidateCard;
        TwoPickDeck DeckData;
    } TwoPickData;

    // ---- all its rounds: 1, 2 B, 2 A, final B, final A
    struct Detail {
        std::string RoundTimeText, RoundTimeStartText, RoundTimeEndText, GroupName;
        int MaxBattleNum = 0, BreakThroughNum = 0, MaxEntryNum = 0;
    };
    std::array<Detail, 5> DetailData;
    eStageNo FocusStageNo = eStageNo::Max;
    std::string ColosseumTimeText, AnnounceNo;
};
}  // namespace quivel
