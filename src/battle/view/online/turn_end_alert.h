// The light over the button that ends a turn, in its last seconds: whose turn it is sees it, and who looks on. Bodies:
// turn_end_alert.cpp.
#pragma once
#include "engine/core/ref.h"

namespace quivel {
class Effect;
}

namespace battle {
class ShownBattle;

class TurnEndAlert {
public:
    static constexpr float ALERT_TIME = 20;
    bool Show(ShownBattle&, float secondsLeft);  // once a frame. True: now it begins
    void Stop();
    static float GetEffectScaleByTime(float secondsLeft);

private:
    bool _isAlertEffect = false;
    engine::Ref<quivel::Effect> _alertEffect;
};
}  // namespace battle
