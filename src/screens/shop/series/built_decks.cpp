/*
 * Supplies the shop for prebuilt decks. AskForDecks requests the series, and PlateOf turns each
 * deck into a plate whose callbacks keep their own copies of the deck data, since they run long
 * after the reply was processed. After a purchase, ShowWhatFollows shows the campaign result and
 * the rewards one after the other, then OfferDeck asks whether to save the deck. Agreeing leads
 * through the choice of a format to EditDeck, and declining leads to the notices of achieved
 * missions.
 */
#include "screens/shop/series/built_decks.h"

#include <algorithm>

#include "engine/device/device.h"
#include "game/decks/deck_data.h"
#include "game/decks/deck_edit.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"
#include "screens/shop/series/series_shop.h"
#include "screens/shop/shared/achieved_notices.h"

namespace quivel {
// ---- contents
std::vector<ShopCommonRewardInfo> CardsOfDeck(const BuildDeckProductInfo& deck, bool areLent) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    std::vector<ShopCommonRewardInfo> cards;
    // Adds up copies by card id, so one reward copy and two in the deck list become a single entry
    // with 3. Ids that the card master doesn't know are left out, and the sort below depends on
    // that because it dereferences each lookup without a test.
    auto const add = [&](int id, int number) {
        auto const at = std::ranges::find(cards, id, &ShopCommonRewardInfo::UserGoodsId);
        if (at != cards.end())
            at->Num += number;
        else if (master->GetCardParameterFromId(id))
            cards.emplace_back(int(UserGoods::Type::Card), id, number);
    };
    if (!areLent)
        for (auto const& reward : deck.rewardInfoList)
            if (UserGoods::Type(reward.Type) == UserGoods::Type::Card) add(int(reward.UserGoodsId), reward.Num);
    for (auto const& card : deck.cardList) {
        auto const* const known = master->GetCardParameterFromId(card.CardId);
        if (known && !known->IsBasicCard() && card.IsSpotCard == areLent) add(card.CardId, card.Number);
    }
    // Order: the featured card, then prize cards, then by rarity and release.
    auto const isBefore = [&, star = deck.featured_card_id](const ShopCommonRewardInfo& a,
                                                            const ShopCommonRewardInfo& b) {
        auto const &x = *master->GetCardParameterFromId(int(a.UserGoodsId)),
                   &y = *master->GetCardParameterFromId(int(b.UserGoodsId));
        // Both sides of this test are needed for a valid sort order: when a card is compared with
        // itself, the result must be false. The test for prize cards follows the same pattern.
        if (x.CardId == star || y.CardId == star) return x.CardId == star && y.CardId != star;
        if (x.IsPrizeCard() || y.IsPrizeCard()) return x.IsPrizeCard() && !y.IsPrizeCard();
        if (x.Rarity != y.Rarity) return x.Rarity > y.Rarity;
        // A higher set id counts as the later release and comes first. Within a set, lower card
        // ids come first.
        return x.CardSetId != y.CardSetId ? x.CardSetId > y.CardSetId : x.CardId < y.CardId;
    };
    std::ranges::stable_sort(cards, isBefore);
    return cards;
}

