/*
 * Checks how answers about the colosseum become the state that the shared Data::ArenaData holds:
 * round, tries left, entry and draft. Fee builds an answer with the parts that a case varies, a
 * reader takes it in, and Now looks at the result. The matching tasks keep state as well, since
 * one answer changes the type of the requests that follow. Each test therefore resets the arena
 * data when it is done.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "net/requests/arena/colosseum_tasks.h"

using namespace quivel;
using engine::Json;
using Round = ArenaColosseum::eRound;
using Status = ArenaColosseum::eEntryStatus;

static const ArenaColosseum& Now() { return Data::ArenaData->ColosseumData; }
// The first argument goes in front of the other members, so unless it is empty it must end with a
// comma. The rule becomes the deck_format inside colosseum_info.
static std::string Fee(const std::string& more, const std::string& status, int rule = 1, bool isRound = true) {
    return "{" + more + R"("colosseum_status": )" + status + R"(, "colosseum_info": {"is_colosseum_period": true,
        "deck_format": )" +
           std::to_string(rule) + R"(, "colosseum_name": "Lantern Cup", "start_time": "2026-01-01 00:00:00",
        "end_time": "2026-01-02 00:00:00", "now_round": 2, "next_round": 2, "is_round_period": )" +
           (isRound ? "true}}" : "false}}");
}

TEST(Colosseum, SaysWhereThePlayerStands) {
    // A next round of -1 is read in two ways: with tries left during a round it is still
    // undecided, but with none left outside a round the player has lost. Without an id, the next
    // round is FinalA with one try and no retry.
    struct {
        const char* status;
        bool isRound;
        Round next;
        bool isRetry;
        int triesLeft;
    } const cases[] = {
        {R"({"now_round_id": 3, "next_round_id": -1, "rest_entry_num": 2})", true, Round::Undecided, true, 2},
        {R"({"now_round_id": 3, "next_round_id": -1, "rest_entry_num": 0})", false, Round::Lose, false, 0},
        {R"({"next_round_id": 5, "rest_entry_num": 1})", true, Round::FinalA, true, 1},
        {R"({"is_last_day": true})", true, Round::FinalA, false, 1},
        {"{}", true, Round::FinalA, false, 1}};
    for (auto const& [status, isRound, next, isRetry, triesLeft] : cases) {
        ReadColosseumFee(Json::Parse(Fee("", status, 1, isRound)));
        EXPECT_EQ(Now().NextRound, next) << status;
        EXPECT_EQ(std::pair(Now().IsRetry, Now().RetryRemainingNum), std::pair(isRetry, triesLeft)) << status;
        // The current round follows from now_round, which is 2 in each case, even where the status
        // names round id 3.
        EXPECT_EQ(Now().Round, Round::Round2A);
    }
    // The answer announces an entry but has an empty colosseum_info. The reader has to fail before
    // it stores the entry.
    EXPECT_THROW(ReadColosseumFee(Json::Parse(R"({"is_unfinished_entry_exists": true, "colosseum_info": {}})")),
                 std::exception);
    EXPECT_FALSE(Now().isJoin) << "a broken response must change nothing";
    // A player who can't join the next round has lost, whatever now_round says.
    ReadColosseumFee(Json::Parse(Fee(R"("is_able_to_join_round_3": false, )", "{}")));
    EXPECT_EQ(Now().Round, Round::Lose);
    Data::ArenaData.Reset();
}

TEST(Colosseum, ReadsTheStateOfAnEntry) {
    // A deck_format beside colosseum_info means that the entry still lacks its deck, so the first
    // and second case differ only in that. With rule 3, two_pick_status tells how far the draft
    // is. Without an entry, rule 4 starts at the choice of a class.
    struct {
        const char* told;
        int rule;
        bool hasDeck;
        Status status;
    } const cases[] = {{R"("is_unfinished_entry_exists": true, )", 1, true, Status::SetUpComplete},
                       {R"("is_unfinished_entry_exists": true, "deck_format": 1, )", 1, false, Status::SetUpComplete},
                       {R"("is_unfinished_entry_exists": true, )", 3, true, Status::SetUpComplete},
                       {R"("is_unfinished_entry_exists": true, "deck_format": 3, "two_pick_status": 2, )", 3, false,
                        Status::TwoPickCardSelect},
                       {"", 4, false, Status::TwoPickClassSelect}};
    for (auto const& [told, rule, hasDeck, status] : cases) {
        ReadColosseumFee(Json::Parse(Fee(told, "{}", rule)));
        EXPECT_EQ(std::pair(Now().IsDeckEntry, Now().EntryStatus), std::pair(hasDeck, status)) << told << rule;
    }
    Data::ArenaData.Reset();
}

TEST(Colosseum, KnowsTheClassOfADraftThatHasJustBegun) {
    // The answer has no deck yet, so the class must come from the choice itself.
    ReadColosseumChoice(Json::Parse(R"({"class_info": {"selected_class_id": 4}, "candidate_card_list": []})"), 4);
    EXPECT_EQ(Now().TwoPickData.DeckData.classId, 4);
    Data::ArenaData.Reset();
}

TEST(Colosseum, SearchesInRankedMatchesIfNobodyElseIsInTheEvent) {
    auto const first = ColosseumDoMatchingTask({.need_init = true});
    EXPECT_EQ(first->type, ApiType::ColosseumDoMatching);
    // State 3008 sends the search to ranked matches. The reader remembers this for later tasks, so
    // it must run before the next one is made.
    first->read(Json::Parse(R"({"matching_state": 3008, "timeout_period": 60, "retry_period": 2})"));
    // The retry continues the earlier search, so it keeps the switch to ranked matches in spite of
    // need_init.
    auto const next =
        ColosseumDoMatchingTask({.need_init = true, .log = DoMatchingTaskParam::RETRY, .card_master_hash = "abc"});
    EXPECT_EQ(next->type, ApiType::ColosseumDoMatchingRankMatch);
    // The end of the battle must be reported to the same kind of match.
    EXPECT_EQ(ColosseumBattleFinishTask({})->type, ApiType::ColosseumBattleFinishRankMatch);
    EXPECT_EQ(ColosseumDoMatchingTask({.need_init = true})->type, ApiType::ColosseumDoMatching) << "a new search";
    Data::ArenaData.Reset();
}
