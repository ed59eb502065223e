// Before a turn ends: would the followers that the other side has in play fell the leader, and what prevents it?
#include "battle/ai/player/ai_mind.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/battle_card_base.h"

namespace battle::ai {
namespace {
// The best evolution for an attack on the leader; a Ward falls to the weakest that suffices, else to the strongest.
const OfferedOperation* NextBlow(const Battle& battle, const std::vector<OfferedOperation>& offered, bool mayEvolve) {
    const OfferedOperation* best = nullptr;
    int worth = 0;
    for (auto const& move : offered) {
        auto const* const card = FindCard(battle, move.Card);
        if (!card) continue;
        int value = 0;
        if (move.Type == OperationType::EVOLVE) {
            if (!mayEvolve || card->AttackableCount < 1) continue;
            value = 3000 + card->Atk();
        } else if (move.Type == OperationType::ATTACK) {
            auto const* const target = FindCard(battle, move.Target);
            if (!target) continue;
            bool const fells = card->Atk() >= target->Life() || card->SkillApplyInformation.Has(Ability::Killer);
            if (target->IsClass())
                value = 2000;
            else if (target->SkillApplyInformation.Has(Ability::Guard))
                value = fells ? 1000 - card->Atk() : 1 + card->Atk();
        }
        if (value > worth) worth = value, best = &move;
    }
    return best;
}

struct Stand {
    bool IsPlayer;
    IBattleContext Silent = {};
    int TrialsLeft = 3000;  // some hands have very many ways

    BattleState Copy(const BattleState& state) { return {state, Silent}; }
    bool Survives(BattleState state) {  // the next turn's attacks
        auto& self = state->GetBattlePlayer(IsPlayer);
        auto& other = self.Opponent();
        PlayToEnd(Perform(*state, EndOfTurn(IsPlayer)));
        bool mayEvolve = true;
        constexpr int MostBlows = 20;  // some attack again and again
        for (int i = 0; i < MostBlows && !state->IsBattleEnd() && other.IsSelfTurn; ++i) {
            auto const offered = OfferedOperations(other);
            auto const* const blow = NextBlow(*state, offered, mayEvolve);
            if (!blow) break;
            if (blow->Type == OperationType::EVOLVE) mayEvolve = false;
            PlayToEnd(Perform(*state, *blow));
        }
        return !self.Class().IsDead();
    }
    // So many moves after which it survives, the last one first.
    std::vector<Operation> Find(const BattleState& from, int moves) {
        for (auto const& move : AllOperations(from->GetBattlePlayer(IsPlayer))) {
            if (move.Type == OperationType::TURNEND || TrialsLeft-- < 1) break;
            auto after = Copy(from);
            PlayToEnd(Perform(*after, move));
            if (after->IsBattleEnd()) continue;
            auto rest = moves > 1 ? Find(after, moves - 1) : std::vector<Operation>();
            if (moves > 1 ? rest.empty() : !Survives(Copy(after))) continue;
            rest.push_back(move);
            return rest;
        }
        return {};
    }
};
}  // namespace

AIAnswer EnemyAI::Mind::LastStand() {
    Stand stand{isPlayerSide};
    if (!stand.Survives(stand.Copy(*seen)))
        for (int moves = 1; moves <= 3 && lastMoves.empty(); ++moves) lastMoves = stand.Find(*seen, moves);
    return NextOfStand();
}
AIAnswer EnemyAI::Mind::NextOfStand() {
    if (lastMoves.empty()) return {};
    PlannedOperation answer{std::move(lastMoves.back())};
    lastMoves.pop_back();
    answer.Plan = "a last stand";
    if (IsLegal(**seen, answer)) return answer;
    lastMoves.clear();  // chance has decided otherwise
    return {};
}
}  // namespace battle::ai
