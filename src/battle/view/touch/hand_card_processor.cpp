// A card under the finger: it leaves the hand, follows, and is played where it is let go above the hand.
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
class HandCardProcessor : public ITouchProcessor {
public:
    HandCardProcessor(ShownBattle& battle, BattleCardBase& card) : battle_(battle), card_(card) {}
    TouchKind Kind() const override { return TouchKind::HandCard; }
    Vfx Update(float, engine::Camera&) override {
        auto const& input = Pointer();
        auto& player = battle_.PlayerView();
        if (input.IsUp() || input.IsNone()) {
            isOver_ = true;
            return {};
        }
        bool const isAbove = input.GetPos().y - input.GetFirstPos().y >= quivel::InputMgr::DRAG_DISTANCE;
        auto& view = battle_.CardView(*card_);
        if (!isMoving_ && isAbove && battle_.TouchControl->IsFeasiblePlayCard() &&
            battle_.TouchControl->WillPlayCardFromHand(*card_, true)) {
            isMoving_ = true;
            player.MoveCardStart(view);
        }
        if (isMoving_) player.MoveCard(view, battle_.TouchControl->TablePoint(input.GetPos()));
        return {};
    }
    bool CheckIsEnd() const override { return isOver_ || !card_->IsInHand(); }
    VfxWith<TouchProcessorRef> End() override {
        if (!isMoving_) return {};
        auto const& input = Pointer();
        bool const isPlayed = isOver_ && !battle_.TouchControl->IsTouchCancel() && card_->IsInHand() && card_->IsSelfTurn() &&
                              input.IsUp() && input.GetPos().y - input.GetFirstPos().y >= quivel::InputMgr::DRAG_DISTANCE;
        battle_.PlayerView().CancelCardDrag(battle_.CardView(*card_));
        if (!isPlayed) return {};
        return {{}, battle_.TouchControl->CreateSetCardProcessor(*card_)};
    }

private:
    static quivel::InputMgr& Pointer() { return quivel::GameMgr::GetIns()->GetInputMgr(); }
    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    bool isMoving_ = false, isOver_ = false;
};

// The card waits beside the table until its forms and targets are chosen.
class SetCardProcessor : public ITouchProcessor {
public:
    SetCardProcessor(ShownBattle& battle, BattleCardBase& card) : battle_(battle), card_(card) {}
    TouchKind Kind() const override { return TouchKind::SetCard; }
    Vfx Start() override { return battle_.OperateMgr->InitSetCard(*card_, true, {.registerDirectlyToVfxManager = true}); }
    bool CheckIsEnd() const override { return true; }
    VfxWith<TouchProcessorRef> End() override {
        if (battle_.TouchControl->IsTouchCancel() || !card_->IsInHand()) {
            battle_.OperateMgr->SelectCancel(*card_, true, true);
            return {};
        }
        return {{}, battle_.TouchControl->CreateSkillTargetSelectTouchProcessor(*card_, {})};
    }

private:
    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
};
}  // namespace

TouchProcessorRef TouchControl::CreateHandCardProcessor(Card& card) {
    return std::make_shared<HandCardProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateSetCardProcessor(Card& card) {
    return std::make_shared<SetCardProcessor>(_battleMgr, card);
}
}  // namespace battle
