/*
 * Reads and changes the player's data in the shared PlayerRecords and keeps the emblem, country
 * and rank pictures in step with it. Getters look their values up at each call, and the rank
 * methods combine the player's record for a format with that format's rank table. A new emblem or
 * country is stored first and its picture reloaded afterwards, because the picture reads its name
 * back from the records. A picture counts its running loads, holds requests until the last one
 * ends, and only then gives up the assets it replaced. UsePictures has to come before the first
 * load.
 */
#include "masterdata/player_static_data.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/data/numbers.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "masterdata/player_records.h"

namespace quivel {
namespace {
PlayerRecords& Records() { return PlayerRecords::Current(); }

struct Pictures {
    using Kind = IPlayerPictures::Kind;
    PlayerStaticData::UserTex emblem{Kind::Emblem}, country{Kind::Country}, rank{Kind::RankIcon};
};
// Handed out by reference so that Clear can put a new set in its place.
std::unique_ptr<Pictures>& AllPictures() {
    static auto pictures = std::make_unique<Pictures>();
    return pictures;
}
// Null until UsePictures is called, and not owned here. End uses it without a check, so it has to
// stay set while a load runs.
IPlayerPictures*& Assets() {
    static IPlayerPictures* assets = nullptr;
    return assets;
}
}  // namespace

// Crossover takes its table from the card rules; all other formats share the one in the records.
const std::vector<RankInfo>& PlayerStaticData::Ranks(Format format) {
    return format == Format::Crossover ? CardRules::Current().crossover.Ranks : Records().RankInfoList;
}

// The result points into the rank table, so it is valid only while that table stays unchanged.
const RankInfo* PlayerStaticData::GetRankInfo(Format format, int rankId) {
    auto& ranks = Ranks(format);
    if (format == Format::Crossover) {  // its ranks may begin with another number than 1
        auto const rank = std::find_if(ranks.begin(), ranks.end(), [&](auto& r) { return r.RankId == rankId; });
        return rank == ranks.end() ? nullptr : &*rank;
    }
    // The row is found by position: rank 5 is at index 4. Numbers below 1 or past the end give
    // null.
    return rankId >= 1 && rankId <= std::ssize(ranks) ? &ranks[rankId - 1] : nullptr;
}

int PlayerStaticData::UserViewerID() { return Records().ViewerId; }
const std::string& PlayerStaticData::UserName() { return Records().userInfo.name; }
void PlayerStaticData::SetUserName(std::string_view name) { Records().userInfo.name = name; }
const std::string& PlayerStaticData::UserBirthDay() { return Records().userInfo.birth_day; }
void PlayerStaticData::SetUserBirthDay(std::string_view day) { Records().userInfo.birth_day = day; }
// Comes from the player prefs, unlike the country code, which is kept in the records.
std::string PlayerStaticData::UserRegionCode() {
    return PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::CURRENT_REGION_CODE);
}
const std::string& PlayerStaticData::UserCountryCode() { return Records().userInfo.country_code; }
void PlayerStaticData::SetUserCountryCode(std::string_view code) {
    auto& stored = Records().userInfo.country_code;
    if (stored == code) return;
    // The new code must be stored before the reload, since the picture takes its name from the
    // records.
    auto const former = std::exchange(stored, std::string(code));
    UserCountryTexture().ReLoadTexture(former, stored);
}
std::int64_t PlayerStaticData::UserEmblemID() { return Records().userInfo.selected_emblem_id; }
void PlayerStaticData::SetUserEmblemID(std::int64_t id) {
    auto const former = std::exchange(Records().userInfo.selected_emblem_id, id);
    if (former != id) UserEmblemTexture().ReLoadTexture(std::to_string(former), std::to_string(id));
}
int PlayerStaticData::UserDegreeID() { return Records().userInfo.selected_degree_id; }
void PlayerStaticData::SetUserDegreeID(int id) { Records().userInfo.selected_degree_id = id; }

int PlayerStaticData::UserCrystalCount() { return Records().total_crystal; }
int PlayerStaticData::UserRupyCount() { return Records().rupy; }
int PlayerStaticData::UserRedEtherCount() { return Records().red_ether; }
int PlayerStaticData::UserSpotCardPointCount() { return Records().spotcardPoint; }
// An item without an entry counts as 0. The lookup uses find because operator[] would add an
// entry.
int PlayerStaticData::GetItemNum(int itemId) {
    auto const item = Records().userItemDict.find(itemId);
    return item == Records().userItemDict.end() ? 0 : item->second;
}
void PlayerStaticData::UpdateItemNum(int itemId, int num) { Records().userItemDict[itemId] = num; }
// LootBoxType::MAX is one past the last flag, so at throws for it.
bool PlayerStaticData::IsLootBoxRegulation(LootBoxType type) { return Records().LootBoxReguration.at(int(type)); }
bool PlayerStaticData::IsPurchaseNotificationOfLootBox() {
    auto& flags = Records().LootBoxReguration;
    return std::find(flags.begin(), flags.end(), true) != flags.end();
}

