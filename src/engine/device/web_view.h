// Pages of the web inside the program: texts, tables, pictures and links, drawn with its own fonts. Their scripts don't
// run. What a page has to say stands in its links: "command?key=value".
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/component.h"
#include "page.h"

namespace engine {
class HttpCall;
class Texture;

class WebView : public Component {
public:
    using Told = std::function<void(const std::string&)>;
    struct Settings {
        Told message;  // from the page
        bool transparent = false;
        std::string userAgent;
        Told error, httpError, loaded, started;
        Told leave;         // a link to another server: none: the system's browser
        std::string style;  // what pages look like that don't say it themselves (CSS)
    };
    void Init(Settings settings) { settings_ = std::move(settings); }

    // In screen pixels from each edge.
    struct Margins {
        int left = 0, top = 0, right = 0, bottom = 0;
        bool relative = false;
        bool operator==(const Margins&) const = default;
    };
    void SetMargins(const Margins&);
    void SetVisibility(bool visible);
    bool IsVisible() const { return visible_; }

    void LoadURL(std::string_view url);  // http and https only; the outcome is told later
    const std::string& Url() const;      // "": nothing is loaded
    bool CanGoBack() const { return place_ > 0; }
    void GoBack();
    void Reload();
    void Clear();  // nothing is shown any more
    void ClearHistory();
    void ClearCache() {}  // nothing is kept
    void EvaluateJS(std::string_view script) { scripts.emplace_back(script); }
    bool ShowInBrowser() const;  // the page, with the system's browser
    void Follow(const std::string& link);

    // What a page says. Only heeded while one is loaded.
    void ReceiveMessage(const std::string& message) const;

    void AddFontFilePath(std::string name, std::string path) { fonts.emplace_back(std::move(name), std::move(path)); }
    void ClearFontFilePaths() { fonts.clear(); }

    std::vector<std::string> scripts;  // since the page was loaded
    std::vector<std::pair<std::string, std::string>> fonts;

    void OnDestroy() override;

private:
    void Open();
    void Take(const std::string& url, const struct HttpAnswer&);
    void LoadPictures();
    void Show();
    void ShowParts();
    GameObject& AddLine(const Page::Line&, int depth);
    template <class T>
    T& AddPart(std::string_view name, const Rect&, int depth);
    void OnTouched();
    Settings settings_;
    Margins margins_;
    std::vector<std::string> history_;
    std::string html_;
    std::shared_ptr<Page> page_;
    std::map<std::string, std::shared_ptr<Texture>> pictures_;  // none: it is on its way, or can't be had
    std::shared_ptr<HttpCall> call_;
    Ref<GameObject> shown_;
    std::vector<Ref<GameObject>> parts_;  // of the page, in its order; none: not near to what is seen
    int place_ = -1, asked_ = 0;
    bool visible_ = false;
};
}  // namespace engine
