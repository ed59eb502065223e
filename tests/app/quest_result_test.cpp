// What the result screen adds after quests and boss rushes: points by category, and the end of a run.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "game/player/data_mgr.h"
#include "masterdata/single_player.h"
#include "played_game.h"

namespace quivel {
using battle::ShownBattle;

// Gives the result screen prepared answers from the server and reads what it shows. A practice
// battle is begun first, only to obtain a complete setup, and is then given up. Each case copies
// that setup, changes its kind and its run, starts a battle, plants the answer, ends the battle
// and follows the screens back home, where the next case begins. The cases are a quest, a run that
// goes on, a run with its last boss beaten, and a lost run.
TEST(QuestResult, TellsWhatEachBattleHasBroughtAndWhenARunIsOver) {
    // Members without braces around them, so that more can be added below. The braces come with
    // the request that plants the answer.
    std::string const points =
        R"("get_class_experience": 0, "class_experience": 0, "class_level": 1, "current_point": 430, "add_point": 180,
           "class_bonus_point": 10, "format_bonus_point": 5, "point_reward_list": [{"point": 100}, {"point": 600}])";
    std::string const quest = points + R"(, "win_bonus_point": 20, "clear_mission_list": {
            "common_mission": [{"name": "Early end", "point": 30}, {"name": "Many spells", "point": 20}],
            "character_mission": [{"name": "By Mirel", "point": 15}]},
            "battle_dialog_list": [{"title_text_id": "Common_0036", "image": "announcement", "button_list": []}])";
    auto const run = [&](int life) {
        return points + R"(, "current_life": )" + std::to_string(life) + R"(, "max_life": 24)";
    };
    auto const rush = [](int wins) {
        BossRushBattleData data;
        // The wins are those before the battle. Of 5 battles, a victory after 1 leads back to the
        // lobby, while one after 4 makes 5 and completes the run.
        data.MaxBattleCount = 5, data.CurrentWinCount = wins;
        data.PlayerSkillList = {{100011010, "Sharp Eyes", "", "", false}, {1, "Of no known card", "", "", true}};
        return std::make_shared<BossRushBattleData>(std::move(data));
    };
    constexpr auto ofQuests = battle::BattleType::Quest, ofRuns = battle::BattleType::BossRushQuest;
    struct {
        battle::BattleType kind;
        std::shared_ptr<const BossRushBattleData> run;
        bool isWon;
        std::string answer, seen;
    } const cases[] = {
        {ofQuests,
         {},
         true,
         quest,
         "see Quest Points\nsee +80\nsee Win bonus\nsee Bonus for class\nsee Many spells\nsee By Mirel\nsee 430\n"
         "see News\npause 0.5\ntap button1\nsee Play Again\n"},
        {ofRuns, rush(1), true, run(9), "see Bonus for class\nsee Back to the Lobby\n"},
        {ofRuns, rush(4), true, run(3), "see All Defeated\nsee Sharp Eyes\npause 1\ntap bossRushTouchCollider\n"},
        {ofRuns, rush(2), false, run(0), "see Run Is Over\nsee /24\npause 1\ntap bossRushTouchCollider\n"},
    };
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstBattle + "battle 9 1"), "");
    // A copy, because this battle is gone when the cases use it.
    auto const practice = ShownBattle::GetIns()->SetUp();
    ASSERT_EQ(game.Play("key back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap MissionBtn\n"
                        "see Rupies\npause 1\nkey back\npause 1\ntap HomeBtn\nwait MyPage\npause 1"),
              "");
    for (auto const& [kind, boss, isWon, answer, seen] : cases) {
        // StartBattle takes its setup over, so each case needs a fresh copy.
        auto setup = practice;
        setup.Kind = kind, setup.BossRush = boss;
        StartBattle(std::move(setup));
        // Planted before the battle ends, because its end sends the request. Only runs have boss
        // data, so the pointer also picks which request is answered.
        game.Admin("result", R"({"match": ")" + std::string(boss ? "bossrush" : "quest") +
                                 R"(/finish", "code": 1, "data": {)" + answer + "}}");
        ASSERT_EQ(game.Play("wait Battle\nbattle 3 1\n"), "");
        if (!boss) {  // the menu shows the quest's missions, then leads back to the battle
            ASSERT_EQ(game.Play("tap BattleMenuBtn\npause 0.5\ntap questMissionButton\nsee points\npause 1\ntap "
                                "button1\nsee Give Up\npause 0.5\ntap backButton\npause 1\n"),
                      "");
        }
        game.EndBattle(isWon);
        ASSERT_EQ(game.Play(seen + "tap HomeBtn\nwait QuestSelectionPage\npause 1\n"), "") << answer;
        while (UIManager::GetInstance()->IsActiveFirstTips()) ASSERT_EQ(game.Play("tap touchArea\npause 1\n"), "");
        // Goes straight home, whatever page the result led to, so each case starts from the same
        // screen.
        UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
        ASSERT_EQ(game.Play("wait MyPage\npause 1\n"), "");
    }
}
}  // namespace quivel
