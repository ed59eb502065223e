// Battles against the computer that the server keeps account of: practice, and puzzles with their try again.
#pragma once
#include <map>
#include <string>

#include "game/decks/deck_groups.h"
#include "masterdata/single_player.h"
#include "net/requests/data.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel {
// What every finish tells beside its own parameters.
struct BattleAccount {
    std::map<std::string, int> mission;                 // what the battle has counted
    std::shared_ptr<const engine::Json> recovery_data;  // none: nothing was recorded
    void Write(NetworkTask&) const;
};

// What a battle has brought, as its finish is answered.
struct BattleFinishDetail {
    BattleFinishDetail() = default;
    explicit BattleFinishDetail(const engine::Json& data);
    static const BattleFinishDetail& Nothing();             // of battles that nobody keeps account of
    std::shared_ptr<const engine::Json> _responseData;      // the answer's data: notices and the like are read from it
    int get_class_chara_experience = 0;                     // gained
    int class_chara_experience = 0, class_chara_level = 0;  // afterwards
    quivel::AchievedInfo AchievedInfo;
};
namespace Data {
inline Slot<BattleFinishDetail> PracticeFinish, PracticePuzzleFinishData;
}

DeckGroupListData ReadPracticeDecks(const engine::Json&);
inline constexpr Request<DeckGroupListData()> PracticeDeckInfoTask{
    ApiType::PracticeDeckInfo, {}, ReadPracticeDecks};  // of all formats

// Which opponents there are, by class.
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
// The title goes on with no puzzle: if he could not ask again, he would have to solve it once more.
inline constexpr Request<void(int, int, bool)> PracticePuzzleBattleFinish{
    ApiType::PracticePuzzleBattleFinish, {"puzzle_id", "retry_count", "is_win"}, ReadPuzzleFinish};
}  // namespace quivel
