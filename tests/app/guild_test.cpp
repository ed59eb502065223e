// A guild's own screens, and the ways to join one.
#include <gtest/gtest.h>

#include "categories.h"
#include "engine/device/device.h"
#include "framework/device/video_hosting.h"
#include "game/dialog/dialog_base.h"
#include "game/widgets/simple_scroll_view.h"

namespace quivel {
namespace {
constexpr const char* IntoGuild = "tap entry2\nwait Guild\npause 1\n";
std::string FoundGuild(const std::string& name, bool isOnApplication = false) {
    std::string const choose =
        "tap joinConditionButton\nsee Who May Join\npause 0.7\ntap downButton\npause 0.7\ntap button1\npause 1\n"
        "see On application\n";
    return "tap foundButton\nsee All of this can be changed later\npause 0.7\ntap inputGuildName\nwrite " + name +
           "\npause 0.3\n" + (isOnApplication ? choose : "") + "tap button1\nsee The guild has been created\n" + Agreed;
}
std::string GuildId(Played& game) { return std::to_string(game.OnServer()["guild"]["id"].ToInt()); }
}  // namespace

namespace {
void TheLeaderChangesTheGuild(Played& game) {
    EXPECT_EQ(game.Play(Category(1) +
                        "see Salt & Lamps\nsee On application\nsee 1 of 30 members\ntap btnGuildIdCopy\n"
                        "see number has been copied\n" +
                        Agreed),
              "");
    EXPECT_EQ(engine::Device::Get().Clipboard(), GuildId(game));
    VideoHostingUtil::SetRecordModeEnable(true);
    EXPECT_EQ(game.Play(Category(2) + Category(1) + "see Hidden\n"), "") << "others may watch battles in this room";
    VideoHostingUtil::SetRecordModeEnable(false);
    EXPECT_EQ(game.Play("tap btnEditDiscription\nsee Description\npause 0.7\ntap input\nwrite [b]Come in![/b]\n"
                        "tap button1\nsee The description has been changed\n" +
                        std::string(Agreed) + "see Come in!\n"),
              "");
    EXPECT_EQ(
        game.Play("tap btnSettingGuild\nsee Guild Settings\npause 0.7\ntap activityButton\npause 0.7\n"
                  "tap downButton\npause 0.7\ntap button1\npause 1\ntap button1\nsee settings have been changed\n" +
                  std::string(Agreed) + "see Beginners welcome\n"),
        "");
    EXPECT_EQ(
        game.Play(
            "tap btnSelectEmblem\nsee Lamp at the Gate\npause 0.7\ntap 640 300\npause 0.5\ntap button1\npause 2\n"),
        "");
}
// One applicant is accepted, the other refused. A friend is invited, and the invitation is withdrawn.
void PeopleApplyAndAreInvited(Played& game) {
    SomebodyElse const one(game, 8), two(game, 9), three(game, 10);
    // they may be in guilds from other tests
    for (auto const& person : {one, two, three}) person.Does("guild/leave", "{}");
    for (auto const& person : {one, two})
        person.Does("guild/join", "{\"guild_id\": " + GuildId(game) + ", \"from_invite\": false}");
    EXPECT_EQ(game.Play(std::string(LeaveForHome) + IntoGuild + Category(4) +
                        "see Applied\ntap rightButton\nsee Accept this player\n" + Agreed +
                        "see The guild has a new member\n" + Agreed +
                        "tap leftButton\nsee Decline this player's application\n" + Agreed + "see has been declined\n" +
                        Agreed + "see Nobody has applied\n"),
              "");
    EXPECT_EQ(game.Play(Category(3) +
                        "see There are no pending invitations\ntap btnInviteFromFriendAll\nsee no friends to invite\n" +
                        Agreed),
              "");
    game.Admin("friends", "{\"viewer_ids\": [" + std::to_string(Certification::ViewerId()) + ", " + three.id + "]}");
    EXPECT_EQ(game.Play("tap btnInviteFromFriendAll\nsee Invite a Friend\npause 0.7\ntap actionButton\n"
                        "see Invite this player to your guild?\n" +
                        std::string(Agreed) + "see Invitation sent\n" + Agreed +
                        "see Invited\ntap rightButton\n"
                        "see Withdraw this invitation\n" +
                        Agreed + "see has been withdrawn\n" + Agreed),
              "");
}
void TheLeaderHandsOverAndLeaves(Played& game) {
    EXPECT_EQ(
        game.Play(Category(2) +
                  "see 2 of 30 members\ntap rightButton\nsee About This Member\npause 0.7\n"
                  "tap btnAppointSubLeader\nsee Sub-leader\n" +
                  Agreed + "see The role has been changed\n" + Agreed +
                  "tap rightButton\nsee Remove as Sub-leader\npause 0.7\n"
                  "tap btnAppointLeader\n" +
                  Agreed + "see The role has been changed\n" + Agreed + "tap rightButton\nsee Leave the guild?\n" +
                  Agreed + "see You have left the guild\n" + Agreed + "see Filter\n"),
        "");
    EXPECT_EQ(GuildId(game), "0");
}
}  // namespace

TEST(Guild, IsFoundedAndChangedByItsLeader) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild + FoundGuild("Salt & Lamps", true)), "");
    TheLeaderChangesTheGuild(game);
    PeopleApplyAndAreInvited(game);
    TheLeaderHandsOverAndLeaves(game);
}

