// Stories, from home through their chapters and battles to the end, whatever happens on the way.
#include <random>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/data/json.h"
#include "game/player/side_leader.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/selected_story.h"
#include "net/requests/story/story_recovery.h"
#include "screens/decks/confirm/deck_decision_ui.h"
#include "screens/shared/scene_transition.h"
#include "screens/story/chart/chart_rules.h"
#include "screens/story/map/map_ground.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "seeds.h"
#include "way_home.h"

namespace quivel::stories {
using engine::Json;

// Stories are played through the screens, and the results compared with the server. The scripts
// are put together from the pieces below, which follow the order of the screens: Begin starts the
// selected chapter, Skip passes a scene, Fight goes through the choice of a deck into a battle,
// and Victory continues after EndBattle(true). Reader plays them and stops at the first step that
// fails; its ExpectAgreement compares chart, server and purse. Eager builds on Reader and finds
// its own way when requests fail. A piece that is played on the wrong screen waits for something
// that doesn't come.
const std::string ToStories = "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\n",
                  Chart = "wait StoryChapterSelectionFlowChart\npause 3.5\n",
                  Begin = "tap panel\npause 0.7\ntap button1\n",
                  Skip = "wait Scenario2\npause 1.2\ntap skipButton\npause 0.7\ntap button1\n",
                  ToTheRight = "drag 1000 600 to 660 400\npause 2\n",  // and one row down
    Rewards = "see Rewards\npause 0.5\ntap button1\n",
                  IntoTheFight =
                      "see Choose a Deck\npause 1\ntap deck0\npause 0.7\ntap button1\n" + Skip + "wait Battle\n",
                  Fight = IntoTheFight + "battle 3 1\n",
                  Victory = "see Victory\nsee Rewards\npause 1\ntap button1\npause 1\ntap RetryBtn\n" + Skip;
// Needs StorySelectPage and ends at the chart. It doesn't suit section1, which leads to
// ClassSelectionPage and a map, so those tests write out their way.
static std::string Section(int id) { return "tap section" + std::to_string(id) + "\n" + Chart; }

// A player whose steps must all succeed. The tests use it instead of comparing the result of Play
// each time, which keeps long stories readable.
struct Reader : WayHome {
    using WayHome::WayHome;
    // Throws because an ASSERT in here would only leave this function, and the test would go on
    // from the wrong screen. The exception ends the whole test with the problem as its message.
    void Do(const std::string& lines) {
        if (auto const problem = Play(lines); !problem.empty()) throw std::runtime_error(problem);
    }
    // Asks the server and not the client, so it also finds a reward that only the screen has
    // counted.
    int Rupies() { return OnServer()["purse"]["rupy"].ToInt(); }
    // The chart, the server and home's badge must agree about cleared chapters, and the player's rupies must match the
    // server's.
    void ExpectAgreement(const std::string& cleared) {
        // Collects the ids in the order of the list, each followed by a blank. The expected text
        // must therefore end with a blank, too, as in "1 2 3a ".
        std::string shown;
        bool isAnyNew = false;
        auto const known = OnServer()["stories"]["chapters"];
        for (auto const& chapter : Data::StoryInfo->ChapterDataList) {
            auto const stories =
                chapter->ExistsSubChapter() ? chapter->AllSubStoryIds() : std::vector{chapter->StoryId};
            // The server keeps a state for each story, and 2 means that it's finished. A story
            // that it doesn't know counts as unfinished, so a chapter with two episodes isn't
            // cleared while one is missing.
            bool const isDone = std::ranges::all_of(stories, [&](int id) {
                auto const* const state = known.Find(std::to_string(id));
                return state && state->ToInt() == 2;
            });
            EXPECT_EQ(chapter->IsCleared(), isDone) << chapter->ChapterId;
            if (chapter->IsCleared()) shown += chapter->ChapterId + " ";
            // New means that the player could begin it now and hasn't played it yet.
            isAnyNew |= chapter->IsReleased && !chapter->IsLocked && !chapter->IsPlayedChapter();
        }
        EXPECT_EQ(shown, cleared);
        // Only one direction is checked: a new chapter needs the badge, but a badge without a new
        // chapter in this list is accepted.
        EXPECT_TRUE(!isAnyNew || Data::MyPageNotifications->IsStoryBadge);
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), Rupies());
    }
};

