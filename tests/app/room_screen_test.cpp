// Private rooms as players see them: entered from home, a battle against the guest, and always a way home.
// QUIVEL_ROOMS=20 opens that many rooms, one after the other, and checks what they leave behind.
#include "engine/audio/audio.h"
#include "engine/render/camera.h"
#include "engine/ui/widget.h"
#include "framework/player_question.h"
#include "left_behind.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/rooms/room_rule_info.h"
#include "net/rooms/room_connect_controller.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/rooms/entry/rule_dialog.h"

namespace quivel::RoomMatch {
namespace {
using Room = RoomConnectController;
using Rule = RoomBattleRule;
// Scripts for Play, each ending with a line break so that they can be joined. ToRooms starts at
// home, MakeOne at the menu of rooms, and ChooseDeck and Leave inside a room. After Leave, MakeOne
// can follow directly.
constexpr const char *ToRooms = "tap footer2\npause 1\ntap roomMatch\npause 1.2\n",
                     *MakeOne =
                         "tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\npause 0.7\n"
                         "tap button1\nwait Room\npause 1\n",
                     *ChooseDeck =
                         "tap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this deck\n"
                         "pause 0.5\ntap button1\npause 1\n",
                     *Leave = "tap BackButton\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage\npause 1\n";

// Play acts as the player on the screen and returns an empty string if every line of the script
// succeeded. Admin acts behind the scenes on the server: it moves other players, causes faults and
// lists rooms. Most helpers here need a current room or a known viewer id, so they come after the
// first script.
struct Rooms : Played {
    using Played::Played;
    // The deeds are a JSON array as text. By default the guest just sits there. Waits until this
    // client has learnt of the opponent, not merely until the server has let the guest in.
    void GuestComes(const std::string& does = "[]") {
        Admin("guest", "{\"enter\": \"" + Room::Current()->RoomID + "\", \"does\": " + does + "}");
        EXPECT_TRUE(Until([&] { return Room::Current()->Opponent().IsValid(); }));
    }
    // Takes anyone but the given viewer; the server must know at least one other person. Unlike
    // GuestComes, it doesn't wait for the client to notice.
    void AnotherComes(int first) {
        auto const people = engine::Json::Parse(Admin("people", ""));
        auto const other =
            std::ranges::find_if(people.Items(), [&](auto& one) { return one["viewer_id"].ToInt() != first; });
        Admin("guest", R"({"viewer_id": )" + (*other)["viewer_id"].ToText() + R"(, "does": [], "enter": ")" +
                           Room::Current()->RoomID + "\"}");
    }
    // Three players without a device. The first one owns the room and is the player's friend.
    using People = std::array<std::string, 3>;
    People Friends() {
        auto const people = engine::Json::Parse(Admin("people", ""));
        auto const id = [&people](std::size_t i) { return people[i]["viewer_id"].ToText(); };
        // The friendship matters because Watch makes a room that friends may watch.
        Admin("friends", "{\"viewer_ids\": [" + std::to_string(Certification::ViewerId()) + ", " + id(0) + "]}");
        return {id(0), id(1), id(2)};
    }
    // Like a plain guest request, but for one particular player. The fields come without outer
    // braces.
    void Let(const std::string& who, const std::string& does) {
        Admin("guest", "{\"viewer_id\": " + who + ", " + does + "}");
    }
    // Makes the owner's room, and lets the player watch it.
    std::string Watch(const People& players, const std::string& rules) {
        // The owner does nothing at first, so a test can set everything up before play begins.
        Let(players[0], "\"own\": {" + rules + R"(, "can_friend_watch": 1}, "does": [])");
        // The server chooses the number, so it has to be asked for after the room is made.
        auto const number = NumberOf(players[0]);
        Let(players[1], R"("enter": ")" + number + R"(", "does": [])");
        // The number is typed digit by digit: 407 becomes "tap 4", "tap 0" and "tap 7". The player
        // must be at the menu of rooms.
        std::string lines = "tap roomWatch\npause 1\n";
        for (char const digit : number) lines += std::string("tap ") + digit + "\n";
        return Play(lines + "tap button1\nwait Room\npause 1\n");
    }
    // Gives an empty string if the player has no room.
    std::string NumberOf(const std::string& owner) {
        auto const rooms = engine::Json::Parse(Admin("rooms", ""));
        auto const own = std::ranges::find_if(rooms.Items(), [&](auto& one) { return one["owner"].ToText() == owner; });
        return own == rooms.Items().end() ? "" : (*own)["id"].ToText();
    }
    std::size_t OnServer() {  // counts only the player's own rooms, because other tests leave some behind
        auto const rooms = engine::Json::Parse(Admin("rooms", ""));
        return std::size_t(std::ranges::count_if(
            rooms.Items(), [](auto& room) { return room["owner"].ToInt() == Certification::ViewerId(); }));
    }
    // Finds the room by its number, since other rooms may be on the server too. Gives an empty
    // string if the room is no longer there.
    std::string LastSaid() {  // the last message in the player's room to the opponent and the spectators
        auto const rooms = engine::Json::Parse(Admin("rooms", ""));
        for (auto& room : rooms.Items())
            if (room["id"].ToText() == Room::Current()->RoomID)
                return room["said"][room["said"].Size() - 1]["uri"].ToText();
        return "";
    }
};
}  // namespace

