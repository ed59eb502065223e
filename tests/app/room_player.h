// RoomPlayer acts at random in private rooms, and finally wants a battle. RoomDevice has the device and the server,
// which tests stop and restart meanwhile.
#pragma once
#include <netinet/in.h>
#include <sys/socket.h>

#include <random>

#include "game/decks/convention_decks.h"
#include "game/player/data_mgr.h"
#include "left_behind.h"
#include "screens/rooms/entry/room_menu.h"
#include "seeds.h"
#include "way_home.h"

namespace quivel::RoomMatch {
using engine::Json;
using Room = RoomConnectController;

inline int PortOf(const std::string& address) { return std::stoi(address.substr(address.rfind(':') + 1)); }

// Moves the server's clock and waits for the response. That keeps the game's time and the server's time in step, even
// on a busy machine.
inline void MoveTheServersClock(const std::string& address, double seconds) {
    // std::to_string writes six decimals: a step of 20 / 60.0 becomes {"seconds": 0.333333}, and
    // Content-Length is then 21.
    std::string const body = "{\"seconds\": " + std::to_string(seconds) + "}";
    std::string const request =
        "POST /admin/clock HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\nContent-Length: " +
        std::to_string(body.size()) + "\r\n\r\n" + body;
    // A plain blocking socket is enough here, because the caller has to wait for the answer
    // anyway.
    int const line = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    // Only the port comes from the address. The connection always goes to the loopback interface,
    // with port and address in network byte order.
    sockaddr_in to{
        .sin_family = AF_INET, .sin_port = htons(std::uint16_t(PortOf(address))), .sin_addr = {htonl(INADDR_LOOPBACK)}};
    char answer[512];
    // Because of "Connection: close", read returns 0 once the server has answered and closed the
    // connection. Reading to that point is what makes this function wait; the answer itself is
    // dropped.
    if (connect(line, reinterpret_cast<sockaddr*>(&to), sizeof to) == 0 &&
        write(line, request.data(), request.size()) > 0)
        while (read(line, answer, sizeof answer) > 0) {}
    close(line);
}

// One row of the table below. The numbers are cast to the enums in RoomPlayer::Enter and also sent
// to the server as they are, so they must fit both.
struct RoomKindPlayed {
    const char* name;
    int battleType, format, draft, rule;  // ServerBattleType, Format, TwoPickFormat, RoomBattleRule
    bool isOpen = false, isEvent = false;
};
// Rows rely on the order of the fields. "open decks" ends with one true for isOpen, while "event"
// needs false, true to reach isEvent. The rows with battle type 13 are drafts, and they alone have
// a draft number other than 0.
inline constexpr RoomKindPlayed kinds[] = {
    {"one game", 6, 1, 0, 1},     {"open decks", 6, 1, 0, 1, true}, {"best of three", 6, 1, 0, 2},
    {"best of five", 6, 1, 0, 3}, {"three with bans", 6, 1, 0, 4},  {"five with bans", 6, 1, 0, 5},
    {"draft", 13, 10, 1, 1},      {"drafted series", 13, 10, 1, 2}, {"backdraft", 13, 10, 2, 1},
    {"cube", 13, 10, 3, 1},       {"chaos", 13, 10, 4, 1},          {"event", 6, 1, 0, 1, false, true}};

// A test calls Enter to get into a room, Fight until a battle begins, and ComeBack to end it;
// GoBack takes the place of these after a restart. All of them let time pass through Run, which
// may throw End from the middle of any of them, so callers must be ready to catch it. Ask and
// Guest steer the server's side.
struct RoomPlayer : WayHome {
    RoomPlayer(const fs::path& device, const std::string& server) : WayHome(device, server) { ownServer = server; }
    // Starts from the default seed, so the choices are the same each time unless a test seeds it.
    std::mt19937 random;
    bool isSeen = AreSeedsGiven();
    // Counts the calls of Want that found no dialog to answer. It decides which deck is tried and
    // which buttons come first.
    int taps = 0;
    enum class End { Program, Server };  // thrown when the program or the server is due to end
    // Times on this program's own clock. 1e9 means that no end is planned.
    double endsAt = 1e9, serverEndsAt = 1e9;
    // Every note so far, printed when an expectation in Fight fails.
    std::string story;

