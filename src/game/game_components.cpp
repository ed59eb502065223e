#include "game_components.h"

#include "engine/core/templates.h"
#include "ui_base.h"

namespace quivel {
void AddGameComponents() {
    static const engine::ComponentRow components[] = {{"UIAtlasSet", &engine::TypeOf<UIAtlasSet>()}};
    engine::AddComponentRows(components);
}
}  // namespace quivel
