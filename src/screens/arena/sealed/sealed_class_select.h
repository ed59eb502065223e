// The first step of a run with a sealed deck: the player chooses a leader. Each comes with two cards on loan.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
class SealedClassSelect : public engine::Component {  // "UI/layoutParts/Arena/SealedClasses"
public:
    static SealedClassSelect& Make(engine::GameObject& screen);  // keeps the screen covered until everything is loaded
    void Fields(engine::Binder&) override;

private:
    void Init();
    void ShowClasses();
    void ShowClass(std::size_t index, engine::Vec3 at);
    void OnSelectClass(int classId);
    void Choose(int classId, void (*goOn)());
    engine::Ref<engine::GameObject> _classObjectOriginal;
    AssetGroup files_;
    std::unique_ptr<ShowEffects> effects_;
    std::shared_ptr<void> cover_;
    bool isChoosing_ = false;
};
}  // namespace quivel
