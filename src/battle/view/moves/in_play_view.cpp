/*
 * Keeps the row of cards that a side has in play and works out where they stand. InPlayViewBase
 * holds the views in order, and InPlayCardControl turns a count and an index into a place. Cards
 * are added to or removed from the list first; then RearrangeInplay sends the whole row to its new
 * places, gliding or, during recovery or without time, at once. The index decides both place and
 * sorting order, so a hidden card still takes up room. Views beyond cMax stay in the list, but
 * rearranging doesn't move them.
 */
#include "battle/view/moves/in_play_view.h"

#include <algorithm>

#include "battle/model/card/battle_card_base.h"
#include "battle/show/battle_manager_base.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/counter_effects.h"
#include "battle/view/manager/battle_coroutine.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"

namespace battle {
using engine::Vec3;

// ---- positions
float InPlayCardControl::DistanceOfNeighbours(int cardCount) {
    static constexpr std::array<float, cMax + 1> spread{1.5f, 1.5f, 1.5f, 1.32f, 1.16f, 1};  // by count
    // The count must be from 0 to cMax, or at() throws. Callers limit it first, because a list can
    // be longer than the row.
    return cBaseX * spread.at(std::size_t(cardCount));
}
Vec3 InPlayCardControl::CalcPosition(int cardCount, int index, bool isPlayer) {
    static constexpr float besideLeader = 0.25f * cBaseX;  // a full row of the opponent leaves their leader free
    // The row is centred on 0: three cards stand at -1.32, 0 and 1.32 times cBaseX. For the
    // opponent the sign is turned, so their first card is at the right, and a full row moves left
    // by a quarter of cBaseX.
    float const x = (float(index) - float(cardCount - 1) / 2) * DistanceOfNeighbours(cardCount);
    return {isPlayer ? x : -x - (cardCount == cMax ? besideLeader : 0), 0, 0};
}
// At the left, because the button that ends the turn is at the right. The player's leader is there, so its card is higher.
Vec3 InPlayCardControl::GetOverflowPosition(int index, bool isPlayer) {
    float const x = float(index + 1) * cBaseX + 430;
    return {-x, isPlayer ? 100 : 0, 0};
}
Vec3 InPlayCardControl::PlaceOfRow() const {
    static constexpr Vec3 behindHand{0, 74, 0};
    Vec3 const usual = isPlayer_ ? PLAYER_FIELDCARD_SPACE + PLACE_PLAYER : ENEMY_FIELDCARD_SPACE + PLACE_ENEMY;
    return isBack_ ? usual + behindHand : usual;
}
void InPlayCardControl::StepBack(bool isBack, float time) {
    static constexpr float behindHand = 0.72f;
    // The exchange stores the new state and gives the old one, so a repeated call doesn't restart
    // the movement. Without a row, the state isn't changed either.
    if (!RowTransform || std::exchange(isBack_, isBack) == isBack) return;
    auto& row = *RowTransform;
    engine::tween::Stop(row);
    engine::tween::MoveTo(row, {.vector = PlaceOfRow(), .time = time, .isLocal = true});
    // Measured from the usual size and not from the present one, so that a step begun in the
    // middle of another still ends at the right scale.
    engine::tween::ScaleTo(row, {.vector = usualSize_ * (isBack ? behindHand : 1), .time = time});
}
void InPlayCardControl::SetInPlayPosition(int count) {
    // PlaceOfRow knows whether the row has stepped back, so rearranging the cards doesn't bring it
    // forward.
    RowTransform->SetLocalPosition(PlaceOfRow());
    for (int i = 0; i < std::min(count, cMax); ++i)
        cPos[std::size_t(i)] = CalcPosition(std::min(count, cMax), i, isPlayer_);
}

static void SetX(BattleCardView& view, float x) {
    // Only x changes, so height and depth are left to other movements of the card.
    Vec3 const at = view.GameObject->LocalPosition();
    view.GameObject->SetLocalPosition({x, at.y, at.z});
}
// Moves the card faster towards the end.
static engine::Routine MoveCardToNewPosition(engine::Ref<BattleCardView> view, Vec3 targetPosition, float time) {
    // The card may disappear during the movement, so both it and its object are checked again in
    // each frame.
    for (float passed = 0; view && view->GameObject; passed += engine::World::Get().clock().deltaTime) {
        if (passed >= time) {
            SetX(*view, targetPosition.x);
            co_return;
        }
        // Covers a growing share of the distance that is left. From 0 to 100 in 0.4 s with frames
        // of 0.1 s, x is 0, 25, 62.5, about 90.6, and then exactly 100 by the branch above.
        float const x = view->GameObject->LocalPosition().x;
        SetX(*view, x + (targetPosition.x - x) * passed / time);
        co_await engine::NextFrame();
    }
}
void InPlayCardControl::RearrangePlayerInplay(float time, const std::vector<BattleCardView*>& views) {
    if (!RowTransform) return;
    SetInPlayPosition(int(views.size()));
    for (int i = 0; i < std::min(int(views.size()), cMax); ++i) {
        auto& view = *views[std::size_t(i)];
        view.SetSortingOrder(OrderOf(i, isPlayer_));
        if (view.isHiddenFromInPlayView || !view.GameObject) continue;  // it isn't moved, but its place stays free
        // An earlier movement would pull the card towards its old place at the same time as the
        // new one.
        view._inPlayRearrangeCoroutine.Stop();
        if (BattleManagerBase::IsRecovering() || time <= 0)
            SetX(view, GetPosition(i).x);
        else
            view._inPlayRearrangeCoroutine =
                BattleCoroutine::StartCoroutine(MoveCardToNewPosition(view, GetPosition(i), time));
    }
}

// ---- the cards
int InPlayViewBase::GetViewIndex(const BattleCardView& view) const {
    auto const at = std::ranges::find(battleCardViewList, &view);
    return at == battleCardViewList.end() ? -1 : int(at - battleCardViewList.begin());
}
void InPlayViewBase::AttachCardView(BattleCardView& view) {
    view.GameObject->SetParent(inPlayCardControl.RowTransform.Get(), true);
}
// Puts a card into the row without a summoning effect.
static void LieInRow(BattleCardView& view, InPlayViewBase& row, Vec3 place) {
    auto& object = *view.GameObject;
    // The tweens of an earlier effect would move the card away again. The row must become the
    // parent before the position is set, because the place is local to the row.
    engine::tween::Stop(object);
    row.AttachCardView(view);
    object.SetLocalPosition(place);
    object.SetLocalRotation({1, 0, 0, 0});
    object.SetLocalScale(Vec3(1));
    view.SetForm(BattleCardView::Form::InPlay);
}
bool InPlayViewBase::Add(BattleCardView& view) {
    if (GetViewIndex(view) >= 0) return false;
    auto* const row = inPlayCardControl.RowTransform.Get();
    // A card that is already a child of the row was put there by an effect and keeps its position;
    // a hidden one isn't touched. The place is asked for before the card enters the list: with two
    // cards in the row, the new one gets the third place of three.
    if (view.GameObject && view.GameObject->Parent() != row && !view.isHiddenFromInPlayView)
        LieInRow(view, *this, GetPositionInView(view, false));
    view.ResetPlayQueueFlags();
    battleCardViewList.push_back(&view);
    return true;
}
bool InPlayViewBase::Remove(BattleCardView& view) {
    // The cleaning up is done even if the card isn't in the list; the result tells only whether it
    // was.
    view.isHiddenFromInPlayView = false;
    view._inPlayRearrangeCoroutine.Stop();
    RemoveChantCount(view);
    return std::erase(battleCardViewList, &view) > 0;
}
void InPlayViewBase::AddCardToView(BattleCardView& view, float time) { AddCardsToView({&view}, time); }
void InPlayViewBase::AddCardsToView(const Views& views, float time) {
    bool isNew = false;
    // The operator |= doesn't stop at the first true, so every card is added, and the row is
    // rearranged just once.
    for (auto* view : views) isNew |= Add(*view);
    if (isNew) RearrangeInplay(time);
}
void InPlayViewBase::RemoveCardFromView(BattleCardView& view, float time) { RemoveCardsFromView({&view}, time); }
void InPlayViewBase::RemoveCardsFromView(const Views& views, float time) {
    bool wasThere = false;
    // Goes through a copy, because the caller may pass the row's own list, from which Remove
    // erases.
    for (auto* view : Views(views)) wasThere |= Remove(*view);
    if (wasThere) RearrangeInplay(time);
}
// Leaves the others where they are until the next rearrangement.
void InPlayViewBase::ForgetCard(BattleCardView& view) { Remove(view); }
void InPlayViewBase::RearrangeInplay(float time) { inPlayCardControl.RearrangePlayerInplay(time, battleCardViewList); }
Vfx InPlayViewBase::OneTimeRearrangeInplay(float time) {
    // Recovery is checked when the effect is built, but the list is read when it is played. The
    // row must live until then.
    return InstantVfx::Create([this, time = BattleManagerBase::IsRecovering() ? 0 : time] { RearrangeInplay(time); });
}
void InPlayViewBase::Replacement(BattleCardView& original, BattleCardView& now) {
    int const at = GetViewIndex(original);
    if (at < 0) return;
    original._inPlayRearrangeCoroutine.Stop();
    // The new card takes over the index, so the others keep their places. It must not be in the
    // row already, or it would be listed twice.
    battleCardViewList[std::size_t(at)] = &now;
    RearrangeInplay(0.1f);
}
void InPlayViewBase::Hop() {
    static constexpr float apart = 0.09f;
    float delay = 0;
    // Cards hop one after the other: the first after 0.09 s, the second after 0.18 s. Those
    // without a figure take no time.
    for (auto const* view : battleCardViewList)
        if (auto* const figure = view->FigureInPlay()) figure->Hop(delay += apart);
}
void InPlayViewBase::Settle() {
    auto const isShownAsInRules = [](const BattleCardView& view) {
        return view.GetForm() == BattleCardView::Form::InPlay && !view.isHiddenFromInPlayView &&
               view.IsEvolvedShown() == bool(view.Card().IsEvolution);
    };
    // Brings the row in line with the rules at once, without effects. Cards that already look
    // right aren't touched, so their movements go on.
    for (auto* view : battleCardViewList)
        if (view->GameObject && !isShownAsInRules(*view)) {
            view->isHiddenFromInPlayView = false;
            LieInRow(*view, *this, GetPositionInView(*view, false));
        }
}
Vec3 InPlayViewBase::GetPositionInView(const BattleCardView& view, bool isGlobal) const {
    // A card that isn't in the row is treated as if it had just been added at the end. If the row
    // is full, it gets the place one step beyond the last.
    int const at = GetViewIndex(view), count = int(battleCardViewList.size()) + (at < 0);
    Vec3 const place =
        InPlayCardControl::CalcPosition(std::min(count, InPlayCardControl::cMax), at < 0 ? count - 1 : at, isPlayer_);
    return isGlobal ? inPlayCardControl.RowTransform->TransformPoint(place) : place;
}
Vec3 InPlayViewBase::GetPositionInOverflowList(int index, bool isGlobal) const {
    Vec3 const place = InPlayCardControl::GetOverflowPosition(index, isPlayer_);
    return isGlobal ? inPlayCardControl.RowTransform->TransformPoint(place) : place;
}
}  // namespace battle
