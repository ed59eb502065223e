// Dragging a card of the hand. Above the hand the card follows the finger, and releasing it there plays it. Dragged
// back, it returns to the hand.
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"

namespace battle {
namespace {
class SelectCardProcessor : public ITouchProcessor {
public:
    SelectCardProcessor(ShownBattle& battle, BattleCardBase& card) : _battleManager(battle), _actCard(card) {}
    TouchKind Kind() const override { return TouchKind::HandCard; }
    Vfx Start() override {
        _stopSelectFlag = IsCancel();
        Enlarge(true);
        return {};
    }
    Vfx Update(float, engine::Camera&) override {
        auto& player = _battleManager.PlayerView();
        auto& input = Input();
        if (IsCancel() || input.IsNone()) {
            player.DragArrowStop();
            player.ReleaseLockOnTarget();
            player.UpdateTurnEndPulseEffect();
            _stopSelectFlag = true;
        } else if (input.IsUp()) {
            if (!_battleManager.GetBattle().IsWatchBattle) _battleManager.PanelMgr->HideWhenRead();
            player.DragArrowStop();
            _isReleaseCard = true;
        } else if (input.IsPress() && !player.IsSelecting && !_actCard->IsOnDraw && _actCard->IsPlayer() &&
                   _actCard->IsInHand()) {
            Drag();
        }
        return {};
    }
    bool CheckIsEnd() const override { return _isReleaseCard || _stopSelectFlag; }
    Next End() override {
        Enlarge(false);
        if (auto* buttons = _battleManager.BattleUIContainer.Get()) buttons->EnableMenu();
        auto& touch = *_battleManager.TouchControl;
        bool const isPlayed = _isReleaseCard && !_stopSelectFlag && !touch.IsTouchCancel() && _actCard->IsInHand() &&
                              Input().IsOverDragDistanceHandPlay();
        if (_actCard->IsOnMove) {
            touch.StopMovingHandCard(*_actCard);
            return {{}, isPlayed ? touch.CreateSetCardProcessor(*_actCard) : nullptr};
        }
        return {};
    }

private:
    static quivel::InputMgr& Input() { return quivel::GameMgr::GetIns()->GetInputMgr(); }
    bool IsCancel() const {
        auto* ui = quivel::UiHost::Find();
        return _battleManager.PlayerView().IsMenuOpen || _battleManager.TouchControl->IsTouchCancel() ||
               !_battleManager.PlayerView().Side().IsSelfTurn || (ui && ui->Dialogs().isOpenDialog());
    }
    // The card under the finger is larger and lies above its neighbours.
    void Enlarge(bool isTouched) {
        auto* const view = _battleManager.FindCardView(*_actCard);
        if (!view || !view->GameObject || !_actCard->IsInHand()) return;
        static constexpr float touched = 1.1f;
        engine::tween::ScaleTo(view->CardWrapObject(), {.vector = engine::Vec3(isTouched ? touched : 1), .time = 0.1f});
        if (isTouched)
            view->SetSortingOrder(ABOVE_OTHERS);
        else if (!_actCard->IsOnMove)
            _battleManager.SideView(_actCard->IsPlayer()).HandView().RearrangeHand(0.1f);
    }
    void Drag() {
        auto& touch = *_battleManager.TouchControl;
        bool const isAbove = Input().IsOverDragDistanceHandPlay();
        if (!_actCard->IsOnMove) {
            if (isAbove) touch.WillPlayCardFromHand(true);
            return;
        }
        auto* buttons = _battleManager.BattleUIContainer.Get();
        if (buttons && buttons->IsEnableMenu()) buttons->DisableMenu();
        _battleManager.PlayerView().MoveCard(_battleManager.CardView(*_actCard), touch.TablePoint(Input().GetPos()));
        if (!isAbove && Input().WentOverDrag) touch.StopMovingHandCard(*_actCard);
    }

    static constexpr int ABOVE_OTHERS = 115;  // cards of a hand have 100 to 108
    ShownBattle& _battleManager;
    Ptr<BattleCardBase> _actCard;
    bool _stopSelectFlag = false, _isReleaseCard = false;
};
}  // namespace

TouchProcessorRef TouchControl::CreateHandCardProcessor(Card& card) {
    return std::make_shared<SelectCardProcessor>(_battleMgr, card);
}
}  // namespace battle
