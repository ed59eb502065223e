// The screen of the shops for leaders, sleeves and decks: a shelf of series, the products of the selected one, and
// buying.
#include <algorithm>

#include "game/decks/class_chara_prm.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"
#include "screens/shop/series/series_files.h"
#include "screens/shop/series/series_shop.h"
#include "screens/shop/series/sleeve_rewards.h"
#include "screens/shop/shared/buy_product.h"
#include "screens/shop/shared/dialog_content.h"
#include "screens/shop/shared/market_stall.h"
#include "screens/shop/shared/purchase_reward_dialog.h"
#include "screens/shop/shared/shop_drumroll.h"

namespace quivel {
namespace {
// Fills `place` for two callers: Look passes true for hasButtons, the purchase dialog false, which
// leaves out the heading and the detail buttons. An empty picture name selects the view that lists
// the rewards.
void ShowContents(const ShopProduct& product, engine::GameObject& place, bool hasButtons) {
    bool const isPicture = !product.picture.name.empty();
    auto& content = engine::MakeTemplate(
        isPicture ? "UI/layoutParts/Shop/ProductDetail" : "UI/layoutParts/Shop/SleeveRewards", &place);
    content.SetLayer(place.layer, true);
    content.SetActive(true);
    if (!isPicture) {
        auto const name = WithoutLineBreaks(product.sale.name);
        // The purchase dialog already has this text.
        content.At("contentsLabel").GetComponent<engine::Label>()->text = hasButtons ? Text("Shop_0102", {name}) : "";
        return content.NeedComponent<CardSleeveRewardView>().SetRewardItems(product.rewards);
    }
    auto& detail = content.NeedComponent<BaseProductDetail>();
    // A product with a picture must have `detail` set, because calling an empty std::function
    // throws.
    detail.SetProductDetail(product.picture, product.detail());
    if (hasButtons)
        for (auto const& button : product.detailButtons) detail.AddButton(button);
}

// One row in the list of products. Plates are reused for other products, so SetData must set or
// clear everything that an earlier product may have left, such as rewards, colours and the state
// of the button.
class ProductPlate : public engine::Component {
public:
    int productId = 0;
    void SetData(const ShopProduct& product, std::function<void()> look, std::function<void()> buy) {
        productId = product.id;
        auto const& sale = product.sale;
        nameLabel->text = TrimProductName(sale.name);
        nameLabel->effectColor = buyLabel->effectColor;  // the default colour, for products without a class
        ClassCharaPrm::SetClassLabelSetting(*nameLabel, product.classId);
        classIcon->gameObject().SetActive(product.classId > 0);
        classIcon->spriteName = ClassCharaPrm::GetIconSpriteName(product.classId);
        bool const isPicture = !product.picture.name.empty();
        picture->gameObject().SetActive(isPicture);
        if (isPicture) product.picture.Show(*picture);
        rewards->SetRewardItems(isPicture ? std::vector<ShopCommonRewardInfo>() : product.rewards);
        prices->Show(sale);
        noteLabel->text = product.note;

        auto& button = buyButton->gameObject();
        button.name = "buy" + std::to_string(product.id);  // plates are reused, so their names must change
        lookButton->gameObject().name = "look" + std::to_string(product.id);
        button.SetActive(!product.isPurchased);
        purchasedLabel->text = product.isPurchased ? Text("Shop_0100") : "";
        buyLabel->text = Text(sale.isFree ? "Shop_0099" : "Shop_0095");
        auto const ways = WaysToPay(sale);
        // True only if tickets are the sole way to pay; with a second way in the list the
        // comparison fails. ways[0] is read only after the comparison has shown that the list has
        // one element.
        bool const lacksTickets = ways == std::vector{SalesType::ticket} && !PriceOf(sale, ways[0]).IsAffordable();
        UIManager::SetObjectToGrey(button, product.isClosed || lacksTickets);
        // A button that lacks only tickets looks grey but can still be pushed, which leads to the
        // purchase dialog.
        if (lacksTickets && !product.isClosed) button.NeedComponent<engine::BoxCollider>().SetEnabled(true);
        buyButton->onClick.Set(std::move(buy));
        lookButton->onClick.Set(std::move(look));
    }
    void Fields(engine::Binder& b) override {
        b("nameLabel", nameLabel), b("noteLabel", noteLabel), b("purchasedLabel", purchasedLabel);
        b("buyLabel", buyLabel), b("classIcon", classIcon), b("picture", picture), b("rewards", rewards);
        b("prices", prices), b("buyButton", buyButton), b("lookButton", lookButton);
    }

private:
    engine::Ref<engine::Label> nameLabel, noteLabel, purchasedLabel, buyLabel;
    engine::Ref<engine::Sprite> classIcon;
    engine::Ref<engine::Picture> picture;
    engine::Ref<CardSleeveRewardView> rewards;
    engine::Ref<ProductPrices> prices;
    engine::Ref<engine::Button> buyButton, lookButton;
};

// Ask stores a function that reads the answer, AddFiles calls it and lists the files of the shelf,
// and Show takes over the result. From there control goes through ShowSeries and SelectSeries,
// which loads the pictures of one series, to ShowProducts, which fills the plates. A purchase sets
// isReload_ and opens the page again, and Show then changes as little as possible.
class BaseShopPurchasePage : public AnsweredScreen {
public:
    explicit BaseShopPurchasePage(const SeriesShop& shop) : shop_(shop) {}
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text(shop_.title), ViewScene::MyPage, true, shop_.wayBack());
        UIBase::onFirstStart();
    }
    void onClose() override {
        AnsweredScreen::onClose();
        files_.Clear();
        loading_ = nullptr;
        isReload_ = isBuying_ = false;
        paidByTicket_ = 0;
    }
    bool IsUseCommonBackground() override { return true; }
    void Fields(engine::Binder& b) override {
        b("stall", stall), b("shelf", shelf), b("counter", counter), b("nothing", nothing);
        b("titleLogo", titleLogo), b("seriesLabel", seriesLabel), b("introductionLabel", introductionLabel);
        b("rewardsButton", rewardsButton), b("products", products), b("ware", ware), b("calm", calm);
    }

private:
    std::vector<TaskPtr> Ask() override {
        auto question = shop_.ask(paidByTicket_);
        answer_ = std::move(question.answer);
        return {question.task};
    }
    void AddFiles(Names& files) override {
        // The new data stays in next_ while the files load, because the visible plates and their
        // callbacks still use series_, and Show compares the two.
        next_ = answer_();
        files.push_back(MarketStall::File(false));
        for (auto const& one : next_)
            for (auto const& name : {one.series.DrumrollPath, one.series.TitlePath})
                files.push_back(GetAssetTypePath(name, shop_.pictures, false));
    }
    void Show() override {
        stall->Show();
        auto const id = [](const SeriesOnSale& one) { return one.series.Id; };
        bool const isReload = std::exchange(isReload_, false);
        bool const isSame = isReload && std::ranges::equal(series_, next_, {}, id, id);
        // A series loses its "new" mark when the player has bought everything in it. Then the shelf is built again at
        // the same position.
        auto const mark = &SeriesOnSale::isNew;
        bool const isMarkedAlike = isSame && std::ranges::equal(series_, next_, {}, mark, mark);
        series_ = std::move(next_);
        isBuying_ = false;
        nothing->SetActive(series_.empty());
        counter->SetActive(!series_.empty());
        // After a reload with the ids 7, 5, 3 as before, equal marks only refresh the plates, and
        // a changed mark builds the shelf again at chosen_. If the ids are now 7, 3, chosen_ could
        // point to another series, so the shelf starts at 0. FirstIndex is for normal openings and
        // needs at least one series.
        if (isMarkedAlike && !series_.empty()) return ShowChanges();
        ShowSeries(isSame ? chosen_ : isReload || series_.empty() ? 0 : FirstIndex(), !isReload);
    }

