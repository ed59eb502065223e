/*
 * Lays out the row of chosen cards and the page of offered cards, and turns presses into drags.
 * Scrolling is measured from rowHome_ in steps of selectionSpacing: FirstVisible reads the index
 * of the first card in view, and Fit springs the row to an index within its ends. Press records a
 * card, then onMove decides from distance, direction and time whether a drag begins. Setup must
 * run first, since it sets both rows and their home positions.
 */
#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "game/ui/ui_host.h"
#include "screens/deck_editor/areas/card_select_list.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;

static CardSelectListUI_Positioning& Row(engine::GameObject& parent, float spacing) {
    auto& row = parent.NeedComponent<CardSelectListUI_Positioning>();
    row.lineDirection = {1, 0, 0};
    row.lineWidth = spacing;
    row.breakNum = 0;
    return row;
}
// The highest index that may stand first. With three kinds more than fit, it is 3; if all fit, it
// is 0.
static int LastStart(const CardSelectListUIBase& scene) {
    return std::max(0, scene.SelectionAreaList().CountKind() - CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA);
}
void CardSelectListUI_State_Edit::Setup(CardSelectListUIBase& scene) {
    m_scene = scene;
    _selectionAreaCardPositioning = Row(*scene.parentSelectionObj, selectionSpacing);
    _pagingAreaCardPositioning = Row(*scene.parentPagingObj, pageSpacing);
    rowHome_ = scene.scrollView->gameObject().LocalPosition();
    // Centers a full page: 5 cards 100 apart would start at -200 and end at 200.
    pageHome_ = {-pageSpacing * (CardBundleControllerBase::CARD_PER_PAGE - 1) / 2, 0, 0};
    _pagingAreaCardPositioning->SetOffset(pageHome_);
    for (auto* const stops : {&scene.scrollView->onDragFinished, &scene.scrollView->onStoppedMoving})
        stops->Add([self = Ref(this)] {
            if (self) self->Fit();
        });
    for (auto const& [name, way] : {std::pair("rowEnds/moreLeft", -1), std::pair("rowEnds/moreRight", 1)})
        if (auto* const arrow = scene.gameObject().Find(name))
            arrow->GetComponent<engine::Button>()->onClick.Set([this, way = way] {
                UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
                Fit(FirstVisible() + way * CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA);
            });
}
void CardSelectListUI_State_Edit::Fields(engine::Binder& b) {
    CadenceStateBase::Fields(b);
    b("selectionSpacing", selectionSpacing), b("pageSpacing", pageSpacing);
    b("selectionScale", selectionScale), b("pageScale", pageScale);
}
void CardSelectListUI_State_Edit::onOpen() {
    CadenceStateBase::onOpen();
    m_scene->scrollView->SetEnabled(true);
    // Neither row is placed at once, so that a card dropped by the drag state glides from the
    // finger to its place.
    RefreshSelectionArea(false);
    RefreshPage(false);
}
void CardSelectListUI_State_Edit::onClose() {
    CadenceStateBase::onClose();
    // A press kept here could start a drag after the return to this state.
    _pressObj = {};
}

// ---- positions of cards
static void Lay(CardSelectListUI_Positioning& row, const CardBundle::Cards& cards, bool isImmediate) {
    std::vector<Ref<engine::GameObject>> objects;
    for (auto const& card : cards)
        if (card) objects.emplace_back(card->gameObject());
    row.Change(std::move(objects));
    if (isImmediate) row.Immediate();
}
void CardSelectListUI_State_Edit::RefreshSelectionArea(bool isImmediate) {
    auto const& cards = m_scene->SelectionAreaList().Visible();
    // A short row is centered by its own length, a longer one starts where a full page would. The
    // minimum of 1 keeps the offset of an empty row at 0 instead of half a step to the right.
    int const seen = std::clamp(int(cards.size()), 1, CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA);
    _selectionAreaCardPositioning->SetOffset({-selectionSpacing * float(seen - 1) / 2, 0, 0});
    Lay(*_selectionAreaCardPositioning, cards, isImmediate);
    if (int const first = FirstVisible(); first > LastStart(*m_scene)) Fit(first);  // the row has become shorter
    HoldStill();
    m_scene->ShowHint();
}
void CardSelectListUI_State_Edit::RefreshPage(bool isImmediate) {
    Lay(*_pagingAreaCardPositioning, m_scene->PagingList().CardList(), isImmediate);
}

