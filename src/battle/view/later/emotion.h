// What a leader says and how he looks while he says it. This form keeps silent.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class IEmotion {
public:
    virtual ~IEmotion() = default;
    virtual Vfx PlayEmotion(int /*emotionType*/, float /*textSeconds*/) { return {}; }
    virtual Vfx HideButtons() { return {}; }
};
}  // namespace battle
