// The player's latest online battles, and everything needed to replay one. Interrupted battles use the same format.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/json.h"
#include "framework/util/time_util.h"
#include "game/player/battle_parameter.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
// ---- the list
struct ReplayInfoItem {
    std::optional<quivel::BattleParameter> BattleParameter;
    std::int64_t BattleId = 0;
    std::string OpponentName, OpponentCountryCode, OpponentEmblemId, OpponentDegreeId;
    int ClassId = 0, SubClassId = 10, OpponentClassId = 0, OpponentSubClassId = 10;
    bool IsWin = false;
    DateTime BattleStartTime;
    Format BattleFormat = Format::Rotation;
    std::optional<std::string> OpponentRotationId, RotationId;
    explicit ReplayInfoItem(const engine::Json&);
};
struct ReplayInfo {
    std::vector<ReplayInfoItem> Items;
};

// ---- a recorded battle, from the player's side: how it was set up, and the server's record of it
struct ReplayDetailInfo {
    std::int64_t battle_id = 0;
    int seed = 0, field_id = 0, first_turn = 0;  // first_turn: viewer id of the player who began
    std::optional<Format> deck_format;
    bool is_win = false, is_two_pick = false;
    battle::BattleType _battleType = battle::BattleType::RoomBattle;
    int viewer_id = 0, opponent_viewer_id = 0;
    battle::SideSetup Player, Opponent;
    int IdxChangeSeed = -1, OppoIdxChangeSeed = -1;
    bool IsChaosSkinOverride = false;
    engine::Json play_list;  // "Watch" with the server's messages; replays on this device have record files instead
    std::vector<int> TurnStartIndexList;

    ReplayDetailInfo() = default;
    explicit ReplayDetailInfo(const engine::Json&);
    battle::BattleSetup SetUp() const;  // for a battle that is watched
};
namespace Data {
inline Slot<quivel::ReplayInfo> ReplayInfo;
inline Slot<ReplayDetailInfo> ReplayBattleInfo;
}  // namespace Data

void ReadReplayInfo(const engine::Json&);
inline constexpr Request<void()> ReplayInfoTask{ApiType::ReplayInfo, {}, ReadReplayInfo};
void ReadReplayDetail(const engine::Json&, const int&, const std::int64_t&);
inline constexpr Request<void(int, std::int64_t)> ReplayDetailTask{
    ApiType::ReplayDetail, {"viewer_id", "battle_id"}, ReadReplayDetail};
}  // namespace quivel
