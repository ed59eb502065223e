/*
 * Shows a group of decks as pages of frames and lets the player flick through them, choose one,
 * sort them or delete several. UpdateDeckList loads the files, then discards the old pages, builds
 * new ones and returns to the default mode. The modes form a chain: sorting starts from the
 * default mode, deleting from sorting, and cancelling a deletion leads back to sorting. SetMode
 * adapts buttons, check marks and back key to the mode, so `_editMode` should change only there.
 * Clicks are dropped while a request runs, and page turns while a page slides.
 */
#include "screens/decks/deck_list_menu.h"

#include <algorithm>

#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "game/decks/last_deck.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

// PageWidth is how far a page slides. SlideTime is both the length of the slide and the time
// during which ChangePage refuses another turn. FlickDistance is the least sideways drag that
// turns a page.
static constexpr float PageWidth = 1400, SlideTime = 0.2f, FlickDistance = 70;

// No decks are known yet, so sorting can't be offered. SetupEditableDeckList calls SetMode again
// once the frames exist.
void DeckListMenuUI::Awake() {
    SetMode(EditMode::Default);
    _deckSortStartButton->gameObject().SetActive(false);
}
// The back key handler holds a plain `this`, so it must be gone before the menu is.
void DeckListMenuUI::OnDestroy() { backKey_.Leave(); }

// Call this once, as the listeners are added and not replaced; UpdateDeckList shows another group
// later. EditState and the owner must be set before the list is built, because the page setup and
// SetMode read them.
void DeckListMenuUI::Initialize(const DeckGroup* deckGroup, eEditState editState, Owner owner,
                                std::function<void()> onFinish) {
    EditState = editState;
    owner_ = std::move(owner);
    _leftButton->gameObject().SetActive(false);
    _rightButton->gameObject().SetActive(false);
    engine::EventListener::Get(*_flickCollider).onDrag.Add([this](GameObject&, engine::Vec2 way) { OnDragPanel(way); });
    // Wraps an action so that it is dropped while the menu is busy. The arrows don't use it:
    // ChangePage itself refuses a turn during a slide, and Turn plays the sound only if the page
    // has changed.
    auto const click = [this](engine::Button& button, SeType sound, std::function<void()> action) {
        button.onClick.Add([this, sound, action = std::move(action)] {
            if (IsBusy()) return;
            UiHost::Get().PlaySe(sound);
            action();
        });
    };
    _rightButton->onClick.Add([this] { NextPage(); });
    _leftButton->onClick.Add([this] { PrevPage(); });
    click(*_deckSortStartButton, SeType::SYS_BTN_DECIDE, [this] { SetMode(EditMode::DeckSort); });
    click(*_deckSortSaveButton, SeType::SYS_BTN_DECIDE, [this] { OnClickDeckSortSave(); });
    click(*_deckSortCancelButton, SeType::SYS_BTN_CANCEL, [this] { OnClickDeckSortCancel(); });
    // Deleting starts from the callback of SaveDeckOrder, so the order is dealt with before the
    // mode changes.
    click(*_multiDeckDeleteStartButton, SeType::SYS_BTN_DECIDE,
          [this] { SaveDeckOrder([this] { SetMode(EditMode::MultiDelete); }); });
    click(*_multiDeckDeleteCancelButton, SeType::SYS_BTN_CANCEL, [this] { BackToSorting(); });
    click(*_multiDeckDeleteDecideButton, SeType::SYS_BTN_DECIDE, [this] { OnClickMultiDeckDeleteDecideButton(); });
    UpdateDeckList(deckGroup, std::move(onFinish));
}
// A null group changes nothing, and onFinish isn't called. The old pages stay visible until the
// new files are loaded, which avoids an empty list in between.
void DeckListMenuUI::UpdateDeckList(const DeckGroup* deckGroup, std::function<void()> onFinish) {
    if (!deckGroup) return;
    _deckGroup = *deckGroup;
    files_.Load(DeckUI::FilesOf(_deckGroup->DeckDataList, true),
                [this, self = Ref(this), onFinish = std::move(onFinish)] {
                    if (!self) return;
                    Delete();
                    SetupEditableDeckList();
                    if (onFinish) onFinish();
                });
}
// The lists refer to the destroyed frames, so they are all emptied together, along with the
// dragged frame. `_currentPage` survives and is brought into range when the pages are rebuilt.
void DeckListMenuUI::Delete() {
    for (auto& page : _pageList) page.grid->Destroy(), page.dot->Destroy();
    _pageList.clear(), _deckUIList.clear(), sorted_.clear(), saved_.clear();
    dragged_ = nullptr;
    reflowFor_ = 0;
}

