// What the game asks of effects that are kept ready. This form has none, and is ready at once.
#pragma once
#include <functional>
#include <string_view>

#include "engine/core/values.h"

namespace engine {
class GameObject;
}

namespace quivel {
class EffectMgr {
public:
    virtual ~EffectMgr() = default;
    virtual void InitCommonEffect(std::string_view /*filePath*/, std::function<void()> ready) {
        if (ready) ready();
    }
    virtual void Update() {}

    // Effects of a battle lie in the container; each is made ready with what its particles depend on.
    virtual engine::GameObject* effectContainer() const { return nullptr; }
    virtual void SetUIParticleShader(engine::GameObject&, std::function<void()> ready, bool /*isBattle*/,
                                     bool /*isField*/) {
        ready();
    }

    // Under the player's finger.
    enum class Touch { CMN_INPUT_TOUCH_1, CMN_INPUT_TOUCH_2, CMN_INPUT_DRAG_1 };
    virtual void InitTouchEffect() {}
    virtual bool IsPreInEffectReady() const { return true; }
    virtual engine::GameObject* StartTouch(Touch, engine::Vec3 /*at*/) { return nullptr; }
    virtual void FadePlay(engine::GameObject&, engine::Vec3 /*at*/) {}
    virtual void FadeStop(engine::GameObject&) {}
};
}  // namespace quivel
