#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/player_static_data.h"
#include "net/read.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

namespace {
void ReadUserInfo(LoadDraft& draft, const Json& user) {
    auto& info = draft.player.userInfo;
    info.name = user["name"].ToText();
    info.birth_day = user["birth"].ToText();
    info.selected_emblem_id = user["selected_emblem_id"].ToLong();
    info.selected_degree_id = user["selected_degree_id"].ToInt();
    info.country_code = user.Get("country_code", "");
    bool const isOfficial = user["is_official"].ToInt() == 1;
    bool const isShown = user["is_official_mark_displayed"].ToInt() == 1;
    draft.whenRead.push_back([=] {
        PlayerStaticData::IsOfficialUser = isOfficial;
        PlayerStaticData::IsOfficialUserDisplay = isShown;
    });
}

void ReadLootBoxes(LoadDraft& draft, const Json& row) {
    constexpr const char* keys[] = {
        "pack", "arena_2pick", "arena_sealed", "arena_colosseum", "arena_competition", "special_shop"};
    for (std::size_t i = 0; row.Size() && i < std::size(keys); ++i)
        draft.player.LootBoxReguration[i] = row[keys[i]].ToInt() == 1;
}

void ReadCrystals(LoadDraft& draft, const Json& count) {
    draft.player.total_crystal = count["total_crystal"].ToInt();
    draft.detail.free_crystal = count["free_crystal"].ToInt();
    draft.detail.charge_crystal = count["crystal"].ToInt();
    draft.player.red_ether = count["red_ether"].ToInt();
    draft.player.rupy = count["rupy"].ToInt();
}

void ReadItemDates(LoadDraft& draft, const Json& list) {
    for (auto& row : list.Items()) {
        int const id = row["item_id"].ToInt();
        auto const start = row.Get("start_date", ""), end = row["expire_date"].ToText();
        if (!start.empty() && TimeUtil::ToUnixTime(TimeUtil::ParseServerTime(start)) - draft.serverTime > 1)
            draft.detail.UserItemNotStartList.push_back(id);
        if (!end.empty()) draft.detail.UserItemExpireTimeDictionary[id] = TimeUtil::ParseServerTime(end);
    }
}

template <class Ids>
void ReadIds(Ids& ids, const Json& list, const char* key) {
    for (auto& row : list.Items()) ids.insert(row[key].ToLong());
}

constexpr LoadRow accountRows[] = {
    {"user_info", true, ReadUserInfo},
    {"loot_box_regulation", true, ReadLootBoxes},
    {"user_crystal_count", true, ReadCrystals},
    {"user_item_list", true,
     [](LoadDraft& d, const Json& v) {
         for (auto& row : v.Items()) d.player.userItemDict[row["item_id"].ToInt()] = row["number"].ToInt();
     }},
    {"item_expire_date", false, ReadItemDates},
    {"spot_point", true, [](LoadDraft& d, const Json& v) { d.player.spotcardPoint = v.ToInt(); }},
    {"friend_battle_invite_count", true, [](LoadDraft& d, const Json& v) { d.detail.receiveInviteCount = v.ToInt(); }},
    {"user_config", false, [](LoadDraft& d, const Json& v) { d.detail.userConfig.Parse(v); }},
    {"user_tutorial", true, [](LoadDraft& d, const Json& v) { d.detail.userTutorial.Update(v); }},
    {"default_setting", true,
     [](LoadDraft& d, const Json& v) {
         d.player.DefaultEmblemId = v["default_emblem_id"].ToLong();
         d.player.DefaultDegreeId = v["default_degree_id"].ToInt();
     }},
    {"user_emblem_list", true,
     [](LoadDraft& d, const Json& v) { ReadIds(d.player.acquiredEmblemList, v, "emblem_id"); }},
    {"user_degree_list", true,
     [](LoadDraft& d, const Json& v) { ReadIds(d.player.acquiredDegreeList, v, "degree_id"); }},
    {"user_leader_skin_list", true,
     [](LoadDraft& d, const Json& v) {
         for (auto& row : v.Items())
             if (row["is_owned"].ToBool()) d.player.AcquiredSkinList.push_back(row["leader_skin_id"].ToInt());
     }},
    {"user_sleeve_list", true,
     [](LoadDraft& d, const Json& v) { ReadIds(d.player.acquiredSleeveList, v, "sleeve_id"); }},
    {"user_mypage_list", true, [](LoadDraft& d, const Json& v) { d.player.AcquiredMyPageBGList = ReadTexts(v); }},
    {"user_class_list", true,
     [](LoadDraft& d, const Json& v) { d.holdings.SetClassPrm(v, d.answer["data"]["user_rank_match_list"]); }},
    {"loading_exclusion_card_list", true,
     [](LoadDraft& d, const Json& v) { d.detail.LoadingExclusionCardList = ReadNumbers(v); }},
    {"battle_recovery_status", true, [](LoadDraft& d, const Json& v) { d.detail.BattleRecoveryStatus = v.ToInt(); }},
    {"room_recovery_status", true, [](LoadDraft& d, const Json& v) { d.detail.RoomRecoveryStatus = v.ToInt(); }},
    {"challenge_config", true,
     [](LoadDraft& d, const Json& v) {
         d.detail.challengeConfig = {v["use_challenge_two_pick_premium_card"].ToInt() == 1,
                                     v["challenge_two_pick_sleeve_id"].ToLong(),
                                     v["challenge_sealed_sleeve_id"].ToLong()};
     }},
    {"is_battle_pass_period", true,
     [](LoadDraft& d, const Json& v) {
         d.whenRead.push_back([isPeriod = v.ToBool()] { Data::IsBattlePassPeriod = isPeriod; });
     }},
    {"feature_maintenance_list", true,
     [](LoadDraft& d, const Json& v) { d.whenRead.push_back([&v] { Data::ParseMaintenance(v); }); }},
    {"card_set_id_for_resource_dl_view", false,
     [](LoadDraft& d, const Json& v) { d.detail.ResourceDlViewID = v.ToInt(); }},
    {"open_battle_field_id_list", false,
     [](LoadDraft& d, const Json& v) {
         d.player.OpenBattleFieldIdList = ReadTexts(v);
         d.whenRead.push_back([] {
             PlayerPrefsWrapper::TurnOnFirsStageIfStageIdListAllOff(PlayerRecords::Current().OpenBattleFieldIdList);
         });
     }},
};

constexpr HomeRow accountHomeRows[] = {
    {"user_info", true,
     [](HomeDraft& d, const Json& v) {
         d.whenRead.push_back([name = v["name"].ToText()] { PlayerStaticData::SetUserName(name); });
     }},
    {"user_config", true,
     [](HomeDraft& d, const Json& v) {
         auto config = Data::Load->data->userConfig;
         config.Parse(v);
         d.whenRead.push_back([config] { Data::Load->data->userConfig = config; });
     }},
    {"user_item_list", false,
     [](HomeDraft& d, const Json& v) {
         if (v.IsNull()) return;
         std::map<int, int> items;
         for (auto& row : v.Items()) items[row["item_id"].ToInt()] = row["number"].ToInt();
         d.whenRead.push_back([items] { PlayerRecords::Current().userItemDict = items; });
     }},
    {"friend_battle_invite_count", false,
     [](HomeDraft& d, const Json& v) {
         d.whenRead.push_back([count = v.IsNull() ? 0 : v.ToInt()] { Data::Load->data->receiveInviteCount = count; });
     }},
    {"feature_maintenance_list", false,
     [](HomeDraft& d, const Json& v) { d.whenRead.push_back([&v] { Data::ParseMaintenance(v); }); }},
    {"is_battle_pass_period", false,
     [](HomeDraft& d, const Json& v) {
         d.whenRead.push_back([isPeriod = !v.IsNull() && v.ToBool()] { Data::IsBattlePassPeriod = isPeriod; });
     }},
};
}  // namespace

AnswerRows AccountAnswerRows() { return {accountRows, accountHomeRows}; }
}  // namespace quivel
