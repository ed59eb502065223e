#include "title_room_recovery.h"

#include "framework/boot/software_reset.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/rooms/room_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel {
static void StartAnew() { SoftwareReset::exec(); }

void RoomRecovery::Start() {
    isFinished = isCanceled = false;
    auto& ui = *UIManager::GetInstance();
    if (Data::Load->data->RoomRecoveryStatus != 1 || ui.isBattleRecovery) {
        isFinished = true;
        return;
    }
    ShowTitle();
    auto const goBack = [finish = Finishing()] {
        SendLastTraceLog({});
        Data::Load->data->InitRecoveryStatus();
        auto const isIn = [finish] {
            UIManager::GetInstance()->IsRoomRecovery = true;
            finish();
        };
        RoomMatch::RoomConnectController::GoBack(isIn, [](ViewScene) { StartAnew(); });
    };
    auto const leave = [] {
        Data::Load->data->InitRecoveryStatus();
        AskServer(RoomAbortRecoveryTask(), StartAnew, StartAnew);
    };
    AskToGoBack({"RoomBattle_0115", "RoomBattle_0116", "RoomBattle_0117", ""}, goBack, leave);
}
}  // namespace quivel
