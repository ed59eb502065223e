// Shared by plates and dialogs of products: prices, lists of contents, and shortened names.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/shop/sale_info.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
Price PriceOf(const ShopCommonSaleInfo&, SalesType);
// Returns crystals and rupies if the product has both prices. Otherwise it returns one way: crystals, a ticket or
// rupies, in this order. A free product is only free.
std::vector<SalesType> WaysToPay(const ShopCommonSaleInfo&);

class PriceTag : public engine::Component {  // a picture and a number, and optionally how much the player owns
public:
    void Show(const Price&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> icon;
    engine::Ref<engine::Label> number, held;
    AssetGroup icon_;
    using GoodsChanges = engine::Event<void(UserGoods::Type, std::int64_t, int)>;
    std::shared_ptr<GoodsChanges::Token> heldChanges_;  // shared_ptr makes this component copyable
};
class ProductPrices : public engine::Component {  // all prices of a product; "UI/layoutParts/Shop/Prices"
public:
    void Show(const ShopCommonSaleInfo&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> tags;
    engine::Ref<engine::GameObject> tag;
    engine::Ref<engine::Label> freeLabel;
    std::vector<engine::Ref<engine::GameObject>> shown_;
};

// The contents of a product, with a type and a name in each line; "UI/layoutParts/Shop/Supplies".
class SupplyLabelPlateListUI : public engine::Component {
public:
    static constexpr float SUPPLY_LIST_LASTLINE_MARGIN = 30;
    float SetSupplyList(const std::vector<ShopCommonRewardInfo>&);  // replaces the old lines; returns their height
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> lines;
    engine::Ref<engine::GameObject> line;
    std::vector<engine::Ref<engine::GameObject>> shown_;
};
struct RewardNames {
    std::string type, detail;  // for example "Card" and "Gate Sentinel ×2"
};
RewardNames GetRewardNames(const ShopCommonRewardInfo&);

std::string WithoutLineBreaks(std::string text);
std::string TrimProductName(std::string text, std::size_t maxLength = 0);  // 0: depends on the language
}  // namespace quivel
