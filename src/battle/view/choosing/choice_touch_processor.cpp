// The player chooses forms or cards that a card offers when it is played or evolves. Each has a button. After enough
// were chosen, the player chooses targets if there are any, and then the card acts. A tap elsewhere cancels.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_collection.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/choosing/selection_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
namespace {
class ChoiceTouchProcessor : public ITouchProcessor, public std::enable_shared_from_this<ChoiceTouchProcessor> {
public:
    ChoiceTouchProcessor(ShownBattle& battle, BattleCardBase& card, TouchControl::Selection selection)
        : battle_(battle), _actCard(card), selection_(std::move(selection)) {}
    TouchKind Kind() const override { return TouchKind::Choice; }
    Vfx Start() override {
        for (auto* skill : GetSelectTypeSkill(Owner(), {.isEvolve = selection_.IsEvolve}))
            if (skill->IsChoiceType() && _choiceCards.Empty()) {
                _choiceCards = skill->GetSelectableCards(NothingHappened);
                _choiceNumber = std::clamp(GetNumberOfCardsToSelect(*skill), 1, std::max(1, _choiceCards.Count()));
            }
        if (_choiceCards.Empty() || !_actCard->IsSelfTurn()) return _stopFlag = true, Vfx();
        battle_.OperateMgr->OnStartChoice(*_actCard, selection_.IsEvolve, _choiceCards);
        return Player().Selection().StartShowChoice(*_actCard, _choiceCards, selection_.IsEvolve,
                                                    [self = weak_from_this()] {
                                                        auto const step = self.lock();
                                                        if (!step) return;
                                                        step->isReady_ = true;
                                                        step->ShowAlert();
                                                    });
    }
    Vfx Update(float, engine::Camera&) override {
        auto const& player = Player();
        if (!_actCard->IsSelfTurn() || !IsThere() || player.Selection().IsInterrupted()) _stopFlag = true;
        auto const& input = quivel::GameMgr::GetIns()->GetInputMgr();
        if (input.IsDown()) pressed_ = player.Selection().ChoiceAt(input.GetPos());
        if (_stopFlag || !isReady_ || !player.IsTouchable() || !battle_.TouchControl->IsTapped()) return {};
        if (battle_.DetailMgr->IsTouched(input.GetPos())) return {};
        int const at = player.Selection().ChoiceAt(input.GetPos());
        if (at >= 0 && at != pressed_) return {};  // the button appeared under a finger that was already down
        if (at >= 0)
            Toggle(at);
        else if (auto* card = battle_.TouchControl->FindTouchPositionObject(_choiceCards, input.GetPos()))
            ShowDetail(*card);
        else if (battle_.DetailMgr->IsShow())
            Player().HideDetailPanel();
        else
            _stopFlag = !battle_.TouchControl->HasMissed(_choiceCards, input.GetPos());
        return {};
    }
    bool CheckIsEnd() const override { return _choiceCompleteFlag || _stopFlag; }
    Next End() override {
        Player().HideDetailPanel();
        bool const isGivenUp = !_choiceCompleteFlag || _stopFlag || battle_.TouchControl->IsTouchCancel();
        return isGivenUp || !IsThere() || !_actCard->IsSelfTurn() ? GiveUp() : Confirm();
    }

private:
    BattlePlayerView& Player() const { return battle_.PlayerView(); }
    BattleCardBase& Owner() const { return selection_.TransformCard ? *selection_.TransformCard : *_actCard; }
    bool IsThere() const { return selection_.IsEvolve ? _actCard->IsInplay() : _actCard->IsInHand(); }
    void ShowDetail(BattleCardBase& card) const {  // smaller, so that the other forms stay visible
        constexpr float DETAIL_PANEL_SIZE_PERCENT = 90.5f;
        using Prefs = quivel::PlayerPrefsWrapper;
        Player().ShowDetailPanelList(CardList{&card}, ShowRequest::CHOICE);
        battle_.DetailMgr->SetSize(
            std::min(DETAIL_PANEL_SIZE_PERCENT, float(100 - 10 * Prefs::GetValue(Prefs::BATTLE_DETAIL_PANEL_SIZE))));
    }
    void ShowAlert() const {
        Player().Selection().ShowChoiceAlert(Owner(), selection_.IsEvolve, _chosenCards.Count(), _choiceNumber);
    }
    void Toggle(int at) {
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
        auto& card = _choiceCards[at];
        bool const isChosen = !_chosenCards.Remove(card);
        if (isChosen) _chosenCards.Add(card);
        Player().Selection().ToggleChoice(at, isChosen, _choiceNumber > 1);
        _choiceCompleteFlag = _chosenCards.Count() == _choiceNumber;
        if (_choiceCompleteFlag) return;
        ShowAlert();
        battle_.OperateMgr->OnSelectChoice(_chosenCards, selection_.IsEvolve);
    }

