// The confirmation before each purchase, with the price and the player's balance before and after.
//     PurchaseConfirm::Ask({.title = …, .text = …, .price = {UserGoods::Type::Rupy, 100}, .onBuy = [] { … }});
// It closes when the player answers. If the player can't pay, another dialog says so instead.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "net/requests/shop/sale_info.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
class DialogBase;

struct PurchaseQuestion {
    std::string title, text;
    Price price;
    std::function<void()> onBuy;
    bool isGained = false;     // the player receives the price, for example when a card is broken up
    std::string button = {};   // "" uses the default
    std::string warning = {};  // in another colour
    ShopExpirtyInfo saleEnd = {};
    struct Points {  // points that also change
        std::string name;
        int before = 0, after = 0;
    };
    std::vector<Points> points = {};
    PlayerStaticData::LootBoxType lootBox = PlayerStaticData::LootBoxType::MAX;  // see CanPay
    std::vector<std::string> list = {};  // shown beside the text, for example the cards concerned
};

class PurchaseConfirm : public engine::Component {  // "UI/layoutParts/Dialog/PurchaseConfirm"
public:
    static DialogBase* Ask(PurchaseQuestion);  // null if the player can't pay, or while an error dialog blocks others
    void Fields(engine::Binder&) override;

private:
    void Show(const PurchaseQuestion&);
    void AddLine(std::string_view name, int before, int after);
    engine::Ref<engine::Picture> icon;
    engine::Ref<engine::Label> m_LabelUseItemCnt, m_LabelBuyPack, _premiumCardWarning, _expiryTimeLabel, listLabel;
    engine::Ref<engine::Grid> lines;
    engine::Ref<engine::GameObject> line, listRoot;
    engine::Ref<engine::Button> _showJpnLawButton;
    AssetGroup icon_;
};
}  // namespace quivel
