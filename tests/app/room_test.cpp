// A private room with the sample server's guest, from its number through a battle and back.
#include "engine/core/templates.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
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
}  // namespace

TEST(Room, KnowsTheScoreAfterABattle) {
    static const engine::TemplateRow rows[] = {{"UI/Room", &engine::TypeOf<PlainRoom>()}};
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    engine::AddTemplateRows(rows);
    auto const room =
        Room::Begin({.BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::OpenRoom,
                                                 .DeckFormat = Format::Rotation,
                                                 .Rule = RoomBattleRule::Bo1}});
    auto const connecting = UIManager::GetInstance()->StartRoutine(room->StartConnect());
    ASSERT_TRUE(game.Until([&] { return connecting.IsDone(); }));
    ASSERT_TRUE(room->IsIn()) << room->ConnectRoomResultType << testing::PrintToString(game.log);
    EXPECT_EQ(room->DisplayRoomID.size(), std::size_t(Room::ID_NUMBER_OF_DIGIT));
    UiHost::Get().ChangeViewScene(ViewScene::Room);
    ASSERT_EQ(game.Play("wait Room"), "");
    game.Admin("guest", "{\"enter\": \"" + room->RoomID + "\"}");
    ASSERT_TRUE(game.Until([&] { return room->Opponent().IsValid(); }));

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
    Room::Leave();
    ASSERT_TRUE(game.Until([&] { return engine::Json::Parse(game.Admin("rooms", "")).Size() == 0; }));
}
}  // namespace quivel::RoomMatch
