// Small marks: round what is chosen, and below pages.
#pragma once
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
struct TweenAlphaExtension {
    // Starts a tween that goes to and fro with its rise, or with its fall, whatever its last direction was.
    static void PlayPingPong(engine::AlphaTween&, bool isIncreaseAlpha);
};
// Shows or hides it; a mark with a tween glows from its brightest on.
void SwitchMark(engine::GameObject& mark, bool isActive);

// A dot for each page, if there are several.
class PaginationDots : public engine::Component {
public:
    void ChangePageNum(int num);
    void SetActivePageIndex(int pageIndex);
    void SetActivePageNumber(int pageNo) { SetActivePageIndex(pageNo - 1); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> _dotsGrid;
    engine::Ref<engine::Sprite> _dotSpriteOriginal;
    std::vector<engine::Ref<engine::Sprite>> _dotSprites;
};
}  // namespace quivel
