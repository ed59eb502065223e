// Would the followers that the other side has in play fell the leader in the next turn, and what prevents it?
#include "battle/ai/player/ai_mind.h"
#include "battle/flow/battle_flow.h"
#include "battle/model/card/battle_card_base.h"
#include "battle/skill/run/skill_base.h"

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

void AttackOn(Battle& battle, BattlePlayerBase& side) {  // with all that is in play
    bool mayEvolve = true;
    constexpr int MostBlows = 20;  // some attack again and again
    for (int i = 0; i < MostBlows && !battle.IsBattleEnd() && side.IsSelfTurn; ++i) {
        auto const offered = OfferedOperations(side);
        auto const* const blow = NextBlow(battle, offered, mayEvolve);
        if (!blow) break;
        if (blow->Type == OperationType::EVOLVE) mayEvolve = false;
        PlayToEnd(Perform(battle, *blow));
    }
}

struct Stand {
    explicit Stand(bool isPlayer) : IsPlayer(isPlayer) {
        Silent.events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
            if (skill.Declaration().Keyword != SkillKeyword::special_lose) return;
            for (auto& leader : targets) HasLost = HasLost || leader.IsPlayer() == IsPlayer;
        });
    }
    bool IsPlayer;
    IBattleContext Silent;
    int TrialsLeft = 0;     // some hands have very many ways
    bool HasWild = false;   // somebody over there strikes wildly, or would after a trial
    bool IsHoping = false;  // that he doesn't hit the leader
    bool HasLost = false;   // by a card that says so: in copies of the battle such ends don't come

    BattleState Copy(const BattleState& state) { return {state, Silent}; }
    BattleState After(const BattleState& state, const Operation& move) {
        auto after = Copy(state);
        PlayToEnd(Perform(*after, move));
        return after;
    }
    bool Survives(const BattleState& now) {  // its turn's end, and the next turn's attacks
        HasLost = false;
        auto state = After(now, EndOfTurn(IsPlayer));
        if (HasLost) return false;
        auto& self = state->GetBattlePlayer(IsPlayer);
        for (auto& card : self.Opponent().InPlayCards()) {
            if (!card.SkillApplyInformation.Has(Ability::RandomAttack)) continue;
            HasWild = true;
            if (IsHoping)
                card.AttackableCount = 0;
            else
                ForceDeprive(card, Ability::RandomAttack);
        }
        AttackOn(*state, self.Opponent());
        return !self.Class().IsDead();
    }
    bool Wins(const BattleState& now) {  // with this turn's attacks
        auto state = Copy(now);
        auto& self = state->GetBattlePlayer(IsPlayer);
        AttackOn(*state, self);
        return self.Opponent().Class().IsDead();
    }
    // So many moves after which it survives, the last one first.
    std::vector<Operation> Find(const BattleState& from, int moves) {
        for (auto const& move : AllOperations(from->GetBattlePlayer(IsPlayer))) {
            if (move.Type == OperationType::TURNEND || TrialsLeft-- < 1) break;
            auto const after = After(from, move);
            if (after->IsBattleEnd()) continue;
            auto rest = moves > 1 ? Find(after, moves - 1) : std::vector<Operation>();
            if (moves > 1 ? rest.empty() : !Survives(after)) continue;
            rest.push_back(move);
            return rest;
        }
        return {};
    }
    // What it has to do for that, maybe nothing. None: it falls.
    std::optional<std::vector<Operation>> Rescue(const BattleState& from, bool isHoping) {
        if (isHoping && !HasWild) return {};  // as without hope
        IsHoping = isHoping;
        if (Survives(from)) return std::vector<Operation>();
        TrialsLeft = 3000;
        for (int moves = 1; moves <= 3; ++moves)
            if (auto found = Find(from, moves); !found.empty()) return found;
        return {};
    }
    // What it wants first, and what it must be content with. Who strikes wildly is no reason to do anything, but what
    // saves it from others had better save it from him.
    std::vector<bool> Hopes(const BattleState& from) {
        IsHoping = true;
        if (Survives(from)) return {HasWild};
        return {false, true};
    }
};
}  // namespace

AIAnswer EnemyAI::Mind::LastStand() {
    Stand stand(isPlayerSide);
    for (bool const isHoping : stand.Hopes(*seen))
        if (auto rescue = stand.Rescue(*seen, isHoping)) {
            settled = std::move(*rescue);
            break;
        }
    return NextSettled();
}
bool EnemyAI::Mind::GivesUp(const Operation& move) {
    if (IsWinning) return false;
    Stand stand(isPlayerSide);
    auto const after = stand.After(*seen, move);
    if (after->IsBattleEnd() || stand.Wins(after)) return false;
    for (bool const isHoping : stand.Hopes(*seen)) {
        if (stand.Rescue(after, isHoping)) return false;
        if (auto rescue = stand.Rescue(*seen, isHoping)) {
            settled = std::move(*rescue);
            return true;
        }
    }
    return false;
}
AIAnswer EnemyAI::Mind::NextSettled() {
    if (settled.empty()) return {};
    PlannedOperation answer{std::move(settled.back())};
    settled.pop_back();
    answer.Plan = "settled";
    if (IsLegal(**seen, answer)) return answer;
    settled.clear();  // chance has decided otherwise
    return {};
}
}  // namespace battle::ai
