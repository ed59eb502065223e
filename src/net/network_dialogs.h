// Shows requests to the player: a loading icon while one runs, and dialogs for those that have failed.
#pragma once
#include <optional>
#include <string>

#include "engine/core/ref.h"
#include "net/engine/network_ui.h"

namespace quivel {
class DialogBase;

class NetworkUI : public INetworkUI {
public:
    static NetworkUI& GetInstance();
    static void Install();  // connects requests and dialogs
    bool IsOpenErrorDialog() const { return bool(errorDialog_); }
    void CloseErrorDialog();

    void StartLoading(std::string_view textId) override;
    void StopLoading() override;
    void GoToMypage() override;
    void SoftwareRest() override;
    void OpenRetryAndToTitleErrorPopUp(const Request&, std::string_view title, std::string_view message,
                                       std::string_view code) override;
    void OpenGoToMypageErrorPopUp(std::string_view title, std::string_view message, std::string_view code) override;
    void OpenGoToTitleErrorPopUp(std::string_view title, std::string_view message, std::string_view code) override;
    void OpenGotoStoreErrorPopup(const Request&) override;
    void OpenRetryFailErrorPopup() override;
    void OpenTimeOutErrorPopUp(const Request&) override;
    void OpenHttpStatusErrorPopUp(const Request&) override;
    void OpenResourceVersionUpPopUp(const Request&) override;
    void OpenSessionErrorPopUp(const Request&) override;
    bool isCloseDialogGroupError(int resultCode) override;
    void OpenCloseOnlyErrorPopUp(const Request&, int resultCode) override;
    void OpenStrictServerErrorPopUp(const Request&, int resultCode) override;
    void OpenAccountBlockErrorPopUp(const Request&, int resultCode) override;
    void OpenAccountLimitedBlockErrorPopUp(const Request&, int resultCode, std::string_view endTimeText) override;
    void OpenAllMaintenancePopUp(const Request&, int resultCode, std::string_view endTime) override;
    void OpenEachFunctionMaintenancePopUp(const Request&, int resultCode) override;
    void OpenOtherServerErrorPopUp(const Request&, int resultCode) override;
    void OpenSocialServiceNoResponseErrorPopup() override;

private:
    void Open(std::string_view id, const Request&, const std::optional<std::string>& value = {});
    void AllowNextQuestion();
    void OpenForCode(const Request& request, int resultCode) { Open(std::to_string(resultCode), request); }
    engine::Ref<DialogBase> errorDialog_;  // the last error dialog, with few exceptions
    engine::Ref<DialogBase> asking_;       // the open dialog about a failed request; no second one opens beside it
};
}  // namespace quivel