// Follows section 20 along one branch to its end, then returns to the fork for the other two.
// After each chapter, ExpectAgreement names everything that must be cleared by then.
TEST(Stories, ATaleIsReadToItsEndOnAllThreeWays) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(20) + Begin + Skip + Rewards + Chart);
    game.ExpectAgreement("1 ");
    // The events are only queued here. They take effect in the frames of the next script, which is
    // why it begins with a pause.
    engine::Input::Get().Push({.type = engine::InputEvent::Type::Move, .position = {1000, 400}});
    engine::Input::Get().Push({.type = engine::InputEvent::Type::Wheel, .position = {1000, 400}, .wheel = -1});
    game.Do("pause 2\ntap panel\nsee every memory has a keeper\ntap CloseButton\npause 1\ntap small\npause 2\n");
    // Plays the chapter with the fork up to the choice. What follows differs: the first time there
    // are rewards, and later the chart comes at once, as the chapter has been cleared already.
    auto const choose = [&](int way) {
        return Begin + Skip + "see Follow the\npause 1\ntap choice" + std::to_string(way) + "\n";
    };
    game.Do(choose(1) + Rewards + Chart);
    game.ExpectAgreement("1 2 ");
    game.Do(Begin + Fight);
    game.EndBattle(true);
    game.Do(Victory + Chart);
    game.ExpectAgreement("1 2 3a ");
    game.Do(Begin + Fight);
    game.EndBattle(true);
    // The last chapter leads to the list of sections instead of the chart, so the section is
    // opened again to compare it.
    game.Do(Victory + "wait StorySelectPage\nsee its name again\npause 0.5\ntap button1\npause 0.5\n" + Section(20));
    game.ExpectAgreement("1 2 3a 4 ");
    // The other branches of the story, from the fork on.
    const std::string Down = "drag 1000 400 to 1000 200\npause 2\n";
    // Chapter 3b asks a question of its own. After choice2 the scene goes on to the chart without
    // rewards.
    game.Do(Down + choose(2) + Chart + Begin + Skip + "see Say nothing\npause 1\ntap choice2\npause 1\n" + Skip +
            Chart);
    game.ExpectAgreement("1 2 3a 4 ");  // that was the wrong answer
    // The same chapter again, now with choice1, which clears it and brings the rewards.
    game.Do(Begin + Skip + "see Say nothing\npause 1\ntap choice1\npause 1\n" + Skip + Rewards + Chart);
    // The ids follow the order of the chart and not that of playing, so 3b comes before 4 although
    // it was read later.
    game.ExpectAgreement("1 2 3a 3b 4 ");
    game.Do(Down + Down + choose(3) + Chart + Begin + Skip + Rewards + Chart);
    game.ExpectAgreement("1 2 3a 3b 3c 4 ");
}

// Rare features: episodes, a locked chapter, a choice of leaders, special rules in a battle, which is then interrupted,
// and a darker background of the chart.
TEST(Stories, SideTalesHaveRulesOfTheirOwn) {
    FullDevice const device;
    // Held by a pointer, so that the game can be destroyed in the middle of a battle and started
    // again on the same device.
    auto run = std::make_unique<Reader>(device.path);
    auto& game = *run;
    game.Do(FirstWayHome);
    SceneTransition::Find("story_section_select")->ChangeScene(21);
    game.Do(Chart + Begin + Skip + Rewards + Chart);
    // Only one of the episodes is read, so there are no rewards, and 2a is still missing from the
    // cleared chapters.
    game.Do("tap panel\npause 0.7\ntap episode2\npause 0.7\ntap button1\n" + Skip + Chart);
    game.ExpectAgreement("1 ");
    // Reading all episodes completes the chapter: now the rewards come, and 2a joins the list.
    game.Do("tap panel\npause 0.7\ntap readAll\npause 0.7\ntap button1\n" + Skip + Rewards + Chart);
    game.ExpectAgreement("1 2a ");
    game.Do("tap panel\nsee still locked\npause 0.5\ntap button1\npause 0.5\n" + ToTheRight);
    // The leader is chosen by a tap at a position. The skin checked after the battle has begun
    // shows that this choice arrived there.
    game.Do("tap panel\nsee both want to lead\npause 1\ntap 714 385\npause 0.5\ntap button1\n" + Fight);
    EXPECT_EQ(battle::ShownBattle::GetIns()->Leader(true).SkinId(), 500022);
    game.EndBattle(true);
    game.Do(Victory + Chart + Begin + Fight);
    // Looks up the current battle at each call, so it can be used for both runs.
    auto const points = [] { return battle::ShownBattle::GetIns()->GetBattle().BattlePlayer->PpTotal; };
    EXPECT_EQ(points(), 5);
    // The old game has to be gone before the new one is made. With the next assignment alone, the
    // new one would be built while the old one still existed. The reference game must not be used
    // from here on.
    run = nullptr;
    run = std::make_unique<Reader>(device.path);
    run->Do("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\nbattle 3 1\n");
    // The battle must continue with the same 5 points as before the interruption, so the chapter's
    // rule has survived it.
    EXPECT_EQ(points(), 5);
    run->EndBattle(true);
    run->Do(Victory + Chart + Begin + Skip + Rewards + "see back at work\npause 0.5\ntap button1\npause 0.5\n");
    // The 3000 rupies of the start and one reward for each of the five chapters make 3360. The
    // interrupted battle adds its reward once.
    EXPECT_EQ(run->Rupies(), 3000 + 30 + 60 + 60 + 90 + 120);
}

