// Starts a loaded battle and leads out of a finished one. Bodies: battle_control.cpp.
#pragma once
#include <any>
#include <functional>
#include <memory>

#include "engine/core/component.h"
#include "game/ui/view_scene.h"

namespace battle {
class BattleControl : public engine::Component {  // beside the battle's screen
public:
    void Init();  // the loading is complete: the battle opens
    // Takes the battle apart and changes to the screen. Once: further calls do nothing.
    using Customize = std::function<void(quivel::ChangeViewSceneParam&)>;
    void BattleEnd(quivel::ViewScene MoveTo, std::function<void()> callback = {}, std::any sceneParam = {},
                   const Customize& paramCustomize = {});
    static engine::Routine BattleEnd(std::function<void()> callback);  // for whoever changes the screen himself
    static void BattleRelease();                                       // at once, without a change of the screen
    static void EndWithScreen();  // the screen goes, and its battle if it is still there
    int FirstAttack = 0;

private:
    engine::Routine WaitLoadOpponentObjectToBattleStart(std::shared_ptr<bool> isLoaded);
    bool isEnding_ = false;
};
}  // namespace battle
