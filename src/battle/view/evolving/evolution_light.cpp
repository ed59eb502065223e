/*
 * Shows the scene in which a card evolves: a light rises, a figure leaps out of the card, and
 * everything goes back to its place. Load must have delivered the light object first; until then
 * Part finds nothing. Rise stores the card, leader, sizes and number change, Burst builds on them
 * with the figure, name, numbers and blown-away enemies, and Fade ends the scene. Rise sets isOn_,
 * and EndScene, called by Fade and the destructor, clears it and undoes the changes once.
 */
#include "battle/view/evolving/evolution_light.h"

#include "battle/rule_types.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "engine/ui/widget.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::Vec3;
namespace tween = engine::tween;

EvolutionLight::~EvolutionLight() {
    // The hole and the numbers may hang under the card by now, where destroying the light wouldn't
    // reach them, so the scene is ended first.
    EndScene();
    if (light_.object) light_.object->Destroy();
}
Vfx EvolutionLight::Load(const std::shared_ptr<EvolutionLight>& light, const BattleCardView& view) {
    // A clan outside 0 to 8 takes the nearest light, so 9 loads the one for 8. The callback holds
    // the shared pointer, which keeps this object alive until loading has finished.
    int const clan = std::clamp(int(view.Card().BaseParameter->Clan), 0, 8);
    return MakeVfx<WaitLoadEffectVfx>("cmn_card_evo_light_" + std::to_string(clan),
                                      [light](engine::GameObject& object) { light->light_.object = object; });
}
// Null before loading, and for parts that MoveToCard has taken out of the light. That is why the
// hole and the numbers are kept in members.
engine::GameObject* EvolutionLight::Part(std::string_view name) const {
    return light_.object ? light_.object->Find(name) : nullptr;
}

// A leader's life is in a panel of its own.
void EvolutionLight::ShowLeader(bool isAbove) const {
    // The life panel goes one above the leader, to 169, so that the leader doesn't cover it.
    // Afterwards both get these fixed usual values, not the ones they had before.
    static constexpr int above = 168, usual = 0, usualLife = 130;
    if (!leader_ || !leader_->GameObject) return;
    leader_->SetSortingOrder(isAbove ? above : usual);
    auto const& life = leader_->CardTemplate().LifeIconRoot;
    if (auto* panel = life ? life->GetComponent<engine::Panel>() : nullptr)
        panel->depth = isAbove ? above + 1 : usualLife;
}

// The card's name covers a part of its picture, so it is hidden during the scene.
void EvolutionLight::ShowWholePicture(bool isWhole) const {
    if (card_ && card_->GameObject) card_->CardTemplate().PlaceName(isWhole ? NamePlace::None : NamePlace::Head);
}
// Some parts of the scene move with the card.
engine::GameObject* EvolutionLight::MoveToCard(std::string_view name, engine::GameObject& card) const {
    auto* const part = Part(name);
    if (!part) return nullptr;
    part->SetParent(&card);
    part->SetLayer(card.layer, true);
    part->SetLocalPosition(Vec3(0));
    part->SetLocalEuler(Vec3(0));
    part->SetLocalScale(Vec3(1));
    part->SetActive(true);
    return part;
}

