#include "screens.h"

#include "rows.h"

namespace quivel {
void AddScreens() {
    constexpr ScreenRows (*folders[])() = {
        CardRows,
        HomeRows,
        LoadingRows,
        SharedRows,
        TitleRows,
    };
    for (auto const rows : folders) {
        auto const folder = rows();
        engine::AddComponentRows(folder.components);
        engine::AddTemplateRows(folder.templates);
    }
}
}  // namespace quivel
