// What the chosen chapter brings; beside the flow chart and the map.
#pragma once
#include "engine/ui/widget.h"
#include "game/panels/reward_base.h"
#include "net/requests/story/story_records.h"

namespace quivel {
class AreaSelInfo : public engine::Component {
public:
    void SetClearPresent(const StoryChapterData&);   // hidden for one that brings nothing
    void MoveToScreen(bool isIn, bool isImmediate);  // to the left, out of sight
    void Fields(engine::Binder& b) override {
        b("acquired", _labelAcquired), b("content", content_), b("pictures", pictures_);
        b("rewardPlate", _spriteRewardBackground), b.Template("count", countOriginal_);
    }

private:
    engine::Ref<engine::Label> _labelAcquired;
    engine::Ref<engine::Sprite> _spriteRewardBackground;
    engine::Ref<engine::GameObject> content_, pictures_, countOriginal_;
    engine::Ref<RewardBase> rewards_;
    int cards_ = 0;  // that are shown so far
};
// Moves along x within its parent: how the parts around the map come and go.
void SlideTo(engine::GameObject&, float x, bool isImmediate, std::function<void()> done = {});
}  // namespace quivel
