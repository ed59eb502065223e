// 3D leaders. The model stands in a separate scene, and a camera films it for the leader's place. During the motion
// "extra", the player's leader leaves the table and is shown in front of everything.
#include "battle/show/battle_manager_base.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/table/edge_of_screen.h"
#include "charactor_3d_information.h"
#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/render/camera.h"
#include "engine/render/figure.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/decks/class_chara_prm.h"
#include "masterdata/class_character.h"

namespace battle {
using engine::Camera, engine::GameObject, engine::Routine, engine::Vec3;
using quivel::AssetLoadPathType, quivel::ClassCharaPrm;

namespace {
constexpr int MODEL_LAYER = 0;  // no camera of the screen shows this layer
constexpr int FILM_SIZE = 2048;
constexpr float SIZE_IN_BOX = 2.12f;
constexpr Vec3 ENEMY_SET{-10, 0, 0};  // far enough away that neither camera shows the other leader
constexpr std::string_view IDLE_NAME = "Base Layer.idle";

// A model lives from Load, the last step of CreateLoadResouceVfx, until Clear, which runs on
// ClearResourceObject, in the destructor and at the start of another Load. In between, _charaInfo
// tells whether there is a model: while it is empty, motions and faces do nothing and messages
// take the base class's position.
class Class3dCharacter final : public ClassCharacterBase {
    using Self = std::weak_ptr<Class3dCharacter*>;  // lets routines and effects check whether the leader still exists

public:
    using ClassCharacterBase::ClassCharacterBase;
    ~Class3dCharacter() override { Clear(); }

    // The steps hold a weak handle instead of this, because the leader may be deleted while the
    // model's files are still loading; a step that comes too late then does nothing. Without a
    // character the labels are still made.
    Vfx CreateLoadResouceVfx() override {
        Sequence all = InstantVfx::Create([self = Self(alive_)] {
            if (auto const leader = self.lock()) (*leader)->MakeLabels();
        });
        auto const* chara = Chara();
        if (!chara) return all;  // no model is shown
        std::string const model = std::to_string(chara->skin_id);
        all.Add(MakeVfx<WaitLoadResourceVfx>(
            WaitLoadResourceVfx::Paths{quivel::GetAssetTypePath(model, AssetLoadPathType::ClassChara3D, false)}));
        all.Add(InstantVfx::Create(
            [self = Self(alive_), model = quivel::GetAssetTypePath(model, AssetLoadPathType::ClassChara3D, true)] {
                if (auto const leader = self.lock()) (*leader)->ShowBoxOf("ketz"), (*leader)->Load(model);
            }));
        return all;
    }
    void ClearResourceObject() override { Clear(); }

    // ---- animations; an animator returns to "idle" before it plays another one
    MotionType GetMotion() const override { return _currentMotion; }
    // Damage interrupts whatever an animator is doing and starts no effects. Other motions start
    // at once in an animator that stands in idle; a busy one is first sent back to idle by
    // WaitMotionEnd. The call is dropped while the battle recovers, while animation is off and
    // before a model is loaded.
    void PlayMotion(MotionType motion) override {
        if (BattleManagerBase::IsRecovering() || !_isAnimation || !_charaInfo) return;
        _currentMotion = motion;
        for (auto const& animator : _charaInfo->Animators) {
            if (!animator) continue;
            if (motion == MotionType::damage)
                Trigger(*animator, motion);
            else if (animator->CurrentState().IsName(IDLE_NAME))
                TriggerWithEffects(*animator, motion);
            else
                BattleCoroutine::StartCoroutine(WaitMotionEnd(alive_, *animator, motion));
        }
    }
    void ResetMotion() override {
        _currentMotion = MotionType::idle;
        EachAnimator(
            [](engine::Animator& a) { a.ResetTrigger(engine::Animator::Idle), a.SetTrigger(engine::Animator::Idle); });
    }
    bool IsAnimationEnable() const override { return _isAnimation; }
    // The flag must be stored first, since PlayMotion returns early while it is false. Switching
    // off jumps to the first frame of idle and then sets the speed to 0 (false as a number), which
    // freezes that pose; switching on sets it to 1.
    void SetAnimationEnable(bool enable) override {
        _isAnimation = enable;
        if (enable)
            PlayMotion(MotionType::idle);
        else
            EachAnimator([](engine::Animator& a) { a.Play(engine::Animator::Idle, 0, 0); });
        EachAnimator([enable](engine::Animator& a) { a.speed = enable; });
        ShowCalmFace();
    }

