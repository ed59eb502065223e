// The animation of opening packs: the player opens a box and turns the cards in it, eight on a page.
#pragma once
#include <functional>

#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct PackShow {
    PackPtr pack;  // gives the box, the sleeves and the sounds
    PackOpenDetail opened;
    bool isAutoOpen = false;                    // the cards turn by themselves
    std::function<void(bool isSkipped)> onEnd;  // always called exactly once
};
struct CardPackManager {
    // Call this while the screen is faded out. The animation fades in when it begins, and fades out again before it
    // calls onEnd. Then onEnd must open a screen.
    static void Start(PackShow);
};
}  // namespace quivel
