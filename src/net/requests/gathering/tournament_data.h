// A bracket as it is drawn: rounds of places, each of which leads to the one that its winner takes, and the matches that
// one can look on at. One list owns all of it, and the places point at each other.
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
    enum class LineType { Down, Up };  // from the first player of a match, and from the second
    CellState State = CellState::Blank;
    LineType Line = LineType::Down;
    bool IsChampion = false, IsTerminal = false;  // who has won it all; the last place of a bracket
    bool IsPreExtra = false;                      // of the match that is played once more: it leads nowhere
    bool IsFinalMatchReset = false;               // he needs one more win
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
    std::deque<TournamentCellData> Cells;  // stay where they are
    std::vector<TournamentWatchData> Watchs;
    bool IsExtraRound = false;
};
struct TournamentData {
    std::deque<TournamentRoundData> Rounds;
    void CollectResourcePath(std::vector<std::string>&) const;  // of emblems
};
using TournamentDataList = std::deque<TournamentData>;  // the winners' bracket, and that of those who have lost once
using TournamentPtr = std::shared_ptr<const TournamentDataList>;

TournamentPtr ReadTournament(const engine::Json& data);  // none: there is none that can be drawn
}  // namespace quivel
