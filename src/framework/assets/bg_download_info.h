// A small gauge for the background download. It disappears when the download is complete.
#pragma once
#include <optional>

#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"

namespace quivel {
class BgDownloadInfo : public engine::Component {
public:
    static constexpr std::string_view path = "UI/layoutParts/BgDownloadInfo";
    static constexpr float DISAPPEAR_TIME_S = 0.5f;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _label;
    engine::Ref<engine::ProgressBar> _progressBar;
    engine::Ref<engine::AlphaTween> _alpha;
    std::optional<double> _finishedTime;
};
}  // namespace quivel
