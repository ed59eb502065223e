// Effects that are loaded once, with what they look like, and copied wherever they are wanted.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "framework/assets/resources_manager.h"

namespace quivel {
class ShowEffects {
public:
    explicit ShowEffects(engine::GameObject& store) : store_(store) {}  // below which the originals wait, hidden
    ~ShowEffects();
    ShowEffects(const ShowEffects&) = delete;
    void Load(const std::vector<std::string>& names, std::function<void()> loaded);  // in any case
    // A copy that plays as soon as it is active; none: there is no such effect.
    engine::GameObject* Add(std::string_view name, engine::GameObject& parent) const;

private:
    void MakeOriginals(const std::vector<std::string>& names, std::function<void()> made);
    engine::Ref<engine::GameObject> store_;
    AssetGroup layouts_;
    std::shared_ptr<std::vector<std::string>> materials_;
    std::map<std::string, engine::Ref<engine::GameObject>, std::less<>> originals_;
};
}  // namespace quivel
