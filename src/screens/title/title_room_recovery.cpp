#include "title_room_recovery.h"

#include "framework/boot/software_reset.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/rooms/room_recovery.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel {
using RoomMatch::RoomConnectController, RoomMatch::RoomRecoveryAnswer;

static void StartAnew() { SoftwareReset::exec(); }

// Where it fails, the session has told the player, and leads him to the title.
static engine::Routine GoBack(RoomRecoveryAnswer answer, std::function<void()> finish) {
    auto const room = RoomConnectController::Begin(std::move(answer));
    co_await room->ConnectRecoveryRoom();
    if (!room->IsIn()) co_return;
    UIManager::GetInstance()->IsRoomRecovery = true;
    finish();
}
void RoomRecovery::Start() {
    isFinished = isCanceled = false;
    auto& ui = *UIManager::GetInstance();
    if (Data::Load->data->RoomRecoveryStatus != 1 || ui.isBattleRecovery) {
        isFinished = true;
        return;
    }
    auto const goBack = [finish = Finishing()] {
        Data::Load->data->InitRecoveryStatus();
        auto const task = RoomMatch::OpenRoomBattleGetRecoveryParamTask();
        auto const told = [answer = &task->answer, finish] {
            if (answer->ResultReason != 0) return StartAnew();  // it has ended meanwhile
            UIManager::GetInstance()->StartRoutine(GoBack(std::move(*answer), finish));
        };
        AskServer(task, told, StartAnew);
    };
    auto const leave = [] {
        Data::Load->data->InitRecoveryStatus();
        AskServer(RoomAbortRecoveryTask(), StartAnew, StartAnew);
    };
    AskToGoBack({"RoomBattle_0115", "RoomBattle_0116", "RoomBattle_0117"}, goBack, leave);
}
}  // namespace quivel
