// Sequences that a scene plays above all else while its texts wait.
#pragma once
#include <string>

#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"

namespace quivel {
class SceneAnimation : public engine::Component {
public:
    // Inactive; none: there is no such animation.
    static SceneAnimation* Make(const std::string& name, engine::GameObject& parent);
    virtual engine::Routine PlayRoutine() = 0;
};

// A chapter ends badly: words come and go while three effects follow one another.
class BadEnding : public SceneAnimation {
public:
    engine::Routine PlayRoutine() override;
    void Fields(engine::Binder& b) override { b("endLabel", _endLabel); }

private:
    engine::Routine PlayEndLabelAnimationRoutine();
    engine::Ref<engine::Label> _endLabel;
    AssetGroup files_;
};
}  // namespace quivel