TEST(Stories, ASwipeTurnsThePagesOfTheList) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome);
    std::string sections;
    // Ids 30 to 42 are 13 sections, enough for a third page that holds only the last one.
    for (int id = 30; id < 43; ++id)
        sections += (id > 30 ? ", " : "") + (R"({"section_id": )" + std::to_string(id)) +
                    R"(, "name": "", "image_name": "section_20", "is_leader_select": false, "is_finished": false,
                         "is_under_maintenance": false, "released_chara_count": 0, "finished_chara_count": 0,
                         "back_ground_id": 1, "story_type_overwrite": 2, "chapter_select_type": 2})";
    // Replaces the server's list, so it has to be set before the page is opened and asks for it.
    game.Admin("result", R"({"match": "story/section", "code": 1, "data": {"section_list": [)" + sections + "]}}");
    SceneTransition::Find("limited_story")->ChangeScene();
    const std::string Flick = "drag 900 300 to 500 300\npause 1\n";
    // Two swipes lead from the first page to the third, and the arrow goes back to the second.
    game.Do("wait StorySelectPage\npause 1\n" + Flick + Flick + "tap left\npause 1\n");
    auto const places = game.Touchable();
    auto const isThere = [&](const char* name) { return std::ranges::count(places, name, &Reader::Place::name) > 0; };
    // The second page begins with 36 and ends with 41. The neighbours 35 and 42 belong to the
    // pages around it and must not be touchable.
    EXPECT_TRUE(isThere("section36") && isThere("section41"));
    EXPECT_FALSE(isThere("section35") || isThere("section42"));
    game.Do("tap BackButton\nwait MyPage\n");
}

