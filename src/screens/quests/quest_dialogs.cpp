/*
 * Builds two dialogs for the quests: the points with their rewards, and the missions of the
 * opponents. The points dialog opens at once, fills itself from a request and loads again after
 * every attempt to receive, so its contents follow the server's answers and are not adjusted
 * locally. The mission dialog is created only when its answer is there and is filled once. Both
 * get their contents through FillListDialog, and the paths used there must equal those in
 * QuestDialogRows.
 */
#include "screens/quests/quest_dialogs.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/decks/class_chara_prm.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/grouped_number.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "net/requests/quest/quest_info.h"
#include "net/requests/quest/quest_tasks.h"
#include "screens/missions/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

namespace {
// Prepares the dialog and creates the contents, but does not connect the two. The caller still has
// to do that, with SetObj or AttachToScrollView.
template <class T>
T& FillListDialog(DialogBase& dialog, std::string_view title, std::string_view path) {
    dialog.SetTitleLabel(Text(title));
    dialog.SetSize(DialogSize::M);
    dialog.SetButtonLayout(DialogButtonLayout::CloseBtn);
    dialog.SetTextActive(false);
    auto& contents = engine::MakeTemplate(path);
    contents.SetLayer(dialog.gameObject().layer, true);
    contents.SetActive(true);
    return contents.NeedComponent<T>();
}

class QuestPointConfirmDialog : public engine::Component {  // "UI/Quests/Points"
public:
    void Fields(engine::Binder& b) override {
        b("rewards", _questPointScrollView), b("pointTitleLabel", _pointTitleLabel), b("pointLabel", _pointLabel);
        b("pointCompletedLabel", _pointCompletedLabel), b("pointAmountGauge", _pointAmountGauge);
        b("receiveButton", _receiveButton);
    }
    void CreateQuestConfirmDialog(std::function<void(int)> updateRewardRecieveNumber) {
        _updateRewardRecieveNumber = std::move(updateRewardRecieveNumber);
        _receiveButton->onClick.Set([this] { Receive(QuestRewardReceiveAllTask()); });
        // Grey until the first answer tells whether there is anything to receive.
        UIManager::SetObjectToGrey(_receiveButton->gameObject(), true);
        Load();
    }

private:
    using Status = QuestRewardInfo::QuestRewardStatusList;
    void Load() {
        auto const task = QuestPointInfoTask();
        AskServer(
            task,
            [self = Ref(*this), raw = task.get()] {
                // The dialog can be closed while the request is under way, so the component is
                // held by a Ref and tested before use.
                if (self) self->Show(raw->answer);
            },
            [self = Ref(*this)] {
                // Without this a failed load after a receipt would leave isAsking_ set, and
                // Receive would ignore every later click.
                if (self) self->isAsking_ = false;
            });
    }
    void Show(const QuestPointInfo& info) {
        isAsking_ = false;
        // Has to be replaced before the scroll view is filled, because ShowRow reads its reward
        // from here by index.
        rewards_ = info.RewardInfoList;
        constexpr auto Long = ConvertTime::FORMAT::TIME_DATE_LONG;
        _pointTitleLabel->text = Text("Quest_0008", {ConvertTime::ToLocal(info.StartTime, info.EndTime, Long)});
        bool const isComplete = info.TotalPoint >= info.MaxPoint;
        _pointCompletedLabel->gameObject().SetActive(isComplete);
        _pointLabel->text =
            isComplete ? "" : Text("Quest_0010", {GroupedNumber(info.TotalPoint), GroupedNumber(info.MaxPoint)});
        // 300 of 1200 points give 0.25, and points above the maximum still give 1. A maximum of 0
        // gives an empty gauge and avoids the division.
        _pointAmountGauge->SetValue(
            info.MaxPoint > 0 ? std::clamp(float(info.TotalPoint) / float(info.MaxPoint), 0.f, 1.f) : 0);
        int const unreceived = info.UnreceiveRewardCount();
        UIManager::SetObjectToGrey(_receiveButton->gameObject(), unreceived == 0);
        // shown_ starts at -1, so the first answer always builds the view, even with no rewards.
        // Later answers of the same length only refill the rows.
        if (int(rewards_.size()) != shown_) {
            shown_ = int(rewards_.size());
            _questPointScrollView->CreateScrollView(shown_,
                                                    [this](int i, engine::GameObject& plate) { ShowRow(i, plate); });
        } else {
            _questPointScrollView->FillAgain();
        }
        // Reported after each successful load, so the caller's number also follows every receipt.
        if (_updateRewardRecieveNumber) _updateRewardRecieveNumber(unreceived);
    }
    void ShowRow(int i, engine::GameObject& plate) {
        auto const& reward = rewards_[std::size_t(i)];
        AchievementWindowBase::Row row{.title = Text("Quest_0019", {GroupedNumber(reward.Point)}),
                                       .type = reward.RewardType,
                                       .id = reward.RewardDetailId,
                                       .count = reward.RewardCount,
                                       .isReceived = reward.Status == Status::Received};
        // A received reward has no button, one that can be received has a gold button, and any
        // other state has a grey one. The row is built anew each time, so nothing remains from the
        // reward the plate showed before.
        if (!row.isReceived)
            row.button = {.text = Text("Mail_0023"),
                          .onClick = [this, id = reward.Id] { Receive(QuestRewardReceiveTask(id)); },
                          .isGrey = reward.Status != Status::NotReceived,
                          .isGold = reward.Status == Status::NotReceived};
        plate.NeedComponent<AchievementWindowBase>().Show(row);
        plate.name = "reward" + std::to_string(reward.Id);
    }
    // Serves both the single button and the one for all. isAsking_ is set here and cleared only
    // when the Load that follows has ended, so a second click in between sends nothing, even from
    // another row that still shows its old state.
    void Receive(const std::shared_ptr<AnsweredTask<ReceivedRewards>>& task) {
        if (std::exchange(isAsking_, true)) return;
        AskServer(
            task,
            [self = Ref(*this), raw = task.get()] {
                // Stands outside the test of self: the rewards have been granted, so they are
                // shown even if the list was closed meanwhile. An empty answer opens no dialog.
                if (!raw->answer.empty()) RewardBase::CreateDialog(Text("Mail_0021"), RewardsToShow(raw->answer));
                if (self) self->Load();
            },
            [self = Ref(*this)] {
                if (self) self->Load();  // the server may have processed the request all the same
            });
    }