TEST(RoomScreen, LeadsIntoABattleAndBack) {
    FullDevice const device;
    Rooms game(device.path);
    // Set before the program first asks the server, and taken back at the end, because other tests
    // use the same server.
    game.Admin("treasure_box", R"({"days": 1})");
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne + ChooseDeck), "");
    // The guest needs all three deeds: a deck and being ready to begin the battle, and giving up
    // to end it.
    game.GuestComes(R"(["deck", "ready", "giveUp"])");
    ASSERT_EQ(game.Play("see Guest\npause 3\ntap readyButton\nwait Battle\nsee Drag up the cards\npause 1\n"
                        "tap SubmitBtn\npause 2"),
              "");
    // Moves only the server's clock, so the guest's next deed is due without waiting.
    game.Admin("clock", R"({"seconds": 10})");
    ASSERT_EQ(game.Play("see Your opponent has given up"), "");
    auto const& told = *engine::FindObject("ResultInfoLabel");
    // Half the font size below the label's centre is the lower end of a single line; a size of 40
    // gives -20. On the screen it must lie above 0, or the text would be cut off.
    float const lowerEnd = -float(told.GetComponent<engine::Label>()->fontSize) / 2;
    EXPECT_GT(engine::Camera::ForLayer(told.layer)->WorldToScreenPoint(told.TransformPoint({0, lowerEnd, 0})).y, 0);
    ASSERT_EQ(game.Play("wait Room\nsee Wins: 1\npause 1"), "");
    // Back in the room, the choice must survive the end of the battle.
    EXPECT_TRUE(Room::Current()->Own().SelectedDeck()) << "the deck stays chosen for the next battle";
    EXPECT_EQ(game.Play("tap treasureCpButton\nsee Battles to the next grade\npause 1\nkey back\npause 1"), "");
    EXPECT_EQ(Data::TreasureBoxCp->CurrentGrade, 1) << "the battle has filled the first treasure box";
    // Leaving through the footer asks the same question as the back button, but must then open the
    // tapped screen rather than plain home.
    EXPECT_EQ(game.Play(std::string("tap footer5\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage\n") +
                        "see Supplies"),
              "")
        << "leads to the screen that the player has chosen";
    EXPECT_EQ(game.OnServer(), 0u) << "the room must be closed";
    // Looks through everything logged during the test, so errors that never reached the screen
    // count too.
    for (auto const& line : game.log) EXPECT_EQ(line.find("error"), line.npos) << line;
    game.Admin("treasure_box", R"({"days": 0})");
}

