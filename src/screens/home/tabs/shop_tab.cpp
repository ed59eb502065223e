/*
 * Runs the tab that leads to the shops, with cards for supplies, card packs and crystals. The
 * first two open sub-menus whose entries are built from shopTabRows, one button for each row.
 * ShowAppeals fills in badges, maintenance plates and locks from the latest news; it runs when the
 * tab is shown, when new info arrives, when a menu opens and at intervals from Update. It writes
 * to entries_, so MakeEntries has to come before it. Opening a sub-menu clears its card's handler,
 * and Show sets it again.
 */
#include "screens/home/tabs/shop_tab.h"

#include <algorithm>

#include "game/player/player_state.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "net/payment/payment_base.h"
#include "net/requests/data.h"
#include "net/requests/shop/special_crystal.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/open_crystal_shop.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using Appeal = ShopNotification::ShopAppealInfo;

// Both places enter through the GoTo methods, past Push, so a card that is still moving doesn't
// keep the menu from opening.
ChangeViewSceneParam HomePlaces::CardShop() { return IntoMenu(MyPageMenu::SHOP_INDEX, &MyPageItemShop::GoToShopCard); }
ChangeViewSceneParam HomePlaces::SupplyShop() {
    return IntoMenu(MyPageMenu::SHOP_INDEX, &MyPageItemShop::GoToShopSupply);
}

// ---- badges
std::string ShopPanelAppealItem::RemainText(int seconds) {
    // Minutes are counted one up, so 0 is never shown: 59 seconds give 1, 60 give 2. Hours and
    // days are rounded down, so 7199 seconds give 1 hour.
    if (seconds < 1) return "";
    if (seconds < TimeUtil::HOUR_SECOND) return Text("MyPage_0064", {seconds / 60 + 1});
    if (seconds < TimeUtil::DAY_SECOND) return Text("MyPage_0063", {seconds / TimeUtil::HOUR_SECOND});
    return Text("MyPage_0062", {seconds / TimeUtil::DAY_SECOND});
}
// A campaign's text wins over a countdown. The new mark is left out beside a countdown, but may
// stand next to the campaign text.
void ShopPanelAppealItem::SetAppeal(const Appeal& appeal) {
    _labelRemainTime->text = appeal.NeedsCampaignDisplay ? Text("MyPage_0076")
                             : appeal.RemainTime         ? RemainText(appeal.RemainTime->Second())
                                                         : "";
    _objNewMark->SetActive(appeal.IsNew && (appeal.NeedsCampaignDisplay || !appeal.RemainTime));
}
void ShopPanelAppealItem::Fields(engine::Binder& b) { b("newMark", _objNewMark), b("remainLabel", _labelRemainTime); }

// Picks one badge for a card that stands for several shops: a campaign first, then the sale that
// ends soonest, then the first new one, else an empty one. With 7200 and 3600 seconds left, the
// second wins; at a tie, the earlier in the list stays. The result may refer to one of the
// arguments, so they must outlive its use.
const Appeal& MyPageItemShop::PriorizeAppealInfo(std::initializer_list<const Appeal*> appeals) {
    static const Appeal nothing;
    auto const left = [](const Appeal* one) { return one->RemainTime ? one->RemainTime->Second() : -1; };
    for (auto const* one : appeals)
        if (one->NeedsCampaignDisplay) return *one;
    const Appeal* soonest = nullptr;
    for (auto const* one : appeals)
        if (one->RemainTime && (!soonest || left(one) < left(soonest))) soonest = one;
    if (soonest) return *soonest;
    // find_if applies the member pointer through each pointer in the list, so first is an iterator
    // to a pointer and takes two dereferences.
    auto const first = std::ranges::find_if(appeals, &Appeal::IsNew);
    return first == appeals.end() ? nothing : **first;
}

