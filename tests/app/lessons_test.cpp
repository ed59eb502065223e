// Lessons played from the story to their end: the first steps again, and the lessons of the classes.
#include "app/lesson_hands.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "net/requests/story/story_tasks.h"
#include "touched_battle.h"

namespace quivel {
using battle::ActionType;

// Plays lessons of the story through the game's own screens. A PlayedLesson walks from the start
// to the battle along a way built by FirstStep or OfClass. The tests then act through LessonHands
// or the script's "lesson" command, and compare the action that the lesson asks for with the
// expected one. Lesson and Asked read the battle on the screen, so they need that walk to have
// succeeded.
const std::string SkipScene = "wait Scenario2\npause 1.2\ntap skipButton\npause 0.7\ntap button1\n";
struct PlayedLesson : Played {
    explicit PlayedLesson(const fs::path& device, const std::string& way) : Played(device) {
        // "wait Battle" is appended directly, so a way must end with a line break. A constructor
        // can't use ASSERT, so after a failed walk the test still goes on.
        EXPECT_EQ(Play(std::string(FirstWayHome) +
                       "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 0.7\n" + way + "wait Battle"),
                  "");
    }
    // A lesson on the map of the first steps. The third one is already selected when the map opens.
    static std::string FirstStep(int number) {
        auto const chapter = "tap chapter" + std::to_string(number) + "\npause 1.5\n";
        // Lesson 1 gets two taps on its chapter, the first to select it, and then a scene to skip.
        // Lesson 3 gets one tap and no scene.
        return "tap section0\nwait AreaSelect\npause 4\n" + (number < 3 ? chapter : "") + chapter + "tap button1\n" +
               (number < 3 ? SkipScene : "");
    }
    static std::string OfClass(int classId) {
        return "tap section1\nwait ClassSelectionPage\npause 1\ntap class" + std::to_string(classId) +
               "\npause 0.5\ntap decideButton\nwait AreaSelect\npause 4\ntap chapter1\npause 0.7\ntap button1\n"
               "wait Prologue\npause 3\ntap goOn\npause 0.5\ntap goOn\n" +
               SkipScene;
    }
    battle::TutorialBattleMgr& Lesson() const {
        // The cast to a reference throws std::bad_cast if another kind of battle is shown.
        return dynamic_cast<battle::TutorialBattleMgr&>(*ShownBattle::GetIns());
    }
    ActionType Asked() const {
        return Lesson().CurrentAction() ? Lesson().CurrentAction()->actionType : ActionType::NO_ACTION;
    }
};

TEST(Lessons, TheFirstOneIsPlayedByTouchAndRefusesAllElse) {
    FullDevice const device;
    PlayedLesson game(device.path, PlayedLesson::FirstStep(1));
    LessonHands hands;
    // A problem ends the wait, too, so a stuck lesson doesn't use up the whole limit. That is why
    // the problem must be checked separately afterwards.
    EXPECT_TRUE(game.Until([&] { return hands.Step() || !hands.Problem().empty(); }, 200)) << hands.Doing();
    EXPECT_EQ(hands.Problem(), "");
    EXPECT_GE(hands.Refused(), 14) << "a wrong move at each step must be refused";
    EXPECT_EQ(game.Play("wait AreaSelect\npause 4\nsee A Whole Battle"), "") << "all chapters must stay open";
}
TEST(Lessons, AChoiceThatIsGivenUpBeginsAgainAndTheMenuLeadsBackToTheChapters) {
    FullDevice const device;
    PlayedLesson game(device.path, PlayedLesson::OfClass(3));
    EXPECT_EQ(game.Play("lesson 2"), "");
    EXPECT_EQ(game.Asked(), ActionType::SELECT_ENEMY);
    EXPECT_EQ(game.Play("tap 200 360\npause 2"), "") << "a tap beside all cards";
    // The tap dropped the choice of an enemy, so the lesson is back at the step before it.
    EXPECT_EQ(game.Asked(), ActionType::PLAY);
    EXPECT_EQ(game.Play("lesson 3\npause 0.5\ntap BattleMenuBtn\npause 0.5\ntap retireButton\npause 0.5\ntap "
                        "button1\nsee Choose a Chapter\ntap HomeBtn\nwait AreaSelect"),
              "");
    EXPECT_TRUE(Data::StoryFinish) << "the result was sent to the server";
}
TEST(Lessons, TheThirdLeadsThroughTheExchangeAndCanBeSkippedThen) {
    FullDevice const device;
    PlayedLesson game(device.path, PlayedLesson::FirstStep(3));
    // Here button2 declines to skip, and the lesson must still ask for the exchange.
    EXPECT_EQ(game.Play("see Your Opening Hand\npause 1\ntap button1\nsee Replace Them\npause 1\ntap button1\npause "
                        "1\nkey back\nsee Skip this lesson\n"
                        "pause 0.5\ntap button2\npause 1"),
              "")
        << "the back key must ask, too";
    EXPECT_EQ(game.Asked(), ActionType::MULLIGAN_DRAG);
    EXPECT_EQ(game.Play("lesson 1"), "");
    EXPECT_TRUE(game.Lesson().CanPlayerAct());
    // This time button1 confirms. The lesson counts as won, and the scene after it has to be
    // skipped before the map appears.
    EXPECT_EQ(game.Play("tap SkipTutorialBtn\nsee Skip this lesson\npause 0.5\ntap button1\nsee Victory\n" + SkipScene +
                        "wait AreaSelect"),
              "");
}
}  // namespace quivel
