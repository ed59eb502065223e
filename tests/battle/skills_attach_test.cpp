// Skills that give, trigger, copy or steal other skills.
#include "battle/moves/card_movements.h"
#include "battle/moves/copying_skills.h"
#include "battle/skill_board.h"

namespace battle {
// Plays skills that copy, steal, give, start or repeat other skills and checks the board
// afterwards. A test builds a board, starts the skill by playing its card or by the
// when_pp_healing event, and lets PlayToEnd finish the effects before it reads a result. Destroy
// and EndMyTurn supply the deaths and turn ends that given skills wait for. Where a test passes a
// queue on to later calls, that queue has to live until the last of them.
TEST(AttachSkills, CopyAndStealAbilities) {
    struct Case {
        std::string keyword, ability;
        bool mine, theirs;  // true: this card has the ability afterwards
    };
    // Holds keywords only. The word when_destroy is missing because it names a timing and not an
    // ability, so it must not reach at(), which throws for an unknown key.
    std::map<std::string, Ability> const abilities{
        {"drain", Ability::Drain}, {"killer", Ability::Killer}, {"rush", Ability::Rush}, {"guard", Ability::Guard}};
    // The foe has no rush, so copying it gives nothing to either side. Stealing takes a
    // when_destroy skill away from the foe, unlike a keyword.
    for (auto const& [keyword, ability, mine, theirs] :
         std::initializer_list<Case>{{"copy_skill", "drain", true, true},
                                     {"copy_skill", "guard", true, true},
                                     {"rob_skill", "killer", true, true},  // the owner keeps a stolen keyword
                                     {"copy_skill", "rush", false, false},
                                     {"copy_skill", "when_destroy", true, true},
                                     {"rob_skill", "when_destroy", true, false}}) {
        auto board =
            Board()
                .Mine({Follower(1, 1).Skill(S(keyword, "when_pp_healing", "op.inplay.unit", "ability=" + ability))})
                .Foes({Follower(1, 1).Skill(S("draw", "when_destroy", "none"))});
        auto& foe = board.Their(0);
        for (auto const given : {Ability::Drain, Ability::Killer}) Give(foe, given);
        // Guard is given together with its own GuardInfo, made by the board, while drain and
        // killer need no such object.
        Give(foe, Ability::Guard, &board->Make<GuardInfo>());
        SkillProcessor queue(*board);
        StartSkillWhenPpHealing(board.Me(), queue);
        PlayToEnd(queue.Process(board.Me()));
        auto const can = [&, ability = ability](const BattleCardBase& card) {
            // Keywords are looked up among the card's abilities, but a copied or stolen
            // when_destroy skill is recognised by the timing that the card now reacts to.
            return ability == "when_destroy" ? card.Skills().ReactsTo(Timing::OnWhenDestroyStart)
                                             : card.SkillApplyInformation.Has(abilities.at(ability));
        };
        EXPECT_EQ(can(board.My(0)), mine) << keyword << " " << ability;
        EXPECT_EQ(can(foe), theirs) << keyword << " " << ability;
        // What was copied or stolen counts as the card's own skill and goes when the card loses
        // its skills.
        PlayToEnd(LoseSkill(board.My(0), nullptr, &queue));
        EXPECT_FALSE(can(board.My(0))) << keyword << " " << ability;
    }
}

namespace {
// The card is marked as destroyed by a skill before it is moved. The move and Process share one
// queue, so the last words that the death puts there are run before the function returns.
void Destroy(const Board& board, BattleCardBase& card) {
    SkillProcessor queue(*board);
    card.FlagCardAsDestroyedBySkill();
    PlayToEnd(CardManagement(card, queue, CARD_MANAGEMENT::DESTROY));
    PlayToEnd(queue.Process(board.Me()));
}
void EndMyTurn(const Board& board) { PlayToEnd(EndTurn(*board)); }
}  // namespace

TEST(AttachSkills, TriggerOtherSkills) {
    auto const attack = [](const Board& board) { return board.My(0).Atk(); };
    // The inner target me.inplay_self means the card that carries the given skill, not the giver,
    // so the ally's own attack grows.
    auto const strengthens = [](std::string_view timing, std::string_view more = "") {
        return "skill=" + S("powerup", timing, "me.inplay_self", "add_offense=1", more);
    };
    auto const give = [](const std::string& option, std::string_view more = "") {
        return S("attach_skill", "when_play", "me.inplay_other_self.unit", option, more);
    };
    auto const hearsLastWords = [](Board& board) {  // an ally whose Last Words cost its leader 2 life
        board.Mine({Follower(1, 1).Skill(S("damage", "when_destroy", "me.inplay.class", "damage=2"))});
    };
    // A row holds a name, the skill, what to read, its value before and after, and optionally a
    // preparation of the board and an action after the play. The value before is read after the
    // preparation: a row that first destroys the ally starts from 0 cards in play. Last words of 2
    // damage take the leader from 10 to 8 when heard once and to 6 when heard twice.
    EachDoes({
        {"a skill for the turn's end", give(strengthens("self_turn_end")), attack, 2, 3, {}, EndMyTurn},
        {"a lasting one starts at once", give(strengthens("when_change_inplay")), attack, 2, 3},
        {"and ends with its giver",
         give(strengthens("self_turn_end"), "(preprocess:turn_end_stop=me)"),
         [](const Board& board) { return int(board.My(0).Skills().ReactsTo(Timing::OnSelfTurnEndStart)); },
         0,
         0,
         {},
         EndMyTurn},
        {"one of a kind",
         give("duplicate_ban_id=5&" + strengthens("self_turn_end")),  // the second giver's number is already taken
         attack, 2, 3,
         [&](Board& board) {
             board.Hand({Follower(1, 1).Skill(give("duplicate_ban_id=5&" + strengthens("self_turn_end")))});
         },
         [](const Board& board) {
             // The second giver must be played before the turn ends, since the given skill waits
             // for that moment. Attack then goes from 2 to 3; if both gifts had been accepted it
             // would be 4.
             Play(board, 1);
             EndMyTurn(board);
         }},
        {"last words without a death",
         S("invoke_skill", "when_play", "me.inplay_other_self.unit", "invoke_type=when_destroy"), MyLife, 10, 8,
         hearsLastWords},
        {"last words twice", S("repeat_skill", "when_play", "me.inplay.class", "repeat_type=when_destroy"), MyLife, 10,
         6, hearsLastWords, [](const Board& board) { Destroy(board, board.My(1)); }},
        {"a mark", S("trigger", "when_play", "me.inplay_other_self.unit"),
         [](const Board& board) { return int(board.My(0).SkillApplyInformation.Has(Ability::Trigger)); }, 0, 1},
        {"a fallen one comes back",
         S("summon_card", "when_play", "character=me&target=destroyed_card_list&card_type=unit"),
         [](const Board& board) { return board.Me().InPlayCards().Count(); }, 0, 2,
         [](Board& board) { Destroy(board, board.My(0)); }},
        {"and is whole again", S("summon_card", "when_play", "character=me&target=destroyed_card_list&card_type=unit"),
         [](const Board& board) {
             auto const& cards = board.Me().InPlayCards();
             // The returned ally must have its full 2 life. Checking IsDead as well makes sure
             // that it does not come back still marked as destroyed.
             auto const back = cards.CountOf([](auto& card) { return !card.IsDead() && card.Life() == 2; });
             return int(back);
         },
         0, 1,
         [](Board& board) {
             // Five damage brings the ally's life from 2 down below 0 before it is destroyed, so a
             // card that came back with its old damage would not be counted.
             board.My(0).ApplyDamage({5, &board.My(0)}, {});
             Destroy(board, board.My(0));
         }},
    });
}

// "Repeat while an enemy is left": the skill triggers the damage and then itself.
TEST(AttachSkills, LoopUntilTheirConditionFails) {
    // The enemy has 7 life and loses 1 with each hit. Without a limit the loop goes on until no
    // enemy is left, and the board text is empty. With per_game=2 the first hit is followed by two
    // repeats, and 7 - 3 leaves 4.
    for (auto const& [limit, life] : {std::pair("none", 0), std::pair("per_game=2", 4)}) {
        auto board =
            Board()
                .Foes({Follower(1, 7)})
                .Hand({Follower(1, 1)
                           .Skill(S("damage", "when_play", "op.inplay.unit", "damage=1"))
                           .Skill(S("loop_skill", "when_play", "me.inplay_self", "loop_range_before_this_skill=1",
                                    "(preprocess:" + std::string(limit) + ")", "{op.inplay.unit.count}>0"))});
        Play(board);
        EXPECT_EQ(TheirPlay(board), life ? "1/" + std::to_string(life) : "") << limit;
    }
}

// A given skill ends at the first of these events, and is removed only once.
TEST(AttachSkills, GivenSkillsEnd) {
    // The number is how many given skills remain at the end. The second case has two reasons to
    // stop, a period and the turn's end, and whichever comes second must find nothing more to
    // remove.
    for (auto const& [preprocess, after] :
         {std::pair("damage_after_stop", 0), std::pair("inplay_period_of_time=1:1&turn_end_stop=me", 0),
          std::pair("none", 1)}) {
        // The attack bonus lasts as long as the given skill does, so the card's attack also tells
        // whether the skill was properly stopped.
        auto const gift = S("powerup", "when_change_inplay", "me.inplay_self", "add_offense=1",
                            "(preprocess:" + std::string(preprocess) + ")");
        auto board = Board()
                         .Mine({Follower(1, 9)})
                         .Deck(9)
                         .Hand({Follower(1, 1).Skill(
                             S("attach_skill", "when_play", "me.inplay_other_self.unit", "skill=" + gift))});
        Play(board);
        auto& card = board.My(0);
        // Checked before any ending event, so that a 0 further down means the skill was removed
        // and not that it never arrived.
        EXPECT_EQ(card.SkillApplyInformation.Memory().AttachedSkillsInfo.Count(), 1) << preprocess;
        SkillProcessor queue(*board);
        // One damage out of 9 life triggers damage_after_stop without killing the card. The queue
        // is passed along so that reactions to the damage are run by the next line.
        card.ApplyDamage({1, &card}, {.queue = &queue});
        PlayToEnd(queue.Process(board.Me()));
        for (int i = 0; i < 4; ++i) PlayToEnd(EndTurn(*board));
        EXPECT_EQ(card.SkillApplyInformation.Memory().AttachedSkillsInfo.Count(), after) << preprocess;
        // Base attack is 1. Taking the bonus back twice would give 0 here, even if the number of
        // attached skills looked right.
        EXPECT_EQ(card.Atk(), 1 + after) << preprocess;
        PlayToEnd(LoseSkill(card, nullptr, &queue));
        // Where the gift had no ending, losing the skills must remove its buff too; in the other
        // two cases the list must already have been emptied by the stop.
        EXPECT_EQ(card.BuffInfoList.Count(), 0) << preprocess;
    }
}
}  // namespace battle
