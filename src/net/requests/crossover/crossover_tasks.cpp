/*
 * Reads the Crossover data from two answers. The load answer fills the rules of a draft with
 * periods, card lists and ranks. The event page returns its own data and also writes its ranks
 * straight into the current rules. Both read the ranks with the same function.
 */
#include "net/requests/crossover/crossover_tasks.h"

#include "engine/core/log.h"
#include "net/read.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

static std::vector<RankInfo> ReadCrossoverRanks(const Json& data) {
    std::vector<RankInfo> ranks;
    for (auto& row : data["rank_info"].Items()) ranks.push_back(ReadRankInfo(row));
    return ranks;
}

// ---- part of the load answer

static Crossover ReadCrossover(const Json& info, const Crossover& before) {
    Crossover now;
    auto& schedules = info["schedules"];
    // A schedule that the answer leaves out keeps its known period: an answer with only
    // "gathering" changes GatheringPeriod and carries the other three over. The inner function
    // uses row without a check, which works because it is called only if row was found.
    auto const period = [&](const char* key, const Crossover::PeriodData& known) {
        auto* const row = schedules.Find(key);
        auto const time = [&](const char* of) {
            return TimeUtil::ToUnixTime(TimeUtil::ParseServerTime((*row)[of].ToText()));
        };
        return row ? Crossover::PeriodData{time("begin_time"), time("end_time")} : known;
    };
    now.RankMatchPeriod = period("rank_battle", before.RankMatchPeriod);
    now.FreeMatchPeriod = period("free_battle", before.FreeMatchPeriod);
    now.GatheringPeriod = period("gathering", before.GatheringPeriod);
    now.PracticePeriod = period("practice", before.PracticePeriod);
    // Unlike the periods, these lists aren't carried over: a missing key leaves the list as a new
    // Crossover has it.
    if (auto* const sets = info.Find("card_set_id_list")) now.CardSetIdList = ReadNumbers(*sets);
    if (auto* const cards = info.Find("reprinted_base_card_ids")) now.ReprintedBaseCardIds = ReadNumbers(*cards);
    if (auto* const limits = info.Find("restricted_base_card_id_list")) now.RestrictedCard.Parse(limits->Dump());
    now.Ranks = ReadCrossoverRanks(info);
    return now;
}
AnswerRows CrossoverAnswerRows() {
    // If this data is broken, only this format is closed.
    static constexpr LoadRow load[] = {{"crossover_info", false, [](LoadDraft& draft, const Json& info) {
                                            auto& crossover = draft.rules.crossover;
                                            try {
                                                // The new value is complete before it is assigned,
                                                // so crossover can be both source and target. After
                                                // an error the whole entry is reset, and the old
                                                // periods are dropped too.
                                                crossover = ReadCrossover(info, crossover);
                                            } catch (const std::exception& e) {
                                                engine::LogError("load: crossover_info: " + std::string(e.what()));
                                                crossover = {};
                                            }
                                        }}};
    return {.load = load};
}

// ---- event page

CrossoverInfo ReadCrossoverInfo(const Json& data) {
    using Status = CrossoverRewardInfo::RewardStatus;
    CrossoverInfo info;
    // Both times stay empty if there is no schedule or it isn't an object.
    if (auto* const schedule = data.Find("schedule"); schedule && schedule->IsObject())
        info.BeginTime = TimeIn(*schedule, "begin_time"), info.EndTime = TimeIn(*schedule, "end_time");
    auto& track = data["reward_info"];
    for (auto& row : track["rewards"].Items())
        info.RewardInfoList.push_back(
            {row["reward_id"].ToInt(), row["rank"].ToInt(),
             ReceivedReward(row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(), row["reward_count"].ToInt()),
             Status(row["status"].ToIntWithin(0, int(Status::Received)))});
    info.CurrentBP = data["user"]["battle_point"].ToInt();
    info.MaxBP = track["reward_max_bp"].ToInt();
    info.DetailAnnounceId = data.Get("detail_announce_id", "");
    info.RestrictedCardAnnounceId = data.Get("restricted_card_announce_id", "");
    // Comes last, so an answer that fails earlier leaves the ranks in use unchanged.
    CardRules::Current().crossover.Ranks = ReadCrossoverRanks(data);
    return info;
}
}  // namespace quivel
