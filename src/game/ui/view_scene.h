// The screens by name, and how one takes the place of another.
#pragma once
#include <algorithm>
#include <functional>
#include <iterator>
#include <string_view>
#include <vector>

namespace engine {
class GameObject;
}

namespace quivel {
enum class ViewScene {
#define SCREEN(name, atlases, music, footer) name,
#include "view_scenes.inc"
    Max
};
inline constexpr std::string_view viewSceneNames[] = {
#define SCREEN(name, atlases, music, footer) #name,
#include "view_scenes.inc"
    "Max"};
inline std::string_view ViewSceneName(ViewScene scene) { return viewSceneNames[int(scene)]; }
// One of these, or a scene of the engine before there are any.
constexpr bool IsScreenName(std::string_view name) {
    return name.starts_with('_') || std::ranges::find(viewSceneNames, name) != std::end(viewSceneNames);
}

struct ChangeViewSceneParam {
    std::function<void()> OnBeforeChange;  // the old views are gone, the new one isn't there yet
    std::function<void()> OnChange;        // the new view is open
    float WaitTime = 0.5f;                 // until the old screen is cleaned up
    bool IsFadeout = true;
    bool IsInactive_AllView = true;  // else the next two
    bool IsInactive_CurrentView = false;
    std::vector<ViewScene> InactiveViewList;
    bool IsDestroy_CurrentView = true, IsDestroy_AllDialog = true;
    bool IsShow_LoadingIcon = true, IsShow_CardIntroduction = false;
    bool IsSimpleChange = false;  // at once: no wait, no fade, nothing cleaned up
    int MyPageMenuIndex = 0;
    bool IsCutCardMotion = false;
    bool IsUpdateFooterMenuTexture = false;
    std::function<void(engine::GameObject&)> BeforeOpening;
    std::function<void()> OnFinishChangeView;  // all locks are released

    void NotWait() { WaitTime = 0, IsFadeout = IsShow_LoadingIcon = false; }
};
struct WayBack {  // to where the player has come from
    ViewScene Scene = ViewScene::MyPage;
    ChangeViewSceneParam How = {};
};
}  // namespace quivel
