// Dialogs of a bingo.
#pragma once
#include <functional>

#include "game/panels/achievement_window_base.h"
#include "net/requests/campaigns/bingo_tasks.h"
#include "screens/rows.h"

namespace quivel::Bingo {
// A row about a number of completed lines. text: that number.
AchievementWindowBase::Row LineRow(std::string_view text, const ReceivedReward&);
// Fills a list with copies of a row, with a separator between them.
void FillRows(engine::Grid&, const engine::GameObject& original, const std::vector<AchievementWindowBase::Row>&);

void ShowBingoMissions(const BingoInfoData&);
void ShowBingoRewards(const BingoInfoData&);                                      // for all sheets
void AskHowManyDraws(const BingoInfoData&, std::function<void(int count)> draw);  // and shows the possible maximum
ScreenRows BingoDialogRows();
}  // namespace quivel::Bingo
