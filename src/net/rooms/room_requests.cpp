// Sends requests of a room to the game server, and handles refusals.
#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
// Starts a request and counts it in requests_ until it succeeds or is given up. Without a network
// manager nothing is counted or sent, and failed runs at once, before this method returns.
void PlayerController::ConnectAPI(TaskPtr task, std::function<void()> done, std::function<void()> failed) {
    auto const engine = NetworkManager::Current();
    if (!engine) {
        if (failed) failed();
        return;
    }
    ++requests_;
    // Drops the entries of finished tasks, so the list doesn't grow with each request.
    std::erase_if(sent_, [](auto& old) { return old.expired(); });
    sent_.push_back(task);
    task->SkipAllOndriResultCodeCheckErrorPopup();
    // Wraps a callback for the end of a request. The weak pointer is checked before any member is
    // touched, because the answer can come after the controller is gone. The count goes down
    // first, so the callback can start another request without this one still being counted.
    auto const ending = [here = std::weak_ptr(alive_), this](std::function<void()> then) {
        return [here, this, then = std::move(then)] {
            if (here.expired()) return;
            --requests_;
            if (then) then();
        };
    };
    auto const succeeded = [end = ending(std::move(done))](auto) { end(); };
    // A refusal doesn't lower requests_ here. That is left to the two endings, success and
    // OnGivenUp.
    auto const refused = [here = std::weak_ptr(alive_), this](int code) {
        if (!here.expired()) ServerError(code);
    };
    task->OnGivenUp.Once(ending([this, failed = std::move(failed)] {
        auto& result = _roomConnectController.ConnectRoomResultType;
        // Replaces IDLE alone, so a result that was already set survives. It happens before failed
        // runs, which can therefore read the final result.
        if (result == RoomConnectController::IDLE) result = RoomConnectController::ERROR;
        if (failed) failed();
    }));
    engine->StartRoutine(NetworkManager::Connect(std::move(task), succeeded, {}, refused));
}
PlayerController::~PlayerController() {
    for (auto& sent : sent_)
        if (auto const task = sent.lock()) NetworkManager::StopConnectRoutine(task);
}

static bool IsWhereRoomsAreLeft() {
    auto const scene = UiHost::Get().GetCurrentScene();
    return scene == ViewScene::MyPage || scene == ViewScene::Guild || scene == ViewScene::Gathering;
}
void PlayerController::ServerError(int code) {
    constexpr int deckReset = 1757, kickedMeanwhile = 1761, noSuchRoom = 1751, wrongDeckCount = 4002, noDeck = 5304,
                  roomClosed = 5311;
    auto& room = _roomConnectController;
    UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
    UiHost::Get().LoadingViews().CloseInScene(true);
    // For a guest these two codes end here: the loading views are closed, but the result stays and
    // no dialog opens.
    if (!Target->IsOwner && (code == deckReset || code == kickedMeanwhile)) return;
    if (code == wrongDeckCount) room.IsEnterErrorDeckCount = true;
    room.ConnectRoomResultType = RoomConnectController::ERROR;
    // With a finished screen, 5311 leads to the Gathering scene with the texts "ErrorHeader_5311"
    // and "Error_5311". Before the screen is ready, the same code gets the general dialog below.
    if (room.Screen && room.Screen->IsInitializeDone() && (code == noDeck || code == roomClosed)) {
        std::string const digits = std::to_string(code);
        return room.Screen->LeaveGathering(code == noDeck ? ViewScene::MyPage : ViewScene::Gathering,
                                           "ErrorHeader_" + digits, "Error_" + digits);
    }
    // Captures the code alone, so the dialog doesn't depend on this controller still existing.
    ErrorDialog::Dialog::Surely([code] {
        auto* const dialog = ErrorDialog::Dialog::Create(code);
        if (!dialog || code != noSuchRoom || IsWhereRoomsAreLeft()) return;
        auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
        // the player was already in the room, so the number isn't the problem
        dialog->SetTitleLabel(text("Common_0021"));
        dialog->SetText(text("RoomBattle_0026"));
        dialog->SetButtonText(text("System_0010"));
        dialog->onPushButton1.Set([] {
            RoomConnectController::End();
            GoHome();
        });
    });
}

// ---- data that any message may contain

void PlayerController::ParseWinCount(const engine::Json& received) {
    auto& room = _roomConnectController;
    if (!received.Has("ownerWin") || !room.OwnCtrl || !room.OppoCtrl) return;
    int const owner = received["ownerWin"].ToInt(), guest = received.Get("guestWin", 0);
    // The message counts by role, not by side. With ownerWin 2 and guestWin 1, Own() gets 1 if
    // this player is the guest.
    for (auto* player : {&room.Own(), &room.Opponent()}) player->WinCount = player->IsOwner ? owner : guest;
}
void PlayerController::ParseTurnSelect(const engine::Json& received) {
    if (!received.Has("turnSelect")) return;
    auto& room = _roomConnectController;
    int const turn = received["turnSelect"].ToInt();
    // Accepts 1 to 3. Another number keeps the earlier choice, and the event below is raised in
    // both cases.
    if (turn > int(FirstTurn::INVALID) && turn < int(FirstTurn::MAX)) room.FirstTurnType = FirstTurn(turn);
    Target->FirstTurnSetting(room.FirstTurnType);
}
}  // namespace quivel::RoomMatch
