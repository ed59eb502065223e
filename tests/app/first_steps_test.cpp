// The first steps of a player whose device is set to English: a lesson, a battle, a new deck.
#include <gtest/gtest.h>

#include <cstdlib>

#include "played_game.h"
#include "screens/other/first_tips.h"

namespace quivel {
static constexpr auto TakeALesson = R"(tap footer1
pause 1
tap story
wait StorySelectPage
pause 0.7
tap section0
wait AreaSelect
pause 4
tap chapter1
pause 1.5
tap chapter1
see Begin
pause 0.7
tap button1
wait Scenario2
pause 1.2
tap skipButton
pause 0.7
tap button1
wait Battle
lesson
wait AreaSelect
pause 4
tap BackButton
wait StorySelectPage
pause 1
key back
wait MyPage
pause 1
)";
static constexpr auto OpenANewDeck = R"(tap footer4
pause 1.2
tap deckPanel
see Each format has
pause 0.7
tap touchArea
pause 1.2
tap decks
wait DeckList
pause 1
tap 8
see Copy a Deck
pause 0.5
tap btnCreateNew
wait ClassSelectionPage
pause 1
tap class3
pause 0.3
tap decideButton
wait DeckCardEdit
see A deck has 40 cards
pause 0.7
tap touchArea
pause 1.2
)";
static constexpr auto FillAndSaveTheDeck = R"(tap autoCreateButton
see rest of the deck automatically
pause 0.5
tap button1
see is ready
pause 0.5
tap button1
pause 1
key back
see Save your changes
pause 0.5
tap button1
see Up to 24
pause 0.5
tap input
write All Mine
pause 0.5
tap button1
see has been saved
pause 0.5
tap button1
wait DeckList
see All Mine
)";

TEST(FirstSteps, LeadFromTheFirstStartToANewDeck) {
    FullDevice const device;
    Options options;
    options.headless = true;
    options.data = device.path.string();
    options.content = SOURCE_DIR "/build/content";
    options.server = ServerAddress();
    options.input = (device.path / "script").string();
    constexpr int storyTips = 1 << FirstTips::SoroPlay | 1 << FirstTips::SoroPlayOnlydAssist;
    engine::SettingsStore((device.path / "settings.json").string())
        // otherwise the tips would interrupt the way to the lessons
        .SetString("FIRST_TIPS", std::to_string(storyTips));
    std::ofstream(options.input) << FirstWayHome << TakeALesson << IntoBattle() << "battle 3\nwait MyPage\npause 1\n"
                                 << OpenANewDeck << FillAndSaveTheDeck;
    auto const before = std::getenv("LC_ALL") ? std::string(std::getenv("LC_ALL")) : "";
    setenv("LC_ALL", "en_US.UTF-8", 1);
    EXPECT_EQ(RunProgram(options), 0);
    before.empty() ? unsetenv("LC_ALL") : setenv("LC_ALL", before.c_str(), 1);
}
}  // namespace quivel
