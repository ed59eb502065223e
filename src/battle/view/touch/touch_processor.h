// One step of what the player does with his finger: he holds a card, drags an arrow, chooses a target. It decides; only
// OperateMgr changes the battle.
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
    virtual Vfx Start() { return {}; }  // once, when its time has come
    virtual Vfx Update(float /*dt*/, engine::Camera&) { return {}; }
    virtual bool CheckIsEnd() const = 0;  // asked after each update
    // Once, also when it is cancelled: see TouchControl::IsTouchCancel. None: the player is free again.
    virtual Next End() = 0;
};
using TouchProcessorRef = std::shared_ptr<ITouchProcessor>;  // its effects outlive its turn
}  // namespace battle
