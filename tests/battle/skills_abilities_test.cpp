// Abilities and states that skills give.
#include "battle/moves/copying_skills.h"
#include "battle/skill_board.h"

namespace battle {
TEST(AbilitySkills, GiveTheirTargetsSomething) {
    auto const has = [](Ability ability) {
        return [=](const Board& board) { return int(board.My(0).SkillApplyInformation.Has(ability)); };
    };
    auto const gives = [](std::string_view word, const std::string& option = "none") {
        return S(word, "when_play", "me.inplay_other_self.unit", option);
    };
    EachDoes({{"guard", gives("guard"), has(Ability::Guard), 0, 1},
              {"drain", gives("drain"), has(Ability::Drain), 0, 1},
              {"bane", gives("killer"), has(Ability::Killer), 0, 1},
              {"rush", gives("rush"), has(Ability::Rush), 0, 1},
              {"storm", gives("quick"), has(Ability::Quick), 0, 1},
              {"ambush", gives("sneak"), has(Ability::Sneak), 0, 1},
              {"passes wards", gives("ignore_guard"), has(Ability::IgnoreGuard), 0, 1},
              {"immune to skills", gives("independent"), has(Ability::Independent), 0, 1},
              {"can't be destroyed", gives("indestructible"), has(Ability::Indestructible), 0, 1},
              {"can't be attacked", gives("not_be_attacked"), has(Ability::NotBeAttacked), 0, 1},
              {"shielded", gives("shield"), has(Ability::ShieldAll), 0, 1},
              {"shielded from spells", gives("shield", "type=spell"), has(Ability::ShieldSpell), 0, 1},
              {"untouchable", gives("untouchable"), has(Ability::Untouchable), 0, 1}});
}
// A mark that went with its card's skills is not taken away once more when its giver stops: the next one holds.
TEST(AbilitySkills, MarksEndOnce) {
    for (auto const& [word, ability] :
         {std::pair("random_attack", Ability::RandomAttack), std::pair("remove_by_banish", Ability::DestroyByBanish),
          std::pair("not_decrease_pp", Ability::NotDecreasePP), std::pair("turn_start_fixed_pp", Ability::TurnStartFixedPP)}) {
        auto board = Board().Mine({Follower(1, 1), Follower(1, 1).Skill(S(word, "when_pp_healing", "me.inplay_other_self.unit"))});
        auto& card = board.My(0);
        auto const run = [&] {
            SkillProcessor queue(*board);
            StartSkillWhenPpHealing(board.Me(), queue);
            PlayToEnd(queue.Process(board.Me()));
        };
        run();
        EXPECT_EQ(card.SkillApplyInformation.Count(ability), 1) << word;
        PlayToEnd(LoseSkill(card, nullptr, nullptr));
        PlayToEnd(board.My(1).Skills()[0].Stop(nullptr).main);
        EXPECT_EQ(card.SkillApplyInformation.Count(ability), 0) << word;
        run();
        EXPECT_TRUE(card.SkillApplyInformation.Has(ability)) << word;
    }
}
}  // namespace battle
