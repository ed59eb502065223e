// One request to the game's servers: address, parameters, and how to read its answer. Each send needs a new one. It
// exists as long as the engine, the caller or a dialog about it holds it.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/event.h"

namespace engine {
class Json;
struct HttpAnswer;
}  // namespace engine

namespace quivel {
// How a request differs from others when it is sent.
struct RequestTraits {
    static constexpr float TimeOut = 30, TimeOutShort = 2;
    float timeOut = TimeOut;  // seconds from the start of sending
    // The player returns to the title instead of trying again, so that all possessions are loaded again. Other requests
    // can be repeated, even if they spend something: the server answers the same bytes as before and changes nothing.
    bool isTitleOnTimeOut = false, isTitleOnHttpError = false;
    bool isTraced = false;     // its steps are written to the trace log
    bool isSilent = false;     // shows no dialogs
    bool isUnchecked = false;  // ignores result codes and unreadable answers
    bool isEncrypted = true;
};

class SkipOndriCheckResultCodes {
public:
    void Add(int code) { resultCodes_.push_back(code); }
    void Add(std::span<const int> codes) { resultCodes_.insert(resultCodes_.end(), codes.begin(), codes.end()); }
    bool Contains(int code) const;
    void Clear() { resultCodes_.clear(); }
    void setSkipAll(bool skip) { skipAll_ = skip; }
    bool isSkipAll() const { return skipAll_; }

private:
    std::vector<int> resultCodes_;
    bool skipAll_ = false;
};

class NetworkTask : public std::enable_shared_from_this<NetworkTask> {
public:
    enum class ResultCode { Success, Error, TimeOut, Title, Maintenance };
    enum class ERROR_CODE_STATUS { NONE, ERROR, ERROR_TO_MAINTENANCE_POPUP };
    using Callback = std::function<void(ResultCode)>;
    using CodeCallback = std::function<void(int)>;

    NetworkTask();
    virtual ~NetworkTask();
    NetworkTask(const NetworkTask&) = delete;

    virtual std::string Url() const = 0;        // empty if it can't be sent
    virtual std::string_view Path() const = 0;  // its name in the log
    virtual RequestTraits Traits() const { return {}; }
    // Reads the answer and returns its result code. An exception means that the answer is invalid. Tasks must read
    // everything that may fail before they change stored data.
    virtual int Parse();

    Callback CallbackOnSuccess, CallbackOnFailure;
    CodeCallback CallbackOnResultCodeError;
    // Raised once when the request has failed for good: no dialog about it is open any more, and there is no retry.
    engine::Event<void()> OnGivenUp;
    std::function<void()> CallbackOnRefusal;  // the server refuses the sender (403); replaces the usual dialog
    // reads an answer that isn't in the usual format
    std::function<void(const engine::HttpAnswer&)> CallbackOnHttpRequestDone;

    // ---- parameters
    void SetNumber(std::string_view key, std::int64_t);
    void SetFlag(std::string_view key, bool);
    void SetText(std::string_view key, std::string_view);
    void SetNumbers(std::string_view key, std::span<const int>);
    void SetTexts(std::string_view key, std::span<const std::string>);
    void SetJson(std::string_view key, engine::Json);
    const engine::Json& Params() const { return *params_; }

    // ---- answer
    void SetResponseData(std::shared_ptr<const engine::Json>);
    const engine::Json& ResponseData() const;  // throws if there is no answer yet
    const std::shared_ptr<const engine::Json>& SharedResponseData() const { return responseData_; }
    const engine::Json& getDataHeader() const;
    const engine::Json& Data() const;  // a null value if the answer has no data
    int GetResultCode() const { return resultCode; }
    bool IsResultSuccess() const { return resultCode == 1; }
    std::string getMaintenanceEndTime() const;  // empty if unknown
    std::string getAccountLimitedBlockEndTime() const;
    void GotoStore() const;
    bool IsResourceVersionUpError = false;
    int resultCode = 0;
    int httpStatus = 0;  // set if the request has failed

    bool isServerDataBaseError() const { return resultCode == 100; }
    bool IsAllMaintenanceError() const { return resultCode == 101; }
    bool isUnknownServerError() const { return resultCode == 102; }
    bool isSessionError() const { return resultCode == 201; }
    bool isAccountBlockError() const { return resultCode == 203; }
    bool isAppVersionUP() const { return resultCode == 204; }
    bool isServerProcessedError() const { return resultCode == 213; }
    bool isAccountLimitedBlockError() const { return resultCode == 217; }
    bool isVelkanAccountBlockError() const { return resultCode == 330; }
    bool isResourceVersionUp() const;
    static bool isServerResultCodeOK(int code) { return code == 1 || code == 1768 || code == 3502; }
    bool isServerResultCodeOK() const { return isServerResultCodeOK(resultCode); }
    bool IsEachFunctionMaintenanceError() const { return resultCode >= 2000 && resultCode <= 2999; }
    bool IsCardMaintenanceError() const { return resultCode == 1710 || resultCode == 5013; }

    // the player hasn't asked for it, so it is cancelled when the player's own request needs the connection
    bool givesWay = false;

    // ---- suppressed dialogs
    void AddSkipOndriCheckResultCode(int code) { skipOndriCheckResultCodes.Add(code); }
    void AddSkipOndriCheckResultCode(std::span<const int> codes) { skipOndriCheckResultCodes.Add(codes); }
    void ClearSkipOndriCheckResultCode() { skipOndriCheckResultCodes.Clear(); }
    void SkipAllOndriResultCodeCheckErrorPopup() { skipOndriCheckResultCodes.setSkipAll(true); }
    void SkipOndriTimeOutPopup() { skipCommonTimeOutPopUp = true; }
    void SkipOndriHttpStatusErrorPopup() { skipCommonHttpStatusErrorPopUp = true; }
    void SkipAllNetworkChecks() {
        SkipAllOndriResultCodeCheckErrorPopup();
        SkipOndriTimeOutPopup();
        SkipOndriHttpStatusErrorPopup();
    }
    SkipOndriCheckResultCodes skipOndriCheckResultCodes;
    bool skipCommonTimeOutPopUp = false, skipCommonHttpStatusErrorPopUp = false;

    // ---- used by the engine
    // sets the headers and the body; the headers contain a signature of the body
    void Prepare(bool encrypt, bool isUseJson);
    ERROR_CODE_STATUS CheckResultCodeToPopupCreate_ReturnStatus();
    std::vector<std::pair<std::string, std::string>> header;
    std::string body;
    bool isEncrypt = true, isUnderWay = false;
    int tries = 0, openDialogs = 0;  // sends so far; open dialogs about its failure

private:
    void setSession() const;
    void setResourceVersion() const;
    void ondriCheckResultCode();
    std::unique_ptr<engine::Json> params_;
    std::shared_ptr<const engine::Json> responseData_;
};
using TaskPtr = std::shared_ptr<NetworkTask>;
}  // namespace quivel
