/*
 * Creates the requests that search for an opponent, start a battle against an AI and report a
 * result. PathOf picks the path for the current format, and the reader given to the request turns
 * the answer into a record. Search answers also set the card master for the battle. Finish
 * requests write their parameters when they are created, and their readers store the result in a
 * Data slot. The ranked reader updates the player's rank and class records as well.
 */
#include "net/requests/battle/match_tasks.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/panels/rank_winner_reward.h"
#include "game/player/player_holdings.h"
#include "masterdata/network_define.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/read.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;
using Api = ApiType::Type;

// The request path for each format. Formats without such battles use the first one.
struct FormatPath {
    Format format;
    Api path;
};
// Takes the array by reference, so its length is known and std::end works on it.
template <std::size_t Count>
static Api PathOf(const FormatPath (&paths)[Count]) {
    auto const format = Data::CurrentFormat();
    // The first entry is also the fallback, so the order of a list matters. With the two paths of
    // AIBattleStartTask, Crossover matches nothing and gets the Unlimited path.
    auto const* const found = std::ranges::find(paths, format, &FormatPath::format);
    return (found == std::end(paths) ? paths : found)->path;
}

static constexpr RequestTraits traced{.isTraced = true};

// ---- search

void DoMatchingTaskParam::Write(NetworkTask& task) const {
    task.SetNumber("deck_no", deck_no);
    task.SetNumber("need_init", need_init);
    task.SetNumber("log", log);
    task.SetNumbers("excluded_field_id_list",
                    Prefs::CreateServerSendStageOffList(PlayerRecords::Current().OpenBattleFieldIdList));
    task.SetNumber("use_stage_select", Prefs::GetValue(Prefs::USE_OFF_STAGE));
    task.SetNumber("is_default_skin", Prefs::GetBool(Prefs::SHOW_OPPONENT_DEFAULT_SKIN));
    // The hash is sent only if there is one; an empty one leaves the key out of the request.
    if (!card_master_hash.empty()) task.SetText("card_master_hash", card_master_hash);
}

static DoMatchingDetail ReadMatching(const Json& data, const DoMatchingTaskParam&) {
    using enum DoMatchingResult;
    DoMatchingDetail found{.matchingState = DoMatchingResult(data["matching_state"].ToInt()),
                           .timeoutPeriod = data["timeout_period"].ToInt(),
                           .retryPeriod = data["retry_period"].ToInt(),
                           .nodeServerUrl = data.Get("node_server_url", ""),
                           .battleState = data.Get("battle_state", 0)};
    if (auto const* id = data.Find("battle_id"); id && !id->IsNull()) found.battleId = id->ToText();
    // An answer without this list leaves the known maintenance state as it is. With a list, only
    // the four replay features named here are passed on for the update.
    if (auto const* closed = data.Find("feature_maintenance_list")) {
        using Define = NetworkDefine;
        Data::UpdateMaintenance(
            {Define::REPLAY_ALL, Define::NEWREPLAY_ALL, Define::NEWREPLAY_EXCLUDE_ROTATION, Define::NEWREPLAY_RECORD},
            ReadNumbers(*closed));
    }
    auto const state = found.matchingState;
    // Only these three states set the card master for the battle. For other states card_master_id
    // isn't read, so the answer needn't contain it.
    if (state == RC_BATTLE_MATCHING_SUCCEEDED || state == RC_BATTLE_MATCHING_SUCCEEDED_OWNER ||
        state == AI_BATTLE_MATCHING_SUCCEEDED)
        CardMaster::SetBattleCardMasterId(data["card_master_id"].ToInt());
    ReadMissions(data);
    return found;
}
static DoMatchingDetail ReadRankMatching(const Json& data, const DoMatchingTaskParam& asked) {
    auto const* const reward = data.Find("discovered_reward");
    // Without a reward or a grade, 0 and an empty text are passed on, so every ranked search
    // answer sets this information anew.
    auto const* const grade = reward && !reward->IsNull() ? reward->Find("grade_id") : nullptr;
    RankWinnerReward::SetInfomation(grade ? grade->ToInt() : 0, grade ? (*reward)["reward_message"].ToText() : "");
    return ReadMatching(data, asked);
}
DoMatchingTask RankBattleDoMatchingTask(const DoMatchingTaskParam& asked) {
    constexpr FormatPath paths[] = {{Format::Rotation, Api::RankBattleDoMatchingRotation},
                                    {Format::Unlimited, Api::RankBattleDoMatchingUnlimited},
                                    {Format::Crossover, Api::RankBattleDoMatchingCrossover}};
    constexpr Request<DoMatchingDetail(DoMatchingTaskParam)> row{paths[0].path, {}, ReadRankMatching, traced};
    // The row holds the reader and the traits. Its own path is just the first of the list, and the
    // path for the current format is given here.
    return row.At(PathOf(paths), asked);
}
DoMatchingTask FreeBattleDoMatchingTask(const DoMatchingTaskParam& asked) {
    constexpr FormatPath paths[] = {{Format::Rotation, Api::FreeBattleDoMatchingRotation},
                                    {Format::Unlimited, Api::FreeBattleDoMatchingUnlimited},
                                    {Format::PreRotation, Api::FreeBattleDoMatchingPreRotation},
                                    {Format::Crossover, Api::FreeBattleDoMatchingCrossover},
                                    {Format::MyRotation, Api::FreeBattleDoMatchingMyRotation}};
    constexpr Request<DoMatchingDetail(DoMatchingTaskParam)> row{paths[0].path, {}, ReadMatching, traced};
    return row.At(PathOf(paths), asked);
}

