// Searches for a win this turn that the tables don't show, such as playing a card between two attacks. It tries moves
// on copies of the battle with the real rules.
#include <algorithm>
#include <unordered_set>

#include "battle/ai/moves/ai_trial.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/model/card/battle_card_base.h"
#include "battle/puzzle/puzzle_rules.h"

namespace battle::ai {
namespace {
class WinSearch {
public:
    WinSearch(const BattleState& start, bool isPlayer) : start_(start), isPlayer_(isPlayer) {}
    // Returns moves that very likely win, the last move first. Empty: there's no such win, or too many moves to try.
    std::vector<Operation> Run() {
        if (!MayWin(*start_) || !From(start_)) return {};
        for (std::size_t i = moves_.size(); i-- > 0;) {  // removes moves that aren't needed
            auto const move = moves_[i];
            moves_.erase(moves_.begin() + std::ptrdiff_t(i));
            if (!IsSure()) moves_.insert(moves_.begin() + std::ptrdiff_t(i), move);
        }
        return {moves_.rbegin(), moves_.rend()};
    }

private:
    bool HasWon(const Battle& battle) const {
        return battle.GetBattlePlayer(!isPlayer_).Class().IsDead() &&
               !battle.GetBattlePlayer(isPlayer_).Class().IsDead();
    }
    bool MayWin(const Battle& battle) const {  // if all attacks hit the leader
        constexpr int ByEvolution = 2, ByHand = 6;
        auto& self = battle.GetBattlePlayer(isPlayer_);
        int attackers = 0, damage = self.IsEvolve() ? ByEvolution : 0;
        for (auto& card : self.InPlayCards())
            if (card.IsUnit() && card.Attackable() && !card.IsCantAttackClass())
                damage += card.Atk() * std::max(1, card.AttackableCount), ++attackers;
        for (auto& card : self.HandCardList)
            if (card.Movable()) {
                damage += ByHand + attackers;
                break;
            }
        return !self.Class().IsDead() && damage >= self.Opponent().Class().Life();
    }
    // Attacks on the leader come first, attacks on Wards last. Other attacks aren't tried.
    static int Order(const Battle& battle, const Operation& move) {
        if (move.Type == OperationType::EVOLVE) return 1;
        if (move.Type == OperationType::PLAY) return 2;
        auto const* const target = move.Type == OperationType::ATTACK ? FindCard(battle, move.Target) : nullptr;
        return !target ? -1 : target->IsClass() ? 0 : target->SkillApplyInformation.Has(Ability::Guard) ? 3 : -1;
    }
    bool From(const BattleState& state) {
        std::vector<std::pair<int, Operation>> moves;
        for (auto& move : AllOperations(state->GetBattlePlayer(isPlayer_)))
            if (int const order = Order(*state, move); order >= 0) moves.emplace_back(order, std::move(move));
        std::ranges::stable_sort(moves, {}, [](auto const& move) { return move.first; });
        for (auto const& [order, move] : moves) {
            if (trialsLeft_-- < 1) return false;
            auto const next = After(state, move, silent_);
            moves_.push_back(move);
            if (HasWon(*next) ? IsSure() : MayWin(*next) && seen_.insert(DescribeBoard(*next)).second && From(next))
                return true;
            moves_.pop_back();
        }
        return false;
    }
    bool IsSure() {  // do the moves win with each of five random seeds?
        for (int seed = 1; seed <= 5; ++seed) {
            auto const trial = CopyWithChance(start_, seed, silent_);
            for (auto const& move : moves_)
                if (!HasWon(*trial) && !RunOperation(*trial, move)) return false;
            if (!HasWon(*trial)) return false;
        }
        return true;
    }

    const BattleState& start_;
    bool isPlayer_;
    IBattleContext silent_;
    int trialsLeft_ = 1000;
    std::unordered_set<std::string> seen_;
    std::vector<Operation> moves_;
};
}  // namespace

AIAnswer EnemyAI::Mind::UnseenWin() {
    plannedMoves = WinSearch(*seen, isPlayerSide).Run();
    return NextPlannedMove();
}
}  // namespace battle::ai
