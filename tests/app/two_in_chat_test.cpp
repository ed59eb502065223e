// Two programs, as players start them, whose players belong to one guild.
#include "two_programs.h"

namespace quivel {
namespace {
struct TwoInAChat : TwoPrograms {};

TEST_F(TwoInAChat, TalkAndFight) {
    auto const write = [](const std::string& text) {
        return "tap writeButton\npause 0.5\nwrite " + text + "\ntap sendButton\n";
    };
    std::string const toGuild =
                          "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\ntap entry2\nwait Guild\n"
                          "see Here you talk\npause 1\ntap 640 360\npause 1\n",
                      intoBattle =
                          "tap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this deck\n"
                          "pause 0.5\ntap button1\npause 1\ntap readyButton\nwait Battle\nsee Drag up the cards\n"
                          "pause 1\ntap SubmitBtn\n";
    ASSERT_TRUE(server);
    ASSERT_TRUE(Play(FirstWayHome, FirstWayHome));
    auto const players = engine::Json::Parse(Admin("players"));
    ASSERT_EQ(players.Size(), 2u);
    auto const idOf = [&](std::size_t i) { return std::to_string(players[i]["viewer_id"].ToInt()); };
    Admin("act", "{viewer_id: " + idOf(0) +
                     ", path: 'guild/create', parameters: {guild_name: 'Lamps', activity: 1, join_condition: 1}}");
    Admin("guild", "{viewer_id: " + idOf(1) + ", of: " + idOf(0) + "}");
    EXPECT_TRUE(Play(
        toGuild + write("Who plays") + "see I do\npause 1\ntap deckButton\nsee Choose a Deck to Post\n" +
            "pause 0.7\ntap deck1\nsee Post this deck?\npause 0.5\ntap button1\nsee A fine one\n" +
            "pause 1\ntap roomButton\nsee Rules of the Room\npause 0.7\ntap button1\nwait Room\n" + intoBattle +
            "pause 10\nkey back\ntap retireButton\nsee Give up\ntap button1\nsee Defeat\n" + "wait Room\npause 2\n",
        toGuild + "see Who plays\n" + write("I do") +
            "see shared a deck\npause 1\ntap btnDeckView\npause 3\nkey back\npause 1\n" + write("A fine one") +
            "see is waiting in a room\npause 1\ntap btnJoinRoomVisitor\nwait Room\n" + intoBattle +
            "see Your opponent has given up\nwait Room\nsee Wins: 1\npause 3\n"));
}
}  // namespace
}  // namespace quivel
