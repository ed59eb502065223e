// Small marks: for selected objects, and for pages.
#pragma once
#include "engine/tween/tweener.h"
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
struct TweenAlphaExtension {
    // Plays a tween in both directions. isIncreaseAlpha: begins with rising alpha, whatever it did before.
    static void PlayPingPong(engine::AlphaTween&, bool isIncreaseAlpha);
};
// Shows or hides a mark. If it has a tween, the glow begins at its brightest point.
void SwitchMark(engine::GameObject& mark, bool isActive);

// Shows a dot for each page if there are several.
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
