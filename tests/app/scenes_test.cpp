// Scenes of the story. Each line is shown once, nothing is left behind, and no touch, missing file or damage can stop a
// scene.
#include <gtest/gtest.h>

#include <random>

#include "engine/audio/audio_source.h"
#include "framework/data/numbers.h"
#include "killed_program.h"
#include "left_behind.h"
#include "scene_reader.h"
#include "screens/scenario/player/scene_loader.h"
#include "seeds.h"

namespace quivel::scenes {
using Reader = SceneReader;
// Drives the whole program through scripts of taps, pauses and waits, and checks what a story
// scene shows, plays and leaves behind. Play runs such a script and returns an empty text when no
// step failed. Several tests take a chapter's text from FileOf by reference, change it in place
// and then call BeginChapter1, so the change has to come first. In that text, rows with 11 are
// steps and a row with 12 closes a group of them. IntoScene ends inside the scene, which is where
// Skip and GiveUp begin.
const std::string IntoScene = "tap panel\npause 0.7\ntap button1\nwait Scenario2\npause 0.5\n",
                  Skip = "pause 1\ntap skipButton\npause 0.7\ntap button1\n",
                  GiveUp = "tap menuButton\npause 0.7\ntap button2\nwait StoryChapterSelectionFlowChart\npause 2\n";

// Adds an argument that only the older rules know. The scene is then played by these rules.
void MakeOlder(std::string& scene) { scene.insert(scene.find('\n', scene.find("\n11,11,") + 1), ",16,0"); }

TEST(Scenes, ATapGoesOnAndEveryLineIsReadOnceByBothRules) {
    FullDevice const device;
    Reader game(device.path);
    ASSERT_EQ(game.Play(IntoScene), "");
    auto const read = game.ReadByTaps();
    EXPECT_EQ(read.size(), 9u);
    EXPECT_TRUE(Data::StoryInfo->FindChapterData("1")->IsCleared());

    // The argument goes to the end of the first 11,11 row: 11,11,0,losaria would become
    // 11,11,0,losaria,16,0. The scene must contain such a row. Everything else stays the same, so
    // the second reading has to give the same lines.
    MakeOlder(game.FileOf("1"));
    ASSERT_EQ(game.Play("pause 2\n"), "");
    game.BeginChapter1();
    ASSERT_EQ(game.Play("wait Scenario2\npause 0.5\n"), "");
    EXPECT_EQ(game.ReadByTaps(), read);
    EXPECT_TRUE(IsScreenUp("StoryChapterSelectionFlowChart"));
}

// Returns what can be heard and read: lasting sounds, volumes, the last text, and the log.
std::string HeardAndRead(Reader& game) {
    // The sounds and the message are collected before the log is opened, because the log is a
    // dialog with texts of its own. It is closed again at the end, so the caller finds the scene
    // as it was and can go on tapping.
    std::string all;
    for (auto* source : engine::FindComponents<engine::AudioSource>())
        if (source->IsPlaying() && !source->cueName.starts_with("se_sys")) all += source->cueName + "\n";
    // The volumes are compared as text with six decimals, so a volume that is still moving would
    // make two runs differ. Callers have to wait until changes of volume have ended.
    for (auto* name : {"Sub_bgm", "Sub_se"})
        all += name + std::to_string(engine::Audio::Get().GetCategory(name).volume) + "\n";
    all += Reader::Message() ? Reader::Message()->text + "\n" : "nothing is said\n";
    EXPECT_EQ(game.Play("tap logButton\npause 1\n"), "");
    // Labels of the log that exist but aren't active are left out, since they may hold texts that
    // the player can't see.
    for (auto* label : engine::FindComponents<engine::Label>())
        if (label->gameObject().name.starts_with("log") && label->gameObject().ActiveInHierarchy())
            all += "- " + label->text + "\n";
    EXPECT_EQ(game.Play("tap button1\npause 1\n"), "");
    return all;
}
TEST(Scenes, SkippingLeavesTheSameSoundsAndTexts) {
    FullDevice const device;
    Reader game(device.path);
    auto& file = game.FileOf("1");
    // Keeps the rows before the first step, including their last newline, and drops the chapter's
    // own steps. The names that the new steps use, such as losaria and t1, come from these rows or
    // from the one added below.
    auto const definitions = file.substr(0, file.find("\n11,") + 1);
    file = definitions + "1,2,road,bgm_scn_road,home,bgm_scn_home\n" +
           "11,0,0,0.5,1,0.4\n11,1,0,home,1,2,2,0.1,3,0.2,4,0\n11,5,0,wind,1,0,2,0.2,3,0.1\n11,15,0,losaria,1,t1,2,90\n"
           "11,7,0,vo_scn_flute_1,1,0.2\n12\n"
           "11,3,0,road,1,1.5,2,0.1,3,0.1,4,0.3,5,1\n11,8,0,se_scn_bell,1,0,2,0,3,0.1\n11,9,0,se_scn_bell,1,0.1,2,0.5\n"
           "11,36,0,t2,1,vo_scn_flute_2\n12\n"
           "11,4,0,0.25,1,3,2,1\n11,24,0,0.3\n11,30,0,1\n11,16,1,0.3\n12\n"        // goes on after its step has ended
           "11,30,0,0\n11,31,0,1\n11,16,1,0.2\n12\n11,31,0,0\n11,34,0,over\n12\n"  // hides the text
           // repeats a line
           "11,15,0,losaria,1,t3\n12\n11,33,0,over\n11,15,0,losaria,1,t1\n11,7,0,vo_scn_flute_1\n12\n"
           "11,0,0,0.75,1,2,2,1\n11,37\n11,36,0,t4\n12\n11,36,0,t5\n12\n";
    for (int rules = 0; rules < 2; ++rules) {
        SCOPED_TRACE(rules ? "older" : "newer");
        // The row goes in front of the first end of a group, so the older rules apply from the
        // first group on. It stays in the text, which is why the newer rules have to be tested
        // first.
        if (rules) file.insert(file.find("12\n"), "11,11,0,losaria,16,0\n");
        std::string ends[2];
        for (auto& end : ends) {
            game.BeginChapter1();
            ASSERT_EQ(game.Play("wait Scenario2\npause 1\n"), "");
            // The older rules offer a button that hides the text, the newer ones don't. With the
            // older rules, the text is hidden and brought back by a tap before the scene goes on.
            // With the newer ones, the script is empty and does nothing.
            EXPECT_EQ(game.IsThere("hideButton"), rules == 1);
            EXPECT_EQ(game.Play(rules ? "tap hideButton\npause 0.5\ntap tap\npause 0.5\n" : ""), "");
            // The address tells the two runs apart: the first element of ends is filled by tapping
            // through the scene, the second by skipping it.
            if (&end != ends) {
                EXPECT_EQ(game.Play(Skip + "pause 4\n"), "");
            } else {
                // Stops at the last text, because one more tap would end the scene before anything
                // could be collected. The limit of 12 keeps a scene that gets stuck from looping
                // forever; the comparison then fails instead.
                for (int taps = 0;
                     taps < 12 && !(Reader::Message() && Reader::Message()->text.starts_with("Every lamp")); ++taps)
                    ASSERT_EQ(game.Play("tap tap\npause 4\n"), "");
            }
            // Some steps run on after their group has ended, such as changes of volume. Both runs
            // get this time, so that only lasting states are compared.
            ASSERT_EQ(game.Play("pause 4\n"), "");
            end = HeardAndRead(game);
            EXPECT_EQ(
                game.Play("tap menuButton\npause 0.7\ntap button2\nwait StoryChapterSelectionFlowChart\npause 2\n"),
                "");
        }
        EXPECT_EQ(ends[0], ends[1]);
        // Two runs that are both silent would be equal too. This makes sure that there was music
        // to compare.
        EXPECT_NE(ends[0].find("bgm_scn_road\n"), ends[0].npos) << ends[0];
        // If a speaker repeats a line, the older rules log it once, the newer ones twice.
        std::size_t said = 0;
        for (auto at = ends[0].find("The last hill"); at != ends[0].npos; at = ends[0].find("The last hill", at + 1))
            ++said;
        EXPECT_EQ(said, rules ? 1u : 2u) << ends[0];
    }
}

TEST(Scenes, TheyRunByThemselvesWithVoicesAndWithout) {
    FullDevice const device;
    Reader game(device.path);
    auto& file = game.FileOf("1");
    // removes the film, because it takes long
    file.erase(file.find("11,25,"), file.find("12\n") - file.find("11,25,"));
    // Nothing is tapped in the loop below, so the scene can only reach its last line if this
    // setting moves it on, whether a voice sets the pace or there is none.
    Prefs::SetBool(Prefs::AUTO_MESSAGE, true);
    for (bool const hasVoices : {true, false}) {
        game.BeginChapter1(hasVoices);
        auto const isAtLastLine = [] {
            return Reader::Message() && Reader::Message()->text.starts_with("Take my cards");
        };
        EXPECT_TRUE(game.Until(isAtLastLine, 120)) << hasVoices << game.Screen();
        // The scene stands at its last line and hasn't ended, so it has to be left through the
        // menu before the next chapter can begin.
        EXPECT_EQ(game.Play(GiveUp), "");
    }
}

// A scene begins when the files for its next steps are loaded. If the player can choose where it continues, it waits
// for all files.
TEST(Scenes, WhatComesLaterIsFetchedMeanwhile) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (bool const hasChoice : {false, true}) {
        std::string rows = "type\n1,1,road,bgm_scn_road\n";
        // A group takes two rows, one step and its end. That is why isReady doubles the number of
        // the group: group 9 begins at row 18.
        for (int group = 0; group < 30; ++group) rows += "11,1,0,road\n12\n";
        auto const scene = SceneScript::Read(rows + (hasChoice ? "11,35,0,t1,1,A\n12\n" : ""), "", "");
        auto& object = engine::GameObject::Create("loader");
        auto& loader = object.AddComponent<SceneLoader>();
        loader.Begin(scene, {});
        auto const isReady = [&](int group) { return loader.IsReady(scene.GroupAt(group * 2)); };
        ASSERT_TRUE(game.Until([&] { return isReady(0); }));
        // In the frame in which group 0 becomes ready, groups 0 to 9 are there and group 10 isn't
        // yet. With a choice, group 10 is there as well, since the start has waited for
        // everything.
        EXPECT_TRUE(isReady(9));
        EXPECT_EQ(isReady(10), hasChoice);
        EXPECT_TRUE(game.Until([&] { return isReady(29); }));
        // Destroyed at once, so that the first loader doesn't work on while the second one is
        // measured.
        object.DestroyNow();
    }
}

