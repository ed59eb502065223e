// Who is about to attack whom: cards that are chosen float. Who may attack whom is a rule (flow/attack_rules.cpp).
// Bodies: attack_select_control.cpp.
#pragma once
#include <memory>
#include <vector>

#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

struct AttackPair {
    BattleCardView *_attackInitiator = nullptr, *_attackTarget = nullptr;
    bool isReady = false;
};

class AttackSelectControl {
public:
    explicit AttackSelectControl(ShownBattle& battle) : battle_(battle) {}
    virtual ~AttackSelectControl() = default;
    virtual void RegisterAttackInitiator(BattleCardView&);
    virtual void RegisterAttackTarget(BattleCardView*);  // none: the finger is over nobody
    virtual void Update(float /*dt*/) {}
    virtual void CancelAttackSelect(bool wasAttackSuccessful);
    virtual Vfx RemoveAttackPairVfx(BattleCardView& /*initiator*/, BattleCardView& /*target*/) { return {}; }
    BattleCardView* currentAttackInitiator() const { return current_._attackInitiator; }
    BattleCardView* currentAttackTarget() const { return current_._attackTarget; }

protected:
    ShownBattle& battle_;
    AttackPair current_;
    std::vector<std::shared_ptr<AttackPair>> successfulAttackPairs;
};
}  // namespace battle
