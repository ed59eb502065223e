/*
 * Reads the answers for presents, emblems, titles, tutorial progress, codes and votes, and carries
 * out the monthly reset of Master ranks. Pages of presents gather in Data::MailTop: page 1 starts
 * afresh, later pages are appended, and receiving presents brings a new page 1. Remaining times
 * are measured from a server time stored together with the uptime at that moment. The reset works
 * the same way, and its answer overwrites the rank records of both formats.
 */
#include "net/requests/home/home_tasks.h"

#include "engine/data/json.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Json;

// ---- presents

namespace {
MailData ReadPresent(const Json& row) {
    constexpr int item = int(UserGoods::Type::Item);
    MailData mail;
    mail.mail_id = row["present_id"].ToInt();
    mail.message = row["message"].ToText();
    mail.reward_type = row["reward_type"].ToInt();
    mail.RewardUserGoodsId = row["reward_detail_id"].ToLong();
    mail.reward_count = row["reward_count"].ToLong();
    // Only items have this field read; for other rewards item_type keeps its default.
    if (mail.reward_type == item) mail.item_type = row["item_type"].ToInt();
    mail.create_time = TimeUtil::ParseServerTime(row["create_time"].ToText());
    mail.limit_type = row["present_limit_type"].ToInt();
    mail.reward_limit_time = row["reward_limit_time"].ToLong();
    return mail;
}

// Adds a page of presents to the earlier pages. Page 1 replaces them.
void AddPage(MailTop& top, const Json& data, int page) {
    // Both lists are read completely before top is touched, so a row that fails to read leaves the
    // earlier pages as they were.
    std::vector<MailData> presents, received;
    for (auto& row : data["present_list"].Items()) presents.push_back(ReadPresent(row));
    for (auto& row : data["present_history_list"].Items()) received.push_back(ReadPresent(row));
    // Clears the lists, the last page and the flag for expired presents. Only isTutorial survives,
    // because MailPage set it before the request and the next page needs it.
    if (page == 1) top = {.isTutorial = top.isTutorial};
    top.mail_data_list.insert(top.mail_data_list.end(), presents.begin(), presents.end());
    top.mail_history_list.insert(top.mail_history_list.end(), received.begin(), received.end());
    auto* const dropped = data.Find("limit_over_present_list");
    // Later pages can set this flag but not clear it; it holds for all pages since page 1.
    if (dropped && dropped->Size() > 0) top.limitOverPresentDeleted = true;
    top.LastPageRead = page;
    // These two belong together: SecondsLeft adds the uptime passed since RequestTime to
    // ServerTime, so both must be set at the same moment.
    top.ServerTime = PlayerStaticData::UserTime.serverTime;
    top.RequestTime = TimeUtil::Uptime();
}

void ReadMailPage(const Json& data, const int& page) { AddPage(*Data::MailTop, data, page); }
constexpr Request<void(int)> mailTop{ApiType::MailTop, {"page"}, ReadMailPage};

void ReadReceived(const Json& data, const std::vector<std::string>&, const MailState&) {
    ReadMail read;
    for (auto& row : data["total_receive_count_list"].Items()) read.total_recieve_count_list.emplace_back(row);
    read.is_unreceived_present = data["is_unreceived_present"].ToBool();
    // The answer carries a list of presents like that of a mail page. Taken as page 1, it drops
    // the pages collected before, and the next page to ask for is 2.
    AddPage(*Data::MailTop, data, 1);
    Data::ReadMail.Set(std::move(read));
    UpdateTutorial(data);
}
constexpr Request<void(std::vector<std::string>, MailState)> mailRead{
    ApiType::MailRead, {"present_id_array", "state"}, ReadReceived};

TaskPtr MailPage(bool isTutorial, int page) {
    // Set when the task is made, not when its answer arrives, so that MailTopNextPageTask goes on
    // with the same API.
    Data::MailTop->isTutorial = isTutorial;
    return mailTop.At(isTutorial ? ApiType::MailTopTutorial : ApiType::MailTop, page);
}
}  // namespace

std::int64_t MailTop::SecondsLeft(const MailData& mail) const {
    // With a limit of 5000, a ServerTime of 4000 and 90.7 seconds since the request, 5000 - (4000
    // + 90) leaves 910. The result is negative once the limit has passed.
    return mail.reward_limit_time - (ServerTime + std::int64_t(TimeUtil::Uptime() - RequestTime));
}
TaskPtr MailTopTask(bool isTutorial) { return MailPage(isTutorial, 1); }
TaskPtr MailTopNextPageTask() {
    // After page 3 this asks for page 4; with no page read yet it asks for page 1.
    return MailPage(Data::MailTop->isTutorial, Data::MailTop->LastPageRead.value_or(0) + 1);
}
TaskPtr MailReadTask(const std::vector<std::string>& presentIds, MailState state, bool isTutorial) {
    // Here isTutorial only selects the API; the flag in Data::MailTop stays as MailPage left it.
    return mailRead.At(isTutorial ? ApiType::MailReadTutorial : ApiType::MailRead, presentIds, state);
}

