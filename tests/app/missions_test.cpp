// What awaits the player each day: missions, achievements, gifts, and the login bonus before home.
#include "battle/view/manager/shown_battle.h"
#include "categories.h"
#include "engine/assets/asset.h"
#include "engine/data/json.h"
#include "game/panels/achievement_window_base.h"
#include "game/widgets/simple_scroll_view.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/home/home_tasks.h"
#include "way_home.h"

namespace quivel {
namespace {
// Plays the daily screens against a server whose state the tests set with Admin, then compares
// texts and money with what the server holds. The scripts below lead from home to a page and back,
// so a test can join them into longer ways. MissionsAwake switches the missions on for the length
// of one test. It sends its last command through the game, so it must be created after the game
// and end before it.
struct MissionsAwake {  // switches missions and login bonuses on, as for real players
    explicit MissionsAwake(Played& game) : game(game) { game.Admin("missions", R"({"rest": false})"); }
    ~MissionsAwake() { game.Admin("missions", R"({"rest": true})"); }
    Played& game;
};
// These are plain pointers, which can't be added to each other. A script that starts with one of
// them must first turn it into a std::string.
constexpr const char *ToMissions = "tap entry1\nwait Mission\npause 1\n", *ToGifts = "tap entry0\nwait Mail\npause 1\n",
                     *BackHome = "tap BackButton\nwait MyPage\npause 1\n",
                     *StartAgain = "wait Title\ntap BtnTouchStart\n";
// The quickest way to finish a battle, for tests that need its result and not its course.
const std::string LoseAtOnce =
    "tap BattleMenuBtn\ntap retireButton\nsee Give up this\npause 0.5\ntap button1\nsee Defeat\n";
}  // namespace

TEST(Missions, ABattleFulfilsOneAndAnAchievementWhoseRewardLeadsToTheShop) {
    FullDevice const device;
    WayHome game(device.path);
    MissionsAwake const awake(game);
    // A battle that is given up still counts as finished. It brings a reward here, and the
    // achievement page shows it below.
    ASSERT_EQ(game.Play(FirstBattle + "battle 5 4\npause 1\n" + LoseAtOnce + "see You have received\n"), "");
    ASSERT_TRUE(game.GoHome(60)) << WayHome::Screen();
    game.ExpectTheServersMoney();
    // The comparison with the server would also pass if both sides were wrong by the same amount,
    // so the exact sum is checked as well.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), 3020);
    EXPECT_GT(game.OnServer()["missions"]["achievements"]["5"]["total"].ToInt(), 0)
        << "counts the play points that were used";
    ASSERT_EQ(game.Play(std::string(ToMissions) +
                        "see The next mission comes in\ntap achievementTab\nsee Battles finished: 1\nsee 1 to receive\n"
                        "pause 0.5\ntap receiveAllButton\nsee Received\npause 1\ntap expandButton\npause 1\n"
                        "tap linkButton\nwait Gacha\npause 1\n"),
              "");
    EXPECT_EQ(PlayerStaticData::GetItemNum(10007), 3);
    // The shop was opened from the achievements, but the back key leads home.
    EXPECT_EQ(game.Play("key back\npause 1\nwait MyPage\npause 1\n"), "");
}

// At the start of each kind of battle, the server lists the facts that its missions need.
TEST(Missions, EveryKindOfBattleCountsWhatTheyAskFor) {
    const std::string ToStories = "tap footer1\npause 1\ntap story\nwait StorySelectPage\npause 1\n",
                      SkipScene = "wait Scenario2\npause 1.2\ntap skipButton\npause 0.7\ntap button1\n",
                      Chart = "wait StoryChapterSelectionFlowChart\npause 3.5\n",
                      Chapter = "tap panel\npause 0.7\ntap button1\n",
                      Rewards = "see Rewards\npause 0.5\ntap button1\n",
                      TakeDeck = "see Choose a Deck\npause 1\ntap deck0\npause 0.7\ntap button1\n";
    // Each way starts at home and ends just before the battle, for which the loop waits. The way
    // to the chapter is the longest: the first two chapters have scenes and rewards but no battle,
    // the second also asks for a choice, and the third takes a deck and leads to the battle.
    struct {
        const char* kind;
        std::string way;
    } const battles[] = {
        {"practice", IntoBattle()},
        {"the lesson of a class", ToStories +
                                      "tap section1\nwait ClassSelectionPage\npause 1\ntap class1\npause 0.5\ntap "
                                      "decideButton\nwait AreaSelect\npause 4\ntap chapter1\npause 0.7\ntap button1\n"
                                      "wait Prologue\npause 3\ntap goOn\npause 0.5\ntap goOn\n" +
                                      SkipScene},
        {"a chapter", ToStories + "tap section20\n" + Chart + Chapter + SkipScene + Rewards + Chart + Chapter +
                          SkipScene + "see Follow the\npause 1\ntap choice1\n" + Rewards + Chart + Chapter + TakeDeck +
                          SkipScene},
        {"a quest",
         "tap footer1\npause 1\ntap quest\nwait QuestSelectionPage\npause 1\ntap quest2\npause 0.5\ntap "
         "decideButton\n" +
             TakeDeck},
        {"a ranked match",
         "tap footer2\npause 1\ntap rankMatch\npause 1.2\ntap rankRotation\nsee Deck for a Ranked Match\npause 0.7\n"
         "tap deck1\nsee Take this deck\ntap button1\n"}};
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.KnowThisPeriod();
    for (auto const& [kind, way] : battles) {
        ASSERT_EQ(game.Play(way + "wait Battle\npause 5\n"), "") << kind;
        // The facts are read from the battle on the screen, so this must come before the way home.
        EXPECT_FALSE(battle::ShownBattle::GetIns()->GetMissionNecessaryInfo().empty()) << kind;
        // The next way begins at home, so the loop can't go on if this fails.
        ASSERT_TRUE(game.GoHome(120)) << kind << WayHome::Screen();
    }
}

// Each request is refused once, then its response is lost once.
TEST(Missions, WhateverFailsIsDoneOnceAndLeavesAWayHome) {
    FullDevice const device;
    WayHome game(device.path);
    MissionsAwake const awake(game);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Sets the player's progress on the server directly, which saves playing a hundred battles.
    auto const counts = [&](const std::string& what) {
        game.Admin("missions",
                   "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + ", \"counts\": " + what + "}");
    };
    // A page that can't be opened leaves the player at home, so the last text waits for MyPage.
    // Requests sent from within an open page leave it empty.
    game.FailTwice("mission/info", "tap entry1\n", "wait MyPage\npause 1\n");
    // No further tap is needed, because the page opens once the failures are over.
    ASSERT_EQ(game.Play("wait Mission\npause 1\n"), "");
    game.FailTwice("mission/retire", "tap goButtonReward\nsee Replace a Mission\npause 0.7\ntap button1\n", "");
    EXPECT_EQ(game.Play("see You can replace a mission in\n"), "");
    game.FailTwice("mission/change_receive_setting", "tap soloButton\nsee Mission Types\npause 0.7\ntap button1\n", "");
    EXPECT_EQ(game.Play("see Next in\n"), "");
    counts(R"({"2": 5, "3": 100})");
    // The open page still has the old numbers. It must be left and opened again to show the two
    // achievements that are now fulfilled.
    ASSERT_EQ(game.Play(std::string(BackHome) + ToMissions + "tap achievementTab\nsee 2 to receive\npause 0.5\n"), "");
    game.FailTwice("achievement/receive_reward", "tap receiveAllButton\n", "");
    EXPECT_EQ(game.Play("see Received\npause 0.7\ntap button1\npause 0.7\nsee 0 to receive\n" + std::string(BackHome)),
              "");
    // A reward given again after a lost response would make this sum larger.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), 3100);
    game.ExpectTheServersMoney();
    game.FailTwice("gift/top", "tap entry0\n", "wait MyPage\npause 1\n");
    ASSERT_EQ(game.Play("wait Mail\npause 1\n"), "");
    game.FailTwice("gift/receive_gift", "tap allButton\nsee Receive all gifts\npause 0.7\ntap button1\n", "");
    EXPECT_EQ(
        game.Play("see Received\npause 0.7\ntap button1\npause 0.7\nsee There are no gifts\n" + std::string(BackHome)),
        "");
    game.ExpectTheServersMoney();
    // This script includes the way through the missions, because a failure here leads home and not
    // back to the page before.
    game.FailTwice("beginner_mission/info", std::string(ToMissions) + "tap beginnerButton\n", "wait MyPage\npause 1\n");
    EXPECT_EQ(game.Play("wait BeginnerMission\npause 1\nsee Finish 3 battles\n" + std::string(BackHome)), "");
}

// The day changes while the player is in the game. They are told so, and the next start gives the login bonus before
// home.
TEST(Missions, ANewDayBringsItsStampAndItsMissions) {
    FullDevice const device;
    WayHome game(device.path);
    MissionsAwake const awake(game);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("login_campaign", "{}");
    game.Admin("clock", R"({"days": 1})");
    // Opening the gifts sends a request, and back at home the player is told of the new day. The
    // button of that message leads to the title, where the next start shows the stamps, the reward
    // and the festival in turn.
    ASSERT_EQ(game.Play(std::string(ToGifts) + "tap BackButton\nwait MyPage\nsee Login Bonus\npause 1\ntap button1\n" +
                        StartAgain +
                        "wait LoginBonus\nsee Stamps of the Road\nsee You have received\npause 0.7\ntap button1\n"
                        "see Next time\nsee Tap to continue\npause 0.5\ntap touchArea\nsee Festival of Lanterns\n"
                        "pause 1\ntap skipButton\nwait MyPage\npause 1\n"),
              "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), 3070);
    game.ExpectTheServersMoney();
    game.Admin("login_campaign", R"({"days": 0})");
}

// Home opens whatever is missing or wrong in the login bonus, and whenever the player skips it.
TEST(Missions, HomeOpensWhateverTheLoginBonusIs) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    using engine::Json;
    // Has all three kinds of bonus, so that the loop below can damage members in each of them.
    auto const whole = Json::Parse(R"({"normal": {"name": "N", "now_count": 2, "is_next_reward": true, "reward": [
        {"reward_type": 9, "reward_detail_id": 0, "reward_number": 5}, {"reward_type": 6, "reward_detail_id": 3000011, "reward_number": 1, "effect_id": 2}]},
        "total": {"reward": [{"reward_type": 1, "reward_detail_id": 0, "reward_number": 5, "name": "T"}]},
        "campaign": [{"name": "C", "now_count": 1, "img": "bg_nowhere", "start_date": "2026-01-01 00:00:00", "end_date": "2026-02-01 00:00:00",
                      "reward": [{"reward_type": 4, "reward_detail_id": 10007, "reward_number": 1}]}]})");
    auto const text = whole.Dump();
    // Puts the bonus into the loaded data as if the server had sent it, and shows the scene for 60
    // frames and as many more as asked. From whatever is on the screen then, there must be a way
    // home.
    auto const open = [&](const Json& bonus, const std::string& what, int frames = 0) {
        Data::Load->data->responseData =
            std::make_shared<Json>(Json::Parse("{\"data\": {\"daily_login_bonus\": " + bonus.Dump() + "}}"));
        UIManager::GetInstance()->ChangeViewScene(ViewScene::LoginBonus);
        for (int i = 0; i < 60 + frames; ++i) game.Frame();
        EXPECT_TRUE(game.GoHome(90)) << what << WayHome::Screen();
    };
    open(whole, "whole");
    // Finds the quote and colon that end a member's name. The times contain colons as well, but no
    // quote stands before those.
    for (std::size_t at = text.find("\":"); at != text.npos;
         at = text.find("\":", at + 1)) {  // renames each member in turn
        auto damaged = text;
        // Replaces the last letter of the name, so "name" becomes "nam?". The length stays the
        // same, and each round starts from a fresh copy, so one member is wrong at a time.
        damaged[at - 1] = '?';
        open(Json::Parse(damaged), damaged);
    }
    // The count says 9, but there is no reward to point at.
    open(Json::Parse(R"({"normal": {"name": "N", "now_count": 9, "is_next_reward": true, "reward": []}})"),
         "no reward");
    // Leaves at 20 different moments, from 67 to 466 frames after the scene was requested, so the
    // animations are interrupted at many places.
    for (int frames = 7; frames < 420; frames += 21) open(whole, "left after " + std::to_string(frames), frames);
}

