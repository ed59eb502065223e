/*
 * Lists what this folder registers by name: one component for existing layouts and one template
 * with its type.
 */
#include "screens/rows.h"

#include "screens/shared/category_shell.h"
#include "screens/shared/common_background.h"

namespace quivel {
ScreenRows SharedRows() {
    return {.components = {{"CategoryShell", &engine::TypeOf<CategoryShell>()}},
            .templates = {{"UI/CommonBackGround", &engine::TypeOf<CommonBackGround>()}}};
}
}  // namespace quivel
