// After a card was released above the hand: it waits beside the table while the player chooses forms and targets, and
// is then played. Each of the two steps takes one update.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/tokens/prediction.h"
#include "battle/view/touch/touch_control.h"
#include "engine/core/log.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"

namespace battle {
namespace {
using Prefs = quivel::PlayerPrefsWrapper;
using SkillList = std::vector<SkillBase*>;
bool HasChoice(const SkillList& skills) {
    return std::ranges::any_of(skills, [](auto* skill) { return skill->IsChoiceType(); });
}

class SetCardProcessor : public ITouchProcessor {
public:
    SetCardProcessor(ShownBattle& battle, BattleCardBase& card, bool isConfirmed)
        : _battleManager(battle), _actCard(card), _selectSkills(GetSelectTypeSkill(card)) {
        if (!isConfirmed && Prefs::GetBool(Prefs::SHOW_FUSION_CARD_PLAY_DIALOG) && card.IsFusionable())
            confirmFusion_ = battle.TouchControl->CreateFusionWaitProcessor(card);
    }
    TouchKind Kind() const override { return TouchKind::SetCard; }
    Vfx Start() override {
        bool const isAccelerateSelect = FindTransformCard();
        return _battleManager.OperateMgr->InitSetCard(*_actCard, true,
                                                      {.isSelect = !confirmFusion_ && !_selectSkills.empty(),
                                                       .isAccelerateSelect = isAccelerateSelect,
                                                       .isFusionWait = bool(confirmFusion_),
                                                       .registerDirectlyToVfxManager = true});
    }
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        _battleManager.Prediction->Clear();
        return {{}, GetNext()};
    }

private:
    // Makes the card that this one becomes if it's played for fewer points (Accelerate, Crystallize). Returns whether
    // that card needs targets.
    bool FindTransformCard() {
        auto* const skill = _actCard->IsMutationPlayPp(_actCard->Self().Pp)
                                ? _actCard->GetAccelerateOrCrystallizeTransformSkill()
                                : nullptr;
        if (!skill) return false;
        _transformCard = _battleManager.CreateTransformCard(*_actCard, skill->TransformId(), _actCard->IsPlayer());
        _transformSkills = GetSelectTypeSkill(*_transformCard);
        return _actCard->CheckConditionFixedUseCost(true) &&
               _actCard->CalcFixedUseCost(_actCard->Self().Pp) < _actCard->Cost() && !_transformSkills.empty() &&
               !HasChoice(_transformSkills);
    }
    TouchProcessorRef GetNext() const {
        auto& touch = *_battleManager.TouchControl;
        if (confirmFusion_) return confirmFusion_;
        if (HasChoice(_selectSkills)) return touch.CreateChoiceTouchProcessor(*_actCard, {});
        if (_transformCard) {
            TouchControl::Selection selection{.TransformCard = _transformCard};
            if (HasChoice(_transformSkills)) return touch.CreateChoiceTouchProcessor(*_actCard, selection);
            if (!_transformSkills.empty()) return touch.CreateSkillTargetSelectTouchProcessor(*_actCard, selection);
        } else if (!_selectSkills.empty()) {
            return touch.CreateSkillTargetSelectTouchProcessor(*_actCard, {});
        }
        return touch.CreatePlayCardProcessor(*_actCard, {});
    }

    ShownBattle& _battleManager;
    Ptr<BattleCardBase> _actCard, _transformCard;
    SkillList _selectSkills, _transformSkills;
    TouchProcessorRef confirmFusion_;
};

class PlayCardProcessor : public ITouchProcessor {
public:
    PlayCardProcessor(ShownBattle& battle, BattleCardBase& card, TouchControl::Selection selection)
        : _battleManager(battle), _actCard(card), selection_(std::move(selection)) {}
    TouchKind Kind() const override { return TouchKind::PlayCard; }
    bool CheckIsEnd() const override { return true; }
    Next End() override {
        auto& player = _battleManager.PlayerView();
        auto* const buttons = _battleManager.BattleUIContainer.Get();
        if (IsCancelled()) {
            Cancel();
            if (buttons) buttons->EnableMenu();
            Sequence all = player.HandUnfocus();
            all.Add(InstantVfx::Create([&player] { player.UpdateHandCardsPlayability(false); }));
            return {std::move(all), nullptr};
        }
        if (!_actCard->IsInHand()) {  // a skill has moved the card meanwhile
            engine::LogWarning("CheckPlayCardInHand[" + std::to_string(_actCard->CardId()) + "]");
            _battleManager.OperateMgr->SelectCancel(*_actCard, true, true);
            return {};
        }
        if (buttons && player.PlayQueueView().QueueCount() == 0 && !buttons->IsEnableMenu()) buttons->EnableMenu();
        player.OnCancelPlayCard.clear();
        _battleManager.Prediction->Clear();
        _battleManager.TouchControl->Exit();
        return {_battleManager.OperateMgr->PlayCard(*_actCard, true, selection_.Selected, selection_.ChoiceIds),
                nullptr};
    }

private:
    // An interrupted touch still plays a card without targets if it was released in time. It never does so after the
    // player's turn or after the match was decided.
    bool IsCancelled() const {
        auto const& touch = *_battleManager.TouchControl;
        auto const& battle = _battleManager.GetBattle();
        if (!battle.BattlePlayer->IsSelfTurn || battle.IsBattleEnd() || touch.IsDecided) return true;
        return (touch.IsForceEnd || touch.IsDisconnect) &&
               (_battleManager.PlayerView().PlayQueueView().QueueCount() == 0 || !selection_.Selected.Empty());
    }
    void Cancel() {
        constexpr float waitSeconds = 0.1f;
        Sequence all = WaitVfx::Create(waitSeconds);
        all.Add(InstantVfx::Create([card = _actCard] {
            if (auto* battle = ShownBattle::GetIns()) battle->OperateMgr->SelectCancel(*card, true, false);
        }));
        _battleManager.PlayNow(std::move(all));
    }

    ShownBattle& _battleManager;
    Ptr<BattleCardBase> _actCard;
    TouchControl::Selection selection_;
};
}  // namespace

TouchProcessorRef TouchControl::CreateSetCardProcessor(Card& card, bool isConfirmed) {
    if (card.IsSelfTurn()) return std::make_shared<SetCardProcessor>(_battleMgr, card, isConfirmed);
    quivel::LocalLog::AccumulateLastTraceLog("CreateSetCardProcessor NotSelfTurn");
    return nullptr;
}
TouchProcessorRef TouchControl::CreatePlayCardProcessor(Card& card, Selection selection) {
    return std::make_shared<PlayCardProcessor>(_battleMgr, card, std::move(selection));
}
}  // namespace battle
