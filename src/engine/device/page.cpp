#include "page.h"

#include <gumbo.h>
#include <litehtml/litehtml.h>
#include <litehtml/url.h>

// These headers need the ones above.
#include <litehtml/el_anchor.h>
#include <litehtml/el_body.h>
#include <litehtml/el_break.h>
#include <litehtml/el_div.h>
#include <litehtml/el_font.h>
#include <litehtml/el_image.h>
#include <litehtml/el_para.h>
#include <litehtml/el_script.h>
#include <litehtml/el_style.h>
#include <litehtml/el_table.h>
#include <litehtml/el_td.h>
#include <litehtml/el_title.h>
#include <litehtml/el_tr.h>
#include <strings.h>

#include <algorithm>
#include <cmath>
#include <ctime>
#include <memory_resource>
#include <set>
#include <stdexcept>
#include <unordered_map>
#include <utility>

#include "engine/core/log.h"
#include "engine/render/text_layout.h"

namespace engine {
namespace {
// The default styles of HTML elements.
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

// Elements without content and without an end tag.
const std::set<std::string_view> Empty{"area",  "base", "br",   "col",   "embed",  "hr",    "img",
                                       "input", "link", "meta", "param", "source", "track", "wbr"};

// Elements that are never shown, or whose text has a syntax of its own.
const std::set<std::string_view> Dropped{"iframe", "noembed", "noframes", "script", "svg", "template"};

bool IsNamed(std::string_view text, std::string_view name) {
    return text.size() >= name.size() && strncasecmp(text.data(), name.data(), name.size()) == 0;
}

std::size_t LongestSelector(std::string_view rule) {
    std::size_t longest = 0;
    for (std::size_t at = 0; at < rule.size();) {
        auto const end = std::min(rule.find(',', at), rule.size());
        longest = std::max(longest, end - at);
        at = end + 1;
    }
    return longest;
}

// The library handles nested selectors and blocks recursively, and removes comments one by one. A hostile style could
// make that endless. So this keeps only plain rules, some of them in "@media … {}". `letters`: how many more this page
// may use.
std::string ModestRules(std::string_view style, std::size_t& letters) {
    constexpr std::size_t longestSelector = 300;
    std::string plain, kept;
    for (std::size_t at = 0; at < style.size();) {
        auto const comment = std::min(style.find("/*", at), style.size());
        plain += style.substr(at, comment - at);
        at = std::min(style.find("*/", comment), style.size() - 2) + 2;
    }
    std::erase(plain, '<');  // otherwise the style might end here
    bool isInBlock = false;
    std::string_view rest = plain;
    auto const next = [&rest](std::string_view ends) {
        auto const piece = rest.substr(0, rest.find_first_of(ends));
        rest.remove_prefix(piece.size());
        return piece;
    };
    while (true) {
        rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n\f;"), rest.size()));
        if (rest.empty()) break;
        if (rest[0] == '}') {
            if (std::exchange(isInBlock, false)) kept += '}';
            rest.remove_prefix(1);
            continue;
        }
        bool const isCommand = rest[0] == '@';
        auto const head = next(isCommand ? "{};" : "{}");
        if (!rest.starts_with('{')) continue;
        rest.remove_prefix(1);
        if (isCommand && !isInBlock && IsNamed(head, "@media") && head.size() <= longestSelector) {
            isInBlock = true;
            (kept += head) += '{';
            continue;
        }
        auto const body = next("{}");
        if (rest.starts_with('{')) {  // it contains blocks, so skip all of them
            for (int depth = 1; depth > 0 && !rest.empty(); rest.remove_prefix(1))
                depth += rest[0] == '{' ? 1 : rest[0] == '}' ? -1 : 0;
            continue;
        }
        rest.remove_prefix(std::min<std::size_t>(1, rest.size()));
        if (head.size() + body.size() > letters) break;
        letters -= head.size() + body.size();
        if (!isCommand && !head.empty() && LongestSelector(head) <= longestSelector)
            ((((kept += head) += '{') += body) += '}');
    }
    return isInBlock ? kept + '}' : kept;
}

// The memory that the parser uses for a page. It is freed as a whole, because the parser would free a tree recursively.
// Throws if a page needs too much memory or time.
class Memory {
public:
    static void* Take(void* self, std::size_t size) {
        auto& memory = *static_cast<Memory*>(self);
        bool const isLate = ++memory.count_ % 256 == 0 && std::clock() > memory.end_;
        if (size > memory.left_ || isLate) throw std::length_error("it is too much to be read");
        memory.left_ -= size;
        return memory.all_.allocate(size);
    }
    static void Keep(void*, void*) {}

private:
    std::pmr::monotonic_buffer_resource all_;
    std::size_t left_ = 500'000'000, count_ = 0;
    std::clock_t end_ = std::clock() + CLOCKS_PER_SEC;
};

void AppendPlain(std::string& to, std::string_view text) {
    for (char const c : text) {
        if (c == '&')
            to += "&amp;";
        else if (c == '<')
            to += "&lt;";
        else if (c == '"')
            to += "&quot;";
        else
            to += c;
    }
}

std::string_view NameOf(const GumboElement& element) {
    if (element.tag != GUMBO_TAG_UNKNOWN) return gumbo_normalized_tagname(element.tag);
    auto name = element.original_tag;
    gumbo_tag_from_original_text(&name);
    return {name.data, name.length};
}

// Writes the parsed page again, within limits. Otherwise thousands of nested elements, nested tables (each doubles the
// work) or hundreds of thousands of elements would block the game or crash it. Text stays, elements above the limits
// are removed.
std::string Flattened(std::string_view html) {
    constexpr std::size_t mostEffort = 1'000'000;  // about one second
    constexpr unsigned mostAttributes = 50;
    Memory memory;
    auto options = kGumboDefaultOptions;
    options.allocator = Memory::Take, options.deallocator = Memory::Keep, options.userdata = &memory;
    options.max_errors = 0;
    auto const& read = *gumbo_parse_with_options(&options, html.data(), html.size());

    struct Place {
        const GumboElement& element;
        std::string_view name;
        bool isKept;
        unsigned next = 0;  // index of the next child
    };
    std::vector<Place> places;
    std::size_t tables = 0, effort = 0, styleLetters = 100'000;
    std::string flat;
    if (read.document->v.document.doc_type_quirks_mode == GUMBO_DOCTYPE_NO_QUIRKS) flat = "<!doctype html>";
    auto const begin = [&](const GumboElement& element) {
        auto const name = NameOf(element);
        if (Dropped.contains(name)) return;
        tables += name == "table";
        effort += 30 + places.size();
        bool const isKept = (places.empty() || places.back().isKept) && places.size() < Page::MostDepth &&
                            tables <= Page::MostTables && effort < mostEffort;
        places.push_back({element, name, isKept});
        if (!isKept) return;
        (flat += '<') += name;
        for (unsigned i = 0; i < std::min(element.attributes.length, mostAttributes); ++i) {
            auto const& attribute = *static_cast<const GumboAttribute*>(element.attributes.data[i]);
            ((flat += ' ') += attribute.name) += "=\"";
            AppendPlain(flat, attribute.value);
            flat += '"';
        }
        flat += '>';
    };
    for (begin(read.root->v.element); !places.empty();) {
        auto& place = places.back();
        if (place.next == place.element.children.length) {
            tables -= place.name == "table";
            if (place.isKept && !Empty.contains(place.name)) ((flat += "</") += place.name) += '>';
            places.pop_back();
            continue;
        }
        auto const& child = *static_cast<const GumboNode*>(place.element.children.data[place.next++]);
        if (child.type == GUMBO_NODE_ELEMENT)
            begin(child.v.element);
        else if (child.type == GUMBO_NODE_COMMENT || child.type == GUMBO_NODE_TEMPLATE)
            continue;
        else if (place.name != "style")
            AppendPlain(flat, child.v.text.text);
        else if (place.isKept)
            flat += ModestRules(child.v.text.text, styleLetters);
    }
    return flat;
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

// Limits how much work a page's style rules may cause. A step takes some 10 ns: trying a rule on an element costs one
// step, other work more. Without this, three sibling rules for paragraphs could block the game for hours. After the
// last step, the rest of the page is shown without rules.
struct Effort {
    static constexpr long Most = 50'000'000;
    const litehtml::css& own;  // the game's own rules cost nothing
    long left = Most;
};
template <class Kind>
struct Element final : Kind {
    template <class... More>
    Element(Effort& effort, const std::shared_ptr<litehtml::document>& of, More&... more)
        : Kind(of, more...), effort(effort) {}
    using Kind::select;
    int select(const litehtml::css_selector& rule, bool withState) override {
        return --effort.left > 0 ? Kind::select(rule, withState) : int(litehtml::select_no_match);
    }
    void apply_stylesheet(const litehtml::css& rules) override {
        if (&rules == &effort.own) effort.left = Effort::Most;
        if (effort.left > 0) Kind::apply_stylesheet(rules);
    }
    void add_style(const std::string& style, const std::string& url) override {
        effort.left -= 20 + 2 * long(style.size());
        Kind::add_style(style, url);
    }
    using Child = litehtml::element::ptr;
    Child find_adjacent_sibling(const Child& of, const litehtml::css_selector& rule, bool withState,
                                bool* isState) override {
        return LookThrough(), Kind::find_adjacent_sibling(of, rule, withState, isState);
    }
    Child find_sibling(const Child& of, const litehtml::css_selector& rule, bool withState, bool* isState) override {
        return LookThrough(), Kind::find_sibling(of, rule, withState, isState);
    }
    bool is_nth_child(const Child& child, int step, int from, bool ofKind) const override {
        return LookThrough(), Kind::is_nth_child(child, step, from, ofKind);
    }
    bool is_nth_last_child(const Child& child, int step, int from, bool ofKind) const override {
        return LookThrough(), Kind::is_nth_last_child(child, step, from, ofKind);
    }
    bool is_only_child(const Child& child, bool ofKind) const override {
        return LookThrough(), Kind::is_only_child(child, ofKind);
    }
    void LookThrough() const { effort.left -= long(this->get_children_count() / 4); }
    Effort& effort;
};
// Limits spans to 100 cells, because one over millions of columns would use up all memory.
struct Cell : litehtml::el_td {
    explicit Cell(const std::shared_ptr<litehtml::document>& of) : el_td(of) {}
    void set_attr(const char* name, const char* value) override {
        std::string_view const text(value ? value : "");
        bool const isSpan = std::string_view(name) == "colspan" || std::string_view(name) == "rowspan";
        el_td::set_attr(name, isSpan && text.starts_with('-') ? "1" : isSpan && text.size() > 2 ? "100" : value);
    }
};
// Stores its target while its texts are drawn, so that each line knows where it leads.
struct Link : litehtml::el_anchor {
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
    Effort effort{context.master_css()};
    litehtml::document::ptr document;
    std::string clicked, drawnLink;
    std::unordered_map<std::string, float> widths;  // widths of words, for a font size of 1
    float lastWidth = 0;                            // width of the last line, also for a font size of 1

    // Includes spaces at the end.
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
    // The library needs whole numbers. Words make up for what spaces lose by rounding, otherwise long lines would drift
    // apart.
    int text_width(const char* text, litehtml::uint_ptr font) override {
        auto const size = float(FaceOf(font).size), space = WidthOf(" ") * size;
        bool const isWord = static_cast<unsigned char>(*text) > ' ' && static_cast<unsigned char>(*text) < 0x80;
        return int(std::lround(WidthOf(text) * size + (isWord ? space - std::round(space) : 0)));
    }
    // The library draws each word separately. Neighbours are joined to lines.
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
        if (tag == "a") return std::make_shared<Element<Link>>(effort, of, drawnLink);
        if (tag == "td" || tag == "th") return std::make_shared<Element<Cell>>(effort, of);
        if (tag == "br") return std::make_shared<Element<litehtml::el_break>>(effort, of);
        if (tag == "p") return std::make_shared<Element<litehtml::el_para>>(effort, of);
        if (tag == "img") return std::make_shared<Element<litehtml::el_image>>(effort, of);
        if (tag == "table") return std::make_shared<Element<litehtml::el_table>>(effort, of);
        if (tag == "tr") return std::make_shared<Element<litehtml::el_tr>>(effort, of);
        if (tag == "div") return std::make_shared<Element<litehtml::el_div>>(effort, of);
        if (tag == "font") return std::make_shared<Element<litehtml::el_font>>(effort, of);
        if (tag == "body") return std::make_shared<Element<litehtml::el_body>>(effort, of);
        if (tag == "title") return std::make_shared<Element<litehtml::el_title>>(effort, of);
        if (tag == "style") return std::make_shared<Element<litehtml::el_style>>(effort, of);
        if (tag == "script") return std::make_shared<Element<litehtml::el_script>>(effort, of);
        return std::make_shared<Element<litehtml::html_tag>>(effort, of);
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
    std::string flat;
    try {
        flat = Flattened(html);
    } catch (const std::length_error& error) { LogWarning("a page can't be shown: " + std::string(error.what())); }
    r.document = litehtml::document::createFromString(flat.c_str(), &r, &r.context);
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
    r.effort.left = Effort::Most;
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
