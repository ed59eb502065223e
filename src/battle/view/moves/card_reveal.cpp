/*
 * Builds the effects that bring a card from its deck pile into view. A reveal works at two times:
 * while it is built, the card is hidden and the deck is counted; the steps in its sequence run
 * later, when it is played. They lay the card on the pile at half size, load it if its face will
 * be seen, set the count of the pile, and then let a face-up card fly and turn. While a battle is
 * being recovered, flights and waits are left out, but the card is still prepared.
 */
#include "battle/view/moves/card_reveal.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/effects/effect_playback.h"

namespace battle {
using engine::Vec3;
using quivel::EffectType;
namespace tween = engine::tween;

void OpenCardVfx::RotateToAndShowCardName(BattleCardView& view, engine::TweenArgs args) {
    // The name appears at once, before the turn has begun.
    view.CardTemplate().ShowNameLabel();
    tween::RotateTo(*view.GameObject, std::move(args));
}

// ---- steps that all reveals share
namespace {
constexpr float onThePile = 0.5f;  // scale of a card on the pile

void HideNow(BattleCardView& view) {
    view.Battle().PlayNow(CardStep(view, [](BattleCardView& card, auto&) { card.GameObject->SetActive(false); }));
}
// Puts the card face down on the pile of its deck.
Vfx PrepareMoveCard(BattleCardView& view, bool isFaceSeen) {
    return CardStep(view, [isFaceSeen](BattleCardView& card, auto&) {
        auto const& scene = card.Battle().Scene;
        auto const& pile = card.IsPlayer() ? scene.CardHolder : scene.ECardHolder;
        auto& object = *card.GameObject;
        // Older tweens must end first, or they would go on moving the card after it has been
        // placed. The rotation and scale below are relative to the container, so they come after
        // the change of parent.
        tween::Stop(object, true);
        card.CardWrapObject().SetLocalPosition(Vec3(0));
        card.CardWrapObject().SetLocalRotation({1, 0, 0, 0});
        object.SetParent(scene.BtlContainer.Get(), true);
        if (pile) object.SetPosition(pile->Position());
        object.SetLocalEuler({0, 180, isFaceSeen ? -80.0f : -100.0f});
        object.SetLocalScale(Vec3(onThePile));
        card.UpdateParameterView();
        card.SetForm(isFaceSeen ? BattleCardView::Form::Hand : BattleCardView::Form::Back);
        card.SetSortingOrder(140);
    });
}
// A legendary card gets its own effect in either case; other cards get one only if isAlways is
// set.
void PlayCardOpenEffect(BattleCardView& view, bool isLegend, bool isAlways) {
    if (isLegend || isAlways) StartAtCard(isLegend ? EffectType::CMN_CARD_RARE_1 : EffectType::CMN_CARD_DRAW_2, view);
}
void FlyAndTurn(BattleCardView& card, Vec3 position, Vec3 rest, float turnTime, bool isLocal) {
    auto& object = *card.GameObject;
    PlayCardSe(quivel::SeType::DRAW);
    tween::MoveTo(
        object,
        {.vector = position, .time = OpenCardVfx::CARD_MOVE_TIME, .ease = engine::Ease::OutCirc, .isLocal = isLocal});
    // The resting rotation is set first, because RotateFrom turns from the given angles to those
    // that the card has at that moment.
    object.SetLocalEuler(rest);
    tween::RotateFrom(object,
                      {.vector = {0, 176, -80}, .time = turnTime, .ease = engine::Ease::OutQuad, .isLocal = true});
    PlayCardSe(quivel::SeType::DRAW_CARD_OPEN);
    tween::ScaleTo(object, {.vector = Vec3(1), .time = turnTime});
}
Vfx MoveCard(BattleCardView& view, Vec3 position, bool isLegend) {
    if (BattleManagerBase::IsRecovering()) return {};
    Sequence all = CardStep(view, [position](BattleCardView& card, auto&) {
        FlyAndTurn(card, position, {0, -2, 0}, OpenCardVfx::CARD_TURN_TIME, false);
    });
    // The turn takes 0.39 s and this wait 0.4 s, so the card already lies open when its effect
    // starts.
    all.Add(WaitVfx::Create(OpenCardVfx::CARD_MOVE_TIME));
    all.Add(CardStep(view, [isLegend](BattleCardView& card, auto&) { PlayCardOpenEffect(card, isLegend, false); }));
    return all;
}
Vfx PileOf(BattleCardView& view) {
    // The deck is counted while the effect is built. The pile later shows this number even if the
    // deck has changed by then.
    auto const& side = view.Card().Self();
    return DummyDeckChangeCardVfx(view.Battle(), side.IsPlayer, side.DeckCardList.Count());
}
Vfx OpenFaceUp(BattleCardView& view, Vec3 position, bool isLegend) {
    HideNow(view);
    Sequence all = PrepareMoveCard(view, true);
    all.Add(view.LoadResource());
    all.Add(PileOf(view));
    all.Add(MoveCard(view, position, isLegend));
    return all;
}
}  // namespace

Vfx PlayerOpenCardVfx(BattleCardView& view, Vec3 position, bool isLegend) {
    return OpenFaceUp(view, position, isLegend);
}
Vfx OpponentOpenCardVfx(BattleCardView& view, Vec3 position, bool isLegend) {
    if (view.Battle().IsAdminWatch()) return OpenFaceUp(view, position, isLegend);
    // Here the card just lies on the pile with its back up. Position and isLegend have no use in
    // this case, and moving the card on is left to the caller.
    HideNow(view);
    Sequence all = PrepareMoveCard(view, false);
    all.Add(PileOf(view));
    return all;
}
Vfx ShowDeckCardVfx(BattleCardView& view) {
    HideNow(view);
    Sequence all = PrepareMoveCard(view, true);
    all.Add(view.LoadResource());
    all.Add(PileOf(view));
    if (BattleManagerBase::IsRecovering()) return all;
    all.Add(CardStep(view, [](BattleCardView& card, auto&) {
        card.SetCostLabelEnable(true);
        card.CardTemplate().ShowNameLabel();
        // This target is local to BtlContainer, which PrepareMoveCard has made the card's parent.
        // Flight and turn take the same time here.
        FlyAndTurn(card, OpenCardVfx::CARD_TRANSFORM_POSITION, Vec3(0), OpenCardVfx::CARD_MOVE_TIME, true);
    }));
    all.Add(WaitVfx::Create(OpenCardVfx::CARD_MOVE_TIME));
    return all;
}
Vfx OpenDrawSkillVfx(BattleCardView& view, bool isLegend) {
    Sequence all = ShowDeckCardVfx(view);
    if (BattleManagerBase::IsRecovering()) return all;
    all.Add(WaitVfx::Create(OpenCardVfx::CARD_CENTER_STOP_TIME));
    all.Add(CardStep(view, [isLegend](BattleCardView& card, auto&) { PlayCardOpenEffect(card, isLegend, true); }));
    return all;
}

// ---- deck piles
Vfx DummyDeckChangeCardVfx(ShownBattle& battle, bool isPlayer, int changeCount) {
    return InstantVfx::Create([&battle, isPlayer, changeCount] { DeckPile::Show(battle, isPlayer, changeCount); });
}
Vfx DummyDeckRemoveCardVfx(ShownBattle& battle, bool isPlayer, int num) {
    // Asks for the count only when it is played, unlike the function above: if the count is 30
    // then and num is 2, the pile shows 28.
    return InstantVfx::Create(
        [&battle, isPlayer, num] { DeckPile::Show(battle, isPlayer, DeckPile::Count(battle, isPlayer) - num); });
}
}  // namespace battle
