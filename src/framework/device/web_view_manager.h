// The web page that the game can show. There is only one at a time.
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

    // Position of the page on the screen, in units of the interface.
    struct Frame {
        float rootHeight = 640, height = 500, center = 0, safeAreaRate = 1;
    };
    // called when a page opens or the window changes its size; if unset, the margins stay
    std::function<Frame()> frame;
    void SetPlace(engine::GameObject* parent);  // the object below the page, such as a dialog; null: this object
    std::function<void(bool)> setBlocksTouches;

    void Awake() override;
    void OnDestroy() override;
    void LateUpdate() override;

    void OpenWeb(const std::string& url);
    void UnloadWebView();
    void SetStyle(std::string css) { style_ = std::move(css); }  // default CSS for pages
    // only gets messages from pages of the application server
    void SetCallback(Callback cb) { callback_ = std::move(cb); }
    // OnLeave: for a link to another server; if unset, the system's browser opens it
    Callback OnError, OnLoaded, OnLeave;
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
    void CacheClear();  // shows nothing
    void InitCustomFontFileInfo(const std::map<std::string, std::string>& fontFiles);
    void ClearFontFilePaths();
    static bool IsPageOfServer(std::string_view url);

    // Reads "command?key=value?key=value". Returns none if there are no parameters or a key is repeated.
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
