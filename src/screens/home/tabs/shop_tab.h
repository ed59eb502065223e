// Home's sixth tab: supplies, cards and crystals. The first two have a menu of shops.
#pragma once
#include "engine/ui/lists.h"
#include "net/requests/shop/shop_notification.h"
#include "screens/home/tabs/panel_tab.h"

namespace quivel {
// On a button that leads to shops: something new, or how long a sale still lasts.
class ShopPanelAppealItem : public engine::Component {
public:
    void SetAppeal(const ShopNotification::ShopAppealInfo&);
    static std::string RemainText(int seconds);  // "" for none
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _objNewMark;
    engine::Ref<engine::Label> _labelRemainTime;
};

// The panel of supplies: while something special is sold there it shows another picture.
class ShopSupplyCardPanel : public MyPageCardPanel {
public:
    std::string GetResourcePath(bool isFetch) const override;
    static bool IsSpecial();
};

class MyPageItemShop final : public MyPagePanelItem {
public:
    void Initialize(MyPageMenu& parent) override;
    void Show(bool skipCardAnimation) override;
    void OnMyPageInfoReceive() override;
    void Update() override;
    void GoToShopSupply();
    void GoToShopCard();
    void Fields(engine::Binder&) override;
    // What one panel shows of several shops.
    static const ShopNotification::ShopAppealInfo& PriorizeAppealInfo(
        std::initializer_list<const ShopNotification::ShopAppealInfo*>);

private:
    void ShowAppeals();
    void SetTutorial();
    void Push(MyPageCardPanel&, void (MyPageItemShop::*open)());
    void OnPushBuyCrystal();
    void MakeEntries();
    static constexpr std::size_t EntryCount = 6, PackEntry = 3;
    struct Entry {
        engine::Ref<engine::Button> button;
        engine::Ref<ShopPanelAppealItem> appeal;
        engine::Ref<CardPanelMaintenancePlate> plate;
    };
    std::array<Entry, EntryCount> entries_;
    bool isSpecial_ = false;  // of the supplies' picture
    double next_ = 0;
    engine::Ref<MyPageCardPanel> _supplyCardPanel, _cardPackCardPanel, _crystalCardPanel;
    engine::Ref<ShopPanelAppealItem> _supplyAppealItem, _cardPackAppealItem;
    engine::Ref<engine::Grid> _supplyMenuRoot, _cardPackMenuRoot;
    engine::Ref<engine::GameObject> supplyMenu, cardMenu, entryOriginal, crystalNewMark;
    engine::Ref<engine::Label> _cardBuyCampaignLabel, crystalRemainLabel;
};
}  // namespace quivel
