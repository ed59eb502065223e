/*
 * Fills the row of buttons below a result and carries out what they do. Setup chooses the buttons
 * for the kind of battle, and Show then lines up the active ones, so Setup has to come first. A
 * press takes one of two ways: MoveTo leaves for a screen at once, while Ask hands control to an
 * outside action that may leave later. Both go through the controller's Leave(), and nothing is
 * left if it refuses.
 */
#include "battle/view/result/ways_on.h"

#include <algorithm>

#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/tween/tween.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::SeType, quivel::UIManager;

// Does nothing if the battle, its loader or its control is already gone.
void EndBattle(quivel::ViewScene scene) {
    auto const* battle = ShownBattle::GetIns();
    if (battle && battle->Loader && battle->Loader->BattleControl) battle->Loader->BattleControl->BattleEnd(scene);
}
// The screen fades first, and the battle is ended in the fade's callback. The routine runs on the
// UI manager rather than on the result.
static void LeaveThen(std::function<void()> next) {
    auto* ui = UIManager::GetInstance();
    ui->CreatFadeClose([ui, next = std::move(next)] { ui->StartRoutine(BattleControl::BattleEnd(next)); });
}

// Places the visible buttons side by side.
void RowOfButtons::Show() {
    auto& row = *result_.ButtonGrid;
    engine::Vec3 place{0};
    for (auto* const parts : {&result_.MissionBtnObj, &result_.RetryBtnObj, &result_.HomeBtnObj, &result_.ReportBtnObj})
        if (auto& button = parts->Button->gameObject(); button.ActiveSelf()) {
            // Only active buttons advance the place, so hidden ones leave no gap: with just
            // missions and home, they stand at 0 and 190.
            button.SetLocalPosition(place);
            place.x += 190;
        }
    row.SetActive(true);
    engine::tween::MoveFrom(row,
                            {.vector = row.LocalPosition() - engine::Vec3(0, 200, 0), .time = 0.5f, .isLocal = true});
}
bool RowOfButtons::AndroidBackKeyEvent() {
    MoveHome();
    return true;
}
void RowOfButtons::MoveTo(quivel::ViewScene scene, SeType sound) {
    // Leave() comes before the sound and the end of the battle, so a refused press has no effect
    // at all.
    if (!result_.Leave()) return;
    ShownBattle::Sound().PlaySe(sound);
    EndBattle(scene);
}
void RowOfButtons::ShowHome() {
    result_.SetButton(result_.HomeBtnObj, "Battle_0202", [this] { MoveHome(); });
    ShowMissions();
    // The button needs both a reported id and an action. Its callback copies the two, so it
    // depends on neither this row nor the controller.
    auto const& report = ResultActions::Get().report;
    if (result_.ReportedBattleId && report)
        result_.SetButton(result_.ReportBtnObj, "Con_Management_001_Button",
                          [report, id = *result_.ReportedBattleId] { report(id); });
}
void RowOfButtons::ShowMissions() {
    if (ResultActions::Get().missionList)
        result_.SetButton(result_.MissionBtnObj, "Battle_0200", [this] { Ask(ResultActions::Get().missionList); });
}
void RowOfButtons::Ask(const ResultActions::Action& action) {
    // Stays true until the action calls its second callback. An action that never does so blocks
    // the later ones.
    if (std::exchange(*isAsking_, true)) return;
    ShownBattle::Sound().PlaySe(SeType::SYS_COMMON_BUTTON);
    // The action may call this much later, so the Ref is checked before the result is used.
    auto const leave = [result = engine::Ref(result_)](std::function<void()> next) {
        if (result && result->Leave()) LeaveThen(std::move(next));
    };
    action(leave, [asking = isAsking_] { *asking = false; });
}

namespace {
struct UsualWaysOn final : RowOfButtons {
    explicit UsualWaysOn(BattleResultUIController& result) : RowOfButtons(result, quivel::ViewScene::MyPage) {}
    void Setup(bool) override {
        ShowHome();
        // A pointer to a member of ResultActions, null for kinds without another game. The retry
        // button also needs that action to be set.
        auto const again = KindOf(result_.Battle().SetUp()).Again;
        if (again && ResultActions::Get().*again)
            result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this, again] { Ask(ResultActions::Get().*again); });
    }
};

struct Lobby {
    BattleType kind;
    std::string_view text;
    quivel::ViewScene scene;
};
const Lobby& LobbyOf(const BattleSetup& battle) {
    using enum quivel::ViewScene;
    static constexpr Lobby lobbies[] = {{BattleType::TwoPick, "Battle_0203", TwoPick},
                                        {BattleType::Sealed, "Sealed_BattleResult_0001", Sealed},
                                        {BattleType::Competition, "Competition_0021", CompetitionLobby}};
    static constexpr Lobby colosseum{BattleType::ColosseumNormal, "Battle_0489", Colosseum};
    // Kinds that are not in the table get the colosseum lobby. Both are static, so the returned
    // reference stays valid.
    auto const* const found = std::ranges::find(lobbies, battle.Kind, &Lobby::kind);
    return found == std::end(lobbies) ? colosseum : *found;
}
struct ArenaWaysOn final : RowOfButtons {
    explicit ArenaWaysOn(BattleResultUIController& result) : RowOfButtons(result, quivel::ViewScene::MyPage) {}
    void Setup(bool) override {
        ShowHome();
        auto const& lobby = LobbyOf(result_.Battle().SetUp());
        // The retry button leads back to the lobby here, and is set only if the lobby's screen has
        // a template.
        if (quivel::IsTemplate("UI/" + std::string(ViewSceneName(lobby.scene))))
            result_.SetButton(result_.RetryBtnObj, lobby.text,
                              [this, scene = lobby.scene] { MoveTo(scene, SeType::SYS_COMMON_BUTTON); });
    }
};
}  // namespace
std::unique_ptr<INextSceneSelector> MakeUsualWaysOn(BattleResultUIController& result) {
    return std::make_unique<UsualWaysOn>(result);
}
std::unique_ptr<INextSceneSelector> MakeArenaWaysOn(BattleResultUIController& result) {
    return std::make_unique<ArenaWaysOn>(result);
}
}  // namespace battle
