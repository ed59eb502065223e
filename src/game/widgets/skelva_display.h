// Shows a jointed figure in a picture. A separate camera draws it into a texture, so that it can fade as a whole.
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
    // Returns the files of a figure. The caller must load them first.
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
