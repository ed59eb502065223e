// Shows particles between the widgets of a screen. A separate camera draws them into a texture, and a picture of the
// screen shows it. So other widgets can be above or below it. Each effect is at the position of its parent:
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
    // The effect's layout must be loaded.
    void StartEffect(Effect2dCreateParam param, bool isEnableUpdateReposition);
    void SetEffect(engine::GameObject& effect);  // an effect that other code has created
    void OnBeforeDestroy();                      // the picture must no longer use the texture
    static engine::Vec3 DecideEffectLocalPosition(const engine::GameObject* target);  // in the view of its camera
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
    // far apart, so that no camera sees two groups
    static constexpr engine::Vec3 START_POSITION{4000, 0, 0}, OFFSET_POSITION{4000, 0, 0};
    static UIParticleEffectManager& Instance();
    UIParticleEffectGroup& CreateNewGroup(engine::Picture& uiTexture);
    void Remove(UIParticleEffectGroup*);  // null and destroyed groups are ignored
    void OnChangeScene();                 // removes all groups

    void Awake() override;

private:
    std::vector<engine::Ref<UIParticleEffectGroup>> _groupList;
    engine::Event<void()>::Token clear_;
    int _groupCount = 0;  // since the last change of screens
};
}  // namespace quivel