    // Gives 0 to count - 1. The count must be above 0, because the remainder of a division by 0 is
    // undefined.
    int Pick(int count) { return int(random() % unsigned(count)); }
    void Note(const std::string& text) override {
        auto const line = std::to_string(world.clock().unscaledTime) + ": " + text + "\n";
        story += line;
        // Flushed at once, so that the last note is visible even if the program crashes right
        // after it.
        if (isSeen) std::printf("%s", line.c_str()), std::fflush(stdout);
    }
    // Time passes in whole steps of 20 frames, a third of a second each, so Run(1.2) takes four
    // steps, or about 1.33 seconds.
    void Run(double seconds) {
        constexpr int atOnce = 20;  // frames per step of the server's clock
        double const end = world.clock().unscaledTime + seconds;
        while (world.clock().unscaledTime < end) {
            // Frames run faster than real time. While none of these screens is up, each frame
            // sleeps 5 ms instead of 0.2 ms, which gives loading in the background more real time
            // per second of the game.
            bool const isLoading = !IsScreenUp("Room") && !IsScreenUp("Battle") && !IsHome();
            for (int i = 0; i < atOnce; ++i) {
                world.Step(1 / 60.0f);
                std::this_thread::sleep_for(std::chrono::microseconds(isLoading ? 5000 : 200));
            }
            // Must follow the frames with the same amount of time: 20 frames of 1/60 s here, 20 /
            // 60.0 s there.
            MoveTheServersClock(ownServer, atOnce / 60.0);
            // The time is reset before the throw, so each end happens once. The server's clock has
            // already moved, so both clocks agree when the exception leaves.
            if (world.clock().unscaledTime > endsAt) endsAt = 1e9, throw End::Program;
            if (world.clock().unscaledTime > serverEndsAt) serverEndsAt = 1e9, throw End::Server;
        }
    }
    // An answer that isn't valid JSON gives an empty Json instead of an exception, so callers
    // check for content.
    Json Ask(const std::string& path, const std::string& body = "") {
        auto const answer = Json::TryParse(Admin(path, body));
        return answer ? *answer : Json();
    }
    // Takes the fields without the outer braces, for example "leave": true.
    void Guest(const std::string& does) {
        Note("guest: " + does);
        Ask("guest", "{" + does + "}");
    }
    // Makes the connections of rooms unreliable.
    void Weather() {
        // Each fault is completed to an object such as {"match": "line/", "times": "always",
        // "kind": "lose", "chance": 0.08}. All four apply side by side.
        for (auto const* const fault :
             {R"("kind": "lose", "chance": 0.08)", R"("kind": "delay", "seconds": 2, "chance": 0.15)",
              R"("kind": "double", "chance": 0.03)", R"("kind": "cut", "chance": 0.01)"})
            Ask("faults", std::string(R"({"match": "line/", "times": "always", )") + fault + "}");
        // Requests about rooms don't go over the line, so they get a fault of their own.
        Ask("faults", R"({"match": "open_room", "kind": "cut", "chance": 0.05, "times": "always"})");
    }

