// A leader's figure in its niche: faces, motions, and the way out of the frame and back. Bodies: spine_object.cpp.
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
        bool isPlayer = true, isBack = false;  // the back one of two
        bool isHighRank = false;               // of two figures
        bool isMirrored = false;
        bool isNoEvolveShift = false;  // stays where it is when a card evolves
    };
    ~SpineObject() { Clear(); }
    void LoadAndSet(int skinId, Object& wrapObject,
                    Look look);  // none of its files: no figure, and nothing else happens
    void Clear();

    bool WaitChangeFace(std::string_view face);  // at once; false: it has no such face
    void SetAnimationEnable(bool isAnimation, bool previous, bool isEvolveSkin, bool isEvolved);
    void OutFrame();
    void StartReturn();      // 0.3 seconds, then SetDefaultLayer
    void SetDefaultLayer();  // within its frame again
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
