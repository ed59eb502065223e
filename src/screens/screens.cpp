#include "screens.h"

#include "battle/view/table/battle_parts.h"
#include "rows.h"

namespace quivel {
void AddScreens() {
    constexpr ScreenRows (*folders[])() = {
        CardRows,
        DeckEditorRows,
        DeckRows,
        HomeRows,
        LoadingRows,
        OtherRows,
        ProfileRows,
        SettingsRows,
        SharedRows,
        TitleRows,
    };
    for (auto const rows : folders) {
        auto const folder = rows();
        engine::AddComponentRows(folder.components);
        engine::AddTemplateRows(folder.templates);
    }
    battle::AddBattleParts();
}
}  // namespace quivel
