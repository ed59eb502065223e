#include "net/requests/account/transfer_tasks.h"

#include <algorithm>

#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "net/account/certification.h"

namespace quivel {
using engine::Json;
using Api = OndriNetworkDefine::ApiType;
using Accounts = OndriNetworkDefine::ACCOUNT_TYPE;
using Connect = OndriNetworkDefine::CONNECT_TYPE;

// "1" is Rotation, "2" is Unlimited. The values are ids of texts.
static void ReadRanks(const Json* ranks, ChainedPlayer::Person& person) {
    auto const rank = [ranks](std::string_view format, std::string& text) {
        auto* const key = ranks && !ranks->IsNull() ? ranks->Find(format) : nullptr;
        if (key && !key->IsNull()) text = SystemText::Current().Get(key->ToText());
    };
    rank("1", person.rotationRank), rank("2", person.unlimitedRank);
}
static ChainedPlayer ReadChainedPlayer(const Json& data) {
    ChainedPlayer chained;
    if (data.IsNull() || !data.Size()) return chained;
    chained.ViewerId = data.Get("chained_viewer_id", "");
    chained.Password = data.Get("password", "");
    chained.found.name = data.Get("name", "");
    ReadRanks(data.Find("rank"), chained.found);
    chained.now.name = data.Get("now_name", " - ");
    ReadRanks(data.Find("now_rank"), chained.now);
    return chained;
}
static void TakeOver(const Json& data) {
    if (auto const id = ParseInt(data.Get("chained_viewer_id", ""))) Certification::SetViewerId(*id);
}

AccountTaskPtr<void> PublistTransitionCode(std::string_view digest) {
    auto task = std::make_shared<PaymentTask<void>>(Api::GetTransitionCode);
    task->SetText("password", digest);
    return task;
}
AccountTaskPtr<ChainedPlayer> GetGameDataByTransitionCode(std::string_view viewerId, std::string_view digest) {
    auto task = std::make_shared<PaymentTask<ChainedPlayer>>(Api::GetGameDataByTransitionCode);
    task->SetText("input_viewer_id", viewerId);
    task->SetText("password", digest);
    task->read = ReadChainedPlayer;
    return task;
}
AccountTaskPtr<void> UpdateTransitionCodeTask(const ChainedPlayer& player) {
    auto task = std::make_shared<PaymentTask<void>>(Api::TransitionCodeMigration);
    task->SetText("input_viewer_id", player.ViewerId);
    task->SetText("password", player.Password);
    task->SetNumber("connect_type", int(Connect::TRANS_CODE_GAME_DATA_UPDATE));
    task->read = TakeOver;
    return task;
}

static void SetAccount(NetworkTask& task, const SocialAccount& account) {
    task.SetText("social_account_id", account.id);
    task.SetText("device_id",
                 Toolbox::DeviceManager ? Toolbox::DeviceManager->GetDeviceUniqueIdentifier() : std::string());
    task.SetText("sns_token", account.snsToken);
    task.SetText("authentication_token", account.authenticationToken);
    task.SetText("firebase_id_token", account.firebaseIdToken);
}
AccountTaskPtr<ChainedPlayer> GetGameDataBySocialAccountTask(const SocialAccount& account) {
    auto task = std::make_shared<PaymentTask<ChainedPlayer>>(Api::GetGameDataBySocialAccount);
    SetAccount(*task, account);
    task->SetText("social_account_type", std::to_string(int(account.type)));
    task->read = ReadChainedPlayer;
    return task;
}
AccountTaskPtr<AchievedInfo> UpdateSocialAccountTask(Connect connect, const SocialAccount& account) {
    auto task = std::make_shared<PaymentTask<AchievedInfo>>(Api::AccountMigration);
    SetAccount(*task, account);
    task->SetNumber("social_account_type", int(account.type));
    task->SetNumber("connect_type", int(connect));
    task->read = [](const Json& data) {
        TakeOver(data);
        auto* const achieved = data.Find("achieved_info");
        AchievedInfo info = achieved ? AchievedInfo(*achieved) : AchievedInfo();
        auto const type = Accounts(data.Get("social_account_type", 0));
        auto& linked = GameStartCheckTask::IsSocialAccountDataTransSet;
        if (type != Accounts::GOOGLE_PLAY && type != Accounts::FACEBOOK && type != Accounts::APPLE_ID) return info;
        auto const told = Connect(data.Get("connect_type", 0));
        if (told == Connect::SOCIAL_ACCOUNT_DISCONNECT) std::erase(linked, type);
        if (told == Connect::SOCIAL_ACCOUNT_CONNECT && !std::ranges::count(linked, type)) linked.push_back(type);
        return info;
    };
    return task;
}
}  // namespace quivel
