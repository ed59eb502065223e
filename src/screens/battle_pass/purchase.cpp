// Buying the premium pass: the offers, one of them in detail, the confirmation, and the rewards that come at once.
#include <algorithm>

#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/game_assets.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/battle_pass/dialogs.h"
#include "screens/home/home_tab.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/buy_product.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
using engine::Ref;
using Refresh = std::function<void()>;

namespace {
void Received(const std::vector<ReceivedReward>& rewards) {
    RewardBase::CreateDialog(Text("BattlePass_0005"), RewardsToShow(rewards));
}
// Does nothing if the home menu does not exist, or if the item at HOME_INDEX is of another type,
// for which the cast gives null.
void HideItsBanner() {
    auto* const home = MyPageMenu::GetInstance();
    if (auto* const tab = home ? dynamic_cast<MyPageItemHome*>(home->Item(MyPageMenu::HOME_INDEX)) : nullptr)
        tab->HideAndRepositionSubBanner("battle_pass_buy");
}
// Sends the purchase. On success the order is: success dialog, refresh of the caller's view,
// removal of the banner, and the rewards once the success dialog has been closed.
void ConnectBuyBattlePass(const BattlePassProduct& product, const Refresh& refresh) {
    auto const task = BattlePassBuyTask(product.SeasonId, product.Id);
    // The callback holds its own task only weakly, so it does not keep the task alive. The name is
    // copied because product is a reference that belongs to the caller.
    auto bought = [answer = std::weak_ptr(task), name = product.Name, refresh] {
        auto* const success = CreatePurchaseSuccess(name);
        refresh();
        HideItsBanner();
        auto const rewards = answer.lock()->answer;
        // Waiting for OnClose keeps the rewards from covering the success message. With no
        // rewards, no second dialog is opened.
        if (success && !rewards.empty()) success->OnClose.Add([rewards] { Received(rewards); });
    };
    // refresh also serves as the failure callback, so the view is brought up to date whether or
    // not the purchase went through.
    AskServer(task, std::move(bought), refresh);  // the season may have ended
}

class ProductDetailDialog : public engine::Component {
public:
    static void Create(const BattlePassProduct& product) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel(Text("BattlePass_0003"));
        dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
        // FillDialog puts the layout into the dialog and returns its component, whose bound parts
        // are filled in from here on.
        auto& detail =
            FillDialog<ProductDetailDialog>(*dialog, "UI/layoutParts/BattlePass/DialogBattlePassProductDetail");
        detail.detailDescription->text = product.Description;
        // The description is visible at once and the poster follows. The path made with false goes
        // to the loader, and the path made with true is used to take the texture when the loader
        // calls back.
        detail.poster_.Load({product.GetDetailPosterTexturePath(false)}, [&detail, product] {
            detail.detailPoster->mainTexture =
                GameAssets::Load<engine::Texture>(product.GetDetailPosterTexturePath(true));
        });
    }
    void Fields(engine::Binder& b) override {
        b("detailPoster", detailPoster), b("detailDescription", detailDescription);
    }

private:
    Ref<engine::Picture> detailPoster;
    Ref<engine::Label> detailDescription;
    AssetGroup poster_;
};

class ProductView : public engine::Component {
public:
    // Takes the poster's texture immediately, so the file must have been loaded before.
    // PurchaseDialog ensures this by calling Add only from the callback of posters_.
    void SetView(const BattlePassProduct& product, std::function<void()> look, std::function<void()> buy) {
        productName->text = product.Name;
        price->text = GroupedNumber(product.PriceInCrystal);
        productPoster->mainTexture = GameAssets::Load<engine::Texture>(product.GetPosterTexturePath(true));
        lookButton->onClick.Set(std::move(look));
        buyButton->onClick.Set(std::move(buy));
    }
    void Fields(engine::Binder& b) override {
        b("productName", productName), b("price", price), b("productPoster", productPoster);
        // The object productPoster is bound twice, as a picture and as a button. That is how a tap
        // on the poster runs look.
        b("productPoster", lookButton), b("buyButton", buyButton);
    }

private:
    Ref<engine::Label> productName, price;
    Ref<engine::Picture> productPoster;
    Ref<engine::Button> lookButton, buyButton;
};

