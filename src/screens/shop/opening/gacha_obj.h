// The set on which card packs are opened, "Gacha/GachaObj": the camera with the night around it, the box, and the
// screen's own parts.
#pragma once
#include "engine/render/camera.h"
#include "engine/ui/controls.h"

namespace engine {
class Animator;
}

namespace quivel {
class GachaObj : public engine::Component {
public:
    static constexpr int layer_Gacha = 18;

    void Build(int packId);  // the box has to be loaded
    void Fit();              // the view to the screen
    // ---- the box
    void TurnUp(float time);
    void Breathe(bool isOn);  // while it waits
    void Shake(float time);
    void OpenBox();
    void GoToCards(float time);
    void PutBoxAside(float time);
    // ---- the light behind rare cards, as long as one of them is in front
    void ShowGlory(int rarity, const std::string& cardName, engine::Vec3 place, float time);  // place: of the card

    engine::Ref<engine::Camera> GachaCamera;
    engine::Ref<engine::GameObject> GachaBox, screen, TouchObj;
    engine::Ref<engine::Button> SkipBtn, OkBtn;
    engine::Ref<engine::Label> LabelPackNum, LabelPackUnit;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Fade(engine::GameObject&, float alpha, float time);
    engine::Ref<engine::GameObject> backdrop, boxPlace, boxLight, gold, legend, goldRays, legendRays, namePlate;
    engine::Ref<engine::Picture> DarkSideTex, BgBlackTex;
    engine::Ref<engine::Label> rarityLabel, nameLabel;
    engine::Ref<engine::Animator> GachaBoxAnim;
    std::vector<engine::Ref<engine::Camera>> others_;  // that see the same layer, switched off meanwhile
    int glories_ = 0;
};
}  // namespace quivel
