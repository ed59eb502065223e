// page_layout: lays out one web page. Reads a Page::Source from standard input, and writes a Page to standard output. A
// page that takes too much time or memory ends this program, and the game says that the page can't be opened.
#include <litehtml/litehtml.h>
#include <litehtml/url.h>

// This header doesn't include what it needs, so it must come after the two above.
#include <litehtml/el_anchor.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <csignal>
#include <cstdio>
#include <fstream>
#include <iostream>
#include <iterator>
#include <unordered_map>
#include <utility>

#include "engine/data/json.h"
#include "engine/device/device.h"
#include "engine/device/page.h"
#include "engine/render/fonts.h"
#include "engine/render/text_layout.h"

namespace engine {
namespace {
// The look of each element, unless the page changes it.
constexpr char Elements[] = R"(
html,body,div,p,h1,h2,h3,h4,h5,h6,ul,ol,dl,dt,dd,hr,pre,blockquote,center,address,article,aside,footer,header,main,nav,
section,figure,figcaption,form,fieldset,details,summary{display:block}
img{display:inline-block} head,style,script,title,link,meta,template,noscript,noembed,noframes,iframe,object,select,textarea,svg,canvas,audio,video{display:none}
li{display:list-item} table{display:table;border-collapse:separate;border-spacing:2px} tr{display:table-row}
thead{display:table-header-group} tbody{display:table-row-group} tfoot{display:table-footer-group}
td,th{display:table-cell;vertical-align:inherit;padding:4px 8px} caption{display:table-caption;text-align:center}
th,b,strong,h1,h2,h3,h4,h5,h6,dt{font-weight:bold} th{text-align:center} i,em,cite,address{font-style:italic}
u,ins{text-decoration:underline} s,del,strike{text-decoration:line-through} center{text-align:center}
h1{font-size:1.6em;margin:12px 0} h2{font-size:1.35em;margin:12px 0} h3{font-size:1.15em;margin:10px 0}
p,ul,ol,dl,blockquote,pre{margin:10px 0} ul,ol{padding-left:32px} dd,blockquote{margin-left:32px}
ol{list-style-type:decimal} ul{list-style-type:disc} small{font-size:.8em} pre{white-space:pre}
sub{vertical-align:sub;font-size:.7em} sup{vertical-align:super;font-size:.7em} hr{height:1px;margin:12px 0;background:#888}
a{cursor:pointer;text-decoration:underline})";

// Scales a channel from 0–255 to 0–1, so 51 becomes 0.2.
Color ToColor(const litehtml::web_color& c) {
    return {float(c.red) / 255, float(c.green) / 255, float(c.blue) / 255, float(c.alpha) / 255};
}
Rect ToRect(const litehtml::position& p) { return {float(p.x), float(p.y), float(p.width), float(p.height)}; }

// Everything that is drawn within a link leads where the link does.
struct Link : litehtml::el_anchor {
    // `drawn` and `surfaces` refer to members of the Layout that creates the link, so the link
    // must not outlive it. The document is a local variable of Layout::Make, which keeps that
    // order.
    Link(const std::shared_ptr<litehtml::document>& of, std::string& drawn, std::vector<Page::Part>& surfaces)
        : el_anchor(of), drawn(drawn), surfaces(surfaces) {}
    // While the base class draws, the library calls back into Layout, which stamps `drawn` on the
    // parts it adds. So the address is set before that call and the outer one is put back
    // afterwards; otherwise whatever follows the link would lead there too.
    void draw(litehtml::uint_ptr to, int x, int y, const litehtml::position* clip) override {
        auto const outer = std::exchange(drawn, get_attr("href", ""));
        if (!is_inline_box()) {  // its padding can be touched, too
            // m_pos is relative to the offset that the library passes, so x and y are added before
            // the padding widens the area. The part has alpha 0: it shows nothing and just carries
            // the link.
            auto area = m_pos;
            area.x += x, area.y += y;
            area += m_padding;
            surfaces.push_back({.rect = ToRect(area), .color = {0, 0, 0, 0}, .link = drawn});
        }
        el_anchor::draw(to, x, y, clip);
        drawn = outer;
    }
    // Children are drawn through this separate call, when draw has already put the outer link
    // back, so the exchange is needed here again.
    void draw_children(litehtml::uint_ptr to, int x, int y, const litehtml::position* clip, litehtml::draw_flag flag,
                       int zindex) override {
        auto const outer = std::exchange(drawn, get_attr("href", ""));
        el_anchor::draw_children(to, x, y, clip, flag, zindex);
        drawn = outer;
    }
    std::string& drawn;
    std::vector<Page::Part>& surfaces;
};

// Lays out a page by answering the library's callbacks. Make parses and renders the document,
// during which the library asks for fonts, text widths and picture sizes. It then draws the
// document, and the drawing callbacks collect parts in three lists instead of painting. Make joins
// these lists into the Page at the end.
class Layout final : public litehtml::document_container {
public:
    explicit Layout(const Page::Source& source) : source_(source) {}
    // Call this once per Layout, because it moves the collected parts and the page out of the
    // object.
    Page Make() {
        litehtml::context context;
        // The source's style follows the built-in rules, so at equal specificity its rules win.
        context.load_master_stylesheet((Elements + source_.style).c_str());
        auto const document = litehtml::document::createFromString(source_.html.c_str(), this, &context);
        // Without a root element the result is an empty Page, even if pictures were already noted.
        if (!document || !document->root()) return {};
        // The width and height of the document, used below, are known only after this.
        document->render(source_.width);
        litehtml::position const all(0, 0, document->width(), document->height());
        document->draw(0, 0, 0, &all);
        page_.height = document->height();
        // Parts are ordered by kind, not by the order of drawing: surfaces first, then pictures,
        // then text.
        page_.parts = std::move(surfaces_);
        for (auto* const above : {&drawings_, &lines_}) std::ranges::move(*above, std::back_inserter(page_.parts));
        // Until here, links are kept as written in the page. Parts without a link are skipped,
        // because an empty address would resolve to the page itself.
        for (auto& part : page_.parts)
            if (!part.link.empty()) part.link = Resolve(part.link);
        // The move is explicit because page_ is a member, which a plain return would copy.
        return std::move(page_);
    }

private:
    struct Face {
        int size;
        std::string tags;
    };
    // A reference, so the source must live as long as this object; main keeps it in a variable.
    const Page::Source& source_;
    Page page_;
    std::vector<Page::Part> surfaces_, drawings_, lines_;
    // A font's handle is its index here plus one, which leaves 0 free for "no font". Faces are
    // never removed, so handles stay valid.
    std::vector<Face> faces_;
    std::string link_;                               // the link whose content is being drawn; "": none
    std::unordered_map<std::string, float> widths_;  // of words, in units of the font's size
    float lastWidth_ = 0;                            // of the last line, in the same units

