// What ships inside the application: a plain folder, loaded by path without ending. Letter case doesn't matter.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "asset.h"

namespace engine {
void SetResourceFolder(const std::string& folder);  // destroys what was loaded from the former one

std::vector<Asset*> LoadResources(
    std::string_view path);  // all kinds that have this path; kept until the folder changes
template <class T>
T* LoadResource(std::string_view path) {  // none: there is no such thing
    for (auto* asset : LoadResources(path))
        if (auto* found = dynamic_cast<T*>(asset)) return found;
    return nullptr;
}
std::vector<std::string> ResourcePaths(std::string_view folder);  // all below it, in lower case and sorted
}  // namespace engine
