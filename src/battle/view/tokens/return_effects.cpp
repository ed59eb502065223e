/*
 * Builds the sequences for cards that return from play to the hand, are banished from the deck, or
 * are opened from the opponent's hand. A return runs in fixed stages: a spark on the card in its
 * place, removal from the row, the change to hand form, a line-up on the table, and the draw into
 * the hand. Later stages count on what earlier ones set up. During recovery the sparks and the
 * line-up are left out, but removal and hand form stay.
 */
#include "battle/view/tokens/return_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/marks/card_marks.h"
#include "battle/view/moves/card_reveal.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/table/field_camera.h"
#include "engine/tween/tween.h"
#include "game/global/places.h"

namespace battle {
using engine::Ease, engine::Vec3;
using quivel::EffectType, quivel::SeType;
namespace tween = engine::tween;

// ---- returning from play
Vec3 GetLineUpPosition(int i, int count, bool isPlayer, bool isOtherSideThere) {
    static constexpr float cardWidth = 200;
    using Row = InPlayCardControl;
    Vec3 const row =
        isPlayer ? Row::PLAYER_FIELDCARD_SPACE + Row::PLACE_PLAYER : Row::ENEMY_FIELDCARD_SPACE + Row::PLACE_ENEMY;
    // Centres the row, with 200 between cards. Three player cards get x = -200, 0, 200, and two
    // get -100, 100. The opponent's order is mirrored, so three cards start at 200. Dividing as
    // float gives even counts their half steps.
    float const x = (isPlayer ? -cardWidth : cardWidth) * (float(count - 1) / 2 - float(i));
    if (isOtherSideThere) return row + Vec3(x, -40, isPlayer ? -80 : -130);
    return row + Vec3(x, isPlayer ? 55 : -225, -135);  // a single row is in the middle of the table
}
namespace {
constexpr int aboveAll = 150;

// Gives the card its form for the hand, with its normal numbers.
void TakeHandForm(BattleCardView& card) {
    auto& object = *card.GameObject;
    // Running tweens would overwrite the values set below. The wrapper is reset, so that only the
    // outer object carries place and angle.
    for (auto* part : {&object, &card.CardWrapObject()}) tween::Stop(*part);
    card.CardWrapObject().SetLocalPosition(Vec3(0));
    card.CardWrapObject().SetLocalRotation({1, 0, 0, 0});
    if (auto const& table = card.Battle().Scene.BtlContainer) object.SetParent(table.Get(), true);
    // LineUp later turns y from 180 to 0 and keeps the other two angles.
    object.SetLocalEuler({-10, 180, 0});
    card.HideFrameEffect();
    card.UpdateParameterView();
    card.SetForm(BattleCardView::Form::Hand);
    card.SetSortingOrder(aboveAll);
}
Vfx LineUp(ShownBattle& battle, const CardList& cards, bool isOtherSideThere) {
    static constexpr float LINE_UP_TIME = 0.5f;
    Parallel all;
    // Places are worked out now, while i counts, though the steps run later. They are local to the
    // table, so TakeHandForm must have set the parent before.
    int i = 0;
    for (auto& card : cards)
        all.Add(CardStep(
            battle.MakeCardView(card), [to = GetLineUpPosition(i++, cards.Count(), card.IsPlayer(), isOtherSideThere)](
                                           BattleCardView& shown, auto&) {
                auto& object = *shown.GameObject;
                tween::MoveTo(object, {.vector = to, .time = LINE_UP_TIME, .ease = Ease::InOutExpo, .isLocal = true});
                tween::ScaleTo(object, {.vector = Vec3(1), .time = LINE_UP_TIME});
                OpenCardVfx::RotateToAndShowCardName(
                    shown, {.vector = {engine::Keep, 0, engine::Keep}, .time = LINE_UP_TIME, .ease = Ease::InOutExpo});
            }));
    all.Add(WaitVfx::Create(LINE_UP_TIME));
    return all;
}
Vfx ToHand(ShownBattle& battle, const CardList& cards) {
    // Guards cards[0], whose side decides for the whole list; a list must not mix sides.
    if (cards.Empty()) return {};
    return cards[0].IsPlayer() ? PlayerEndDrawVfx(battle, cards)
                               : OpponentDrawCardToHandVfx(battle, cards, 0.3f, false, false);
}
}  // namespace

Vfx ReturnCardVfx(ShownBattle& battle, const CardList& playerCardsToReturn, const CardList& enemyCardsToReturn) {
    static constexpr float rearrangeTime = 0.1f;
    if (playerCardsToReturn.Empty() && enemyCardsToReturn.Empty()) return {};
    bool const isRecovery = BattleManagerBase::IsRecovering();
    Parallel sparks, forms, leave;
    for (auto const* cards : {&playerCardsToReturn, &enemyCardsToReturn})
        for (auto& card : *cards) {
            // Set at once, while the sequence is built, and not in a step.
            if (card.IsPlayer() || (battle.IsAdminWatch() && !isRecovery)) card.IsOnDraw = true;
            auto& view = battle.MakeCardView(card);
            if (!isRecovery) {
                forms.Add(CardMarks::StopProtection(view));
                sparks.Add(CardStep(
                    view, [](BattleCardView& shown, auto&) { StartAtCard(EffectType::CMN_CARD_RETURN_1, shown); }));
            }
            forms.Add(CardStep(view, [](BattleCardView& shown, auto&) { TakeHandForm(shown); }));
            leave.Add(CardStep(view, [](BattleCardView& shown, BattlePlayerViewBase& side) {
                side.InPlayView().RemoveCardFromView(shown, rearrangeTime);
            }));
        }
    if (!isRecovery) sparks.Add(PlaySeVfx(SeType::SYS_CMN_CARD_RETURN_1));
    // The sparks start where the cards lie, so they come before the cards leave the row.
    Sequence all(std::move(sparks));
    all.Add(std::move(leave));
    all.Add(std::move(forms));
    if (!isRecovery) {
        // Each side is told whether the other has cards too. If not, its row goes to the middle.
        Parallel rows = LineUp(battle, enemyCardsToReturn, !playerCardsToReturn.Empty());
        rows.Add(LineUp(battle, playerCardsToReturn, !enemyCardsToReturn.Empty()));
        all.Add(std::move(rows));
    }
    Parallel hands = ToHand(battle, playerCardsToReturn);
    hands.Add(ToHand(battle, enemyCardsToReturn));
    all.Add(std::move(hands));
    return all;
}

// ---- shown and banished from the deck
Vfx BanishDeckCardVfx(BattleCardView& view) {
    static constexpr float CARD_HIDDEN_TIME = 0.2f;
    Sequence all = ShowDeckCardVfx(view);
    // The effect below needs the object for its place. Without one, or during recovery, only the
    // showing of the card remains.
    if (BattleManagerBase::IsRecovering() || !view.GameObject) return all;
    DeathTypeInformation banished;
    banished.BanishDestroy = true;
    auto const names = LeavingEffects::GetDestroyEffectFileNames(banished, view);
    all.Add(MakeVfx<LoadAndPlayEffectVfx>(names.ObjectFileName, names.SeFileName, EffectPlace(*view.GameObject), 0.0f));
    // The effect gets 0.2 s before the card is hidden.
    all.Add(WaitVfx::Create(CARD_HIDDEN_TIME));
    all.Add(CardStep(view, [](BattleCardView& card, auto&) { card.SetForm(BattleCardView::Form::Hidden); }));
    all.Add(WaitVfx::Create(1));
    return all;
}

// ---- shown from the opponent's hand
Vfx OpenCardFromHandVfx(BattleCardView& view, bool isLegend) {
    static constexpr float CARD_CENTER_STOP_TIME = 0.3f, WAIT_TIME = 0.5f;
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = CardStep(view, [](BattleCardView& card, auto&) {
        auto& object = *card.GameObject;
        if (auto const& table = card.Battle().Scene.BtlContainer) object.SetParent(table.Get(), true);
        if (card.GetForm() != BattleCardView::Form::Hand) {  // starts face down, so that it can turn over
            // A half turn about y reverses the sense of the roll about z, so z is negated to keep
            // the card's tilt: 15 becomes -15.
            object.SetRotation(engine::FromEuler({0, 180, -engine::ToEuler(object.Rotation()).z}));
            card.SetForm(BattleCardView::Form::Hand);
        }
        card.UpdateParameterView();
        card.SetCostLabelEnable(true);
        card.SetSortingOrder(aboveAll);
        auto const& camera = card.Battle()._battleCamera;
        // Takes the tilt from the camera, or a fixed one if there is no camera.
        float const lean = camera ? camera->BattleCameraRot.x : quivel::Global::CARD_BATTLE_ROTATION.x;
        tween::MoveTo(object, {.vector = OpenCardVfx::CARD_TRANSFORM_POSITION, .time = WAIT_TIME, .isLocal = true});
        OpenCardVfx::RotateToAndShowCardName(card, {.vector = {lean, 0, 0}, .time = WAIT_TIME, .isLocal = true});
        tween::ScaleTo(object, {.vector = Vec3(1), .time = WAIT_TIME});
        PlayCardSe(SeType::SYS_ENEMY_CARD_OPEN);
    });
    // As long as the tweens above, so the effect starts where the card has come to rest.
    all.Add(WaitVfx::Create(WAIT_TIME));
    all.Add(CardStep(view, [isLegend](BattleCardView& card, auto&) {
        StartAtCard(isLegend ? EffectType::CMN_CARD_RARE_1 : EffectType::CMN_CARD_DRAW_2, card);
    }));
    all.Add(WaitVfx::Create(CARD_CENTER_STOP_TIME));
    return all;
}
}  // namespace battle
