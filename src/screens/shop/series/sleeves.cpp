#include "masterdata/master.h"
#include "net/requests/shop/series_tasks.h"
#include "screens/shared/home_places.h"
#include "screens/shop/series/series_shop.h"
#include "screens/shop/shared/buy_product.h"

namespace quivel {
static SeriesShop::Question AskForSleeves(int) {
    auto const task = SleevePurchaseInfoTask();
    auto const answer = [task] {
        std::vector<SeriesOnSale> shown;
        for (auto const& series : task->answer) {
            auto& one = shown.emplace_back(
                SeriesOnSale{*Master::Current()->SleeveSeriesIdDic.Find(series.series_id), series.IsNew});
            for (auto const& product : series.productList) {
                auto const buy = [id = product.product_id, seriesId = series.series_id,
                                  name = product.saleInfo.name](SalesType way) {
                    return ShopPurchase{SleeveBuyTask(seriesId, id, way), [name] { CreatePurchaseSuccess(name); }};
                };
                one.products.push_back({.id = product.product_id,
                                        .sale = product.saleInfo,
                                        .isPurchased = product.is_purchased,
                                        .rewards = product.rewardInfoList,
                                        .purchase = buy});
            }
        }
        return shown;
    };
    return {task, answer};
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
