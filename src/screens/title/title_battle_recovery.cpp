/*
 * Decides whether an interrupted battle is continued, given up or absent. Start looks for a
 * network battle first and for a single battle's file second, then asks the player where there is
 * a choice. Continuing ends in Recovery, which sets the flag that makes ResourceDownloader skip
 * its download. Giving up tells the server first, then deletes the local data and restarts; if
 * that request is given up, the step is canceled and the data stays.
 */
#include "title_battle_recovery.h"

#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/recovery/recovery_records.h"
#include "framework/boot/software_reset.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/engine/network_host.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/replay/recovery_tasks.h"

namespace quivel {
// The server has ended the battle, so this deletes its data and restarts the game.
static void CompleteRecoveryCancel() {
    Data::Load->data->InitRecoveryStatus();
    UIManager::GetInstance()->isBattleRecovery = false;
    INetworkHost::Current().DeleteRecoveryFile();
    SoftwareReset::exec();
}

void BattleRecovery::Start() {
    GoBackTexts question{"Title_0019", "Title_0020", "Title_0021"};
    isFinished = isCanceled = false;
    // Drops what an earlier run has read, because later steps share this object.
    SingleBattleRecoveryContentsCreator = nullptr;
    auto& records = IRecoveryRecords::Current();
    int const status = Data::Load->data->BattleRecoveryStatus;
    // With status 2 the battle is given up without a question. With status 1 it can be continued
    // if the records say so; otherwise the check moves on to a single battle's file, and without
    // one the step finishes at once.
    bool const isMatch = status == 2 || (status == 1 && records.IsNetworkBattleResumable());
    if (!isMatch && !records.IsExistsSingleRecoveryFile()) {
        INetworkHost::Current().DeleteRecoveryFile();
        UIManager::GetInstance()->isBattleRecovery = false;
        isFinished = true;
        return;
    }
    ShowTitle();
    auto const giveUpNetworkBattle = [cancel = Canceling()] {
        AskServer(AbortRecoveryTask(), CompleteRecoveryCancel, cancel);
    };
    if (status == 2) return giveUpNetworkBattle();
    if (isMatch)
        return AskToGoBack(
            question,
            [this] {
                AskServer(
                    RecoveryTask(),
                    [self = engine::Ref(this)] {
                        if (!self) return;
                        if (Data::BattleRecoveryInfo) return self->Recovery();
                        INetworkHost::Current().DeleteRecoveryFile();  // already over; home shows the result
                        self->isFinished = true;
                    },
                    Canceling());
            },
            giveUpNetworkBattle);
    // Tested before the question, since a retired boss rush is not offered for continuing.
    if (battle::IsBossRushBattleRetired()) return EndBossRush();
    if (battle::IsBossRushBattle()) question.warning = "Title_BossRush";
    AskToGoBack(
        question, [this] { RecoverSingleBattle(); },
        [cancel = Canceling()] { AskServer(AbortSoloPlayRecoveryTask(), CompleteRecoveryCancel, cancel); });
}
void BattleRecovery::RecoverSingleBattle() {
    SingleBattleRecoveryContentsCreator = battle::ReadSingleBattleRecovery();
    // The data stays in the member for later steps. If it is null, isBattleRecovery is left alone
    // and the failure dialog opens.
    if (SingleBattleRecoveryContentsCreator) return Recovery();
    battle::OpenRecoveryFailedDialog();
}
void BattleRecovery::Recovery() {
    Data::Load->data->InitRecoveryStatus();
    UIManager::GetInstance()->isBattleRecovery = true;
    isFinished = true;
}
// The boss rush was given up. This tells the player how it ended.
void BattleRecovery::EndBossRush() {
    constexpr int BOSS_RUSH_RETIRED_ON_DISCONNECT_ERROR = 5704;
    auto const tell = [] {
        Data::Load->data->InitRecoveryStatus();
        UIManager::GetInstance()->isBattleRecovery = false;
        INetworkHost::Current().DeleteRecoveryFile();
        // If no dialog could be created, the restart comes at once.
        if (auto* const dialog = ErrorDialog::Dialog::Create(BOSS_RUSH_RETIRED_ON_DISCONNECT_ERROR))
            dialog->ClickSe_Btn1 = SeType::SYS_BTN_CANCEL_TRANS;
        else
            SoftwareReset::exec();
    };
    AskServer(AbortSoloPlayRecoveryTask(), tell, Canceling());
}
}  // namespace quivel
