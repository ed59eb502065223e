// What touches do in a battle, and what they must not do after an interruption.
#include <algorithm>

#include "battle/view/cards/standing_figure.h"
#include "battle/view/combat/free_figure.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/touch/attack_select_control.h"
#include "engine/render/camera.h"
#include "engine/render/figure.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/settings/running_battle.h"
#include "touched_battle.h"

namespace quivel {
// Each step goes on in the same battle, because starting one takes longest.
static bool AllInTheAudienceRaiseTheirArms() {
    auto const* const audience = engine::FindObject("audience");
    auto const people = audience ? audience->Children() : std::vector<engine::GameObject*>{};
    // Without people, all_of would be true, and a missing audience would count as a cheering one.
    return !people.empty() &&
           std::ranges::all_of(people, [](auto* person) { return person->Find("arms")->ActiveSelf(); });
}
// One attacker aims three times. A pause breaks off the first two attempts, at the follower and at
// the leader, and the third one strikes. The attack must therefore still be unused after both
// pauses, or the last part has nothing to attack with.
static void AnAttackHitsItsTargetUnlessItIsInterrupted(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto &attacker = game.Summon(true), &target = game.Summon(false);
    game.Rest();
    int const life = target.Life();

    auto const isLit = [&](const BattleCardBase& card) {
        return battle.CardView(card).CardTemplate().FrameEffectNormal->ActiveSelf();
    };
    // The wait keeps the queue busy, so the aim starts while effects are still running. Their end
    // must not switch off the glow that the aim has just switched on.
    battle.VfxMgr->RegisterSequentialVfx(battle::WaitVfx::Create(1));
    game.Aim(attacker, target);
    EXPECT_TRUE(game.IsAiming() && isLit(target));
    EXPECT_TRUE(game.Until([&] { return battle.VfxMgr->IsEnd(); }, 5));
    // Gives whatever runs at the end of the queue two frames to touch the frames of the cards
    // before the glow is checked again.
    game.Frames(2);
    EXPECT_TRUE(isLit(target)) << "the target must glow when earlier effects have ended";
    battle.Pause();
    EXPECT_FALSE(isLit(target));
    EXPECT_FALSE(game.IsAiming());
    // The finger is still down during the pause, so its release arrives afterwards and right on
    // the target. It must not count as an attack.
    game.Point(Event::Type::Up, game.Place(target));
    EXPECT_EQ(attacker.AttackableCount, 1) << "a pause cancels the arrow";

    auto const& leader = battle.CardView(game.Side(false).Class());
    // Noted before the aim, since the leader's rotation must be the same before and during it.
    auto const leaning = leader.CardWrapObject().LocalRotation();
    game.Aim(attacker, leader.Card());
    EXPECT_EQ(battle.PlayerView().AttackSelectControl().currentAttackTarget(), &leader);
    EXPECT_EQ(leader.CardWrapObject().LocalRotation(), leaning) << "the leader leans back, even as a target";
    // Each part of the arrow is projected on its own, because the arrow can bend out of the screen
    // even if both of its ends are inside.
    for (auto const* mark : battle.Scene.Arrow->Children())
        EXPECT_LT(battle.Scene.BattleCamera->WorldToScreenPoint(mark->Position()).y, engine::ScreenSize().y)
            << "the arrow leaves the screen";
    // Ends this aim without an attack, so that the attacker can still strike the follower below.
    battle.Pause();
    game.Point(Event::Type::Up, game.Place(target));

    game.Aim(attacker, target);
    // Checked before the release, so that the raised arms further down can only come from the hit.
    EXPECT_FALSE(AllInTheAudienceRaiseTheirArms());
    game.Point(Event::Type::Up, game.Place(target));
    EXPECT_EQ(attacker.AttackableCount, 0);
    // The life falls with the release itself, without waiting for a frame. The cheering belongs to
    // the animation and is therefore waited for.
    EXPECT_LT(target.Life(), life);
    EXPECT_TRUE(game.Until(AllInTheAudienceRaiseTheirArms, 3));
    game.Rest();
}
static void AnAttackNeverHitsTheFollowerThatMovesUp(TouchedBattle& game) {
    auto& battle = game.Battle();
    // A row closes a gap under a resting finger. The attack still hits the original target, or nothing if that target
    // is gone.
    auto &strong = game.Summon(true, 101811040), &next = game.Summon(true);
    auto &falling = game.Summon(false), &second = game.Summon(false), &meant = game.Summon(false);
    game.Rest();
    int const whole = meant.Life(), unhurt = second.Life();
    // The first attacker strikes one follower, and while that one still falls, the second attacker
    // aims. The finger then rests until the row has closed, and only after that is it lifted.
    auto const aimWhileFalls = [&](BattleCardBase& struck, BattleCardBase& aimedAt) {
        // Computed before the strike. Later the row has moved, and the place of the same card
        // would be another one, while the finger has to stay where it was.
        auto const beside = game.Place(aimedAt) - engine::Vec2(32, 0);
        // This follower strikes in both rounds, so its attack is given back at the start of each.
        strong.AttackableCount = 1;
        game.Aim(strong, struck);
        game.Point(Event::Type::Up, game.Place(struck));
        game.Aim(next, aimedAt);
        game.Point(Event::Type::Move, beside);
        game.Rest();
        // Read before the release, because that ends the aim.
        auto* const target = battle.PlayerView().m_CurrentTarget.Get();
        game.Point(Event::Type::Up, beside);
        return target;
    };
    // In the first round the struck follower is also the one aimed at. Once it is gone, no target
    // may remain, although its neighbour can now be under the finger.
    EXPECT_EQ(aimWhileFalls(falling, falling), nullptr) << "the falling follower was still visible";
    // The second attacker has kept its attack, which the next round needs: only the first attacker
    // gets a new one there.
    EXPECT_TRUE(second.Life() == unhurt && next.AttackableCount == 1);
    // Here the aim is at a neighbour that survives. It stays the target while the row moves, and
    // it is the one that loses life.
    EXPECT_EQ(aimWhileFalls(second, meant), &meant);
    EXPECT_LT(meant.Life(), whole);
    game.Rest();
}
static void AFusionTakesTheTickedMaterial(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto &furnace = game.Draw(101811040), &material = game.Draw(100011010);
    game.Rest();
    // With a lowered hand the first tap only raises it, so another one is needed to choose the
    // card. With a raised hand that extra tap would already be the choice.
    if (!battle.PlayerView().HandControl().IsHandStateFocus()) game.Tap(furnace);
    game.Tap(furnace);
    EXPECT_EQ(game.Play("tap FusionButton"), "");
    game.Rest();
    // The taps below mean something else if no choice is open, so the step stops here.
    ASSERT_TRUE(battle.PlayerView().IsSelecting) << "the card must ask for materials";
    game.Tap(material);
    EXPECT_EQ(game.Play("tap FusionDecisionButton"), "");
    game.Rest();
    // The material is used up, while the card that took it stays in the hand and remembers the
    // fusion for this turn.
    EXPECT_FALSE(material.IsInHand());
    EXPECT_TRUE(furnace.IsInHand() && furnace.IsAlreadyFusionInThisTurn());
    EXPECT_TRUE(game.Side(true).IsSelfTurn) << "the button ends the choice, not the turn";
}
static void ADraggedCardStaysAboveTheHand(TouchedBattle& game) {
    auto& battle = game.Battle();
    // A card that the player drags is drawn above the hand, even if new cards arrive.
    auto& held = game.Draw(100011010);
    game.Rest();
    auto const from = game.Place(held);
    game.Point(Event::Type::Down, from);
    // Two moves upwards make the touch a drag; IsOnMove confirms it below.
    for (float const y : {60.f, 120.f}) game.Point(Event::Type::Move, from + engine::Vec2(0, y));
    // The depth is read when the drag has begun, then compared after 120 frames, in which the new
    // card has had time to join the hand and the others to be sorted again.
    int const depth = battle.CardView(held).CardTemplate().CardPanel->depth;
    EXPECT_TRUE(held.IsOnMove);
    game.Draw(100011010);
    game.Frames(120);
    EXPECT_EQ(battle.CardView(held).CardTemplate().CardPanel->depth, depth);
    // The pause breaks off the drag before the finger is lifted, so the card isn't played and the
    // hand is left in order for the next step.
    battle.Pause();
    game.Point(Event::Type::Up, from);
    game.Rest();
}
static void AnAttackEndsWithTheTurn(TouchedBattle& game) {
    auto& battle = game.Battle();
    game.Point(Event::Type::Down, {240, 360}), game.Point(Event::Type::Up, {240, 360});
    EXPECT_FALSE(battle.PlayerView().HandControl().IsHandStateFocus()) << "a tap on the table lowers the hand";
    auto &other = game.Summon(true), &foe = game.Summon(false);
    game.Rest();
    game.Aim(other, foe);
    EXPECT_TRUE(game.IsAiming());
    // Kept for both releases below, so that each of them happens on the follower and would be an
    // attack if the aim were still alive.
    auto const at = game.Place(foe);
    auto const& figure = battle.CardView(foe).FigureInPlay()->Figure();
    constexpr float margin = 20;  // of the picture
    // The point is 20 below the upper edge of the figure. With a rectangle that starts at -100 and
    // is 200 high, it would be at -100 + 200 - 20 = 80.
    auto const head = figure.LocalRect().y + figure.LocalRect().height - margin;
    game.Point(
        Event::Type::Move,
        engine::Vec2(battle.Scene.BattleCamera->WorldToScreenPoint(figure.gameObject().TransformPoint({0, head, 0}))));
    EXPECT_EQ(battle.PlayerView().m_CurrentTarget.Get(), &foe)
        << "the leader's area must not cover the follower's head";
    // The turn ends while the finger is down and the arrow is out. The release after it must find
    // neither an aim nor anything else that handles the touch.
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(true));
    int const now = foe.Life();
    game.Point(Event::Type::Up, at);
    EXPECT_EQ(foe.Life(), now) << "the follower's turn is over";
    EXPECT_FALSE(game.IsAiming());
    EXPECT_FALSE(battle.TouchControl->HasTouchProcessor());

