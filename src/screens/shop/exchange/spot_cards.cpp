// Cards on loan in exchange for spot points.
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/card_picker.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/exchange/send_exchange.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
namespace {
using Status = SpotCardExchangeInfo::ExchangeStatus;
using Picker = engine::Ref<CardPicker>;
constexpr auto Points = UserGoods::Type::SpotCardPoint;

// Declared ahead because the calls form a circle: the reload in AskToExchange starts the request
// whose answer builds the offers that lead back to AskToExchange. The default argument belongs
// here, on the first declaration.
void AskForSpotCards(bool isFirst, const Picker& open = {});

// The warning with the remaining count appears only for a prerelease card during the prerelease;
// other purchases pass an empty one.
void AskToExchange(const Picker& picker, const SpotCardExchangeInfo& card, const PrereleaseExchangeInfo& early) {
    PurchaseConfirm::Ask({.title = Text("Shop_0153"),
                          .text = Text("Shop_0152", {card.GetExchangeCardText()}),
                          .price = {Points, card.ExchangePoint},
                          .onBuy =
                              [picker, card] {
                                  // Serves both outcomes. After success the points and the card's
                                  // status have changed, after a refusal the offers have, so the
                                  // list is fetched again into the same picker.
                                  auto const reload = [picker] { AskForSpotCards(false, picker); };
                                  SendExchange(SpotCardExchangeTask(card.CardId, card.ExchangePoint),
                                               card.GetExchangeCardText(), reload, reload);
                              },
                          .button = Text("Shop_0154"),
                          .warning = early.IsPrerelease && card.IsPrereleaseCard
                                         ? Text("Shop_0184", {early.RemainingExchangeableCount})
                                         : ""});
}
CardOffer OfferOf(const Picker& picker, const SpotCardExchangeInfo& card, const PrereleaseExchangeInfo& early) {
    // During the prerelease, a prerelease card with 0 exchanges remaining is blocked; with 2
    // remaining it isn't. Other cards ignore the count.
    bool const isTooEarly = early.IsPrerelease && card.IsPrereleaseCard && early.RemainingExchangeableCount <= 0;
    bool const isHad = card.SpotCardExchangeStatus == Status::AlreadyExchange;
    auto const name = card.GetExchangeCardTextSmall();
    // canBeTaken needs the right status, no prerelease block and enough points: at a price of 300,
    // a balance of 300 will do and 299 won't.
    CardOffer offer{.cardId = card.CardId,
                    .name = card.IsPrereleaseCard ? Text("Shop_0183", {name}) : name,
                    .detail = TextOf({Points, card.ExchangePoint}),
                    .note = isHad ? Text("Shop_0237") : "",
                    .canBeTaken = card.SpotCardExchangeStatus == Status::EnableExchange && !isTooEarly &&
                                  PlayerStaticData::UserSpotCardPointCount() >= card.ExchangePoint};
    // A card already exchanged gets no onTake at all. One that is just too expensive keeps it,
    // with canBeTaken false.
    if (!isHad) offer.onTake = [picker, card, early] { AskToExchange(picker, card, early); };
    return offer;
}
void ShowSpotCards(CardPicker& picker, const SpotCardExchangeList& list) {
    CardsByClass<CardOffer> offers;
    for (std::size_t i = 0; i < offers.size(); ++i)
        for (auto const& card : list.ExchangeableSpotCardListInClassDict[i])
            offers[i].push_back(OfferOf(Picker(picker), card, list.PrereleaseInfo));
    // The balance is read on each call, so a reload after an exchange also updates the head.
    picker.SetHeadText(TextOf({Points, PlayerStaticData::UserSpotCardPointCount()}));
    picker.Show(std::move(offers));
}
// With isFirst, a new picker opens once the answer is there, and open is ignored. Otherwise the
// answer goes into open.
void AskForSpotCards(bool isFirst, const Picker& open) {
    auto const task = SpotCardExchangeInfoTask();
    AskServer(task,
              [isFirst, open, raw = task.get()] {
                  auto* const picker =
                      isFirst ? CardPicker::Open(Text("Shop_0149"), {.areEmptyClassesShown = true}) : open.Get();
                  // Null if the picker couldn't be opened, or if the player closed it during a
                  // reload; the answer is then dropped.
                  if (picker) ShowSpotCards(*picker, raw->answer);
              },
              {});
}
}  // namespace

void OpenSpotCardExchange() {
    // On the first visit the tips start first, and the list is requested from their callback.
    if (!FirstTips::IsUnseen(FirstTips::SpotCardExchange)) return AskForSpotCards(true);
    UIManager::GetInstance()->StartFirstTips({FirstTips::SpotCardExchange}, [] { AskForSpotCards(true); });
}
}  // namespace quivel
