// Arrows: from an attacker to its target, and from the evolution points to the follower that evolves.
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
class ArrowProcessor : public ITouchProcessor {
public:
    explicit ArrowProcessor(ShownBattle& battle) : battle_(battle) {}
    Vfx Update(float, engine::Camera&) override {
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        if (input.IsUp() || input.IsNone()) {
            isOver_ = true;
            return {};
        }
        battle_.PlayerView().DragArrow(battle_.TouchControl->TablePoint(input.GetPos()));
        auto* card = battle_.TouchControl->TouchCard(input.GetPos());
        target_ = card && CanBeTarget(*card) ? card : nullptr;
        Aim(target_.Get());
        return {};
    }
    bool CheckIsEnd() const override { return isOver_; }
    VfxWith<TouchProcessorRef> End() override {
        auto& player = battle_.PlayerView();
        player.DragArrowStop();
        player.ReleaseLockOnTarget();
        battle_.TouchControl->Exit();
        if (!isOver_ || battle_.TouchControl->IsTouchCancel() || !target_ || !CanBeTarget(*target_)) return Cancel();
        return Act(*target_);
    }

protected:
    virtual bool CanBeTarget(BattleCardBase&) const = 0;
    virtual void Aim(BattleCardBase*) = 0;
    virtual VfxWith<TouchProcessorRef> Act(BattleCardBase& target) = 0;
    virtual VfxWith<TouchProcessorRef> Cancel() { return {}; }
    ShownBattle& battle_;

private:
    Ptr<BattleCardBase> target_;
    bool isOver_ = false;
};

class AttackTargetProcessor : public ArrowProcessor {
public:
    AttackTargetProcessor(ShownBattle& battle, BattleCardBase& attacker) : ArrowProcessor(battle), attacker_(attacker) {}
    TouchKind Kind() const override { return TouchKind::AttackTarget; }
    Vfx Start() override {
        auto& view = battle_.CardView(*attacker_);
        battle_.PlayerView().AttackSelectControl().RegisterAttackInitiator(view);
        battle_.PlayerView().DragArrowStart(view);
        return {};
    }

private:
    bool CanBeTarget(BattleCardBase& card) const override {
        return attacker_->IsInplay() && attacker_->Attackable() && card.IsInplay() && CanCardAttackTarget(*attacker_, card);
    }
    void Aim(BattleCardBase* target) override {
        auto& player = battle_.PlayerView();
        player.AttackSelectControl().RegisterAttackTarget(target ? &battle_.CardView(*target) : nullptr);
        if (target)
            player.LockOnAttackTarget(*attacker_, *target);
        else
            player.ReleaseLockOnTarget();
    }
    VfxWith<TouchProcessorRef> Act(BattleCardBase& target) override {
        battle_.PlayerView().AttackSelectControl().CancelAttackSelect(true);
        return {battle_.OperateMgr->Attack(*attacker_, target, true), nullptr};
    }
    VfxWith<TouchProcessorRef> Cancel() override {
        battle_.PlayerView().AttackSelectControl().CancelAttackSelect(false);
        return {};
    }
    Ptr<BattleCardBase> attacker_;
};

class EvolutionProcessor : public ArrowProcessor {
public:
    using ArrowProcessor::ArrowProcessor;
    TouchKind Kind() const override { return TouchKind::Evolution; }
    Vfx Start() override {
        battle_.PlayerView().DragArrowStart(battle_.CardView(battle_.GetBattle().BattlePlayer->Class()));
        return {};
    }

private:
    bool CanBeTarget(BattleCardBase& card) const override {
        return battle_.CanOpenEvolutionConfirmation(card) && card.Self().IsEvolve();
    }
    void Aim(BattleCardBase* card) override {
        if (card)
            battle_.PlayerView().LockOnAttackTarget(*card, *card);
        else
            battle_.PlayerView().ReleaseLockOnTarget();
    }
    VfxWith<TouchProcessorRef> Act(BattleCardBase& card) override {
        return {{}, battle_.TouchControl->CreateSkillTargetSelectTouchProcessor(card, {.IsEvolve = true})};
    }
};
}  // namespace

TouchProcessorRef TouchControl::CreateAttackTargetProcessor(Card& card) {
    return std::make_shared<AttackTargetProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateEvolutionTouchProcessor(Card*) {
    return std::make_shared<EvolutionProcessor>(_battleMgr);
}
}  // namespace battle