int CardSelectListUI_State_Edit::FirstVisible() const {
    return int(std::lround((rowHome_.x - m_scene->scrollView->gameObject().LocalPosition().x) / selectionSpacing));
}
// An arrow at each end tells that more cards follow there.
void CardSelectListUI_State_Edit::ShowMore() {
    float const moved = rowHome_.x - m_scene->scrollView->gameObject().LocalPosition().x;
    // One unit of slack hides an arrow even if the spring stops slightly short of the end.
    bool const isLeft = moved > 1, isRight = moved < float(LastStart(*m_scene)) * selectionSpacing - 1;
    for (auto const& [name, isShown] : {std::pair("rowEnds/moreLeft", isLeft), std::pair("rowEnds/moreRight", isRight)})
        if (auto* const arrow = m_scene->gameObject().Find(name)) arrow->SetActive(isShown);
}
void CardSelectListUI_State_Edit::HoldStill() {
    bool const isShort =
        m_scene->SelectionAreaList().CountKind() <= CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA;
    auto& view = *m_scene->scrollView;
    // Custom with a zero vector keeps a row that fits completely from being dragged.
    view.movement = isShort ? engine::ScrollView::Movement::Custom : engine::ScrollView::Movement::Horizontal;
    view.customMovement = {0, 0};
    ShowMore();
}
void CardSelectListUI_State_Edit::Fit(int idx) {
    idx = std::clamp(idx, 0, LastStart(*m_scene));
    m_scene->scrollView->SpringTo({rowHome_.x - float(idx) * selectionSpacing, rowHome_.y}, 12);
}
void CardSelectListUI_State_Edit::Fit() {
    Fit(FirstVisible());
    HoldStill();
}
void CardSelectListUI_State_Edit::CenterOn(int idx) {
    Fit(idx - CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA / 2);
}
// Keeps a neighbor of the card in view, too. If cards 4 to 11 are visible, index 12 leads to
// Fit(6), which shows 6 to 13. A card strictly between the ends doesn't move the row.
void CardSelectListUI_State_Edit::Reveal(int idx) {
    int const first = FirstVisible(), last = first + CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA - 1;
    if (idx <= first)
        Fit(idx - 1);
    else if (idx >= last)
        Fit(first + idx - last + 1);
}
void CardSelectListUI_State_Edit::ResetScroll() { Fit(0); }

void CardSelectListUI_State_Edit::Slide(int direction, std::function<void()> onMoved) {
    // Two slides at once would move the same offset against each other.
    slide_.Stop();
    slide_ = StartRoutine(SlidePage(Ref(this), direction, std::move(onMoved)));
}
// The old cards leave towards direction, the row jumps to the other side, onMoved exchanges the
// cards, and the new ones come in from there. onMoved must not be empty, as it is called
// unchecked.
engine::Routine CardSelectListUI_State_Edit::SlidePage(Ref<CardSelectListUI_State_Edit> state, int direction,
                                                       std::function<void()> onMoved) {
    auto& page = *state->_pagingAreaCardPositioning;
    float const usual = std::exchange(page.speed, PAGING_SPEED);
    page.SetOffset(state->pageHome_ + Vec3(float(direction) * PAGING_OFFSET, 0, 0));
    co_await engine::Until([state] { return !state->_pagingAreaCardPositioning->IsMoving(); });
    page.SetOffset(state->pageHome_ - Vec3(float(direction) * PAGING_OFFSET, 0, 0));
    page.Immediate();
    onMoved();
    // Cards laid out by onMoved would otherwise glide in from their former places.
    page.Immediate();
    co_await engine::NextFrame();
    page.SetOffset(state->pageHome_);
    co_await engine::Until([state] { return !state->_pagingAreaCardPositioning->IsMoving(); });
    page.speed = usual;
}

// ---- from a press to a drag
void CardSelectListUI_State_Edit::Press(CardObject& card, bool isChosen) {
    if (m_scene->IsLoading() || m_scene->CurrentState() != this) return;
    _pressObj = card;
    _pressPoint = engine::Input::Get().position;
    _pressTime = 0;
    isChosen_ = isChosen;
}
void CardSelectListUI_State_Edit::onMove() {
    ShowMore();
    auto const& input = engine::Input::Get();
    using Mode = CardSelectListUI_State_CardDrag::Mode;
    auto const start = [this](CardObject& pressed, bool isChosen, bool immediately) {
        // Cleared before the card is tried, so that a refused card isn't tried again in the next
        // frame.
        _pressObj = {};
        auto const mode = isChosen ? Mode::InToOut : Mode::OutToIn;
        if (auto* const card = m_scene->DragState().TryGetCard(pressed, mode))
            m_scene->DragState().Grab(*card, mode, immediately);
    };
    if (input.GetMouseButtonDown(1) && !m_scene->IsLoading())                 // a right click moves a card at once
        if (auto const hits = engine::HitsAt(input.position); !hits.empty())  // empty if a window covers the cards
            if (auto* const card = hits[0].object->GetComponent<CardObject>())
                return start(*card, card->gameObject().IsChildOf(*m_scene->parentSelectionObj), true);
    if (!_pressObj) return;
    if (!input.isDown) return void(_pressObj = {});
    _pressTime += engine::World::Get().clock().deltaTime;
    auto const way = input.position - _pressPoint;
    float const length = std::hypot(way.x, way.y);
    // Tested before the division below, which a length of 0 would spoil. Once far enough, a move
    // of (30, 10) gives 10 / 31.6 = 0.32 and ends the press, while (20, 20) gives 0.71 and starts
    // a drag. Holding still for long enough starts one, too.
    bool const isFar = length >= PRESS_POINT_DIST_TO_DRAGMODE;
    // Flat moves turn the page or scroll the row. Everything steeper than about 35 degrees takes the card along.
    if (isFar && std::abs(way.y) / length < 0.57f) return void(_pressObj = {});
    if (isFar || _pressTime >= PRESS_TIME_TO_DRAGMODE) start(*_pressObj, isChosen_, false);
}
}  // namespace quivel
