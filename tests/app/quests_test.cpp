// Quests and the boss rush, from home through their battles to the rewards, whatever happens on the way.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "killed_program.h"
#include "left_behind.h"
#include "net/requests/quest/quest_tasks.h"
#include "way_home.h"

namespace quivel::quests {
// Plays quests and boss rushes from home to their rewards while the tests change the server's
// data, move its clock, spoil its responses or end the program. The scripts are pieces that are
// joined into longer ways, each beginning on the screen where the one before it ends. Player runs
// them, writes the player's quest data on the server with Stand and reads it back with Quests. A
// new player must have signed in before Stand is used, because it needs the viewer's number.
// Changed data shows only once a screen asks the server again, so the way to the quests usually
// comes after it.
const std::string ToQuests = "tap footer1\npause 1\ntap quest\nwait QuestSelectionPage\npause 1\n",
                  IntoTheFight =
                      "tap decideButton\nsee Choose a Deck\npause 1\ntap deck2\npause 0.7\ntap button1\nwait Battle\n",
                  Home = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";

struct Player : WayHome {
    explicit Player(const fs::path& folder) : WayHome(folder) { KnowThisPeriod(); }
    void Do(const std::string& lines) {
        // An exception ends the whole test even from inside a helper, where an ASSERT would only
        // leave the helper and let the test go on.
        if (auto const problem = Play(lines); !problem.empty()) throw std::runtime_error(problem);
    }
    void Fight(bool isWon) {
        Do("battle 3 1\n");
        EndBattle(isWon);
        Do(isWon ? "see Victory\n" : "see Defeat\n");
    }
    void BackToTheList() {
        Do("pause 14\ntap HomeBtn\npause 3\n");
        // The button may lead to another screen than the list, which is then opened directly.
        if (!IsScreenUp("QuestSelectionPage")) UIManager::GetInstance()->ChangeViewScene(ViewScene::QuestSelectionPage);
        Do("wait QuestSelectionPage\npause 1\n");
    }
    // Sets members of the player's quest data on the server.
    void Stand(const std::string& members) {
        // The members come without braces and follow a comma, so there must be at least one.
        Admin("quests", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + ", " + members + "}");
    }
    engine::Json Quests() { return OnServer()["quests"]; }
};
TEST(Quests, AVictoryBringsARewardAndTheListOpensAtTheSameQuest) {
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome + ToQuests + "tap quest2\npause 0.5\n" + IntoTheFight);
    int const rupies = PlayerStaticData::UserRupyCount();
    game.Fight(true);
    auto const& finish = *Data::QuestFinish;
    // The player is new and this is the first quest, so the total holds just what this one battle
    // brought.
    EXPECT_EQ(finish.CurrentPoint, finish.AddPoint + finish.GetTotalBonusPoint() +
                                       finish.GetTotalCommonMissionClearPoint() +
                                       finish.GetTotalCharacterMissionClearPoint());
    // The first threshold is reached, so there is a reward to collect below.
    EXPECT_GE(finish.CurrentPoint, finish.NecessaryPointList[0]);
    game.BackToTheList();
    game.Do("see 1 / 3\n");
    EXPECT_EQ(Data::LastQuest->QuestStageId, 2);
    game.Do(
        "tap pointConfirmButton\nsee 30 points\npause 1\ntap goButtonReward\nsee Received\npause 1\ntap button1\npause "
        "1\n");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 50);
    game.ExpectTheServersMoney();
    // The deck list opens at the deck that has won.
    game.Do("key back\npause 1\ntap decideButton\nsee Default Decks\npause 1\nkey back\npause 1\n");
}

// Members for Stand, without braces, so that tests can add more after a comma.
constexpr auto TwoBeaten = R"("wins": {"1": 1, "2": 1})",
               ToBosses = "tap bossRush\npause 0.5\ntap decideButton\nwait BossRushLobby\npause 1\n",
               Unfinished = "wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\n";

