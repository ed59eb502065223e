/*
 * Describes the types of rankings in one constant table, so that the screen needs no cases of its
 * own. A row holds the format, the ids of the texts and two plain function pointers: one picks the
 * type's months out of the server's list, the other creates the request for a month.
 * RankingInfo::Of finds a row by its RANKING_TYPE.
 */
#include "screens/ranking/ranking_info.h"

namespace quivel {
namespace {
using Periods = RankingInfo::Periods;
constexpr int WholeRuns = 2;  // value of RankingPeriod::detailType

// The format is a template argument because a plain function pointer can't carry it. The class is
// ignored, but the parameter is needed to fit GetRankingDataTask.
template <Format format>
RankingTask AskMasters(int periodId, int) {
    return RankingMasterInfoTask(format, periodId);
}
template <Format format>
RankingTask AskClass(int periodId, int classId) {
    return RankingRankMatchClassInfoTask(format, periodId, classId);
}
template <Periods RankingPeriodList::*list>
const Periods& Of(const RankingPeriodList& periods) {
    return periods.*list;
}
// For lists that exist only during an event. The result is a reference, so a missing list needs an
// empty one that outlives the call.
template <std::optional<Periods> RankingPeriodList::*list>
const Periods& OfEvent(const RankingPeriodList& periods) {
    static const Periods none;
    return periods.*list ? *(periods.*list) : none;
}

constexpr auto masters = Of<&RankingPeriodList::Master>, classes = Of<&RankingPeriodList::RankMatchClass>;
// The rows must be in the order of RANKING_TYPE, which serves as the index.
constexpr RankingInfo rankings[] = {
    {Format::Rotation, false, "Ranking_0002_Menu", "Ranking_0002_Header", "Ranking_0102", "", "",
     AskMasters<Format::Rotation>, masters},
    {Format::Unlimited, false, "Ranking_0305", "Ranking_0002_Header", "Ranking_0102", "", "",
     AskMasters<Format::Unlimited>, masters},
    {Format::Crossover, false, "Ranking_0307", "Ranking_0002_Header", "Ranking_0102", "", "",
     AskMasters<Format::Crossover>, OfEvent<&RankingPeriodList::CrossoverMasterPoint>},
    {Format::Rotation, true, "Ranking_0003_Menu", "Ranking_0003_Header", "Ranking_0101", "", "",
     AskClass<Format::Rotation>, classes},
    {Format::Unlimited, true, "Ranking_0306", "Ranking_0003_Header", "Ranking_0101", "", "",
     AskClass<Format::Unlimited>, classes},
    {Format::Crossover, true, "Ranking_0308", "Ranking_0310", "Ranking_0101", "", "", AskClass<Format::Crossover>,
     OfEvent<&RankingPeriodList::CrossoverClassWin>, "Ranking_0309"},
    {Format::None, false, "Ranking_0004_Menu", "Ranking_0004_Header_Old", "Ranking_0101", "Ranking_0004_Header_New",
     "Ranking_0103", [](int id, int) -> RankingTask { return RankingTwoPickInfoTask(id); },
     Of<&RankingPeriodList::TwoPick>},
    {Format::Sealed, false, "Ranking_Sealed_Menu", "Ranking_Sealed_Header", "Ranking_0103", "", "",
     [](int id, int) -> RankingTask { return RankingSealedInfoTask(id); }, Of<&RankingPeriodList::Sealed>},
};
// Catches a type without a row, but not two rows in the wrong order.
static_assert(std::size(rankings) == std::size_t(RANKING_TYPE::MAX));
}  // namespace

std::span<const RankingInfo, std::size_t(RANKING_TYPE::MAX)> RankingInfo::All() { return rankings; }
bool RankingInfo::IsShown(const RankingPeriodList& periods) const {
    // Both Crossover rankings depend on the months for master points, even the one by class, whose
    // own months come from CrossoverClassWin.
    return Format != Format::Crossover || (periods.CrossoverMasterPoint && !periods.CrossoverMasterPoint->empty());
}
std::string_view RankingInfo::GetHeaderTextId(const RankingPeriod& period) const {
    // A month of whole runs uses the special text if the type has one. For TwoPick, detailType 2
    // gives Ranking_0004_Header_New and other values Ranking_0004_Header_Old; Sealed has no
    // special text and keeps its header either way.
    return period.detailType == WholeRuns && !RunsHeaderTextId.empty() ? RunsHeaderTextId : HeaderTextId;
}
std::string_view RankingInfo::GetUnitTextId(const RankingPeriod& period) const {
    // Chosen separately from the header, so a type may replace just one of the two texts.
    return period.detailType == WholeRuns && !RunsUnitTextId.empty() ? RunsUnitTextId : UnitTextId;
}
}  // namespace quivel