// ---- attack and defense: large current numbers in place of the printed ones
static engine::Label* LabelAt(const engine::GameObject* parent, std::string_view path) {
    auto* const object = parent ? parent->Find(path) : nullptr;
    return object ? object->GetComponent<engine::Label>() : nullptr;
}
static void EnablePrintedNumbers(const BattleCardView& view, bool isOn) {
    auto const& parts = view.CardTemplate();
    for (auto const* label : {&parts.NormalAtkLabelTemp, &parts.NormalLifeLabelTemp})
        if (*label) (*label)->SetEnabled(isOn);
}
void EvolutionLight::ShowNumbers(const BattleCardView& view) {
    auto const& card = view.CardTemplate().CardNormalTemp;
    if (card) numbers_ = MoveToCard("Numbers", *card);
    // The printed numbers are switched off only after this check, so a light without Numbers
    // leaves them visible.
    if (!numbers_) return;
    EnablePrintedNumbers(view, false);
    for (auto const& [name, value] :
         {std::pair("Attack", change_.before.attack), {"Defense", change_.before.defense}}) {
        auto* const number = numbers_->Find(name);
        auto* const disc = card->Find("Discs/" + std::string(name));
        if (auto* const label = LabelAt(number, "Value")) label->text = std::to_string(value);
        if (number && disc) engine::AddChild(*number, *disc).SetLocalPosition(Vec3(0));
    }
}
// The gain appears near the old number, flies into it, and the number counts up.
static void Raise(const engine::GameObject& place, int from, int to) {
    static constexpr engine::Color gold{1, 0.89f, 0.48f};
    // From 2 to 4, "+2" starts to grow at 0.25, leaves at 0.85 and arrives at 1.05. Then it fades
    // while the number turns gold and counts up until 1.25.
    static constexpr float appears = 0.25f, waits = 0.85f, flies = 0.2f, counts = 0.2f;
    auto *const value = LabelAt(&place, "Value"), *const gain = LabelAt(&place, "Gain");
    if (!value || !gain || to <= from) return;
    value->text = std::to_string(from);
    gain->text = "+" + std::to_string(to - from);
    auto& flying = gain->gameObject();
    flying.SetActive(true);
    flying.SetLocalScale(Vec3(0));
    tween::ScaleTo(flying, {.vector = Vec3(1), .time = 0.3f, .delay = appears, .ease = Ease::OutBack});
    tween::MoveTo(flying, {.vector = Vec3(0), .time = flies, .delay = waits, .ease = Ease::InQuad, .isLocal = true});
    tween::AlphaTo(flying, {.to = 0, .time = 0.05f, .delay = waits + flies, .ease = Ease::Linear});
    auto& number = value->gameObject();
    // int() cuts off the fraction, so from 2 to 4 the label reads 3 from halfway and 4 only at the
    // end. The references are checked because EndScene may destroy the numbers meanwhile.
    tween::ValueTo(number, {.from = float(from),
                            .to = float(to),
                            .time = counts,
                            .delay = waits + flies,
                            .ease = Ease::Linear,
                            .onStart =
                                [value = engine::Ref(*value)] {
                                    if (value) value->color = gold;
                                },
                            .onUpdate =
                                [value = engine::Ref(*value)](float now) {
                                    if (value) value->text = std::to_string(int(now));
                                }});
    tween::ScaleTo(number, {.vector = Vec3(1.3f), .time = 0.3f, .delay = waits + flies, .ease = Ease::OutBack});
}
void EvolutionLight::RaiseNumbers() const {
    // Raise animates the Value and Gain labels, while MakeRoomForFigure moves their parents, so
    // both can run at the same time.
    if (!numbers_) return;
    auto const& [before, after] = change_;
    if (auto const* attack = numbers_->Find("Attack")) Raise(*attack, before.attack, after.attack);
    if (auto const* defense = numbers_->Find("Defense")) Raise(*defense, before.defense, after.defense);
}

