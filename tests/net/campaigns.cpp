// What answers tell of events that come and go.
#include <gtest/gtest.h>

#include "game/sound/se_type.h"
#include "masterdata/player_static_data.h"
#include "net/requests/crossover/crossover_tasks.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/load_rows.h"

using namespace quivel;
using engine::Json;

static Crossover LoadedCrossover(const Json& info, const Crossover& before = {}) {
    LoadDraft draft{.answer = info, .serverTime = 0};
    draft.rules.crossover = before;
    for (auto const& row : CrossoverAnswerRows().load) row.read(draft, info);
    return draft.rules.crossover;
}

TEST(Answers, OfCrossoverNeverKeepTheGameClosed) {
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
    auto const again = LoadedCrossover(info, whole);
    EXPECT_EQ(again.CardSetIdList, std::vector{10001}) << "nothing is there twice";
    EXPECT_EQ(again.Ranks.size(), 1u);
    for (auto const& [now, isOpen] : {std::pair{999, false}, {1000, true}, {2000, true}, {2001, false}}) {
        PlayerStaticData::UserTime.Set(now);
        EXPECT_EQ(whole.IsWithinGatheringPeriod(), isOpen) << now;
        EXPECT_EQ(whole.IsWithinAnyPeriod(), isOpen) << now;
        EXPECT_FALSE(whole.IsWithinPracticePeriod()) << "it was never told";
    }
    schedules.Remove("gathering");
    info.Set("schedules", schedules);
    EXPECT_EQ(LoadedCrossover(info, whole).GatheringPeriod.EndTime, 2000) << "what isn't told stays";

    for (auto const* damage : {"null", "7", R"("soon")", R"([{}])", R"({"gathering": {"begin_time": "soon"}})"})
        for (auto const* member : {"schedules", "card_set_id_list", "rank_info"}) {
            auto damaged = info;
            damaged.Set(member, Json::Parse(damage));
            Crossover now;
            EXPECT_NO_THROW(now = LoadedCrossover(damaged, whole)) << member << damage;
            EXPECT_TRUE(now.Ranks.empty() || std::string(member) != "rank_info") << damage;
        }
    EXPECT_NO_THROW(LoadedCrossover(Json::Parse("[]")));
}

TEST(Answers, OfTheTreasureBoxCountByTheServersClock) {
    Data::TreasureBoxCp.Reset();
    PlayerStaticData::UserTime.Set(1500);
    EXPECT_FALSE(Data::TreasureBoxCp->IsWithinPeriod());
    auto const home = [](std::string more) {
        return Json::Parse(R"({"upgrade_treasure_box_info": {"start_time": "1970-01-01 00:16:40",
            "end_time": "1970-01-01 00:33:20", "current_grade": 4, "next_grade": 0, "current_memory": 0,
            "max_grade": 4, "max_memory": 0)" +
                           more + "}}");
    };
    ReadTreasureBoxCp(home(""));
    EXPECT_FALSE(Data::TreasureBoxCp->IsReceivable);
    ReadTreasureBoxCp(home(R"(, "is_receivable": 1)"));
    ReadTreasureBoxCp(Json::EmptyObject());
    ReadTreasureBoxCp(Json::Parse(R"({"upgrade_treasure_box_info": {"start_time": "soon"}})"));
    EXPECT_TRUE(Data::TreasureBoxCp->IsReceivable) << "an answer without it, or a damaged one, changes nothing";
    EXPECT_TRUE(Data::TreasureBoxCp->IsTreasureBoxOpened());
    for (auto const& [now, isOn] : {std::pair{1000, false}, {1001, true}, {1999, true}, {2000, false}}) {
        PlayerStaticData::UserTime.Set(now);
        EXPECT_EQ(Data::TreasureBoxCp->IsWithinPeriod(), isOn) << now;
    }
    Data::TreasureBoxCp.Reset();
    EXPECT_EQ(TreasureBoxCp::GetGradeSE(4), SeType::SE_SYS_UPGRADE_TREASURE_BOX_04);
    EXPECT_EQ(TreasureBoxCp::GetGradeSE(5), SeType::NONE);
}
