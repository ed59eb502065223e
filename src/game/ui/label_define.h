// Common colours and outlines of texts.
#pragma once
#include "engine/ui/widget.h"

namespace quivel {
// Converts channels from 0-255 to 0-1 without clamping: Rgba(51, 34, 0) gives 0.2, about 0.133, 0
// and an alpha of 1. It is constexpr so that the constants below can be built at compile time.
constexpr engine::Color Rgba(int r, int g, int b, int a = 255) {
    return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255};
}

struct LabelDefine {
    static constexpr engine::Color TEXT_COLOR_NORMAL = Rgba(255, 253, 235);
    static constexpr engine::Color TEXT_COLOR_KEYWORD = Rgba(255, 205, 69);
    static constexpr engine::Color TEXT_COLOR_CREAM = Rgba(200, 200, 176);
    static constexpr engine::Color TEXT_COLOR_RED = Rgba(255, 84, 69);
    static constexpr engine::Color TEXT_COLOR_ORANGE = Rgba(255, 211, 66);
    // An alias: changing the normal text colour changes enabled buttons too. The disabled colour
    // is independent.
    static constexpr engine::Color TEXT_COLOR_BUTTON_ENABLE = TEXT_COLOR_NORMAL;
    static constexpr engine::Color TEXT_COLOR_BUTTON_DISABLE = Rgba(85, 85, 85);
    static constexpr engine::Color TEXT_COLOR_B0B0B0 = Rgba(176, 176, 176);

    static constexpr engine::Vec2 OUTLINE_DISTANCE_CLASS_NAME{1.5f, 1.5f};
    static constexpr engine::Color OUTLINE_COLOR_FOOTER_DEFAULT = Rgba(51, 34, 0);
    static constexpr engine::Color OUTLINE_COLOR_FOOTER_DISABLE_DEFAULT = Rgba(19, 20, 12);
    static constexpr engine::Color OUTLINE_COLOR_FOOTER_DISABLE_PUSH = Rgba(29, 28, 19);
};
}  // namespace quivel
