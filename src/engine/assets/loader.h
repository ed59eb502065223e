// Creates assets from stored bytes. Any thread can decode them; only the main thread creates assets.
#pragma once
#include <array>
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
    Rect solid{0, 0, 1, 1};  // this and the next one as in Texture
    std::array<Rect, Texture::SLICES> slices{};
    Json json;
};
// false: pictures only have a size, no pixels. Tests of the whole program take half the time that way.
inline std::atomic<bool> arePicturesSeen = true;

// Decodes a file. Pictures are ready for the renderer.
Decoded Decode(const Container::Entry&, std::string blob);  // throws if the file is damaged

// Creates the assets of one bundle. Atlases find their textures in it, materials also in other loaded bundles.
Assets MakeAssets(std::vector<Decoded>);

// Materials can load before the pictures that they use from other bundles, and get them later. This logs the pictures
// that are still missing, each once. Call it when a whole group has loaded.
void LogMissingTextures();

// Returns the loaded assets with this path, newest first. Ignores case.
std::vector<Asset*> FindAssets(std::string_view path);
template <class T>
T* FindAsset(std::string_view path) {
    for (auto* asset : FindAssets(path))
        if (auto* found = dynamic_cast<T*>(asset)) return found;
    return nullptr;
}

// Lets templates use layouts and assets from the built-in resources and from loaded bundles.
void ConnectTemplatesToAssets();
}  // namespace engine
