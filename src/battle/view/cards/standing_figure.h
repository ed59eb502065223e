// A follower in play is a figure of cardboard. It stands on the stage behind its numbers, casts a shadow, and shows how
// it feels about the fight.
#pragma once
#include <array>
#include <cstdint>
#include <string_view>

#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace engine {
class BoxCollider;
}

namespace battle {
class StandingFigure : public engine::Component {
public:
    enum class Mood : std::uint8_t {
        Calm,
        Eager,   // can attack: storms forward on one foot, rocks and hops
        Afraid,  // may be attacked: leans back, ducks and trembles
    };
    static float LeanIn(Mood);  // in degrees. Above 0, it leans to where it looks
    // Its role on the stage. It changes smoothly from one role to the next.
    struct Role {
        Mood mood = Mood::Calm;
        bool looksRight = true;
        bool isStar = false;               // stands in a pool of light, in front of the others
        bool isInShade = false;            // the player chooses among others
        engine::Vec2 place{0, 0};          // beside and behind the middle of its stand, in the card's units
        float size = 0.8f;                 // 1 is as tall as a row usually allows
        float room = 200, footRoom = 200;  // for its width and that of its foot, in the card's units
        engine::Color glow{0, 0, 0, 0};    // around its outline
    };
    void Play(const Role& role) { role_ = role; }

    void Fields(engine::Binder&) override;
    // sharpness: the texture's pixels for each pixel of the card's picture
    void Show(engine::Texture*, std::string_view shader, float sharpness);
    void Hop(float delay);
    // A blow squashes it, and it becomes wider and higher by these factors for a moment. This begins in the next frame, in
    // which its pose can follow it.
    void Swell(engine::Vec2 size, float seconds);
    void SwellLess(float part) { swelling_ *= part; }
    engine::Vec2 Swelling() const { return age_ - swellsAt_ < swellsFor_ ? swelling_ : engine::Vec2(1); }
    void LookTo(bool isRight);  // at once, until it stands in its place again
    // Returns where the lower and the upper half of its head would be, if the figure had this size and leaned to the right
    // by these degrees. Both are measured from its foot, in the card's units.
    std::array<engine::Rect, 2> HeadAt(float size, float degrees) const;
    engine::Vec2 Extent() const;                                           // in the card's units
    void ShowFan(bool isShown) { fan_->gameObject().SetActive(isShown); }  // behind legends
    // Where it stands outside its row, its head would be touched instead of its neighbours.
    void SetHeadTouchable(bool isTouchable) { isHeadTouchable_ = isTouchable, LetHeadBeTouched(Extent()); }
    void Hide(bool isHidden);  // while the figure is somewhere else
    bool IsHidden() const { return !gameObject().ActiveSelf(); }
    engine::Picture& Figure() const { return *figure_; }
    float Sharpness() const { return sharpness_; }
    void OnEnable() override;
    void Update() override;

private:
    float ScaleFor(float size) const;  // size: as in Role
    float MiddleFor(float scale) const;
    engine::Vec2 EdgesOfFoot(float scale) const;
    void Fit();
    void LetHeadBeTouched(engine::Vec2 size);
    void FollowRole(float seconds);
    void Turn(float seconds);
    void Shine();
    engine::Vec2 Swollen() const;
    void Move();

    engine::Ref<engine::Picture> figure_, shadow_, edge_;
    engine::Ref<engine::Sprite> backlight_, spotlight_, fan_;
    engine::Ref<engine::Sprite> contact_;  // the dark ground right below its feet
    engine::Ref<engine::BoxCollider> touched_;
    engine::Ref<engine::GameObject> cast_;  // what lays the shadow on the ground
    bool isHeadTouchable_ = true;
    Role role_;
    float sharpness_ = 1, scale_ = 0;  // scale_: units for each pixel of the texture
    float age_ = 0, hopsAt_ = -1;      // hopsAt_: its age when the last hop begins; -1: none
    engine::Vec2 swelling_{1, 1};
    float swellsAt_ = 0, swellsFor_ = 0;
    float turned_ = 1;  // 1: looks to the right, as in its picture; -1: to the left. In between, while it turns around
    // These follow the role smoothly.
    engine::Vec2 place_{0, 0};
    float eager_ = 0, afraid_ = 0, glows_ = 0, star_ = 0, shaded_ = 0;  // from 0 to 1
    float lean_ = 0;                                                    // in degrees, to where it looks
    float side_ = 0;                                                    // from -1 (looks to the left) to 1
};
}  // namespace battle