bool ShopSupplyCardPanel::IsSpecial() {
    // One collaboration, for sleeves or for leader skins, is enough to change the picture of the
    // card they share.
    auto const& news = *Data::ShopNotification;
    return news.AppealSleeve.IsCollaborationPanel || news.AppealLeaderSkin.IsCollaborationPanel;
}
std::string ShopSupplyCardPanel::GetResourcePath(bool isFetch) const {
    return IsSpecial() ? GetAssetTypePath("menu_shop_sleeve_special", AssetLoadPathType::UiDownLoad, isFetch)
                       : MyPageCardPanel::GetResourcePath(isFetch);
}

// ---- the shops
struct ShopRow {
    const char *name, *text;
    bool isSupply;
    int maintenance;
    void (*open)();
    // Left null for shops without news, such as items. ShowAppeals then gives the entry an empty
    // badge.
    Appeal ShopNotification::*appeal = nullptr;
};
// These lambdas capture nothing, so they convert to the plain function pointers that ShopRow::open
// holds.
template <ViewScene scene>
static constexpr auto GoTo = [] { UiHost::Get().ChangeViewScene(scene); };
// entries_ has the same order as these rows, and GoToShopCard picks one by the index PackEntry.
// Adding, removing or moving a row therefore means checking EntryCount and PackEntry too.
static constexpr ShopRow shopTabRows[] = {
    {"sleeves", "Mail_0034", true, NetworkDefine::SHOP_SLEEVE_MAINTENANCE, GoTo<ViewScene::CardSleevePurchasePage>,
     &ShopNotification::AppealSleeve},
    {"leaders", "Shop_0104", true, NetworkDefine::SHOP_SKIN_MAINTENANCE, GoTo<ViewScene::ClassSkinPurchasePage>,
     &ShopNotification::AppealLeaderSkin},
    {"items", "Shop_0128", true, NetworkDefine::SHOP_ITEM_MAINTENANCE, OpenItemShop},
    {"packs", "Shop_CardPacks", false, NetworkDefine::SHOP_CARDPACK_MAINTENANCE, GoTo<ViewScene::Gacha>,
     &ShopNotification::AppealCardPack},
    {"builtDecks", "MyPage_0053", false, NetworkDefine::SHOP_BUILDDECK_MAINTENANCE,
     GoTo<ViewScene::BuildDeckPurchasePage>, &ShopNotification::AppealBuildDeck},
    {"spotCards", "Shop_SpotCards", false, NetworkDefine::SPOTCARD_EXCHANGE, OpenSpotCardExchange},
};

