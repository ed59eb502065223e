#include "battle/view/online/turn_end_alert.h"

#include <algorithm>

#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/sides/battle_player_view.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"

namespace battle {
using quivel::EffectType;

float TurnEndAlert::GetEffectScaleByTime(float left) {
    constexpr float growth = 4 / 3.f, fullSize = 2;  // the light shrinks until two seconds are left
    return left <= fullSize ? 1 : 1 + 2 * std::min(growth, (left - fullSize) / (ALERT_TIME - fullSize) * growth);
}
bool TurnEndAlert::Show(ShownBattle& battle, float left) {
    constexpr float firstScale = 20;
    bool const isNew = !std::exchange(_isAlertEffect, true);
    if (!_alertEffect) {
        auto* const effect = ShownBattle::Effects().Start(EffectType::CMN_UI_TURN_5,
                                                          battle.PlayerView().TurnEndButtonUI().GetBtnPosition());
        if (!effect) return isNew;
        _alertEffect = *effect;
        if (isNew) effect->gameObject().SetLocalScale(engine::Vec3(firstScale));
        return isNew;
    }
    auto& object = _alertEffect->gameObject();
    // the button moves when the window changes its size
    object.SetPosition(battle.PlayerView().TurnEndButtonUI().GetBtnPosition());
    float const now = object.LocalScale().x;
    object.SetLocalScale(engine::Vec3(now + (GetEffectScaleByTime(left) - now) / 2));
    return isNew;
}
void TurnEndAlert::Stop() {
    if (std::exchange(_isAlertEffect, false))
        while (ShownBattle::Effects().Stop(EffectType::CMN_UI_TURN_5)) {}
    _alertEffect = nullptr;
}
}  // namespace battle
