// Stories, from home through their chapters and battles to their ends, whatever happens on the way.
#include <random>

#include "battle/flow/battle_flow.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/data/json.h"
#include "game/player/side_leader.h"
#include "left_behind.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/story/selected_story.h"
#include "screens/story/chart/chart_rules.h"
#include "way_home.h"

namespace quivel::stories {
using engine::Json;

const std::string ToStories = "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\n",
                  Chart = "wait StoryChapterSelectionFlowChart\npause 3.5\n",
                  Begin = "tap panel\npause 0.7\ntap button1\n",
                  Skip = "wait Scenario2\npause 1.2\ntap skipButton\npause 0.7\ntap button1\n",
                  ToTheRight = "drag 1000 600 to 660 400\npause 2\n",  // and a row down
    Rewards = "see Rewards\npause 0.5\ntap button1\n",
                  Fight = "see Choose a Deck\npause 1\ntap deck0\npause 0.7\ntap button1\n" + Skip +
                          "wait Battle\nbattle 3 1\n",
                  Victory = "see Victory\nsee Rewards\npause 1\ntap button1\npause 1\ntap RetryBtn\n" + Skip;
static std::string Section(int id) { return "tap section" + std::to_string(id) + "\n" + Chart; }

struct Reader : WayHome {
    using WayHome::WayHome;
    void Do(const std::string& lines) {
        if (auto const problem = Play(lines); !problem.empty()) throw std::runtime_error(problem);
    }
    void EndBattle(bool isWon) {
        auto& shown = *battle::ShownBattle::GetIns();
        shown.VfxMgr->RegisterSequentialVfx(battle::DeadClass(shown.GetBattle(), !isWon, battle::FINISH_TYPE::NORMAL));
        shown.InitiateGameEndSequence(shown.GetBattle(), isWon);
    }
    Json OnServer() {
        auto const players = Json::Parse(Admin("players", ""));
        for (auto const& player : players.Items())
            if (player["viewer_id"].ToInt() == Certification::ViewerId()) return player;
        return {};
    }
    int Rupies() { return OnServer()["purse"]["rupy"].ToInt(); }
    // What the chart shows, what the server knows, and home's badge say the same.
    void ExpectAgreement(const std::string& cleared) {
        std::string shown;
        bool isAnyNew = false;
        auto const known = OnServer()["stories"]["chapters"];
        for (auto const& chapter : Data::StoryInfo->ChapterDataList) {
            auto const stories =
                chapter->ExistsSubChapter() ? chapter->AllSubStoryIds() : std::vector{chapter->StoryId};
            bool const isDone = std::ranges::all_of(stories, [&](int id) {
                auto const* const state = known.Find(std::to_string(id));
                return state && state->ToInt() == 2;
            });
            EXPECT_EQ(chapter->IsCleared(), isDone) << chapter->ChapterId;
            if (chapter->IsCleared()) shown += chapter->ChapterId + " ";
            isAnyNew |= chapter->IsReleased && !chapter->IsLocked && !chapter->IsPlayedChapter();
        }
        EXPECT_EQ(shown, cleared);
        EXPECT_TRUE(!isAnyNew || Data::MyPageNotifications->IsStoryBadge);
    }
};

TEST(Stories, ATaleIsReadToItsEndOnAllThreeWays) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(20) + Begin + Skip + Rewards + Chart);
    game.ExpectAgreement("1 ");
    auto const choose = [&](int way) {
        return Begin + Skip + "see Follow the\npause 1\ntap choice" + std::to_string(way) + "\n";
    };
    game.Do(choose(1) + Rewards + Chart);
    game.ExpectAgreement("1 2 ");
    auto const fight = [&] {
        game.Do(Begin + Fight);
        game.EndBattle(true);
        game.Do(Victory);
    };
    fight();
    game.Do(Chart);
    game.ExpectAgreement("1 2 3a ");
    fight();
    game.Do("wait StorySelectPage\nsee its name again\npause 0.5\ntap button1\npause 0.5\n" + Section(20));
    game.ExpectAgreement("1 2 3a 4 ");
    // The other ways, from where the road forks.
    const std::string Down = "drag 1000 400 to 1000 200\npause 2\n";
    game.Do(Down + choose(2) + Chart + Begin + Skip + "see Say nothing\npause 1\ntap choice1\npause 1\n" + Skip +
            Rewards + Chart);
    game.ExpectAgreement("1 2 3a 3b 4 ");
    game.Do(Down + Down + choose(3) + Chart + Begin + Skip + Rewards + Chart);
    game.ExpectAgreement("1 2 3a 3b 3c 4 ");
}

// What is rare: episodes, a closed chapter, a leader to choose, rules of one battle, a dusk behind the chart.
TEST(Stories, SideTalesHaveRulesOfTheirOwn) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(21) + Begin + Skip + Rewards + Chart);
    game.Do("tap panel\npause 0.7\ntap episode2\npause 0.7\ntap button1\n" + Skip + Chart);
    game.ExpectAgreement("1 ");
    game.Do("tap panel\npause 0.7\ntap readAll\npause 0.7\ntap button1\n" + Skip + Rewards + Chart);
    game.ExpectAgreement("1 2a ");
    game.Do("tap panel\nsee still closed\npause 0.5\ntap button1\npause 0.5\n" + ToTheRight);
    game.Do("tap panel\nsee both want to lead\npause 1\ntap 714 385\npause 0.5\ntap button1\n" + Fight);
    EXPECT_EQ(battle::ShownBattle::GetIns()->Leader(true).SkinId(), 500022);
    game.EndBattle(true);
    game.Do(Victory + Chart + Begin + Fight);
    auto const& rules = battle::ShownBattle::GetIns()->GetBattle();
    EXPECT_EQ(rules.BattlePlayer->PpTotal, 5);
    game.EndBattle(true);
    game.Do(Victory + Chart + Begin + Skip + Rewards + "see back at work\npause 0.5\ntap button1\npause 0.5\n");
    EXPECT_EQ(game.Rupies(), 3000 + 30 + 60 + 60 + 90 + 120);
}

