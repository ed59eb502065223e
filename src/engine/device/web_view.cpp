#include "web_view.h"

#include "device.h"
#include "engine/core/log.h"
#include "engine/core/world.h"

namespace engine {
void WebView::LoadURL(std::string_view url) {
    if (!IsWebAddress(url)) {
        LogWarning("not loaded, no web address: " + std::string(url.substr(0, 100)));
        return Tell(false);
    }
    history_.resize(std::size_t(place_ + 1));
    history_.emplace_back(url);
    ++place_;
    Tell(true);
}

const std::string& WebView::Url() const {
    static const std::string none;
    return place_ < 0 ? none : history_[std::size_t(place_)];
}

void WebView::Tell(bool loaded) {
    scripts.clear();
    World::Get().Post([self = Ref<WebView>(this), url = Url(), loaded] {
        if (!self) return;
        auto const& settings = self->settings_;
        if (loaded && settings.started) settings.started(url);
        if (auto const& told = loaded ? settings.loaded : settings.error) told(loaded ? url : "no web address");
    });
}

void WebView::GoBack() {
    if (!CanGoBack()) return;
    --place_;
    Tell(true);
}
void WebView::Reload() {
    if (place_ >= 0) Tell(true);
}
void WebView::ClearHistory() {
    if (place_ < 0) return;
    history_ = {Url()};
    place_ = 0;
}
bool WebView::ShowInBrowser() const { return place_ >= 0 && Device::Get().OpenAddress(Url()); }

void WebView::ReceiveMessage(const std::string& message) const {
    if (place_ >= 0 && settings_.message) settings_.message(message);
}
}  // namespace engine