// Two players without a device play a series. The spectator leaves before the first battle is over.
TEST(RoomScreen, TellsSpectatorsWhichDeckHasWonMeanwhile) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms), "");
    auto const friends = game.Friends();
    auto const& [owner, visitor, another] = friends;
    // Rule 2 is best of three, so one win doesn't end the series, and the room goes on showing it.
    ASSERT_EQ(game.Watch(friends, R"("battle_rule": 2)"), "");
    for (auto const& one : {owner, visitor}) game.Let(one, R"("does": ["decks", "deck", "ready"])");
    // The spectator goes back to the room while both players are still in their battle.
    ASSERT_EQ(game.Play("wait Battle\ntap BattleMenuBtn\npause 1\ntap retireButton\nsee Stop watching?\npause 0.5\n"
                        "tap button1\nwait Room\nsee Ready\npause 3\n"),
              "");
    // Only now may the battle end, because the spectator has to be in the room when the result
    // arrives.
    game.Let(visitor, R"("does": ["giveUp"])");
    // Keeps the owner from getting ready for the second battle, which would change the screen
    // under test.
    game.Let(owner, R"("does": [])");
    game.Admin("clock", R"({"seconds": 10})");
    EXPECT_EQ(game.Play("see Wins: 1\nsee Won\ntap BackButton\npause 0.5\ntap button1\nwait MyPage\n"), "");
    // Nobody else closes these rooms, and they would stay on the server for the tests that follow.
    for (auto const& one : {visitor, owner}) game.Let(one, R"("leave": true)");
}

// In a tournament, the owner may leave the room of a match and return.
TEST(RoomScreen, SpectatorsHearTheOwnerReturn) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms), "");
    auto const friends = game.Friends();
    ASSERT_EQ(game.Watch(friends, R"("battle_rule": 1)"), "");
    // Counts the log lines that name the sound of someone entering. Sounds are logged from here
    // on, so the spectator's own arrival isn't counted.
    int heard = 0;
    engine::SetLogSink([&](auto, std::string_view line) { heard += line.find("room_match_in") != line.npos; });
    engine::Audio::Get().LogSounds();
    // As far as this client knows, the owner has left. The server's next answer names the owner again.
    Room::Current()->NetworkAgent->OnReceivedEvent(
        engine::Json::Parse(R"({"uri": "Watch", "roomInfo": {}, "leaveCount": [1, 0]})"));
    // The made-up message alone must not cause the sound; it has to come with the server's next
    // answer.
    EXPECT_EQ(heard, 0);
    EXPECT_TRUE(game.Until([&] { return heard > 0; }, 10));
    // The notice that the owner has left must close by itself, without a tap.
    EXPECT_TRUE(game.Until([] { return !UIManager::GetInstance()->isOpenDialog(); }, 5)) << "the notice is outdated";
    for (auto const& one : friends) game.Let(one, R"("leave": true)");
}

// The same people use two rooms in turn, so a deck remembered from the first could wrongly appear
// in the second. Later the visitor is replaced within one room, which must drop the old deck as
// well.
TEST(RoomScreen, ShowsSpectatorsOnlyDecksOfThisDraft) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms), "");
    auto const friends = game.Friends();
    auto const& [owner, visitor, another] = friends;
    auto const isDeckShown = [] { return Room::Current()->Own().SelectedDeck().has_value(); };
    const std::string Rules = R"("battle_type": 13, "deck_format": 10, "two_pick_type": 1)";
    ASSERT_EQ(game.Watch(friends, Rules), "");
    // Only the owner drafts, so no battle can begin yet.
    game.Let(owner, R"("does": ["draft"])");
    EXPECT_EQ(game.Play("see 30 of 30 cards\n"), "");
    EXPECT_TRUE(isDeckShown());
    EXPECT_EQ(game.Play("tap BackButton\npause 0.5\ntap button1\nwait MyPage\npause 1\n"), "");
    // The first room has to go, or NumberOf might find it again instead of the second one.
    for (auto const& one : friends) game.Let(one, R"("leave": true)");

    ASSERT_EQ(game.Watch(friends, Rules), "");
    // The pause leaves time for an outdated deck to appear, which the next line would catch.
    EXPECT_EQ(game.Play("see 0 of 30 cards\npause 3\n"), "");
    EXPECT_FALSE(isDeckShown()) << "the deck belongs to another room";
    for (auto const& one : {owner, visitor}) game.Let(one, R"("does": ["draft"])");
    EXPECT_EQ(game.Play("see 30 of 30 cards\n"), "");
    // Being ready is added only after the full draft has been seen; otherwise the battle could
    // hide it.
    for (auto const& one : {owner, visitor}) game.Let(one, R"("does": ["draft", "ready"])");
    EXPECT_EQ(game.Play("wait Battle\n"), "");
    // The owner must stop first, so as not to go on with the next player.
    game.Let(owner, R"("does": [])");
    game.Let(visitor, R"("leave": true)");
    // Another player takes the free seat, with nothing drafted.
    game.Let(another, R"("enter": ")" + game.NumberOf(owner) + R"(", "does": [])");
    EXPECT_EQ(game.Play("wait Room\npause 5\n"), "");
    EXPECT_FALSE(isDeckShown()) << "the deck belonged to the visitor who has left";
    // The visitor has left already.
    for (auto const& one : {owner, another}) game.Let(one, R"("leave": true)");
}

