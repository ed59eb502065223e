// Pages inside the program. There is no browser of our own: a page counts as loaded, and the system's browser can show
// it.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/component.h"

namespace engine {
class WebView : public Component {
public:
    using Told = std::function<void(const std::string&)>;
    struct Settings {
        Told message;  // from the page, as "command?key=value"
        bool transparent = false;
        std::string userAgent;
        Told error, httpError, loaded, started;
    };
    void Init(Settings settings) { settings_ = std::move(settings); }

    // In screen pixels from each edge.
    struct Margins {
        int left = 0, top = 0, right = 0, bottom = 0;
        bool relative = false;
        bool operator==(const Margins&) const = default;
    };
    void SetMargins(const Margins& margins) { margins_ = margins; }
    const Margins& GetMargins() const { return margins_; }
    void SetVisibility(bool visible) { visible_ = visible; }
    bool IsVisible() const { return visible_; }

    void LoadURL(std::string_view url);  // http and https only; the outcome is told in the next frame
    const std::string& Url() const;      // "": nothing is loaded
    bool CanGoBack() const { return place_ > 0; }
    void GoBack();
    void Reload();
    void ClearHistory();
    void ClearCache() {}  // nothing is kept
    void EvaluateJS(std::string_view script) { scripts.emplace_back(script); }
    bool ShowInBrowser() const;  // the page, with the system's browser

    // What a page would say. Only heeded while one is loaded.
    void ReceiveMessage(const std::string& message) const;

    void AddFontFilePath(std::string name, std::string path) { fonts.emplace_back(std::move(name), std::move(path)); }
    void ClearFontFilePaths() { fonts.clear(); }

    std::vector<std::string> scripts;  // since the page was loaded
    std::vector<std::pair<std::string, std::string>> fonts;

private:
    void Tell(bool loaded);
    Settings settings_;
    Margins margins_;
    std::vector<std::string> history_;
    int place_ = -1;
    bool visible_ = false;
};
}  // namespace engine
