// Keywords with which rewards, banners and missions name a place in the game. For example, "card_pack" has a pack's id
// as its status.
//     if (auto const link = SceneTransition::Find("card_pack")) link->ChangeScene(10001);
// To add a place, add a row in scene_transition.cpp.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/ui/view_scene.h"

namespace quivel {
struct SceneTransition {
    using Status = std::optional<int>;
    static const SceneTransition* Find(std::string_view key);  // null if unknown, or if the screen doesn't exist
    bool IsMaintenance() const;                                // under maintenance; buttons that lead there are grey
    void ChangeScene(Status status = {}) const;

    std::string_view key;
    const char* textId;                 // text of a button that leads there; null if callers have their own
    ViewScene scene;                    // its template must exist
    std::vector<int> maintenanceTypes;  // the place is closed if all of these are under maintenance
    std::function<void(Status)> go;     // if empty, it just opens the screen
};
void UseSceneTransitions();  // also connects the buttons of received rewards
}  // namespace quivel
