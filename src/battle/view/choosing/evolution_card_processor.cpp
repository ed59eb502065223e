// All is chosen: the follower evolves.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/touch/touch_control.h"

namespace battle {
namespace {
class EvolutionCardProcessor : public ITouchProcessor {
public:
    EvolutionCardProcessor(ShownBattle& battle, BattleCardBase& card, TouchControl::Selection selection)
        : battle_(battle), card_(card), selection_(std::move(selection)) {}
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        battle_.TouchControl->Exit();
        if (battle_.TouchControl->IsTouchCancel() || !card_->IsSelfTurn() || !card_->IsInplay()) return {};
        return {battle_.OperateMgr->EvolutionCard(*card_, true, selection_.Selected, selection_.ChoiceIds), nullptr};
    }

private:
    ShownBattle& battle_;
    Ptr<BattleCardBase> card_;
    TouchControl::Selection selection_;
};
}  // namespace

TouchProcessorRef TouchControl::CreateEvolutionCardProcessor(Card& card, Selection selection) {
    return std::make_shared<EvolutionCardProcessor>(_battleMgr, card, std::move(selection));
}
}  // namespace battle