void MyPageItemShop::Initialize(MyPageMenu& parent) {
    isSpecial_ = ShopSupplyCardPanel::IsSpecial();
    MyPagePanelItem::Initialize(parent);
    SaveDefaultPosition(*supplyMenu);
    SaveDefaultPosition(*cardMenu);
    MakeEntries();
    _crystalCardPanel->Button().onClick.Set([this] { OnPushBuyCrystal(); });
}
void MyPageItemShop::MakeEntries() {
    static_assert(std::size(shopTabRows) == EntryCount);
    for (std::size_t i = 0; i < EntryCount; ++i) {
        auto const& row = shopTabRows[i];
        auto& object =
            engine::AddChild((row.isSupply ? _supplyMenuRoot : _cardPackMenuRoot)->gameObject(), *entryOriginal);
        object.name = row.name;
        object.SetActive(true);
        ShowTexts(object, {Text(row.text)});
        entries_[i] = {object.NeedComponent<engine::Button>(), object.NeedComponent<ShopPanelAppealItem>()};
        entries_[i].button->onClick.Set([open = row.open] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            open();
        });
    }
}
void MyPageItemShop::Show(bool skipCardAnimation) {
    MyPagePanelItem::Show(skipCardAnimation);
    supplyMenu->SetActive(false);
    cardMenu->SetActive(false);
    RestoreCardPanelPosition();
    if (!IsCrystalShopThere()) UIManager::SetObjectToGrey(_crystalCardPanel->gameObject(), true);
    StartCardPanelAppearAnimation(skipCardAnimation);
    if (FirstGuide::IsFirstGuid()) {
        SetTutorial();
        FirstGuide::Get()->SetGuideEffect(_cardPackCardPanel->gameObject(), {-40, 0, 0}, -45);
    }
    _supplyCardPanel->Button().onClick.Set([this] { Push(*_supplyCardPanel, &MyPageItemShop::GoToShopSupply); });
    _cardPackCardPanel->Button().onClick.Set([this] { Push(*_cardPackCardPanel, &MyPageItemShop::GoToShopCard); });
    // Comes after the menus are hidden, as a card's badge is left empty while its menu is open.
    ShowAppeals();
}
// In the tutorial, players can only buy packs.
void MyPageItemShop::SetTutorial() {
    for (auto const& panel : {_supplyCardPanel, _crystalCardPanel})
        UIManager::SetObjectToGrey(panel->gameObject(), true);
    FirstGuide::Get()->SetTutorialMode();
}
void MyPageItemShop::OnMyPageInfoReceive() {
    MyPagePanelItem::OnMyPageInfoReceive();
    // The base has just checked the cards for maintenance, so the tutorial's locks are set again
    // after it. A tab that isn't visible skips this, as Show does it.
    if (FirstGuide::IsFirstGuid() && gameObject().ActiveInHierarchy()) SetTutorial();
    ShowAppeals();
    if (std::exchange(isSpecial_, ShopSupplyCardPanel::IsSpecial()) != isSpecial_) LoadPictures();
}
void MyPageItemShop::Update() {  // sales may end while the tab is open
    // Keeps the badges from being worked out in each frame: after a pass, the next one waits until
    // Uptime has grown by 5. Direct calls of ShowAppeals don't put it off.
    if (TimeUtil::Uptime() < next_) return;
    next_ = TimeUtil::Uptime() + 5;
    ShowAppeals();
}

// The offer for crystals that ends first, if it ends soon.
static std::string NextEndOfCrystals() {
    constexpr int TIME_LIMIT_BORDER_SECOND = 2 * TimeUtil::DAY_SECOND;
    const RemainTime* next = nullptr;
    for (auto const& product : PaymentBase::GetInstance().Products()) {
        if (!product.IsLeft() || !product.RemainTime) continue;
        int const left = product.RemainTime->Second();
        // Only offers with 1 to 172800 seconds left count. With 200000, 90000 and 3600 left, the
        // first is too far off and the last is chosen.
        if (left > 0 && left <= TIME_LIMIT_BORDER_SECOND && (!next || left < next->Second()))
            next = &*product.RemainTime;
    }
    return next ? next->GetShowText() : "";
}
void MyPageItemShop::ShowAppeals() {
    bool const isTutorial = PlayerState::Current().IsInTutorial();
    auto news = *Data::ShopNotification;  // a copy, without closed shops and sales that are over
    // A campaign is kept even if its time is up, as its badge shows no countdown.
    auto const isOver = [](const Appeal& one) {
        return !one.NeedsCampaignDisplay && one.RemainTime && one.RemainTime->Second() < 1;
    };
    // In the tutorial, all these badges are emptied. Rows with a null appeal must be skipped, as
    // there is no member to reach through it.
    for (auto const& row : shopTabRows)
        if (row.appeal && (isTutorial || Data::IsMaintenance(row.maintenance) || isOver(news.*row.appeal)))
            news.*row.appeal = {};
    for (std::size_t i = 0; i < EntryCount; ++i) {
        auto const& row = shopTabRows[i];
        auto& entry = entries_[i];
        entry.appeal->SetAppeal(row.appeal ? news.*row.appeal : Appeal());
        // The tutorial locks the entries other than the packs. The packs keep the usual check, so
        // maintenance still closes them.
        bool const isLocked = isTutorial && row.maintenance != NetworkDefine::SHOP_CARDPACK_MAINTENANCE;
        if (!isLocked)
            CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(row.maintenance), *entry.button,
                                                             entry.plate, 6);
        else
            UIManager::SetObjectToGrey(entry.button->gameObject(), true);
    }
    auto const show = [](ShopPanelAppealItem& panel, const engine::GameObject& menu, const Appeal& appeal) {
        panel.SetAppeal(menu.ActiveSelf() ? Appeal() : appeal);  // an open menu shows it itself
    };
    show(*_supplyAppealItem, *supplyMenu, PriorizeAppealInfo({&news.AppealSleeve, &news.AppealLeaderSkin}));
    show(*_cardPackAppealItem, *cardMenu, PriorizeAppealInfo({&news.AppealCardPack, &news.AppealBuildDeck}));
    auto const& next = CardRules::Current().prerelease;
    // While a pre-rotation with an end time is on, a text with that date takes the place of the
    // card's badge. The text reads next only if isEarly holds, which implies that next is set.
    bool const isEarly = next && next->isPreRotation && next->endTime && !isTutorial &&
                         !Data::IsMaintenance(NetworkDefine::SHOP_CARDPACK_MAINTENANCE);
    _cardPackAppealItem->gameObject().SetActive(!isEarly);
    _cardBuyCampaignLabel->text =
        isEarly ? Text("MyPage_EarlyPacks") + "\n" +
                      Text("MyPage_0048", {ConvertTime::ToLocal(TimeUtil::FromUnixTime(next->endTime),
                                                                ConvertTime::FORMAT::TIME_DATE_LONG)})
                : "";
    bool const areCrystalsSold =
        IsCrystalShopThere() && !Data::IsMaintenance(NetworkDefine::PAYMENT_MAINTENANCE_ANDROID);
    crystalNewMark->SetActive(areCrystalsSold && Data::SpecialCrystals->NeedNewIcon());
    crystalRemainLabel->text = areCrystalsSold ? NextEndOfCrystals() : "";
}

