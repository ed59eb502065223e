// A private room without its screen: its session, and the sample server's guest.
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/gathering/gathering_info.h"
#include "net/requests/rooms/draft_tasks.h"
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
namespace {
// Signs in, opens a draft room of the player's own and waits until the guest is in it. The
// constructor uses EXPECT, because gtest's ASSERT can't return from a constructor. A test
// therefore goes on even if the room could not be opened.
struct RoomWithGuest : Played {
    explicit RoomWithGuest(const fs::path& device) : Played(device) {
        EXPECT_EQ(Play(FirstWayHome), "");
        room = RoomConnectController::Begin(
            {.BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::RoomTwoPick,
                                         .DeckFormat = Format::TwoPick,
                                         .TwoPickFormat = TwoPickFormat::Chaos,
                                         .Rule = RoomBattleRule::Bo1}});
        auto const connecting = UIManager::GetInstance()->StartRoutine(room->StartConnect());
        EXPECT_TRUE(Until([&] { return connecting.IsDone(); }));
        EXPECT_TRUE(room->IsIn()) << room->ConnectRoomResultType;
        // Receiving begins before the guest is sent in, as the wait below depends on the news of
        // its arrival.
        room->OppoCtrl->StartReceive();
        Admin("guest", "{\"enter\": \"" + room->RoomID + "\"}");
        EXPECT_TRUE(Until([&] { return room->Opponent().IsValid(); }));
    }
    // Shared with the controller's other users. It keeps the room alive as long as the test's game
    // exists.
    std::shared_ptr<RoomConnectController> room;
};
}  // namespace

TEST(Room, NonsenseFromOthersChangesNothing) {
    FullDevice const device;
    RoomWithGuest game(device.path);
    auto const& room = *game.room;
    // Messages with values out of range or without their fields, such as a draft of 31 cards where
    // 30 are possible, and one that doesn't fit the situation.
    for (auto const* nonsense :
         {R"({"uri": "DeckBan", "banDeckIdxList": [7]})", R"({"uri": "DeckBan"})",
          R"({"uri": "ChatStamp", "chatStamp": {"stamp": 99}})", R"({"uri": "SelectCardSet", "deckNumber": 31})",
          R"({"uri": "DeckEntry", "deckList": [{"classId": 12}]})", R"({"uri": "RecoveryRoom"})"}) {
        auto const before = game.log.size();
        room.NetworkAgent->OnReceivedEvent(engine::Json::Parse(nonsense));
        // Exactly one more line in the log: the message is reported, and reported once.
        EXPECT_EQ(game.log.size(), before + 1) << nonsense;
    }
    // The 31 from SelectCardSet would show up here as a number above 30.
    EXPECT_FALSE(room.Own().BanDeck || room.Opponent().DeckList || room.Opponent().DeckCreateNumber > 30);
    EXPECT_EQ(room.Opponent().LastEmoteId, Player::EMOTE_NONE_ID);
}

TEST(Room, MayCloseWhileAVisitorEnters) {
    FullDevice const device;
    RoomWithGuest game(device.path);
    auto& room = *game.room;
    room.OppoCtrl->OnConnectSuccess(*room.NetworkAgent);
    for (auto const* end : {R"({"uri": "Release"})", R"({"uri": "ForceRelease"})", R"({"uri": "Kick"})"}) {
        // Reset before each message. Otherwise the result of the one before would let the next
        // pass without any effect.
        room.ConnectRoomResultType = RoomConnectController::IDLE;
        room.NetworkAgent->OnReceivedEvent(engine::Json::Parse(end));
        EXPECT_EQ(room.ConnectRoomResultType, RoomConnectController::REMOVED_MEANWHILE) << end;
    }
}

// The visitor's device slept while the server restarted, so nothing could tell it before.
TEST(Room, OfAMatchReportsItsEndOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const gathering = std::make_shared<GatheringInfo>();
    gathering->Rule.Type = GatheringRule::eType::TOURNAMENT;
    auto const room = RoomConnectController::Begin(
        {.PositionModeType = PositionMode::VISITOR, .RoomId = "12345", .Gathering = gathering});
    // Counts the calls of the handler. The long pause below leaves time for a second call, which
    // would make it 2.
    int told = 0;
    room->Opponent().EventHolder.OnForceCloseRoom.Set([&] { ++told; });
    room->OwnCtrl->StartForceCloseRoom();
    ASSERT_EQ(game.Play("pause 25"), "");
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
}

TEST(Room, BothDraftTheirDecksInIt) {
    FullDevice const device;
    RoomWithGuest game(device.path);
    auto const& room = game.room;
    auto& own = *room->OwnCtrl;
    // A reference to the global pointer, not a copy, so that the callbacks see the draft that is
    // current when they run.
    auto& draft = Data::RoomTwoPickInfo;
    // Passes itself on as the callback for success, so one call drafts the whole deck and stops
    // when the selection is complete. It is a std::function because a lambda can't name itself. It
    // captures local variables by reference, so the test must wait for the end of the chain.
    std::function<void()> const pick = [&] {
        if (!draft->deckData.isSelectCompleted)
            own.Send2PickSelectCardAPIAfterEmit(draft->candidateCards[0].id, pick, {});
    };
    // Takes the third leader, so at least three must be offered. The first pick follows when the
    // server has accepted it.
    auto const chooseLeader = [&] {
        own.Send2PickSelectClassAPIAfterEmit(draft->Candidates.Leaders[2].ChaosId, pick, {});
    };
    // Starts the chain: reset, begin, leader, then card after card. Each request is sent from the
    // callback of the one before.
    own.SendDeckReset([&] { own.Send2PickBeginDeckCreateAPIAfterEmit(chooseLeader, {}); }, {});
    ASSERT_TRUE(game.Until([&] { return draft->deckData.isSelectCompleted; }));
    EXPECT_EQ(draft->deckData.cardIds.size(), std::size_t(TwoPickDeck::CardCount));
    EXPECT_EQ(draft->Candidates.SelectedChaosId, draft->Candidates.Leaders[2].ChaosId);
    // The guest drafts, too, at one action per second. Twenty seconds must be enough for its whole
    // deck.
    for (int i = 0; i < 20; ++i) game.Admin("clock", R"({"seconds": 1})");
    EXPECT_TRUE(game.Until([&] { return room->Opponent().DeckCreateNumber == TwoPickDeck::CardCount; }));
}
}  // namespace quivel::RoomMatch