    // A link such as "word:…" is a message to the game, unless it is a web address.
    std::string Resolve(const std::string& address) const {
        // In "word:more" the colon comes before any of "/?#", so the address is returned as it is.
        // In "a/b:c" the slash comes first, so it is a relative path. With no colon at all, the
        // comparison is false and the address is resolved, too.
        if (!IsWebAddress(address) && address.find(':') < address.find_first_of("/?#")) return address;
        auto const whole = litehtml::resolve(litehtml::url(source_.url), litehtml::url(address)).string();
        // If the source's own address is no web address, the result may not be one either; then
        // the original text is kept.
        return IsWebAddress(whole) ? whole : address;
    }
    // Empty or negative rectangles are dropped. The rest carry the link that is being drawn.
    void Fill(Rect rect, Color color) {
        if (rect.width > 0 && rect.height > 0) surfaces_.push_back({.rect = rect, .color = color, .link = link_});
    }

    // ---- texts

    // Spaces at a text's end count here.
    float WidthOf(const std::string& text) {
        // The bar keeps the spaces at the end from being ignored: the width of "a |" minus that of
        // "|" is the width of "a" with its space.
        static constexpr std::string_view end = "|";
        auto const [known, isNew] = widths_.try_emplace(text);
        if (isNew) known->second = MeasureText(Label::Plain(text) + std::string(end)) - MeasureText(end);
        return known->second;
    }
    // Handle 0 wraps around to a huge index, so `at` throws instead of reading outside the list.
    const Face& FaceOf(litehtml::uint_ptr font) const { return faces_.at(font - 1); }
    litehtml::uint_ptr create_font(const char*, int size, int weight, litehtml::font_style style, unsigned decoration,
                                   litehtml::font_metrics* metrics) override {
        // Clamped before the metrics are computed, so that they describe the size that is really
        // drawn: 200 becomes 96.
        size = std::clamp(size, 6, 96);
        std::string tags;
        // The letters are added in a fixed order, so equal looks give equal strings. draw_text
        // relies on this when it compares tags.
        if (weight >= 600) tags += 'b';
        if (style == litehtml::fontStyleItalic) tags += 'i';
        if (decoration & litehtml::font_decoration_underline) tags += 'u';
        if (decoration & litehtml::font_decoration_linethrough) tags += 's';
        faces_.push_back({size, tags});
        if (metrics) {
            // For size 22, the height is 31, the descent 9 and the ascent 22. The ascent is a
            // difference, so that both always add up to the height despite rounding.
            metrics->height = int(std::lround(float(size) * 1.4f));
            metrics->descent = int(std::lround(float(size) * 0.4f));
            metrics->ascent = metrics->height - metrics->descent;
            metrics->x_height = size / 2;
            // Spaces between decorated words must be drawn as well, or the underline would have
            // gaps.
            metrics->draw_spaces = decoration != 0;
        }
        // Taken after the new face was added, so the first font gets 1.
        return faces_.size();
    }
    void delete_font(litehtml::uint_ptr) override {}
    // The library needs whole numbers. The width of a space is rounded, so each word's width makes up for that error.
    // Otherwise, the words of a long line would drift apart.
    int text_width(const char* text, litehtml::uint_ptr font) override {
        // If a space is 5.4 wide, the library counts 5, and a word of 40.3 gets the missing 0.4:
        // 40.7 becomes 41. Word and space then take 46, close to the real 45.7.
        auto const size = float(FaceOf(font).size), space = WidthOf(" ") * size;
        // Text that begins with a space or a non-ASCII byte isn't corrected. The casts matter,
        // because char may be signed and such bytes would then be negative.
        bool const isWord = static_cast<unsigned char>(*text) > ' ' && static_cast<unsigned char>(*text) < 0x80;
        return int(std::lround(WidthOf(text) * size + (isWord ? space - std::round(space) : 0)));
    }
    // The library draws word by word. Neighbouring words are joined, so that a line is one part of the page.
    void draw_text(litehtml::uint_ptr, const char* text, litehtml::uint_ptr font, litehtml::web_color color,
                   const litehtml::position& pos) override {
        auto const& [size, tags] = FaceOf(font);
        Page::Part line{ToRect(pos), ToColor(color), text, tags, size, "", link_};
        float const wide = WidthOf(line.text);
        // A part has one style and one link, so these must match, as must the top edge, before two
        // words can be joined.
        if (auto* last = lines_.empty() ? nullptr : &lines_.back(); last && last->rect.y == line.rect.y &&
                                                                    last->fontSize == size && last->tags == tags &&
                                                                    last->color == line.color && last->link == link_) {
            float const gap = line.rect.x - last->rect.x - last->rect.width;
            // At size 22, a gap above 2.64 counts as a space. A smaller one comes from rounding or
            // from a word split between elements, and is closed without a space.
            bool const isApart = gap > float(size) * 0.12f;
            float const joined = lastWidth_ + (isApart ? WidthOf(" ") : 0) + wide,
                        right = line.rect.x + line.rect.width;
            // Joins only if the joined text, drawn in one go, would end within 5 units of where
            // the library put the end. For example, a line at 10 with a joined width of 3 at size
            // 22 would end at 76: a real end of 78 is accepted, 82 starts a new part. Wide gaps,
            // as between table cells or in justified text, fail as well.
            if (gap > -2 && gap < float(size) * 0.5f && std::abs(last->rect.x + joined * float(size) - right) < 5) {
                if (isApart) last->text += ' ';
                last->text += line.text;
                // The rectangle follows the library's whole numbers, while lastWidth_ keeps the
                // unrounded sum, so the check above doesn't collect rounding errors.
                last->rect.width = right - last->rect.x;
                lastWidth_ = joined;
                return;
            }
        }
        lines_.push_back(std::move(line));
        lastWidth_ = wide;
    }
    // 12 points are 16 pixels. The division drops fractions, so 10 points give 13.
    int pt_to_px(int pt) const override { return pt * 4 / 3; }
    int get_default_font_size() const override { return 22; }
    const char* get_default_font_name() const override { return ""; }
    void transform_text(std::string&, litehtml::text_transform) override {}
    void draw_list_marker(litehtml::uint_ptr, const litehtml::list_marker& marker) override {
        if (marker.marker_type == litehtml::list_style_type_none) return;
        // Relies on the order of the library's values: disc, circle and square come before
        // armenian and are drawn as filled rectangles. Later types, such as roman numerals, are
        // shown as decimal numbers.
        if (marker.marker_type < litehtml::list_style_type_armenian)
            return Fill(ToRect(marker.pos), ToColor(marker.color));
        auto const text = std::to_string(marker.index) + ".";
        // A marker without a font has handle 0, for which FaceOf would throw.
        auto const size = marker.font ? FaceOf(marker.font).size : get_default_font_size();
        auto rect = ToRect(marker.pos);
        // The right edge of the marker's box stays fixed and the text grows to the left, so "9."
        // and "10." end at the same place. With a box from 10 to 30 and a text 24 wide, the text
        // starts at 6.
        float const right = rect.x + rect.width;
        rect.width = WidthOf(text) * float(size);
        rect.x = right - rect.width;
        lines_.push_back({.rect = rect, .color = ToColor(marker.color), .text = text, .fontSize = size});
    }

