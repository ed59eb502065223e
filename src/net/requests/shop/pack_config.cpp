/*
 * Builds a PackConfig from the shop's answer and works out what the shop screens ask of it:
 * whether the sale is over, how many packs may still be bought, and which ids and pictures to use.
 * The constructor also builds the nested parts, namely the ways to buy, the pack points, the
 * prerelease limits and the rewards. Most later decisions follow from Category, IsPrerelease and
 * PackId. Construction also depends on shared state, because the server time, CardRules, the texts
 * and the card set names must already be loaded.
 */
#include "net/requests/shop/pack_config.h"

#include <algorithm>
#include <limits>

#include "engine/data/json.h"
#include "framework/assets/asset_paths.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "net/read.h"

namespace quivel {
using engine::Json;

// Remaining times are measured from the server's clock, not the device's.
static double ServerTimeOfAnswer() { return double(PlayerStaticData::UserTime.serverTime); }
static constexpr int CardsOfSpecialPacks = 90002;  // all special packs share this set's name

// Reads the rewards for a number of purchases. countedBy converts the count for the text: 20 packs
// counted by 10 are shown as 2, and the division drops any remainder.
static std::vector<PurchaseRewardInfo> ReadPurchaseRewards(const Json& list, const char* textId, int countedBy) {
    std::vector<PurchaseRewardInfo> rewards;
    for (auto& row : list.Items())
        rewards.push_back({SystemText::Current().Get(textId, {row["purchase_count"].ToInt() / countedBy}),
                           ReadShopRewards(row["reward_list"]), row["is_received"].ToBool()});
    return rewards;
}

PackChildGachaInfo::PackChildGachaInfo(const Json& way)
    : GachaId(way["gacha_id"].ToInt()),
      PackType(CardPackType(way["type_detail"].ToInt())),
      Cost(way["cost"].ToInt()),
      UserGoodsId(way.Get("item_id", std::int64_t(0))),
      IsDailySingle(way.Get("is_daily_single", false)),
      AvailableCount(way.Get("purchase_limit_count", 0)),
      PackCountBuyPer(way.Get("daily_free_gacha_count", 0)),
      CampaignName(way.Get("campaign_name", "")),
      OverrideIncreaseGachaPoint(way.Get("override_increase_gacha_point", 0)) {
    // Stays empty without the key, so that neither campaign id matches and no campaign icon is
    // shown.
    if (auto* const id = way.Find("free_gacha_campaign_id")) FreeGachaCampaignId = id->ToInt();
}
// Reads the player's current count at each call, so the result can change although the pack itself
// doesn't.
int PackChildGachaInfo::CostGoodsCount() const { return PlayerStaticData::GetItemNum(int(UserGoodsId)); }

GachaPointData::GachaPointData(const Json& point)
    : GachaPoint(point["gacha_point"].ToInt()),
      ExchangeableGachaPoint(point["exchangeable_gacha_point"].ToInt()),
      IsExchangeableGachaPoint(point["is_exchangeable_gacha_point"].ToBool()),
      GachaPointPackId(point["pack_id"].ToInt()),
      IncreaseGachaPoint(point["increase_gacha_point"].ToInt()) {}

// If no known prerelease ends after the server time, RemainTime keeps its default. IsSaleOver
// recognises an unset end by comparing it with an empty DateTime.
PrereleasePurchaseInfo::PrereleasePurchaseInfo(const Json& info)
    : CurrentCount(info["purchase_count"].ToInt()),
      LimitCount(info["purchase_limit_count"].ToInt()),
      PreReleasePointCurent(info["pre_release_point"].ToInt()),
      PreReleasePointLimit(info["pre_release_point_limit"].ToInt()),
      TicketRupyCountCurrent(info["open_count_by_ticket_and_rupy"].ToInt()),
      TicketRupyCountLimit(info["open_count_limit_by_ticket_and_rupy"].ToInt()),
      RewardsList(ReadPurchaseRewards(info["purchase_reward_list"], "Shop_0205", 1)) {
    // CardRules may still hold an earlier prerelease, whose end says nothing about this sale.
    if (auto const& next = CardRules::Current().prerelease; next && double(next->endTime) > ServerTimeOfAnswer())
        RemainTime = {TimeUtil::FromUnixTime(next->endTime), ServerTimeOfAnswer()};
}
// Never negative: with a limit of 5, 3 purchases leave 2 and 7 leave 0. A limit of 0 gives the
// largest int, so callers shouldn't add to the result.
int PrereleasePurchaseInfo::GetAbleBuyPackNum() const {
    return IsCountLimitedPrerelease() ? std::max(0, LimitCount - CurrentCount) : std::numeric_limits<int>::max();
}
// Tickets and rupies have their own limit within the overall one, and the smaller remainder
// counts. If 2 packs are left overall and 5 by ticket and rupy, the result is 2.
int PrereleasePurchaseInfo::TicketRupyCountRemain() const {
    return std::min(GetAbleBuyPackNum(), std::max(0, TicketRupyCountLimit - TicketRupyCountCurrent));
}

// For ids that the answer may give as null; 0 then stands for no override.
static int NumberOrNone(const Json& value) { return value.IsNull() ? 0 : value.ToInt(); }
PackConfig::PackConfig(const Json& pack)
    : PackId(pack["parent_gacha_id"].ToInt()),
      BasePackId(pack["base_pack_id"].ToInt()),
      GachaType(pack["gacha_type"].ToInt()),
      Description(ReadLines(pack["gacha_detail"])),
      SleeveId(pack.Get("sleeve_id", UsualSleeve)),
      SpecialSleeveId(pack.Get("special_sleeve_id", UsualSleeve)),
      Category(PackCategory(pack["pack_category"].ToInt())),
      OverrideDrawEffectPackId(NumberOrNone(pack["override_draw_effect_pack_id"])),
      OverrideUIEffectPackId(NumberOrNone(pack["override_ui_effect_pack_id"])),
      IsHideNotEnoughBuy(pack["is_hide"].ToBool()),
      IsNew(pack["is_new"].ToBool()),
      IsPrerelease(pack["is_pre_release"].ToBool()),
      OpenCount(pack["open_count"].ToInt()),
      OpenCountLimit(pack["open_count_limit"].ToInt()),
      RemainTime(pack["complete_date"].ToText(), ServerTimeOfAnswer()),
      SelectedClassId(pack.Get("selected_class_id", NoClass)),
      ExpirtyInfo(pack[ShopExpirtyInfo::JSON_KEY]) {
    // Keeps the answer's order, on which GetTicketId relies when it takes the first match.
    for (auto& way : pack["child_gacha_info"].Items()) ChildGachaInfoList.emplace_back(way);
    for (auto& banner : pack["cardpack_banner_list"].Items())
        ListPackBanner.push_back(
            {banner["banner_name"].ToText(), std::string(SystemText::Current().Get(banner["dialog_title"].ToText()))});
    if (auto& point = pack["gacha_point"]; !point.IsNull()) GachaPointData.emplace(point);
    // The prerelease section is read only for prerelease packs. Whether this optional is filled
    // later decides which end time IsSaleOver uses.
    if (IsPrerelease) PrereleasePurchaseInfo.emplace(pack["pre_release_gacha_info"]);
    if (auto* const rewards = pack.Find("gacha_purchase_reward"))
        SpecialPackRewardsList = ReadPurchaseRewards(*rewards, "Shop_0186", 10);  // each purchase has ten packs
    // Both conditions matter: a special pack with id 90005 takes the shared name of 90002, while a
    // special pack with id 10012 and a pack 90001 of another category look up their own id. If no
    // name is found, Title stays empty.
    int const set = IsSpecialCardPack() && PackId > 90000 ? CardsOfSpecialPacks : PackId;
    if (auto* const name = Master::Current()->CardSetNameMgr.Get(std::to_string(set))) Title = name->LongName;
}

bool PackConfig::Is(std::initializer_list<PackCategory> categories) const {
    return std::ranges::count(categories, Category) > 0;
}
// Besides the layout, this decides which id the effects use and rules out the pack point layout.
bool PackConfig::IsSpecialLayout() const {
    using enum PackCategory;
    return Is({LegendCardPack, SpecialCardPack, LimitedSpecialCardPack, FreePackLeaderSkin, RotationStarterCardPack,
               LegendAndLeaderSkinSinglePack});
}
// For packs outside a prerelease, only these categories can run out; IsSaleOver ignores the end
// time of the others.
bool PackConfig::IsNeedRemainTime() const {
    using enum PackCategory;
    return Is(
        {SpecialCardPack, LimitedSpecialCardPack, FreePackLeaderSkin, LeaderSkinPack, LegendAndLeaderSkinSinglePack});
}
bool PackConfig::IsSaleOver() const {
    // During a prerelease its own end takes precedence over the pack's, whatever the category. If
    // that end is unset, the sale doesn't count as over.
    auto const& left = PrereleasePurchaseInfo ? PrereleasePurchaseInfo->RemainTime : RemainTime;
    bool const hasEnd = PrereleasePurchaseInfo ? left.EndTime != DateTime{} : IsNeedRemainTime();
    return hasEnd && left.Second() <= 0;
}
int PackConfig::GetGachaIdForEffectResource() const {
    // Ordinary packs use their own id, so 10012 stays 10012. An additional pack such as 15001
    // takes the override, as do packs with a special layout or an appeal image.
    return IsSpecialLayout() || IsShowAppealImage() || IsAdditionalPackId(PackId) ? OverrideDrawEffectPackId : PackId;
}
int PackConfig::GetTicketId() const {
    // Takes the first way that accepts tickets for several packs. Without one, the pack's own id
    // serves as the ticket id.
    auto const way = std::ranges::find(ChildGachaInfoList, CardPackType::TICKET_MULTI, &PackChildGachaInfo::PackType);
    return way == ChildGachaInfoList.end() ? PackId : int(way->UserGoodsId);
}
bool PackConfig::EnableBuyPack() const {
    // One usable way is enough: a free one with packs left, or one whose goods the player owns at
    // least one of. The price in Cost plays no part.
    return std::ranges::any_of(ChildGachaInfoList, [](auto& way) {
        return (way.IsFreePack() && way.AvailableCount > 0) || way.CostGoodsCount() > 0;
    });
}

std::string PackConfig::GetTexturePath(Picture picture, bool isFetch) const {
    struct Row {
        const char* suffix;
        int (PackConfig::*id)() const;
        bool hasPrerelease = false;  // there is another picture during the prerelease
    };
    // The rows are picked by the number of the Picture value, so their order must match that enum
    // and a new picture needs a row at the same place. The last row uses the pack's own id even
    // for special packs, whose other pictures come from the override.
    static constexpr Row rows[] = {
        {"_poster", &PackConfig::GetGachaIdForUIResource, true},
        {"_poster_bonus", &PackConfig::GetGachaIdForUIResource},
        {"_logo_01", &PackConfig::GetGachaIdForUIResource, true},
        {"_logo_02", &PackConfig::GetGachaIdForUIResource},
        {"_poster_sub", &PackConfig::GetPackId},
    };
    auto const& row = rows[std::size_t(picture)];
    // For example, the poster of the ordinary pack 10012 is "card_pack_10012_poster", and during
    // its prerelease "card_pack_10012_poster_pre".
    return GetAssetTypePath("card_pack_" + std::to_string((this->*row.id)()) + row.suffix +
                                (row.hasPrerelease && IsPrerelease ? "_pre" : ""),
                            AssetLoadPathType::ShopCardPack, isFetch);
}
}  // namespace quivel
