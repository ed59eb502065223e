/*
 * Carries a card between the deck row and the page of offered cards, and changes the deck when the
 * card is let go. TryGetCard picks the card that may move, then Grab makes an enlarged copy, masks
 * the original and enters this state. onMove keeps the copy at the pointer until the press ends,
 * when CursorArea names the zone below and Drop adds, removes or puts back. EditMode and
 * m_grabCardData link these steps, and the edit state then lays the cards out again.
 */
#include "engine/tween/tween.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "screens/cards/card_figure.h"
#include "screens/deck_editor/areas/card_select_list.h"

namespace quivel {
using engine::Ref;
using engine::Vec3;

// Multiplies with the scale of the parent that holds the copy: 1.3 * 0.88 is about 1.14 for an
// added card, 1.3 * 0.7 = 0.91 for a removed one.
static constexpr float DragScale = 1.3f, DragTilt = -3;
// Of the card with its cloud. A card that is added leaves the deck's name visible in the middle of the screen.
static constexpr float AddedScale = 0.88f, RemovedScale = 0.7f;

void CardSelectListUI_State_CardDrag::Setup(CardSelectListUIBase& scene) {
    m_scene = scene;
    onFinishCloseAnim();
}
void CardSelectListUI_State_CardDrag::Fields(engine::Binder& b) {
    CadenceStateBase::Fields(b);
    b("parentClone_Grab", parentClone_Grab), b("insertInfo", insertInfo), b("removeInfo", removeInfo),
        b("darkMask_Grab", darkMask_Grab);
    b("colliderSelectionArea", colliderSelectionArea), b("sameCardAddCollider", sameCardAddCollider),
        b("colliderPagingArea", colliderPagingArea);
}

// Also true if this id has no copies left but another version of the same base card can stand in.
// Add looks that version up again.
bool CardSelectListUI_State_CardDrag::IsAddable(int cardId) const {
    return m_scene->IsRemainingAddableCardToSelectionArea(cardId) ||
           (m_scene->IsEnableSwipeAutoSameBasicCardAdd() && m_scene->IsAddableByBaseCardId(cardId));
}
// The result can be another object than the touched one, so the caller must grab what is returned.
// Null means that the card may not move.
CardObject* CardSelectListUI_State_CardDrag::TryGetCard(CardObject& touched, Mode mode) {
    if (m_scene->IsLoading() || touched.IsVisibleSleeve() || touched.gameObject().IsDoomed()) return nullptr;
    int const id = touched.CardId();
    if (mode == Mode::OutToIn) {
        if (PlayerHoldings::Current().IsMaintenanceCard(id) && !IsDraggableMaintenance) return nullptr;
        return IsAddable(id) ? &touched : nullptr;
    }
    auto* const lacking = m_scene->SelectionAreaList().Find(id, true);  // missing copies are removed first
    return lacking ? lacking : &touched;
}
void CardSelectListUI_State_CardDrag::Grab(CardObject& card, Mode mode, bool immediately) {
    DestroyDragCard();
    m_scene->HideDetail();
    // Both are set before ChangeState because onOpen reads them to choose the hints.
    EditMode = mode;
    ImmediateMove = immediately;
    engine::UiEvents::Get().CancelClick();
    m_scene->ChangeState(this, true);
    // The row must not scroll under the dragged card. The edit state enables it again in onOpen.
    m_scene->scrollView->SetEnabled(false);

    m_grabCardData = card;
    copy_ = CardListTemplate::Make(*parentClone_Grab, CHOSEN_CARD.face);
    copy_->Show(card.Card());
    copy_->HideNum();
    copy_->gameObject().SetLocalScale(Vec3(DragScale));
    copy_->gameObject().SetLocalEuler({0, 0, DragTilt});
    if (card.IsNonPossessionCard()) copy_->AttachGrayShader();
    CardFigure::RaiseIn(*copy_);
    darkMask_Grab->gameObject().SetPosition(card.gameObject().Position());
    // Turns the card's world scale into a local one: 0.6 under a parent of 1.2 gives 0.5.
    darkMask_Grab->gameObject().SetLocalScale(card.gameObject().LossyScale() / gameObject().LossyScale());
    auto const& covered = *card.gameObject().GetComponent<engine::Widget>();
    darkMask_Grab->SetSize(covered.width, covered.height);
    darkMask_Grab->gameObject().SetActive(true);
    // A deck card can be dropped on this extra zone to add another copy of it. The zone follows
    // the card sideways but keeps its height.
    bool const isSameCard = mode == Mode::InToOut && m_scene->IsOffered(card.CardId()) && IsAddable(card.CardId());
    sameCardAddCollider->gameObject().SetActive(isSameCard);
    if (isSameCard) {
        auto place = sameCardAddCollider->gameObject().Position();
        place.x = card.gameObject().Position().x;
        sameCardAddCollider->gameObject().SetPosition(place);
    }
    parentClone_Grab->SetLocalScale(Vec3(mode == Mode::OutToIn ? AddedScale : RemovedScale));
    parentClone_Grab->SetActive(!immediately);
    // Needed even while the copy is hidden, since Add and PutBack take the card's starting point
    // from here.
    FollowPointer();
}
void CardSelectListUI_State_CardDrag::DestroyDragCard() {
    if (copy_) copy_->gameObject().Destroy();
    copy_ = {};
    m_grabCardData = {};
    parentClone_Grab->SetActive(false);
    darkMask_Grab->gameObject().SetActive(false);
}

void CardSelectListUI_State_CardDrag::onOpen() {
    CadenceStateBase::onOpen();
    colliderSelectionArea->gameObject().SetActive(true);
    colliderPagingArea->gameObject().SetActive(true);
    insertInfo->SetActive(EditMode == Mode::OutToIn && !ImmediateMove);
    removeInfo->SetActive(EditMode == Mode::InToOut);
    UiHost::Get().PlaySe(SeType::SYS_DRAG_CARD);
}
bool CardSelectListUI_State_CardDrag::onCloseRequest(CadenceStateBase* next, bool) {
    return next == this || next == &m_scene->EditState();
}
void CardSelectListUI_State_CardDrag::onFinishCloseAnim() {
    for (auto const& zone : {colliderSelectionArea, sameCardAddCollider, colliderPagingArea})
        zone->gameObject().SetActive(false);
    insertInfo->SetActive(false);
    removeInfo->SetActive(false);
    DestroyDragCard();
}

void CardSelectListUI_State_CardDrag::FollowPointer() {
    auto const at = engine::ScreenToLocal(*parentClone_Grab->Parent(), engine::Input::Get().position);
    parentClone_Grab->SetLocalPosition({at.x, at.y, 0});
}
// The same-card zone wins wherever it is in the list, even if it overlaps another zone. Of the
// other two, the first one hit counts.
CardSelectListUI_State_CardDrag::Area CardSelectListUI_State_CardDrag::CursorArea() const {
    auto area = Area::NoSelectionArea;
    for (auto const& hit : engine::HitsAt(engine::Input::Get().position)) {
        if (hit.collider == sameCardAddCollider.Get()) return Area::SameCardArea;
        if (area != Area::NoSelectionArea) continue;
        if (hit.collider == colliderSelectionArea.Get()) area = Area::InSelectionArea;
        if (hit.collider == colliderPagingArea.Get()) area = Area::OutSelectionArea;
    }
    return area;
}
void CardSelectListUI_State_CardDrag::onMove() {
    auto const& input = engine::Input::Get();
    // A move without a drag goes straight to the opposite side. A canceled touch counts as no area
    // and leaves the deck unchanged.
    if (ImmediateMove)
        Drop(EditMode == Mode::InToOut ? Area::OutSelectionArea : Area::InSelectionArea);
    else if (input.isDown)
        FollowPointer();
    else
        Drop(input.phase == engine::TouchPhase::Canceled ? Area::NoSelectionArea : CursorArea());
}

// ---- dropping the card
void CardSelectListUI_State_CardDrag::Drop(Area area) {
    ImmediateMove = false;
    m_scene->EditState().Fit();  // a move before the grab may have scrolled the row a little
    if (m_grabCardData && !m_grabCardData->gameObject().IsDoomed()) {
        bool const isIn = EditMode == Mode::OutToIn;
        if (area == (isIn ? Area::OutSelectionArea : Area::InSelectionArea))
            PutBack();
        else if (area == Area::SameCardArea ? !isIn : isIn && area == Area::InSelectionArea)
            Add();
        else if (!isIn && area == Area::OutSelectionArea) {
            m_scene->RemoveFromSelectionArea(*m_grabCardData);
            m_scene->EditState().RefreshPage(true);
            UiHost::Get().PlaySe(SeType::SYS_DECK_OUT);
        }
    }
    // Comes last, because closing this state clears m_grabCardData and destroys the copy.
    m_scene->ChangeState(&m_scene->EditState(), false, true);
}
void CardSelectListUI_State_CardDrag::PutBack() {  // the card slides back from the finger's position
    // The edit state's onOpen lays the cards out without isImmediate, so the card glides home from
    // here.
    m_grabCardData->gameObject().SetPosition(parentClone_Grab->Position());
    UiHost::Get().PlaySe(SeType::SYS_DECK_CARD_MOVE_OUT);
}
void CardSelectListUI_State_CardDrag::Add() {
    auto& deck = m_scene->SelectionAreaList();
    int id = m_grabCardData->CardId();
    auto const grabbed = m_grabCardData;
    // Looks for another version if this id is not in the pool. Zero means that none can be added;
    // the same id continues on the normal path below.
    if (AddCardForSameCardSwipe && !m_scene->IsExistCardCardPool(id)) {
        int const other = m_scene->IsAddableByBaseCardId(id);
        if (!other) return;
        if (other != id) {
            AddCardForSameCardSwipe(other);
            auto* const added = deck.FindWithCardId(other);
            if (added) m_scene->EditState().CenterOn(deck.IndexOf(*added));
            return Land(added);
        }
    }
    UiHost::Get().PlaySe(SeType::SYS_DECK_CARD_MOVE_IN);
    if (!m_scene->IsRemainingAddableCardToSelectionArea(id)) return;
    // A new kind gets its own card, which starts from the finger. A third copy of a card leaves
    // the count of kinds as it was, so the card already in the row is not moved.
    int const kinds = deck.CountKindNoFilter();
    int const index = m_scene->InsertToSelectionArea(*grabbed);
    auto* const landed = deck.FindWithIndex(index);
    if (landed && deck.CountKindNoFilter() > kinds) landed->gameObject().SetPosition(parentClone_Grab->Position());
    Land(landed);
}
void CardSelectListUI_State_CardDrag::Land(CardObject* card) {
    if (!card) return;
    UiHost::Get().PlaySe(SeType::SYS_DECK_IN);
    auto const scale = Vec3(card->Options().scale);
    // An older scale tween would work against the new one. The start comes from the options, not
    // from the current scale, so quick repeats don't add up: 0.6 jumps to 0.75 and shrinks back.
    engine::tween::Stop(card->gameObject(), engine::TweenKind::Scale);
    card->gameObject().SetLocalScale(scale * 1.25f);
    engine::tween::ScaleTo(card->gameObject(), {.vector = scale, .time = 0.25f, .ease = engine::Ease::OutQuad});
}
}  // namespace quivel
