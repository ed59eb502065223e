// Followers as actors: their figures can leave their stands and their cards, strike, and fall when they are hit.
#pragma once
#include <optional>

#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;
class StandingFigure;

// A follower's figure that has left its place. StepOff and CutOut return null if the card has no figure.
class FreeFigure : public engine::Component {
public:
    // It leaves its stand in play, which is empty until it returns.
    static FreeFigure* StepOff(const BattleCardView&, engine::GameObject& parent, int depth);
    // It lies exactly on the figure in the picture of the whole card, which shows only the land until it returns.
    static FreeFigure* CutOut(const BattleCardView&, engine::GameObject& parent, int depth);
    // These poses last until the next one, or until it returns.
    void Strike(const BattleCardView&);
    void Fall(const BattleCardView&);
    void Stand();
    void Return();  // destroys this object
    // Its head moves forward by this part of its height, and its feet stay. This lasts until its next pose.
    void Bend(float forward);
    // These are in the parent's units. The height of a figure that was cut out begins at the lower edge of its card's
    // picture, and only such a figure has a width.
    float Width() const { return width_; }
    float Height() const { return height_; }
    engine::Vec3 Middle() const;         // of what its pose shows
    engine::Vec3 Tip(float bent) const;  // the foremost point of that when it is bent, such as the end of a weapon
    engine::Picture& Shown() const;      // its pose, or the figure itself if it stands or has no such picture
    // Where the figure ends at the right or left, at this height and a little above and below it, in the object's units.
    float EndAt(const engine::GameObject&, float y, bool isRight) const;

private:
    engine::Vec3 InParent(engine::Vec2 placeInShown) const;
    float width_ = 0, height_ = 0;
    engine::Ref<engine::GameObject> land_;  // if it was cut out
    engine::Ref<StandingFigure> standing_;  // if it stepped off its stand
};

engine::Vec2 ExtentOfBlow(const BattleCardView&);  // of its figure while it strikes, in the card's units
// Its figure falls for a moment, on its stand or off it. A beaten one lies until its card leaves, and on its stand, its
// numbers are hidden. If it swells, begin that before.
void KnockOver(const BattleCardView&, bool isBeaten = false);
// Small figures swell most. Without a fight, several may be hit at once, so all swell only a little.
engine::Vec2 SwellingOfHit(const BattleCardView&, bool isInFight);
struct Corners {
    engine::Vec2 low, high;
    void Add(engine::Vec2 point) { low = glm::min(low, point), high = glm::max(high, point); }
};
// Returns the part of its figure between two heights, in the table's units.
std::optional<Corners> FigureBetween(const BattleCardView&, engine::Vec2 heights);
}  // namespace battle
