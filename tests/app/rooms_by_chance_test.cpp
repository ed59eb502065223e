// Fuzz test of private rooms with all rules over unreliable connections. The player and the sample server's guest act
// at random. Then both want to play: a battle must begin, and end in the room. At the end, the player must be at home
// and the server must have no room left. Program and server are killed and restarted from time to time.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='RoomsByChance.*'
// plays 50 rooms, starting with seed 100
#include "room_player.h"
#include "seeds.h"

namespace quivel::RoomMatch {
namespace {
struct PlayedRooms : RoomDevice {
    std::map<std::string, int> count;
    void Play(unsigned seed);
    void GoIn(const RoomKindPlayed&, bool isOwner);
    void Fight(bool isOwner, int games);
};

// Both the player and the guest act at random.
void PlayedRooms::GoIn(const RoomKindPlayed& kind, bool isOwner) {
    if (!game->Enter(kind, isOwner)) return void(++count["not in"]);
    game->ComeBackGuest(isOwner);
    for (int i = game->Pick(50); i > 0 && game->IsIn("Room"); --i) {
        game->DoAnything();
        if (!game->Pick(6)) game->GuestDoesAnything();
        game->Run(0.4 + game->Pick(20) * 0.1);
    }
}
void PlayedRooms::Fight(bool isOwner, int games) {
    for (; games > 0; --games) {
        if (!game->Fight(isOwner, 200)) {
            if (!game->IsIn("Room")) return void(++count[game->IsIn("Title") ? "title" : "out before a battle"]);
            game->Ask("calm", "{}");
            if (!game->Fight(isOwner, 200)) {
                EXPECT_FALSE(game->IsIn("Room")) << game->story << game->Screen() << game->Admin("rooms", "");
                return;
            }
            game->Weather();
        }
        ++count["battles"];
        if (!game->ComeBack(300)) {
            game->Note("not back: " + game->Screen());
            return void(++count["not back"]);
        }
    }
}
void PlayedRooms::Play(unsigned seed) {
    game->random.seed(seed);
    game->story.clear();
    auto const& kind = kinds[seed % std::size(kinds)];
    bool const isOwner = game->Pick(2);
    game->Note("seed " + std::to_string(seed) + ": " + kind.name +
               (isOwner ? ", the player's room" : ", the guest's room"));
    game->Weather();
    int const games = 1 + game->Pick(3);
    if (game->Pick(2)) game->endsAt = game->world.clock().unscaledTime + game->Pick(150);
    if (!game->Pick(3)) game->serverEndsAt = game->world.clock().unscaledTime + game->Pick(150);
    for (bool isNew = true, goesOn = true; goesOn; isNew = false) {
        goesOn = false;
        try {
            if (isNew) GoIn(kind, isOwner);
            for (int i = 0; i < 30 && game->IsHome(); ++i) game->Run(1);  // the player may still be entering
            Fight(isOwner, games);
        } catch (RoomPlayer::End end) {
            goesOn = true;
            ++count[end == RoomPlayer::End::Program ? "programs ended" : "servers ended"];
            if (end == RoomPlayer::End::Program) {
                StartProgramAgain();
                if (game->Pick(3) == 0) MoveTheServersClock(server->Address(), 150);
                auto const rooms = game->Admin("rooms", "");
                if (!game->GoBack()) {
                    goesOn = false;
                    ++count["not asked back"];
                    game->Note("not back in the room: " + rooms);
                }
            } else {
                StartServer(PortOf(server->Address()));
                game->Weather();
            }
        }
    }
    game->endsAt = game->serverEndsAt = 1e9;
    game->Ask("calm", "{}");
    EXPECT_TRUE(game->GoHome(400)) << game->story << game->Screen();
    game->Guest(R"("leave": true)");
    EXPECT_EQ(game->Ask("rooms").Size(), 0u) << game->story << game->Admin("rooms", "");
    ++count["rooms"];
}
}  // namespace

TEST(RoomsByChance, LeadToABattleAndHome) {
    PlayedRooms rooms;
    ASSERT_TRUE(rooms.Begin());
    for (int const seed : SeedsOr(7, 3)) {
        if (testing::Test::HasFailure()) break;
        rooms.Play(seed);
        for (auto& [what, times] : rooms.count) std::printf("%s: %d  ", what.c_str(), times);
        std::printf("\n");
    }
    for (auto& line : rooms.game->log) std::printf("log: %s\n", line.c_str());
}
}  // namespace quivel::RoomMatch
