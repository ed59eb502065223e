/*
 * Draws particle effects with a camera of their own into a texture that a picture on the screen
 * displays. The manager creates groups far apart, and each group owns its camera, its texture and
 * a root for its effects. StartEffect puts each effect in a holder placed like the widget it
 * belongs to, and Update keeps followed holders in step and rebuilds the texture when the screen
 * changes size. The picture belongs to the screen, so a group must detach its texture from it
 * before the texture is destroyed.
 */
#include "game/effects/ui_particle_effects.h"

#include <algorithm>

#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/ui/layout.h"
#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/global/places.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

static constexpr std::string_view SHADER_NAME = "Effect/Additive";
// UIManager must exist before a group is initialized or updated, as there is no null check.
static engine::Camera& FrontCamera() { return *UIManager::GetInstance()->frontCamera; }

// ---- groups
void UIParticleEffectGroup::Initialize(engine::Picture& uiTexture) {
    _uiTexture = uiTexture;
    auto& root = GameObject::Create("Effects", &gameObject());
    root.layer = gameObject().layer;
    root.SetLocalScale(UIManager::GetInstance()->UIManagerRoot->gameObject().LossyScale());
    _effectParentRoot = root;
    _camera = GameObject::Create("Camera", &gameObject()).AddComponent<engine::Camera>();
    _camera->orthographic = true;
    _camera->nearClipPlane = -100, _camera->farClipPlane = 100;
    // The camera draws only the group's layer, so the layer must be set on the object before
    // Initialize, and everything added to the group must take it over.
    _camera->cullingMask = 1 << gameObject().layer;
    _camera->clearFlags = engine::Camera::Clear::SolidColor;
    UpdateRenderTexture();
}
// Adds up local positions from the target to the nearest ancestor with a camera, which itself
// isn't counted. A card at (10, 0) in a panel at (100, 50) gives (110, 50). Scale and rotation of
// the ancestors are not applied, and null gives zero.
Vec3 UIParticleEffectGroup::DecideEffectLocalPosition(const GameObject* target) {
    Vec3 place(0);
    for (; target && !target->GetComponent<engine::Camera>(); target = target->Parent())
        place += target->LocalPosition();
    return place;
}
GameObject& UIParticleEffectGroup::CreateParent() {
    auto& holder = GameObject::Create("Effect", _effectParentRoot.Get());
    holder.layer = gameObject().layer;
    return holder;
}

namespace {
// Gives EffectUtility the means to load and prepare an effect. It owns the template and destroys
// it when StartEffect returns, so the template must not be used after that.
struct Services : IEffect2dServices {
    ~Services() override {
        if (original_) original_->Destroy();
    }
    GameObject* LoadTemplate(std::string_view effectName) override {
        auto const path = GetAssetTypePath(effectName, AssetLoadPathType::Effect2D, true);
        // If the layout isn't loaded, the template stays null.
        if (GameAssets::Find<engine::LayoutAsset>(path)) original_ = engine::MakeEffect(path);
        return original_.Get();
    }
    float RootScale() override { return 1; }  // the group already has the scale of the screens
    std::vector<std::string> SetUIParticleShader(GameObject& effect, std::function<void()> done) override {
        return *GameMgr::GetIns()->GetEffectMgr().SetUIParticleShader(&effect, std::move(done));
    }
    engine::Ref<GameObject> original_;
};
}  // namespace
void UIParticleEffectGroup::StartEffect(Effect2dCreateParam param, bool isEnableUpdateReposition) {
    auto* const over = param.Parent;
    if (!over) return;
    auto& holder = CreateParent();
    holder.SetLocalPosition(DecideEffectLocalPosition(over));
    holder.SetLocalRotation(over->LocalRotation());
    // The effect is created below the holder, not the widget. Only this copy of the parameters
    // changes, and over still points to the widget to follow.
    param.Parent = &holder;
    Services services;
    auto* const effect = EffectUtility::CreateEffect2D(param, services);
    // Without an effect, the empty holder must not stay behind in the group.
    if (!effect) return holder.Destroy();
    effect->SetLayer(holder.layer, true);
    // The holder carries the position, so that Update can move it without touching the effect.
    effect->SetLocalPosition(Vec3(0));
    effect->SetActive(true);
    if (isEnableUpdateReposition) _updateList.push_back({holder, *over});
}
void UIParticleEffectGroup::SetEffect(GameObject& effect) {
    // Saved before the change of parent and set again after it. The scale becomes 1, which leaves
    // only that of the group's root. These effects aren't added to the update list, so they don't
    // follow a widget.
    auto const place = effect.LocalPosition();
    auto& holder = CreateParent();
    effect.SetParent(&holder, false);
    effect.SetLocalPosition(place);
    effect.SetLocalScale(Vec3(1));
    effect.SetLayer(holder.layer, true);
}