// Each request fails once, and the player can continue or leave. Finally, the server stops for good.
TEST(RoomScreen, AlwaysLeadsHome) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms), "");
    // Without "times", a fault strikes a single request. For example, set_deck with "cut" breaks
    // one connection, and the retry goes through.
    auto const fails = [&](const char* request, const char* fault) {
        game.Admin("faults", std::string("{\"match\": \"") + request + "\", \"kind\": \"" + fault + "\"}");
    };
    // Losing every such message, not just one, is needed here, because repeated sending would
    // otherwise get through.
    game.Admin("faults", R"({"match": "line/in/RoomCreate", "kind": "lose", "times": "always"})");
    ASSERT_EQ(game.Play("tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\npause 0.7\ntap button1\n"
                        "see The room does not answer\npause 0.5\ntap button1\npause 1\nkey back\npause 1\n"),
              "");
    game.Admin("calm", "{}");
    // A room that the player never got into must not stay open on the server.
    EXPECT_EQ(game.OnServer(), 0u);
    fails("open_room/create_room", "cut");
    // Here button1 tries again, and the same request then leads into the room.
    ASSERT_EQ(game.Play("tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\npause 0.7\ntap button1\n"
                        "see Connection Error\npause 0.5\ntap button1\nwait Room\npause 1"),
              "");
    fails("open_room_battle/set_deck", "cut");
    ASSERT_EQ(game.Play(std::string(ChooseDeck) + "see Connection Error\npause 0.5\ntap button1\npause 1"), "");
    // The repeated request must leave the deck chosen, as if nothing had failed.
    EXPECT_TRUE(Room::Current()->Own().SelectedDeck());
    // The server doesn't receive the message that the player leaves. At the same moment, a dialog about a failed
    // download appears.
    game.Admin("faults", R"({"match": "line/in/Release", "kind": "lose", "times": "always"})");
    ASSERT_EQ(game.Play("tap BackButton\nsee Close this room?\npause 0.5\ntap button1\npause 0.5\n"), "");
    // This dialog comes on top while the client is still waiting to leave. Neither may swallow the
    // other.
    AskPlayer({"Storm at Sea", "", "Retry", "Title"});
    // The first tap answers the dialog about the download; only then is the one about the room
    // expected.
    ASSERT_EQ(game.Play("pause 8\ntap button1\nsee The room does not answer\npause 0.5\n"), "");
    // The line works again before the retry. The next fault then hits the later step, the request
    // that closes the room.
    game.Admin("calm", "{}");
    fails("open_room/close_room", "cut");
    ASSERT_EQ(game.Play("tap button1\nsee Connection Error\npause 0.5\ntap button1\nwait MyPage\npause 1"), "");
    // The request for the decks fails on the way in, after the room has been made.
    fails("open_room/deck_list", "cut");
    ASSERT_EQ(game.Play("tap roomCreate\npause 0.5\ntap roomNormal\nsee Rules of the Room\npause 0.7\ntap button1\n"
                        "see Connection Error\npause 0.5\ntap button1\nwait Room\npause 1"),
              "");
    game.GuestComes();
    game.Admin("guest", R"({"leave": true})");
    EXPECT_EQ(game.Play("see The other player has left the room\npause 0.5\ntap button1\npause 0.5\n"), "");
    // Now every request about rooms fails, so trying again is useless. button2 must still lead
    // out, to the title screen.
    game.Admin("faults", R"({"match": "open_room", "kind": "status", "status": 500, "times": "always"})");
    EXPECT_EQ(game.Play("tap BackButton\nsee Close this room?\npause 0.5\ntap button1\nsee Connection Error\n"
                        "pause 0.5\ntap button2\nwait Title"),
              "");
    // The faults would otherwise last into the next tests.
    game.Admin("calm", "{}");
}

