// The friends screen: requests from others and to others, and finding players by ID or after a battle.
#include <gtest/gtest.h>

#include "categories.h"
#include "game/dialog/dialog_base.h"
#include "net/requests/home/my_page_tasks.h"

namespace quivel {
namespace {
constexpr const char* IntoFriends = "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\n";
void AskToBeFriends(Played& game, int place) {
    SomebodyElse(game, place)
        .Does("friend/send_apply", "{\"friend_id\": " + std::to_string(Certification::ViewerId()) + "}");
}
}  // namespace

TEST(Friends, AskEachOther) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoFriends + "see You have no friends here yet\n" + Category(3) +
                        "see You haven't played anyone yet\n" + LeaveForHome),
              "");
    for (int const place : {0, 1, 2}) AskToBeFriends(game, place);
    EXPECT_EQ(game.Play(std::string(IntoFriends) +
                        "see Received\ntap rightButton\nsee Accept this player's friend request?\n" + Agreed +
                        "see You are now friends\n" + Agreed + "see Rewards\n" + Agreed +
                        "tap leftButton\n"
                        "see Decline this player's request?\n" +
                        Agreed + "see Request declined\n" + Agreed + "tap removeAll\nsee Decline all of them?\n" +
                        Agreed + "see All requests declined\n" + Agreed + "see You have no new requests\n" +
                        Category(0) + "see 1/100 friends\n"),
              "");
    EXPECT_EQ(Data::MyPageNotifications->ReceiveFriendApplyCount, 0);

    // The player finds somebody by ID, sends a request, withdraws it, and sends it again. It's accepted after a while.
    auto const ask = [&](int place) {
        return Category(4) + "tap input\nwrite " + SomebodyElse(game, place).id +
               "\npause 0.3\ntap searchButton\nsee Send this player a friend request?\n" + Agreed +
               "see Friend request sent\n" + Agreed + Category(2);
    };
    EXPECT_EQ(game.Play(ask(4) + "see Sent just\ntap rightButton\nsee Withdraw your request?\n" + Agreed +
                        "see has been withdrawn\n" + Agreed + "see no pending requests\n" + ask(4)),
              "");
    game.Admin("clock", R"({"seconds": 30})");
    EXPECT_EQ(game.Play("tap rightButton\nsee Withdraw your request?\n" + std::string(Agreed) +
                        "see You are already friends\n" + Agreed + Category(0) +
                        "see 2/100 friends\ntap rightButton\nsee Remove this player\n" + Agreed +
                        "see You are no longer friends\n" + Agreed + "see 1/100 friends\n"),
              "");
    EXPECT_EQ(game.Play(ask(5)), "");
    game.Admin("clock", R"({"seconds": 30})");
    EXPECT_EQ(game.Play("tap removeAll\nsee Withdraw all your requests?\n" + std::string(Agreed) +
                        "see no request to withdraw\n" + Agreed + Category(0) + "see 2/100 friends\n"),
              "");
}

TEST(Friends, HaveAWayOnFromEachFailureAndLeaveNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer6\npause 1\n"), "");
    for (auto const* const request : {"friend/info", "friend/receive_apply_info", "friend/send_apply_info"}) {
        game.Admin("result", "{\"match\": \"" + std::string(request) + "\", \"code\": 514}");
        EXPECT_EQ(game.Play("tap btnFriend\npause 1\ntap button1\nwait MyPage\npause 1\ntap footer6\npause 1\n"), "")
            << request;
    }
    AskToBeFriends(game, 0);
    ASSERT_EQ(game.Play("tap btnFriend\nwait Friend\npause 1\n"), "");
    game.FailTwice("friend/played_together_info", "tap category3\n", "see Received\n");
    EXPECT_EQ(game.Play("see You haven't played anyone yet\n" + Category(1)), "");
    game.FailTwice("friend/approve_apply", "tap rightButton\npause 1\ntap button1\n", "see Received\n");
    EXPECT_EQ(game.Play("see You are now friends\n" + std::string(Agreed) + "see Rewards\n" + Agreed), "");

    std::string const round = Category(0) + Category(2) + Category(3) + Category(4) + LeaveForHome + IntoFriends;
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
