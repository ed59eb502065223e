// Starts a loaded battle, and leaves a finished one.
#pragma once
#include <any>
#include <functional>
#include <memory>

#include "engine/core/component.h"
#include "game/ui/view_scene.h"

namespace battle {
class BattleControl : public engine::Component {  // on the same object as the battle's screen
public:
    void Init();  // starts the battle after loading
    // Takes the battle apart and changes to another screen. Further calls do nothing.
    using Customize = std::function<void(quivel::ChangeViewSceneParam&)>;
    void BattleEnd(quivel::ViewScene MoveTo, std::function<void()> callback = {}, std::any sceneParam = {},
                   const Customize& paramCustomize = {});
    static engine::Routine BattleEnd(std::function<void()> callback);  // for callers that change the screen themselves
    static void BattleRelease();  // deletes the battle at once, without changing the screen
    static void EndWithScreen();  // called when the screen closes; ends the battle if it still runs
    int FirstAttack = 0;

private:
    engine::Routine WaitLoadOpponentObjectToBattleStart(std::shared_ptr<bool> isLoaded);
    bool isEnding_ = false;
};
}  // namespace battle
