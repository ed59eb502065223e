#include "net/engine/network_task.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/utility.h"
#include "masterdata/player_static_data.h"
#include "net/account/certification.h"
#include "net/cipher/crypt_aes.h"
#include "net/engine/api_type.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"

namespace quivel {
using engine::Json;

namespace {
constexpr std::string_view deviceType = "2", platform = "2";

std::string_view PathOf(OndriNetworkDefine::ApiType type) { return OndriNetworkDefine::ApiUrlList(type); }
bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

// Returns "/api/load/index" for "https://host/api/load/index?a=b".
std::string_view PathInAddress(std::string_view url) {
    auto const host = url.find("://");
    auto const path = url.find('/', host == url.npos ? 0 : host + 3);
    if (path == url.npos) return "/";
    return url.substr(path, url.find_first_of("?#", path) - path);
}
std::string Switch(const PlayerPrefsWrapper::IntEntry& entry) {
    return PlayerPrefsWrapper::GetValue(entry) == PlayerPrefsWrapper::TRUE ? "1" : "0";
}
}  // namespace

bool SkipOndriCheckResultCodes::Contains(int code) const {
    return std::find(resultCodes_.begin(), resultCodes_.end(), code) != resultCodes_.end();
}

NetworkTask::NetworkTask() : params_(std::make_unique<Json>(Json::EmptyObject())) { params_->Set("viewer_id", ""); }
NetworkTask::~NetworkTask() = default;

void NetworkTask::SetNumber(std::string_view key, std::int64_t value) { params_->Set(key, value); }
void NetworkTask::SetFlag(std::string_view key, bool value) { params_->Set(key, value); }
void NetworkTask::SetText(std::string_view key, std::string_view value) { params_->Set(key, value); }
void NetworkTask::SetNumbers(std::string_view key, std::span<const int> values) {
    params_->Set(key, Json::Array(values.begin(), values.end()));
}
void NetworkTask::SetTexts(std::string_view key, std::span<const std::string> values) {
    params_->Set(key, Json::Array(values.begin(), values.end()));
}
void NetworkTask::SetJson(std::string_view key, Json value) { params_->Set(key, std::move(value)); }

// ---- sending

void NetworkTask::Prepare(bool encrypt, bool isUseJson) {
    using enum OndriNetworkDefine::ApiType;
    auto const url = Url();
    auto const udid = Certification::Udid();
    int const viewerId = Certification::ViewerId();
    auto& device = *Toolbox::DeviceManager;
    auto const viewer = std::to_string(viewerId);

    params_->Set("viewer_id", CryptAES::encrypt(viewer, udid));
    auto const packed = params_->ToMessagePack();
    auto const signature =
        udid + std::string(PathInAddress(url)) + EncodeBase64(packed) + (viewerId != 0 ? viewer : std::string());

    header.clear();
    if (Contains(url, PathOf(SignUp)) || Contains(url, PathOf(CheckSpecialTitle)))
        header.emplace_back("UDID", Cryptographer::encode(udid));
    for (auto& [name, value] : std::initializer_list<std::pair<const char*, std::string>>{
             {"SHORT_UDID", Cryptographer::encode(std::to_string(Certification::ShortUdid()))},
             {"SID", Certification::SessionId()},
             {"PARAM", Cryptographer::ComputeSHA1(signature)},
             {"DEVICE", std::string(deviceType)},
             {"APP_VER", device.GetAppVersionName()},
             {"RES_VER", SavedataManager().GetResourceVersion()},
             {"DEVICE_ID", device.GetDeviceUniqueIdentifier()},
             {"DEVICE_NAME", engine::EscapeForUrl(device.GetModelName())},
             {"GRAPHICS_DEVICE_NAME", engine::EscapeForUrl(device.GetGraphicsDeviceName(true))},
             {"IP_ADDRESS", device.GetIpAddress()},
             {"PLATFORM_OS_VERSION", engine::EscapeForUrl(device.GetOsVersion())},
             {"KEYCHAIN", ""},  // not available on this platform
             {"IDFA", ""},
             {"LOCALE", CustomPreference::GetLocale()},
             {"LANGUAGE", CustomPreference::GetTextLanguage()},
             {"REGION_CODE", PlayerStaticData::UserRegionCode()},
             {"PLATFORM", std::string(platform)},
             {"WSS", Switch(PlayerPrefsWrapper::IS_SELECT_WSS)},
             {"IPV6_CONNECTION", Switch(PlayerPrefsWrapper::IS_SELECT_IPV6)}})
        header.emplace_back(name, value);

    auto const& plain = isUseJson ? params_->Dump() : packed;
    isEncrypt = encrypt;
    body = encrypt ? CryptAES::EncryptRJ256Api(plain, udid) : plain;
}

// ---- answer

void NetworkTask::SetResponseData(std::shared_ptr<const Json> data) {
    resultCode = data ? (*data)["data_headers"]["result_code"].ToInt() : 0;
    responseData_ = std::move(data);
}
const Json& NetworkTask::ResponseData() const {
    if (!responseData_) throw std::logic_error("there is no answer yet");
    return *responseData_;
}
const Json& NetworkTask::getDataHeader() const { return ResponseData()["data_headers"]; }
const Json& NetworkTask::Data() const {
    static const Json nothing;
    auto* const data = ResponseData().Find("data");
    return data ? *data : nothing;
}
int NetworkTask::Parse() { return resultCode; }

std::string NetworkTask::getMaintenanceEndTime() const { return Data().Get("maintenance_end_time", ""); }
std::string NetworkTask::getAccountLimitedBlockEndTime() const { return Data().Get("account_block_end_time", ""); }
bool NetworkTask::isResourceVersionUp() const { return getDataHeader().Has("required_res_ver"); }

void NetworkTask::GotoStore() const {
    auto const address = responseData_ ? getDataHeader().Get("store_url", "") : std::string();
    if (address.starts_with("https://"))
        engine::Device::Get().OpenAddress(address);
    else
        engine::LogWarning("The server names no store that could be opened");
}
void NetworkTask::setSession() const {
    if (auto const session = getDataHeader().Get("sid", ""); !session.empty()) Certification::SetSessionId(session);
}
void NetworkTask::setResourceVersion() const {
    SavedataManager().SetResourceVersion(getDataHeader()["required_res_ver"].ToText());
}

void NetworkTask::ondriCheckResultCode() {
    auto* const ui = NetworkManager::UI();
    if (!ui) return;
    if (ui->isCloseDialogGroupError(resultCode))
        ui->OpenCloseOnlyErrorPopUp(shared_from_this(), resultCode);
    else if (!isServerResultCodeOK())
        ui->OpenOtherServerErrorPopUp(shared_from_this(), resultCode);
}

namespace {
// Errors of the whole server, of the player's account, or of a feature that is closed. Returns none for other codes.
// ui: null for silent requests.
std::optional<NetworkTask::ERROR_CODE_STATUS> ShowGeneralError(NetworkTask& task, INetworkUI* ui) {
    using enum NetworkTask::ERROR_CODE_STATUS;
    auto const self = task.shared_from_this();
    int const code = task.resultCode;
    if (task.isServerDataBaseError() || task.isUnknownServerError() || task.isServerProcessedError()) {
        if (ui) ui->OpenStrictServerErrorPopUp(self, code);
        return ERROR;
    }
    if (task.IsAllMaintenanceError()) {
        if (ui) ui->OpenAllMaintenancePopUp(self, code, task.getMaintenanceEndTime());
        return ERROR_TO_MAINTENANCE_POPUP;
    }
    if (task.isAccountBlockError()) {
        if (ui) ui->OpenAccountBlockErrorPopUp(self, code);
        return ERROR;
    }
    if (task.isAccountLimitedBlockError()) {
        if (ui) ui->OpenAccountLimitedBlockErrorPopUp(self, code, task.getAccountLimitedBlockEndTime());
        return ERROR;
    }
    if (task.isVelkanAccountBlockError()) {
        INetworkHost::Current().ShowRejectLogin();
        return ERROR;
    }
    if (task.IsEachFunctionMaintenanceError()) {
        if (ui) ui->OpenEachFunctionMaintenancePopUp(self, code);
        return ERROR_TO_MAINTENANCE_POPUP;
    }
    return {};
}
}  // namespace

// The first matching rule decides.
NetworkTask::ERROR_CODE_STATUS NetworkTask::CheckResultCodeToPopupCreate_ReturnStatus() {
    using enum ERROR_CODE_STATUS;
    auto const self = shared_from_this();
    bool const isSilent = givesWay || Traits().isSilent;
    auto* const ui = isSilent ? nullptr : NetworkManager::UI();
    if (isAppVersionUP()) {
        // otherwise the player can continue until their next own request
        if (!givesWay) INetworkHost::Current().DeleteRecoveryFile();
        if (ui) ui->OpenGotoStoreErrorPopup(self);
        return ERROR;
    }
    // A silent request doesn't store the new version, so that the next request reports it to the player.
    bool const isStart = Contains(Url(), PathOf(OndriNetworkDefine::ApiType::GameStartCheck));
    if (isResourceVersionUp() && (isStart || !isSilent)) {
        IsResourceVersionUpError = true;
        setResourceVersion();
        if (!isStart) {
            INetworkHost::Current().DeleteRecoveryFile();
            if (ui) ui->OpenResourceVersionUpPopUp(self);
            try {
                Parse();
            } catch (const std::exception& error) {
                engine::LogError(std::string(Path()) + " with a new resource version: " + error.what());
            }
            return ERROR;
        }
    }
    if (isSessionError()) {
        if (ui) ui->OpenSessionErrorPopUp(self);
        return ERROR;
    }
    setSession();
    if (auto const error = ShowGeneralError(*this, ui)) return *error;
    if (IsCardMaintenanceError()) {
        if (CallbackOnResultCodeError) CallbackOnResultCodeError(resultCode);
        return ERROR_TO_MAINTENANCE_POPUP;
    }

    if (!skipOndriCheckResultCodes.isSkipAll() && !skipOndriCheckResultCodes.Contains(resultCode))
        ondriCheckResultCode();
    Parse();
    if (isServerResultCodeOK()) {
        if (CallbackOnSuccess) CallbackOnSuccess(ResultCode::Success);
        return NONE;
    }
    if (CallbackOnResultCodeError) CallbackOnResultCodeError(resultCode);
    return ERROR;
}
}  // namespace quivel
