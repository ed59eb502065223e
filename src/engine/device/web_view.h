// Shows web pages inside the program: texts, tables, pictures and links, in the program's fonts. Scripts don't run. A
// page sends messages by links such as "word:text".
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/component.h"
#include "page.h"

namespace engine {
class HttpCall;
class Texture;
class Widget;

class WebView : public Component {
public:
    using Told = std::function<void(const std::string&)>;
    struct Settings {
        Told message;              // a message from the page
        bool transparent = false;  // has no effect
        std::string userAgent;
        Told error, httpError, loaded, started;
        Told leave;         // a link to another server; if unset, the system's browser opens it
        std::string style;  // default styles for pages (CSS)
    };
    void Init(Settings settings) { settings_ = std::move(settings); }

    // In screen pixels, from each edge.
    struct Margins {
        int left = 0, top = 0, right = 0, bottom = 0;
        bool relative = false;
        bool operator==(const Margins&) const = default;
    };
    void SetMargins(const Margins&);
    void SetVisibility(bool visible);
    bool IsVisible() const { return visible_; }

    void LoadURL(std::string_view url);  // only http and https; the result arrives later
    const std::string& Url() const;      // "": nothing is loaded
    bool CanGoBack() const { return place_ > 0; }
    void GoBack();
    void Reload();
    void Clear();  // shows nothing
    void ClearHistory();
    void ClearCache() {}  // there is no cache
    void EvaluateJS(std::string_view script) { scripts.emplace_back(script); }
    bool ShowInBrowser() const;            // opens the page in the system's browser
    void Follow(const std::string& link);  // a web address, or a message from the page

    // Handles a message from the page. Ignored if no page is loaded.
    void ReceiveMessage(const std::string& message) const;

    void AddFontFilePath(std::string name, std::string path) { fonts.emplace_back(std::move(name), std::move(path)); }
    void ClearFontFilePaths() { fonts.clear(); }

    // Only stored: what EvaluateJS got since the page was loaded, and font files that code wanted to add.
    std::vector<std::string> scripts;
    std::vector<std::pair<std::string, std::string>> fonts;

    void OnDestroy() override;

private:
    void Open();
    void Take(const std::string& url, const struct HttpAnswer&);
    void LayOut();
    void Take(std::optional<Page>, int number);
    void LoadPictures();
    void Show();
    void ShowParts();
    GameObject* Make(const Page::Part&, int depth);
    Widget& MakeText(const Page::Part&, int depth);
    Widget* MakePicture(const Page::Part&, int depth);  // null: not loaded yet
    template <class T>
    T& AddPart(std::string_view name, const Rect&, int depth);
    void MakeTouchable(Widget&, const std::string& link);  // for scrolling, and for the link unless it is ""
    Rect Area() const;                                     // of the page on the screen, in this object's coordinates

    Settings settings_;
    Margins margins_;
    std::vector<std::string> history_;
    std::string html_;
    std::optional<Page> page_;
    std::map<std::string, std::shared_ptr<Texture>> pictures_;  // null: still loading, or failed
    std::shared_ptr<HttpCall> call_;
    Ref<GameObject> shown_;
    std::vector<Ref<GameObject>> parts_;  // in the order of the page; null: too far from the visible area
    int place_ = -1, asked_ = 0;
    bool visible_ = false, isLayingOut_ = false, isOutdated_ = false;  // isOutdated_: the layout must be repeated
};
}  // namespace engine
