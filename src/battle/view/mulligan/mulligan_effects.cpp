/*
 * Builds the effects of the mulligan: dealing both opening hands, moving a card between the keep
 * and abandon zones, swapping the abandoned cards, and passing the final hands on to the draw
 * effects. Card movements are made of steps that run later and go through MoveTo, which works in
 * local coordinates, so a card gets its parent before it is sent anywhere. The effects hold the
 * mulligan display by a reference that is tested at each use, because it may be gone when they
 * run.
 */
#include "battle/view/mulligan/mulligan_effects.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/moves/card_reveal.h"
#include "battle/view/moves/draw_effects.h"
#include "battle/view/mulligan/mulligan_info_control.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Ease, engine::Vec3;
using quivel::SeType;
namespace tween = engine::tween;

namespace {
constexpr float ENEMY_CARD_SCALE = 0.7f;
constexpr Vec3 ENEMY_CARD_ROTATION{10, -180, 0};

struct Pose {
    Vec3 position, angles, scale;
};
// At the top edge, face down, beside the opponent.
Pose EnemySlot(int slot) {
    // The slots are at x = 10, 230 and 450 for the first three cards.
    constexpr float FIRST_CARD_POSITION_X = 10, CARD_SORT_OFFSET = 220, CARD_POSITION_Y = 500, CARD_POSITION_Z = -50;
    return {{FIRST_CARD_POSITION_X + CARD_SORT_OFFSET * float(slot), CARD_POSITION_Y, CARD_POSITION_Z},
            ENEMY_CARD_ROTATION,
            Vec3(ENEMY_CARD_SCALE)};
}
// Moves at once while a battle is restored.
void MoveTo(engine::GameObject& object, const Pose& pose, float time, Ease ease) {
    // Ends any earlier movement first, because a card can be sent to a new place before it has
    // reached the last one.
    tween::Stop(object);
    if (BattleManagerBase::IsRecovering()) time = 0;
    tween::MoveTo(object, {.vector = pose.position, .time = time, .ease = ease, .isLocal = true});
    tween::RotateTo(object, {.vector = pose.angles, .time = time, .ease = ease, .isLocal = true});
    tween::ScaleTo(object, {.vector = pose.scale, .time = time, .ease = ease});
}
// The reference may be empty, so callers test it before they use the pile.
const engine::Ref<engine::GameObject>& PileOfSide(const BattleCardView& view) {
    auto const& scene = view.Battle().Scene;
    return view.IsPlayer() ? scene.CardHolder : scene.ECardHolder;
}

Vfx EnemyCardComes(BattleCardView& view, int slot) {
    Sequence all = CardStep(view, [](BattleCardView& card, auto&) {
        auto& object = *card.GameObject;
        // The parent is set first, so that the local angles and scale below already refer to the
        // container.
        object.SetParent(card.Battle().Scene.BtlContainer.Get(), true);
        if (auto const& pile = PileOfSide(card)) object.SetPosition(pile->Position());
        object.SetLocalEuler({0, 180, 0});
        object.SetLocalScale(Vec3(0.5f));
        card.SetForm(BattleCardView::Form::Back);
        card.SetSortingOrder(90);
    });
    // No step here waits for the flight of 0.4 seconds. A caller that needs the cards in place
    // adds its own wait, as EnemyMulliganSwapVfx does.
    all.Add(CardStep(
        view, [slot](BattleCardView& card, auto&) { MoveTo(*card.GameObject, EnemySlot(slot), 0.4f, Ease::OutCirc); }));
    all.Add(CardStep(view, [](BattleCardView& card, auto&) { card.Card().IsOnDraw = false; }));
    return all;
}
// Moves the card onto its deck and hides it there.
Vfx MoveCardBackToDeck(BattleCardView& view) {
    constexpr float time = 0.5f;
    Sequence all = CardStep(view, [](BattleCardView& card, auto&) {
        auto& object = *card.GameObject;
        object.SetParent(card.Battle().Scene.BtlContainer.Get(), true);
        auto const& pile = PileOfSide(card);
        // The pile's local position is used as the target in BtlContainer, so it fits only if the
        // pile has the same parent. Without a pile the card turns and shrinks on the spot. The
        // roll angles 280 and -100 are the same final pose, a full turn apart.
        MoveTo(object,
               {pile ? pile->LocalPosition() : object.LocalPosition(),
                {0, 180, card.IsPlayer() ? 280.0f : -100.0f},
                Vec3(0.5f)},
               time, Ease::InOutCubic);
    });
    if (view.IsPlayer()) all.Add(PlaySeVfx(SeType::SYS_HAND_MOVE_CENTER));
    // As long as the movement, so the card isn't hidden before it reaches the deck.
    all.Add(WaitVfx::Create(time));
    all.Add(CardStep(view, [](BattleCardView& card, auto&) {
        tween::Stop(*card.GameObject);
        card.SetForm(BattleCardView::Form::Hidden);
        card.GameObject->SetParent(card.Battle().Scene.PCardPlace.Get(), true);
    }));
    return all;
}
Vfx ReturnOldCardsVfx(ShownBattle& battle, const CardList& cards) {
    Parallel all;
    // All cards return at the same time, and an empty list gives an effect without steps.
    for (auto& card : cards) all.Add(MoveCardBackToDeck(battle.MakeCardView(card)));
    return all;
}
}  // namespace

