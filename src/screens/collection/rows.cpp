/*
 * Lists the collection's components by name and its templates by path, each with its type, so that
 * both can be looked up.
 */
#include "screens/rows.h"

#include "screens/collection/card_all_list_ui.h"
#include "screens/collection/card_destruct_ui.h"
#include "screens/collection/surplus.h"

namespace quivel {
ScreenRows CollectionRows() {
    using engine::TypeOf;
    // The three dialog views are in both tables, the two screens only among the templates. Paths
    // must equal those given to MakeTemplate.
    return {.components = {{"DestructCardConfirmView", &TypeOf<DestructCardConfirmView>()},
                           {"SurplusView", &TypeOf<SurplusView>()},
                           {"SelectDestructModeView", &TypeOf<SelectDestructModeView>()}},
            .templates = {{"UI/CardAllList", &TypeOf<CardAllListUI>()},
                          {"UI/CardDestruct", &TypeOf<CardDestructUI>()},
                          {"UI/CardList/DestructCardConfirmView", &TypeOf<DestructCardConfirmView>()},
                          {"UI/CardList/SurplusView", &TypeOf<SurplusView>()},
                          {"UI/CardList/SelectDestructModeView", &TypeOf<SelectDestructModeView>()}}};
}
}  // namespace quivel
