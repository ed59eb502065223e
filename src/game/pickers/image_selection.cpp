/*
 * Shows pictures on pages grouped by category, with one or several selected. Create builds two
 * frames with a fixed set of places; at each change one frame slides out and the other comes in,
 * and main_ says which is current. ChangePage requests the page and its neighbours from the load
 * queue and records the change in change_. ShowIfLoaded, called there and from Update, brings the
 * page in once it is LOADED. Create must run before Open, which already moves the frames.
 */
#include "game/pickers/image_selection.h"

#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/marks.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

// ---- a place on a page
void ImageSelectionMainItem::SetTexts(const std::vector<std::string>& texts) {
    for (std::size_t i = 0; i < _textLabels.size(); ++i)
        if (i < texts.size() || texts.empty()) _textLabels[i]->text = texts.empty() ? "" : texts[i];
}
void ImageSelectionMainItem::SetActiveSelectMark(bool isActive) { SwitchMark(*_obj_selectMark, isActive); }
void ImageSelectionMainItem::SetActiveNewMark(bool isActive) { _obj_newMark->SetActive(isActive); }
void ImageSelectionMainItem::Fields(engine::Binder& b) {
    b("obj_collider", _obj_collider), b("tex_main", _tex_main), b("sprite_main", _sprite_main);
    b("label_name", _label_name), b("textLabels", _textLabels, 2);
    b("obj_selectMark", _obj_selectMark), b("obj_newMark", _obj_newMark);
}

// ---- pages
void ImageSelection::Page::Load(LoadQueue& queue, bool isPreferential) {
    // The files of a canceled page are still on their way, so the page just takes them after all
    // instead of asking twice.
    if (state == CANCELING) state = LOADING;
    // A page that is loading or loaded needs nothing. One that waits is added again only when it
    // has become urgent, for example when a page loaded in advance is now displayed.
    if (state != UNLOADED && !(state == WAITING && isPreferential)) return;
    state = WAITING;
    std::vector<std::string> files;
    for (auto& item : items) files.push_back(item->_loadTexPath);
    std::weak_ptr<Page> const page = weak_from_this();  // the page may be destroyed while it waits
    auto const start = [page](const std::string&) {
        if (auto const self = page.lock()) self->state = LOADING;
    };
    auto const end = [page](const std::string&, AssetGroup loaded) {
        if (auto const self = page.lock()) self->TakePictures(std::move(loaded));
    };
    queue.Add(isPreferential, _loadId, std::move(files), start, end);
    queue.StartLoad();
}
void ImageSelection::Page::TakePictures(AssetGroup loaded) {
    // Unload was called while the files were loading. The result is dropped, and from UNLOADED the
    // page can be requested again.
    if (state != LOADING) {
        state = UNLOADED;
        return;
    }
    state = LOADED;
    // The page keeps the group for as long as its items use textures from it; Unload gives up both
    // together.
    pictures = std::move(loaded);
    for (auto& item : items)
        if (!item->_fetchTexPath.empty()) item->Texture = GameAssets::Load<engine::Texture>(item->_fetchTexPath);
}
void ImageSelection::Page::Unload(LoadQueue& queue) {
    // A page that only waits can be taken out of the queue. A load that has started runs to its
    // end, and CANCELING tells TakePictures to drop it.
    if (state == WAITING) queue.Remove(_loadId);
    state = state == LOADING || state == CANCELING ? CANCELING : UNLOADED;
    pictures.Release();
    for (auto& item : items) item->Texture = nullptr;
}
void ImageSelection::UnloadPages() {
    for (auto& page : _pageList) page->Unload(*_loadQueue);
}