// The visitor's connection was gone for long. The visitor returns just as the owner's client removes them.
TEST(RoomScreen, AVisitorWhoReturnsInTimeStays) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne), "");
    game.GuestComes();
    auto const& room = *Room::Current();
    // Prepares the answer to the client's request to remove the visitor. It stands for a visitor
    // who is back by then.
    game.Admin("result", R"({"match": "force_kick_room", "code": 1, "data": {"room_result": 0}})");
    // Declares the opponent lost at once, instead of waiting for a real timeout.
    room.NetworkAgent->OpponentNetworkStatus.ToTimeOut();
    EXPECT_TRUE(room.IsOpponentTimeout);
    // The flag goes back only after the server's answer, so this waits for the whole exchange.
    EXPECT_TRUE(game.Until([&] { return !room.IsOpponentTimeout; }));
    // The screen and the data keep the opponent separately, and both must still have them.
    EXPECT_TRUE(room.Screen->IsExistOppo() && room.Opponent().IsValid());
    ASSERT_EQ(game.Play("pause 1"), "");
    // No answer is prepared this time, so the server really removes the visitor.
    room.NetworkAgent->OpponentNetworkStatus.ToTimeOut();
    EXPECT_EQ(game.Play("see The other player has left the room"), "") << "the second time, the visitor stays away";
}

// The owner's connection was gone for long. The owner returns just as the visitor's client asks the server to close
// the room.
TEST(RoomScreen, AnOwnerWhoReturnsInTimeKeepsTheVisitor) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // The answer names the new room, which the player then enters without going through the menu.
    auto const made = engine::Json::Parse(game.Admin("guest", R"({"own": {"battle_rule": 1}, "does": []})"));
    JoinRoom({.PositionModeType = PositionMode::VISITOR, .RoomId = made["room"].ToText()});
    ASSERT_EQ(game.Play("wait Room\npause 1"), "");
    auto const& room = *Room::Current();
    room.NetworkAgent->OpponentNetworkStatus.ToTimeOut();
    EXPECT_TRUE(room.IsOpponentTimeout);
    // The server still has the owner, so the client must take back its own verdict.
    EXPECT_TRUE(game.Until([&] { return !room.IsOpponentTimeout; }));
    // Gives a late closing of the room time to show.
    ASSERT_EQ(game.Play("pause 3"), "");
    // Leaving would have taken down the connection and the screen, so these are checked before the
    // opponent.
    EXPECT_TRUE(room.NetworkAgent && room.Screen && room.Screen->IsExistOppo());
}

// The seat is free again before the owner's client has learnt that its visitor is removed. The same visitor may take
// it, or another player.
TEST(RoomScreen, ARemovedVisitorsSeatCanBeTaken) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne), "");
    game.GuestComes();
    auto const& room = *Room::Current();
    // Copied now, because the opponent changes below.
    int const first = room.Opponent().ViewerId;
    // The order matters: the first visitor returns in the first round, and is replaced in the
    // second.
    for (bool const isHimself : {true, false}) {
        // The same visitor has the same viewer id, so only a new Target shows that someone has
        // entered anew.
        auto const before = room.OppoCtrl->Target;
        // The client learns of the removal 10 seconds late, and the seat is taken in between.
        game.Admin("faults", R"({"match": "open_room/kick_room", "kind": "slow", "seconds": 10})");
        ASSERT_EQ(game.Play("tap kickButton\npause 0.7\ntap button1\npause 2"), "");
        isHimself ? game.GuestComes() : game.AnotherComes(first);
        // GuestComes may return at once, because the old opponent still counts as valid. This
        // waits for the actual arrival.
        ASSERT_TRUE(game.Until([&] { return room.OppoCtrl->Target != before; }));
        // Longer than the 10 seconds of the fault, so the late answer has come and must not remove
        // the new visitor.
        ASSERT_EQ(game.Play("pause 12"), "");
        EXPECT_TRUE(room.Opponent().IsValid() && room.Screen->IsExistOppo());
        EXPECT_EQ(room.Opponent().ViewerId == first, isHimself);
    }
}

