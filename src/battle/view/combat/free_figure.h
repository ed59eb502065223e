// Followers as actors: their figures can leave the card's frame, and squeeze their eyes when they are hit.
#pragma once
#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;

// A follower's figure, cut out of its card's picture. Until it returns, the card shows only the land behind it.
class FreeFigure : public engine::Component {
public:
    // It lies exactly on the figure in the card. Returns null if the card has no such picture.
    static FreeFigure* CutOut(const BattleCardView&, engine::GameObject& parent, int depth);
    void Return();  // destroys this object
    // In the parent's units, from the card's lower edge, where many figures end. Small figures may be lower than this.
    float Height() const { return height_; }

private:
    float height_ = 0;
    engine::Ref<engine::GameObject> land_;
    engine::Ref<engine::Picture> top_;
};

void LookHurt(const BattleCardView&);  // for a moment, in the card or out of it
}  // namespace battle
