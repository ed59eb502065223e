// The screen "Battle": makes the prepared battle and loads it.
#include "battle/view/cards/card_template.h"
#include "battle/view/cards/hand_cost_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/detail/detail_panel_control.h"
#include "battle/view/leaders3d/charactor_3d_information.h"
#include "battle/view/log/battle_log_window.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/last_battle.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/mulligan/mulligan_info_control.h"
#include "battle/view/notices/battle_menu_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/opening/battle_start_control.h"
#include "battle/view/opening/turn_panel_control.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/status_panel.h"
#include "battle/view/operate/turn_end_button_ui.h"
#include "battle/view/puzzle/puzzle_panels.h"
#include "battle/view/recovery/recovery_records.h"
#include "battle/view/replay/turn_list.h"
#include "battle/view/result/quest/boss_rush_total_result.h"
#include "battle/view/result/quest/quest_special_battle_result.h"
#include "battle/view/result/rank/rank_match_battle_result.h"
#include "battle/view/scene/stage_tint.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/battle_parts.h"
#include "battle/view/table/field.h"
#include "battle/view/table/footlights.h"
#include "battle/view/table/s_battle_load.h"
#include "battle/view/touch/arrow_control.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "game/game_mgr.h"
#include "game/global/rules.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "game/ui/window_resize.h"

