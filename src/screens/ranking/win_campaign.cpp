// A campaign that gives boxes for ranked wins. Home's battle tab shows their number and contents.
#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/home/footer.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/purchase_reward_dialog.h"

namespace quivel {
using engine::Ref;
using BoxStatus = CampaignBattleWin::eBoxStatus;
constexpr int SpecialBoxGrade = 5;
// The reference leads into the shared notifications, so the IsGot that the special box's dialog
// sets is what the battle tab reads at its next refresh.
static CampaignBattleWin& Campaign() { return Data::MyPageNotifications->CampaignBattleWin; }

// ---- the special box, for a number of normal ones
class MyPageSpecialWinRewardDialog : public engine::Component {
public:
    // Call it after Fill, when the fields are bound, and only while the campaign has a special
    // box, because Redraw dereferences Special without a test.
    void Init() {
        clickObject->onClick.Set([this] { Open(); });
        Redraw();
    }
    void Fields(engine::Binder& b) override {
        b("title", title), b("remain", remain), b("gauge", gauge), b("box", box), b("state", state);
        b("clickObject", clickObject);
    }

private:
    void Redraw() {
        auto const& special = *Campaign().Special;
        // The count is capped, so 12 received boxes of 10 needed give has = 10: nothing remains
        // and the gauge is full. With 3 of 10, 7 remain and the gauge is at 0.3.
        int const wanted = special.NecessaryNumbers, has = std::min(special.ReceivedBoxNumbers, wanted);
        title->text = special.IsGot ? "" : Text("MyPage_0109", {wanted});  // the open box needs the space
        remain->text = Text("MyPage_0113", {wanted - has});
        remain->gameObject().SetActive(has < wanted);
        // If no boxes are needed, the gauge is full and there is no division by zero.
        gauge->SetValue(wanted > 0 ? float(has) / float(wanted) : 1);
        box->Show(SpecialBoxGrade, special.IsGot);
        // IsGot is tested first, so a box that was opened gets the text for that even if
        // IsReadyToOpen is still true.
        state->text = special.IsGot             ? Text("TreasureBoxCp_0009")
                      : special.IsReadyToOpen() ? Text("MyPage_BoxReady")
                                                : "";
        clickObject->gameObject().SetActive(special.IsReadyToOpen());
    }
    void Open() {
        for (auto const sound : {SeType::SYS_COMMON_BUTTON, SeType::SYS_LOTTERY_BOX_TOUCH}) UiHost::Get().PlaySe(sound);
        auto const task = MypageReceiveSpecialTreasureTask();
        // self becomes null if the dialog is destroyed before the answer arrives. held is copied
        // into show as well, so what HoldRupyCount returned lives on until the rewards are shown.
        auto const open = [self = Ref(this), answer = &task->answer, held = HoldRupyCount()](auto&&...) {
            // This has to come before Redraw, which reads it to draw the open box. The home tab
            // needs no new request to notice the change.
            Campaign().Special->IsGot = true;
            if (auto* const footer = dynamic_cast<Footer*>(UIManager::GetInstance()->Footer())) footer->UpdateBadges();
            // The reward list is built when the answer arrives, so show doesn't read the answer
            // again when the box has finished opening.
            auto const show = [self, rewards = RewardsToShow(*answer), held] {
                RewardBase::CreateDialog(Text("TreasureBoxCp_0026"), rewards);
                if (self) self->Redraw();
            };
            // The dialog is gone, but the server has already answered, so the rewards are shown at
            // once, without the opening box.
            if (!self) return show();
            // Both texts are empty while the box opens. Redraw, called from show, then writes the
            // state again.
            self->title->text = self->state->text = "";
            self->box->Open(show);
        };
        UiHost::Get().Run(NetworkManager::Connect(task, open));
    }
    Ref<engine::Label> title, remain, state;
    Ref<engine::ProgressBar> gauge;
    Ref<TreasureBox> box;
    Ref<engine::Button> clickObject;
};
const engine::ComponentType& SpecialWinRewardType() { return engine::TypeOf<MyPageSpecialWinRewardDialog>(); }

static void OpenSpecialWinReward() {
    auto& host = UiHost::Get();
    auto* const dialog =
        host.OpenDialog({.size = DialogSize::M, .title = Text("MyPage_0108"), .layout = DialogButtonLayout::CloseBtn});
    if (dialog) dialog->Fill(host.Template("specialWinReward")).GetComponent<MyPageSpecialWinRewardDialog>()->Init();
}

// ---- rewards of this campaign only
static void OpenWinRewards() {
    auto const& campaign = Campaign();
    std::vector<PurchaseRewardInfo> rewards;
    for (auto const& [reward, isReceived] : campaign.RewardList) {
        auto const type = UserGoods::Type(reward.reward_type);
        rewards.push_back({UserGoods::getUserGoodsName(type, reward.rewardUserGoodsId),
                           {{reward.reward_type, reward.rewardUserGoodsId, reward.reward_count}},
                           isReceived});
    }
    // The label is made before the dialog because the options take its address. Until a dialog has
    // been created, this function has to clean it up.
    auto& status = engine::MakeTemplate("UI/layoutParts/WinRewardStatus");
    std::string_view const states[] = {"MyPage_0078", "MyPage_0079", "MyPage_0080"};
    // The cast makes a negative status a huge number, so one comparison covers both ends of the
    // range. A status of 3, for example, leaves only the prefix and the spaces.
    auto const state = std::size_t(campaign.BoxStatus);
    status.GetComponent<engine::Label>()->text =
        Text("MyPage_0077") + "    " + (state < std::size(states) ? Text(states[state]) : "");
    auto* const dialog =
        PurchaseRewardDialog::Create(std::move(rewards), {.layout = PurchaseRewardOptions::Layout::TITLE_BOTTOM,
                                                          .title = Text("MyPage_0081"),
                                                          .detailDialogTitleOverride = Text("Mission_0025"),
                                                          .attachBottomObj = &status});
    // No dialog took the label, so it would stay behind without an owner.
    if (!dialog) return status.Destroy();
    // The label was made outside the dialog and takes on its layer here, as the layer is known
    // only now.
    status.SetLayer(dialog->gameObject().layer, true);
    status.SetActive(true);
}

// The campaign on home's battle tab. Layouts bind only the parts that they need. It is hidden when the campaign is
// over.
class MyPageBattleCampaign : public engine::Component {
public:
    void Awake() override {
        if (rewardsButton) rewardsButton->onClick.Set([] { Press(OpenWinRewards); });
        if (specialButton) specialButton->onClick.Set([] { Press(OpenSpecialWinReward); });
    }
    // Makes the first Update after showing the tab refresh at once, without waiting for the time
    // left from before.
    void OnEnable() override { next_ = 0; }
    void Update() override {
        if (TimeUtil::Uptime() < next_) return;
        // The parts are written again only when Uptime has gone up by 1, not on every call.
        next_ = TimeUtil::Uptime() + 1;
        auto const& campaign = Campaign();
        root->SetActive(campaign.IsInSession());
        // End is dereferenced below, so nothing after this line may run for a campaign that isn't
        // in session.
        if (!campaign.IsInSession()) return;
        bool const hasGrade = campaign.BoxGrade > 0, isSpecial = campaign.Special.has_value();
        if (timeLabel) timeLabel->text = Text("MyPage_0048", {campaign.End->LocalTime});
        // Once the box has a grade, a fixed text replaces the count of boxes.
        if (boxLabel)
            boxLabel->text =
                hasGrade ? Text("MyPage_0047") : Text("MyPage_0046", {campaign.GetBoxNum, campaign.MaxBoxNum});
        // Sprite numbers start at 0 and grades at 1. Grade 3 gives "box_campaign_02", grade 0
        // gives "box_campaign_00" and anything above 6 gives "box_campaign_05".
        if (boxSprite)
            boxSprite->spriteName = "box_campaign_0" + std::to_string(std::clamp(campaign.BoxGrade, 1, 6) - 1);
        // The box disappears once it has been opened, but the button stays, so its dialog can
        // still be viewed.
        if (specialBox) specialBox->SetActive(isSpecial && !campaign.Special->IsGot);
        if (specialButton) specialButton->gameObject().SetActive(isSpecial);
        if (readyMark) readyMark->SetActive(campaign.IsSpecialReady());
    }
    void Fields(engine::Binder& b) override {
        b("root", root), b.Optional("timeLabel", timeLabel), b.Optional("boxLabel", boxLabel);
        b.Optional("boxSprite", boxSprite), b.Optional("specialBox", specialBox);
        b.Optional("rewardsButton", rewardsButton), b.Optional("specialButton", specialButton);
        b.Optional("readyMark", readyMark);
    }

private:
    static void Press(void (*open)()) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        open();
    }
    Ref<engine::GameObject> root, specialBox, readyMark;
    Ref<engine::Label> timeLabel, boxLabel;
    Ref<engine::Sprite> boxSprite;
    Ref<engine::Button> rewardsButton, specialButton;
    double next_ = 0;
};
const engine::ComponentType& BattleCampaignType() { return engine::TypeOf<MyPageBattleCampaign>(); }
}  // namespace quivel
