// Items in exchange for other goods. The server decides what is on offer, and how often.
#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/panels/achievement_window_base.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/center_loading.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/requests/shop/exchange_tasks.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/exchange/send_exchange.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
using Offers = std::vector<ItemPurchaseData>;

// Used by both the plate and the confirmation, so they show the same price.
static Price PriceOf(const ItemPurchaseData& offer) {
    return {offer.require_item_type, offer.require_item_num, offer.RequireUserGoodsId};
}
// isFetch is false for the name given to the loader and true for reading the loaded texture.
static std::string ThumbnailOf(const ItemPurchaseData& offer, bool isFetch) {
    return GetAssetTypePath(offer.textureName, AssetLoadPathType::Item, isFetch);
}

// One row of the item list. A refill calls SetData again on the same plate, so it has to set each
// part anew, including the handler of the button.
class ItemPurchasePlate : public engine::Component {
public:
    void SetData(const ItemPurchaseData& offer, std::function<void()> buy) {
        // Reads the texture at once, so the row's file must be loaded by then. CreateItemView
        // names that file to the scroll view.
        _textureThumbnail->mainTexture = GameAssets::Load<engine::Texture>(ThumbnailOf(offer, true));
        _labelItemName->text = offer.purchase_name;
        auto const price = PriceOf(offer);
        _labelCostName->text = TextOf(price);
        ShowRewardIcon(*_useItemIconSprite, icon_, price.type, price.id);
        _labelStockNum->text = Text(offer.isMonthryReset ? "Shop_0130" : "Shop_0131", {offer.rest});
        _btnBuyItem->gameObject().name = "buyItem" + std::to_string(offer.purchase_id);
        // Grey if the stock is used up, even if the player could pay, and also if there is stock
        // but too few goods.
        UIManager::SetObjectToGrey(_btnBuyItem->gameObject(), offer.rest < 1 || !price.IsAffordable());
        _btnBuyItem->onClick.Set([buy = std::move(buy)] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            buy();
        });
    }
    void Fields(engine::Binder& b) override {
        b("thumbnail", _textureThumbnail), b("nameLabel", _labelItemName), b("costLabel", _labelCostName);
        b("stockLabel", _labelStockNum), b("costIcon", _useItemIconSprite), b("buyButton", _btnBuyItem);
    }

private:
    engine::Ref<engine::Picture> _textureThumbnail, _useItemIconSprite;
    engine::Ref<engine::Label> _labelItemName, _labelCostName, _labelStockNum;
    engine::Ref<engine::Button> _btnBuyItem;
    AssetGroup icon_;
};
const engine::ComponentType& ItemPurchasePlateType() { return engine::TypeOf<ItemPurchasePlate>(); }

// The dialog with the items on offer. A tap on a plate leads to AskToBuy, and its reload asks the
// server for the offers and passes them to CreateItemView again, so stock and balances are updated
// in the open dialog.
class ItemPurchase : public engine::Component {  // "UI/layoutParts/Shop/ItemPurchase"
public:
    static void Open(Offers offers) {
        auto* const dialog = UiHost::Get().OpenDialog(
            {.size = DialogSize::M, .title = Text("Shop_0128"), .layout = DialogButtonLayout::CloseBtn});
        // Without a dialog the offers are dropped, and the player has to open the shop again.
        if (!dialog) return;
        auto& content = FillDialog<ItemPurchase>(*dialog, "UI/layoutParts/Shop/ItemPurchase");
        dialog->AddVScrollBar(content.list->ScrollView());
        content.CreateItemView(std::move(offers));
    }
    void Fields(engine::Binder& b) override {
        b("list", list), b("noItems", _labelNoItem);
        b("etherLabel", _redEtherLabel), b("orbPieceLabel", _premierOrbOrbPieceLabel);
    }

private:
    // If the offers are the same, the scroll position stays.
    void CreateItemView(Offers offers) {
        // Compared before _itemDataList is overwritten, and by id alone. If an exchange lowers the
        // stock of an item from 3 to 2, the ids still match and the rows are refilled in place. If
        // an item disappears, the list is built anew.
        bool const isSame =
            !offers.empty() && std::ranges::equal(_itemDataList, offers, {}, &ItemPurchaseData::purchase_id,
                                                  &ItemPurchaseData::purchase_id);
        _itemDataList = std::move(offers);
        // The balances are read on each call, even if the list ends up empty, because an exchange
        // changes them.
        _redEtherLabel->text = TextOf({UserGoods::Type::RedEther, PlayerStaticData::UserRedEtherCount()});
        _premierOrbOrbPieceLabel->text =
            TextOf({UserGoods::Type::Item, PlayerStaticData::GetItemNum(Item::ID_ORB_PIECE), Item::ID_ORB_PIECE});
        _labelNoItem->SetActive(_itemDataList.empty());
        if (_itemDataList.empty()) return list->SetVisiable(false);
        if (isSame) return list->FillAgain();
        // Held in a member so that it lasts until the final callback of CreateScrollView resets
        // it.
        loading_ = ShowCenterLoading();
        list->CreateScrollView(
            int(_itemDataList.size()),
            [this](int row, engine::GameObject& plate) {
                auto const& offer = _itemDataList[std::size_t(row)];
                // The button gets its own copy of the offer, because a reload replaces
                // _itemDataList while the confirmation may still be open.
                plate.NeedComponent<ItemPurchasePlate>().SetData(offer, [this, offer] { AskToBuy(offer); });
            },
            [this](int row) { return std::vector{ThumbnailOf(_itemDataList[std::size_t(row)], false)}; },
            [this] { loading_ = nullptr; });
    }
    void AskToBuy(const ItemPurchaseData& offer) {
        // Holds the dialog as a Ref, since the player may close it before the answer arrives. In
        // that case the answer is ignored.
        auto reload = [self = engine::Ref(this)] {
            auto const task = ItemPurchaseInfoTask();
            // The callback has just a plain pointer to the task, so AskServer must keep the task
            // alive until the callback has run.
            AskServer(task,
                      [self, raw = task.get()] {
                          if (self) self->CreateItemView(raw->answer);
                      },
                      {});
        };
        PurchaseConfirm::Ask({.title = Text("Shop_0135"),
                              .text = Text("Shop_0101", {offer.purchase_name}),
                              .price = PriceOf(offer),
                              .onBuy =
                                  [offer, reload = std::move(reload)] {
                                      // Sends the stock from the copied offer, which is the number
                                      // that the player saw, together with the id.
                                      SendExchange(ItemPurchaseBuyTask(offer.purchase_id, offer.rest),
                                                   offer.purchase_name, reload, reload);
                                  },
                              .button = Text("Shop_0154")});
    }
    engine::Ref<SimpleScrollViewUI> list;
    engine::Ref<engine::GameObject> _labelNoItem;
    engine::Ref<engine::Label> _redEtherLabel, _premierOrbOrbPieceLabel;
    // The row callbacks index into this, so it must be set before the list is built or refilled.
    Offers _itemDataList;
    std::shared_ptr<void> loading_;
};
const engine::ComponentType& ItemPurchaseType() { return engine::TypeOf<ItemPurchase>(); }

void OpenItemShop() {
    auto const task = ItemPurchaseInfoTask();
    // The dialog opens when the offers have arrived. No callback is given for a failure, so
    // nothing opens from here then.
    AskServer(task, [raw = task.get()] { ItemPurchase::Open(raw->answer); }, {});
}
}  // namespace quivel
