#include "net/requests/arena/challenge_tasks.h"

#include "game/widgets/convert_time.h"
#include "masterdata/master.h"
#include "net/read.h"

namespace quivel {
using engine::Json;

static std::string LongTime(const Json& time) {
    return ConvertTime::ToLocal(time.ToText(), ConvertTime::FORMAT::TIME_DATE_LONG);
}
ChallangeHistoryInfo ReadChallangeHistory(const Json& data) {
    auto const& steps = data["reward_step_info"];
    auto const end = data["end_time"].ToText();  // it may also be a word
    return {.ChallangeName = data["challenge_name"].ToText(),
            .BeginTime = LongTime(data["begin_time"]),
            .EndTime = ConvertTime::GetDateTime(end) ? LongTime(data["end_time"]) : end,
            .TwoPickWinCount = data["two_pick_all_win_count"].ToInt(),
            .SealedWinCount = data["sealed_all_win_count"].ToInt(),
            .MaxWinCount = steps["max_reward_step"].ToInt(),
            .RewardStep = ReadNumbers(steps["reward_step_list"])};
}
ChallangeRankings ReadChallangeRankings(const Json& data) {
    auto const read = [](const Json& rows) {
        std::vector<ChallangeMasterRankingInfo> seasons;
        for (auto& row : rows.Items())
            seasons.push_back({Master::Current()->GetMasterRankingSeasonText(row["ranking_period_id"].ToInt()),
                               LongTime(row["begin_time"]), LongTime(row["end_time"]), row["score"].ToInt(),
                               row["rank"].ToInt()});
        return seasons;
    };
    return {read(data["two_pick"]), read(data["sealed"])};
}
}  // namespace quivel
