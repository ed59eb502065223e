// Reads responses about temporary events.
#include <gtest/gtest.h>

#include "game/sound/se_type.h"
#include "masterdata/player_static_data.h"
#include "net/requests/campaigns/bingo_tasks.h"
#include "net/requests/campaigns/tweet.h"
#include "net/requests/crossover/crossover_tasks.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/load_rows.h"

using namespace quivel;
using engine::Json;

// Runs every crossover row over the answer, starting from an earlier state. The earlier state
// matters because some members keep their old value when they are missing.
static Crossover LoadedCrossover(const Json& info, const Crossover& before = {}) {
    LoadDraft draft{.answer = info, .serverTime = 0};
    draft.rules.crossover = before;
    for (auto const& row : CrossoverAnswerRows().load) row.read(draft, info);
    return draft.rules.crossover;
}

TEST(Answers, OfCrossoverNeverKeepTheGameClosed) {
    // These times are 1000 and 2000 seconds after the epoch, so the test can use plain numbers for
    // the clock.
    auto const period = Json::Parse(R"({"begin_time": "1970-01-01 00:16:40", "end_time": "1970-01-01 00:33:20"})");
    auto const rank = Json::Parse(R"({"rank_id": 5, "rank_name": "R", "necessary_point": 100, "accumulate_point": 100,
                                      "match_count": 0, "necessary_win": 0, "reset_lose": 0})");
    auto info = Json::Parse(R"({"schedules": {}, "card_set_id_list": [10001], "reprinted_base_card_ids": [7],
                                "restricted_base_card_id_list": {"main_class": {"7": 1}}, "rank_info": []})");
    auto schedules = Json::EmptyObject();
    schedules.Set("gathering", period);
    info.Set("schedules", schedules);
    auto ranks = Json::EmptyArray();
    ranks.Add(rank);
    info.Set("rank_info", ranks);

    auto const whole = LoadedCrossover(info);
    // Reading the same answer on top of its own result must replace the lists and not add to them.
    auto const again = LoadedCrossover(info, whole);
    EXPECT_EQ(again.CardSetIdList, std::vector{10001}) << "no entry may appear twice";
    EXPECT_EQ(again.Ranks.size(), 1u);
    // Both ends belong to the period: it is open at 1000 and at 2000, and closed one second
    // outside.
    for (auto const& [now, isOpen] : {std::pair{999, false}, {1000, true}, {2000, true}, {2001, false}}) {
        PlayerStaticData::UserTime.Set(now);
        EXPECT_EQ(whole.IsWithinGatheringPeriod(), isOpen) << now;
        EXPECT_EQ(whole.IsWithinAnyPeriod(), isOpen) << now;
        EXPECT_FALSE(whole.IsWithinPracticePeriod()) << "the server has sent no such period";
    }
    // Takes away the only schedule but leaves the schedules object itself in place.
    schedules.Remove("gathering");
    info.Set("schedules", schedules);
    EXPECT_EQ(LoadedCrossover(info, whole).GatheringPeriod.EndTime, 2000) << "values that aren't sent are kept";

    // Each of the five wrong values is tried in each of the three members. They cover null, wrong
    // simple types, a list with an empty object, and an object whose date can't be read.
    for (auto const* damage : {"null", "7", R"("soon")", R"([{}])", R"({"gathering": {"begin_time": "soon"}})"})
        for (auto const* member : {"schedules", "card_set_id_list", "rank_info"}) {
            auto damaged = info;
            damaged.Set(member, Json::Parse(damage));
            Crossover now;
            EXPECT_NO_THROW(now = LoadedCrossover(damaged, whole)) << member << damage;
            // A damaged rank list leaves no ranks, although the earlier state had one. Unlike the
            // periods, old ranks don't survive here.
            EXPECT_TRUE(now.Ranks.empty() || std::string(member) != "rank_info") << damage;
        }
    // Even an answer that is a list instead of an object must be accepted.
    EXPECT_NO_THROW(LoadedCrossover(Json::Parse("[]")));
}

