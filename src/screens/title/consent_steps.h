// What a player is asked before his record is loaded: the terms and the privacy policy, when they have changed, and
// whether the device may remind him at the minute.
#pragma once
#include "game_setup.h"
#include "screens/other/web_pages.h"

namespace quivel {
class DialogBase;

// Shows the document until he agrees; agreed already, it has nothing to do.
class AgreementStep : public ITitleProc {
public:
    AgreementStep(WebViewHelper::WebViewType page, int type) : page_(page), type_(type) {}
    bool IsFinished() const override;
    void Start() override;

private:
    WebViewHelper::WebViewType page_;
    int type_;  // AcceptAgreement::Type
};
struct TOSAgreement : AgreementStep {
    TOSAgreement();
};
struct PrivacyPolicyAgreement : AgreementStep {
    PrivacyPolicyAgreement();
};
// Not among the steps: only Korean players would be asked.
struct KorAuthorityAgreement : AgreementStep {
    KorAuthorityAgreement();
    bool IsFinished() const override;
};

// Tells whoever asked that the program has come to the front, or has lost that place.
struct ApplicationFocusEventNotify : engine::Component {
    std::function<void(bool focused)> OnChangeApplicationFocus;
    void OnApplicationFocus(bool focused) override {
        if (OnChangeApplicationFocus) OnChangeApplicationFocus(focused);
    }
};

// The permission is given on a page of the system's settings; who comes back with it goes on.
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
    bool _isOpenAgree = false;  // that page is open
};
}  // namespace quivel
