#include "net/requests/account/load_detail.h"

#include <functional>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/savedata_manager.h"
#include "game/decks/deck_groups.h"
#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "game/player/player_state.h"
#include "game/player/server_format.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/account/certification.h"

namespace quivel {
using engine::Json;

// ---- parts of the answer

void UserConfig::Parse(const Json& config) {
    auto const flag = [&](const char* key) { return config[key].ToInt() == 1; };
    UserConfig read;
    read.ReceivedInvite = flag("receive_invitation");
    read.ReceivedInviteInBattle = flag("receive_invitation_in_battle");
    read.ReceivedInviteInOffline = flag("receive_invitation_in_offline");
    read.ReceivedFriendApply = flag("receive_friend_apply");
    read.ArrowAdjustSend = flag("is_allow_send_adjust");
    read.IsFoilPreferred = flag("is_foil_preferred");
    read.IsPrizePreferred = flag("is_prize_preferred");
    *this = read;
    SavedataManager().SetInt("ADJUST_ON", ArrowAdjustSend);
}

int UserTutorial::TutorialStep() {
    constexpr int presentBoxClosed = 2003, cardPackShopClosed = 2007;
    bool const isOnTheWay = tutorial_step == TUTORIAL_STEP_RECEIVE_GIFT || tutorial_step == TUTORIAL_STEP_BUY_CARD_PACK;
    if (isOnTheWay && (Data::IsMaintenance(presentBoxClosed) || Data::IsMaintenance(cardPackShopClosed)))
        tutorial_step = TUTORIAL_END;
    return tutorial_step;
}
void UserTutorial::Update(const Json& data) { tutorial_step = data.Get("tutorial_step", tutorial_step); }

namespace {
// What is read, aside from what the game knows until all of it could be read.
struct Draft {
    LoadDetail detail;
    PlayerRecords player;
    CardRules rules = CardRules::Current();
    PlayerHoldings holdings = PlayerHoldings::Current();  // marks of new cards stay
    const Json& answer;
    std::int64_t serverTime;
    std::vector<std::function<void()>> whenRead;
};

std::vector<int> Numbers(const Json& list) {
    std::vector<int> numbers;
    for (auto& item : list.Items()) numbers.push_back(item.ToInt());
    return numbers;
}
std::vector<std::string> Texts(const Json& list) {
    std::vector<std::string> texts;
    for (auto& item : list.Items()) texts.push_back(item.ToText());
    return texts;
}

void ReadUserInfo(Draft& draft, const Json& user) {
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

void ReadLootBoxes(Draft& draft, const Json& row) {
    constexpr const char* keys[] = {
        "pack", "arena_2pick", "arena_sealed", "arena_colosseum", "arena_competition", "special_shop"};
    for (std::size_t i = 0; row.Size() && i < std::size(keys); ++i)
        draft.player.LootBoxReguration[i] = row[keys[i]].ToInt() == 1;
}

void ReadCrystals(Draft& draft, const Json& count) {
    draft.player.total_crystal = count["total_crystal"].ToInt();
    draft.detail.free_crystal = count["free_crystal"].ToInt();
    draft.detail.charge_crystal = count["crystal"].ToInt();
    draft.player.red_ether = count["red_ether"].ToInt();
    draft.player.rupy = count["rupy"].ToInt();
}

void ReadItemDates(Draft& draft, const Json& list) {
    for (auto& row : list.Items()) {
        int const id = row["item_id"].ToInt();
        auto const start = row.Get("start_date", ""), end = row["expire_date"].ToText();
        if (!start.empty() && TimeUtil::ToUnixTime(start) - draft.serverTime > 1)
            draft.detail.UserItemNotStartList.push_back(id);
        if (!end.empty()) draft.detail.UserItemExpireTimeDictionary[id] = TimeUtil::ParseDateTime(end);
    }
}

void ReadCards(Draft& draft, const Json& list) {
    CardCounts cards;
    std::vector<int> favourites;
    for (auto& row : list.Items()) {
        int const id = row["card_id"].ToInt();
        cards[id] = row["number"].ToInt();
        if (row.Get("is_protected", 0) != 0) favourites.push_back(id);
    }
    draft.holdings.SetUserOwnCardData(std::move(cards));
    draft.holdings.FavoriteCardList = std::move(favourites);
}

void ReadRedEther(Draft& draft, const Json& list) {
    draft.rules.OverwriteGetRedEtherDict.clear();
    draft.rules.OverwriteUseRedEtherDict.clear();
    for (auto& row : list.Items()) {
        int const id = row["card_id"].ToInt();
        if (auto* const get = row.Find("get_red_ether")) draft.rules.OverwriteGetRedEtherDict[id] = get->ToInt();
        if (auto* const use = row.Find("use_red_ether")) draft.rules.OverwriteUseRedEtherDict[id] = use->ToInt();
    }
}

void ReadRank(Draft& draft, UserRank& rank, Format format, const Json& row) {
    rank.rank = row["rank"].ToInt();
    rank.battle_point = row["battle_point"].ToInt();
    rank.master_point = row["master_point"].ToInt();
    rank.successive_win_number = row["successive_win_number"].ToInt();
    rank.is_master_rank = row["is_master_rank"].ToInt() != 0;
    rank.is_grand_master_rank = row.Get("is_grand_master_rank", 0) != 0;
    auto& promotion = rank.user_promotion_match;
    promotion.is_promotion = row["is_promotion"].ToInt() != 0;
    if (promotion.is_promotion) {
        auto& match = row["user_promotion_match"];
        promotion.match_count = match["match_count"].ToInt();
        promotion.battle_result = match["battle_result"].ToInt();
        promotion.win = match["win"].ToInt();
        promotion.lose = match["lose"].ToInt();
    }
    if (!rank.is_master_rank) return;
    auto& points = rank.grandMasterData;
    if (format == Format::Crossover) {
        points.currentMasterPoint = rank.master_point;
        return;
    }
    points.targetMasterPoint = row.Get("target_grand_master_point", 0);
    points.currentMasterPoint = row.Get("current_grand_master_point", 0);
    bool const isGiven = row.Has("target_grand_master_point") || row.Has("current_grand_master_point");
    draft.whenRead.push_back([isGiven] { UserRank::IsGrandMasterAvailability = isGiven; });
}

void ReadRanks(Draft& draft, const Json& list) {
    auto& ranks = draft.player.userRank;
    for (auto format : {Format::Rotation, Format::Unlimited, Format::Crossover, Format::MyRotation}) ranks[format] = {};
    for (auto& row : list.Items()) {
        auto const format = ParseApiFormat(row["deck_format"].ToInt());
        if (auto const rank = ranks.find(format); rank != ranks.end())
            ReadRank(draft, rank->second, format, row);
        else
            engine::LogError("The load answer has a rank for a format without ranks");
    }
}

RankInfo ReadRankInfo(const Json& row) {
    RankInfo rank;
    rank.RankId = row["rank_id"].ToInt();
    rank.rank_name = row["rank_name"].ToText();
    rank.necessary_point = row["necessary_point"].ToInt();
    rank.accumulate_point = row["accumulate_point"].ToInt();
    rank.match_count = row["match_count"].ToInt();
    rank.necessary_win = row["necessary_win"].ToInt();
    rank.reset_lose = row["reset_lose"].ToInt();
    return rank;
}
void ReadRankTable(Draft& draft, const Json& list) {
    int reached = 0;  // by the master ranks before
    for (auto& row : list.Items()) {
        auto& ranks = draft.player.RankInfoList;
        ranks.push_back(ReadRankInfo(row));
        if (std::ssize(ranks) <= UserRank::MASTER_RANK_INDEX) continue;
        int const points = row["accumulate_master_point"].ToInt();
        ranks.back().necessaryMasterPoint = points - std::exchange(reached, points);
    }
}

void ReadClassLevels(Draft& draft, const Json& list) {
    for (auto& row : list.Items())
        draft.player.classCharaExpList.push_back(
            {row["level"].ToInt(), row["necessary_exp"].ToInt(), row["accumulate_exp"].ToInt()});
}

// Which cards a crossover deck may hold, and the ranks of that format.
void ReadCrossover(Draft& draft, const Json& info) {
    auto const numbers = [&](const char* key) {
        auto* const list = info.Find(key);
        return list ? Numbers(*list) : std::vector<int>();
    };
    draft.rules.crossoverCardSetList = numbers("card_set_id_list");
    draft.rules.crossoverReprintedBaseCardIds = numbers("reprinted_base_card_ids");
    draft.rules.RestrictedCard = {};
    if (auto* const limits = info.Find("restricted_base_card_id_list"))
        draft.rules.RestrictedCard.Parse(limits->Dump());
    draft.player.crossoverRankInfoList.clear();
    for (auto& row : info["rank_info"].Items()) draft.player.crossoverRankInfoList.push_back(ReadRankInfo(row));
}

template <class Ids>
void ReadIds(Ids& ids, const Json& list, const char* key) {
    for (auto& row : list.Items()) ids.insert(row[key].ToLong());
}

void ReadPrerelease(Draft& draft, const Json& info) {
    constexpr int preRotation = 1;
    CardRules::Prerelease next;
    next.isPreRotation = info["pre_release_status"].ToInt() == preRotation;
    next.NextCardSetId = info["next_card_set_id"].ToInt();
    next.RotationCardSetList = Numbers(info["rotation_card_set_id_list"]);
    next.ReprintedBaseCardIds = Numbers(info["reprinted_base_card_ids"]);
    next.LatestReprintedBaseCardIds = Numbers(info["latest_reprinted_base_card_ids"]);
    draft.rules.prerelease = std::move(next);
}

// One row for each member of the answer, in the order in which they are read. A feature that brings its own adds a row.
struct Row {
    const char* key;
    bool isRequired;
    void (*read)(Draft&, const Json& value);
};
constexpr Row rows[] = {
    {"maintenance_card_list", true, [](Draft& d, const Json& v) { d.holdings.SetMaintenanceCardIds(v); }},
    {"unlimited_restricted_base_card_id_list", true,
     [](Draft& d, const Json& v) {
         d.rules.UnlimitedRestrictedCardList.clear();
         for (auto& [id, count] : v.Members())
             if (auto const baseCardId = ParseInt(id))
                 d.rules.UnlimitedRestrictedCardList.push_back({*baseCardId, count.ToInt()});
     }},
    {"rotation_card_set_id_list", true,
     [](Draft& d, const Json& v) {
         d.rules.RotationCardSetList.clear();
         for (auto& row : v.Items()) d.rules.RotationCardSetList.push_back(row["card_set_id"].ToInt());
     }},
    {"red_ether_overwrite_list", true, ReadRedEther},
    {"user_info", true, ReadUserInfo},
    {"loot_box_regulation", true, ReadLootBoxes},
    {"user_crystal_count", true, ReadCrystals},
    {"user_item_list", true,
     [](Draft& d, const Json& v) {
         for (auto& row : v.Items()) d.player.userItemDict[row["item_id"].ToInt()] = row["number"].ToInt();
     }},
    {"item_expire_date", false, ReadItemDates},
    {"spot_point", true, [](Draft& d, const Json& v) { d.player.spotcardPoint = v.ToInt(); }},
    {"friend_battle_invite_count", true, [](Draft& d, const Json& v) { d.detail.receiveInviteCount = v.ToInt(); }},
    {"user_tutorial", true, [](Draft& d, const Json& v) { d.detail.userTutorial.Update(v); }},
    {"default_setting", true,
     [](Draft& d, const Json& v) {
         d.player.DefaultEmblemId = v["default_emblem_id"].ToLong();
         d.player.DefaultDegreeId = v["default_degree_id"].ToInt();
     }},
    {"user_emblem_list", true, [](Draft& d, const Json& v) { ReadIds(d.player.acquiredEmblemList, v, "emblem_id"); }},
    {"user_degree_list", true, [](Draft& d, const Json& v) { ReadIds(d.player.acquiredDegreeList, v, "degree_id"); }},
    {"user_leader_skin_list", true,
     [](Draft& d, const Json& v) {
         for (auto& row : v.Items())
             if (row["is_owned"].ToBool()) d.player.AcquiredSkinList.push_back(row["leader_skin_id"].ToInt());
     }},
    {"user_sleeve_list", true, [](Draft& d, const Json& v) { ReadIds(d.player.acquiredSleeveList, v, "sleeve_id"); }},
    {"user_mypage_list", true, [](Draft& d, const Json& v) { d.player.AcquiredMyPageBGList = Texts(v); }},
    {"user_card_list", true, ReadCards},
    {"user_class_list", true,
     [](Draft& d, const Json& v) { d.holdings.SetClassPrm(v, d.answer["data"]["user_rank_match_list"]); }},
    {"user_rank", true, ReadRanks},
    {"rank_info", true, ReadRankTable},
    {"class_exp", true, ReadClassLevels},
    {"loading_exclusion_card_list", true,
     [](Draft& d, const Json& v) { d.detail.LoadingExclusionCardList = Numbers(v); }},
    {"battle_recovery_status", true, [](Draft& d, const Json& v) { d.detail.BattleRecoveryStatus = v.ToInt(); }},
    {"room_recovery_status", true, [](Draft& d, const Json& v) { d.detail.RoomRecoveryStatus = v.ToInt(); }},
    {"reprinted_base_card_ids", true, [](Draft& d, const Json& v) { d.rules.ReprintedBaseCardIds = Numbers(v); }},
    {"spot_cards", false, [](Draft& d, const Json& v) { d.holdings.SpotCardData.SetSpotCardData(v); }},
    {"card_master_hash", false,
     [](Draft& d, const Json& v) {
         d.detail.CardMasterUpdateInfo = {.NeedUpdateLocalCardMaster = true, .NewCardMasterHash = v.ToText()};
     }},
    {"pre_release_info", false, ReadPrerelease},
    {"crossover_info", false, ReadCrossover},
    {"my_rotation_info", false,
     [](Draft& d, const Json& v) {
         MyRotationAllInfo rotations;
         rotations.Parse(v);
         d.whenRead.push_back([rotations] { MyRotationAllInfo::Current() = rotations; });
     }},
    {"challenge_config", true,
     [](Draft& d, const Json& v) {
         d.detail.challengeConfig = {v["use_challenge_two_pick_premium_card"].ToInt() == 1,
                                     v["challenge_two_pick_sleeve_id"].ToLong(),
                                     v["challenge_sealed_sleeve_id"].ToLong()};
     }},
    {"is_battle_pass_period", true,
     [](Draft& d, const Json& v) {
         d.whenRead.push_back([isPeriod = v.ToBool()] { Data::IsBattlePassPeriod = isPeriod; });
     }},
    {"feature_maintenance_list", true,
     [](Draft& d, const Json& v) { d.whenRead.push_back([&v] { Data::ParseMaintenance(v); }); }},
    {"card_set_id_for_resource_dl_view", false, [](Draft& d, const Json& v) { d.detail.ResourceDlViewID = v.ToInt(); }},
    {"open_battle_field_id_list", false,
     [](Draft& d, const Json& v) {
         d.player.OpenBattleFieldIdList = Texts(v);
         d.whenRead.push_back([] {
             PlayerPrefsWrapper::TurnOnFirsStageIfStageIdListAllOff(PlayerRecords::Current().OpenBattleFieldIdList);
         });
     }},
};

// Tables that were read before this answer don't know yet what the player owns.
void TellMaster(const PlayerRecords& player) {
    auto const master = Master::Current();
    if (!master->isMasterDataLoaded) return;
    auto const tell = [](auto& manager, auto& ids) {
        for (auto const id : ids)
            if (manager.IsContainsInMaster(id)) manager.Acquired(id), manager.UnsetNew(id);
    };
    tell(master->EmblemMgr, player.acquiredEmblemList);
    tell(master->DegreeMgr, player.acquiredDegreeList);
    tell(master->SleeveMgr, player.acquiredSleeveList);
}
}  // namespace

void LoadDetail::ConvertJsonData(std::shared_ptr<const Json> answer) {
    auto& data = (*answer)["data"];
    Draft draft{.answer = *answer, .serverTime = (*answer)["data_headers"]["servertime"].ToLong()};
    draft.player.crossoverRankInfoList = PlayerRecords::Current().crossoverRankInfoList;
    draft.holdings.SpotCardData = {};
    draft.rules.prerelease.reset();
    for (auto& row : rows) {
        if (auto* const value = data.Find(row.key))
            row.read(draft, *value);
        else if (row.isRequired)
            throw std::runtime_error("the load answer has no " + std::string(row.key));
    }
    draft.player.IsLoaded = true;
    draft.player.ViewerId = Certification::ViewerId();
    draft.detail.responseData = std::move(answer);

    PlayerRecords::Current() = std::move(draft.player);
    PlayerHoldings::Current() = std::move(draft.holdings);
    CardRules::Current() = std::move(draft.rules);
    for (auto& run : draft.whenRead) run();
    Data::Load->data = std::make_shared<LoadDetail>(std::move(draft.detail));
    Data::User.Set({TimeUtil::FromUnixTime(draft.serverTime), TimeUtil::Uptime()});
    UpdateTutorial({});
    TellMaster(PlayerRecords::Current());
}

void UpdateTutorial(const Json& data) {
    auto& tutorial = Data::Load->data->userTutorial;
    tutorial.Update(data);
    PlayerState::Current().tutorialStep = tutorial.TutorialStep();
}

bool LoadDetail::IsExistLoginBonusData() const {
    auto const* const bonus = responseData ? (*responseData)["data"].Find("daily_login_bonus") : nullptr;
    auto const* const normal = bonus ? bonus->Find("normal") : nullptr;
    return normal && normal->Size() > 0;
}

void SetDeckListDataWithLodeIndex() {
    constexpr struct {
        const char* key;
        Format format;
    } decks[] = {{"user_deck_unlimited", Format::Unlimited},
                 {"user_deck_rotation", Format::Rotation},
                 {"user_deck_pre_rotation", Format::PreRotation},
                 {"user_deck_crossover", Format::Crossover},
                 {"user_deck_my_rotation", Format::MyRotation}};
    auto const answer = Data::Load->data->responseData;
    if (!answer) return;
    for (auto& row : decks)
        if (auto* const group = (*answer)["data"].Find(row.key))
            if (auto* const list = group->Find("user_deck_list"))
                DeckListUtility::DeckListUpdate(
                    DeckListUtility::CreateDeckGroup(*list, row.format, DeckAttributeType::CustomDeck));
}
}  // namespace quivel