TEST(Answers, OfTheTreasureBoxCountByTheServersClock) {
    Data::TreasureBoxCp.Reset();
    PlayerStaticData::UserTime.Set(1500);
    // Before any answer has come there is no period, so the box can't be within one.
    EXPECT_FALSE(Data::TreasureBoxCp->IsWithinPeriod());
    // The addition lands just before the closing braces, so it has to begin with a comma.
    auto const home = [](std::string more) {
        return Json::Parse(R"({"upgrade_treasure_box_info": {"start_time": "1970-01-01 00:16:40",
            "end_time": "1970-01-01 00:33:20", "current_grade": 4, "next_grade": 0, "current_memory": 0,
            "max_grade": 4, "max_memory": 0)" +
                           more + "}}");
    };
    // The first answer lacks is_receivable, which counts as false.
    ReadTreasureBoxCp(home(""));
    EXPECT_FALSE(Data::TreasureBoxCp->IsReceivable);
    ReadTreasureBoxCp(home(R"(, "is_receivable": 1)"));
    // Neither of these two may undo the previous answer: one lacks the whole member and the other
    // has a date that can't be read.
    ReadTreasureBoxCp(Json::EmptyObject());
    ReadTreasureBoxCp(Json::Parse(R"({"upgrade_treasure_box_info": {"start_time": "soon"}})"));
    EXPECT_TRUE(Data::TreasureBoxCp->IsReceivable) << "a missing or damaged member changes nothing";
    EXPECT_TRUE(Data::TreasureBoxCp->IsTreasureBoxOpened());
    // Here both ends are excluded, unlike the crossover periods: 1000 and 2000 are already
    // outside.
    for (auto const& [now, isOn] : {std::pair{1000, false}, {1001, true}, {1999, true}, {2000, false}}) {
        PlayerStaticData::UserTime.Set(now);
        EXPECT_EQ(Data::TreasureBoxCp->IsWithinPeriod(), isOn) << now;
    }
    Data::TreasureBoxCp.Reset();
    EXPECT_EQ(TreasureBoxCp::GetGradeSE(4), SeType::SE_SYS_UPGRADE_TREASURE_BOX_04);
    // There is no sound for a grade above 4.
    EXPECT_EQ(TreasureBoxCp::GetGradeSE(5), SeType::NONE);
}

