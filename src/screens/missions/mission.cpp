// Daily missions, achievements, and the monthly missions of the battle pass.
#include <algorithm>
#include <array>

#include "framework/util/language.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/receive_reward.h"
#include "game/prefab_mgr.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/simple_scroll_view.h"
#include "masterdata/network_define.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "net/requests/missions/mission_tasks.h"
#include "screens/missions/beginner_mission.h"
#include "screens/missions/item_history.h"
#include "screens/missions/open_missions.h"
#include "screens/missions/rows.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
// The tab travels as the parameter of the scene, and Mission::Show reads it back.
void OpenMissions(MissionViewTab tab) { UiHost::Get().ChangeViewScene(ViewScene::Mission, {}, tab); }

namespace {
using engine::Ref;

// UpdateMissionView is the centre of this screen: it takes the current data, lets one of three
// methods fill rows_, done_ and note_, and then draws the list. It runs when the screen is shown,
// when a tab is pressed, after each successful request, and when a new minute begins. The player's
// actions go through Send, which allows one request at a time.
class Mission : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("list", list_), b("empty", empty_), b("note", note_), b("receivable", receivable_);
        b("receivableNumber", receivableNumber_), b("missionTab", tabs_[0]), b("achievementTab", tabs_[1]);
        b("monthlyTab", tabs_[2]), b("soloButton", soloButton_), b("soloOn", soloOn_), b("soloWait", soloWait_);
        b("receiveAllButton", ReceiveButton), b("passButton", passButton_), b("lit", lit_);
        b("beginnerButton", beginnerButton_);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Mission_0001"), ViewScene::MyPage);
        // The index of a tab is also its value in MissionViewTab, so the order of tabs_ must match
        // that type.
        for (std::size_t i = 0; i < tabs_.size(); ++i)
            tabs_[i]->onClick.Set([this, i] {
                if (tab_ == MissionViewTab(i)) return;
                Ui().PlaySe(SeType::SYS_TOGGLE_ON);
                UpdateMissionView(MissionViewTab(i));
            });
        soloButton_->onClick.Set([this] { AskForReceiveType(); });
        ReceiveButton->onClick.Set([this] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            // The button for all rewards sends 0 for both type and level, while a row sends its
            // own.
            Receive(0, 0);
        });
        passButton_->onClick.Set([] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            Ui().ChangeViewScene(ViewScene::BattlePass);
        });
        beginnerButton_->onClick.Set([] {
            Ui().PlaySe(SeType::SYS_BTN_DECIDE);
            Ui().ChangeViewScene(ViewScene::BeginnerMission);
        });
        UIBase::onFirstStart();
    }
    void Update() override {  // times change, and missions begin and end
        // Draws again once per minute at most, because UpdateMissionView stores the minute. If it
        // was drawn at second 119, minute 1, the next time is second 120, minute 2. Without the
        // data there is nothing to draw yet.
        if (!info_ || !Data::MissionInfo || minute_ == NowUnixTime() / 60) return;
        UpdateMissionView(tab_, true);
    }