// Currencies and items get num as their new total. For sleeves, emblems, degrees, skins and
// backgrounds only the id matters, and num is just passed on to the listeners. Other types change
// nothing here but still raise the event.
void PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type type, std::int64_t id, int num) {
    using enum UserGoods::Type;
    auto& records = Records();
    auto const master = Master::Current();
    switch (type) {
        case RedEther:
            records.red_ether = num;
            break;
        case Crystal:
            records.total_crystal = num;
            break;
        case Rupy:
            records.rupy = num;
            break;
        case SpotCardPoint:
            records.spotcardPoint = num;
            break;
        case Item:
            UpdateItemNum(static_cast<int>(id), num);
            break;
        case Sleeve:
            master->SleeveMgr.Acquired(id);
            break;
        case Emblem:
            master->EmblemMgr.Acquired(id);
            break;
        case Degree:
            master->DegreeMgr.Acquired(id);
            break;
        case Skin:
            // A skin id that gives no master entry is skipped.
            if (auto* skin = master->GetCharaPrmBySkinId(static_cast<int>(id))) skin->Acquired();
            break;
        case MyPageBG:
            records.AcquiredMyPageBGList.push_back(std::to_string(id));
            break;
        default:
            break;
    }
    // Raised last, so that listeners which read the counts already see the new ones.
    OnGoodsChanged()(type, id, num);
}

// Applies the rewards in order, each with its own event. A missing key throws, and the rewards
// before it stay applied.
void PlayerStaticData::UpdateHaveUserGoodsNumByJsonData(std::string_view json) {
    // The server may send a number as text, as a fraction or as a whole number: "30", 30.0 and 30
    // all give 30.
    auto const number = [](const nlohmann::json& value) {
        return value.is_string()         ? ToNumber<std::int64_t>(value.get<std::string>())
               : value.is_number_float() ? engine::ToWhole<std::int64_t>(value.get<double>())
                                         : value.get<std::int64_t>();
    };
    for (auto& reward : nlohmann::json::parse(json))
        UpdateHaveUserGoodsNum(UserGoods::Type(number(reward.at("reward_type"))), number(reward.at("reward_id")),
                               engine::ToWhole(double(number(reward.at("reward_num")))));
}

// Types without a stored total, such as sleeves, give 0 even if the player owns the id.
int PlayerStaticData::GetHaveUserGoods(UserGoods::Type type, std::int64_t id) {
    switch (type) {
        case UserGoods::Type::RedEther:
            return UserRedEtherCount();
        case UserGoods::Type::Crystal:
            return UserCrystalCount();
        case UserGoods::Type::Item:
            return GetItemNum(static_cast<int>(id));
        case UserGoods::Type::Rupy:
            return UserRupyCount();
        case UserGoods::Type::SpotCardPoint:
            return UserSpotCardPointCount();
        default:
            return 0;
    }
}
engine::Event<void(UserGoods::Type, std::int64_t, int)>& PlayerStaticData::OnGoodsChanged() {
    static engine::Event<void(UserGoods::Type, std::int64_t, int)> event;
    return event;
}

// PreRotation has no record of its own and uses that of Rotation. The reference leads to the
// stored record, so changes through it last.
quivel::UserRank& PlayerStaticData::RankRecord(Format format) {
    auto const rank = Records().userRank.find(format == Format::PreRotation ? Format::Rotation : format);
    if (rank == Records().userRank.end()) throw std::invalid_argument("this format has no ranks");
    return rank->second;
}
// Gives 0 until the load request is answered, so screens may ask early. The other rank getters go
// straight to RankRecord and throw if the format has no entry yet.
int PlayerStaticData::UserRank(Format format) { return Records().IsLoaded ? RankRecord(format).rank : 0; }
int PlayerStaticData::UserBattlePoint(Format format) { return RankRecord(format).battle_point; }
int PlayerStaticData::UserMasterPoint(Format format) { return RankRecord(format).master_point; }
bool PlayerStaticData::IsMasterRank(Format format) { return RankRecord(format).is_master_rank; }
bool PlayerStaticData::IsGrandMasterRank(Format format) { return RankRecord(format).is_grand_master_rank; }

