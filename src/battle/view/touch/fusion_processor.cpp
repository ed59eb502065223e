// Plain choice of materials: those that can be fused glow, a tap marks one or takes the mark back, and the turn's end
// button says "Fuse". A tap beside gives it up.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
namespace {
class FusionTargetSelectTouchProcessor : public ITouchProcessor,
                                         public std::enable_shared_from_this<FusionTargetSelectTouchProcessor> {
public:
    FusionTargetSelectTouchProcessor(ShownBattle& battle, BattleCardBase& card) : battle_(battle), _actCard(card) {}
    TouchKind Kind() const override { return TouchKind::Fusion; }
    Vfx Start() override {
        auto* const skill = _actCard->Skills().Find([](const SkillBase& s) { return IsKind(s, SkillKeyword::fusion); });
        if (!skill || !_actCard->IsSelfTurn()) return _stopSelectFlag = true, Vfx();
        _selectableCards = skill->GetSelectableCards(NothingHappened);
        _maxSelectCount = std::max(1, skill->GetSkillSelectCount());
        auto& player = battle_.PlayerView();
        player.IsSelecting = true;
        player.SelectCardList = _selectableCards;
        Mark();
        if (!battle_.BattleUIContainer) return {};
        battle_.BattleUIContainer->DisableMenu();
        battle_.BattleUIContainer->OnSubmit = [self = weak_from_this()] {
            if (auto const fusion = self.lock()) fusion->_selectCompleteFlag = !fusion->_selectedCards.Empty();
        };
        player.TurnEndButtonUI().ShowSubmit(std::string(quivel::SystemText::Current().Get("Battle_0506")));
        return {};
    }
    Vfx Update(float, engine::Camera&) override {
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        auto& player = battle_.PlayerView();
        if (!_actCard->IsSelfTurn() || !_actCard->IsInHand() || player.IsMenuOpen) _stopSelectFlag = true;
        if (_stopSelectFlag || !input.IsUp()) return {};
        auto* const card = battle_.TouchControl->TouchCard(input.GetPos());
        if (!card || !_selectableCards.Has(*card)) {
            _stopSelectFlag = card != _actCard.Get() && !IsOverButton(input.GetPos());
            return {};
        }
        if (!_selectedCards.Remove(*card) && _selectedCards.Count() < _maxSelectCount) _selectedCards.Add(*card);
        Mark();
        return {};
    }
    bool CheckIsEnd() const override { return _selectCompleteFlag || _stopSelectFlag; }
    Next End() override {
        auto& player = battle_.PlayerView();
        for (auto& card : _selectableCards)
            if (auto* view = battle_.FindCardView(card)) view->ShowInHandFrameEffect(false);
        player.IsSelecting = false;
        player.SelectCardList = {};
        if (battle_.BattleUIContainer) {
            battle_.BattleUIContainer->OnSubmit = {};
            battle_.BattleUIContainer->EnableMenu();
        }
        battle_.TouchControl->Exit();
        if (_actCard->IsSelfTurn()) player.TurnEndButtonUI().ShowBtn(player.CanPlayerEndTurnImmediately());
        player.UpdateHandCardsPlayability(false);
        if (!_selectCompleteFlag || battle_.TouchControl->IsTouchCancel() || !_actCard->IsSelfTurn() || !_actCard->IsInHand())
            return {};
        return {battle_.OperateMgr->FusionCard(*_actCard, true, _selectedCards), nullptr};
    }

private:
    void Mark() {  // what is marked glows no more
        for (auto& card : _selectableCards) battle_.CardView(card).ShowInHandFrameEffect(!_selectedCards.Has(card));
        for (auto& card : _selectedCards) battle_.CardView(card).HideCanPlayEffect();
    }
    bool IsOverButton(engine::Vec2 at) const {
        auto const hits = engine::HitsAt(at);
        auto* const button = battle_.BattleUIContainer ? battle_.BattleUIContainer->TurnEndBtn.Get() : nullptr;
        return button && !hits.empty() && hits[0].object->IsChildOf(button->gameObject());
    }
    ShownBattle& battle_;
    Ptr<BattleCardBase> _actCard;
    CardList _selectableCards, _selectedCards;
    int _maxSelectCount = 1;
    bool _selectCompleteFlag = false, _stopSelectFlag = false;
};
}  // namespace

TouchProcessorRef TouchControl::CreateFusionTouchProcessor(Card& card) {
    return std::make_shared<FusionTargetSelectTouchProcessor>(_battleMgr, card);
}
}  // namespace battle
