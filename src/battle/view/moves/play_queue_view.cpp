/*
 * Holds the cards that wait to be played and glides them towards their places in each frame. Two
 * flags on the card carry the state: _hasCardEnteredPlayQueue is set as soon as the card is added,
 * and _isCardQueuedToBePlayed when it counts as arrived, which is what StartPickCardVfx waits for.
 * Resetting the flags cancels a play: pending steps skip the card, and the next update drops it
 * from the list. The list holds plain pointers and doesn't own the views.
 */
#include "battle/view/moves/play_queue_view.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/classinfo/class_infomation_ui.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/moves/play_effects.h"
#include "battle/view/table/edge_of_screen.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "game/effects/motion_utils.h"
#include "game/global/places.h"

namespace battle {
using engine::Vec3;
using quivel::MotionUtils;

// ---- positions
static float AspectPart(float aspectRatio) { return std::max(aspectRatio, 1.333f) - 1; }
Vec3 PlayQueueViewBase::GetScreenTopCornerOffset(float aspectRatio, bool isPlayer) {
    // At least 0.333, so the divisions below can't fail on a narrow or square window. For 16:9 it
    // is about 0.78, which gives a y offset of about -220; for 4:3 it is about -217.
    float const m = AspectPart(aspectRatio);
    return {isPlayer ? 220 : -220, -200 * m - 50 / m, 0};
}
Vec3 PlayQueueViewBase::GetScreenBottomCornerOffset(float aspectRatio, bool isPlayer) {
    // For 16:9 the y offset is about 103, for 4:3 about 167, so the column ends higher on narrower
    // screens.
    float const m = AspectPart(aspectRatio);
    return {isPlayer ? 140 : -140, 50 / m + 50 * m, 0};
}
PlayQueueViewBase::PlayQueueViewBase(ShownBattle& battle, bool isPlayer) : battle_(battle), isPlayer_(isPlayer) {}
void PlayQueueViewBase::ComputeCorners() {
    // The depths are 729 and 837, so the lower end of the column is farther from the camera.
    static constexpr float depthUnit = 540, topDepth = 1.35f * depthUnit, bottomDepth = 1.55f * depthUnit;
    auto const& scene = battle_.Scene;
    auto const* camera = scene.CutInCamera ? scene.CutInCamera.Get() : scene.BattleCamera.Get();
    // Without a camera the corners keep their last values.
    if (!camera) return;
    // Stays in scope until both corners are computed, because the results depend on where the
    // camera stands.
    CameraAtRest const rest(battle_._battleCamera.get());
    auto const screen = engine::ScreenSize();
    // The player's column is at the left edge and the opponent's at the right. The x offsets have
    // opposite signs, so both point inwards.
    float const x = isPlayer_ ? 0 : screen.x;
    auto const corner = [&](Vec3 onScreen, Vec3 offset) {  // relative to the edges of the visible area
        // The offset is turned with the camera, so it is measured along the screen's axes and not
        // the world's.
        return camera->ScreenToWorldPoint(onScreen) + camera->gameObject().Rotation() * offset;
    };
    worldTopCornerPosition = corner({x, screen.y, topDepth}, GetScreenTopCornerOffset(camera->Aspect(), isPlayer_));
    worldBottomCornerPosition = corner({x, 0, bottomDepth}, GetScreenBottomCornerOffset(camera->Aspect(), isPlayer_));
}
Vec3 PlayQueueViewBase::CalculatePositionInQueue(float t, Vec3 delta, Vec3 top) {
    // Only x is eased, which bends the column: at t = 0.5 a card is half way down but already
    // three quarters of the way across.
    return {top.x + delta.x * MotionUtils::GetEase(t, MotionUtils::easeOutQuad), top.y + delta.y * t,
            top.z + delta.z * t};
}
void PlayQueueViewBase::UpdatePlayQueuePositions(float) {
    // Removes cards whose play was cancelled while others were in front of them.
    std::erase_if(queuedCards, [](auto* view) { return !view->GameObject || !view->_hasCardEnteredPlayQueue; });
    if (queuedCards.empty()) return;
    ComputeCorners();  // the window may have changed its shape
    // The share of the remaining distance covered in this frame. The upper limit of 1 keeps a card
    // from overshooting its place after a long frame.
    float const part = std::clamp(
        MotionUtils::CalculateFrameRateIndependantDampingConstant(SMOOTHING_AMOUNT, DECAY_MULTIPLIER), 0.0f, 1.0f);
    Vec3 const delta = worldBottomCornerPosition - worldTopCornerPosition;
    for (std::size_t i = 0; i < queuedCards.size(); ++i) {
        auto& object = *queuedCards[i]->GameObject;
        // A hidden card keeps its place in the column but isn't moved.
        if (!object.ActiveSelf()) continue;
        // Divided by the number of cards, so t never reaches 1: two cards are at 0 and 0.5, four
        // at 0, 0.25, 0.5 and 0.75. The column closes up as more cards join.
        Vec3 const target =
            CalculatePositionInQueue(float(i) / float(queuedCards.size()), delta, worldTopCornerPosition);
        object.SetPosition(object.Position() + (target - object.Position()) * part);
    }
}

// ---- adding cards
bool PlayQueueViewBase::IsCardInQueue(const BattleCardView& view) const {
    return std::ranges::find(queuedCards, &view) != queuedCards.end();
}
bool PlayQueueViewBase::IsCardPlayedInstantly(bool forceCardIntoPlayQueue) const {
    // The opponent's card is played at once unless it is forced into the queue. The player's also
    // needs all running effects to have ended.
    return !forceCardIntoPlayQueue && (!isPlayer_ || battle_.VfxMgr->IsEnd());
}
static void LiftAbove(BattleCardView& view, int order) {
    view.SetSortingOrder(order);
    view.HideCanPlayEffect();
}
void PlayQueueViewBase::AddCardToQueue(BattleCardView& view) {
    if (IsCardInQueue(view)) return;
    // The list is updated even during recovery; only sound and movement are left out.
    queuedCards.push_back(&view);
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return;
    PlayCardSe(quivel::SeType::SYS_HAND_MOVE_CENTER);
    auto& object = *view.GameObject;
    engine::tween::Stop(object);
    if (!object.ActiveSelf()) return;
    // The size already includes this card, so the first gets 151 and later cards lie over earlier
    // ones.
    LiftAbove(view, 150 + int(queuedCards.size()));
    // Only rotation and scale are animated here. The position belongs to UpdatePlayQueuePositions,
    // and a second movement would work against it.
    engine::tween::RotateBy(object, {.vector = {0, RotationAmount(), 0}, .time = REARRANGE_TIME});
    engine::tween::ScaleTo(object, {.vector = quivel::Global::CARD_BATTLE_SCALE, .time = REARRANGE_TIME});
}
// Skips the action if the play was cancelled meanwhile.
template <class F>
static Vfx WhilePlayed(BattleCardView& view, F action) {
    return CardStep(view, [action](BattleCardView& card, BattlePlayerViewBase&) {
        if (card._hasCardEnteredPlayQueue) action(card);
    });
}
// The card has arrived, in the queue or in close-up, so StartPickCardVfx can go on.
static void CountAsQueued(BattleCardView& view) { view._isCardQueuedToBePlayed = true; }
static engine::Routine CountAsQueuedLater(engine::Ref<BattleCardView> view) {
    // Arrival is a matter of time, not of distance: the card counts as queued after 0.5 seconds,
    // wherever it is. The view may be gone or the play cancelled by then, hence the test after the
    // wait.
    co_await engine::Seconds(PlayQueueViewBase::REARRANGE_TIME);
    if (view && view->_hasCardEnteredPlayQueue) CountAsQueued(*view);
}
Vfx PlayQueueViewBase::WaitUntilCardIsInQueueVfx(BattleCardView& view) const {
    return WhilePlayed(view, [](BattleCardView& card) {
        // A routine left from an earlier play could otherwise report this one as arrived too
        // early.
        card._waitUntilCardIsInQueueCoroutine.Stop();
        card._waitUntilCardIsInQueueCoroutine = BattleCoroutine::StartCoroutine(CountAsQueuedLater(card));
    });
}
// Hides the counts beside the leader while a card is shown in close-up.
static void SetInCardFocus(const BattleCardView& view, bool isInFocus) {
    auto* const counts = view.Battle().SideView(view.IsPlayer()).ClassInformationUIController();
    if (!counts) return;
    counts->SetInCardFocus(isInFocus);
    if (isInFocus) counts->HideOtherInfomation();
}
Vfx PlayQueueViewBase::AddCardToViewVfx(BattleCardView& view, bool force, bool isSelectTarget, bool isChoice) {
    // Adding a card twice has no effect until its flags are reset.
    if (view._hasCardEnteredPlayQueue) return {};
    // A player's card is queued if effects are running or it is forced, except for a choice. An
    // opponent's card is queued only if it is forced.
    bool const isQueued = !IsCardPlayedInstantly(force) && !(isPlayer_ && isChoice),
               isRecovery = BattleManagerBase::IsRecovering();
    // Returns before any flag is set, so the opponent's card doesn't count as entered.
    if (!isPlayer_ && isRecovery) return {};
    SetInCardFocus(view, true);
    view._hasCardEnteredPlayQueue = true;  // so that the rest of the hand closes the gap
    view._isCardQueuedToBePlayed = false;
    battle_.SideView(isPlayer_).HandView().RearrangeHand(0.2f);
    LiftAbove(view, 150);
    bool const isFlashing = !isRecovery && (isPlayer_ || battle_.IsAdminWatch());
    Sequence all = WhilePlayed(view, [isTurned = isPlayer_ && !isRecovery, isFlashing](BattleCardView& card) {
        if (isTurned) card.GameObject->SetRotation(engine::FromEuler(quivel::Global::CARD_BATTLE_ROTATION));
        if (isFlashing) StartAtCard(quivel::EffectType::CMN_CARD_SET_1, card);
    });
    // The player's card goes straight into the queue. The opponent's first comes close, so that the player can read it.
    if (isPlayer_ && isQueued) {
        // Called directly and not as a step, so the card has its place in the queue before the
        // returned effect starts.
        AddCardToQueue(view);
        all.Add(WaitUntilCardIsInQueueVfx(view));
        return all;
    }
    if (isPlayer_) {
        if (view.GameObject) engine::tween::Stop(*view.GameObject);
        all.Add(PlayerSummonCardFocusVfx(view, RotationAmount(), REARRANGE_TIME));
    } else {
        all.Add(EnemySummonCardFocusVfx(view, REARRANGE_TIME, isSelectTarget));
    }
    if (isQueued) {
        // Only an opponent's card gets here, and it joins the queue after its close-up. The step
        // uses this object, which must still exist then.
        all.Add(WhilePlayed(view, [this](BattleCardView& card) { AddCardToQueue(card); }));
        all.Add(WaitUntilCardIsInQueueVfx(view));
    } else {
        // There is no way to the queue to wait for, so the card counts as arrived right after the
        // close-up.
        all.Add(WhilePlayed(view, CountAsQueued));
    }
    return all;
}

// ---- removing cards
static void Forget(BattleCardView& view) {
    SetInCardFocus(view, false);
    view._waitUntilCardIsInQueueCoroutine.Stop();
    view.ResetPlayQueueFlags();
}
void PlayQueueViewBase::RemoveCardFromView(BattleCardView& view) {
    Forget(view);
    // Other positions are left alone here. Their flags are reset, so UpdatePlayQueuePositions
    // removes them, and until then QueueCount still includes them.
    if (!queuedCards.empty() && queuedCards.front() == &view) queuedCards.erase(queuedCards.begin());
}
void PlayQueueViewBase::ForceRemoveCardFromView(BattleCardView& view) {
    Forget(view);
    std::erase(queuedCards, &view);
    if (view.GameObject) engine::tween::Stop(*view.GameObject);
}
void PlayQueueViewBase::InsertCardFromView(const BattleCardView& original, BattleCardView& insert) {
    // The flags of the inserted card aren't set here. It must already count as entered, or the
    // next update removes it again.
    if (!queuedCards.empty() && queuedCards.front() == &original) queuedCards.insert(queuedCards.begin(), &insert);
}
void PlayQueueViewBase::ForceClearPlayQueue() {
    // The flags are reset before the pointers are dropped, so that no pending step treats these
    // cards as still being played.
    for (auto* view : queuedCards) Forget(*view);
    queuedCards.clear();
}
}  // namespace battle
