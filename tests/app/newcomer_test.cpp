// A new player's first evening: prologue, three lessons, gifts, and the first cards. The program is killed repeatedly,
// and each restart continues where the player was.
#include "killed_program.h"
#include "screens/story/map/chapter_wheel.h"
#include "way_home.h"

namespace quivel {
// Makes a new player, whose next start continues at this step of the tutorial.
static void ReachStep(const FullDevice& device, int step) {
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("tutorial", R"({"step": )" + std::to_string(step) + R"(, "viewer_id": )" +
                               std::to_string(Certification::ViewerId()) + "}");
}

TEST(Newcomer, ReachesHomeFromThePrologueDespiteInterruptions) {
    FullDevice const device;
    auto const play = [&](const std::string& script) {
        if (!testing::Test::HasFailure())
            PlayAndKill(device.path, "wait Title\ntap BtnTouchStart\n" + script, {"--prologue"});
    };
    std::string const skipScene = "wait Scenario2\npause 1\ntap skipButton\npause 1\ntap button1\n";
    auto const chapter = [](int number) {
        return "wait AreaSelect\npause 4\ntap chapter" + std::to_string(number) + "\npause 1\ntap button1\n";
    };
    play("see Enter Your Name\npause 0.5\ntap button1\nsee Please enter a name\n");  // without a name
    play(
        "see Enter Your Name\npause 0.5\ntap input\nwrite Mira\npause 0.3\ntap button1\nsee Welcome, Mira\npause 0.5\n"
        "tap button1\nsee Use the light set\ntap button1\nwait Prologue\npause 1\n");
    play("wait Prologue\npause 3\ntap goOn\npause 0.5\ntap goOn\n" + chapter(1) + skipScene + "wait Battle\n");
    play("wait Prologue\ntap goOn\npause 0.5\ntap goOn\npause 0.5\ntap goOn\n" + chapter(1) + skipScene +
         "wait Battle\nlesson\nwait AreaSelect\n");
    std::string const afterFirstBattle = chapter(2) + skipScene + "see Battles Look\npause 0.5\ntap button1\n";
    play(afterFirstBattle + "wait Battle\nlesson 3\n");
    play(afterFirstBattle + "wait Battle\nlesson\nwait AreaSelect\n");
    play(chapter(3) +
         "wait Battle\nsee Your Opening Hand\npause 1\ntap button1\nsee Replace Them\npause 1\ntap button1\npause 1\n"
         "lesson 1\ntap SkipTutorialBtn\nsee Skip this lesson\npause 0.5\ntap button1\nsee Well Done\n");
    play(
        "wait MyPage\nsee This is home\npause 1\ntap touchArea\npause 1\ntap entry0\nwait Mail\npause 0.5\n"
        "tap allButton\nsee Receive all gifts\npause 0.5\ntap button1\nsee 300 Rupies\n");
    play(
        "wait MyPage\nsee The shop is this way\npause 0.5\ntap button1\npause 0.7\ntap footer5\npause 1.5\ntap "
        "cardPanel\npause 1\ntap packs\nwait Gacha\npause 0.7\ntap buyTicket\nsee Buy Card Packs\npause 0.5\n"
        "tap button1\nsee Tap to open\n");
    play("wait MyPage\npause 1\ntap footer4\n");  // the tutorial is over
}

TEST(Newcomer, GetsOnThoughEachRequestFailsOrIsRefusedOnce) {
    for (std::string_view const trouble : {R"("code": 9999)", R"("kind": "cut")"}) {
        FullDevice const device;
        ReachStep(device, 31);
        WayHome game(device.path);
        for (std::string const path : {"gift_top", "gift_receive", "pack_info", "pack_open"})
            game.Admin(trouble.find("code") == trouble.npos ? "faults" : "result",
                       "{\"match\": \"tutorial/" + path + "\", \"times\": 1, " + std::string(trouble) + "}");
        EXPECT_TRUE(game.GoHome(300)) << trouble << game.Screen();
        game.ExpectTheServersMoney();
        game.Admin("calm", "{}");
    }
}

// The player postpones the large download. The lessons must still have their cards and music.
TEST(Newcomer, HasAllFilesForTheLessonsBeforeTheLargeDownload) {
    FullDevice const device;
    ReachStep(device, 1);
    std::vector<std::string> later;
    auto const index = engine::Json::Parse(engine::ReadFile(SOURCE_DIR "/build/content/index.json").value());
    for (auto const& file : index["files"].Items())
        if (file["category"].ToText() == "common") later.push_back(file["name"].ToText());
    for (auto const& name : later) fs::remove(device.path / (name.find('/') == name.npos ? "a/" + name : name));
    ManifestDatahashKVS(device.path / "manifest.db").DeleteByList(later);

    WayHome game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee can be downloaded\npause 0.5\ntap button2\npause 1\n"), "");
    EXPECT_TRUE(game.GoHome(600)) << game.Screen();
    EXPECT_EQ(game.log, std::vector<std::string>());
}

// A hand points at the lesson, also after the player has closed its summary in any way.
TEST(Newcomer, IsShownTheLessonAgainAfterCancelling) {
    FullDevice const device;
    ReachStep(device, 11);
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait AreaSelect\npause 4\n"), "");
    auto const isHandShown = [] {
        auto const chapters = engine::FindComponents<ChapterSelectButton>();
        return std::ranges::any_of(chapters, [](auto* chapter) {
            return std::ranges::any_of(chapter->TapEffectLocator().Children(),
                                       [](auto& effect) { return effect->ActiveInHierarchy(); });
        });
    };
    EXPECT_TRUE(isHandShown());
    for (std::string const cancel : {"tap button2", "tap CloseButton", "key back"}) {
        EXPECT_EQ(game.Play("tap chapter2\nsee Begin\npause 0.7\n"), "");
        EXPECT_FALSE(isHandShown()) << "it would point through the summary";
        EXPECT_EQ(game.Play(cancel + "\npause 1\n"), "");
        EXPECT_TRUE(isHandShown()) << cancel;
    }
    EXPECT_EQ(game.Play("tap chapter2\nsee Begin\npause 0.7\ntap button1\npause 0.5\n"), "");
    EXPECT_FALSE(isHandShown());
}

// A new player who looks around first can only open what the tutorial leads to.
TEST(Newcomer, IsLedToTheGiftsAfterLookingAround) {
    FullDevice const device;
    ReachStep(device, 31);
    WayHome game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee This is home\npause 1\ntap touchArea\n"
                        "pause 1\ntap hideUIButton\npause 1\ntap restoreUIButton\npause 1\n"),
              "");
    auto const places = game.Touchable();
    for (std::string const name : {"entry0", "entry1", "entry2", "entry3", "backgroundButton"})
        EXPECT_EQ(std::ranges::count(places, name, &WayHome::Place::name), name == "entry0") << name;
}

