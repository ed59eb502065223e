#pragma once
#include "engine/core/routine.h"

namespace quivel {
class AssetManager;

// The book of what the stored files hold may be lost while all of them are right: those needn't come again.
// And a power cut soon after a download empties files of which the book tells, or takes them, as some disks order what they
// write: they come again, all together.
engine::Routine RegisterStoredFiles(AssetManager& assets);
}  // namespace quivel
