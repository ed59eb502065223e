// What the request engine shows to the player. Dialogs with a retry or store button hold the request they are about, so
// that a press sends that one and no other.
#pragma once
#include <memory>
#include <string_view>

namespace quivel {
class NetworkTask;

struct INetworkUI {
    using Request = std::shared_ptr<NetworkTask>;  // may be none
    virtual ~INetworkUI() = default;

    virtual void StartLoading(std::string_view textId) = 0;  // "": the usual text
    virtual void StopLoading() = 0;
    virtual void GoToMypage() = 0;
    virtual void SoftwareRest() = 0;  // from the start: the title

    virtual void OpenRetryAndToTitleErrorPopUp(const Request&, std::string_view title, std::string_view message,
                                               std::string_view code) = 0;
    virtual void OpenGoToMypageErrorPopUp(std::string_view title, std::string_view message, std::string_view code) = 0;
    virtual void OpenGoToTitleErrorPopUp(std::string_view title, std::string_view message, std::string_view code) = 0;
    virtual void OpenGotoStoreErrorPopup(const Request&) = 0;
    virtual void OpenRetryFailErrorPopup() = 0;
    virtual void OpenTimeOutErrorPopUp(const Request&) = 0;
    virtual void OpenHttpStatusErrorPopUp(const Request&) = 0;
    virtual void OpenResourceVersionUpPopUp(const Request&) = 0;
    virtual void OpenSessionErrorPopUp(const Request&) = 0;
    virtual bool isCloseDialogGroupError(int resultCode) = 0;
    virtual void OpenCloseOnlyErrorPopUp(const Request&, int resultCode) = 0;
    virtual void OpenStrictServerErrorPopUp(const Request&, int resultCode) = 0;
    virtual void OpenAccountBlockErrorPopUp(const Request&, int resultCode) = 0;
    virtual void OpenAccountLimitedBlockErrorPopUp(const Request&, int resultCode, std::string_view endTimeText) = 0;
    virtual void OpenAllMaintenancePopUp(const Request&, int resultCode, std::string_view endTime) = 0;  // "": unknown
    virtual void OpenEachFunctionMaintenancePopUp(const Request&, int resultCode) = 0;
    virtual void OpenOtherServerErrorPopUp(const Request&, int resultCode) = 0;
    virtual void OpenSocialServiceNoResponseErrorPopup() = 0;
};
}  // namespace quivel
