/*
 * Shows how much of the background download is stored, holds the full gauge for half a second,
 * then fades out and destroys its object.
 */
#include "framework/assets/bg_download_info.h"

#include "engine/core/world.h"
#include "framework/assets/resources_manager.h"
#include "framework/data/numbers.h"
#include "framework/game_link.h"

namespace quivel {
using namespace engine;

void BgDownloadInfo::Fields(Binder& b) {
    b("_label", _label);
    b("_progressBar", _progressBar);
}

void BgDownloadInfo::Update() {
    float const total = GameLink::Get().backgroundDownloadSize();
    // Also ends when the total is zero, which the next line divides by, and once the fade below
    // has finished.
    if (total < 1e-6f || !Toolbox::ResourcesManager || (_alpha && !_alpha->IsPlaying())) return gameObject().Destroy();
    float part = Toolbox::ResourcesManager->GetDownloadCompletedSize() / total;
    constexpr float Whole = 0.9995f;  // both are sums of many sizes, so they differ slightly
    if (part > Whole) part = 1;
    if (part == 1 && !_alpha) {
        double const now = World::Get().clock().unscaledTime;
        // Set once, so the wait counts from the first full frame.
        if (!_finishedTime) _finishedTime = now;
        if (now - *_finishedTime > double(DISAPPEAR_TIME_S)) _alpha = AlphaTween::Begin(gameObject(), 0.5f, 0);
    }
    _label->text = ToOneDecimal(part * 100) + "%";
    _progressBar->SetValue(part);
}
}  // namespace quivel
