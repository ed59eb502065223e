#include "battle/view/touch/touch_control.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/later/prediction.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/render/camera.h"
#include "game/global/places.h"

namespace battle {
bool TouchControl::IsTouchCancel() const {
    return IsDisconnect || IsForceEnd || _battleMgr.LocalPlayer.IsTimeOverTurnEndProcessing ||
           _battleMgr.GetBattle().IsBattleEnd();
}

Vfx TouchControl::Update(float dt) {
    if (BattleManagerBase::IsRecovering()) return {};
    auto* camera = _battleMgr.Scene.BattleCamera.Get();
    if (!camera) return {};
    TouchProcessorRef const now = _touchProcessor;  // it may be replaced while it runs
    if (!now) return Wait();
    Parallel all = now->Update(dt, *camera);
    if (now == _touchProcessor && (now->CheckIsEnd() || IsTouchCancel())) all.Add(EndProcessor());
    _battleMgr.Prediction->Update(dt);
    return all;
}
Vfx TouchControl::RegisterTouchProcessor(TouchProcessorRef processor) {
    _touchProcessor = std::move(processor);
    return _touchProcessor ? TouchProcessorRef(_touchProcessor)->Start() : Vfx();
}
Vfx TouchControl::EndProcessor() {
    TouchProcessorRef const ended = _touchProcessor;
    auto step = ended->End();
    Parallel all = std::move(step.Vfx);
    if (ended == _touchProcessor) all.Add(RegisterTouchProcessor(std::move(step.Value)));
    return all;
}
// Whoever comes next is ended as well: a card that was set, or a choice, must not stay half done.
Vfx TouchControl::ForceEndTouchProcessor() {
    IsForceEnd = true;
    Sequence all;
    for (int steps = 0; _touchProcessor && steps < 8; ++steps) {
        TouchProcessorRef const ended = std::exchange(_touchProcessor, nullptr);
        auto step = ended->End();
        all.Add(std::move(step.Vfx));
        if (step.Value) all.Add(step.Value->Start());
        _touchProcessor = std::move(step.Value);
    }
    _touchProcessor = nullptr;
    IsForceEnd = false;
    return all;
}
void TouchControl::Dispose() {
    _touchProcessor = nullptr;
    Exit();
}

// ---- what lies under the pointer
BattleCardBase* TouchControl::TouchCard(engine::Vec2 screenPoint) const {
    for (auto const& hit : engine::HitsAt(screenPoint)) {
        if (auto* card = _battleMgr.FindCard(hit.object)) return card;
        if (hit.object->layer != quivel::Global::BATTLE_LAYER) return nullptr;  // a button or a dialog lies above
    }
    return nullptr;
}
engine::Vec3 TouchControl::TablePoint(engine::Vec2 screenPoint) const {
    auto* camera = _battleMgr.Scene.BattleCamera.Get();
    if (!camera) return {};
    auto const ray = camera->ScreenPointToRay(screenPoint);
    float const table = _battleMgr.Scene.BtlContainer ? _battleMgr.Scene.BtlContainer->Position().z - 60 : -60;
    return std::abs(ray.direction.z) < 1e-5f ? ray.origin
                                             : ray.origin + ray.direction * ((table - ray.origin.z) / ray.direction.z);
}
}  // namespace battle
