/*
 * Collects the player's answers to the legal documents and to the question about exact alarms, and
 * turns them into the state of a start-up step. A document step opens a web view, sends the
 * agreement to the server and counts as finished once the shared agreement state reads Agreed. The
 * alarm step first decides from the push service and two saved settings whether to ask at all. It
 * then waits for a button, or for the focus to return from the settings page with the permission
 * given. Its dialog handlers test their reference to the step before using it, since the dialog
 * may outlive it.
 */
#include "consent_steps.h"

#include "framework/custom_preference.h"
#include "framework/device/pella_impl.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/account/user_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
using Page = WebViewHelper::WebViewType;
using Document = AcceptAgreement::Type;
using Prefs = PlayerPrefsWrapper;

// Returns a reference to the static state, so callers see its current value. Every type other than
// the first two maps to the Korean state.
static PlayerStaticData::AgreementState& StateOf(Document type) {
    using Data = PlayerStaticData;
    return type == Document::TOS             ? Data::tosAgreementState
           : type == Document::PrivacyPolicy ? Data::privacyPolicyAgreementState
                                             : Data::KorAuthorityAgreementState;
}

TOSAgreement::TOSAgreement() : AgreementStep(Page::TOS, int(Document::TOS)) {}
PrivacyPolicyAgreement::PrivacyPolicyAgreement() : AgreementStep(Page::PRIVACY_POLICY, int(Document::PrivacyPolicy)) {}
KorAuthorityAgreement::KorAuthorityAgreement() : AgreementStep(Page::KOR_AUTHORITY, int(Document::KorAuthority)) {}
// With another text language the step counts as finished before it starts, so the document isn't
// opened.
bool KorAuthorityAgreement::IsFinished() const {
    return CustomPreference::GetTextLanguage() != "Kor" || AgreementStep::IsFinished();
}

// Reads the agreement state instead of the inherited `isFinished`, so setting that flag has no
// effect on these steps.
bool AgreementStep::IsFinished() const { return StateOf(Document(type_)) == PlayerStaticData::AgreementState::Agreed; }
void AgreementStep::Start() {
    // Copies the type instead of capturing the step, which may be gone when the button is pushed.
    // The success callback is empty because IsFinished watches the agreement state.
    auto const agree = [type = Document(type_), cancel = Canceling()] {
        AskServer(
            AcceptAgreementTask(type), [] {}, cancel);
    };
    WebViewHelper::OpenWebView(page_, {.onDialogOpening =
                                           [](DialogBase& dialog) {
                                               dialog.SetButtonLayout(DialogButtonLayout::BlueBtn_GrayBtn);
                                               dialog.SetButtonText(Text("Title_0022"), Text("Title_0023"));
                                           },
                                       .onButton1 = agree,
                                       .onCancel = Canceling()});
    // If no web view is open, no button can end the step, and the run would wait forever.
    if (!WebViewHelper::IsOpenWebViewDialog()) isCanceled = true;
}

// ---- permission for exact reminders

static bool CanScheduleExactAlarms() {
    // Without a push service there is no permission to ask for, so this counts as permitted.
    auto const* const service = engine::FindComponent<IPushService>();
    return !service || service->CanScheduleExactAlarms();
}
// Start compares this value with the permission of the next run: saved true but now not permitted
// means that it was lost.
static void SaveAlarmSetting() { Prefs::SetBool(Prefs::ANDROID_ALARM_RIMINDER_SETTING, CanScheduleExactAlarms()); }

