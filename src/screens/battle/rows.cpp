#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& DeckChoiceType();

ScreenRows BattleRows() {
    return {.components = {}, .templates = {{"UI/DeckList", &DeckChoiceType()}}};
}
}  // namespace quivel
