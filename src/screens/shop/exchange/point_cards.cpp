// A card of a pack in exchange for the points that its packs give.
#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/master.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/card_picker.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/exchange/send_exchange.h"
#include "screens/shop/packs/pack_lists.h"
#include "screens/shop/shared/gacha_util.h"
#include "screens/shop/shared/reward_confirm.h"

namespace quivel {
namespace {
// Copied by value into each callback of the exchange, so no step depends on the stack frame that
// started it. dialog stays empty until OpenPicker fills it.
struct PointExchange {
    PackPtr pack;
    std::function<void()> onExchanged;
    engine::Ref<DialogBase> dialog;
    // Dereferences without a check: OpenPointExchange returns before it makes a PointExchange if
    // the pack has no point data.
    const GachaPointData& Points() const { return *pack->GachaPointData; }
};

// Passes no refused callback, so after a refusal the picker stays open with the same offers.
void Exchange(const PointExchange& exchange, const GachaPointExchangeInfo& card) {
    SendExchange(GachaPointExchangeTask(card.CardId, exchange.Points().GachaPointPackId, exchange.pack->PackId),
                 card.GetExchangeCardText(), [exchange] {
                     RememberPack(*exchange.pack);
                     // The player may have closed the picker while the request ran, hence the
                     // check. If still open, it shows points and states from before the exchange,
                     // so it goes before the caller is told.
                     if (exchange.dialog) exchange.dialog->CloseWithoutSelect();
                     exchange.onExchanged();
                 });
}
// Opens one of two dialogs: a plain text one, or a larger one with a list when the card brings
// rewards the player hasn't received yet.
void AskToExchange(const PointExchange& exchange, const GachaPointExchangeInfo& card) {
    bool const hasRewards = !card.RewardList.empty();
    RewardConfirmTexts const texts{Text("Shop_0164", {GroupedNumber(exchange.Points().ExchangeableGachaPoint)}),
                                   Text("Shop_0174", {card.GetExchangeCardText()}),
                                   !hasRewards       ? ""
                                   : card.IsReceived ? Text("Shop_0166")
                                                     : Text("Shop_0165")};
    DialogSpec spec{.title = Text("Shop_0173"),
                    .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                    .button1 = Text("Shop_0154"),
                    .onPushButton1 = [exchange, card] { Exchange(exchange, card); }};
    // A card with two rewards that are already received gives false here: the dialog stays plain
    // and its last line is Shop_0166.
    bool const bringsRewards = hasRewards && !card.IsReceived;
    if (bringsRewards)
        spec.size = DialogSize::M;
    else
        spec.text = texts.mainFirst + "\n" + texts.mainSecond + "\n" + texts.sub;
    auto* const dialog = UiHost::Get().OpenDialog(spec);
    // The plain dialog got its whole text through spec; just the one with rewards is filled after
    // opening.
    if (!dialog || !bringsRewards) return;
    std::vector<RewardBase::Reward> rewards;
    for (auto const& reward : card.RewardList)
        rewards.push_back({UserGoods::Type(reward.Type), reward.UserGoodsId, reward.Num});
    FillWithRewards(*dialog, texts, rewards);
}
CardOffer OfferOf(const PointExchange& exchange, const GachaPointExchangeInfo& card) {
    auto name = card.GetExchangeCardText();
    bool const bringsLeader = std::ranges::any_of(
        card.RewardList, [](auto& reward) { return UserGoods::Type(reward.Type) == UserGoods::Type::Skin; });
    // Both prefixes go in front, so a display prize that also brings a leader reads Shop_0235,
    // Shop_0232, card name.
    if (bringsLeader) name = Text("Shop_0232") + " " + name;
    if (card.IsDisplayPrize) name = Text("Shop_0235") + " " + name;
    return {.cardId = card.CardId,
            .name = std::move(name),
            .detail = GachaUtil::GetRewardListText("Shop_0225", card.RewardList),
            .note = card.IsReceived ? Text("Shop_0163") : "",
            .onTake = [exchange, card] { AskToExchange(exchange, card); },
            .canBeTaken = exchange.Points().IsExchangeableGachaPoint};
}
// Takes its own copy of exchange because it adds the dialog to it.
void OpenPicker(PointExchange exchange, const CardsByClass<GachaPointExchangeInfo>& cards) {
    auto const id = std::to_string(exchange.Points().GachaPointPackId);
    auto const* const set = Master::Current()->CardSetNameMgr.Get(id);
    auto* const picker = CardPicker::Open(Text("Shop_0160", {set ? set->LongName : exchange.pack->Title}), {});
    if (!picker) return;
    // Must come before the offers are built: OfferOf copies exchange into onTake, and a copy made
    // earlier would have no dialog for Exchange to close.
    exchange.dialog = picker->Dialog();
    auto const& points = exchange.Points();
    // With 150 points of 400 needed, the head ends in "150/400".
    picker->SetHeadText(Text("Shop_0171") + " " + GroupedNumber(points.GachaPoint) + "/" +
                        GroupedNumber(points.ExchangeableGachaPoint));
    CardsByClass<CardOffer> offers;
    for (std::size_t i = 0; i < offers.size(); ++i)
        for (auto const& card : cards[i]) offers[i].push_back(OfferOf(exchange, card));
    picker->Show(std::move(offers));
}
}  // namespace

void OpenPointExchange(PackPtr pack, std::function<void()> onExchanged) {
    if (!pack->GachaPointData) return;
    // Built before the next line moves pack away; afterwards pack can't be read here.
    auto const task = GachaPointExchangeInfoTask(pack->PackId, pack->GachaPointData->GachaPointPackId);
    PointExchange const exchange{std::move(pack), std::move(onExchanged), {}};
    AskServer(task, [exchange, raw = task.get()] { OpenPicker(exchange, raw->answer); }, {});
}
}  // namespace quivel
