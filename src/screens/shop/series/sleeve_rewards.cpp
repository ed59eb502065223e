/*
 * Draws the rewards of a product as sleeves, emblems and cards. SortRewardList decides what is
 * shown and in which order, and both AddFiles and SetRewardItems start from it, so that the files
 * requested match the rewards drawn. SetRewardItems then takes the positions from Arrange, or
 * makes a plain row, and has a CardSleeveRewardItem draw each reward. The files that AddFiles
 * lists must be loaded before SetRewardItems is called.
 */
#include "screens/shop/series/sleeve_rewards.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/ui/events.h"
#include "framework/assets/asset_paths.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "masterdata/master.h"
#include "masterdata/user_goods.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"

namespace quivel {
using Kind = UserGoods::Type;
static constexpr float sleeveShape = 0.74f;  // width / height; the same for cards

static Kind KindOf(const ShopCommonRewardInfo& reward) { return Kind(reward.Type); }
static const CardParameter* CardOf(const ShopCommonRewardInfo& reward) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    return master && KindOf(reward) == Kind::Card ? master->GetCardParameterFromId(int(reward.UserGoodsId)) : nullptr;
}
// Treats whatever is not a sleeve as an emblem. This holds because SortRewardList lets no further
// kinds through and cards are drawn from their own template.
static std::string PictureOf(const ShopCommonRewardInfo& reward, bool isLoaded) {
    return KindOf(reward) == Kind::Sleeve
               ? GetAssetTypePath(std::to_string(GameAssets::GetExistingSleeveId(reward.UserGoodsId)),
                                  AssetLoadPathType::SleeveTexture, isLoaded)
               : GetAssetTypePath(std::to_string(reward.UserGoodsId), AssetLoadPathType::Emblem_M, isLoaded);
}
// Says that the player already owns the reward, or "". For cards, it says how many, because further copies are still
// received.
static std::string OwnedText(const ShopCommonRewardInfo& reward) {
    auto const master = Master::Current();
    auto const isAcquired = [&](auto const& all) {
        auto const* const one = all.Get(reward.UserGoodsId);
        return one && one->IsAcquired();
    };
    if (KindOf(reward) == Kind::Card) {
        int const copies = PlayerHoldings::Current().GetPossessionCardNum(int(reward.UserGoodsId), false);
        return copies > 0 ? Text("Shop_Held", {copies}) : "";
    }
    bool const isOwned = KindOf(reward) == Kind::Sleeve ? isAcquired(master->SleeveMgr) : isAcquired(master->EmblemMgr);
    return isOwned ? Text("Shop_0237") : "";
}

// The limit cuts the list in its given order, before sorting. Other kinds of goods, and cards that
// the card master does not know, are left out. Arrange relies on the emblems being next to each
// other.
std::vector<ShopCommonRewardInfo> CardSleeveRewardView::SortRewardList(std::vector<ShopCommonRewardInfo> rewards) {
    if (rewards.size() > MAX_VIEW_REWARD) rewards.resize(MAX_VIEW_REWARD);
    std::vector<ShopCommonRewardInfo> sorted;
    for (auto const kind : {Kind::Sleeve, Kind::Emblem, Kind::Card})
        for (auto const& reward : rewards)
            if (KindOf(reward) == kind && (kind != Kind::Card || CardOf(reward))) sorted.push_back(reward);
    return sorted;
}
// Gives each reward a height and the position of its middle, relative to the middle of the area.
// Rewards stand in columns from left to right, and two emblems can share a column.
std::vector<CardSleeveRewardView::Place> CardSleeveRewardView::Arrange(const std::vector<ShopCommonRewardInfo>& sorted,
                                                                       engine::Vec2 area) {
    auto const isEmblem = [](auto& reward) { return KindOf(reward) == Kind::Emblem; };
    auto const emblems = std::ranges::count_if(sorted, isEmblem);
    // Two or three emblems alone stay in one line at 0.62 of the height. Beside other rewards, or
    // from four on, they go in pairs: in an area 200 high each is 98 high, at 51 and -51, which
    // leaves 4 between them.
    bool const isStacked = emblems > 1 && (emblems < std::ssize(sorted) || emblems > 3);
    float const emblem = area.y * (isStacked ? 0.49f : 0.62f);

    std::vector<Place> places;
    std::vector<float> widths;  // width of each column
    std::vector<std::size_t> columns;
    int upper = 0;
    for (auto const& reward : sorted) {
        if (!isEmblem(reward)) {
            places.push_back({{0, 0}, area.y});
            widths.push_back(area.y * sleeveShape);
        } else {
            // Every second emblem goes under the one before and adds no column. With three
            // emblems, the third has no partner and stays at middle height.
            bool const isBelow = isStacked && upper++ % 2;
            bool const hasOther = isBelow || (isStacked && upper < emblems);
            places.push_back({{0, !hasOther ? 0 : area.y * (isBelow ? -0.255f : 0.255f)}, emblem});
            if (!isBelow) widths.push_back(emblem);
        }
        columns.push_back(widths.size() - 1);
    }
    if (widths.empty()) return places;
    constexpr float gap = 6;
    std::vector<float> middles;
    for (float at = 0; float const width : widths) middles.push_back(at + width / 2), at += width + gap;
    float const edges = (widths.front() + widths.back()) / 2, way = middles.back() - middles.front();
    // Moves the columns closer, so that they overlap, if they are too wide for the area. Three
    // sleeves in 300 x 200 are 148 wide, with middles at 74, 228 and 382: `way` is 308, `closer`
    // is 152 / 308, and they end at -76, 0 and 76. A single column has no distance to divide by.
    float const closer = way > 0 ? std::min(1.0f, (area.x - edges) / way) : 1;
    float const width = way * closer + edges;
    for (std::size_t i = 0; i < places.size(); ++i)
        places[i].at.x = (middles[columns[i]] - middles.front()) * closer + widths.front() / 2 - width / 2;
    return places;
}

