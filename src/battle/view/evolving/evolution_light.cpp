#include "battle/view/evolving/evolution_light.h"

#include "battle/rule_types.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/operate/battle_ui_container.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::Vec3;
namespace tween = engine::tween;

EvolutionLight::~EvolutionLight() {
    EndScene();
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

// The usual face of a card has its name above the picture.
void EvolutionLight::ShowWholePicture(bool isWhole) const {
    if (!card_ || !card_->GameObject) return;
    auto const& parts = card_->CardTemplate();
    if (parts.Printed) parts.Printed->SetActive(!isWhole);
    if (parts.FrameCovered) parts.FrameCovered->gameObject().SetActive(isWhole);
    if (auto* seats = parts.CardNormalTemp ? parts.CardNormalTemp->Find("Seats") : nullptr) seats->SetActive(isWhole);
}
// The evolved figure has torn the card's picture.
void EvolutionLight::TearOpen(engine::GameObject& card) {
    hole_ = Part("Hole");
    if (!hole_) return;
    hole_->SetParent(&card);
    hole_->SetLayer(card.layer, false);
    hole_->SetLocalPosition(Vec3(0));
    hole_->SetLocalEuler(Vec3(0));
    hole_->SetLocalScale(Vec3(1));
    hole_->SetActive(true);
}
// The evolved figure comes out of its card, in front of the frame.
void EvolutionLight::StepOut(const BattleCardView& view) {
    static constexpr int aboveFrame = 4;
    static constexpr float largest = 1.45f;
    static constexpr Vec3 lowerEdge{0, -125, 0};  // the figure grows from there
    auto const& card = view.CardTemplate().CardNormalTemp;
    if (!card) return;
    TearOpen(*card);
    auto& ground = engine::GameObject::Create("Evolved", card.Get());
    ground.SetLayer(card->layer, false);
    ground.SetLocalPosition(lowerEdge);
    figure_ = FreeFigure::CutOut(view, ground, aboveFrame);
    if (!figure_) return;
    float const size = std::min(largest, size_.highest / figure_->Height());
    tween::ScaleTo(ground, {.vector = Vec3(size), .time = 0.5f, .delay = 0.2f, .ease = Ease::OutBack});
}
void EvolutionLight::ShowText(std::string_view part, std::string text) const {
    auto* const object = Part(part);
    if (auto* label = object ? object->GetComponent<engine::Label>() : nullptr) label->text = std::move(text);
}
// Everything that the scene has hidden returns. This also happens when the evolution is interrupted.
void EvolutionLight::EndScene() {
    if (!std::exchange(isOn_, false)) return;  // another card may evolve already
    ShowLeader(false);
    auras_.Show();
    ShowWholePicture(false);
    if (figure_) figure_->gameObject().Parent()->Destroy(), figure_->Return();
    if (hole_) hole_->Destroy();
    card_ = {};
    auto const* const battle = ShownBattle::GetIns();
    if (battle && battle->BattleUIContainer) battle->BattleUIContainer->HideBehind(nullptr);
}

void EvolutionLight::Rise(BattleCardView& view, Vec3 place, Size size, BattleCardView* leader) {
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    leader_ = leader, size_ = size, isOn_ = true;
    ShowLeader(true);
    auras_.Hide([](const engine::GameObject&) { return true; });
    LendTexture(*light_.object, *sun);
    light_.object->SetPosition(place);
    light_.object->SetActive(true);
    if (auto& ui = view.Battle().BattleUIContainer) ui->HideBehind(light_.object.Get());
    card_ = view;
    ShowWholePicture(true);
    if (auto* texts = Part("Texts")) {
        texts->SetLocalScale(Vec3(size.card));
        tween::AlphaTo(*texts, {.to = 1, .time = 0.3f, .delay = 0.3f, .ease = Ease::Linear});
    }
    ShowText("Texts/Name", std::string(view.Card().BaseParameter->CardName()));
    tween::AlphaTo(*shade, {.to = 1, .time = 0.4f, .ease = Ease::OutQuad});
    tween::AlphaTo(*sun, {.to = 0.6f, .time = 0.4f, .ease = Ease::InQuad});
    sun->SetLocalScale(Vec3(0.2f * size.sun));
    tween::ScaleTo(*sun, {.vector = Vec3(0.62f * size.sun), .time = 0.7f, .ease = Ease::OutCubic});
}
void EvolutionLight::Burst(const BattleCardView& view) {
    auto* const sun = Part("Sun");
    if (!sun) return;
    tween::Stop(*sun);
    tween::AlphaTo(*sun, {.to = 1, .time = 0.1f, .ease = Ease::Linear});
    tween::ScaleTo(*sun, {.vector = Vec3(size_.sun), .time = 0.4f, .ease = Ease::OutBack});
    StepOut(view);
    auto const& parameter = *view.Card().BaseParameter;
    ShowText("Texts/Name", std::string(parameter.CardName()));  // it may have evolved into another card
    for (auto const& [part, gain] : {std::pair("Texts/Attack", parameter.EvoAtk - parameter.Atk),
                                     std::pair("Texts/Defense", parameter.EvoLife - parameter.Life)}) {
        auto* const object = Part(part);
        if (!object || gain <= 0) continue;
        ShowText(part, "+" + std::to_string(gain));
        object->SetActive(true);
        object->SetLocalScale(Vec3(0));
        tween::ScaleTo(*object, {.vector = Vec3(1), .time = 0.35f, .delay = 0.35f, .ease = Ease::OutBack});
    }
}
void EvolutionLight::Fade() {
    EndScene();
    if (auto* texts = Part("Texts")) texts->SetActive(false);
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    tween::Stop(*shade), tween::Stop(*sun);
    if (auto* shadow = sun->Find("shadow")) shadow->SetActive(false);  // the card has left its place
    tween::AlphaTo(*shade, {.to = 0, .time = 0.3f, .ease = Ease::Linear});
    tween::AlphaTo(*sun, {.to = 0, .time = 0.25f, .ease = Ease::InQuad});
    tween::ScaleTo(*sun, {.vector = Vec3(0.1f), .time = 0.25f, .ease = Ease::InQuad});
}
}  // namespace battle
