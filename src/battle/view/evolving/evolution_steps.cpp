// The steps after the player has chosen a follower to evolve: confirmation, choices for its skills, and the evolution.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/choosing/select_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/evolving/evolution_marks.h"
#include "battle/view/evolving/evolve_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/touch/touch_control.h"

namespace battle {
namespace {
using Next = ITouchProcessor::Next;

void ForgetEvolution(ShownBattle& battle) {
    auto& player = battle.PlayerView();
    player._isEvolutionSkillSelect = player.IsEvolutionStart = false;
    FreeTurnControls(battle);
}

// Asks for confirmation and waits for the answer or the end of the turn.
class EvolutionDecideTouchProcessor : public ITouchProcessor {
public:
    EvolutionDecideTouchProcessor(ShownBattle& battle, BattleCardBase& card) : _battleMgr(battle), _targetCard(card) {}
    Vfx Start() override {
        DarkenStage(_battleMgr, true);
        auto const* const question = EvolutionConfirmation::Show(
            _battleMgr, [answer = answer_] { answer->isYes = true; }, [answer = answer_] { answer->isGiven = true; });
        if (!question) answer_->isGiven = true;  // an error dialog blocks the question, so nobody could answer
        return {};
    }
    Vfx Update(float, engine::Camera&) override {
        _isForceEnd = !_battleMgr.PlayerView().Side().IsSelfTurn;
        return {};
    }
    bool CheckIsEnd() const override { return _isForceEnd || answer_->isGiven; }
    Next End() override {
        auto& player = _battleMgr.PlayerView();
        player.IsEvolutionStart = false;
        DarkenStage(_battleMgr, false);
        player.HideDetailPanel();
        if (!answer_->isGiven) player.ClearDifferentiatePopUp({});
        if (answer_->isYes && !_isForceEnd && !_battleMgr.TouchControl->IsTouchCancel())
            return {{}, _battleMgr.TouchControl->CreateEvolutionSimpleProcessor(*_targetCard)};
        ForgetEvolution(_battleMgr);
        return {};
    }

private:
    struct Answer {  // shared, because the dialog may outlive this step
        bool isYes = false, isGiven = false;
    };
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _targetCard;
    std::shared_ptr<Answer> answer_ = std::make_shared<Answer>();
    bool _isForceEnd = false;
};

// Starts the evolution of a chosen follower, if it can still evolve.
class EvolutionSimpleProcessor : public ITouchProcessor {
public:
    EvolutionSimpleProcessor(ShownBattle& battle, BattleCardBase& card) : _battleMgr(battle), _card(card) {}
    Vfx Start() override {
        if (!_card->CanEvolution(false) || !_card->IsInplay()) return {};
        _battleMgr.PlayerView()._isEvolutionSkillSelect = true;
        _nextProcessor = _battleMgr.TouchControl->CreateCheckEvolutionCardProcessor(*_card);
        return {};
    }
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        if (_nextProcessor && !_battleMgr.TouchControl->IsTouchCancel()) return {{}, std::move(_nextProcessor)};
        ForgetEvolution(_battleMgr);
        return {};
    }

private:
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _card;
    TouchProcessorRef _nextProcessor;
};

// Finds out which choices the skills need.
class CheckEvolutionCardProcessor : public ITouchProcessor {
public:
    CheckEvolutionCardProcessor(ShownBattle& battle, BattleCardBase& card) : _battleMgr(battle), _actCard(card) {}
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        auto& touch = *_battleMgr.TouchControl;
        _battleMgr.OperateMgr->BeforeEvolutionCard(*_actCard);
        if (touch.IsTouchCancel()) {
            ForgetEvolution(_battleMgr);
            return {};
        }
        auto const skills = GetSelectTypeSkill(*_actCard, {.isEvolve = true, .isEvolutionSimpleProcessor = true});
        if (skills.empty()) return {{}, touch.CreateEvolutionCardProcessor(*_actCard, {.IsEvolve = true})};
        FreeTurnControls(_battleMgr);  // the steps that follow disable them again
        for (auto* skill : skills)
            if (skill->IsChoiceType()) return {{}, touch.CreateChoiceTouchProcessor(*_actCard, {.IsEvolve = true})};
        touch.OnStartEvolveSkillTargetSelect();
        return {{}, touch.CreateSkillTargetSelectTouchProcessor(*_actCard, {.IsEvolve = true})};
    }

private:
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _actCard;
};

class EvolutionCardProcessor : public ITouchProcessor {
public:
    EvolutionCardProcessor(ShownBattle& battle, BattleCardBase& card, TouchControl::Selection selection)
        : _battleMgr(battle), _actCard(card), selection_(std::move(selection)) {}
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        auto& player = _battleMgr.PlayerView();
        auto& operate = *_battleMgr.OperateMgr;
        player._isEvolutionSkillSelect = player.IsEvolutionStart = false;
        if (_battleMgr.TouchControl->IsTouchCancel()) {
            ForgetEvolution(_battleMgr);
            return {};
        }
        auto& targets = selection_.Selected;
        Sequence all = operate.EvolutionCard(*_actCard, true, targets, selection_.ChoiceIds);
        // the rules have refused it, so no effect will reset the state
        if (!_actCard->IsEvolution) ForgetEvolution(_battleMgr);
        _battleMgr.TouchControl->OnAfterEvolveDragSelect();
        return {std::move(all), nullptr};
    }

private:
    ShownBattle& _battleMgr;
    Ptr<BattleCardBase> _actCard;
    TouchControl::Selection selection_;
};
}  // namespace

TouchProcessorRef TouchControl::CreateEvolutionDecideProcessor(Card& card) {
    return std::make_shared<EvolutionDecideTouchProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateEvolutionSimpleProcessor(Card& card) {
    return std::make_shared<EvolutionSimpleProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateCheckEvolutionCardProcessor(Card& card) {
    return std::make_shared<CheckEvolutionCardProcessor>(_battleMgr, card);
}
TouchProcessorRef TouchControl::CreateEvolutionCardProcessor(Card& card, Selection selection) {
    return std::make_shared<EvolutionCardProcessor>(_battleMgr, card, std::move(selection));
}
}  // namespace battle
