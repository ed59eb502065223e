#include "net/network_dialogs.h"

#include <algorithm>
#include <cstdio>

#include "framework/boot/software_reset.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/trace_log.h"

namespace quivel {

namespace {
std::string TextOrKey(std::string_view key) {
    std::string_view const text = SystemText::Current().Get(key);
    return std::string(text.empty() ? key : text);
}

// Errors that the player can only confirm.
constexpr int closeOnlyCodes[] = {207,  300,  301,  302,  303,  304,  305,  306,  307,  308,  513,  514,
                                  515,  530,  531,  1026, 1401, 1402, 1403, 1551, 1552, 1553, 1554, 1555,
                                  1556, 1557, 1558, 1559, 1560, 1561, 1562, 1601, 2001, 2051, 2102, 2103};

// Converts the server's time to local time. Returns the text unchanged if it can't be read.
std::string LocalTime(std::string_view serverText) try {
    return ConvertTime::ToLocal(serverText, ConvertTime::FORMAT::TIME_DATE_LONG);
} catch (const std::exception&) { return std::string(serverText); }

// Sits on the dialog about a failed request, and reports when it closes, in whatever way.
struct FailedRequest : engine::Component {
    TaskPtr task;
    int tries = 0;
    void OnDestroy() override {
        if (task) NetworkManager::DialogClosed(std::exchange(task, nullptr), tries);
    }
};
void ReportWhenClosed(DialogBase* dialog, TaskPtr task) {
    if (!dialog || (!task && !(task = NetworkManager::Failing()))) return;
    auto& about = dialog->gameObject().AddComponent<FailedRequest>();
    ++task->openDialogs;
    about.tries = task->tries;
    about.task = std::move(task);
}

// If another question blocks everything, calls `open` after its answer, and returns true. The request stays open until
// then.
bool PostponeIfBlocked(const TaskPtr& failed, const std::function<void(const TaskPtr&)>& open) {
    auto* const ui = UIManager::GetInstance();
    if (!ui || !ui->IsNoAvailMemory()) return false;
    auto const task = failed ? failed : NetworkManager::Failing();
    if (task) ++task->openDialogs;
    ui->onAvailMemory.Once([task, tries = task ? task->tries : 0, open] {
        open(task);
        if (task) NetworkManager::DialogClosed(task, tries);
    });
    return true;
}

DialogBase* OpenWithTexts(DialogSpec spec, std::string_view code, const TaskPtr& task = nullptr) {
    auto* const ui = UIManager::GetInstance();
    if (!ui) return nullptr;
    ui->closeInSceneCenterLoading(true);
    spec.size = DialogSize::M;
    spec.tier = DialogTier::Failure;
    spec.isSystem = true, spec.canCloseBeside = false;
    auto* const dialog = ui->OpenDialog(spec);
    if (dialog) dialog->SetVisibleContactButton(true, std::string(code));
    ReportWhenClosed(dialog, task);
    return dialog;
}
}  // namespace

NetworkUI& NetworkUI::GetInstance() {
    static NetworkUI instance;
    return instance;
}
void NetworkUI::Install() {
    NetworkManager::SetUI(&GetInstance());
    auto& actions = DialogActions::Get();
    actions.retry = NetworkManager::Retry;
    actions.goToStore = NetworkManager::GoToStore;
    actions.sendLog = SendAllClientTraceLog;
}
void NetworkUI::CloseErrorDialog() {
    if (errorDialog_) errorDialog_->Close();
    errorDialog_ = nullptr;
}

void NetworkUI::StartLoading(std::string_view textId) {
    if (auto* ui = UIManager::GetInstance())
        ui->createInSceneCenterLoading({.text = textId.empty() ? "" : TextOrKey(textId)});
}
void NetworkUI::StopLoading() {
    if (auto* ui = UIManager::GetInstance()) ui->closeInSceneCenterLoading();
}
void NetworkUI::GoToMypage() { GoHome(); }
void NetworkUI::SoftwareRest() { SoftwareReset::exec(); }

// ---- dialogs from the table of errors

void NetworkUI::Open(std::string_view id, const Request& request, const std::optional<std::string>& value) {
    if (PostponeIfBlocked(request, [this, id = std::string(id), request, value](auto&) { Open(id, request, value); }))
        return;
    auto* const dialog = ErrorDialog::Dialog::Create(id, value);
    if (dialog) dialog->request = request;
    ReportWhenClosed(dialog, request);
    errorDialog_ = dialog;
}
void NetworkUI::OpenGotoStoreErrorPopup(const Request& request) {
    auto const former = errorDialog_;
    Open("204", request, TextOrKey("System_0015"));
    errorDialog_ = former;
}
void NetworkUI::OpenTimeOutErrorPopUp(const Request& request) { Open(ErrorDialog::Data::TIMEOUT, request); }
void NetworkUI::OpenHttpStatusErrorPopUp(const Request& request) {
    constexpr int full = 507;
    Open(request && request->httpStatus == full ? ErrorDialog::Data::SERVER_FULL : ErrorDialog::Data::COMMUNICATION,
         request);
}
void NetworkUI::OpenResourceVersionUpPopUp(const Request& request) { Open(ErrorDialog::Data::RES_VERSION_UP, request); }
void NetworkUI::OpenSessionErrorPopUp(const Request& request) { Open("201", request); }
bool NetworkUI::isCloseDialogGroupError(int resultCode) {
    return std::ranges::binary_search(closeOnlyCodes, resultCode);
}
void NetworkUI::OpenCloseOnlyErrorPopUp(const Request& request, int resultCode) { OpenForCode(request, resultCode); }
void NetworkUI::OpenStrictServerErrorPopUp(const Request& request, int resultCode) { OpenForCode(request, resultCode); }
void NetworkUI::OpenAccountBlockErrorPopUp(const Request& request, int resultCode) { OpenForCode(request, resultCode); }
void NetworkUI::OpenEachFunctionMaintenancePopUp(const Request& request, int resultCode) {
    OpenForCode(request, resultCode);
}
void NetworkUI::OpenOtherServerErrorPopUp(const Request& request, int resultCode) { OpenForCode(request, resultCode); }
void NetworkUI::OpenAccountLimitedBlockErrorPopUp(const Request& request, int resultCode,
                                                  std::string_view endTimeText) {
    Open(std::to_string(resultCode), request, LocalTime(endTimeText));
}
void NetworkUI::OpenAllMaintenancePopUp(const Request& request, int resultCode, std::string_view endTime) {
    if (endTime.empty())
        Open(ErrorDialog::Data::URGENCY_MAINTENANCE, request, TextOrKey("Common_0118"));
    else
        Open(std::to_string(resultCode), request, LocalTime(endTime));
}
void NetworkUI::OpenSocialServiceNoResponseErrorPopup() {
    Open(ErrorDialog::Data::SOCIAL_SERVICE_NO_RESPONSE, nullptr);
}

// ---- other dialogs

void NetworkUI::OpenRetryAndToTitleErrorPopUp(const Request& request, std::string_view title, std::string_view message,
                                              std::string_view code) {
    if (asking_) return;
    asking_ = OpenWithTexts({.title = std::string(title),
                             .text = std::string(message),
                             .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                             .button1 = TextOrKey("System_0012"),
                             .button2 = TextOrKey("System_0006"),
                             .onPushButton1 = [request] { NetworkManager::Retry(request); },
                             .onPushButton2 = NetworkManager::ReturnToTitle},
                            code, request);
    if (!asking_) return;
    asking_->ClickSe_Btn2 = SeType::SYS_BTN_CANCEL_TRANS;
    AllowNextQuestion();
}
// The next request may fail before the window has closed.
void NetworkUI::AllowNextQuestion() {
    asking_->OnCloseStart.Add([this] { asking_ = nullptr; });
}
void NetworkUI::OpenGoToMypageErrorPopUp(std::string_view title, std::string_view message, std::string_view code) {
    if (asking_) return;
    asking_ = errorDialog_ = OpenWithTexts({.title = title.empty() ? TextOrKey("Error_0002") : std::string(title),
                                            .text = message.empty() ? TextOrKey("System_0011") : std::string(message),
                                            .layout = DialogButtonLayout::GrayBtn,
                                            .button1 = TextOrKey("System_0010"),
                                            .onPushButton1 = NetworkManager::GoToMypage},
                                           code);
    if (!asking_) return;
    asking_->ClickSe_Btn1 = SeType::SYS_BTN_CANCEL_TRANS;
    AllowNextQuestion();
}
void NetworkUI::OpenGoToTitleErrorPopUp(std::string_view title, std::string_view message, std::string_view code) {
    auto const open = [this, title = std::string(title), message = std::string(message),
                       code = std::string(code)](const TaskPtr& failed) {
        OpenGoToTitleErrorPopUp(title, message, code);
        ReportWhenClosed(errorDialog_.Get(), failed);
    };
    if (PostponeIfBlocked(nullptr, open)) return;
    bool const isNotice = title == TextOrKey("System_0022");
    errorDialog_ = OpenWithTexts({.title = std::string(title),
                                  .text = std::string(message),
                                  .layout = isNotice ? DialogButtonLayout::OkBtn : DialogButtonLayout::GrayBtn,
                                  .button1 = isNotice ? "" : TextOrKey("System_0006"),
                                  .onPushButton1 = NetworkManager::ReturnToTitle},
                                 code);
    if (errorDialog_ && !isNotice) errorDialog_->ClickSe_Btn1 = SeType::SYS_BTN_CANCEL_TRANS;
}
void NetworkUI::OpenRetryFailErrorPopup() {
    auto* const ui = UIManager::GetInstance();
    if (!ui) return;
    ui->CreatFadeOpen();
    ui->closeInSceneCenterLoading(true);
    errorDialog_ = ui->OpenDialog({.size = DialogSize::M,
                                   .title = TextOrKey("Error_0002"),
                                   .text = TextOrKey("System_0018"),
                                   .layout = DialogButtonLayout::GrayBtn,
                                   .button1 = TextOrKey("System_0006"),
                                   .onPushButton1 = NetworkManager::ReturnToTitle,
                                   .tier = DialogTier::Failure,
                                   .canCloseBeside = false});
    if (errorDialog_) errorDialog_->ClickSe_Btn1 = SeType::SYS_BTN_CANCEL_TRANS;
}
}  // namespace quivel