    // ---- series
    const SeriesOnSale& Chosen() const { return series_.at(std::size_t(chosen_)); }
    // An id that is not in the list gives 0, so a setting that names a removed series leads to the
    // first one.
    int IndexOf(int seriesId) const {
        auto const at = std::ranges::find(series_, seriesId, [](auto& one) { return one.series.Id; });
        return at == series_.end() ? 0 : int(at - series_.begin());
    }
    // Searches every series, not just the chosen one. The pointer leads into series_, which the
    // next Show replaces, so callers must copy what they keep.
    const ShopProduct* Find(int productId) const {
        for (auto const& one : series_)
            for (auto const& product : one.products)
                if (product.id == productId) return &product;
        return nullptr;
    }
    // Selects the first of these that exists: the series of a requested product, a series that must be shown once, the
    // series of the last purchase. A new series counts as the last purchase.
    int FirstIndex() {
        using Prefs = PlayerPrefsWrapper;
        // The front of the list is taken as the newest series. Both settings are written before
        // the checks below, so a new series is remembered even if a requested product decides this
        // time.
        if (int const newest = series_.front().series.Id; newest != Prefs::GetValue(shop_.latest)) {
            Prefs::SetValue(shop_.latest, newest);
            Prefs::SetValue(shop_.lastPurchase, newest);
        }
        if (auto const* const param = Ui().GetSceneParam<SeriesShopParam>(shop_.scene); param && param->productId) {
            wanted_ = *param->productId;
            // Uses up the request; otherwise the next opening would ask for the same purchase
            // again.
            Ui().OverrideSceneParam(shop_.scene, SeriesShopParam{});
            for (auto const& one : series_)
                for (auto const& product : one.products)
                    if (product.id == wanted_) return IndexOf(one.series.Id);
            return 0;
        }
        int const once = Prefs::GetValue(shop_.viewOnce);
        if (once < 0) return IndexOf(Prefs::GetValue(shop_.lastPurchase));
        // A negative value means that no series is waiting to be shown, so -1 makes the request
        // count only once.
        Prefs::SetValue(shop_.viewOnce, -1);
        return IndexOf(once);
    }
    void ShowSeries(int index, bool isOpening) {
        std::vector<DrumrollItem> items;
        for (auto const& one : series_)
            items.push_back({.LogoImage = GameAssets::Load<engine::Texture>(
                                 GetAssetTypePath(one.series.DrumrollPath, shop_.pictures, true)),
                             .name = one.series.Name,
                             .IsNew = one.isNew});
        ShowShelf(*shelf, std::move(items), index, [this](int chosen) { SelectSeries(chosen); });
        if (series_.empty()) return;
        // The screen stays covered until the first series is loaded.
        auto const lock = isOpening ? std::optional(Ui().Increment_LockCountChangeView()) : std::nullopt;
        // The callback gives the lock back once the files are there; a reload takes no lock. The
        // exchange clears wanted_, so a requested product opens its purchase dialog only once.
        SelectSeries(index, [this, lock] {
            if (lock) Ui().Decrement_LockCountChangeView(*lock);
            if (auto const* const product = Find(std::exchange(wanted_, 0))) Buy(*product);
        });
    }
    // `shown` runs after loading even if another series has been chosen meanwhile. ShowSeries
    // relies on this to uncover the screen.
    void SelectSeries(int index, std::function<void()> shown = {}) {
        chosen_ = index;
        auto const& one = Chosen();
        titleLogo->mainTexture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath(one.series.TitlePath, shop_.pictures, true));
        seriesLabel->text = one.series.Name;
        introductionLabel->text = one.series.Introduction;
        rewardsButton->gameObject().SetActive(!one.rewards.empty());
        rewardsButton->onClick.Set([this] {
            if (HasDialog()) return;
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            dialog_ = PurchaseRewardDialog::Create(Chosen().rewards);  // current, because purchases change them
        });
        products->SetVisiable(false);
        ware->gameObject().SetActive(false);
        Names files;
        for (auto const& product : one.products)
            if (product.picture.name.empty())
                CardSleeveRewardView::AddFiles(product.rewards, files);
            else
                files.push_back(product.picture.Path(false));
        // Closes an indicator that is still open. This must come before the new one is created:
        // the assignment below would release the old pointer only afterwards, and its deleter
        // would close the new indicator.
        loading_ = nullptr;
        Ui().LoadingViews().CreateInSceneCenter({.notBlack = true, .notCollider = true, .force = true});
        // A shared_ptr with a deleter calls it even for a null pointer. So resetting loading_, or
        // destroying the page, closes the indicator; the UI may be gone by then, hence the check.
        loading_ = std::shared_ptr<void>(nullptr, [](void*) {
            if (auto* const ui = UiHost::Find()) ui->LoadingViews().CloseInSceneCenter(true, false);
        });
        // Calls back before it returns if the files are already loaded, so everything that the
        // callback uses must be set by now.
        files_.Load(one.series.Id, std::move(files), [this, index, shown = std::move(shown)] {
            // If the player has gone from index 2 to index 0 in the meantime, the late result for
            // 2 does not touch the plates.
            if (index == chosen_) ShowProducts();
            if (shown) shown();
        });
    }

    // ---- products
    void ShowProducts() {
        loading_ = nullptr;
        rows_ = Chosen().products.size();
        products->CreateScrollView(int(rows_), [this](int row, engine::GameObject& plate) {
            Fill(plate.NeedComponent<ProductPlate>(), Chosen().products.at(std::size_t(row)));
        });
        constexpr int top = 186, most = 412, edges = 12;
        // Two rows give 2 * 128 + 12 = 268; four would give 524 and are limited to 412, and the
        // rest is scrolled. Taking half the height off `top` keeps the upper edge at 186: for two
        // rows the middle is at 186 - 134 = 52.
        calm->height = std::min(int(rows_) * PlateHeight + edges, most);
        calm->gameObject().SetLocalPosition({calm->gameObject().LocalPosition().x, top - float(calm->height) / 2, 0});
        // If there are only one or two plates, the first product's picture is shown below them, as large as possible.
        constexpr int ground = -204, large = 250, small = 124;
        auto const picture = rows_ == 1 || rows_ == 2 ? WareOf(Chosen().products.front()) : ShopPicture();
        ware->gameObject().SetActive(!picture.name.empty());
        if (picture.name.empty()) return;
        ware->height = rows_ == 1 ? large : small;
        ware->gameObject().SetLocalPosition(
            {ware->gameObject().LocalPosition().x, ground + float(ware->height) / 2, 0});
        // Fits the picture to the height of the widget, which must therefore be set before.
        picture.Show(*ware);
    }
    // Takes the product's own picture, or else that of its first sleeve. Without either, the empty
    // name makes ShowProducts hide `ware`.
    static ShopPicture WareOf(const ShopProduct& product) {
        if (!product.picture.name.empty()) return product.picture;
        for (auto const& reward : product.rewards)
            if (UserGoods::Type(reward.Type) == UserGoods::Type::Sleeve)
                return {std::to_string(GameAssets::GetExistingSleeveId(reward.UserGoodsId)),
                        AssetLoadPathType::SleeveTexture};
        return {};
    }
    // The callbacks hold copies of the product, because a reload replaces series_ while the plates
    // can still be on the screen.
    void Fill(ProductPlate& plate, const ShopProduct& product) {
        plate.SetData(
            product, [this, product] { Look(product); }, [this, product] { Buy(product); });
    }
    // Refreshes only the plates in use; the others read the new data when they are filled. If the
    // number of products has changed or a plate's product is gone, the rows no longer fit and the
    // series is set up again.
    void ShowChanges() {  // keeps the scroll position
        if (Chosen().products.size() != rows_) return SelectSeries(chosen_);
        for (auto* const object : products->ActivePlateList()) {
            auto& plate = object->NeedComponent<ProductPlate>();
            auto const* const product = Find(plate.productId);
            if (!product) return SelectSeries(chosen_);
            Fill(plate, *product);
        }
    }
    bool HasDialog() const { return dialog_ && dialog_->IsOpen(); }
    void Look(const ShopProduct& product) {
        if (HasDialog()) return;
        Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
        dialog_ = Ui().CreateDialogClose();
        if (!dialog_) return;
        dialog_->SetSize(DialogSize::M);
        dialog_->SetTitleLabel(Text(shop_.detailTitle));
        dialog_->SetButtonLayout(DialogButtonLayout::CloseBtn);
        auto& place = engine::GameObject::Create("detail");
        // ShowContents hands this layer on to the contents, so it must be set first.
        place.layer = dialog_->gameObject().layer;
        ShowContents(product, place, true);
        dialog_->SetTextActive(false);
        dialog_->SetObj(place, {0, 32, 0});
    }

    // ---- buying
    void Buy(const ShopProduct& product) {
        // The product is checked here too, because ShowSeries calls Buy without a button for a
        // requested product, which may be purchased or closed.
        if (isBuying_ || HasDialog() || product.isPurchased || product.isClosed) return;
        Ui().PlaySe(SeType::SYS_BTN_DECIDE);
        dialog_ =
            AskHowToPay({.title = Text(shop_.buyTitle),
                         .sale = product.sale,
                         .buy =
                             [self = engine::Ref(*this), product](SalesType way) {
                                 if (self) self->Purchase(product, way);
                             },
                         .showDetail = [product](engine::GameObject& place) { ShowContents(product, place, false); },
                         .description = product.description,
                         .confirmTitle = Text(shop_.confirmTitle),
                         .warning = product.warning});
    }
    // Sends the purchase. Whatever the result, the page then loads the current data.
    void Purchase(const ShopProduct& product, SalesType way) {
        // Set before the request goes out and cleared by Show or onClose, so a second choice
        // cannot send another purchase.
        if (std::exchange(isBuying_, true)) return;
        auto const purchase = product.purchase(way);
        auto const self = engine::Ref(*this);
        auto const reload = [self] {
            if (!self) return;
            self->isReload_ = true;
            self->onOpen();
        };
        // seriesId is taken when the purchase is sent, because another series may be chosen before
        // the answer comes. paidByTicket_ must be set before the reload, since Ask passes it on
        // with the next request.
        auto bought = [self, reload, then = purchase.then, way, seriesId = Chosen().series.Id] {
            if (!self) return;
            PlayerPrefsWrapper::SetValue(self->shop_.lastPurchase, seriesId);
            if (way == SalesType::ticket) self->paidByTicket_ = seriesId;
            then();
            reload();
        };
        // A failure reloads as well; otherwise isBuying_ would stay true and block further
        // purchases until the page closes.
        AskServer(purchase.task, std::move(bought), reload);
    }

    static constexpr int PlateHeight = 128;
    const SeriesShop& shop_;
    engine::Ref<engine::Sprite> calm;  // behind the plates
    engine::Ref<MarketStall> stall;
    engine::Ref<engine::Picture> titleLogo, ware;
    engine::Ref<DrumrollScrollManager> shelf;
    engine::Ref<engine::GameObject> counter, nothing;
    engine::Ref<engine::Label> seriesLabel, introductionLabel;
    engine::Ref<engine::Button> rewardsButton;
    engine::Ref<SimpleScrollViewUI> products;
    engine::Ref<DialogBase> dialog_;
    std::function<std::vector<SeriesOnSale>()> answer_;
    std::vector<SeriesOnSale> series_, next_;
    SeriesFiles files_;
    std::shared_ptr<void> loading_;  // shows the indicator
    // chosen_ is a position in series_, wanted_ the id of a product and paidByTicket_ the id of a
    // series. In the last two, 0 means none.
    int chosen_ = 0, wanted_ = 0, paidByTicket_ = 0;
    std::size_t rows_ = 0;
    bool isReload_ = false, isBuying_ = false;
};
// Taking the shop as a template argument gives each shop a type of its own that can be constructed
// without arguments.
template <const SeriesShop& shop>
struct PageOf : BaseShopPurchasePage {
    PageOf() : BaseShopPurchasePage(shop) {}
};
}  // namespace
const engine::ComponentType& ProductPlateType() { return engine::TypeOf<ProductPlate>(); }
const engine::ComponentType& CardSleevePurchasePageType() { return engine::TypeOf<PageOf<sleeveShop>>(); }
const engine::ComponentType& ClassSkinPurchasePageType() { return engine::TypeOf<PageOf<leaderShop>>(); }
const engine::ComponentType& BuildDeckPurchasePageType() { return engine::TypeOf<PageOf<deckShop>>(); }
}  // namespace quivel