Vec3 MulliganSpot(int index, int count) {
    auto const screen = engine::ScreenSize();
    // The width of the row in table units, 90% of the screen's aspect ratio. The fallback of 1.6
    // is the value for 16:9 and avoids a division by a height of 0.
    float const a = screen.y > 0 ? screen.x / screen.y * 0.9f : 1.6f, n = float(count);
    // The row is cut into equal parts with a card in the middle of each. With three cards on a
    // 16:9 screen, x is about -0.53, 0 and 0.53, y is -0.19 and z is -0.85 units. More cards move
    // up and back. The count must not be 0, because the width is divided by it.
    return EffectPlay::TableUnit * Vec3(a / n * (float(index) + 0.5f) - a / 2, 0.02f * n - 0.25f, 0.15f * n - 1.3f);
}

// ---- dealing
Vfx PlayerMulliganDrawVfx(ShownBattle& battle, const CardList& cardsDrawn, MulliganInfoControl& info) {
    Parallel flights;
    int index = 0;
    for (auto& card : cardsDrawn) {
        card.IsOnDraw = true;  // it can't be touched while it moves
        flights.Add(
            PlayerOpenCardVfx(battle.MakeCardView(card), MulliganSpot(index++, cardsDrawn.Count()), card.IsLegend()));
    }
    // Makes an effect from one of the display's show methods, which does nothing if the display is
    // gone.
    auto const step = [info = engine::Ref(info)](void (MulliganInfoControl::*show)()) {
        return InstantVfx::Create([info, show] {
            if (info) (info.Get()->*show)();
        });
    };
    // The flights run side by side, but everything added from here on waits for them. The display
    // then appears in two stages, and the sequence ends one second after the last flight.
    Sequence all(std::move(flights));
    all.Add(WaitVfx::Create(0.5f));
    all.Add(step(&MulliganInfoControl::ShowMulliganUI));
    all.Add(WaitVfx::Create(0.1f));
    all.Add(step(&MulliganInfoControl::ShowTimerUI));
    all.Add(WaitVfx::Create(0.4f));
    return all;
}
Vfx EnemyMulliganDrawVfx(ShownBattle& battle, const CardList& cardsDrawn) {
    Parallel all;
    int slot = 0;
    for (auto& card : cardsDrawn) all.Add(EnemyCardComes(battle.MakeCardView(card), slot++));
    return all;
}

Vfx MoveCardToMulliganZone(BattleCardView& view, MulliganInfoControl& info, int posIndex, bool isAbandon) {
    return CardStep(view, [info = engine::Ref(info), posIndex, isAbandon](BattleCardView& card, auto&) {
        if (!info) return;
        auto& object = *card.GameObject;
        // Must come before MoveTo, because the target position is relative to the zone.
        object.SetParent(&info->Zone(isAbandon), true);
        card.SetSortingOrder(140 + posIndex);  // above the display of the leaders' life
        MoveTo(object,
               {MulliganInfoControl::GetMulliganZoneCardPos(posIndex, isAbandon), Vec3(0),
                Vec3(MulliganInfoControl::CARD_SCALE)},
               0.3f, Ease::OutExpo);
    });
}

// ---- replacing cards
Vfx PlayerMulliganSwapVfx(ShownBattle& battle, const ExchangedCards& cards) {
    // The old cards fly back while the new ones are loaded and drawn; neither waits for the other.
    Parallel both = ReturnOldCardsVfx(battle, cards.given);
    // The flights are added behind the loading, so no card opens before its resources are
    // requested and this step is over.
    Sequence draws = LoadDrawCardsResourcesVfx(cards.drawn);
    Parallel flights;
    for (int i = 0; i < cards.drawn.Count(); ++i) {
        auto& card = cards.drawn[i];
        // The i-th drawn card takes the place in slots[i], so there must be a slot for each drawn
        // card. The count is fixed at 3, not the number of drawn cards, so that the new cards line
        // up with the ones that were kept.
        flights.Add(PlayerOpenCardVfx(battle.MakeCardView(card), MulliganSpot(cards.slots[std::size_t(i)], 3),
                                      card.IsLegend()));
    }
    draws.Add(std::move(flights));
    both.Add(std::move(draws));
    both.Add(PlaySeVfx(SeType::MULLIGAN_CARD_RETURN));
    Sequence all(std::move(both));
    all.Add(WaitVfx::Create(0.2f));
    return all;
}
Vfx EnemyMulliganSwapVfx(ShownBattle& battle, const ExchangedCards& cards) {
    Sequence all = LoadDrawCardsResourcesVfx(cards.drawn);
    // Unlike the player's swap, this runs in sequence: the old cards are back in the deck before
    // the new ones come.
    all.Add(ReturnOldCardsVfx(battle, cards.given));
    Parallel flights;
    for (int i = 0; i < cards.drawn.Count(); ++i)
        flights.Add(EnemyCardComes(battle.MakeCardView(cards.drawn[i]), cards.slots[std::size_t(i)]));
    all.Add(std::move(flights));
    // Covers the flight of 0.4 seconds, which EnemyCardComes doesn't wait for.
    all.Add(WaitVfx::Create(0.5f));
    return all;
}

// ---- the end
Vfx MulliganEndVfx(ShownBattle& battle, MulliganInfoControl& info) {
    auto const& player = battle.SideView(true).Side();
    auto const& enemy = battle.SideView(false).Side();
    // The title and the centre display go first, so that they don't cover the cards on their way
    // to the hand.
    Sequence all = InstantVfx::Create([info = engine::Ref(info)] {
        if (!info) return;
        info->HideMulliganTitle();
        info->HideMulliganCenterUI();
    });
    all.Add(PlayerEndDrawVfx(battle, player.HandCardList));
    all.Add(WaitVfx::Create(0.4f));
    // The opponent's cards follow only after the player's and the pause, and they are loaded
    // before they move to the hand.
    all.Add(LoadDrawCardsResourcesVfx(enemy.HandCardList));
    all.Add(OpponentDrawCardToHandVfx(battle, enemy.HandCardList, 0.3f, false, false));
    return all;
}
}  // namespace battle