// ---- against an AI

static Json ReadAISide(const Json& data, std::string_view side) {
    auto info = Json::EmptyObject();
    auto const* const told = data.Find(side);
    // A missing side gives an empty object without defaults. A side that exists always has the
    // keys of the next two loops, filled with NONE or -1 where the answer lacks them.
    if (!told || told->IsNull()) return info;
    for (auto const* key : {"country_code", "userName"}) info.Set(key, told->Get(key, "NONE"));
    for (auto const* key : {"sleeveId", "emblemId", "degreeId", "fieldId", "isOfficial", "oppoId", "seed", "rank",
                            "battlePoint", "classId", "charaId", "isMasterRank", "masterPoint"}) {
        auto const* const value = told->Find(key);
        info.Set(key, value ? *value : Json(-1));
    }
    // Here a missing key stays missing instead of becoming -1, so its presence can be tested.
    for (auto const* key : {"subclassId", "rotationId", "chaosId"})  // only some formats have these
        if (auto const* const value = told->Find(key)) info.Set(key, *value);
    return info;
}
static AIBattleStartData ReadAIBattleStart(const Json& data) {
    return {data.Get("turnState", -1), data.Get("ai_id", -1), ReadAISide(data, "self_info"),
            ReadAISide(data, "oppo_info")};
}
std::shared_ptr<AnsweredTask<AIBattleStartData>> AIBattleStartTask() {
    constexpr FormatPath paths[] = {{Format::Unlimited, Api::AIUnlimitedRankBattleStart},
                                    {Format::Rotation, Api::AIRotationRankBattleStart}};
    constexpr Request<AIBattleStartData()> row{paths[0].path, {}, ReadAIBattleStart};
    return row.At(PathOf(paths));
}

// ---- result

namespace {
// The constructor writes the parameters at once, so they must be complete before the task is
// created. The reader is set afterwards, by the function that creates the task.
struct MatchFinishTask final : AnsweredTask<void> {
    // The server counts a result once and answers repeated requests alike.
    MatchFinishTask(Api path, const BattleFinishParam& told) : AnsweredTask(path, traced) { told.Write(*this); }
    int Parse() override {
        // The result had been reported before, but the answer was lost. This one has the same data.
        if (BaseTask::Parse() == OndriNetworkDefine::RESULT_CODE_ALREADY_BATTLE_RESULT) Read(Data());
        return resultCode;
    }
};
}  // namespace

