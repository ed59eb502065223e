#include "fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H
#include <hb-ot.h>
#include <hb.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <unordered_map>

#include "engine/core/log.h"

namespace engine::fonts {
namespace {
// Folders and files of fonts, best first. A file with `byLanguage` has a face for each language.
constexpr std::string_view folders[] = {"/usr/share/fonts/opentype/noto/",
                                        "/usr/share/fonts/truetype/noto/",
                                        "/usr/share/fonts/truetype/dejavu/",
                                        "/usr/local/share/fonts/",
                                        "/usr/share/fonts/truetype/ancient-scripts/",
                                        "/usr/share/fonts/noto-cjk/",
                                        "/usr/share/fonts/noto/"};
enum class Style : unsigned char { Sans, Serif, Book };  // Book: thinner serifs, for long texts on paper
struct Candidate {
    Style style;
    std::string_view file;
    bool byLanguage = false;
};
constexpr Candidate candidates[] = {
    // bold fonts are easier to read on pictures
    {Style::Sans, "NotoSansCJK-Bold.ttc", true},
    {Style::Sans, "NotoSansCJK-Regular.ttc", true},
    {Style::Serif, "NotoSerifCJK-Bold.ttc", true},
    {Style::Serif, "NotoSerifCJK-Regular.ttc", true},
    {Style::Sans, "NotoSans-Bold.ttf"},
    {Style::Serif, "NotoSerif-Bold.ttf"},
    {Style::Book, "NotoSerifCJK-Regular.ttc", true},
    {Style::Book, "NotoSerif-Regular.ttf"},
    {Style::Sans, "NotoSansSymbols-Bold.ttf"},
    {Style::Sans, "NotoSansSymbols2-Regular.ttf"},
    {Style::Sans, "NotoSansMath-Regular.ttf"},
    {Style::Sans, "DejaVuSans-Bold.ttf"},
    {Style::Sans, "Symbola_hint.ttf"},  // emojis, which players like to use in names
    {Style::Sans, "NotoSansThai-Bold.ttf"},
};
struct Language {
    std::string_view name, tag;
    int face;
};
constexpr Language languages[] = {
    {"Jpn", "ja", 0}, {"Kor", "ko", 1}, {"Chs", "zh-Hans", 2}, {"Cht", "zh-Hant", 3}, {"Eng", "en", 0}};

struct Face {
    hb_blob_t* blob = nullptr;
    hb_font_t* font = nullptr;
    FT_Face drawn = nullptr;  // opened when the first glyph is drawn
    int index = 0;
    int pixels = 0;
};

struct Library {
    std::vector<std::unique_ptr<Face>> faces;
    std::map<std::string, int, std::less<>> byFile;
    std::map<std::string, int, std::less<>> added;
    const Language* language = &languages[0];
    FT_Library freetype = nullptr;
    FT_Stroker stroker = nullptr;
    hb_buffer_t* buffer = hb_buffer_create();
    unsigned version = 1;
    bool complained = false;

    Library() {
        FT_Init_FreeType(&freetype);
        FT_Stroker_New(freetype, &stroker);
    }
    ~Library() {
        hb_buffer_destroy(buffer);
        for (auto& f : faces) {
            hb_font_destroy(f->font);
            hb_blob_destroy(f->blob);
            if (f->drawn) FT_Done_Face(f->drawn);
        }
        FT_Stroker_Done(stroker);
        FT_Done_FreeType(freetype);
    }

    int Open(hb_blob_t* blob, int index) {
        hb_face_t* face = hb_face_create(blob, unsigned(index));
        if (hb_face_get_glyph_count(face) == 0) {
            hb_face_destroy(face);
            hb_blob_destroy(blob);
            return -1;
        }
        auto f = std::make_unique<Face>();
        f->blob = blob;
        f->font = hb_font_create(face);  // its scale is the face's number of units per em
        hb_face_destroy(face);
        f->index = index;
        faces.push_back(std::move(f));
        return int(faces.size()) - 1;
    }

    bool Holds(int face, std::string_view bytes) const {
        if (face < 0) return bytes.empty();
        unsigned size = 0;
        auto const* const own = hb_blob_get_data(faces[std::size_t(face)]->blob, &size);
        return std::string_view(own, size) == bytes;
    }

    int OpenFile(std::string_view name, int index) {
        const std::string key = std::string(name) + "#" + std::to_string(index);
        if (auto found = byFile.find(key); found != byFile.end()) return found->second;
        int face = -1;
        for (auto folder : folders) {
            const std::string file = std::string(folder) + std::string(name);
            std::error_code none;
            if (!std::filesystem::exists(file, none)) continue;
            if (hb_blob_t* blob = hb_blob_create_from_file_or_fail(file.c_str())) face = Open(blob, index);
            if (face >= 0) break;
        }
        byFile[key] = face;
        return face;
    }

