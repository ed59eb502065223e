#include "battle/view/cards/standing_figure.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "engine/data/json.h"

namespace battle {
using engine::Texture, engine::Vec2, engine::Vec3;

// Returns -1 if the figure in a picture looks to the left, 1 to the right, 0 ahead. content/art/looking_aside.mjs lists
// those that look to a side.
static int SideOfLook(const std::string& picture) {
    static auto const sides = [] {
        std::unordered_map<std::string, int> found;
        auto const* const file = engine::LoadResource<engine::TextAsset>("Json/LookingAside");
        auto const json = file ? engine::Json::TryParse(file->text) : std::nullopt;
        for (auto const& [side, value] : {std::pair("left", -1), {"right", 1}})
            if (auto const* const names = json ? json->Find(side) : nullptr)
                for (auto const& name : names->Items()) found.emplace(name.ToText(), value);
        return found;
    }();
    auto const side = sides.find(picture);
    return side == sides.end() ? 0 : side->second;
}

void StandingFigure::Fields(engine::Binder& b) { b("figure", figure_), b("shadow", shadow_); }

void StandingFigure::Show(Texture* texture, std::string_view shader, float sharpness, float stature) {
    sharpness_ = sharpness, stature_ = stature;
    figure_->shader = shader;
    for (auto* picture : {&figure_, &shadow_}) {
        (*picture)->mainTexture = texture;
        (*picture)->MakePixelPerfect();
    }
    looks_ = texture ? SideOfLook(texture->Name()) : 0;
    turned_ = 1;
    size_ = LargestSize();
    Fit();
}
void StandingFigure::GiveRoom(float width) { room_ = width; }

// The most powerful are as large as the row and the place below the opposite row allow.
// highest, widest: in the card's units; largest: in these units for each pixel of the card's picture
float StandingFigure::LargestSize() const {
    static constexpr float highest = 243, widest = 380, largest = 1.1f;
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return 1;
    auto const& solid = texture->solid;
    float const width = float(texture->width) * solid.width, height = float(texture->height) * solid.height;
    return std::min(stature_ * std::min(highest / std::max(height, 1.0f), largest / sharpness_),
                    std::min(room_, stature_ * stature_ * widest) / std::max(width, 1.0f));
}
// The lowest solid pixel stands on the ground, and the figure's middle is above that of the stand.
void StandingFigure::Fit() {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return;
    auto const& solid = texture->solid;
    Vec3 const place(float(texture->width) * (0.5f - solid.x - solid.width / 2) * turned_,
                     float(texture->height) * (0.5f - solid.y), 0);
    for (auto* picture : {&figure_, &shadow_}) {
        (*picture)->gameObject().SetLocalScale({size_ * turned_, size_, size_});
        (*picture)->gameObject().SetLocalPosition(place * size_);
    }
}

Vec2 StandingFigure::Extent() const {
    auto const* const texture = figure_->mainTexture.Get();
    if (!texture) return Vec2(0);
    return Vec2(float(texture->width) * texture->solid.width, float(texture->height) * texture->solid.height) * size_;
}
void StandingFigure::LookTo(bool isRight) {
    turned_ = looks_ == (isRight ? -1 : 1) ? -1 : 1;
    Fit();
}
void StandingFigure::TurnToMiddle(float seconds) {
    static constexpr float pace = 8;
    float const goal = looks_ == (isAtRight_ ? 1 : -1) ? -1 : 1;
    if (turned_ == goal) return;
    turned_ = std::clamp(turned_ + goal * pace * seconds, -1.0f, 1.0f);
    Fit();
}

void StandingFigure::Hide(bool isHidden) {
    gameObject().SetActive(!isHidden);
    shadow_->gameObject().SetActive(!isHidden);
}
void StandingFigure::Hop(float delay) { hopsAt_ = age_ + delay; }

void StandingFigure::OnEnable() {
    static float differs = 0;  // so that no two figures sway together
    age_ = differs += 1.7f;
    hopsAt_ = -1;
}
void StandingFigure::Update() {
    float const seconds = engine::World::Get().clock().deltaTime;
    age_ += seconds;
    ChangeMood(seconds);
    TurnToMiddle(seconds);
    if (float const wanted = LargestSize(); std::abs(wanted - size_) > 0.002f) {
        size_ += (wanted - size_) * 0.2f;
        Fit();
    }
    Move();
}
void StandingFigure::ChangeMood(float seconds) {
    static constexpr float pace = 7, leansIn = 11, leansAway = -8;
    auto const follow = [part = std::min(1.0f, seconds * pace)](float& now, float goal) { now += (goal - now) * part; };
    bool const isEager = mood_ == Mood::Eager, isAfraid = mood_ == Mood::Afraid;
    follow(eager_, isEager);
    follow(afraid_, isAfraid);
    follow(waits_, mood_ == Mood::Waiting);
    figure_->color = engine::Lerp(engine::Color{1, 1, 1, 1}, engine::Color{0.74f, 0.7f, 0.86f, 1}, waits_);
    follow(lean_, (isEager ? leansIn : isAfraid ? leansAway : 0) * (isAtRight_ ? 1 : -1));
}
void StandingFigure::Move() {
    static constexpr float breath = 0.012f, hopTime = 0.36f, hopHeight = 22, cowers = 0.05f;
    float const hop = hopsAt_ < 0 ? 0 : std::clamp((age_ - hopsAt_) / hopTime, 0.0f, 1.0f);
    float const impatience = 0.5f * eager_ * std::pow(std::max(0.0f, std::sin(age_ * 2.3f)), 16.0f);
    float const up = std::max(std::sin(hop * 3.1415927f), impatience);
    float const stretch = breath * std::sin(age_ * 1.9f) + 0.05f * up - cowers * afraid_;
    float const rocks = 1.8f * eager_ * std::sin(age_ * 4.6f), trembles = 0.5f * afraid_ * std::sin(age_ * 37);
    gameObject().SetLocalPosition({0, hopHeight * up, 0});
    gameObject().SetLocalEuler({0, 0, lean_ + rocks + trembles});
    gameObject().SetLocalScale({1 - stretch * 0.5f, 1 + stretch, 1});
}
}  // namespace battle