TEST(Guild, IsDisbanded) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild + FoundGuild("Not for Long")), "");
    SomebodyElse const one(game, 8), two(game, 10);
    two.Does("guild/leave", "{}");  // may be in a guild from another test
    game.Admin("guild", "{\"viewer_id\": " + one.id + ", \"of\": " + std::to_string(Certification::ViewerId()) + "}");
    EXPECT_EQ(game.Play(Category(2) +
                        "see 2 of 30\ntap rightButton\nsee About This Member\npause 0.7\ntap btnRemoveMember\n"
                        "see Remove this player from the guild\n" +
                        Agreed + "see The player has been removed\n" + Agreed + "see 1 of 30\n"),
              "");
    engine::Device::Get().SetClipboard(two.id);
    EXPECT_EQ(game.Play(Category(3) +
                        "tap btnInviteFromIdAll\nsee Invite by ID\npause 0.7\ntap _pasteButton\npause 0.5\n"
                        "tap button1\nsee Invite this player\n" +
                        Agreed + "see Invitation sent\n" + Agreed + "see Invited\n"),
              "");
    EXPECT_EQ(game.Play(Category(1) +
                        "tap btnSettingGuild\nsee Guild Settings\npause 0.7\ntap btnBreakup\n"
                        "see Disband the guild?\n" +
                        Agreed + "see The guild has been disbanded\n" + Agreed + "see Filter\n" + Category(2) +
                        "see You haven't applied\n"),
              "");
}

TEST(Guild, IsFoundAndJoined) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild + "see Join\n"), "");
    auto& guilds = *engine::FindComponents<SimpleScrollViewUI>().front();
    auto const height = [&] { return guilds.ScrollView().gameObject().LocalPosition().y; };
    float const top = height();
    guilds.MovePlateByIndex(5, SimpleScrollViewUI::VerticalMovement::Top, false);
    EXPECT_GT(height(), top);
    EXPECT_EQ(game.Play("tap btnFilter\nsee Search Options\npause 0.7\ntap button1\npause 1\n"), "");
    EXPECT_FLOAT_EQ(height(), top) << "a new search starts at the top of the list";
    EXPECT_EQ(
        game.Play(
            "tap btnFilter\nsee Search Options\npause 0.7\ntap inputGuildName\nwrite nobody\npause 0.3\n"
            "tap button1\nsee No guilds found\npause 0.7\ntap btnFilter\npause 0.7\ntap btnDeleteGuildName\npause "
            "0.3\ntap inputGuildName\nwrite Long Tab\npause 0.3\n"
            "tap memberNumButton\npause 0.7\ntap downButton\npause 0.7\ntap button1\nsee 1 to 10\npause 1\n"
            "tap button1\nsee The Long Table\n"),
        "");

    // An ID has nine digits, otherwise the search button is off. The guild 100007480 takes applications.
    EXPECT_EQ(game.Play(Category(3) + "see nine-digit number\ntap input\nwrite 123\npause 0.3\n"), "");
    for (auto* const box : engine::BoxCollider::All())
        EXPECT_FALSE(box->gameObject().name == "searchButton" && WhereToTouch(*box));
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
    EXPECT_EQ(
        game.Play("tap input\nwrite 999999999\ntap searchButton\nsee The number may be wrong\n" + std::string(Agreed) +
                  "tap input\nwrite 100007480\ntap searchButton\nsee Apply to join \"Cogs & Kettles\"\n" + Agreed +
                  "see Application sent\n" + Agreed + Category(2) +
                  "see Cogs & Kettles\ntap btnRight\n"
                  "see Withdraw your application\n" +
                  Agreed + "see has been withdrawn\n" + Agreed + "see You haven't applied\n"),
        "");

    // Two guilds invite the player, who declines one of them.
    for (auto const* const guild : {"The Long Table", "Old Friends Only"}) {
        std::string leader;
        auto const players = engine::Json::Parse(game.Admin("guilds", ""));
        for (auto const& one : players.Items())
            if (one["name"].ToText() == guild) leader = std::to_string(one["members"][0]["viewer_id"].ToInt());
        game.Admin("act", "{\"viewer_id\": " + leader +
                              ", \"path\": \"guild/invite\", \"parameters\": {\"invited_viewer_id\": " +
                              std::to_string(Certification::ViewerId()) + "}}");
    }
    EXPECT_EQ(game.Play(Category(1) + "see Old Friends Only\ntap btnLeft\nsee Decline the invitation\n" + Agreed +
                        "see You have declined\n" + Agreed +
                        "see The Long Table\ntap btnRight\nsee Join \"The Long Table\"\n" + Agreed +
                        "see You have joined the guild\n" + Agreed + "see Good games today\n"),
              "");
}

