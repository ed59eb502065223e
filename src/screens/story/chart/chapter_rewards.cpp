#include "screens/story/chart/chapter_rewards.h"

#include "engine/core/templates.h"
#include "engine/tween/tween.h"

namespace quivel {
void AreaSelInfo::SetClearPresent(const StoryChapterData& chapter) {
    if (rewards_) rewards_->gameObject().Destroy();
    for (auto const& old : counts_)
        if (old) old->Destroy();
    counts_.clear();
    content_->SetActive(!chapter.Rewards.empty());
    _labelAcquired->gameObject().SetActive(chapter.IsCleared());
    if (chapter.Rewards.empty()) return;
    auto& object = engine::MakeTemplate("UI/layoutParts/StoryRewardPanel", content_.Get());
    object.SetActive(true);
    object.SetLayer(content_->layer, true);
    rewards_ = *object.GetComponent<RewardBase>();
    auto shown = chapter.Rewards;
    for (auto one = shown.begin(); one != shown.end();) {  // of one card, one picture
        bool const isAgain =
            UserGoods::Type(one->RewardType) == UserGoods::Type::Card &&
            std::any_of(shown.begin(), one, [&](auto& other) {
                return other.RewardType == one->RewardType && other.RewardUserGoodsId == one->RewardUserGoodsId;
            });
        one = isAgain ? shown.erase(one) : one + 1;
    }
    int const number = std::min(3, int(shown.size()));
    for (int i = 0; i < number; ++i) {
        constexpr float width = 67.5f, below = -26;
        auto const& reward = shown[std::size_t(i)];
        rewards_->AddReward({UserGoods::Type(reward.RewardType), reward.RewardUserGoodsId, reward.RewardNumber});
        auto& count = engine::AddChild(*content_, *countOriginal_);
        count.SetActive(true);
        count.SetLocalPosition({(float(i) - float(number - 1) / 2) * width, below, 0});
        count.GetComponent<engine::Label>()->text = std::to_string(reward.RewardNumber);
        counts_.emplace_back(count);
    }
    rewards_->SetActiveRewardLabel(false);
    rewards_->SetOnlyIconEndCreate(true);
    object.SetLocalScale(engine::Vec3(0.5f));
}
void AreaSelInfo::MoveToScreen(bool isIn, bool isImmediate) {
    constexpr float LEFTSTAGEINFO_X_OUT = -1120;
    SlideTo(*content_, isIn ? 0 : LEFTSTAGEINFO_X_OUT, isImmediate);
}

void SlideTo(engine::GameObject& object, float x, bool isImmediate, std::function<void()> done) {
    constexpr float CHAPTERLIST_SWITCH_SEC = 0.5f;
    engine::tween::Stop(object, engine::TweenKind::Move);
    engine::tween::MoveTo(object, {.vector = {x, engine::Keep, engine::Keep},
                                   .time = isImmediate ? 0 : CHAPTERLIST_SWITCH_SEC,
                                   .isLocal = true,
                                   .onComplete = std::move(done)});
}
}  // namespace quivel
