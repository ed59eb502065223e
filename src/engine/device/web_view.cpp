/*
 * Shows web pages inside the game by turning a laid-out page into widgets. An address goes from
 * LoadURL through Open to SendHttp; the HTML then goes through LayOut to Page::LayOut in the
 * background, and the finished page through Take to Show and LoadPictures. A picture that arrives
 * starts another layout, now with its size known. The counter asked_ tells current results from
 * old ones. Callbacks hold a Ref and check it, since the view may be gone when they run.
 */
#include "web_view.h"

#include <algorithm>
#include <cmath>

#include "device.h"
#include "engine/assets/background.h"
#include "engine/assets/photo.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/input/picking.h"
#include "engine/net/http.h"
#include "engine/render/fonts.h"
#include "engine/ui/scroll_view.h"
#include "page.h"

namespace engine {
namespace {
constexpr std::int64_t MostBytes = 2 << 20;
constexpr std::size_t MostParts = 4000, MostPictures = 60;  // MostParts: shown at the same time

// Some addresses name their page after "#/", which normally only the page's script reads. No scripts run here, so the
// server gets that part, too.
std::string WhatToAskFor(std::string url) {
    // "/shop#/news" becomes "/shop/news", because just the "#" is erased. "/shop#top" becomes
    // "/shop".
    if (auto const route = url.find("#/"); route != url.npos) return url.erase(route, 1);
    return url.substr(0, url.find('#'));
}
// The scheme is part of the result, so the same host over http and https counts as two servers. A
// text without "://" gives an empty result.
std::string_view ServerOf(std::string_view url) {
    auto const host = url.find("://");
    return host == url.npos ? std::string_view() : url.substr(0, url.find('/', host + 3));
}
}  // namespace

void WebView::LoadURL(std::string_view url) {
    if (!IsWebAddress(url)) {
        LogWarning("not loaded, no web address: " + std::string(url.substr(0, 100)));
        // history_ and place_ stay as they are. The error is posted, so it arrives after LoadURL
        // has returned.
        World::Get().Post([self = Ref<WebView>(this)] {
            if (self && self->settings_.error) self->settings_.error("no web address");
        });
        return;
    }
    // Drops the pages after the current one. With three pages and place_ at 1, the third goes and
    // the new one takes index 2. After Clear, place_ is -1, so the list is resized to 0.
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
    // The address is captured by value, because history_ may change before the answer comes. The
    // new number makes answers to earlier requests void.
    call_ = SendHttp(std::move(request),
                     [self = Ref<WebView>(this), url = Url(), number = ++asked_](const HttpAnswer& answer) {
                         if (self && self->asked_ == number) self->Take(url, answer);
                     });
}
void WebView::Take(const std::string& url, const HttpAnswer& answer) {
    call_ = nullptr;
    if (!answer) {
        LogWarning("no page: " + answer.errorText);
        // httpError is optional; without it, answers with a bad status go to error as well.
        auto const& told =
            answer.error == HttpError::Status && settings_.httpError ? settings_.httpError : settings_.error;
        if (told) told(answer.errorText);
        return;
    }
    html_ = answer.body;
    ++asked_;  // a layout that still runs belongs to the former page
    pictures_.clear();
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    page_.reset();
    LayOut();
    if (settings_.loaded) settings_.loaded(url);
}

// Only one layout runs at a time. If something changes meanwhile, the next one follows.
void WebView::LayOut() {
    // A call during a layout leaves just this mark, and Take calls LayOut again when the page
    // comes. With no HTML or no space nothing starts; SetMargins tries again later.
    isOutdated_ = isLayingOut_;
    auto const area = Area();
    if (isLayingOut_ || html_.empty() || area.width <= 0 || area.height <= 0) return;
    isLayingOut_ = true;
    Page::Source source{.html = html_,
                        .url = WhatToAskFor(Url()),
                        .style = settings_.style,
                        .language = std::string(fonts::TextLanguage()),
                        .width = int(area.width),
                        .height = int(area.height)};
    for (auto const& [address, picture] : pictures_)
        if (picture) source.sizes[address] = {picture->width, picture->height};
    RunInBackground([self = Ref<WebView>(this), number = asked_, source = std::move(source)] {
        // The capture of page runs Page::LayOut as part of the background work. The returned
        // function just hands over the result.
        return [self, number, page = Page::LayOut(source)] {
            if (self) self->Take(page, number);
        };
    });
}
void WebView::Take(std::optional<Page> page, int number) {
    isLayingOut_ = false;
    if (number == asked_) {  // otherwise, another page was requested or has come in the meantime
        if (page) {
            page_ = std::move(page);
            Show();
            LoadPictures();
        } else if (!page_) {  // a page that is shown already stays as it is
            // Without html_, later calls of LayOut return early, so the same failing page isn't
            // tried again when the margins change.
            html_.clear();
            if (settings_.error) settings_.error("the page can't be laid out");
        }
    }
    if (isOutdated_) LayOut();
}

// Loads pictures only from the page's own server, so that other servers don't learn the player's address.
void WebView::LoadPictures() {
    for (auto const& url : page_->pictures) {
        if (pictures_.size() >= MostPictures || !IsWebAddress(url) || ServerOf(url) != ServerOf(Url())) continue;
        // The empty entry reserves the address, so the next layout doesn't request it again. It
        // stays empty if the request fails, and it counts towards MostPictures.
        if (!pictures_.try_emplace(url).second) continue;
        HttpRequest request;
        request.url = url;
        request.mostBytes = MostBytes;
        request.timeout = 20;
        SendHttp(std::move(request), [self = Ref<WebView>(this), url, of = Url()](const HttpAnswer& answer) {
            if (!self || self->Url() != of || !answer) return;
            try {
                auto image = ReadPicture(answer.body);
                self->pictures_[url] =
                    std::make_shared<Texture>(url, image.width, image.height, std::move(image.pixels));
                self->LayOut();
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
    if (page_) Show();  // the old layout at its new place, until the new one is ready
    LayOut();
}
void WebView::SetVisibility(bool visible) {
    visible_ = visible;
    if (shown_) shown_->SetActive(visible);
}

Rect WebView::Area() const {
    // Margins count from the screen's edges, but the result is in the object's own coordinates: x
    // and y are the top left corner, with y up. The size is rounded down, because the layout takes
    // whole numbers: 640.7 becomes 640.
    Vec2 const screen = ScreenSize();
    Vec2 const low = ScreenToLocal(gameObject(), {margins_.left, margins_.bottom}),
               high = ScreenToLocal(gameObject(), {screen.x - float(margins_.right), screen.y - float(margins_.top)});
    return {low.x, high.y, std::floor(high.x - low.x), std::floor(high.y - low.y)};
}

void WebView::Show() {
    auto& o = gameObject();
    auto const [x, y, width, height] = Area();
    // A picture has arrived, or the view's size has changed. Keep the scroll position.
    Vec2 const passed = shown_ ? shown_->GetComponent<Panel>()->clipOffset : Vec2(0);
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    if (width <= 0 || height <= 0) return;  // no screen, or no space on it
    auto& root = GameObject::Create("Page", &o);
    root.layer = o.layer;
    root.SetLocalPosition({x, y, 0});
    auto& panel = root.AddComponent<Panel>();
    if (auto const* above = o.GetComponentInParent<Panel>())
        panel.depth = above->depth + 2, panel.sortingOrder = above->sortingOrder;
    panel.clipping = Panel::Clipping::SoftClip;
    // The page's top left corner is the origin and y points up, so a view of 300 by 200 has its
    // centre at (150, -100).
    panel.clipCenter = Vec2(width, -height) * 0.5f;
    panel.clipSize = {width, height};
    auto& view = root.AddComponent<ScrollView>();
    view.movement = ScrollView::Movement::Vertical;
    view.disableDragIfFits = true;

    shown_ = &root;
    parts_.assign(page_->parts.size(), {});
    // The background covers the whole page, and at least the view, so that empty places can be
    // dragged, too.
    Rect const all{0, 0, width, std::max(float(page_->height), height)};
    MakeTouchable(AddPart<Widget>("Background", all, 0), "");
    // The new layout may be shorter, so the old position is restored and then pulled back into the
    // bounds. ShowParts follows, so it builds the parts for the final position. The handler is
    // added last, so these moves don't trigger it.
    view.MoveRelative(-passed);
    view.RestrictWithinBounds(true);
    ShowParts();
    view.onMoved.Add([self = Ref<WebView>(this)] {
        if (self && self->shown_) self->ShowParts();  // a page that was just closed may still glide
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

// Long pages have thousands of parts. Only the visible ones exist, and those up to one view height above and below.
void WebView::ShowParts() {
    auto const seen = shown_->GetComponent<ScrollView>()->ViewRect();
    // seen.y is the lower edge, with y up. A view 600 high that shows the page from 1000 to 1600
    // has seen.y at -1600, so top is 400 and bottom is 2200.
    float const top = -seen.y - 2 * seen.height, bottom = -seen.y + seen.height;
    std::size_t count = 0;
    for (std::size_t i = 0; i < parts_.size(); ++i) {
        auto const& rect = page_->parts[i].rect;
        bool const isShown = rect.y + rect.height >= top && rect.y <= bottom && ++count <= MostParts;
        // The background has depth 0, so the first part gets 1. Make returns null for a picture
        // that isn't loaded, and the next move tries again.
        if (isShown && !parts_[i]) parts_[i] = Make(page_->parts[i], int(i) + 1);
        if (!isShown && parts_[i]) parts_[i]->Destroy(), parts_[i] = nullptr;
    }
}

GameObject* WebView::Make(const Page::Part& part, int depth) {
    Widget* const made = part.text.empty() ? MakePicture(part, depth) : &MakeText(part, depth);
    if (!made) return nullptr;
    if (!part.link.empty()) MakeTouchable(*made, part.link);
    return &made->gameObject();
}

Widget& WebView::MakeText(const Page::Part& part, int depth) {
    auto& label = AddPart<Label>(part.text, part.rect, depth);
    // Centres the line in its box: with a height of 24 and a font size of 16, the label starts 4
    // lower.
    label.gameObject().SetLocalPosition({part.rect.x, -part.rect.y - (part.rect.height - float(part.fontSize)) / 2, 0});
    label.text = Label::Plain(part.text);
    // The tags come after Plain, which therefore sees just the page's own text. With the tags
    // "bi", "text" becomes "[i][b]text[/b][/i]".
    for (char const tag : part.tags) label.text = std::string("[") + tag + "]" + label.text + "[/" + tag + "]";
    label.fontSize = part.fontSize;
    label.color = part.color;
    label.alignment = Label::Alignment::Left;
    label.overflow = Label::Overflow::ResizeFreely;
    label.m_bQuivelRuby = label.m_bQuivelDot = false;
    return label;
}

Widget* WebView::MakePicture(const Page::Part& part, int depth) {
    auto const loaded = pictures_.find(part.picture);
    bool const isLoaded = loaded != pictures_.end() && loaded->second;
    // A picture that hasn't arrived leaves its place empty. Without an address, the part is a
    // plain surface and is made at once.
    if (!isLoaded && !part.picture.empty()) return nullptr;
    auto& picture = AddPart<Picture>("Picture", part.rect, depth);
    picture.MakePlain();
    if (isLoaded) picture.mainTexture = loaded->second.get();
    picture.color = part.color;
    return &picture;
}

void WebView::MakeTouchable(Widget& widget, const std::string& link) {
    auto& o = widget.gameObject();
    o.AddComponent<BoxCollider>();
    o.AddComponent<DragScrollView>().scrollView = shown_->GetComponent<ScrollView>();
    if (link.empty()) return;
    EventListener::Get(o).onClick.Add([self = Ref<WebView>(this), link](GameObject&) {
        if (self) self->Follow(link);
    });
}

// What isn't a web address goes to the game as a message. The page's own server opens in this
// view, and other servers go to leave or, if that isn't set, to the device.
void WebView::Follow(const std::string& link) {
    if (!IsWebAddress(link)) return ReceiveMessage(link);
    if (ServerOf(link) == ServerOf(Url())) return LoadURL(link);
    if (settings_.leave)
        settings_.leave(link);
    else
        Device::Get().OpenAddress(link);
}

// ---- history

void WebView::GoBack() {
    if (!CanGoBack()) return;
    // The later entries stay in history_ until LoadURL drops them.
    --place_;
    Open();
}
void WebView::Reload() {
    if (place_ >= 0) Open();
}
// The current page remains as the sole entry, so Reload still works.
void WebView::ClearHistory() {
    if (place_ < 0) return;
    history_ = {Url()};
    place_ = 0;
}
void WebView::Clear() {
    if (call_) call_->Cancel();
    // A layout that still runs then reports with an old number and is ignored. isLayingOut_ stays
    // set until that report, because Take resets it.
    ++asked_;
    if (shown_) shown_->Destroy();
    shown_ = nullptr;
    page_.reset();
    call_ = nullptr;
    pictures_.clear(), history_.clear(), html_.clear();
    place_ = -1;
}
void WebView::OnDestroy() {
    if (call_) call_->Cancel();
}
// The browser gets the address with its "#/" part, which scripts can read there.
bool WebView::ShowInBrowser() const { return place_ >= 0 && Device::Get().OpenAddress(Url()); }

void WebView::ReceiveMessage(const std::string& message) const {
    // After Clear, place_ is -1, so late messages are dropped.
    if (place_ >= 0 && settings_.message) settings_.message(message);
}
}  // namespace engine
