/*
 * Shows a figure by cloning its template under this object and directing a camera into a texture
 * that a picture displays. Initialize replaces the figure and then calls Film, which creates the
 * texture once and connects it to both sides. StartMotion passes a trigger to the animators of the
 * current figure. OnDestroy disconnects the camera and the picture.
 */
#include "game/widgets/skelva_display.h"

#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/render/animator.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel {
std::vector<std::string> SkelvaDisplay::GetLoadPath(std::string_view name, bool isFetch) {
    return {GetAssetTypePath(name, AssetLoadPathType::UISpine, isFetch)};
}

void SkelvaDisplay::Film(engine::Picture& texture, engine::Camera& camera) {
    _uiTexture = texture, _camera = camera;
    if (!_renderTexture) {
        int const width = _renderTextureMobileSize;
        // Keeps the texture for later figures, so changed size settings have no effect once it
        // exists. A width of 1024 with the aspect fix gives a height of 576.
        _renderTexture = std::make_unique<engine::RenderTexture>(
            "SkelvaDisplay " + gameObject().name, width, _isEnableAspectFix ? int(float(width) * ASPECT_RATIO) : width);
    }
    camera.targetTexture = *_renderTexture;
    texture.mainTexture = *_renderTexture;
}
void SkelvaDisplay::Initialize(std::string_view name, engine::Picture& texture, engine::Camera& camera) {
    if (_skelvaObject) _skelvaObject->Destroy();
    _skelvaObject = nullptr;
    auto const path = GetLoadPath(name, true)[0];
    if (GameAssets::Find<engine::LayoutAsset>(path)) {
        auto& figure = engine::MakeTemplate(path, &gameObject());
        figure.SetLocalPosition(engine::Vec3(0));
        figure.SetLocalScale(engine::Vec3(1));
        figure.SetLayer(gameObject().layer, true);
        figure.SetActive(true);
        _skelvaObject = figure;
    } else {
        // Film still runs after this, but Figure returns null and StartMotion does nothing.
        engine::LogWarning("there is no figure " + path);
    }
    Film(texture, camera);
}
void SkelvaDisplay::StartMotion(std::string_view motionName) {
    if (!_skelvaObject) return;
    for (auto* const part : _skelvaObject->GetComponentsInChildren<engine::Animator>(true))
        part->SetTrigger(std::string(motionName));
}
// The texture is destroyed with this component, so the camera and the picture must let go of it
// first.
void SkelvaDisplay::OnDestroy() {
    if (_camera) _camera->targetTexture = nullptr;
    if (_uiTexture) _uiTexture->mainTexture = nullptr;
}
void SkelvaDisplay::Fields(engine::Binder& b) {
    b("isAspectFixed", _isEnableAspectFix), b("filmWidth", _renderTextureMobileSize);
}
}  // namespace quivel