// A thousand gifts are shown in five reused rows, and a row never shows the picture of another gift.
TEST(Missions, AThousandGiftsNeedFiveRows) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("gifts", "{\"number\": 1000, \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    ASSERT_EQ(game.Play(std::string(ToMissions) + BackHome + ToGifts), "");
    using enum UserGoods::Type;
    // Maps the title of a gift to the name of its picture. The title is all that a row tells about
    // its gift, so the check starts from there.
    std::map<std::string, std::string> pictures;
    for (auto const& [type, id] : std::initializer_list<std::pair<UserGoods::Type, int>>{
             {Rupy, 0}, {RedEther, 0}, {Item, 10007}, {Item, 1000}, {Sleeve, 3000012}})
        pictures[RewardTitle(type, id, 1)] = UserGoods::GetUserGoodsImageName(type, id);
    auto* const list = engine::FindComponents<SimpleScrollViewUI>().front();
    int shown = 0;
    auto const look = [&] {
        game.Frame();
        auto const plates = list->ActivePlateList();
        EXPECT_LE(plates.size(), 5u);
        for (auto* const plate : plates) {
            auto const wanted = pictures.find(plate->Find("title")->GetComponent<engine::Label>()->text);
            auto const texture = plate->Find("icon")->GetComponent<engine::Picture>()->mainTexture;
            // A picture may still be loading, and gifts with other titles aren't in the map.
            // Neither is a mistake, so such rows are passed over and not counted as shown.
            if (!texture || wanted == pictures.end()) continue;
            EXPECT_EQ(texture->Name(), wanted->second) << wanted->first;
            ++shown;
        }
    };
    auto const count = [] { return Data::MailTop->mail_data_list.size(); };
    // The player has two more gifts besides the thousand.
    constexpr std::size_t all = 1002;
    // A limit in real time, so that a list that stops loading fails the test instead of blocking
    // it.
    auto const patience = std::chrono::steady_clock::now() + std::chrono::seconds(60);
    while (count() < all && std::chrono::steady_clock::now() < patience) {  // loads page after page
        auto const before = count();
        // Moving to the last loaded gift makes the list ask for the next page. The wait ends when
        // the number grows, or after 200 frames, and then the loop tries again.
        list->MovePlateByIndex(int(before) - 1, SimpleScrollViewUI::VerticalMovement::Center, false);
        for (int i = 0; i < 200 && count() == before; ++i) look();
    }
    EXPECT_EQ(count(), all);
    for (int i = 0; i < 60; ++i) {
        // Jumps far at each step, to rows 0, 379, 758 and 137, so that the rows must be filled
        // anew. 379 and 1,000 have no common factor, so none of the 60 places repeats.
        list->MovePlateByIndex(i * 379 % 1000, SimpleScrollViewUI::VerticalMovement::Center, false);
        for (int frame = 0; frame < 4; ++frame) look();
    }
    // Many rows may be passed over in look, so this makes sure that enough pictures were really
    // compared.
    EXPECT_GT(shown, 300);

    // After taking a gift, the list stays at its place.
    list->MovePlateByIndex(50, SimpleScrollViewUI::VerticalMovement::Center, false);
    // The scroll view itself moves when the list is scrolled, so its height tells the place.
    auto const place = [&] { return list->ScrollView().gameObject().LocalPosition().y; };
    float const before = place();
    EXPECT_EQ(game.Play("pause 0.5\ntap receiveButton\npause 1\ntap CloseButton\n"), "");
    // A list that was built anew from its top would be far away from here.
    EXPECT_NEAR(place(), before, 1);
}

