// Loaded things that objects refer to: they read as none once their bundle is unloaded.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/ref.h"
#include "engine/core/values.h"

namespace engine {
class Asset : public Referable {
public:
    Asset(std::string path) : path(std::move(path)) {}
    Asset(const Asset&) = delete;
    std::string path;          // inside its bundle, or below the built-in resources
    std::string Name() const;  // the last part without its ending
};

struct TextAsset : Asset {
    using Asset::Asset;
    std::string text;  // or any bytes
};

// How a template's objects are laid out.
struct LayoutAsset : TextAsset {
    using TextAsset::TextAsset;
};

// A font that labels can name.
struct FontAsset : Asset {
    using Asset::Asset;
};

// A sound as it is stored (Ogg Vorbis); the mixer shares the bytes while it plays them.
struct SoundAsset : Asset {
    using Asset::Asset;
    std::shared_ptr<const std::string> bytes;
};

// A picture: RGBA, 8 bits each, the first row at the top. The renderer has a copy of its own.
class Texture : public Asset {
public:
    Texture(std::string path, int width, int height, std::vector<std::uint8_t> pixels = {});
    ~Texture() override;
    int width, height;
    std::vector<std::uint8_t> pixels;
    bool isOnlySeen = false;  // colours are multiplied by alpha, and the pixels go once the renderer has them
    unsigned version = 0;     // raise it after changing pixels
    unsigned gpu = 0;         // the renderer's name for it; 0: not there yet
    unsigned gpuVersion = 0;
};

// Many small pictures in one.
class Atlas : public Asset {
public:
    using Asset::Asset;
    struct Entry {
        Rect rect;                                       // pixels in the texture, from the top left
        float left = 0, right = 0, top = 0, bottom = 0;  // borders that keep their size when it is stretched
    };
    const Entry* Find(std::string_view name) const;
    Ref<Texture> texture;
    std::map<std::string, Entry, std::less<>> entries;
    float scale = 1;  // how many pixels make one unit of the interface
};

// A picture of its own that can be stretched.
class SpriteAsset : public Texture {
public:
    using Texture::Texture;
    Atlas::Entry area;  // all of it, and its borders
};
}  // namespace engine