// A player who only wants to read on, whatever gets in the way.
struct Eager : Reader {
    using Reader::Reader;
    // Counts finished stories on the server, so a lost response doesn't hide progress, and a story
    // finished twice still counts as one.
    int Done() {
        int done = 0;
        // Kept in a variable so that the members stay alive for the whole loop.
        auto const chapters = OnServer()["stories"]["chapters"];
        for (auto const& [story, state] : chapters.Members()) done += state.ToInt() == 2;
        return done;
    }
    // Makes one move that suits the current screen and returns. It remembers nothing but
    // isFought_, so it can go on from wherever a failed request has led.
    void ReadOn() {
        if (IsScreenUp("Battle")) {
            // The screen can still be up when its battle has been fought or isn't there. Fighting
            // again would fail, so it looks for a way out instead.
            if (!battle::ShownBattle::GetIns() || isFought_) return DoWhatLeadsHome();
            isFought_ = true;
            Do("battle 3 1\n");
            return EndBattle(true);
        }
        // Reached only outside a battle, so the next battle is fought again.
        isFought_ = false;
        auto const places = Touchable();
        // The order decides: a dialog's button comes before the panel behind it, and the footer is
        // the last resort. Only the first match is tapped; if there is none, the next call tries
        // again.
        for (std::string_view name :
             {"button1", "BtnTouchStart", "deck0", "choice1", "skipButton", "panel", "section20", "story", "footer1"})
            for (auto& place : places)
                if (place.name == name) return Tap(place.at);
    }
    // Plays until the server has one more finished story than at the call. It gives up after 300
    // seconds of the game's clock, so an endless loop of errors makes the test fail instead of
    // hanging.
    bool ReadsOneMore() {
        int const before = Done();
        double const end = world.clock().unscaledTime + 300;
        // Starts at 1, so that some frames pass before the first move. There is a move every 60
        // frames, and the server is asked after every fourth one.
        for (int frame = 1; world.clock().unscaledTime < end; ++frame) {
            Frame(1000);
            if (frame % 60 == 0) ReadOn();
            if (frame % 240 == 0 && Done() > before) return true;
        }
        return false;
    }

private:
    // Set before the battle is fought, and kept while its screen stays up, so that ReadOn doesn't
    // fight the same battle twice.
    bool isFought_ = false;
};
TEST(Stories, NothingIsCountedTwiceWhenRequestsFail) {
    for (auto const* const fault : {R"("kind": "drop")", R"("kind": "cut")", R"("code": 9999)"}) {
        SCOPED_TRACE(fault);
        FullDevice const device;
        Eager game(device.path);
        game.Do(FirstWayHome);
        for (int chapter = 1; chapter <= 3; ++chapter) {
            // All five requests of a chapter are prepared anew before each chapter. A code is an
            // answer of the server and goes to "result", while the other two disturb the
            // connection and go to "faults".
            for (auto const* const request :
                 {"story/section", "_story/info", "_story/start", "get_deck_list", "_story/finish"})
                game.Admin(std::string(fault).starts_with("\"code") ? "result" : "faults",
                           "{\"match\": \"" + std::string(request) + "\", " + fault + "}");
            ASSERT_TRUE(game.ReadsOneMore()) << game.Screen();
        }
        game.Admin("calm", "{}");
        EXPECT_TRUE(game.GoHome(300)) << game.Screen();
        // Exactly 3. With "cut" the server may have counted a chapter whose response got lost, and
        // the client's second attempt must not add to it.
        EXPECT_EQ(game.Done(), 3);
        // Each of the three rewards is paid once, which makes 3180.
        EXPECT_EQ(game.Rupies(), 3000 + 50 + 50 + 80);
    }
}

// The player loses repeatedly and is offered a trial deck. There is a way on after each response, and nothing is left
// behind.
constexpr int retries = 6;
// The offer comes with every second defeat: the scripts expect none after the first, third, fifth
// and seventh, and one after the second, fourth, sixth and eighth. It's declined, closed, declined
// and at last accepted.
TEST(Stories, ADeckIsOfferedAfterTwoDefeats) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(21) + Begin + Skip + Rewards + Chart);
    game.Do("tap panel\npause 0.7\ntap readAll\npause 0.7\ntap button1\n" + Skip + Rewards + Chart);
    game.Do(ToTheRight + Begin + "see Choose a Deck\npause 1\ntap btnRotation\npause 1\ntap deck0\npause 0.7\n");
    EXPECT_FALSE(engine::FindComponent<DeckDecisionUI>()->IsShowSimpleStageOption) << "the chapter sets the stage";
    game.Do("tap button1\n" + Skip + "wait Battle\nbattle 3 1\n");
    // Parts of the way after a defeat. Again chooses the deck once more, and InBattle has no Skip,
    // because a retry goes to the battle without the scene before it.
    const std::string
        Offer = "see borrow a deck\npause 1\n",
        Again =
            "tap RetryBtn\nsee Choose a Deck\npause 1\ntap btnRotation\npause 1\ntap deck0\npause 0.7\ntap button1\n",
        InBattle = "pause 3\nwait Battle\nbattle 3 1\n", Lost = "see Defeat\npause 6\n";
    // Loses the current battle, waits for the result and plays the given steps. They must end in
    // another battle if a further defeat is to follow.
    auto const lose = [&](const std::string& then) {
        game.EndBattle(false);
        game.Do(Lost + then);
    };
    lose(Again + InBattle);
    lose(Offer + "tap button2\npause 1\n" + Again + InBattle);  // the offer is declined
    lose(Again + InBattle);
    lose(Offer + "tap CloseButton\npause 1\n" + Again + InBattle);  // the offer is closed
    lose(Again + InBattle);
    game.EndBattle(false);
    game.Do("battle 3\n" + Chart + Begin + "see Choose a Deck\npause 1\ntap btnRotation\n" +
            Fight);  // here, "battle 3" declines the offer
    lose(Again + InBattle);
    // Closing the list of decks must lead back to the offer, which is why Offer stands here twice.
    // Only the second visit takes a deck.
    lose(Offer + "tap button1\nsee Trial Decks\npause 1\ntap CloseButton\n"  // looks at the decks, but takes none
         + Offer + "tap button1\nsee Trial Decks\npause 1\ntap deck0\npause 0.7\ntap button1\n" + InBattle);
    EXPECT_TRUE(Data::StoryInfo->IsTrialDeck);
    lose("tap HomeBtn\n" + Chart);
    // Counted at the chart after complete battles, so whatever is loaded once and kept is already
    // included.
    auto const first = ObjectsAndFiles();
    game.Do(Begin + "see Choose a Deck\npause 1\ntap btnAnother\n" +
            Fight);  // a player with the trial deck gets no further offer
    // Again taps RetryBtn right after the defeat, without a step for an offer. Six retries and the
    // last defeat give seven chances for an unwanted one.
    for (int i = 0; i < retries; ++i) lose(Again + InBattle);
    // Goes back to the same chart as before the first count, because the two numbers can only be
    // compared on the same screen.
    lose("tap HomeBtn\n" + Chart);
    EXPECT_EQ(ObjectsAndFiles(), first);
}

