#include "component.h"

#include <cxxabi.h>

#include <cstdlib>
#include <map>

#include "game_object.h"
#include "hooks.h"
#include "log.h"
#include "world_inside.h"

namespace engine {
Component::~Component() = default;

std::string Describe(const Component& c) {
    std::string path = c.gameObject().name;
    for (auto* o = c.gameObject().Parent(); o; o = o->Parent()) path = o->name + "/" + path;
    int status = 0;
    char* const type = abi::__cxa_demangle(typeid(c).name(), nullptr, nullptr, &status);
    std::string_view name = type ? type : typeid(c).name();
    if (auto const at = name.rfind("::"); at != name.npos) name.remove_prefix(at + 2);
    path.append(" (").append(name).append(")");
    std::free(type);
    return path;
}

void LogFailure(const Component& c, std::string_view where, std::string_view what) {
    std::string text = Describe(c);
    LogNowAndThen(std::move(text.append(", ").append(where).append(": ").append(what)));
}

void LogNowAndThen(std::string text) {
    static std::map<std::string, int> times;
    int const count = ++times[text];
    if (count > 1 && count % 1000) return;
    if (count > 1) text += " (" + std::to_string(count) + " times)";
    LogError(text);
}

void Component::SetEnabled(bool enabled) {
    if (enabled_ == enabled) return;
    enabled_ = enabled;
    Settle();
}

bool Component::IsActiveAndEnabled() const { return enabled_ && !ending_ && object_ && object_->activeInHierarchy_; }

void Component::Settle() {
    if (!object_ || !GetHandle().slot) return;
    if (!awake_ && !ending_ && object_->activeInHierarchy_) {
        awake_ = true;
        Guarded(*this, "Awake", [this] { Awake(); });
    }
    bool const run = enabled_ && !ending_ && object_->activeInHierarchy_;
    if (run && !running_) {
        running_ = true;
        Guarded(*this, "OnEnable", [this] { OnEnable(); });
        if (running_) World::Get().inside().hooks.Join(*this);
    } else if (!run && running_) {
        running_ = false;
        World::Get().inside().hooks.Leave(*this);
        Guarded(*this, "OnDisable", [this] { OnDisable(); });
    }
}

void Component::Destroy() {
    if (doomed_ || !GetHandle().slot) return;
    doomed_ = true;
    World::Get().inside().doomedComponents.push_back(this);
}

void Component::End() {
    if (ending_) return;
    ending_ = true;
    StopAllRoutines();
    Settle();
    if (awake_) Guarded(*this, "OnDestroy", [this] { OnDestroy(); });
}

void Component::Remove() {
    End();
    if (!GetHandle().slot) return;  // its object was destroyed in the meantime, and this component with it
    Retire();
    auto& all = object_->components_;
    auto const at = std::find_if(all.begin(), all.end(), [this](auto& c) { return c.get() == this; });
    World::Get().inside().buriedComponents.push_back(std::move(*at));
    all.erase(at);
}

bool Component::SendMessage(std::string_view name, const std::any& argument) {
    for (auto& call : Calls())
        if (call.name == name) {
            call.run(*this, argument);
            return true;
        }
    return false;
}

void Component::Invoke(std::string_view name, float delay, float repeat) {
    const Clock& clock = World::Get().clock();
    World::Get().inside().calls.push_back(
        {this, std::string(name), clock.time + double(delay) - 1e-5, repeat, clock.frameCount});
}

void Component::CancelInvoke(std::string_view name) {
    for (auto& call : World::Get().inside().calls)
        if (call.component.Get() == this && (name.empty() || call.name == name)) call.component = nullptr;
}

RunningRoutine Component::StartRoutine(Routine routine) {
    if (!object_->activeInHierarchy_ || ending_) {
        LogWarning(Describe(*this) + " cannot run a routine: it is not active");
        return {};
    }
    return RoutineList::Get().Start(*this, std::move(routine));
}

void Component::StopAllRoutines() {
    if (routines_) RoutineList::Get().StopAll(*this);
}
}  // namespace engine