// ---- pages
void DeckListMenuUI::SetupEditableDeckList() {
    auto const views =
        DeckUI::DeckViewData::CreateDeckViewList(_deckGroup->DeckDataList, owner_.isVisibleCreateNewButton);
    // Cuts the views into pages, the last of which may be shorter: with 9 to a page, 20 views give
    // 9, 9 and 2.
    for (std::size_t i = 0; i < views.size(); i += MAXNUM_DECK_PER_TABLE)
        AddDeckTable({views.begin() + std::ptrdiff_t(i),
                      views.begin() + std::ptrdiff_t(std::min(views.size(), i + MAXNUM_DECK_PER_TABLE))});
    _radioIconsGrid->Reposition();
    // Keeps the order as it was loaded, before any frame is moved.
    saved_ = sorted_;
    // ChangePage uses `_currentPage` as an index for the old page, so it must be valid. If the
    // fourth page (3) was open and two pages remain, it becomes 1; without pages it becomes 0.
    _currentPage = std::clamp(_currentPage, 0, std::max(0, int(_pageList.size()) - 1));
    // A slide of the old pages could still be counting down and would make ChangePage refuse.
    _timeChangePage = 0;
    // Without pages the change fails, so the arrows and the label are cleared here.
    if (!ChangePage(FirstPage(), true)) {
        _leftButton->gameObject().SetActive(false);
        _rightButton->gameObject().SetActive(false);
        _pageLabel->text = "";
    }
    // Comes last, because it needs the number of sortable decks and the frame for a new deck.
    SetMode(EditMode::Default);
}
void DeckListMenuUI::AddDeckTable(std::vector<DeckUI::DeckViewData> views) {
    auto& page = _pageList.emplace_back();
    auto& grid = engine::AddChild(*_deckTableRoot, *_deckTableOriginal);
    page.grid = grid;
    // The numbering continues from the decks with cards on earlier pages: after 9 of them, this
    // page starts at "9".
    int name = int(sorted_.size());
    for (auto& view : views) {
        auto& object = engine::AddChild(grid, *_deckFrameOriginal);
        object.name = std::to_string(name++);
        object.SetActive(true);
        auto& frame = *object.GetComponent<DeckUI>();
        frame.Initialize([this](DeckUI& deck) { OnClickDeck(deck); },
                         [this](DeckUI& deck) {
                             // A long press counts only while decks are being chosen for deletion.
                             if (_editMode == EditMode::MultiDelete && owner_.OnLongPressMultiDeckDelete)
                                 owner_.OnLongPressMultiDeckDelete(deck.Deck());
                         });
        // The frames listen for drags too, so a flick that begins on a deck also turns the page.
        engine::EventListener::Get(object).onDrag.Add([this](GameObject&, engine::Vec2 way) { OnDragPanel(way); });
        frame.UpdateView(view, false);
        if (view.ViewType == DeckUI::eViewType::CreateNew) _newCreateObject = frame;
        _deckUIList.emplace_back(frame);
        page.decks.push_back(view.Deck);
        // A frame whose deck has no cards keeps its place on the page, but isn't counted in
        // withCards, isn't part of the order and can't be dragged.
        if (view.Deck->IsNoCard()) continue;
        ++page.withCards;
        sorted_.emplace_back(frame);
        object.NeedComponent<DeckSortDragDrop>().DeckListMenuClass = *this;
    }
    grid.GetComponent<engine::Grid>()->Reposition();
    page.dot = engine::AddChild(_radioIconsGrid->gameObject(), *_radioIconOriginal);
    page.dot->SetActive(true);
}
// Prefers the page of the last deck used in this format, then that of the first usable deck. If
// the owner doesn't want this or no deck is usable, it is page 0. With 9 to a page, the deck at
// index 13 is on page 13 / 9 = 1, the second one.
int DeckListMenuUI::FirstPage() const {
    auto const& decks = _deckGroup->DeckDataList;
    auto const isUsable = [](const DeckPtr& deck) { return !deck->IsNoCard() && deck->IsUsable(false); };
    if (!owner_.enableFirstViewLastUseDeck || std::ranges::none_of(decks, isUsable)) return 0;
    auto first = std::ranges::find_if(decks, [id = LastDeck::IdFor(_deckGroup->DeckFormat)](auto& deck) {
        return !deck->IsNoCard() && deck->GetDeckID() == id;
    });
    if (first == decks.end()) first = std::ranges::find_if(decks, isUsable);
    return int(first - decks.begin()) / MAXNUM_DECK_PER_TABLE;
}
// Returns false and changes nothing if a slide is running or the page doesn't exist. Only the old
// and the new page are active during the change.
bool DeckListMenuUI::ChangePage(int newPage, bool isImmediate) {
    int const count = int(_pageList.size()), old = _currentPage;
    if (_timeChangePage > 0 || newPage < 0 || newPage >= count) return false;
    _currentPage = newPage;
    for (int i = 0; i < count; ++i) {
        auto& page = _pageList[std::size_t(i)];
        page.grid->SetActive(i == newPage || i == old);
        page.dot->GetComponent<engine::Sprite>()->spriteName = i == newPage ? "btn_gauge_on" : "btn_gauge_off";
    }
    // Going to the page that is already open just puts it in place; there is nothing to slide.
    isImmediate |= newPage == old;
    // Going forward, `way` is -1400: the old page moves from 0 to -1400 and the new one from 1400
    // to 0. Going back mirrors this.
    float const way = newPage >= old ? -PageWidth : PageWidth;
    auto const slide = [isImmediate](GameObject& grid, float from, float to) {
        // A tween that is still running would move the grid away from the position set next.
        engine::tween::Stop(grid);
        grid.SetLocalPosition({isImmediate ? to : from, 0, 0});
        if (!isImmediate)
            engine::tween::MoveTo(
                grid, {.vector = {to, 0, 0}, .time = SlideTime, .ease = engine::Ease::OutQuad, .isLocal = true});
    };
    if (old != newPage) slide(*_pageList[std::size_t(old)].grid, 0, way);
    slide(*_pageList[std::size_t(newPage)].grid, -way, 0);
    // A press that has turned into a page change must not end as a long press.
    for (auto const& frame : _deckUIList) frame->ClearLongPress();
    if (!isImmediate) _timeChangePage = SlideTime;
    _leftButton->gameObject().SetActive(newPage > 0);
    _rightButton->gameObject().SetActive(newPage + 1 < count);
    // Dots are shown from two pages up to one below the border; from the border on, the label
    // gives the page, counted from 1, and the total.
    _radioIconsGrid->gameObject().SetActive(count > 1 && count < PAGE_SHOW_LABEL_BORDER);
    _pageLabel->text = count >= PAGE_SHOW_LABEL_BORDER ? Text("Card_0053", {newPage + 1, count}) : "";
    return true;
}
// Counts both timers down to 0 and no further. ChangePage accepts a new turn once its timer is at
// 0.
void DeckListMenuUI::Update() {
    float const seconds = engine::World::Get().clock().deltaTime;
    _timeChangePage = std::max(0.0f, _timeChangePage - seconds);
    reflowFor_ = std::max(0.0f, reflowFor_ - seconds);
}
void DeckListMenuUI::Turn(int by) {
    if (ChangePage(_currentPage + by, false)) UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
}
// Dragging right by 70 or more goes back a page, dragging left goes forward. While a frame is
// being dragged for sorting, the page doesn't react.
void DeckListMenuUI::OnDragPanel(engine::Vec2 way) {
    if (!EnableDrag || IsSortDragging()) return;
    if (way.x >= FlickDistance)
        PrevPage();
    else if (way.x <= -FlickDistance)
        NextPage();
}
// Finds the page by format and id, as both identify the deck, and returns its first other deck
// with cards. The result is null if there is none or the target isn't listed.
DeckPtr DeckListMenuUI::GetDeckDataSamePage(const DeckPtr& target) const {
    for (auto const& page : _pageList) {
        if (!std::ranges::any_of(page.decks, [&](auto& deck) {
                return !deck->IsNoCard() && deck->Format == target->Format && deck->GetDeckID() == target->GetDeckID();
            }))
            continue;
        for (auto const& deck : page.decks)
            if (!deck->IsNoCard() && deck->GetDeckID() != target->GetDeckID()) return deck;
    }
    return nullptr;
}

