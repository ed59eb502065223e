/*
 * Shows one web view above the game, loads pages into it and passes their events to handlers.
 * View() creates the view on first use, and Awake already causes this through SetMargins. The
 * view's callbacks look up the current handlers when an event arrives, so handlers can change
 * while a page is open. OpenWeb and UnloadWebView form a pair: the second hides the page, empties
 * it and drops the handlers.
 */
#include "framework/device/web_view_manager.h"

#include <algorithm>

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/render/camera.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"

namespace quivel {
using namespace engine;

bool WebViewManager::IsPageOfServer(std::string_view url) {
    return url.starts_with(CustomPreference::GetApplicationServerURL());
}

// Until a Frame is applied, the margins are fixed parts of the screen: 640 x 960 gives 21 left and
// right, 192 at the top and 68 at the bottom.
void WebViewManager::Awake() {
    instance = this;
    Vec2 const size = ScreenSize();
    int const width = int(size.x), height = int(size.y);
    SetMargins(width / 30, height / 5, width / 30, height / 14);
    callback_ = Obey;
    screen_ = size;
}
void WebViewManager::OnDestroy() {
    // A newer manager may have taken over `instance` in its Awake, so only the manager's own entry
    // is removed.
    if (instance == Ref<WebViewManager>(this)) instance = nullptr;
    if (view_) view_->ClearFontFilePaths();
}

WebView& WebViewManager::View() {
    if (view_) return *view_;
    // Without a place, or once that object is gone, the view goes below this object. style_ is
    // handed over only here, so SetStyle has to come before the view is created.
    view_ = GameObject::Create("WebView", place_ ? place_.Get() : &gameObject()).AddComponent<WebView>();
    view_->gameObject().layer = view_->gameObject().Parent()->layer;
    // The view can sit below another object, so its callbacks hold a Ref and test it before they
    // use the manager.
    Ref<WebViewManager> const self = this;
    view_->Init({.message =
                     [self](const std::string& message) {
                         if (!self || !self->callback_) return;
                         // The check uses the address at the moment the message arrives, since the
                         // player may have followed a link since OpenWeb.
                         if (!IsPageOfServer(self->View().Url()))
                             return LogWarning("a foreign page wants to steer the game");
                         // The handler may call UnloadWebView or SetCallback, which replace
                         // callback_. The copy keeps the running function alive until it returns.
                         auto const callback = self->callback_;
                         callback(message);
                     },
                 .transparent = true,
                 .userAgent = {},
                 .error =
                     [self](const std::string& text) {
                         if (self && self->OnError) self->OnError(text);
                     },
                 .httpError = {},
                 .loaded =
                     [self](const std::string& text) {
                         if (self && self->OnLoaded) self->OnLoaded(text);
                     },
                 .started = {},
                 .leave =
                     [self](const std::string& url) {
                         if (self && self->OnLeave)
                             self->OnLeave(url);
                         else
                             Device::Get().OpenAddress(url);
                     },
                 .style = style_});
    return *view_;
}

// Only forgets the old view. The next call of View() builds one below the new parent, without the
// old page or margins, so set the place before OpenWeb.
void WebViewManager::SetPlace(GameObject* parent) {
    place_ = parent;
    if (view_) view_->gameObject().Destroy();
    view_ = nullptr;
}

// The margins come before the page and the page before visibility, so it appears in its final
// place.
void WebViewManager::OpenWeb(const std::string& url) {
    if (setBlocksTouches) setBlocksTouches(true);
    if (frame) SetMargins(frame());
    LoadWeb(url);
    SetVisible(true);
}
// This also removes Obey, the handler from Awake. Messages are then ignored until SetCallback is
// called again, while `frame` and setBlocksTouches stay set.
void WebViewManager::UnloadWebView() {
    if (setBlocksTouches) setBlocksTouches(false);
    SetVisible(false);
    CacheClear();
    callback_ = OnLoaded = OnError = OnLeave = nullptr;
}
void WebViewManager::CacheClear() {
    if (view_) view_->Clear();
}

void WebViewManager::SetVisible(bool visible) {
    visible_ = visible;
    View().SetVisibility(visible);
}
void WebViewManager::SetMargins(int left, int top, int right, int bottom) {
    View().SetMargins({left, top, right, bottom, false});
}
// Converts interface units to pixels. With the default frame on a 960 x 640 screen, top and bottom
// are (1 - 500 / 640) * 320 = 70. A center of 50 moves the page up: 20 at the top, 120 at the
// bottom.
void WebViewManager::SetMargins(const Frame& f) {
    Vec2 const device = ScreenSize();
    auto const edge = [&](float center) { return int((1 - (2 * center + f.height) / f.rootHeight) * device.y * 0.5f); };
    // The side margin is a thirtieth of the safe length plus half of the unsafe rest. A length of
    // 960 with a rate of 0.75 gives 720 / 30 + 240 / 2 = 144.
    float const length = std::max(device.x, device.y), safe = length * f.safeAreaRate;
    int const side = int(safe) / 30 + int(length - safe) / 2;
    SetMargins(side, edge(f.center), side, edge(-f.center));
}

void WebViewManager::InitCustomFontFileInfo(const std::map<std::string, std::string>& fontFiles) {
    View().ClearFontFilePaths();
    for (auto& [name, path] : fontFiles) View().AddFontFilePath(name, path);
}
void WebViewManager::ClearFontFilePaths() { View().ClearFontFilePaths(); }

// After a change of the window's size, the page must keep its place.
void WebViewManager::LateUpdate() {
    // The exchange comes first in the condition, so screen_ is updated even while the page is
    // hidden. OpenWeb asks for the frame again anyway.
    if (std::exchange(screen_, ScreenSize()) != ScreenSize() && visible_ && frame) SetMargins(frame());
}

// ---- messages from pages

std::optional<WebViewManager::Parameters> WebViewManager::ReadMessage(const std::string& message,
                                                                      std::string& command) {
    // For "openWeb?url=abc" the command is "openWeb" and the parameters hold url = abc. The
    // command is set even if the result is none.
    std::vector<std::string_view> pieces;
    ForEachPiece(message, "?", [&](std::string_view piece) { pieces.push_back(piece); });
    command = pieces[0];
    if (pieces.size() < 2) return {};
    Parameters parameters;
    for (auto const piece : pieces) {
        auto const equals = piece.find('=');
        // A piece without '=' is skipped, which normally includes the command itself. "openWeb?x"
        // therefore returns an empty map, not none.
        if (equals == piece.npos) continue;
        auto const value = piece.substr(equals + 1);
        if (!parameters.try_emplace(std::string(piece.substr(0, equals)), value.substr(0, value.find('='))).second)
            return {};
    }
    return parameters;
}

// The default handler. It knows one command, which opens the address outside this view, and
// silently ignores anything else. The sender was already checked in View().
void WebViewManager::Obey(const std::string& message) {
    std::string command;
    auto const parameters = ReadMessage(message, command);
    if (!parameters || command != "openWeb") return;
    if (auto const url = parameters->find("url"); url != parameters->end()) Device::Get().OpenAddress(url->second);
}
}  // namespace quivel
