// Questions before the player's data is loaded: the terms of service and the privacy policy, if they have changed, and
// the permission for exact reminders.
#pragma once
#include "game_setup.h"
#include "screens/other/web_pages.h"

namespace quivel {
class DialogBase;

// Shows the document until the player agrees. Does nothing if they already have.
class AgreementStep : public ITitleProc {
public:
    AgreementStep(WebViewHelper::WebViewType page, int type) : page_(page), type_(type) {}
    bool IsFinished() const override;
    void Start() override;

private:
    WebViewHelper::WebViewType page_;
    int type_;  // a value of AcceptAgreement::Type
};
struct TOSAgreement : AgreementStep {
    TOSAgreement();
};
struct PrivacyPolicyAgreement : AgreementStep {
    PrivacyPolicyAgreement();
};
// Not in the list of steps, because it only applies to players in Korea.
struct KorAuthorityAgreement : AgreementStep {
    KorAuthorityAgreement();
    bool IsFinished() const override;
};

// Reports when the program gains or loses the focus.
struct ApplicationFocusEventNotify : engine::Component {
    std::function<void(bool focused)> OnChangeApplicationFocus;
    void OnApplicationFocus(bool focused) override {
        if (OnChangeApplicationFocus) OnChangeApplicationFocus(focused);
    }
};

// The permission is given on a page of the system's settings. The start continues when the player returns from it.
class AndroidAlarmNotifyAgree : public ITitleProc {
public:
    explicit AndroidAlarmNotifyAgree(engine::Component& host) : _behaviour(host) {}
    void Start() override;

private:
    void Open();
    static engine::Routine StartAlarmSetting(engine::Ref<AndroidAlarmNotifyAgree>);
    void OnSelectNo();
    void OnCloseStart() { _isOpenAgree = false; }
    void OnCloseWithoutSelect();
    void OnChangeApplicationFocus(bool focused);
    engine::Ref<engine::Component> _behaviour;
    engine::Ref<DialogBase> _dialog;
    bool _isOpenAgree = false;  // the settings page is open
};
}  // namespace quivel
