/*
 * Builds the effects of a draw, from the deck to the hand. DrawCardsVfx chooses the path by the
 * side of the first card, so a list must hold cards of one side only. The player's cards are first
 * shown side by side, then go into the hand together; the opponent's leave the pile and reach the
 * hand in a second part, which also shows them if the draw is open. Whether a card goes to the
 * hand or is destroyed is read from the rules while the effect is built. IsOnDraw marks cards on
 * their way and is cleared by steps at the end.
 */
#include "battle/view/moves/draw_effects.h"

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/combat/leaving_effects.h"
#include "battle/view/effects/effect_playback.h"
#include "battle/view/moves/card_reveal.h"
#include "engine/render/camera.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Vec3;
using quivel::SeType;

// ---- positions of drawn cards: side by side around the middle
Vec3 DrawPosition(int index, int count, bool isPlayer) {
    static constexpr int MAX_Z_POSITION_MULTIPLIER = 7;
    auto const screen = engine::ScreenSize();
    // A screen without height gets 1.6, the value for a 16:9 screen: 16 / 9 * 0.9.
    float const width = screen.y > 0 ? screen.x / screen.y * 0.9f : 1.6f, n = float(count);
    if (count == 1)
        return EffectPlay::TableUnit * (isPlayer ? Vec3(0.25f * width, -0.23f * width, -0.7f) : Vec3(0, -0.13f, -0.7f));
    // The count must be at least 1, because the width is divided by it. With three cards on a 16:9
    // screen, x is 0.8 * (1.6 / 3 * 0.5 - 0.8), about -0.43, for the first, 0 for the second and
    // 0.43 for the third. The row reaches its full spread at five cards, where the first factor is
    // 1, and z stops growing at seven.
    return EffectPlay::TableUnit * Vec3((0.1f * n + 0.5f) * (width / n * (float(index) + 0.5f) - width / 2),
                                        0.02f * n - (isPlayer ? 0.25f : 0.15f),
                                        0.15f * float(std::min(count, MAX_Z_POSITION_MULTIPLIER)) - 1.3f);
}
static Vfx SetOnDraw(const CardList& cards, bool isOnDraw) {
    // The step holds its own list, because it runs after the function that built it has returned.
    return InstantVfx::Create([cards, isOnDraw] {
        for (auto& card : cards) card.IsOnDraw = isOnDraw;
    });
}

// ---- the player's draws
Vfx PlayerDrawCardVfx(ShownBattle& battle, const CardList& cards, bool isOpenDrawSkill) {
    if (BattleManagerBase::IsRecovering()) return {};
    Parallel all;
    int index = 0;
    for (auto& card : cards) {
        // Set while the effect is built, so the card is already marked before the first step is
        // played. PlayerDrawCardToHandVfx clears it.
        card.IsOnDraw = true;
        auto& view = battle.MakeCardView(card);
        // Openly drawn cards go to the middle of the table, so only the others take a place in the
        // row.
        all.Add(isOpenDrawSkill ? OpenDrawSkillVfx(view, card.IsLegend())
                                : PlayerOpenCardVfx(view, DrawPosition(index++, cards.Count(), true), card.IsLegend()));
    }
    return all;
}
Vfx PlayerDrawCardToHandVfx(BattleCardView& view) {
    static constexpr float ADD_CARD_TIME = 0.25f;
    auto& card = view.Card();
    // Decided once for all steps below, so that they agree even if the card leaves the hand before
    // they are played.
    bool const isInHand = card.IsInHand();
    Sequence all = CardStep(view, [](BattleCardView& drawn, auto&) {
        if (auto const& place = drawn.Battle().Scene.PCardPlace) drawn.GameObject->SetParent(place.Get(), true);
    });
    if (isInHand)
        all.Add(CardStep(view, [](BattleCardView& drawn, BattlePlayerViewBase& side) {
            if (!BattleManagerBase::IsRecovering()) PlayCardSe(SeType::SET_CARD_TO_HAND);
            side.HandView().AddCardToView(drawn, ADD_CARD_TIME);
        }));
    else
        all.Add(LeavingEffects::DestroyHand(view, card.DeathTypeInfo));
    // The flight into the hand is only started by the step above; this wait gives it time to end
    // before the card's details appear.
    all.Add(WaitVfx::Create(ADD_CARD_TIME));
    if (isInHand) all.Add(view.ShowHandCardInfo(false));
    if (isInHand)
        all.Add(CardStep(view, [](BattleCardView& drawn, auto&) {
            drawn.UpdateCost();
            if (!BattleManagerBase::IsRecovering()) StartAtCard(quivel::EffectType::CMN_CARD_DRAW_2, drawn);
        }));
    all.Add(SetOnDraw({&card}, false));
    return all;
}
Vfx PlayerEndDrawVfx(ShownBattle& battle, const CardList& cards) {
    if (cards.Empty()) return {};
    Parallel moves;
    for (auto& card : cards) moves.Add(PlayerDrawCardToHandVfx(battle.MakeCardView(card)));
    Sequence all(std::move(moves));
    // Not skipped during recovery, unlike the showing of the cards: they must still get into the
    // hand, and the marks must go.
    all.Add(SetOnDraw(cards, false));
    all.Add(InstantVfx::Create([&battle] { battle.SideView(true).UpdateHandCardsPlayability(false); }));
    return all;
}

