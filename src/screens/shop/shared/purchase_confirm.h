// The question before each purchase: what it costs, and what the player has before and after.
//     PurchaseConfirm::Ask({.title = …, .text = …, .price = {UserGoods::Type::Rupy, 100}, .onBuy = [] { …the request…
//     }});
// It closes with the answer. Whoever can't pay is told so in its place.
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
    bool isGained = false;     // he gets it: a card is broken up
    std::string button = {};   // "": the usual one
    std::string warning = {};  // in a colour of its own
    ShopExpirtyInfo saleEnd = {};
    struct Points {  // that the purchase changes, too
        std::string name;
        int before = 0, after = 0;
    };
    std::vector<Points> points = {};
    PlayerStaticData::LootBoxType lootBox = PlayerStaticData::LootBoxType::MAX;  // see CanPay
    std::vector<std::string> list = {};                                          // beside it all: what it is about
};

class PurchaseConfirm : public engine::Component {  // "UI/layoutParts/Dialog/PurchaseConfirm"
public:
    static DialogBase* Ask(PurchaseQuestion);  // none: he can't pay, or a blocking error is up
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
