// Leaders, sleeves and built decks are sold alike: a shelf of series, and a plate for each thing in the chosen one. Each
// shop is a row: what it asks the server, and how its answer becomes plates. The page (series_page.cpp) knows no more.
#pragma once
#include <functional>
#include <optional>

#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/view_scene.h"
#include "masterdata/master.h"
#include "net/engine/network_task.h"
#include "screens/shop/series/product_detail.h"

namespace quivel {
struct ShopPurchase {
    TaskPtr task;
    std::function<void()> then;  // it is his: what he is told
};
struct ShopProduct {
    int id = 0;  // the same in the next answer
    ShopCommonSaleInfo sale;
    bool isPurchased = false, isClosed = false;  // isClosed: it can only be looked at
    int classId = 0;                             // whose colour its name has; 0: none
    std::string note = {};                       // "2 left"
    ShopPicture picture = {};                    // without one: all its rewards
    std::vector<ShopCommonRewardInfo> rewards = {};
    std::function<std::vector<DetailSection>()> detail = {};  // what is told beside the picture
    std::vector<DetailButton> detailButtons = {};
    std::string description = {}, warning = {};  // before it is bought; "": the usual one, none
    std::function<ShopPurchase(SalesType)> purchase = {};
};
struct SeriesOnSale {
    BaseSeriesData series;
    bool isNew = false;
    std::vector<ShopProduct> products;
    std::vector<PurchaseRewardInfo> rewards = {};  // for the first purchase, the second …
};

struct SeriesShop {
    struct Question {
        TaskPtr task;
        std::function<std::vector<SeriesOnSale>()> answer;  // once it has succeeded
    };
    using Pref = PlayerPrefsWrapper::IntEntry;
    ViewScene scene;
    const char *title, *buyTitle, *confirmTitle, *detailTitle;  // ids of texts
    AssetLoadPathType pictures;                                 // of its series
    const Pref &latest, &lastPurchase, &viewOnce;               // ids of series
    ChangeViewSceneParam (*wayBack)();
    Question (*ask)(int paidByTicket);  // the series of which something was; 0: none
};
extern const SeriesShop sleeveShop, leaderShop, deckShop;
// The question of a shop: `add` puts what is sold of one series on its plates.
template <class Task, class Names, class Add>
SeriesShop::Question AskForSeries(const std::shared_ptr<Task>& task, Names Master::*names, Add add) {
    return {task, [task, names, add] {
                std::vector<SeriesOnSale> shown;
                for (auto const& series : task->answer)
                    add(series, shown.emplace_back(
                                    SeriesOnSale{*((*Master::Current()).*names).Find(series.series_id), series.IsNew}));
                return shown;
            }};
}

// Other screens may lead straight to a product: the page then asks how he wants to pay.
//     Ui().ChangeViewScene(ViewScene::BuildDeckPurchasePage, {}, SeriesShopParam{productId});
struct SeriesShopParam {
    std::optional<int> productId;
};
}  // namespace quivel
