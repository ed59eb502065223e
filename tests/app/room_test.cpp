// A private room without its screen: the session and the sample server's guest draft their decks.
#include "net/requests/rooms/draft_tasks.h"
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
TEST(Room, BothDraftTheirDecksInIt) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const room = RoomConnectController::Begin(
        {.BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::RoomTwoPick,
                                     .DeckFormat = Format::TwoPick,
                                     .TwoPickFormat = TwoPickFormat::Chaos,
                                     .Rule = RoomBattleRule::Bo1}});
    auto const connecting = UIManager::GetInstance()->StartRoutine(room->StartConnect());
    ASSERT_TRUE(game.Until([&] { return connecting.IsDone(); }));
    ASSERT_TRUE(room->IsIn()) << room->ConnectRoomResultType;
    room->OppoCtrl->StartReceive();
    game.Admin("guest", "{\"enter\": \"" + room->RoomID + "\"}");
    ASSERT_TRUE(game.Until([&] { return room->Opponent().IsValid(); }));

    auto& own = *room->OwnCtrl;
    auto& draft = Data::RoomTwoPickInfo;
    std::function<void()> const pick = [&] {
        if (!draft->deckData.isSelectCompleted)
            own.Send2PickSelectCardAPIAfterEmit(draft->candidateCards[0].id, pick, {});
    };
    auto const chooseLeader = [&] {
        own.Send2PickSelectClassAPIAfterEmit(draft->Candidates.Leaders[2].ChaosId, pick, {});
    };
    own.SendDeckReset([&] { own.Send2PickBeginDeckCreateAPIAfterEmit(chooseLeader, {}); }, {});
    ASSERT_TRUE(game.Until([&] { return draft->deckData.isSelectCompleted; }));
    EXPECT_EQ(draft->deckData.cardIds.size(), std::size_t(TwoPickDeck::CardCount));
    EXPECT_EQ(draft->Candidates.SelectedChaosId, draft->Candidates.Leaders[2].ChaosId);
    for (int i = 0; i < 20; ++i) game.Admin("clock", R"({"seconds": 1})");
    EXPECT_TRUE(game.Until([&] { return room->Opponent().DeckCreateNumber == TwoPickDeck::CardCount; }));
}
}  // namespace quivel::RoomMatch
