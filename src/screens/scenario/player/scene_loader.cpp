#include "screens/scenario/player/scene_loader.h"

#include <algorithm>

#include "game/scenario/scene_files.h"

namespace quivel {
using engine::Ref;

void SceneLoader::Begin(const SceneScript& scene, Ref<SceneStage> stage) {
    scene_ = &scene;
    isReady_.assign(scene.commands.size(), false);
    loading_ = StartRoutine(LoadRoutine(Ref(this), stage));
}
bool SceneLoader::IsReady(const SceneScript::Group& group) const {
    return std::ranges::all_of(group.commands, [this](auto* command) { return isReady_[IndexOf(*command)]; });
}
void SceneLoader::End() {
    Stop();
    files_.clear();
}

// Returns the commands of the next groups, and moves `begin` to the group after them.
SceneLoader::Commands SceneLoader::Next(int& begin, int groups) const {
    auto const& all = scene_->commands;
    Commands commands;
    bool const isAllNeeded = std::ranges::any_of(
        all, [](auto& one) { return SceneScript::SkipEndOf(one) != SceneScript::SkipEndTiming::None; });
    if (isAllNeeded) {
        begin = SceneScript::None;
        for (auto const& command : all) commands.push_back(&command);
        return commands;
    }
    for (; groups > 0 && begin != SceneScript::None; --groups) {
        auto const group = scene_->GroupAt(begin);
        begin = group.next;
        commands.insert(commands.end(), group.commands.begin(), group.commands.end());
    }
    return commands;
}

engine::Routine SceneLoader::LoadRoutine(Ref<SceneLoader> self, Ref<SceneStage> stage) {
    auto former = std::exchange(self->files_, {});  // keeps files loaded that both halves of a chapter need
    bool isFirst = true;
    for (int next = 0; next != SceneScript::None; isFirst = false) {
        auto const commands = self->Next(next, isFirst ? FIRST_LOAD_COMMAND_GROUP_NUM : LOAD_COMMAND_GROUP_NUM);
        SceneFiles::Names names;
        for (auto const* command : commands) SceneFiles::Add(*command, *self->scene_, names);
        if (isFirst) SceneFiles::AddVoices(*self->scene_, names);
        std::ranges::sort(names);
        names.erase(std::unique(names.begin(), names.end()), names.end());
        auto& files = self->files_.emplace_back();
        files.Load(std::move(names));
        auto const isLoaded = engine::Until([&files] { return files.IsLoaded(); });
        co_await isLoaded;
        former.clear();
        co_await SceneStage::Prepare(stage, commands);
        for (auto const* command : commands) self->isReady_[self->IndexOf(*command)] = true;
        // The scene jumps back to a part that is already loaded.
        if (next != SceneScript::None && self->isReady_[std::size_t(next)]) co_return;
    }
}
}  // namespace quivel
