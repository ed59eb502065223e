#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& CardFaceType();
const engine::ComponentType& CardPagesType();

ScreenRows CardRows() {
    return {.components = {{"CardFace", &CardFaceType()}}, .templates = {{"UI/CardAllList", &CardPagesType()}}};
}
}  // namespace quivel
