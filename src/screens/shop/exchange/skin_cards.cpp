// For packs whose cards include a leader: the buyer can exclude cards whose leader they already own.
#include <algorithm>

#include "game/dialog/dialog_base.h"
#include "game/dialog/dialog_sub_text.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/shared/texts.h"
#include "screens/shop/exchange/card_picker.h"
#include "screens/shop/exchange/open_exchange.h"
#include "screens/shop/packs/pack_offers.h"
#include "screens/shop/shared/gacha_util.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
namespace {
// One object shared through ChoicePtr by the question, the picker and the confirmation, so a card
// left out in the picker is also missing from the purchase. leftOut holds card ids.
struct SkinChoice {
    PackPurchase purchase;
    BuyPacks buy;
    CardsByClass<SelectSkinCardInfo> cards;
    std::vector<int> leftOut = {};
    engine::Ref<CardPicker> picker = {};

    // Joins the classes in their order into one list of copies; Confirm names the cards in this
    // order.
    std::vector<SelectSkinCardInfo> All() const {
        std::vector<SelectSkinCardInfo> all;
        for (auto const& one : cards) all.insert(all.end(), one.begin(), one.end());
        return all;
    }
    bool IsLeftOut(const SelectSkinCardInfo& card) const { return std::ranges::count(leftOut, card.CardId) > 0; }
    // Starts from an empty list, so the result is exactly the owned ones. Without clear(), a card
    // 11 already left out by hand would be listed twice after the head button is pushed.
    void LeaveOutOwned() {
        leftOut.clear();
        for (auto const& card : All())
            if (card.HasSkin) leftOut.push_back(card.CardId);
    }
};
using ChoicePtr = std::shared_ptr<SkinChoice>;

std::string NameOf(const SelectSkinCardInfo& card) {
    return UserGoods::getUserGoodsName(UserGoods::Type::Card, card.CardId);
}

void Confirm(const ChoicePtr& choice) {
    // The exclusions go into a copy. choice->purchase stays as it came, so the player can return
    // to the picker, change the cards and confirm again.
    auto purchase = choice->purchase;
    purchase.excludeCardIds = choice->leftOut;
    // The first entry is a heading, coloured by the tags around it; the names of the cards still
    // included follow.
    std::vector<std::string> names{"[ffe3a0]" + Text("Shop_MightFind") + "[-]"};
    for (auto const& card : choice->All())
        if (!choice->IsLeftOut(card)) names.push_back(NameOf(card));
    auto const& pack = *purchase.pack;
    PurchaseConfirm::Ask({.title = pack.Title,
                          .text = Text("Shop_0101", {pack.Title}),
                          .price = PriceOf(*purchase.info, purchase.packs),
                          .onBuy = [purchase, buy = choice->buy] { buy(purchase); },
                          .saleEnd = pack.ExpirtyInfo,
                          .points = PointsOf(purchase),
                          .lootBox = PlayerStaticData::LootBoxType::GACHA,
                          .list = std::move(names)});
}

// Rebuilds the whole list from leftOut. It runs on opening and after each change, so the offers,
// the OK button and the head button agree with the same state.
void ShowChoice(const ChoicePtr& choice) {
    CardsByClass<CardOffer> offers;
    // Example: an owned card is left out and one that isn't owned stays. isAnyIn is true, so OK
    // works; isOwnedIn is false, so the head button is grey.
    bool isAnyIn = false, isOwnedIn = false;
    for (std::size_t i = 0; i < offers.size(); ++i)
        for (auto const& card : choice->cards[i]) {
            bool const isOut = choice->IsLeftOut(card);
            isAnyIn |= !isOut;
            isOwnedIn |= !isOut && card.HasSkin;
            // isOut is fixed when the offer is built. That is enough because each change ends in
            // ShowChoice, which makes new callbacks with the new state.
            auto const change = [choice, id = card.CardId, isOut] {
                if (isOut)
                    std::erase(choice->leftOut, id);
                else
                    choice->leftOut.push_back(id);
                ShowChoice(choice);
            };
            offers[i].push_back({.cardId = card.CardId,
                                 .name = NameOf(card),
                                 .detail = GachaUtil::GetRewardListText("Shop_0234", card.RewardList),
                                 .note = card.HasSkin ? Text("Shop_0166") : "",
                                 .onLeaveOut = change,
                                 .isLeftOut = isOut,
                                 .canBeLeftOut = card.HasSkin});
        }
    choice->picker->Show(std::move(offers));
    // With every card left out, nothing could be drawn, so OK is disabled. This happens when the
    // player owns all the leaders and leaves them all out.
    choice->picker->Dialog().SetButtonDisable(!isAnyIn);
    // Grey once no owned card is included, as LeaveOutOwned would then have nothing to add.
    UIManager::SetObjectToGrey(choice->picker->HeadButton().gameObject(), !isOwnedIn);
}
void OpenChoice(const ChoicePtr& choice) {
    choice->picker = CardPicker::Open(Text("Shop_0194"), {.firstClass = 1, .hasOkButton = true});
    if (!choice->picker) return;
    auto& dialog = choice->picker->Dialog();
    // Confirm reads leftOut when the button is pushed, so later changes in the picker count.
    dialog.onPushButton1.Add([choice] { Confirm(choice); });
    auto& button = choice->picker->HeadButton();
    button.gameObject().SetActive(true);
    button.onClick.Set([choice] {
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        choice->LeaveOutOwned();
        ShowChoice(choice);
    });
    ShowChoice(choice);
}

// Both buttons lead to the same picker. The first starts with the owned cards left out, the second
// with all cards included, since leftOut is still empty.
void AskToLeaveOut(const ChoicePtr& choice) {
    UiHost::Get().OpenDialog({.title = Text("Shop_0207"),
                              .text = Text("Shop_0208") + "\n" + Text("Shop_0209"),
                              .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                              .button1 = Text("Shop_0210"),
                              .button2 = Text("Shop_0211"),
                              .onPushButton1 =
                                  [choice] {
                                      choice->LeaveOutOwned();
                                      OpenChoice(choice);
                                  },
                              .onPushButton2 = [choice] { OpenChoice(choice); }});
}
}  // namespace

void PurchaseSelectSkinCard(const PackPurchase& purchase, BuyPacks buy) {
    auto const task = GetSelectSkinOwnedStatusTask(purchase.pack->PackId);
    // Made before the request with empty cards; the answer fills them in before any dialog reads
    // them.
    auto const choice = std::make_shared<SkinChoice>(SkinChoice{purchase, std::move(buy), {}});
    AskServer(task,
              [choice, raw = task.get()] {
                  choice->cards = raw->answer;
                  // The question only makes sense if at least one leader is owned. Otherwise the
                  // picker opens directly with nothing left out.
                  if (std::ranges::any_of(choice->All(), &SelectSkinCardInfo::HasSkin))
                      AskToLeaveOut(choice);
                  else
                      OpenChoice(choice);
              },
              {});
}
}  // namespace quivel
