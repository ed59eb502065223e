#include "battle/view/cards/standing_figure.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/core/world.h"
#include "engine/input/picking.h"

namespace battle {
using engine::Rect, engine::Texture, engine::Vec2, engine::Vec3;

static constexpr float stepsOut = 8;  // how far the star stands in front of the others, in the card's units

// The lowest of the parts into which a texture's height is divided.
static const Rect& FootOf(const Texture& figure) { return figure.slices.front(); }

void StandingFigure::Fields(engine::Binder& b) {
    b("figure", figure_), b("shadow", shadow_), b("edge", edge_);
    b("backlight", backlight_), b("spotlight", spotlight_), b("fan", fan_), b("touched", touched_), b("cast", cast_);
    b("contact", contact_);
}

void StandingFigure::Show(Texture* texture, std::string_view shader, float sharpness) {
    sharpness_ = sharpness;
    figure_->shader = shader;
    for (auto* picture : {&figure_, &shadow_, &edge_}) {
        (*picture)->mainTexture = texture;
        (*picture)->MakePixelPerfect();
    }
    turned_ = 1;
    scale_ = ScaleFor(role_.size);
    Fit();
}

float StandingFigure::ScaleFor(float size) const {
    static constexpr float tallest = 300, largest = 1.45f;  // units; units for each pixel of the card's picture
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return 1;
    auto const& solid = texture->solid;
    float const width = float(texture->width) * solid.width, height = float(texture->height) * solid.height;
    float const foot = float(texture->width) * FootOf(*texture).width;
    return std::min({size * std::min(tallest / std::max(height, 1.0f), largest / sharpness_),
                     role_.room / std::max(width, 1.0f), role_.footRoom / std::max(foot, 1.0f)});
}
// Returns which part of the picture, from 0 (left) to 1, is above the middle of the stand. This is the figure's middle,
// unless its foot would then hide the neighbours' numbers.
float StandingFigure::MiddleFor(float scale) const {
    auto const* const texture = figure_->mainTexture.Get();
    float const half = role_.footRoom / 2 / std::max(scale * float(texture->width), 0.001f);
    auto const& foot = FootOf(*texture);
    float const middle = texture->solid.x + texture->solid.width / 2, left = foot.x + foot.width - half,
                right = foot.x + half;
    return left < right ? std::clamp(middle, left, right) : (left + right) / 2;
}
// Returns where the foot begins and ends, from the middle of the stand.
Vec2 StandingFigure::EdgesOfFoot(float scale) const {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return Vec2(0);
    auto const& foot = FootOf(*texture);
    Vec2 const edges =
        (Vec2(foot.x, foot.x + foot.width) - MiddleFor(scale)) * (float(texture->width) * scale * turned_);
    return {std::min(edges.x, edges.y), std::max(edges.x, edges.y)};
}
// The lowest solid pixel stands on the ground.
void StandingFigure::Fit() {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return;
    Vec3 const place(float(texture->width) * (0.5f - MiddleFor(scale_)) * turned_,
                     float(texture->height) * (0.5f - texture->solid.y), 0);
    for (auto* picture : {&figure_, &shadow_, &edge_}) {
        (*picture)->gameObject().SetLocalScale({scale_ * turned_, scale_, scale_});
        (*picture)->gameObject().SetLocalPosition(place * scale_);
    }
    auto const size = Extent();
    fan_->gameObject().SetLocalScale(Vec3(size.y / float(fan_->height)));
    LetHeadBeTouched(size);
}
// The card itself is touched up to its upper edge. No head is touched wider than a card, so that its neighbours can be, too.
void StandingFigure::LetHeadBeTouched(Vec2 size) {
    static constexpr float edgeOfCard = 206, width = 196;  // edgeOfCard: above the foot
    touched_->SetEnabled(isHeadTouchable_ && size.y > edgeOfCard);
    touched_->center = {0, (edgeOfCard + size.y) / 2, 0};
    touched_->size = {std::min(size.x, width), size.y - edgeOfCard, 4};
}
Vec2 StandingFigure::Extent() const {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return Vec2(0);
    return Vec2(float(texture->width) * texture->solid.width, float(texture->height) * texture->solid.height) * scale_;
}
// Turns a point around the edge of the foot on which a leaning figure stands. That edge sinks a little behind the stand.
static Vec2 Tilted(Vec2 at, Vec2 foot, float degrees) {
    static constexpr float sinks = 0.2f;  // for each degree
    Vec2 const edge(degrees > 0 ? foot.y : foot.x, 0), from = at - edge;
    float const angle = glm::radians(degrees), c = std::cos(angle), s = std::sin(angle);
    return edge + Vec2(c * from.x + s * from.y, c * from.y - s * from.x - sinks * std::abs(degrees));
}
std::array<Rect, 2> StandingFigure::HeadAt(float size, float degrees) const {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return {};
    float const scale = ScaleFor(size), middle = MiddleFor(scale);
    Vec2 const pixels = Vec2(texture->width, texture->height) * scale;
    auto const place = [&](const Rect& part) {
        Vec2 from(std::numeric_limits<float>::max()), to(-from);
        for (float const x : {part.x, part.x + part.width})
            for (float const y : {part.y, part.y + part.height}) {
                Vec2 const upright = Vec2((x - middle) * turned_, y - texture->solid.y) * pixels;
                Vec2 const at = Tilted(upright, EdgesOfFoot(scale), degrees);
                from = glm::min(from, at), to = glm::max(to, at);
            }
        return Rect{from.x, from.y - stepsOut * star_, to.x - from.x, to.y - from.y};
    };
    return {place(texture->slices[Texture::SLICES - 2]), place(texture->slices[Texture::SLICES - 1])};
}

void StandingFigure::LookTo(bool isRight) {
    turned_ = isRight ? 1 : -1;
    Fit();
}
void StandingFigure::Turn(float seconds) {
    static constexpr float pace = 8;
    float const goal = role_.looksRight ? 1 : -1;
    if (turned_ == goal) return;
    turned_ = std::clamp(turned_ + goal * pace * seconds, -1.0f, 1.0f);
    Fit();
}

void StandingFigure::Hide(bool isHidden) {
    gameObject().SetActive(!isHidden);
    shadow_->gameObject().SetActive(!isHidden);
    contact_->gameObject().SetActive(!isHidden);
}
void StandingFigure::Hop(float delay) { hopsAt_ = age_ + delay; }
void StandingFigure::Swell(Vec2 size, float seconds) {
    swelling_ = size, swellsAt_ = age_ + engine::World::Get().clock().deltaTime, swellsFor_ = seconds;
}

void StandingFigure::OnEnable() {
    static float differs = 0;  // so that no two figures sway together
    age_ = differs += 1.7f;
    hopsAt_ = -1;
    swellsFor_ = 0;
}
void StandingFigure::Update() {
    float const seconds = engine::World::Get().clock().deltaTime;
    age_ += seconds;
    FollowRole(seconds);
    Turn(seconds);
    if (float const wanted = ScaleFor(role_.size); std::abs(wanted - scale_) > 0.002f) {
        scale_ += (wanted - scale_) * std::min(1.0f, 6 * seconds);
        Fit();
    }
    Shine();
    Move();
}
float StandingFigure::LeanIn(Mood mood) {
    static constexpr float storms = 15, shrinksBack = -8;
    return mood == Mood::Eager ? storms : mood == Mood::Afraid ? shrinksBack : 0;
}
void StandingFigure::FollowRole(float seconds) {
    static constexpr float pace = 7;
    auto const follow = [part = std::min(1.0f, seconds * pace)](float& now, float goal) { now += (goal - now) * part; };
    follow(eager_, role_.mood == Mood::Eager);
    follow(afraid_, role_.mood == Mood::Afraid);
    follow(glows_, role_.glow.a);
    follow(star_, role_.isStar);
    follow(side_, role_.looksRight ? 1.0f : -1.0f);
    follow(lean_, LeanIn(role_.mood));
    follow(place_.x, role_.place.x);
    follow(place_.y, role_.place.y);
    static constexpr float darkening = 0.2f;  // seconds
    static constexpr engine::Color white{1, 1, 1, 1}, shade{0.42f, 0.38f, 0.55f, 1};
    float const shaded = std::clamp(shaded_ + (role_.isInShade ? seconds : -seconds) / darkening, 0.0f, 1.0f);
    // only when it changes, because blows tint the figure, too
    if (std::exchange(shaded_, shaded) != shaded) figure_->color = fan_->color = engine::Lerp(white, shade, shaded);
}
// Those who can act have a fine bright edge. All keep their full colours, except in the shade.
void StandingFigure::Shine() {
    static constexpr engine::Color white{1, 0.98f, 0.86f, 1};
    if (role_.glow.a > 0) edge_->color = engine::Lerp(role_.glow, white, 0.3f);
    // A pose that is shown instead of the figure has another outline.
    edge_->alpha = figure_->Enabled() ? glows_ * (0.6f + 0.1f * std::sin(age_ * 4.6f)) : 0;
    backlight_->alpha = (0.3f + 0.3f * star_) * (1 - shaded_);
    spotlight_->alpha = (0.4f + 0.2f * star_) * (1 - shaded_);
}
Vec2 StandingFigure::Swollen() const {
    static constexpr Vec2 narrow{0.88f, 1.06f};
    static constexpr float begins = 0.06f, widensAt = 0.18f, widens = 0.12f, ends = 0.2f;  // seconds
    float const passed = age_ - swellsAt_;
    Vec2 const squashed = glm::mix(narrow, Vec2(1), std::clamp((passed - widensAt) / widens, 0.0f, 1.0f));
    return glm::mix(Vec2(1), swelling_ * squashed,
                    std::clamp(std::min(passed / begins, (swellsFor_ - passed) / ends), 0.0f, 1.0f));
}
void StandingFigure::Move() {
    static constexpr float breath = 0.012f, cowers = 0.07f;  // parts of its height
    static constexpr float hopTime = 0.36f, hopHeight = 22;  // seconds, the card's units
    static constexpr float glances = 32;                     // degrees
    float const hop = hopsAt_ < 0 ? 0 : std::clamp((age_ - hopsAt_) / hopTime, 0.0f, 1.0f);
    float const impatience = 0.5f * eager_ * std::pow(std::max(0.0f, std::sin(age_ * 2.3f)), 16.0f);
    float const up = std::max(std::sin(hop * 3.1415927f), impatience);
    float const stretch = breath * std::sin(age_ * 1.9f) + 0.05f * up - cowers * afraid_;
    float const rocks = 1.8f * eager_ * std::sin(age_ * 4.6f), trembles = 0.5f * afraid_ * std::sin(age_ * 37);
    float const glance = glances * std::pow(std::max(0.0f, std::sin(age_ * 0.7f)), 40.0f);  // at a neighbour
    Vec2 const foot = place_ - Vec2(0, stepsOut * star_);
    float const lean = lean_ * side_ - rocks - trembles;
    Vec2 const place = Tilted(Vec2(0), EdgesOfFoot(scale_), lean) + foot + Vec2(0, hopHeight * up);
    gameObject().SetLocalPosition({place, 0});
    gameObject().SetLocalEuler({0, glance, -lean});
    gameObject().SetLocalScale({Vec2(1 - stretch * 0.5f, 1 + stretch) * Swollen(), 1});
    cast_->SetLocalPosition({foot, 0});
    static constexpr float around = 140;  // how much wider than the feet the ground below them is dark
    Vec2 const edges = EdgesOfFoot(scale_);
    contact_->gameObject().SetLocalPosition({foot + Vec2((edges.x + edges.y) / 2, 0), 0});
    contact_->gameObject().SetLocalScale({(edges.y - edges.x + around) / float(contact_->width), 1, 1});
}
}  // namespace battle
