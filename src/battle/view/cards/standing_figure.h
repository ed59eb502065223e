// A follower in play is a figure of cardboard. It stands on the stage behind its numbers, casts a shadow, and shows how
// it feels about the fight.
#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class StandingFigure : public engine::Component {
public:
    void Fields(engine::Binder&) override;
    // sharpness: the texture's pixels for each pixel of the card's picture
    // stature: 1 is as large as possible
    void Show(engine::Texture*, std::string_view shader, float sharpness, float stature);
    void GiveRoom(float width);  // in the card's units. The figure grows or shrinks smoothly
    void Hop(float delay);
    // Eager figures lean to the middle of the stage, rock and hop; those that are afraid lean away from it and tremble.
    // Waiting figures can't attack, but others of their side can. They stand in the shade.
    enum class Mood : std::uint8_t { Calm, Eager, Afraid, Waiting };
    void Feel(Mood mood, bool isAtRight) { mood_ = mood, isAtRight_ = isAtRight; }
    void LookTo(bool isRight);    // at once, until it stands in its place again. Most figures always look ahead
    engine::Vec2 Extent() const;  // in the card's units
    void Hide(bool isHidden);     // while the figure is somewhere else
    bool IsHidden() const { return !gameObject().ActiveSelf(); }
    engine::Picture& Figure() const { return *figure_; }
    float Sharpness() const { return sharpness_; }
    void OnEnable() override;
    void Update() override;

private:
    float LargestSize() const;
    void Fit();
    void ChangeMood(float seconds);
    void TurnToMiddle(float seconds);
    void Move();
    engine::Ref<engine::Picture> figure_, shadow_;
    float sharpness_ = 1, stature_ = 1, room_ = 200, size_ = 0;  // size_: units for each pixel of the texture
    float age_ = 0, hopsAt_ = -1;
    int looks_ = 0;     // in its picture: -1 to the left, 1 to the right, 0 ahead
    float turned_ = 1;  // -1: mirrored. In between, while it turns around
    Mood mood_ = Mood::Calm;
    bool isAtRight_ = false;
    float eager_ = 0, afraid_ = 0, waits_ = 0, lean_ = 0;  // from 0 to 1, and in degrees: they follow the mood smoothly
};
}  // namespace battle
