// Followers as actors: their figures can leave their stands and their cards, strike, and fall when they are hit.
#pragma once
#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;
class StandingFigure;

// A follower's figure that has left its place. These functions return null if the card has none.
class FreeFigure : public engine::Component {
public:
    static FreeFigure* StepOff(const BattleCardView&, engine::GameObject& parent, int depth);  // its stand in play
    // It lies exactly on the figure in the picture of the whole card, which shows only the land until it returns.
    static FreeFigure* CutOut(const BattleCardView&, engine::GameObject& parent, int depth);
    // These poses last until the next one, or until it returns.
    void Strike(const BattleCardView&);
    void Fall(const BattleCardView&);
    void Stand();
    void Return();  // destroys this object
    // In the parent's units.
    float Width() const { return width_; }
    float Height() const { return height_; }
    engine::Vec3 Middle() const;  // of what its pose shows
    // Where the figure ends at the right or left, at this height and a little above and below it, in the object's units.
    float EndAt(const engine::GameObject&, float y, bool isRight) const;

private:
    float width_ = 0, height_ = 0;
    engine::Ref<engine::GameObject> land_;
    engine::Ref<StandingFigure> standing_;
};

engine::Vec2 ExtentOfBlow(const BattleCardView&);  // of its figure while it strikes, in the card's units
void KnockOver(const BattleCardView&);             // for a moment, on its stand or off it
}  // namespace battle