namespace battle {
namespace {
// The screen's part in a battle's life. Its first opening starts WaitForSetUp, which creates and
// sets up the battle, reads the layouts and then hands over to SBattleLoad on the same object.
// Closing the screen ends whatever battle is left.
class BattleUI : public quivel::UIBase {
public:
    void onFirstStart() override {
        UIBase::onFirstStart();
        auto& ui = *quivel::UIManager::GetInstance();
        // The home page and the shared background are removed here, and the footer menu below,
        // once for the life of this screen. They aren't brought back by this class.
        ui.DestroyView({quivel::ViewScene::MyPage, quivel::ViewScene::CommonBackGround});
        ui.DisposeFooterMenu();
    }
    void onOpen() override {
        UIBase::onOpen();
        // The flag is never reset, so opening the screen again doesn't create a second battle on
        // top of the first.
        if (!std::exchange(isLoading_, true)) StartRoutine(WaitForSetUp(this));
    }
    // A battle always ends with its screen, whichever way the player leaves.
    void deleteAction() override { BattleControl::EndWithScreen(); }

private:
    // Reads the layouts that a battle copies, one a frame. Missing ones are skipped.
    static engine::Routine InitBattleBase() {
        // A layout that a battle copies during play belongs in this list; otherwise it would have
        // to be read at the moment when it is first needed.
        static constexpr std::string_view layouts[] = {
            "Prefab/UI/AlertDialogue", "Prefab/UI/BattleStart",    "Prefab/UI/BattleResult/BattleResultUI",
            "Prefab/UI/StatusPanelP",  "Prefab/UI/StatusPanelE",   "Prefab/UI/DetailPanel",
            "Prefab/UI/TurnPanel",     "Prefab/Menu/BattleMenuBG", "Prefab/UI/MulliganInfo",
            "Prefab/UI/SideLogP",      "Prefab/UI/SideLogE"};
        for (auto const path : layouts)
            if (quivel::IsTemplate(path))
                co_await quivel::GameMgr::GetIns()->GetPrefabMgr().LoadAync(std::string(path));
    }
    // Static, with the screen passed as a pointer, so the coroutine holds nothing but that
    // pointer. It is started on the screen itself and uses self only after the first wait.
    static engine::Routine WaitForSetUp(BattleUI* self) {
        // Setting up has to wait until the general loading is done, which is polled through this
        // flag.
        co_await engine::Until([] { return quivel::Global::IS_LOAD_ALLDONE; });
        auto& loader = self->gameObject().NeedComponent<SBattleLoad>();
        // Must be set before the loader goes on or fails. The branch for spectators below ends the
        // battle through it as well.
        loader.BattleControl = self->gameObject().NeedComponent<BattleControl>();
        auto& coming = quivel::GameMgr::GetIns()->GetDataMgr().Coming;
        // Worked out before the battle is created, so that the handling of errors doesn't depend
        // on what creation leaves in Coming. A replay with both flags set doesn't count as
        // watched, and its errors go to loader.Fail.
        bool const isWatched = coming && coming->Mode.IsWatchBattle && !coming->Mode.IsReplayBattle;
        // Carries the message out of the catch block, because C++ doesn't allow co_await inside a
        // handler and both outcomes are dealt with below.
        std::string problem;
        try {
            auto& battle = CreateBattleMgr();
            // The argument is evaluated first, so SetUp has finished when the scene change is
            // announced, and the enemy's AI is prepared last. If one of these steps throws a
            // standard exception, the later ones are skipped.
            quivel::BattleSceneChangeUtility::OnChangeSceneBattle(battle.SetUp());
            battle.SetupEnemyAI();
        } catch (const std::exception& fault) { problem = fault.what(); }
        if (problem.empty()) {
            // The layouts come before WaitCallBack, so that they are ready when the loader goes on
            // and the battle starts to copy them.
            co_await InitBattleBase();
            loader.WaitCallBack();
        } else if (isWatched) {  // the connection is lost, and another dialog tells the spectator
            engine::LogError("there is no battle: " + problem);
            // Leaves quietly for the home page, with only a line in the log, so that the spectator
            // doesn't get two dialogs.
            loader.BattleControl->BattleEnd(quivel::ViewScene::MyPage);
        } else {
            loader.Fail(problem);
        }
    }
    bool isLoading_ = false;
};
}  // namespace

void AddBattleParts() {
    using engine::TypeOf;
    // Ties the names of components to their types. The compiler doesn't compare a string with its
    // class, so after renaming a class, check whether its string has to stay as it is. Being
    // static, the rows outlive this call.
    static const engine::ComponentRow parts[] = {
        {"ArrowControl", &TypeOf<ArrowControl>()},
        {"BattleUIContainer", &TypeOf<BattleUIContainer>()},
        {"CardTemplate", &TypeOf<CardTemplate>()},
        {"StandingFigure", &TypeOf<StandingFigure>()},
        {"EnemyStatusPanelControl", &TypeOf<EnemyStatusPanelControl>()},
        {"Footlights", &TypeOf<Footlights>()},
        {"HandParameter", &TypeOf<HandParameter>()},
        {"BattleLogWindow", &TypeOf<BattleLogWindow>()},
        {"BattleResultUIController", &TypeOf<BattleResultUIController>()},
        {"RankMatchBattleResult", &TypeOf<RankMatchBattleResult>()},
        {"QuestSpecialBattleResult", &TypeOf<QuestSpecialBattleResult>()},
        {"BossRushTotalResult", &TypeOf<BossRushTotalResult>()},
        {"BattleStartControl", &TypeOf<BattleStartControl>()},
        {"DetailPanelControl", &TypeOf<DetailPanelControl>()},
        {"DetailPanelInfo", &TypeOf<quivel::DetailPanelInfo>()},
        {"BattleMenuMgr", &TypeOf<BattleMenuMgr>()},
        {"SideLogControl", &TypeOf<SideLogControl>()},
        {"MulliganInfoControl", &TypeOf<MulliganInfoControl>()},
        {"TurnPanel", &TypeOf<TurnPanel>()},
        {"PlayerStatusPanelControl", &TypeOf<PlayerStatusPanelControl>()},
        {"TurnEndButtonUI", &TypeOf<TurnEndButtonUI>()},
        {"Charactor3dInformation", &TypeOf<Charactor3dInformation>()},
        {"Effect3dInformation", &TypeOf<Effect3dInformation>()},
        {"EffectData", &TypeOf<Effect3dInformation::EffectData>()},
    };
    engine::AddComponentRows(parts);
    // Other areas of the battle register their own parts, so a new component of theirs belongs in
    // their function and not in the table above.
    AddBattlePassParts();
    AddFieldComponents();
    AddPuzzleParts();
    AddReplayParts();
    AddSceneParts();
    // Ties the path of a layout to the component that runs it. Several layouts may share one type:
    // the four kinds of cards all use CardTemplate, and the side logs of both players use
    // SideLogControl. A path that InitBattleBase also reads has to be spelled the same in both
    // places.
    static const engine::TemplateRow layouts[] = {
        {"UI/Battle", &TypeOf<BattleUI>()},
        {"Prefab/Container/BtlUIContainer", &TypeOf<BattleUIContainer>()},
        {"Prefab/Card/UnitCard", &TypeOf<CardTemplate>()},
        {"Prefab/Card/SpellCard", &TypeOf<CardTemplate>()},
        {"Prefab/Card/FieldCard", &TypeOf<CardTemplate>()},
        {"Prefab/Card/ClassCard", &TypeOf<CardTemplate>()},
        {"UI/Battle/HandParameter", &TypeOf<HandParameter>()},
        {"Prefab/UI/Log/BattleLog", &TypeOf<BattleLogWindow>()},
        {"Prefab/UI/BattleResult/BattleResultUI", &TypeOf<BattleResultUIController>()},
        {"Prefab/UI/BattleResult/RankMatchBattleResultUI", &TypeOf<RankMatchBattleResult>()},
        {"Prefab/UI/BattleResult/QuestSpecialBattleResultUI", &TypeOf<QuestSpecialBattleResult>()},
        {"Prefab/UI/BattleResult/BossRushTotalResultUI", &TypeOf<BossRushTotalResult>()},
        {"Prefab/UI/BattleStart", &TypeOf<BattleStartControl>()},
        {"Prefab/UI/MulliganInfo", &TypeOf<MulliganInfoControl>()},
        {"Prefab/UI/DetailPanel", &TypeOf<DetailPanelControl>()},
        {"Prefab/UI/TurnPanel", &TypeOf<TurnPanel>()},
        {"Prefab/Menu/BattleMenuBG", &TypeOf<BattleMenuMgr>()},
        {"Prefab/UI/SideLogP", &TypeOf<SideLogControl>()},
        {"Prefab/UI/SideLogE", &TypeOf<SideLogControl>()},
    };
    engine::AddTemplateRows(layouts);
    InstallRecoveryRecords();
    // Stays installed for the rest of the program, while battles come and go. So it captures
    // nothing and looks up the battle at each call; when the window changes without a battle, it
    // does nothing.
    quivel::WindowResize::fitBattleCamera = [](float ratio) {
        if (auto* battle = ShownBattle::GetIns()) battle->ChangeCameraFieldOfView(ratio);
    };
}
}  // namespace battle
