// Files that ship with the program, in a plain folder. They are loaded by their path without ending. Case is ignored.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "asset.h"
#include "engine/core/routine.h"

namespace engine {
void SetResourceFolder(const std::string& folder);  // destroys everything that was loaded from the old folder

// assets of all kinds with this path; kept until the folder changes
std::vector<Asset*> LoadResources(std::string_view path);
template <class T>
T* LoadResource(std::string_view path) {  // null if there is none
    for (auto* asset : LoadResources(path))
        if (auto* found = dynamic_cast<T*>(asset)) return found;
    return nullptr;
}
// Decodes large pictures on another thread, one after the other, so that the next screen doesn't have to wait for them.
Routine LoadPicturesAhead(std::vector<std::string> paths);
// Frees the pixels of all pictures whose path begins like this. They are read again when something draws them.
void ReleaseResources(std::string_view start);
// all paths below this folder, in lower case and sorted
std::vector<std::string> ResourcePaths(std::string_view folder);
}  // namespace engine
