/*
 * Turns the answers for the home screen into the shared state in Data. MyPageTask sends the
 * carrier, and ReadMyPage lets table rows fill a draft, which it publishes once they have all run.
 * ParseBadgeInfos and ReadRefresh change parts of that state from other answers.
 * MyPageFinishBattleTask reports how an unfinished battle ended; its reader consults Data::MyPage,
 * so it depends on an earlier home answer.
 */
#include "net/requests/home/my_page_tasks.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/load_rows.h"
#include "net/requests/shop/shop_notification.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;

// ---- news at home

bool GuildNotification::IsNew() const {
    // Without a guild, only an invitation counts as news; the message and join request marks are
    // ignored.
    if (!GuildId) return IsInvited;
    return *GuildId != Prefs::GetValue(Prefs::JOINING_GUILD_ID) ||
           (GuildRoomMessageId && *GuildRoomMessageId > Prefs::GetValue(Prefs::READ_LATEST_GUILD_CHAT_MESSAGE_ID)) ||
           IsJoinRequest;
}

// For features that a server may lack: null if so, which means no news.
static const Json& PartOf(const Json& data, std::string_view key) {
    // Static because the function returns a reference, which must outlive the call. A part that is
    // found still belongs to data.
    static const Json none;
    auto* const part = data.Find(key);
    return part ? *part : none;
}
void ParseBadgeInfos(const Json& data) {
    // The marks are changed in a copy and set together below, so an exception on the way leaves
    // the old ones in place.
    MyPageMyPageNotificationDetail news = *Data::MyPageNotifications;
    // Whatever the answer lacks stays unchanged.
    auto const read = [&](std::string_view feature, bool& isNew) {
        isNew = PartOf(data, feature).Get("is_display_badge", isNew);
    };
    read("quest", news.QuestOpenInfo.IsDisplayBadge);
    read("story_notification", news.IsStoryBadge);
    read("basic_puzzle", news.IsPracticePuzzleBadgeEnable);
    news.ReceiveFriendApplyCount = data.Get("receive_friend_apply_count", news.ReceiveFriendApplyCount);
    // Three cases: without the key both fields stay, null clears both, and an object replaces
    // both, where a missing message counts as "" and a missing invitation as false.
    if (auto* const gathering = data.Find("gathering_info")) {
        news.GatheringMatching = gathering->IsNull() ? "" : gathering->Get("matching_established_message", "");
        news.IsInviteGathering = !gathering->IsNull() && gathering->Get("has_invite", 0) != 0;
    }
    Data::ArenaData->CompetitionData.TakeBadge(PartOf(data, "competition_info"));
    if (auto* const isFree = data.Find("is_available_colosseum_free_entry"))
        Data::ArenaData->ColosseumData.IsFreeEntry = !isFree->IsNull() && isFree->ToBool();
    Data::MyPageNotifications.Set(std::move(news));
    Data::ShopNotification->SetShopBadgeEnable(PartOf(data, "shop_notification"));
}

void ReadMyPage(const Json& data, const std::string&) {
    // The draft starts from the current marks, because some rows change a mark only if the answer
    // has it. The detail isn't carried over from the last visit.
    HomeDraft draft{.news = *Data::MyPageNotifications, .answer = data};
    for (auto const rows : answerRows)
        for (auto& row : rows().home) {
            // A row that isn't required gets null for a missing key, so its reader must cope with
            // null.
            auto& value = row.isRequired ? data[row.key] : PartOf(data, row.key);
            try {
                row.read(draft, value);
            } catch (const std::exception& e) {
                // A failed required row ends the reading before anything of the draft is
                // published. Another row is only logged, and what it wrote to the draft before
                // failing stays there.
                if (row.isRequired) throw;
                engine::LogError("home: " + std::string(row.key) + ": " + e.what());
            }
        }
    Data::MyPage.Set(std::move(draft.detail));
    Data::MyPageNotifications.Set(std::move(draft.news));
    // These run last, so they already see the new MyPage and MyPageNotifications.
    for (auto& run : draft.whenRead) run();
}
static constexpr Request<void(std::string)> myPage{ApiType::Mypage, {"carrier"}, ReadMyPage};
TaskPtr MyPageTask() { return myPage(Toolbox::DeviceManager ? Toolbox::DeviceManager->GetCarrier() : ""); }

// ---- an unfinished battle

FinishedBattle::Message FinishedBattle::GetMessage() const {
    switch (CheckUnfinishedBattle) {
        case 1:
            // IsWin matters only in this case. For example, 1 with IsWin 2 gives "Battle_0480", 1
            // without IsWin gives "Battle_0402", and 1 with IsWin 3 gives two empty keys.
            if (!IsWin) return {"Battle_0410", "Battle_0402"};
            if (*IsWin < 0 || *IsWin > 2) return {"", ""};
            return {"Battle_0410", *IsWin == 0 ? "Battle_0478" : *IsWin == 1 ? "Battle_0479" : "Battle_0480"};
        case 3:
            return {"Battle_0410", "Battle_0413"};
        case 4:
            return {"Battle_0410", "Battle_0474"};
        default:
            return {"Battle_0412", "Battle_0401"};
    }
}
static FinishedBattle ReadFinishedBattle(const Json& data, const int&) {
    // The box and the campaign come before the check for a battle, so they are updated even if
    // there was none.
    ReadTreasureBoxCp(data);
    if (auto* const campaign = data.Find("treasure_info"); campaign && !campaign->IsNull())
        Data::MyPageNotifications->CampaignBattleWin.Read(*campaign);
    auto& checked = PartOf(data, "check_unfinished_battle");
    FinishedBattle battle{checked.IsNull() ? 0 : checked.ToInt(), {}};
    // Past this point the answer must hold the class lists; for 0 they aren't looked at.
    if (!battle.CheckUnfinishedBattle) return battle;
    if (auto* const isWin = data.Find("is_win")) battle.IsWin = ParseNumber<int>(isWin->ToText());
    PlayerHoldings::Current().SetClassPrm(data["user_class_list"], data["user_rank_match_list"]);
    ParseUserRank(data);
    // The status counts only if the last home answer reported an unfinished battle.
    if (auto* const freebie = data.Find("freebie_status"); freebie && Data::MyPage->IsExistUnfinishedBattle)
        Data::ArenaData->CompetitionData.FreebieStatus = ArenaCompetition::FreebieStatusType(freebie->ToInt());
    return battle;
}
std::shared_ptr<AnsweredTask<FinishedBattle>> MyPageFinishBattleTask() {
    static constexpr Request<FinishedBattle(int)> finish{ApiType::MypageFinishBattle, {"SDTRB"}, ReadFinishedBattle};
    // Read before the reset below, so one request reports the flag and the next sends 0 unless it
    // has been set again.
    int const hasReplacedConnection = int(Prefs::GetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG));
    Prefs::SetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG, 0.f);
    return finish(hasReplacedConnection);
}

void ReadRefresh(const Json& data) {
    Data::Load->data->receiveInviteCount = data.Get("friend_battle_invite_count", 0);
    // Unlike in ParseBadgeInfos, a missing part clears the message here instead of keeping it.
    Data::MyPageNotifications->GatheringMatching =
        PartOf(data, "gathering_notification").Get("matching_established_message", "");
    if (auto* const shops = data.Find("shop_notification")) {  // there may be a new free pack
        ShopNotification news;
        news.SetShopNotification(*shops);
        Data::ShopNotification.Set(std::move(news));
    }
}
}  // namespace quivel
