// What a battle tells the player beside the table: alerts, triggered skills, the log and the menu.
#include "battle/log/battle_log_manager.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/notices/panel_mgr.h"
#include "battle/view/notices/side_log_control.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/sides/battle_player_view.h"
#include "played_game.h"

namespace quivel {
using battle::BattleAlertType, battle::ShownBattle;

TEST(Notices, TellWhatHappensInABattle) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstBattle + "battle 3 4"), "");
    auto& battle = *ShownBattle::GetIns();

    // ---- alerts: one at a time, for three seconds; "connection lost" stays until it's withdrawn
    auto& alerts = *battle.PanelMgr;
    alerts.ShowAlert(BattleAlertType::NotEnoughPp);
    EXPECT_EQ(game.Play("see Not enough play points"), "");
    EXPECT_TRUE(game.Until([&] { return !alerts.IsShowingAlert(); }, 4));
    alerts.ShowAlert(BattleAlertType::DisconnectInfomation);
    alerts.ShowAlert(BattleAlertType::CannotPlay);
    alerts.Hide();
    EXPECT_EQ(alerts.CurrentAlertType(), BattleAlertType::DisconnectInfomation);
    alerts.OffNotHideAndNotCreate();
    alerts.Hide();
    EXPECT_FALSE(battle.Scene.AlertDialogue->ActiveSelf());

    // ---- the side log: six panels, one for all skills of a card in one round
    auto& log = *battle.Scene.PSideLogControl;
    log.RemoveAllLog();
    auto& hand = battle.GetBattle().BattlePlayer->HandCardList;
    for (int i = 0; i < 8; ++i) log.ShowLog({.card = &hand[i % 2], .cardName = "Name", .description = "Acts."});
    EXPECT_EQ(log.Count(), battle::SideLogControl::PANEL_MAX);
    EXPECT_EQ(game.Play("see Acts"), "");
    log.RemoveAllLog();
    battle::SideLogControl::Skill first, second;
    first.id = 1, second.id = 2;
    for (auto const& skill : {first, second, first}) log.ShowLog({.card = &hand[0], .skill = skill});
    EXPECT_EQ(log.Count(), 2) << "one panel per round";
    auto& shadeOfFight = battle.Scene.BtlContainer->Find("ShadeBehindFighters")->GetComponent<engine::Panel>()->alpha;
    shadeOfFight = 1;
    game.Frames(2);
    EXPECT_EQ(log.gameObject().GetComponent<engine::Panel>()->alpha, 0) << "fighters may be behind it";
    shadeOfFight = 0;
    battle.ClearSideLog();
    EXPECT_EQ(log.Count(), 0) << "a card that transforms clears its panel";

    // ---- the battle log: keys select a line, which stays selected when new lines arrive
    EXPECT_EQ(game.Play("tap BattleLogButton\nsee Battle Log\nkey up\npause 0.2\nkey up\npause 0.2"), "");
    auto const* const chosen = battle.DetailMgr->GetDetailCard();
    ASSERT_TRUE(chosen && !chosen->IsClass());
    battle.BattleLog->AddLogTurn(*battle.GetBattle().BattlePlayer);
    game.Frames(3);
    int cursors = 0;
    for (auto* frame : battle.Scene.BattleLog->GetComponentsInChildren<engine::Sprite>(false))
        cursors += frame->gameObject().name == "selectCursor";
    EXPECT_EQ(cursors, 1);
    EXPECT_EQ(battle.DetailMgr->GetDetailCard(), chosen);
    EXPECT_EQ(game.Play("tap RightArrow\nsee Cards Played\nkey back\npause 0.6"), "");
    EXPECT_FALSE(battle.DetailMgr->IsShow());

    // ---- the menu: open the options and return to the battle
    EXPECT_EQ(game.Play("tap BattleMenuBtn\ntap settingButton\nsee Music\ntap button1\ntap backButton\npause 1"), "");
    EXPECT_FALSE(battle.PlayerView().IsMenuOpen);
    EXPECT_TRUE(game.Until([&] { return battle.PlayerView().IsTouchable(); }, 5)) << "nothing stays locked";
    EXPECT_EQ(game.Play("tap BattleMenuBtn\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat"), "");
}
}  // namespace quivel
