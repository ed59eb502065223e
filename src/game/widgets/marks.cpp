/*
 * Drives a mark's alpha tween and a row of page dots. SwitchMark changes the object's visibility
 * and then starts its glow through PlayPingPong, while PaginationDots copies a template sprite as
 * often as needed and reuses the copies.
 */
#include "game/widgets/marks.h"

#include <algorithm>

namespace quivel {
void TweenAlphaExtension::PlayPingPong(engine::AlphaTween& tween, bool isIncreaseAlpha) {
    auto const [low, high] = std::minmax({tween.from, tween.to});
    // Must be read before PlayForward, which can change the direction. For alphas 0.2 and 1 with
    // isIncreaseAlpha false, a forward tween gets from 1 and to 0.2.
    bool const startsLow = isIncreaseAlpha == tween.IsForward();
    tween.from = startsLow ? low : high;
    tween.to = startsLow ? high : low;
    tween.ResetToBeginning();
    tween.PlayForward();
}
void SwitchMark(engine::GameObject& mark, bool isActive) {
    if (mark.ActiveSelf() == isActive) return;
    mark.SetActive(isActive);
    if (auto* const tween = mark.GetComponent<engine::AlphaTween>(); tween && isActive)
        TweenAlphaExtension::PlayPingPong(*tween, false);
}

void PaginationDots::ChangePageNum(int num) {
    int const shown = num < 2 ? 0 : num;
    // The list grows but doesn't shrink; surplus dots are hidden below.
    while (int(_dotSprites.size()) < shown)
        _dotSprites.emplace_back(
            engine::AddChild(_dotsGrid->gameObject(), _dotSpriteOriginal->gameObject()).GetComponent<engine::Sprite>());
    for (int i = 0; i < int(_dotSprites.size()); ++i) _dotSprites[std::size_t(i)]->gameObject().SetActive(i < shown);
    _dotsGrid->Reposition();
}
void PaginationDots::SetActivePageIndex(int pageIndex) {
    for (int i = 0; i < int(_dotSprites.size()); ++i)
        _dotSprites[std::size_t(i)]->spriteName = i == pageIndex ? "carousel_marker_on" : "carousel_marker_off";
}
void PaginationDots::Fields(engine::Binder& b) {
    b("dotsGrid", _dotsGrid), b.Template("dotSpriteOriginal", _dotSpriteOriginal);
}
}  // namespace quivel
