#include "framework/util/savedata_manager.h"

namespace quivel {
namespace {
engine::SettingsStore* named = nullptr;
}

engine::SettingsStore& SavedataManager::Store() {
    static engine::SettingsStore inMemory;
    return named ? *named : inMemory;
}
void SavedataManager::UseStore(engine::SettingsStore* store) { named = store; }
}  // namespace quivel
