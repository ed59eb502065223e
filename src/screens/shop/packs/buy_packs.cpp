#include "screens/shop/packs/buy_packs.h"

#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/player/player_state.h"
#include "game/ui/ui_host.h"
#include "screens/home/first_guide.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/packs/pack_offers.h"
#include "screens/shop/shared/select_buy_num_popup.h"

namespace quivel {
using LootBoxes = PlayerStaticData::LootBoxType;

// In the tutorial, the first pack is a gift, and the player can't cancel these dialogs.
static void KeepInTutorial(DialogBase* dialog) {
    if (!dialog || !PlayerState::Current().IsInTutorial()) return;
    dialog->SetDialogNoClose();
    dialog->CloseOnOff(false);
    dialog->IsPossibleToCloseByAndroidBackKey = false;
    dialog->Button2Grey(true);
    FirstGuide::Get()->SetGuideToOkOnlyDialog(*dialog);
    FirstGuide::Get()->PointAt(dialog->gameObject(), "buyButton", 130);  // if the dialog has such a button
}

static void AskHowMany(const PackPurchase& purchase, BuyPacks buy) {
    auto const& pack = *purchase.pack;
    auto text = pack.Title + "\n";
    if (auto const& limits = pack.PrereleasePurchaseInfo; limits && limits->IsCountLimitedPrerelease()) {
        bool const isCrystal = purchase.info->PackType == CardPackType::CRYSTAL_MULTI;
        text += isCrystal ? Text("Shop_0202", {limits->CurrentCount, limits->LimitCount})
                          : Text("Shop_0202", {limits->TicketRupyCountCurrent, limits->TicketRupyCountLimit});
    } else {
        text += Text("Shop_0048");
    }
    KeepInTutorial(SelectBuyNumPopupBase::Open(
        {.title = Text("Dia_BuyCard_002_Title"),
         .text = std::move(text),
         .price = PriceOf(*purchase.info, 1),
         .most = GetAblePackNumByGachaInfo(pack, *purchase.info),
         .onPurchase =
             [purchase = purchase, buy = std::move(buy)](int packs) mutable {
                 purchase.packs = packs;
                 CreatePurchasePackConfirmDialog(purchase, buy);
             },
         .logo = GameAssets::Load<engine::Texture>(pack.GetTexturePath(PackConfig::Picture::TitleLogo, true))}));
}

void AskToBuyPacks(PackPtr pack, const PackChildGachaInfo& info, BuyPacks buy) {
    auto const* const way = PackWayOf(info.PackType);
    int const least = GetMinimumPurchasePackNum(info);
    if (!way || !CanPay(PriceOf(info, least), LootBoxes::GACHA)) return;
    PackPurchase const purchase{std::move(pack), &info, least};
    if (way->choosesClass || purchase.pack->IsRotationStarterCardPack())
        StarterPackClassSelect(purchase, std::move(buy));
    else if (way->choosesCards)
        PurchaseSelectSkinCard(purchase, std::move(buy));
    else if (way->packs == 0 && !info.IsFreePack() && !PlayerState::Current().IsInTutorial())
        AskHowMany(purchase, std::move(buy));
    else
        CreatePurchasePackConfirmDialog(purchase, std::move(buy));
}

std::vector<PurchaseQuestion::Points> PointsOf(const PackPurchase& purchase) {
    auto const& [pack, info, packs, excluded, classId] = purchase;
    std::vector<PurchaseQuestion::Points> lines;
    if (info->IsFreePack()) {
        int const atOnce = std::max(1, info->PackCountBuyPer);
        lines.push_back({Text("Shop_0224"), info->AvailableCount / atOnce,
                         std::max(0, info->AvailableCount - info->Cost * packs) / atOnce});
    }
    if (!pack->GachaPointData) return lines;
    auto const& points = *pack->GachaPointData;
    int const each =
        info->OverrideIncreaseGachaPoint > 0 ? info->OverrideIncreaseGachaPoint : points.IncreaseGachaPoint;
    int const gain = pack->IsSpecialCardPack() ? each : each * packs;
    lines.push_back({Text("Shop_0171"), points.GachaPoint, points.GachaPoint + gain});
    if (auto const& next = pack->PrereleasePurchaseInfo; next &&
                                                         next->PreReleasePointCurent < next->PreReleasePointLimit &&
                                                         PackWayOf(info->PackType)->goods == UserGoods::Type::Crystal)
        lines.push_back({Text("Shop_PrereleasePoints"), next->PreReleasePointCurent,
                         std::min(next->PreReleasePointLimit, next->PreReleasePointCurent + gain)});
    return lines;
}
void CreatePurchasePackConfirmDialog(const PackPurchase& purchase, BuyPacks buy) {
    auto const& pack = *purchase.pack;
    auto const kind = purchase.info->PackType;
    bool const isSpecial = kind == CardPackType::CRYSTAL_SPECIAL, isFree = purchase.info->IsFreePack();
    auto const& campaign = purchase.info->CampaignName;
    KeepInTutorial(PurchaseConfirm::Ask(
        {.title = isSpecial ? pack.Title
                            : Text(kind == CardPackType::DAILY ? "Dia_BuyCard_003_Title" : "Dia_BuyCard_001_Title"),
         .text = isSpecial ? Text("Shop_0101", {pack.Title})
                           : (campaign.empty() ? "" : campaign + "\n") +
                                 Text(isFree ? "Shop_TakePacks" : "Shop_0043", {pack.Title, purchase.packs}),
         .price = PriceOf(*purchase.info, purchase.packs),
         .onBuy = [purchase, buy = std::move(buy)] { buy(purchase); },
         .button = isFree ? Text("Shop_0099") : "",
         .saleEnd = pack.ExpirtyInfo,
         .points = PointsOf(purchase),
         .lootBox = LootBoxes::GACHA}));
}
}  // namespace quivel