    // ---- the way to a battle
    bool TapFirst(const std::vector<Place>& places, std::initializer_list<const char*> names) {
        // The order of the names is the order of preference, wherever the buttons are on the
        // screen.
        for (auto const* const name : names) {
            // The texts are noted before the tap, because the tap may close the dialog that shows
            // them.
            if (std::string_view(name) == "button1" && std::ranges::count(places, name, &Place::name)) NoteTexts();
            if (TapOneOf(places, name)) return true;
        }
        return false;
    }
    void NoteTexts() {
        // Labels that are mostly transparent, or have at most 12 bytes of text, would only clutter
        // the story.
        for (auto* label : engine::FindComponents<engine::Label>())
            if (label->FinalAlpha() > 0.5f && label->text.size() > 12) Note("    \"" + label->text + '"');
    }
    static bool Sees(std::initializer_list<const char*> keys) {
        // Compares with the text in the current language. A key without a text is skipped, since
        // it would match any empty label.
        for (auto const* const key : keys) {
            auto const text = SystemText::Current().Get(key);
            for (auto* label : engine::FindComponents<engine::Label>())
                if (!text.empty() && label->FinalAlpha() > 0.5f && label->text == text) return true;
        }
        return false;
    }
    // Takes the next step towards a battle: answers a dialog, chooses a deck, drafts, or gets ready.
    void Want() {
        // The order of the steps matters: a dialog covers the rest, so it is answered first, and
        // the deck button comes after everything that moves an open choice forward.
        auto const places = Touchable();
        // While one of these texts is shown, button2 is preferred. button1 remains the second
        // choice if there is no button2.
        bool const isLeaving =
            Sees({"RoomBattle_0034", "RoomBattle_0036", "RoomBattle_0044", "RoomBattle_0055", "RoomBattle_0092"});
        if (TapFirst(places, {isLeaving ? "button2" : "button1", "button1"})) return;
        // taps goes round the eight decks: 0 gives deck1, 7 gives deck8, and 8 gives deck1 again.
        auto const deck = "deck" + std::to_string(1 + taps++ % 8), leader = "leader" + std::to_string(1 + Pick(3));
        auto const& room = Room::Current();
        // Only every other call confirms, so the calls between them can change the choice first.
        if (taps % 2 && TapFirst(places, {"decideButton"})) return;
        if (TapFirst(places, {deck.c_str(), leader.c_str(), "leftPick", "rightPick", "stepButton", "readyButton"}))
            return;
        // With a deck already chosen, tapping this again would only reopen the choice. There may
        // also be no room at all.
        if (room && !room->Own().SelectedDeck() && TapFirst(places, {"deckButton"})) return;
        if (TapFirst(places, {"showDeckButton"})) return;
        // Reached when nothing above could be tapped. Every tenth time, it closes whatever may be
        // in the way.
        if (taps % 10 == 0) TapFirst(places, {"CloseButton", "closeButton", "viewBack"});
    }
    // Taps anything at random. Buttons that leave the room are mostly left out.
    void DoAnything() {
        auto places = Touchable();
        // Pick(60) is 0 once in 60 calls, and only then do the buttons that lead out stay in the
        // list.
        if (Pick(60))
            std::erase_if(places,
                          [](auto& place) { return place.name.starts_with("footer") || place.name == "BackButton"; });
        // Pick must not get a count of 0.
        if (places.empty()) return;
        auto const& place = places[std::size_t(Pick(int(places.size())))];
        Note("tap " + place.name);
        Tap(place.at);
        // Once in eight times, the same spot is tapped again without looking up what is there now.
        if (!Pick(8)) Tap(place.at);
    }
    // The choice ignores the state of the room, so messages also come when they don't fit. Numbers
    // 11 to 13 reach the default, which makes the guest cooperate again after being silent or
    // idle.
    void GuestDoesAnything() {
        switch (Pick(14)) {
            case 0:
                return Guest(R"("leave": true)");
            case 1:
                return Guest(R"("kick": true)");
            case 2:
                return Guest(R"("silent": true)");
            case 3:
                return Guest(R"("silent": false)");
            case 4:
                return Guest(R"("does": ["decks", "deck", "draft"])");
            case 5:
                return Guest(R"("does": [])");
            case 6:
                return Guest(R"("say": "ChatStamp", "with": {"stamp": "3"})");
            case 7:
                return Guest(R"("say": "SetupCancel")");
            case 8:
                return Guest(R"("say": "DeckBan")");
            case 9:
                return Guest(R"("say": "Rematch")");
            case 10:
                return Guest(R"("say": "TurnSelect", "with": {"turnSelect": 2})");
            default:
                return Guest(ALL);
        }
    }
    // Also ends the guest's silence, so sending this is enough to undo any earlier whim.
    static constexpr const char* ALL =
        R"("silent": false, "does": ["rematch", "decks", "ban", "draft", "deck", "ready", "giveUp"])";