// ---- the opponent's draws
Vfx OpponentDrawCardVfx(ShownBattle& battle, const CardList& cards, bool isOpen) {
    if (BattleManagerBase::IsRecovering()) return {};
    Parallel moves;
    int index = 0;
    for (auto& card : cards) {
        auto& view = battle.MakeCardView(card);
        Sequence one;
        // The name would otherwise tell the player which card the opponent has drawn.
        if (!isOpen && !battle.IsAdminWatch())
            one.Add(CardStep(view, [](BattleCardView& drawn, auto&) { drawn.CardTemplate().HideNameLabel(); }));
        one.Add(OpponentOpenCardVfx(view, DrawPosition(index++, cards.Count(), false), card.IsLegend()));
        moves.Add(std::move(one));
    }
    Sequence all(std::move(moves));
    all.Add(SetOnDraw(cards, false));
    return all;
}
// A card that reveals itself when it is drawn must stay at its place in the hand.
static bool StaysInOrder(const CardList& cards) {
    // The flags are gathered over the whole list, since the hand is shuffled as a whole or not at
    // all.
    bool isHeard = false, isShown = false;
    for (auto& card : cards)
        for (auto& skill : card.Skills()) {
            isHeard |= skill.ReactsTo(Timing::OnWhenDraw);
            isShown |= skill.Declaration().FindPreprocess(ContentKeyword::open_card) != nullptr;
        }
    return isHeard && isShown;
}
Vfx OpponentDrawCardToHandVfx(ShownBattle& battle, const CardList& cards, float inHandTime, bool isOpenDrawSkill,
                              bool skipShuffle) {
    static constexpr float CARD_OPEN_WAIT_TIME = 0.3f;
    if (cards.Empty()) return {};
    // The moves are gathered apart from the sequence: open cards are shown one after the other,
    // and only after the last of them do all cards go to the hand together.
    Sequence all;
    Parallel moves;
    for (auto& card : cards) {
        auto& view = battle.MakeCardView(card);
        moves.Add(card.IsInHand() ? CardStep(view,
                                             [inHandTime](BattleCardView& drawn, BattlePlayerViewBase& side) {
                                                 PlayCardSe(SeType::SET_CARD_TO_HAND);
                                                 side.InPlayView().RemoveCardFromView(drawn, 0.1f);
                                                 side.HandView().AddCardToView(drawn, inHandTime);
                                             })
                                  : LeavingEffects::DestroyHand(view, card.DeathTypeInfo));
        if (isOpenDrawSkill) all.Add(OpenDrawSkillVfx(view, card.IsLegend()));
    }
    if (isOpenDrawSkill) all.Add(WaitVfx::Create(CARD_OPEN_WAIT_TIME));
    all.Add(std::move(moves));
    all.Add(WaitVfx::Create(inHandTime));
    all.Add(SetOnDraw(cards, false));
    // Shuffling comes last, when the new cards are in the hand, so that their places don't tell
    // which cards were just drawn.
    if (!skipShuffle && !StaysInOrder(cards)) all.Add(battle.SideView(cards[0].IsPlayer()).HandView().ShuffleHand());
    return all;
}

Vfx DrawCardsVfx(ShownBattle& battle, const CardList& cards, bool isOpen, bool isSkipShuffle) {
    if (cards.Empty()) return {};
    Sequence all;
    if (cards[0].IsPlayer()) {
        all.Add(PlayerDrawCardVfx(battle, cards, isOpen));
        all.Add(PlayerEndDrawVfx(battle, cards));
        return all;
    }
    // Loads the cards now, so that they are ready when the opponent plays them. Revealed cards load when they are
    // shown.
    if (!isOpen && !battle.IsAdminWatch()) {
        for (auto& card : cards) battle.MakeCardView(card);
        all.Add(LoadDrawCardsResourcesVfx(cards));
    }
    // Left out if an admin watches an open draw: OpponentDrawCardVfx would show them the face of
    // each card, and the next effect would show it again.
    if (!isOpen || !battle.IsAdminWatch()) all.Add(OpponentDrawCardVfx(battle, cards, isOpen));
    all.Add(OpponentDrawCardToHandVfx(battle, cards, 0.4f, isOpen, isSkipShuffle));
    return all;
}
}  // namespace battle
