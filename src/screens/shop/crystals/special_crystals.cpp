/*
 * Shows the special crystal offers one page at a time and sells the selected one. Create fills the
 * dialog with the offers that are still on sale, or goes straight to the other crystals if there
 * are none. The first button passes the loot box and birthday checks and then calls BuyOffer,
 * which sets a handler for the credited purchase and starts the payment. After the credit, the
 * offers are requested again, home is updated and ThankFor opens a message.
 */
#include "screens/shop/crystals/special_crystals.h"

#include <algorithm>
#include <cstdlib>

#include "engine/ui/events.h"
#include "framework/assets/asset_paths.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/payment/payment_base.h"
#include "screens/home/my_page_item.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/web_pages.h"
#include "screens/shared/scene_transition.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/birth_input.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/loot_boxes.h"

namespace quivel {
using engine::Ref;

// Depends on the product list in PaymentBase: an offer without a product there is left out, and so
// is one with 0 seconds left. The result holds copies, so an open dialog keeps its pages when the
// offers are loaded again.
std::vector<SpecialCrystalInfo> SpecialCrystalsOnShow() {
    std::vector<SpecialCrystalInfo> shown;
    for (auto const& offer : Data::SpecialCrystals->offers) {
        auto const* const product = PaymentBase::GetInstance().Find(offer.ProductId);
        if (product && product->IsOnSale() && offer.RemainTime.Second() > 0) shown.push_back(offer);
    }
    return shown;
}

// path(false) names the file to load, and path(true) is used to read the texture afterwards. The
// picture is held as a Ref and checked, because loading may end after the dialog is gone.
static void ShowOffer(engine::Picture& picture, AssetGroup& files, const std::string& name) {
    auto const path = [name](bool isLoaded) {
        return GetAssetTypePath(name, AssetLoadPathType::SpecialCrystal, isLoaded);
    };
    files.Load({path(false)}, [picture = Ref(picture), path] {
        if (picture) picture->mainTexture = GameAssets::Load<engine::Texture>(path(true));
    });
}

// ---- after a purchase

class SpecialCrystalBuyFinishDialog : public engine::Component {
public:
    void Show(const SpecialCrystalInfo& offer, const std::string& text) {
        _label->text = text;
        ShowOffer(*_tipsTexture, picture_, offer.ExtraResultDialogBGImageFileName);
    }
    void Fields(engine::Binder& b) override { b("picture", _tipsTexture), b("messageLabel", _label); }

private:
    Ref<engine::Picture> _tipsTexture;
    Ref<engine::Label> _label;
    AssetGroup picture_;
};
const engine::ComponentType& SpecialCrystalBuyFinishType() { return engine::TypeOf<SpecialCrystalBuyFinishDialog>(); }

// The larger dialog with a picture needs an exact match of the two counts. If both are 1, it
// appears; if ExtraResultPurchaseCount is 1 and AvailablePurchaseCount is 2, the plain message
// does. The counts come from the copy of the offer made before the purchase.
static void ThankFor(const SpecialCrystalInfo& offer, const std::string& name) {
    auto const text = Text("MyPage_0059", {name});
    DialogSpec spec{.title = Text("MyPage_0051"), .text = text, .isWrapText = true};
    bool const hasMore = offer.EnableExtraResult && offer.ExtraResultPurchaseCount == offer.AvailablePurchaseCount;
    if (!hasMore) return void(UiHost::Get().OpenDialog(spec));
    spec.size = DialogSize::M;
    // Without a target scene, a button text for it, or while it is under maintenance, the dialog
    // keeps its default buttons.
    auto const* const next = SceneTransition::Find(offer.ResultDialogNextSceneClick);
    if (next && next->textId && !next->IsMaintenance()) {  // offers a way to spend the crystals
        spec.layout = DialogButtonLayout::BlueBtn_GrayBtn;
        spec.button1 = Text(next->textId), spec.button2 = Text("Common_0008");
        // atoi gives 0 for text that doesn't start with a number, and 0 means that the scene gets
        // no status. next is a plain pointer, so its entry must outlive the dialog.
        spec.onPushButton1 = [next, status = std::atoi(offer.ResultDialogNextSceneStatus.c_str())] {
            next->ChangeScene(status ? SceneTransition::Status(status) : std::nullopt);
        };
    }
    if (auto* const dialog = UiHost::Get().OpenDialog(spec))
        FillDialog<SpecialCrystalBuyFinishDialog>(*dialog, "UI/layoutParts/Dialog/SpecialCrystalThanks")
            .Show(offer, text);
}
static void ShowHomeTheOffers() {
    auto* const home = MyPageMenu::GetInstance();
    if (auto* const tab = home ? home->Item(MyPageMenu::SHOP_INDEX) : nullptr) tab->OnMyPageInfoReceive();
}
// The message opens first and the request runs without a loading icon. If the request fails, home
// just isn't updated.
void TellThatOfferIsOver() {
    ErrorDialog::Dialog::Create(ErrorDialog::Data::NO_LONGER_ON_SALE);
    AskServer(SpecialCrystalTaskInfo(), ShowHomeTheOffers, {}, {.showLoadingIcon = false});
}
static void BuyOffer(const SpecialCrystalInfo& offer) {
    if (auto* const ui = UIManager::GetInstance()) ui->IsCrystalDialogExe = false;
    auto& payment = PaymentBase::GetInstance();
    auto const* const product = payment.Find(offer.ProductId);
    // Checked again because the offer can end while the dialog or the birthday question is open.
    if (!product || !product->IsOnSale() || offer.RemainTime.Second() <= 0) return TellThatOfferIsOver();
    // Set before purchaceStart, so that a quick credit isn't missed. A credit for another product
    // returns early and leaves the handler in place. The name is copied here, so the message
    // doesn't depend on the product entry later.
    payment.PurchaseCredited.Set([offer, name = product->name](const std::string& productId) {
        if (productId != offer.ProductId) return;
        PaymentBase::GetInstance().PurchaseCredited.Clear();
        // The message appears even if loading the current offers fails.
        auto const thank = [offer, name] {
            ShowHomeTheOffers();
            ThankFor(offer, name);
        };
        AskServer(SpecialCrystalTaskInfo(), thank, thank);
    });
    payment.thankedFor = offer.ProductId;
    payment.purchaceStart(offer.ProductId);
}

// ---- the dialog

bool SpecialCrystalDialog::Create(const CrystalShopOptions& options, std::function<void()> openOthers,
                                  std::function<void()> onClose) {
    auto offers = SpecialCrystalsOnShow();
    // Returns true although no dialog opened: openOthers has taken over, and the caller must not
    // cancel.
    if (offers.empty()) return openOthers(), true;  // the offers may have just ended
    auto* const dialog = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                                   .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                                                   .button1 = Text("Dia_BuyCrystal_004_Button"),
                                                   .button2 = Text("MyPage_0054"),
                                                   .onPushButton2 = openOthers,
                                                   .onCloseWithoutSelect = onClose});
    if (!dialog) return false;
    auto& content = FillDialog<SpecialCrystalDialog>(*dialog, "UI/layoutParts/Dialog/SpecialCrystal");
    dialog->onPushButton1.Set([content = Ref(content), openOthers, onClose] {
        // Reads the page selected at the moment of the tap. The offer is copied, since the
        // birthday question may outlast this dialog.
        auto const offer = content->offers_[std::size_t(content->_selectIndex)];
        if (PlayerStaticData::IsLootBoxRegulation(PlayerStaticData::LootBoxType::SPECIAL_CRYSTAL)) {
            CreateLootBoxRegulationDialog(PlayerStaticData::LootBoxType::SPECIAL_CRYSTAL);
            return onClose();
        }
        auto const buy = [offer] { BuyOffer(offer); };
        if (IsBirthdayNotInput())
            AskForBirthday(buy, [openOthers, onClose] {
                // Without a date of birth the player returns to the offers. They are collected
                // anew, and the empty options select the first page.
                if (!Create({}, openOthers, onClose)) onClose();
            });
        else
            buy();
    });
    // Must come before Show, which selects a page and reads offers_.
    content.offers_ = std::move(offers);
    content.Show(*dialog, options.offerStatus);
    return true;
}
void SpecialCrystalDialog::Show(DialogBase& dialog, const std::string& status) {
    _dialog = Ref(dialog);
    // Wraps around at both ends. With 3 offers, a step of -1 from page 0 gives (0 - 1 + 3) % 3 =
    // 2, and a step of 1 from page 2 gives 6 % 3 = 0. Adding the size keeps the dividend from
    // being negative.
    auto const turn = [this](int by) {
        UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
        ChangeSelectSpecialCrystal((_selectIndex + by + int(offers_.size())) % int(offers_.size()));
    };
    _arrowLeftButton->onClick.Set([turn] { turn(-1); });
    _arrowRightButton->onClick.Set([turn] { turn(1); });
    for (auto const& arrow : {_arrowLeftButton, _arrowRightButton}) arrow->gameObject().SetActive(offers_.size() > 1);
    auto& finger = engine::EventListener::Get(*_dragObject);
    finger.onDragStart.Set([this](auto&) { flick_.Begin(); });
    finger.onDrag.Set([this, turn](auto&, engine::Vec2 way) {
        // The drag area stays active with a single offer, where a turn would play the sound and
        // load the same page again.
        if (int const by = flick_.Turn(way.x); by && offers_.size() > 1) turn(by);
    });
    _fundSettlementButton->onClick.Set([] { WebViewHelper::OpenWebView(WebViewHelper::WebViewType::FUND_SETTLEMENT); });
    _legalButton->onClick.Set([] { WebViewHelper::OpenWebView(WebViewHelper::WebViewType::LEGALTEXT); });
    // If no offer has this status, the first page is shown.
    auto const wanted = std::ranges::find(offers_, status, &SpecialCrystalInfo::Status);
    ChangeSelectSpecialCrystal(wanted == offers_.end() ? 0 : int(wanted - offers_.begin()));
}
// page must be a valid index into offers_. The buy button and Update read _selectIndex, so it has
// to change together with the labels. If the product is gone from the list, the price stays blank.
void SpecialCrystalDialog::ChangeSelectSpecialCrystal(int page) {
    _selectIndex = page;
    auto const& offer = offers_[std::size_t(page)];
    _dialog->SetTitleLabel(offer.DialogTitle);
    auto const* const product = PaymentBase::GetInstance().Find(offer.ProductId);
    _priceLabel->text = product ? product->name + "   " + Text("Shop_0083") + product->sku.formattedPrice : "";
    _purchaseCountLabel->text = Text("MyPage_0060", {offer.AvailablePurchaseCount});
    ShowOffer(*_tipsTexture, picture_, offer.DialogBGImageFileName);
}
void SpecialCrystalDialog::Update() {
    // offers_ is empty until Create has filled it.
    if (!offers_.empty()) _timeLimitLabel->text = offers_[std::size_t(_selectIndex)].RemainTime.GetShowText();
}
void SpecialCrystalDialog::Fields(engine::Binder& b) {
    b("picture", _tipsTexture), b("dragArea", _dragObject);
    b("priceLabel", _priceLabel), b("timeLabel", _timeLimitLabel), b("countLabel", _purchaseCountLabel);
    b("prevButton", _arrowLeftButton), b("nextButton", _arrowRightButton);
    b("fundsButton", _fundSettlementButton), b("legalButton", _legalButton);
}
}  // namespace quivel
