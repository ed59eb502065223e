// Loads effects once, with their materials, and copies them as often as needed.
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
    explicit ShowEffects(engine::GameObject& store) : store_(store) {}  // store: hidden parent of the originals
    ~ShowEffects();
    ShowEffects(const ShowEffects&) = delete;
    void Load(const std::vector<std::string>& names, std::function<void()> loaded);  // `loaded` is always called
    // Adds a copy, which plays as soon as it is active. Returns null if the effect doesn't exist.
    engine::GameObject* Add(std::string_view name, engine::GameObject& parent) const;

private:
    void MakeOriginals(const std::vector<std::string>& names, std::function<void()> made);
    engine::Ref<engine::GameObject> store_;
    AssetGroup layouts_;
    std::shared_ptr<std::vector<std::string>> materials_;
    std::map<std::string, engine::Ref<engine::GameObject>, std::less<>> originals_;
};
}  // namespace quivel
