// Particles over marks and buttons of a screen. It stands beside a picture in the screen's middle, which grows as large
// as the screen; a panel around it may cut them off.
#pragma once
#include <string>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class UIParticleEffectGroup;

class GachaLayoutEffect : public engine::Component {
public:
    using Objects = std::vector<engine::Ref<engine::GameObject>>;
    void Setup(const std::string& effectName, Objects over);  // in place of what was there
    void OnDestroy() override;

private:
    void Clear();
    AssetGroup files_;
    std::vector<std::string> materials_;
    engine::Ref<UIParticleEffectGroup> group_;
};
}  // namespace quivel
