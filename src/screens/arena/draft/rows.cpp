/*
 * Lists the draft's panel and templates with their types; TwoPickUIType is declared by hand, while
 * the other types come from the included headers.
 */
#include "screens/rows.h"

#include "screens/arena/draft/two_pick_card_select.h"
#include "screens/arena/draft/two_pick_class_select.h"

namespace quivel {
const engine::ComponentType& TwoPickUIType();

ScreenRows ArenaDraftRows() {
    using engine::TypeOf;
    return {.components = {{"TwoPickClassSelectCharaPanel", &TypeOf<TwoPickClassSelectCharaPanel>()}},
            .templates = {{"UI/TwoPick", &TwoPickUIType()},
                          {"UI/layoutParts/Arena/ClassSelect", &TypeOf<TwoPickClassSelectBase>()},
                          {"UI/layoutParts/Arena/CardSelect", &TypeOf<TwoPickCardSelectBase>()}}};
}
}  // namespace quivel
