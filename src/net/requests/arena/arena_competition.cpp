#include "net/requests/arena/arena_competition.h"

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

ArenaCompetition::ArenaCompetition(const Json& info) : ArenaCompetition() {
    if (!(IsCompetitionPeriod = info["is_competition_period"].ToBool())) return;
    constexpr auto Long = ConvertTime::FORMAT::TIME_DATE_LONG;
    auto const time = [&](const char* key) { return TimeUtil::ParseServerTime(info[key].ToText()); };
    auto const local = [](DateTime when) { return ConvertTime::ToLocal(when, Long); };
    auto const period = [&](DateTime from, DateTime to) {
        return SystemText::Current().Get("Colosseum_0033", {local(from), local(to)});
    };
    auto const now = double(PlayerStaticData::UserTime.serverTime);
    auto const end = time("end_time"), entryEnd = time("entry_end_time");
    Remaining.emplace(end, now);
    EntryRemaining.emplace(entryEnd, now);
    NowRoundTimeText = period(time("start_time"), end);
    EntryTimeText = period(time("entry_start_time"), entryEnd);
    EndTimeText = local(end);
    EntryEndTimeText = local(entryEnd);

    CompetitionId = info.Get("competition_id", 0);
    CompetitionName = info.Get("competition_name", "");
    if (auto* const id = info.Find("announce_id"); id && !id->IsNull()) AnnounceId = id->ToText();
    Rule = ArenaColosseum::eRule(info["deck_format"].ToInt());
    DeckFormat = ArenaColosseum::ApiDeckFormatParse(Rule);
    IsSpecialMode = info.Get("is_special_mode", 0) == 1;
    NeedsFirstTips = info.Get("is_display_tips", 0) == 1;
    MaxEntryCount = info.Get("max_entry_count", 0);
    MaxChallengeCount = info.Get("max_challenge_count", 0);
    MaxWinCount = info.Get("max_win_count", 0);
    MaxLoseCount = info.Get("max_lose_count", 0);
    MaxBattleCount = info.Get("max_battle_count", 0);
    MaxFreebieChallengeCount = info["max_freebie_challenge_count"].ToInt();
    for (auto& row : info["featured_entry_reward_list"].Items()) EntryRewardList.emplace_back(row);
    crystalCost = info.Get("crystal_cost", 0);
    rupyCost = info.Get("rupy_cost", 0);
    if (auto* const sale = info.Find(ShopExpirtyInfo::JSON_KEY)) ExpirtyInfo = ShopExpirtyInfo(*sale);

    SetEntryStatus(EntryStatusType(info["entry_status"].ToInt()));
    FreebieStatus = FreebieStatusType(info["freebie_status"].ToInt());
    IsEntry = info["is_entry"].ToBool();
    IsInBattle = info["is_in_battle"].ToBool();
    IsRewardReceived = info["is_received_featured_entry_reward"].ToBool();
    IsChampion = info.Get("is_champion", 0) == 1;
    BestWinCount = info["max_win_count_in_entry"].ToInt();
    RestChallangeCount = info["rest_challenge_num"].ToInt();
    RestEntryCount = info["rest_entry_num"].ToInt();
    CunnrentWinCount = info["current_win_count"].ToInt();
    FreebieChallengeCount = info["freebie_challenge_count"].ToInt();
}
void ArenaCompetition::SetRestChallangeCountByEntry(const Json& data) {
    RestChallangeCount = data["rest_challenge_count"].ToInt();
    IsEntry = true;
}
void ArenaCompetition::TakeBadge(const Json& info) {
    // If the competition has begun after the last full answer, the home screen's answer has the rest.
    if (!IsCompetitionPeriod || !info.Get("is_competition_period", false)) return;
    CompetitionId = info.Get("competition_id", 0);
    if (auto const end = TimeIn(info, "entry_end_time"))
        EntryRemaining.emplace(*end, double(PlayerStaticData::UserTime.serverTime));
    SetEntryStatus(EntryStatusType(info.Get("entry_status", int(EntryStatus))));
    IsRewardReceived = info.Get("is_received_featured_entry_reward", IsRewardReceived);
}
bool ArenaCompetition::IsCompetitionBadge() const {
    using Prefs = PlayerPrefsWrapper;
    return IsCompetitionPeriod && !IsRewardReceived && EntryStatus == EntryStatusType::NotEntry && !IsEntryTimeEnd() &&
           Prefs::GetValue(Prefs::COMPETITION_JOIN_BUTTON_LATEST_ID) < CompetitionId;
}
}  // namespace quivel
