// An HTML page, laid out for a given width. Positions are in units of the page, from the top left, with y down. Scripts
// don't run.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class Page {
public:
    struct Line {  // a piece of text in one style
        Rect rect;
        std::string text;  // plain text without markup
        int fontSize = 0;
        bool isBold = false, isItalic = false, isUnderlined = false, isStruck = false;
        Color color;
        std::string link;  // target as written in the page; "": no link
    };
    struct Surface {  // a background or a border
        Rect rect;
        Color color;
    };
    struct Drawing {
        Rect rect;
        std::string url;
    };
    using SizeOf = std::function<Vec2(const std::string& url)>;  // returns the size of a picture; 0, 0: not loaded yet

    static constexpr int MostDepth = 200;  // limit for nested elements; deeper ones are removed
    static constexpr int MostTables = 8;   // the same limit for tables
    // style: default styles (CSS)
    Page(std::string_view html, std::string url, int width, int height, std::string_view style, SizeOf sizeOf);
    ~Page();

    const std::vector<Surface>& Surfaces() const { return surfaces_; }  // from back to front
    const std::vector<Drawing>& Drawings() const { return drawings_; }
    const std::vector<Line>& Lines() const { return lines_; }
    int Height() const;
    const std::string& Title() const { return title_; }
    std::string LinkAt(Vec2 point);  // as written in the page; "": no link
    std::string Resolve(std::string_view link) const { return Resolve(url_, link); }
    static std::string Resolve(const std::string& url, std::string_view link);  // returns the full address

private:
    struct Reader;
    std::unique_ptr<Reader> reader_;
    std::vector<Surface> surfaces_;
    std::vector<Drawing> drawings_;
    std::vector<Line> lines_;
    std::string url_, title_;
};
}  // namespace engine
