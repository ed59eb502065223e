// A private room with the sample server's guest, from its number through a battle and back.
#include "engine/core/templates.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/rooms/draft_tasks.h"
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
namespace {
using Room = RoomConnectController;
// The plainest screen of a room, until there is a better one.
struct PlainRoom : UIBase, IRoomScreen {
    void onFirstStart() override {
        UIBase::onFirstStart();
        auto const room = Room::Current();
        room->Screen = this;
        Ui().StartRoutine(Enter(room, this));
    }
    static engine::Routine Enter(std::shared_ptr<Room> room, PlainRoom* self) {
        if (room->TotalBattleNum) co_await room->ReSetConnectCoroutine();
        room->Opponent().EventHolder.OnRoomReady.Set([] { Room::Current()->BeginBattle(); });
        room->OppoCtrl->StartReceive();
        self->Ui().OnReadyViewScene();
    }
    bool IsExistOppo() const override { return Room::Current()->Opponent().IsValid(); }
    void LeaveTo(ViewScene scene, std::string_view, std::string_view) override { Ui().ChangeViewScene(scene); }
    void OnDestroy() override {
        if (auto const room = Room::Current(); room && room->Screen == this) room->Screen = nullptr;
        UIBase::OnDestroy();
    }
};
const engine::TemplateRow Plain[] = {{"UI/Room", &engine::TypeOf<PlainRoom>()}};

// He makes one, and the guest comes.
std::shared_ptr<Room> RoomWithGuest(Played& game, const BattleParameter& rules) {
    EXPECT_EQ(game.Play(FirstWayHome), "");
    engine::AddTemplateRows(Plain);
    auto const room = Room::Begin({.BattleParameterInstance = rules});
    auto const connecting = UIManager::GetInstance()->StartRoutine(room->StartConnect());
    EXPECT_TRUE(game.Until([&] { return connecting.IsDone(); }));
    EXPECT_TRUE(room->IsIn()) << room->ConnectRoomResultType;
    EXPECT_EQ(room->DisplayRoomID.size(), std::size_t(Room::ID_NUMBER_OF_DIGIT));
    UiHost::Get().ChangeViewScene(ViewScene::Room);
    EXPECT_EQ(game.Play("wait Room"), "");
    game.Admin("guest", "{\"enter\": \"" + room->RoomID + "\"}");
    EXPECT_TRUE(game.Until([&] { return room->Opponent().IsValid(); }));
    return room;
}
}  // namespace

TEST(Room, KnowsTheScoreAfterABattle) {
    FullDevice const device;
    auto run = std::make_unique<Played>(device.path);
    auto& game = *run;
    auto const room = RoomWithGuest(game, {.BattleType = BattleParameter::ServerBattleType::OpenRoom,
                                           .DeckFormat = Format::Rotation,
                                           .Rule = RoomBattleRule::Bo1});
    auto const decks = DeckInfoTask(Format::Rotation);
    AskServer(
        decks, [] {}, [] {});
    ASSERT_TRUE(game.Until([&] { return decks->GetResultCode() == 1; }));
    room->OwnCtrl->SelectDeck(
        *decks->answer.GetDeckListByAttribute(DeckAttributeType::CustomDeck, Format::Rotation)[0]);
    ASSERT_TRUE(game.Until([&] { return room->Own().SelectedDeck() && !room->OwnCtrl->IsConnectingAPI(); }));
    room->OwnCtrl->Ready();
    ASSERT_EQ(game.Play("wait Battle\nsee Drag up the cards\npause 1\ntap SubmitBtn\npause 2"), "");
    game.Admin("clock", R"({"seconds": 10})");  // he soon gives up
    ASSERT_EQ(game.Play("see Your opponent has given up\nwait Room"), "");
    ASSERT_TRUE(game.Until([&] { return room->Own().WinCount == 1; })) << room->Own().WinCount;
    EXPECT_EQ(engine::Json::Parse(game.Admin("rooms", ""))[0]["wins"][0].ToInt(), 1);

    run = nullptr;  // and the program is gone
    Played again(device.path);
    ASSERT_EQ(again.Play("wait Title\ntap BtnTouchStart\nsee You were in a room\ntap button1\nwait Room"), "");
    auto const& same = *Room::Current();
    EXPECT_TRUE(same.IsOwner());
    EXPECT_TRUE(same.Opponent().IsValid());
    EXPECT_EQ(same.Own().WinCount, 1);
    Room::Leave();
    ASSERT_TRUE(again.Until([&] { return engine::Json::Parse(again.Admin("rooms", "")).Size() == 0; }));
}

TEST(Room, BothDraftTheirDecksInIt) {
    FullDevice const device;
    Played game(device.path);
    auto const room = RoomWithGuest(game, {.BattleType = BattleParameter::ServerBattleType::RoomTwoPick,
                                           .DeckFormat = Format::TwoPick,
                                           .TwoPickFormat = TwoPickFormat::Chaos,
                                           .Rule = RoomBattleRule::Bo1});
    auto& own = *room->OwnCtrl;
    auto& draft = Data::RoomTwoPickInfo;
    auto const pick = [&](auto&& self) -> void {
        if (draft->deckData.isSelectCompleted) return;
        own.Send2PickSelectCardAPIAfterEmit(draft->candidateCards[0].id, [&self] { self(self); }, {});
    };
    own.SendDeckReset(
        [&] {
            own.Send2PickBeginDeckCreateAPIAfterEmit(
                [&] {
                    auto const chosen = draft->Candidates.Leaders[2].ChaosId;
                    own.Send2PickSelectClassAPIAfterEmit(chosen, [&] { pick(pick); }, {});
                },
                {});
        },
        {});
    ASSERT_TRUE(game.Until([&] { return draft->deckData.isSelectCompleted; }));
    EXPECT_EQ(draft->deckData.cardIds.size(), std::size_t(TwoPickDeck::CardCount));
    EXPECT_EQ(draft->Candidates.SelectedChaosId, draft->Candidates.Leaders[2].ChaosId);
    for (int i = 0; i < 20; ++i) game.Admin("clock", R"({"seconds": 1})");
    EXPECT_TRUE(game.Until([&] { return room->Opponent().DeckCreateNumber == TwoPickDeck::CardCount; }));
}
}  // namespace quivel::RoomMatch
