/*
 * Shows a master's standing in one format at a time and lets the player turn between formats. Open
 * makes two requests, one after the other, and Show builds the dialog from the first answer; a
 * failed request opens nothing. Init then fills the page for formats_[now_], taking seasons from
 * histories_ and ranks from PlayerStaticData. ChangeFormat moves now_ while the page is invisible
 * and calls Init again. OpenPast turns the same histories into rows for ShowRankRecords.
 */
#include "screens/ranking/master_menu.h"

#include "engine/tween/tween.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/format_behavior.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "screens/ranking/rank_records.h"
#include "screens/ranking/ranking_info.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

static std::string SeasonName(int periodNum) { return Master::Current()->GetMasterRankingSeasonText(periodNum); }
static std::string TermOf(const MyMasterRanking& season) {
    return ConvertTime::GetLocalPeriod(season.beginTime, season.endTime, ConvertTime::FORMAT::TIME_DATE_LONG);
}

// With isFetch false it gives the name for the list of files to load, with true the path from
// which the loaded texture is fetched. Init needs both for the same rank.
static std::string LargeRankIcon(int rank, bool isFetch) {
    return GetAssetTypePath(TwoDigits(rank), AssetLoadPathType::RankIcon_L, isFetch);
}

void MasterMenu::Open(std::vector<Format> formats) {
    // Drops formats in which the player isn't a master, so callers may pass more than needed. If
    // none is left, nothing opens.
    std::erase_if(formats, [](Format format) { return !PlayerStaticData::IsMasterRank(format); });
    if (formats.empty()) return;
    // The first format decides for the whole list, which is why Crossover can't be mixed with
    // normal formats: both requests exist in a separate version for it.
    bool const isCrossover = formats[0] == Format::Crossover;
    auto const histories = isCrossover ? CrossoverRankingMasterMyHistoriesTask() : RankingMasterMyHistoriesTask();
    auto const seasons = isCrossover ? CrossoverGetGrandMasterTask() : GetGrandMasterTask();
    AskServer(
        histories,
        [formats, seasons, answer = &histories->answer] {
            // The histories are copied into the second callback, so they don't depend on the first
            // task still existing. The second answer isn't read here; Init and ShowGrandMaster
            // take the grand master data from PlayerStaticData.
            AskServer(
                seasons, [formats, histories = *answer] { Show(formats, histories); }, [] {});
        },
        [] {});
}
void MasterMenu::Show(const std::vector<Format>& formats, MasterHistories histories) {
    std::vector<Format> known;
    // A format without any history has no page. If that leaves none, a plain message replaces the
    // dialog.
    for (auto format : formats)
        if (!histories[format].rankingHistories.empty()) known.push_back(format);
    auto& host = UiHost::Get();
    if (known.empty()) {
        host.OpenDialog({.text = Text("Profile_0024")});
        return;
    }
    auto* const dialog = host.OpenDialog({.size = DialogSize::L, .title = Text("Profile_0018")});
    if (!dialog) return;
    auto& menu = *dialog->Fill(host.Template("masterMenu")).GetComponent<MasterMenu>();
    menu.dialog_ = dialog;
    // formats_ and histories_ must be set before Init, which looks up the season of formats_[now_]
    // at once.
    menu.formats_ = std::move(known);
    menu.histories_ = std::move(histories);
    menu.prev_->onClick.Set([&menu] { menu.ChangeFormat(-1); });
    menu.next_->onClick.Set([&menu] { menu.ChangeFormat(1); });
    for (auto const& arrow : {menu.prev_, menu.next_}) arrow->gameObject().SetActive(menu.formats_.size() > 1);
    menu.past_->onClick.Set([&menu] { menu.OpenPast(); });
    menu.ranking_->onClick.Set([&menu] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        // RankingUI reads this value when it opens, so it starts with the first type, the masters
        // of Rotation.
        PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::RANKING_START_TYPE, int(RANKING_TYPE::MIN));
        menu.dialog_->CloseSoon();
        UiHost::Get().ChangeViewScene(ViewScene::Ranking);
    });
    menu.Init();
}

// ---- changing the format
void MasterMenu::OnPress(bool isPressed) {
    if (isPressed) flick_.Begin();
}
void MasterMenu::OnDrag(engine::Vec2 pixels) {
    // Turn gives 0 as long as the drag doesn't turn the page. With a single format a drag has no
    // effect, just as the arrows are hidden.
    if (int const by = flick_.Turn(pixels.x); by && formats_.size() > 1) ChangeFormat(by);
}
void MasterMenu::ChangeFormat(int by) {
    // Ignores further turns while the old page fades out; otherwise a second tween would move now_
    // once more. The flag is cleared before the new page fades in, so the player can already turn
    // on during that time.
    if (std::exchange(isChanging_, true)) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    constexpr float time = 0.2f;
    engine::tween::AlphaTo(gameObject(), {.to = 0, .time = time, .onComplete = [this, by] {
                                              // Adding the size first keeps the unsigned sum right
                                              // for -1. With 3 formats and now_ 0, 0 + 3 - 1 gives
                                              // 2, the last one; from 2, +1 gives 6 % 3 = 0.
                                              now_ = (now_ + formats_.size() + std::size_t(by)) % formats_.size();
                                              Init();
                                              isChanging_ = false;
                                              engine::tween::AlphaTo(gameObject(), {.to = 1, .time = time});
                                          }});
}

