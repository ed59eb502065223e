/*
 * Fills a reward's slot with either a card from the shared card pool or one of three pictures,
 * together with the number. SetReward clears what the slot showed before and then picks the part
 * that suits the kind of goods. SetRewardItemInfo puts the state of a level around this: reached,
 * locked or received. A slot can be filled again and again, so each call has to undo the visible
 * traces of the one before.
 */
#include "screens/battle_pass/reward_item.h"

#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/widgets/grouped_number.h"
#include "screens/shared/texts.h"

namespace quivel {
using Goods = UserGoods::Type;
static constexpr engine::Color Dimmed{0.58f, 0.56f, 0.66f};  // already received, or not available yet

std::string GetRewardResourcePath(const UserGoods& goods, bool isFetch) {
    auto const path = [&](std::string name, AssetLoadPathType type) {
        // An empty name stays empty instead of becoming a path without a file name, so callers can
        // test the result with empty().
        return name.empty() ? name : GetAssetTypePath(name, type, isFetch);
    };
    switch (goods.GoodsType) {
        // Cards are drawn by the card pool in SetReward and need no path here.
        case Goods::Card:
            return "";
        case Goods::Sleeve:
            return path(std::to_string(GameAssets::GetExistingSleeveId(goods.Id)), AssetLoadPathType::SleeveTexture);
        case Goods::Emblem:
            return path(std::to_string(goods.Id), AssetLoadPathType::Emblem_M);
        case Goods::Skin:
            return path(goods.GetUserGoodsIndividualImageName(), AssetLoadPathType::Item);
        default:
            return path(goods.Thumbnail(), AssetLoadPathType::Item);
    }
}

void BattlePassAppealRewardItem::SetReward(const UserGoods& goods, int number, BattlePassCardPool& cards,
                                           bool isActive) {
    // The slot may still hold a card from its last reward, which would otherwise remain beside the
    // new picture.
    GiveBack(cards);
    for (auto* const picture : {&thumbnail, &sleeve, &emblem}) (*picture)->gameObject().SetActive(false);
    count->text = Text("Common_0040", {GroupedNumber(number)});
    // Returns with all three pictures still hidden, so only the card is seen.
    if (goods.GoodsType == Goods::Card) return cards.SetViewCard(int(goods.Id), *card, isActive);
    auto& picture = goods.GoodsType == Goods::Sleeve   ? *sleeve
                    : goods.GoodsType == Goods::Emblem ? *emblem
                                                       : *thumbnail;
    auto const path = GetRewardResourcePath(goods, true);
    // A reward without a file gets no texture, and the next line then keeps its picture hidden.
    picture.mainTexture = path.empty() ? nullptr : GameAssets::Load<engine::Texture>(path);
    picture.gameObject().SetActive(picture.mainTexture != nullptr);
    // Set in both cases, because the picture may still be dimmed from its last use.
    picture.color = isActive ? engine::Color() : Dimmed;
}
void BattlePassAppealRewardItem::Fields(engine::Binder& b) {
    b("card", card), b("thumbnail", thumbnail), b("sleeve", sleeve), b("emblem", emblem), b("count", count);
}

void BattlePassRewardItem::SetRewardItemInfo(const BattlePassRewardItemViewInfo& info, BattlePassCardPool& cards) {
    if (level) level->text = info.IsVisibleLevel ? std::to_string(info.Level) : "";
    // At most one of levelGround and levelReached is active. If the level is not visible, both are
    // off.
    if (levelGround) levelGround->SetActive(info.IsVisibleLevel && !info.IsReached);
    if (levelReached) levelReached->SetActive(info.IsVisibleLevel && info.IsReached);
    if (line) line->SetActive(info.IsVisibleLine);
    // A level without a reward keeps its number and line but hides the rest. The return below must
    // come before the pointer is used.
    reward->SetActive(info.BattlePassReward != nullptr);
    if (!info.BattlePassReward) return;
    auto const& shown = *info.BattlePassReward;
    SetReward(shown.UserGoodsData, shown.RewardNumber, cards, info.IsActive);
    if (!info.IsActive) count->color = Dimmed;
    obtained->SetActive(shown.IsReceived);
    obtainedLabel->text = Text("LoginBonus_0001");
    if (lock) lock->SetActive(info.IsLock);
}
void BattlePassRewardItem::Fields(engine::Binder& b) {
    BattlePassAppealRewardItem::Fields(b);
    b("reward", reward), b("obtained", obtained), b("obtainedLabel", obtainedLabel);
    // These parts may be missing from a layout, which is why SetRewardItemInfo tests each of them
    // before use.
    b.Optional("line", line), b.Optional("levelGround", levelGround), b.Optional("levelReached", levelReached);
    b.Optional("lock", lock), b.Optional("level", level);
}
}  // namespace quivel
