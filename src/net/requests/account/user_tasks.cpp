#include "net/requests/account/user_tasks.h"

#include "engine/data/json.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "masterdata/card_master_files.h"
#include "masterdata/player_static_data.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Json;

namespace {
class LoadRequest : public AnsweredTask<LoadAnswer> {
public:
    using AnsweredTask::AnsweredTask;

protected:
    void Read(const Json& data) override {
        auto* const status = data.Find("account_delete_reservation_status");
        if (!status) return LoadDetail::ConvertJsonData(SharedResponseData());
        auto const deadline = TimeUtil::ToUnixTime(data["account_delete_reservation_cancelable_deadline"].ToText());
        answer.DeleteStatus = LoadAnswer::AccountDeleteStatus(status->ToInt());
        answer.DeleteLimitDate = GetLateTime(deadline, getDataHeader()["servertime"].ToLong());
    }
};
}  // namespace

std::shared_ptr<AnsweredTask<LoadAnswer>> LoadTask(std::string_view cardMasterHash) {
    auto task = std::make_shared<LoadRequest>(ApiType::Load);
    task->SetText("carrier", Toolbox::DeviceManager ? Toolbox::DeviceManager->GetCarrier() : "");
    task->SetText("card_master_hash", cardMasterHash);
    return task;
}

std::string GetLateTime(std::int64_t deadline, std::int64_t now) {
    auto const left = std::max<std::int64_t>(deadline - now, 0);
    auto const days = left / 86400, hours = left / 3600 % 24, minutes = left / 60 % 60;
    auto& texts = SystemText::Current();
    if (days > 0) return texts.Get("System_0065", {days, hours, minutes});
    if (hours > 0) return texts.Get("System_0066", {hours, minutes});
    return texts.Get("System_0067", {minutes});
}

std::string ReadCardMaster(const Json& data, const std::string&) {
    return UnpackCardMaster(data["card_master"].ToText());
}

SpecialTitle ReadSpecialTitle(const Json& data) {
    return {data.Get("title_image_id", 0), data.Get("title_sound_id", 0)};
}
LoadingDownLoadImageType ReadDownloadImage(const Json& data) {
    return data.Get("image_type", "") == "still" ? LoadingDownLoadImageType::StoryDetail
                                                 : LoadingDownLoadImageType::CardDetail;
}

namespace {
void Agreed(const Json&, const AcceptAgreement::Type& type, const int&) {
    using enum AcceptAgreement::Type;
    constexpr auto agreed = PlayerStaticData::AgreementState::Agreed;
    if (type == TOS) PlayerStaticData::tosAgreementState = agreed;
    if (type == PrivacyPolicy) PlayerStaticData::privacyPolicyAgreementState = agreed;
    if (type == KorAuthority) PlayerStaticData::KorAuthorityAgreementState = agreed;
}
constexpr Request<void(AcceptAgreement::Type, int)> acceptAgreement{
    ApiType::AcceptAgreement, {"agreement_type", "agreement_id"}, Agreed};
}  // namespace

TaskPtr AcceptAgreementTask(AcceptAgreement::Type type) {
    switch (type) {
        case AcceptAgreement::Type::TOS:
            return acceptAgreement(type, AcceptAgreement::tosId);
        case AcceptAgreement::Type::PrivacyPolicy:
            return acceptAgreement(type, AcceptAgreement::privacyPolicyId);
        case AcceptAgreement::Type::KorAuthority:
            return acceptAgreement(type, AcceptAgreement::KorAuthorityId);
    }
    return acceptAgreement(type, 0);
}

void ReadItemHistory(const Json& data) {
    ItemAcquireHistoryInfo info;
    for (auto& row : data["histories"].Items())
        info.Histories.push_back({row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(),
                                  row["reward_count"].ToInt(), row["message"].ToText(), row["acquire_type"].ToInt(),
                                  TimeUtil::ParseServerTime(row["acquire_time"].ToText())});
    Data::ItemAcquireHistoryInfo.Set(std::move(info));
}

#ifndef NDEBUG
TaskPtr DebugTask(std::string_view method_name, int param_1) {
    constexpr std::string_view names[] = {"cache_clear", "plus_rupy",    "plus_frupy",          "reset_rupy",
                                          "reset_frupy", "update_card",  "update_card_1",       "update_card_2",
                                          "reset_card",  "reset_sleeve", "release_class_chara", "add_battle_point"};
    for (std::size_t i = 0; i < std::size(names); ++i)
        if (names[i] == method_name)
            return Request<void(int)>{ApiType::Type(ApiType::DebugCacheClear + int(i)), {"param_1"}}(param_1);
    return nullptr;
}
#endif
}  // namespace quivel
