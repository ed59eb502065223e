/*
 * Creates numbered objects on demand and binds the widget lists to a layout, so callers can use
 * numbers that the layout never mentioned.
 */
#include "ui_objs.h"

namespace quivel {
engine::GameObject& UiObjs::Object(int i) {
    // Asking for 4 in a list of two makes it five long; slots 2 and 3 stay empty until requested.
    // The index must not be negative.
    if (i >= int(objects.size())) objects.resize(std::size_t(i) + 1);
    auto& object = objects[std::size_t(i)];
    if (!object) object = gameObject().Need("object" + std::to_string(i));
    return *object;
}

void UiObjs::Fields(engine::Binder& b) {
    auto const list = [&](std::string_view count, std::string_view name, auto& parts) {
        int size = int(parts.size());
        // The count goes first, because the size it may change is needed to bind the list.
        b(count, size);
        b(name, parts, size);
    };
    list("objectCount", "objects", objects);
    list("spriteCount", "sprites", sprites);
    list("textureCount", "textures", textures);
    list("labelCount", "labels", labels);
    list("buttonCount", "buttons", buttons);
    list("boxCount", "boxes", boxes);
    list("toggleCount", "toggles", toggles);
    list("panelCount", "panels", panels);
    list("progressBarCount", "progressBars", progressBars);
    b.Optional("tweenPosition", tweenPosition);
    b.Optional("tweenScale", tweenScale);
    b.Optional("tweenAlpha", tweenAlpha);
    b("flag", flag);
}
}  // namespace quivel
