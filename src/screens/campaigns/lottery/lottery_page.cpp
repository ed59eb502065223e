// The screen of a lottery: the boxes that the player has earned or opened, and those still to earn.
#include "engine/ui/lists.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/panels/treasure_box.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/campaigns/event_over.h"
#include "screens/campaigns/lottery/lottery_boxes.h"
#include "screens/campaigns/lottery/lottery_dialogs.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref, engine::Vec2;

namespace {
// Positions, by the number of boxes and whether the last one is large.
struct LayoutData {
    // Compared with the size of LotteryRewardList to choose the row.
    std::size_t boxes;
    bool isBigChance;
    struct Group {
        // This is where the background goes; the grid has a position of its own, which can differ,
        // as in the first row with -180 and -266.
        Vec2 place;
        int width, height;
        Vec2 grid, cell;
        int perLine;
        // For missions, Show makes no more boxes than this and leaves out the rest.
        std::size_t most;
    } days, missions;
};
// Keep the order of the rows: LayoutOf falls back on indexes 0 and 3. The last row is for a
// lottery that has mission boxes but no daily ones, so its missions stand in the middle.
constexpr LayoutData layouts[] = {
    {10,
     false,
     {{-180, -54}, 908, 396, {-266, -54}, {143, 186}, 5, 10},
     {{458, -54}, 349, 396, {458, -54}, {164, 186}, 2, 4}},
    {12,
     false,
     {{-180, -54}, 912, 396, {-180, -54}, {150, 186}, 6, 12},
     {{458, -54}, 349, 396, {458, -54}, {164, 186}, 2, 4}},
    {8,
     false,
     {{-180, -54}, 908, 396, {-266, -54}, {175, 186}, 4, 8},
     {{458, -54}, 349, 396, {458, -54}, {164, 186}, 2, 4}},
    {10,
     true,
     {{-259, -54}, 750, 396, {-259, -54}, {145, 186}, 5, 10},
     {{378, 46}, 508, 196, {378, 46}, {164, 186}, 3, 3}},
    {12,
     true,
     {{-259, -54}, 750, 396, {-259, -54}, {123, 186}, 6, 12},
     {{378, 46}, 508, 196, {378, 46}, {164, 186}, 3, 3}},
    {0, false, {{0, 0}, 0, 0, {0, 0}, {145, 186}, 1, 0}, {{0, -54}, 912, 396, {0, -54}, {175, 186}, 5, 10}},
};
const LayoutData& LayoutOf(const LotteryInfoData& lottery) {
    for (auto const& layout : layouts)
        if (layout.boxes == lottery.LotteryRewardList.size() &&
            layout.isBigChance == lottery.BigChanceReward.has_value())
            return layout;
    // No row fits exactly, so the one for 10 boxes is taken. For example, 9 boxes without a big
    // chance use row 0 and fill one line of 5 and one of 4.
    return layouts[lottery.BigChanceReward ? 3 : 0];
}

// The caller must keep index within the tables. With a big chance it must stay below 3, which the
// limit of 3 missions in those layouts ensures; otherwise the first table is used just for lists
// that fit in it.
std::string CategoryOf(const LotteryInfoData& lottery, std::size_t index) {
    static constexpr const char *usual[] = {"Story_0052", "Mission_0079", "MyPage_0009", "MyPage_0011"},
                                *withBigChance[] = {"Mission_0093", "Mission_0094", "Mission_0095"};
    if (lottery.BigChanceReward) return Text(withBigChance[index]);
    if (lottery.MissionRewardList.size() <= std::size(usual)) return Text(usual[index]);
    // Adding 10000 and cutting off the first digit keeps the leading zeros: index 0 gives 10099
    // and so "0099", index 1 gives 10100 and so "0100".
    return Text("Mission_" + std::to_string(10099 + index).substr(1));  // "Mission_0099" and the following ones
}

// AddFiles builds the path of the sound's sheet from this name, and the opening of a box plays it
// by the same name, so the two must agree.
constexpr std::string_view SE_BOX_OPEN_LOTTERY_TICKET_01 = "se_sys_box_open_lottery_ticket_01";

// Asks for the lottery, then builds the whole screen from the answer. Ask stores the task in
// info_, and AddFiles and Show read it through Lottery(). A tap on a box goes through
// OnClickTreasureBox to the server, then to the opening animation, and ends in the reward dialog,
// while isBusy_ blocks other taps.
class LotteryPage : public AnsweredScreen {
public:
    using Kind = LotteryTreasureBox::Kind;
    void Fields(engine::Binder& b) override {
        b("textureTopImage", _textureTopImage), b("labelCampaignPeriod", _labelCampaignPeriod);
        b("backGround", _backGround), b("treasureBoxBackGround", _treasureBoxBackGround);
        b("missionBoxBackGround", _missionBoxBackGround), b("gridTreasureBox", _gridTreasureBox);
        b("missionListParent", _missionListParent), b("itemListRoot", _itemListRoot);
        b("missionListRoot", _missionListRoot), b("doubleChanceTreasureBox", _doubleChanceTreasureBox);
        b("bigChanceTreasureBox", _bigChanceTreasureBox), b("missionFactorButton", _missionFactorButton);
        b("rewardSiteButton", _rewardSiteButton), b.Template("treasureBox", box_);
    }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        // Show may move this button, so its height in the layout is saved before that. Reading it
        // again later could give the moved height.
        siteY_ = _rewardSiteButton->gameObject().LocalPosition().y;
        Ui().CreateTopBar(gameObject(), Text("Lottery_Header"), ViewScene::MyPage);
        _rewardSiteButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            UIManager::ShowDialogUrl(Text("Mission_0049"), Lottery().InfoUrl);
        });
        _missionFactorButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            ShowLotteryMissions(Lottery());
        });
        UIBase::onFirstStart();
    }

