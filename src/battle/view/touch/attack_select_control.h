// Shows who is about to attack whom. The attacker and its target float above the table. A confirmed pair keeps floating
// until its attack is shown, and several pairs may wait. The rules for legal attacks are in flow/attack_rules.cpp.
#pragma once
#include <memory>
#include <vector>

#include "battle/memory/arena.h"
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;

struct AttackPair {
    struct AttackPairCard {
        BattleCardView* _battleCardView = nullptr;
        bool _isReady = false;  // the card floats, or is a leader and doesn't need to
        bool _hasStartedMoving = false;
        void Clear() { *this = {}; }
    };
    AttackPairCard _attackInitiator, _attackTarget;
    bool IsAttackPairReady() const { return _attackInitiator._isReady && _attackTarget._isReady; }
    bool Compare(const BattleCardView* initiator, const BattleCardView* target) const {
        return _attackInitiator._battleCardView == initiator && _attackTarget._battleCardView == target;
    }
};

class AttackSelectControl {  // for the local player's attacks
public:
    static constexpr float Z_FLOAT_AMOUNT = -100, EPSILON = 0.1f, SMOOTHING_AMOUNT = 0.01f, DECAY_MULTIPLIER = 10;
    static constexpr float IDLING_POSITION = 13;
    explicit AttackSelectControl(ShownBattle& battle) : battle_(battle) {}
    virtual ~AttackSelectControl() = default;

    // ---- while the player aims
    void RegisterAttackInitiator(BattleCardView&);
    void RegisterAttackTarget(BattleCardView*);  // none: there is no target under the finger
    // true: the attack is confirmed, and the pair floats until it is shown
    void CancelAttackSelect(bool wasAttackSuccessful);
    void Update(float dt);  // once a frame

    // ---- called by the attack's effects
    virtual void RegisterAttackPair(const AttackPair&);
    virtual Vfx RemoveAttackPairVfx(BattleCardView& initiator, BattleCardView& target);  // waits until both cards float
    virtual Vfx ResetCardAfterAttack(BattleCardView&);                   // for each of the two cards after the attack
    void ForgetPair(BattleCardView& initiator, BattleCardView& target);  // the attack has another target
    void ForgetAllPairs();                                               // call it also before views are deleted

    BattleCardView* currentAttackInitiator() const { return currentAttackPair._attackInitiator._battleCardView; }
    BattleCardView* currentAttackTarget() const { return currentAttackPair._attackTarget._battleCardView; }

protected:
    virtual void StartCardIdling(BattleCardView&);
    static bool IsCardTranslatable(const BattleCardView*);  // false for leaders, which don't float
    void ResetCardPosition(BattleCardView*);
    void ResetCardOrientationAndStopMovement(BattleCardView&);
    void MoveCardUpwards(AttackPair::AttackPairCard&, float t);
    void ToggleAttackableCardFrameEffects(bool isEnabled);
    void Forget(const std::shared_ptr<AttackPair>&);

    ShownBattle& battle_;
    Ptr<BattleCardBase> currentAttackInitiatorBattleCard;
    AttackPair currentAttackPair;
    std::vector<std::shared_ptr<AttackPair>> successfulAttackPairs;  // in the order in which they were confirmed

private:
    std::vector<std::shared_ptr<AttackPair>> attacking_;  // their attacks are being shown
};

class EnemyAttackSelectControl : public AttackSelectControl {  // the opponent's attacks don't wait for floating cards
public:
    using AttackSelectControl::AttackSelectControl;
    void RegisterAttackPair(const AttackPair&) override {}
    Vfx RemoveAttackPairVfx(BattleCardView&, BattleCardView&) override { return {}; }
    Vfx ResetCardAfterAttack(BattleCardView&) override;

protected:
    void StartCardIdling(BattleCardView&) override {}
};
}  // namespace battle
