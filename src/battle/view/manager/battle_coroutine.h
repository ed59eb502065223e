// Routines of things in a battle that are no scene objects, and the object that drives the battle. Bodies:
// battle_coroutine.cpp.
#pragma once
#include <string>

#include "engine/core/component.h"

namespace battle {
class ShownBattle;

// One hidden object of the battle's scene is their host: they all end with it, at the latest when the battle is taken
// apart. Whoever starts one that refers to him stops it before he goes.
struct BattleCoroutine {
    static engine::RunningRoutine StartCoroutine(engine::Routine);
    static void StopAllCoroutines();
};

class AppEventAgent : public engine::Component {  // each frame, and when the player looks away and comes back
public:
    void Update() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnApplicationPause(bool paused) override;
    void OnApplicationFocus(bool focused) override;
    ShownBattle* Battle = nullptr;

private:
    bool IsSkipPause() const;  // while it loads and opens
    void Log(std::string_view what, bool flag) const;
};
}  // namespace battle
