/*
 * Hands out the store given to UseStore, or one in memory if that is null, and empties
 * PlayerPrefsCache at each switch.
 */
#include "framework/util/savedata_manager.h"

#include "framework/util/player_prefs_cache.h"

namespace quivel {
namespace {
engine::SettingsStore* named = nullptr;
}

engine::SettingsStore& SavedataManager::Store() {
    static engine::SettingsStore inMemory;
    return named ? *named : inMemory;
}
void SavedataManager::UseStore(engine::SettingsStore* store) {
    named = store;
    PlayerPrefsCache::OnSoftwareReset();
}
}  // namespace quivel
