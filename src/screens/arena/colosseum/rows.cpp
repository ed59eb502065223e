#include "screens/rows.h"

namespace quivel {
const engine::ComponentType& ColosseumCardPanelType();
const engine::ComponentType& ColosseumDetailType();
const engine::ComponentType& ColosseumEntryType();
const engine::ComponentType& ColosseumUIType();

ScreenRows ArenaColosseumRows() {
    return {
        .components = {{"ColosseumCardPanel", &ColosseumCardPanelType()}, {"ColosseumEntry", &ColosseumEntryType()}},
        .templates = {{"UI/Colosseum", &ColosseumUIType()},
                      {"UI/MyPage/Colosseum", &ColosseumEntryType()},
                      {"UI/layoutParts/Arena/ColosseumDetail", &ColosseumDetailType()}}};
}
}  // namespace quivel
