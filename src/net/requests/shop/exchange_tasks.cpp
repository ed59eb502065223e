/*
 * Turns the shop's exchange answers into lists for the screens: item offers, spot cards, pack
 * point rewards and cards with leader skins. Card lists are arrays indexed by class, and their
 * entries pass through Add, which admits just the cards that the default card master knows. Offers
 * that can't be read and unknown cards are logged and left out, so one bad entry doesn't cost the
 * player the whole list. Reading item offers or spot cards also updates the player's ticket counts
 * or spot points in PlayerStaticData.
 */
#include "net/requests/shop/exchange_tasks.h"

#include <algorithm>
#include <charconv>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

static std::string Text(std::string_view key, std::initializer_list<TextValue> values) {
    return SystemText::Current().Get(key, values);
}
// Writes one log line, such as "left out of an exchange: the unknown card 123".
static void LeaveOut(std::string_view what, const std::string& why) {
    engine::LogError("left out of an exchange: " + std::string(what) + " " + why);
}

// ---- items

static ItemPurchaseData ReadItemPurchase(const Json& offer) {
    ItemPurchaseData data{.purchase_id = offer["purchase_id"].ToInt(),
                          .purchase_item_type = UserGoods::Type(offer["purchase_item_type"].ToInt()),
                          .PurchaseUserGoodsId = offer["purchase_item_id"].ToLong(),
                          .purchase_item_num = offer["purchase_item_num"].ToInt(),
                          .purchase_name = offer.Get("purchase_name", ""),
                          .require_item_type = UserGoods::Type(offer["require_item_type"].ToInt()),
                          .RequireUserGoodsId = offer["require_item_id"].ToLong(),
                          .require_item_num = offer["require_item_num"].ToInt(),
                          .isMonthryReset = offer["is_monthly_reset"].ToInt() != 0,
                          .rest = offer["rest"].ToInt()};
    // The picture and the substitute name both come from the goods that the player gets, not from
    // those that are paid.
    UserGoods const given(data.purchase_item_type, data.PurchaseUserGoodsId);
    data.textureName = given.Thumbnail();
    // An offer without its own name is named after its goods and their number, with the number
    // grouped for display.
    if (data.purchase_name.empty())
        data.purchase_name = Text("Shop_0132", {given.Name(), GroupedNumber(data.purchase_item_num)});
    return data;
}
std::vector<ItemPurchaseData> ReadItemPurchases(const Json& data) {
    std::vector<ItemPurchaseData> offers;
    // The try is inside the loop: an exception drops this one offer, and the loop goes on with the
    // next.
    for (auto& offer : data["item_purchase_info"].Items()) try {
            offers.push_back(ReadItemPurchase(offer));
        } catch (const std::exception& e) { LeaveOut("an offer:", e.what()); }
    // The same answer carries the current ticket counts. They are stored here rather than
    // returned, so callers find them in PlayerStaticData.
    for (auto& ticket : data["user_card_pack_ticket_list"].Items())
        PlayerStaticData::UpdateItemNum(ticket["item_id"].ToInt(), ticket["number"].ToInt());
    return offers;
}

// ---- cards

static std::string CardText(UserGoods::Type type, int cardId) {
    // The count is fixed at 1, which matches ExchangeNum of the card types that use this text.
    return Text("Shop_0150", {UserGoods::getUserGoodsName(type, cardId), 1});
}
// Skips unknown cards, so that the others can still be exchanged.
template <class Card>
static void Add(std::vector<Card>& cards, Card card) {
    // Without a default master no card can be checked, so each one is logged and left out.
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    if (master && master->CardExists(card.CardId))
        cards.push_back(std::move(card));
    else
        LeaveOut("the unknown card", std::to_string(card.CardId));
}
static int Number(std::string_view text) {  // 0 if it isn't a number
    int number = 0;
    auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be a number that fits an int: "12" gives 12, but "12a", " 12", an empty
    // text and an overflowing number give 0.
    return error == std::errc() && end == text.data() + text.size() ? number : 0;
}

