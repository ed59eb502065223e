#pragma once
#include <string>
#include <string_view>

#include "engine/core/ref.h"
#include "engine/core/routine.h"

namespace quivel {
class AssetManager;

// Compares the stored files with the record of their hashes. If the record was lost, files with the right content are
// added again instead of being downloaded. If a power cut has emptied or removed new files, their entries are deleted,
// so that they are downloaded together.
engine::Routine RegisterStoredFiles(engine::Ref<AssetManager>);

// The folder is gone at once. Its files are deleted in the background, because some disks take a minute for thousands.
void DeleteStoredFolder(std::string_view folder);
bool AreFilesBeingDeleted();
// Deletes what is left of such folders if the program ended too early. Runs on any thread. root: AssetFolders::Root()
void DeleteRemainingFiles(const std::string& root);
}  // namespace quivel
