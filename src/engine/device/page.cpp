#include "page.h"

#include <litehtml/litehtml.h>
#include <litehtml/url.h>

// These need what stands above.
#include <litehtml/el_anchor.h>
#include <litehtml/el_td.h>

#include <algorithm>
#include <cctype>
#include <cmath>
#include <set>
#include <unordered_map>
#include <utility>

#include "engine/render/text_layout.h"

namespace engine {
namespace {
// What each element is, before any page says otherwise.
constexpr char Elements[] = R"(
html,body,div,p,h1,h2,h3,h4,h5,h6,ul,ol,dl,dt,dd,hr,pre,blockquote,center,address,article,aside,footer,header,main,nav,
section,figure,figcaption,form,fieldset,details,summary{display:block}
img{display:inline-block} head,style,script,title,link,meta,template,noscript,iframe,object,select,textarea,svg,canvas,audio,video{display:none}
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

// Elements that hold nothing: they have no end.
const std::set<std::string_view> Empty{"area",  "base", "br",   "col",   "embed",  "hr",    "img",
                                       "input", "link", "meta", "param", "source", "track", "wbr"};

// A rule is tried on every element, and one for elements within others on all that they lie in: a hundred of those would
// keep the game busy for long.
std::string ModestRules(std::string_view style) {
    constexpr std::size_t mostLetters = 2000;
    constexpr int mostWithin = 3;
    std::string kept;
    for (std::size_t at = 0; at < style.size() && kept.size() < mostLetters;) {
        auto const end = std::min(style.find('}', at), style.size() - 1) + 1;
        auto const rule = style.substr(at, end - at);
        at = end;
        auto const open = std::min(rule.rfind('{'), rule.size());
        auto const outer = open ? rule.rfind('{', open - 1) : rule.npos;  // of "@media … {"
        auto const from = outer == rule.npos ? 0 : outer + 1;
        int names = 0, most = 0;
        bool isName = false;
        for (char const letter : rule.substr(from, open - from)) {
            bool const isBetween = std::string_view(" \t\r\n\f>+~,").find(letter) != std::string_view::npos;
            if (letter == ',') names = 0;
            if (!isBetween && !isName) most = std::max(most, ++names);
            isName = !isBetween;
        }
        kept += most <= mostWithin ? rule : rule.substr(0, from);
    }
    return kept.size() <= mostLetters ? kept : "";
}

// Whoever nests thousands of elements would keep the game busy for long, and so would tables in tables, each of which
// doubles the work: text stays, deeper elements go.
std::string Flattened(std::string_view html) {
    std::string flat;
    flat.reserve(html.size());
    std::string styles;
    bool isStyle = false;
    for (std::size_t at = 0, depth = 0, tables = 0; at < html.size();) {
        auto const end = html[at] == '<' ? html.find('>', at) : std::min(html.find('<', at), html.size());
        auto const piece = html.substr(at, end == html.npos ? html.npos : end - at + (html[at] == '<'));
        at += piece.size();
        bool isKept = true;
        bool const wasStyle = isStyle;
        if (bool const isEnd = piece.starts_with("</");
            isEnd || (piece.size() > 1 && piece[0] == '<' && std::isalpha(static_cast<unsigned char>(piece[1])))) {
            std::string name;
            for (auto i = std::size_t(isEnd ? 2 : 1);
                 i < piece.size() && std::isalnum(static_cast<unsigned char>(piece[i])); ++i)
                name += char(std::tolower(static_cast<unsigned char>(piece[i])));
            if (!Empty.contains(name)) {
                if (isEnd) {
                    isKept = depth <= Page::MostDepth;
                    if (depth) --depth;
                } else {
                    isKept = ++depth <= Page::MostDepth;
                }
            }
            if (name == "style") isStyle = !isEnd;
            if (name == "table") {
                isKept = isKept && (isEnd ? tables : tables + 1) <= Page::MostTables;
                tables = isEnd ? tables - (tables > 0) : tables + 1;
            }
        }
        if (isStyle && wasStyle)
            styles += piece;
        else if (isKept && !isStyle && !wasStyle)
            flat += piece;
    }
    return "<style>" + ModestRules(styles) + "</style>" + flat;
}

Color ToColor(const litehtml::web_color& c) {
    return {float(c.red) / 255, float(c.green) / 255, float(c.blue) / 255, float(c.alpha) / 255};
}
Rect ToRect(const litehtml::position& p) { return {float(p.x), float(p.y), float(p.width), float(p.height)}; }
struct Face {
    int size;
    bool isBold, isItalic;
    unsigned decoration;
};
// One over millions of columns would take all memory: a hundred are more than anybody sees.
struct Cell final : litehtml::el_td {
    explicit Cell(const std::shared_ptr<litehtml::document>& of) : el_td(of) {}
    void set_attr(const char* name, const char* value) override {
        std::string_view const text(value ? value : "");
        bool const isSpan = std::string_view(name) == "colspan" || std::string_view(name) == "rowspan";
        el_td::set_attr(name, isSpan && text.starts_with('-') ? "1" : isSpan && text.size() > 2 ? "100" : value);
    }
};
// Its texts are drawn within it: each knows where it leads.
struct Link final : litehtml::el_anchor {
    Link(const std::shared_ptr<litehtml::document>& of, std::string& drawn) : el_anchor(of), drawn(drawn) {}
    void draw_children(litehtml::uint_ptr to, int x, int y, const litehtml::position* clip, litehtml::draw_flag flag,
                       int zindex) override {
        auto const* const where = get_attr("href");
        auto const outer = std::exchange(drawn, where ? where : "");
        el_anchor::draw_children(to, x, y, clip, flag, zindex);
        drawn = outer;
    }
    std::string& drawn;
};
}  // namespace

struct Page::Reader final : litehtml::document_container {
    Reader(Page& page, int width, int height, SizeOf sizeOf)
        : page(page), width(width), height(height), sizeOf(std::move(sizeOf)) {}
    Page& page;
    int width, height;
    SizeOf sizeOf;
    std::vector<Face> faces;
    litehtml::context context;
    litehtml::document::ptr document;
    std::string clicked, drawnLink;
    std::unordered_map<std::string, float> widths;  // of words, in units of the font's size
    float lastWidth = 0;                            // of the last line, in the same

