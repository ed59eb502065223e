// A page of HTML, laid out for a width: what stands where, in its own units from the top left, y down. Its scripts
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
    struct Line {  // of one look
        Rect rect;
        std::string text;  // as it is to be shown: no markup
        int fontSize = 0;
        bool isBold = false, isItalic = false, isUnderlined = false, isStruck = false;
        Color color;
        std::string link;  // where it leads, as the page names it; "": nowhere
    };
    struct Surface {  // a background or an edge
        Rect rect;
        Color color;
    };
    struct Drawing {
        Rect rect;
        std::string url;
    };
    using SizeOf = std::function<Vec2(const std::string& url)>;  // of a picture; 0, 0: not there yet

    // style: what the page looks like where it says nothing itself (CSS).
    static constexpr int MostDepth = 200;  // of elements within each other: what lies deeper is dropped
    static constexpr int MostTables = 8;   // of them
    Page(std::string_view html, std::string url, int width, int height, std::string_view style, SizeOf sizeOf);
    ~Page();

    const std::vector<Surface>& Surfaces() const { return surfaces_; }  // from the back to the front
    const std::vector<Drawing>& Drawings() const { return drawings_; }
    const std::vector<Line>& Lines() const { return lines_; }
    int Height() const;
    const std::string& Title() const { return title_; }
    std::string LinkAt(Vec2 point);  // as the page names it; "": there is none
    std::string Resolve(std::string_view link) const { return Resolve(url_, link); }
    static std::string Resolve(const std::string& url, std::string_view link);  // where a page's link leads

private:
    struct Reader;
    std::unique_ptr<Reader> reader_;
    std::vector<Surface> surfaces_;
    std::vector<Drawing> drawings_;
    std::vector<Line> lines_;
    std::string url_, title_;
};
}  // namespace engine
