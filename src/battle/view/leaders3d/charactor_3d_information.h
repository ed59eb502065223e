// The 3D model of a leader. It stands in a separate scene, and a camera films it for the picture in the leader's place.
// The template sets the references; only the animators and the picture are required. Each frame it updates materials,
// keeps loose parts at the body, and tells the effects which animation plays.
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

    std::vector<Ref<engine::Animator>> Animators;  // the first one decides about the current motion
    Ref<engine::Picture> Quad;                     // the picture on the table
    Ref<Object> Prop;                              // only visible during the motion "extra"
    Ref<Effect3dInformation> EffectInfo;
    std::vector<Ref<engine::Material>> Materials;

    // showInFront: shows the leader in front of the table, or back on the table. Without it the leader always stays
    // there.
    void InitializeMesh(std::function<void(bool)> showInFront, Class3dPostImageEffect* postEffect);
    void Destroy();  // deletes what InitializeMesh has made; safe to call twice

    void Start() override;
    void Update() override;  // updates the light in the eyes
    void LateUpdate() override;
    void OnApplicationFocus(bool focused) override;
    void Fields(engine::Binder&) override;

private:
    struct Pair {  // a part of the body, and the loose part that follows it
        Ref<Object> body, own;
    };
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
