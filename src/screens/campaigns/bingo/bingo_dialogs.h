// What a bingo asks and tells in dialogs.
#pragma once
#include <functional>

#include "game/panels/achievement_window_base.h"
#include "net/requests/campaigns/bingo_tasks.h"
#include "screens/rows.h"

namespace quivel::Bingo {
// A row about so many lines. text: how many.
AchievementWindowBase::Row LineRow(std::string_view text, const ReceivedReward&);
// Fills a list with copies of a row; all but the last have a line below them.
void FillRows(engine::Grid&, const engine::GameObject& original, const std::vector<AchievementWindowBase::Row>&);

void ShowBingoMissions(const BingoInfoData&);
void ShowBingoRewards(const BingoInfoData&);                                      // of all sheets
void AskHowManyDraws(const BingoInfoData&, std::function<void(int count)> draw);  // and how many he can have
ScreenRows BingoDialogRows();
}  // namespace quivel::Bingo
