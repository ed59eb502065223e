// Loads a scene's files ahead of the player: ten groups before it starts, then five at a time, in the order of the
// scene. If the player can skip to a mark, everything is loaded first, because the next group isn't known.
#pragma once
#include <deque>
#include <vector>

#include "framework/assets/resources_manager.h"
#include "screens/scenario/player/scene_stage.h"

namespace quivel {
class SceneLoader : public engine::Component {
public:
    static constexpr int FIRST_LOAD_COMMAND_GROUP_NUM = 10, LOAD_COMMAND_GROUP_NUM = 5;
    void Begin(const SceneScript&, engine::Ref<SceneStage>);
    bool IsReady(const SceneScript::Group&) const;
    void Stop() { loading_.Stop(); }  // call this before the scene's data is destroyed
    void End();                       // also releases all files

private:
    using Commands = std::vector<const SceneCommand*>;
    static engine::Routine LoadRoutine(engine::Ref<SceneLoader>, engine::Ref<SceneStage>);
    Commands Next(int& begin, int groups) const;
    std::size_t IndexOf(const SceneCommand& command) const { return std::size_t(&command - scene_->commands.data()); }

    const SceneScript* scene_ = nullptr;
    std::vector<bool> isReady_;  // by index of the command
    std::deque<AssetGroup> files_;
    engine::RunningRoutine loading_;
};
}  // namespace quivel
