// One figure of a leader: faces, animations, and leaving and entering the frame.
#pragma once
#include <string_view>

#include "engine/core/routine.h"
#include "engine/render/animator.h"
#include "engine/render/figure.h"

namespace battle {
class SpineObject {
public:
    using Object = engine::GameObject;
    struct Look {
        bool isPlayer = true, isBack = false;  // isBack: the back one of two figures
        bool isHighRank = false;               // the skin has two figures
        bool isMirrored = false;
        bool isSecond = false;         // the player has the same leader, so this one is in cooler light
        bool isNoEvolveShift = false;  // stays in the frame when a card evolves
    };
    ~SpineObject() { Clear(); }
    // Without the skin's files there is no figure, and nothing else happens.
    void LoadAndSet(int skinId, Object& wrapObject, Look look);
    void Clear();

    bool WaitChangeFace(std::string_view face);  // changes it at once; false if the face doesn't exist
    void SetAnimationEnable(bool isAnimation, bool previous, bool isEvolveSkin, bool isEvolved);
    void OutFrame();
    void StartReturn();      // call SetDefaultLayer ReturnSeconds later
    void SetDefaultLayer();  // shows the figure within its frame again
    static float ReturnSeconds(bool isHighRank) { return isHighRank ? 0.3f : 0.33f; }

    engine::Animator* Animator() const { return _animator.Get(); }
    engine::Skeleton* Skeleton() const { return _skeletonAnimator.Get(); }
    Object* Figure() const { return _spineObject.Get(); }

private:
    Look look_;
    engine::Ref<Object> _spineObject, wrap_;
    engine::Ref<engine::Skeleton> _skeletonAnimator;
    engine::Ref<engine::Animator> _animator;
};
}  // namespace battle
