#include "net/account/certification.h"

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/boot/boot_system.h"
#include "framework/custom_preference.h"
#include "framework/device/adjust_manager.h"
#include "framework/device/device_manager.h"
#include "framework/device/pella_impl.h"
#include "framework/player_question.h"
#include "framework/toolbox.h"
#include "framework/util/savedata_manager.h"
#include "framework/util/utility.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/cipher/crypt_aes.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/user_tasks.h"

namespace quivel {
using engine::Json;

namespace {
constexpr std::string_view udidKey = "UDID", viewerIdKey = "VIEWER_ID", shortUdidKey = "SHORT_UDID";
constexpr std::string_view firstResourceVersion = "00000000", loginDeviceType = "2";
constexpr int tutorialEnd = 100;

struct Identity {
    std::string udid, session;
    int viewerId = 0, shortUdid = 0;
};
Identity& Me() {
    static Identity me;
    return me;
}

// A request from the framework's own table of paths.
class FrameworkTask : public NetworkTask {
public:
    explicit FrameworkTask(OndriNetworkDefine::ApiType type) : apiType(type) {}
    std::string_view Path() const override { return OndriNetworkDefine::ApiUrlList(apiType); }
    std::string Url() const override { return CustomPreference::GetApplicationServerURL() + std::string(Path()); }
    OndriNetworkDefine::ApiType apiType;
};

class SignUpTask : public FrameworkTask {
public:
    SignUpTask() : FrameworkTask(OndriNetworkDefine::ApiType::SignUp) {
        auto& device = *Toolbox::DeviceManager;
        SetText("device_name", device.GetModelName());
        SetText("client_type", loginDeviceType);
        SetText("os_version", device.GetOsVersion());
        SetText("app_version", device.GetAppVersionName());
        SetText("resource_version", firstResourceVersion);
        SetText("carrier", device.GetCarrier());
    }
    int Parse() override {
        if (!IsResultSuccess()) return resultCode;
        auto& header = getDataHeader();
        int const viewerId = header["viewer_id"].ToInt(), shortUdid = header["short_udid"].ToInt();
        if (header["udid"].ToText() != Certification::Udid() || viewerId == 0)
            throw std::runtime_error("udid一致しません。不正のアクセスです。");
        Certification::SignedUp(viewerId, shortUdid);
        return resultCode;
    }
};

class GameStartCheck : public FrameworkTask {
public:
    GameStartCheck() : FrameworkTask(OndriNetworkDefine::ApiType::GameStartCheck) {
        Certification::SetDoneGameStartCheck(false);
        GameStartCheckTask::IsSocialAccountDataTransSet.clear();
        SetNumber("app_type", URLScheme::app_type);
        SetText("campaign_data", URLScheme::app_type != 0 ? URLScheme::campaign_data : "");
        AddSkipOndriCheckResultCode(Certification::ERROR_CODE_ACCOUNT_REMOVED);
    }
    int Parse() override {
        if (!IsResultSuccess()) return resultCode;
        using State = PlayerStaticData::AgreementState;
        using enum OndriNetworkDefine::ACCOUNT_TYPE;
        auto& data = Data();
        auto const state = [&](const char* key) { return State(data[key].ToInt()); };
        auto const tos = state("tos_state"), policy = state("policy_state"), authority = state("kor_authority_state");
        AcceptAgreement::tosId = data["tos_id"].ToInt();
        AcceptAgreement::privacyPolicyId = data["policy_id"].ToInt();
        AcceptAgreement::KorAuthorityId = data["kor_authority_id"].ToInt();
        PlayerStaticData::tosAgreementState = tos;
        PlayerStaticData::privacyPolicyAgreementState = policy;
        PlayerStaticData::KorAuthorityAgreementState = authority;

        using Result = GameStartCheckTask;
        Result::IsSocialAccountDataTransNotSetAndTutorialClear = false;
        Result::IsSocialAccountDataTransSet.clear();
        if (auto* const accounts = data.Find("transition_account_data")) {
            for (auto& account : accounts->Items()) {
                auto const type = OndriNetworkDefine::ACCOUNT_TYPE(account["social_account_type"].ToInt());
                for (auto known : {GOOGLE_PLAY, GAME_CENTER, FACEBOOK, APPLE_ID})
                    if (type == known) Result::IsSocialAccountDataTransSet.push_back(type);
            }
            if (data.Get("now_tutorial_step", 0) == tutorialEnd) {
                Result::IsTutorialClear = true;
                Result::IsSocialAccountDataTransNotSetAndTutorialClear = accounts->Size() == 0;
            }
        }
        Result::IsSetTransitionPassword = data.Get("is_set_transition_password", false);
        if (int const id = data.Get("rewrite_viewer_id", 0)) Certification::SetViewerId(id);
        return resultCode;
    }
};
}  // namespace

// ---- identity

const std::string& Certification::Udid() {
    if (Me().udid.empty()) Me().udid = Cryptographer::decode(SavedataManager().GetString(udidKey));
    return Me().udid;
}
int Certification::ViewerId() {
    if (Me().viewerId == 0) Me().viewerId = SavedataManager().GetInt(viewerIdKey, 0);
    return PlayerRecords::Current().ViewerId = Me().viewerId;
}
void Certification::SetViewerId(int id) {
    SavedataManager().SetInt(viewerIdKey, id);
    SavedataManager().Save();
    PlayerRecords::Current().ViewerId = Me().viewerId = id;
}
int Certification::ShortUdid() {
    if (Me().shortUdid == 0) Me().shortUdid = SavedataManager().GetInt(shortUdidKey, 0);
    return Me().shortUdid;
}
void Certification::SignedUp(int viewerId, int shortUdid) {
    SavedataManager().SetInt(shortUdidKey, shortUdid);
    Me().shortUdid = shortUdid;
    SetViewerId(viewerId);  // saves viewerId and shortUdid
    Me().session.clear();
    AdjustManager::ViewerIDEvent();
    if (auto* const push = engine::FindComponent<IPushService>()) push->SendConversion(Udid());
}

std::string Certification::SessionId() {
    if (Me().session.empty()) Me().session = std::to_string(ViewerId()) + Udid();
    return Cryptographer::MakeMd5(Me().session);
}
void Certification::SetSessionId(std::string_view session) { Me().session = session; }
bool Certification::IsLogined() { return !Me().session.empty(); }

std::string Certification::GetEncodedViewerId() {
    return EncodeBase64(CryptAES::encrypt(std::to_string(ViewerId()), Udid()));
}
std::string Certification::GetEncodedSessionId() { return EncodeBase64(SessionId()); }
std::string Certification::GetEncodedShortUdid() { return EncodeBase64(std::to_string(ShortUdid())); }

void Certification::GenerateUdid() {
    if (!Udid().empty()) return;
    SavedataManager().SetString(udidKey, Cryptographer::encode(Cryptographer::MakeUdid()));
    SavedataManager().Save();
}
void Certification::InitializeFileds() {
    Me() = {};
    SavedataManager().SetInt(viewerIdKey, 0);
    SavedataManager().SetInt(shortUdidKey, 0);
    SavedataManager().SetString(udidKey, "");
}

// ---- sign-up and sign-in

void Certification::SetDoneGameStartCheck(bool isDone) {
    isDone_ = isDone;
    if (Toolbox::BootNetwork) Toolbox::BootNetwork->IsDoneGameStartCheck = isDone;
}

void Certification::Awake() {
    Me().session.clear();
    isDone_ = false;
}

engine::RunningRoutine Certification::Login() {
    if (login_.IsDone()) login_ = StartRoutine(LogIn());
    return login_;
}

engine::Routine Certification::LogIn() {
    if (!IsExistsViewerId()) {
        GenerateUdid();
        if (!SavedataManager().Save()) {  // without storage, the new player would be lost when the program ends
            auto const question = AskPlayer(FullStorageQuestion());
            if (question) co_await question;
            if (question && question->answer == PlayerAnswer::Reset) co_return;
        }
        SetDoneGameStartCheck(false);
        engine::Ref<Certification> const self = this;
        NetworkTask::Callback signedUp = [self](auto) {  // may be called later, after a retry
            if (self) self->CheckGameStart();
        };
        auto const signUp = std::make_shared<SignUpTask>();
        signUp->OnGivenUp.Add([] { OnGivenUp(); });
        co_await NetworkManager::Connect(signUp, std::move(signedUp));
        if (!check_.IsDone()) co_await check_;
        co_return;
    }
    co_await CheckGameStart();
}

engine::RunningRoutine Certification::CheckGameStart() {
    if (check_.IsDone()) check_ = StartRoutine(GameStartCheckTaskExec());
    return check_;
}

engine::Routine Certification::GameStartCheckTaskExec() {
    auto const isRemoved = std::make_shared<bool>(false);
    NetworkTask::Callback succeeded = [](auto) {
        SetDoneGameStartCheck(true);
        URLScheme::ClearCampaignData();
    };
    NetworkTask::CodeCallback refused = [isRemoved](int code) {
        URLScheme::ClearCampaignData();
        if (code != ERROR_CODE_ACCOUNT_REMOVED) return;
        *isRemoved = true;
        if (OnRemoveAccount) OnRemoveAccount();
    };
    auto const task = std::make_shared<GameStartCheck>();
    task->OnGivenUp.Add([] { OnGivenUp(); });
    if (OnUnknownPlayer)
        task->CallbackOnRefusal = [raw = task.get()] {
            OnUnknownPlayer([task = raw->shared_from_this()] { NetworkManager::Retry(task); });
        };
    co_await NetworkManager::Connect(task, std::move(succeeded), {}, std::move(refused));
    while (*isRemoved) co_await engine::NextFrame();  // wait until the dialog has restarted the game
}

void URLScheme::Open(std::string_view address) {
    auto const colon = address.find("://");
    if (colon == address.npos || address.substr(0, colon) != ownScheme) return;
    if (OnAppleToken)
        OnAppleToken(address.substr(colon + 3));
    else
        engine::LogWarning("An address opened the program, but nobody is signing in");
}
}  // namespace quivel
