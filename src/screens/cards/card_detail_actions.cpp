// What the player can do with the shown card: mark it as a favourite, make or break up copies, or convert one to
// premium.
#include <algorithm>

#include "engine/tween/tween.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_static_data.h"
#include "net/engine/network_manager.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/craft_lights.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
using engine::Ref;

// In seconds. EtherTime equals the time that CardCraftPanel::CountRedEther takes to count, so the
// wait in ShowTrade ends together with the number.
static constexpr float SwellTime = 0.3f, EtherTime = 0.5f, RestTime = 0.2f, FAVORITE_BUTTON_INVALID_TIME = 0.9f;

// ---- favourites, which can't be broken up
void CardDetailUI::ChangeFavoriteState() {
    // The pause starts with the accepted tap, not with the server's answer, so a second tap within
    // 0.9 s sends no opposite request.
    if (Now() < favoriteAt_) return;
    favoriteAt_ = Now() + FAVORITE_BUTTON_INVALID_TIME;
    bool const isFavorite = std::ranges::count(PlayerHoldings::Current().FavoriteCardList, CardId());
    PlaySe(isFavorite ? SeType::SYS_TOGGLE_OFF : SeType::SYS_TOGGLE_ON);
    // Takes any arguments, so one function serves both success and the failures. The screen may be
    // gone by the time an answer arrives, so self is tested first.
    auto const update = [self = Ref(this)](auto&&...) {
        if (self) self->UpdateButtonState();
    };
    UiHost::Get().Run(NetworkManager::Connect(
        CardProtectTask(CardId(), !isFavorite),
        [self = Ref(this), update](auto&&...) {
            update();
            if (self && self->options_.OnChangeCardFavoriteState) self->options_.OnChangeCardFavoriteState();
        },
        update, update));
}

// ---- making and breaking up cards
bool CardDetailUI::IsAbleToCraft() const {
    static constexpr int MostCopies = 3;
    // The first count includes borrowed copies, the second doesn't. With three borrowed copies and
    // none owned, 3 < 3 fails but 0 == 0 holds, so the player can still make one of their own.
    return PlayerStaticData::UserRedEtherCount() >= card_->UseRedEther && !card_->IsFoil &&
           (GetPossessionCardNum(true) < MostCopies || GetPossessionCardNum(false) == 0);
}
void CardDetailUI::AskToTrade(bool isCrafting) {
    // Trade repeats the checks on ether and copies, because the player may answer the question
    // much later.
    if (!IsEnableShowDetail() || isTrading_ || !(isCrafting ? IsAbleToCraft() : IsAbleToDestruct())) return;
    PlaySe(SeType::SYS_BTN_DECIDE);
    CardMake::Ask(*card_, isCrafting, [self = Ref(this), isCrafting] {
        if (self) self->Trade(isCrafting);
    });
}
void CardDetailUI::Trade(bool isCrafting) {
    if (isTrading_ || !(isCrafting ? IsAbleToCraft() : IsAbleToDestruct())) return;
    // Set before the request, so that no second trade can start while the server is working. A
    // failure resets it in done, a success only at the end of ShowTrade.
    isTrading_ = true;
    // Must be ready for a call before StartCraftAll or StartDestructAll returns, which happens if
    // there is nothing to send.
    auto const done = [self = Ref(this), isCrafting](bool isMade) {
        if (!self) return;
        if (isMade)
            self->StartRoutine(self->ShowTrade(isCrafting));
        else
            self->isTrading_ = false;
    };
    (isCrafting ? CardMake::StartCraftAll : CardMake::StartDestructAll)({{CardId(), 1}}, done);
}
// Lights fly, the amount of red ether changes, and then the number of copies.
engine::Routine CardDetailUI::ShowTrade(bool isCrafting) {
    // Covers the whole sequence: the flight of the lights, 0.5 s of counting and 0.2 s of rest.
    readyAt_ = Now() + CraftFlightTime + EtherTime + RestTime;
    PlaySe(isCrafting ? SeType::SYS_USE_RED_ETHER : SeType::SYS_GET_RED_ETHER);
    // Making and breaking up use the same two places, the ether icon and the number of copies, in
    // opposite order.
    auto const &ether = _craftPanel->RedEtherIcon(), &number = *_cardNumRoot;
    CraftLights const toCard{*cardRoot, ether, number, card_->Rarity}, toEther{*cardRoot, number, ether, card_->Rarity};
    if (isCrafting)
        co_await PlayCardCreateEffect(toCard);
    else
        co_await PlayCardLiquefyEffect(toEther);
    // Counts towards the player's new amount while this routine goes on, hence the wait of
    // EtherTime below.
    _craftPanel->CountRedEther();
    engine::tween::ScaleFrom(*cardRoot, {.vector = engine::Vec3(isCrafting ? 1.12f : 0.9f), .time = SwellTime});
    co_await engine::Seconds(EtherTime);
    // The first copy reveals the figure and the story, and the last one takes them along.
    if (!IsSeen()) _isEvolCard = card_->IsEvolveChoiceCard();
    // The form must be settled before these updates, because Story() picks its text by
    // _isEvolCard.
    UpdateCardImage();
    UpdateCardText();
    UpdateCardNum();
    UpdateButtonState();
    // The caller hears of the change after this view already shows the new state.
    if (options_.OnCardNumChange) options_.OnCardNumChange();
    co_await engine::Seconds(RestTime);
    isTrading_ = false;
}