// Two players on two devices, one after the other. One founds a guild, the other finds it by its ID.
TEST(Guild, BringsTwoPlayersTogether) {
    FullDevice const devices[2];
    std::string const again = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";
    std::string number;
    auto const play = [&](int who, const std::string& lines) {
        Played game(devices[who].path);
        EXPECT_EQ(game.Play(lines), "");
        number = GuildId(game);
    };
    play(0, std::string(FirstWayHome) + IntoGuild + FoundGuild("The Two of Us", true));
    play(1, std::string(FirstWayHome) + IntoGuild + Category(3) + "tap input\nwrite " + number +
                "\ntap searchButton\nsee Apply to join \"The Two of Us\"\n" + Agreed + "see Application sent\n" +
                Agreed);
    play(0,
         again + IntoGuild + Category(4) + "tap rightButton\n" + Agreed + "see The guild has a new member\n" + Agreed);
    play(1, again + IntoGuild + "see has joined\n" + Category(2) + "tap leftButton\nsee Send this player a friend\n" +
                Agreed + "see Friend request sent\n" + Agreed + "see Pending\n");
    play(0, again + "tap footer6\npause 1\ntap btnFriend\nwait Friend\npause 1\ntap rightButton\n" + Agreed +
                "see You are now friends\n");
}

TEST(Guild, OpensWhenAnApplicationIsAccepted) {
    for (auto const& where : {std::string(), Category(2) + "see Cogs & Kettles\n"}) {
        FullDevice const device;
        Played game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild + Category(3) +
                            "tap input\nwrite 100007480\ntap searchButton\n" + Agreed +
                            "see Please wait for an answer\n" + Agreed + where),
                  "");
        game.Admin("clock", R"({"seconds": 30})");
        EXPECT_EQ(game.Play("see has joined\n"), "");
    }
}

// The player has applied to a guild and looks at others. Meanwhile the application is accepted.
TEST(Guild, OpensWhenAnotherGuildAcceptsMeanwhile) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild), "");
    auto const own = std::to_string(Certification::ViewerId());
    auto const leader = engine::Json::Parse(game.Admin("guilds", ""))[0]["members"][0]["viewer_id"].ToInt();
    for (auto const* const way :
         {"tap foundButton\npause 1\ntap inputGuildName\nwrite Too Late\npause 0.3\n", "tap btnRight\n"}) {
        game.Admin("guild", "{\"viewer_id\": " + own + ", \"of\": " + std::to_string(leader) + "}");
        EXPECT_EQ(
            game.Play(way + std::string(Agreed) + "see You are already in a guild\n" + Agreed + "see has joined\n"),
            "");
        EXPECT_EQ(game.Play(LeaveForHome), "");  // before it leaves the guild, because the chat would notice
        game.Admin("act", "{\"viewer_id\": " + own + ", \"path\": \"guild/leave\", \"parameters\": {}}");
        EXPECT_EQ(game.Play(IntoGuild), "");
    }

    // Here the player tries to withdraw the application after it was accepted.
    EXPECT_EQ(game.Play(Category(3) + "tap input\nwrite 100007480\ntap searchButton\n" + Agreed + Agreed + Category(2) +
                        "tap btnRight\nsee Withdraw your application\n"),
              "");
    game.Admin("clock", R"({"seconds": 30})");
    EXPECT_EQ(game.Play(std::string(Agreed) + "see You are already in a guild\n" + Agreed + "see has joined\n"), "");
}

