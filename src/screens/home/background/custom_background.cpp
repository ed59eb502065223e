#include "screens/home/background/custom_background.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/render/particles.h"
#include "game/effects/effect_mgr.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "masterdata/master.h"

namespace quivel {
static constexpr float Narrowest = 0.5625f, Widest = 0.46153846f;  // height / width; limits of the table's positions

static std::string PathOf(const std::string& id, bool isFetch) {
    return GetAssetTypePath(id, AssetLoadPathType::MyPageBackGround, isFetch);
}
static std::string FigureOf(const std::string& id) { return "spine_mypage_" + id; }
static std::string FrontEffectOf(const std::string& id) { return "scn_bg_mypage_" + id + "_1"; }
static std::string BackEffectOf(const std::string& id) { return "scn_bg_mypage_" + id + "_2"; }

void MyPageCustomBGControl::Load(const std::string& id, bool isDisplaySoon, MyPageCustomBGChache& cache,
                                 std::function<void()> onLoadFinish) {
    id_ = id;
    _customBGTexture->alpha = 0;
    _isFadeOut = !isDisplaySoon;
    auto const* const row = Master::Current()->MyPageCustomBGMaster.Find(id);
    if (!row) {
        engine::LogWarning("there is no background " + id);
        if (onLoadFinish) onLoadFinish();
        return;
    }
    auto names = SkelvaDisplay::GetLoadPath(FigureOf(id), false);
    names.push_back(PathOf(id, false));
    for (auto const& effect : {FrontEffectOf(id), BackEffectOf(id)})
        names.push_back(GetAssetTypePath(effect, AssetLoadPathType::Effect2D, false));
    files_.Load(std::move(names), [self = engine::Ref(*this), row, done = std::move(onLoadFinish)] {
        if (self) {
            self->Build(*row);
            if (self->_isFadeOut)
                self->SetEnable(false);
            else  // the player may have returned to home in the meantime
                self->Show(std::move(self->_onFadeFinish));
        }
        if (done) done();
    });
    cache.Add(id, files_);
}
void MyPageCustomBGControl::Build(const MyPageCustomBGMasterData& row) {
    _bg->mainTexture = GameAssets::Load<engine::Texture>(PathOf(row.Id, true));
    // Adjusts the camera to home's scale, so that it always sees the same part of the scene.
    float const unit = _root->LossyScale().y;
    _customBGCamera->orthographicSize = float(_bg->height) / 2 * unit;
    _customBGCamera->nearClipPlane = unit, _customBGCamera->farClipPlane = 2000 * unit;
    _spineDisplay->Initialize(FigureOf(row.Id), *_customBGTexture, *_customBGCamera);
    AddEffects(row);
    screen_ = {};
    UpdateUITextureSize();
}
void MyPageCustomBGControl::AddEffects(const MyPageCustomBGMasterData& row) {
    std::vector<engine::Ref<engine::GameObject>> effects;
    auto const add = [&](const std::string& name, bool isAttachedToCharacter) {
        auto const path = GetAssetTypePath(name, AssetLoadPathType::Effect2D, true);
        if (!GameAssets::Find<engine::LayoutAsset>(path)) return engine::LogWarning("there is no effect " + path);
        auto& effect = engine::MakeEffect(path, isAttachedToCharacter ? place_.Get() : _bg->gameObject().Parent());
        effect.SetLayer(_root->layer, true);
        effects.emplace_back(effect);
    };
    add(FrontEffectOf(row.Id), row.IsFrontEffectAttachCharacter);
    add(BackEffectOf(row.Id), row.IsBackEffectAttachCharacter);
    materials_ = GameMgr::GetIns()->GetEffectMgr().SetUIParticleShader(effects, [effects] {
        for (auto const& effect : effects)
            if (effect) effect->SetActive(true);
    });
}
void MyPageCustomBGControl::OnDestroy() {
    if (materials_) GameAssets::RemoveGroup(*materials_);
}

// The table has a position of the figure for narrow and for wide screens. In between, it is interpolated.
void MyPageCustomBGControl::UpdateUITextureSize() {
    if (screen_ == engine::ScreenSize()) return;
    screen_ = engine::ScreenSize();
    auto const* const row = Master::Current()->MyPageCustomBGMaster.Find(id_);
    if (!row) return;
    float const ratio = screen_.y / std::max(screen_.x, 1.0f),
                t = std::max(0.0f, (Narrowest - ratio) / (Narrowest - Widest));
    auto const between = [t](float a, float b) { return a + (b - a) * t; };
    float const scale = between(row->Scale, row->Scale2);
    place_->SetLocalPosition(
        {between(row->Position[0], row->Position2[0]), between(row->Position[1], row->Position2[1]), 0});
    place_->SetLocalScale({scale, scale, 1});
}

// ---- appearing and disappearing

void MyPageCustomBGControl::SetEnable(bool isEnabled) { _root->SetActive(isEnabled); }
void MyPageCustomBGControl::Show(std::function<void()> onFadeFinish) {
    SetEnable(true);
    _fadeOutTimer = FADE_TIME;
    _customBGTexture->alpha = 0;
    _isFadeOut = false;
    _onFadeFinish = std::move(onFadeFinish);
}
void MyPageCustomBGControl::FadeOut() {
    _fadeOutTimer = FADE_TIME;
    _isFadeOut = true;
}
void MyPageCustomBGControl::FadeOutDestroy() {
    constexpr engine::Vec3 FADE_DESTROY_OFFSET{6000, 0, 0};  // outside the view of the next background's camera
    if (!std::exchange(_isFadeOutDestroy, true)) _root->SetLocalPosition(_root->LocalPosition() + FADE_DESTROY_OFFSET);
    FadeOut();
}
void MyPageCustomBGControl::Update() {
    UpdateUITextureSize();
    if (_fadeOutTimer <= 0 || (files_.IsLoading() && !_isFadeOutDestroy)) return;
    _fadeOutTimer = std::max(0.0f, _fadeOutTimer - engine::World::Get().clock().deltaTime);
    float const part = _fadeOutTimer / FADE_TIME;
    _customBGTexture->alpha = _isFadeOut ? part : 1 - part;
    if (_fadeOutTimer > 0) return;
    if (_isFadeOut) SetEnable(false);
    if (auto const finish = std::exchange(_onFadeFinish, {})) finish();
    if (_isFadeOutDestroy) gameObject().Destroy();
}
void MyPageCustomBGControl::Fields(engine::Binder& b) {
    b("root", _root), b("place", place_), b("bg", _bg), b("customBGTexture", _customBGTexture);
    b("customBGCamera", _customBGCamera), b("spineDisplay", _spineDisplay);
}
}  // namespace quivel
