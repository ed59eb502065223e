// The shops for leaders, sleeves and built decks work the same way: a shelf of series, and a plate for each product.
// Each shop is a row, with its request to the server and a function that turns the answer into plates. The page
// (series_page.cpp) needs nothing else.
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
    std::function<void()> then;  // shows a message after the purchase
};
struct ShopProduct {
    int id = 0;  // must not change between answers
    ShopCommonSaleInfo sale;
    bool isPurchased = false, isClosed = false;  // isClosed: can be viewed but not bought
    int classId = 0;                             // gives the colour of its name; 0: none
    std::string note = {};                       // for example "2 left"
    ShopPicture picture = {};                    // if empty, all rewards are shown
    std::vector<ShopCommonRewardInfo> rewards = {};
    std::function<std::vector<DetailSection>()> detail = {};  // sections beside the picture
    std::vector<DetailButton> detailButtons = {};
    std::string description = {}, warning = {};  // shown before the purchase; "" means the default text, or no warning
    std::function<ShopPurchase(SalesType)> purchase = {};
};
struct SeriesOnSale {
    BaseSeriesData series;
    bool isNew = false;
    std::vector<ShopProduct> products;
    std::vector<PurchaseRewardInfo> rewards = {};  // for the first purchase, the second, and so on
};

struct SeriesShop {
    struct Question {
        TaskPtr task;
        std::function<std::vector<SeriesOnSale>()> answer;  // valid after success
    };
    using Pref = PlayerPrefsWrapper::IntEntry;
    ViewScene scene;
    const char *title, *buyTitle, *confirmTitle, *detailTitle;  // text ids
    AssetLoadPathType pictures;                                 // for the pictures of its series
    const Pref &latest, &lastPurchase, &viewOnce;               // settings that store ids of series
    ChangeViewSceneParam (*wayBack)();
    Question (*ask)(int paidByTicket);  // series in which a ticket was just used; 0: none
};
extern const SeriesShop sleeveShop, leaderShop, deckShop;
// Builds a shop's request. `add` puts the products of a series on their plates.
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

// Other screens can open a shop at a product. The page then asks how to pay.
//     Ui().ChangeViewScene(ViewScene::BuildDeckPurchasePage, {}, SeriesShopParam{productId});
struct SeriesShopParam {
    std::optional<int> productId;
};
}  // namespace quivel
