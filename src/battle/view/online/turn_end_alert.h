// The light over the button that ends the turn, in its last seconds. Spectators see it, too.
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
    bool Show(ShownBattle&, float secondsLeft);  // call it once a frame; returns true when the light starts
    void Stop();
    static float GetEffectScaleByTime(float secondsLeft);

private:
    bool _isAlertEffect = false;
    engine::Ref<quivel::Effect> _alertEffect;
};
}  // namespace battle
