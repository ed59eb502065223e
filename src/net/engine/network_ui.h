// What the request engine shows to the player. Dialogs with a retry or store button keep their request, so that the
// button acts on the right one.
#pragma once
#include <memory>
#include <string_view>

namespace quivel {
class NetworkTask;

struct INetworkUI {
    using Request = std::shared_ptr<NetworkTask>;  // may be none
    virtual ~INetworkUI() = default;

    virtual void StartLoading(std::string_view textId) = 0;  // empty: the default text
    virtual void StopLoading() = 0;
    virtual void GoToMypage() = 0;
    virtual void SoftwareRest() = 0;  // restarts the game at the title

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
    // empty: unknown
    virtual void OpenAllMaintenancePopUp(const Request&, int resultCode, std::string_view endTime) = 0;
    virtual void OpenEachFunctionMaintenancePopUp(const Request&, int resultCode) = 0;
    virtual void OpenOtherServerErrorPopUp(const Request&, int resultCode) = 0;
    virtual void OpenSocialServiceNoResponseErrorPopup() = 0;
};
}  // namespace quivel