void ImageSelection::AddItem(PageItem item, std::string_view categoryName) {
    // Must be asked before the item is moved away below.
    item.IsNewItem = item._isNewItemMethod && item._isNewItemMethod();
    auto const isOfIt = [&](auto& page) { return !page->items.empty() && page->category == categoryName; };
    // The search runs from the back because only the last page of a category can have room. With 8
    // places per page, 20 items of one category fill pages of 8, 8 and 4.
    auto last = std::find_if(_pageList.rbegin(), _pageList.rend(), isOfIt);
    if (last == _pageList.rend() || int((*last)->items.size()) >= _mainItemMaxNumPerPage) {
        auto page = std::make_shared<Page>();
        page->category = categoryName;
        if (_pageList.size() == 1 && _pageList[0]->items.empty()) _pageList.clear();  // remove the placeholder
        // After the last page of its category, otherwise at the end.
        last = std::find_if(_pageList.rbegin(), _pageList.rend(), isOfIt);
        // base() of a reverse iterator points one element further on, so the new page lands
        // directly behind the page that was found. The search is repeated above because clear()
        // makes the earlier iterator invalid.
        auto const at = last == _pageList.rend() ? _pageList.end() : last.base();
        _pageList.insert(at, page);
        page->items.push_back(std::make_shared<PageItem>(std::move(item)));
        return;
    }
    (*last)->items.push_back(std::make_shared<PageItem>(std::move(item)));
}
// The remainder of a negative number is negative in C++, so the count is added once more: with 5
// pages, -1 gives (-1 + 5) % 5 = 4, and 5 gives 0. There must be at least one page.
int ImageSelection::GetNormalizedPageNo(int pageNo) const { return (pageNo % PageCount() + PageCount()) % PageCount(); }

void ImageSelection::LoadDisplayPage() {
    // The displayed page is preferential, so it gets ahead of pages that are only loaded in
    // advance.
    _pageList[std::size_t(_displayPageNo)]->Load(*_loadQueue, true);
    // The nearest neighbours are requested first, on both sides: a value of 4 loads the pages at
    // +1, -1, +2 and -2. The ends are connected.
    for (int i = 1; i <= _loadPageNumInAdvance / 2; ++i)
        for (int const by : {i, -i})
            _pageList[std::size_t(GetNormalizedPageNo(_displayPageNo + by))]->Load(*_loadQueue, false);
    if (std::ranges::count_if(_pageList, [](auto& page) { return page->state != Page::UNLOADED; }) <= _loadPageMaxNum)
        return;
    for (int i = 0; i < PageCount(); ++i) {
        int const away = std::abs(i - _displayPageNo);
        // Distance is measured around the ends too. With 10 pages, page 0 displayed and a maximum
        // of 5, page 9 is only 1 away and stays, while pages 3 to 7 are unloaded.
        if (std::min(away, PageCount() - away) > _loadPageMaxNum / 2) _pageList[std::size_t(i)]->Unload(*_loadQueue);
    }
}

// ---- selection
std::shared_ptr<ImageSelection::PageItem> ImageSelection::Find(std::string_view key, int& page) const {
    // page is the caller's variable and holds the page of the item on return. If nothing is found
    // it equals PageCount(), which isn't a valid page.
    for (page = 0; page < PageCount(); ++page)
        for (auto& item : _pageList[std::size_t(page)]->items)
            if (item->_key == key) return item;
    return nullptr;
}
std::optional<std::string> ImageSelection::GetSelectedItemKey() const {
    // No selection is different from a selected item whose key is empty. With MULTI, use
    // GetSelectedList instead, because Choose doesn't set this key there.
    return hasSelected_ ? std::optional(selectedKey_) : std::nullopt;
}
void ImageSelection::Choose(const std::shared_ptr<PageItem>& item) {
    if (_selectType == MULTI) {
        // With MULTI a second choice of the same item removes it again, and null changes nothing.
        // With SINGLE, null clears the selection.
        if (item) item->IsSelected = !item->IsSelected;
    } else {
        hasSelected_ = item != nullptr;
        selectedKey_ = item ? item->_key : "";
    }
    UpdateSelectMark();
}
int ImageSelection::SelectItemWithKey(std::string_view key) {
    int page;
    auto const item = Find(key, page);
    Choose(item);
    // Only reports the page and doesn't turn to it. For an unknown key that is the current page,
    // and a SINGLE selection is cleared.
    return item ? page : _displayPageNo;
}
void ImageSelection::SelectMultiItem(const std::vector<std::string>& keys) {
    int page;
    // Adds to the selection; items that were selected before remain so, and unknown keys are
    // skipped.
    for (auto& key : keys)
        if (auto const item = Find(key, page)) item->IsSelected = true;
    UpdateSelectMark();
}
std::vector<std::string> ImageSelection::GetSelectedList() const {
    std::vector<std::string> keys;
    // The keys come in the order of the pages, not in the order in which they were chosen.
    for (auto& page : _pageList)
        for (auto& item : page->items)
            if (item->IsSelected) keys.push_back(item->_key);
    return keys;
}
void ImageSelection::SetSelectAll(bool isSelect) {
    for (auto& page : _pageList)
        for (auto& item : page->items) item->IsSelected = isSelect;
    UpdateSelectMark();
}
ImageSelection::PageItem* ImageSelection::ItemAt(Frame& frame, std::size_t place) const {
    // Null for an empty frame and for places behind the last item of a page, so callers must check
    // the result.
    return frame.page && place < frame.page->items.size() ? frame.page->items[place].get() : nullptr;
}
void ImageSelection::UpdateSelectMark() {
    // Both frames are updated, since during a change the old and the new page can be visible
    // together.
    for (auto& frame : frames_)
        for (std::size_t i = 0; i < frame.places.size(); ++i) {
            auto* const item = ItemAt(frame, i);
            bool const isSelected =
                item && (_selectType == MULTI ? item->IsSelected : hasSelected_ && item->_key == selectedKey_);
            frame.places[i]->SetActiveSelectMark(isSelected);
            if (_selectType == MULTI && _isNotSelectItemToGrey && item)
                UIManager::SetObjectToGrey(frame.places[i]->_tex_main->gameObject(), !isSelected);
        }
    // The dialog can't be confirmed while nothing is selected. Items on all pages count, not just
    // the visible ones.
    if (_selectType == MULTI && _dialog) _dialog->SetButtonDisable(GetSelectedList().empty());
}