    // The fonts to try, in this order. They are opened when a character needs them. opened[n] is the face of order[n],
    // or -1 if the font is missing.
    struct Stack {
        std::vector<const Candidate*> order;
        std::vector<std::optional<int>> opened;  // none: not tried yet
        int own = -1;
    };
    std::map<std::string, Stack, std::less<>> ordered;

    Stack& StackOf(std::string_view font) {
        if (auto found = ordered.find(font); found != ordered.end()) return found->second;
        Stack& s = ordered[std::string(font)];
        if (auto own = added.find(font); own != added.end()) s.own = own->second;
        // Old-style and serif fonts contain these words in their names.
        const bool serif = font.find("Min") != font.npos || font.find("Serif") != font.npos;
        std::array styles{Style::Sans, Style::Serif};
        if (font.find("Book") != font.npos)
            styles = {Style::Book, Style::Sans};
        else if (serif)
            styles = {Style::Serif, Style::Sans};
        for (Style style : styles)
            for (auto& c : candidates)
                if (c.style == style) s.order.push_back(&c);
        s.opened.resize(s.order.size());
        return s;
    }

    bool Knows(int face, char32_t c) const {
        hb_codepoint_t glyph;
        return face >= 0 && hb_font_get_nominal_glyph(faces[std::size_t(face)]->font, c, &glyph);
    }

