/*
 * Shows the crystals on sale in a scrolling dialog and starts a purchase once the player confirms
 * it. Open creates the dialog, and Show connects its buttons and listens for credited purchases,
 * each of which refreshes the balance and the rows through ShowRows. The list asks for plates and
 * pictures by index into rows_, so rows_ must be filled before the list is created and must keep
 * its order while the list uses it.
 */
#include "screens/shop/crystals/crystal_list.h"

#include <algorithm>

#include "framework/assets/asset_paths.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/payment/payment_base.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/loot_boxes.h"

namespace quivel {
using engine::Ref;

static std::string PriceText(const PaymentProduct& product) { return Text("Shop_0083") + product.sku.formattedPrice; }
static void AskToBuy(const PaymentProduct& product) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // Keeps only the id, so the purchase doesn't depend on the product reference after this
    // function returns.
    auto const buy = [id = product.productId] { PaymentBase::GetInstance().purchaceStart(id); };
    auto const title = Text("Dia_BuyCrystal_004_Title");
    // This notice takes the place of the usual confirmation; both start the same purchase.
    if (PlayerStaticData::IsPurchaseNotificationOfLootBox())
        return CreatePurchaseNotificationLootBoxDialog(title, product.name, buy, [] {});
    UiHost::Get().OpenDialog({.title = title,
                              .text = Text("Shop_0017", {product.name}) + "\n" + PriceText(product),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Dia_BuyCrystal_004_Button"),
                              .onPushButton1 = buy});
}

class CrystalRow : public engine::Component {
public:
    void Show(const PaymentProduct& product) {
        picture->mainTexture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath(product.image, AssetLoadPathType::Item, true));
        nameLabel->text = product.name;
        priceLabel->text = PriceText(product);
        // The handler holds its own copy of the product, because ShowRows clears rows_ while a
        // confirmation may still follow from this button.
        buyButton->onClick.Set([product] { AskToBuy(product); });
    }
    void Fields(engine::Binder& b) override {
        b("picture", picture), b("nameLabel", nameLabel), b("priceLabel", priceLabel), b("buyCrystals", buyButton);
    }

private:
    Ref<engine::Picture> picture;
    Ref<engine::Label> nameLabel, priceLabel;
    Ref<engine::Button> buyButton;
};
const engine::ComponentType& CrystalRowType() { return engine::TypeOf<CrystalRow>(); }

bool CreateItemList::Open(const std::string& scrollTo, std::function<void()> onClose) {
    auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                                   .title = Text("Shop_0003"),
                                                   .layout = DialogButtonLayout::CloseBtn,
                                                   .onClose = std::move(onClose)});
    // Nothing has been filled or subscribed at this point, so the caller can simply treat false as
    // not opened.
    if (!dialog) return false;
    auto& content = FillDialog<CreateItemList>(*dialog, "UI/layoutParts/Dialog/BuyCrystal");
    dialog->AddVScrollBar(content.list->ScrollView());
    content.Show(scrollTo);
    return true;
}
void CreateItemList::Show(const std::string& scrollTo) {
    auto const opens = [](WebViewHelper::WebViewType page) {
        return [page] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            WebViewHelper::OpenWebView(page);
        };
    };
    BtnFundSettlementObj->onClick.Set(opens(WebViewHelper::WebViewType::FUND_SETTLEMENT));
    BtnLegalObj->onClick.Set(opens(WebViewHelper::WebViewType::LEGALTEXT));
    // The payment object can outlive this dialog, so the handler checks its reference before
    // refreshing. This refresh passes no callback and therefore doesn't scroll to the wanted
    // product again.
    PaymentBase::GetInstance().PurchaseCredited.Set([self = Ref(this)](auto&) {
        if (self) self->ShowRows();
    });
    // Scrolling has to wait until the list has its plates. If the id is unknown or belongs to the
    // first row, the list isn't moved; for the third row, the index is 2.
    ShowRows([this, scrollTo] {
        auto const wanted = std::ranges::find(rows_, scrollTo, &PaymentProduct::id);
        if (wanted != rows_.end() && wanted != rows_.begin())
            list->MovePlateByIndex(int(wanted - rows_.begin()), SimpleScrollViewUI::VerticalMovement::Top, false);
    });
}
void CreateItemList::ShowRows(std::function<void()> shown) {
    MyCrystalNumLabel->text = GroupedNumber(PlayerStaticData::UserCrystalCount());
    // Rebuilt from the payment data each time, since products can go off sale. Row numbers count
    // only the products kept here: if the first of three is off sale, row 0 is the second product.
    rows_.clear();
    for (auto const& product : PaymentBase::GetInstance().Products())
        if (product.IsOnSale() && !product.isSpecialShop) rows_.push_back(product);
    list->CreateScrollView(
        int(rows_.size()),
        [this](int row, engine::GameObject& plate) { plate.NeedComponent<CrystalRow>().Show(rows_[std::size_t(row)]); },
        [this](int row) {
            // Names the picture that a row needs, in the form for loading; CrystalRow::Show later
            // gets the same picture through the fetch form of the path.
            return std::vector{GetAssetTypePath(rows_[std::size_t(row)].image, AssetLoadPathType::Item, false)};
        },
        std::move(shown));
}
void CreateItemList::Fields(engine::Binder& b) {
    b("list", list), b("myCrystals", MyCrystalNumLabel);
    b("fundsButton", BtnFundSettlementObj), b("legalButton", BtnLegalObj);
}
}  // namespace quivel
