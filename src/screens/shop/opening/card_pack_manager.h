// The show of opened packs: a box that the player opens, and the cards in it, eight to a page, turned by his finger.
#pragma once
#include <functional>

#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct PackShow {
    PackPtr pack;  // whose box, sleeves and sounds it has
    PackOpenDetail opened;
    bool isAutoOpen = false;                    // nobody needs to turn the cards
    std::function<void(bool isSkipped)> onEnd;  // once, whatever happens
};
struct CardPackManager {
    // Both it and onEnd are called while the screen is faded out: it uncovers the screen when it begins, and covers it
    // again when it has ended. Whoever called it then goes to a screen.
    static void Start(PackShow);
};
}  // namespace quivel