// The camera's texture and the picture that shows it have the shape of the screen.
void UIParticleEffectGroup::UpdateRenderTexture() {
    if (!_uiTexture) return;
    auto const& front = FrontCamera();
    auto const screen = front.PixelRect();
    // Saved here so that Update rebuilds only after another change of size.
    savedScreen_ = {screen.width, screen.height};
    // The width is fixed and the height follows the shape of the screen: 1920 x 1080 gives 1080 /
    // 1920 * 1024 = 576. The limits avoid a division by zero and a texture without height.
    int const height = int(screen.height / std::max(screen.width, 1.f) * RENDER_TEXTURE_BASE_SIZE);
    // The assignment destroys the previous texture, so camera and picture must both get the new
    // one in this same call.
    _renderTexture = std::make_unique<engine::RenderTexture>("UIPG" + _uiTexture->gameObject().name,
                                                             int(RENDER_TEXTURE_BASE_SIZE), std::max(height, 1));
    // The same size of view as the front camera keeps effects at the scale of the widgets.
    _camera->orthographicSize = front.orthographicSize;
    _camera->targetTexture = *_renderTexture;
    _uiTexture->mainTexture = *_renderTexture;
    _uiTexture->shader = SHADER_NAME;
    // Converts corners of the screen to the picture's own coordinates, so its scale is taken into
    // account. Corners at (-960, 540) and (960, -540) give a size of 1920 x 1080.
    auto const corner = [&](Vec3 viewport) {
        return _uiTexture->gameObject().InverseTransformPoint(front.ViewportToWorldPoint(viewport));
    };
    auto const topLeft = corner({0, 1, 0}), bottomRight = corner({1, 0, 0});
    _uiTexture->SetSize(int(bottomRight.x - topLeft.x), int(topLeft.y - bottomRight.y));
}
void UIParticleEffectGroup::Update() {
    auto const screen = FrontCamera().PixelRect();
    if (savedScreen_ != engine::Vec2(screen.width, screen.height)) UpdateRenderTexture();
    // The first of each pair is the holder. It is hidden while its widget is hidden or once that
    // is destroyed, as it isn't a child of the widget and wouldn't follow by itself.
    for (auto const& [effect, parent] : _updateList) {
        if (!effect) continue;
        effect->SetActive(parent && parent->ActiveInHierarchy());
        if (parent) effect->SetLocalPosition(DecideEffectLocalPosition(parent.Get()));
    }
}
void UIParticleEffectGroup::OnBeforeDestroy() {
    if (_uiTexture) _uiTexture->mainTexture = nullptr;
    // Clearing the reference makes a second call do nothing, which happens when Remove is followed
    // by OnDestroy.
    _uiTexture = {};
}
void UIParticleEffectGroup::OnDestroy() { OnBeforeDestroy(); }

// ---- the manager
UIParticleEffectManager& UIParticleEffectManager::Instance() {
    static engine::Ref<UIParticleEffectManager> one;
    // The Ref becomes empty when the object is destroyed, and the next call then creates a new
    // manager.
    if (!one)
        one = GameObject::Create("UIParticleEffects", &UiHost::Get().Object()).AddComponent<UIParticleEffectManager>();
    return *one;
}
void UIParticleEffectManager::Awake() {
    if (auto* const ui = UIManager::GetInstance()) clear_ = ui->onClearScreen.Follow([this] { OnChangeScene(); });
}
UIParticleEffectGroup& UIParticleEffectManager::CreateNewGroup(engine::Picture& uiTexture) {
    auto& object = GameObject::Create("Group", &gameObject());
    object.layer = Global::LayerByName("Particle");
    // The first group is at x = 4000 and the second at 8000. Remove doesn't lower the count, so a
    // new group can't land on one that still exists.
    object.SetLocalPosition(START_POSITION + OFFSET_POSITION * float(_groupCount++));
    auto& group = object.AddComponent<UIParticleEffectGroup>();
    group.Initialize(uiTexture);
    _groupList.emplace_back(group);
    return group;
}
void UIParticleEffectManager::Remove(UIParticleEffectGroup* group) {
    // The pointer is only compared until it is found in the list, so an unknown one is never
    // dereferenced.
    auto const at = std::ranges::find_if(_groupList, [&](auto& one) { return group && one.Get() == group; });
    if (at == _groupList.end()) return;
    _groupList.erase(at);
    group->OnBeforeDestroy();
    group->gameObject().Destroy();
}
void UIParticleEffectManager::OnChangeScene() {
    // The list is emptied before the groups are destroyed, so a call back into the manager finds
    // no half-removed entries. OnDestroy of each group detaches its picture.
    for (auto const& group : std::exchange(_groupList, {}))
        if (group) group->gameObject().Destroy();
    _groupCount = 0;
}
}  // namespace quivel
