// The end of a battle against another player: what its server is told, and what its answer changes. The finish request
// of each kind of battle has a row of its own, with these parameters and this reader.
#pragma once
#include "game/player/data_mgr.h"
#include "masterdata/player_records.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
struct BattleFinishParam {
    int class_id = 0, total_turn = 0, evolve_count = 0, enemy_evolve_count = 0;
    bool battle_result = false;  // the player's leader still stands, also after a retirement
    bool is_retire = false;
    BattleAccount account;
    bool SDTRB = false;  // ranked battles: the player's connection was cut by himself
    void Write(NetworkTask&) const;
};

enum class BattleResultType { NONE, WIN, LOSE, CONSISTENCY };  // the last one: both sides told it differently
struct MatchFinishBase : BattleFinishDetail {
    BattleResultType battleResult = BattleResultType::NONE;
    quivel::TreasureBoxCpResultInfo TreasureBoxCpResultInfo;
    bool IsProcessed = false;  // the answer had data
};
struct RankMatchFinishDetail : MatchFinishBase {
    int UserRank = 0, AfterBattlePoint = 0, AfterMasterPoint = 0;
    int BasicBattlePoint_and_SuperiorBonus = 0, BasicMasterPoint_and_SuperiorBonus = 0;
    int SuccessiveWinNumber = 0, SuccessiveWinBonus = 0;
    quivel::UserRank Before;  // his place in this format until then: the player's records are up to date
    int AfterExp() const;
    int BasicExp_and_SuperiorBonus() const;
};
enum class ColosseumResultEffect { None, GroupA, Final, Clear };

namespace Data {
inline Slot<RankMatchFinishDetail> RankMatchFinish;
inline Slot<MatchFinishBase> FreeMatchFinish, ArenaBattleFinish, ColosseumBattleFinish, RoomMatchFinish;
inline ColosseumResultEffect ResultEffect = ColosseumResultEffect::None;
}  // namespace Data

const MatchFinishBase* MatchFinishOf(DataMgr::BattleType);  // what the last battle of that kind has brought; or none
void ForgetMatchFinish();  // a new match begins: what an older one has brought isn't its result

// Reads the answer into a fresh record, and brings the player's ranks and goods up to date. Without data the record
// stays unprocessed: the result then leads to the title.
void ReadMatchFinish(const engine::Json& data, MatchFinishBase&, DataMgr::BattleType);
}  // namespace quivel
