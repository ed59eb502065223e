// A new player without friends, from the first start on. Nobody else is connected, but as time passes, the sample
// server's people send requests, answer and visit.
#include <gtest/gtest.h>

#include "categories.h"
#include "framework/util/sample_server.h"
#include "game/dialog/dialog_base.h"
#include "screens/chat/log/chat_log_ui.h"

namespace quivel {
namespace {
// Gives each test a new device and a sample server of its own, then plays scripts on it as a
// single player. Whatever other people do comes from the server, and it comes with time: a test
// acts, moves the clock on with Wait and then looks for the result on the screen. Because Plays
// only records a failure and returns, a test goes on after a failed script unless it asks
// HasFailure. The ready-made ways to friends, guild and gatherings begin with LeaveForHome, so
// they can be used again from a later point of a test.
struct Alone : testing::Test {
    static inline const std::string
        ToFriends = std::string(LeaveForHome) + "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\n",
        ToGuild = std::string(LeaveForHome) + "tap entry2\nwait Guild\npause 1\n",
        ToGatherings = std::string(LeaveForHome) +
                       "tap footer3\npause 1.5\ntap gatherings\npause 1.5\ntap playersGatherings\npause 1\n";

    // The order of these members matters. The server needs the folder and the game needs the
    // device and the server's address. They are destroyed in reverse, so the game ends before its
    // server, and the folders go last.
    FullDevice const device;
    Folder const kept;  // where the server stores its data
    std::unique_ptr<SampleServer> const server =
        SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content", kept.path);
    Played game{device.path, server->Address()};
    Alone() { game.ownServer = server->Address(); }

