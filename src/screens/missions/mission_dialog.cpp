// Missions in a dialog: those of puzzles, and the player's missions after a battle.
#include "battle/view/result/result_parts.h"
#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/missions/mission_tasks.h"
#include "screens/missions/rows.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// Contents of the mission dialog: with no missions, Setup shows a note instead of rows; otherwise
// it copies the row template once for each mission. It adds rows and removes none, so it needs
// freshly made contents, as OpenMissionDialog provides.
class MissionDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("missionNotExist", _missionNotExist), b("missionList", _missionList), b.Template("rowOrigin", rowOrigin_);
    }
    void Setup(const std::vector<AchievementWindowBase::Row>& missions) {
        _missionNotExist->gameObject().SetActive(missions.empty());
        for (auto const& mission : missions) {
            auto& row = engine::AddChild(_missionList->gameObject(), *rowOrigin_);
            row.SetActive(true);
            row.NeedComponent<AchievementWindowBase>().Show(mission);
        }
        // The grid places its children here, so this comes after the last row was added.
        _missionList->Reposition();
    }

private:
    engine::Ref<engine::Label> _missionNotExist;
    engine::Ref<engine::Grid> _missionList;
    engine::Ref<engine::GameObject> rowOrigin_;
};
}  // namespace

// The dialog is taken by value because a coroutine keeps copies of its parameters; a reference
// would point to the caller's temporary Ref, which is gone when the wait ends.
engine::Routine BeginAtTheTop(engine::Ref<DialogBase> dialog) {
    dialog->ScrollView().contentPivot = engine::Pivot::Top;
    co_await engine::Seconds(0.1f);  // until the list has its final length
    dialog->ScrollView().ResetPosition();
}
void OpenMissionDialog(std::vector<AchievementWindowBase::Row> missions) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetTitleLabel(Text("Mission_0003"));
    dialog->SetSize(DialogSize::M);
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    dialog->SetTextActive(false);
    auto& contents = engine::MakeTemplate("UI/layoutParts/Dialog/PracticePuzzleMissionDialog");
    contents.SetLayer(dialog->gameObject().layer, true);
    dialog->AttachToScrollView(contents);
    contents.SetActive(true);
    // Three missions get true, true, false. An empty list skips the loop, so back() is not called
    // on it.
    for (auto& mission : missions) mission.hasSeparator = &mission != &missions.back();
    contents.NeedComponent<MissionDialog>().Setup(missions);
    dialog->StartRoutine(BeginAtTheTop(*dialog));
}

static void ShowMissionsOfPlayer(const battle::ResultActions::Leave&, std::function<void()> done) {
    auto const show = [done] {
        // The list is read when show runs, not when the request is sent. done follows as soon as
        // the dialog is set up and doesn't wait for the player to close it.
        std::vector<AchievementWindowBase::Row> rows;
        for (auto const& mission : Data::MissionInfo->user_mission_list) rows.push_back(MissionRow(mission));
        OpenMissionDialog(std::move(rows));
        done();
    };
    AskServer(MissionInfoTask(), show, done);
}
ScreenRows MissionDialogRows() {
    battle::ResultActions::Get().missionList = ShowMissionsOfPlayer;
    // The path must match the one in OpenMissionDialog, which asks that template for its
    // MissionDialog.
    return {.templates = {{"UI/layoutParts/Dialog/PracticePuzzleMissionDialog", &engine::TypeOf<MissionDialog>()}}};
}
}  // namespace quivel
