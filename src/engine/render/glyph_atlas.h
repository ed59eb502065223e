// All glyphs on the screen, drawn once for each size and packed into a few textures.
#pragma once
#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class GlyphAtlas {
public:
    struct Slot {
        unsigned texture = 0;
        int width = 0, height = 0, left = 0, top = 0;  // pixels, as the font draws it
        Rect uv;                                       // from the top left
    };
    // pixels: at most 255. outline: as fonts::Draw takes it, at most 127. Larger ones would mix up the keys of slots_.
    const Slot& Find(int face, std::uint32_t glyph, int pixels, bool bold, int outline = 0);
    unsigned AnyTexture() const { return pages_.empty() ? 0 : pages_[0].texture; }
    // changes when all glyphs were removed; then texts must be built again
    unsigned Generation() const { return generation_; }
    void Upload();    // sends new glyphs to the graphics card
    void MakeRoom();  // call it between frames: removes all glyphs if there are too many textures
    ~GlyphAtlas();

private:
    static constexpr int Size = 1024, MostPages = 8;
    struct Page {
        unsigned texture = 0;
        std::vector<std::uint8_t> pixels;
        int x = 1, y = 1, row = 0;          // position for the next glyph
        int dirtyFrom = Size, dirtyTo = 0;  // rows to upload
    };
    std::unordered_map<std::uint64_t, Slot> slots_;
    std::vector<Page> pages_;
    unsigned generation_ = 0;
};
}  // namespace engine
