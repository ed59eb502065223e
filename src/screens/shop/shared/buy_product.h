// Leaders, sleeves and decks are bought alike: how does he want to pay, is he sure, the purchase.
//     AskHowToPay({.title = …, .sale = product.saleInfo, .buy = [](SalesType way) { …the request… }});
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
    std::string description = {};                                    // "": the product's name
    std::string confirmTitle = {};                                   // "": title
    std::string warning = {};
};
DialogBase* AskHowToPay(ProductQuestion);  // none: a blocking error is up
DialogBase* CreatePurchaseSuccess(const std::string& productName);
}  // namespace quivel
