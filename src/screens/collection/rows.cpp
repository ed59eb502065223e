#include "screens/rows.h"

#include "screens/collection/card_all_list_ui.h"
#include "screens/collection/surplus.h"

namespace quivel {
ScreenRows CollectionRows() {
    using engine::TypeOf;
    return {.components = {{"CardAllListUI", &TypeOf<CardAllListUI>()},
                           {"SurplusView", &TypeOf<SurplusView>()},
                           {"SelectDestructModeView", &TypeOf<SelectDestructModeView>()}},
            .templates = {{"UI/CardAllList", &TypeOf<CardAllListUI>()},
                          {"UI/CardList/SurplusView", &TypeOf<SurplusView>()},
                          {"UI/CardList/SelectDestructModeView", &TypeOf<SelectDestructModeView>()}}};
}
}  // namespace quivel