// After the first pack, the shop would show another tip and then unlock the footer. But here the shop can't be opened
// again.
TEST(Newcomer, CanLeaveTheTutorialIfTheShopClosesAfterTheFirstPack) {
    FullDevice const device;
    ReachStep(device, 41);
    WayHome game(device.path);
    game.Admin("result", R"({"match": "pack/info", "code": 514})");
    EXPECT_TRUE(game.GoHome(300)) << game.Screen();
    EXPECT_EQ(game.Play("pause 1\ntap footer4\npause 1\n"), "") << game.Screen();
    game.Admin("calm", "{}");
}

// On the first visit to the story, only the main tale is open. The player must still be able to go home from there.
TEST(Newcomer, IsLedToTheMainTaleOnce) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    Prefs::SetValue(Prefs::FIRST_TIPS, "0");
    ASSERT_EQ(
        game.Play("tap footer1\nsee Each leader\npause 1\ntap touchArea\npause 1\ntap story\nwait StorySelectPage\n"
                  "pause 1\n"),
        "");
    auto const places = game.Touchable();
    for (auto* const name : {"BackButton", "section20", "footer0"})
        EXPECT_FALSE(std::ranges::count(places, name, &WayHome::Place::name)) << name;
    EXPECT_TRUE(game.GoHome(120)) << game.Screen();
    EXPECT_EQ(game.Play("pause 1\ntap footer1\npause 1\ntap practice\npause 1\n"), "");
}
}  // namespace quivel