// ---- figures
// The light blows the enemies' figures away to all sides.
void EvolutionLight::BlowAway(const BattlePlayerViewBase& enemies) {
    struct Place {
        float x, y, degrees;
    };
    // The first figure starts at (109.5, -10.5) with 30% of its size, turned by 24 degrees, and
    // ends at (365, -35), turned by -24.
    static constexpr float start = 0.3f;  // part of the way and of the size
    static constexpr Place places[]{{365, -35, -24}, {-330, 230, 26}, {-345, 30, 40}, {-160, 300, 12}};
    static constexpr float height = 165;
    auto* const crowd = Part("BlownAway");
    if (!crowd) return;
    std::size_t at = 0;
    for (auto const* view : enemies.InPlayView().Cards()) {
        // Enemies beyond the number of places stay on their cards. A place is used up only by a
        // figure that came off, so views without one leave no gap.
        if (at == std::size(places)) break;
        auto* const figure = view->GameObject ? FreeFigure::StepOff(*view, *crowd, 2 * int(at)) : nullptr;
        if (!figure) continue;
        figure->Fall(*view);
        blownAway_.emplace_back(*figure);
        auto const& [x, y, degrees] = places[at++];
        auto& object = figure->gameObject();
        // Brings figures of different sizes to the same height: one 330 high gets half of its own
        // scale.
        Vec3 const size = object.LocalScale() * (height / figure->Height());
        object.SetLocalPosition({start * x, start * y, 0});
        object.SetLocalScale(start * size);
        tween::ScaleTo(object, {.vector = size, .time = 0.4f, .ease = Ease::OutBack});
        tween::MoveTo(object, {.vector = {x, y, 0}, .time = 0.4f, .ease = Ease::OutBack, .isLocal = true});
        object.SetLocalEuler({0, 0, -degrees});
        tween::RotateTo(object, {.vector = {0, 0, degrees}, .time = 0.6f, .ease = Ease::OutBack, .isLocal = true});
    }
}
// The numbers move to the figure's left and right.
void EvolutionLight::MakeRoomForFigure() const {
    // Each number stands half a disc beyond the figure's edge at this height, within 104 to 196 of
    // the middle. An edge at 90 gives 134, one at 40 gives 104 instead of 84, and one at 200 gives
    // 196 instead of 244.
    static constexpr float halfDisc = 44, nearest = 104, farthest = 196, height = -82;
    if (!numbers_) return;
    for (auto [name, isRight] : {std::pair("Attack", false), {"Defense", true}}) {
        auto* const number = numbers_->Find(name);
        if (!number) continue;
        float const away = std::abs(figure_->EndAt(*numbers_, height, isRight)) + halfDisc;
        Vec3 const place{(isRight ? 1 : -1) * std::clamp(away, nearest, farthest), height, 0};
        tween::MoveTo(*number, {.vector = place, .time = 0.4f, .delay = 0.1f, .ease = Ease::OutBack, .isLocal = true});
    }
}
// The torn card falls behind the figure.
static void DropTornCard(engine::GameObject& card) {
    // Starts a little after the figure's leap, whose delay is 0.2. The card shrinks to nothing, so
    // PutBack must restore its size too.
    static constexpr float delay = 0.35f, time = 0.3f;
    tween::MoveTo(card,
                  {.vector = {-60, -190, 0}, .time = time, .delay = delay, .ease = Ease::InQuad, .isLocal = true});
    tween::RotateTo(card, {.vector = {0, 0, 50}, .time = time, .delay = delay, .ease = Ease::InQuad, .isLocal = true});
    tween::ScaleTo(card, {.vector = Vec3(0), .time = time, .delay = delay, .ease = Ease::InQuad});
}
// The leader is above the opponent's name, and below the player's.
static float NameHeight(bool isPlayer) { return isPlayer ? 122 : -130; }
// Wings and flags may cover the banner's left end. This finds out how far, at the height of the name.
void EvolutionLight::MeasureFigure(const engine::GameObject& card, float nameHeight) {
    static constexpr float line = 32;  // above and below the middle of the name
    // The name has some height, so the farther of two edges counts. At 122 they are taken at 154
    // and 90, and ends of 160 and 185 give 185.
    figureEnd_ = std::max(figure_->EndAt(card, nameHeight + line, true), figure_->EndAt(card, nameHeight - line, true));
}
static void PutBack(engine::GameObject& card) {
    // A fall that is still running would move the card again after the reset.
    tween::Stop(card);
    card.SetLocalPosition(Vec3(0)), card.SetLocalEuler(Vec3(0)), card.SetLocalScale(Vec3(1));
}
// The evolved figure leaps out of its card, in front of the frame, and swings until it has found its balance.
void EvolutionLight::StepOut(const BattleCardView& view) {
    static constexpr int aboveFrame = 4;
    static constexpr float largest = 2.4f, widest = 424, leans = -8, swings = 30;
    static constexpr Vec3 lowerEdge{0, -125, 0};  // of the card. The figure grows from there
    static constexpr Vec3 landing{0, -158, 0};    // in front of the card
    auto const& card = view.CardTemplate().CardNormalTemp;
    if (!card) return;
    hole_ = MoveToCard("Hole", *card);  // the evolved figure has torn the card's picture
    auto& wrap = view.CardWrapObject();
    // The numbers leave the card for its wrapper, because the card is about to fall and would take
    // them along. The hole stays on the card and falls with it.
    if (numbers_) numbers_->SetParent(&wrap);
    auto& ground = engine::GameObject::Create("Evolved", &wrap);
    ground.SetLayer(card->layer, false);
    ground.SetLocalPosition(lowerEdge);
    figure_ = FreeFigure::CutOut(view, ground, aboveFrame);
    // Without a figure the card doesn't fall and the numbers stay where they are.
    if (!figure_) return ground.Destroy();
    // The strictest of three limits wins. A figure 200 wide and 250 high, with a highest of 500,
    // gets 2, since the others allow 2.4 and 2.12.
    float const size = std::min({largest, size_.highest / figure_->Height(), widest / figure_->Width()});
    // Numbers and name need to know where it will stand, so it is there for a moment.
    ground.SetLocalPosition(landing), ground.SetLocalScale(Vec3(size)), ground.SetLocalEuler({0, 0, leans});
    // Both measurements have to come before the ground goes back to its start, because they need
    // the figure where it will land.
    MakeRoomForFigure();
    MeasureFigure(*card, NameHeight(view.IsPlayer()));
    ground.SetLocalPosition(lowerEdge), ground.SetLocalScale(Vec3(1));
    DropTornCard(*card);
    static constexpr float delay = 0.2f;
    tween::ScaleTo(ground, {.vector = Vec3(size), .time = 0.5f, .delay = delay, .ease = Ease::OutBack});
    tween::MoveTo(ground, {.vector = landing, .time = 0.3f, .delay = delay, .isLocal = true});
    ground.SetLocalEuler({0, 0, leans + swings});
    tween::RotateTo(ground,
                    {.vector = {0, 0, leans}, .time = 1.2f, .delay = delay, .ease = Ease::OutElastic, .isLocal = true});
}
// The banner is beside the figure, which is as tall as the screen, and ends at the screen's right edge.
static void PlaceBanner(engine::GameObject& banner, bool isPlayer) {
    // With the right end at 502, the player's banner gets the size (502 - 152) / 350 = 1 and its
    // middle at 327. The opponent's gets (502 - 278) / 350 = 0.64 and 390; its name is near the
    // height of the numbers, so it starts farther right.
    static constexpr float besideFigure = 152, besideNumbers = 278, fromEdge = 2, usualWidth = 350;
    auto const* const texts = banner.Parent();
    auto const* const camera = engine::Camera::ForLayer(texts->layer);
    if (!camera) return;
    Vec3 const middle = camera->WorldToScreenPoint(texts->Position());
    // Keeps the depth of the texts, so that the screen's edge is found in their plane.
    Vec3 const edge = camera->ScreenToWorldPoint({engine::ScreenSize().x, middle.y, middle.z});
    float const end = texts->InverseTransformPoint(edge).x - fromEdge;
    float const start = isPlayer ? besideFigure : besideNumbers;
    float const size = std::clamp((end - start) / usualWidth, 0.5f, 1.05f);
    // If this runs again during the unrolling, the scale animation would overwrite the new size.
    // The swing may go on.
    tween::Stop(banner, engine::TweenKind::Scale);
    banner.SetLocalScale(Vec3(size));
    banner.SetLocalPosition({start + size * usualWidth / 2, NameHeight(isPlayer), 0});
}
// The name is in the part of the banner that the figure doesn't cover.
static void PlaceName(engine::Label& name, float figureEnd) {
    static constexpr float end = 153, margin = 10, narrowest = 110;  // end: of the text, from the banner's middle
    static constexpr float closer = 1.07f;  // the figure stands in front of the banner, so it covers more
    auto& object = name.gameObject();
    auto const& banner = *object.Parent();
    // Turns the figure's end into the banner's units, so PlaceBanner must have run. With an end of
    // 200 and the banner at 327 with scale 1, start is 214 - 327 + 10 = -103, which leaves a width
    // of 256 around 25.
    float const covered = (closer * figureEnd - banner.LocalPosition().x) / banner.LocalScale().x + margin;
    // The text starts no farther left than -153 and keeps a width of at least 110, even if the
    // figure then covers some of it.
    float const start = std::clamp(covered, -end, end - narrowest);
    name.width = int(end - start);
    object.SetLocalPosition({(start + end) / 2, object.LocalPosition().y, 0});
}
// The name's banner unrolls and swings.
void EvolutionLight::ShowName(const BattleCardView& view) const {
    static constexpr float leans = 5, swings = -24;
    auto* const banner = Part("Texts/Banner");
    auto* const name = LabelAt(banner, "Name");
    if (!name) return;
    name->text = std::string(view.Card().BaseParameter->CardName());
    banner->Parent()->SetLocalScale(Vec3(size_.card));
    // LaidInWindow keeps this beyond the call, so it captures copies and a checked reference type
    // instead of the view.
    auto const place = [name = engine::Ref(*name), isPlayer = view.IsPlayer(), end = figureEnd_] {
        PlaceBanner(*name->gameObject().Parent(), isPlayer);
        PlaceName(*name, end);
    };
    // Sets the final scale before ScaleFrom, which grows the banner from 0.1 to the scale it
    // finds.
    place();
    banner->NeedComponent<LaidInWindow>().lay = place;
    banner->SetActive(true);
    tween::ScaleFrom(*banner, {.vector = Vec3(0.1f), .time = 0.45f, .ease = Ease::OutBack});
    banner->SetLocalEuler({0, 0, leans + swings});
    tween::RotateTo(*banner, {.vector = {0, 0, leans}, .time = 1.2f, .ease = Ease::OutElastic, .isLocal = true});
}
// Everything that the scene has hidden returns. This also happens when the evolution is interrupted.
void EvolutionLight::EndScene() {
    if (!std::exchange(isOn_, false)) return;  // another card may evolve already
    ShowLeader(false);
    auras_.Show();
    ShowWholePicture(false);
    // The parent is the "Evolved" ground that StepOut created under the card's wrapper, so it has
    // to go as well.
    if (figure_) figure_->gameObject().Parent()->Destroy(), figure_->Return();
    for (auto const& figure : std::exchange(blownAway_, {}))
        if (figure) figure->Return();
    for (auto const& part : {hole_, numbers_})
        if (part) part->Destroy();
    if (card_ && card_->GameObject) {
        EnablePrintedNumbers(*card_, true);
        if (auto const& card = card_->CardTemplate().CardNormalTemp) PutBack(*card);
    }
    card_ = {};
    // The destructor may call this when there is no battle any more.
    auto const* const battle = ShownBattle::GetIns();
    if (battle && battle->BattleUIContainer) battle->BattleUIContainer->HideBehind(nullptr);
}