    // A player who drags a follower during the opponent's turn must not attack with it when their own turn begins.
    game.Aim(other, foe);
    EXPECT_FALSE(game.IsAiming());
    // The finger has been down since the opponent's turn. Five frames are enough for the state to
    // say that it is the player's turn, but the drag must not turn into an aim then.
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(false));
    game.Frames(5);
    EXPECT_TRUE(game.Side(true).IsSelfTurn && !game.IsAiming());
    game.Point(Event::Type::Up, at);
    EXPECT_EQ(foe.Life(), now) << "the turn hasn't been shown yet";
}

// The steps before the last one need the player's own turn. The last one ends turns, so it can't
// be moved forward.
TEST(BattleTouch, AttacksAndFusesAndLetsGoWhenItIsInterrupted) {
    FullDevice const device;
    TouchedBattle game(device.path);
    AnAttackHitsItsTargetUnlessItIsInterrupted(game);
    AnAttackNeverHitsTheFollowerThatMovesUp(game);
    AFusionTakesTheTickedMaterial(game);
    ADraggedCardStaysAboveTheHand(game);
    AnAttackEndsWithTheTurn(game);
}

TEST(BattleTouch, SaysWhyACardDoesNotDoWhatThePlayerWants) {
    FullDevice const device;
    TouchedBattle game(device.path);
    auto& battle = game.Battle();
    // The label may keep its old text after the panel is hidden, so the text counts only while the
    // panel is active.
    auto const message = [&] {
        auto const& scene = battle.Scene;
        return scene.AlertDialogue->ActiveSelf() ? scene.AlertDialogueLabel->text : "";
    };
    constexpr int closedSociety = 101612010, thrownLantern = 100014010, rootPeddler = 100111010;
    auto& society = game.Summon(false, closedSociety, true);
    auto &spell = game.Draw(thrownLantern), &peddler = game.Draw(rootPeddler);
    // Enough points for either card, so that the cost can't be the reason for a message.
    game.Side(true).Pp = 10;
    game.Rest();
    if (!battle.PlayerView().HandControl().IsHandStateFocus()) game.Tap(spell);
    game.LetGo(spell, 30);
    EXPECT_TRUE(spell.IsInHand());
    EXPECT_EQ(message(), "Closed Society blocks this card.") << "after a quick drag, too";
    // After a release, the message goes by itself within 90 frames.
    game.Frames(90);
    EXPECT_EQ(message(), "");
    auto const inHand = game.Place(spell);
    game.Point(Event::Type::Down, inHand);
    for (float const y : {60.f, 120.f, 200.f}) game.Point(Event::Type::Move, inHand + engine::Vec2(0, y));
    // Longer than the 90 frames after which the message of the released card was gone: while the
    // card is held, it has to stay.
    game.Frames(110);
    EXPECT_EQ(message(), "Closed Society blocks this card.");
    auto const& panel = *battle.Scene.AlertDialogue;
    auto const place = panel.LocalPosition();
    // Watches for up to 180 frames and stops at the first movement. Checking only at the end would
    // miss a panel that slides away and is back in its place by then.
    for (int i = 0; i < 180 && panel.LocalPosition() == place; ++i) game.Frames(1);
    EXPECT_EQ(panel.LocalPosition(), place) << "it must not slide in again while the card is held";
    game.Point(Event::Type::Up, inHand + engine::Vec2(0, 200));
    // Two frames instead of 90: a message that stood throughout the drag needs no more time after
    // the release.
    game.Frames(2);
    EXPECT_EQ(message(), "") << "it was read while the card was held";

    // The card's text still promises a Fanfare, so the game warns before the card is played.
    auto const at = game.Place(peddler);
    // Unlike the spell, this card can be played. The warning concerns only its effect, so it must
    // be there during the drag, and the release must still put the card into play.
    game.Point(Event::Type::Down, at);
    for (float const y : {60.f, 120.f, 200.f}) game.Point(Event::Type::Move, at + engine::Vec2(0, y));
    EXPECT_EQ(message(), "Closed Society blocks its Fanfare.");
    game.Point(Event::Type::Up, at + engine::Vec2(0, 200));
    EXPECT_EQ(game.Play("see Closed Society blocks its Fanfare."), "") << "the side log says it, too";
    game.Rest();
    EXPECT_TRUE(peddler.IsInplay());

    // The second tap must bring the hint up again, not merely find it or close it.
    for (int taps = 0; taps < 2; ++taps) EXPECT_EQ(game.Play("tap EpPanel\npause 0.1\nsee Can evolve in"), "");
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(true));
    // Lets the change of turns get under way, so that the refusal below comes from the opponent's
    // turn and no longer from the blocked card.
    game.Frames(30);
    game.LetGo(spell, 5);
    EXPECT_EQ(message(), "It's your opponent's turn.");
    game.Frames(100);
    EXPECT_EQ(message(), "") << "it covers the opponent's moves";
    EXPECT_TRUE(society.IsInplay());
}

