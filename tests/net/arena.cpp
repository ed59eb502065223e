/*
 * Feeds answers of the home screen and of leader offers to their readers and checks the arena data
 * that results. TellHome drives the same table of rows that the program supplies, so a test sees
 * the effect of a whole answer on the shared Data::ArenaData. What one answer sets must be gone
 * after a later answer that leaves it out. The stored user time and the last joined competition id
 * also take part, so they are set before the answer is read.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/player_static_data.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/load_rows.h"

using namespace quivel;
using engine::Json;

// Hands each row the member it asks for, then runs the steps that rows have put off.
static void TellHome(const char* text) {
    auto const answer = Json::Parse(text);
    HomeDraft draft{.answer = answer};
    static const Json none;
    for (auto const& row : ArenaAnswerRows().home) {
        auto* const value = answer.Find(row.key);
        // A row runs even if its key is absent and then gets null, which gives it the chance to
        // clear old data.
        row.read(draft, value ? *value : none);
    }
    // These steps wait until the last row is done, so they can use values from any row regardless
    // of order.
    for (auto& run : draft.whenRead) run();
}

TEST(Arena, IsWhatHomeSaysAndNothingElse) {
    // This is 1970-01-12 13:46:40, exactly 60 seconds before the start_time of the colosseum below
    // and inside the entry period of the competition.
    PlayerStaticData::UserTime.Set(1'000'000);
    // The last joined id, 6, differs from competition 7 in the answer, so the badge is due.
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::COMPETITION_JOIN_BUTTON_LATEST_ID, 6);
    TellHome(R"({"arena_info": [{"is_join": true, "cost": 150, "rupy_cost": 140, "ticket_cost": 1}],
        "sealed_info": {"is_join": 0, "crystal_cost": 400, "rupy_cost": 0, "ticket_cost": 3, "schedule_id": 2,
                        "deck_using_num_min": 30, "pack_info": [10001, 10001, 10002]},
        "colosseum_info": {"is_colosseum_period": true, "deck_format": 3, "colosseum_name": "Lantern Cup", "is_round_period": false,
                           "next_round": 2, "start_time": "1970-01-12 13:47:40"},
        "is_available_colosseum_free_entry": true,
        "competition_info": {"is_competition_period": true, "competition_id": 7, "deck_format": 1, "start_time": "1970-01-10 00:00:00",
            "end_time": "1970-01-20 00:00:00", "entry_start_time": "1970-01-10 00:00:00", "entry_end_time": "1970-01-15 00:00:00",
            "is_entry": false, "is_in_battle": false, "entry_status": 0, "freebie_status": 0, "max_freebie_challenge_count": 1,
            "featured_entry_reward_list": [], "is_received_featured_entry_reward": false, "max_win_count_in_entry": 0,
            "rest_challenge_num": 3, "rest_entry_num": 1, "current_win_count": 0, "freebie_challenge_count": 1}})");
    auto const& arena = *Data::ArenaData;
    EXPECT_TRUE(arena.TwoPickData->isJoin);
    EXPECT_EQ(arena.TwoPickData->CostOf(eARENA_PAY::Rupy), 140);
    // A pack that is listed twice counts twice, so the ids must stay a list and not become a set.
    EXPECT_EQ(arena.SealedMyPageResponseData->CardPackIdList.size(), 3u);
    // Free entry comes from a member beside colosseum_info, yet ends up in the same object.
    EXPECT_TRUE(arena.ColosseumData.IsTwoPickRule() && arena.ColosseumData.IsFreeEntry);
    EXPECT_EQ(arena.ColosseumData.StageNo, ArenaColosseum::eStageNo::Stage2);
    // The margin of one second allows for time that passes while the test runs.
    EXPECT_NEAR(arena.ColosseumData.Remaining->Second(), 60, 1);
    EXPECT_EQ(arena.CompetitionData.DeckFormat, Format::Rotation);
    EXPECT_TRUE(arena.CompetitionData.IsCompetitionBadge());
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::COMPETITION_JOIN_BUTTON_LATEST_ID, 7);
    EXPECT_FALSE(arena.CompetitionData.IsCompetitionBadge()) << "the player has already joined";

    // A null member and members that are missing altogether must have the same effect: the earlier
    // data goes away.
    TellHome(R"({"arena_info": null, "competition_info": {"is_competition_period": false}})");
    EXPECT_FALSE(Data::ArenaData->TwoPickData || Data::ArenaData->SealedMyPageResponseData);
    EXPECT_FALSE(Data::ArenaData->ColosseumData.IsColosseumPeriod || Data::ArenaData->ColosseumData.IsFreeEntry);
    EXPECT_FALSE(Data::ArenaData->CompetitionData.IsCompetitionPeriod);
    // The arena data is global and would otherwise reach the next test.
    Data::ArenaData.Reset();
}

TEST(Arena, OffersLeadersOfBothKinds) {
    // Ordinary offers name the class directly, and a nonzero selected id means that the choice has
    // been made.
    CandidateClass const plain(
        Json::Parse(R"({"class_id_1": 3, "class_id_2": 1, "class_id_3": 8, "selected_class_id": 1})"));
    EXPECT_EQ(plain.Leaders.at(2).ClassId, 8);
    EXPECT_TRUE(plain.IsSelected());
    // Here the ids only point into chaos_info. Leader 12 has no entry there and is left out, so 13
    // moves up to index 1. A selected id of 0 means that no choice has been made.
    CandidateClass const chaos(
        Json::Parse(R"({"chaos_id_1": 11, "chaos_id_2": 12, "chaos_id_3": 13, "selected_chaos_id": 0, "chaos_info": {
        "11": {"chaos_id": 11, "main_class_id": 2, "leader_skin_id": 500002, "usable_class_ids": [2, 5]},
        "13": {"chaos_id": 13, "main_class_id": 4, "leader_skin_id": 500024, "usable_class_ids": [4]}}})"));
    ASSERT_EQ(chaos.Leaders.size(), 2u) << "the data of one leader is missing";
    EXPECT_EQ(chaos.Leaders[0].SourceClassIds, (std::vector{2, 5}));
    EXPECT_FALSE(chaos.IsSelected());
    // A null answer gives an empty deck rather than an exception.
    EXPECT_TRUE(TwoPickDeck(Json()).cardIds.empty());
}
