// The files that a scene's commands need before they run.
#pragma once
#include "framework/assets/resources_manager.h"
#include "game/scenario/scene_script.h"

namespace quivel {
struct SceneFiles {
    using Names = AssetGroup::Names;
    static void Add(const SceneCommand&, const SceneScript&, Names&);
    static void AddVoices(const SceneScript&, Names&);  // any command can play them
    static Names OfFilm(const std::string& id);
    static std::string Subtitles(const std::string& filmId, bool isFetch);
    static std::string Background(const std::string& file, bool isFetch);
    static std::string Character(const std::string& file, bool isFetch);
    static std::string Effect(const std::string& file, bool isFetch);
};
}  // namespace quivel
