/*
 * Builds the effects for a card that is played: the close-up, the wait for its arrival in the
 * queue, the flash that hides it, and then the summon or the spell's move to the cemetery. Most
 * functions only assemble steps. The steps run later, so they test the card's flags again instead
 * of relying on what held when they were built. PlayQueueViewBase sets those flags, and
 * StartPickCardVfx waits for them before it takes the card away. While a battle is restored,
 * close-ups, flashes and voices are left out, but the card still leaves the queue unless it is a
 * spell.
 */
#include "battle/view/moves/play_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/skill/run/skill_collection.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/summon_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/moves/card_reveal.h"
#include "battle/view/notices/voices.h"
#include "battle/view/table/field_camera.h"
#include "engine/render/camera.h"
#include "game/global/places.h"

namespace battle {
using engine::Vec3;
using quivel::EffectType, quivel::SeType;
namespace tween = engine::tween;
static constexpr Vec3 CENTER_POSITION{0, -0.2f * EffectPlay::TableUnit, -EffectPlay::TableUnit};

// ---- close-ups
static void ComeClose(BattleCardView& view, float time) {
    auto& object = *view.GameObject;
    // A movement that is still running from the hand or the queue would pull against the new one.
    tween::Stop(object);
    // Queued cards get 150 plus their place in the queue, so 170 keeps the close-up in front of
    // the first 19.
    view.SetSortingOrder(170);
    tween::MoveTo(object, {.vector = CENTER_POSITION, .time = time});
    tween::ScaleTo(object, {.vector = quivel::Global::CARD_BATTLE_SCALE, .time = time});
}
Vfx PlayerSummonCardFocusVfx(BattleCardView& view, float rotationAmount, float rearrangeTime) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = CardStep(view, [=](BattleCardView& card, auto&) {
        if (!card._hasCardEnteredPlayQueue) return;  // the play was cancelled
        ComeClose(card, rearrangeTime);
        tween::RotateBy(*card.GameObject, {.vector = {0, rotationAmount, 0}, .time = rearrangeTime});
    });
    // The wait is outside the step, so the sequence takes this long even if the play was
    // cancelled.
    all.Add(WaitVfx::Create(rearrangeTime));
    return all;
}
// Turns the card face down, so that it can turn over from there.
static void LieOnFace(BattleCardView& view) {
    // Only the roll is kept, with its sign reversed for the half turn about y. Pitch and the
    // former y angle are dropped.
    Vec3 const now = engine::ToEuler(view.GameObject->Rotation());
    view.GameObject->SetRotation(engine::FromEuler({0, 180, -now.z}));
    view.SetForm(BattleCardView::Form::Hand);
}
Vfx EnemySummonCardFocusVfx(BattleCardView& view, float rearrangeTime, bool isSelectTarget) {
    if (BattleManagerBase::IsRecovering()) return {};
    // With a time of 0 the card stays where it is: ComeClose is skipped, and the turn and the wait
    // below take no time.
    float const time = isSelectTarget && view.Battle().IsAdminWatch() ? 0 : rearrangeTime;
    auto const& played = view.Card();
    // The values and costs are captured while the effect is built, so the card shows what it had
    // when it was played, even if the rules have moved on before this step runs.
    Sequence all = CardStep(view, [time, now = played.CreateParameterChangeInfo(),
                                   costs = view.GetUseCostList(played.Cost(), false)](BattleCardView& card, auto&) {
        card.UpdateParameterView(now.CurrentAtk, now.CurrentHealth, now.BaseAtk, now.BaseHealth, now.MaxHealth);
        card.UpdateCost(costs, true, false, true, false);
        card.SetCostLabelEnable(true);
        auto const& camera = card.Battle()._battleCamera;
        // This must come before the turn below, which opens the card from the pose it has then. A
        // card already in hand form isn't laid down again.
        if (card.GetForm() != BattleCardView::Form::Hand) LieOnFace(card);
        if (time > 0) ComeClose(card, time);
        OpenCardVfx::RotateToAndShowCardName(
            card, {.vector = {camera ? camera->BattleCameraRot.x : quivel::Global::CARD_BATTLE_ROTATION.x, 0, 0},
                   .time = time,
                   .isLocal = true});
        PlayCardSe(SeType::SYS_ENEMY_CARD_OPEN);
    });
    all.Add(WaitVfx::Create(time));
    return all;
}