    // ---- pictures and surfaces

    void load_image(const char* address, const char*, bool) override { page_.pictures.push_back(Resolve(address)); }
    // Looks up the same resolved address that load_image reports in the page's pictures. If it is
    // unknown, `size` stays as the library passed it.
    void get_image_size(const char* address, const char*, litehtml::size& size) override {
        auto const known = source_.sizes.find(Resolve(address));
        if (known != source_.sizes.end()) size.width = int(known->second.x), size.height = int(known->second.y);
    }
    // The library also draws img elements through this call. A colour and a picture go to
    // different lists, so the colour comes before the picture in the page.
    void draw_background(litehtml::uint_ptr, const litehtml::background_paint& paint) override {
        auto const rect = ToRect(paint.clip_box);
        if (paint.color.alpha) Fill(rect, ToColor(paint.color));
        if (!paint.image.empty()) drawings_.push_back({.rect = rect, .picture = Resolve(paint.image), .link = link_});
    }
    void draw_borders(litehtml::uint_ptr, const litehtml::borders& edges, const litehtml::position& pos,
                      bool) override {
        auto const r = ToRect(pos);
        auto const edge = [&](const litehtml::border& b, Rect rect) {
            // None and hidden are the first two styles in the library's order. The others, dashed
            // or dotted too, are drawn as plain bars.
            if (b.width > 0 && b.style > litehtml::border_style_hidden) Fill(rect, ToColor(b.color));
        };
        edge(edges.top, {r.x, r.y, r.width, float(edges.top.width)});
        // Borders lie inside the box: with a height of 50 and a border of 2, the bottom bar starts
        // 48 below the top.
        edge(edges.bottom, {r.x, r.y + r.height - float(edges.bottom.width), r.width, float(edges.bottom.width)});
        edge(edges.left, {r.x, r.y, float(edges.left.width), r.height});
        edge(edges.right, {r.x + r.width - float(edges.right.width), r.y, float(edges.right.width), r.height});
    }