Format PlayerStaticData::HighRankFormat() {
    auto const &rotation = RankRecord(Format::Rotation), &unlimited = RankRecord(Format::Unlimited);
    bool isUnlimited = unlimited.rank > rotation.rank;
    // Equal ranks are decided by points: master points at master rank, otherwise battle points. A
    // full tie goes to Unlimited, so rank 10 with 500 points in both formats gives Unlimited.
    if (unlimited.rank == rotation.rank)
        isUnlimited = rotation.is_master_rank ? unlimited.master_point >= rotation.master_point
                                              : unlimited.battle_point >= rotation.battle_point;
    return isUnlimited ? Format::Unlimited : Format::Rotation;
}
int PlayerStaticData::UserRankHighAllFormat() {
    return std::max(UserRank(Format::Rotation), UserRank(Format::Unlimited));
}
int PlayerStaticData::UserBattlePointHighFormat() {
    return std::max(UserBattlePoint(Format::Rotation), UserBattlePoint(Format::Unlimited));
}

// Battle points run on across ranks, so the total at the end of the rank before is subtracted:
// 1500 points with 1200 accumulated before give 300. The first rank subtracts nothing. At master
// rank the current master points are returned instead.
int PlayerStaticData::UserBattlePointEachRank(Format format) {
    auto& record = RankRecord(format);
    if (record.is_master_rank) return record.grandMasterData.currentMasterPoint;
    auto& ranks = Ranks(format);
    bool const isStart = !ranks.empty() && ranks.front().RankId == record.rank;
    auto* const before = isStart ? nullptr : GetRankInfo(format, record.rank - 1);
    return record.battle_point - (before ? before->accumulate_point : 0);
}
// If the rank needs 500 points and 300 are gained, 200 remain. A surplus gives 0, as does a rank
// missing from the table. At master rank this is the target itself, not the difference to it.
int PlayerStaticData::UserNextRankExp(Format format) {
    auto& record = RankRecord(format);
    if (record.is_master_rank) return record.grandMasterData.targetMasterPoint;
    auto* const now = GetRankInfo(format, record.rank);
    return now ? std::max(0, now->necessary_point - UserBattlePointEachRank(format)) : 0;
}
// Compares with the id of the last row, not with the row count, because Crossover's table may
// begin with another number than 1.
bool PlayerStaticData::IsMaxRank(Format format) {
    auto& ranks = Ranks(format);
    return !ranks.empty() && UserRank(format) >= ranks.back().RankId;
}
// matchNum counts from 0: a battle_result of 5, binary 101, means that matches 0 and 2 were won.
// The mask keeps the shift within 0 to 31, as a longer shift is undefined.
bool PlayerStaticData::UserPromotionIsWin(Format format, int matchNum) {
    return RankRecord(format).user_promotion_match.battle_result >> (matchNum & 31) & 1;
}

void PlayerStaticData::UsePictures(IPlayerPictures* assets) { Assets() = assets; }
PlayerStaticData::UserTex& PlayerStaticData::UserEmblemTexture() { return AllPictures()->emblem; }
PlayerStaticData::UserTex& PlayerStaticData::UserCountryTexture() { return AllPictures()->country; }
PlayerStaticData::UserTex& PlayerStaticData::UserRankTexture() { return AllPictures()->rank; }
// The old pictures are destroyed, so references to them end here. Their unanswered requests are
// dropped, and callbacks of loads still running do nothing because alive_ is gone.
void PlayerStaticData::Clear() { AllPictures() = std::make_unique<Pictures>(); }

std::string PlayerStaticData::UserTex::Name() const {
    switch (type_) {
        case IPlayerPictures::Kind::Emblem:
            return std::to_string(UserEmblemID());
        case IPlayerPictures::Kind::Country:
            return UserCountryCode();
        default:
            return TwoDigits(IsHighRank ? UserRankHighAllFormat() : UserRank(Format));
    }
}

