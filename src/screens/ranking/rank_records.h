// A dialog with a row for each rank: all existing ranks, or the player's earlier ones.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
class SimpleScrollViewUI;

struct RankRecord {
    int rank = 0;  // its icon is shown; 0: none
    std::string title, detail, points, place;
};
void ShowRankRecords(std::string_view dialogTitle, std::vector<RankRecord>);
void FillRankRecords(SimpleScrollViewUI&, std::vector<RankRecord>);  // fills "UI/Common/rankRecords" in another dialog
std::string RankName(int rankId);

struct ProfileRankList {
    enum class DisplayType { Default, Crossover };
    static void Create(DisplayType);  // shows the requirements of all ranks
};
}  // namespace quivel