std::string SpotCardExchangeInfo::GetExchangeCardText() const { return CardText(UserGoods::Type::SpotCard, CardId); }
std::string SpotCardExchangeInfo::GetExchangeCardTextSmall() const {
    // Needs the default master and a card that it knows, since both are dereferenced unchecked.
    // Add ensures this for the cards it lets into a list.
    auto const& card = *CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetCardParameterFromId(CardId);
    auto const name = std::string(card.CardName()) + " " + Text("Shop_0248", {});
    return Text("Shop_0150", {name, ExchangeNum});
}
SpotCardExchangeList ReadSpotCards(const Json& data) {
    SpotCardExchangeList list;
    auto const classes = data["exchangeable_card_list"].Items();
    // The position in the answer is the class index, with neutral cards at 0. Surplus lists are
    // ignored, and if there are fewer, the remaining classes stay empty. Within a class the cards
    // are grouped under their pack's id, which is a text key and so goes through Number.
    for (std::size_t i = 0; i < std::min(classes.size(), std::size_t(ClassLists)); ++i)
        for (auto& [packId, cards] : classes[i].Members())
            for (auto& card : cards.Items())
                Add(list.ExchangeableSpotCardListInClassDict[i],
                    {.CardId = card["card_id"].ToInt(),
                     .PackId = Number(packId),
                     .SpotCardExchangeStatus = SpotCardExchangeInfo::ExchangeStatus(card["exchange_status"].ToInt()),
                     .ExchangePoint = card["exchange_point"].ToInt(),
                     .IsPrereleaseCard = card["is_pre_release"].ToBool()});
    // A text that isn't a number becomes 0, which means that no set is about to leave.
    list.NextCycleOutPackId = Number(data["soon_cycle_out_card_set_id"].ToText());
    auto& early = data["pre_relase_info"];
    list.PrereleaseInfo.IsPrerelease = early["is_pre_release"].ToBool();
    // The count is derived only during a prerelease and is 0 otherwise. With a limit of 3 and 1
    // exchange made, 2 remain.
    if (list.PrereleaseInfo.IsPrerelease)
        list.PrereleaseInfo.RemainingExchangeableCount = early["pre_release_spot_card_exchange_limit"].ToInt() -
                                                         early["pre_release_spot_card_exchange_count"].ToInt();
    // The new balance of spot points goes to PlayerStaticData and isn't part of the returned list.
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::SpotCardPoint, 0, data["spot_point"].ToInt());
    return list;
}

std::string GachaPointExchangeInfo::GetExchangeCardText() const { return CardText(UserGoods::Type::Card, CardId); }
// The two unnamed numbers are the request's arguments. The signature has to accept them, but the
// answer alone determines the list.
CardsByClass<GachaPointExchangeInfo> ReadPointRewards(const Json& data, const int&, const int&) {
    CardsByClass<GachaPointExchangeInfo> list;
    auto const classes = data["gacha_point_rewards"].Items();
    // Unlike in ReadSpotCards, the member key here is the card's own id. A key that isn't a number
    // becomes card 0, which then has to pass the check in Add.
    for (std::size_t i = 0; i < std::min(classes.size(), std::size_t(ClassLists)); ++i)
        for (auto& [cardId, card] : classes[i].Members())
            Add(list[i], {.CardId = Number(cardId),
                          .RewardList = ReadShopRewards(card["reward_list"]),
                          .IsReceived = card["is_received"].ToBool(),
                          .IsDisplayPrize = card.Get("is_display_prize", false)});
    return list;
}

CardsByClass<SelectSkinCardInfo> ReadSkinCards(const Json& data, const int&) {
    CardsByClass<SelectSkinCardInfo> list;
    // Classes are looked up by the keys "1", "2" and so on, not by position. The loop starts at 1,
    // so the neutral list at 0 stays empty, as does that of a class without a key.
    for (int i = 1; i < ClassLists; ++i)
        if (auto* const cards = data.Find(std::to_string(i)))
            for (auto& [place, card] : cards->Members()) {
                // Cards without extra rewards may lack this key; they get an empty list.
                auto* const rewards = card.Find("reward_list");
                Add(list[std::size_t(i)],
                    {.CardId = card["card_id"].ToInt(),
                     .SkinId = card["leader_skin_id"].ToInt(),
                     .HasSkin = card["has_leader_skin"].ToBool(),
                     .RewardList = rewards ? ReadShopRewards(*rewards) : std::vector<ShopCommonRewardInfo>()});
            }
    return list;
}
}  // namespace quivel