// ---- showing a format
void MasterMenu::Init() {
    auto const& season = Seasons().running;
    format_->text = FormatBehaviorManager::GetFormatName(formats_[now_]);
    season_->text = SeasonName(season.periodNum);
    term_->text = TermOf(season);
    // Until the season is calculated, the points show as 0 and the place as a dash. A calculated
    // season without a place, rank 0, gets the dash too.
    points_->text = Text("Profile_MasterPoints", {GroupedNumber(season.isCalculated ? season.score : 0)});
    order_->text = season.isCalculated && season.rank > 0 ? GroupedNumber(season.rank) : "–";
    ShowGrandMaster();
    auto const& record = PlayerStaticData::RankRecord(formats_[now_]);
    auto const& past = record.grandMasterData.rankId;
    // Pairs each picture with its rank: the large symbol with the current one, then one icon for
    // each grand master season. `past` must not be longer than GRAND_MASTER_PERIOD, the size of
    // seasonIcons_.
    std::vector<std::pair<Ref<engine::Picture>, int>> icons{{symbol_, record.rank}};
    for (std::size_t i = 0; i < past.size(); ++i) icons.emplace_back(seasonIcons_[i], past[i]);
    AssetGroup::Names files;
    for (auto const& [picture, rank] : icons) {
        // Hidden until its texture is there, so the icon of the previous format isn't seen under
        // the new name. Ranks up to MASTER_RANK_INDEX load nothing and stay hidden.
        picture->alpha = 0;
        if (rank > UserRank::MASTER_RANK_INDEX) files.push_back(LargeRankIcon(rank, false));
    }
    // The callback has its own copy of the pairs, since the local list is gone when loading ends.
    files_.Load(std::move(files), [icons] {
        for (auto const& [picture, rank] : icons) {
            if (rank <= UserRank::MASTER_RANK_INDEX) continue;
            picture->mainTexture = GameAssets::Load<engine::Texture>(LargeRankIcon(rank, true));
            picture->alpha = picture->mainTexture ? 1 : 0;
        }
    });
}
// The three seasons that count for the highest rank.
void MasterMenu::ShowGrandMaster() {
    bool const isShown = formats_[now_] != Format::Crossover;
    grandMaster_->SetActive(isShown);
    if (!isShown) return;
    auto const& past = PlayerStaticData::RankRecord(formats_[now_]).grandMasterData;
    for (std::size_t i = 0; i < past.id.size(); ++i) {
        bool const isMaster = past.rankId[i] > UserRank::MASTER_RANK_INDEX;
        // Points are shown for seasons that have begun and have a rank. With season ids 11, 12 and
        // 13 and 12 running, the third gets the text Profile_0033 instead, and so does an earlier
        // one with rankId 0.
        bool const isKnown = past.rankId[i] != 0 && Seasons().running.periodId >= past.id[i];
        seasonNames_[i]->text = past.id[i] ? SeasonName(past.periodNum[i]) : "";
        seasonRanks_[i]->text = isMaster ? RankName(past.rankId[i]) : "";
        seasonPoints_[i]->text =
            isKnown ? Text("Profile_MasterPoints", {GroupedNumber(past.masterPoint[i])}) : Text("Profile_0033");
    }
}
void MasterMenu::OpenPast() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    std::vector<RankRecord> records;
    for (auto const& season : Seasons().rankingHistories) {
        // The running season is already on the main page. If it's the only one, the list stays
        // empty and a message is shown.
        if (season.periodId == Seasons().running.periodId) continue;
        // The place has three forms: a note while the season is still being counted, the number if
        // there is one, and otherwise a dash.
        records.push_back({.rank = season.masterRankId,
                           .title = SeasonName(season.periodNum) + "  " + RankName(season.masterRankId),
                           .detail = TermOf(season),
                           .points = Text("Profile_MasterPoints", {GroupedNumber(season.score)}),
                           .place = !season.isCalculated ? Text("Profile_Counting")
                                    : season.rank > 0    ? Text("Profile_Place", {GroupedNumber(season.rank)})
                                                         : "–"});
    }
    if (records.empty()) {
        UiHost::Get().OpenDialog({.text = Text("Profile_0025")});
        return;
    }
    ShowRankRecords(Text("Profile_0021"), std::move(records));
}

// The fields that hold one part for each season are bound as whole arrays, under one name each.
void MasterMenu::Fields(engine::Binder& b) {
    b("format", format_), b("season", season_), b("term", term_), b("order", order_), b("points", points_);
    b("symbol", symbol_), b("prev", prev_), b("next", next_), b("past", past_), b("ranking", ranking_);
    b("grandMaster", grandMaster_);
    b("seasonName", seasonNames_), b("seasonPoints", seasonPoints_);
    b("seasonRank", seasonRanks_), b("seasonIcon", seasonIcons_);
}
}  // namespace quivel
