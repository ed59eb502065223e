#include "battle/view/evolving/evolution_light.h"

#include "battle/rule_types.h"
#include "battle/view/loaded_effects.h"
#include "engine/render/particles.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::Vec3;
namespace tween = engine::tween;

EvolutionLight::~EvolutionLight() {
    ShowLeader(false);
    auras_.Show();
    if (light_.object) light_.object->Destroy();
}
Vfx EvolutionLight::Load(const std::shared_ptr<EvolutionLight>& light, const BattleCardView& view) {
    int const clan = std::clamp(int(view.Card().BaseParameter->Clan), 0, 8);
    return MakeVfx<WaitLoadEffectVfx>("cmn_card_evo_light_" + std::to_string(clan),
                                      [light](engine::GameObject& object) { light->light_.object = object; });
}
engine::GameObject* EvolutionLight::Part(std::string_view name) const {
    return light_.object ? light_.object->Find(name) : nullptr;
}

// A leader's life is in a panel of its own.
void EvolutionLight::ShowLeader(bool isAbove) const {
    static constexpr int above = 167, usual = 0, usualLife = 130;
    if (!leader_ || !leader_->GameObject) return;
    leader_->SetSortingOrder(isAbove ? above : usual);
    auto const& life = leader_->CardTemplate().LifeIconRoot;
    if (auto* panel = life ? life->GetComponent<engine::Panel>() : nullptr)
        panel->depth = isAbove ? above + 1 : usualLife;
}

void EvolutionLight::Rise(Vec3 place, float size, BattleCardView* leader) {
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    leader_ = leader, size_ = size;
    ShowLeader(true);
    auras_.Hide([](const engine::GameObject&) { return true; });
    // Only particles load their textures, so the sun borrows that of the effect's particles.
    for (auto* part : light_.object->Children()) {
        auto* const particles = part->GetComponent<engine::ParticleSystem>();
        if (!particles || !particles->sharedMaterial) continue;
        for (auto* picture : sun->GetComponentsInChildren<engine::Picture>(true))
            picture->mainTexture = particles->sharedMaterial->MainTexture();
    }
    light_.object->SetPosition(place);
    light_.object->SetActive(true);
    tween::AlphaTo(*shade, {.to = 1, .time = 0.4f, .ease = Ease::OutQuad});
    tween::AlphaTo(*sun, {.to = 0.6f, .time = 0.4f, .ease = Ease::InQuad});
    sun->SetLocalScale(Vec3(0.2f * size));
    tween::ScaleTo(*sun, {.vector = Vec3(0.62f * size), .time = 0.7f, .ease = Ease::OutCubic});
}
void EvolutionLight::Burst() {
    auto* const sun = Part("Sun");
    if (!sun) return;
    tween::Stop(*sun);
    tween::AlphaTo(*sun, {.to = 1, .time = 0.1f, .ease = Ease::Linear});
    tween::ScaleTo(*sun, {.vector = Vec3(size_), .time = 0.4f, .ease = Ease::OutBack});
}
void EvolutionLight::Fade() {
    ShowLeader(false);
    auras_.Show();
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    tween::Stop(*shade), tween::Stop(*sun);
    if (auto* shadow = sun->Find("shadow")) shadow->SetActive(false);  // the card has left its place
    tween::AlphaTo(*shade, {.to = 0, .time = 0.3f, .ease = Ease::Linear});
    tween::AlphaTo(*sun, {.to = 0, .time = 0.25f, .ease = Ease::InQuad});
    tween::ScaleTo(*sun, {.vector = Vec3(0.1f), .time = 0.25f, .ease = Ease::InQuad});
}
}  // namespace battle
