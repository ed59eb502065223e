// What a player is asked before his record is loaded: the terms and the privacy policy, when they have changed, and
// whether the device may remind him at the minute.
#pragma once
#include "game_setup.h"
#include "screens/other/web_pages.h"

namespace quivel {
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

class AndroidAlarmNotifyAgree : public ITitleProc {
public:
    void Start() override;

private:
    void OnSelectNo();
};
}  // namespace quivel
