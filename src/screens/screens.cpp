#include "screens.h"

#include "engine/core/templates.h"
#include "loading/loading_parts.h"

namespace quivel {
const engine::ComponentType& CardFaceType();
const engine::ComponentType& CardPagesType();

void AddScreens() {
    AddLoadingParts();
    static const engine::ComponentRow parts[] = {{"CardFace", &CardFaceType()}};
    engine::AddComponentRows(parts);
    static const engine::TemplateRow screens[] = {{"UI/CardAllList", &CardPagesType()}};
    engine::AddTemplateRows(screens);
}
}  // namespace quivel