    // Moves the server's clock instead of sleeping, so ten minutes pass at once.
    void Wait(int seconds) { game.Admin("clock", "{\"seconds\": " + std::to_string(seconds) + "}"); }
    void Plays(const std::string& lines) { ASSERT_EQ(game.Play(lines), ""); }
    // The player writes a message, and soon somebody replies.
    void Talks(const std::string& text) {
        Plays("tap writeButton\npause 0.5\nwrite " + text + "\ntap sendButton\npause 1\n");
        Wait(8);
        // The reply counts once the last visible entry belongs to another player. The player's own
        // message doesn't count, nor does an entry without UserInfo.
        EXPECT_TRUE(game.Until([] {
            auto const& said = engine::FindComponents<ChatLogUI>().at(0)->ChatVisibleLogList;
            auto const& last = *said.back();
            return last.UserInfo && last.UserInfo->ViewerId != Certification::ViewerId();
        })) << text;
    }
};
}  // namespace

TEST_F(Alone, FindsFriends) {
    Plays(FirstWayHome);
    Wait(60);
    // Finds the player's own entry in the server's list and tells whether the latest opponent is
    // among those who have sent a friend request.
    auto const hasMetWhoAsks = [&] {
        auto const players = engine::Json::Parse(game.Admin("players", ""));
        auto const own = std::ranges::find(players.Items(), Certification::ViewerId(),
                                           [](auto& player) { return player["viewer_id"].ToInt(); });
        auto const& friends = (*own)["friends"];
        int const met = friends["played"][0]["id"].ToInt();
        return std::ranges::any_of(friends["asking"].Items(), [&](auto& one) { return one["id"].ToInt() == met; });
    };
    // Giving up soon after the start is a quick way to get one more opponent into the list of
    // players met.
    std::string const loses =
        "tap footer2\npause 1.5\ntap freeMatch\npause 1.2\ntap freeRotation\nsee Deck for a Free Match\npause 1\n"
        "tap deck1\nsee Take this deck\ntap button1\nwait Battle\nsee Drag up the cards\npause 1\ntap SubmitBtn\n"
        "pause 5\ntap BattleMenuBtn\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\ntap HomeBtn\nwait "
        "MyPage\npause 1\n";
    Plays(loses);
    // Plays until the last opponent is one who hasn't sent a friend request, because the player sends one to them below.
    while (!HasFailure() && hasMetWhoAsks()) Plays(loses);
    // Accepting the waiting request makes the first friend. The request to the opponent stays open
    // for now, hence 1/100.
    Plays(ToFriends + "see Received\ntap rightButton\nsee Accept this player's friend request?\n" + Agreed +
          "see You are now friends\n" + Agreed + "see Rewards\n" + Agreed + Category(3) +
          "see Free Match\ntap rightButton\nsee Send this player a friend request?\n" + Agreed +
          "see Friend request sent\n" + Agreed + Category(2) + "see Sent just\n" + Category(0) + "see 1/100 friends\n");
    // Enough time for the opponent to accept, which makes 2/100, and for somebody new to ask.
    Wait(300);
    Plays(ToFriends + "see Received\n" + Category(0) + "see 2/100 friends\n");
}

TEST_F(Alone, FindsAGuildAndMembersForANewOne) {
    Plays(FirstWayHome);
    Wait(90);
    // Declines the invitation that came during the wait, then looks for a guild by its number and
    // applies there. The application stays listed until the guild answers.
    Plays(ToGuild + "see Join\n" + Category(1) + "tap btnLeft\nsee Decline the invitation\n" + Agreed +
          "see You have declined\n" + Agreed + Category(3) +
          "tap input\nwrite 100007480\ntap searchButton\nsee Apply to join \"Cogs & Kettles\"\n" + Agreed +
          "see Application sent\n" + Agreed + Category(2) + "see Cogs & Kettles\n");
    Wait(30);
    Plays(ToGuild + "see has joined\n");
    Talks("Does anybody want to play?");
    // The player announces a room in the chat, and a member of the guild enters it.
    Plays("tap roomButton\nsee Rules of the Room\npause 0.7\ntap button1\nwait Room\nsee Waiting for a player\n");
    // The wait lets a member of the guild enter the room, which is closed again without a match.
    Wait(21);
    Plays("see Ready\npause 1\ntap BackButton\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage\npause 1\n");
    Plays(ToGuild + Category(1) + "see Tea is welcome\n" + Category(2) + "see Leader\ntap leftButton\n" + Agreed +
          "see Friend request sent\n" + Agreed);
    Wait(30);
    // The drag scrolls the list before the tap on the button for leaving. The player must be out
    // of this guild to found one below.
    Plays(Category(1) + Category(2) + "drag 700 520 to 700 130\npause 1.5\ntap rightButton\nsee Leave the guild?\n" +
          Agreed + "see You have left the guild\n" + Agreed);

    Plays(
        "tap foundButton\nsee All of this can be changed later\npause 0.7\ntap inputGuildName\nwrite Not Alone\n"
        "pause 0.3\ntap joinConditionButton\nsee Who May Join\npause 0.7\ntap downButton\npause 0.7\ntap button1\n"
        "pause 1\ntap button1\nsee The guild has been created\n" +
        std::string(Agreed));
    // The new guild takes members on application, so the wait brings the first applicant, whom the
    // player accepts.
    Wait(150);
    Plays(ToGuild + Category(4) + "see Applied\ntap rightButton\nsee Accept this player\n" + Agreed +
          "see The guild has a new member\n" + Agreed);
    // A second applicant is waiting by now, but isn't a member yet. The 2 of 30 are the player and
    // the one accepted before.
    Wait(100);
    Plays(ToGuild + Category(4) + "see Applied\n" + Category(2) + "see 2 of 30 members\n" + Category(1) +
          "see On application\n" + Category(0));
    Talks("Welcome, all of you!");
}

TEST_F(Alone, IsInvitedToAGatheringAndOpensOne) {
    Plays(std::string(FirstWayHome) + ToGatherings + "tap gatheringEntry\nwait Gathering\npause 1\n" + Category(1) +
          "see Join a Gathering\ntap actionButton\nsee Owner\npause 1\ntap button1\npause 4\n");
    if (UIManager::GetInstance()->isOpenDialog())  // only tournaments ask for decks
        Plays(
            "tap button1\nsee Decks to Register\npause 0.7\ntap deck1\nsee This can't be changed later\npause 0.5\n"
            "tap button1\n");
    Plays("wait Gathering\nsee has joined\npause 1\n");
    Talks("Good evening!");
    Wait(600);
    Plays("see has joined\n" + Category(1) + "see Rotation\n" + Category(2) + "see of 16 members\n");
    auto const gathering = engine::Json::Parse(game.Admin("gatherings", ""))[0];
    // Waits until 10 seconds after the start, less the 600 that have already passed. If a
    // gathering begins 3600 seconds after it was made, this is 3600 - 600 + 10 = 3010.
    Wait(int(gathering["begins"].ToDouble() - gathering["made"].ToDouble()) - 600 + 10);
    // The match is possible only now that the gathering has begun. The deck has to be chosen in
    // the room before the player can be ready.
    Plays(ToGatherings + "tap gatheringGo\nwait Gathering\n" + Category(3) + Category(0) +
          "tap matchButton\nwait Room\npause 1\ntap deckButton\nsee Deck for This Room\npause 0.7\ntap deck0\n"
          "see Take this deck\npause 0.5\ntap button1\npause 6\ntap readyButton\nwait Battle\n");
}
}  // namespace quivel