// An interrupted battle continues at the next start, counts once, and leads to the right chapter.
TEST(Stories, GoOnWhereTheirBattleWasBrokenOff) {
    FullDevice const device;
    {
        // Lives only in this block, so that it's destroyed while the battle is still going on.
        Reader game(device.path);
        game.Do(FirstWayHome + ToStories + Section(20) + Begin + Skip + Rewards + Chart);
        game.Do(Begin + Skip + "see Follow the\npause 1\ntap choice1\n" + Rewards + Chart);
        game.Do(Begin + IntoTheFight + "battle 3 1\npause 1\n");
    }
    Reader game(device.path);
    // The title offers to continue, and no deck is chosen again: the battle has to come back with
    // the one from the first run.
    game.Do("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\nbattle 3 1\n");
    game.EndBattle(true);
    game.Do(Victory + Chart);
    // The chapter of the battle is cleared, and the two before it are still there. Their rewards
    // and one for the battle make 3180 rupies.
    game.ExpectAgreement("1 2 3a ");
    EXPECT_EQ(game.Rupies(), 3000 + 50 + 50 + 80);
}

// The first response was lost. The second one only says that the battle is over.
TEST(Stories, ABattleThatHasBeenCountedAlreadyEndsWithItsResult) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(21) + Begin + Skip + Rewards + Chart +
            "drag 1000 400 to 660 400\npause 2\ntap panel\nsee both want to lead\npause 1\ntap 714 385\npause 0.5\ntap "
            "button1\n" +
            Fight);
    // Set after the battle has begun, for the request that reports its end. Victory includes the
    // rewards and the scene after the battle, so both must still appear although the answer is
    // only this code.
    game.Admin("result", R"({"match": "_story/finish", "code": 1352})");
    game.EndBattle(true);
    game.Do(Victory + Chart);
}

// The program was killed in a battle of the story. The next start restores the player's choices, as far as they still
// exist.
static engine::Routine Recover(StoryRecoveryData data, bool& isDone) {
    // The data is a parameter by value and is moved on from there, so the routine doesn't depend
    // on the caller's copy while it's suspended. isDone is a reference, however, and the caller
    // has to wait.
    co_await StoryRecoveryData::Resume(std::move(data));
    // Only reached after Resume has come to its end, so it tells the caller that the choices can
    // be read.
    isDone = true;
}
TEST(Stories, ChoicesAreRestoredAsFarAsTheyStillExist) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(21) + Begin + Skip + Rewards + Chart);
    game.Do("drag 1000 400 to 660 400\npause 2\n" + Begin + Fight);
    // Writes the current choices as JSON, lets the caller change them as if another state had been
    // kept, restores them and returns what has come out. Each call starts from the result of the
    // one before, so the changes add up.
    auto const resume = [&](auto change) {
        auto kept = StoryRecoveryData(*Data::SelectedStoryInfo).ToJsonData();
        change(kept);
        bool isDone = false;
        UiHost::Get().Run(Recover(StoryRecoveryData(kept), isDone));
        EXPECT_TRUE(game.Until([&] { return isDone; }, 30));
        return StoryRecoveryData(*Data::SelectedStoryInfo).ToJsonData().Dump();
    };
    auto const before = StoryRecoveryData(*Data::SelectedStoryInfo).ToJsonData().Dump();
    // Without a change, the restored choices must give the same text. This has to come first, as
    // the later calls alter the selection.
    EXPECT_EQ(resume([](Json&) {}), before);
    EXPECT_TRUE(Data::SelectedStoryInfo->IsDoBattle());
    EXPECT_FALSE(Data::SelectedStoryInfo->TemporaryVoiceDownloadInfo);
    resume([](Json& kept) { kept.Set("story_is_play_voice", true); });
    EXPECT_TRUE(Data::SelectedStoryInfo->TemporaryVoiceDownloadInfo) << "voices for the second half, too";
    // No chapter has this id. The selection must then be empty, and not keep the chapter from
    // before.
    resume([](Json& kept) { kept.Set("story_chapter_id", "9z"); });
    EXPECT_FALSE(Data::SelectedStoryInfo->ChapterData);
    // The battle can still be won without its chapter, and the way leads to the chart. Only the 30
    // rupies of the first chapter have been earned.
    game.EndBattle(true);
    game.Do("see Victory\npause 6\ntap HomeBtn\n" + Chart + "tap BackButton\nwait StorySelectPage\n");
    EXPECT_EQ(game.Rupies(), 3000 + 30);
    // Selects a real section again, so that the empty one below can only come from the unknown id
    // 77.
    Data::SelectedStoryInfo->SetSection(21);
    resume([](Json& kept) { kept.Set("story_section_id", 77); });
    EXPECT_FALSE(Data::SelectedStoryInfo->SectionData);
}

