// What plates and dialogs of products have in common: prices, lists of what is in them, names that fit.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/shop/sale_info.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
Price PriceOf(const ShopCommonSaleInfo&, SalesType);
// Crystals, and rupies beside them; else a ticket, else rupies. Only that: a free product costs nothing.
std::vector<SalesType> WaysToPay(const ShopCommonSaleInfo&);

class PriceTag : public engine::Component {  // a picture and a number; below it, where there is room, what he has
public:
    void Show(const Price&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> icon;
    engine::Ref<engine::Label> number, held;
    AssetGroup icon_;
    using GoodsChanges = engine::Event<void(UserGoods::Type, std::int64_t, int)>;
    std::shared_ptr<GoodsChanges::Token> heldChanges_;  // shared: an original has none
};
class ProductPrices : public engine::Component {  // all that a product can be had for; "UI/layoutParts/Shop/Prices"
public:
    void Show(const ShopCommonSaleInfo&);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> tags;
    engine::Ref<engine::GameObject> tag;
    engine::Ref<engine::Label> freeLabel;
    std::vector<engine::Ref<engine::GameObject>> shown_;
};

// The lines that say what a product holds: a kind and a name; "UI/layoutParts/Shop/Supplies".
class SupplyLabelPlateListUI : public engine::Component {
public:
    static constexpr float SUPPLY_LIST_LASTLINE_MARGIN = 30;
    float SetSupplyList(const std::vector<ShopCommonRewardInfo>&);  // in place of the old ones; how high they are
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> lines;
    engine::Ref<engine::GameObject> line;
    std::vector<engine::Ref<engine::GameObject>> shown_;
};
struct RewardNames {
    std::string type, detail;  // "Card", "Gate Sentinel ×2"
};
RewardNames GetRewardNames(const ShopCommonRewardInfo&);

std::string WithoutLineBreaks(std::string text);
std::string TrimProductName(std::string text, std::size_t maxLength = 0);  // 0: as the player's language needs it
}  // namespace quivel