// Objects of different layers can belong to different cameras. Taking the camera of the object's
// own layer makes the results comparable in pixels, with y growing upwards.
static engine::Vec2 OnScreen(const engine::GameObject& object) {
    return engine::Vec2(engine::Camera::ForLayer(object.layer)->WorldToScreenPoint(object.Position()));
}
// Works in the figure's own coordinates, so its lean and size are already taken into account. Only
// the solid part of the picture counts as covering.
static bool IsBehind(const engine::GameObject& number, const battle::FreeFigure& figure) {
    auto const& picture = *figure.gameObject().GetComponent<engine::Picture>();
    auto const& solid = picture.mainTexture->solid;
    auto const at = figure.gameObject().InverseTransformPoint(number.Position());
    // The origin is in the middle of the picture, so adding 0.5 turns the offset into a share from
    // the left or lower edge. With a width of 400, an x of -100 becomes 0.25; if the solid part
    // starts at 0.1, the number is 0.15 inside it.
    float const x = at.x / float(picture.width) + 0.5f - solid.x, y = at.y / float(picture.height) + 0.5f - solid.y;
    return x > 0 && x < solid.width && y > 0 && y < solid.height;
}
// This figure is made of slices, so the number is compared with each of them. A number between two
// slices counts as visible, although it is inside the picture's outline.
static bool IsBehind(const engine::GameObject& number, const battle::StandingFigure& standing) {
    auto const& picture = standing.Figure();
    auto const at = picture.gameObject().InverseTransformPoint(number.Position());
    float const x = at.x / float(picture.width) + 0.5f, y = at.y / float(picture.height) + 0.5f;
    return std::ranges::any_of(picture.mainTexture->slices, [x, y](const engine::Rect& part) {
        return x > part.x && x < part.x + part.width && y > part.y && y < part.y + part.height;
    });
}
static void AStormingFigureLeavesTheEnemiesNumbersInSight(TouchedBattle& game) {
    constexpr int giant = 100011050, sovereign = 101241010;
    auto& battle = game.Battle();
    while (game.Side(false).InPlayCards().Count() < 5) game.Summon(false);
    for (int const id : {giant, sovereign}) {
        auto const& figure = *battle.CardView(game.Summon(true, id)).FigureInPlay();
        game.Rest();
        // The lean is checked only after 60 more frames, to give the figure time to take its pose.
        game.Frames(60);
        // Angles can be given from 0 to 360, where a lean of -10 reads as 350. The remainder
        // brings it back to the range from -180 to 180, so that it can be compared with -8.
        float const lean = std::remainder(figure.gameObject().LocalEuler().z, 360.0f);
        EXPECT_LT(lean, -8) << "it can attack, so it leans towards the opponent";
        for (auto& enemy : game.Side(false).InPlayCards()) {
            auto const& numbers = battle.CardView(enemy).CardTemplate();
            for (auto const* number : {&numbers.AtkLabelTemp, &numbers.LifeLabelTemp})
                EXPECT_FALSE(IsBehind((*number)->gameObject(), figure)) << id;
        }
    }
}
// Two attackers take turns on the leader and four followers. Each fight is watched frame by frame,
// because the numbers could be covered for a moment and be free again at rest.
static void AFightLeavesItsNumbersInSight(TouchedBattle& game) {
    constexpr int boar = 101011020, furnace = 101811040;
    auto& battle = game.Battle();
    auto &left = game.Summon(true, furnace), &right = game.Summon(true, boar);
    std::vector<BattleCardBase*> targets{&game.Side(false).Class()};
    for (int i = 0; i < 4; ++i) targets.push_back(&game.Summon(false));
    game.Rest();
    for (std::size_t i = 0; i < targets.size(); ++i) {
        // Even indices go to the right attacker, odd ones to the left. The leader is target 0, so
        // the right one strikes targets 0, 2 and 4, and the left one 1 and 3.
        auto &attacker = i % 2 ? left : right, &target = *targets[i];
        auto const& own = battle.CardView(attacker).CardTemplate();
        auto const& others = battle.CardView(target).CardTemplate();
        // The place of the life number before the fight. At the moment of the strike it may be at
        // most 30 pixels away, even though the figure has left.
        auto const stand = OnScreen(own.LifeLabelTemp->gameObject());
        // Both attack more than once in the same turn, so the attack is given back each time.
        attacker.AttackableCount = 1;
        game.Aim(attacker, target);
        game.Point(Event::Type::Up, game.Place(target));
        int seen = 0;
        for (int frame = 0; frame < 40; ++frame) {
            game.Frames(1);
            // The loose figure exists only during part of the fight, so it is looked up again in
            // each frame. Frames without it aren't counted.
            auto const* const figure = own.gameObject().GetComponentInChildren<battle::FreeFigure>();
            if (!figure) continue;
            // The attack stays to the left of the life; one pixel is allowed for rounding. If the
            // card were turned over with the figure, the two would change places.
            EXPECT_LE(OnScreen(own.AtkLabelTemp->gameObject()).x, OnScreen(own.LifeLabelTemp->gameObject()).x + 1);
            // Counts frames with a loose figure, not frames since the release, so a late start
            // doesn't shift the moment that is checked.
            if (++seen != 26) continue;  // it strikes
            EXPECT_LT(glm::length(OnScreen(own.LifeLabelTemp->gameObject()) - stand), 30) << "the stand stays";
            EXPECT_EQ(engine::FindObject("EmptyCard") != nullptr, target.IsUnit()) << "a figure leaves its card";
            for (auto const* enemy : targets) {
                auto const& numbers = battle.CardView(*enemy).CardTemplate();
                // A label can be missing or hidden, as a leader need not show an attack. The
                // pointer is tested first, because the other two conditions read through it.
                for (auto const* number : {&numbers.LifeLabelTemp, &numbers.AtkLabelTemp})
                    EXPECT_FALSE(*number && (*number)->gameObject().ActiveInHierarchy() &&
                                 IsBehind((*number)->gameObject(), *figure))
                        << "target " << i << " hides " << enemy->Index;
            }
        }
        // With fewer frames, the checks at the strike would never have run, and the loop would
        // have passed without testing them.
        EXPECT_GE(seen, 26);
        EXPECT_EQ(others.LifeLabelTemp->Enabled(), target.IsClass() || target.Life() > 0) << "no life below 0";
        EXPECT_TRUE(target.IsClass() || others.Printed->ActiveSelf()) << "its own card keeps its name";
        game.Rest();
        // The empty card stands in for the figure only during the fight, and none may be left for
        // the next target.
        EXPECT_FALSE(engine::FindObject("EmptyCard"));
    }
}
static void AFigureIsTouchedUpToItsHead(TouchedBattle& game) {
    auto& battle = game.Battle();
    for (bool const isPlayer : {true, false}) {
        auto const& card = game.Summon(isPlayer);
        game.Rest();
        auto const& figure = *battle.CardView(card).FigureInPlay();
        // Goes up 95 percent of the figure's height, which is still on the head but far from the
        // card's middle. The leader's or a neighbour's area could take the touch there.
        auto const head = figure.gameObject().TransformPoint({0, 0.95f * figure.Extent().y, 0});
        auto const at = engine::Vec2(battle.Scene.BattleCamera->WorldToScreenPoint(head));
        EXPECT_EQ(battle.TouchControl->TouchCard(at), &card) << isPlayer;
    }
}
static void TheLogReturnsTheOpponentsCards(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto const& others = battle.CardView(game.Side(false).HandCardList[0]);
    // Pressing and lifting at the same place makes a tap on the opponent's hand. That comes before
    // the log is opened, so that the log has cards to put back.
    for (auto const type : {Event::Type::Down, Event::Type::Up}) game.Point(type, OnScreen(*others.GameObject));
    game.Frames(30);
    EXPECT_EQ(game.Play("tap BattleLogButton\npause 1\ntap CloseButton\npause 1"), "");
    EXPECT_EQ(others.GameObject->Parent(), battle.Scene.EHandDeck.Get()) << "they must return to the opponent's deck";
}
static void ADisconnectedOpponentsNoticeLeavesTheLifeInSight(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto const& theirs = battle.CardView(game.Side(false).Class());
    battle.PlayNow(theirs.ClassCharacter()->SetWaiting(true));
    // The shapes are 4:3, 20:9 and 16:9. The last one is also the size that the following steps
    // start with.
    for (auto [width, height] : {std::pair(1024, 768), {1600, 720}, {1280, 720}}) {
        engine::SetScreenSize(width, height);
        game.Frames(60);
        int seen = 0;
        for (auto* plate : engine::FindComponents<engine::Sprite>()) {
            auto const& object = plate->gameObject();
            // Both parents are tested before the name is read, since sprites near the root don't
            // have two levels above them.
            if (!object.ActiveInHierarchy() || !object.Parent() || !object.Parent()->Parent()) continue;
            if (!object.Parent()->Parent()->name.starts_with("EnvironmentMessage")) continue;
            ++seen;
            // The sprite's origin is in its middle, so half the width leads to its right end. That
            // end must stay 40 pixels to the left of the life number.
            auto const end = engine::Camera::ForLayer(object.layer)
                                 ->WorldToScreenPoint(object.TransformPoint({float(plate->width) / 2, 0, 0}));
            EXPECT_LT(end.x, OnScreen(theirs.CardTemplate().LifeLabelTemp->gameObject()).x - 40) << width;
        }
        // If the notice were renamed or never shown, the loop would compare nothing. The count
        // makes that a failure.
        EXPECT_EQ(seen, 1);
    }
    battle.PlayNow(theirs.ClassCharacter()->ResetStatusInfo());
}
static void LeadersFacesShowTheirLifeAndWords(TouchedBattle& game) {
    auto& battle = game.Battle();
    auto& leader = battle.CardView(game.Side(false).Class());
    auto const& figure = *leader.GameObject->GetComponentInChildren<engine::Skeleton>(true);
    // Of 20 life points, 9 still leave the face calm and 8 make it worried. The 12 comes last to
    // show that healing takes the worry away again.
    for (auto [life, face] : {std::pair(9, ""), {8, "worried"}, {12, ""}}) {
        battle.PlayNow(battle::RefreshHealthVfx(leader, life, 20, 20));
        EXPECT_EQ(figure.calmFace, face) << life;
    }
    battle.PlayNow(leader.ClassCharacter()->ShowVoiceMessage("Hello!"));
    EXPECT_EQ(figure.calmFace, "speaking") << "as long as the balloon is there";
    // The balloon is still there while the option goes off and on. The face must follow both ways,
    // so switching it on again brings back the speaking one without a new message.
    for (auto [isAnimated, face] : {std::pair(false, ""), {true, "speaking"}}) {
        leader.ClassCharacter()->SetAnimationEnable(isAnimated);
        EXPECT_EQ(figure.calmFace, face) << "the option switches all of it off";
    }
    battle.PlayNow(leader.ClassCharacter()->HideVoiceMessage());
    EXPECT_EQ(figure.calmFace, "");
    // The comparisons above look only at names. A name without a skin would pass them and show
    // nothing, so the skins themselves are checked too.
    for (auto const* face : {"worried", "speaking", "proud"}) EXPECT_TRUE(figure.HasSkin(face)) << face;
}
static void CountsLieOnTheLeadersBox(TouchedBattle& game) {
    auto& battle = game.Battle();
    // Three screen shapes with the panels shown in both ways make six layouts, each checked for
    // both sides.
    for (auto [width, height] : {std::pair(1024, 768), {1600, 720}, {1280, 720}})
        for (bool const isAlways : {false, true}) {
            Prefs::SetBool(Prefs::SHOW_PANEL_ALWAYS, isAlways);
            RunningBattleSettings::UpdateStatusPanels();
            engine::SetScreenSize(width, height);
            game.Frames(60);
            for (bool const isPlayer : {true, false}) {
                auto const& scene = battle.Scene;
                // The pile on the table and the plate with its count are placed separately, so
                // their places are compared on the screen, where the player sees them together.
                auto const deck = OnScreen(*(isPlayer ? scene.CardHolder : scene.ECardHolder));
                auto const leader = OnScreen(*battle.CardView(game.Side(isPlayer).Class()).GameObject);
                int seen = 0;
                for (auto const* plate :
                     battle.SideView(isPlayer).StatusParentPanel->GetComponentsInChildren<engine::Sprite>()) {
                    if (!plate->spriteName.starts_with("battle_count_")) continue;
                    ++seen;
                    auto const at = OnScreen(plate->gameObject()), way = at - leader;
                    // Measured from the leader: at most 140 pixels to either side and between 90
                    // and 130 below. Screen heights grow upwards, so below is negative.
                    EXPECT_TRUE(std::abs(way.x) < 140 && way.y < -90 && way.y > -130)
                        << plate->spriteName << width << isPlayer << ": " << way.x << ", " << way.y;
                    if (plate->spriteName != "battle_count_deck") continue;
                    EXPECT_LT(glm::length(at - deck), 10) << "drawn cards come from there" << width << isPlayer;
                    // Just inside both ends of the plate: with a width of 100, the points are 45
                    // to the left and right of its middle. The first object hit there must be the
                    // deck's own, or something else lies over it and takes the press.
                    for (float const side : {-0.45f, 0.45f}) {
                        auto const end = plate->gameObject().TransformPoint({side * float(plate->width), 0, 0});
                        auto const& front = *engine::Camera::ForLayer(plate->gameObject().layer);
                        auto const hits = engine::HitsAt(engine::Vec2(front.WorldToScreenPoint(end)));
                        EXPECT_TRUE(!hits.empty() && hits[0].object->tag == (isPlayer ? "CardHolder" : "ECardHolder"))
                            << "the player can press all of the deck's plate" << width << isPlayer << side;
                    }
                }
                EXPECT_EQ(seen, 3);
            }
        }
    // The option is stored outside the battle, so it is set back for the steps that follow.
    Prefs::SetBool(Prefs::SHOW_PANEL_ALWAYS, false);
}
static void AFullHandLeavesTheLeaderInSight(TouchedBattle& game) {
    auto& battle = game.Battle();
    // The narrowest of the tested shapes leaves the least room between the leader and the raised
    // hand.
    engine::SetScreenSize(1024, 768);
    Prefs::SetBool(Prefs::FIXEDUSE_COST_INFO, true);
    RunningBattleSettings::ApplyFixedUseCostInfo();
    while (game.Side(true).HandCardList.Count() < battle::HandControl::MAX_CARDS) game.Draw(100011010);
    game.Rest();
    battle.PlayNow(battle.PlayerView().HandView().HandFocus());
    game.Frames(60);
    // The first card is the one next to the leader. Its lower left corner, 98 to the left and 131
    // below the middle, must be at least 20 pixels to the right of the leader's centre.
    auto const& card = battle.CardView(game.Side(true).HandCardList[0]).CardTemplate().Collider;
    auto const corner =
        battle.Scene.BattleCamera->WorldToScreenPoint(card->gameObject().TransformPoint({-98, -131, 0}));
    auto const& leader = *battle.CardView(game.Side(true).Class()).GameObject;
    EXPECT_GT(corner.x, OnScreen(leader).x + 20) << "on a narrow screen, a full row must not cover the leader's face";
    for (auto& each : game.Side(true).HandCardList) game.Place(each);  // fails if another card covers its middle
    // Back to the wide size with the hand still full and raised. The leader has to find a new
    // place here, not only when the battle starts.
    engine::SetScreenSize(1280, 720);
    game.Frames(60);
    EXPECT_GT(OnScreen(leader).y, 60) << "the leader must stay visible after the window has changed";
}

