/*
 * Turns the server's matches into brackets of linked places that can be drawn. ReadTournament
 * first collects the players of both brackets, then gives the rows of each to a Builder. The
 * Builder starts at the winner's place and walks back row by row: Add notes in fedBy_ which match
 * decides a place, and the next step looks that match up and hangs its two players below. If a
 * bracket doesn't hold together, the result is null.
 */
#include "net/requests/gathering/tournament_data.h"

#include <algorithm>
#include <map>
#include <utility>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/assets/asset_paths.h"

namespace quivel {
using engine::Json;
using Cell = TournamentCellData;
using State = Cell::CellState;

// Adds a path per place, so a player who appears in several rounds gives the same path several
// times. The emblem id 0 means none.
void TournamentData::CollectResourcePath(std::vector<std::string>& paths) const {
    for (auto const& round : Rounds)
        for (auto const& cell : round.Cells)
            if (cell.EmblemId)
                paths.push_back(GetAssetTypePath(std::to_string(cell.EmblemId), AssetLoadPathType::Emblem_S, false));
}

namespace {
struct Entrant {
    std::string name;
    std::int64_t emblem = 0;
};
using Users = std::map<int, Entrant>;

struct Match {
    static constexpr int Decided = 5, Extra = 3;
    int MatchId, ParentMatchId, ParentMatchUserIndex, Status, ViewerId1, ViewerId2, WinnerViewerId, RoomId;
    bool IsForceLose1, IsForceLose2, IsExtra, IsFinalMatchReset;
    explicit Match(const Json& told)
        : MatchId(told["matching_id"].ToInt()),
          ParentMatchId(told["winner_parent_matching_id"].ToInt()),
          ParentMatchUserIndex(told["winner_parent_matching_viewer_id_suffix"].ToInt()),
          Status(told["status"].ToInt()),
          ViewerId1(told["viewer_id1"].ToInt()),
          ViewerId2(told["viewer_id2"].ToInt()),
          WinnerViewerId(told["winner_viewer_id"].ToInt()),
          RoomId(told["display_room_id"].ToInt()),
          IsForceLose1(told["is_force_lose1"].ToInt() == 1),
          IsForceLose2(told["is_force_lose2"].ToInt() == 1),
          IsExtra(told["side_type"].ToInt() == Extra),
          IsFinalMatchReset(told.Get("is_show_one_more_win", 0) == 1) {}
    // Both players are known and nobody has won yet; an id below 1 is a place without a player.
    bool IsActive() const { return ViewerId1 >= 1 && ViewerId2 >= 1 && WinnerViewerId == 0; }
    // Picks the flag of the winner's side, which Build needs for the state of the winner's place.
    bool IsForceLoseWinner() const { return ViewerId1 == WinnerViewerId ? IsForceLose1 : IsForceLose2; }
    State StateOf(int viewerId, bool isForceLose) const {
        // A forced loss comes before the status. With status 5, players 7 and 9 and winner 7,
        // player 7 gets Win and 9 gets Lose. Before that status, two known players without a
        // winner are Active, and a player who still waits for an opponent is Unresolved.
        if (isForceLose) return viewerId ? State::LoseByDefault : State::Blank;
        if (Status == Decided)
            return !viewerId ? State::LoseByDefault : viewerId == WinnerViewerId ? State::Win : State::Lose;
        return !viewerId ? State::Blank : IsActive() ? State::Active : State::Unresolved;
    }
};
using Row = std::vector<Match>;

// Builds the bracket backwards, from the final: each place gets the two players of the match that decides it.
class Builder {
public:
    Builder(std::vector<Row> rows, const Users& users, bool isWinners, TournamentData& bracket)
        : rows_(std::move(rows)), users_(users), isWinners_(isWinners), bracket_(bracket) {}
    bool Build() {  // false: the matches don't lead to each other, and there is nothing to draw
        if (rows_.empty() || rows_.back().empty()) return false;
        // One round more than there are rows, for the winner's place: three rows give the rounds 1
        // to 4. They must exist before the first Add, which indexes them and keeps a pointer to
        // the round in the cell.
        for (std::size_t i = 0; i <= rows_.size(); ++i) bracket_.Rounds.emplace_back().RoundNo = int(i) + 1;
        auto const& final = rows_.back()[0];
        Add(rows_.size(), final.WinnerViewerId, final.MatchId,
            final.StateOf(final.WinnerViewerId, final.IsForceLoseWinner()))
            .IsTerminal = true;
        for (std::size_t row = rows_.size(); row-- > 0;) {
            // Takes the places of the round built last and leaves fedBy_ empty for those that
            // AddMatch makes now.
            auto const parents = std::exchange(fedBy_, {});
            // row can go down inside the loop, but the matches of these parents are still in this
            // row.
            std::size_t const at = row;
            for (auto const& [parent, matchId] : parents) {
                auto const match = std::ranges::find(rows_[at], matchId, &Match::MatchId);
                // The place then stays without children.
                if (match == rows_[at].end()) continue;
                AddMatch(at, *match, parent);
                bracket_.Rounds[at].IsExtraRound = match->IsExtra;
                if (!match->IsExtra || row == 0 || rows_[row - 1].empty()) continue;
                fedBy_.clear();  // nothing but the match that it repeats leads to an extra match
                --row;
                // The repeated match has no parent and uses up a row. If the extra match is in row
                // 3, rows_[2][0] fills round index 2, and the outer loop goes on with row 1, fed
                // by that match.
                AddMatch(row, rows_[row][0], nullptr);
            }
        }
        // A round without places means that the links broke off before the first row.
        return std::ranges::none_of(bracket_.Rounds, [](auto& round) { return round.Cells.empty(); });
    }

private:
    Cell& Add(std::size_t round, int viewerId, int childMatchId, State state) {
        auto& cells = bracket_.Rounds[round].Cells;
        // fedBy_, Parent and Children point to cells while more are added, so Cells needs a
        // container whose emplace_back leaves addresses valid.
        auto& cell = cells.emplace_back();
        auto const user = users_.find(viewerId);
        cell.State = state;
        cell.ViewerId = viewerId;
        if (user != users_.end()) cell.Name = user->second.name, cell.EmblemId = user->second.emblem;
        cell.IsChampion = isWinners_ && round == rows_.size();
        cell.Round = &bracket_.Rounds[round];
        // The id 0 from ChildOf means that no earlier match leads here, so nothing is looked up
        // for this place.
        if (childMatchId > 0) fedBy_.emplace_back(&cell, childMatchId);
        return cell;
    }
    int ChildOf(std::size_t row, const Match& match, int slot) const {
        if (row == 0) return 0;
        // A match names its parent and the slot, 1 or 2, that its winner takes there.
        for (auto const& child : rows_[row - 1])
            if (child.ParentMatchId == match.MatchId && child.ParentMatchUserIndex == slot) return child.MatchId;
        return 0;
    }
    void AddMatch(std::size_t row, const Match& match, Cell* parent) {
        auto& first =
            Add(row, match.ViewerId1, ChildOf(row, match, 1), match.StateOf(match.ViewerId1, match.IsForceLose1));
        auto& second =
            Add(row, match.ViewerId2, ChildOf(row, match, 2), match.StateOf(match.ViewerId2, match.IsForceLose2));
        second.Line = Cell::LineType::Up;
        second.IsFinalMatchReset = parent && match.IsFinalMatchReset;
        first.Parent = second.Parent = parent;
        // Only the match that an extra one repeats is added without a parent.
        first.IsPreExtra = second.IsPreExtra = !parent;
        if (parent) parent->Children = {&first, &second};
        if (match.RoomId > 0) bracket_.Rounds[row].Watchs.push_back({match.RoomId, match.ViewerId1, match.ViewerId2});
    }
    std::vector<Row> const rows_;
    const Users& users_;
    bool const isWinners_;
    TournamentData& bracket_;
    std::vector<std::pair<Cell*, int>> fedBy_;  // places of the last round built, each with the match that decides it
};
std::vector<const Json*> RowsOf(const Json& bracket) {
    std::vector<const Json*> rows;
    // Counting keeps the rounds in order, where sorting the keys as text would put "10" before
    // "2". The keys must run from 1 without gaps. The pointers lead into the JSON, which must
    // outlive them.
    for (std::size_t i = 1; i <= bracket.Size(); ++i) rows.push_back(&bracket[std::to_string(i)]);
    return rows;
}
}  // namespace

TournamentPtr ReadTournament(const Json& data) {
    if (data.IsNull()) return nullptr;
    constexpr const char* keys[] = {"1", "2"};
    Users users;
    // Matches refer to players by id, so names and emblems are gathered from both brackets before
    // anything is built. try_emplace keeps the first entry of a player who occurs again.
    for (auto const* key : keys)
        if (auto* const bracket = data.Find(key))
            for (auto const* row : RowsOf(*bracket))
                for (auto const& match : row->Items())
                    for (auto const* side : {"user1", "user2"})
                        if (auto const& user = match[side]; !user.IsNull())
                            users.try_emplace(user["viewer_id"].ToInt(),
                                              Entrant{user["name"].ToText(), user["emblem_id"].ToLong()});
    auto const list = std::make_shared<TournamentDataList>();
    for (auto const* key : keys) {
        auto* const bracket = data.Find(key);
        if (!bracket) continue;
        std::vector<Row> rows;
        for (auto const* row : RowsOf(*bracket)) {
            auto& matches = rows.emplace_back();
            for (auto const& match : row->Items()) matches.emplace_back(match);
        }
        // Compares pointers, not texts, which works because key is copied from keys. The bracket
        // "1" is the one whose last place is marked as champion.
        if (Builder(std::move(rows), users, key == keys[0], list->emplace_back()).Build()) continue;
        engine::LogWarning("a bracket makes no sense");
        // One bracket that fails discards the other as well, so callers get the whole tournament
        // or nothing.
        return nullptr;
    }
    return list->empty() ? nullptr : list;
}
}  // namespace quivel
