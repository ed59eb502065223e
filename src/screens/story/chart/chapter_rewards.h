// The rewards of the selected chapter, shown beside the flow chart or the map.
#pragma once
#include "engine/ui/widget.h"
#include "game/panels/reward_base.h"
#include "net/requests/story/story_records.h"

namespace quivel {
class AreaSelInfo : public engine::Component {
public:
    void SetClearPresent(const StoryChapterData&);   // hides the panel if there are no rewards
    void MoveToScreen(bool isIn, bool isImmediate);  // slides in from the left, and out again
    void Fields(engine::Binder& b) override {
        b("acquired", _labelAcquired), b("content", content_), b("pictures", pictures_);
        b("rewardPlate", _spriteRewardBackground), b.Template("count", countOriginal_);
    }

private:
    engine::Ref<engine::Label> _labelAcquired;
    engine::Ref<engine::Sprite> _spriteRewardBackground;
    engine::Ref<engine::GameObject> content_, pictures_, countOriginal_;
    engine::Ref<RewardBase> rewards_;
    int cards_ = 0;  // number of cards shown so far
};
// Moves an object horizontally within its parent. The panels around the map slide in and out with this.
void SlideTo(engine::GameObject&, float x, bool isImmediate, std::function<void()> done = {});
}  // namespace quivel
