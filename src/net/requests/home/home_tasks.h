// Requests for what the home screen leads to: presents, emblems, titles, the tutorial, votes, the monthly reset.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/routine.h"
#include "framework/data/ordered_map.h"
#include "framework/util/time_util.h"
#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel {
// ---- presents, in pages
struct MailData {
    int mail_id = 0;
    std::string message;
    int reward_type = 0;  // UserGoods::Type
    std::int64_t RewardUserGoodsId = 0, reward_count = 0;
    int item_type = 0;
    DateTime create_time{};
    int limit_type = 0;
    std::int64_t reward_limit_time = 0;
};
struct MailTop {
    std::vector<MailData> mail_data_list, mail_history_list;  // waiting, and received
    bool limitOverPresentDeleted = false;                     // the box was full, and some presents were dropped
    std::optional<int> LastPageRead;
    bool isTutorial = false;
    std::int64_t ServerTime = 0;  // when the last answer came: the server's clock, and the device's uptime
    double RequestTime = 0;
    std::int64_t SecondsLeft(const MailData&) const;
};
struct ReadMail {
    std::vector<ReceivedReward> total_recieve_count_list;
    bool is_unreceived_present = false;
};
namespace Data {
inline Slot<quivel::MailTop> MailTop;
inline Slot<quivel::ReadMail> ReadMail;
}  // namespace Data
TaskPtr MailTopTask(bool isTutorial);  // starts with the first page
TaskPtr MailTopNextPageTask();
enum class MailState { MAIL_READ = 1, MAIL_DELETE = 3 };
TaskPtr MailReadTask(const std::vector<std::string>& presentIds, MailState, bool isTutorial);

// ---- emblems and titles
void ReadDegrees(const engine::Json&, const int&);
void ReadEmblems(const engine::Json&);
inline constexpr Request<void(int)> DegreeInfoTask{ApiType::DegreeInfo, {"degree_id"}, ReadDegrees};
inline constexpr Request<void(int)> DegreeUpdateTask{ApiType::DegreeUpdate, {"degree_id"}};
inline constexpr Request<void()> EmblemInfoTask{ApiType::EmblemInfo, {}, ReadEmblems};
inline constexpr Request<void(std::int64_t)> EmblemUpdateTask{ApiType::EmblemUpdate, {"emblem_id"}};

// ---- the tutorial
void ReadTutorial(const engine::Json&, const int&, const int&);
inline constexpr Request<void(int, int)> TutorialUpdateTask{
    ApiType::TutorialUpdate, {"tutorial_step", "is_skip"}, ReadTutorial};
inline constexpr Request<void(int, int)> TutorialUpdateActionTask{
    ApiType::TutorialUpdateAction, {"tutorial_step", "tutorial_action_number"}, nullptr, {.isSilent = true}};

// ---- news, codes, votes
inline constexpr Request<void()> InformationTopTask{ApiType::InformationTop};
inline constexpr Request<void()> InformationDetailTask{ApiType::InformationDetail};
bool ReadCodeInput(const engine::Json&, const std::string&);
inline constexpr Request<bool(std::string)> MyPageCodeInputTask{
    ApiType::MyPageCodeInput, {"serial_code"}, ReadCodeInput};
struct VoteData {
    bool is_vote = false;
    std::string title_text, before_content_text, after_content_text, vote_name;
    std::string tweet_text, tweet_tag, tweet_url, tweet_image;
    OrderedMap<int, std::string> vote_target_list;  // id → name, in display order
};
VoteData ReadVote(const engine::Json&, const int& voteId);
inline constexpr Request<VoteData(int)> VoteDataTask{ApiType::VoteData, {"vote_id"}, ReadVote};
inline constexpr Request<void(int, int)> VoteTask{ApiType::Vote, {"vote_id", "target_id"}};

// ---- the monthly ranking may end while the game runs
struct MasterResetMonthTask {
    static constexpr int MASTER_RANK_NUMBER = 25;
    static engine::Routine MasterReset();  // if it has ended, asks the server for the new points
};
}  // namespace quivel
