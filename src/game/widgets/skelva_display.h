// A jointed figure that is filmed: a camera of its own sees it, and a picture of the interface shows the film. So it can
// fade as one thing.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/camera.h"
#include "engine/render/material.h"
#include "engine/ui/widget.h"

namespace quivel {
class SkelvaDisplay : public engine::Component {
public:
    static constexpr float ASPECT_RATIO = 0.5625f;
    // The files of a figure, for the group that its caller loads first.
    static std::vector<std::string> GetLoadPath(std::string_view name, bool isFetch);

    void Initialize(std::string_view name, engine::Picture& texture, engine::Camera& camera);
    void StartMotion(std::string_view motionName);
    engine::GameObject* Figure() const { return _skelvaObject.Get(); }
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Film(engine::Picture& texture, engine::Camera& camera);
    bool _isEnableAspectFix = true;
    int _renderTextureMobileSize = 1024;
    engine::Ref<engine::GameObject> _skelvaObject;
    engine::Ref<engine::Picture> _uiTexture;
    engine::Ref<engine::Camera> _camera;
    std::unique_ptr<engine::RenderTexture> _renderTexture;
};
}  // namespace quivel
