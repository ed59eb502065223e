#include "net/requests/shop/series_tasks.h"
#include "screens/shared/home_places.h"
#include "screens/shop/series/series_shop.h"
#include "screens/shop/shared/buy_product.h"

namespace quivel {
static ShopProduct PlateOf(int seriesId, const ShopProductInfo& sleeves) {
    auto const buy = [seriesId, id = sleeves.product_id, name = sleeves.saleInfo.name](SalesType way) {
        return ShopPurchase{SleeveBuyTask(seriesId, id, way), [name] { CreatePurchaseSuccess(name); }};
    };
    return {.id = sleeves.product_id,
            .sale = sleeves.saleInfo,
            .isPurchased = sleeves.is_purchased,
            .rewards = sleeves.rewardInfoList,
            .purchase = buy};
}
static SeriesShop::Question AskForSleeves(int) {
    return AskForSeries(SleevePurchaseInfoTask(), &Master::SleeveSeriesIdDic, [](auto& series, SeriesOnSale& shown) {
        for (auto const& sleeves : series.productList) shown.products.push_back(PlateOf(series.series_id, sleeves));
    });
}
using Prefs = PlayerPrefsWrapper;
const SeriesShop sleeveShop{ViewScene::CardSleevePurchasePage,
                            "Shop_0002",
                            "Dia_BuySleeve_001_Title",
                            "Dia_BuySleeve_001_Title",
                            "Dia_BuySleeve_003_Title",
                            AssetLoadPathType::ShopSleeve,
                            Prefs::LATEST_SLEEVE_SERIES_ID,
                            Prefs::LAST_PURCHASE_SLEEVE_SERIES_ID,
                            Prefs::SCENE_TRANSITION_VIEW_SLEEVE_SERIES_ID,
                            HomePlaces::SupplyShop,
                            AskForSleeves};
}  // namespace quivel
