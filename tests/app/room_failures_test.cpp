// Private rooms lead home, whatever fails. Each request that players send in a room fails, and so does the server in
// each view.
//     QUIVEL_FAILURES=all build/test/bin/test_app --gtest_filter='RoomFailures.*'
// tests all of them; by default a few
#include <set>

#include "room_player.h"

namespace quivel::RoomMatch {
namespace {
// An action that only some players use. isAlone: it happens before a visitor comes.
struct Deed {
    const char* name;
    std::vector<const char*> taps;
    bool isAlone = false;
};
const Deed deeds[] = {{"removes the visitor", {"kickButton", "button1"}},
                      {"asks the visitor to be friends", {"friendAddButton", "button1", "button1"}},
                      {"posts the number", {"postButton"}},
                      {"invites a friend", {"friendInviteButton", "actionButton", "button1", "button1"}, true},
                      {"withdraws the invitation", {"inviteCancelButton"}, true}};

struct Failures : RoomDevice {
    bool const isAll = std::getenv("QUIVEL_FAILURES");
    std::set<std::string> tried;
    std::size_t seen = 0;

    bool GoToTitle(double seconds) {
        double const end = game->world.clock().unscaledTime + seconds;
        for (int frame = 0; !IsScreenUp("Title") && game->world.clock().unscaledTime < end; ++frame) {
            game->Frame(2000);
            if (frame % 40 == 0) game->DoWhatLeadsHome();
        }
        return IsScreenUp("Title");
    }
    void Befriend() {  // adds a friend who can be invited
        auto const people = game->Ask("people");
        game->Ask("friends", "{\"viewer_ids\": [" + std::to_string(Certification::ViewerId()) + ", " +
                                 people[0]["viewer_id"].ToText() + "]}");
    }
    void Do(bool isAlone) {
        for (auto const& [name, taps, isBefore] : deeds) {
            if (isBefore != isAlone) continue;
            game->Note(name);
            for (auto const* const place : taps)
                if (game->TapFirst(WayHome::Touchable(), {place})) game->Run(1.5);
        }
    }
    void Play(const RoomKindPlayed& kind, bool isOwner) {
        game->story.clear();
        game->Note(std::string(kind.name) + (isOwner ? ", the player's room" : ", the guest's room"));
        if (game->Enter(kind, isOwner)) {
            if (isOwner) Do(true);
            game->ComeBackGuest(isOwner);
            game->Run(2);
            if (isOwner) Do(false);
            if (game->Fight(isOwner, 200)) game->ComeBack(300);
        }
        EXPECT_TRUE(game->GoHome(400)) << game->story << WayHome::Screen();
        game->Guest(R"("leave": true)");
        EXPECT_EQ(game->Ask("rooms").Size(), 0u) << game->story << game->Admin("rooms", "");
        game->Ask("calm", "{}");
    }
    // The room's requests since the last call.
    std::set<std::string> Requests() {
        std::set<std::string> paths;
        auto const log = game->Ask("log");
        for (; seen < log.Size(); ++seen) {
            auto const path = log[seen]["path"].ToText();
            for (auto const* const part : {"open_room", "deck_entry", "offline_event", "friend_battle/", "send_apply"})
                if (path.find(part) != path.npos) paths.insert(path);
        }
        return paths;
    }
};
}  // namespace

TEST(RoomFailures, EachRequestMayFail) {
    Failures rooms;
    ASSERT_TRUE(rooms.Begin());
    rooms.Befriend();
    std::size_t number = 0;
    for (auto const& kind : kinds) {
        bool const isOwner = number++ % 2 == 0;
        if (!rooms.isAll && number > 1) break;
        rooms.Requests();
        rooms.Play(kind, isOwner);
        for (auto const& path : rooms.Requests()) {
            if (!rooms.tried.insert(path).second || testing::Test::HasFailure()) continue;
            if (!rooms.isAll && rooms.tried.size() % 4 != 1) continue;
            std::printf("%s\n", path.c_str()), std::fflush(stdout);
            auto const match = "{\"match\": \"" + path + "\", ";
            rooms.game->Ask("result", match + "\"code\": 514}");
            rooms.Play(kind, isOwner);
            rooms.game->Ask("faults", match + "\"kind\": \"status\", \"status\": 500, \"times\": 3}");
            rooms.Play(kind, isOwner);
        }
    }
}

TEST(RoomFailures, TheServerMayDieInEachView) {
    Failures rooms;
    ASSERT_TRUE(rooms.Begin());
    std::size_t number = 0;
    for (auto const& kind : kinds) {
        for (double after : {1, 6, 14, 24, 40}) {
            if (testing::Test::HasFailure() || (!rooms.isAll && number++ % 13 != 6)) continue;
            auto& game = *rooms.game;
            game.story.clear();
            ASSERT_TRUE(game.Enter(kind, true)) << game.story;
            game.ComeBackGuest(true);
            double const end = game.world.clock().unscaledTime + after;
            while (game.world.clock().unscaledTime < end) game.Want(), game.Run(0.8);
            game.Note("the server dies");
            std::printf("%s after %.0f s\n", kind.name, after), std::fflush(stdout);
            int const port = PortOf(rooms.server->Address());
            rooms.server = nullptr;
            EXPECT_TRUE(rooms.GoToTitle(400)) << game.story << WayHome::Screen();
            rooms.StartServer(port);
            EXPECT_TRUE(game.GoHome(400)) << game.story << WayHome::Screen();
            game.Guest(R"("leave": true)");
        }
    }
}
}  // namespace quivel::RoomMatch
