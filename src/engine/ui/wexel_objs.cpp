/*
 * Names the nine lists of parts for binding, and hands the holder to BindMore when Get finds a
 * part missing.
 */
#include "wexel_objs.h"

#include "engine/core/templates.h"

namespace engine {
void WexelObjs::MakeUp() { BindMore(*this); }
void WexelObjs::Fields(Binder& b) {
    b("objects", objects, 0), b("sprites", sprites, 0), b("textures", textures, 0), b("labels", labels, 0);
    b("buttons", buttons, 0), b("colliders", colliders, 0), b("toggles", toggles, 0), b("panels", panels, 0);
    b("progressBars", progressBars, 0);
}
}  // namespace engine