// The owner is returning to the room after a restart, and still remembers the previous visitor.
TEST(RoomScreen, AVisitorMayEnterBeforeTheOwnerReturns) {
    FullDevice const device;
    // Kept outside the block, because the program that knows the visitor ends with it.
    int first = 0;
    {
        Rooms game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne), "");
        game.GuestComes();
        first = Room::Current()->Opponent().ViewerId;
    }
    // The second program uses the same device folder, and so finds what the first one stored about
    // the room.
    Rooms game(device.path);
    // Holds back the message of the return for 6 seconds. The script below pauses only 2, so the
    // visitors change while the owner is on the way.
    game.Admin("faults", R"({"match": "line/in/Reenter", "kind": "delay", "seconds": 6})");
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee You were in a room\npause 0.5\ntap button1\npause 2"), "");
    game.Admin("guest", R"({"viewer_id": )" + std::to_string(first) + R"(, "leave": true})");
    game.AnotherComes(first);
    ASSERT_EQ(game.Play("wait Room\npause 3"), "");
    auto const& room = *Room::Current();
    // The remembered visitor must give way to the one who is there now.
    EXPECT_TRUE(room.Opponent().IsValid() && room.Opponent().ViewerId != first && room.Screen->IsExistOppo());
}

// The deck was deleted on another device. Others must also no longer see that the player is choosing, because the
// program was killed meanwhile.
TEST(RoomScreen, ADeletedDeckIsNotChosenAfterARestart) {
    FullDevice const device;
    {
        Rooms game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms + MakeOne + ChooseDeck), "");
        ASSERT_TRUE(Room::Current()->Own().SelectedDeck());
        // The list of decks stays open when the program ends, so the others last heard DeckSelect.
        ASSERT_EQ(game.Play("tap deckButton\nsee Deck for This Room\npause 1\n"), "");
        EXPECT_EQ(game.LastSaid(), "DeckSelect");
    }
    Rooms game(device.path);
    ASSERT_EQ(game.Play("wait Title\n"), "");
    // The number of the chosen deck comes from the stored preferences, which outlive the program.
    int const number = Prefs::GetValue(Prefs::LAST_BATTLE_DECK_ID);
    // Sends a request in the player's name, as another device would. It happens at the title
    // screen, before the client loads the decks.
    game.Admin("act", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                          R"(, "path": "deck/delete_deck_list", "parameters": {"deck_format": 1, "deck_no_list": [)" +
                          std::to_string(number) + "]}}");
    ASSERT_EQ(game.Play("tap BtnTouchStart\nsee You were in a room\npause 0.5\ntap button1\nwait Room\npause 3"), "");
    EXPECT_FALSE(Room::Current()->Own().SelectedDeck());
    // The return must not reopen the choice of decks or complain about the missing one.
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
    // This message replaces DeckSelect for the others, even though no deck is chosen.
    EXPECT_EQ(game.LastSaid(), "DeckConfirm");
}

// As after the device has slept for so long that it never received the message.
TEST(RoomScreen, GettingReadyInAClosedRoomLeadsOut) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Each round ends at home, where the next one starts.
    for (bool const isOwner : {true, false}) {
        auto const made = engine::Json::Parse(game.Admin("guest", R"({"own": {"battle_rule": 1}, "does": []})"));
        // To own a room, the player needs the guest free again. The room made above is then of no
        // use, and its number isn't passed.
        if (isOwner) game.Admin("guest", R"({"leave": true})");
        JoinRoom({.PositionModeType = isOwner ? PositionMode::OWNER : PositionMode::VISITOR,
                  .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::OpenRoom,
                                              .DeckFormat = Format::Rotation,
                                              .Rule = Rule::Bo1},
                  .RoomId = isOwner ? "" : made["room"].ToText()});
        ASSERT_EQ(game.Play("wait Room\npause 1\n" + std::string(ChooseDeck)), "");
        // The owner can't get ready alone. As visitor, the player already has the guest as
        // opponent.
        if (isOwner) game.GuestComes();
        // The player leaves by a request that this client knows nothing of, so it still shows the
        // room.
        game.Admin("act", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                              R"(, "path": "open_room/leave_room"})");
        // The tap on readyButton is what reveals the loss, and the dialog must lead home rather
        // than back into the room.
        EXPECT_EQ(game.Play("pause 1\ntap readyButton\nsee This room has been closed\npause 0.5\ntap button1\n"
                            "wait MyPage\npause 1"),
                  "")
            << (isOwner ? "the player's room" : "the guest's room");
    }
}

