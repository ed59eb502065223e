// Each folder of screens has a small table of its own, rows.cpp: the components that its layouts may name, and its
// templates. A screen that nobody else talks to lives whole in its .cpp and only tells its kind (MyPageType).
#pragma once
#include <vector>

#include "engine/core/templates.h"

namespace quivel {
struct ScreenRows {
    std::vector<engine::ComponentRow> components;
    std::vector<engine::TemplateRow> templates;
};
// A new folder adds a line here and one in screens.cpp.
ScreenRows ArenaColosseumRows();
ScreenRows ArenaCompetitionRows();
ScreenRows ArenaDraftRows();
ScreenRows ArenaEntryRows();
ScreenRows ArenaLobbyRows();
ScreenRows ArenaSealedRows();
ScreenRows BattleRows();
ScreenRows CardRows();
ScreenRows CollectionRows();
ScreenRows DeckEditorRows();
ScreenRows DeckRows();
ScreenRows HomeCenterRows();
ScreenRows HomeRows();
ScreenRows HomeTabRows();
ScreenRows LoadingRows();
ScreenRows MatchingRows();
ScreenRows OtherRows();
ScreenRows PeopleRows();
ScreenRows ProfileRows();
ScreenRows PuzzleRows();
ScreenRows RankingRows();
ScreenRows SettingsRows();
ScreenRows SharedRows();
ScreenRows ShopCrystalRows();
ScreenRows ShopExchangeRows();
ScreenRows ShopOpeningRows();
ScreenRows ShopPackRows();
ScreenRows ShopSeriesRows();
ScreenRows ShopSharedRows();
ScreenRows TitleRows();
}  // namespace quivel