class PurchaseDialog : public engine::Component {
public:
    // Shows the description and the crystals held at once, but adds the products only when all
    // their posters are there.
    void Initialize(const BattlePassPurchaseInfo& info, DialogBase& dialog, const Refresh& refresh) {
        description->text = info.Description;
        haveCrystal->text = GroupedNumber(Price{UserGoods::Type::Crystal}.Held());
        // With an empty list this notice is shown, and the loops below simply add nothing.
        noProduct->SetActive(info.ProductList.empty());
        std::vector<std::string> files;
        for (auto const& product : info.ProductList) files.push_back(product.GetPosterTexturePath(false));
        // info and refresh are copied because the callback can run after the caller's objects are
        // gone. The dialog is kept as a Ref, so the buy button can test whether it still exists.
        posters_.Load(std::move(files), [this, info, dialog = Ref(dialog), refresh] {
            // Two or more products are laid out in two columns. A single product keeps the line
            // length and cell size that the grid already has.
            if (info.ProductList.size() > 1)
                products->maxPerLine = 2, products->cellWidth = 540, products->cellHeight = 232;
            for (auto const& product : info.ProductList) Add(product, dialog, refresh);
            // One call after the loop is enough, since the grid only has to arrange the finished
            // set of children.
            products->Reposition();
        });
    }
    void Fields(engine::Binder& b) override {
        b("description", description), b("haveCrystal", haveCrystal), b("products", products),
            b("noProduct", noProduct);
        b.Template("productOrigin", productOrigin);
    }

private:
    // Makes one entry of the grid. The two functions lead to the detail dialog and to the
    // confirmation, and both hold a copy of product because they run long after the loop has
    // ended.
    void Add(const BattlePassProduct& product, const Ref<DialogBase>& dialog, const Refresh& refresh) {
        auto& object = engine::AddChild(products->gameObject(), *productOrigin);
        object.SetActive(true);
        // Depends on maxPerLine, which must therefore be set before the first Add. In a grid of
        // two columns an entry is shrunk to three quarters of its size.
        if (products->maxPerLine > 1) object.SetLocalScale(engine::Vec3(0.75f));
        object.NeedComponent<ProductView>().SetView(
            product, [product] { ProductDetailDialog::Create(product); },
            [product, dialog, refresh] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                // The offers are closed before the confirmation opens, so the two dialogs do not
                // lie on top of each other. Nothing is bought until onBuy runs
                // ConnectBuyBattlePass.
                if (dialog) dialog->CloseWithoutSelect();
                PurchaseConfirm::Ask({.title = Text("BattlePass_0004"),
                                      .text = Text("Shop_0101", {product.Name}),
                                      .price = {UserGoods::Type::Crystal, product.PriceInCrystal},
                                      .onBuy = [product, refresh] { ConnectBuyBattlePass(product, refresh); },
                                      .saleEnd = product.ExpirtyInfo});
            });
    }
    Ref<engine::Label> description, haveCrystal;
    Ref<engine::Grid> products;
    Ref<engine::GameObject> productOrigin, noProduct;
    AssetGroup posters_;
};
}  // namespace

// Asks the server for the current offers first and opens the dialog only with the answer, so the
// list is not taken from older data.
void BattlePassPurchaseDialog::Create(Refresh update, std::optional<int> season) {
    // A weak pointer expires by itself when the task is released, so it needs no reset after
    // success or failure.
    static std::weak_ptr<NetworkTask> asked;  // the player may tap twice before the answer comes
    if (!asked.expired()) return;
    auto const task = BattlePassPurchaseInfoTask();
    asked = task;
    // Calling an empty std::function throws. This wrapper lets all later steps call refresh
    // without testing whether the caller gave a function.
    auto const refresh = [update = std::move(update)] {
        if (update) update();
    };
    auto open = [answer = std::weak_ptr(task), refresh, season] {
        auto const info = answer.lock()->answer;
        // If the player has seen the rewards of season 12 and an offer now belongs to season 13,
        // the sale is refused and the view refreshed. Without a season the test is skipped. An
        // empty list passes it, and the dialog then shows its noProduct notice.
        if (season && std::ranges::any_of(info.ProductList, [&](auto& one) { return one.SeasonId != *season; })) {
            ErrorDialog::Dialog::Create(ErrorDialog::Data::NO_LONGER_ON_SALE);
            return refresh();
        }
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::XL);
        dialog->SetTitleLabel(Text("BattlePass_0002"));
        FillDialog<PurchaseDialog>(*dialog, "UI/layoutParts/BattlePass/DialogBattlePassPurchase")
            .Initialize(info, *dialog, refresh);
    };
    // The last argument is empty: if the request fails, nothing is added here and no dialog opens.
    AskServer(task, std::move(open), {});
}
// The dialog classes live in an unnamed namespace, so other source files can reach their component
// types only through these functions.
const engine::ComponentType& BattlePassPurchaseDialogType() { return engine::TypeOf<PurchaseDialog>(); }
const engine::ComponentType& BattlePassPurchaseProductViewType() { return engine::TypeOf<ProductView>(); }
const engine::ComponentType& BattlePassProductDetailDialogType() { return engine::TypeOf<ProductDetailDialog>(); }
}  // namespace quivel
