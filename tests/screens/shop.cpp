// What shops offer, and what the player can buy.
#include <gtest/gtest.h>

#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "screens/home/tabs/shop_tab.h"
#include "screens/shop/packs/area/pack_area.h"
#include "screens/shop/packs/pack_lists.h"
#include "screens/shop/shared/product_parts.h"

namespace quivel {
using Kind = CardPackType;

// Gives the player a fixed amount of money and tickets, and checks what can be bought with it: how
// many packs, which offers a pack shows, on which shelf it stands and how a product is paid. The
// player's records, the card rules and the list of packs are global, so the destructor resets them
// for the next test. Ways to buy a pack come from one helper that has the same ticket throughout.
struct ShopRules : testing::Test {
    ShopRules() {
        auto& player = PlayerRecords::Current();
        player = {};
        // The expected numbers below follow from these: 250 crystals, 5000 rupies and 4 tickets of
        // the item 10001, the one Way asks for.
        player.total_crystal = 250, player.rupy = 5000, player.userItemDict = {{10001, 4}};
    }
    ~ShopRules() override {
        PlayerRecords::Current() = {};
        CardRules::Current() = {};
        Data::PackInfo.Reset();
    }
    static PackChildGachaInfo Way(Kind kind, int cost, int available = 0, int atOnce = 0) {
        PackChildGachaInfo way;
        way.PackType = kind, way.Cost = cost, way.UserGoodsId = 10001;
        way.AvailableCount = available, way.PackCountBuyPer = atOnce;
        return way;
    }
};

TEST_F(ShopRules, PacksAreSoldAsFarAsMoneyAndLimitsGo) {
    PackConfig pack, early;
    early.PrereleasePurchaseInfo.emplace();
    // One pack is left of the 20, and none for rupies or tickets, whose own limit of 5 is reached.
    early.PrereleasePurchaseInfo->LimitCount = 20, early.PrereleasePurchaseInfo->CurrentCount = 19;
    early.PrereleasePurchaseInfo->TicketRupyCountLimit = 5, early.PrereleasePurchaseInfo->TicketRupyCountCurrent = 5;
    // Copied once the counts are filled in, so that just the total limit differs; 0 there means no
    // limit.
    PackConfig endless = early;
    endless.PrereleasePurchaseInfo->LimitCount = 0;
    // Money is divided by the cost and then cut: 5000 / 100 would be 50 packs, but 10 is the most
    // at once. With the limit, 250 / 50 = 5 becomes 1. Special packs go by tens, and 10 * 20 = 200
    // crystals are there. A cost of 0 gives no packs instead of a division by zero.
    struct {
        const PackConfig& pack;
        PackChildGachaInfo way;
        int least, able;
    } const cases[] = {
        {pack, Way(Kind::CRYSTAL_MULTI, 100), 1, 2},    {pack, Way(Kind::RUPY_MULTI, 100), 1, 10},
        {pack, Way(Kind::TICKET_MULTI, 1), 1, 4},       {pack, Way(Kind::TICKET_MULTI, 5), 1, 0},
        {pack, Way(Kind::CRYSTAL_SPECIAL, 20), 10, 10}, {pack, Way(Kind::FREE_PACKS, 1, 25, 10), 10, 10},
        {pack, Way(Kind::FREE_PACKS, 1, 0, 10), 10, 0}, {pack, Way(Kind::NONE, 1), 0, 0},
        {early, Way(Kind::CRYSTAL_MULTI, 50), 1, 1},    {early, Way(Kind::RUPY_MULTI, 100), 1, 0},
        {endless, Way(Kind::CRYSTAL_MULTI, 50), 1, 5},  {pack, Way(Kind::CRYSTAL_MULTI, 0), 1, 0},
    };
    for (auto const& [sold, way, least, able] : cases) {
        EXPECT_EQ(GetMinimumPurchasePackNum(way), least) << int(way.PackType);
        EXPECT_EQ(GetAblePackNumByGachaInfo(sold, way), able) << int(way.PackType) << " for " << way.Cost;
    }
}

TEST_F(ShopRules, FreeAndDailyPacksTakeThePlaceOfThoseForCrystals) {
    auto const daily = [](bool isLeft) {
        auto way = Way(Kind::DAILY, 50);
        way.IsDailySingle = isLeft;
        return way;
    };
    auto const kinds = [](PackCategory category, std::vector<PackChildGachaInfo> ways) {
        PackConfig pack;
        // The pack has been opened as often as its limit allows. The expected texts show that this
        // sells out the special pack, while ordinary packs and free ones go on.
        pack.Category = category, pack.ChildGachaInfoList = std::move(ways), pack.OpenCount = pack.OpenCountLimit = 10;
        // An offer is the number of its kind and a sign: - for sold out, + for affordable, ? for
        // too expensive.
        std::string text;
        for (auto const& offer : OffersOf(pack))
            text += std::to_string(int(offer.info->PackType)) + (offer.soldOut ? "-" : offer.isAffordable ? "+" : "?");
        return text;
    };
    auto const crystals = Way(Kind::CRYSTAL_MULTI, 1000), rupies = Way(Kind::RUPY_MULTI, 100),
               tickets = Way(Kind::TICKET_MULTI, 5), free = Way(Kind::FREE_PACKS, 1, 10, 10);
    using enum PackCategory;
    // Crystals count as affordable although 1000 are asked and the player has 250; five tickets
    // with four in hand don't.
    EXPECT_EQ(kinds(None, {crystals, rupies, tickets}), "2+7+5?");
    EXPECT_EQ(kinds(None, {crystals, daily(true), rupies}), "3+7+");
    EXPECT_EQ(kinds(None, {crystals, daily(false), rupies}), "2+7+") << "today's pack was already bought";
    // A free pack takes the place of both the crystal offer and the daily one, and rupies stay
    // beside it.
    EXPECT_EQ(kinds(None, {free, crystals, daily(true), rupies}), "10+7+");
    EXPECT_EQ(kinds(SpecialCardPack, {Way(Kind::CRYSTAL_SPECIAL, 50)}), "8-");
    EXPECT_EQ(kinds(RotationStarterCardPack, {free, Way(Kind::ROTATION_STARTER_PACK, 50)}), "10+");
}

TEST_F(ShopRules, PacksStandOnTheShelfOfTheirFormat) {
    auto& rules = CardRules::Current();
    rules.RotationCardSetList = {10003, 10004};
    rules.prerelease = {.isPreRotation = true, .RotationCardSetList = {10004, 10005}};
    PackInfo info;
    for (int id : {10001, 10003, 10005, 15001, 90001, 90002}) {
        auto pack = std::make_shared<PackConfig>();
        // All six share one base, so the shelf depends on a pack's own id, and the search by base
        // has to pick out 15001 among them.
        pack->PackId = id, pack->BasePackId = 10001;
        pack->IsHideNotEnoughBuy = id == 90002;
        info.dataList.push_back(pack);
    }
    Data::PackInfo.Set(info);
    auto const ids = [](bool isRotation) {
        std::vector<int> found;
        for (auto const& pack : GetPackList(isRotation)) found.push_back(pack->PackId);
        return found;
    };
    // Rotation takes the sets of the current rules and those of the prerelease, and also 15001 and
    // 90001, which are in neither list. 90002 is left out because of its flag, and it doesn't move
    // to the other shelf.
    EXPECT_EQ(ids(true), (std::vector{10003, 10005, 15001, 90001}));
    EXPECT_EQ(ids(false), std::vector{10001});
    EXPECT_EQ(GetAdditionalPackByBasePackId(10001)->PackId, 15001);
}

TEST_F(ShopRules, AProductIsPaidAsItsPricesAllow) {
    using enum SalesType;
    auto const ways = [](std::optional<int> crystals, std::optional<int> rupies, std::optional<int> tickets,
                         bool isFree = false) {
        ShopCommonSaleInfo sale;
        sale.costCrystal = crystals, sale.costRupy = rupies, sale.costTicket = tickets, sale.isFree = isFree;
        return WaysToPay(sale);
    };
    using Ways = std::vector<SalesType>;
    // Crystals keep tickets out, and a ticket keeps rupies out; crystals and rupies can stand
    // together. Something free has that one way even though it has prices of 0.
    EXPECT_EQ(ways(5, 6, 1), (Ways{crystal, rupy}));
    EXPECT_EQ(ways(5, {}, 1), Ways{crystal});
    EXPECT_EQ(ways({}, 6, 1), Ways{ticket});
    EXPECT_EQ(ways({}, 6, {}), Ways{rupy});
    EXPECT_EQ(ways(0, 0, {}, true), Ways{free});
    EXPECT_EQ(ways({}, {}, {}), Ways{});
    // The line break is taken out before counting. Seven letters are too many for 5, so four stay
    // and the ellipsis is the fifth; exactly five stay whole.
    EXPECT_EQ(TrimProductName("abc\ndefg", 5), "abcd…");
    EXPECT_EQ(TrimProductName("abc\nde", 5), "abcde");
}

TEST_F(ShopRules, OnePanelTellsTheMostUrgentOfItsShops) {
    using Appeal = ShopNotification::ShopAppealInfo;
    Appeal fresh, soon, later, campaign;
    fresh.IsNew = campaign.NeedsCampaignDisplay = true;
    soon.RemainTime.emplace(TimeUtil::FromUnixTime(5000), 1000);
    later.RemainTime.emplace(TimeUtil::FromUnixTime(9000), 1000);
    // Equal to soon in content but another object, to see which of two equals is returned.
    Appeal const alsoSoon = soon;
    // Addresses are compared, so the result must be one of the given objects and not a copy. A
    // campaign goes before a time that runs out, the earlier time before the later one, the first
    // of equals before the second, and a running time before something new.
    EXPECT_EQ(&MyPageItemShop::PriorizeAppealInfo({&soon, &campaign}), &campaign);
    EXPECT_EQ(&MyPageItemShop::PriorizeAppealInfo({&fresh, &later, &soon, &alsoSoon}), &soon);
    EXPECT_EQ(&MyPageItemShop::PriorizeAppealInfo({&later, &fresh}), &later);
    EXPECT_FALSE(MyPageItemShop::PriorizeAppealInfo({}).IsNew);
}
}  // namespace quivel
