// The one page of the web that the game can show in a frame of its own.
#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>

#include "engine/device/web_view.h"

namespace quivel {
class WebViewManager : public engine::Component {
public:
    using Callback = std::function<void(const std::string&)>;
    static inline engine::Ref<WebViewManager> instance;
    static bool HasInstance() { return bool(instance); }

    // Where the page lies on the screen: in units of the interface, with its own height and vertical middle.
    struct Frame {
        float rootHeight = 640, height = 500, center = 0, safeAreaRate = 1;
    };
    std::function<Frame()> frame;  // asked whenever a page is opened or the window resized; none: the margins stay
    void SetPlace(engine::GameObject* parent);  // what the page lies on, such as a dialog; none: this object
    std::function<void(bool)> setBlocksTouches;

    void Awake() override;
    void OnDestroy() override;
    void LateUpdate() override;

    void OpenWeb(const std::string& url);
    void UnloadWebView();
    void SetStyle(std::string css) { style_ = std::move(css); }   // of pages that don't say it themselves
    void SetCallback(Callback cb) { callback_ = std::move(cb); }  // heard only from pages of the application server
    Callback OnError, OnLoaded, OnLeave;  // leave: a link to another server; none: the system's browser
    void LoadWeb(const std::string& url) { View().LoadURL(url); }
    void SetVisible(bool visible);
    bool Visible() const { return visible_; }
    void SetMargins(int left, int top, int right, int bottom);
    void SetMargins(const Frame&);
    void EvaluateJS(const std::string& js) { View().EvaluateJS(js); }
    void Reload() { View().Reload(); }
    void ClearCaches() { View().ClearCache(); }
    void ClearHistory() { View().ClearHistory(); }
    bool CanGoBack() { return View().CanGoBack(); }
    void GoBack() { View().GoBack(); }
    void CacheClear();  // nothing is shown any more
    void InitCustomFontFileInfo(const std::map<std::string, std::string>& fontFiles);
    void ClearFontFilePaths();
    static bool IsPageOfServer(std::string_view url);

    // "command?key=value?key=value". None for a message without parameters, or with one that comes twice.
    using Parameters = std::map<std::string, std::string>;
    static std::optional<Parameters> ReadMessage(const std::string& message, std::string& command);

private:
    engine::WebView& View();
    static void Obey(const std::string& message);
    engine::Ref<engine::WebView> view_;
    engine::Ref<engine::GameObject> place_;
    Callback callback_;
    std::string style_;
    engine::Vec2 screen_{0};
    bool visible_ = false;
};
}  // namespace quivel