void MyPageItemShop::Push(MyPageCardPanel& panel, void (MyPageItemShop::*open)()) {
    if (IsCardMoving()) return;
    // OnClicked has to come before open: ShowMenu stops the animation, and a spin started after
    // that would run against the card's slide.
    CardAnimation().OnClicked(panel.Index, true);
    (this->*open)();
}
void MyPageItemShop::GoToShopSupply() {
    _supplyCardPanel->Button().onClick.Clear();
    ShowMenu(*_supplyCardPanel, *supplyMenu, "MyPage_0017");
    _supplyMenuRoot->Reposition();
    // Runs again because the open menu now shows the badges in place of its card.
    ShowAppeals();
}
void MyPageItemShop::GoToShopCard() {
    _cardPackCardPanel->Button().onClick.Clear();
    ShowMenu(*_cardPackCardPanel, *cardMenu, "MyPage_0016");
    _cardPackMenuRoot->Reposition();
    ShowAppeals();
    if (FirstGuide::IsFirstGuid())
        FirstGuide::Get()->SetGuideEffect(entries_[PackEntry].button->gameObject(), {140, 0, 0}, -45);
}
void MyPageItemShop::OnPushBuyCrystal() {
    if (IsCardMoving() || !IsCrystalShopThere()) return;
    CardAnimation().OnClicked(_crystalCardPanel->Index, true);
    // No sound here, as OnClicked was already asked to play one.
    OpenCrystalShop({.isPlaySe = false});
}

void MyPageItemShop::Fields(engine::Binder& b) {
    MyPagePanelItem::Fields(b);
    b("supplyPanel", _supplyCardPanel), b("cardPanel", _cardPackCardPanel), b("crystalPanel", _crystalCardPanel);
    b("supplyAppeal", _supplyAppealItem), b("cardAppeal", _cardPackAppealItem);
    // The entry is bound as a template, which MakeEntries copies for each row.
    b("supplyMenu", supplyMenu), b("cardMenu", cardMenu), b.Template("entry", entryOriginal);
    b("supplyEntries", _supplyMenuRoot), b("cardEntries", _cardPackMenuRoot);
    b("cardCampaignLabel", _cardBuyCampaignLabel), b("crystalNewMark", crystalNewMark);
    b("crystalRemainLabel", crystalRemainLabel);
}
}  // namespace quivel
