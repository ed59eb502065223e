// One step of a touch, such as holding a card, dragging an arrow or choosing a target. Processors decide what happens,
// but only OperateMgr changes the battle.
#pragma once
#include <memory>

#include "battle/model/vfx.h"

namespace engine {
class Camera;
}

namespace battle {
// clang-format off
enum class TouchKind : std::uint8_t {
    Other, HandCard, SetCard, FusionWait, PlayCard, AttackTarget, SkillTargetSelect, Choice, Evolution, Fusion, Emotion,
    DetailPanel
};
// clang-format on

class ITouchProcessor {
public:
    using Next = VfxWith<std::shared_ptr<ITouchProcessor>>;
    virtual ~ITouchProcessor() = default;
    virtual TouchKind Kind() const { return TouchKind::Other; }
    virtual Vfx Start() { return {}; }  // once, when the step begins
    virtual Vfx Update(float /*dt*/, engine::Camera&) { return {}; }
    virtual bool CheckIsEnd() const = 0;  // asked after each update
    // Called once, also if the step is cancelled (TouchControl::IsTouchCancel). Returns the next step, or none.
    virtual Next End() = 0;
};
using TouchProcessorRef = std::shared_ptr<ITouchProcessor>;  // shared, because effects of a step may outlive it
}  // namespace battle
