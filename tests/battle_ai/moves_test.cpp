#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/moves/ai_operation.h"
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"

namespace battle::ai {
namespace {
TEST(AIMoves, WhatIsListedCanBeDone) {  // in whole battles of all the sample's decks, fusions and choices included
    SampleCards const sample(SOURCE_DIR "/build/content", [](int, std::string_view, std::string_view) {});
    IBattleContext silent;
    for (std::size_t deck = 0; deck < sample.Decks.size(); ++deck) {
        BattleState state(7, sample.Cards, silent);
        StartBattle(*state, sample.Decks[deck], sample.Decks[(deck + 3) % sample.Decks.size()], 7);
        Chance chance(deck);
        int operations = 0;
        for (; !state->IsBattleEnd() && operations < 2000; ++operations) {
            auto& self = state->TurnPlayer();
            auto const moves = GetAllMoves(self);
            auto const& move = moves[std::size_t(chance.Below(int(moves.size())))];
            ASSERT_TRUE(RunOperation(move, self)) << "class " << sample.Decks[deck].Clan << ", type " << int(move.Type);
        }
        EXPECT_TRUE(state->IsBattleEnd()) << "class " << sample.Decks[deck].Clan;
    }
}

TEST(AIMoves, WhoMayAttackWhom) {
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
