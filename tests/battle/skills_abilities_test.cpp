// Skills that give abilities and states.
#include "battle/moves/copying_skills.h"
#include "battle/skill_board.h"

namespace battle {
// Runs skills that give abilities, states and modifiers, and checks that these arrive and can be
// taken back. The first test plays a skill once and reads a single ability before and after. The
// others describe a card with Given(), run the skill, stop it and compare the descriptions, so a
// leftover is noticed only if Given() counts it. Stop() has to be called on the same skill object
// that did the giving, since the object is what connects the gift with its removal.
TEST(AbilitySkills, GiveAbilities) {
    auto const has = [](Ability ability) {
        // Captures by copy, because the returned function outlives the parameter. The result
        // becomes an int so that it fits the before and after numbers of the table.
        return [=](const Board& board) { return int(board.My(0).SkillApplyInformation.Has(ability)); };
    };
    auto const gives = [](std::string_view word, const std::string& option = "none") {
        // The target excludes the giver itself, so the ability must turn up on the ally at place
        // 0, which is where has() looks.
        return S(word, "when_play", "me.inplay_other_self.unit", option);
    };
    // In each row the numbers say that the ability is absent before the play and present after it.
    // A shield without a type counts as ShieldAll, while type=spell sets a different ability.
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

namespace {
// Lists everything that skills have given to a card.
std::string Given(const BattleCardBase& card) {
    auto const& store = card.SkillApplyInformation;
    auto const& memory = store.Memory();
    std::string all;
    // Abilities with a count of 0 are left out, so one that was taken back looks the same as one
    // that was never given. An ability with number 3 held twice would add "3:2 ".
    for (int a = 0; a < int(Ability::Count); ++a)  // the count of life buffs is never reduced
        if (int const count = Ability(a) == Ability::BuffLife ? 0 : store.Count(Ability(a)))
            all += std::to_string(a) + ":" + std::to_string(count) + " ";
    // Sizes are compared, not contents: replacing one modifier by another of the same list goes
    // unnoticed unless it changes the attack count or the cost. A new kind of gift needs its own
    // entry here, or the tests below cannot see that it stays behind.
    for (int const count :
         {store.GrantInfos.Count(), store.OffenseModifierList.Count(), store.LifeModifierList.Count(),
          card.BuffInfoList.Count(), card.CostModifierList.Count(), memory.AttachedSkillsInfo.Count(),
          memory.ClanSkinInfo.Count(), memory.TribeSkinInfo.Count(), card.MaxAttackableCount(), card.Cost()})
        all += std::to_string(count) + " ";
    return all;
}
}  // namespace
// When a lasting skill stops, everything that it gave is taken back, except what the card has already lost together
// with its skills.
TEST(AbilitySkills, TakeBackWhatTheyGave) {
    // The strings serve both as the skill's target and as the key by which the test picks the card
    // to look at, so the two cannot drift apart.
    std::string const unit = "me.inplay_other_self.unit", leader = "me.inplay.class",
                      hand = "character=me&target=hand&card_type=all";
    struct Case {
        std::string word, target, option = "none";
    };
    // Some words appear twice with different options, such as damage_cut with an amount and with a
    // lower limit, so that both variants have to be taken back.
    for (auto const& [word, target, option] :
         std::vector<Case>{{"guard", unit},
                           {"drain", unit},
                           {"killer", unit},
                           {"rush", unit},
                           {"quick", unit},
                           {"sneak", unit},
                           {"shield", unit},
                           {"ignore_guard", unit},
                           {"independent", unit},
                           {"indestructible", unit},
                           {"untouchable", unit},
                           {"not_be_attacked", unit},
                           {"force_berserk", leader},
                           {"force_avarice", leader},
                           {"force_wrath", leader},
                           {"force_skill_target", unit},
                           {"attract_skill_target", unit},
                           {"attack_count", unit, "attack_count=2"},
                           {"attack_by_life", unit},
                           {"reflection", unit, "target=class"},
                           {"reflection", unit, "target=damage_owner"},
                           {"remove_by_banish", unit},
                           {"remove_by_destroy", unit},
                           {"random_attack", unit},
                           {"cant_attack", unit, "cant_attack=all"},
                           {"cant_evolution", unit},
                           {"cant_play", leader, "card_type=unit"},
                           {"cant_summon", leader, "cant_summon=deck_self"},
                           {"cant_activate_fanfare", leader},
                           {"change_affiliation", unit, "clan=witch&tribe=lord&type=add"},
                           {"damage_cut", unit, "cut_amount=1"},
                           {"damage_cut", unit, "life_lower_limit=1"},
                           {"damage_modifier", leader, "add_damage=1"},
                           {"heal_modifier", leader, "add_healing=1"},
                           {"pp_modifier", leader, "decrease_turn_pp=1"},
                           {"not_decrease_pp", leader},
                           {"turn_start_fixed_pp", leader},
                           {"consume_ep_modifier", unit},
                           {"cost_change", hand, "add=-1"},
                           {"powerup", unit, "add_offense=1&add_life=1"},
                           {"power_down", unit, "gain_offense=1&set_life=1"},
                           {"token_draw_modifier", leader, "card_id=1&multiply_count=2"},
                           {"trigger", unit},
                           {"attach_skill", unit, "skill=(skill:guard)(timing:self_turn_end)"}}) {
        // A new board for each case, so nothing left by one skill reaches the next. The receiving
        // ally stands at place 0 and the giver at place 1.
        auto board = Board()
                         .Mine({Follower(2, 2), Follower(1, 1).Skill(S(word, "when_pp_healing", target, option))})
                         .Hand({Follower(1, 1, 5)});
        auto& card = target == unit ? board.My(0) : target == hand ? board.InHand(0) : board.Me().Class();
        auto& skill = board.My(1).Skills()[0];
        // The queue lives for a single run, while the skill object stays the same and remembers
        // what it gave in earlier runs.
        auto const run = [&] {
            SkillProcessor queue(*board);
            StartSkillWhenPpHealing(board.Me(), queue);
            PlayToEnd(queue.Process(board.Me()));
        };
        auto const before = Given(card);
        run();
        auto const given = Given(card);
        // Without this check a skill that does nothing would pass the whole test, because all the
        // descriptions would be equal.
        EXPECT_NE(given, before) << word;
        // Two runs and then one stop: the stop must take back the gifts of both runs, not just
        // those of the last.
        run();
        PlayToEnd(skill.Stop(nullptr).main);
        EXPECT_EQ(Given(card), before) << word << " " << option;
        // A stopped skill can start again and must then give exactly what it gave the first time.
        run();
        EXPECT_EQ(Given(card), given) << word << " " << option;
        if (target == hand) continue;  // cost changes are kept
        // The card loses its gifts first and the giver stops afterwards, so there is nothing left
        // to take. If Stop() still subtracted, a count of 0 would fall to -1, and the next run
        // would end at 0 instead of 1. The last comparison would show it.
        PlayToEnd(LoseSkill(card, nullptr, nullptr));
        PlayToEnd(skill.Stop(nullptr).main);
        run();
        EXPECT_EQ(Given(card), given) << word << " " << option << " after its card has lost its skills";
    }
}
// The amount varies: the second run gives nothing.
TEST(AbilitySkills, TakeBackWhatAnEarlierRunGave) {
    // HAND_COUNT is read at each run: 1 with the card in hand, 0 once the hand has been cleared.
    auto board =
        Board()
            .Mine({Follower(1, 1).Skill(S("damage_cut", "when_pp_healing", "me.inplay_self", "cut_amount=HAND_COUNT"))})
            .Hand({Follower(1, 1)});
    auto const before = Given(board.My(0));
    for (bool const isGiven : {true, false}) {
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(board.Me(), queue);
        queue.Process(board.Me());
        // The second run, with an amount of 0, must neither replace nor remove the first gift. The
        // loop variable just labels the message.
        EXPECT_TRUE(board.My(0).SkillApplyInformation.Has(Ability::DamageCut)) << isGiven;
        board.Me().HandCardList.Clear();
    }
    // One stop has to reach back past the empty second run to the gift of the first.
    board.My(0).Skills()[0].Stop(nullptr);
    EXPECT_EQ(Given(board.My(0)), before);
}
}  // namespace battle