void AndroidAlarmNotifyAgree::Start() {
    auto const* const service = engine::FindComponent<IPushService>();
    // A null service makes the first test true, so the second one doesn't dereference it.
    if (CanScheduleExactAlarms() || !service->IsNotificationAuthorized()) {
        SaveAlarmSetting();
        isFinished = true;
    } else if (Prefs::GetBool(Prefs::ANDROID_ALARM_REMINDER_ENABLE) ||
               Prefs::GetBool(Prefs::ANDROID_ALARM_RIMINDER_SETTING)) {  // wanted, or the permission was just lost
        Open();
    } else {
        isFinished = true;
    }
}
void AndroidAlarmNotifyAgree::Open() {
    auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                                   .title = Text("Title_0061"),
                                                   .text = Text("Title_0062"),
                                                   .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                                                   .button1 = Text("Title_0063"),
                                                   .button2 = Text("Title_0064")});
    if (!dialog) return void(isCanceled = true);
    _dialog = dialog;
    // The dialog must stay open while the player is on the settings page, as they may come back
    // without giving the permission.
    dialog->isNotCloseWindowButton1 = true;
    // Turns a member function into a handler that does nothing once the step is gone.
    auto const follow = [self = engine::Ref(this)](void (AndroidAlarmNotifyAgree::*run)()) {
        return [self, run] {
            if (self) (*self.*run)();
        };
    };
    dialog->onPushButton1.Add([self = engine::Ref(this)] { UiHost::Get().Run(StartAlarmSetting(self)); });
    dialog->onPushButton2.Add(follow(&AndroidAlarmNotifyAgree::OnSelectNo));
    dialog->OnCloseStart.Add(follow(&AndroidAlarmNotifyAgree::OnCloseStart));
    dialog->onCloseWithoutSelect.Add(follow(&AndroidAlarmNotifyAgree::OnCloseWithoutSelect));
    // This assignment replaces an earlier handler, so a new run of the steps takes over the focus
    // events.
    _behaviour->gameObject().NeedComponent<ApplicationFocusEventNotify>().OnChangeApplicationFocus =
        [self = engine::Ref(this)](bool focused) {
            if (self) self->OnChangeApplicationFocus(focused);
        };
}
void AndroidAlarmNotifyAgree::OnCloseWithoutSelect() {
    // OnChangeApplicationFocus closes the dialog this way after success, and that must not turn
    // into a refusal or a cancellation.
    if (isFinished) return;
    if (_dialog && _dialog->IsCloseByCloseButton)
        OnSelectNo();
    else
        isCanceled = true;
}

// Disables the dialog until the settings page has opened.
engine::Routine AndroidAlarmNotifyAgree::StartAlarmSetting(engine::Ref<AndroidAlarmNotifyAgree> self) {
    // Restores the buttons and the back key in its destructor, so this also happens if the routine
    // is destroyed during the wait.
    struct Rest {
        explicit Rest(engine::Ref<DialogBase> dialog) : dialog(dialog) { Set(false), input().isBackKeyEnable = false; }
        ~Rest() {
            if (dialog) Set(true);
            if (GameMgr::GetIns()) input().isBackKeyEnable = wasBackKeyEnabled;
        }
        void Set(bool isEnabled) const {
            dialog->IsButton1Enabled(isEnabled), dialog->IsButton2Enabled(isEnabled);
            dialog->IsCloseButtonEnabled(isEnabled), dialog->IsEmptyColliderEnabled(isEnabled);
        }
        static InputMgr& input() { return GameMgr::GetIns()->GetInputMgr(); }
        engine::Ref<DialogBase> dialog;
        // Initialised before the constructor's body switches the back key off, so it holds the
        // earlier value.
        bool wasBackKeyEnabled = input().isBackKeyEnable;
    } const rest(self->_dialog);
    co_await engine::Seconds(0.3f);
    if (auto* const service = engine::FindComponent<IPushService>(); service && self) {
        // Set before the page opens, because focus changes are ignored without it.
        self->_isOpenAgree = true;
        service->OpenExactAlarmSettings();
    }
}
void AndroidAlarmNotifyAgree::OnSelectNo() {
    isFinished = true;
    // With the wish switched off and the missing permission saved as false, the next start
    // finishes without asking again.
    Prefs::SetBool(Prefs::ANDROID_ALARM_REMINDER_ENABLE, false);
    SaveAlarmSetting();
}
void AndroidAlarmNotifyAgree::OnChangeApplicationFocus(bool focused) {
    // If the player returns without giving the permission, the dialog stays open and they can
    // choose again.
    if (!focused || !_isOpenAgree || !CanScheduleExactAlarms()) return;
    isFinished = true;
    SaveAlarmSetting();
    if (_dialog) _dialog->CloseWithoutSelect();
}
}  // namespace quivel