private:
    // Valid only after Ask has set info_. The buttons' handlers call this when pressed, so they
    // use the latest answer.
    const LotteryInfoData& Lottery() const { return info_->answer; }
    std::vector<TaskPtr> Ask() override {
        // The parameter is missing if the scene was opened without one; then 0 is sent.
        auto const* const number = Ui().GetSceneParam<int>(ViewScene::LotteryPage);
        return {info_ = LotteryInfoTask(number ? *number : 0)};
    }
    void AddFiles(Names& files) override {
        LotteryTreasureBox::AddFiles(files);
        // These names come from the answer, so the list can't be made before it has arrived. Show
        // later loads the same two pictures with isFetch true.
        files.push_back(LotteryTreasureBox::PicturePath(Lottery().BannerFileName, false));
        files.push_back(GetAssetTypePath(Lottery().BackGroundFileName, AssetLoadPathType::Background, false));
        files.push_back("s/" + std::string(SE_BOX_OPEN_LOTTERY_TICKET_01) + ".acb");
    }
    void Show() override {
        // A new answer replaces the boxes, so a tap that was still pending must not keep the new
        // ones blocked.
        isBusy_ = false;
        auto const& lottery = Lottery();
        auto const& layout = LayoutOf(lottery);
        ShowPeriod();
        ShowPicture(*_textureTopImage, LotteryTreasureBox::PicturePath(lottery.BannerFileName, true));
        ShowPicture(*_backGround, GetAssetTypePath(lottery.BackGroundFileName, AssetLoadPathType::Background, true));
        // Only the boxes copied by AddBox are listed here. The double chance and big chance boxes
        // belong to the layout and are filled again instead. A box that is already gone leaves an
        // empty Ref, which is skipped.
        for (auto const& box : made_)
            if (box) box->SetActive(false), box->Destroy();
        made_.clear();

        // Both grids must be placed before boxes are added, because AddBox takes its scale from
        // the grid's cellWidth.
        Place(layout.days, *_treasureBoxBackGround, *_gridTreasureBox);
        Place(layout.missions, *_missionBoxBackGround, *_missionListParent);

        _itemListRoot->SetActive(!lottery.LotteryRewardList.empty());
        // Raised before use, so the first box is day 1.
        int day = 0;
        for (auto const& reward : lottery.LotteryRewardList)
            AddBox(_gridTreasureBox->gameObject(), Kind::Normal, reward, Text("Mission_0056", {++day}));
        _gridTreasureBox->Reposition();

        auto const& twice = lottery.DoubleChanceReward;
        // The box is hidden if the lottery has no double chance, and shown again if a later answer
        // has one.
        _doubleChanceTreasureBox->gameObject().SetActive(twice.has_value());
        if (twice)
            Fill(*_doubleChanceTreasureBox, Kind::DoubleChance, twice->RewardData,
                 Text("Mission_0058", {twice->RequireNum}));
        _bigChanceTreasureBox->gameObject().SetActive(lottery.BigChanceReward.has_value());
        if (lottery.BigChanceReward)
            Fill(*_bigChanceTreasureBox, Kind::BigChance, lottery.BigChanceReward->Reward, BigChanceText());

        auto const& boxes = lottery.MissionRewardList;
        _missionListRoot->SetActive(!boxes.empty());
        _missionFactorButton->gameObject().SetActive(!boxes.empty());
        auto& site = _rewardSiteButton->gameObject();  // a single button stands in the middle
        auto const& place = site.LocalPosition();
        // Without mission boxes the mission button is hidden and this one goes halfway between the
        // two: heights of 40 and -40 would give 0. With them it returns to siteY_, even if an
        // earlier Show had moved it.
        float const middle = (siteY_ + _missionFactorButton->gameObject().LocalPosition().y) / 2;
        site.SetLocalPosition({place.x, boxes.empty() ? middle : siteY_, place.z});
        // The limit also keeps the index within the texts of CategoryOf. That function looks at
        // the full list, so 6 missions in a layout for 4 show 4 boxes with the numbered texts from
        // "Mission_0099" on.
        for (std::size_t i = 0; i < std::min(boxes.size(), layout.missions.most); ++i)
            AddBox(_missionListParent->gameObject(), Kind::Mission, boxes[i], CategoryOf(lottery, i));
        _missionListParent->Reposition();
    }
    static void Place(const LayoutData::Group& group, engine::Sprite& ground, engine::Grid& grid) {
        ground.gameObject().SetLocalPosition({group.place.x, group.place.y, 0});
        ground.width = group.width, ground.height = group.height;
        grid.gameObject().SetLocalPosition({group.grid.x, group.grid.y, 0});
        grid.cellWidth = group.cell.x, grid.cellHeight = group.cell.y, grid.maxPerLine = group.perLine;
    }
    static void ShowPicture(engine::Picture& picture, std::string_view path) {
        picture.mainTexture = GameAssets::Load<engine::Texture>(path);
        // Without a texture the picture is made invisible, so no blank area shows in its place.
        picture.alpha = picture.mainTexture ? 1 : 0;
    }
    void ShowPeriod() {
        constexpr int SIXTH_ANNIVERSARY_ID = 11, SEVENTH_ANNIVERSARY_ID = 13;
        auto const& lottery = Lottery();
        constexpr auto form = ConvertTime::FORMAT::TIME_DATE_LONG;
        auto const local = [](DateTime time) { return ConvertTime::ToLocal(time, form); };
        // The anniversaries use a text with three separate times: end, opening and closing. Other
        // lotteries show the period from start to end as one value, followed by the closing time.
        bool const isAnniversary =
            lottery.CampaignId == SIXTH_ANNIVERSARY_ID || lottery.CampaignId == SEVENTH_ANNIVERSARY_ID;
        _labelCampaignPeriod->text =
            isAnniversary
                ? Text("Mission_0097", {local(lottery.EndTime), local(lottery.OpenTime), local(lottery.CloseTime)})
                : Text("Mission_0057",
                       {ConvertTime::ToLocal(lottery.StartTime, lottery.EndTime, form), local(lottery.CloseTime)});
    }
    std::string BigChanceText() const {
        using enum LotteryRewardData::eLotteryRewardState;
        // Show calls this only if there is a big chance; reading an empty optional would be
        // undefined. The names are bound by position, so they depend on the order of the members.
        auto const& [mission, reward, openTime] = *Lottery().BigChanceReward;
        // Before applying, the text shows the progress of the mission. While the result is awaited
        // it shows openTime, and in other states nothing.
        if (reward.state == Unapplied) return Text("Mission_0088", {mission.MissionCurrent, mission.MissionMax});
        if (reward.state != Applied && reward.state != WaitResult) return "";
        return Text("Mission_0090", {ConvertTime::ToLocal(openTime, ConvertTime::FORMAT::TIME_DATE_LONG)});
    }

    void AddBox(engine::GameObject& parent, Kind kind, const LotteryRewardData& reward, std::string text) {
        auto& object = engine::AddChild(parent, *box_);
        object.SetActive(true);
        constexpr float usual = 133;  // the box's width with a small margin
        // Boxes shrink to fit narrow cells but never grow: a cell of 123 gives about 0.92, while
        // one of 143 gives 1.
        object.SetLocalScale(engine::Vec3(std::min(1.0f, parent.GetComponent<engine::Grid>()->cellWidth / usual)));
        made_.emplace_back(object);
        Fill(object.NeedComponent<LotteryTreasureBox>(), kind, reward, std::move(text));
    }
    void Fill(LotteryTreasureBox& box, Kind kind, const LotteryRewardData& reward, std::string text) {
        // The handler refers to the box itself, so it must not outlive it.
        box.SetData(kind, reward, std::move(text), [this, kind, &box] { OnClickTreasureBox(box, kind); });
    }

    // Only one box opens at a time, until its dialog is closed.
    void OnClickTreasureBox(LotteryTreasureBox& box, Kind kind) {
        auto const& reward = box.Reward();
        // A special reward that was already received can be looked at again. This needs no request
        // and no opening animation.
        bool const isSeenAgain = reward.IsReceived() && reward.IsSpecial();
        if (isBusy_ || (!isSeenAgain && !reward.CanOpen())) return;
        isBusy_ = true;
        // The page may be gone when the dialog closes, so this checks a Ref instead of using this
        // directly.
        auto const free = [self = Ref(this)] {
            if (self) self->isBusy_ = false;
        };
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        if (isSeenAgain) return ShowLotteryReward(reward, free);
        Ui().PlaySe(SeType::SYS_LOTTERY_BOX_TOUCH);
        int const campaign = Lottery().CampaignId;
        // Normal and mission boxes share the last request, which needs no campaign.
        auto const task = kind == Kind::DoubleChance ? LotteryReceiveDoubleChanceTask(campaign, reward.MissionId)
                          : kind == Kind::BigChance  ? LotteryReceiveBigChanceTask(campaign, reward.MissionId)
                                                     : LotteryReceiveTask(reward.MissionId);
        // A pointer that owned the task would form a cycle with it, and neither would be released.
        // held is passed on to opened, so it lasts until the opening is done with.
        auto const open = [raw = task.get(), box = Ref(box), free, held = HoldRupyCount()] {  // the task holds this
            // Copied, because opened runs after the animation, when the task may no longer exist.
            auto const received = raw->answer;
            auto const opened = [received, box, free, held] {
                // The player's goods change only now, when the chest has opened, and before the
                // dialog appears. The function may be empty, and calling it then would throw.
                if (received.UpdateHaveUserGoods) received.UpdateHaveUserGoods();
                // The box may have been replaced meanwhile; the reward is still shown.
                if (box) box->UpdateData(received);
                ShowLotteryReward(received, free);
            };
            // The grade passed on is one below GradeId, so a GradeId of 1 becomes 0.
            TreasureBox::Present(received.DialogMessage, received.GradeId - 1, opened, SE_BOX_OPEN_LOTTERY_TICKET_01);
        };
        AskServer(task, open, [self = Ref(this), raw = task.get()] {
            if (!self) return;
            // No dialog follows a failed request, so the page must be freed here. If the event has
            // ended, it is also given up.
            self->isBusy_ = false;
            if (IsEventOver(*raw)) self->GiveUp();
        });
    }

    Ref<engine::Picture> _textureTopImage, _backGround;
    Ref<engine::Label> _labelCampaignPeriod;
    Ref<engine::Sprite> _treasureBoxBackGround, _missionBoxBackGround;
    Ref<engine::Grid> _gridTreasureBox, _missionListParent;
    Ref<engine::GameObject> _itemListRoot, _missionListRoot, box_;
    Ref<LotteryTreasureBox> _doubleChanceTreasureBox, _bigChanceTreasureBox;
    Ref<engine::Button> _missionFactorButton, _rewardSiteButton;
    // Copies made by AddBox, kept so that the next Show can remove them.
    std::vector<Ref<engine::GameObject>> made_;
    decltype(LotteryInfoTask(0)) info_;
    float siteY_ = 0;
    // Set by an accepted tap. Cleared when the reward dialog closes, when the request fails, or
    // when Show runs.
    bool isBusy_ = false;
};
}  // namespace

// Ties the names used in layouts to the classes: the box as a component, the page as the template
// "UI/LotteryPage".
ScreenRows LotteryRows() {
    using engine::TypeOf;
    return {.components = {{"LotteryTreasureBox", &TypeOf<LotteryTreasureBox>()}},
            .templates = {{"UI/LotteryPage", &TypeOf<LotteryPage>()}}};
}
}  // namespace quivel
