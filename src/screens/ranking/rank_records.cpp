/*
 * Shows lists of ranks as rows with an icon and four texts. ProfileRankList and
 * MasterMenu::OpenPast prepare RankRecords and pass them to ShowRankRecords, which opens the
 * dialog and leaves the rows to FillRankRecords. That one gives the scroll view two functions, one
 * to fill a plate and one to name the files a row needs, and both share the same records.
 */
#include "screens/ranking/rank_records.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/simple_scroll_view.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// isFetch false names the file to load, true gives the path for fetching it afterwards, as filesOf
// and RankRecordRow::Show do.
static std::string SmallRankIcon(int rank, bool isFetch) {
    return GetAssetTypePath(TwoDigits(rank), AssetLoadPathType::RankIcon_S, isFetch);
}

class RankRecordRow : public engine::Component {
public:
    // Sets every part, even an icon that is missing, so a plate used for another record before
    // shows nothing of it. The icon must have been loaded through filesOf.
    void Show(const RankRecord& record) {
        icon->mainTexture = record.rank ? GameAssets::Load<engine::Texture>(SmallRankIcon(record.rank, true)) : nullptr;
        icon->alpha = icon->mainTexture ? 1 : 0;
        title->text = record.title, detail->text = record.detail;
        points->text = record.points, place->text = record.place;
    }
    void Fields(engine::Binder& b) override {
        b("icon", icon), b("title", title), b("detail", detail), b("points", points), b("place", place);
    }

private:
    Ref<engine::Picture> icon;
    Ref<engine::Label> title, detail, points, place;
};
// The class is known in this file alone, so RankingRows gets its type through this function.
const engine::ComponentType& RankRecordRowType() { return engine::TypeOf<RankRecordRow>(); }

void FillRankRecords(SimpleScrollViewUI& list, std::vector<RankRecord> records) {
    // Counted before the records are moved away.
    int const count = int(records.size());
    // Both functions hold this pointer, so the records live as long as the list may still ask for
    // a row.
    auto const shown = std::make_shared<const std::vector<RankRecord>>(std::move(records));
    auto const fill = [shown](int row, engine::GameObject& plate) {
        plate.GetComponent<RankRecordRow>()->Show((*shown)[std::size_t(row)]);
    };
    auto const filesOf = [shown](int row) {
        int const rank = (*shown)[std::size_t(row)].rank;
        // A record without a rank has no icon and so nothing to load.
        return rank ? std::vector{SmallRankIcon(rank, false)} : std::vector<std::string>();
    };
    list.CreateScrollView(count, fill, filesOf);
}
void ShowRankRecords(std::string_view dialogTitle, std::vector<RankRecord> records) {
    auto& host = UiHost::Get();
    auto* const dialog = host.OpenDialog(
        {.size = DialogSize::M, .title = std::string(dialogTitle), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return;
    auto& list = *dialog->Fill(host.Template("rankRecords")).GetComponentInChildren<SimpleScrollViewUI>(true);
    dialog->AddVScrollBar(list.ScrollView());
    FillRankRecords(list, std::move(records));
}

std::string RankName(int rankId) {
    auto const& ranks = PlayerRecords::Current().RankInfoList;
    // An unknown id, such as 0 for no rank, gives an empty name rather than an error.
    auto const rank = std::ranges::find(ranks, rankId, &RankInfo::RankId);
    return rank == ranks.end() ? "" : Text(rank->rank_name);
}

void ProfileRankList::Create(DisplayType type) {
    bool const isCrossover = type == DisplayType::Crossover;
    auto const& player = PlayerRecords::Current();
    std::vector<RankRecord> records;
    int points = 0, masterPoints = 0;
    for (auto const& rank : isCrossover ? CardRules::Current().crossover.Ranks : player.RankInfoList) {
        // Decides which of the two sums the row shows.
        bool const isMaster = rank.RankId > UserRank::MASTER_RANK_INDEX + 1;  // the first one takes battle points
        records.push_back(
            {.rank = rank.RankId,
             .title = Text(rank.rank_name),
             .detail = rank.match_count ? Text("Battle_0415", {rank.match_count, rank.necessary_win}) : "",
             .points = isMaster ? Text("Profile_MasterPoints", {GroupedNumber(masterPoints)})
                                : Text("Profile_BattlePoints", {GroupedNumber(points)})});
        // Updated after the row is added, because a rank is reached with what the ranks before it
        // require. With accumulate_point 100 and 300 in the first two ranks, the first three rows
        // show 0, 100 and 300. Battle points come as totals and are replaced, while master points
        // come per rank and are added up. The ranks must therefore be in ascending order.
        points = rank.accumulate_point, masterPoints += rank.necessaryMasterPoint;
    }
    ShowRankRecords(Text(isCrossover ? "Profile_0044" : "Profile_0012"), std::move(records));
}
}  // namespace quivel