// ---- display
void ImageSelection::Create(DialogBase* dialog) {
    _dialog = dialog;
    auto const hearDrags = [this](GameObject& object) {
        auto& listener = engine::EventListener::Get(object);
        listener.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
        listener.onDrag.Add([this](GameObject&, engine::Vec2 way) { Drag(way); });
    };
    // The pictures get the same handlers below, so a drag can start on a picture or between them.
    hearDrags(*panel);
    for (int i = 0; i < 2; ++i)
        engine::EventListener::Get(*pageButtons_[std::size_t(i)]).onPress.Add([this, i](GameObject&, bool isPressed) {
            PressPageButton(i, isPressed);
        });
    // Two frames are enough, because one page leaves while the next one comes.
    for (std::size_t f = 0; f < 2; ++f) {
        auto& frame = frames_[f];
        frame.grid = engine::AddChild(*panel, *pageGrid);
        frame.grid->name = "Frame" + std::to_string(f);
        frame.grid->SetLocalPosition(pageGrid->LocalPosition());
        frame.grid->SetActive(true);
        frame.home = frame.grid->LocalPosition();
        for (int i = 0; i < _mainItemMaxNumPerPage; ++i) {
            auto& object = engine::AddChild(*frame.grid, *mainItem);
            object.SetActive(true);
            auto& place = *object.GetComponent<ImageSelectionMainItem>();
            frame.places.emplace_back(place);
            auto& touched = *place._obj_collider;
            touched.name = "picture" + std::to_string(i);
            hearDrags(touched);
            auto& listener = engine::EventListener::Get(touched);
            // The handler keeps two indices instead of an item, because the place shows another
            // page after each change.
            listener.onClick.Add([this, f, i](GameObject&) {
                auto& from = frames_[f];
                auto* const item = ItemAt(from, std::size_t(i));
                // Taps count only when the frame stands still; a picture that is sliding in or out
                // ignores them.
                if (!item || !item->_isSelectable || from.state != Frame::DISPLAY) return;
                UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
                // A shared copy keeps the item alive even if its own OnClick empties the list.
                auto const held = from.page->items[std::size_t(i)];
                Choose(held);
                if (held->OnClick) held->OnClick();
            });
            listener.onPress.Add([this, f, i](GameObject& pressed, bool isPressed) {
                auto* const item = ItemAt(frames_[f], std::size_t(i));
                if (item && item->_isSelectable && item->OnPress && frames_[f].state == Frame::DISPLAY)
                    item->OnPress(pressed, isPressed);
            });
        }
        if (auto* grid = frame.grid->GetComponent<engine::Grid>()) grid->Reposition();
        // Starts with empty, hidden places until the first page is ready.
        Attach(frame, nullptr);
    }
}
void ImageSelection::Attach(Frame& frame, std::shared_ptr<Page> page) {
    // Null empties the frame. A page must be LOADED before it comes here, because the textures are
    // copied to the places once and aren't updated when they arrive later.
    frame.page = std::move(page);
    for (std::size_t i = 0; i < frame.places.size(); ++i) {
        auto& place = *frame.places[i];
        auto* const item = ItemAt(frame, i);
        place.gameObject().SetActive(item);
        place._sprite_main->gameObject().SetActive(item && item->_isDisplaySprite);
        if (item && !item->_spriteName.empty()) place._sprite_main->spriteName = item->_spriteName;
        place._tex_main->mainTexture = item ? item->Texture : nullptr;
        // Hides the picture of an item that has only a sprite or no texture.
        place._tex_main->alpha = place._tex_main->mainTexture ? 1 : 0;
        place._label_name->text = item ? item->_name : "";
        place.SetTexts(item ? item->_texts : std::vector<std::string>());
        place.SetActiveNewMark(item && item->IsNewItem);
    }
}
void ImageSelection::Slide(Frame& frame, bool isAppear, float way, float time) {
    auto& grid = *frame.grid;
    frame.state = isAppear ? Frame::APPEAR : Frame::DISAPPEAR;
    auto& look = grid.NeedComponent<engine::Panel>();
    engine::tween::Stop(grid);
    // way is the signed distance from the resting position: a page that appears starts there, one
    // that disappears ends there.
    Vec3 const aside = frame.home + Vec3(way, 0, 0);
    if (time <= 0) {
        grid.SetLocalPosition(isAppear ? frame.home : aside);
        look.alpha = isAppear ? 1 : 0;
        // Without animation Arrived runs before Slide returns, so the callers must be ready for
        // its callbacks.
        return Arrived(frame, isAppear);
    }
    grid.SetLocalPosition(isAppear ? aside : frame.home);
    engine::tween::MoveTo(grid, {.vector = isAppear ? frame.home : aside, .time = time, .isLocal = true});
    engine::tween::ValueTo(grid, {.from = isAppear ? 0.f : 1.f,
                                  .to = isAppear ? 1.f : 0.f,
                                  .time = time,
                                  .onComplete =
                                      [self = engine::Ref(this), f = &frame - frames_.data(), isAppear] {
                                          // The end of the fade, not of the movement, completes
                                          // the slide. Both take the same time.
                                          if (self) self->Arrived(self->frames_[std::size_t(f)], isAppear);
                                      },
                                  .onUpdate =
                                      [panel = engine::Ref(look)](float alpha) {
                                          if (panel) panel->alpha = alpha;
                                      }});
}
void ImageSelection::Arrived(Frame& frame, bool isAppear) {
    frame.state = isAppear ? Frame::DISPLAY : Frame::NONE;
    // A page that has left is detached, so its frame no longer holds on to it.
    if (!isAppear) return Attach(frame, nullptr);
    // The copy keeps the page alive if one of the callbacks resets the list.
    if (auto const page = frame.page)
        for (auto& item : page->items)
            if (item->_onDisplay) item->_onDisplay();
}

