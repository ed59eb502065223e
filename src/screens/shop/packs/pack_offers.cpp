/*
 * Turns the offers that the server lists for a pack into what the screen can sell. The table in
 * PackWayOf gives the currency and pack count for each kind, and the other functions look their
 * kind up there, so a kind without a row costs nothing, can't be bought and gets no offer.
 * OffersOf combines this with the pack's limits and the player's goods.
 */
#include "screens/shop/packs/pack_offers.h"

#include <algorithm>

namespace quivel {
static constexpr int MAX_CARD_PACK_NAM = 10;

// The pointer leads into a static table, so callers may keep it.
const PackWay* PackWayOf(CardPackType kind) {
    using enum CardPackType;
    using Goods = UserGoods::Type;
    static constexpr PackWay rows[] = {
        {CRYSTAL_MULTI, Goods::Crystal, 0},
        {DAILY, Goods::Crystal, 1},
        {TICKET_MULTI, Goods::Item, 0},
        {RUPY_MULTI, Goods::Rupy, 0},
        {CRYSTAL_SPECIAL, Goods::Crystal, 10},
        {CRYSTAL_SELECT_SKIN, Goods::Crystal, 10, false, true},
        {FREE_PACKS, Goods::FreeGachaCount, 0},
        {FREE_PACK_WITH_SKIN, Goods::FreeGachaCount, 0},
        {ROTATION_STARTER_PACK, Goods::Crystal, 10, true},
    };
    auto const row = std::ranges::find(rows, kind, &PackWay::kind);
    return row == std::end(rows) ? nullptr : row;
}
// A count of 0 in the table means that the player chooses, so the minimum becomes 1. A row with 10
// gives 10.
int GetMinimumPurchasePackNum(const PackChildGachaInfo& info) {
    auto const* const way = PackWayOf(info.PackType);
    return !way ? 0 : info.IsFreePack() ? info.PackCountBuyPer : std::max(1, way->packs);
}
// Cost is the price of one pack: at a cost of 100, ten packs come to 1000.
Price PriceOf(const PackChildGachaInfo& info, int packs) {
    auto const* const way = PackWayOf(info.PackType);
    return !way || info.IsFreePack() ? Price{} : Price{way->goods, info.Cost * packs, info.UserGoodsId};
}

int GetAblePackNumByGachaInfo(const PackConfig& pack, const PackChildGachaInfo& info) {
    auto const* const way = PackWayOf(info.PackType);
    // Leaving here for a cost of 0 or less also protects the division below.
    if (!way || info.Cost <= 0) return 0;
    if (info.IsFreePack()) return info.AvailableCount >= info.Cost ? info.PackCountBuyPer : 0;
    // With 750 held and a cost of 100 this gives 7, and with 2500 it gives 10 because of the cap.
    // A prerelease limit of 3 then lowers either to 3. Free packs have returned before this and
    // depend only on their available count.
    int able = std::min(PriceOf(info, 1).Held() / info.Cost, MAX_CARD_PACK_NAM);
    if (auto const& limits = pack.PrereleasePurchaseInfo)
        able = std::min(able, way->goods == UserGoods::Type::Crystal ? limits->GetAbleBuyPackNum()
                                                                     : limits->TicketRupyCountRemain());
    return able;
}

// Free packs replace the offers for crystals. The daily single pack replaces the normal offer for several packs.
std::vector<PackOffer> OffersOf(const PackConfig& pack) {
    auto const& all = pack.ChildGachaInfoList;
    auto const has = [&](auto test) { return std::ranges::any_of(all, test); };
    bool const isFree = has(&PackChildGachaInfo::IsFreePack), isDaily = has(&PackChildGachaInfo::IsDailySingle);
    bool const isTenAtOnce = pack.IsSpecialCardPack() || pack.IsRotationStarterCardPack();
    auto const hasMorePoints = [&](const PackChildGachaInfo& info) {
        return pack.GachaPointData && info.OverrideIncreaseGachaPoint > pack.GachaPointData->IncreaseGachaPoint;
    };
    std::vector<PackOffer> offers;
    for (auto const& info : all) {
        auto const* const way = PackWayOf(info.PackType);
        // The rule for free packs goes by currency, so it drops each crystal row of the table,
        // including the special packs and the starter packs.
        if (!way || (isFree && way->goods == UserGoods::Type::Crystal)) continue;
        bool const isOfTheDay = info.PackType == CardPackType::DAILY;
        // A DAILY entry appears only while it is a daily single. An ordinary CRYSTAL_MULTI entry
        // gives way as soon as any entry of the pack is one, so the two are not listed together.
        if (isOfTheDay ? !info.IsDailySingle : isDaily && info.PackType == CardPackType::CRYSTAL_MULTI) continue;
        PackOffer offer{.info = &info, .packs = info.IsFreePack() ? info.PackCountBuyPer : std::max(1, way->packs)};
        // Prerelease limits take the place of the open count check. A sold-out offer stays in the
        // list with its reason.
        if (auto const& limits = pack.PrereleasePurchaseInfo) {
            int const left =
                way->goods == UserGoods::Type::Crystal ? limits->GetAbleBuyPackNum() : limits->TicketRupyCountRemain();
            if (left < 1) offer.soldOut = "Shop_0206";
        } else if (isTenAtOnce && !info.IsFreePack() && pack.OpenCount >= pack.OpenCountLimit) {
            offer.soldOut = "Shop_0100";
        }
        offer.isAffordable = way->goods == UserGoods::Type::Crystal || GetAblePackNumByGachaInfo(pack, info) > 0;
        offer.hasMorePoints = hasMorePoints(info) ||
                              // A daily bonus without a button of its own is marked on this offer.
                              (info.PackType == CardPackType::CRYSTAL_MULTI && has([&](auto& other) {
                                   return other.PackType == CardPackType::DAILY && hasMorePoints(other);
                               }));
        // The offer points into the pack's own ChildGachaInfoList, so the pack must outlive the
        // list and its offers must not be changed meanwhile.
        offers.push_back(offer);
    }
    return offers;
}
}  // namespace quivel