TEST(BossRush, LifeAndAbilitiesLastWhateverEndsTheProgram) {
    FullDevice const device;
    // Carries the leader's life from the first program to the second.
    int left = 0;
    auto const shown = []() -> battle::Battle& { return battle::ShownBattle::GetIns()->GetBattle(); };
    {
        // The end of this block ends the program in the middle of a battle. The next Player uses
        // the same device and has to find that battle again.
        Player game(device.path);
        game.Do(FirstWayHome);
        game.Stand(TwoBeaten);
        game.Do(
            ToQuests +
            "tap bossRush\npause 0.5\ntap decideButton\nsee Boss Rush\npause 1\ntap deck2\npause 0.7\ntap "
            "button1\nwait BossRushLobby\npause 1\nsee Take It\ntap BackButton\nwait QuestSelectionPage\npause 1\n");
        // The run is read, changed and written back whole, so everything else in it stays as the
        // server made it.
        auto run = game.Quests()["rush"];
        run.Set("life", 12), run.Set("wins", 1);
        run.Set("offered", engine::Json::Parse(R"([{"id": 8, "isFoil": false}])"));
        game.Stand("\"rush\": " + run.Dump());
        game.Do(std::string(ToBosses) + "tap select0\nsee 1 won\npause 1\ntap battleButton\nwait Battle\nbattle 3 3\n");
        EXPECT_EQ(shown().BattlePlayer->Class().MaxLife(), 20);
        // The battle begins with the run's 12 life, not with the full 20, and can only have lost
        // some since. The value is kept for the check after the victory.
        EXPECT_LE(left = shown().BattlePlayer->Class().Life(), 12);
        // damage by the leader's ability
        EXPECT_GE(shown().BattleEnemy->Class().DamagedCounter.GetDamageCount(false), 2);
    }
    {
        Player game(device.path);
        game.Do(std::string(Unfinished) + "tap button1\nwait Battle\n");
        game.Fight(true);
        auto run = game.Quests()["rush"];
        // A victory gives back 4 life, but never beyond 20. With 12 left, the run goes on with 16.
        EXPECT_EQ(run["life"].ToInt(), std::min(20, left + 4));
        run.Set("offered", engine::Json::Parse(R"([{"id": 4, "isFoil": false}])"));
        game.Stand("\"rush\": " + run.Dump());
        game.Do(
            "pause 14\ntap RetryBtn\nwait BossRushLobby\npause 1\nsee Take It\ntap select0\nsee 2 won\npause 1\ntap "
            "battleButton\nwait Battle\nbattle 3 1\n");
        // Tapping the player's leader lists all its abilities.
        game.Do(
            "pause 3\ntap 130 630\nsee Gale Fox\npause 1\ntap 300 300\nsee deal 1 damage\npause 1\ntap 300 360\nsee "
            "draw a card\n");
        // The question stays unanswered when the program ends, so the battle is still unfinished
        // for the next one.
        game.Do("tap 20 400\npause 1\nkey back\npause 1\ntap retireButton\nsee ends the boss rush\n");
    }
    Player game(device.path);
    // The second button declines to resume, which costs the run. It still has to be closed in the
    // lobby, and only then is it gone from the server.
    game.Do(std::string(Unfinished) + "see ends the boss rush\ntap button2\npause 3\n" + Home + ToQuests + ToBosses +
            "see End the Run\ntap battleButton\nwait QuestSelectionPage\npause 1\n");
    EXPECT_TRUE(game.Quests()["rush"].IsNull());
}

// The first run is given up. Five victories in the next one open the box. The response is lost and requested again, but
// the rewards are given only once.
TEST(BossRush, TheBoxAtItsEndIsOpenedOnce) {
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome);
    // Replaces the whole run by a prepared one in which only the number of victories differs.
    auto const stand = [&](int wins) {
        game.Stand(std::string(TwoBeaten) + R"(, "rush": {"deck": {"deck_no": 2, "class_id": 1, "sleeve_id": 3000011,
            "leader_skin_id": 0, "name": "Lanterns", "cards": []},
            "format": 1, "life": 7, "maxLife": 25, "isLost": false, "abilities": [{"id": 8, "isFoil": true}],
            "offered": [], "wins": )" +
                   std::to_string(wins) + R"(}, "runs": 1)");
    };
    stand(2);
    game.Do(ToQuests + ToBosses +
            "see 2 won\ntap retire\nsee give up this run\npause 0.5\ntap button1\nsee given up\npause 0.5\ntap "
            "button1\nwait QuestSelectionPage\npause 1\n");
    EXPECT_TRUE(game.Quests()["rush"].IsNull());
    stand(5);
    int const rupies = PlayerStaticData::UserRupyCount();
    // Goes home first, so that the list and the lobby are opened anew and ask for the run that has
    // just been put on the server.
    game.Do("key back\nwait MyPage\npause 1\n" + ToQuests + ToBosses + "see 5 won\nsee Open the Box\n");
    // Set only now that the lobby is open, so the fault meets the request that opens the box.
    game.Admin("faults", R"({"match": "bossrush/receive_reward", "kind": "cut"})");
    game.Do(
        "tap battleButton\nsee Connection Error\npause 0.5\ntap button1\nsee Received\npause 1\ntap button1\n"
        "wait QuestSelectionPage\npause 1\nsee The box has been opened\n");
    // A reward given again with the repeated request would make it 600.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 300);
    game.ExpectTheServersMoney();
}

