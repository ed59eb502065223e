// Particle effects over marks and buttons of a screen. Place this component beside a picture in the middle of the
// screen, which grows to the screen's size. A panel around it can clip the effects.
#pragma once
#include <string>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class UIParticleEffectGroup;

class GachaLayoutEffect : public engine::Component {
public:
    using Objects = std::vector<engine::Ref<engine::GameObject>>;
    void Setup(const std::string& effectName, Objects over);  // replaces earlier effects
    void OnDestroy() override;

private:
    void Clear();
    AssetGroup files_;
    std::vector<std::string> materials_;
    engine::Ref<UIParticleEffectGroup> group_;
};
}  // namespace quivel
