// Home's sixth tab: supplies, cards and crystals. The first two have a menu of shops.
#pragma once
#include "engine/ui/lists.h"
#include "net/requests/shop/shop_notification.h"
#include "screens/home/tabs/panel_tab.h"

namespace quivel {
// A badge on a button that leads to shops: something is new, or the remaining time of a sale.
class ShopPanelAppealItem : public engine::Component {
public:
    void SetAppeal(const ShopNotification::ShopAppealInfo&);
    static std::string RemainText(int seconds);  // "" if no time is left
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::GameObject> _objNewMark;
    engine::Ref<engine::Label> _labelRemainTime;
};

// The panel of supplies. It has another picture during special sales.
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
    // Chooses which shop's badge a panel shows.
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
    bool isSpecial_ = false;  // whether the special picture is shown
    double next_ = 0;
    engine::Ref<MyPageCardPanel> _supplyCardPanel, _cardPackCardPanel, _crystalCardPanel;
    engine::Ref<ShopPanelAppealItem> _supplyAppealItem, _cardPackAppealItem;
    engine::Ref<engine::Grid> _supplyMenuRoot, _cardPackMenuRoot;
    engine::Ref<engine::GameObject> supplyMenu, cardMenu, entryOriginal, crystalNewMark;
    engine::Ref<engine::Label> _cardBuyCampaignLabel, crystalRemainLabel;
};
}  // namespace quivel
