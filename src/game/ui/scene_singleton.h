// Base class for components that exist once in a scene. They are found when they are first needed. Permanent managers
// belong to GameMgr or Toolbox instead:
//     struct TempData : SceneSingleton<TempData> {};
#pragma once
#include <string>

#include "engine/core/game_object.h"
#include "engine/core/log.h"

namespace quivel {
template <class T>
class SceneSingleton : public engine::Component {
public:
    static T* instance() {  // if there is none, logs it and returns null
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
