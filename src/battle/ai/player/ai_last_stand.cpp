// Could the enemy's followers in play destroy the AI's leader next turn? If so, which moves prevent it?
#include "battle/ai/moves/ai_trial.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/battle_card_base.h"
#include "battle/skill/run/skill_base.h"

namespace battle::ai {
namespace {
// Chooses the next move in an attack on the leader. The strongest follower evolves first. A Ward is attacked by the
// weakest follower that destroys it, or else by the strongest.
const OfferedOperation* NextAttackMove(const Battle& battle, const std::vector<OfferedOperation>& offered,
                                       bool mayEvolve) {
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
            bool const destroys = card->Atk() >= target->Life() || card->SkillApplyInformation.Has(Ability::Killer);
            if (target->IsClass())
                value = 2000;
            else if (target->SkillApplyInformation.Has(Ability::Guard))
                value = destroys ? 1000 - card->Atk() : 1 + card->Atk();
        }
        if (value > worth) worth = value, best = &move;
    }
    return best;
}

void AttackOn(Battle& battle, BattlePlayerBase& side) {  // with all followers in play
    bool mayEvolve = true;
    constexpr int MaxMoves = 20;  // some followers can attack again and again
    for (int i = 0; i < MaxMoves && !battle.IsBattleEnd() && side.IsSelfTurn; ++i) {
        auto const offered = OfferedOperations(side);
        auto const* const move = NextAttackMove(battle, offered, mayEvolve);
        if (!move) break;
        if (move->Type == OperationType::EVOLVE) mayEvolve = false;
        PlayToEnd(Perform(battle, *move));
    }
}

struct Rescuer {
    explicit Rescuer(bool isPlayer) : IsPlayer(isPlayer) {
        Silent.events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
            if (skill.Declaration().Keyword != SkillKeyword::special_lose) return;
            for (auto& leader : targets) HasLost = HasLost || leader.IsPlayer() == IsPlayer;
        });
    }
    bool IsPlayer;
    IBattleContext Silent;
    int TrialsLeft = 0;              // limits the search, because some hands allow very many moves
    bool HasRandomAttacker = false;  // an enemy follower has RandomAttack, now or after a trial
    bool IsLuckAssumed = false;      // true: random attacks miss the leader; false: they hit it
    bool HasLost = false;            // a card's text has ended the battle, which copies of a battle don't notice

    bool Survives(const BattleState& now) {  // the end of this turn and the enemy's next attacks
        HasLost = false;
        auto state = After(now, EndOfTurn(IsPlayer), Silent);
        if (HasLost) return false;
        auto& self = state->GetBattlePlayer(IsPlayer);
        for (auto& card : self.Opponent().InPlayCards()) {
            if (!card.SkillApplyInformation.Has(Ability::RandomAttack)) continue;
            HasRandomAttacker = true;
            if (IsLuckAssumed)
                card.AttackableCount = 0;
            else
                ForceDeprive(card, Ability::RandomAttack);
        }
        AttackOn(*state, self.Opponent());
        return !self.Class().IsDead();
    }
    bool Wins(const BattleState& now) {  // with this turn's attacks
        BattleState const state(now, Silent);
        auto& self = state->GetBattlePlayer(IsPlayer);
        AttackOn(*state, self);
        return self.Opponent().Class().IsDead();
    }
    // Finds this many moves after which the leader survives. The last move comes first.
    std::vector<Operation> Find(const BattleState& from, int moves) {
        for (auto const& move : AllOperations(from->GetBattlePlayer(IsPlayer))) {
            if (move.Type == OperationType::TURNEND || TrialsLeft-- < 1) break;
            auto const after = After(from, move, Silent);
            if (after->IsBattleEnd()) continue;
            auto rest = moves > 1 ? Find(after, moves - 1) : std::vector<Operation>();
            if (moves > 1 ? rest.empty() : !Survives(after)) continue;
            rest.push_back(move);
            return rest;
        }
        return {};
    }
    // Returns the moves that save the leader, or an empty list if none are needed. nullopt: it can't be saved.
    std::optional<std::vector<Operation>> Rescue(const BattleState& from, bool isLuckAssumed) {
        if (isLuckAssumed && !HasRandomAttacker) return {};  // already tried: luck makes no difference
        IsLuckAssumed = isLuckAssumed;
        if (Survives(from)) return std::vector<Operation>();
        TrialsLeft = 3000;
        for (int moves = 1; moves <= 3; ++moves)
            if (auto found = Find(from, moves); !found.empty()) return found;
        return {};
    }
    // Returns the values of `IsLuckAssumed` to try, in order. RandomAttack alone is no reason to act. But if the leader
    // must be saved from other followers, moves that also save it from RandomAttack are better.
    std::vector<bool> LuckToAssume(const BattleState& from) {
        IsLuckAssumed = true;
        if (Survives(from)) return {HasRandomAttacker};
        return {false, true};
    }
};
}  // namespace

AIAnswer EnemyAI::Mind::LastStand() {
    Rescuer rescuer(isPlayerSide);
    for (bool const isLuckAssumed : rescuer.LuckToAssume(*seen))
        if (auto rescue = rescuer.Rescue(*seen, isLuckAssumed)) {
            plannedMoves = std::move(*rescue);
            break;
        }
    return NextPlannedMove();
}
bool EnemyAI::Mind::LosesLastRescue(const Operation& move) {
    if (IsWinning || ai.ParamQuery.logicLv != AI_LOGIC_LV::STRONG) return false;
    Rescuer rescuer(isPlayerSide);
    auto const after = After(*seen, move, rescuer.Silent);
    if (after->IsBattleEnd() || rescuer.Wins(after)) return false;
    for (bool const isLuckAssumed : rescuer.LuckToAssume(*seen)) {
        if (rescuer.Rescue(after, isLuckAssumed)) return false;
        if (auto rescue = rescuer.Rescue(*seen, isLuckAssumed)) {
            plannedMoves = std::move(*rescue);
            return true;
        }
    }
    return false;
}
AIAnswer EnemyAI::Mind::NextPlannedMove() {
    if (plannedMoves.empty()) return {};
    PlannedOperation answer{std::move(plannedMoves.back())};
    plannedMoves.pop_back();
    answer.Plan = "continues its plan";
    if (IsLegal(**seen, answer)) return answer;
    plannedMoves.clear();  // a random effect had another result
    return {};
}
}  // namespace battle::ai
