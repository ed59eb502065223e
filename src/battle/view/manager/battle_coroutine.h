// Runs routines for parts of a battle that are no scene objects, and updates the battle each frame.
#pragma once
#include <string>

#include "engine/core/component.h"

namespace battle {
class ShownBattle;

// All routines run on one hidden object of the battle's scene and end with it. A class that starts a routine which
// refers to itself must stop it in its destructor.
struct BattleCoroutine {
    static engine::RunningRoutine StartCoroutine(engine::Routine);
    static void StopAllCoroutines();
};

class AppEventAgent : public engine::Component {  // passes on each frame, and the loss and return of focus
public:
    void Update() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnApplicationPause(bool paused) override;
    void OnApplicationFocus(bool focused) override;
    ShownBattle* Battle = nullptr;

private:
    bool IsSkipPause() const;  // while the battle loads and opens
    void Log(std::string_view what, bool flag) const;
};
}  // namespace battle