// The event ends during a battle, and while the player looks at the rewards for points. The next event appears.
TEST(Quests, MayEndWhileThePlayerLooksAtThem) {
    // Used twice below, each time moving the clock past the end of the event then running.
    constexpr auto twoWeeks = R"({"days": 14})";
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome);
    // Enough points for a reward that is still uncollected when the event ends.
    game.Stand(std::string(TwoBeaten) + R"(, "points": 60)");
    game.Do(ToQuests + "tap pointConfirmButton\nsee 60 / \npause 1\n");
    game.Admin("clock", twoWeeks);
    // The clock has moved into another period, so what the constructor did for the first one has
    // to be repeated.
    game.KnowThisPeriod();
    game.Do("tap receiveButton\nsee This event is over\npause 1\n");
    EXPECT_TRUE(game.GoHome(60)) << game.Screen();
    EXPECT_GT(game.OnServer()["gifts"]["open"].Items().size(), 0u) << "uncollected rewards become gifts";
    game.Do(ToQuests + "tap quest2\npause 0.5\n" + IntoTheFight + "battle 3 1\n");
    game.Admin("clock", twoWeeks);
    game.KnowThisPeriod();
    // The victory is reported after the event is over, so no reward is expected, only that the
    // player gets home and can open the quests again.
    game.EndBattle(true);
    EXPECT_TRUE(game.GoHome(60)) << game.Screen();
    game.Do(ToQuests);
}

TEST(Quests, VisitsLeaveNothingBehind) {
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome);
    game.Stand(TwoBeaten);
    // The first visits may load things that rightly stay, so the count is taken after the second
    // one. The two visits after that must not add a single object or open file.
    std::optional<std::pair<std::size_t, std::size_t>> after;
    for (int visit = 0; visit < 4; ++visit) {
        game.Do(ToQuests +
                "tap puzzles\npause 0.5\ntap decideButton\nsee Choose a Puzzle\npause 1\nkey back\npause 1\ntap "
                "questConfirmButton\nsee All opponents\npause 1\nkey back\npause 1\ntap BackButton\nwait MyPage\npause "
                "1\ntap footer0\npause 1\n");
        if (visit == 1) after = ObjectsAndFiles();
    }
    EXPECT_EQ(ObjectsAndFiles(), *after);
}

TEST(Quests, EveryRequestMayFail) {
    FullDevice const device;
    Player game(device.path);
    game.Do(FirstWayHome);
    game.Stand(std::string(TwoBeaten) + R"(, "points": 60)");
    game.Do("tap footer1\npause 1\n");
    // The last script leads back to where the same tap can be repeated. It is empty below where
    // the player stays on the screen after a failure.
    game.FailTwice("quest/info", "tap quest\n", "wait MyPage\npause 1\ntap footer1\npause 1\n");
    game.Do("wait QuestSelectionPage\npause 1\n");
    game.Admin("result", R"({"match": "quest/point", "code": 514})");
    game.Do("tap pointConfirmButton\npause 1\ntap button1\npause 1\n");
    EXPECT_FALSE(game.IsSaid("Quest_0009")) << "the number of collected rewards isn't known";
    game.Do("key back\npause 1\n");
    game.FailTwice("quest/point", "tap pointConfirmButton\n", "key back\npause 1\n");
    game.Do("see 60 / \n");
    game.FailTwice("quest/receive_reward_all", "tap receiveButton\n", "");
    game.Do("see Received\npause 1\ntap button1\npause 1\nkey back\npause 1\n");
    // Collecting failed before it succeeded, so the money shown is compared with the server's to
    // find a reward that was given twice or lost.
    game.ExpectTheServersMoney();
    game.FailTwice("quest/mission", "tap questConfirmButton\n", "");
    game.Do("see All opponents\npause 1\nkey back\npause 1\ntap quest1\npause 0.5\n");
    game.FailTwice("quest/get_deck_list", "tap decideButton\n", "");
    game.Do("see Choose a Deck\npause 0.7\nkey back\npause 1\n");
}
}  // namespace quivel::quests
