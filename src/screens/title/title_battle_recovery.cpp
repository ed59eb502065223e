#include "title_battle_recovery.h"

#include "battle/view/recovery/recovery_manager.h"
#include "battle/view/recovery/recovery_records.h"
#include "engine/core/templates.h"
#include "framework/boot/software_reset.h"
#include "game/dialog/dialog_sub_text.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/engine/network_host.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/replay/recovery_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
// The server knows of the end: nothing of the battle stays, and the game starts anew.
static void CompleteRecoveryCancel() {
    Data::Load->data->InitRecoveryStatus();
    UIManager::GetInstance()->isBattleRecovery = false;
    INetworkHost::Current().DeleteRecoveryFile();
    SoftwareReset::exec();
}

void BattleRecovery::Start() {
    isFinished = isCanceled = false;
    SingleBattleRecoveryContentsCreator = nullptr;
    auto& records = IRecoveryRecords::Current();
    int const status = Data::Load->data->BattleRecoveryStatus;
    auto const giveUpNetworkBattle = [cancel = Canceling()] {
        AskServer(AbortRecoveryTask(), CompleteRecoveryCancel, cancel);
    };
    if (status == 1 && records.IsNetworkBattleResumable())
        return CreateRecoveryConfirmDialog(
            [this] {
                AskServer(
                    RecoveryTask(),
                    [self = engine::Ref(this)] {
                        if (self) self->Recovery();
                    },
                    Canceling());
            },
            giveUpNetworkBattle);
    if (status == 2) return giveUpNetworkBattle();
    if (!records.IsExistsSingleRecoveryFile()) {
        INetworkHost::Current().DeleteRecoveryFile();
        UIManager::GetInstance()->isBattleRecovery = false;
        isFinished = true;
        return;
    }
    if (battle::IsBossRushBattleRetired()) return EndBossRush();
    CreateRecoveryConfirmDialog(
        [this] { RecoverSingleBattle(); },
        [cancel = Canceling()] { AskServer(AbortSoloPlayRecoveryTask(), CompleteRecoveryCancel, cancel); });
}
void BattleRecovery::CreateRecoveryConfirmDialog(std::function<void()> resume, std::function<void()> giveUp) {
    auto const still = [self = engine::Ref(this)](std::function<void()> run) {
        return [self, run = std::move(run)] {
            if (self) run();
        };
    };
    auto* const dialog = UiHost::Get().OpenDialog({.text = Text("Title_0019"),
                                                   .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                                   .button1 = Text("Title_0020"),
                                                   .button2 = Text("Title_0021"),
                                                   .onPushButton1 = still(std::move(resume)),
                                                   .onPushButton2 = still(std::move(giveUp)),
                                                   .onCloseWithoutSelect = Canceling()});
    if (!dialog) {
        isCanceled = true;
        return;
    }
    auto& warning = engine::MakeTemplate("UI/layoutParts/Dialog/DialogSubText", &dialog->gameObject());
    warning.SetActive(true);
    warning.NeedComponent<DialogSubText>().SetSubText(Text("Title_0035"));
    dialog->SetObj(warning, {0, -56, 0});  // below the question
}
void BattleRecovery::RecoverSingleBattle() {
    SingleBattleRecoveryContentsCreator = battle::ReadSingleBattleRecovery();
    if (SingleBattleRecoveryContentsCreator) return Recovery();
    battle::OpenRecoveryFailedDialog();
}
void BattleRecovery::Recovery() {
    Data::Load->data->InitRecoveryStatus();
    UIManager::GetInstance()->isBattleRecovery = true;
    isFinished = true;
}
// A rush that was given up: the player hears how it has ended.
void BattleRecovery::EndBossRush() {
    constexpr int BOSS_RUSH_RETIRED_ON_DISCONNECT_ERROR = 5704;
    auto const tell = [] {
        Data::Load->data->InitRecoveryStatus();
        UIManager::GetInstance()->isBattleRecovery = false;
        INetworkHost::Current().DeleteRecoveryFile();
        if (auto* const dialog = ErrorDialog::Dialog::Create(BOSS_RUSH_RETIRED_ON_DISCONNECT_ERROR))
            dialog->ClickSe_Btn1 = SeType::SYS_BTN_CANCEL_TRANS;
        else
            SoftwareReset::exec();
    };
    AskServer(AbortSoloPlayRecoveryTask(), tell, Canceling());
}
}  // namespace quivel
