// Assets that objects can refer to. References to a destroyed asset are null.
#pragma once
#include <array>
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
    std::string path;          // inside its bundle, or in the built-in resources
    std::string Name() const;  // the file name without extension
};

struct TextAsset : Asset {
    using Asset::Asset;
    std::string text;  // text, or any bytes
};

// The layout of a template.
struct LayoutAsset : TextAsset {
    using TextAsset::TextAsset;
};

// A font that labels can name.
struct FontAsset : Asset {
    using Asset::Asset;
};

// A sound as an Ogg Vorbis file. The mixer shares the bytes while it plays them.
struct SoundAsset : Asset {
    using Asset::Asset;
    std::shared_ptr<const std::string> bytes;
};

// A picture with RGBA pixels of 8 bits each, top row first. The renderer keeps its own copy.
class Texture : public Asset {
public:
    Texture(std::string path, int width, int height, std::vector<std::uint8_t> pixels = {});
    ~Texture() override;
    int width, height;
    static constexpr int SLICES = 8;
    Rect solid{0, 0, 1, 1};             // without transparent margins, relative to the whole, from the bottom left
    std::array<Rect, SLICES> slices{};  // the same for eight parts of its height, from the lowest one on
    std::vector<std::uint8_t> pixels;
    bool isOnlySeen = false;  // colours are multiplied by alpha, and the pixels are freed once the renderer has them
    unsigned version = 0;     // increase it after changing pixels
    unsigned gpu = 0;         // the renderer's texture; 0: not uploaded yet
    unsigned gpuVersion = 0;
};

// Many small pictures in one texture.
class Atlas : public Asset {
public:
    using Asset::Asset;
    struct Entry {
        Rect rect;                                       // in pixels of the texture, from the top left
        float left = 0, right = 0, top = 0, bottom = 0;  // borders that aren't stretched
    };
    const Entry* Find(std::string_view name) const;
    Ref<Texture> texture;
    std::map<std::string, Entry, std::less<>> entries;
    float scale = 1;  // pixels for each unit of the interface
};

// A single picture that can be stretched.
class SpriteAsset : public Texture {
public:
    using Texture::Texture;
    Atlas::Entry area;  // the whole picture with its borders
};
}  // namespace engine