// A leader's chapters on the map: the first visit shows an explanation. After a chapter, the map selects the next one.
TEST(Stories, TheMapLeadsOnToTheChapterThatHasOpened) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome);
    Data::IsDisplayStoryFirstTips = true;
    // Goes through the choice of a class and the map into the first chapter, whose prologue and
    // scene come before the battle.
    game.Do(ToStories + "tap section1\nwait ClassSelectionPage\npause 1\ntap class1\n" +
            "pause 0.5\ntap decideButton\nwait AreaSelect\npause 4\ntap chapter1\npause 0.7\ntap button1\n" +
            "wait Prologue\npause 3\ntap goOn\npause 0.5\ntap goOn\n" + Skip + "wait Battle\npause 6\n");
    game.EndBattle(true);
    // The dialog of chapter2 is enough to show that it has opened, so the chapter itself isn't
    // played.
    game.Do("see Victory\nsee Rewards\npause 1\ntap button1\npause 1\n" + Skip +
            "wait AreaSelect\npause 1\ndrag 1180 360 to 1180 560\npause 4\ntap chapter2\nsee Without Voices\n");
}

// The player has chosen to begin with voices, and isn't asked again about 75 KB.
TEST(Stories, SmallVoicesAreDownloadedWithoutAQuestion) {
    FullDevice const device;
    Reader game(device.path);
    std::string const name = "v/t/vo_scn_bass.acb";
    auto const voices = device.path / name;
    // The file and its entry in the manifest are removed together, so that both say it's missing
    // and it has to be downloaded.
    fs::remove(voices);
    ManifestDatahashKVS((device.path / "manifest.db").string()).Delete(name);
    // Nothing in this script answers a question between button3 and the prologue. If one appeared,
    // the wait for the prologue would fail.
    game.Do(FirstWayHome + ToStories +
            "tap section1\nwait ClassSelectionPage\npause 1\ntap class4\npause 0.5\ntap decideButton\nwait "
            "AreaSelect\npause 4\ntap chapter1\npause 0.7\ntap button3\nwait Prologue\npause 3\ntap goOn\n"
            "pause 0.5\ntap goOn\nwait Scenario2\npause 1\n");
    EXPECT_TRUE(fs::exists(voices));
}