// A bingo sheet of nine squares, the first of them open, with all members that each response has.
static Json BingoAnswer(const std::string& more = "") {
    // The list starts with a bare 0, which is no square. The reader must skip it, so ten entries
    // give nine squares.
    std::string squares = "0";
    // Display ids run against the square ids: square 4 shows as 20 - 4 = 16. Only the value 1
    // means open, and the other squares carry 2, so a test for nonzero would open them all.
    for (int id = 1; id <= 9; ++id)
        squares += ", {\"square_id\": " + std::to_string(id) + ", \"display_id\": " + std::to_string(20 - id) +
                   ", \"is_open\": " + (id == 1 ? "1" : "2") + ", \"treasure_box_grade_id\": 0}";
    // One reward serves for the sheet, the current lines and the mission. Its line_num of 3 is
    // what the test finds again as lineNum.
    auto const reward = std::string(R"({"reward_type": 9, "reward_detail_id": 0, "reward_number": 20, "line_num": 3,
                                        "is_achieved": 1})");
    return Json::Parse(R"({"campaign_id": 1, "sheet_num": 1, "bingo_ticket_num": 7, "max_square_num": 9,
        "max_sheet_num": 5, "bingo_draw_cost": 2, "notice_text_id": "", "start_time": "2026-01-01 00:00:00",
        "end_time": "2026-01-15 00:00:00", "mission_end_time": "2026-01-11 00:00:00", "is_mission_active_period": true,
        "square_list": [)" +
                       squares + R"(], "all_line_reward_list": [[], [)" + reward +
                       R"(]], "current_line_reward_list": [)" + reward + R"(], "mission_list": [{"mission_name": "M",
        "total_count": 1, "require_number": 0, "is_achieved": 0, "reward_list": [)" +
                       reward + R"(]}, {"mission_name": "Brings nothing", "reward_list": []}])" + more + "}");
}
// Makes the result of a draw. The boxes are the inside of a JSON list, so several need commas
// between them and an empty string gives an empty list.
static std::string BingoDraw(const std::string& boxes) {
    return R"({"is_sheet_completed": 0, "is_switch_next_sheet": 0, "hit_square_id_list": [5, 9], "line_reward_list": [],
               "treasure_box_reward_list": [)" +
           boxes + R"(], "completed_line_condition_list": [[1, 5, 9]], "is_display_tweet_dialog": false,
               "reward_list": []})";
}
TEST(Answers, OfABingoCountFromOne) {
    using namespace Bingo;
    auto const answer = ReadBingoInfo(BingoAnswer(), false);
    auto const& info = *answer.Result;
    EXPECT_EQ(info.SquareDataList.size(), 9u);
    EXPECT_EQ(info.GetDisplayIdBySquareId(4), 16);
    // An id that isn't on the sheet gives 0 rather than an exception.
    EXPECT_EQ(info.GetDisplayIdBySquareId(10), 0);
    EXPECT_EQ(info.OpenedNum(), 1) << "only square 1 is open";
    // Nine squares form a sheet of three by three.
    EXPECT_EQ(info.SquaresPerLine(), 3);
    EXPECT_FALSE(info.AllLineRewardsListDic.contains(0)) << "lines without a reward have no entry";
    // The lists are keyed by their position, so the second one stays at 1 although the first is
    // dropped.
    EXPECT_EQ(info.AllLineRewardsListDic.at(1)[0].lineNum, 3);
    // The mission without rewards is left out.
    ASSERT_EQ(info.MissionList.size(), 1u);
    // This mission requires 0 of something. The ratio must be 0 and not the result of a division
    // by zero.
    EXPECT_EQ(info.MissionList[0].MissionRatio(), 0);
    EXPECT_FALSE(answer.BingoLoginDrawResult);
    // A login_bonus member holds a draw that was made at login, and the result is marked as such.
    auto const withDraw = ReadBingoInfo(BingoAnswer(", \"login_bonus\": " + BingoDraw("0")), false);
    EXPECT_TRUE(withDraw.BingoLoginDrawResult->IsBingoLoginBonus);
    // While the daily bonus is still to be given, the sheet isn't reported even though the answer
    // contains it.
    auto const stampFirst = ReadBingoInfo(BingoAnswer(R"(, "can_give_login_bonus": true)"), false);
    EXPECT_TRUE(stampFirst.CanGiveDailyLoginBonus && !stampFirst.Result);

    auto damaged = BingoAnswer();
    // A huge size from the server must not decide how many squares there are. The nine that are
    // described win over the million.
    damaged.Set("max_square_num", 1000000);
    EXPECT_EQ(ReadBingoInfo(damaged, true).Result->MaxSquareNum, 9) << "only described squares count";

    auto const box = R"({"reward_type": 9, "reward_detail_id": 0, "reward_number": 20, "grade_id": 4})";
    // A bare 0 stands for no box and must not count as a reward, neither alone nor in front of a
    // real box.
    for (auto const& [boxes, count] : {std::pair{std::string(), 0u}, {"0", 0u}, {std::string("0, ") + box, 1u}}) {
        auto const draw = ReadBingoDraw(Json::Parse(BingoDraw(boxes)), 2);
        EXPECT_EQ(draw.TreasureBoxReawrdList.size(), count) << boxes;
        EXPECT_EQ(draw.HasRewards(), count > 0);
        if (count) { EXPECT_EQ(draw.TreasureBoxReawrdList[0].gradeId, 4); }
    }
    // The number of draws is the smallest of tickets / cost, rounded down, the closed squares and
    // 10. So 7 tickets at 2 each give 3, 30 tickets stop at 10, and 5 tickets with two closed
    // squares give 2. A cost of 0 gives 0 and must not be used as a divisor.
    struct Case {
        int tickets, cost, closed, draws;
    };
    for (auto const& [tickets, cost, closed, draws] :
         {Case{7, 2, 20, 3}, {30, 1, 25, 10}, {5, 1, 2, 2}, {5, 0, 20, 0}, {0, 1, 20, 0}}) {
        BingoInfoData now{.BingoTicketNum = tickets, .MaxSquareNum = 25, .BingoDrawCost = cost};
        // Starts with 25 open squares and then closes as many as the case asks for.
        now.SquareDataList.resize(25, {.IsOpen = true});
        for (int i = 0; i < closed; ++i) now.SquareDataList[std::size_t(i)].IsOpen = false;
        EXPECT_EQ(now.PurchasableNum(), draws) << tickets;
    }
    // After parsing, the text still holds a backslash and an n as two characters. The reader turns
    // them into a real line break.
    EXPECT_EQ(
        ReadTweet(Json::Parse(R"({"tweet_text": "One\\nTwo", "tweet_tag": "", "tweet_url": "", "tweet_image": ""})"))
            ->Text,
        "One\nTwo");
    // Null gives no tweet at all, not an empty one.
    EXPECT_FALSE(ReadTweet({}));
}
