#include "web_view.h"

#include <algorithm>

#include "device.h"
#include "engine/assets/png.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/input/picking.h"
#include "engine/net/http.h"
#include "engine/ui/scroll_view.h"
#include "page.h"

namespace engine {
namespace {
constexpr std::int64_t MostBytes = 2 << 20;
constexpr std::size_t MostParts = 4000, MostPictures = 60;  // MostParts: shown at the same time

// Some addresses have their page after "#/". The server must get it, because no script runs that would read it.
std::string WhatToAskFor(std::string url) {
    if (auto const route = url.find("#/"); route != url.npos) return url.erase(route, 1);
    return url.substr(0, url.find('#'));
}
std::string_view ServerOf(std::string_view url) {
    auto const host = url.find("://");
    return host == url.npos ? std::string_view() : url.substr(0, url.find('/', host + 3));
}
}  // namespace

void WebView::LoadURL(std::string_view url) {
    if (!IsWebAddress(url)) {
        LogWarning("not loaded, no web address: " + std::string(url.substr(0, 100)));
        World::Get().Post([self = Ref<WebView>(this)] {
            if (self && self->settings_.error) self->settings_.error("no web address");
        });
        return;
    }
    history_.resize(std::size_t(place_ + 1));
    history_.emplace_back(url);
    ++place_;
    Open();
}

const std::string& WebView::Url() const {
    static const std::string none;
    return place_ < 0 ? none : history_[std::size_t(place_)];
}

void WebView::Open() {
    scripts.clear();
    if (call_) call_->Cancel();
    if (settings_.started) settings_.started(Url());
    HttpRequest request;
    request.url = WhatToAskFor(Url());
    request.mostBytes = MostBytes;
    request.timeout = 20;
    if (!settings_.userAgent.empty()) request.headers.emplace_back("User-Agent", settings_.userAgent);
    call_ = SendHttp(std::move(request),
                     [self = Ref<WebView>(this), url = Url(), number = ++asked_](const HttpAnswer& answer) {
                         if (self && self->asked_ == number) self->Take(url, answer);
                     });
}
void WebView::Take(const std::string& url, const HttpAnswer& answer) {
    call_ = nullptr;
    if (!answer) {
        LogWarning("no page: " + answer.errorText);
        auto const& told =
            answer.error == HttpError::Status && settings_.httpError ? settings_.httpError : settings_.error;
        if (told) told(answer.errorText);
        return;
    }
    html_ = answer.body;
    pictures_.clear();
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    Show();
    LoadPictures();
    if (settings_.loaded) settings_.loaded(url);
}

// Loads pictures only from the page's own server, so that other servers don't learn who reads it.
void WebView::LoadPictures() {
    if (!page_) return;
    for (auto const& drawing : page_->Drawings()) {
        auto const& url = drawing.url;
        if (pictures_.size() >= MostPictures || !IsWebAddress(url) || ServerOf(url) != ServerOf(Url())) continue;
        if (!pictures_.try_emplace(url).second) continue;
        HttpRequest request;
        request.url = url;
        request.mostBytes = MostBytes;
        request.timeout = 20;
        SendHttp(std::move(request), [self = Ref<WebView>(this), url, of = Url()](const HttpAnswer& answer) {
            if (!self || self->Url() != of || !answer) return;
            try {
                auto image = ReadPng(answer.body);
                self->pictures_[url] =
                    std::make_shared<Texture>(url, image.width, image.height, std::move(image.pixels));
                self->Show();
            } catch (const std::exception& e) {
                LogWarning("a page's picture can't be read: " + std::string(e.what()));
            }
        });
    }
}

// ---- on the screen

void WebView::SetMargins(const Margins& margins) {
    if (margins == margins_) return;
    margins_ = margins;
    if (page_) Show();
}
void WebView::SetVisibility(bool visible) {
    visible_ = visible;
    if (shown_) shown_->SetActive(visible);
}

static std::string Styled(const Page::Line& line) {
    auto text = Label::Plain(line.text);
    for (auto const& [is, tag] :
         {std::pair{line.isBold, 'b'}, {line.isItalic, 'i'}, {line.isUnderlined, 'u'}, {line.isStruck, 's'}})
        if (is) text = std::string("[") + tag + "]" + text + "[/" + tag + "]";
    return text;
}

void WebView::Show() {
    auto& o = gameObject();
    Vec2 const screen = ScreenSize();
    Vec2 const low = ScreenToLocal(o, {margins_.left, margins_.bottom}),
               high = ScreenToLocal(o, {screen.x - float(margins_.right), screen.y - float(margins_.top)});
    int const width = int(high.x - low.x), height = int(high.y - low.y);
    // A picture has arrived, or the view's size has changed. Keep the scroll position.
    Vec2 const passed = shown_ ? shown_->GetComponent<Panel>()->clipOffset : Vec2(0);
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    if (width <= 0 || height <= 0) return;  // no screen, or no space on it

    page_ = std::make_shared<Page>(
        html_, WhatToAskFor(Url()), width, height, settings_.style, [this](const std::string& url) {
            auto const found = pictures_.find(url);
            return found == pictures_.end() || !found->second ? Vec2(0)
                                                              : Vec2(found->second->width, found->second->height);
        });
    auto& root = GameObject::Create("Page", &o);
    root.layer = o.layer;
    root.SetLocalPosition({low.x, high.y, 0});
    auto& panel = root.AddComponent<Panel>();
    if (auto const* above = o.GetComponentInParent<Panel>())
        panel.depth = above->depth + 2, panel.sortingOrder = above->sortingOrder;
    panel.clipping = Panel::Clipping::SoftClip;
    panel.clipCenter = Vec2(width, -height) * 0.5f;
    panel.clipSize = {width, height};
    auto& view = root.AddComponent<ScrollView>();
    view.movement = ScrollView::Movement::Vertical;
    view.disableDragIfFits = true;

    shown_ = &root;
    parts_.assign(page_->Surfaces().size() + page_->Drawings().size() + page_->Lines().size(), {});
    auto& touched = AddPart<Widget>("Touched", {0, 0, float(width), float(std::max(page_->Height(), height))}, 0);
    touched.gameObject().AddComponent<BoxCollider>();
    touched.gameObject().AddComponent<DragScrollView>().scrollView = &view;
    EventListener::Get(touched.gameObject()).onClick.Add([self = Ref<WebView>(this)](GameObject&) {
        if (self) self->OnTouched();
    });
    view.MoveRelative(-passed);
    view.RestrictWithinBounds(true);
    ShowParts();
    view.onMoved.Add([self = Ref<WebView>(this)] {
        if (self) self->ShowParts();
    });
    root.SetActive(visible_);
}

template <class T>
T& WebView::AddPart(std::string_view name, const Rect& rect, int depth) {
    auto& part = GameObject::Create(name, shown_.Get());
    part.layer = shown_->layer;
    part.SetLocalPosition({rect.x, -rect.y, 0});
    auto& widget = part.AddComponent<T>();
    widget.pivot = Pivot::TopLeft;
    widget.SetSize(std::max(1, int(rect.width)), std::max(1, int(rect.height)));
    widget.depth = depth;
    return widget;
}

// Long pages have thousands of lines. Only the visible ones exist, and those up to one view height above and below.
void WebView::ShowParts() {
    auto const seen = shown_->GetComponent<ScrollView>()->ViewRect();
    auto const isNear = [&, top = -seen.y - 2 * seen.height, bottom = -seen.y + seen.height](const Rect& rect) {
        return rect.y + rect.height >= top && rect.y <= bottom;
    };
    std::size_t place = 0, count = 0;
    auto const show = [&](auto const& all, auto make) {
        for (auto const& each : all) {
            auto& part = parts_[place++];
            bool const isShown = isNear(each.rect) && ++count <= MostParts;
            if (isShown && !part) part = make(each, int(place));
            if (!isShown && part) part->Destroy(), part = nullptr;
        }
    };
    show(page_->Surfaces(), [&](const Page::Surface& surface, int depth) {
        auto& picture = AddPart<Picture>("Surface", surface.rect, depth);
        picture.MakePlain();
        picture.color = surface.color;
        return &picture.gameObject();
    });
    show(page_->Drawings(), [&](const Page::Drawing& drawing, int depth) -> GameObject* {
        auto const found = pictures_.find(drawing.url);
        if (found == pictures_.end() || !found->second) return nullptr;
        auto& picture = AddPart<Picture>("Drawing", drawing.rect, depth);
        picture.mainTexture = found->second.get();
        return &picture.gameObject();
    });
    show(page_->Lines(), [&](const Page::Line& line, int depth) { return &AddLine(line, depth); });
}

GameObject& WebView::AddLine(const Page::Line& line, int depth) {
    auto& label = AddPart<Label>("Line", line.rect, depth);
    auto& o = label.gameObject();
    o.SetLocalPosition({line.rect.x, -line.rect.y - (line.rect.height - float(line.fontSize)) / 2, 0});
    label.text = Styled(line);
    label.fontSize = line.fontSize;
    label.color = line.color;
    label.alignment = Label::Alignment::Left;
    label.overflow = Label::Overflow::ResizeFreely;
    label.m_bQuivelRuby = label.m_bQuivelDot = false;
    if (line.link.empty()) return o;
    o.name = line.text;
    o.AddComponent<BoxCollider>();
    o.AddComponent<DragScrollView>().scrollView = shown_->GetComponent<ScrollView>();
    EventListener::Get(o).onClick.Add([self = Ref<WebView>(this), link = line.link](GameObject&) {
        if (self) self->Follow(link);
    });
    return o;
}

void WebView::OnTouched() {
    if (!page_ || !shown_) return;
    Vec2 const point = ScreenToLocal(*shown_, Input::Get().position);
    if (auto const link = page_->LinkAt({point.x, -point.y}); !link.empty()) Follow(link);
}

// A link such as "word:…" is a message, unless it is a web address.
void WebView::Follow(const std::string& link) {
    bool const isMessage = !IsWebAddress(link) && link.find(':') < link.find_first_of("/?#");
    auto const url = isMessage ? link : Page::Resolve(WhatToAskFor(Url()), link);
    if (!IsWebAddress(url)) return ReceiveMessage(link);
    if (ServerOf(url) == ServerOf(Url())) return LoadURL(url);
    if (settings_.leave)
        settings_.leave(url);
    else
        Device::Get().OpenAddress(url);
}

// ---- history

void WebView::GoBack() {
    if (!CanGoBack()) return;
    --place_;
    Open();
}
void WebView::Reload() {
    if (place_ >= 0) Open();
}
void WebView::ClearHistory() {
    if (place_ < 0) return;
    history_ = {Url()};
    place_ = 0;
}
void WebView::Clear() {
    if (call_) call_->Cancel();
    ++asked_;
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    page_ = nullptr, call_ = nullptr;
    pictures_.clear(), history_.clear(), html_.clear();
    place_ = -1;
}
void WebView::OnDestroy() {
    if (call_) call_->Cancel();
}
bool WebView::ShowInBrowser() const { return place_ >= 0 && Device::Get().OpenAddress(Url()); }

void WebView::ReceiveMessage(const std::string& message) const {
    if (place_ >= 0 && settings_.message) settings_.message(message);
}
}  // namespace engine
