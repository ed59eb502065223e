// A tournament bracket, ready to be drawn: rounds of places, each with a pointer to the place that its winner moves to,
// and the matches that can be watched. The places point at each other: copying the list would break the pointers.
#pragma once
#include <array>
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class Json;
}
namespace quivel {
struct TournamentRoundData;

struct TournamentCellData {
    enum class CellState { Blank, Unresolved, Active, Win, Lose, LoseByDefault };
    // which way the line to the next round goes: the upper player's down, the lower one's up
    enum class LineType { Down, Up };
    CellState State = CellState::Blank;
    LineType Line = LineType::Down;
    // IsChampion: the tournament's winner; IsTerminal: the last place of a bracket
    bool IsChampion = false, IsTerminal = false;
    bool IsPreExtra = false;         // of a match that an extra match repeats; it has no Parent
    bool IsFinalMatchReset = false;  // this player needs one more win
    std::int64_t EmblemId = 0;
    std::string Name;
    int ViewerId = 0;
    const TournamentCellData* Parent = nullptr;
    std::array<const TournamentCellData*, 2> Children{};
    const TournamentRoundData* Round = nullptr;
};
struct TournamentWatchData {
    int RoomId = 0, ViewerId0 = 0, ViewerId1 = 0;
};
struct TournamentRoundData {
    int RoundNo = 1;
    std::deque<TournamentCellData> Cells;  // a deque, because others point to the places
    std::vector<TournamentWatchData> Watchs;
    bool IsExtraRound = false;
};
struct TournamentData {
    std::deque<TournamentRoundData> Rounds;
    void CollectResourcePath(std::vector<std::string>&) const;  // the players' emblems
};
using TournamentDataList = std::deque<TournamentData>;  // the winners' bracket, then that of players with one defeat
using TournamentPtr = std::shared_ptr<const TournamentDataList>;

TournamentPtr ReadTournament(const engine::Json& data);  // null: there is no bracket that can be drawn
}  // namespace quivel