// Stores a ranked result and moves the player's record to the new rank. The steps depend on their
// order: the old record is copied first, then the answer is read, and the record is overwritten
// last.
static void ReadRankFinish(const Json& data, int classId) {
    auto const format = Data::CurrentFormat();
    auto& record = PlayerRecords::Current().userRank[format];
    RankMatchFinishDetail finish;
    finish.Before = record;
    // An answer without a promotion match must not leave the previous one in the record. The copy
    // in Before still has it.
    record.user_promotion_match = {};
    ReadMatchFinish(data, finish, DataMgr::BattleType::RankBattle);
    if (finish.IsProcessed) {
        // Totals that the answer lacks fall back to the old ones, and gains fall back to 0. The
        // rank and points then stay the same.
        finish.UserRank = data.Get("rank", finish.Before.rank);
        finish.AfterBattlePoint = data.Get("after_battle_point", finish.Before.battle_point);
        finish.AfterMasterPoint = data.Get("after_master_point", finish.Before.master_point);
        finish.BasicBattlePoint_and_SuperiorBonus = data.Get("battle_point", 0);
        finish.BasicMasterPoint_and_SuperiorBonus = data.Get("master_point", 0);
        finish.SuccessiveWinNumber = data.Get("successive_win_number", 0);
        finish.SuccessiveWinBonus = data.Get("successive_win_bonus", 0);
        // At the end of a season masters start again with fewer points. If that happened during the match, the old
        // value comes from the answer.
        int const had = finish.AfterMasterPoint - finish.BasicMasterPoint_and_SuperiorBonus - finish.SuccessiveWinBonus;
        // For example, 5200 points after the match with a gain of 150 and a bonus of 50 give 5000
        // before it. If the record said 9000, Before is changed to 5000, so the result starts from
        // there. With equal values nothing is changed.
        if (auto& before = finish.Before; before.is_master_rank && had < before.master_point) {
            before.rank = UserRank::MASTER_RANK_INDEX + 1;
            before.master_point = had;
            before.is_grand_master_rank = false;
        }
        // The comparison uses the rank in the player's record, not the one in Before, which may
        // just have been adjusted. Textures are loaded again only if the rank differs. Their names
        // have at least two digits: 9 becomes 09, and 10 stays 10.
        if (int const before = std::exchange(record.rank, finish.UserRank); before != finish.UserRank) {
            auto const name = [](int rank) { return (rank < 10 ? "0" : "") + std::to_string(rank); };
            PlayerStaticData::UserRankTexture().ReLoadTexture(name(before), name(finish.UserRank));
        }
        record.battle_point = finish.AfterBattlePoint;
        record.master_point = finish.AfterMasterPoint;
        record.successive_win_number = finish.SuccessiveWinNumber;
        auto& ofClass = PlayerHoldings::Current().GetClassPrm(classId);
        ++ofClass.ClassCharaBattleCount;
        // Only WIN adds 1 here, while the battle count above also grows for a defeat, for
        // differing reports and for an unknown result.
        ofClass.ClassCharaWin += finish.battleResult == BattleResultType::WIN;
    }
    // This also happens when the answer had no data. The record then has IsProcessed false, and
    // the player's rank and points weren't touched by the block above.
    Data::RankMatchFinish.Set(std::move(finish));
}
std::shared_ptr<BaseTask> RankBattleFinishTask(const BattleFinishParam& of, bool isAgainstComputer) {
    constexpr FormatPath people[] = {{Format::Rotation, Api::RankMatchFinishRotation},
                                     {Format::Unlimited, Api::RankMatchFinishUnlimited},
                                     {Format::Crossover, Api::RankMatchFinishCrossover}};
    constexpr FormatPath computer[] = {{Format::Unlimited, Api::AIUnlimitedRankBattleFinish},
                                       {Format::Rotation, Api::AIRotationRankBattleFinish}};
    auto told = of;
    // The stored flag has to be in the parameters before the task is created. It is read first and
    // then set back to 0, so that it is reported for this battle and not again for the next one.
    told.SDTRB = int(Prefs::GetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG)) != 0;
    Prefs::SetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG, 0.f);
    Data::RankMatchFinish.Set({});
    auto task = std::make_shared<MatchFinishTask>(isAgainstComputer ? PathOf(computer) : PathOf(people), told);
    // The class id is copied into the reader, because told no longer exists when the answer
    // arrives.
    task->read = [classId = told.class_id](const Json& data) { ReadRankFinish(data, classId); };
    return task;
}
std::shared_ptr<BaseTask> FreeBattleFinishTask(const BattleFinishParam& told, bool /*isAgainstComputer*/) {
    constexpr FormatPath paths[] = {{Format::Rotation, Api::FreeMatchFinishRotation},
                                    {Format::Unlimited, Api::FreeMatchFinishUnlimited},
                                    {Format::PreRotation, Api::FreeMatchFinishPreRotation},
                                    {Format::Crossover, Api::FreeMatchFinishCrossover},
                                    {Format::MyRotation, Api::FreeMatchFinishMyRotation}};
    return MatchFinishTaskAt(PathOf(paths), Data::FreeMatchFinish, DataMgr::BattleType::FreeBattle, told);
}

// ---- matches that use one path for all formats

DoMatchingTask DoMatchingTaskAt(Api path, const DoMatchingTaskParam& asked) {
    constexpr Request<DoMatchingDetail(DoMatchingTaskParam)> row{Api::ArenaTwoPickDoMatching, {}, ReadMatching, traced};
    // The path comes from the caller, so the current format plays no part here. The row supplies
    // the same reader and tracing as the free battle search.
    return row.At(path, asked);
}
std::shared_ptr<BaseTask> MatchFinishTaskAt(Api path, Data::Slot<MatchFinishBase>& record, DataMgr::BattleType type,
                                            const BattleFinishParam& told) {
    // Emptying the slot removes the result of an earlier battle, so a record in it belongs to this
    // request.
    record.Reset();
    auto task = std::make_shared<MatchFinishTask>(path, told);
    // The slot is captured by reference and used when the answer arrives, so it must outlive the
    // task. The slots in Data do.
    task->read = [&record, type](const Json& data) {
        MatchFinishBase finish;
        ReadMatchFinish(data, finish, type);
        // The record is filled completely before it is stored, so whoever waits for the slot never
        // finds a half-read result. It is stored even if the answer was empty.
        record.Set(std::move(finish));
    };
    // the result waits for a record, so an empty one lets it continue
    task->OnGivenUp.Once([&record] { record.Set({}); });
    return task;
}
}  // namespace quivel
