// Which attacks the AI may consider.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_moves.h"

namespace battle::ai {
namespace {
TEST(AIMoves, WhichAttacksAreAllowed) {
    struct {
        const char* name;
        void (*change)(AIVirtualCard& attacker, AIVirtualCard& guard);
        bool guard, other, leader;
    } const cases[] = {
        {"a Ward stands", [](auto&, auto&) {}, true, false, false},
        {"a Ward that has fallen", [](auto&, auto& guard) { guard.IsDead = true; }, false, true, true},
        {"past Wards", [](auto& attacker, auto&) { attacker.IsIgnoreGuard = true; }, true, true, true},
        {"leaders only", [](auto& attacker, auto&) { attacker.IsSkillCantAttackUnit = true; }, false, false, true},
        {"Wards only",
         [](auto& attacker, auto& guard) { attacker.IsSkillCantAtkUnitNotHasGuard = true, guard.IsGuard = false; },
         false, false, true},
        {"no attack left", [](auto& attacker, auto&) { attacker.AttackableCount = 0; }, false, false, false},
    };
    for (auto const& [name, change, guard, other, leader] : cases) {
        AIBoard const ai(Board().Mine({Follower(2, 2)}).Foes({Follower(1, 3), Follower(4, 4)}));
        ai.Their(0).IsGuard = true;
        change(ai.My(0), ai.Their(0));
        auto& field = ai.Field();
        EXPECT_EQ(IsAttackPossible(field, ai.My(0), ai.Their(0)), guard) << name;
        EXPECT_EQ(IsAttackPossible(field, ai.My(0), ai.Their(1)), other) << name;
        EXPECT_EQ(IsAttackPossible(field, ai.My(0), *field.EnemyClass), leader) << name;
    }
}
}  // namespace
}  // namespace battle::ai
