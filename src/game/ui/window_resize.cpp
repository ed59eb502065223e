/*
 * Keeps the window's shape within limits and passes size changes on to the battle camera, the UI
 * cameras and the widgets. Update notices a new screen size by comparing it with the last one,
 * then refreshes both game and UI. SetResolution and ResolutionChanged correct a size through
 * getFixedSize and hand only its ratio to UpdateGame, so they leave the widgets to Update.
 */
#include "window_resize.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/game_object.h"
#include "engine/ui/layout.h"
#include "engine/ui/lists.h"
#include "engine/ui/widget.h"
#include "framework/boot/quality_manager.h"
#include "framework/toolbox.h"
#include "game/game_mgr.h"
#include "ui_manager.h"

namespace quivel {
// Too narrow a shape keeps its width and loses height: 1000 by 1000 becomes 1000 by 750. Too wide
// a shape keeps its height and loses width: 2000 by 900 becomes 1600 by 900. In both cases z is
// the limit itself, not the ratio after truncation.
engine::Vec3 WindowResize::getFixedSize(float width, float height) {
    float const h = std::max(height, float(WINDOW_HEIGHT_MIN)), ratio = width / h;
    if (ratio < ASPECT_RATIO_MIN) {
        float const w = std::max(width, float(WINDOW_WIDTH_MIN));
        return {w, std::trunc(w / ASPECT_RATIO_MIN), ASPECT_RATIO_MIN};
    }
    if (ratio > ASPECT_RATIO_MAX) return {std::trunc(h * ASPECT_RATIO_MAX), h, ASPECT_RATIO_MAX};
    return {width, h, ratio};
}

void WindowResize::Update() {
    static engine::Vec2 known{0};
    auto const screen = engine::ScreenSize();
    // The new size is stored during the comparison, so one change triggers one refresh. The
    // initial zero makes the first real size count as a change.
    if (std::exchange(known, screen) == screen) return;
    UpdateGame(screen.x / screen.y);
    UpdateUI();
}

void WindowResize::SetResolution(int newWidth, int newHeight) {
    auto const size = getFixedSize(float(newWidth), float(newHeight));
    if (auto* quality = Toolbox::QualityManager.Get())
        quality->ChangeResolution(int(size.x), int(size.y), quality->isFullScreen);
    UpdateGame(size.z);
}

void WindowResize::ResolutionChanged() {
    auto const screen = engine::ScreenSize();
    auto const size = getFixedSize(screen.x, screen.y);
    if (auto* quality = Toolbox::QualityManager.Get()) {
        // A size within the limits comes back unchanged, so equality means nothing needs
        // correcting. The lower limit 1.333 is just below 4:3, so 1000 by 750 passes.
        if (engine::Vec2(size) == screen)
            quality->UpdateFromEngine();
        else
            quality->ChangeResolution(int(size.x), int(size.y), quality->isFullScreen);
    }
    UpdateGame(size.z);
}

void WindowResize::UpdateGame(float ratio) {
    if (auto* game = GameMgr::GetIns()) game->ScreenAspect = ratio;
    if (auto* ui = UIManager::GetInstance(); ui && ui->IsCurrentScene(ViewScene::Battle) && fitBattleCamera)
        fitBattleCamera(ratio);
}

void WindowResize::UpdateUI() {
    // Objects that have become visible since the change still use the old edges of the cameras.
    for (auto* camera : engine::FindComponents<AspectCamera>()) camera->UpdateScreenRate();
    for (auto* anchor : engine::FindComponents<engine::Anchor>()) anchor->FollowScreen();
    for (auto* anchor : engine::FindComponents<engine::ScreenAnchor>()) anchor->FollowScreen();
    for (auto* label : engine::FindComponents<engine::Label>()) label->MarkAsChanged();
    for (auto* table : engine::FindComponents<engine::Table>()) table->Reposition();
    // This only clears a flag; the field of view is computed in the camera's own next Update.
    for (auto* camera : engine::FindComponents<AspectCameraPerspective>()) camera->UpdateFov();
    AspectCamera::MeasureSafeArea();
}

void AspectCamera::MeasureSafeArea() {
    auto const screen = engine::ScreenSize();
    float const s = screen.y / screen.x;
    // Here s is height by width, so wider screens have smaller values. The rate falls in a
    // straight line from 1 at 0.5625 to 0.892 at 0.4618 and stays there below; at 0.5, t is about
    // 0.62 and the rate about 0.933.
    float const t = (LOWER_LIMIT_ASPECT_RATIO - std::max(s, UPPER_LIMIT_ASPECT_RATIO)) /
                    (LOWER_LIMIT_ASPECT_RATIO - UPPER_LIMIT_ASPECT_RATIO);
    SafeAreaRate = s < LOWER_LIMIT_ASPECT_RATIO ? 1 + (SAFE_AREA_RATE - 1) * t : SAFE_AREA_NONE_RATE;
}

void AspectCamera::UpdateScreenRate() {
    auto* camera = gameObject().GetComponent<engine::Camera>();
    if (!camera) return;
    auto const screen = engine::ScreenSize();
    float const target = aspect.y / aspect.x, s = std::max(screen.y / screen.x, LOWER_LIMIT_ASPECT_RATIO);
    camera->rect = {0, 0, 1, 1};
    // Both branches amount to sizeVal * s / target, which keeps the designed width visible. A 4:3
    // design on a 16:9 screen gives 0.5625 / 0.75, so 0.75 * sizeVal. Beyond 16:9 the clamped s
    // holds the height and the sides grow.
    camera->orthographicSize = target > s ? s / target * float(sizeVal) : float(sizeVal) / (target / s);
}
bool AspectCamera::IsChangeAspect() const {
    auto* camera = gameObject().GetComponent<engine::Camera>();
    return camera && camera->Aspect() == aspect.x / aspect.y;
}

void AspectCameraPerspective::Update() {
    auto* camera = gameObject().GetComponent<engine::Camera>();
    // While the camera or GameMgr is missing the flag stays false, so the next frame tries again.
    if (isSetFOV_ || !camera || !GameMgr::GetIns()) return;
    auto const [small, large] = std::minmax({engine::ScreenSize().x, engine::ScreenSize().y});
    float const ratio = std::min(large / small, AspectCamera::LOWER_LIMIT_ASPECT_RATIO_RECIPROCAL);
    // The longer side counts whatever the orientation. A ratio of 16:9 gives about 58.7 degrees
    // and a square 90; the last factor turns radians into degrees.
    camera->fieldOfView = 2 * std::atan2(1.0f, ratio) * 57.29578f;
    isSetFOV_ = true;
}
}  // namespace quivel
