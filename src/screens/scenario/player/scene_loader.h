// Fetches what a scene needs ahead of its reader: ten groups before it begins, then five at a time, in the order in which
// they will be played. Where he may choose or skip to a mark, all of it comes first: then nobody knows what is next.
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
    void Stop() { loading_.Stop(); }  // before the scene that it knows goes
    void End();                       // and gives all back

private:
    using Commands = std::vector<const SceneCommand*>;
    static engine::Routine LoadRoutine(engine::Ref<SceneLoader>, engine::Ref<SceneStage>);
    Commands Next(int& begin, int groups) const;
    std::size_t IndexOf(const SceneCommand& command) const { return std::size_t(&command - scene_->commands.data()); }

    const SceneScript* scene_ = nullptr;
    std::vector<bool> isReady_;  // by command
    std::deque<AssetGroup> files_;
    engine::RunningRoutine loading_;
};
}  // namespace quivel
