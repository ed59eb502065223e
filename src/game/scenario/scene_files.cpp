/*
 * Lists the files to load before a scene plays. Add looks up what a command names in the scene's
 * definitions and appends the matching files; AddVoices appends the sheets for the whole scene.
 * Both add to the caller's list without checking for duplicates, and an id without a definition
 * adds nothing. Names in these lists are built with isFetch false.
 */
#include "game/scenario/scene_files.h"

#include "framework/assets/asset_handle.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/asset_paths.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "game/sound/sound_mgr.h"

namespace quivel {
std::string SceneFiles::Subtitles(const std::string& filmId, bool isFetch) {
    return GetAssetTypePath("movie_subtitles_" + filmId, AssetLoadPathType::StoryMovieSubtitles, isFetch);
}
std::string SceneFiles::Background(const std::string& file, bool isFetch) {
    return GetAssetTypePath(file, AssetLoadPathType::StoryBackground, isFetch);
}
std::string SceneFiles::Character(const std::string& file, bool isFetch) {
    return GetAssetTypePath(file, AssetLoadPathType::StoryCharacter, isFetch);
}
std::string SceneFiles::Effect(const std::string& file, bool isFetch) {
    return GetAssetTypePath(file, AssetLoadPathType::Effect2D, isFetch);
}
// A film needs its subtitles, too: "a" gives "m/a.usm" and the path for "movie_subtitles_a".
SceneFiles::Names SceneFiles::OfFilm(const std::string& id) { return {"m/" + id + ".usm", Subtitles(id, false)}; }

// A streamed sheet consists of two files, so leaving out the .awb would leave it without its
// streamed sound.
static void AddSheet(const std::string& folder, const std::string& sheet, bool isStreamed, SceneFiles::Names& files) {
    files.push_back(folder + sheet + ".acb");
    if (isStreamed) files.push_back(folder + sheet + ".awb");
}
void SceneFiles::Add(const SceneCommand& command, const SceneScript& scene, Names& files) {
    auto id = command.Text(0);
    // Takes id by reference, because the case for effects changes it before the lookup.
    auto const defined = [&](const auto& all, const auto& add) {
        if (auto const found = all.find(id); found != all.end()) add(found->second);
    };
    switch (command.type) {
        case SceneCommand::BgmPlay:
        case SceneCommand::BgmCrossFade:
            return defined(scene.bgms, [&](const std::string& sheet) {
                // Only music whose type is NONE is listed; the rest is preinstalled.
                if (Bgm::PreInstalled(sheet) == BgmType::NONE) AddSheet("b/", sheet, true, files);
            });
        case SceneCommand::EnvironmentSoundPlay:
            // Environment sounds share the folder of sound effects, but they are streamed.
            return defined(scene.environmentSounds,
                           [&](const std::string& sheet) { AddSheet("s/", sheet, true, files); });
        case SceneCommand::SePlay:
            // The command names the sheet itself, so there is no definition to look up.
            return AddSheet("s/", id, false, files);
        case SceneCommand::Background:
            return defined(scene.backgrounds, [&](const SceneScript::Background& place) {
                // "-" stands for no file. The filter only counts under the older rules; otherwise
                // "-" takes its place and is skipped like any other.
                for (auto const& file : {place.back, place.front, scene.isForOlderRules ? place.filter : "-"})
                    if (file != "-") files.push_back(Background(file, false));
            });
        case SceneCommand::Character:
            return defined(scene.characters, [&](const SceneScript::Character& character) {
                files.push_back(Character(character.file, false));
            });
        case SceneCommand::Effect:
        case SceneCommand::Effect3d: {
            auto const add = [&](const SceneScript::Effect& effect) { files.push_back(Effect(effect.file, false)); };
            if (command.type == SceneCommand::Effect3d) return defined(scene.effects3d, add);
            // Here the first text chooses the list and the second is the id: "0" means the scene's
            // effects, anything else those for characters. For Effect3d the first text is already
            // the id.
            id = command.Text(1);
            return defined(command.Text(0) == "0" ? scene.effects : scene.characterEffects, add);
        }
        case SceneCommand::MoviePlay:
            for (auto& file : OfFilm(id)) files.push_back(std::move(file));
            return;
        default:
            return;
    }
}
void SceneFiles::AddVoices(const SceneScript& scene, Names& files) {
    for (auto const& sheet : scene.voices) {
        auto const* all = Toolbox::AssetManager.Get();
        // Without an asset manager, no voice can be recognized as temporary, so each is listed in
        // the normal folder.
        if (!all || !all->IsTemporaryVoice(sheet)) {
            AddSheet("v/", sheet, false, files);
            continue;
        }
        // It was downloaded for this chapter. If the player doesn't want voices, there is none.
        auto const voice = all->GetAssetHandle("v/t/" + sheet + ".acb");
        // A temporary voice is left out if it has no handle, or if isReDownloadAsset is true for
        // the player's current resource setting.
        if (voice && !voice->isReDownloadAsset(CustomPreference::IsNormalResource()))
            AddSheet("v/t/", sheet, false, files);
    }
}
}  // namespace quivel