    int FaceFor(Stack& s, char32_t c) {
        if (Knows(s.own, c)) return s.own;
        int first = -1;
        for (std::size_t i = 0; i < s.order.size(); ++i) {
            auto& opened = s.opened[i];
            if (!opened) opened = OpenFile(s.order[i]->file, s.order[i]->byLanguage ? language->face : 0);
            int const face = *opened;
            if (Knows(face, c)) return face;
            if (first < 0) first = face;
        }
        if (first < 0 && !complained) {
            complained = true;
            LogError("No font was found; texts are shown as boxes (install fonts-noto-cjk)");
        }
        return first;  // its glyph for unknown characters
    }
};

Library& Get() {
    static Library library;
    return library;
}

bool IsCombining(char32_t c) {
    return (c >= 0x300 && c < 0x370) || (c >= 0x3099 && c <= 0x309A) || (c >= 0xFE00 && c <= 0xFE0F) || c == 0x200D;
}

void ShapeRun(Library& lib, std::u32string_view text, std::size_t from, std::size_t to, int face,
              std::vector<Glyph>& out) {
    hb_buffer_t* b = lib.buffer;
    hb_buffer_clear_contents(b);
    hb_buffer_add_utf32(b, reinterpret_cast<const std::uint32_t*>(text.data()), int(text.size()), unsigned(from),
                        int(to - from));
    hb_buffer_set_direction(b, HB_DIRECTION_LTR);
    hb_buffer_set_language(b, hb_language_from_string(lib.language->tag.data(), int(lib.language->tag.size())));
    hb_buffer_set_cluster_level(b, HB_BUFFER_CLUSTER_LEVEL_MONOTONE_CHARACTERS);
    hb_buffer_guess_segment_properties(b);
    hb_buffer_set_direction(b, HB_DIRECTION_LTR);
    // No ligatures, because texts can be typed out, coloured and broken between any two characters.
    static const hb_feature_t features[] = {{HB_TAG('l', 'i', 'g', 'a'), 0, 0, unsigned(-1)},
                                            {HB_TAG('c', 'l', 'i', 'g'), 0, 0, unsigned(-1)}};
    hb_font_t* font = lib.faces[std::size_t(face)]->font;
    hb_shape(font, b, features, std::size(features));
    unsigned count = 0;
    const auto* info = hb_buffer_get_glyph_infos(b, &count);
    const auto* place = hb_buffer_get_glyph_positions(b, &count);
    const float unit = 1 / float(hb_face_get_upem(hb_font_get_face(font)));
    for (unsigned i = 0; i < count; ++i)
        out.push_back({std::int16_t(face), info[i].codepoint, info[i].cluster, float(place[i].x_advance) * unit,
                       float(place[i].x_offset) * unit, float(place[i].y_offset) * unit});
}
}  // namespace

void SetTextLanguage(std::string_view name) {
    Library& lib = Get();
    const Language* found = &languages[0];
    for (auto& l : languages)
        if (l.name == name) found = &l;
    if (found == lib.language) return;
    lib.language = found;
    lib.ordered.clear();
    ++lib.version;
}

std::string_view TextLanguage() { return Get().language->name; }

void Add(std::string_view name, std::string bytes) {
    Library& lib = Get();
    if (auto const known = lib.added.find(name); known != lib.added.end() && lib.Holds(known->second, bytes)) return;
    int face = -1;
    if (!bytes.empty()) {
        auto* kept = new std::string(std::move(bytes));
        hb_blob_t* blob = hb_blob_create(kept->data(), unsigned(kept->size()), HB_MEMORY_MODE_READONLY, kept,
                                         [](void* p) { delete static_cast<std::string*>(p); });
        face = lib.Open(blob, 0);
        if (face < 0) LogWarning("Font " + std::string(name) + " cannot be read; the program's own is used");
    }
    lib.added.insert_or_assign(std::string(name), face);
    lib.ordered.clear();
    ++lib.version;
}

unsigned Version() { return Get().version; }

std::vector<Glyph> Shape(std::u32string_view text, std::string_view font) {
    Library& lib = Get();
    auto& stack = lib.StackOf(font);
    std::vector<Glyph> glyphs;
    glyphs.reserve(text.size());
    std::size_t from = 0;
    int face = -1;
    for (std::size_t i = 0; i <= text.size(); ++i) {
        const int next = i == text.size() ? -2 : IsCombining(text[i]) && i > from ? face : lib.FaceFor(stack, text[i]);
        if (i > from && next != face) {
            if (face >= 0) {
                ShapeRun(lib, text, from, i, face, glyphs);
            } else {
                for (; from < i; ++from)
                    glyphs.push_back({-1, 0, std::uint32_t(from), text[from] < 0x2E80 ? 0.5f : 1.0f, 0, 0});
            }
            from = i;
        }
        face = next;
    }
    return glyphs;
}

namespace {
Bitmap Copy(const FT_Bitmap& drawn, int left, int top) {
    Bitmap picture{int(drawn.width), int(drawn.rows), left, top, {}};
    picture.coverage.resize(std::size_t(drawn.width) * drawn.rows);
    for (unsigned y = 0; y < drawn.rows; ++y)
        std::copy_n(drawn.buffer + std::ptrdiff_t(y) * drawn.pitch, drawn.width,
                    picture.coverage.begin() + y * drawn.width);
    return picture;
}

Bitmap DrawOutline(Library& lib, FT_GlyphSlot slot, int quarterPixels) {
    Bitmap picture;
    FT_Glyph glyph;
    if (FT_Get_Glyph(slot, &glyph)) return picture;
    FT_Stroker_Set(lib.stroker, quarterPixels * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    if (!FT_Glyph_Stroke(&glyph, lib.stroker, true) &&
        !FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
        picture = Copy(drawn->bitmap, drawn->left, drawn->top);
    }
    FT_Done_Glyph(glyph);
    return picture;
}
}  // namespace

Bitmap Draw(int index, std::uint32_t glyph, int pixels, bool embolden, int outline) {
    Library& lib = Get();
    Bitmap picture;
    if (index < 0) return picture;
    Face& face = *lib.faces[std::size_t(index)];
    if (!face.drawn) {
        unsigned size = 0;
        const char* bytes = hb_blob_get_data(face.blob, &size);
        if (FT_New_Memory_Face(lib.freetype, reinterpret_cast<const FT_Byte*>(bytes), FT_Long(size), face.index,
                               &face.drawn))
            return picture;
    }
    if (face.pixels != pixels) FT_Set_Pixel_Sizes(face.drawn, 0, FT_UInt(pixels));
    face.pixels = pixels;
    if (FT_Load_Glyph(face.drawn, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return picture;
    FT_GlyphSlot slot = face.drawn->glyph;
    if (embolden && slot->format == FT_GLYPH_FORMAT_OUTLINE) FT_Outline_Embolden(&slot->outline, pixels * 64 / 26);
    if (outline && slot->format == FT_GLYPH_FORMAT_OUTLINE) return DrawOutline(lib, slot, outline);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL)) return picture;
    return Copy(slot->bitmap, slot->bitmap_left, slot->bitmap_top);
}

char32_t Next(std::string_view s, std::size_t& i) {
    const auto first = static_cast<unsigned char>(s[i++]);
    if (first < 0x80) return first;
    const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
    if (!more || first > 0xF4) return 0xFFFD;
    char32_t c = first & (0x3F >> more);
    for (int k = 0; k < more; ++k) {
        if (i >= s.size() || (static_cast<unsigned char>(s[i]) & 0xC0) != 0x80) return 0xFFFD;
        c = (c << 6) | (static_cast<unsigned char>(s[i++]) & 0x3F);
    }
    static constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    return c < least[more] || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000) ? 0xFFFD : c;
}

std::u32string Decode(std::string_view utf8) {
    std::u32string text;
    for (std::size_t i = 0; i < utf8.size();) text += Next(utf8, i);
    return text;
}
}  // namespace engine::fonts
