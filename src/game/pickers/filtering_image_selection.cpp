/*
 * Runs a paged picture list with a filter, a selection and pictures that load on demand. A fixed
 * set of views is reused for each page: SetPage works out the page, starts its loads and puts its
 * items in _nextDataList, and Update fills the views once all of them are loaded. step_ carries a
 * page change from the old page sliding out to the new one sliding in, and a further change is
 * accepted only when it is Idle. The filter, the page number and the selection are separate, so a
 * selected item may lie outside the pages shown.
 */
#include "game/pickers/filtering_image_selection.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/game_assets.h"
#include "game/global/texts.h"
#include "game/ui/ui_host.h"
#include "game/widgets/marks.h"

namespace quivel {
using engine::GameObject;
using engine::Vec3;

static std::string PickerText(std::string_view key) { return std::string(SystemText::Current().Get(key)); }

void FilteringImageSelection::ItemData::ShowOn(engine::Picture& picture) const {
    // A customized item sets its picture itself; neither its texture nor the alpha is touched
    // here.
    if (TextureSettingCustomize) return TextureSettingCustomize(picture);
    picture.mainTexture =
        _fetchTexturePath.empty() || !IsLoaded() ? nullptr : GameAssets::Load<engine::Texture>(_fetchTexturePath);
    // A picture without a texture is made invisible, for example while its files are still
    // loading.
    picture.alpha = picture.mainTexture ? 1 : 0;
}

// ---- a single picture
void FilteringImageSelectionItem::SetItemData(FilteringImageSelection::Item data) {
    Data = std::move(data);
    // A null item hides the whole place. This happens on a last page that isn't full: with 10
    // places and 3 items, places 3 to 9 are hidden.
    gameObject().SetActive(Data != nullptr);
    if (!Data) return;
    _bgSprite->SetActive(Data->_isDisplaySprite);
    for (std::size_t i = 0; i < _textLabels.size(); ++i) {
        bool const isThere = i < Data->_texts.size();
        _textLabels[i]->gameObject().SetActive(isThere);
        if (isThere) _textLabels[i]->text = Data->_texts[i];
    }
    _newLabel->SetActive(Data->IsNew);
    touched->name = "item" + Data->_key;
    Data->ShowOn(*_texture);
}
void FilteringImageSelectionItem::SetActiveSelectMark(bool isActive) { SwitchMark(*_selectSprite, isActive); }
void FilteringImageSelectionItem::Fields(engine::Binder& b) {
    b("texture", _texture), b("touched", touched), b("selectSprite", _selectSprite), b("newLabel", _newLabel);
    b("bgSprite", _bgSprite), b("textLabels", _textLabels, 1);
}

// ---- items
void FilteringImageSelection::Initialize() {
    // The resting position has to be read before the first slide moves the parent. All later
    // slides start or end here.
    _pageCenterPosition = _itemParent->LocalPosition();
    for (int i = 0; i < _itemNumPerPage; ++i) {
        auto& object = engine::AddChild(*_itemParent, *_itemTemplate);
        object.SetActive(true);
        auto& view = *object.GetComponent<FilteringImageSelectionItem>();
        _itemList.emplace_back(view);
        Flickable(*view.touched);
        // The item is looked up at the time of the tap, because the view shows other items after
        // each page change.
        engine::EventListener::Get(*view.touched).onClick.Add([this, view = engine::Ref(view)](GameObject&) {
            if (view && view->Data) Click(view->Data);
        });
    }
    if (auto* grid = _itemParent->GetComponent<engine::Grid>()) grid->Reposition();
    Flickable(*_dragArea);
    _seriesButton->onClick.Add([this] { CreateSeriesSelectionDialog(); });
    _selectedSeriesLabel->text = PickerText("Card_0186");
    _nextPageButton->onClick.Add([this] { Paging(true); });
    _prevPageButton->onClick.Add([this] { Paging(false); });
}
void FilteringImageSelection::AddItem(ItemData item) {
    // This must come before the item is moved into the list. Open asks again, so the mark is up to
    // date each time.
    item.IsNew = item._isNewFunc && item._isNewFunc();
    _dataList.push_back(std::make_shared<ItemData>(std::move(item)));
}
void FilteringImageSelection::ClearItems() {
    _dataList.clear();
    _nextDataList.clear();
    _seriesList.clear();
    _selectedItemData = nullptr;
    // The index must go back together with _seriesList, otherwise Filtered would read a series
    // that is no longer there.
    _selectedSeriesIndex = SERIES_ALL_INDEX;
}
std::vector<FilteringImageSelection::Item> FilteringImageSelection::Filtered() const {
    // Copies only the shared pointers, so the caller gets the same items as in _dataList, in the
    // same order.
    auto items = _dataList;
    if (_selectedSeriesIndex != SERIES_ALL_INDEX)
        std::erase_if(items, [id = _seriesList[std::size_t(_selectedSeriesIndex)]._id](auto& item) {
            return item->_series != id;
        });
    return items;
}

// ---- selection
void FilteringImageSelection::SelectItemWithKey(std::string_view key) {
    // An unknown key leaves the selection as it was. The page doesn't change here; Open goes to
    // the page of the selected item.
    auto const at = std::ranges::find_if(_dataList, [&](auto& item) { return item->_key == key; });
    if (at == _dataList.end()) return;
    _selectedItemData = *at;
    SetSelectedDisplay();
}
void FilteringImageSelection::SetSelectedDisplay() {
    if (!_selectedItemData) return;
    // Remembers whether the real picture was available. If not, Update calls this again as soon as
    // the files are loaded.
    isSelectedShown_ = _selectedItemData->IsLoaded();
    _selectedItemData->ShowOn(*_selectedItemTexture);
    _selectedItemNameLabel->text = Global::GetConvertWrapText(*_selectedItemNameLabel, _selectedItemData->_name);
}
void FilteringImageSelection::Click(const Item& item) {
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    // An item that can't be selected still makes the sound, but the selection and the marks stay
    // as they are.
    if (!item->_isSelectable) return OnClickNonSelectableItem(item);
    _selectedItemData = item;
    SetSelectedDisplay();
    ShowMarks();
}
void FilteringImageSelection::ShowMarks() {
    // Items are compared by pointer. The check for Data keeps empty places unmarked when nothing
    // is selected, as two null pointers would be equal.
    for (auto& view : _itemList) view->SetActiveSelectMark(view->Data && view->Data == _selectedItemData);
}

// ---- pages
void FilteringImageSelection::Open() {
    for (auto& item : _dataList)
        if (item->_isNewFunc) item->IsNew = item->_isNewFunc();
    // The filter is reset first, so that the selected item is certain to be found if it is still
    // in the list.
    SetSeries(SERIES_ALL_INDEX);
    SetTargetPage(_selectedItemData);
}
void FilteringImageSelection::SetSeries(int index) {
    // Changes only the filter and its label. SetTargetPage must follow, otherwise the old page
    // stays.
    _selectedSeriesIndex = index;
    _selectedSeriesLabel->text =
        index == SERIES_ALL_INDEX ? PickerText("Card_0186") : _seriesList[std::size_t(index)]._name;
}
void FilteringImageSelection::SetTargetPage(const Item& target) {
    auto const items = Filtered();
    auto const at = std::ranges::find(items, target);
    // The place in the filtered list gives the page: with 10 per page, the item at index 23 is on
    // page 2, counted from 0. Without a target, or if the filter hides it, the first page is used.
    SetPage(target && at != items.end() ? int(at - items.begin()) / _itemNumPerPage : 0, Preload::Both);
    engine::tween::Stop(*_itemParent);
    // Update takes a parent at its centre as a sign that no page was turned, so this page appears
    // without sliding in.
    _itemParent->SetLocalPosition(_pageCenterPosition);
    SetPageAlpha(1);
    step_ = Step::Waiting;
}
void FilteringImageSelection::SetPage(int pageIndex, Preload preload) {
    auto const items = Filtered();
    int const count = int(items.size());
    // The index of the last page, not the number of pages. With 10 per page, 20 items give 19 / 10
    // = 1 and 21 items give 2; an empty list gives -1 / 10 = 0, so there is still one page, with
    // nothing on it.
    _pageIndexMax = (count - 1) / _itemNumPerPage;
    _noItemText->SetActive(items.empty());
    _nextPageButton->gameObject().SetActive(_pageIndexMax != 0);
    _prevPageButton->gameObject().SetActive(_pageIndexMax != 0);
    _pageIndex = std::clamp(pageIndex, 0, _pageIndexMax);
    _pageNumberLabel->text = SystemText::Current().Get("Profile_0040", {_pageIndex + 1, _pageIndexMax + 1});
    // Everything needed from now on gets this number, which lets Evict tell it from older pages.
    ++_currentLoadGeneration;
    // Marks the items of a page as needed, starts the loads that aren't done or running, and
    // returns the items. The last page ends at count.
    auto const need = [&](int page) {
        std::vector<Item> there;
        for (int i = page * _itemNumPerPage; i < std::min((page + 1) * _itemNumPerPage, count); ++i) {
            auto& item = items[std::size_t(i)];
            item->lastNeeded = _currentLoadGeneration;
            if (!item->IsLoaded() && !item->files.IsLoading()) item->files.Load(item->_loadTexturePaths);
            there.push_back(item);
        }
        return there;
    };
    _nextDataList = need(_pageIndex);
    for (auto& item : _nextDataList)
        if (item->_onDisplayAction) item->_onDisplayAction();
    int const pages = _pageIndexMax + 1;
    // The neighbours wrap around: with 3 pages, the one before page 0 is (0 + 2) % 3 = 2. After a
    // page turn only the neighbour in the same direction is loaded; the other one is the page just
    // left.
    if (preload != Preload::Next) need((_pageIndex + pages - 1) % pages);
    if (preload != Preload::Prev) need((_pageIndex + 1) % pages);
    if (_selectedItemData) {
        // The selected item belongs to the large view, so it counts as needed even when it is on a
        // distant page.
        _selectedItemData->lastNeeded = _currentLoadGeneration;
        if (!_selectedItemData->IsLoaded() && !_selectedItemData->files.IsLoading())
            _selectedItemData->files.Load(_selectedItemData->_loadTexturePaths);
    }
    // The indicator appears only if not one picture of the page is ready. none_of is also true for
    // an empty list, so that is ruled out separately.
    if (std::ranges::none_of(_nextDataList, &ItemData::IsLoaded) && !_nextDataList.empty()) SetLoading(true);
    // This has to come last, when the needed items have their new number. Earlier, a neighbour
    // with an old number could be released.
    Evict();
}
void FilteringImageSelection::Evict() {
    std::vector<Item> held;
    // Items that are still loading count too, since they will soon hold files. Items without files
    // have nothing to release.
    for (auto& item : _dataList)
        if (!item->IsUnuseTexture() && (item->files.IsLoaded() || item->files.IsLoading())) held.push_back(item);
    if (int(held.size()) <= _loadMax) return;
    std::ranges::stable_sort(held, {}, [](auto& item) { return item->lastNeeded; });
    // After sorting, the oldest come first, and only the surplus is kept for release: with 83 held
    // and a limit of 80, these are the 3 oldest. They load again when a page needs them.
    held.resize(held.size() - std::size_t(_loadMax));
    for (auto& item : held) item->files.Release();
}
void FilteringImageSelection::Paging(bool isNext) {
    // Drags, scrolling and buttons all end here, so this one check stops a second turn while a
    // page is still moving or loading.
    if (step_ != Step::Idle || isLoading_ || _pageIndexMax == 0) return;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    isNext_ = isNext;
    step_ = Step::Leaving;
    // The old page leaves while SetPage already loads the new one. The views keep the old items
    // until Fill, so the old pictures stay visible on the way out.
    Slide(false, isNext, [this] { step_ = Step::Waiting; });
    int const pages = _pageIndexMax + 1;
    SetPage((_pageIndex + (isNext ? 1 : pages - 1)) % pages, isNext ? Preload::Next : Preload::Prev);
}
// The new page appears when the old one is gone and its pictures are loaded.
void FilteringImageSelection::Update() {
    if (!isSelectedShown_ && _selectedItemData && _selectedItemData->IsLoaded()) SetSelectedDisplay();
    if (step_ != Step::Waiting || !std::ranges::all_of(_nextDataList, &ItemData::IsLoaded)) return;
    SetLoading(false);
    Fill();
    // After a turn the parent still stands aside, where the old page went, and the new page must
    // slide in. After SetTargetPage it is at the centre and input is free at once.
    bool const isTurned = _itemParent->LocalPosition().x != _pageCenterPosition.x;
    step_ = isTurned ? Step::Coming : Step::Idle;
    if (isTurned) Slide(true, isNext_, [this] { step_ = Step::Idle; });
}
void FilteringImageSelection::Fill() {
    for (std::size_t i = 0; i < _itemList.size(); ++i)
        _itemList[i]->SetItemData(i < _nextDataList.size() ? _nextDataList[i] : nullptr);
    ShowMarks();
}
void FilteringImageSelection::Slide(bool isAppear, bool isNext, std::function<void()> onFinish) {
    auto& page = *_itemParent;
    // Both halves of a turn move the same way. For the next page the old one goes to -700 and the
    // new one comes from +700; for the previous page the signs are reversed.
    Vec3 const aside = _pageCenterPosition + Vec3(isAppear == isNext ? _pageMoveDistance : -_pageMoveDistance, 0, 0);
    engine::tween::Stop(page);
    page.SetLocalPosition(isAppear ? aside : _pageCenterPosition);
    engine::tween::MoveTo(page, {.vector = isAppear ? _pageCenterPosition : aside,
                                 .time = isAppear ? _pageAppearTime : _pageDisappearTime,
                                 .isLocal = true,
                                 .onComplete = std::move(onFinish),
                                 .onUpdate = [self = engine::Ref(*this), isAppear](float way) {
                                     if (self) self->SetPageAlpha(isAppear ? way : 1 - way);
                                 }});
}
void FilteringImageSelection::SetPageAlpha(float alpha) const {
    // The alpha belongs to the nearest panel above the items, so the whole page fades together.
    if (auto* const view = _itemParent->GetComponentInParent<engine::Panel>()) view->alpha = alpha;
}
void FilteringImageSelection::Flickable(GameObject& object) {
    auto& listener = engine::EventListener::Get(object);
    // Used for each picture as well as for the area behind them, so that a drag can start on
    // either.
    listener.onDragStart.Add([this](GameObject&) { flick_.Begin(); });
    listener.onDrag.Add([this](GameObject&, engine::Vec2 way) {
        if (int const by = flick_.Turn(way.x)) Paging(by > 0);
    });
    listener.onScroll.Add([this](GameObject&, float way) { Paging(way <= 0); });
}
void FilteringImageSelection::SetLoading(bool isLoading) {
    // Only a real change gets past this line, so each indicator that is created is closed once,
    // however often this is called.
    if (std::exchange(isLoading_, isLoading) == isLoading) return;
    auto* const host = UiHost::Find();
    if (!host) return;
    if (isLoading)
        host->LoadingViews().CreateInSceneCenter({.notBlack = true, .force = true});
    else
        host->LoadingViews().CloseInSceneCenter(true, false);
}
// The dialog may close while pictures load.
void FilteringImageSelection::OnDisable() { SetLoading(false); }
void FilteringImageSelection::OnDestroy() { SetLoading(false); }

void FilteringImageSelection::CreateSeriesSelectionDialog() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // The entry for all series comes first, so positions in the dialog are one higher than the
    // series index: -1 becomes 0, and position 3 means _seriesList[2].
    std::vector<std::string> names{PickerText("Card_0186")};
    for (auto& series : _seriesList) names.push_back(series._name);
    auto* const dialog = DrumrollDialog::Create(
        std::move(names), _selectedSeriesIndex + 1, {}, {},
        [self = engine::Ref(this)](int index) {
            // The list may be gone by the time the dialog answers. Choosing the current series
            // again keeps the current page.
            if (!self || index == self->_selectedSeriesIndex + 1) return;
            self->SetSeries(index - 1);
            self->SetTargetPage(nullptr);
        },
        PickerText("Card_0185"));
    if (dialog) dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
}
void FilteringImageSelection::Fields(engine::Binder& b) {
    // Derived classes must call this from their own Fields, otherwise the references of the base
    // class stay unset.
    b("selectedItemTexture", _selectedItemTexture), b("selectedItemNameLabel", _selectedItemNameLabel);
    b("seriesButton", _seriesButton), b("selectedSeriesLabel", _selectedSeriesLabel);
    b("nextPageButton", _nextPageButton), b("prevPageButton", _prevPageButton), b("pageNumberLabel", _pageNumberLabel);
    b.Template("itemTemplate", _itemTemplate), b("itemParent", _itemParent), b("dragArea", _dragArea);
    b("noItemText", _noItemText), b("_loadMax", _loadMax), b("_itemNumPerPage", _itemNumPerPage);
}
}  // namespace quivel