// Whatever is missing or wrong in a scene's file, the scene ends, or a dialog says that it can't be read.
//     QUIVEL_SEEDS="1 500" build/test/bin/test_app --gtest_filter=Scenes.Damaged'*'
struct Damage {
    std::mt19937 random;
    // Gives 0 to count - 1, so count must not be 0. The standard lays down the numbers of mt19937
    // but not those of its distributions; with a plain remainder, a seed gives the same numbers
    // with every standard library.
    std::size_t Below(std::size_t count) { return random() % count; }
    std::string To(const std::string& whole) {
        std::vector<std::string> lines;
        ForEachPiece(whole, "\n", [&](std::string_view line) { lines.emplace_back(line); });
        for (auto n = 1 + Below(9); n > 0; --n) {
            // The first line is the header and isn't changed, though it can be copied over another
            // line. The text needs at least two lines, or Below would divide by 0.
            auto& line = lines[1 + Below(lines.size() - 1)];
            // Picks the cell behind the first comma at or after a random place. In 11,1,0,road,
            // place 3 gives from = 4 and to = 6, so ",0" can become ",nobody" or vanish. The + 1
            // allows for empty lines. Without a comma, from is npos and the cell isn't touched.
            auto const from = line.find(',', Below(line.size() + 1)), to = line.find(',', from + 1);
            static constexpr const char* odd[] = {"",    "-",      "-1",   "0", "1", "99999999999",
                                                  "nan", "nobody", "../x", "\""};
            static constexpr const char* steps[] = {"11,34,0,A",
                                                    "11,33,0,A\n12",
                                                    "11,35,0,t1,1,A\n12",
                                                    "11,25,0,none\n12",
                                                    "11,22,0,None\n12",
                                                    "11,32,0,1",
                                                    "11,31,0,3",
                                                    "12",
                                                    "11"};
            switch (Below(5)) {
                case 0:
                    line = lines[Below(lines.size())];
                    break;
                case 1:
                    line = steps[Below(std::size(steps))];
                    break;
                case 2:
                    // Cuts five characters, which fits numbers with two digits: 11,30,0,1 can
                    // become 11,7,0,1. With one digit, the comma goes too, and 11,7,0,x can become
                    // 11,230,x. The min is needed because substr throws if it starts behind the
                    // end.
                    line = "11," + std::to_string(Below(40)) + line.substr(std::min(line.size(), std::size_t(5)));
                    break;
                default:  // replaces or removes a cell
                    if (from == line.npos) break;
                    line.replace(from, to == line.npos ? to : to - from,
                                 Below(3) ? "," + std::string(odd[Below(std::size(odd))]) : "");
            }
        }
        std::string all;
        for (auto const& line : lines) all += line + "\n";
        // One text in twenty breaks off at a random place, possibly in the middle of a row or
        // before the first one.
        return Below(20) ? all : all.substr(0, Below(all.size()));
    }
};
TEST(Scenes, DamagedOnesEndOrAreReported) {
    auto const seeds = SeedsOr(1, 12);
    FullDevice const device;
    Reader game(device.path);
    auto& file = game.FileOf("1");
    // These are copies. file refers to the text of chapter 1, which is overwritten from here on,
    // and each seed has to start from an undamaged text.
    std::string const whole[] = {file, game.FileOf("2"), game.FileOf("3b")};
    file = "type\n";
    game.BeginChapter1();
    EXPECT_EQ(game.Play("see This chapter can\npause 0.5\ntap button1\nwait StoryChapterSelectionFlowChart\npause 1\n"),
              "");
    std::size_t ended = 0;
    for (unsigned const seed : seeds) {
        Damage damage{std::mt19937(seed)};
        // The texts of all three chapters are played in the place of chapter 1, so the way into
        // the scene stays the same.
        file = damage.To(whole[seed % 3]);
        SCOPED_TRACE("seed " + std::to_string(seed) + "\n" + file);
        game.BeginChapter1();
        ASSERT_EQ(game.Play("wait Scenario2\n"), "");
        // If the scene loops, the player leaves it after a while.
        double const begin = game.world.clock().unscaledTime;
        bool hasHadEnough = false;
        for (int frame = 1; !IsScreenUp("StoryChapterSelectionFlowChart"); ++frame) {
            game.Frame();
            double const seconds = game.world.clock().unscaledTime - begin;
            ASSERT_LT(seconds, 150) << game.Screen();
            if (frame % 6) continue;
            // After 90 seconds, the player taps the menu and then button2 in its dialog. button2
            // is tried first, because the menu button may still be found while the dialog is open.
            // The remaining 60 seconds are for leaving.
            hasHadEnough = seconds > 90;
            auto const places = Reader::Touchable();
            if (hasHadEnough && (game.TapOneOf(places, "button2") || game.TapOneOf(places, "menuButton"))) continue;
            for (auto name : {"button1", "choice1", "movieSkipButton", "tap"})
                if (game.TapOneOf(places, name)) break;
        }
        ended += !hasHadEnough;
        ASSERT_EQ(game.Play("pause 1\n"), "");
    }
    // With 12 seeds, more than 9 scenes have to end without the menu. Otherwise, the test would
    // also pass if damaged scenes merely got stuck.
    EXPECT_GT(ended, seeds.size() * 3 / 4);
}

