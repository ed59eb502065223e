/*
 * Makes the effects that load and play leaders' voices and sounds. Whether to be silent is decided
 * when an effect is created, but the sound manager is looked up only when it is played, as the
 * game may have ended by then.
 */
#include "leader_sounds.h"

#include <algorithm>

#include "battle/show/battle_manager_base.h"
#include "battle/view/loaded_effects.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace battle {
static bool IsSilent() { return !BattleManagerBase::GetIns() || BattleManagerBase::IsRecovering(); }
static quivel::SoundMgr* Sounds() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? &game->GetSoundMgr() : nullptr;
}

Vfx LeaderSoundManager::CreateLoadResouceVfx(std::string_view voiceId, bool isSe) {
    if (IsSilent()) return {};
    // Voice "12" gives "v/vo_12.acb". A path in the battle's own asset list needs no loading here.
    std::string const path = (isSe ? "s/se_" : "v/vo_") + std::string(voiceId) + ".acb";
    if (auto* resources = quivel::Toolbox::ResourcesManager.Get())
        if (std::ranges::count(resources->BattleListAssetPathList, path)) return {};
    return MakeVfx<WaitLoadResourceVfx>(path);
}
Vfx LeaderSoundManager::CreatePlayVfx(std::string_view voiceId, bool forcePlay) {
    if (IsSilent()) return {};
    // Copies the id, because the effect may outlive the text behind the view.
    return InstantVfx::Create([id = std::string(voiceId), forcePlay] {
        if (auto* sounds = Sounds()) sounds->PlayVoiceByKey(id, forcePlay);
    });
}
Vfx LeaderSoundManager::CreatePlaySeVfx(std::string_view seId) {
    if (IsSilent()) return {};
    return InstantVfx::Create([id = std::string(seId)] {
        if (auto* sounds = Sounds()) sounds->PlaySeByStr(id);
    });
}
Vfx LeaderSoundManager::CreateLoadAndPlayEvolveSeVfx(std::string_view skinId, std::string_view suffix) {
    std::string const name = std::string(skinId) + "_000_evo" + std::string(suffix);
    Sequence all;
    all.Add(CreateLoadResouceVfx(name, true));
    // Loading comes first in the sequence. The loader adds "se_" itself, while playing needs it in
    // the id: skin "12" with suffix "_a" loads "s/se_12_000_evo_a.acb" and plays
    // "se_12_000_evo_a".
    all.Add(CreatePlaySeVfx("se_" + name));
    return all;
}
}  // namespace battle
