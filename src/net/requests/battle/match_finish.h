// The end of a battle against another player: what the client reports, and how it reads the answer. The finish request
// of each kind of battle uses these parameters and this reader.
#pragma once
#include "game/player/data_mgr.h"
#include "masterdata/player_records.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
struct BattleFinishParam {
    int class_id = 0, total_turn = 0, evolve_count = 0, enemy_evolve_count = 0;
    bool battle_result = false;  // the player's leader wasn't destroyed; also true after giving up
    bool is_retire = false;
    BattleAccount account;
    bool SDTRB = false;  // ranked Rotation battles: this client had to replace a connection that kept breaking
    void Write(NetworkTask&) const;
};

// CONSISTENCY: both players have reported different results
enum class BattleResultType { NONE, WIN, LOSE, CONSISTENCY };
struct MatchFinishBase : BattleFinishDetail {
    BattleResultType battleResult = BattleResultType::NONE;
    quivel::TreasureBoxCpResultInfo TreasureBoxCpResultInfo;
    bool IsProcessed = false;  // the answer had data
};
struct RankMatchFinishDetail : MatchFinishBase {
    int UserRank = 0, AfterBattlePoint = 0, AfterMasterPoint = 0;
    int BasicBattlePoint_and_SuperiorBonus = 0, BasicMasterPoint_and_SuperiorBonus = 0;
    int SuccessiveWinNumber = 0, SuccessiveWinBonus = 0;
    quivel::UserRank Before;  // the previous rank in this format, because the player's records are already updated
    int AfterExp() const;
    int BasicExp_and_SuperiorBonus() const;
};
enum class ColosseumResultEffect { None, GroupA, Final, Clear };

namespace Data {
inline Slot<RankMatchFinishDetail> RankMatchFinish;
inline Slot<MatchFinishBase> FreeMatchFinish, ArenaBattleFinish, ColosseumBattleFinish, RoomMatchFinish;
inline ColosseumResultEffect ResultEffect = ColosseumResultEffect::None;
}  // namespace Data

const MatchFinishBase* MatchFinishOf(DataMgr::BattleType);  // the answer for the last battle of this kind, or none
void ForgetMatchFinish();  // call it when a new match begins, so that old results aren't shown for it

// Reads the answer into a new record, and updates the player's ranks and goods. If the answer has no data, IsProcessed
// stays false, and the result screen leads to the title.
void ReadMatchFinish(const engine::Json& data, MatchFinishBase&, DataMgr::BattleType);
}  // namespace quivel
