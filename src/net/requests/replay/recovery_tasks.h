// Interrupted battles: what the server knows of an online battle, and requests for giving one up.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "battle/online/user_info.h"
#include "game/player/battle_parameter.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
// An interrupted online battle, from the player's side.
struct BattleRecoveryInfo {
    // line_id: the room's id for a battle in a room, because it uses the room's connection
    std::string battle_id, line_id, node_server_url;
    quivel::BattleParameter BattleParameterInstance;
    battle::BattleType BattleType = battle::BattleType::None;
    int viewer_id = 0;
    // the last message that the server has got from the player, and the last one that the player has got
    int Pub_seq = 0, Play_seq = 0;
    std::vector<engine::Json> play_list;  // all messages of both players, in order; empty for battles against the AI
    engine::Json Missions;                // what the battle counts for missions
    bool IsReceivedDeal = false, IsMulliganEnd = false;
    battle::NetworkUserInfoData Players;  // in the battle server's format

    BattleRecoveryInfo() = default;
    explicit BattleRecoveryInfo(const engine::Json&);  // throws if the data is damaged
};
namespace Data {
inline Slot<quivel::BattleRecoveryInfo> BattleRecoveryInfo;  // none: the battle had ended
}  // namespace Data

void ReadBattleRecovery(const engine::Json&);
inline constexpr Request<void()> RecoveryTask{ApiType::BattleRecovery, {}, ReadBattleRecovery};
inline constexpr Request<void()> AbortRecoveryTask{ApiType::BattleAbortRecovery};
inline constexpr Request<void()> AbortSoloPlayRecoveryTask{ApiType::AbortSoloPlayRecovery};
}  // namespace quivel
