/*
 * Keeps the news about each shop and supplies the shops' parts of the answers for load and home.
 * The table shopSections ties a JSON key to its member, and the setters and the badge check all
 * walk it. The rows at the end parse their JSON at once but only queue the storing in whenRead, so
 * the shared Data slots change when those functions run.
 */
#include "net/requests/shop/shop_notification.h"

#include <algorithm>

#include "masterdata/player_static_data.h"
#include "net/requests/load_rows.h"
#include "net/requests/shop/special_crystal.h"

namespace quivel {
using engine::Json;

namespace {
// A new shop needs a row here; without one, its news is neither read nor counted for the footer
// badge.
constexpr std::pair<const char*, ShopNotification::ShopAppealInfo ShopNotification::*> shopSections[] = {
    {"card_pack", &ShopNotification::AppealCardPack},
    {"build_deck", &ShopNotification::AppealBuildDeck},
    {"sleeve", &ShopNotification::AppealSleeve},
    {"leader_skin", &ShopNotification::AppealLeaderSkin},
};
}
ShopNotification::ShopAppealInfo::ShopAppealInfo(const Json& shop)
    : IsNew(shop.Get("is_new", false)),
      IsCollaborationPanel(shop.Get("is_collaboration_term", false)),
      NeedsCampaignDisplay(shop.Get("is_open_free_gacha_campaign", false)),
      NeedsFooterBadgeIcon(shop.Get("can_free_gacha", false)) {
    // The remaining time is based on the server's time. Without an end time, RemainTime stays
    // empty.
    if (auto const end = TimeIn(shop, "sale_end_time"))
        RemainTime.emplace(*end, double(PlayerStaticData::UserTime.serverTime));
}
void ShopNotification::SetShopNotification(const Json& shops) {
    for (auto const& [key, section] : shopSections) {
        auto* const shop = shops.Find(key);
        // A shop that is missing from the answer goes back to the defaults, so no old news
        // survives. SetShopBadgeEnable, in contrast, keeps the old value.
        this->*section = shop ? ShopAppealInfo(*shop) : ShopAppealInfo();
    }
}
void ShopNotification::SetShopBadgeEnable(const Json& badges) {
    for (auto const& [key, section] : shopSections) {
        // Despite its name, this refers to the footer badge; the IsNew member isn't touched.
        bool& isNew = (this->*section).NeedsFooterBadgeIcon;
        isNew = badges.Get(key, isNew);
    }
}
bool ShopNotification::NeedsFooterBadgeIcon() const {
    return std::ranges::any_of(shopSections, [this](auto& row) { return (this->*row.second).NeedsFooterBadgeIcon; });
}

// ---- parts of the answers for load and home
namespace {
template <class Draft>
void ReadOffers(Draft& draft, const Json& list) {
    // The closure owns the parsed offers, so it doesn't need the JSON when it runs later.
    draft.whenRead.push_back([crystals = ReadSpecialCrystals(list)] { Data::SpecialCrystals.Set(crystals); });
}
constexpr LoadRow shopRows[] = {{"special_crystal_info", false, ReadOffers<LoadDraft>}};
constexpr HomeRow shopHomeRows[] = {
    {"shop_notification", false,
     [](HomeDraft& d, const Json& v) {
         ShopNotification news;
         news.SetShopNotification(v);
         d.whenRead.push_back([news] { Data::ShopNotification.Set(news); });
     }},
    {"special_crystal_info", false, ReadOffers<HomeDraft>},
};
}  // namespace
AnswerRows ShopAnswerRows() { return {shopRows, shopHomeRows}; }
}  // namespace quivel
