// Quests and the boss rush, from home through their battles to their rewards, whatever happens on the way.
#include "battle/flow/battle_flow.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "killed_program.h"
#include "left_behind.h"
#include "net/requests/quest/quest_tasks.h"
#include "way_home.h"

namespace quivel::quests {
const std::string ToQuests = "tap footer1\npause 1\ntap quest\nwait QuestSelectionPage\npause 1\n",
                  IntoTheFight =
                      "tap decideButton\nsee Choose a Deck\npause 1\ntap deck2\npause 0.7\ntap button1\nwait Battle\n",
                  Home = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";

struct Player : WayHome {
    explicit Player(const fs::path& folder) : WayHome(folder) {
        for (auto const* const tips : {&Prefs::FIRST_TIPS_QUEST_ID, &Prefs::FIRST_TIPS_BOSSRUSH_QUEST_ID})
            Prefs::SetValue(*tips, int(std::time(nullptr) / (14 * 86400)));
    }
    void Do(const std::string& lines) {
        if (auto const problem = Play(lines); !problem.empty()) throw std::runtime_error(problem);
    }
    void EndBattle(bool isWon) {
        Do("battle 3 1\n");
        auto& shown = *battle::ShownBattle::GetIns();
        shown.VfxMgr->RegisterSequentialVfx(battle::DeadClass(shown.GetBattle(), !isWon, battle::FINISH_TYPE::NORMAL));
        shown.InitiateGameEndSequence(shown.GetBattle(), isWon);
        Do(isWon ? "see Victory\n" : "see Defeat\n");
    }
    void BackToTheList() {
        Do("pause 14\ntap HomeBtn\npause 3\n");
        if (!IsScreenUp("QuestSelectionPage")) UIManager::GetInstance()->ChangeViewScene(ViewScene::QuestSelectionPage);
        Do("wait QuestSelectionPage\npause 1\n");
    }
    engine::Json Quests() { return OnServer()["quests"]; }
};

TEST(Quests, AVictoryBringsARewardAndTheListOpensWhereHeWas) {
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome + ToQuests + "tap quest2\npause 0.5\n" + IntoTheFight);
    int const rupies = PlayerStaticData::UserRupyCount();
    game.EndBattle(true);
    auto const& finish = *Data::QuestFinish;
    EXPECT_EQ(finish.CurrentPoint, finish.AddPoint + finish.GetTotalBonusPoint() +
                                       finish.GetTotalCommonMissionClearPoint() +
                                       finish.GetTotalCharacterMissionClearPoint());
    EXPECT_GE(finish.CurrentPoint, finish.NecessaryPointList[0]);
    game.BackToTheList();
    game.Do("see 1 / 3\n");
    EXPECT_EQ(Data::LastQuest->QuestStageId, 2);
    game.Do(
        "tap pointConfirmButton\nsee 30 points\npause 1\ntap goButtonReward\nsee Received\npause 1\ntap button1\npause "
        "1\n");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 50);
    game.ExpectTheServersMoney();
    // The list of decks opens at the one that he has won with.
    game.Do("key back\npause 1\ntap decideButton\nsee Default Decks\npause 1\nkey back\npause 1\n");
}
}  // namespace quivel::quests
