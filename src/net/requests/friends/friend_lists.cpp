/*
 * Turns the answers about friends, friend requests and recent opponents into plain records. Each
 * list is read row by row into types that extend UserInfoBase. Nothing is stored here: the results
 * go back to whoever sent the request.
 */
#include "net/requests/friends/friend_lists.h"

#include "net/read.h"

namespace quivel {
using engine::Json;

FriendInfoDetail ReadFriends(const Json& data) {
    return {ReadUserFriends(data["friends"]), data["friend_count"].ToInt(), data["friend_max_count"].ToInt()};
}
FriendApply::FriendApply(const Json& told)
    : UserInfoBase(told),
      id(told["id"].ToInt()),
      lastPlayTime(TimeUtil::ParseServerTime(told["last_play_time"].ToText())),
      applyedTime(TimeUtil::ParseServerTime(told["create_time"].ToText())),
      MissionType(told.Get("mission_type", int(None))) {}
static std::optional<MissionSchedule> ReadSchedule(const Json& data) {
    auto* const told = data.Find("mission_schedule");
    // No schedule is a normal case and gives an empty optional; if there is one, both times are
    // read.
    if (!told) return {};
    auto const time = [told](std::string_view key) { return TimeUtil::ParseServerTime((*told)[key].ToText()); };
    return MissionSchedule{time("begin_time"), time("end_time")};
}
FriendApplyInfoDetail ReadSentApplies(const Json& data) {
    // Leaves approveApplyCount at 0, as this answer is only about sent requests.
    return {.applyList = ReadRows<FriendApply>(data["send_applies"]),
            .remainingApplyCount = data["remaining_apply_count"].ToInt(),
            .sendApplyMaxCount = data["send_apply_max_count"].ToInt(),
            .MissionSchedule = ReadSchedule(data)};
}
FriendApplyInfoDetail ReadReceivedApplies(const Json& data) {
    // The counts for sent requests stay 0 here, so don't take a remaining count from this result.
    return {.applyList = ReadRows<FriendApply>(data["receive_applies"]),
            .approveApplyCount = data["approve_apply_count"].ToInt(),
            .MissionSchedule = ReadSchedule(data)};
}
std::vector<ReceivedReward> ReadApproval(const Json& data, const int&) {
    std::vector<ReceivedReward> rewards;
    // Approval may be answered with something other than an object, such as an empty array. That
    // means no rewards, as does a missing list.
    if (!data.IsObject()) return rewards;
    if (auto* const list = data.Find("rewards"))
        for (auto& row : list->Items()) rewards.push_back(ReceivedReward::CreateFromCommonResponce(row));
    return rewards;
}

PlayedTogetherHistory::PlayedTogetherHistory(const Json& told)
    : UserInfoBase(told),
      LastPlayTime(TimeUtil::ParseServerTime(told["last_play_time"].ToText())),
      PlayedTime(TimeUtil::ParseServerTime(told["played_time"].ToText())),
      FriendStatus(told["friend_status"].ToInt()),
      ApplyId(told["friend_apply_id"].ToInt()),
      BattleParameter(quivel::BattleParameter::JsonToBattleParameter(told)) {}
std::vector<PlayedTogetherHistory> ReadHistories(const Json& data) {
    return ReadRows<PlayedTogetherHistory>(data["histories"]);
}
}  // namespace quivel
