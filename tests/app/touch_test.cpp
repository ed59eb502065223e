// What a finger does in a battle, and what it must not do once it has been interrupted.
#include "touched_battle.h"

namespace quivel {
TEST(BattleTouch, AttacksAndFusesAndLetsGoWhenItIsInterrupted) {
    FullDevice const device;
    TouchedBattle game(device.path);
    auto& battle = game.Battle();
    auto &attacker = game.Summon(true), &target = game.Summon(false);
    game.Rest();
    int const life = target.Life();

    game.Aim(attacker, target);
    EXPECT_TRUE(game.IsAiming());
    battle.Pause();
    EXPECT_FALSE(game.IsAiming());
    game.Point(Event::Type::Up, game.Place(target));
    EXPECT_EQ(attacker.AttackableCount, 1) << "a pause takes the arrow away";

    game.Aim(attacker, target);
    game.Point(Event::Type::Up, game.Place(target));
    EXPECT_EQ(attacker.AttackableCount, 0);
    EXPECT_LT(target.Life(), life);
    game.Rest();

    auto &furnace = game.Draw(101811040), &material = game.Draw(100011010);
    game.Rest();
    if (!battle.PlayerView().HandControl().IsHandStateFocus()) game.Tap(furnace);
    game.Tap(furnace);
    EXPECT_EQ(game.Play("tap FusionButton"), "");
    game.Rest();
    ASSERT_TRUE(battle.PlayerView().IsSelecting) << "it asks for what to fuse";
    game.Tap(material);
    EXPECT_EQ(game.Play("tap FusionDecisionButton"), "");
    game.Rest();
    EXPECT_FALSE(material.IsInHand());
    EXPECT_TRUE(furnace.IsInHand() && furnace.IsAlreadyFusionInThisTurn());
    EXPECT_TRUE(game.Side(true).IsSelfTurn) << "the button has ended the choice, not the turn";

    game.Point(Event::Type::Down, {240, 360}), game.Point(Event::Type::Up, {240, 360});
    EXPECT_FALSE(battle.PlayerView().HandControl().IsHandStateFocus()) << "a touch of the table sends the hand back";
    auto &other = game.Summon(true), &foe = game.Summon(false);
    game.Rest();
    game.Aim(other, foe);
    EXPECT_TRUE(game.IsAiming());
    auto const at = game.Place(foe);
    battle.VfxMgr->RegisterSequentialVfx(battle.OperateMgr->TurnEndOperation(true));
    int const now = foe.Life();
    game.Point(Event::Type::Up, at);
    EXPECT_EQ(foe.Life(), now) << "its turn is over";
    EXPECT_FALSE(game.IsAiming());
    EXPECT_FALSE(battle.TouchControl->HasTouchProcessor());
}
}  // namespace quivel