    // Applies while the big figure is shown in front of the table. Both parts of the offset are
    // scaled by the height, so the distance doesn't depend on the screen's width: at a height of
    // 1080 it is (-540, -54) pixels from the mouth.
    engine::Vec2 MessagePosition() const override {
        auto const* const figure = isBesideCard_ ? GreatFigure() : nullptr;
        if (!figure || !_evoCamera) return ClassCharacterBase::MessagePosition();
        static constexpr engine::Vec2 besideWings{-0.5f, -0.05f};  // from the mouth, in parts of the screen's height
        engine::Vec2 const mouth(_evoCamera->WorldToScreenPoint(figure->BonePosition("mouth")));
        return mouth + besideWings * engine::ScreenSize().y;
    }
    void ShowCalmFace() override {
        EachAnimator([this](engine::Animator& a) {
            if (auto* figure = a.gameObject().GetComponent<engine::Skeleton>()) figure->calmFace = CalmFace();
        });
    }

private:
    template <class F>
    void EachAnimator(F f) const {
        if (!_charaInfo) return;
        for (auto const& animator : _charaInfo->Animators)
            if (animator) f(*animator);
    }
    // An idle trigger that is still pending would pull the animator out of the new motion again,
    // so it is cleared first.
    static void Trigger(engine::Animator& animator, MotionType motion) {
        animator.ResetTrigger(engine::Animator::Idle);
        animator.SetTrigger(ClassCharaPrm::NameOf(motion));
    }
    // PlayMotion comes here once per animator, so a model with two idle animators starts its
    // effects twice. The play counter in EffectData lets the later start replace the earlier one.
    void TriggerWithEffects(engine::Animator& animator, MotionType motion) const {
        Trigger(animator, motion);
        if (_effectInfo) _effectInfo->PlayEffect(motion);
    }
    // Static, with a weak handle and a Ref as parameters, because the leader or its model may be
    // gone after the wait. Both are checked again before the motion starts.
    static Routine WaitMotionEnd(Self self, engine::Ref<engine::Animator> animator, MotionType motion) {
        animator->SetTrigger(engine::Animator::Idle);
        if (auto const leader = self.lock()) (*leader)->_currentMotion = MotionType::idle;
        co_await engine::Seconds(0.1f);
        if (auto const leader = self.lock(); leader && animator) (*leader)->TriggerWithEffects(*animator, motion);
    }