    Ref<SimpleScrollViewUI> _questPointScrollView;
    Ref<engine::Label> _pointTitleLabel, _pointLabel, _pointCompletedLabel;
    Ref<UIGauge> _pointAmountGauge;
    Ref<engine::Button> _receiveButton;
    std::function<void(int)> _updateRewardRecieveNumber;
    std::vector<QuestRewardInfo> rewards_;
    int shown_ = -1;
    bool isAsking_ = false;
};

class QuestAllConfirmDialog : public engine::Component {  // "UI/Quests/Missions"
public:
    void Fields(engine::Binder& b) override {
        b.Template("questItemTitleOriginal", _questItemTitleOriginal);
        b.Template("questItemOriginal", _questItemOriginal);
        b.Template("questGaugeItemOriginal", _questGaugeItemOriginal);
    }
    void CreateQuestAllConfirmDialog(const std::vector<QuestMissionData>& all) {
        for (auto const& opponent : all) {
            auto& title = Add(*_questItemTitleOriginal, 54);
            Name(title) = opponent.MissionTitle;
            // Only a usable class changes the look of the label; otherwise the template's settings
            // remain.
            if (CardBasePrm::ClanTypeIsUseable(ClanType(opponent.MissionClassId)))
                ClassCharaPrm::SetClassLabelSetting(*title.At("name").GetComponent<engine::Label>(),
                                                    opponent.MissionClassId);
            Points(title) = Text("Quest_0010", {opponent.GetTotalPoint(), opponent.GetMaxPoint()});
            for (auto const& mission : opponent.MissionDetailList) {
                // The template is chosen by ShowGauge, and the gauge parts further down are looked
                // up only in lines made from the gauge template.
                auto& line = Add(mission.ShowGauge ? *_questGaugeItemOriginal : *_questItemOriginal, 46);
                Name(line) = mission.Text;
                Points(line) = Text("Quest_0018", {mission.Point});
                line.FindOrCreate("clear").SetActive(mission.IsClear);
                if (!mission.ShowGauge) continue;
                // At least 1, so the division below is always defined. With 7 of 5 the label reads
                // "7 / 5" and the gauge is full; a maximum of 0 is shown as 1.
                int const now = mission.CurrentGaugeValue, most = std::max(1, mission.MaxGaugeValue);
                line.At("gaugeLabel").GetComponent<engine::Label>()->text =
                    std::to_string(now) + " / " + std::to_string(most);
                line.GetComponentInChildren<UIGauge>(true)->SetValue(std::clamp(float(now) / float(most), 0.f, 1.f));
            }
            // Leaves a gap before the next opponent's title.
            y_ -= 14;
        }
    }

private:
    // Places the object by its middle and moves y_ to its lower edge. A title of 54 sits at -27
    // and a line of 46 below it at -77; y_ is then -100, and after the gap of 14 the next title
    // sits at -141.
    engine::GameObject& Add(const engine::GameObject& original, float height) {
        auto& object = engine::AddChild(gameObject(), original);
        object.SetActive(true);
        object.SetLocalPosition({0, y_ - height / 2, 0});
        y_ -= height;
        return object;
    }
    // Returns a reference to the label's text, so that an assignment writes straight into the
    // label.
    static std::string& Name(engine::GameObject& line) { return line.At("name").GetComponent<engine::Label>()->text; }
    static std::string& Points(engine::GameObject& line) {
        return line.At("points").GetComponent<engine::Label>()->text;
    }
    Ref<engine::GameObject> _questItemTitleOriginal, _questItemOriginal, _questGaugeItemOriginal;
    float y_ = 0;
};
}  // namespace

