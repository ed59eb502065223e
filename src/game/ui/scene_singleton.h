// Components of which a scene has one, found when they are first asked for. Managers that last are reached through their
// owner instead (GameMgr, Toolbox).
//     struct TempData : SceneSingleton<TempData> {};
#pragma once
#include <string>

#include "engine/core/game_object.h"
#include "engine/core/log.h"

namespace quivel {
template <class T>
class SceneSingleton : public engine::Component {
public:
    static T* instance() {  // none: logged
        if (!instance_) instance_ = engine::FindComponent<T>();
        if (!instance_) engine::LogError(std::string(T::TypeName) + "is nothing");
        return instance_.Get();
    }
    static bool IsInstanceEmpty() { return !instance_; }
    void Awake() override {
        if (!instance_) instance();
    }

private:
    static inline engine::Ref<T> instance_;
};
}  // namespace quivel
