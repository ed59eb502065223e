/*
 * Shows up to three rewards of a chapter and slides their panel in and out. SetClearPresent
 * replaces the previous RewardBase with a new one, chooses and sorts the rewards, and passes them
 * on. The OnMade callback then adjusts each finished cell: it greys it out, orders the cards and
 * adds a number.
 */
#include "screens/story/chart/chapter_rewards.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/widgets/grouped_number.h"
#include "screens/shared/texts.h"

namespace quivel {
// These types get no number below their picture.
static bool IsRewardCounted(UserGoods::Type type) {
    using enum UserGoods::Type;
    return type != Sleeve && type != Emblem && type != Degree && type != Skin;
}
// Order of the rewards: cards, sleeves, then all others.
static int PlaceOfReward(UserGoods::Type type) {
    return type == UserGoods::Type::Card ? 0 : type == UserGoods::Type::Sleeve ? 1 : 2;
}
// Greys out received rewards. Their cards can still be viewed.
static void Dim(const engine::GameObject& cell) {
    constexpr float grey = 144 / 255.f;
    for (auto* widget : cell.GetComponentsInChildren<engine::Widget>(true)) {
        widget->color = {grey, grey, grey, 1};
        widget->MarkAsChanged();
    }
}

void AreaSelInfo::SetClearPresent(const StoryChapterData& chapter) {
    using Type = UserGoods::Type;
    constexpr float size = 0.5f;  // scale of the pictures
    if (rewards_) rewards_->gameObject().Destroy();
    content_->SetActive(!chapter.Rewards.empty());
    _labelAcquired->gameObject().SetActive(chapter.IsCleared());
    if (chapter.Rewards.empty()) return;
    auto& object = engine::MakeTemplate("UI/layoutParts/StoryRewardPanel", pictures_.Get());
    object.SetActive(true);
    object.SetLayer(content_->layer, true);
    rewards_ = *object.GetComponent<RewardBase>();
    std::vector<RewardBase::Reward> shown;
    for (auto const& reward : chapter.Rewards) {
        RewardBase::Reward const one{Type(reward.RewardType), reward.RewardUserGoodsId, reward.RewardNumber};
        // Only cards are merged: three entries of the same card give one picture, while equal
        // items of other types stay separate. The limit of three applies in the chapter's order,
        // before sorting, so a card in fourth place can be left out.
        bool const isAgain = one.Type == Type::Card && std::ranges::any_of(shown, [&](auto& other) {
                                 return other.Type == one.Type && other.Id == one.Id;
                             });
        if (!isAgain && shown.size() < 3) shown.push_back(one);  // one picture is enough for several copies of a card
    }
    // One reward gives a width of 180, three give 320.
    _spriteRewardBackground->width = 110 + 70 * int(shown.size());
    // Stable, so rewards of the same group keep the chapter's order.
    std::ranges::stable_sort(shown, {}, [](auto& reward) { return PlaceOfReward(reward.Type); });
    for (auto const& reward : shown) rewards_->AddReward(reward);
    // isAcquired is copied, as the chapter may be gone when a cell is made. The callback also uses
    // this object, which has to outlive the cells' creation.
    rewards_->OnMade = [this, isAcquired = chapter.IsCleared()](engine::GameObject& cell, const auto& reward) {
        if (isAcquired) Dim(cell);
        // The first finished card moves to index 0, the next to 1, and so on, ahead of the other
        // cells.
        if (reward.Type == Type::Card) cell.SetSiblingIndex(cards_++);
        if (!IsRewardCounted(reward.Type)) return;
        auto& count = engine::AddChild(cell, *countOriginal_);
        // Cancels both scales. With a cell scale of 0.8 the unit is 1 / 0.4 = 2.5, and the offset
        // of -92.5 is again 37 units on screen. The cell's scale must not be 0.
        float const unit = 1 / (size * cell.LocalScale().x);  // in the panel's units
        count.SetLocalScale(engine::Vec3(unit));
        count.SetLocalPosition({0, -37 * unit, 0});
        count.SetActive(true);
        count.GetComponent<engine::Label>()->text = Text("Common_0040", {GroupedNumber(reward.Number)});
    };
    cards_ = 0;
    rewards_->SetActiveRewardLabel(false);
    rewards_->SetOnlyIconEndCreate(true);
    object.SetLocalScale(engine::Vec3(size));
}
void AreaSelInfo::MoveToScreen(bool isIn, bool isImmediate) {
    constexpr float LEFTSTAGEINFO_X_OUT = -1120;
    SlideTo(*content_, isIn ? 0 : LEFTSTAGEINFO_X_OUT, isImmediate);
}

void SlideTo(engine::GameObject& object, float x, bool isImmediate, std::function<void()> done) {
    constexpr float CHAPTERLIST_SWITCH_SEC = 0.5f;
    // A slide that is still running would compete with the new one for the position.
    engine::tween::Stop(object, engine::TweenKind::Move);
    engine::tween::MoveTo(object, {.vector = {x, engine::Keep, engine::Keep},
                                   .time = isImmediate ? 0 : CHAPTERLIST_SWITCH_SEC,
                                   .isLocal = true,
                                   .onComplete = std::move(done)});
}
}  // namespace quivel
