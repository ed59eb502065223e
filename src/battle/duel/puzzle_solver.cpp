#include "battle/duel/puzzle_solver.h"

#include <deque>
#include <unordered_set>

#include "battle/rule_types.h"

namespace battle {
namespace {
class Search {
public:
    Search(PuzzleContext& context, int maxBoards) : context_(context), left_(maxBoards) {}
    bool From(const BattleState& board, std::size_t depth) {
        if (states_.size() == depth) states_.emplace_back(board, context_);
        for (auto const& move : AllOperations(*board->BattlePlayer)) {
            if (left_ <= 0) return false;
            if (move.Type == OperationType::TURNEND) continue;
            auto& next = states_[depth];
            next.Assign(board, context_);
            PlayToEnd(Perform(*next, move));
            Steps.push_back(move);
            if (context_.IsSolved(*next)) return true;
            bool const isOver = next->BattlePlayer->Class().IsDead() || next->BattleEnemy->Class().IsDead();
            if (!isOver && seen_.insert(DescribeBoard(*next)).second) {
                --left_;
                if (From(next, depth + 1)) return true;
            }
            Steps.pop_back();
        }
        return false;
    }
    std::vector<Operation> Steps;
    int Boards() const { return int(seen_.size()); }

private:
    PuzzleContext& context_;
    int left_;
    std::deque<BattleState> states_;  // one per move
    std::unordered_set<std::string> seen_;
};
}  // namespace

PuzzleSolution SolvePuzzle(const ICardSource& cards, const quivel::PuzzleBattleMasterData& board, int maxBoards) {
    PuzzleContext context(board);
    BattleState first(1, cards, context);
    StartPuzzle(*first, board);
    Search search(context, maxBoards);
    PuzzleSolution solution;
    solution.IsFound = search.From(first, 0);
    solution.Steps = std::move(search.Steps);
    solution.Boards = search.Boards();
    return solution;
}
}  // namespace battle
