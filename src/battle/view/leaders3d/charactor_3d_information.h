// The model of a leader with depth: it stands in a set of its own, and a camera films it for the picture in his niche.
// His template fills the references; all but the animators and the picture may be missing. Each frame it gives
// materials the direction of his face, keeps parts that move by themselves where his body is, tells his effects what he
// does, and lets him step before the player during his great gesture. Bodies: charactor_3d_information.cpp.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "effect_3d_information.h"
#include "engine/render/animator.h"
#include "engine/render/scene_renderer.h"
#include "engine/ui/widget.h"
#include "post_image_effect.h"

namespace battle {
class Charactor3dInformation : public engine::Component {
public:
    using Object = engine::GameObject;
    template <class T>
    using Ref = engine::Ref<T>;

    std::vector<Ref<engine::Animator>> Animators;  // the first one tells the motion
    Ref<engine::Picture> Quad;                     // what the niche shows
    Ref<Object> Prop;                              // there during the great gesture only
    Ref<Effect3dInformation> EffectInfo;
    std::vector<Ref<engine::Material>> Materials;

    // showInFront: lets him step before the player, and back; none: he stays in his niche.
    void InitializeMesh(std::function<void(bool)> showInFront, Class3dPostImageEffect* postEffect);
    void Destroy();  // what it has made; twice does no harm

    void Start() override;
    void Update() override;  // the light in his eyes
    void LateUpdate() override;
    void OnApplicationFocus(bool focused) override;
    void Fields(engine::Binder&) override;

private:
    struct Pair {
        Ref<Object> body, own;
    };  // of his body, and of a part that moves by itself
    void PickMaterials();
    void InitializeMaterials();
    template <class F>
    void EachMaterial(F) const;
    void ShowMotion(const engine::Animator&);
    void FadeDiffusion(const engine::Animator&);
    void OrderBody(std::string_view clip);
    void TurnFace();

    std::vector<Ref<Object>> LeftEyeInfoObject, RightEyeInfoObject;
    Pair Neck, Head, Hip, PropBone;
    Ref<Object> HeadAttach, HeadCenterOffset, HeadTubeCenterOffset, HeadAttachR, HeadAttachL;
    Ref<engine::Material> EyeMaterial, FaceSkinMaterial, HairMaterial, BodyMaterial;
    Ref<Class3dPostImageEffect> _postEffect;
    std::function<void(bool)> _enableEvolve;
    std::string _characterId, _oldMotion;
};
}  // namespace battle
