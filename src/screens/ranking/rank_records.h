// Ranks in a dialog, a row each: all that there are, or those that the player has had.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
class SimpleScrollViewUI;

struct RankRecord {
    int rank = 0;  // whose icon it has; 0: none
    std::string title, detail, points, place;
};
void ShowRankRecords(std::string_view dialogTitle, std::vector<RankRecord>);
void FillRankRecords(SimpleScrollViewUI&, std::vector<RankRecord>);  // "UI/Common/rankRecords", in another dialog
std::string RankName(int rankId);

struct ProfileRankList {
    enum class DisplayType { Default, Crossover };
    static void Create(DisplayType);  // what each rank takes
};
}  // namespace quivel
