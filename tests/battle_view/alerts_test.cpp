// When the rules refuse an attack or a card, the alert must give the right reason.
#include <gtest/gtest.h>

#include "battle/board.h"
#include "battle/flow/action_processor.h"
#include "battle/view/notices/panel_mgr.h"

namespace battle {
// Every case gets a new board with one attacker and two foes, changes it through its own function,
// then asks for the alert. The reason and the plain yes or no of CanCardAttackTarget are compared
// on the same board.
TEST(AttackAlert, NamesTheReason) {
    using enum BattleAlertType;
    using Change = void (*)(BattleCardBase & attacker, BattleCardBase & target, BattleCardBase & beside);
    auto const give = [](BattleCardBase& card, Ability ability) { PlayToEnd(Give(card, ability)); };
    // The functions in the table must convert to the pointer type Change, so they can't capture. A
    // static reference can be named without a capture; the local give could not be called there.
    static auto const& Grant = give;
    struct Case {
        const char* name;
        bool isLeader;
        BattleAlertType expected;
        Change change;
    } const cases[] = {
        {"nothing in the way", false, None, [](auto&, auto&, auto&) {}},
        {"guard beside", false, GuardExisted, [](auto&, auto&, auto& beside) { Grant(beside, Ability::Guard); }},
        {"guard itself", false, None, [](auto&, auto& target, auto&) { Grant(target, Ability::Guard); }},
        {"guard before the leader", true, GuardExisted,
         [](auto&, auto&, auto& beside) { Grant(beside, Ability::Guard); }},
        {"guard that hides", true, None,
         [](auto&, auto&, auto& beside) { Grant(beside, Ability::Guard), Grant(beside, Ability::Sneak); }},
        {"guard ignored", true, None,
         [](auto& attacker, auto&, auto& beside) {
             // The guard stays in place beside the leader; what lifts the refusal is the ability
             // of the attacker.
             Grant(beside, Ability::Guard), Grant(attacker, Ability::IgnoreGuard);
         }},
        {"hidden target", false, CannotAttackTarget, [](auto&, auto& target, auto&) { Grant(target, Ability::Sneak); }},
        {"only at the leader", false, CannotAttackGeneric,
         [](auto& attacker, auto&, auto&) { Grant(attacker, Ability::SkillCantAtkUnit); }},
        {"evolved on its first turn", true, CannotAttackClass,
         [](auto& attacker, auto&, auto&) {
             attacker.IsFirstTurn = attacker.IsSummonDrunkenness = attacker.IsEvolution = true;
         }},
    };
    for (auto& c : cases) {
        auto board = Board().Mine({Follower(2, 2)}).Foes({Follower(1, 1), Follower(1, 1)});
        // The second foe is the neighbor in both cases, so a guard given to beside is never on the
        // target itself.
        auto& target = c.isLeader ? board.Foe().Class() : board.Their(0);
        c.change(board.My(0), target, board.Their(1));
        auto const alert = GetAttackAlertType(board.My(0), target);
        EXPECT_EQ(int(alert), int(c.expected)) << c.name;
        // A refusal without a reason, or a reason for an allowed attack, fails here.
        EXPECT_EQ(alert == None, CanCardAttackTarget(board.My(0), target)) << c.name;
    }
    // Two reasons apply here: the target is an amulet, and a guard stands beside it. The alert
    // must name the amulet, not the guard.
    auto board = Board().Mine({Follower(2, 2)}).Foes({Amulet(), Follower(1, 1)});
    PlayToEnd(Give(board.Their(1), Ability::Guard));
    EXPECT_EQ(int(GetAttackAlertType(board.My(0), board.Their(0))), int(CannotAttackAmulet));
}

TEST(PlayAlert, NamesWhatACheaperFormLacks) {
    using enum BattleAlertType;
    // Add returns the id of the new card, which the transform skill below needs in its text. The
    // spell has to select one opposing unit.
    int const form = TestCards::All().Add(
        Spell(2).Skill("(skill:damage)(timing:when_play)(target:character=op&target=inplay&card_type=unit&"
                       "select_count=1)(option:damage=2)"));
    auto const card =
        Follower(5, 5, 7)
            .Skill("(skill:pp_fixeduse)(timing:when_play)(condition:character=me&pp_count<7)(option:fixeduse=2)")
            .Skill("(skill:transform)(timing:when_accelerate)(condition:character=me)(option:card_id=" +
                   std::to_string(form) + ")");
    // With 1 point even the cheaper form, which uses 2, can't be paid. With 2 or 6 it can be paid,
    // but the spell finds no opposing unit. With 7 the condition pp_count<7 fails, so the follower
    // is played as itself and needs no target.
    for (auto const& [pp, expected] :
         {std::pair(1, NotEnoughPp), {2, NoInPlayTarget}, {6, NoInPlayTarget}, {7, None}}) {
        // No foes are set, which is what leaves the spell without a target.
        auto board = Board().Hand({card});
        board.Me().Pp = pp;
        EXPECT_EQ(board.InHand(0).Movable(), expected == None) << pp;
        EXPECT_EQ(int(PanelMgr::GetCannotPlayAlertType(board.InHand(0))), int(expected)) << pp;
    }
}
}  // namespace battle