// ---- leaving the queue
// The wait has a limit, because a cancelled card never reaches its place.
static Vfx WaitUntilCardIsQueuedToBePlayedVfx(BattleCardView& view) {
    static constexpr float longest = 3;
    // The choice is made when the effect's turn comes. A card that is gone or has arrived needs no
    // wait, one that never entered the queue is shown now, and one on its way is waited for.
    return MakeVfx<DelaySetupVfx>([view = engine::Ref(view)]() -> Vfx {
        if (!view || view->_isCardQueuedToBePlayed) return {};
        if (!view->_hasCardEnteredPlayQueue)
            return view->Battle()
                .SideView(view->IsPlayer())
                .PlayQueueView()
                .AddCardToViewVfx(*view, false, false, true);
        return WaitEventVfx::Create([view] { return !view || view->_isCardQueuedToBePlayed; }, longest);
    });
}
static Vfx LeaveQueue(BattleCardView& view) {
    return CardStep(view, [](BattleCardView& card, BattlePlayerViewBase& side) {
        // This also resets the card's queue flags, so close-up or queue steps that are still
        // pending do nothing.
        side.PlayQueueView().RemoveCardFromView(card);
        side.HandView().RemoveCardFromView(card);
    });
}
Vfx PlayCardDisappearVfx(BattleCardView& view) {
    return CardStep(view, [](BattleCardView& card, auto&) {
        // The card is hidden even during recovery; only the flash, the sound and the voice are
        // skipped then.
        card.GameObject->SetActive(false);
        tween::Stop(*card.GameObject);
        if (BattleManagerBase::IsRecovering()) return;
        StartAtCard(EffectType::CMN_CARD_SET_2, card);
        PlayCardSe(SeType::SYS_SUMMON_CARD_DROP);
        card.SpeakAsItComes(card.Voices().GetPlayVoice(card.Card()), true);
    });
}

StartPickCardVfx::StartPickCardVfx(BattleCardView& view) : _cardView(view) {
    bool const isRecovery = BattleManagerBase::IsRecovering();
    if (!isRecovery) {
        // The order matters: the card must have arrived before it is hidden, and be hidden before
        // it leaves the queue and changes into its form on the table.
        Register(WaitUntilCardIsQueuedToBePlayedVfx(view));
        Register(PlayCardDisappearVfx(view));
    }
    auto& card = view.Card();
    if (card.IsSpell()) {
        // A spell leaves nothing in the row, so a restored battle needs no steps for it.
        if (isRecovery) return;
        Register(LeaveQueue(view));
        Register(CardStep(view, [](BattleCardView& spell, BattlePlayerViewBase& side) {
            if (side.CemeteryParent) spell.GameObject->SetParent(side.CemeteryParent.Get(), true);
        }));
        return;
    }
    Register(LeaveQueue(view));
    Register(view.InitializeBattleCardIcon(card));
    Register(SummonCardPreperationVfx(view.Battle(), {&card}));
    Register(SummonUnitVfx(view, {}));
}
// When the turn is over, a card that is still in the hand and waits for its targets leaves the queue. All others are
// played to the end.
Vfx StartPickCardVfx::Cancel() {
    auto& card = _cardView.Card();
    // All three conditions must hold to stop the play. In the player's own turn, for example, the
    // first test already lets this effect go on.
    if (card.IsSelfTurn() || !card.IsInHand() || !CheckWhenPlaySelectTargetSkillCondition(card.Skills()))
        return Vfx(this);
    // These steps replace the whole play: the card leaves the queue without being hidden or
    // summoned.
    Sequence all = WaitUntilCardIsQueuedToBePlayedVfx(_cardView);
    all.Add(LeaveQueue(_cardView));
    return all;
}
}  // namespace battle
