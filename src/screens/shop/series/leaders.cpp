/*
 * Supplies the shop for leader skins. AskForLeaders builds the plates of each series: first one
 * for the whole set, if it is on sale as a set, then one for each leader. Both kinds choose their
 * request when the player picks a way to pay, and their callbacks own copies of the data. A single
 * leader ends in OfferToLead, which can put it to use at once, while a set ends in a plain success
 * message.
 */
#include <algorithm>

#include "engine/data/json.h"
#include "game/ui/ui_host.h"
#include "masterdata/class_character.h"
#include "net/ask_server.h"
#include "net/requests/home/profile_tasks.h"
#include "net/requests/shop/series_tasks.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/home_places.h"
#include "screens/shared/select_random_skin.h"
#include "screens/shared/texts.h"
#include "screens/shop/series/series_shop.h"
#include "screens/shop/shared/buy_product.h"

namespace quivel {
namespace {
using Series = SkinSeriesPurchaseInfo;

// The ticket's id goes along only when paying by ticket and when the sale names one. In other
// cases the request gets a default Json.
engine::Json TicketOf(const ShopCommonSaleInfo& sale, SalesType way) {
    return way == SalesType::ticket && sale.costTicketItemId ? engine::Json(*sale.costTicketItemId) : engine::Json();
}
// For an unknown skin this returns 0, which the detail view treats as no class, so the heading
// keeps its normal style.
int ClassOf(int skinId) {
    auto const* const leader = Master::Current()->GetCharaPrmBySkinId(skinId);
    return leader ? int(leader->clan) : 0;
}

// Offers to use the new leader for all decks of the class.
void OfferToLead(int skinId, const std::string& name) {
    auto const* const leader = Master::Current()->GetCharaPrmBySkinId(skinId);
    // Without master data there is no class to assign the leader to, so the player only learns
    // that the purchase succeeded.
    if (!leader) return void(CreatePurchaseSuccess(name));
    auto const lead = [classId = int(leader->class_id), skinId] {
        // The short confirmation opens in the reply callback, so it isn't shown before the server
        // has answered.
        AskServer(LeaderSkinUpdateTask({classId, false, skinId, {}}),
                  [] { CloseSoon(UiHost::Get().OpenDialog({.text = Text("Shop_0109")})); }, {});
    };
    UiHost::Get().OpenDialog({.title = Text("Dia_BuySkin_004_Title"),
                              .text = Text("Shop_0022", {WithoutLineBreaks(name)}) + "\n\n" +
                                      Text("Shop_0108", {leader->ClassName(), leader->chara_name}),
                              .isWrapText = true,
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Dia_BuySkin_001_Button"),
                              .onPushButton1 = lead});
}

ShopProduct PlateOf(const SkinProductInfo& leader) {
    auto const& sale = leader.saleInfo;
    int const classId = ClassOf(leader.leader_skin_id);
    // The second and third sections have an empty heading, which the detail view skips together
    // with its line height.
    auto const detail = [leader, classId]() -> std::vector<DetailSection> {
        return {{WithoutLineBreaks(leader.saleInfo.name), classId, {}, leader.description},
                {"", 0, leader.rewardInfoList},
                {"", 0, {}, Text("Shop_0129", {Text("Card_Detail_0003"), leader.cv_name})}};
    };
    auto const purchase = [leader](SalesType way) {
        return ShopPurchase{SkinBuySingleTask(leader.product_id, way, TicketOf(leader.saleInfo, way)),
                            [skin = leader.leader_skin_id, name = leader.saleInfo.name] { OfferToLead(skin, name); }};
    };
    // Copies of this callback share one LeaderGreeting through the pointer, so repeated presses
    // use the same object.
    auto const greet = [voice = std::make_shared<LeaderGreeting>(), skin = leader.leader_skin_id] {
        voice->Play(skin);
    };
    bool const hasSome = std::ranges::any_of(leader.rewardInfoList, &ShopCommonRewardInfo::IsAlreadyGet);
    return {.id = leader.product_id,
            .sale = sale,
            .isPurchased = leader.is_purchased,
            .classId = classId,
            .picture = {sale.path, AssetLoadPathType::ClassCharaSkinThumbnail},
            .detail = detail,
            .detailButtons = {{Text("Card_Detail_0003"), greet}},
            .description = hasSome ? Text("Shop_0238", {WithoutLineBreaks(sale.name)}) : "",
            .purchase = purchase};
}
// The set with all leaders of a series. Players who already own all of them can still get the set's extra rewards.
ShopProduct PlateOfSet(const Series& series) {
    // Three states follow from these two flags. An incomplete set is sold normally, a complete one
    // with its reward still open offers just that reward, and any other complete set is done.
    bool const isOnlyReward = series.is_completed && series.rewardStatus == Series::RewardStatus::not_got;
    bool const isDone = series.is_completed && !isOnlyReward;
    auto sale = series.saleInfo;
    // Only the name and picture path are kept, which clears the prices and other sale data of a
    // finished set. The copy above leaves the series itself unchanged.
    if (isDone) sale = {.name = sale.name, .path = sale.path};
    auto const detail = [series, isOnlyReward] {
        std::vector<DetailSection> sections{{WithoutLineBreaks(series.saleInfo.name), 0, series.rewardInfoList}};
        // Before completion this lists the leaders still to be bought, and for a finished set all
        // of them. While only the reward is open, purchased leaders stay out, because their own
        // rewards are not part of that request.
        for (auto const& leader : series.productList)
            if (!leader.is_purchased || (series.is_completed && !isOnlyReward))
                sections.push_back(
                    {WithoutLineBreaks(leader.saleInfo.name), ClassOf(leader.leader_skin_id), leader.rewardInfoList});
        return sections;
    };
    auto const purchase = [series, isOnlyReward](SalesType way) {
        // The reward request is sent as free, whatever way was passed in. The explicit TaskPtr
        // gives both branches of the conditional one type.
        auto const task = isOnlyReward ? TaskPtr(SkinBuyMultiRewardTask(series.series_id, SalesType::free))
                                       : SkinBuyMultiTask(series.series_id, way, TicketOf(series.saleInfo, way));
        return ShopPurchase{task, [name = series.saleInfo.name] { CreatePurchaseSuccess(name); }};
    };
    return {.id = -series.series_id,  // negative, so that it differs from all product ids
            .sale = sale,
            .isPurchased = isDone,
            .isClosed = series.SetSalesStatus == Series::eSetSalesStatus::Disable,
            .picture = {sale.path, AssetLoadPathType::ShopClassSkin},
            .detail = detail,
            .purchase = purchase};
}

// The parameter is needed to match the question that AskForDecks also implements for SeriesShop.
SeriesShop::Question AskForLeaders(int) {
    return AskForSeries(SkinPurchaseInfoTask(), &Master::LeaderSkinSeriesIdDic, [](auto& series, SeriesOnSale& shown) {
        // None means there is no set plate. Disable still adds one, but PlateOfSet marks it as
        // closed.
        if (series.SetSalesStatus != Series::eSetSalesStatus::None) shown.products.push_back(PlateOfSet(series));
        for (auto const& leader : series.productList) shown.products.push_back(PlateOf(leader));
    });
}
using Prefs = PlayerPrefsWrapper;
}  // namespace
// The dialog ids run 002, 001, 003 here and 001, 002, 003 in deckShop. Their position decides
// their use, so don't sort them.
const SeriesShop leaderShop{ViewScene::ClassSkinPurchasePage,
                            "Shop_0104",
                            "Dia_BuySkin_002_Title",
                            "Dia_BuySkin_001_Title",
                            "Dia_BuySkin_003_Title",
                            AssetLoadPathType::ShopClassSkin,
                            Prefs::LATEST_SKIN_SERIES_ID,
                            Prefs::LAST_PURCHASE_SKIN_SERIES_ID,
                            Prefs::SCENE_TRANSITION_VIEW_SKIN_SERIES_ID,
                            HomePlaces::SupplyShop,
                            AskForLeaders};
}  // namespace quivel