TEST(RoomScreen, LeavesNothingBehind) {
    FullDevice const device;
    Rooms game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToRooms), "");
    std::pair<std::size_t, std::size_t> first;
    // Four rooms by default. At least three are needed to compare a later room with the second.
    int const rooms = std::getenv("QUIVEL_ROOMS") ? std::atoi(std::getenv("QUIVEL_ROOMS")) : 4;
    for (int i = 0; i < rooms; ++i) {
        ASSERT_EQ(game.Play(std::string(MakeOne) + ChooseDeck), "");
        game.GuestComes();
        // Stamps 0 to 5 come in turn, a hundred in all, so that anything kept per stamp would show
        // in the count. The last one is 99 % 6 = 3.
        for (int stamp = 0; stamp < 100; ++stamp)
            game.Admin("guest",
                       "{\"say\": \"ChatStamp\", \"with\": {\"stamp\": \"" + std::to_string(stamp % 6) + "\"}}");
        ASSERT_EQ(game.Play(std::string("see Rematch!\npause 1\n") + Leave + "pause 1"), "");
        // Measured after the second room, because the first one also loads things that rightly
        // stay for later.
        if (i == 1) first = ObjectsAndFiles();
    }
    // An exact match: even one object or open file more per room fails.
    EXPECT_EQ(ObjectsAndFiles(), first);
}

TEST(RoomRules, UnavailableRulesAreNotRestored) {
    using enum Format;
    // The format and rule that were stored, what is under maintenance, and what the dialog should
    // offer instead.
    struct Case {
        Format format;
        Rule rule;
        std::vector<int> maintenance;
        Format then;
        Rule thenRule;
    };
    Data::RoomRule.Set({});
    // Hof isn't among the usual formats, so without this line the cases with Hof would test
    // nothing but its absence.
    Data::RoomRule->NormalRuleFormatList.push_back(Hof);
    // Formats that aren't offered fall back to Rotation, and Rotation under maintenance falls back
    // to Unlimited. Hof keeps its format but not Bo3, which becomes Bo1.
    for (auto const& [format, rule, maintenance, then, thenRule] :
         {Case{Unlimited, Rule::Bo1, {}, Unlimited, Rule::Bo1}, Case{PreRotation, Rule::Bo1, {}, Rotation, Rule::Bo1},
          Case{Crossover, Rule::Bo1, {}, Rotation, Rule::Bo1}, Case{Hof, Rule::Bo3, {}, Hof, Rule::Bo1},
          Case{Hof, Rule::Bo1, {NetworkDefine::ROOM_FORMAT_HOF}, Rotation, Rule::Bo1},
          Case{Rotation, Rule::Bo1, {NetworkDefine::ROOM_ROTATION}, Unlimited, Rule::Bo1}}) {
        // Replaces the list of the previous case, so an empty one ends all maintenance.
        Data::ParseMaintenance(engine::Json(maintenance));
        RoomRuleSetting setting;
        setting.BattleParameterInstance.DeckFormat = format;
        setting.BattleParameterInstance.Rule = rule;
        // Changes the setting in place.
        RoomRuleSelect::CheckDefaultSetting(setting);
        EXPECT_EQ(setting.BattleParameterInstance.DeckFormat, then) << int(format);
        EXPECT_EQ(setting.BattleParameterInstance.Rule, thenRule) << int(format);
    }
    // Both are global, and later tests in the same process must find them as they were at the
    // start.
    Data::ParseMaintenance(engine::Json::Parse("[]"));
    Data::RoomRule.Set({});
}
}  // namespace quivel::RoomMatch
