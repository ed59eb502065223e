// Lessons from the list at home to their end.
#include "app/lesson_hands.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "touched_battle.h"

namespace quivel {
using battle::ActionType;

struct PlayedLesson : Played {
    PlayedLesson(const fs::path& device, int number) : Played(device) {
        EXPECT_EQ(Play(std::string(FirstWayHome) +
                       "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 0.7\ntap section0\nsee "
                       "Lessons\npause 0.7\ntap lesson" +
                       std::to_string(number) + "\nwait Battle"),
                  "");
    }
    battle::TutorialBattleMgr& Lesson() const {
        return dynamic_cast<battle::TutorialBattleMgr&>(*ShownBattle::GetIns());
    }
    ActionType Asked() const {
        return Lesson().CurrentAction() ? Lesson().CurrentAction()->actionType : ActionType::NO_ACTION;
    }
};

TEST(Lessons, TheFirstOneIsPlayedByTouchAndRefusesAllElse) {
    FullDevice const device;
    PlayedLesson game(device.path, 1);
    LessonHands hands;
    EXPECT_TRUE(game.Until([&] { return hands.Step() || !hands.Problem().empty(); }, 200)) << hands.Doing();
    EXPECT_EQ(hands.Problem(), "");
    EXPECT_GE(hands.Refused(), 14) << "a wrong move at each step of the table";
    EXPECT_EQ(game.Play("wait MyPage\nsee Amulets, spells\npause 0.7\ntap lesson2\nwait Battle"), "") << "the next one";
}
TEST(Lessons, AChoiceThatIsGivenUpBeginsAgainAndTheMenuLeadsOut) {
    FullDevice const device;
    PlayedLesson game(device.path, 6);
    EXPECT_EQ(game.Play("lesson 2"), "");
    EXPECT_EQ(game.Asked(), ActionType::SELECT_ENEMY);
    EXPECT_EQ(game.Play("tap 200 360\npause 2"), "") << "beside all cards";
    EXPECT_EQ(game.Asked(), ActionType::PLAY);
    EXPECT_EQ(game.Play("lesson 3\npause 0.5\ntap BattleMenuBtn\npause 0.5\ntap retireButton\npause 0.5\ntap "
                        "button1\ntap HomeBtn\nwait MyPage"),
              "");
}
TEST(Lessons, TheThirdLeadsThroughTheExchangeAndCanBeSkippedThen) {
    FullDevice const device;
    PlayedLesson game(device.path, 3);
    EXPECT_EQ(game.Play("see Your first cards\npause 1\ntap button1\nsee Give them back\npause 1\ntap button1\npause "
                        "1\nkey back\nsee Skip this lesson\n"
                        "pause 0.5\ntap button2\npause 1"),
              "")
        << "the back key asks, too";
    EXPECT_EQ(game.Asked(), ActionType::MULLIGAN_DRAG);
    EXPECT_EQ(game.Play("lesson 1"), "");
    EXPECT_TRUE(game.Lesson().CanPlayerAct());
    EXPECT_EQ(game.Play("tap SkipTutorialBtn\nsee Skip this lesson\npause 0.5\ntap button1\nsee Victory\nwait MyPage"),
              "");
}
}  // namespace quivel