// ---- modes
void DeckListMenuUI::OnClickDeck(DeckUI& frame) {
    auto* const ui = UIManager::GetInstance();
    if ((ui && !ui->IsTouchable()) || isAsking_ || IsSortMode()) return;
    if (_editMode == EditMode::MultiDelete) {
        // Only frames that show a deck can be checked, not the one for a new deck or an empty one.
        if (frame.ViewType() != DeckUI::eViewType::Normal) return;
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        frame.SetVisibleCheckMark(!frame.IsCheckeMark());
        frame.SetColorToGrey(frame.IsCheckeMark());
        return UpdateDeleteButton();
    }
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    if (owner_.OnSelectDeck) owner_.OnSelectDeck(frame.Deck());
}
void DeckListMenuUI::SetMode(EditMode mode) {
    _editMode = mode;
    bool const isSorting = mode == EditMode::DeckSort, isDefault = mode == EditMode::Default;
    _deckSortButtonBase->SetActive(isSorting);
    _deckSortBlackBg->SetActive(!isDefault);
    _multiDeckDeleteMenuRoot->SetActive(mode == EditMode::MultiDelete);
    _multiDeckDeleteStartButton->gameObject().SetActive(isSorting);
    // Sorting needs at least two decks with cards and a list that isn't locked.
    _deckSortStartButton->gameObject().SetActive(isDefault && EditState != eEditState::Lock && sorted_.size() > 1);
    // Outside the default mode the frame for a new deck is shown as empty, which also keeps it
    // from being checked for deletion.
    if (_newCreateObject)
        _newCreateObject->UpdateView(
            {isDefault ? DeckUI::eViewType::CreateNew : DeckUI::eViewType::Empty, _newCreateObject->Deck()}, false);
    // Each change of mode clears the check marks, so a new deletion starts with nothing chosen.
    // UpdateDeleteButton must follow, because it reads them.
    for (auto const& frame : _deckUIList) {
        if (frame->ViewType() == DeckUI::eViewType::Normal)
            frame->SetVisibleCheckMark(false), frame->SetColorToGrey(false);
        frame->ClearLongPress();
    }
    UpdateDeleteButton();
    SetBackKey(isSorting   ? &DeckListMenuUI::OnClickDeckSortCancel
               : isDefault ? nullptr
                           : &DeckListMenuUI::BackToSorting);
}
void DeckListMenuUI::BackToSorting() { SetMode(EditMode::DeckSort); }
// Drops the previous handler first, so at most one is active. A null action leaves the key to
// others.
void DeckListMenuUI::SetBackKey(void (DeckListMenuUI::*action)()) {
    backKey_.Leave();
    auto* const game = GameMgr::GetIns();
    if (!action || !game || !game->IsReady()) return;
    // If a dialog is open above the menu, it gets the back key.
    backKey_ = game->GetInputMgr().AndroidBackKeyBeforeAction.Follow([this, action] {
        // Returning false passes the key on, returning true uses it up. While the menu is busy the
        // key is used up without effect, so that it doesn't trigger anything else.
        auto* const ui = UIManager::GetInstance();
        if (!gameObject().ActiveInHierarchy() || (ui && (ui->isOpenDialog() || ui->isOpenLoading()))) return false;
        if (IsBusy()) return true;
        UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
        (this->*action)();
        return true;
    });
}