// At the first end of the main story, the credits are shown, and then the map again.
TEST(Stories, TheCreditsFollowTheFirstEndOfTheMainStory) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories +
            "tap section1\nwait ClassSelectionPage\npause 1\ntap class1\npause 0.5\ntap decideButton\nwait AreaSelect\n"
            "pause 4\ntap body\npause 1\n");
    // Four drags of 900 to the right bring the view to the left edge of the map.
    for (int i = 0; i < 4; ++i) game.Do("drag 100 400 to 1000 400\npause 1\n");
    engine::SetScreenSize(1600, 720);  // even at its edge, the map must cover a wider window
    game.Do("pause 0.1\n");
    auto const& map = engine::FindComponent<AreaSelectBG>()->Root();
    // The point 2048 to the left of the map's centre must lie left of the screen, at a negative x.
    // Otherwise a gap would be seen beside the map.
    EXPECT_LT(engine::Camera::ForLayer(map.layer)->WorldToScreenPoint(map.TransformPoint({-2048, 0, 0})).x, 0);

    auto const& chapters = Data::StoryInfo->ChapterDataList;
    // The last chapter is recognised by its closing text, as the others have none before it in the
    // list.
    auto const found = std::ranges::find_if(chapters, [](auto& one) { return !one->LastChapterClearTextId.empty(); });
    ASSERT_NE(found, chapters.end());
    // A pointer of its own, so the chapter stays available even if the list is filled again
    // between the two returns.
    auto const last = *found;
    // Acts as if the player came back from the last chapter, without playing the whole story. Both
    // times the closing text is shown; what follows it depends on the chapter's state.
    auto const comeBack = [&] {
        Data::SelectedStoryInfo->ChapterData = last;
        StoryChapterSelectionUtility::GoBack(*Data::SelectedStoryInfo);
        game.Do("wait ClassSelectionPage\nsee One more lamp burns\npause 0.7\ntap button1\npause 1\n");
    };
    comeBack();
    game.Do("wait Ending\nsee The Lantern Road\npause 1\ntap skipButton\nwait AreaSelect\npause 4\n");
    // The only thing that differs for the second return, so it must be what keeps the ending from
    // being shown again.
    last->ClearStatus = StoryChapterData::ChapterClearStatus::Cleared;
    comeBack();
    EXPECT_TRUE(IsScreenUp("ClassSelectionPage")) << "the ending is only shown once";
}

// Each visit to the chart and the map must leave as much behind as the second one.
TEST(Stories, VisitsLeaveNothingBehind) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories);
    std::pair<std::size_t, std::size_t> second;
    // Odd visits open section 20 and even ones 21, and each also goes to the map and back.
    for (int visit = 1; visit <= 6; ++visit) {
        game.Do(Section(visit % 2 ? 20 : 21) +
                "tap BackButton\nwait StorySelectPage\npause 1\ntap section1\nwait ClassSelectionPage\npause "
                "1\ntap class1\npause 0.5\ntap decideButton\nwait AreaSelect\npause 4\ntap BackButton\nwait "
                "ClassSelectionPage\npause 1\ntap "
                "BackButton\nwait StorySelectPage\npause 1.5\n");
        // By now both sections have been seen once, so what is loaded once and kept is included.
        // The sixth visit opens the same section as this one, which makes the two counts
        // comparable.
        if (visit == 2) second = ObjectsAndFiles();
    }
    EXPECT_EQ(ObjectsAndFiles(), second);
}

