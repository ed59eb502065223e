// The player chooses the cards to fuse. A tap selects or deselects a card, the button confirms, and a tap elsewhere
// cancels. Nothing is fused if the turn or the battle has ended.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
namespace {
class FusionTargetSelectTouchProcessor : public ITouchProcessor,
                                         public std::enable_shared_from_this<FusionTargetSelectTouchProcessor> {
public:
    FusionTargetSelectTouchProcessor(ShownBattle& battle, BattleCardBase& card)
        : _battleManager(battle), _actCard(card) {}
    TouchKind Kind() const override { return TouchKind::Fusion; }
    Vfx Start() override {
        auto* const skill = _actCard->Skills().Find([](const SkillBase& s) { return IsKind(s, SkillKeyword::fusion); });
        if (skill && _actCard->IsSelfTurn()) _selectableCards = skill->GetSelectableCards(NothingHappened);
        if (_selectableCards.Empty()) return _stopSelectFlag = true, Vfx();
        _maxSelectCount = std::max(1, skill->GetSkillSelectCount());
        _battleManager.OperateMgr->OnStartFusion(*_actCard, _selectableCards);
        _battleManager.PlayNow(
            Player().PlayQueueView().AddCardToViewVfx(_battleManager.CardView(*_actCard), true, true));
        return Player().Selection().StartShowSelect(_selectableCards, true, [self = weak_from_this()] {
            if (auto const step = self.lock()) step->BeginSelect();
        });
    }
    Vfx Update(float, engine::Camera&) override {
        if (!IsPossible() || Player().Selection().IsInterrupted()) _stopSelectFlag = true;
        auto const& touch = *_battleManager.TouchControl;
        if (CheckIsEnd() || !_isSelectNow || !touch.IsTapped()) return {};
        auto const at = quivel::GameMgr::GetIns()->GetInputMgr().GetPos();
        if (auto* const card = touch.FindOffered(_selectableCards, at))
            Tick(*card);
        else
            _stopSelectFlag = !Player().Selection().IsDecisionAt(at) && !touch.HasMissed(_selectableCards, at);
        return {};
    }
    bool CheckIsEnd() const override { return _selectCompleteFlag || _stopSelectFlag; }
    Next End() override {
        auto& operate = *_battleManager.OperateMgr;
        auto& touch = *_battleManager.TouchControl;
        bool const isFused = _selectCompleteFlag && !_selectedCards.Empty() && !touch.IsTouchCancel() && IsPossible();
        touch.Exit();
        if (isFused) {
            Player().Selection().StopShowSelect();
            return {operate.FusionCard(*_actCard, true, _selectedCards), nullptr};
        }
        operate.SelectCancel(*_actCard, true, false);
        operate.OnCancelFusion(*_actCard);
        return {};
    }

private:
    BattlePlayerView& Player() const { return _battleManager.PlayerView(); }
    bool IsPossible() const { return _actCard->IsSelfTurn() && _actCard->IsInHand(); }
    static void PlaySe(quivel::SeType type) { ShownBattle::Sound().PlaySe(type); }
    void BeginSelect() {
        if (CheckIsEnd()) return;
        _isSelectNow = true;
        Player().Selection().StartShowFusionUI([self = weak_from_this()] {
            auto const step = self.lock();
            if (!step || step->_selectedCards.Empty()) return;
            step->_selectCompleteFlag = true;
            PlaySe(quivel::SeType::SYS_BTN_DECIDE);
            PlaySe(quivel::SeType::SYS_CMN_CARD_SELECT_3);
        });
    }
    void Tick(BattleCardBase& card) {
        bool const isTicked = !_selectedCards.Remove(card);
        if (isTicked && _selectedCards.Count() >= _maxSelectCount) return;
        if (isTicked) _selectedCards.Add(card);
        PlaySe(quivel::SeType::SYS_BTN_DECIDE);
        int index = 0;
        while (&_selectableCards[index] != &card) ++index;
        Player().Selection().SelectedFusionIngredientCard(index, isTicked);
        Player().Selection().UpdateFusionUi(!_selectedCards.Empty());
        _battleManager.OperateMgr->OnSelectFusion(index, isTicked);
    }

    ShownBattle& _battleManager;
    Ptr<BattleCardBase> _actCard;
    CardList _selectableCards, _selectedCards;  // _selectedCards is in the order of the taps
    int _maxSelectCount = 1;
    bool _isSelectNow = false, _selectCompleteFlag = false, _stopSelectFlag = false;
};

// Asks whether a card that could be fused is to be played instead.
class FusionWaitProcessor : public ITouchProcessor {
public:
    FusionWaitProcessor(ShownBattle& battle, BattleCardBase& card) : battle_(battle), _actCard(card) {}
    TouchKind Kind() const override { return TouchKind::FusionWait; }
    Vfx Start() override {
        _canNotTouchVfx.emplace(battle_);
        answer_->isOpen =
            battle_.PlayerView().ShowFusionCardPlayDialog([answer = answer_] { answer->isOk = true; },
                                                          [answer = answer_] { answer->isOpen = false; }) != nullptr;
        return {};
    }
    bool CheckIsEnd() const override { return !answer_->isOpen; }
    Next End() override {
        _canNotTouchVfx.reset();
        auto& touch = *battle_.TouchControl;
        if (answer_->isOpen)
            battle_.PlayerView().ClearDifferentiatePopUp({BattleDialogItem::Menu, BattleDialogItem::Retire});
        if (answer_->isOk && !touch.IsTouchCancel() && _actCard->IsInHand() && _actCard->IsSelfTurn())
            return {{}, touch.CreateSetCardProcessor(*_actCard, true)};
        battle_.OperateMgr->SelectCancel(*_actCard, true, false);
        return {};
    }

private:
    struct Answer {
        bool isOpen = true, isOk = false;
    };
    ShownBattle& battle_;
    Ptr<BattleCardBase> _actCard;
    std::shared_ptr<Answer> answer_ = std::make_shared<Answer>();
    std::optional<TouchLock> _canNotTouchVfx;
};
}  // namespace

TouchProcessorRef TouchControl::CreateFusionTouchProcessor(Card& card) {
    return std::make_shared<FusionTargetSelectTouchProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateFusionWaitProcessor(Card& card) {
    return std::make_shared<FusionWaitProcessor>(_battleMgr, card);
}
}  // namespace battle