// A player who was removed learns that from the next request, on any screen, and is led home.
TEST(Guild, LeadsRemovedMembersHome) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const own = std::to_string(Certification::ViewerId());
    std::string leader;  // the leader of a guild that takes applications
    auto const guilds = engine::Json::Parse(game.Admin("guilds", ""));
    for (auto const& guild : guilds.Items())
        if (guild["condition"].ToInt() == 2) leader = std::to_string(guild["members"][0]["viewer_id"].ToInt());
    auto const byLeader = [&](const std::string& path, const std::string& parameters) {
        game.Admin("act", "{\"viewer_id\": " + leader + ", \"path\": \"guild/" + path + "\", \"parameters\": {" +
                              parameters + "}}");
    };
    for (auto const& [category, way] : std::vector<std::pair<int, std::string>>{
             {0, "pause 3\n"},
             {1, "tap category2\n"},
             {2, "tap leftButton\n" + std::string(Agreed)},
             {3, "tap btnInviteFromFriendAll\npause 1\ntap button1\npause 1\ntap category1\n"},
             {4, "tap category3\n"}}) {
        game.Admin("guild", "{\"viewer_id\": " + own + ", \"of\": " + leader + "}");
        byLeader("change_role", "\"target_viewer_id\": " + own + ", \"role_id\": 2");
        ASSERT_EQ(game.Play(IntoGuild + Category(category)), "") << category;
        byLeader("remove", "\"remove_viewer_id\": " + own);
        EXPECT_EQ(
            game.Play(way + "see You are no longer in this guild\npause 0.7\ntap button1\nwait MyPage\npause 1\n"), "")
            << category;
        EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading()) << category;
    }
}

// Each request is refused once, then its response is lost once. The player can continue, and it counts once.
TEST(Guild, HasAWayOnFromEachFailure) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("result", R"({"match": "guild/search_guild", "code": 514})");
    EXPECT_EQ(game.Play("tap entry2\npause 1\ntap button1\nwait MyPage\npause 1\n"), "")
        << "without data, the screen leads home";
    ASSERT_EQ(game.Play(IntoGuild), "");
    game.FailTwice("guild/invited_guild_list", "tap category1\n", "see Join\n");
    EXPECT_EQ(game.Play("see Nobody has invited you\n"), "");
    std::string const name = "tap inputGuildName\nwrite Once\npause 0.3\n";
    EXPECT_EQ(game.Play(Category(0) + "tap foundButton\npause 1\ntap inputGuildName\nwrite \u3000O\npause 0.3\n" +
                        "tap button1\nsee at least two characters\n" + Agreed + "see Create a Guild\npause 1\n"),
              "");
    game.Admin("result", R"({"match": "guild/create", "code": 207})");
    EXPECT_EQ(game.Play(name + "tap button1\npause 1\ntap button1\nsee Create a Guild\npause 1\n"), "")
        << "the typed text must still be there";
    game.Admin("faults", R"({"match": "guild/create", "kind": "cut"})");
    EXPECT_EQ(game.Play("tap button1\nsee Connection Error\n" + std::string(Agreed) +
                        "see The guild has been created\n" + Agreed),
              "");
    game.FailTwice("guild/emblem_list", "tap category1\n", "see The guild has been created\n");
    game.Admin("result", R"({"match": "guild/update_description", "code": 514})");
    EXPECT_EQ(game.Play("tap btnEditDiscription\npause 1\ntap input\nwrite Salty\ntap button1\npause 1\ntap button1\n"
                        "see Salty\npause 1\n"),
              "")
        << "here, too";
    game.Admin("faults", R"({"match": "guild/update_description", "kind": "cut"})");
    EXPECT_EQ(game.Play("tap button1\nsee Connection Error\n" + std::string(Agreed) +
                        "see The description has been changed\n" + Agreed),
              "");
    game.FailTwice("guild/invite_user_list", "tap category3\n", "see 1 of 30\n");
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading());
    EXPECT_EQ(game.Play(LeaveForHome), "");
}

TEST(Guild, LeavesNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    std::string const round = Category(1) + Category(2) + Category(3) + Category(0) + LeaveForHome + IntoGuild;
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + IntoGuild + round), "");
    auto const before = ObjectsAndFiles();
    for (int frames = 0; frames < 24; frames += 2)  // leaves each category before it has fully loaded
        for (int const category : {1, 2, 3, 0}) {
            ASSERT_EQ(game.Play("tap category" + std::to_string(category) + "\n"), "");
            game.Frames(frames);
        }
    EXPECT_EQ(game.Play("pause 2\n" + round), "");
    EXPECT_EQ(ObjectsAndFiles(), before);
}
}  // namespace quivel
