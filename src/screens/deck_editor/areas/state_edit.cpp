#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "screens/deck_editor/areas/card_select_list.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;

// Ten cards of the selection fit on the screen. The next one is cut off by the screen's edge, so players see that more
// cards follow.
static constexpr float SelectionSpacing = 110, FirstCardX = -506, PageSpacing = 132;
static CardSelectListUI_Positioning& Row(engine::GameObject& parent, float spacing) {
    auto& row = parent.NeedComponent<CardSelectListUI_Positioning>();
    row.lineDirection = {1, 0, 0};
    row.lineWidth = spacing;
    row.breakNum = 0;
    return row;
}
void CardSelectListUI_State_Edit::Setup(CardSelectListUIBase& scene) {
    m_scene = scene;
    _selectionAreaCardPositioning = Row(*scene.parentSelectionObj, SelectionSpacing);
    _pagingAreaCardPositioning = Row(*scene.parentPagingObj, PageSpacing);
    rowHome_ = scene.scrollView->gameObject().LocalPosition();
    pageHome_ = {-PageSpacing * (CardBundleControllerBase::CARD_PER_PAGE - 1) / 2, 0, 0};
    _selectionAreaCardPositioning->SetOffset({FirstCardX, 0, 0});
    _pagingAreaCardPositioning->SetOffset(pageHome_);
    for (auto* const stops : {&scene.scrollView->onDragFinished, &scene.scrollView->onStoppedMoving})
        stops->Add([self = Ref(this)] {
            if (self) self->Fit();
        });
}
void CardSelectListUI_State_Edit::onOpen() {
    CadenceStateBase::onOpen();
    m_scene->scrollView->SetEnabled(true);
    RefreshSelectionArea(false);
    RefreshPage(false);
}
void CardSelectListUI_State_Edit::onClose() {
    CadenceStateBase::onClose();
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
    Lay(*_selectionAreaCardPositioning, m_scene->SelectionAreaList().Visible(), isImmediate);
    HoldStill();
}
void CardSelectListUI_State_Edit::RefreshPage(bool isImmediate) {
    Lay(*_pagingAreaCardPositioning, m_scene->PagingList().CardList(), isImmediate);
}

static int LastStart(const CardSelectListUIBase& scene) {
    return std::max(0, scene.SelectionAreaList().CountKind() - CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA);
}
// How far the row moves from one card to the next. At the row's end, the last card is as far from the screen's edge as
// the first card is at its beginning.
static float StepOf(const CardSelectListUIBase& scene) {
    constexpr float fullRow = SelectionSpacing * (CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA - 1);
    return SelectionSpacing - (-2 * FirstCardX - fullRow) / float(std::max(1, LastStart(scene)));
}
// Arrows at the row's ends tell that more cards follow there. first: the first visible card
static void ShowMore(const CardSelectListUIBase& scene, int first) {
    for (auto const& [name, isShown] :
         {std::pair("rowEnds/moreLeft", first > 0), std::pair("rowEnds/moreRight", first < LastStart(scene))})
        if (auto* const arrow = scene.gameObject().Find(name)) arrow->SetActive(isShown);
}
void CardSelectListUI_State_Edit::HoldStill() {
    bool const isShort =
        m_scene->SelectionAreaList().CountKind() <= CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA;
    auto& view = *m_scene->scrollView;
    view.movement = isShort ? engine::ScrollView::Movement::Custom : engine::ScrollView::Movement::Horizontal;
    view.customMovement = {0, 0};
    ShowMore(*m_scene, int(std::lround((rowHome_.x - view.gameObject().LocalPosition().x) / StepOf(*m_scene))));
}
void CardSelectListUI_State_Edit::Fit(int idx) {
    ShowMore(*m_scene, idx);
    m_scene->scrollView->SpringTo({rowHome_.x - float(idx) * StepOf(*m_scene), rowHome_.y}, 12);
}
void CardSelectListUI_State_Edit::Fit() {
    float const moved = std::max(0.f, rowHome_.x - m_scene->scrollView->gameObject().LocalPosition().x);
    Fit(std::min(LastStart(*m_scene), int(std::lround(moved / StepOf(*m_scene)))));
    HoldStill();
}
void CardSelectListUI_State_Edit::CenterOn(int idx) {
    Fit(std::clamp(idx - CardSelectListUIBase::CARD_PER_PAGE_IN_SELECTION_AREA / 2, 0, LastStart(*m_scene)));
}
void CardSelectListUI_State_Edit::ResetScroll() { Fit(0); }

void CardSelectListUI_State_Edit::Slide(int direction, std::function<void()> onMoved) {
    slide_.Stop();
    slide_ = StartRoutine(SlidePage(Ref(this), direction, std::move(onMoved)));
}
engine::Routine CardSelectListUI_State_Edit::SlidePage(Ref<CardSelectListUI_State_Edit> state, int direction,
                                                       std::function<void()> onMoved) {
    auto& page = *state->_pagingAreaCardPositioning;
    float const usual = std::exchange(page.speed, PAGING_SPEED);
    page.SetOffset(state->pageHome_ + Vec3(float(direction) * PAGING_OFFSET, 0, 0));
    co_await engine::Until([state] { return !state->_pagingAreaCardPositioning->IsMoving(); });
    page.SetOffset(state->pageHome_ - Vec3(float(direction) * PAGING_OFFSET, 0, 0));
    page.Immediate();
    onMoved();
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
    auto const& input = engine::Input::Get();
    using Mode = CardSelectListUI_State_CardDrag::Mode;
    auto const start = [this](CardObject& pressed, bool isChosen, bool immediately) {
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
    bool const isFar = length >= PRESS_POINT_DIST_TO_DRAGMODE;
    // Flat moves turn the page or scroll the row. Everything steeper than about 35 degrees takes the card along.
    if (isFar && std::abs(way.y) / length < 0.57f) return void(_pressObj = {});
    if (isFar || _pressTime >= PRESS_TIME_TO_DRAGMODE) start(*_pressObj, isChosen_, false);
}
}  // namespace quivel