// ---- opening and changing pages
void ImageSelection::Open() {
    // A button that was held when the list was last closed must not go on turning pages.
    isHeld_ = hasTurned_ = {};
    heldFor_ = {};
    for (auto& button : pageButtons_) button->SetActive(!IsOnlyOnePage());
    for (auto& page : _pageList)
        for (auto& item : page->items)
            if (item->_isNewItemMethod) item->IsNewItem = item->_isNewItemMethod();
    // Also requests the pictures; the first page appears without sliding and without a sound.
    ChangePage(false, false, false);
}
// Only stops waiting for a page. The pages and their pictures stay loaded for the next Open.
void ImageSelection::Close() { EndChange(); }
void ImageSelection::Reset() {
    EndChange();
    // The frames let go of the textures before UnloadPages releases the files behind them.
    for (auto& frame : frames_) Attach(frame, nullptr);
    UnloadPages();
    // One empty page remains, so that page 0 exists and the page count isn't 0. AddItem replaces
    // it with the first real page.
    _pageList = {std::make_shared<Page>()};
    _displayPageNo = 0;
}
void ImageSelection::Turn(int by, bool isPlaySe) {
    // Beyond the last page comes the first one, and the other way round.
    _displayPageNo = GetNormalizedPageNo(_displayPageNo + by);
    ChangePage(true, by > 0, isPlaySe);
}
void ImageSelection::ChangePage(bool isAnimated, bool toNext, bool playSe) {
    auto const& page = _pageList[std::size_t(_displayPageNo)];
    // Title and number change at once, even if the pictures are still loading, so quick turns can
    // be followed.
    category->text = page->category;
    pageNumber->text = std::to_string(_displayPageNo + 1) + " / " + std::to_string(PageCount());
    if (_pageIndicator) {
        _pageIndicator->ChangePageNum(PageCount());
        _pageIndicator->SetActivePageIndex(_displayPageNo);
    }
    LoadDisplayPage();
    if (change_) return;  // the change that already waits will show the latest page
    change_ = Change{isAnimated, toNext, playSe};
    UiHost::Get().LoadingViews().CreateInSceneCenter({.notCollider = true, .force = true});
    // The current frame becomes the old one and slides out. For the next page it goes to the
    // negative side, and the new page later comes from the positive side.
    main_ = 1 - main_;
    Slide(frames_[std::size_t(1 - main_)], false, toNext ? -_pageAppearMovingDist : _pageAppearMovingDist,
          isAnimated ? _pageDisappearTime : 0);
    // If the page was loaded in advance it comes in right away, while the old one is still
    // leaving.
    ShowIfLoaded();
}
void ImageSelection::ShowIfLoaded() {
    // Reads the page number anew, so after several quick turns only the last page is shown.
    auto const page = _pageList[std::size_t(_displayPageNo)];
    if (!change_ || page->state != Page::LOADED) return;
    // A copy, because Slide can run callbacks of the items at once, and these may end the change.
    auto const change = *change_;
    auto& frame = frames_[std::size_t(main_)];
    Attach(frame, page);
    UpdateSelectMark();
    Slide(frame, true, change.toNext ? _pageAppearMovingDist : -_pageAppearMovingDist,
          change.isAnimated ? _pageAppearTime : 0);
    if (change.playSe) UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    EndChange();
}
void ImageSelection::EndChange() {
    // Ends a change only once, so the loading view is closed exactly when one was opened.
    if (!change_) return;
    change_.reset();
    if (auto* host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(true, false);
}

// ---- touches. A drag changes one page; holding a button continues.
void ImageSelection::Drag(engine::Vec2 way) {
    int const by = flick_.Turn(way.x);
    if (!by || IsOnlyOnePage() || isHeld_[0] || isHeld_[1]) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    // The sound was just played, so the change must not play it again when the page appears.
    Turn(by, false);
}
void ImageSelection::PressPageButton(int which, bool isPressed) {
    auto const own = std::size_t(which), other = 1 - own;
    // A short press turns the page on release. If the page already turned during the hold, or the
    // other button is down, the release does nothing. A button pressed while the other is held
    // counts as already turned from the start.
    isHeld_[own] = isPressed;
    if (isPressed) {
        UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
        heldFor_[own] = 0;
        hasTurned_[own] = isHeld_[other];
    } else if (!std::exchange(hasTurned_[own], false) && !isHeld_[other]) {
        Turn(which ? 1 : -1, false);
    }
}
void ImageSelection::Update() {
    ShowIfLoaded();
    // With no button or both held nothing repeats, and the time starts again from 0.
    if (isHeld_[0] == isHeld_[1]) {
        heldFor_ = {};
        return;
    }
    // The flag serves as the index: 1 if the next button is held, 0 if it is the previous one.
    std::size_t const held = isHeld_[1];
    heldFor_[held] += engine::World::Get().clock().deltaTime;
    if (heldFor_[held] < _pressTimeForChangePage) return;
    // Each further page needs the full time again: at 0.5 seconds, holding for 1.6 seconds turns
    // about three pages.
    heldFor_[held] = 0;
    // Keeps the release from turning one page more.
    hasTurned_[held] = true;
    Turn(held ? 1 : -1, true);
}
void ImageSelection::OnDestroy() {
    // The loading view belongs to the host and would otherwise outlive this list.
    EndChange();
    UnloadPages();
}

void ImageSelection::Fields(engine::Binder& b) {
    b("_loadPageNumInAdvance", _loadPageNumInAdvance), b("_loadPageMaxNum", _loadPageMaxNum);
    b("_mainItemMaxNumPerPage", _mainItemMaxNumPerPage), b("_selectType", _selectType, {"SINGLE", "MULTI"});
    b("_isNotSelectItemToGrey", _isNotSelectItemToGrey);
    b("panel", panel), b("prevPage", pageButtons_[0]), b("nextPage", pageButtons_[1]);
    b("category", category), b("pageNumber", pageNumber), b.Optional("pageIndicator", _pageIndicator);
    b.Template("pageGrid", pageGrid), b.Template("mainItem", mainItem);
}
}  // namespace quivel