TEST(Missions, AGiftSaysHowLongItWaitsAsLongAsItIsSeen) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("gifts", "{\"hours\": 2, \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    // A little of the two hours has already passed, and the rest is rounded down to 1 h.
    ASSERT_EQ(game.Play(std::string(ToGifts) + "see 1 h left\n"), "");
    // The time is computed once, when the function is created, so the clock then stands still an
    // hour later. Asking for Uptime inside the function would make it call itself. The page isn't
    // opened again, so its text must change by itself to 59 min.
    TimeUtil::SetUptime([later = TimeUtil::Uptime() + 3600] { return later; });
    EXPECT_EQ(game.Play("see 59 min left\n"), "");
}

// A new player has sent two friend requests. Both are accepted, the second one first, so the screen's list is out of
// date.
TEST(Missions, ARequestMayHaveBeenAcceptedMeanwhile) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    SomebodyElse const first(game, 0), second(game, 1);
    auto const own = std::to_string(Certification::ViewerId());
    for (auto const* const one : {&first, &second})
        game.Admin("act", "{\"viewer_id\": " + own + R"(, "path": "friend/send_apply", "parameters": {"friend_id": )" +
                              one->id + "}}");
    // The page is opened before the requests are accepted, so it still offers to withdraw them.
    ASSERT_EQ(game.Play(std::string(ToMissions) + "tap beginnerButton\nwait BeginnerMission\npause 1\n"), "");
    // The friends answer on the server, and the player's program isn't told. Its list stays as it
    // was.
    for (auto const* const one : {&second, &first}) one->Does("friend/approve_apply", "{\"apply_id\": " + own + "}");
    EXPECT_EQ(game.Play("tap goButtonReward\nsee Withdraw your request?\npause 0.7\ntap button1\n"
                        "see You are already friends\n"),
              "");
}

TEST(Missions, TheirScreensLeaveNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Opens the tabs as well, because their lists and pictures may be created when they are first
    // shown.
    auto const visit = [&] {
        EXPECT_EQ(game.Play(std::string(ToMissions) + "tap achievementTab\npause 0.5\ntap monthlyTab\npause 0.5\n" +
                            BackHome + ToMissions +
                            "tap beginnerButton\nwait BeginnerMission\npause 1\ntap friendTab\npause 0.5\n" + BackHome +
                            ToGifts + "tap historyTab\npause 0.5\n" + BackHome),
                  "");
        return ObjectsAndFiles();
    };
    // The first visit may create things that are kept, so the numbers are taken from the second
    // one.
    visit();
    auto const first = visit();
    for (int i = 0; i < 5; ++i) EXPECT_EQ(visit(), first);
}
}  // namespace quivel
