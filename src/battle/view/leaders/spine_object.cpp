#include "spine_object.h"

#include "battle/view/table/edge_of_screen.h"
#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"

namespace battle {
using engine::Ease, engine::Vec2, engine::Vec3;

namespace {
// Where a figure is visible, in the card's coordinates. The front of its theatre box covers the figure's lower end.
constexpr engine::Rect ABOVE_BOX{-900, -200, 1800, 1500}, OUTSIDE{-4000, -3000, 8000, 6000};
constexpr Vec3 PLACE_AT_REST{0, -8, 0};
constexpr engine::Color IN_BOX{0.97f, 0.94f, 0.95f, 1}, IN_EVENING{0.84f, 0.9f, 1, 1},
    IN_LIGHT;  // in their boxes, leaders don't outshine the followers
Vec3 SizeAtRest(bool isPair) {
    float const size = isPair ? 1.9f : 2.4f;  // two figures need more room
    return {size, size, 1};
}
// While a card evolves, its leader stands in a corner beside it and leans towards it. Leaders leave their theatre boxes
// for that, so the place and the size are measured on the table.
constexpr Vec3 SPINE_EVOLVE_ROTATION{-17, 0, 9};
Vec3 PlaceInCorner() {
    static constexpr float halfHeight = 540;                // of the screen, in units of the table
    static constexpr float fromEdge = 255, farthest = 760;  // farthest: in wide windows
    Vec2 const screen = engine::ScreenSize();
    float const x = std::min(halfHeight * screen.x / std::max(screen.y, 1.0f) - fromEdge, farthest);
    return {x, -385, -24};
}
constexpr float SIZE_IN_CORNER = 2.7f, PAIR_EVOLVE_SCALE = 2;  // a pair stays where it is
void GoToCorner(engine::GameObject& figure, const engine::GameObject& box, float time) {
    float const size = SIZE_IN_CORNER / box.LossyScale().y;
    engine::tween::MoveTo(figure,
                          {.vector = box.InverseTransformPoint(PlaceInCorner()), .time = time, .isLocal = true});
    engine::tween::ScaleTo(figure, {.vector = Vec3(size, size, 1), .time = time});
}
constexpr int ABOVE_THE_LIGHT = 166;            // depth of the panel
constexpr int BACK_DEPTH = 2, FRONT_DEPTH = 3;  // behind the box's front
}  // namespace

void SpineObject::LoadAndSet(int skinId, Object& wrapObject, Look look) {
    Clear();
    look_ = look;
    wrap_ = wrapObject;
    auto const path =
        quivel::GetAssetTypePath(std::to_string(skinId), quivel::AssetLoadPathType::ClassCharaSpine, true);
    if (!engine::FindAsset<engine::LayoutAsset>(path)) return engine::LogWarning("there is no figure " + path);
    auto& all = engine::MakeTemplate(path);
    Object* chosen = &all;
    if (look.isHighRank) {
        chosen = all.Find(look.isBack ? "back" : "front");
        if (!chosen) return all.Destroy();
    }
    chosen->SetParent(&wrapObject);
    if (chosen != &all) all.Destroy();
    chosen->SetLocalPosition(PLACE_AT_REST);
    chosen->SetLocalEuler(Vec3(0));
    chosen->SetLocalScale(SizeAtRest(look.isHighRank));
    chosen->SetLayer(wrapObject.layer, true);
    chosen->SetActive(true);
    _spineObject = chosen;
    _skeletonAnimator = chosen->GetComponentInChildren<engine::Skeleton>(true);
    _animator = chosen->GetComponentInChildren<engine::Animator>(true);
    if (!_skeletonAnimator) return;
    _skeletonAnimator->isMirrored = look.isMirrored;
    _skeletonAnimator->windowSpace = wrapObject;
    SetDefaultLayer();
}

void SpineObject::Clear() {
    if (_spineObject) _spineObject->Destroy();
    _spineObject = {}, _skeletonAnimator = {}, _animator = {};
}

bool SpineObject::WaitChangeFace(std::string_view face) {
    return _skeletonAnimator && _skeletonAnimator->SetSkin(face);
}

void SpineObject::SetAnimationEnable(bool isAnimation, bool previous, bool isEvolveSkin, bool isEvolved) {
    if (!_animator) return;
    if (isEvolveSkin) {
        if (isAnimation != previous) _animator->Play(isEvolved ? "z_idle" : "idle", 0, 0);
        _animator->speed = isAnimation;
        return;
    }
    _animator->SetEnabled(false);  // restarts the animation
    _animator->SetEnabled(isAnimation);
    if (isAnimation || !_skeletonAnimator) return;
    WaitChangeFace("skin_01");
    _skeletonAnimator->Rest();
}

void SpineObject::OutFrame() {
    if (!_skeletonAnimator) return;
    // also for skins that stay, because their motion "extra" reaches over the frame
    _skeletonAnimator->window = OUTSIDE;
    _skeletonAnimator->color = IN_LIGHT;
    auto& panel = _spineObject->NeedComponent<engine::Panel>();
    panel.depth = ABOVE_THE_LIGHT + (look_.isBack ? BACK_DEPTH : FRONT_DEPTH);
    panel.SetEnabled(true);
    if (look_.isNoEvolveShift || (look_.isHighRank && !look_.isPlayer)) return;
    using namespace engine::tween;
    Stop(*_spineObject);  // it may still return from the last evolution
    if (look_.isHighRank) {
        ScaleTo(*_spineObject, {.vector = {PAIR_EVOLVE_SCALE, PAIR_EVOLVE_SCALE, 1}, .time = 0.3f});
    } else {
        GoToCorner(*_spineObject, *wrap_, 0.3f);
        _skeletonAnimator->isMirrored = true;  // looks at the card
        _spineObject->NeedComponent<LaidInWindow>().lay = [leader = engine::Ref(*_spineObject), box = wrap_] {
            Stop(*leader, engine::TweenKind::Move), Stop(*leader, engine::TweenKind::Scale);
            if (box) GoToCorner(*leader, *box, 0);
        };
    }
    RotateTo(*_spineObject, {.vector = SPINE_EVOLVE_ROTATION, .time = 0.3f, .isLocal = true});
}

void SpineObject::StartReturn() {
    if (!_spineObject || look_.isNoEvolveShift) return;
    using namespace engine::tween;
    Vec3 const size = SizeAtRest(look_.isHighRank);
    if (look_.isHighRank) {
        ScaleTo(*_spineObject, {.vector = size, .time = 0.24f, .ease = Ease::InExpo});
        RotateTo(*_spineObject, {.vector = Vec3(0), .time = 0.24f, .ease = Ease::InExpo, .isLocal = true});
        return;
    }
    _spineObject->NeedComponent<LaidInWindow>().lay = nullptr;
    // The leader stays beside the evolved card as long as possible, and then rises in the box.
    static constexpr float stays = 0.3f, rises = 0.15f;
    static constexpr Vec3 belowBox = PLACE_AT_REST - Vec3(0, 500, 0);
    auto const rise = [leader = engine::Ref(*_spineObject), figure = _skeletonAnimator, size,
                       isMirrored = look_.isMirrored] {
        if (!leader) return;
        if (figure) figure->isMirrored = isMirrored;
        leader->SetLocalScale(size);
        leader->SetLocalEuler(Vec3(0));
        MoveTo(*leader, {.vector = PLACE_AT_REST, .time = rises, .isLocal = true});
    };
    MoveTo(*_spineObject, {.vector = belowBox, .time = 0, .delay = stays, .isLocal = true, .onComplete = rise});
}

void SpineObject::SetDefaultLayer() {
    if (!_skeletonAnimator) return;
    _skeletonAnimator->window = ABOVE_BOX;
    _skeletonAnimator->color = look_.isSecond ? IN_EVENING : IN_BOX;
    if (auto* panel = _spineObject->GetComponent<engine::Panel>()) panel->SetEnabled(false);
    _skeletonAnimator->depth = look_.isBack ? BACK_DEPTH : FRONT_DEPTH;
}
}  // namespace battle
