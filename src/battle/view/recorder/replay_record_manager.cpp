/*
 * Connects a battle on the screen with the recorder and writes the replay when the battle ends.
 * SetupRecording has to come first: it creates the recorder and keeps the id and the start time,
 * which Finish uses later. Finish runs from the battle's finish event, adds the last record and
 * passes everything to WriteReplay. Results that don't count as a proper end leave no replay.
 */
#include "battle/view/recorder/replay_record_manager.h"

#include <algorithm>

#include "battle/log/battle_log_manager.h"
#include "battle/online/user_info.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/online/network_standard_battle_mgr.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_files.h"
#include "battle/view/recorder/replay_recorder.h"
#include "engine/data/json.h"
#include "framework/util/time_util.h"
#include "masterdata/network_define.h"
#include "masterdata/player_static_data.h"
#include "net/matching/matching.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/data.h"

namespace battle {
using Code = quivel::RESULT_CODE;

// Constructor and destructor are defined here because the header only declares the recorder, and
// unique_ptr needs the complete type to delete it.
ReplayRecordManager::ReplayRecordManager() = default;
ReplayRecordManager::~ReplayRecordManager() = default;
std::unique_ptr<IRecordManager> ReplayRecordManager::ForMatches() {
    using enum quivel::NetworkDefine::MAINTENANCE_TYPE;
    auto const isClosed = [](int code) { return quivel::Data::IsMaintenance(code); };
    bool const isOther = quivel::Data::CurrentFormat() != quivel::Format::Rotation;
    // One of the first three codes is enough to stop recording in every format. The last one
    // matters only outside Rotation.
    if (isClosed(REPLAY_ALL) || isClosed(NEWREPLAY_ALL) || isClosed(NEWREPLAY_RECORD) ||
        (isOther && isClosed(NEWREPLAY_EXCLUDE_ROTATION)))
        return std::make_unique<IRecordManager>();
    return std::make_unique<ReplayRecordManager>();
}
void ReplayRecordManager::SetupRecording(ShownBattle& battle) {
    _recorder = std::make_unique<NetworkBattleReplayOperationRecorder>(battle.GetBattle(), *battle.BattleLog);
    _recorder->FollowChoices(*battle.OperateMgr);
    _recorder->FollowFusionChoices(*battle.OperateMgr);
    startTime_ = quivel::TimeUtil::ToUnixTime(quivel::PlayerStaticData::UserTime.GetNowTime());
    // The arrays are indexed by the flag: [1] is the player and [0] the opponent.
    for (bool isPlayer : {true, false}) {
        _recorder->BattleInfoFilters[isPlayer] = BattleInfoFiltersOf(battle, isPlayer);
        _recorder->PanelClasses[isPlayer] = ClassesShownFor(battle, isPlayer);
    }
    // read it now, because the connection is closed when the battle ends
    auto const* match = dynamic_cast<NetworkStandardBattleMgr*>(&battle);
    // Other battles have no id from a server, so the start time in seconds serves as one. Its ten
    // digits fit the limit of WriteReplay.
    battleId_ = match ? match->online->Agent().GetBattleId() : startTime_;
    // The handler keeps this manager and the battle by reference, so both must live until the
    // battle has finished.
    battle.OnBattleFinish.Add([this, &battle](bool hasWon) { Finish(battle, hasWon); });
}
void ReplayRecordManager::Finish(ShownBattle& battle, bool hasWon) {
    auto const* match = dynamic_cast<NetworkStandardBattleMgr*>(&battle);
    // A match has its own judgement. Elsewhere, retiring is checked before hasWon and counts as a
    // loss.
    auto const code = match                               ? match->online->JudgeResult()
                      : battle.GetBattle().IsPlayerRetire ? Code::RetireLose
                      : hasWon                            ? Code::LifeWin
                                                          : Code::LifeLose;
    if (IsOneOf(code, {Code::NotFinish, Code::NoContest, Code::Invalid, Code::MaxTurnLose, Code::Error})) return;
    // This closes the last group, so it must run before the files are read and moved below.
    _recorder->RecordBattleFinish(hasWon, int(code));
    _recorder->Files.IsWin = hasWon;
    ReplayBattleInfo info{.BattleId = battleId_,
                          .StageId = battle.BackgroundId,
                          .ViewerId = quivel::PlayerStaticData::UserViewerID(),
                          .OpponentViewerId = match ? quivel::Data::NetworkUserInfo->GetOpponentUserID() : 0,
                          .IsPlayerFirst = battle.GetBattle().IsFirst,
                          .StartTime = startTime_};
    for (bool const isPlayer : {true, false})
        if (match) info.Told[isPlayer] = quivel::Data::NetworkUserInfo->Info(isPlayer);
    auto& files = _recorder->Files;
    // The info needs the turn indexes and resources from files, so it is built before files is
    // moved. Afterwards the recorder's Files are no longer usable.
    auto json = ReplayInfoOf(battle.SetUp(), info, files);
    WriteReplay(info.BattleId, std::move(json), std::move(files));
}
}  // namespace battle