// ---- converting a copy to premium, for an orb
void CardDetailUI::AskToConvert() {
    // Only the player's own copies count here, so a card that is merely borrowed can't be
    // converted.
    if (isTrading_ || !IsAbleToDestruct()) return;
    PlaySe(SeType::SYS_BTN_DECIDE);
    // Limit for the premium version, borrowed copies included. A player with two of them may
    // convert one more, with three they get a dialog instead.
    constexpr int mostCopies = 3;
    auto& host = UiHost::Get();
    if (PlayerStaticData::UserOrbNum() < 1) {
        host.OpenDialog({.title = Text("Card_0163_1"), .text = Text("Card_0163_2")});
    } else if (PlayerHoldings::Current().GetPossessionCardNum(card_->FoilCardId, true) >= mostCopies) {
        host.OpenDialog({.title = Text("Card_0164_1"), .text = Text("Card_0164_2")});
    } else {
        // Also passed on to Convert, which then has to remove the mark before it converts.
        bool const isFavorite = std::ranges::count(PlayerHoldings::Current().FavoriteCardList, CardId());
        // Only one warning fits. The lost favourite mark comes first, a pre-release card gets
        // none, and other cards get the one about deck limits.
        PurchaseConfirm::Ask({.title = Text("Card_0162_1"),
                              .text = Text("Card_0162_3", {card_->CardName()}),
                              .price = {UserGoods::Type::Item, 1, Item::ID_ORB},
                              .onBuy =
                                  [self = Ref(this), isFavorite] {
                                      if (self) self->Convert(isFavorite);
                                  },
                              .button = Text("Card_0162_7"),
                              .warning = isFavorite                  ? Text("Card_0165_2")
                                         : card_->IsPreReleaseCard() ? ""
                                                                     : CardMake::DeckWarning(*card_)});
    }
}
// A favourite loses its mark first. If that request fails, nothing is converted.
void CardDetailUI::Convert(bool isFavorite) {
    if (isTrading_) return;
    isTrading_ = true;
    // Shared by both requests. The buttons are refreshed because the favourite mark may already be
    // gone when the conversion fails.
    auto const failed = [self = Ref(this)](auto&&...) {
        if (!self) return;
        self->isTrading_ = false;
        self->UpdateButtonState();
    };
    // The ids and the number of copies are fixed now, because for a favourite this runs only after
    // another answer has arrived. The number is the one before the conversion, without borrowed
    // copies.
    auto const convert = [self = Ref(this), failed, id = CardId(), premium = card_->FoilCardId,
                          held = GetPossessionCardNum(false)](auto&&...) {
        UiHost::Get().Run(NetworkManager::Connect(
            PremiumCardConversionTask(id, held, 1),
            [self, premium](auto&&...) {
                if (self) self->StartRoutine(self->ShowConversion(premium));
            },
            failed, failed));
    };
    // Without a mark to remove, the conversion starts at once. Its parameter pack accepts no
    // arguments here and the server's answer below.
    if (!isFavorite) return convert();
    UiHost::Get().Run(NetworkManager::Connect(CardProtectTask(CardId(), false), convert, failed, failed));
}
engine::Routine CardDetailUI::ShowConversion(int premium) {
    constexpr int lights = 4;
    readyAt_ = Now() + CraftFlightTime;
    PlaySe(SeType::SYS_USE_RED_ETHER);
    // The lights start from the convert button. A fixed 4 takes the place of the rarity that
    // ShowTrade passes, and the colour is blue.
    CraftLights const toCard{*cardRoot, _premiumCardConversionButton->gameObject(), *_cardNumRoot, lights,
                             engine::Color{42 / 255.f, 96 / 255.f, 142 / 255.f, 1}};
    co_await PlayCardCreateEffect(toCard);
    isTrading_ = false;
    // These are the numbers of the deck from which the card was opened. When they are empty, the
    // player's own copies are shown, which include the new premium one.
    options_.numbers.clear();
    UpdateIndex(premium);
    ShowCardDetail(premium, true);
    if (options_.OnCardNumChange) options_.OnCardNumChange();
}
}  // namespace quivel
