/*
 * Runs the steps after a pack opening as one routine, each waiting until the one before is done:
 * result list, rewards, lottery, first tips, an offer to exchange points, and missions. What was
 * opened decides which steps take place. The routine shares ownership of the opened packs, so they
 * stay valid through all the waiting.
 */
#include "screens/shop/packs/after_opening.h"

#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "screens/home/footer.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/pack_result.h"
#include "screens/shop/shared/achieved_notices.h"

namespace quivel {
// A null dialog counts as closed, so a step that opened nothing doesn't hold up the routine. The
// same goes for a dialog that is destroyed while it is awaited.
static auto Closed(DialogBase* dialog) {
    return engine::Until([dialog = engine::Ref(dialog)] { return !dialog || !dialog->IsOpen(); });
}

engine::Routine ShowWhatFollows(std::shared_ptr<const OpenedPacks> opened, std::function<void(PackPtr)> exchange) {
    auto& ui = *UIManager::GetInstance();
    auto const isSeen = [&ui] { return !ui.isFading(); };
    co_await engine::Until(isSeen);
    if (opened->isSkipped) co_await Closed(GachaResultBuyCardPack::Create(opened->cards));
    co_await Closed(ShowRewards("Dia_BuyCard_004_Title", opened->cards.reward_list));
    co_await Closed(ShowRewards("Story_0029", opened->cards.AchievedInfo.rewards));
    // New players don't know the lottery yet.
    if (!opened->wasTutorial) co_await ShowCpAppliedDialog(opened->cards.AchievedInfo.lottery);

    if (opened->wasTutorial) {  // the tips come now, after the first packs
        if (auto* const footer = dynamic_cast<Footer*>(ui.Footer())) footer->SetAllButtonEnableColorChange(true);
        ui.StartFirstTips({FirstTips::ShopCardPack});
        auto const areTipsRead = [&ui] { return !ui.IsActiveFirstTips(); };
        co_await engine::Until(areTipsRead);
    }

    // Finds the pack again, because the server has sent new data.
    auto const& points = opened->pack->GachaPointData;
    // Special packs are found by the pack id in their point data, others by their own id. Without
    // point data there is no pack and so no offer.
    auto const pack = !points ? nullptr
                              : Data::PackInfo->Find(opened->pack->IsSpecialCardPack() ? points->GachaPointPackId
                                                                                       : opened->pack->PackId);
    // Offers the exchange only if it has become possible with this opening; if it was possible
    // before, the player isn't asked again.
    if (!opened->wereExchangeable && pack && pack->GachaPointData && pack->GachaPointData->IsExchangeableGachaPoint) {
        DialogSpec const offer{.title = Text("Shop_0171"),
                               .text = Text("Shop_0172"),
                               .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                               .button1 = Text("Shop_0154"),
                               .onPushButton1 = [exchange, pack] { exchange(pack); }};
        co_await Closed(ui.OpenDialog(offer));
    }
    co_await TellOfMissions(opened->cards.AchievedInfo.missions, NotificatonAnimation::Param::GachaResult);
}
}  // namespace quivel
