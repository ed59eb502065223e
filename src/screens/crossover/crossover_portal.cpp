// The screen of the format with two classes: how long it is available, the player's rank, and the rewards for ranks.
#include "screens/crossover/crossover_portal.h"

#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/receive_reward.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/simple_scroll_view.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/crossover/crossover_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/other/event_notice.h"
#include "screens/other/first_tips.h"
#include "screens/ranking/master_menu.h"
#include "screens/ranking/rank_records.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Me = PlayerStaticData;

// With false this is the path for the list of files to load, with true the one to read the loaded
// texture. Both depend on the player's current rank.
static std::string CrossoverRankIcon(bool isFetch) {
    return GetAssetTypePath(TwoDigits(Me::UserRank(Format::Crossover)), AssetLoadPathType::RankIcon_L, isFetch);
}
// A rank without data gives an empty name.
static std::string CrossoverRankName(int rankId) {
    auto const* const rank = Me::GetRankInfo(Format::Crossover, rankId);
    return rank ? Text(rank->rank_name) : "";
}

// Ask creates the requests, AddFiles names the rank icon, and Show fills the screen from the
// answers. Taking a reward goes its own way: Receive sends the task, shows what was received and
// calls Refresh, which fetches the info again and redraws the rewards without asking for the rank
// history. isAsking_ blocks further taps in between.
class CrossoverPortal : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("period", period_), b("rankTexture", rankTexture_), b("rankName", rankName_), b("pointName", pointName_);
        b("pointValue", pointValue_), b("nextRank", nextRank_), b("pointGauge", pointGauge_);
        b("rankListButton", rankList_), b("masterButton", master_), b("restrictedButton", restricted_);
        b("detailButton", detail_), b("tipsButton", tips_), b("list", list_), b("trackPoints", trackPoints_);
        b("trackGauge", trackGauge_), b("receiveAllButton", receiveAll_);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Common_0166"), ViewScene::MyPage);
        // Gives a button the decide sound followed by its action. The button to receive everything
        // doesn't use it, because Receive plays its own sound.
        auto const on = [](engine::Button& button, std::function<void()> act) {
            button.onClick.Set([act = std::move(act)] {
                Ui().PlaySe(SeType::SYS_BTN_DECIDE);
                act();
            });
        };
        on(*rankList_, [] { ProfileRankList::Create(ProfileRankList::DisplayType::Crossover); });
        on(*master_, [] { MasterMenu::Open({Format::Crossover}); });
        // info_ is read at the tap, not here, so the id comes from the latest answer.
        on(*restricted_, [this] { OpenEventNotice(info_.RestrictedCardAnnounceId); });
        on(*detail_, [this] { OpenEventNotice(info_.DetailAnnounceId); });
        on(*tips_, [] {
            if (!Ui().IsActiveFirstTips()) Ui().StartFirstTips({FirstTips::Crossover});
        });
        receiveAll_->onClick.Set([this] { Receive(CrossoverReceiveAllRankRewardsTask()); });
        UIBase::onFirstStart();
    }