// Somebody who only wants to read on, whatever stands in his way.
struct Eager : Reader {
    using Reader::Reader;
    int Done() {
        int done = 0;
        auto const chapters = OnServer()["stories"]["chapters"];
        for (auto const& [story, state] : chapters.Members()) done += state.ToInt() == 2;
        return done;
    }
    void ReadOn() {
        if (IsScreenUp("Battle")) {
            if (!battle::ShownBattle::GetIns() || isFought_) return DoWhatLeadsHome();
            isFought_ = true;
            Do("battle 3 1\n");
            return EndBattle(true);
        }
        isFought_ = false;
        auto const places = Touchable();
        for (std::string_view name :
             {"button1", "BtnTouchStart", "deck0", "choice1", "skipButton", "panel", "section20", "story", "footer1"})
            for (auto& place : places)
                if (place.name == name) return Tap(place.at);
    }
    bool ReadsOneMore() {
        int const before = Done();
        double const end = world.clock().unscaledTime + 300;
        for (int frame = 1; world.clock().unscaledTime < end; ++frame) {
            Frame(1000);
            if (frame % 60 == 0) ReadOn();
            if (frame % 240 == 0 && Done() > before) return true;
        }
        return false;
    }

private:
    bool isFought_ = false;
};
TEST(Stories, NothingIsCountedTwiceWhenRequestsFail) {
    for (auto const* const fault : {R"("kind": "drop")", R"("kind": "cut")", R"("code": 9999)"}) {
        SCOPED_TRACE(fault);
        FullDevice const device;
        Eager game(device.path);
        game.Do(FirstWayHome);
        for (int chapter = 1; chapter <= 3; ++chapter) {
            for (auto const* const request :
                 {"story/section", "_story/info", "_story/start", "get_deck_list", "_story/finish"})
                game.Admin(std::string(fault).starts_with("\"code") ? "result" : "faults",
                           "{\"match\": \"" + std::string(request) + "\", " + fault + "}");
            ASSERT_TRUE(game.ReadsOneMore()) << game.Screen();
        }
        game.Admin("calm", "{}");
        EXPECT_TRUE(game.GoHome(300)) << game.Screen();
        EXPECT_EQ(game.Done(), 3);
        EXPECT_EQ(game.Rupies(), 3000 + 50 + 50 + 80);
    }
}

// He loses and loses. A deck is offered, and whatever he says there is a way on; nothing stays behind.
constexpr int retries = 6;
TEST(Stories, WhoLosesTwiceIsOfferedADeck) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories + Section(21) + Begin + Skip + Rewards + Chart);
    game.Do("tap panel\npause 0.7\ntap readAll\npause 0.7\ntap button1\n" + Skip + Rewards + Chart);
    game.Do(ToTheRight + Begin + "see Choose a Deck\npause 1\ntap btnRotation\n" + Fight);
    const std::string
        Offer = "see borrow a deck\npause 1\n",
        Again =
            "tap RetryBtn\nsee Choose a Deck\npause 1\ntap btnRotation\npause 1\ntap deck0\npause 0.7\ntap button1\n",
        InBattle = "pause 3\nwait Battle\nbattle 3 1\n", Lost = "see Defeat\npause 6\n";
    auto const lose = [&](const std::string& then) {
        game.EndBattle(false);
        game.Do(Lost + then);
    };
    lose(Again + InBattle);
    lose(Offer + "tap button2\npause 1\n" + Again + InBattle);  // declined
    lose(Again + InBattle);
    lose(Offer + "tap CloseButton\npause 1\n" + Again + InBattle);  // closed
    lose(Again + InBattle);
    lose(Offer + "tap button1\nsee Trial Decks\npause 1\ntap CloseButton\n"  // he has looked, and taken none
         + Offer + "tap button1\nsee Trial Decks\npause 1\ntap deck0\npause 0.7\ntap button1\n" + InBattle);
    EXPECT_TRUE(Data::StoryInfo->IsTrialDeck);
    lose("tap HomeBtn\n" + Chart);
    auto const first = ObjectsAndFiles();
    game.Do(Begin + "see Choose a Deck\npause 1\ntap btnAnother\n" +
            Fight);  // with the trial deck nothing is offered any more
    for (int i = 0; i < retries; ++i) lose(Again + InBattle);
    lose("tap HomeBtn\n" + Chart);
    EXPECT_EQ(ObjectsAndFiles(), first);
}

// Each visit leaves as much as the second: chart and map, and their effects.
TEST(Stories, VisitsLeaveNothingBehind) {
    FullDevice const device;
    Reader game(device.path);
    game.Do(FirstWayHome + ToStories);
    std::pair<std::size_t, std::size_t> second;
    for (int visit = 1; visit <= 6; ++visit) {
        game.Do(Section(visit % 2 ? 20 : 21) +
                "tap BackButton\nwait StorySelectPage\npause 1\ntap section1\nwait ClassSelectionPage\npause "
                "1\ntap class1\npause 0.5\ntap decideButton\nwait AreaSelect\npause 4\ntap BackButton\nwait "
                "ClassSelectionPage\npause 1\ntap "
                "BackButton\nwait StorySelectPage\npause 1.5\n");
        if (visit == 2) second = ObjectsAndFiles();
    }
    EXPECT_EQ(ObjectsAndFiles(), second);
}
}  // namespace quivel::stories
