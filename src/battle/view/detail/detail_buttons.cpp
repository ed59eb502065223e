// The buttons of the detail panel: evolve and fuse.
#include "battle/rule_types.h"
#include "battle/view/detail/detail_panel_control.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/tokens/prediction.h"
#include "engine/core/world.h"
#include "framework/util/system_text.h"
#include "game/sound/sound_mgr.h"

namespace battle {
static double PressClock() { return engine::World::Get().clock().unscaledTime; }

void DetailPanelControl::WireButtons() {
    auto const& texts = quivel::SystemText::Current();
    EvolutionButton->gameObject().FindOrCreate("EvolutionLabel").NeedComponent<engine::Label>().text =
        texts.Get("Battle_0117");
    FusionButton->gameObject().FindOrCreate("FusionLabel").NeedComponent<engine::Label>().text =
        texts.Get("Battle_0506");
    EvolutionButton->onClick.Set([this] {
        if (!_card || !_card->IsInplay() || _battleMgr->GetBattle().IsWatchBattle) return;
        ShownBattle::Sound().PlaySe(quivel::SeType::SYS_BTN_DECIDE);
        _battleMgr->DetailMgr->OnTouchEvolutionButton(*_card);
    });
    FusionButton->onClick.Set([this] {
        if (!_card || !_card->IsInHand() || !_card->IsSelfTurn() || _battleMgr->GetBattle().IsWatchBattle) return;
        _battleMgr->DetailMgr->OnTouchFusionButton(*_card);
    });
    // Pressing the button for a moment shows a forecast of the evolution.
    auto const end = [this] {
        _predictionWaitTime.reset();
        _battleMgr->Prediction->Clear();
    };
    auto& listener = engine::EventListener::Get(EvolutionButton->gameObject());
    listener.onPress.Set([this, end](auto&, bool isPressed) {
        if (isPressed)
            _predictionWaitTime = PressClock();
        else
            end();
    });
    listener.onDragOut.Set([end](auto&, auto&) { end(); });
}
void DetailPanelControl::Update() {
    constexpr double LONG_PRESS_TIME = 0.2;
    if (!_predictionWaitTime || !_card || PressClock() <= *_predictionWaitTime + LONG_PRESS_TIME) return;
    _predictionWaitTime.reset();
    _battleMgr->Prediction->Evolve(*_card);
}

void DetailPanelControl::EvolutionConfigSetup() {
    auto& card = *_card;
    auto const& side = card.Self();
    using enum ShowRequest;
    auto const request = request_.Request;
    bool const isOwn = !_battleMgr->GetBattle().IsWatchBattle && card.IsPlayer() && card.IsSelfTurn() &&
                       _battleMgr->LocalPlayer.IsPlayerActive();  // needed because the rules are ahead of the screen
    bool const canFuse = isOwn && request == NORMAL && card.IsInHand() && card.HasFusionSkill();
    bool const mayEvolve = isOwn && (request == NORMAL || request == MULLIGAN || request == CHOICE) && card.IsUnit() &&
                           !card.IsEvolution && card.IsInplay();
    bool const mustWait = mayEvolve && side.NowTurnEvol && side.EvolveWaitTurnCount > 0;
    ButtonRow->SetActive(canFuse || mayEvolve);
    FusionButton->gameObject().SetActive(canFuse);
    if (canFuse) FusionButton->SetIsEnabled(card.IsFusionable());
    EvolutionComment->gameObject().SetActive(mustWait);
    EvolutionComment->text = quivel::SystemText::Current().Get("Battle_0114", {side.EvolveWaitTurnCount});
    EvolutionButton->gameObject().SetActive(mayEvolve && !mustWait);
    EvolutionButton->SetIsEnabled(mayEvolve && side.NowTurnEvol && card.CanEvolution(false) &&
                                  !_battleMgr->IsStopOperate() && card.AreCanEvolveConditionsFulfilled());
}
}  // namespace battle