void EvolutionLight::Rise(BattleCardView& view, Vec3 place, Size size, const Change& change, BattleCardView* leader) {
    // Without both parts the scene doesn't begin: isOn_ isn't set, and nothing has been changed
    // that EndScene would have to undo.
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    leader_ = leader, size_ = size, change_ = change, isOn_ = true;
    ShowLeader(true);
    auras_.Hide([](const engine::GameObject&) { return true; });
    LendTexture(*light_.object, *sun);
    light_.object->SetPosition(place);
    light_.object->SetActive(true);
    if (auto& ui = view.Battle().BattleUIContainer) ui->HideBehind(light_.object.Get());
    // Has to be set before ShowWholePicture, which works on card_.
    card_ = view;
    ShowWholePicture(true);
    ShowNumbers(view);
    tween::AlphaTo(*shade, {.to = 1, .time = 0.4f, .ease = Ease::OutQuad});
    tween::AlphaTo(*sun, {.to = 0.6f, .time = 0.4f, .ease = Ease::InQuad});
    // With a size.sun of 2 the sun grows from 0.4 to 1.24 here, and Burst takes it to the full 2.
    sun->SetLocalScale(Vec3(0.2f * size.sun));
    tween::ScaleTo(*sun, {.vector = Vec3(0.62f * size.sun), .time = 0.7f, .ease = Ease::OutCubic});
}
void EvolutionLight::Burst(const BattleCardView& view) {
    auto* const sun = Part("Sun");
    if (!sun) return;
    // The growth from Rise takes 0.7 and may still be running; it would work against the new goal.
    tween::Stop(*sun);
    tween::AlphaTo(*sun, {.to = 1, .time = 0.1f, .ease = Ease::Linear});
    tween::ScaleTo(*sun, {.vector = Vec3(size_.sun), .time = 0.4f, .ease = Ease::OutBack});
    if (auto* shadow = sun->Find("shadow")) tween::AlphaTo(*shadow, {.to = 0, .time = 0.6f});  // the card falls
    // Comes before ShowName, which needs the figureEnd_ that is measured in here.
    StepOut(view);
    ShowName(view);
    RaiseNumbers();
    BlowAway(view.Battle().SideView(!view.IsPlayer()));
}
void EvolutionLight::Fade() {
    // The card, its numbers and the figures are put back at once, while shade and sun take up to
    // 0.3 to disappear. The light object itself stays until the destructor.
    EndScene();
    if (auto* texts = Part("Texts")) texts->SetActive(false);
    auto *const shade = Part("Shade"), *const sun = Part("Sun");
    if (!shade || !sun) return;
    tween::Stop(*shade), tween::Stop(*sun);
    tween::AlphaTo(*shade, {.to = 0, .time = 0.3f, .ease = Ease::Linear});
    tween::AlphaTo(*sun, {.to = 0, .time = 0.25f, .ease = Ease::InQuad});
    tween::ScaleTo(*sun, {.vector = Vec3(0.1f), .time = 0.25f, .ease = Ease::InQuad});
}
}  // namespace battle