    // Spaces at a text's end count here.
    float WidthOf(const std::string& text) {
        static constexpr std::string_view end = "|";
        auto const [known, isNew] = widths.try_emplace(text);
        if (isNew) known->second = MeasureText(Label::Plain(text) + std::string(end)) - MeasureText(end);
        return known->second;
    }

    const Face& FaceOf(litehtml::uint_ptr font) const { return faces.at(font - 1); }
    litehtml::uint_ptr create_font(const char*, int size, int weight, litehtml::font_style style, unsigned decoration,
                                   litehtml::font_metrics* metrics) override {
        size = std::clamp(size, 6, 96);
        faces.push_back({size, weight >= 600, style == litehtml::fontStyleItalic, decoration});
        if (metrics) {
            metrics->height = int(std::lround(float(size) * 1.4f));
            metrics->descent = int(std::lround(float(size) * 0.4f));
            metrics->ascent = metrics->height - metrics->descent;
            metrics->x_height = size / 2;
            metrics->draw_spaces = decoration != 0;
        }
        return faces.size();
    }
    void delete_font(litehtml::uint_ptr) override {}
    // All widths are whole. What a space loses by that, the word beside it makes up for: else long lines drift apart.
    int text_width(const char* text, litehtml::uint_ptr font) override {
        auto const size = float(FaceOf(font).size), space = WidthOf(" ") * size;
        bool const isWord = static_cast<unsigned char>(*text) > ' ' && static_cast<unsigned char>(*text) < 0x80;
        return int(std::lround(WidthOf(text) * size + (isWord ? space - std::round(space) : 0)));
    }
    // Words come one by one: those that follow each other make a line again.
    void draw_text(litehtml::uint_ptr, const char* text, litehtml::uint_ptr font, litehtml::web_color color,
                   const litehtml::position& pos) override {
        auto const& face = FaceOf(font);
        Line line{ToRect(pos),
                  text,
                  face.size,
                  face.isBold,
                  face.isItalic,
                  (face.decoration & litehtml::font_decoration_underline) != 0,
                  (face.decoration & litehtml::font_decoration_linethrough) != 0,
                  ToColor(color),
                  drawnLink};
        float const wide = WidthOf(line.text);
        if (auto* last = page.lines_.empty() ? nullptr : &page.lines_.back();
            last && last->rect.y == line.rect.y && last->fontSize == line.fontSize && last->isBold == line.isBold &&
            last->isItalic == line.isItalic && last->isUnderlined == line.isUnderlined &&
            last->isStruck == line.isStruck && last->color == line.color && last->link == line.link) {
            float const gap = line.rect.x - last->rect.x - last->rect.width, size = float(line.fontSize);
            bool const isApart = gap > size * 0.12f;
            float const joined = lastWidth + (isApart ? WidthOf(" ") : 0) + wide, right = line.rect.x + line.rect.width;
            if (gap > -2 && gap < size * 0.5f && std::abs(last->rect.x + joined * size - right) < 5) {
                if (isApart) last->text += ' ';
                last->text += line.text;
                last->rect.width = right - last->rect.x;
                lastWidth = joined;
                return;
            }
        }
        page.lines_.push_back(std::move(line));
        lastWidth = wide;
    }
    int pt_to_px(int pt) const override { return pt * 4 / 3; }
    int get_default_font_size() const override { return 22; }
    const char* get_default_font_name() const override { return ""; }
    void draw_list_marker(litehtml::uint_ptr, const litehtml::list_marker& marker) override {
        if (marker.marker_type == litehtml::list_style_type_none) return;
        if (marker.marker_type >= litehtml::list_style_type_armenian) {
            auto const text = std::to_string(marker.index) + ".";
            auto const size = marker.font ? FaceOf(marker.font).size : get_default_font_size();
            float const wide = WidthOf(text) * float(size);
            page.lines_.push_back(
                {{float(marker.pos.x + marker.pos.width) - wide, float(marker.pos.y), wide, float(marker.pos.height)},
                 text,
                 size,
                 false,
                 false,
                 false,
                 false,
                 ToColor(marker.color),
                 ""});
            return;
        }
        page.surfaces_.push_back({ToRect(marker.pos), ToColor(marker.color)});
    }
    void load_image(const char*, const char*, bool) override {}
    void get_image_size(const char* src, const char*, litehtml::size& size) override {
        auto const known = sizeOf ? sizeOf(page.Resolve(src ? src : "")) : Vec2(0);
        size.width = int(known.x), size.height = int(known.y);
    }
    void draw_background(litehtml::uint_ptr, const litehtml::background_paint& paint) override {
        if (paint.color.alpha) Fill(ToRect(paint.clip_box), ToColor(paint.color));
        if (!paint.image.empty()) page.drawings_.push_back({ToRect(paint.clip_box), page.Resolve(paint.image)});
    }
    void draw_borders(litehtml::uint_ptr, const litehtml::borders& edges, const litehtml::position& pos,
                      bool) override {
        auto const r = ToRect(pos);
        auto const edge = [&](const litehtml::border& b, Rect rect) {
            if (b.width > 0 && b.style > litehtml::border_style_hidden) Fill(rect, ToColor(b.color));
        };
        edge(edges.top, {r.x, r.y, r.width, float(edges.top.width)});
        edge(edges.bottom, {r.x, r.y + r.height - float(edges.bottom.width), r.width, float(edges.bottom.width)});
        edge(edges.left, {r.x, r.y, float(edges.left.width), r.height});
        edge(edges.right, {r.x + r.width - float(edges.right.width), r.y, float(edges.right.width), r.height});
    }
    void Fill(Rect rect, Color color) {
        if (rect.width > 0 && rect.height > 0) page.surfaces_.push_back({rect, color});
    }
    void set_caption(const char* caption) override { page.title_ = caption ? caption : ""; }
    void set_base_url(const char*) override {}
    void link(const std::shared_ptr<litehtml::document>&, const litehtml::element::ptr&) override {}
    void on_anchor_click(const char* url, const litehtml::element::ptr&) override { clicked = url ? url : ""; }
    void set_cursor(const char*) override {}
    void transform_text(std::string&, litehtml::text_transform) override {}
    void import_css(std::string&, const std::string&, std::string&) override {}
    void set_clip(const litehtml::position&, const litehtml::border_radiuses&, bool, bool) override {}
    void del_clip() override {}
    void get_client_rect(litehtml::position& client) const override { client = {0, 0, width, height}; }
    std::shared_ptr<litehtml::element> create_element(const char* name, const litehtml::string_map&,
                                                      const std::shared_ptr<litehtml::document>& of) override {
        std::string_view const tag(name);
        if (tag == "a") return std::make_shared<Link>(of, drawnLink);
        if (tag == "td" || tag == "th") return std::make_shared<Cell>(of);
        return {};
    }
    void get_media_features(litehtml::media_features& media) const override {
        media = {};
        media.type = litehtml::media_type_screen;
        media.width = media.device_width = width;
        media.height = media.device_height = height;
        media.color = 8;
        media.resolution = 96;
    }
    void get_language(std::string& language, std::string& culture) const override { language = culture = ""; }
};

Page::Page(std::string_view html, std::string url, int width, int height, std::string_view style, SizeOf sizeOf)
    : reader_(std::make_unique<Reader>(*this, width, height, std::move(sizeOf))), url_(std::move(url)) {
    auto& r = *reader_;
    r.context.load_master_stylesheet((Elements + std::string(style)).c_str());
    r.document = litehtml::document::createFromString(Flattened(html).c_str(), &r, &r.context);
    if (!r.document || !r.document->root()) return;
    r.document->render(width);
    litehtml::position const all(0, 0, r.document->width(), r.document->height());
    r.document->draw(0, 0, 0, &all);
}
Page::~Page() = default;

int Page::Height() const { return reader_->document ? reader_->document->height() : 0; }

std::string Page::LinkAt(Vec2 point) {
    auto& r = *reader_;
    if (!r.document || !r.document->root()) return {};
    int const x = int(point.x), y = int(point.y);
    litehtml::position::vector changed;
    r.clicked.clear();
    r.document->on_mouse_over(x, y, x, y, changed);
    r.document->on_lbutton_down(x, y, x, y, changed);
    r.document->on_lbutton_up(x, y, x, y, changed);
    r.document->on_mouse_leave(changed);
    return r.clicked;
}

std::string Page::Resolve(const std::string& url, std::string_view link) {
    return litehtml::resolve(litehtml::url(url), litehtml::url(std::string(link))).string();
}
}  // namespace engine