private:
    std::vector<TaskPtr> Ask() override {
        // An empty info_ stops Update from drawing old data while the new answer is awaited. Show
        // fills it again through UpdateMissionView.
        info_ = nullptr;
        return {MissionInfoTask()};
    }
    void Show() override {
        // The parameter is absent when the scene was opened without a tab, and then the normal
        // missions are shown.
        auto const* const wanted = Ui().GetSceneParam<MissionViewTab>(ViewScene::Mission);
        bool const isPassClosed = Data::IsMaintenance(NetworkDefine::BATTLE_PASS);
        // While the battle pass is in maintenance its tab is grey, and a wish to open it leads to
        // the normal missions.
        UIManager::SetObjectToGrey(tabs_[2]->gameObject(), isPassClosed);
        auto const tab = wanted ? *wanted : MissionViewTab::NormalMission;
        // A request left over from an earlier visit must not block the buttons.
        isAsking_ = false;
        UpdateMissionView(tab == MissionViewTab::BattlePassMission && isPassClosed ? MissionViewTab::NormalMission
                                                                                   : tab);
    }

    void UpdateMissionView(MissionViewTab tab, bool isSameView = false) {
        // Shares ownership of the data, so that what is on view stays valid even if
        // Data::MissionInfo is replaced by a later answer.
        info_ = Data::MissionInfo.Share();
        minute_ = NowUnixTime() / 60;
        tab_ = tab;
        for (std::size_t i = 0; i < tabs_.size(); ++i)
            tabs_[i]->SetNormalSprite(tab == MissionViewTab(i) ? "btn_tab_on" : "btn_tab_off");
        auto const isReceivable = [](auto& one) { return one.achievement_status == UserAchievement::Receivable; };
        // Counted for every tab, because the number beside the achievements is visible from the
        // other lists too.
        auto const receivable = std::ranges::count_if(info_->user_achievement_list, isReceivable);
        receivable_->SetActive(receivable > 0);
        receivableNumber_->text = std::to_string(receivable);
        // Only the monthly list writes this text, so it must be cleared for the others.
        empty_->text = "";
        soloButton_->gameObject().SetActive(tab == MissionViewTab::NormalMission);
        beginnerButton_->gameObject().SetActive(tab == MissionViewTab::NormalMission && info_->hasBeginnerMissions);
        ReceiveButton->gameObject().SetActive(tab == MissionViewTab::Achievement);
        // The button needs more than the right tab: the pass must be running, its monthly data
        // must have arrived, and the screen that it leads to must have a template.
        passButton_->gameObject().SetActive(tab == MissionViewTab::BattlePassMission && Data::IsBattlePassPeriod &&
                                            info_->BattlePassMonthlyMissionData && IsTemplate("UI/BattlePass"));
        // The chosen method must run before the lanterns and the list are drawn, because both use
        // what it leaves in done_ and rows_.
        if (tab == MissionViewTab::NormalMission)
            changeMission();
        else if (tab == MissionViewTab::Achievement)
            changeAchievement(int(receivable));
        else
            ChangeBattlePassMission();
        Light(lit_, done_);
        // Reads rows_ when a plate is filled and doesn't copy it, so FillAgain shows the new rows
        // through the same callback.
        auto const fill = [this](int index, engine::GameObject& plate) {
            plate.GetComponent<AchievementWindowBase>()->Show(rows_[std::size_t(index)]);
        };
        // A redraw of the same list with the same number of rows only fills its plates again.
        // Another tab or another count needs a new scroll view.
        if (isSameView && rows_.size() == shown_)
            list_->FillAgain();
        else
            list_->CreateScrollView(int(rows_.size()), fill);
        shown_ = rows_.size();
    }

    // ---- the three lists
    void changeMission() {
        auto const now = NowUnixTime();
        bool const canChange = info_->changeMission.IsOpen();
        rows_.clear();
        int waiting = 0;
        for (auto const& mission : info_->user_mission_list) {
            // An end time of 0 means no end. A mission with less than one second left is passed
            // over, which is how it disappears at the next redraw.
            if (mission.end_time > 0 && mission.GetMissionPeriodSec(now) < 1) continue;
            // The id and name are copied, since the action is run long after this loop.
            auto const change = [this, id = mission.id, name = mission.mission_name] { AskForChange(id, name); };
            rows_.push_back(MissionRow(mission, change, canChange));
            // Adds 1 for each row that has a waiting text. These count as completed for the
            // lanterns, so 1 of 4 rows gives 0.25.
            waiting += !rows_.back().waiting.empty();
        }
        done_ = float(waiting) / float(std::max<std::size_t>(rows_.size(), 1));
        // While a change isn't possible, the note tells how long to wait. The time is raised to at
        // least 60 seconds, so 20 seconds left is handed on as 60.
        note_->text = canChange
                          ? Text("Mission_0036")
                          : WaitText("Mission_0031", std::max<std::int64_t>(info_->changeMission.SecondsLeft(), 60));

        // The setting for receiving missions has a waiting time of its own, separate from the one
        // for changing a mission.
        auto const& change = info_->changeReceiveType;
        soloOn_->gameObject().SetActive(info_->missionReceiveType == MissionReceiveType::solo);
        UIManager::SetObjectToGrey(soloButton_->gameObject(), !change.IsOpen());
        soloWait_->text =
            change.IsOpen() ? "" : WaitText("Mission_0081", std::max<std::int64_t>(change.SecondsLeft(), 60));
    }
    void changeAchievement(int receivable) {
        rows_.clear();
        int done = 0, all = 0;
        for (auto const& achievement : info_->user_achievement_list) {
            auto const receive = [this, type = achievement.achievement_type, level = achievement.level] {
                Receive(type, level);
            };
            rows_.push_back(AchievementRow(achievement, receive));
            // A level counts only when its reward has been received. Level 3 of 5 adds 3 if it is
            // received and otherwise 2, so by itself it gives 0.6 or 0.4.
            done += achievement.level - (achievement.achievement_status != UserAchievement::Received);
            all += achievement.maxLevel;
        }
        done_ = float(done) / float(std::max(all, 1));
        note_->text = Text("Mission_0021", {receivable});
        UIManager::SetObjectToGrey(ReceiveButton->gameObject(), receivable == 0);
    }
    // The monthly data can be absent. In that case the list stays empty and a text explains it, so
    // the values below must be reset before the early return.
    void ChangeBattlePassMission() {
        auto const& monthly = info_->BattlePassMonthlyMissionData;
        rows_.clear();
        done_ = 0;
        note_->text = "";
        if (!monthly) {
            empty_->text = Text("Mission_NoMonthly");
            return;
        }
        for (auto const& mission : monthly->MissionList) {
            rows_.push_back(MonthlyMissionRow(mission));
            // Each cleared mission adds its share, so 2 of 8 give 0.25. The size can't be 0 here,
            // because the loop would not run.
            done_ += float(mission.IsCleared) / float(monthly->MissionList.size());
        }
        auto const end = ConvertTime::GetDateTime(monthly->EndDate);
        // Shows the time that remains if the end date can be read, and otherwise the whole period.
        note_->text = end ? ConvertTime::GetRemainingTime(ConvertTime::GetTimeSpan(NowUnixTime(), *end))
                          : Text("BattlePass_0007", {ConvertTime::GetLocalPeriod(monthly->StartDate, monthly->EndDate,
                                                                                 ConvertTime::FORMAT::DATE_LONG)});
    }

    // ---- the player's actions
    void Send(TaskPtr task, std::function<void()> done = {}) {
        // Sets the flag and reads its old value in one step. A second press while a request is
        // running is dropped, not queued; both callbacks below clear the flag again.
        if (std::exchange(isAsking_, true)) return;
        AskServer(
            std::move(task),
            [self = Ref(this), done] {
                if (!self) return;
                self->isAsking_ = false;
                // Draws the tab that is open now, which may differ from the one where the request
                // began. The extra action runs after this, over an updated view.
                self->UpdateMissionView(self->tab_);
                if (done) done();
            },
            [self = Ref(this)] {
                // A failure changes nothing on view and only lets the player try again.
                if (self) self->isAsking_ = false;
            });
    }
    // Asks first; the request is sent only when the player confirms.
    void AskForChange(int id, const std::string& name) {
        Ui().OpenDialog({.title = Text("Mission_0033"),
                         .text = Text("Mission_0030", {name}),
                         .isWrapText = true,
                         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                         .button1 = Text("Mission_0029"),
                         .onPushButton1 = [self = Ref(this), id] {
                             if (self) self->Send(MissionRetireTask(id));
                         }});
    }
    void AskForReceiveType() {
        bool const isSolo = info_->missionReceiveType == MissionReceiveType::solo;
        Ui().PlaySe(isSolo ? SeType::SYS_TOGGLE_OFF : SeType::SYS_TOGGLE_ON);
        // The new setting is fixed when the dialog opens. Update may renew info_ behind it, yet
        // the button still sends what the text promised.
        auto const wanted = isSolo ? MissionReceiveType::normal : MissionReceiveType::solo;
        Ui().OpenDialog({.title = Text("Mission_0082"),
                         .text = Text(isSolo ? "Mission_0084" : "Mission_0083"),
                         .isWrapText = true,
                         .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                         .button1 = Text("Mission_0085"),
                         .onPushButton1 = [self = Ref(this), wanted] {
                             if (self) self->Send(MissionChangeReceiveSettingTask(wanted));
                         }});
    }
    // The rewards are read from Data::MissionInfo inside the callback, because the list belongs to
    // the answer and not to the moment of the press.
    void Receive(int type, int level) {
        Send(AchievementReceiveRewardTask(type, level),
             [] { ReceiveReward::ShowReadDialog(RewardsToShow(Data::MissionInfo->total_reward_list)); });
    }

    Ref<SimpleScrollViewUI> list_;
    Ref<engine::Label> empty_, note_, receivableNumber_, soloWait_;
    Ref<engine::GameObject> receivable_;
    std::array<Ref<engine::Button>, 3> tabs_;
    Ref<engine::Button> soloButton_, ReceiveButton, passButton_, beginnerButton_;
    Ref<engine::Sprite> soloOn_;
    Lanterns lit_;
    std::shared_ptr<const MissionInfoDetail> info_;
    std::vector<AchievementWindowBase::Row> rows_;
    // The number of rows in the scroll view as it was last drawn; it decides between filling again
    // and building anew.
    std::size_t shown_ = 0;
    MissionViewTab tab_ = MissionViewTab::NormalMission;
    // The minute of the last drawing, counted from the Unix epoch.
    std::int64_t minute_ = 0;
    float done_ = 0;  // part of the list that is completed; lights the lanterns
    bool isAsking_ = false;
};
}  // namespace

// Collects the templates of this folder. The other two types come through functions, since their
// classes are local to their own files.
ScreenRows MissionRows() {
    return {.templates = {{"UI/BeginnerMission", &BeginnerMissionType()},
                          {"UI/Mission", &engine::TypeOf<Mission>()},
                          {"UI/layoutParts/Dialog/ItemHistory", &ItemHistoryType()}}};
}
}  // namespace quivel
