// Buying leaders, sleeves and decks: choose how to pay, confirm, send the request.
//     AskHowToPay({.title = …, .sale = product.saleInfo, .buy = [](SalesType way) { … send the request … }});
#pragma once
#include "net/requests/shop/sale_info.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace engine {
class GameObject;
}

namespace quivel {
class DialogBase;

struct ProductQuestion {
    std::string title;
    ShopCommonSaleInfo sale;
    std::function<void(SalesType)> buy;
    std::function<void(engine::GameObject& place)> showDetail = {};  // fills the upper part of the dialog, 700 x 230
    std::string description = {};                                    // "" shows the product's name
    std::string confirmTitle = {};                                   // "" uses `title`
    std::string warning = {};
};
DialogBase* AskHowToPay(ProductQuestion);  // null while an error dialog blocks others
DialogBase* CreatePurchaseSuccess(const std::string& productName);
}  // namespace quivel