void PlayerStaticData::UserTex::LoadTexture() {
    // A country that isn't set yet has an empty name and nothing to load.
    if (!Assets() || Name().empty()) return;
    std::vector<std::string> paths;
    if (type_ == IPlayerPictures::Kind::RankIcon) {
        // Both formats are loaded whichever is shown, which also covers IsHighRank, since the
        // highest rank is one of these two.
        for (auto format : {quivel::Format::Unlimited, quivel::Format::Rotation})
            for (int size : {0, 1}) paths.push_back(Assets()->PathOf(type_, size, TwoDigits(UserRank(format)), false));
        if (!IsHighRank && Format != quivel::Format::Unlimited && Format != quivel::Format::Rotation)
            for (int size : {0, 1}) paths.push_back(Assets()->PathOf(type_, size, Name(), false));
    } else {
        for (int size : {0, 1}) paths.push_back(Assets()->PathOf(type_, size, Name(), false));
    }
    loaded_ = {};
    // Counted before the request, so that a callback running within LoadAssetGroup finds its own
    // load in the count.
    ++loading_;
    // The weak pointer tells the callback whether this picture still exists; without it, a load
    // ending after Clear would use a destroyed object.
    Assets()->LoadAssetGroup(paths, [this, alive = std::weak_ptr(alive_), paths] {
        if (!alive.expired()) End(paths);
    });
}

void PlayerStaticData::UserTex::End(const std::vector<std::string>& paths) {
    --loading_;
    // With overlapping loads only the last to end fetches the textures. Name is read now, so the
    // picture fits the present data and not the data at the time of the request.
    if (loading_ == 0) {
        for (int size : {0, 1}) {
            loaded_[size] = Assets()->LoadTexture(Assets()->PathOf(type_, size, Name(), true));
            // The list is taken out first, so each request is answered once and a callback can add
            // requests without disturbing this loop.
            for (auto& show : std::exchange(waiting_[size], {})) show(loaded_[size]);
        }
        UnloadTexture();
    }
    // Added after UnloadTexture, which would otherwise remove the icons just loaded. They stay
    // listed until a later load has ended.
    if (type_ == IPlayerPictures::Kind::RankIcon)
        rankIconPaths_.insert(rankIconPaths_.end(), paths.begin(), paths.end());
}

// Outside a load the answer comes at once, with an empty reference if nothing was loaded. A size
// other than 0 or 1 throws.
void PlayerStaticData::UserTex::AttachTexture(Show show, int size) {
    if (loading_ > 0)
        waiting_.at(size).push_back(std::move(show));
    else
        show(loaded_.at(size));
}

void PlayerStaticData::UserTex::ReLoadTexture(std::string_view oldId, std::string_view newId) {
    bool const isQueued = std::find(unload_.begin(), unload_.end(), oldId) != unload_.end();
    // The old picture is only queued here and removed when loading ends. Rank icons are tracked by
    // their paths in rankIconPaths_ instead.
    if (type_ != IPlayerPictures::Kind::RankIcon && !oldId.empty() && !isQueued) unload_.emplace_back(oldId);
    if (newId.empty()) {
        loaded_ = {};
        return;
    }
    // A picture that comes back must not be removed: changing from A to B and back to A during a
    // load leaves only B queued.
    std::erase(unload_, newId);
    LoadTexture();
}

void PlayerStaticData::UserTex::UnloadTexture() {
    auto paths = std::exchange(rankIconPaths_, {});
    for (auto& id : std::exchange(unload_, {}))
        for (int size : {0, 1}) paths.push_back(Assets()->PathOf(type_, size, id, false));
    if (!paths.empty()) Assets()->RemoveAssetGroup(paths);
}

CharacterExps CharacterExps::GetClassCharacterExps(int level, int totalExp) {
    CharacterExps exps{.ClassLv = level};
    auto& rows = PlayerRecords::Current().classCharaExpList;
    // For a level outside the table only ClassLv is set and the rest stays 0.
    if (level < 1 || level > std::ssize(rows)) return exps;
    auto& row = rows[level - 1];
    exps.MaxExpInCurrentLv = row.necessary_exp;
    // accumulate_exp is the total at the end of the level. With 100 necessary, 300 accumulated and
    // a total of 250, the player has 100 + 250 - 300 = 50 in this level, needs 50 more, and the
    // ratio is 0.5.
    exps.ExpInCurrentLv = row.necessary_exp + totalExp - row.accumulate_exp;
    exps.ExpRequiredInLvUp = std::max(0, row.necessary_exp - exps.ExpInCurrentLv);
    // The last level has a negative necessary_exp; its bar is shown full, and this also avoids a
    // division by zero.
    exps.ExpRatioInCurrentLv =
        row.necessary_exp <= 0 ? 1 : static_cast<float>(exps.ExpInCurrentLv) / static_cast<float>(row.necessary_exp);
    return exps;
}
}  // namespace quivel
