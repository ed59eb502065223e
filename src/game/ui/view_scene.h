// The names of all screens, and how to change between them.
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
// A screen, or a scene of the engine, whose name begins with "_".
constexpr bool IsScreenName(std::string_view name) {
    return name.starts_with('_') || std::ranges::find(viewSceneNames, name) != std::end(viewSceneNames);
}

struct ChangeViewSceneParam {
    std::function<void()> OnBeforeChange;  // the old screens are gone, the new one doesn't exist yet
    std::function<void()> OnChange;        // the new screen is open
    float WaitTime = 0.5f;                 // seconds until the old screen is removed
    bool IsFadeout = true;
    bool IsInactive_AllView = true;  // if false, the next two members decide
    bool IsInactive_CurrentView = false;
    std::vector<ViewScene> InactiveViewList;
    bool IsDestroy_CurrentView = true, IsDestroy_AllDialog = true;
    bool IsShow_LoadingIcon = true, IsShow_CardIntroduction = false;
    bool IsSimpleChange = false;  // at once: no delay, no fade, and the old screen isn't removed
    int MyPageMenuIndex = 0;
    bool IsCutCardMotion = false;
    bool IsUpdateFooterMenuTexture = false;
    std::function<void(engine::GameObject&)> BeforeOpening;
    std::function<void()> OnFinishChangeView;  // all locks are released

    void NotWait() { WaitTime = 0, IsFadeout = IsShow_LoadingIcon = false; }
};
struct WayBack {  // back to the previous screen
    ViewScene Scene = ViewScene::MyPage;
    ChangeViewSceneParam How = {};
};
}  // namespace quivel