// The server has received the request, but the program is killed before the response arrives.
TEST(Scenes, AChaptersRewardComesOnceThoughTheProgramIsKilledAtItsEnd) {
    std::string const home = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";
    FullDevice const device;
    // This Reader lives only until the end of the statement, so its program is gone before the one
    // that will be killed starts. The fault stays on the server.
    Reader(device.path).Admin("faults", R"({"match": "main_story/finish", "kind": "stall"})");
    PlayAndKill(device.path, home + ToTheTale + IntoScene + Skip + "pause 1\n");
    Reader game(device.path, home + ToTheTale);
    EXPECT_TRUE(Data::StoryInfo->FindChapterData("1")->IsCleared());
    game.BeginChapter1();  // plays the chapter again
    EXPECT_EQ(game.Play("wait Scenario2\n" + Skip + "wait StoryChapterSelectionFlowChart\npause 1\n"), "");
    // The chapter is finished twice, but its 50 may be added only once. A second reward would give
    // 3100.
    EXPECT_EQ(game.OnServer()["purse"]["rupy"].ToInt(), 3000 + 50);
}

TEST(Scenes, NoTouchStopsThemAndNothingStaysBehind) {
    FullDevice const device;
    Reader game(device.path);
    std::mt19937 random(5);
    std::pair<std::size_t, std::size_t> first;
    for (int visit = 0; visit < 8; ++visit) {
        game.BeginChapter1();
        ASSERT_EQ(game.Play("wait Scenario2\npause 0.5\n"), "") << visit;
        double const end = game.world.clock().unscaledTime + 20;
        while (IsScreenUp("Scenario2") && game.world.clock().unscaledTime < end) {
            auto const places = WayHome::Touchable();
            if (!places.empty()) WayHome::Tap(places[random() % places.size()].at);
            // The key is pressed even if nothing can be touched, so it also arrives during
            // transitions.
            if (random() % 20 == 0) engine::Input::Get().Press(engine::Key::Escape);
            for (int frame = 0; frame < 9; ++frame) game.Frame();
        }
        ASSERT_TRUE(game.GoHome(60)) << WayHome::Screen();
        ASSERT_EQ(game.Play(ToTheTale), "") << visit;
        // Measured after the fourth visit, when things that are loaded once and kept are already
        // there. Four more visits follow: three objects left behind by each would add 12, which is
        // more than the 10 allowed below.
        if (visit == 3) first = ObjectsAndFiles();
    }
    auto const last = ObjectsAndFiles();
    EXPECT_LE(last.first, first.first + 10);
    EXPECT_LE(last.second, first.second + 4);
}
}  // namespace quivel::scenes
