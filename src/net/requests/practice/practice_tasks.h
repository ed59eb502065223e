// Battles against the AI that the server records: practice and practice puzzles.
#pragma once
#include <map>
#include <string>

#include "game/decks/deck_groups.h"
#include "masterdata/single_player.h"
#include "net/requests/data.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel {
// Part of every finish request.
struct BattleAccount {
    std::map<std::string, int> mission;                 // the battle's counters for missions
    std::shared_ptr<const engine::Json> recovery_data;  // null: nothing was recorded
    void Write(NetworkTask&) const;
};

// The answer to a finish request.
struct BattleFinishDetail {
    BattleFinishDetail() = default;
    explicit BattleFinishDetail(const engine::Json& data);
    static const BattleFinishDetail& Nothing();             // for battles that the server doesn't record
    std::shared_ptr<const engine::Json> _responseData;      // the answer's data, for whatever else reads it
    int get_class_chara_experience = 0;                     // gained in this battle
    int class_chara_experience = 0, class_chara_level = 0;  // after this battle
    quivel::AchievedInfo AchievedInfo;
};
namespace Data {
inline Slot<BattleFinishDetail> PracticeFinish, PracticePuzzleFinishData;
}

DeckGroupListData ReadPracticeDecks(const engine::Json&);
inline constexpr Request<DeckGroupListData()> PracticeDeckInfoTask{
    ApiType::PracticeDeckInfo, {}, ReadPracticeDecks};  // for all formats

// The available opponents, by class.
PracticeDataMgr ReadPracticeInfo(const engine::Json&);
inline constexpr Request<PracticeDataMgr()> PracticeInfoTask{ApiType::PracticeInfo, {}, ReadPracticeInfo};

void ReadMissions(const engine::Json&);
inline constexpr Request<void()> PracticeStartTask{ApiType::PracticeStart, {}, ReadMissions};

struct PracticeFinishTaskParam {
    int deck_no = 0;
    bool is_win = false;
    int evolve_count = 0, total_turn = 0, enemy_class_id = 0, difficulty = 0;
    Format deck_format = Format::Rotation;
    int class_id = 0;
    BattleAccount account;
    void Write(NetworkTask&) const;
};
void ReadPracticeFinish(const engine::Json&, const PracticeFinishTaskParam&);
inline constexpr Request<void(PracticeFinishTaskParam)> PracticeFinishTask{
    ApiType::PracticeFinish, {}, ReadPracticeFinish, spending};

// ---- puzzles
inline constexpr Request<void(int)> PracticePuzzleBattleStartTask{ApiType::PracticePuzzleBattleStart, {"puzzle_id"}};
void ReadPuzzleFinish(const engine::Json&, const int& puzzle, const int& retries, const bool& isWin);
// Not `spending`, so that the player may retry. The title doesn't resume puzzles: a lost answer would mean solving it
// again.
inline constexpr Request<void(int, int, bool)> PracticePuzzleBattleFinish{
    ApiType::PracticePuzzleBattleFinish, {"puzzle_id", "retry_count", "is_win"}, ReadPuzzleFinish};
}  // namespace quivel
