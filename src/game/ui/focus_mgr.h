// Whether the program has the focus.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
class FocusMgr : public engine::Component {
public:
    static bool HasFocus() { return hasFocus_; }
    void Awake() override { gameObject().SurviveSceneLoads(); }
    // Both events write the same flag, so the later one wins.
    void OnApplicationFocus(bool focused) override { hasFocus_ = focused; }
    void OnApplicationPause(bool paused) override { hasFocus_ = !paused; }

private:
    // Static, so HasFocus needs no instance; it is true until an event arrives.
    static inline bool hasFocus_ = true;
};
}  // namespace quivel
