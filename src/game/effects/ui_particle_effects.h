// Particles among the widgets of a screen. A camera of their own films them, and a picture of the screen shows the film,
// so that it lies above and below other widgets as any picture does. Each effect stands over the object it belongs to.
//     auto& group = UIParticleEffectManager::Instance().CreateNewGroup(*picture);
//     group.StartEffect({.Parent = &card, .EffectName = "gch_result_skin_1", .UnloadAssetList = &groups_}, true);
#pragma once
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "engine/render/camera.h"
#include "masterdata/effect_helpers.h"

namespace engine {
class Picture;
}

namespace quivel {
class UIParticleEffectGroup : public engine::Component {
public:
    static constexpr float RENDER_TEXTURE_BASE_SIZE = 1024;
    void Initialize(engine::Picture& uiTexture);
    // The effect's layout has to be loaded.
    void StartEffect(Effect2dCreateParam param, bool isEnableUpdateReposition);
    void SetEffect(engine::GameObject& effect);  // made elsewhere
    void OnBeforeDestroy();                      // the picture goes on without the film
    static engine::Vec3 DecideEffectLocalPosition(const engine::GameObject* target);  // within its camera's view
    const engine::RenderTexture* Film() const { return _renderTexture.get(); }

    void Update() override;
    void OnDestroy() override;

private:
    engine::GameObject& CreateParent();
    void UpdateRenderTexture();
    struct AutoUpdateInfo {
        engine::Ref<engine::GameObject> Effect, Parent;
    };
    engine::Ref<engine::Camera> _camera;
    engine::Ref<engine::GameObject> _effectParentRoot;
    engine::Ref<engine::Picture> _uiTexture;
    std::unique_ptr<engine::RenderTexture> _renderTexture;
    std::vector<AutoUpdateInfo> _updateList;
    engine::Vec2 savedScreen_{0};
};

class UIParticleEffectManager : public engine::Component {
public:
    static constexpr engine::Vec3 START_POSITION{4000, 0, 0}, OFFSET_POSITION{4000, 0, 0};  // no camera sees two groups
    static UIParticleEffectManager& Instance();
    UIParticleEffectGroup& CreateNewGroup(engine::Picture& uiTexture);
    void Remove(UIParticleEffectGroup*);  // none, or one that has gone: nothing happens
    void OnChangeScene();                 // all go

    void Awake() override;

private:
    std::vector<engine::Ref<UIParticleEffectGroup>> _groupList;
    engine::Event<void()>::Token clear_;
    int _groupCount = 0;  // since the last change of screens
};
}  // namespace quivel
