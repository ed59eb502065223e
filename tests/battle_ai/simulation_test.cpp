// How the AI simulates attacks and evolutions.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/flow/action_processor.h"

namespace battle::ai {
namespace {
// Compares the AI's own simulation of attacks with the real battle, and checks which moves it
// lists. The shared board has a 2/3, a 1/1 with Killer and a 5/5 with Drain, facing a 3/2 and a
// 1/6. An attack runs once on a copied field and once through ActionProcessor on the board, and
// the lives left on both sides must agree.
Board Fight() {
    Board board;
    board.Mine({Follower(2, 3), Follower(1, 1), Follower(5, 5)}).Foes({Follower(3, 2), Follower(1, 6)});
    Give(board.My(1), Ability::Killer);
    Give(board.My(2), Ability::Drain);
    return Leaders(board);
}
std::vector<int> LivesOf(const BattlePlayerBase& side) {
    std::vector<int> lives{side.Class().Life()};
    for (auto& card : side.InPlayCards()) lives.push_back(card.Life());
    return lives;
}
std::vector<int> LivesOf(AIVirtualField& field, bool isAlly) {
    std::vector<int> lives{field.Leader(isAlly).Life()};
    // Destroyed cards stay in the simulated list with a flag, so they are skipped to match the
    // battle's list.
    for (auto& card : field.InplayCards(isAlly))
        if (!card.IsDead) lives.push_back(card.Life());
    return lives;
}

TEST(AISimulation, AttacksHaveTheSameResultAsInTheBattle) {
    for (int attacker = 0; attacker < 3; ++attacker)
        for (int target = -1; target < 2; ++target) {
            // Built anew for each pair, because the real attack changes the board.
            auto board = Fight();
            AIBoard const ai(board);
            AIFieldState const copy(*ai.field);
            // A target of -1 stands for the leader.
            auto& to = target < 0 ? *copy->EnemyClass : copy->EnemyInplayCards[target];
            AISituationInfo attack(AIVirtualActionInfo::AttackOn(copy->AllyInplayCards[attacker], to));
            Attack(attack, *copy);
            PlayToEnd(ActionProcessor(board.Me())
                          .Attack(board.My(attacker), target < 0 ? board.Foe().Class() : board.Their(target)));
            EXPECT_EQ(LivesOf(*copy, true), LivesOf(board.Me())) << attacker << " on " << target;
            EXPECT_EQ(LivesOf(*copy, false), LivesOf(board.Foe())) << attacker << " on " << target;
            EXPECT_EQ(LivesOf(ai.Field(), false), (std::vector<int>{20, 2, 6}));  // the original field hasn't changed
        }
}

TEST(AISimulation, CopiesHaveTheSameHashUntilTheyChange) {
    AIBoard const ai(Fight());
    AIFieldState const copy(*ai.field);
    EXPECT_EQ(copy->GetHash(), ai.Field().GetHash());
    copy->EnemyInplayCards[0].SetAttack(9);
    EXPECT_NE(copy->GetHash(), ai.Field().GetHash());
}

TEST(AISimulation, AllAttacksAndEvolutionsAreListed) {
    AIBoard const ai(Fight());
    auto const count = [&](bool doesUseEvo) {
        return int(GetAllMovesForFullSimulation(ai.Field(), doesUseEvo, nullptr).size());
    };
    // Three attackers with three targets each, two followers and the leader, plus one further
    // entry make 10. Evolving adds one move for each follower.
    EXPECT_EQ(count(false), 3 * 3 + 1);
    EXPECT_EQ(count(true), 3 + 3 * 3 + 1);
    // With Guard on the 1/6, each attacker has one target left, so 9 attacks shrink to 3.
    ai.Their(1).IsGuard = true;
    EXPECT_EQ(count(false), 3 + 1);
}
}  // namespace
}  // namespace battle::ai
