// Shows what a move would do before it is made. This form shows nothing.
#pragma once
namespace battle {
class BattleCardBase;

class Prediction {
public:
    virtual ~Prediction() = default;
    virtual void Clear() {}
    virtual void Update(float /*dt*/) {}
    virtual void TurnEnd() {}
    virtual void Attack(BattleCardBase& /*attacker*/, BattleCardBase& /*target*/) {}
    virtual void Play(BattleCardBase&) {}
    virtual void Evolve(BattleCardBase&) {}
};
}  // namespace battle