// onCount is kept by the dialog and can be called many times. If no dialog can be created, it is
// not called at all.
void OpenQuestPoints(std::function<void(int)> onCount) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    auto& contents = FillListDialog<QuestPointConfirmDialog>(*dialog, "Quest_0006", "UI/Quests/Points");
    dialog->SetObj(contents.gameObject());
    contents.CreateQuestConfirmDialog(std::move(onCount));
}
void OpenQuestMissions(std::function<void(DialogBase*)> done) {
    auto const task = QuestMissionInfoTask();
    AskServer(
        task,
        [raw = task.get(), done] {
            auto* const dialog = UiHost::Get().CreateDialogClose();
            if (dialog) {
                auto& contents = FillListDialog<QuestAllConfirmDialog>(*dialog, "Quest_0005", "UI/Quests/Missions");
                // Fills the contents before they are attached, so the scroll view receives them
                // complete and the routine started last works on the finished list.
                contents.CreateQuestAllConfirmDialog(raw->answer);
                dialog->AttachToScrollView(contents.gameObject());
                dialog->StartRoutine(BeginAtTheTop(*dialog));
            }
            // Also reached without a dialog, so the caller hears back in either case and has to
            // expect null.
            done(dialog);
        },
        [done] { done(nullptr); });
}

ScreenRows QuestDialogRows() {
    using engine::TypeOf;
    return {.templates = {{"UI/Quests/Points", &TypeOf<QuestPointConfirmDialog>()},
                          {"UI/Quests/Missions", &TypeOf<QuestAllConfirmDialog>()}}};
}
}  // namespace quivel
