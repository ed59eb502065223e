#include "screens/scenario/player/scene_effect.h"

#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/scenario/scene_files.h"
#include "game/ui/ui_manager.h"
#include "screens/scenario/player/scene_camera.h"
#include "screens/scenario/player/scene_figure.h"
#include "screens/scenario/player/scene_layers.h"

namespace quivel {
using engine::GameObject, engine::Ref, engine::Vec2, engine::Vec3;

// ---- creation
void SceneEffect::Init(Kind kind, const SceneScript::Effect& row, const SceneRules& rules) {
    kind_ = kind;
    rules_ = &rules;
    _fadeOutTime = row.fadeOutTime;
    gameObject().SetActive(false);
    SetSortingLayer(SortingLayerName::CHARACTER_BETWEEN_LAYER);
    if (kind != Kind::In3d) ApplyPlace();
    auto const path = SceneFiles::Effect(row.file, true);
    if (!engine::FindAsset<engine::LayoutAsset>(path)) return engine::LogWarning("there is no effect " + path);

    content_ = engine::MakeEffect(path, &gameObject());
    content_->SetActive(true);
    content_->SetLayer(gameObject().layer, true);
    // The effect has world units, so the screen's scale is removed.
    content_->SetLocalScale(Vec3(1) / UIBase::Ui().UIManagerRoot->gameObject().LocalScale());
    constexpr float BelowMiddle[] = {0, -80, -20, 0};  // offset by kind
    content_->SetLocalPosition({0, BelowMiddle[int(kind)], 0});
    for (auto* const part : content_->GetComponentsInChildren<engine::ParticleSystem>(true)) {
        if (part->Enabled()) renderers_.emplace_back(*part);
        if (part->loop && &part->gameObject() != content_.Get()) _loopParticleSystems.emplace_back(*part);
        // Parts in front of the characters must be rendered by the characters' camera.
        auto const& layer = part->sortingLayerName;
        if (kind == Kind::OfAll &&
            (layer == SortingLayerName::FOREGROUND_LAYER || layer == SortingLayerName::FILTER_LAYER))
            part->gameObject().layer = CameraManager::FrontLayer();
    }
    SetSortingLayer(layer_);
    SetFollowee(row.followee);
    isReady_ = false;
    _loadedAssetPaths = GameMgr::GetIns()->GetEffectMgr().SetUIParticleShader(content_.Get(), [self = Ref(this)] {
        if (self) self->OnLoadMaterials();
    });
}
void SceneEffect::OnLoadMaterials() {
    isReady_ = true;
    if (!content_) return;
    content_->SetActive(true);
    for (auto const& part : renderers_)
        if (part && part->sharedMaterial) {
            auto& own = part->OwnMaterial();
            materials_.emplace_back(own, own.MainColor().a);
        }
    SetAlpha(_isVisible ? 1 : 0);
    if (isSteady_) PlayOnlyLoopPart();
}
void SceneEffect::OnDestroy() {
    if (_loadedAssetPaths) GameAssets::RemoveGroup(*_loadedAssetPaths);
}

// ---- appearing and disappearing
void SceneEffect::SetActive(bool isActive, bool isSkip) {
    if (!isSkip) return SetCustomizedActive(isActive);
    if (!isActive) {
        fadeLeft_ = 0;
        gameObject().SetActive(false);
    } else if (IsLoop() || (rules_->IsOlder && kind_ == Kind::In3d)) {  // other effects would already be over
        SetCustomizedActive(true);
        PlayOnlyLoopPart();
    }
}
void SceneEffect::SetCustomizedActive(bool isActive) {
    if (fadeLeft_ > 0) {
        if (!isActive) return;  // already fading out
        fadeLeft_ = 0;
    } else if (gameObject().ActiveSelf() == isActive) {
        return;
    }
    if (!isActive && _isVisible && _fadeOutTime > 0) {
        fadeLeft_ = _fadeOutTime;
        return;
    }
    isSteady_ = false;
    gameObject().SetActive(isActive);
    if (isActive) SetAlpha(_isVisible ? 1 : 0);
}
void SceneEffect::SetVisible(bool isVisible) {
    if (std::exchange(_isVisible, isVisible) == isVisible) return;
    if (!isVisible && std::exchange(fadeLeft_, 0) > 0)
        gameObject().SetActive(false);
    else
        SetAlpha(isVisible ? 1 : 0);
}
void SceneEffect::SetAlpha(float alpha) {
    for (auto const& [material, own] : materials_)
        if (material) material->SetMainColor(material->MainColor().WithAlpha(own * alpha));
}
void SceneEffect::Update() {
    if (fadeLeft_ <= 0) return;
    fadeLeft_ = std::max(0.f, fadeLeft_ - engine::World::Get().clock().deltaTime);
    SetAlpha(fadeLeft_ / _fadeOutTime);
    if (fadeLeft_ == 0) gameObject().SetActive(false);
}
void SceneEffect::Stop() {
    if (!content_) return;
    auto* const all = content_->GetComponent<engine::ParticleSystem>();
    all->Stop();
    all->Clear();
}
void SceneEffect::PlayOnlyLoopPart() {
    constexpr float LOOP_PART_SIMULATE_TIME = 5, STEP = 0.05f;
    isSteady_ = true;  // also applies to materials that load later
    Stop();
    for (auto const& part : _loopParticleSystems) {
        if (!part) continue;
        part->Play(false);
        for (float time = 0; time < LOOP_PART_SIMULATE_TIME; time += STEP) part->Simulate(STEP);
    }
}

// ---- position and size
void SceneEffect::Place(const SceneCommand& command) {
    auto const read = [&command](int key, Vec2& to) {
        auto const before = to;
        to = {command.Number(key, to.x), command.Number(key + 1, to.y)};
        return to != before;
    };
    bool const isPlaced = command.Find(EffectKey::PositionX) || command.Find(EffectKey::PositionY);
    if (isPlaced) _isFollowPosition = false;
    bool const isElsewhere = read(EffectKey::PositionX, place_) || (isPlaced && !rules_->IsOlder);
    if ((rules_->IsOlder && read(EffectKey::PosOffsetX, offset_)) || isElsewhere) ApplyPlace();
}
void SceneEffect::ApplyPlace() {
    bool const isBesideSomebody = kind_ == Kind::OfCharacter || (rules_->IsOlder && kind_ == Kind::OfStill);
    Vec2 const at = isBesideSomebody  ? SceneFigure::ScenarioToLocalPoint(*rules_, place_)
                    : rules_->IsOlder ? SceneFigure::WorldToLocal(place_)
                                      : place_;
    gameObject().SetLocalPosition({at + SceneFigure::WorldToLocal(offset_), 0});
}
void SceneEffect::SetHorizontalDirection(bool isDefaultDir) {
    gameObject().SetLocalEuler({0, isDefaultDir ? 0.f : 180.f, 0});
}
void SceneEffect::SetScale(float scale) {
    scale_ = scale;
    float const size = scale_ * fit_;
    gameObject().SetLocalScale({size, size, kind_ == Kind::In3d ? size : 1});
}
void SceneEffect::FitToScreen(float backdrop) {
    // In old scenes, effects on still pictures are only fitted if a command says so.
    bool const isOfPicture = kind_ == Kind::OfStill && !rules_->IsOlder;
    float const fit = kind_ == Kind::OfAll ? backdrop : isOfPicture ? SceneFigure::StillScale() : 1;
    if (std::exchange(fit_, fit) != fit) SetScale(scale_);
}
void SceneEffect::SetSortingLayer(std::string_view name) {
    layer_ = name;
    if (!IsOfSomebody()) return;  // other effects keep the layers of their parts
    for (auto const& part : renderers_)
        if (part) part->sortingLayerName = layer_;
}

// ---- following a character
void SceneEffect::SetFollowee(const std::string& characterId) {
    followee_ = characterId == "-" ? "" : characterId;
    _isFollowPosition = _isFollowHorizontalDirection = _isFollowSortingLayer = !followee_.empty();
}
void SceneEffect::Follow(const SceneFigure* figure) {
    if (!figure) return;
    if (_isFollowPosition) {
        auto const at = figure->Standing() + Vec3(SceneFigure::WorldToLocal(offset_), 0);
        if (gameObject().LocalPosition() != at) gameObject().SetLocalPosition(at);
    }
    if (_isFollowHorizontalDirection) SetHorizontalDirection(figure->IsHorizontalDirectionDefault());
    if (_isFollowSortingLayer && layer_ != figure->SortingLayerName()) SetSortingLayer(figure->SortingLayerName());
}

// ---- commands
void SceneEffect::Execute(const SceneCommand& command, bool isSkip) {
    auto& object = gameObject();
    if (kind_ == Kind::In3d) {
        using Key = Effect3dKey;
        if (command.Find(Key::IsActive)) SetActive(command.IsTrue(Key::IsActive), isSkip);
        if (auto place = object.LocalPosition(); ReadAxes(command, Key::PositionX, place))
            object.SetLocalPosition(place);
        if (auto turn = object.LocalEuler(); ReadAxes(command, Key::RotationX, turn)) object.SetLocalEuler(turn);
        if (command.Find(Key::Scale)) SetScale(command.Number(Key::Scale, scale_));
        return;
    }
    using Key = EffectKey;
    Place(command);
    if (command.Find(Key::IsActive)) SetActive(command.IsTrue(Key::IsActive), isSkip);
    if (command.Find(Key::IsVisible)) SetVisible(command.IsTrue(Key::IsVisible));
    if (command.Find(Key::IsHorizontalDirectionDefault)) {
        SetHorizontalDirection(command.IsTrue(Key::IsHorizontalDirectionDefault));
        _isFollowHorizontalDirection = false;
    }
    if (command.Find(Key::Scale)) SetScale(SceneFigure::ScaleIn(command, *rules_, scale_));
    auto const follow = [&] {
        if (command.Find(Key::FolloweeCharacterId)) SetFollowee(command.Text(Key::FolloweeCharacterId));
    };
    if (rules_->IsOlder) follow();  // in old scenes, an explicit layer overrides the followed one
    if (command.Find(Key::SortingLayerIndex)) {
        SetSortingLayer(SortingLayerName::GetCharacterLayer(int(command.Number(Key::SortingLayerIndex, 1))));
        _isFollowSortingLayer = false;
    }
    if (!rules_->IsOlder) follow();
}

// ---- all effects of a scene
void SceneEffects::Clear() {
    Each([](SceneEffect& effect) { effect.gameObject().Destroy(); });
    all_.clear();
}
SceneEffect* SceneEffects::Of(const SceneCommand& command, const SceneScript& scene, const Roots& roots) {
    bool const isIn3d = command.type == SceneCommand::Effect3d, isOfAll = command.Text(EffectKey::Type) == "0";
    auto const& table = isIn3d ? scene.effects3d : isOfAll ? scene.effects : scene.characterEffects;
    auto const row = table.find(command.Text(isIn3d ? Effect3dKey::DefineId : EffectKey::DefineId));
    if (row == table.end()) return nullptr;
    auto& effect = all_[{&table, row->first}];
    if (!effect) {
        using Kind = SceneEffect::Kind;
        auto& root = isIn3d ? roots.in3d : isOfAll ? roots.ofAll : roots.ofCharacters;
        auto& object = GameObject::Create(row->first, &root);
        object.layer = root.layer;
        effect = object.AddComponent<SceneEffect>();
        effect->Init(isIn3d                                    ? Kind::In3d
                     : isOfAll                                 ? Kind::OfAll
                     : row->second.file.starts_with("scn_st_") ? Kind::OfStill
                                                               : Kind::OfCharacter,
                     row->second, scene.Rules());
    }
    return effect.Get();
}
}  // namespace quivel
