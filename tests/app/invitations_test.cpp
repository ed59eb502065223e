// Friends invite each other to their rooms.
#include "framework/game_link.h"
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"
#include "screens/rooms/entry/received_invitations.h"

namespace quivel::RoomMatch {
namespace {
using Room = RoomConnectController;
constexpr const char *ToRooms = "tap footer2\npause 1\ntap roomMatch\npause 1.2\n",
                     *MakeOne =
                         "tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\npause 0.7\n"
                         "tap button1\nwait Room\npause 1\n";
std::string Own() { return std::to_string(Certification::ViewerId()); }
}  // namespace

TEST(Invitations, BringAFriendIntoTheRoom) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne +
                        "tap friendInviteButton\nsee There is nobody to invite\npause 0.5\ntap button1\npause 0.5"),
              "");
    game.Admin("guest", "{\"enter\": \"" + Room::Current()->RoomID + "\", \"does\": []}");
    ASSERT_EQ(game.Play("tap friendAddButton\nsee Send this player a friend\npause 0.5\ntap button1\n"
                        "see Friend request sent\npause 0.5\ntap button1\npause 0.5\n"),
              "");
    game.Admin("guest", R"({"leave": true})");
    ASSERT_EQ(game.Play("see The other player has left\npause 0.5\ntap button1\npause 0.5\n"), "");
    game.Admin("clock", R"({"seconds": 30})");  // by then, they are friends
    game.FailTwice("friend_battle/friend_list", "tap friendInviteButton\n", "");
    game.FailTwice("friend_battle/invite", "tap actionButton\nsee Invite this player\npause 0.5\ntap button1\n", "");
    ASSERT_EQ(game.Play("see Invitation sent\npause 0.4\ntap button1\ntap inviteCancelButton\npause 1\n"), "")
        << "the player withdraws the invitation";
    game.Admin("clock", R"({"seconds": 7})");
    ASSERT_EQ(game.Play("pause 1\nsee Waiting for a player\ntap friendInviteButton\nsee Invite a Friend\npause 0.7\n"
                        "tap actionButton\nsee Invite this player\npause 0.5\ntap button1\nsee Invited\n"),
              "");
    game.Admin("clock", R"({"seconds": 7})");
    EXPECT_TRUE(game.Until([] { return Room::Current()->Opponent().IsValid(); }));
    EXPECT_TRUE(game.Until([] { return !UIManager::GetInstance()->isOpenDialog(); }))
        << "dialogs about the invited player are closed";
    EXPECT_EQ(game.Play("tap BackButton\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage"), "");
}

TEST(Invitations, LeadFromHomeIntoTheFriendsRoom) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const invite = [&] {
        game.Admin("guest", "{\"own\": {\"battle_rule\": 1}, \"does\": [], \"friend\": " + Own() +
                                ", \"invite\": " + Own() + "}");
    };
    ASSERT_EQ(game.Play(ToRooms), "");
    GameLink::Get().receivedInvite();
    EXPECT_EQ(game.Play("tap roomJoin\npause 0.5\ntap roomInvitations\n"
                        "see You have no invitations\npause 0.5\ntap button1\npause 0.5\ntap BackButton\npause 1\n"),
              "")
        << "the invitation was withdrawn meanwhile";
    invite();  // this time, no notification announces it
    ASSERT_EQ(game.Play(std::string(ToRooms) +
                        "tap roomJoin\npause 0.5\ntap roomInvitations\nsee Your Invitations\npause 0.7"),
              "");
    game.Admin("guest", R"({"leave": true})");
    EXPECT_EQ(game.Play("tap actionButton\npause 1\ntap button1\npause 1\nsee Open a Room"), "")
        << "this was the last invitation";
    EXPECT_FALSE(RoomInviteReceiveDialog::IsInvited());

    invite();
    ASSERT_TRUE(game.Until([] { return RoomInviteReceiveDialog::IsInvited(); }))
        << "the notice appears on the current screen";
    ASSERT_EQ(game.Play("tap roomJoin\npause 0.5\n"), "");
    for (auto const request : {"invitation_list", "accept"})
        game.Admin("faults", "{\"match\": \"friend_battle/" + std::string(request) + "\", \"kind\": \"cut\"}");
    constexpr const char* Again = "see Connection Error\npause 0.5\ntap button1\n";
    EXPECT_EQ(game.Play(std::string("tap roomInvitations\n") + Again + "see Your Invitations\npause 0.7\n" +
                        "tap actionButton\n" + Again + "wait Room\nsee Not Ready"),
              "");
    EXPECT_TRUE(Room::Current()->Opponent().IsValid());
    game.Admin("guest", R"({"leave": true})");
    EXPECT_EQ(game.Play("see This room has been closed\npause 0.5\ntap button1\nwait MyPage"), "");
}
}  // namespace quivel::RoomMatch