static void AFullHandIsWholeBelowTheFollowersNumbers(TouchedBattle& game) {
    auto& battle = game.Battle();
    Prefs::SetBool(Prefs::FIXEDUSE_COST_INFO, false);
    auto const& follower = battle.CardView(game.Summon(true));
    game.Rest();
    battle.PlayNow(battle.PlayerView().HandView().HandUnfocus());
    // The last entry is the usual size and no longer watched, so both settings are back to normal
    // when the loop ends.
    for (auto [width, height, isWatched] :
         {std::tuple(1280, 720, true), {1024, 768, false}, {1680, 720, false}, {1280, 720, false}}) {
        battle.GetBattle().IsWatchBattle = isWatched;  // also in replays
        RunningBattleSettings::ApplyFixedUseCostInfo();
        engine::SetScreenSize(width, height);
        game.Frames(60);
        float const numbers = OnScreen(follower.CardTemplate().LifeLabelTemp->gameObject()).y;
        for (auto& each : game.Side(true).HandCardList) {
            auto const& card = battle.CardView(each).CardTemplate().Collider->gameObject();
            // Cards in a fan are tilted, so the left and right corners of one card are at
            // different heights. Both are tested at the lower and the upper edge.
            for (int const side : {-98, 98}) {
                auto const at = [&](int y) {
                    return battle.Scene.BattleCamera->WorldToScreenPoint(card.TransformPoint({side, y, 0})).y;
                };
                // The lower corners must be above the screen's lower edge, and the upper ones at
                // least 15 pixels below the follower's numbers. This leaves a band into which the
                // whole row has to fit.
                EXPECT_GT(at(-131), 0) << width;
                EXPECT_LT(at(131), numbers - 15) << width;
            }
        }
    }
}

TEST(BattleTouch, LeavesTheOpponentsCardsAndTheLeadersLifeInSight) {
    FullDevice const device;
    TouchedBattle game(device.path);
    AFigureIsTouchedUpToItsHead(game);
    AFightLeavesItsNumbersInSight(game);
    AStormingFigureLeavesTheEnemiesNumbersInSight(game);
    TheLogReturnsTheOpponentsCards(game);
    auto& hands = game.Battle().PlayerView().HandView();
    // The lowering is created while the hand has its old state and is played after the raising.
    // The steps below then go on from a hand whose effects ran in the wrong order.
    auto back = hands.HandUnfocus();
    game.Battle().PlayNow(hands.HandFocus());
    game.Battle().PlayNow(std::move(back));  // runs late, although it was created first
    ADisconnectedOpponentsNoticeLeavesTheLifeInSight(game);
    LeadersFacesShowTheirLifeAndWords(game);
    CountsLieOnTheLeadersBox(game);
    AFullHandLeavesTheLeaderInSight(game);
    // Needs the full hand that the step before it has filled; with fewer cards, the row would be
    // tested in an easier case.
    AFullHandIsWholeBelowTheFollowersNumbers(game);
}
}  // namespace quivel
