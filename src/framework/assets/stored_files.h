#pragma once
#include "engine/core/ref.h"
#include "engine/core/routine.h"

namespace quivel {
class AssetManager;

// Compares the stored files with the record of their hashes. If the record was lost, files with the right content are
// added again instead of being downloaded. If a power cut has emptied or removed new files, their entries are deleted,
// so that they are downloaded together.
engine::Routine RegisterStoredFiles(engine::Ref<AssetManager>);
}  // namespace quivel