// Whatever chapters the server sends, the chart opens, or a dialog explains the problem.
//     QUIVEL_SEEDS="1 1000" build/test/bin/test_app --gtest_filter='Stories.Any*'  # opens 1,000 lists of chapters
struct AnyChapters {
    // The only source of chance, so the seed in a failure's message is enough to make its list
    // again.
    std::mt19937 random;
    template <std::size_t N>
    std::string Pick(const char* const (&rows)[N]) {
        // The length comes from the array itself, so rows can be added freely. A row that appears
        // twice is chosen twice as often: "true" in two of three cases.
        return rows[random() % N];
    }
    // Some servers write "is_camera_ movable" with a blank, so it isn't a typing error here.
    std::string Chapter() {
        // Besides usual ids, there are empty and negative ones, and one too large for 32 bits:
        // 99999999999 is above 2147483647, while 2000000000 still fits.
        static constexpr const char* ids[] = {"1", "2",  "2a", "2b", "2c", "2d", "3",  "3a",         "3b",
                                              "4", "7z", "12", "0",  "-1", "",   "ab", "2000000000", "99999999999"};
        static constexpr const char* columns[] = {"", "", "1", "2", "3", "4", "9", "-3", "77777777777", "x"};
        static constexpr const char* next[] = {"0", "2", "2a 2b", "2a 2b 2c", "3", "4", "1", "", " ", "2000000000"};
        static constexpr const char* truth[] = {"true", "true", "false"};
        static constexpr const char* parts[] = {"[]", R"([{"story_id": 1, "sub_chapter_id": 1, "is_finish": true}])"};
        static constexpr const char* rewards[] = {"[]",
                                                  R"([{"reward_type": 9, "reward_detail_id": 0, "reward_number": 5}])",
                                                  R"([{"reward_type": 5, "reward_detail_id": 1, "reward_number": -1},
                {"reward_type": 77, "reward_detail_id": 9000000000, "reward_number": 2000000000}])"};
        static constexpr const char* effects[] = {"", "", "scn_story_fireflies", "../master", "a:b"};
        // Two of three chapters get a story from 0 to 8, so the same story often appears twice in
        // a list. The others get 600 to 619.
        return R"({"story_id": )" + std::to_string(random() % 3 ? random() % 9 : 600 + random() % 20) +
               R"(, "section_id": 20, "chara_id": 0, "chapter_id": ")" + Pick(ids) + R"(", "next_chapter_id": ")" +
               Pick(next) + R"(", "battle_exists": )" + Pick(truth) +
               R"(, "show_subtitles": 0, "is_maintenance_chapter": )" + (random() % 5 ? "false" : "true") +
               R"(, "is_released": )" + Pick(truth) + R"(, "is_lock": )" + (random() % 3 ? "false" : "true") +
               R"(, "unlock_text": "{0}[b]", "is_finish": )" + Pick(truth) +
               R"(, "is_skipped": false, "story_reward": )" + Pick(rewards) + R"(, "sub_chapters": )" + Pick(parts) +
               R"(, "chapter_clear_text_id": "", "selection_display_position": ")" + Pick(columns) +
               R"(", "selection_text_id": ")" + (random() % 2 ? "" : "Story_0001") +
               R"(", "is_skip_enabled": true, "enemy_ai_id": )" + std::to_string(99 + random() % 5) +
               R"(, "enemy_chara_id": 1, "enemy_class": 1, "battle3dfield_id": 1, "bgm_id": "0",
                 "battle_settings": [{"deck_class_id": 1}], "x_coordinate": "0", "y_coordinate": "0",
                 "show_coordinate": 1, "is_camera_ movable": 1, "bg_file_name": "10", "chapter_effect_path": ")" +
               Pick(effects) + "\"}";
    }
    // Gives 0 to 8 chapters. An empty list is possible as well and is written as "[]".
    std::string List() {
        std::string all;
        for (auto i = random() % 9; i > 0; --i) all += (all.empty() ? "" : ", ") + Chapter();
        return "[" + all + "]";
    }
};
TEST(Stories, AnyChaptersAreShownOrReported) {
    auto const seeds = SeedsOr(1, 25);
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories);
    std::size_t shown = 0;
    for (unsigned const seed : seeds) {
        // A new generator for each seed, so that a list doesn't depend on the ones before and can
        // be repeated alone.
        AnyChapters any{std::mt19937(seed)};
        auto const list = any.List();
        // Adds the seed and the whole list to the message of a failure in this round.
        SCOPED_TRACE("seed " + std::to_string(seed) + " " + list);
        game.Admin("result", R"({"match": "main_story/info", "code": 1, "data": {"story_master_list": )" + list + "}}");
        game.Do("tap section20\n");
        for (int i = 0; i < 3; ++i) game.Frame();
        // Only for odd seeds. If the chapter can't be read, nothing has been selected yet, and the
        // round goes on like an even one.
        if (seed % 2) try {  // as if the player returned from one of the chapters
                Data::SelectedStoryInfo->ChapterData = std::make_shared<StoryChapterData>(Json::Parse(any.Chapter()));
                Data::SelectedStoryInfo->SetOtherInfo(int(seed % 5), {}, std::vector<std::string>{"2a"});
            } catch (const std::exception&) {}  // broken chapters are skipped here as well
        // Both outcomes are allowed, but one of them has to come within 30 seconds. A screen that
        // stays empty or keeps loading fails.
        bool const isChart = game.Until(
            [&] { return IsScreenUp("StoryChapterSelectionFlowChart") || UIManager::GetInstance()->isOpenDialog(); },
            30);
        ASSERT_TRUE(isChart) << game.Screen();
        if (UIManager::GetInstance()->isOpenDialog()) {
            // Both branches end at StorySelectPage, because the next round begins there with the
            // tap on the section.
            game.Do("see No chapter of this\npause 1\ntap button1\nwait StorySelectPage\npause 1\n");
        } else {
            ++shown;
            game.Do("pause 2\ndrag 1000 600 to 660 400\npause 1\ntap BackButton\nwait StorySelectPage\npause 1\n");
        }
    }
    // Without this, a client that rejected every list would pass. With 25 seeds, 25 / 2 is 12, so
    // at least 13 charts must open.
    EXPECT_GT(shown, seeds.size() / 2);
}
}  // namespace quivel::stories