    bool IsIn(const char* screen) { return IsScreenUp(screen); }
    // As owner, the player makes the room. Otherwise the guest makes it and the player enters by
    // its number. Returns whether the room's screen is up at the end.
    bool Enter(const RoomKindPlayed& kind, bool isOwner) {
        std::string number;
        if (kind.isOpen) Ask("room", R"({"is_deck_confirmable": 1})");
        auto const field = [](const char* name, int value) {
            return std::string("\"") + name + "\": " + std::to_string(value);
        };
        auto const event = kind.isEvent ? std::make_shared<const ConventionInfo>(std::string("1")) : nullptr;
        if (!isOwner) {
            // For "draft" this gives "battle_type": 13, "deck_format": 10, "two_pick_type": 1,
            // "battle_rule": 1. An event is named by its id alone, the same "1" as in the
            // ConventionInfo above.
            auto const rules =
                kind.isEvent ? std::string(R"("event": "1")")
                             : field("battle_type", kind.battleType) + ", " + field("deck_format", kind.format) + ", " +
                                   field("two_pick_type", kind.draft) + ", " + field("battle_rule", kind.rule);
            Guest("\"own\": {" + rules + "}");
            // The first room in the list is taken as the guest's. An empty list means that the
            // guest could not make one.
            auto const rooms = Ask("rooms");
            if (!rooms.Size()) return false;
            number = rooms[0]["id"].ToText();
        }
        auto const format = kind.battleType == 13 ? Format::TwoPick : Format::Rotation;
        // Under unreliable connections an attempt may fail anywhere, so each of the four starts
        // again from home.
        for (int tries = 0; tries < 4 && !IsIn("Room"); ++tries) {
            if (!GoHome(120)) return false;
            // A visitor passes no formats, only the room's number. For an owner the number is
            // still empty.
            JoinRoom(
                {.PositionModeType = isOwner ? PositionMode::OWNER : PositionMode::VISITOR,
                 .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType(kind.battleType),
                                             .DeckFormat = isOwner ? format : Format::None,
                                             .TwoPickFormat = isOwner ? TwoPickFormat(kind.draft) : TwoPickFormat::None,
                                             .Rule = RoomBattleRule(kind.rule)},
                 .RoomId = number,
                 .ConventionInfo = event});
            for (int i = 0; i < 60 && !IsIn("Room"); ++i) {
                Run(1);
                // Home is still up when the attempt begins, so being there counts as a failure
                // only after 32 seconds.
                if (i > 30 && IsHome()) break;
                // Answers dialogs on the way, every third second: at i = 2, 5, 8 and so on.
                if (!Touchable().empty() && i % 3 == 2 && !IsIn("Room")) TapFirst(Touchable(), {"button1"});
            }
            Note(IsIn("Room")
                     ? "in the room"
                     : "not in: " + std::to_string(Room::Current() ? Room::Current()->ConnectRoomResultType : 99));
        }
        return IsIn("Room");
    }
    // If the player's room has no visitor, the guest enters it again.
    void ComeBackGuest(bool isOwner) {
        auto const& room = Room::Current();
        if (!isOwner || !room) return;
        auto const rooms = Ask("rooms");
        // A visitor of 0 means that the seat is free.
        if (rooms.Size() && !rooms[0]["visitor"].ToInt()) Guest("\"enter\": \"" + room->RoomID + "\"");
    }
    // Returns true if a battle has begun.
    bool Fight(bool isOwner, double seconds) {
        // The limit is in game time. Home or the title screen ends the wait early, because the
        // room is lost then.
        double const end = world.clock().unscaledTime + seconds;
        for (int i = 0; world.clock().unscaledTime < end; ++i) {
            if (IsIn("Battle")) {
                auto const& cards = GameMgr::GetIns()->GetDataMgr().Now().Player.Deck;
                // A battle must not begin with an incomplete deck.
                EXPECT_GE(cards.size(), 30u) << story;
                return true;
            }
            if (IsHome() || IsIn("Title")) return false;
            // From the first pass on, and again every 15 passes or about 20 seconds, the guest is
            // brought back and made willing, whatever it was told before.
            if (i % 15 == 0) ComeBackGuest(isOwner), Guest(ALL);
            Want();
            Run(1.2);
        }
        return false;
    }
    // Called after a restart. Returns true if the player is back in the room or in its battle.
    bool GoBack() {
        // Home ends the loop as well, but counts as not being back.
        for (int i = 0; i < 80 && !IsIn("Room") && !IsIn("Battle") && !IsHome(); ++i) {
            TapFirst(Touchable(), {"BtnTouchStart", "button1", "touchArea"});
            Run(1.2);
        }
        return IsIn("Room") || IsIn("Battle");
    }
    // Ends the battle, by the player or by the guest. Returns true if the player is back in the room.
    bool ComeBack(double seconds) {
        double const end = world.clock().unscaledTime + seconds;
        // Decided once per battle. If it is 0, the player never presses Escape and mostly waits
        // for the guest to give up.
        bool const isMine = Pick(2);
        while (world.clock().unscaledTime < end && !IsIn("Room") && !IsHome() && !IsIn("Title")) {
            auto const places = Touchable();
            // Escape is pressed only when none of these buttons could be tapped.
            if (!TapFirst(places, {"button1", "SubmitBtn", "retireButton", "HomeBtn", "closeButton"}) && isMine &&
                IsIn("Battle"))
                engine::Input::Get().Press(engine::Key::Escape);
            Run(1.5);
        }
        return IsIn("Room");
    }
};

// A device, a server, and the program, which can be restarted.
struct RoomDevice {
    FullDevice const device;
    Folder const kept;  // where the server stores its data
    std::unique_ptr<SampleServer> server;
    std::unique_ptr<RoomPlayer> game;

    // Port 0 lets the system choose a free one, which the server's address then tells. Returns
    // false if the server doesn't start or home isn't reached in 600 seconds.
    bool Begin() {
        StartServer(0);
        if (!server) return false;
        game = std::make_unique<RoomPlayer>(device.path, server->Address());
        return game->GoHome(600);
    }
    // The old server must be gone before the new one starts, because both use the same folder and
    // perhaps the same port. To keep the address that the program knows, pass the old port, read
    // before this call.
    void StartServer(int port) {
        server = nullptr;
        server = SampleServer::Start(SOURCE_DIR "/server/main.mjs", SOURCE_DIR "/build/content", kept.path, port);
    }
    // The old program is destroyed before the new one opens the same device folder. The random
    // numbers continue instead of starting over, and so does the story. Planned ends are not
    // carried over, since the new program has its own clock.
    void StartProgramAgain() {
        auto const random = game->random;
        auto const story = game->story;
        game = nullptr;
        game = std::make_unique<RoomPlayer>(device.path, server->Address());
        game->random = random;
        game->story = story + "the program begins anew\n";
    }
};
}  // namespace quivel::RoomMatch