void CardSleeveRewardView::AddFiles(const std::vector<ShopCommonRewardInfo>& rewards, std::vector<std::string>& files) {
    for (auto const& reward : SortRewardList(rewards))
        if (auto const* const card = CardOf(reward))
            CardListTemplate::AddFiles(*card, files);
        else
            files.push_back(PictureOf(reward, false));
}
void CardSleeveRewardView::SetRewardItems(const std::vector<ShopCommonRewardInfo>& rewards) {
    for (auto const& old : std::exchange(shown_, {})) old->Destroy();
    auto const sorted = SortRewardList(rewards);
    auto places = Arrange(sorted, area);
    float const cell = sorted.size() < MAX_VIEW_REWARD ? 182 : 160;
    for (std::size_t i = 0; i < sorted.size(); ++i) {
        // A row replaces the places from Arrange: three rewards with a cell of 182 stand at -182,
        // 0 and 182.
        if (isRow)
            places[i] = {{(float(i) - float(sorted.size() - 1) / 2) * cell, 0},
                         KindOf(sorted[i]) == Kind::Emblem ? area.y * 0.8f : area.y};
        auto& object = engine::AddChild(gameObject(), *itemOriginal);
        object.SetActive(true);
        object.SetLocalPosition({places[i].at, 0});
        object.NeedComponent<CardSleeveRewardItem>().SetReward(sorted[i], places[i].height);
        // Earlier rewards are in front of later ones, and small ones in front of large ones.
        auto const above = sorted.size() - i + (KindOf(sorted[i]) == Kind::Emblem ? MAX_VIEW_REWARD : 0);
        // The list has at most MAX_VIEW_REWARD entries, so even the last emblem, with
        // MAX_VIEW_REWARD + 1, is above the first sleeve. This must follow SetReward, which can
        // add the widgets of a card.
        for (auto* const widget : object.GetComponentsInChildren<engine::Widget>(true)) widget->depth += int(above) * 6;
        shown_.emplace_back(object);
    }
}
void CardSleeveRewardView::Fields(engine::Binder& b) {
    b.Template("reward", itemOriginal), b("area", area), b("isRow", isRow);
}

void CardSleeveRewardItem::SetReward(const ShopCommonRewardInfo& reward, float height) {
    // An item without this label does not look up what the player owns, and so is not greyed
    // either.
    auto const owned = _alreadyGetLabel ? OwnedText(reward) : "";
    bool const isOwned = !owned.empty();
    if (_alreadyGetLabel) _alreadyGetLabel->text = owned;
    if (_rewardLabel) _rewardLabel->text = UserGoods::getUserGoodsName(KindOf(reward), reward.UserGoodsId);
    if (auto const* const card = CardOf(reward)) {
        auto& shown = CardListTemplate::Make(gameObject());
        shown.gameObject().SetLocalPosition(_rewardTexture->gameObject().LocalPosition());
        shown.gameObject().SetLocalScale(engine::Vec3(height / 200));
        _rewardTexture->gameObject().SetActive(false);
        shown.Show(*card);
        shown.SetNum(reward.Num);
        if (isOwned) shown.AttachGrayShader();
        shown.ShowName(false);
        // Without a label for the name, the card is only a preview: its number is hidden and a
        // push does not open the card's details.
        if (!_rewardLabel) return shown.HideNum();
        shown.AddColliderToFrame(1).onClick.Set(
            [id = card->CardId](auto&) { CardDetailUI::Open({.cardIds = {id}, .cardId = id}); });
        return;
    }
    _rewardTexture->height = int(height);
    _rewardTexture->width = int(KindOf(reward) == Kind::Sleeve ? height * sleeveShape : height);
    _rewardTexture->mainTexture = GameAssets::Load<engine::Texture>(PictureOf(reward, true));
    if (isOwned) _rewardTexture->color = LabelDefine::TEXT_COLOR_BUTTON_DISABLE;
}
void CardSleeveRewardItem::Fields(engine::Binder& b) {
    b("rewardPicture", _rewardTexture), b.Optional("rewardLabel", _rewardLabel),
        b.Optional("ownedLabel", _alreadyGetLabel);
}
}  // namespace quivel
