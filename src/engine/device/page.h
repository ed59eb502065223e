// A web page, laid out for a width: where its texts, pictures and links are. Scripts don't run.
// A program of its own, page_layout (src/engine/page_layout), does the work, with limits on time and memory. So no page
// can freeze or crash the game.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class Json;

struct Page {
    struct Part {   // a text, a picture, or a surface of one colour
        Rect rect;  // from the page's top left corner, y down
        Color color;
        std::string text;  // words of one line; "": no text
        std::string tags;  // of the text, one letter each: b, i, u, s
        int fontSize = 0;
        std::string picture;  // its address; "": no picture
        std::string link;     // a web address, or a message to the game; "": none
    };
    std::vector<Part> parts;            // from the back to the front
    std::vector<std::string> pictures;  // addresses of all pictures, also of those that aren't visible yet
    int height = 0;

    struct Source {
        std::string html, url;
        std::string style;     // default styles (CSS)
        std::string language;  // of the game's texts, as in fonts.h
        int width = 0, height = 0;
        std::map<std::string, Vec2> sizes;  // of the pictures that are already loaded, by address
        Json ToJson() const;
        static Source From(const Json&);
    };
    // Returns none if the page can't be laid out. That can take some seconds, so call this on another thread.
    static std::optional<Page> LayOut(const Source&);
    Json ToJson() const;
    static Page From(const Json&);
};
}  // namespace engine