// ---- emblems, titles, the tutorial

void ReadDegrees(const Json& data, const int&) {
    for (auto& row : data["user_degree_list"].Items()) Master::Current()->DegreeMgr.Acquired(row["degree_id"].ToLong());
}
void ReadEmblems(const Json& data) {
    for (auto& row : data["user_emblem_list"].Items()) Master::Current()->EmblemMgr.Acquired(row["emblem_id"].ToLong());
}
void ReadTutorial(const Json& data, const int&, const int&) { UpdateTutorial(data); }

// ---- codes and votes

bool ReadCodeInput(const Json& data, const std::string&) { return data["is_complete"].ToBool(); }

VoteData ReadVote(const Json& data, const int&) {
    auto& info = data["vote_info"];
    auto const lines = [&](const char* key) {  // unlike others, this answer has "/n" for line breaks
        auto text = info[key].ToText();
        // The search goes on from the replaced position, where a line break now stands, so it
        // can't find the same place twice and ends when no "/n" is left.
        for (std::size_t at = 0; (at = text.find("/n", at)) != text.npos;) text.replace(at, 2, "\n");
        return text;
    };
    VoteData vote;
    vote.is_vote = data["is_vote"].ToBool();
    // The vote's own name, which may be absent; in the rows below, the same key holds the name of
    // one choice.
    vote.vote_name = data.Get("vote_name", "");
    vote.title_text = info["title_text"].ToText();
    vote.before_content_text = lines("before_content_text");
    vote.after_content_text = lines("after_content_text");
    vote.tweet_text = info["tweet_text"].ToText();
    vote.tweet_tag = info["tweet_tag"].ToText();
    vote.tweet_url = info["tweet_url"].ToText();
    vote.tweet_image = info["tweet_image"].ToText();
    // Keyed by target id: if an id came twice, the later row's name would stay.
    for (auto& row : data["vote_list"].Items())
        vote.vote_target_list[row["target_id"].ToInt()] = row["vote_name"].ToText();
    return vote;
}

// ---- the monthly reset

namespace {
void ReadNewMonth(const Json& data) {
    struct New {
        UserRank* rank;
        const Json* row;
    };
    // Both rows are looked up before either record is written. The pointers lead into data and the
    // player's records and serve only within this call.
    std::vector<New> all;
    for (auto format : {Format::Rotation, Format::Unlimited})
        all.push_back({&PlayerStaticData::RankRecord(format), &data[std::to_string(FormatConvertApi(format))]});
    for (auto& [rank, row] : all) {
        rank->rank = (*row)["rank"].ToInt();
        rank->master_point = (*row)["master_point"].ToInt();
        rank->grandMasterData.targetMasterPoint = (*row)["target_grand_master_point"].ToInt();
        rank->grandMasterData.currentMasterPoint = (*row)["current_grand_master_point"].ToInt();
        rank->user_promotion_match.is_promotion = (*row)["is_promotion"].ToInt() != 0;
        // A new month takes grand master away from a player who is at Master; with another rank
        // the flag is left alone.
        if (rank->rank == MasterResetMonthTask::MASTER_RANK_NUMBER) rank->is_grand_master_rank = false;
    }
    UserRank::IsGrandMasterAvailability = true;
    // Moves the starting point of MasterReset's calculation. Once the stored time is at or past
    // the reset time, connect < next no longer holds and the request isn't sent again.
    Data::User.Set({TimeUtil::FromUnixTime(PlayerStaticData::UserTime.serverTime), TimeUtil::Uptime()});
}
constexpr Request<void()> masterResetMonth{ApiType::MasterResetMonth, {}, ReadNewMonth};
}  // namespace

engine::Routine MasterResetMonthTask::MasterReset() {
    // Must come first, as the ranks checked next are part of the player's records. Master rank in
    // one of the two formats is enough to go on.
    if (!PlayerRecords::Current().IsLoaded) co_return;
    if (!PlayerStaticData::IsMasterRank(Format::Rotation) && !PlayerStaticData::IsMasterRank(Format::Unlimited))
        co_return;
    auto const connect = Data::User->ConnectTimeForMasterReset, next = Data::Load->data->masterResetNextTime;
    // Uptime is in seconds; multiplying before the cast keeps the fraction, so 2.5 becomes 2500000
    // microseconds.
    auto const since =
        std::chrono::microseconds(std::int64_t((TimeUtil::Uptime() - Data::User->ConnectSinceStartUp) * 1e6));
    // Sends only if the reset time lies between the last connection and now. Connected at 23:50
    // with a reset at 0:00, it does nothing after 5 minutes and sends after 15; connected at 0:05,
    // it doesn't send for that reset.
    if (connect < next && connect + since >= next) co_await NetworkManager::Connect(masterResetMonth());
}
}  // namespace quivel