    Next Confirm() {
        CardList chosen = _choiceCards;  // in the order of the offer, not of the taps
        chosen.Keep([&](const BattleCardBase& card) { return _chosenCards.Has(card); });
        std::vector<int> places;
        for (int i = 0; i < _choiceCards.Count(); ++i)
            if (chosen.Has(_choiceCards[i])) places.push_back(i);
        for (auto& card : chosen) selection_.ChoiceIds.push_back(card.CardId());
        // The chosen form replaces the card and may need targets.
        bool const isForm = HaveChoiceTransformSkill(Owner().Skills()) && !selection_.IsEvolve;
        bool const hasTargets = isForm && !GetSelectTypeSkill(chosen[0]).empty();
        battle_.OperateMgr->OnCompleteChoice(*_actCard, selection_.IsEvolve, chosen, *_actCard, places, hasTargets);
        Sequence shown = battle_.OperateMgr->BattleCardSelect(
            Owner(), chosen, true,
            {.registerEffectsDirectlyToVfxMgr = true, .isTransformskill = bool(selection_.TransformCard)});
        if (!selection_.IsEvolve) shown.Add(ShowInQueueAgain());
        auto& touch = *battle_.TouchControl;
        if (isForm) selection_.TransformCard = chosen[0];
        if (isForm && !hasTargets)
            return {std::move(shown), touch.CreatePlayCardProcessor(*_actCard, std::move(selection_))};
        return {std::move(shown), touch.CreateSkillTargetSelectTouchProcessor(*_actCard, std::move(selection_))};
    }
    Next GiveUp() {
        auto& operate = *battle_.OperateMgr;
        Player()._isEvolutionSkillSelect = Player().IsEvolutionStart = false;
        operate.OnCancelChoice(*_actCard, selection_.IsEvolve);
        if (selection_.IsEvolve)
            Player().Selection().StopShowSelect();
        else
            operate.SelectCancel(*_actCard, true, false);
        battle_.TouchControl->Exit();
        return {};
    }
    Vfx ShowInQueueAgain() const {  // so that the card can be played
        return InstantVfx::Create([view = engine::Ref(battle_.CardView(*_actCard))] {
            if (view && view->GameObject && view->_hasCardEnteredPlayQueue) view->GameObject->SetActive(true);
        });
    }

    ShownBattle& battle_;
    Ptr<BattleCardBase> _actCard;
    TouchControl::Selection selection_;
    CardList _choiceCards, _chosenCards;
    int _choiceNumber = 1, pressed_ = -1;  // the button that the finger came down on; -1: none
    bool isReady_ = false, _choiceCompleteFlag = false, _stopFlag = false;
};
}  // namespace

TouchProcessorRef TouchControl::CreateChoiceTouchProcessor(Card& card, Selection selection) {
    return std::make_shared<ChoiceTouchProcessor>(_battleMgr, card, std::move(selection));
}
}  // namespace battle