namespace {
// Builds a deck in memory only, with no deck id and no format. It serves as the list for viewing
// the cards and as the source that EditDeck copies from.
DeckPtr DeckOf(const BuildDeckProductInfo& product) {
    auto const deck = std::make_shared<DeckData>(Format::None, DeckAttributeType::Invalid);
    deck->SetDeckName(WithoutLineBreaks(product.saleInfo.name));
    deck->SetDeckClassID(product.leader_id);
    deck->SetDeckSleeveID(DeckData::DEFAULT_SLEEVE_ID);
    deck->SetDeckIsComplete(true);
    deck->SetCardIdList(std::make_shared<DeckData::CardIds>(product.CardIdList()));
    return deck;
}

// ---- after the purchase, the player can save it as one of their decks, in a format of their choice
void EditDeck(const DeckPtr& bought, Format format) {
    // Asks the server for an empty deck in the format. The callback keeps a plain pointer to the
    // task, so it relies on AskServer holding the task until the callback has run.
    auto const question = EmptyDeckInfoTask(format);
    auto const edit = [raw = question.get(), bought, format] {
        auto& ui = UiHost::Get();
        // A positive answer is the id of the deck to fill. With 0 or less there is no place for
        // it, and the player is offered the way to the deck list instead.
        if (raw->answer > 0) {
            auto const target = std::make_shared<DeckData>(format, DeckAttributeType::CustomDeck);
            target->SetDeckID(raw->answer);
            DeckEdit::SetBuildDeckEditParameter(bought, bought->GetDeckName(), target);
            return ui.ChangeViewScene(ViewScene::DeckCardEdit);
        }
        ui.OpenDialog({.title = Text("Dia_BuyBuildDeck_005_Title"),
                       .text = Text("Dia_BuyBuildDeck_005_Body"),
                       .button1 = Text("Dia_BuyBuildDeck_005_Button"),
                       .onPushButton1 = [format] { ChangeSceneToDeckList(format); }});
    };
    AskServer(question, edit, {});
}
// Each way of declining, in either dialog, runs notYet. Choosing a format skips it, so the mission
// notices are not shown from here in that case.
void OfferDeck(const BuildDeckProductInfo& product, const BoughtDeck& bought) {
    auto const notYet = [missions = bought.AchievedInfo.missions] {
        UiHost::Get().Run(TellOfMissions(missions, NotificatonAnimation::Param::TemporaryDeckResult));
    };
    // DeckOf runs now, while the product still exists, and not when the button is pressed. The
    // lambda then owns the finished deck.
    auto const chooseFormat = [deck = DeckOf(product), notYet] {
        UiHost::Get().OpenDialog({.title = Text("Dia_BuyBuildDeck_004_Title"),
                                  .text = Text("Shop_0138"),
                                  .layout = DialogButtonLayout::BlueButton_BlueButton,
                                  .button1 = Text("Common_0155"),
                                  .button2 = Text("Common_0154"),
                                  .onPushButton1 = [deck] { EditDeck(deck, Format::Unlimited); },
                                  .onPushButton2 = [deck] { EditDeck(deck, Format::Rotation); },
                                  .onCloseWithoutSelect = notYet});
    };
    auto const name = WithoutLineBreaks(product.saleInfo.name);
    UiHost::Get().OpenDialog({.title = Text("Dia_BuyBuildDeck_004_Title"),
                              .text = Text(bought.seriesRewardList.empty() ? "Shop_0124" : "Shop_0144", {name}),
                              .isWrapText = true,
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Dia_BuyBuildDeck_001_Button"),
                              .onPushButton1 = chooseFormat,
                              .onPushButton2 = notYet,
                              .onCloseWithoutSelect = notYet});
}

// The parameters are taken by value because the routine goes on after its caller has returned.
// References could be left dangling at the first co_await.
engine::Routine ShowWhatFollows(BuildDeckProductInfo deck, BoughtDeck bought) {
    co_await ShowCpAppliedDialog(bought.AchievedInfo.lottery);
    auto* const rewards = ShowRewards("Story_0029", bought.AchievedInfo.rewards);
    // Without a rewards dialog there is nothing whose closing could start the offer, so it follows
    // at once.
    if (!rewards) co_return OfferDeck(deck, bought);
    // In a campaign, a reward's message replaces the title. If several rewards have one, the last
    // wins.
    if (bought.AchievedInfo.lottery.IsEnable)
        for (auto const& reward : bought.AchievedInfo.rewards)
            if (!reward.reward_message.empty()) rewards->SetTitleLabel(reward.reward_message);
    rewards->OnClose.Add([deck, bought] { OfferDeck(deck, bought); });
}

// ---- the plate in the shop
std::vector<DetailSection> DetailOf(const BuildDeckProductInfo& deck) {
    std::vector<DetailSection> sections{
        {WithoutLineBreaks(deck.saleInfo.name), deck.leader_id, {}, Text("Shop_0117", {deck.deck_code})}};
    if (!deck.purchase_num_current) {  // only the first purchase includes these
        std::vector<ShopCommonRewardInfo> more;
        for (auto const& reward : deck.rewardInfoList)
            if (UserGoods::Type(reward.Type) != UserGoods::Type::Card) more.push_back(reward);
        if (!more.empty()) sections.push_back({Text("Shop_Rewards"), 0, more});
    }
    auto const lent = CardsOfDeck(deck, true), cards = CardsOfDeck(deck, false);
    if (!lent.empty()) sections.push_back({Text("Card_Filter_Spot"), 0, lent});
    int count = 0;
    // Counts copies and not different cards: entries with 3, 2 and 1 copies make 6.
    for (auto const& card : cards) count += card.Num;
    if (count) sections.push_back({Text("Shop_0119", {count}), 0, cards});
    return sections;
}
// The remaining number is shown only for decks that can be bought more than once. With a maximum
// of 3 and one bought, it is 2. Before the first purchase at a first-time price, the note about
// that price takes its place.
std::string NoteOf(const BuildDeckProductInfo& deck) {
    if (deck.purchase_num_max == 1 || deck.is_purchased) return "";
    return deck.is_first_price && !deck.purchase_num_current
               ? Text("Shop_0122")
               : Text("Shop_0123", {deck.purchase_num_max - deck.purchase_num_current});
}
ShopProduct PlateOf(const BuildDeckProductInfo& deck) {
    auto const purchase = [deck](SalesType way) {
        auto const task = BuildDeckBuyTask(deck.product_id, way);
        // The answer is read from the same task that ShopPurchase carries, so this callback may
        // run only after the reply and while that task exists.
        return ShopPurchase{task, [raw = task.get(), deck] { UiHost::Get().Run(ShowWhatFollows(deck, raw->answer)); }};
    };
    auto const showCards = [deck] { UICardList::Open(DeckOf(deck)); };
    auto const copyCode = [code = deck.deck_code] {
        engine::Device::Get().SetClipboard(code);
        CloseSoon(UiHost::Get().OpenDialog({.text = Text("Shop_0118", {code}), .isWrapText = true}));
    };
    return {.id = deck.product_id,
            .sale = deck.saleInfo,
            .isPurchased = deck.is_purchased,
            .classId = deck.leader_id,
            .note = NoteOf(deck),
            .picture = {deck.saleInfo.path, AssetLoadPathType::ShopBuildDeckThumbnail},
            .detail = [deck] { return DetailOf(deck); },
            .detailButtons = {{Text("Card_0074"), showCards}, {Text("Card_0133"), copyCode}},
            .warning = deck.ContainsOnlyRotationCards() ? "" : Text("Shop_0139"),
            .purchase = purchase};
}
// The lambda runs for each series. It sets the series rewards and adds the plates in the server's
// order.
SeriesShop::Question AskForDecks(int paidByTicket) {
    return AskForSeries(BuildDeckPurchaseInfoTask(paidByTicket), &Master::BuildDeckSeriesIdDic,
                        [](auto& series, SeriesOnSale& shown) {
                            shown.rewards = series.seriesRewardList;
                            for (auto const& deck : series.productList) shown.products.push_back(PlateOf(deck));
                        });
}
using Prefs = PlayerPrefsWrapper;
}  // namespace
// These arguments go by position, and leaderShop fills the same slots. Swapping two of the text
// ids would still compile and show the wrong titles.
const SeriesShop deckShop{ViewScene::BuildDeckPurchasePage,
                          "Shop_0116",
                          "Dia_BuyBuildDeck_001_Title",
                          "Dia_BuyBuildDeck_002_Title",
                          "Dia_BuyBuildDeck_003_Title",
                          AssetLoadPathType::ShopBuildDeck,
                          Prefs::LATEST_DECK_SERIES_ID,
                          Prefs::LAST_PURCHASE_DECK_SERIES_ID,
                          Prefs::SCENE_TRANSITION_VIEW_DECK_SERIES_ID,
                          HomePlaces::CardShop,
                          AskForDecks};
}  // namespace quivel
