// Requests about the player's account and settings, the start of the program, and reports.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
// ---- loading player and cards
struct LoadAnswer {
    // If the player has asked to delete the account, it isn't loaded.
    enum class AccountDeleteStatus { NONE, CAN_RESET_RESERVE, CAN_NOT_RESET_RESERVE };
    AccountDeleteStatus DeleteStatus = AccountDeleteStatus::NONE;
    std::string DeleteLimitDate;  // until when the deletion can be cancelled
};
std::shared_ptr<AnsweredTask<LoadAnswer>> LoadTask(std::string_view cardMasterHash);
std::string GetLateTime(std::int64_t deadline, std::int64_t now);  // arguments: Unix time in seconds

std::string ReadCardMaster(const engine::Json&, const std::string& hash);
inline constexpr Request<std::string(std::string)> GetCardMasterTask{// returns JSON: {"1": CSV, "2": CSV}
                                                                     ApiType::GetCardMaster,
                                                                     {"card_master_hash"},
                                                                     ReadCardMaster};

// ---- title
struct SpecialTitle {
    int title_image_id = 0, title_sound_id = 0;
};
SpecialTitle ReadSpecialTitle(const engine::Json&);
inline constexpr Request<SpecialTitle()> CheckSpecialTitleTask{
    ApiType::CheckSpecialTitle,
    {},
    ReadSpecialTitle,
    {.timeOut = RequestTraits::TimeOutShort, .isSilent = true, .isUnchecked = true}};

enum class LoadingDownLoadImageType { CardDetail, StoryDetail = 2 };  // pictures to show during the download
LoadingDownLoadImageType ReadDownloadImage(const engine::Json&);
inline constexpr Request<LoadingDownLoadImageType()> DownloadStartTask{ApiType::DownloadStart, {}, ReadDownloadImage};
inline constexpr Request<void()> DownloadFinishTask{ApiType::DownloadFinish};
inline constexpr Request<void()> ClientCacheClearTask{ApiType::ClientCacheClear};

// ---- account
inline constexpr Request<void(std::string)> NameUpdateTask{ApiType::NameUpdate, {"name"}};
// Argument: 1 for the first report.
inline constexpr Request<void(int)> RegionCodeUpdateTask{ApiType::RegionCodeUpdate, {"initialize_flag"}};
inline constexpr Request<void(std::string)> CountryCodeSetTask{ApiType::CountryCodeSet, {"country_code"}};
inline constexpr Request<void(int)> OfficialMarkDisplayTask{ApiType::OfficialMarkDisplay,
                                                            {"is_official_mark_displayed"}};
inline constexpr Request<void()> DeleteUserDataTask{ApiType::DeleteUserData};
inline constexpr Request<void()> AccountDeleteReserveTask{ApiType::AccountDeleteReserve};
inline constexpr Request<void()> AccountDeleteCancelTask{ApiType::AccountDeleteCancel};

// Documents that a player must agree to. The last sign-in has set the ids.
struct AcceptAgreement {
    enum class Type { TOS = 1, PrivacyPolicy, KorAuthority };
    static inline int tosId = 0, privacyPolicyId = 0, KorAuthorityId = 0;
};
TaskPtr AcceptAgreementTask(AcceptAgreement::Type);

// A report about another player or a battle (-1: none).
struct BattleReportTaskParam {
    std::int64_t battle_id = -1;
    int report_type = 0;
    std::string report_text, appver, osver, device;
    void Write(NetworkTask& task) const {
        task.SetNumber("battle_id", battle_id);
        task.SetNumber("report_type", report_type);
        task.SetText("report_text", report_text);
        task.SetText("appver", appver);
        task.SetText("osver", osver);
        task.SetText("device", device);
    }
};
inline constexpr Request<void(BattleReportTaskParam)> BattleReportTask{ApiType::BattleReport, {""}};

// ---- settings; switches are 0 or 1
inline constexpr Request<void(int, int, int, int)> InviteConfigUpdateTask{
    ApiType::InviteConfigUpdate,
    {"receive_invitation", "receive_invitation_in_battle", "receive_invitation_in_offline", "receive_friend_apply"}};
inline constexpr Request<void(int)> ConfigUpdateTask{ApiType::ConfigUpdate, {"is_skip_gacha_effect"}};
inline constexpr Request<void(int)> ConfigUpdateFoilPreferredTask{ApiType::ConfigUpdateFoilPreferred,
                                                                  {"is_foil_preferred"}};
inline constexpr Request<void(int)> ConfigUpdatePrizePreferredTask{ApiType::ConfigUpdatePrizePreferred,
                                                                   {"is_prize_preferred"}};
inline constexpr Request<void(int)> AdjustSettingUpdateTask{ApiType::AdjustSettingUpdate, {"is_allow_send_adjust"}};

// ---- logs; errors aren't shown
inline constexpr RequestTraits silent{.isSilent = true};
inline constexpr Request<void(std::string, std::string, std::string)> SendAllTraceLogTask{
    ApiType::SendAllTraceLog, {"log", "last_log", "setting_log"}, nullptr, silent};
inline constexpr Request<void(std::string, std::string)> SendTraceLogTask{
    ApiType::SendTraceLog, {"log", "setting_log"}, nullptr, silent};
inline constexpr Request<void(std::string)> SendLastTraceLogTask{ApiType::SendLastTraceLog, {"log"}, nullptr, silent};

// ---- received items
struct ItemAcquireHistory {
    int RewardType = 0;  // type of goods
    std::int64_t RewardUserGoodsId = 0;
    int RewardCount = 0;
    std::string Message;
    int AcquireType = 0;
    DateTime AcquireTime{};
};
struct ItemAcquireHistoryInfo {
    std::vector<ItemAcquireHistory> Histories;
};
namespace Data {
inline Slot<quivel::ItemAcquireHistoryInfo> ItemAcquireHistoryInfo;
}
void ReadItemHistory(const engine::Json&);
inline constexpr Request<void()> ItemAcquireHistoryInfoTask{ApiType::ItemAcquireHistoryInfo, {}, ReadItemHistory};

#ifndef NDEBUG
TaskPtr DebugTask(std::string_view method_name, int param_1);  // none for an unknown name
inline constexpr Request<void(int)> DebugTutorialUpdateTask{ApiType::DebugTutorialUpdate, {"tutorial_step"}};
#endif
}  // namespace quivel