private:
    std::vector<TaskPtr> Ask() override {
        // The task goes into the list and into asked_ at once, so that Show can read its typed
        // answer later.
        std::vector<TaskPtr> tasks{asked_ = CrossoverInfoTask()};
        // Cleared on each request, so that a player without master rank isn't shown with histories
        // from an earlier one.
        histories_ = nullptr;
        if (Me::IsMasterRank(Format::Crossover)) tasks.push_back(histories_ = CrossoverRankingMasterMyHistoriesTask());
        return tasks;
    }
    void AddFiles(Names& files) override { files.push_back(CrossoverRankIcon(false)); }
    void Show() override {
        // A full reload ends any wait for a reward, so the buttons work again.
        isAsking_ = false;
        ShowRank();
        ShowRewards(asked_->answer);
        auto const* const param = Ui().GetSceneParam<CrossoverPortalParam>(ViewScene::CrossoverPortal);
        // The check for first tips is left out only if the scene was opened with a parameter that
        // says so; no parameter means it takes place.
        if (!param || !param->IsSkipFirstTips) Ui().CheckFirstTips(FirstTips::Crossover);
    }

    void ShowRank() {
        constexpr auto format = Format::Crossover;
        bool const isMaster = Me::IsMasterRank(format), isHighest = Me::IsMaxRank(format);
        int const earned = Me::UserBattlePointEachRank(format), missing = Me::UserNextRankExp(format);
        rankTexture_->mainTexture = GameAssets::Load<engine::Texture>(CrossoverRankIcon(true));
        rankName_->text = CrossoverRankName(Me::UserRank(format));
        pointName_->text = Text(isMaster ? "Profile_0020" : "Profile_0010");
        pointValue_->text = GroupedNumber(isMaster ? Me::UserMasterPoint(format) : Me::UserBattlePoint(format));
        nextRank_->text = isHighest ? "" : Text("Crossover_Next", {GroupedNumber(missing)});
        pointGauge_->gameObject().SetActive(!isMaster);
        int const whole = earned + missing;
        // The gauge shows the share of the current rank: 30 earned and 70 missing give 30 / 100 =
        // 0.3. The highest rank is full, and a total of 0 gives 0 instead of a division by zero.
        pointGauge_->SetValue(isHighest ? 1 : whole > 0 ? float(earned) / float(whole) : 0);
        // histories_ is null unless the player had master rank when the request was made, and at()
        // needs the key, so the tests must keep this order.
        bool const hasHistory = histories_ && histories_->answer.contains(format) &&
                                !histories_->answer.at(format).rankingHistories.empty();
        UIManager::SetObjectToGrey(master_->gameObject(), !isMaster || !hasHistory);
    }

    // ---- rewards for ranks
    AchievementWindowBase::Row RowOf(const CrossoverRewardInfo& reward) {
        using enum CrossoverRewardInfo::RewardStatus;
        AchievementWindowBase::Row row{.title = Text("Crossover_Reach", {CrossoverRankName(reward.Rank)}),
                                       .type = UserGoods::Type(reward.Reward.reward_type),
                                       .id = reward.Reward.rewardUserGoodsId,
                                       .count = reward.Reward.reward_count,
                                       .isReceived = reward.Status == Received};
        // A received reward has no button. One not yet achieved has a grey button, and one ready
        // to take a gold one.
        if (reward.Status != Received)
            row.button = {.text = Text("Mail_0023"),
                          .onClick = [this, id = reward.RewardId] { Receive(CrossoverReceiveRankRewardTask(id)); },
                          .isGrey = reward.Status == NotAchieved,
                          .isGold = reward.Status == NotReceived};
        return row;
    }
    void ShowRewards(const CrossoverInfo& info) {
        // Kept as a copy, because the notice buttons read it long after this answer.
        info_ = info;
        // The period needs both times; if either is missing, the text is empty.
        period_->text =
            info.BeginTime && info.EndTime
                ? Text("Crossover_Period",
                       {ConvertTime::ToLocal(*info.BeginTime, *info.EndTime, ConvertTime::FORMAT::TIME_DATE_LONG)})
                : "";
        bool const isMaster = Me::IsMasterRank(Format::Crossover);
        trackPoints_->text = isMaster
                                 ? Text("Crossover_TrackDone")
                                 : Text("Crossover_Track", {GroupedNumber(info.CurrentBP), GroupedNumber(info.MaxBP)});
        // 500 of 2000 points give 0.25. Points above the maximum stay at 1, and a maximum of 0
        // gives an empty gauge.
        trackGauge_->SetValue(info.MaxBP > 0 ? std::clamp(float(info.CurrentBP) / float(info.MaxBP), 0.f, 1.f) : 0);
        bool const hasSome = std::ranges::any_of(info.RewardInfoList, [](auto& reward) {
            return reward.Status == CrossoverRewardInfo::RewardStatus::NotReceived;
        });
        UIManager::SetObjectToGrey(receiveAll_->gameObject(), !hasSome);
        // Compared before the rows are cleared. Taking a reward alters a row's status, so with 12
        // rows before and 12 after, the plates are just filled again.
        bool const isSameList = rows_.size() == info.RewardInfoList.size();
        rows_.clear();
        for (auto const& reward : info.RewardInfoList) rows_.push_back(RowOf(reward));
        if (isSameList) return list_->FillAgain();  // keeps the scroll position
        // The callback looks up rows_ by index whenever a plate is filled, so rows_ must already
        // be complete and must match the count given here.
        list_->CreateScrollView(int(rows_.size()), [this](int index, engine::GameObject& plate) {
            plate.GetComponent<AchievementWindowBase>()->Show(rows_[std::size_t(index)]);
        });
    }
    // The player receives the rewards with this answer. The list is then updated from the server.
    void Receive(const std::shared_ptr<AnsweredTask<ReceivedRewards>>& task) {
        // Sets the flag and tests its old value in one step: the first tap goes on, later ones
        // return until Show or the answer to Refresh clears it.
        if (std::exchange(isAsking_, true)) return;
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        AskServer(
            task,
            [self = Ref(this), answer = &task->answer] {
                // answer points into the task and is valid only as long as the task exists. The
                // dialog appears even if the screen has been closed; only the refresh needs the
                // screen.
                ReceiveReward::ShowReadDialog(RewardsToShow(*answer));
                if (self) self->Refresh();
            },
            [self = Ref(this)] {
                if (self) self->GiveUp();  // the event may be over; home has the current state
            });
    }
    void Refresh() {
        auto const task = CrossoverInfoTask();
        AskServer(
            task,
            [self = Ref(this), answer = &task->answer] {
                if (!self) return;
                // Taps are accepted again only now, when the new statuses are about to be drawn.
                self->isAsking_ = false;
                self->ShowRewards(*answer);
            },
            [self = Ref(this)] {
                if (self) self->GiveUp();  // the displayed data is outdated
            });
    }

    Ref<engine::Label> period_, rankName_, pointName_, pointValue_, nextRank_, trackPoints_;
    Ref<engine::Picture> rankTexture_;
    Ref<UIGauge> pointGauge_, trackGauge_;
    Ref<engine::Button> rankList_, master_, restricted_, detail_, tips_, receiveAll_;
    Ref<SimpleScrollViewUI> list_;
    decltype(CrossoverInfoTask()) asked_;
    // Null if the last Ask was made without master rank.
    decltype(CrossoverRankingMasterMyHistoriesTask()) histories_;
    CrossoverInfo info_;
    // The source for the plates of list_; replaced as a whole by ShowRewards.
    std::vector<AchievementWindowBase::Row> rows_;
    // True from an accepted tap until the refreshed list arrives.
    bool isAsking_ = false;
};

// The class is visible only in this file, so this row is how other code gets to it.
ScreenRows CrossoverRows() { return {.templates = {{"UI/CrossoverPortal", &engine::TypeOf<CrossoverPortal>()}}}; }
}  // namespace quivel
