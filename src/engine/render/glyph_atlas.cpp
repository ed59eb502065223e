#include "glyph_atlas.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "fonts.h"

namespace engine {
const GlyphAtlas::Slot& GlyphAtlas::Find(int face, std::uint32_t glyph, int pixels, bool bold, int outline) {
    const std::uint64_t key = std::uint64_t(std::uint16_t(face)) << 48 | std::uint64_t(outline) << 41 |
                              std::uint64_t(bold) << 40 | std::uint64_t(pixels) << 32 | glyph;
    const auto [place, isNew] = slots_.try_emplace(key);
    Slot& slot = place->second;
    if (!isNew) return slot;

    fonts::Bitmap drawn = fonts::Draw(face, glyph, pixels, bold, outline);
    if (face < 0) {  // a box for what no font knows
        drawn = {pixels / 2, pixels * 3 / 4, pixels / 8, pixels * 3 / 4, {}};
        for (int y = 0; y < drawn.height; ++y)
            for (int x = 0; x < drawn.width; ++x)
                drawn.coverage.push_back(x == 0 || y == 0 || x == drawn.width - 1 || y == drawn.height - 1 ? 255 : 0);
    }
    if (drawn.coverage.empty() || drawn.width + 2 > Size || drawn.height + 2 > Size) return slot;

    if (!pages_.empty()) {
        Page& last = pages_.back();
        if (last.x + drawn.width + 1 > Size) last.x = 1, last.y += last.row + 1, last.row = 0;
    }
    if (pages_.empty() || pages_.back().y + drawn.height + 1 > Size) {
        Page& page = pages_.emplace_back();
        page.pixels.resize(std::size_t(Size) * Size);
        glGenTextures(1, &page.texture);
        glBindTexture(GL_TEXTURE_2D, page.texture);
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, Size, Size);
        for (auto way : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, way, GL_LINEAR);
        for (auto way : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, way, GL_CLAMP_TO_EDGE);
        page.dirtyFrom = 0, page.dirtyTo = Size;
    }
    Page& page = pages_.back();
    for (int y = 0; y < drawn.height; ++y)
        std::copy_n(drawn.coverage.begin() + std::ptrdiff_t(y) * drawn.width, drawn.width,
                    page.pixels.begin() + std::ptrdiff_t(page.y + y) * Size + page.x);
    page.dirtyFrom = std::min(page.dirtyFrom, page.y);
    page.dirtyTo = std::max(page.dirtyTo, page.y + drawn.height);
    slot = {page.texture,
            drawn.width,
            drawn.height,
            drawn.left,
            drawn.top,
            {float(page.x) / Size, float(page.y) / Size, float(drawn.width) / Size, float(drawn.height) / Size}};
    page.x += drawn.width + 1;
    page.row = std::max(page.row, drawn.height);
    return slot;
}

void GlyphAtlas::Upload() {
    for (auto& page : pages_) {
        if (page.dirtyFrom >= page.dirtyTo) continue;
        glBindTexture(GL_TEXTURE_2D, page.texture);
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, page.dirtyFrom, Size, page.dirtyTo - page.dirtyFrom, GL_RED,
                        GL_UNSIGNED_BYTE, page.pixels.data() + std::ptrdiff_t(page.dirtyFrom) * Size);
        page.dirtyFrom = Size, page.dirtyTo = 0;
    }
}

void GlyphAtlas::MakeRoom() {
    if (pages_.size() <= MostPages) return;
    for (auto& page : pages_) glDeleteTextures(1, &page.texture);
    pages_.clear();
    slots_.clear();
    ++generation_;
}

GlyphAtlas::~GlyphAtlas() {
    for (auto& page : pages_) glDeleteTextures(1, &page.texture);
}
}  // namespace engine
