// What can be earned with puzzles, and how far the player is.
#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/puzzle/puzzle_parts.h"
#include "screens/puzzle/puzzle_util.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
class PracticePuzzleMissionDialog : public engine::Component {
public:
    void Fields(engine::Binder& b) override {
        b("missionNotExist", _missionNotExist), b("missionList", _missionList), b.Template("rowOrigin", rowOrigin_);
    }
    void Setup(const std::vector<PracticePuzzleMissionData>& missions) {
        _missionNotExist->gameObject().SetActive(missions.empty());
        for (auto const& mission : missions) {
            auto& row = engine::AddChild(_missionList->gameObject(), *rowOrigin_);
            row.SetActive(true);
            row.NeedComponent<AchievementWindowBase>().Show({.title = mission.Name,
                                                             .type = mission.UserGoodsType,
                                                             .id = mission.ItemId,
                                                             .count = mission.ItemCount,
                                                             .done = mission.CurrentClearCount,
                                                             .required = mission.TotalMissionCount,
                                                             .isReceived = mission.IsCleared,
                                                             .hasSeparator = &mission != &missions.back()});
        }
        _missionList->Reposition();
    }

private:
    engine::Ref<engine::Label> _missionNotExist;
    engine::Ref<engine::Grid> _missionList;
    engine::Ref<engine::GameObject> rowOrigin_;
};

void OpenMissions(const std::vector<PracticePuzzleMissionData>& missions) {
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
    contents.NeedComponent<PracticePuzzleMissionDialog>().Setup(missions);
}
}  // namespace

void PuzzleUtil::ShowMissions(std::function<void()> done) {
    auto const task = PracticePuzzleMissionListTask();
    AskServer(
        task,
        [raw = task.get(), done] {
            OpenMissions(raw->answer);
            done();
        },
        done);
}

ScreenRows PuzzleMissionRows() {
    return {.templates = {
                {"UI/layoutParts/Dialog/PracticePuzzleMissionDialog", &engine::TypeOf<PracticePuzzleMissionDialog>()}}};
}
}  // namespace quivel