    // ---- the separate scene
    void Load(const std::string& model) {
        // Removes the previous model first, so loading twice doesn't leave two scenes behind. If
        // the place in the card or the model is missing, the leader stays without a model.
        Clear();
        auto* const card = GameObject();
        auto* const place = card ? card->Find("CardObj/Class/SpineRoot") : nullptr;
        if (!place) return;
        if (!engine::FindAsset<engine::LayoutAsset>(model)) return engine::LogWarning("there is no model " + model);
        _root = GameObject::Create(isPlayer_ ? "Player3DChara" : "Enemy3DChara");
        film_ = std::make_unique<engine::RenderTexture>(_root->name, FILM_SIZE, FILM_SIZE);
        _norCamera = NewCamera("Player3DCamera", {0, 0.09718f, -3.338f}, 33);
        _norCamera->targetTexture = *film_;
        Class3dPostImageEffect* postEffect = nullptr;
        if (isPlayer_) {
            _evoCamera = NewCamera("Evo3DCamera", {0, 0.12f, 0}, 21);
            // The width is given in parts of the screen's height: 1920 x 1080 gives 1920 / 1080 =
            // 1.78. The lower limit of 1 avoids a division by zero when the window has no height.
            // It is applied here once and handed to LaidInWindow for later.
            auto const fit = [camera = engine::Ref(*_evoCamera)] {
                auto const screen = engine::ScreenSize();
                camera->rect = {0, 0, screen.x / std::max(screen.y, 1.0f), 1};
            };
            fit();
            _evoCamera->gameObject().AddComponent<LaidInWindow>().lay = fit;
            _evoCamera->depth = 30;
            postEffect = &_evoCamera->gameObject().AddComponent<Class3dPostImageEffect>();
            // Stays off until EnableEvolve switches it on; until then the leader is seen through
            // the film on the table.
            _evoCamera->gameObject().SetActive(false);
        }
        auto& made = engine::MakeTemplate(model);
        made.SetParent(_root.Get(), false);
        made.SetLayer(MODEL_LAYER, true);
        made.SetActive(true);
        _effectInfo = made.GetComponent<Effect3dInformation>();
        _charaInfo = made.GetComponent<Charactor3dInformation>();
        if (!_charaInfo) return;
        std::function<void(bool)> showInFront;
        if (isPlayer_) showInFront = [this](bool enable) { EnableEvolve(enable); };
        _charaInfo->InitializeMesh(std::move(showInFront), postEffect);
        if (auto const& quad = _charaInfo->Quad) {
            // The picture moves from the model to the card and takes the layer of its new place.
            // On MODEL_LAYER the cameras of the screen wouldn't show it.
            auto& object = quad->gameObject();
            object.SetParent(place, false);
            object.SetLayer(place->layer, true);
            // The template's offset grows with the picture, so 0.5 becomes 1.06.
            object.SetLocalPosition(SIZE_IN_BOX * object.LocalPosition());
            object.SetLocalScale({isPlayer_ ? SIZE_IN_BOX : -SIZE_IN_BOX, SIZE_IN_BOX, 1});  // looks at the stage
            quad->mainTexture = *film_;
        }
        // Camera and model both hang under the root and move together, so the filmed picture
        // doesn't change. The quad has already left the root and stays on the card.
        if (!isPlayer_) _root->SetLocalPosition(ENEMY_SET);
        // Brings the new animators in line with the stored flag, which may have been set before
        // the model was there.
        SetAnimationEnable(_isAnimation);
    }
    Camera* NewCamera(const char* name, Vec3 at, float fieldOfView) const {
        auto& object = GameObject::Create(name, _root.Get());
        object.SetLocalPosition(at);
        object.SetLocalEuler({2.5f, 0, 0});
        auto& camera = object.AddComponent<Camera>();
        camera.nearClipPlane = 1, camera.farClipPlane = 40, camera.fieldOfView = fieldOfView;
        // The mask has one bit per layer: layer 0 gives 1 << 0 = 1. Load therefore has to put the
        // whole model on that layer.
        camera.cullingMask = 1 << MODEL_LAYER;
        return &camera;
    }
    // The search includes inactive objects, because the prop is hidden outside the motion "extra".
    engine::Skeleton* GreatFigure() const {  // some models have none in front of the table
        return _charaInfo && _charaInfo->Prop ? _charaInfo->Prop->GetComponentInChildren<engine::Skeleton>(true)
                                              : nullptr;
    }
    // Swaps the two views, so the leader isn't seen on the table and in front of it at once.
    // isBesideCard_ becomes true only if there is a big figure, as MessagePosition needs its
    // mouth.
    void EnableEvolve(bool enable) {
        if (_charaInfo && _charaInfo->Quad) _charaInfo->Quad->gameObject().SetActive(!enable);
        if (_evoCamera) _evoCamera->gameObject().SetActive(enable);
        isBesideCard_ = enable && GreatFigure();
    }
    // Effects and model clean up while their objects still exist; the root goes after them. The
    // film is released last, after the camera that draws into it. With nothing loaded the checks
    // skip everything, so repeated calls do no harm.
    void Clear() {
        if (_effectInfo) _effectInfo->DestroyEffect();
        if (_charaInfo) _charaInfo->Destroy();
        if (_root) _root->Destroy();
        _effectInfo = {}, _charaInfo = {}, _root = {}, _norCamera = {}, _evoCamera = {};
        film_.reset();
    }

    engine::Ref<Camera> _norCamera, _evoCamera;  // for the table; for the whole screen, only on the player's side
    engine::Ref<Object> _root;
    engine::Ref<Charactor3dInformation> _charaInfo;
    engine::Ref<Effect3dInformation> _effectInfo;
    std::unique_ptr<engine::RenderTexture> film_;
    MotionType _currentMotion = MotionType::idle;
    bool _isAnimation = false;
    // The one lasting strong owner: when the leader is destroyed, lock() on the weak copies
    // returns null. As the last member it is destroyed before the others.
    std::shared_ptr<Class3dCharacter*> alive_ = std::make_shared<Class3dCharacter*>(this);
};
}  // namespace

std::unique_ptr<ClassCharacterBase> Make3dCharacter(bool isPlayer) {
    return std::make_unique<Class3dCharacter>(isPlayer);
}
}  // namespace battle
