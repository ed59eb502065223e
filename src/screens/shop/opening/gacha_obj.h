// The stage on which packs are opened, "Gacha/GachaObj": the camera, the dark background, the box, and the controls on
// the screen.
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
    static constexpr float GloryFade = 0.35f;  // seconds in which the light and the name disappear

    void Build(int packId);     // the box must be loaded
    void Fit();                 // adapts the view to the screen's size
    float SizeOnStage() const;  // below 1 on narrow screens, where cards and giant must be smaller to fit
    // ---- the box
    void TurnUp(float time);
    void Breathe(bool isOn);  // idle animation
    void Shake(float time);
    void OpenBox();
    void GoToCards(float time);
    void TakeBoxAway(float time);
    // ---- the light behind a card from silver on, and a plate with its name. place: of the card
    void ShowGlory(int rarity, engine::Vec3 place);
    void ShowName(int rarity, const std::string& cardName, engine::Vec3 place);
    void HideName();
    void HideGlory(float delay = 0);  // also hides the name
    // ---- a legendary card's figure, which leaves its card as a giant, and reaches over it
    // cardId: of its normal card, which selects what is around the giant
    void LetFigureOut(engine::Texture& figure, int cardId, engine::Vec3 place);
    bool HasSea(int cardId) const;  // around the giant of this card
    // The giant becomes smaller and leaves the lower part of the screen to the other cards. Its light moves behind the
    // card at `place`.
    void MakeRoom(engine::Vec3 place);

    engine::Ref<engine::Camera> GachaCamera;
    engine::Ref<engine::GameObject> GachaBox, screen, TouchObj;
    engine::Ref<engine::Button> SkipBtn, OkBtn;
    engine::Ref<engine::Label> LabelPackUnit;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Fade(engine::GameObject&, float alpha, float time);
    engine::Vec3 InGlory(engine::Vec3 place) const;  // the position in the light that is seen exactly behind a place
    engine::Ref<engine::GameObject> backdrop, boxPlace, boxLight, silver, gold, legend, silverRays, goldRays,
        legendRays, giantRoom, giant, surroundings, namePlate;
    engine::Ref<engine::Picture> DarkSideTex, BgBlackTex, giantFigure, ranks;
    engine::Ref<engine::Label> rarityLabel, nameLabel;
    engine::Ref<engine::Animator> GachaBoxAnim;
    std::vector<engine::Ref<engine::Camera>> others_;  // other cameras on the same layer, which are switched off
    int glories_ = 0;
};
}  // namespace quivel