    // ---- other functions that the library calls

    std::shared_ptr<litehtml::element> create_element(const char* name, const litehtml::string_map&,
                                                      const std::shared_ptr<litehtml::document>& of) override {
        if (std::string_view(name) != "a") return nullptr;  // the library creates all other elements
        return std::make_shared<Link>(of, link_, surfaces_);
    }
    void get_client_rect(litehtml::position& client) const override { client = {0, 0, source_.width, source_.height}; }
    void get_media_features(litehtml::media_features& media) const override {
        // Media queries in the page's styles are tested against these values, so "max-width:600px"
        // applies when the source's width is 600 or less.
        media = {};
        media.type = litehtml::media_type_screen;
        media.width = media.device_width = source_.width;
        media.height = media.device_height = source_.height;
        media.color = 8;
        media.resolution = 96;
    }
    void get_language(std::string& language, std::string& culture) const override { language = culture = ""; }
    void set_caption(const char*) override {}
    void set_base_url(const char*) override {}
    void link(const std::shared_ptr<litehtml::document>&, const litehtml::element::ptr&) override {}
    void on_anchor_click(const char*, const litehtml::element::ptr&) override {}
    void set_cursor(const char*) override {}
    // The text stays as it was passed, so an external style sheet adds no rules.
    void import_css(std::string&, const std::string&, std::string&) override {}
    void set_clip(const litehtml::position&, const litehtml::border_radiuses&, bool, bool) override {}
    void del_clip() override {}
};

void SetLimits() {
    constexpr rlim_t seconds = 3, mostMemory = 1 << 30;
    // This counts processor time, which doesn't pass while the program waits, for example for its
    // input. The alarm below covers that case.
    rlimit const time{seconds, seconds};
    setrlimit(RLIMIT_CPU, &time);
    alarm(30);  // ends the program after 30 seconds of real time, for busy machines
    rlim_t pages = 0;
    std::ifstream("/proc/self/statm") >> pages;  // reserved before the page; with a sanitizer, terabytes
    // RLIMIT_AS limits the whole address space, so what is already mapped is added to the 1 GiB
    // for the page. If the file can't be read, pages stays 0 and the limit is 1 GiB alone. Beyond
    // the limit allocations fail, and as main catches no exception, a failed `new` ends the
    // program.
    rlimit const memory{pages * rlim_t(getpagesize()) + mostMemory, RLIM_INFINITY};
    setrlimit(RLIMIT_AS, &memory);
    std::signal(SIGSEGV, SIG_DFL);  // no report by a sanitizer, which may hang if the stack is full
    prctl(PR_SET_DUMPABLE, 0);      // no core dump for a page that exceeds a limit
}
}  // namespace
}  // namespace engine

// The limits come first, so that they also cover reading and decoding the input. Output begins
// after the whole page is laid out, so a page that is stopped during layout writes nothing.
int main() {
    using namespace engine;
    SetLimits();
    // Reads raw bytes up to the end of the input. Formatted reading would skip bytes that look
    // like white space, which are data in MessagePack.
    std::string const input(std::istreambuf_iterator<char>(std::cin), {});
    auto const source = Page::Source::From(Json::FromMessagePack(input));
    fonts::SetTextLanguage(source.language);
    std::cout << Layout(source).Make().ToJson().ToMessagePack();
}
