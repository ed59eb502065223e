#include "consent_steps.h"

#include "framework/custom_preference.h"
#include "framework/device/pella_impl.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/account/user_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
using Page = WebViewHelper::WebViewType;
using Document = AcceptAgreement::Type;
using Prefs = PlayerPrefsWrapper;

static PlayerStaticData::AgreementState& StateOf(Document type) {
    using Data = PlayerStaticData;
    return type == Document::TOS             ? Data::tosAgreementState
           : type == Document::PrivacyPolicy ? Data::privacyPolicyAgreementState
                                             : Data::KorAuthorityAgreementState;
}

TOSAgreement::TOSAgreement() : AgreementStep(Page::TOS, int(Document::TOS)) {}
PrivacyPolicyAgreement::PrivacyPolicyAgreement() : AgreementStep(Page::PRIVACY_POLICY, int(Document::PrivacyPolicy)) {}
KorAuthorityAgreement::KorAuthorityAgreement() : AgreementStep(Page::KOR_AUTHORITY, int(Document::KorAuthority)) {}
bool KorAuthorityAgreement::IsFinished() const {
    return CustomPreference::GetTextLanguage() != "Kor" || AgreementStep::IsFinished();
}

bool AgreementStep::IsFinished() const { return StateOf(Document(type_)) == PlayerStaticData::AgreementState::Agreed; }
void AgreementStep::Start() {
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
    if (!WebViewHelper::IsOpenWebViewDialog()) isCanceled = true;
}

// ---- reminders at the minute

void AndroidAlarmNotifyAgree::Start() {
    auto const* const service = engine::FindComponent<IPushService>();
    bool const isAllowed = !service || service->CanScheduleExactAlarms();
    bool const isWanted = Prefs::GetBool(Prefs::ANDROID_ALARM_REMINDER_ENABLE),
               wasAllowed = Prefs::GetBool(Prefs::ANDROID_ALARM_RIMINDER_SETTING);
    if (isAllowed || !service->IsNotificationAuthorized()) {
        Prefs::SetBool(Prefs::ANDROID_ALARM_RIMINDER_SETTING, isAllowed);
        isFinished = true;
    } else if (!isWanted && !wasAllowed) {
        isFinished = true;
    } else {
        auto const no = [self = engine::Ref(this)] {
            if (self) self->OnSelectNo();
        };
        Ask({.size = DialogSize::M,
             .title = Text("Title_0061"),
             .text = Text("Title_0062"),
             .layout = DialogButtonLayout::BlueBtn_GrayBtn,
             .button1 = Text("Title_0063"),
             .button2 = Text("Title_0064"),
             .onPushButton1 =
                 [finish = Finishing()] {
                     if (auto* const now = engine::FindComponent<IPushService>()) now->OpenExactAlarmSettings();
                     finish();
                 },
             .onPushButton2 = no});
    }
}
void AndroidAlarmNotifyAgree::OnSelectNo() {
    isFinished = true;
    Prefs::SetBool(Prefs::ANDROID_ALARM_REMINDER_ENABLE, false);
    Prefs::SetBool(Prefs::ANDROID_ALARM_RIMINDER_SETTING, false);
}
}  // namespace quivel
