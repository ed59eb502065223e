/*
 * Lists three dialog templates and ties each to engine::WexelObjs, through which dialogs reach
 * their labels and objects by index.
 */
#include "screens/rows.h"

#include "engine/ui/wexel_objs.h"

namespace quivel {
ScreenRows AccountRows() {
    auto const* const parts = &engine::TypeOf<engine::WexelObjs>();
    return {.components = {},
            .templates = {{"UI/Common/accountBaseOriginal", parts},
                          {"UI/layoutParts/Dialog/PasswordConfirm", parts},
                          {"UI/layoutParts/Dialog/EmailInput", parts}}};
}
}  // namespace quivel
