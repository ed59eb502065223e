// Makes assets of stored bytes: decoded on any thread, made on the main thread.
#pragma once
#include <atomic>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

#include "asset.h"
#include "container.h"
#include "engine/data/json.h"
#include "png.h"

namespace engine {
using Assets = std::vector<std::unique_ptr<Asset>>;

struct Decoded {
    std::string path, kind;
    std::array<float, 4> border{};
    std::string bytes;
    Image image;
    Json json;
};
// false: pictures have their sizes, but nobody looks at them. Tests of the whole program take half the time without.
inline std::atomic<bool> arePicturesSeen = true;

// Pictures come ready for the renderer.
Decoded Decode(const Container::Entry&, std::string blob);  // throws what is wrong with it

// Those of one bundle: atlases and materials find their textures among them, materials also among all loaded ones.
Assets MakeAssets(std::vector<Decoded>);

// Materials may be loaded before the pictures that they name in other bundles, and get them once they are there. Logs
// which are still missing, each once: for whoever has loaded all of a group.
void TellMissingTextures();

// Loaded assets by their path, the newest first; letter case doesn't matter.
std::vector<Asset*> FindAssets(std::string_view path);
template <class T>
T* FindAsset(std::string_view path) {
    for (auto* asset : FindAssets(path))
        if (auto* found = dynamic_cast<T*>(asset)) return found;
    return nullptr;
}

// Templates find their layouts, and what these name, in the built-in resources and in what is loaded.
void ConnectTemplatesToAssets();
}  // namespace engine
