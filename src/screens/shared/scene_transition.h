// Words by which rewards, banners and missions name places of the game: "card_pack", with a pack's id as its status.
//     if (auto const link = SceneTransition::Find("card_pack")) link->ChangeScene(10001);
// A new place is a row of scene_transition.cpp.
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
    static const SceneTransition* Find(std::string_view key);  // none: unknown, or that screen isn't there
    bool IsMaintenance() const;                                // it is closed: buttons that lead there are grey
    void ChangeScene(Status status = {}) const;

    std::string_view key;
    const char* textId;                 // of a button that leads there; none: callers have their own
    ViewScene scene;                    // whose template has to be there
    std::vector<int> maintenanceTypes;  // all of them close it
    std::function<void(Status)> go;     // none: simply to the screen
};
void UseSceneTransitions();  // for received rewards, too
}  // namespace quivel
