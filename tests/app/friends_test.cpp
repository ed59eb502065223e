// The screen of friends: others ask the player, he asks others, and both find each other by number or after a battle.
#include <gtest/gtest.h>

#include "game/dialog/dialog_base.h"
#include "left_behind.h"

namespace quivel {
namespace {
constexpr const char *ToFriends = "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\n",
                     *Home = "tap footer0\nwait MyPage\npause 1\n", *Ok = "pause 0.7\ntap button1\npause 1\n";
std::string Category(int place) { return "tap category" + std::to_string(place) + "\npause 1.5\n"; }
std::string Own() { return std::to_string(Certification::ViewerId()); }
int Person(Played& game, int place) {
    return engine::Json::Parse(game.Admin("people", ""))[place]["viewer_id"].ToInt();
}
void Ask(Played& game, int place) {
    game.Admin("act", "{\"viewer_id\": " + std::to_string(Person(game, place)) +
                          ", \"path\": \"friend/send_apply\", \"parameters\": {\"friend_id\": " + Own() + "}}");
}
}  // namespace

TEST(Friends, AskEachOther) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToFriends + "see You have no friends here yet\n" + Category(3) +
                        "see You have played nobody yet\n" + Home),
              "");
    for (int const place : {0, 1, 2}) Ask(game, place);
    EXPECT_EQ(game.Play(std::string(ToFriends) + "see Asked you\ntap rightButton\nsee Be friends with this player?\n" +
                        Ok + "see You are friends now\n" + Ok + "see Rewards\n" + Ok +
                        "tap leftButton\n"
                        "see Decline the request of this player?\n" +
                        Ok + "see You have declined\n" + Ok + "tap removeAll\nsee Decline all of them?\n" + Ok +
                        "see declined all of them\n" + Ok + "see Nobody is waiting for your answer\n" + Category(0) +
                        "see 1/100 friends\n"),
              "");
    EXPECT_EQ(Data::MyPageNotifications->ReceiveFriendApplyCount, 0);

    // He finds one by the number, asks him, takes it back, and asks again: that one accepts after a while.
    auto const number = std::to_string(Person(game, 4));
    std::string const ask = Category(4) + "tap input\nwrite " + number +
                            "\npause 0.3\ntap searchButton\n"
                            "see Ask this player to be your friend?\n" +
                            Ok + "see Your request is on its way\n" + Ok;
    EXPECT_EQ(game.Play(ask + Category(2) + "see Asked\ntap rightButton\nsee Take back your request?\n" + Ok +
                        "see has been taken back\n" + Ok + "see not waiting for an answer\n" + ask + Category(2)),
              "");
    game.Admin("clock", R"({"seconds": 30})");
    EXPECT_EQ(
        game.Play("tap rightButton\nsee Take back your request?\n" + std::string(Ok) + "see You are friends already\n" +
                  Ok + Category(0) + "see 2/100 friends\ntap rightButton\nsee Remove this player\n" + Ok +
                  "see You are no longer friends\n" + Ok + "see 1/100 friends\n"),
        "");
}

TEST(Friends, LeaveNobodyStuckAndNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer6\npause 1\n"), "");
    for (auto const* const request : {"friend/info", "friend/receive_apply_info", "friend/send_apply_info"}) {
        game.Admin("result", "{\"match\": \"" + std::string(request) + "\", \"code\": 514}");
        EXPECT_EQ(game.Play("tap btnFriend\npause 1\ntap button1\nwait MyPage\npause 1\ntap footer6\npause 1\n"), "")
            << request;
    }
    Ask(game, 0);
    ASSERT_EQ(game.Play("tap btnFriend\nwait Friend\npause 1\n"), "");
    game.FailTwice("friend/played_together_info", "tap category3\n", "see Asked you\n");
    EXPECT_EQ(game.Play("see You have played nobody yet\n" + Category(1)), "");
    game.FailTwice("friend/approve_apply", "tap rightButton\npause 1\ntap button1\n", "see Asked you\n");
    EXPECT_EQ(game.Play("see You are friends now\n" + std::string(Ok) + "see Rewards\n" + Ok), "");

    std::string const round = Category(0) + Category(2) + Category(3) + Category(4) + Home + ToFriends;
    ASSERT_EQ(game.Play(round), "");
    auto const before = ObjectsAndFiles();
    for (int frames = 0; frames < 24; frames += 2)
        for (int const category : {1, 2, 3, 4, 0}) {
            ASSERT_EQ(game.Play("tap category" + std::to_string(category) + "\n"), "");
            game.Frames(frames);
        }
    EXPECT_EQ(game.Play("pause 2\n" + round), "");
    EXPECT_EQ(ObjectsAndFiles(), before);
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading());
}
}  // namespace quivel