// ---- deleting several decks
void DeckListMenuUI::UpdateDeleteButton() {
    bool const isAny = std::ranges::any_of(_deckUIList, [](auto& frame) { return frame->IsCheckeMark(); });
    UIManager::SetObjectToGrey(_multiDeckDeleteDecideButton->gameObject(), !isAny);
}
void DeckListMenuUI::OnClickMultiDeckDeleteDecideButton() {
    UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_001_Title"),
                              .text = Text("Card_0218"),
                              .layout = DialogButtonLayout::RedBtn_CancelBtn,
                              .button1 = Text("Card_0104"),
                              .onPushButton1 = [self = Ref(this)] {
                                  if (self) self->MultiDeckDelete();
                              }});
}
// Sends the ids of the checked frames. The frames aren't removed here: the owner's
// OnMultiDeckDelete has to bring the list up to date. After a failure the mode and the check marks
// remain, so the player can try again.
void DeckListMenuUI::MultiDeckDelete() {
    Ids ids;
    for (auto const& frame : _deckUIList)
        if (frame->IsCheckeMark()) ids.push_back(frame->Deck()->GetDeckID());
    isAsking_ = true;
    AskServer(
        owner_.CreateDeckDeleteTask(std::move(ids)),
        [self = Ref(this)] {
            // The notice comes before the check of `self`, because the decks are deleted even if
            // the menu has been closed.
            CloseSoon(UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_002_Title"), .text = Text("Card_0010")}));
            if (!self) return;
            self->isAsking_ = false;
            self->SetBackKey(nullptr);
            if (self->owner_.OnMultiDeckDelete) self->owner_.OnMultiDeckDelete();
        },
        [self = Ref(this)] {
            if (self) self->isAsking_ = false;
        });
}

// Template marks the three originals that AddDeckTable copies for each page, deck and dot; the
// other parts are used directly.
void DeckListMenuUI::Fields(engine::Binder& b) {
    b.Template("deckFrameOriginal", _deckFrameOriginal), b.Template("deckTableOriginal", _deckTableOriginal);
    b.Template("radioIconOriginal", _radioIconOriginal);
    b("deckTableRoot", _deckTableRoot), b("flickCollider", _flickCollider), b("dragLayer", dragLayer);
    b("deckSortButtonBase", _deckSortButtonBase), b("deckSortBlackBg", _deckSortBlackBg);
    b("multiDeckDeleteMenuRoot", _multiDeckDeleteMenuRoot), b("radioIconsGrid", _radioIconsGrid),
        b("pageLabel", _pageLabel);
    b("leftButton", _leftButton), b("rightButton", _rightButton), b("deckSortStartButton", _deckSortStartButton);
    b("deckSortSaveButton", _deckSortSaveButton), b("deckSortCancelButton", _deckSortCancelButton);
    b("multiDeckDeleteStartButton", _multiDeckDeleteStartButton),
        b("multiDeckDeleteCancelButton", _multiDeckDeleteCancelButton);
    b("multiDeckDeleteDecideButton", _multiDeckDeleteDecideButton);
}
}  // namespace quivel
